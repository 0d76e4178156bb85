/// <summary>A house of nine rooms, three by three, of which one is seen at a time. Whoever has its map can walk the round that it shows; the first room begins it anew.</summary>
sealed class QueensRound : Lock
{
    const int Across = 3, First = 0, Up = 0, Down = 1, Left = 2, Right = 3, Nowhere = -1;
    const double DoorSeconds = .35;

    static readonly string[] doorSounds = ["ladder", "ladder", "pvr_kaimen", "pvr_kaimen"];

    readonly ClickButton[] doors;
    readonly Anim[] leaves;
    readonly SceneObject[] tracks;
    readonly SceneObject curtain, beginHere;
    readonly Action<int> look, keep;
    int walked;

    /// <param name="doors">Up, down, left, right.</param>
    /// <param name="leaves">How each of them opens.</param>
    /// <param name="curtain">Covers the view while one room becomes another.</param>
    /// <param name="tracks">What the plan shows of the round, from room to room.</param>
    /// <param name="beginHere">On the plan, when the round must be begun anew.</param>
    /// <param name="look">Shows a room.</param>
    /// <param name="keep">Called at the press: the player is in that room from now on.</param>
    /// <param name="map">The clue that tells the round. Nobody can walk it by chance.</param>
    public QueensRound(RoomPart part, ClickButton[] doors, Anim[] leaves, SceneObject curtain, SceneObject[] tracks, SceneObject beginHere, Action<int> look, Action<int> keep, int[] round, string map)
        : base(part, [.. round.Select(_ => Nowhere)], round, map)
    {
        (this.doors, this.leaves, this.curtain, this.tracks, this.beginHere, this.look, this.keep) = (doors, leaves, curtain, tracks, beginHere, look, keep);
        foreach (var (way, door) in doors.Index())
        {
            door.clickSnd = "none";
            door.onDown += () => Go(way);
        }
        curtain.Active = false;
    }

    public int Here { get; private set; }

    bool HasMap => IsClueKnown;

    bool IsOnRound => walked <= Answer.Length && Now.AsSpan(0, walked).SequenceEqual(Answer.AsSpan(0, walked));

    protected override bool IsEntered => walked == Answer.Length;

    public void Stand(int room)
    {
        Here = room;
        for (int way = 0; way < doors.Length; way++) doors[way].Active = Beyond(room, way) != Nowhere;
        look(room);
        Draw();
    }

    /// <summary>To any room at once, without a door.</summary>
    public void Carry(int room)
    {
        keep(room);
        walked = 0;
        Stand(room);
        curtain.Active = true;
        curtain.Alpha = 1;
        QVMaster.hide2DItem(curtain, DoorSeconds * 2);
    }

    /// <summary>The next door on the shortest way to a room.</summary>
    public ClickButton DoorTo(int room) => doors[(room % Across - Here % Across, room / Across - Here / Across) switch
    {
        ( < 0, _) => Left,
        ( > 0, _) => Right,
        (_, < 0) => Up,
        _ => Down,
    }];

    /// <summary>The next door of the round, or back to where it begins.</summary>
    public ClickButton NextDoor => IsOnRound && !IsEntered && doors.Index().Any(door => Beyond(Here, door.Index) == Answer[walked]) ? DoorTo(Answer[walked]) : DoorTo(First);

    protected override IEnumerable<Gesture> WayTo(int[] answer)
    {
        while (!IsSolved && !IsRight) yield return NextDoor;
    }

    static int Beyond(int room, int way) => way switch
    {
        Up when room >= Across => room - Across,
        Down when room < Across * (Across - 1) => room + Across,
        Left when room % Across > 0 => room - 1,
        Right when room % Across < Across - 1 => room + 1,
        _ => Nowhere,
    };

    void Go(int way)
    {
        if (IsSolved)
        {
            Play("pvr_mendabukai");
            return;
        }
        int to = Beyond(Here, way);
        Walk(to);
        keep(to);
        Play(doorSounds[way]);
        leaves[way].Flash();
        Turn(end => QVMaster.show2DItemNeedHide(curtain, DoorSeconds, () =>
        {
            Stand(to);
            QVMaster.hide2DItem(curtain, DoorSeconds, end);
        }));
    }

    /// <summary>Steps count from the map on, wherever the player then is.</summary>
    void Walk(int to)
    {
        if (to == First || !HasMap) walked = 0;
        else
        {
            if (walked < Now.Length) Now[walked] = to;
            walked++;
        }
    }

    protected override void Draw()
    {
        bool isOnRound = IsSolved || HasMap && IsOnRound;
        for (int i = 0; i < tracks.Length; i++) tracks[i].Active = isOnRound && (IsSolved || i < walked);
        beginHere.Active = HasMap && !IsSolved && Here != First && (!isOnRound || walked == 0);
    }
}
