using System.Numerics;

/// <summary>A turtle in a maze, and hedgehogs that run to her as soon as they see her.
/// The player moves a frame from field to field, which picks up the turtle, or opens and shuts a gate. A press on the garden does the same.
/// If a hedgehog catches her, the game starts over. The game is won when she is at the salad and all hedgehogs are in their pen.</summary>
sealed class TurnBasedGame(RoomPart part, HedgehogRules garden) : PuzzleGame<HedgehogRules.Garden, int>(part, garden)
{
    const int Take = HedgehogRules.Take, LetGo = HedgehogRules.LetGo;
    const double StepSeconds = .25, NoticeSeconds = .5, CaughtSeconds = .9, BackSeconds = .6, StirAfter = .8;

    SceneObject tranPlayer, goCursor, goPlayerCanMove;
    SceneObject[] enemyItems;       // the hedgehogs
    SceneObject[] seen;             // the light of each field that the hedgehogs can see
    SceneObject[] ways;             // the four arrows around the turtle
    Anim[] aniDoor;
    GameBoard fields;
    ClickButton[] butMove; ClickButton butSelect, butCancel, butTip, butGarden;

    // The hedgehogs whose sight is lit: those that stood still when they last had their turn, and those on which the frame has rested since.
    readonly HashSet<int> watched = [];

    protected override void Init()
    {
        (Pace, HasWinSound, TipsButton, GameInfoName) = (.12, false, butTip, "Elmaq_42_GameInfo5");     // things that open on the roof make their own sounds
        fields = new(tranPlayer, HedgehogRules.Columns, HedgehogRules.Rows);
        ((ClickButton[])[.. butMove, butSelect, butCancel]).WhenPressed(Act);
        butGarden.clickSnd = "none";
        butGarden.onDown += () => Press(2 * fields.Count(butGarden.FingerPlace));
    }

    /// <summary>Shakes the turtle and the gates, to show what the frame can be used on.</summary>
    protected override void Begin()
    {
        base.Begin();
        After(StirAfter, Stir);
    }

    void Stir()
    {
        if (!IsOpen) return;
        foreach (SceneObject piece in (SceneObject[])[tranPlayer, .. aniDoor]) piece.Shake();
    }

    protected override void Refuse(int key)
    {
        base.Refuse(key);
        if (key == Take) Stir();
    }

    /// <summary>A press on a gate, on the turtle or on a field does at once what the keys do one by one.</summary>
    /// <param name="place">In half fields.</param>
    void Press(Vector2 place)
    {
        if (!IsOn) return;
        var keys = garden.KeysTo(Now, garden.Nearest(Now, place));
        foreach (int key in keys) Act(key);
        if (keys.Count > 0) return;
        PlayNewSound("ui.no");
        tranPlayer.Shake();
    }

    protected override Gesture GestureOf(int key) => key switch { Take => butSelect, LetGo => butCancel, _ => butMove[key] };

    protected override void Sound(int key) => PlayNewSound(key == Take && HedgehogRules.IsEdge(Now.Frame) ? "yek42_G_DaKai" : "yek_AnNiu_DainZi");

    Vector2 PlaceOf(int spot)
    {
        var (x, y) = HedgehogRules.At(spot);
        return fields.At(x / 2f, y / 2f);
    }

    protected override void Draw(HedgehogRules.Garden now)
    {
        foreach (SceneObject piece in (SceneObject[])[tranPlayer, goCursor, .. enemyItems]) piece.StopTweens();
        tranPlayer.Position = goPlayerCanMove.Position = PlaceOf(now.Turtle);
        goCursor.Position = PlaceOf(now.Frame);
        goCursor.Visible = !now.IsHeld;
        for (int i = 0; i < enemyItems.Length; i++) enemyItems[i].Position = PlaceOf(now.Hogs[i]);
        for (int i = 0; i < aniDoor.Length; i++) if (!aniDoor[i].IsPlaying) aniDoor[i].Pose(now.IsOpen(i) ? 1 : 0);
        Look(now);
    }

