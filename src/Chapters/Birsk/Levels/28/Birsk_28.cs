// Level 28: a fox child wanted to be a boy and became a stone. His mother's bell wakes him, and four paw signs turn him into a boy, all but his tail.
// His leaf shows how to ring at the door.

using static Birsk_28;

sealed class Birsk_28 : RoomPart            // the den under the ginkgo tree
{
    public const int SilentBell = 0, Bell = 1, Clapper = 2, Leaf = 3, Strip = 4, Pebble = 5, DrawerKey = 6;

    static readonly ToolItem[] Items = Table(
        Row(SilentBell, window: "tool_0"), Row(Bell), Row(Clapper), Row(Leaf), Row(Strip, info: "item4Show"), Row(Pebble), Row(DrawerKey));
    const int TapsForStar = 7;

    public const int PictureAlive = 2;

    ClickButton open; GetStarsButtonV2 star; Anim anim1, anim4;
    int taps;

    protected override void Init()
    {
        Loop("fire.loop", volume: .45);
        Step(PictureAlive, Disable(Goto[2]), Enable(Goto[7]));
        Step(4, Disable(open), Sound("tnf_nengliang"), Play(anim1, Enable(star)));
        On(open, Sound("kettle.lid"), Replay(anim4), Call(() => taps++), If(() => taps == TapsForStar && !Did(4), Do(4)));
    }
}

sealed class Birsk_28_0 : RoomPart          // the fox child's school bag
{
    ClickButton OpenBtn0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Shown(Clue("Birsk_31_GameInfo1"));
        Press(0, OpenBtn0, Sound("cloth"), Play(anim0, Take(Pebble, mc0), Hide(mc0)));
    }
}

sealed class Birsk_28_0_0 : _Template_EmptyRoom;      // the fox child's exercise book

sealed class Birsk_28_1 : RoomPart          // the wardrobe
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("tnf_nengliang"), Sound("cupboard.open", .4), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Strip, Clue("Birsk_31_GameInfo3"));
    }
}

sealed class Birsk_28_1_0 : RoomPart        // the three pictures on the wardrobe's doors
{
    public static readonly int[] pairs = [4, 6, 1, 7, 5, 8, 0, 4, 0, 3, 2, 6, 4, 8];    // the two squares that each button turns
    public static readonly int[] firstSquares = [0, 4, 8];                              // the square that each picture shows at first
    public static readonly int[] presses = [4, 0, 2, 5, 3, 0, 1, 3, 6];

    ClickButton open, close; NewNineGongGe game;

    protected override void Init()
    {
        game = new(this, pairs, firstSquares, presses);
        Shown(If(() => CheckGameInfo("Birsk_31_GameInfo1"), Show(open)));
        On(open, Sound("page"), Toggle(close));
        On(close, Sound("page"), Hide(close));
        Unsaved(open, close);
        Host(0, game);
    }
}

sealed class Birsk_28_2 : RoomPart          // the picture of the fox child's mother
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Leaf, Clue("Birsk_31_GameInfo2"), Do<Birsk_28>(PictureAlive), Sound("tnf_fuwen"), Play(anim0, Open<Birsk_28_7>()))
            .Else(Sound("wood.tap"), Replay(aniLack));
        Pick(1, GetMc0, mc0, SilentBell);
    }
}

sealed class Birsk_28_7 : RoomPart          // the same picture, come alive: she rings at her door
{
    ClickButton again; Anim animator;

    protected override void Init()
    {
        Shown(Clue("Birsk_31_GameInfo2"));
        Grown(Call(Ring));
        On(again, Call(Ring));
        Unsaved(animator);
    }

    void Ring() => animator.Play(from: 0);      // replays the ringing; the row of little bells doesn't change
}

sealed class Birsk_28_3 : RoomPart          // the hollow log
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("wood.roll"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, DrawerKey);
    }
}

sealed class Birsk_28_3_0 : RoomPart        // the board of pebbles in front of the log, three of each sign; one is missing
{
    ClickButton openBtn0, helpBtn, helpImg; ClickButton[] tiles; SceneObject hollow; Anim aniLack; ThreeXiaoGame game;

    protected override void Init()
    {
        game = new(this, right: "morlo_mofashanliang", wrong: null, backAfter: .6) { Asks = Asks.Once };
        RuleCard(helpBtn, helpImg);
        Use(0, openBtn0, Pebble, Sound("piece.put"), Show(tiles[^1]), Ready(game))
            .Else(Call(() => hollow.Position = tiles[^1].Position), Sound("stone.tap"), Replay(aniLack));
        Host(1, game);
        Unsaved(tiles);                     // the pebbles are shuffled each time
    }
}

sealed class Birsk_28_4 : RoomPart          // the door with a large and a small bell
{
    ClickButton OpenBtn0, OpenBtn1; NextButton next1; Anim anim0, anim1, men;

    public static readonly int[] passNxet = [0, 0, 1, 1];       // 0 is the large bell

    protected override void Init()
    {
        On(OpenBtn0, Sound("foxbell.large"), Meanwhile(Replay(anim0)));
        On(OpenBtn1, Sound("foxbell.small"), Meanwhile(Replay(anim1)));
        Win(0, Keys([OpenBtn0, OpenBtn1], [], passNxet, clue: "Birsk_31_GameInfo2", sound: null).OnlyLast().Wrong(null),
            Disable(OpenBtn0, OpenBtn1), Sound("tnf_kaimen"), Play(men, Show(next1)));
    }
}

sealed class Birsk_28_4_0 : RoomPart        // the drawer in the step of the door
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniStuck;

    protected override void Init()
    {
        Use(0, OpenBtn0, DrawerKey, Sound("lock.open"), Sound("tnf_chouti", .6), Play(anim0, Enable(GetMc0))).Else(Sound("door.stuck"), Replay(aniStuck));
        Pick(1, GetMc0, mc0, Clapper);
    }
}

sealed class Birsk_28_5 : RoomPart          // the stone, which becomes a fox child and then a boy
{
    public static readonly int[] passGame = [2, 3, 1, 0];       // the paw signs: 0 flat, 1 fist, 2 two toes, 3 crossed

    ClickButton openBtn0, GetMc0; ClickButton[] games; SceneObject mc0; Anim anim0, anim4, aniTail; Anim[] lit;

    protected override void Init()
    {
        Use(2, openBtn0, Bell, Sound("tnf_yaolingdang"), Sound("puff", 1.2), Play(anim4, Show(games))).Else(Sound("stone.tap"), Replay(aniTail));
        Win(0, Keys(games, [], passGame, clue: "Birsk_31_GameInfo3", sound: "fox.sign").Opens(lit).Wrong("fox.shakes").JudgeAfter(.8),
            UseUp(Strip), Sound("tnf_nengliang"), Sound("puff", .5), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Leaf);
    }
}

sealed class Birsk_28_tool_0 : RoomPart     // the mother's bell, without its clapper
{
    ClickButton OpenBtn0; SceneObject bell; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Clapper, UseUp(SilentBell), Sound("chain.link"), Sound("foxbell.small", .9), Play(anim0, Take(Bell, bell), Close()))
            .Else(Sound("wood.tap"), Replay(aniLack));
}
