// Level 13: every evening the ant queen is wheeled through her nine rooms to say good night. Her map is torn.
// The player mends it and walks the round for her, and she rolls in with the key of the front door.

using static Cedrin_13;

sealed class Cedrin_13 : RoomPart           // nine rooms, three by three. The player sees one at a time
{
    public const int Seed = 0, Slingshot = 1, Loaded = 2, Hammer = 3, Key = 5, Wire = 6, Map = 7, Piece = 8, Board = 9;

    static readonly ToolItem[] Items = Table(
        Row(Seed), Row(Slingshot, window: "tool_0"), Row(Loaded), Row(Hammer), Row(Key), Row(Wire), Row(Map, info: "item7Show"),
        Row(Piece, pieces: 3), Row(Piece, pieces: 3), Row(Piece, pieces: 3), Row(Board, window: "tool_1"));

    const int Hall = 1, Lamp = 4, Jar = 6;

    static readonly int[] round13 = [3, 6, 7, 4, 5, 2, 1];      // from the bed to the hall

    // For each way, the rooms where the player can see it.
    static readonly int[][] rooms = [[0], [Hall], [2], [3], [Lamp], [5], [7], [8], [Hall], [Hall], [Lamp], [0, 1, 3, 4, 5, 6, 7, 8], [1, 5], [2, 3], [8]];

    ClickButton[] door; ClickButton plan; Anim[] aniDoor; SceneObject[] place, pane, track;
    SceneObject beginHere, curtain, bars; Anim hue, aniQueen, aniFront; NextButton next0;
    QueensRound round;

    protected override void Init()
    {
        round = new(this, door, aniDoor, curtain, track, beginHere, Look, Keep, round13, "item7Show");
        Start(Set(() => round.Stand(Jar)));
        Shown(Clue("Cedrin_13_GameInfo0", () => $"{round.Here}"), Finish(1), Finish(4), Finish(6), Finish(9), Finish(10), Set(() => round.Stand(round.Here)));
        On(plan, If(() => CheckGameInfo("item7Show"), Read("item7Show")).Else(Read("Cedrin_13_GameInfo0")));
        Solved(6, Goto[4], Show(Goto[10]));
        Win(12, round.Quiet(), UseUp(Map), Sound("queencomes"), Meanwhile(Play(aniQueen, Sound("pvr_menshangsuo"), Show(bars, Goto[8], Goto[9]))));
        Solved(14, Goto[9], Sound("frontdoor13"), Play(aniFront, Show(next0)));
        Step(15, round.Stand);
    }

    /// <summary>The tint of the current room. Close-ups of things that appear in several rooms use it for their background.</summary>
    public float Tone => hue.Time;

    void Keep(int room) => Run([Save(15, room), Clue("Cedrin_13_GameInfo0", () => $"{room}")]);

    void Look(int room)
    {
        place.Only(room);
        pane.Only(room);
        hue.Time = room / (place.Length - 1f);
        for (int way = 11; way < rooms.Length; way++) Goto[way].Visible = rooms[way].Contains(room);
    }

    /// <summary>The player reaches things in other rooms through the doors, and things that come with the queen by walking her round.</summary>
    protected override BaseButton? OpenerOf(BaseButton hidden)
    {
        int way = Array.FindIndex(Goto[..], one => one == hidden);
        if (!round.IsSolved && (way is 8 or 9 || hidden == next0)) return round.NextDoor;
        return way < 0 || rooms[way].Contains(round.Here) ? base.OpenerOf(hidden) : round.DoorTo(rooms[way][0]);
    }

    [HintMethod]
    void GoToRoomPart(int room)
    {
        if (room != round.Here) round.Carry(room);
        if (Array.FindIndex(rooms, place => place[0] == room) is >= 0 and var way) PointAt(Goto[way]);
    }

    [HintMethod]
    void GoToRoomPartFindIronWire(int room)
    {
        if (room != round.Here) round.Carry(room);
        PointAt(Goto[10]);
    }
}

sealed class Cedrin_13_0 : RoomPart         // a bed in a matchbox
{
    ClickButton getMc0; SceneObject mc0;

    protected override void Init() => Pick(0, getMc0, mc0, Slingshot);
}

sealed class Cedrin_13_1 : RoomPart         // the queen's writing box
{
    ClickButton getMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("box.open"), Play(anim0, Show(getMc0)));
        Pick(1, getMc0, mc0, Piece);
    }
}