    /// <summary>Shows what the hedgehogs see, and where the turtle can go.</summary>
    protected override void Look(HedgehogRules.Garden now)
    {
        if (now.Hogs.IndexOf(now.Frame) is >= 0 and var hog) watched.Add(hog);
        LightSight(now);
        goPlayerCanMove.Visible = now.IsHeld && !IsSolved;
        for (int side = 0; side < ways.Length; side++) ways[side].Visible = now.IsHeld && garden.CanWalk(now, (Side)side);
    }

    void LightSight(HedgehogRules.Garden now)
    {
        var lit = IsSolved ? [] : garden.Seen(now, watched);
        for (int field = 0; field < seen.Length; field++) seen[field].Visible = lit.Contains(HedgehogRules.SpotOf(field));
    }

    protected override void Unchoose() => watched.Clear();

    /// <summary>Moves the turtle or a hedgehog. They are drawn looking to the left, and look where they go.
    /// When they go up or down, they keep their side.</summary>
    Tween Walk(SceneObject animal, int spot, double seconds)
    {
        var to = PlaceOf(spot);
        if (to.X != animal.Position.X) animal.Scale = new(to.X < animal.Position.X ? 1 : -1, 1);
        return animal.MoveTo(to, seconds);
    }

    protected override void Show(HedgehogRules.Garden before, int key, HedgehogRules.Garden after, Action end) => Routine.Start(this, async routine =>
    {
        var walks = new List<HedgehogRules.Walk>();
        var moved = garden.Move(before, key);
        var walking = moved;
        bool isTurn = garden.IsTurn(before, key) && !garden.Solved(moved);
        bool isCaught = isTurn && !garden.Follow(ref moved, walks);
        goPlayerCanMove.Visible = false;
        if (key == Take && HedgehogRules.IsEdge(before.Frame))
        {
            int gate = garden.GateAt(before.Frame);
            aniDoor[gate].Play(speed: moved.IsOpen(gate) ? 1 : -1);
            await routine.Until(() => !aniDoor[gate].IsPlaying);
        }
        else if (moved.Turtle != before.Turtle) await routine.End(Walk(tranPlayer, moved.Turtle, StepSeconds));
        else if (moved.Frame != before.Frame) await routine.End(goCursor.MoveTo(PlaceOf(moved.Frame), StepSeconds / 2));
        if (isTurn) watched.UnionWith(Enumerable.Range(0, enemyItems.Length));
        foreach (var (hog, to) in walks)
        {
            LightSight(walking);
            enemyItems[hog].Shake();
            await routine.Seconds(NoticeSeconds);
            watched.Remove(hog);
            LightSight(walking);
            await routine.End(Walk(enemyItems[hog], to, StepSeconds * 1.6));
            walking = walking with { Hogs = walking.Hogs.With((hog, to)) };
        }
        if (isCaught)
        {
            watched.Clear();
            PlayNewSound("yek42_G_Npc");
            tranPlayer.Shake();
            await routine.Seconds(CaughtSeconds);
            foreach (var (hog, spot) in after.Hogs.Index()) Walk(enemyItems[hog], spot, BackSeconds);
            await routine.End(Walk(tranPlayer, after.Turtle, BackSeconds));
        }
        Draw(after);
        end();
    });
}

/// <summary>The rules of the garden. Spots are counted in half fields, so that hedges and gates have spots, too. Fields have even columns and rows.</summary>
/// <param name="hedges">The hedges, which stop everything but the frame.</param>
/// <param name="ramps">Hedges with a ramp across them. Only the turtle climbs over, and hedgehogs can't see what is behind.</param>
/// <param name="open">One bit for each gate that is open at first.</param>
sealed class HedgehogRules(int turtle, int salad, int[] hogs, int[] hedges, int[] ramps, int[] gates, int open, int[] pen) : Rules<HedgehogRules.Garden, int>
{
    public const int Take = 4, LetGo = 5, Columns = 7, Rows = 5;
    const int Wide = Columns * 2 - 1, High = Rows * 2 - 1;
    const int Sight = 4, Reach = 2, None = -1;
    const float GateReach = .75f;
    static readonly Vector2 OpenGate = new(.85f, -.8f);     // where an open gate is: it has swung to the right, around its upper post

