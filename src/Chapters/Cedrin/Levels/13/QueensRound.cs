/// <summary>A house of nine rooms, three by three. The player sees one room at a time. With the map, the player can walk the round that it shows.
/// Entering the first room starts the round again.</summary>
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
    readonly EarlyRow early;
    int walked;

    /// <param name="doors">The doors up, down, left and right.</param>
    /// <param name="leaves">The clip that opens each door.</param>
    /// <param name="curtain">Covers the view while the room changes.</param>
    /// <param name="tracks">The round on the plan, in pieces from one room to the next.</param>
    /// <param name="beginHere">A mark on the plan. It appears when the player has to start the round again.</param>
    /// <param name="look">Shows a room.</param>
    /// <param name="keep">Called at the press, to save the room that the player enters.</param>
    /// <param name="map">The clue that shows the round. Without it, the right way doesn't count.</param>
    public QueensRound(RoomPart part, ClickButton[] doors, Anim[] leaves, SceneObject curtain, SceneObject[] tracks, SceneObject beginHere,
        Action<int> look, Action<int> keep, int[] round, string map)
        : base(part, [.. round.Select(_ => Nowhere)], round, map)
    {
        (this.doors, this.leaves, this.curtain, this.tracks, this.beginHere) = (doors, leaves, curtain, tracks, beginHere);
        (this.look, this.keep, early) = (look, keep, new(round));
        foreach (var (way, door) in doors.Index())
        {
            door.clickSnd = "none";
            door.MeansPlace = true; // of the room that the player has reached by then
            door.onDown += () => Go(way);
        }
        curtain.Visible = false;
    }

    public int Here { get; private set; }

    bool HasMap => IsClueKnown;

    bool IsOnRound => walked <= Answer.Length && Now.AsSpan(0, walked).SequenceEqual(Answer.AsSpan(0, walked));

    protected override bool IsEntered => walked == Answer.Length;

    public void Stand(int room)
    {
        Here = room;
        for (int way = 0; way < doors.Length; way++) doors[way].Visible = Beyond(room, way) != Nowhere;
        look(room);
        Draw();
    }

    /// <summary>Takes the player to any room at once, without a door.</summary>
    public void Carry(int room)
    {
        keep(room);
        walked = 0;
        Stand(room);
        curtain.Visible = true;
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

    /// <summary>The next door of the round. If the player has left the round, the next door on the way to its start.</summary>
    public ClickButton NextDoor => DoorTo(IsOnRound && !IsEntered && HasDoorTo(Answer[walked]) ? Answer[walked] : First);

    /// <summary>True if a door leads from here to that room.</summary>
    bool HasDoorTo(int room) => doors.Index().Any(door => Beyond(Here, door.Index) == room);

    protected override IEnumerable<Gesture> GesturesFor(int[] answer)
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

    /// <summary>Counts the rooms of the round. Counting starts when the player has the map, in any room.</summary>
    void Walk(int to)
    {
        if (!HasMap) early.Enter(to);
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
        for (int i = 0; i < tracks.Length; i++) tracks[i].Visible = isOnRound && (IsSolved || i < walked);
        beginHere.Visible = HasMap && !IsSolved && Here != First && (!isOnRound || walked == 0);
    }
}
