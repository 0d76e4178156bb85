using System.Numerics;

/// <summary>Three rooms in which a cart must get past <see cref="RollingBaskets"/>.
/// The first press on a lane shows the lane, the second sends the cart.</summary>
sealed class GamePath_17_27(RoomPart part, params RollingBaskets[] stages) : PuzzleGame(part)
{
    const double PreviewSeconds = .2, DriveInSeconds = .5, CrashSeconds = .5, NextSeconds = .7;
    const float DriveIn = 200;
    const double Late = .15;                    // a good moment must last at least this long

    ClickButton[] but;              // the lanes
    SceneObject[] goPathSprite;     // the pictures of the lanes, room by room
    SceneObject[] rooms;            // the floor of each room
    SceneObject[] baskets;
    SceneObject[] lamps;            // a lamp for each room
    SceneObject[][] gameItemS; SceneObject itemPlayer;

    int stage, lane = -1;
    double time;
    bool isMoving = true;
    bool areStill;      // the baskets stand still for a skip

    RollingBaskets Room => stages[stage];

    /// <summary>Everything that moves around, so the level doesn't save where it is.</summary>
    public SceneObject[] Wanderers => [itemPlayer, .. gameItemS.SelectMany(room => room)];

    protected override bool IsMoving => isMoving;
    protected override double SolveSeconds => 8;

    /// <summary>The middle lane of each room, as soon as it is free.</summary>
    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            for (int room = stage; room < stages.Length; room++)
            {
                int now = room;
                if (room > stage || lane != 1) yield return new Gesture(but[1]) { When = () => IsOpen && stage == now };
                yield return new Gesture(but[1]) { When = () => IsOpen && stage == now && lane == 1 && Room.IsFree(1, time) && Room.IsFree(1, time + Late) };
            }
        }
    }

    protected override void Init()
    {
        HasWinSound = true;
        but.WhenPressed(Press);
        time = Room.Begin;
        Draw();
    }

    protected override void Begin()
    {
        KeepMoving(passed =>
        {
            if (!areStill) time += passed;
            DrawBaskets();
        });
        Routine.Start(this, Enter);
    }

    void Press(int pressed)
    {
        if (!IsOpen) return;
        PlayNewSound("Click");
        isMoving = true;
        Routine.Start(this, routine => pressed == lane ? Go(routine) : Preview(routine, pressed));
    }

    async Task Preview(Routine routine, int chosen)
    {
        ShowLane(chosen);
        itemPlayer.Position = RollingBaskets.StartOf(chosen);
        var picture = goPathSprite[stage * RollingBaskets.Lanes + chosen];
        picture.Alpha = 0;
        await routine.End(picture.FadeTo(1, PreviewSeconds));
        isMoving = false;
    }

    /// <summary>Drives the cart along the lane, until it reaches the door or hits a basket.</summary>
    async Task Go(Routine routine)
    {
        using var gate = Hold();
        PlayNewSound("cart.roll");
        double start = Clock.instance.Now;
        while (true)
        {
            await routine.Frame();
            var cart = Room.Drive(lane, Clock.instance.Now - start);
            (itemPlayer.Position, itemPlayer.Rotation) = (cart.Place, cart.Turn);
            if (!areStill && Room.IsHit(cart.Place, time))
            {
                PlayNewSound("cart.bump");
                ShowLane(-1);
                await routine.End(itemPlayer.ScaleTo(Vector2.Zero, CrashSeconds));
                await Enter(routine);
                return;
            }
            if (cart.IsThere) break;
        }
        lamps[stage].Visible = true;
        if (stage == stages.Length - 1 || areStill)
        {
            if (!areStill) Finish();
            return;
        }
        PlayNewSound("key.right");
        await routine.Seconds(NextSeconds);
        stage++;
        time = Room.Begin;
        ShowLane(-1);
        Draw();
        await Enter(routine);
    }

    /// <summary>Brings the cart in from below.</summary>
    async Task Enter(Routine routine)
    {
        isMoving = true;
        (itemPlayer.Position, itemPlayer.Rotation, itemPlayer.Scale) = (RollingBaskets.StartOf(1) + new Vector2(0, DriveIn), 0, Vector2.One);
        await routine.End(itemPlayer.MoveTo(RollingBaskets.StartOf(1), DriveInSeconds));
        isMoving = false;
    }

    void ShowLane(int shown)
    {
        lane = shown;
        goPathSprite.Only(shown < 0 ? -1 : stage * RollingBaskets.Lanes + shown);
    }

    void Draw()
    {
        rooms.Only(stage);
        baskets.Only(stage);
        for (int i = 0; i < lamps.Length; i++) lamps[i].Visible = i < stage || IsSolved;
        DrawBaskets();
    }

    void DrawBaskets()
    {
        foreach (var (i, basket) in gameItemS[stage].Index()) (basket.Position, basket.Rotation) = Room.At(i, time);
    }

    /// <summary>All baskets stop at the ends of their tracks, and the cart drives along the middle lane.</summary>
    protected override async Task Solve(Routine routine)
    {
        (areStill, time) = (true, 0);
        await Preview(routine, 1);
        await Go(routine);
    }

    public override void ResetAll(bool isInstant) { }

    protected override void DrawSolved()
    {
        ShowLane(-1);
        stage = stages.Length - 1;
        Draw();
    }
}
