// Level 19: the crab king has locked out the sea, because it washes his castle away every evening.
// A walnut boat leads the water around the castle, and the gate may open.

using static Cedrin_19;

sealed class Cedrin_19 : RoomPart           // inside the king's sand castle
{
    public const int Knight = 0, SeaWater = 1, Boat = 2, Seahorse = 3, Key = 4, Card = 5, Rings = 6;
    public static readonly ItemPiece OtherRing = new(Rings, 2);

    static readonly ToolItem[] Items = Table(
        Row(Knight), Row(SeaWater), Row(Boat), Row(Seahorse), Row(Key), Row(Card, info: "item5Show"), Row(Rings, pieces: 2), Row(Rings, pieces: 2));

    public static readonly int[] finds = [3, 6, 1, 0, 2];                  // the things that the boat passes, out of eight

    // The moat from above: its pools, the ditches between them, and the king's way home.
    public static readonly int[] poolX = [150, 300, 300, 350, 470, 450, 610, 920, 680, 1090, 950, 910, 800];
    public static readonly int[] poolY = [300, 156, 295, 452, 90, 270, 510, 90, 106, 494, 213, 393, 299];
    public static readonly int[] linkFrom = [0, 0, 0, 1, 1, 1, 2, 2, 3, 3, 4, 4, 5, 6, 6, 7, 7, 8, 9, 9, 10, 10, 11];
    public static readonly int[] linkTo = [1, 2, 3, 2, 4, 5, 3, 5, 5, 6, 5, 8, 8, 9, 11, 8, 10, 10, 10, 11, 11, 12, 12];
    public static readonly int[] track = [0, 2, 1, 4, 5, 3, 6, 9, 10, 11, 12];
    public static readonly int[] steps = [1, 0, 1, 1, 0, 1, 0, 1, 1, 1];    // where the map still shows footprints; only one way goes through all of them
    public static readonly int[] findPools = [4, 3, 9, 10, 11];             // the pools with these things

    Anim aniGate; NextButton Next0;

    protected override void Init()
    {
        MusicRests();                       // so that the player hears only the sea
        Loop("pvr_haitanbeijing", .5);
        Loop("pvr_haiou", .5);
        Next0.clickSnd = "pvr_tiaoshui";
        Solved(7, Goto[6], Sound("gate.open"), Sound("king.glad", 1.6), Meanwhile(Play(aniGate, Show(Next0))));
    }
}

sealed class Cedrin_19_0 : RoomPart         // the driftwood box: the king's map, and a drawer with a ring and the star
{
    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject mc0, mc1; GetStarsButtonV2 star; Anim anim0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("choutiStop"), Play(anim0, Enable(GetMc0), If(() => !StarIsTaken(), Enable(star))));
        Pick(1, GetMc0, mc0, Rings);
        Pick(2, GetMc1, mc1, Card, Clue("Cedrin_19_GameInfo1"));
    }
}

sealed class Cedrin_19_1 : RoomPart         // the model of the castle, with a knight and a ring in its dry moat
{
    ClickButton GetMc0, GetMc1, OpenBtn0; SceneObject mc0, mc1; Anim anim0, aniLack;

    protected override void Init()
    {
        Pick(0, GetMc0, mc0, Knight, If(() => Did(0, 1), Do(2)));
        Pick(1, GetMc1, mc1, OtherRing, If(() => Did(0, 1), Do(2)));
        Step(2, Enable(OpenBtn0));
        Use(3, OpenBtn0, SeaWater, Sound("water.pour"), Play(anim0, Enable(Goto[0]))).Else(Sound("tnf_sand"), Replay(aniLack));
    }
}

sealed class Cedrin_19_1_0 : RoomPart       // the moat from above: thirteen pools
{
    ClickButton OpenBtn0; SceneObject boat; Anim anim0, aniLack; Room19MovingRouteGame game;

    protected override void Init()
    {
        game = new(this, linkFrom, linkTo, track) { WaitsFor = "Cedrin_19_GameInfo1" };
        Use(0, OpenBtn0, Boat, Sound("water.splash"), Show(boat), Ready(game)).Else(Sound("tnf_sand"), Replay(aniLack));
        Host(1, game, UseUp(Card), Clue("Cedrin_19_GameInfo0"), Sound("water.pour"), Play(anim0));
    }
}

sealed class Cedrin_19_2 : RoomPart         // three sticks with six shell rings, and something that looks out of the sand
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0, missing0, missing1, marks; Anim anim0, aniLack; Room19TowerOfHanoi game;

    protected override void Init()
    {
        game = new(this);
        Use(0, OpenBtn0, Rings, Sound("clay.put"), Sound("clay.put", .3), Hide(marks), Show(missing0, missing1), Ready(game))
            .Else(Sound("wood.tap"), Replay(aniLack));
        Host(1, game, Sound("pvr_angeshengqi"), Play(anim0, Enable(GetMc0)));
        Pick(2, GetMc0, mc0, Seahorse);
    }
}

sealed class Cedrin_19_3 : RoomPart         // the fountain without its seahorse
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Seahorse, Sound("metal.drop"), Sound("water.pour", .6), Play(anim0, Enable(GetMc0))).Else(Sound("tnf_sand"), Replay(aniLack));
        Pick(1, GetMc0, mc0, Boat);
    }
}

sealed class Cedrin_19_4 : RoomPart         // the sentry box without its knight
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Knight, Sound("metal.drop"), Sound("wood.slide", .9), Play(anim0, Enable(GetMc0))).Else(Sound("wood.tap"), Replay(aniLack));
        Pick(1, GetMc0, mc0, SeaWater);
    }
}

sealed class Cedrin_19_5 : RoomPart         // the wall chest: five shell windows
{
    ClickButton GetMc0; ClickButton[] clickPassword; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Win(0, Wheels(clickPassword, finds, clue: "Cedrin_19_GameInfo0", sound: "click").OnlyFanfare(), Sound("moveChouTi"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Key);
    }
}

sealed class Cedrin_19_6 : RoomPart         // the lock of the sea gate
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() => Use(0, OpenBtn0, Key, Sound("lock.open"), Play(anim0)).Else(Sound("door.stuck"), Replay(aniLack));
}