sealed class Cedrin_13_1_0 : RoomPart       // the lock of the writing box is too small for any key
{
    ClickButton openBtn0; Anim anim0, aniLock;

    protected override void Init() =>
        Use(0, openBtn0, Wire, Sound("key.in", .5), Sound("lock.open", 1.3), Play(anim0)).Else(Sound("door.stuck"), Replay(aniLock));
}

sealed class Cedrin_13_2 : RoomPart         // the workbench
{
    ClickButton getMc0; SceneObject mc0;

    protected override void Init() => Pick(0, getMc0, mc0, Hammer);
}

sealed class Cedrin_13_3 : RoomPart         // a window with a rusty catch
{
    ClickButton openBtn0, getMc0; SceneObject mc0; Anim anim0, aniCatch;

    protected override void Init()
    {
        Use(0, openBtn0, Hammer, Sound("hammer", .4, .9), Sound("metal.drop", 1.3), Sound("wood.creak", 1.4), Play(anim0, Show(getMc0)))
            .Else(Sound("iron.knock"), Replay(aniCatch));
        Pick(1, getMc0, mc0, new(Piece, 2));
    }
}

sealed class Cedrin_13_4 : RoomPart         // a lamp that hangs too high
{
    ClickButton openBtn0; Anim anim0, aniSwing;

    protected override void Init() =>
        Use(0, openBtn0, Loaded, Sound("catapult", .5), Sound("glass.break", .95), Sound("glass.bit", 1.7), Play(anim0))
            .Else(Sound("glass.clink"), Replay(aniSwing));
}

sealed class Cedrin_13_10 : RoomPart        // the remains of the lamp
{
    ClickButton getMc0; SceneObject mc0;

    protected override void Init() => Pick(1, getMc0, mc0, Wire);
}

sealed class Cedrin_13_5 : RoomPart         // the books
{
    ClickButton getMc0; SceneObject mc0; GetStarsButtonV2 getStar;

    protected override void Init() => Pick(0, getMc0, mc0, new(Piece, 3));
}

sealed class Cedrin_13_6 : RoomPart         // a drum with something that rattles inside
{
    ClickButton getMc0; SceneObject mc0;

    protected override void Init() => Pick(1, getMc0, mc0, Board);
}

sealed class Cedrin_13_7 : RoomPart         // the wash tub
{
    ClickButton getMc0; SceneObject mc0;

    protected override void Init() => Pick(0, getMc0, mc0, Seed);
}

sealed class Cedrin_13_8 : RoomPart         // the queen, back from her round
{
    ClickButton getMc0; SceneObject mc0;

    protected override void Init() => Pick(0, getMc0, mc0, Key);
}

sealed class Cedrin_13_9 : RoomPart         // the front door
{
    ClickButton openBtn0; Anim anim0, aniLock;

    protected override void Init() => Use(0, openBtn0, Key, Sound("key.in", .4), Sound("key.turn", .9), Play(anim0)).Else(Sound("door.stuck"), Replay(aniLock));
}

sealed class Cedrin_13_11 : RoomPart        // a cup of tea
{
    Anim hue;

    protected override void Init() => Shown(Set(() => hue.Time = Other<Cedrin_13>().Tone));
}

sealed class Cedrin_13_12 : RoomPart        // the queen's portrait
{
    Anim hue;

    protected override void Init() => Shown(Set(() => hue.Time = Other<Cedrin_13>().Tone));
}

sealed class Cedrin_13_13 : RoomPart        // six boots: three pairs, one ant
{
    Anim hue;

    protected override void Init() => Shown(Set(() => hue.Time = Other<Cedrin_13>().Tone));
}

sealed class Cedrin_13_14 : _Template_EmptyRoom;     // the queen's bath duck

sealed class Cedrin_13_tool_0 : RoomPart    // the slingshot, without anything to shoot
{
    ClickButton openBtn0; SceneObject mc0; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, Seed, UseUp(Slingshot), Sound("pvr_shangdanjia", .6), Play(anim0, Take(Loaded, mc0), Close()))
            .Else(Refuse(), Sound("rope"), Replay(aniLack));
}

sealed class Cedrin_13_tool_1 : RoomPart    // the map board, with three pieces missing
{
    ClickButton openBtn0; SceneObject mc0; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, Piece, UseUp(Board), Clue("item7Show"), Sound("paper.put", .5, 1, 1.5), Sound("shine", 2), Play(anim0, Take(Map, mc0), Close()))
            .Else(Refuse(), Sound("wood.tap"), Replay(aniLack));
}
