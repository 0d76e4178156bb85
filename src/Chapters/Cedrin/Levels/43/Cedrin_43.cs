// Level 43: a stag is stuck in the wall of a hut. A lantern lights up the torn map that his antlers must follow.
// He slips free, and when his horn calls, he clears the snow from the door.

using static Cedrin_43;

sealed class Cedrin_43 : RoomPart           // a woodcutter's hut, snowed in
{
    public const int Knife = 0, Bottle = 1, Corkscrew = 2, Matches = 3, Box = 4, Candle = 5, Brush = 6,
        Lantern = 7, LitLantern = 8, Horn = 9, Mouthpiece = 10, WholeHorn = 11, Map = 12;
    public static readonly ItemPiece DryMatch = new(Matches, 2);

    // The lit lantern is there as soon as it has both its candle and its flame, in either order.
    static readonly ToolItem[] Items = Table(
        Row(Knife), Row(Bottle, window: "tool_0"), Row(Corkscrew), Row(Matches, pieces: 2), Row(Box, window: "tool_1"),
        Row(Candle), Row(Brush), Row(Lantern, window: "tool_2"),
        Row(LitLantern, given: 2), Row(Horn, window: "tool_3"), Row(Mouthpiece), Row(WholeHorn), Row(Matches, pieces: 2), Row(Map));

    public static readonly int[] answerPassword = [4, 7, 1, 3, 2, 0];      // the things that the hare hops over, out of nine in the wood: three on each board
    public static readonly int[] antlersAtFirst = [2, 1, 2, 3, 6, 0];      // the place of each branch, from 0, far left, to 6, far right
    public static readonly int[] antlerPaths = [1, 3, 1, 5, 1, 3];         // the same on the map
    public static readonly int[] piecesTurned = [3, 2, 2, 1, 3, 2];        // the quarter turns of the map's pieces

    Anim anim0_OpenDoor; NextButton Next0;

    protected override void Init()
    {
        Loop("fire.loop", volume: .45);
        Solved(11, Goto[5], Sound("stagclears43"), Meanwhile(Play(anim0_OpenDoor, Show(Next0))));
    }
}

sealed class Cedrin_43_0 : RoomPart         // the table: a knife, a corked bottle, and two boards that turn over
{
    ClickButton GetMc0_Knife, GetMc1_Bottle, TipsBtn1, TipsBtn2; SceneObject Mc0, Mc1; Anim aniTurn;

    protected override void Init()
    {
        Unveil(2, aniTurn, "pvr_fanpai");
        Shown(Clue("Cedrin_43_GameInfo0"), Finish(0));
        Pick(0, GetMc0_Knife, Mc0, Knife);
        Pick(1, GetMc1_Bottle, Mc1, Bottle);
        On(TipsBtn1, Read("board1"));
        On(TipsBtn2, Read("board2"));
    }
}

sealed class Cedrin_43_1 : RoomPart         // a sack, tied with a string
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0, mc1, mc2; Anim anim0, aniTug;

    protected override void Init()
    {
        Use(0, OpenBtn0, Knife, Sound("rope"), Sound("cloth", .7), Play(anim0, Enable(GetMc0))).Else(Sound("cloth"), Replay(aniTug));
        Pick(1, GetMc0, mc1, Corkscrew, Take(Box, mc0), Hide(mc0), Take(Candle, mc2), Hide(mc2));
    }
}

sealed class Cedrin_43_2 : RoomPart         // the shelf
{
    ClickButton[] GetMc; SceneObject[] mc;

    protected override void Init()
    {
        Pick(0, GetMc[0], mc[0], Mouthpiece);
        Pick(1, GetMc[1], mc[1], Matches);
        Pick(2, GetMc[2], mc[2], Lantern);
    }
}

sealed class Cedrin_43_3 : RoomPart         // the dark corner: an empty hook, and things that nobody has seen for years
{
    ClickButton openBtn0, getMc0; SceneObject mc0_Map; GetStarsButtonV2 getStars; Anim anim0, aniLack; Room43PuzzleGame game;