    /// <param name="Frame">The frame's spot, which is a field or a gate.</param>
    /// <param name="IsHeld">True while the frame holds the turtle. The arrows then move her.</param>
    /// <param name="Open">One bit for each gate that is open.</param>
    /// <param name="Traces">Where each hedgehog last saw her, or -1.</param>
    public readonly record struct Garden(int Turtle, int Frame, bool IsHeld, int Open, Numbers Hogs, Numbers Traces)
    {
        public bool IsOpen(int gate) => (Open >> gate & 1) == 1;
    }

    public readonly record struct Walk(int Hog, int To);

    public override Garden Start { get; } = new(turtle, turtle, false, open, new(hogs), new([.. hogs.Select(_ => None)]));

    public static (int X, int Y) At(int spot) => (spot % Wide, spot / Wide);
    public static int SpotOf(int field) => field % Columns * 2 + field / Columns * 2 * Wide;
    public static bool IsEdge(int spot) => spot % Wide % 2 + spot / Wide % 2 > 0;

    /// <summary>The gate or field at a place, given in half fields. An open gate can be pressed both in its gap and where it is now.</summary>
    public int Nearest(Garden now, Vector2 place)
    {
        foreach (var (i, gate) in gates.Index())
        {
            var from = place - new Vector2(At(gate).X, At(gate).Y);
            if (from.Length() < GateReach || now.IsOpen(i) && Vector2.Abs(from - OpenGate) is { X: < .85f, Y: < .35f }) return gate;
        }
        return SpotOf(Math.Clamp((int)MathF.Round(place.X / 2), 0, Columns - 1) + Math.Clamp((int)MathF.Round(place.Y / 2), 0, Rows - 1) * Columns);
    }

    public int GateAt(int spot) => Array.IndexOf(gates, spot);

    /// <summary>The spot that many half fields away, or -1 outside the garden.</summary>
    static int Next(int spot, Side side, int halves)
    {
        int x = spot % Wide + side.Offset.X * halves, y = spot / Wide + side.Offset.Y * halves;
        return x is >= 0 and < Wide && y is >= 0 and < High ? x + y * Wide : None;
    }

    /// <summary>The next field, or -1 if a hedge or a shut gate is in the way.</summary>
    int Beyond(Garden now, int field, Side side, bool isTurtle = false)
    {
        int edge = Next(field, side, 1);
        if (edge == None || hedges.Contains(edge) || !isTurtle && ramps.Contains(edge)) return None;
        bool isShut = GateAt(edge) is >= 0 and var gate && !now.IsOpen(gate);
        return isShut ? None : Next(field, side, 2);
    }

    public bool CanWalk(Garden now, Side side) => Beyond(now, now.Turtle, side, isTurtle: true) is >= 0 and var to && now.Hogs.IndexOf(to) < 0;

    public override bool Solved(Garden now) => now.Turtle == salad && now.Hogs.All(pen.Contains);

    public override IEnumerable<int> Moves(Garden now)
    {
        if (Solved(now)) yield break;
        foreach (var side in Enum.GetValues<Side>())
            if (now.IsHeld ? CanWalk(now, side) : FrameBeyond(now.Frame, side) >= 0) yield return (int)side;
        if (now.IsHeld) yield return LetGo;
        else if (now.Frame == now.Turtle || IsEdge(now.Frame)) yield return Take;
    }

    /// <summary>The frame passes over everything, but stops at each gate. From there it moves on to one of the gate's two fields.</summary>
    int FrameBeyond(int frame, Side side)
    {
        int edge = Next(frame, side, 1);
        if (IsEdge(frame)) return edge >= 0 && !IsEdge(edge) ? edge : None;
        return GateAt(edge) >= 0 ? edge : Next(frame, side, 2);
    }

    /// <summary>The keys that a press on a spot stands for. They open or shut a gate, pick up the turtle, or move her or the frame there.
    /// Empty if she is already held, or can't get there in one step.</summary>
    public IReadOnlyList<int> KeysTo(Garden now, int spot)
    {
        int[] step = IsEdge(spot) ? [] : [.. Enum.GetValues<Side>().Where(LeadsThere).Select(side => (int)side)];
        if (now.IsHeld && !IsEdge(spot)) return step;
        if (step.Length > 0) return [.. FrameTo(now.Turtle), Take, .. step];
        return [.. now.IsHeld ? [LetGo] : (int[])[], .. FrameTo(spot), .. IsEdge(spot) || spot == now.Turtle ? [Take] : (int[])[]];

        bool LeadsThere(Side side) => Next(now.Turtle, side, 2) == spot && CanWalk(now, side);
        IEnumerable<int> FrameTo(int to) => Search.SolutionFrom(new FrameWay(this, now.Frame, to), now.Frame) ?? [];
    }