    protected override void Init()
    {
        game = new(this, piecesTurned);
        Start(Hide(getStars));              // the star is invisible in the dark
        Use(0, openBtn0, LitLantern,
            Sound("metal.drop"), Sound("lamp.on", .5), If(() => !StarIsTaken(), Show(getStars)),
            Play(anim0, If(() => !StarIsTaken(), Enable(getStars)), Ready(game)))
            .Else(Sound("chain"), Replay(aniLack));
        Host(1, game, Clue("Cedrin_43_GameInfo1"), Enable(getMc0));
        Pick(2, getMc0, mc0_Map, Map);
    }
}

sealed class Cedrin_43_4 : RoomPart         // the stag: he holds still for a brush, and then he lets the player bend his antlers
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, anim1, aniNo;

    protected override void Init()
    {
        Use(0, OpenBtn0, Brush, Sound("brush"), Sound("brush", .7), Sound("stagsighs43", 1.3), Play(anim0, Show(Goto[0]), Open<Cedrin_43_4_0>()))
            .Else(Sound("stagno43"), Replay(aniNo));
        Shown(If(() => Did(0) && !Other<Cedrin_43_4_0>().IsFree, Open<Cedrin_43_4_0>()));
        Solved(1, Goto[0], Sound("stagfree43"), Play(anim1, Enable(GetMc0)));
        Pick(2, GetMc0, mc0, Horn);
    }
}

sealed class Cedrin_43_4_0 : RoomPart       // the stag's antlers, and a nail on which the map hangs once the player has it
{
    SceneObject tipMapObj; Room43AntlerGame game;

    public bool IsFree => Did(0);

    protected override void Init()
    {
        game = new(this, antlersAtFirst, antlerPaths) { WaitsFor = "Cedrin_43_GameInfo1", Asks = Asks.Never };
        Step(1, Show(tipMapObj));
        Shown(If(() => !Did(1) && Inventory.instance.GetItemById(Map) != null, Do(1)));
        Host(0, game, UseUp(Map), Open<Cedrin_43_4>());       // he pulls his head out there, even if the player came straight from the room
    }
}

sealed class Cedrin_43_5 : RoomPart         // the door, with a hatch to call through
{
    ClickButton OpenBtn0; Anim anim0, aniKnock;

    protected override void Init() => Use(0, OpenBtn0, WholeHorn, Sound("hornblows43", .5), Play(anim0)).Else(Sound("snowpuff43"), Replay(aniKnock));
}

sealed class Cedrin_43_tool_0 : RoomPart    // the bottle, with a match that has stayed dry
{
    ClickButton openBtn0; SceneObject match; Anim anim0;

    protected override void Init() => Combine(openBtn0, anim0, match, Bottle, with: Corkscrew, into: DryMatch).Else(Refuse(), Sound("glass.tap"));
}

sealed class Cedrin_43_tool_1 : RoomPart    // the little box
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("box.open"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Brush, UseUp(Box), Close());
    }
}

sealed class Cedrin_43_tool_1_0 : RoomPart  // the lid of the box: nine buttons and six paw prints
{
    ClickButton[] numberClickButton; SceneObject[] shows;

    protected override void Init() =>
        Win(Keys(numberClickButton, shows, answerPassword, clue: "Cedrin_43_GameInfo0", sound: "pvr_anjiansheng")
            .Sink(10).Wrong("pvr_shurucuowu").Quiet("pvr_shuruzhengque"));
}

sealed class Cedrin_43_tool_2 : RoomPart    // the lantern needs a candle and fire, in any order
{
    ClickButton openBtn0; SceneObject lit; Anim anim0_UseHandle, anim1_Fire;

    protected override void Init()
    {
        Use(0, openBtn0, Candle,
            Sound("piece.put", .6), If(() => Did(0, 1), UseUp(Lantern)),
            Play(anim0_UseHandle, If(() => Did(0, 1), Show(lit), After(.7, Take(LitLantern, lit), Close()))));
        Use(1, openBtn0, Matches,
            Sound("match", .4), If(() => Did(0, 1), UseUp(Lantern)),
            Play(anim1_Fire, If(() => Did(0, 1), Show(lit), After(.7, Take(LitLantern, lit), Close()))))
            .Else(Refuse(), Sound("glass.tap"));
    }
}

sealed class Cedrin_43_tool_3 : RoomPart    // the horn, without its mouthpiece
{
    ClickButton openBtn0; SceneObject whole; Anim anim0;

    protected override void Init() => Combine(openBtn0, anim0, whole, Horn, with: Mouthpiece, into: WholeHorn).Else(Refuse(), Sound("wood.tap"));
}