    sealed class FrameWay(HedgehogRules garden, int from, int to) : Rules<int, int>
    {
        public override int Start => from;
        public override bool Solved(int frame) => frame == to;
        public override int Apply(int frame, int key) => garden.FrameBeyond(frame, (Side)key);
        public override IEnumerable<int> Moves(int frame) => from side in Enum.GetValues<Side>() where garden.FrameBeyond(frame, side) >= 0 select (int)side;
    }

    /// <summary>True if the hedgehogs have their turn after this key.</summary>
    public bool IsTurn(Garden now, int key) => now.IsHeld ? key < Take : key == Take && IsEdge(now.Frame);

    /// <summary>The garden after a key, before the hedgehogs have their turn.</summary>
    public Garden Move(Garden now, int key)
    {
        if (key == LetGo) return now with { IsHeld = false };
        if (key == Take) return IsEdge(now.Frame) ? now with { Open = now.Open ^ 1 << GateAt(now.Frame) } : now with { IsHeld = true };
        if (!now.IsHeld) return now with { Frame = FrameBeyond(now.Frame, (Side)key) };
        int to = Beyond(now, now.Turtle, (Side)key, isTurtle: true);
        return now with { Turtle = to, Frame = to };
    }

    public override Garden Apply(Garden now, int key)
    {
        var after = Move(now, key);
        return !IsTurn(now, key) || Solved(after) || Follow(ref after, []) ? after : Start;
    }

    /// <summary>All fields that these hedgehogs can see now.</summary>
    public HashSet<int> Seen(Garden now, IEnumerable<int> hogs) =>
        [.. from hog in hogs from side in Enum.GetValues<Side>() from field in Ray(now, hog, now.Hogs[hog], side) select field];

    /// <summary>Fields in a row, up to the first hedge, shut gate or other hedgehog.</summary>
    IEnumerable<int> Ray(Garden now, int hog, int from, Side side)
    {
        for (int far = 0, field = from; far < Sight; far++)
        {
            field = Beyond(now, field, side);
            if (field < 0 || now.Hogs.IndexOf(field) is >= 0 and var other && other != hog) yield break;
            yield return field;
        }
    }

    /// <summary>The fields on the straight way to a spot, or none if the spot is hidden.</summary>
    int[] WayTo(Garden now, int hog, int from, int spot)
    {
        foreach (var side in Enum.GetValues<Side>())
            if (Ray(now, hog, from, side).ToArray() is var ray && Array.IndexOf(ray, spot) is >= 0 and var at) return ray[..(at + 1)];
        return [];
    }

    /// <summary>Moves the hedgehogs one after another. A hedgehog that sees the turtle runs two fields towards her.
    /// Otherwise it goes to where it last saw her, and if that was the next field, it looks once more from there.</summary>
    /// <returns>False if a hedgehog catches her.</returns>
    public bool Follow(ref Garden now, List<Walk> walks)
    {
        for (int hog = 0; hog < now.Hogs.Count; hog++)
        {
            int at = now.Hogs[hog], to = at, trace = None;
            if (WayTo(now, hog, at, now.Turtle) is { Length: > 0 } way) (to, trace) = (way[Math.Min(Reach, way.Length) - 1], now.Turtle);
            else if (now.Traces[hog] >= 0 && WayTo(now, hog, at, now.Traces[hog]) is { Length: > 0 } back)
            {
                to = back[^1];
                if (back.Length == 1 && WayTo(now, hog, to, now.Turtle) is { Length: > 0 } on) to = on[0];
            }
            now = now with { Hogs = now.Hogs.With((hog, to)), Traces = now.Traces.With((hog, trace)) };
            if (to != at) walks.Add(new(hog, to));
            if (to == now.Turtle) return false;
        }
        return true;
    }
}
