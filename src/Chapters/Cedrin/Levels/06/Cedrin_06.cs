// Level 06: the phoenix has a cold and can't catch fire. Prize cups lead to the matches, the matches to the cinnamon.
// Together they make him young again, and he clears the way to the bridge.

using static Cedrin_06;
using static Cedrin_06_2;

sealed class Cedrin_06 : RoomPart           // a bird doctor's study: the patient sneezes behind the curtain in the middle
{
    public const int Note = 0, Tin = 1, Cups = 2, Matches = 4, Cinnamon = 5, Card = 6;
    public static readonly ItemPiece OtherCup = new(Cups, 2);

    static readonly ToolItem[] Items = Table(
        Row(Note, info: "item0Show"), Row(Tin, window: "tool_0"), Row(Cups, pieces: 2), Row(Cups, pieces: 2),
        Row(Matches, uses: 2), Row(Cinnamon), Row(Card, info: "item1Show"));

    public static readonly int[] featherRow = [5, 0, 4, 8, 6];      // 0 lance, 1 eye, 2 curl, 3 fork, 4 down, 5 saw, 6 sickle, 7 spoon, 8 stripes
    public static readonly int[] lampsThatBurn = [1, 1, 0, 1, 0];
    public static readonly int[] lifeOnShelf = [3, 1, 2, 0];        // the place of each book, from the left: 0 egg, 1 chick, 2 grown, 3 flame
    // The place of each cup: 0 round, 1 square, 2 star, 3 triangle, 4 heart.
    public static readonly PerPlayer cupsAtFirst = new([1, 0, 3, 4, 2], again: [4, 3, 1, 2, 0]);

    public static readonly int[] eggsAtFirst = [2, 3, 0, 4, 1];     // the place of each egg cup, beginning with the smallest egg

    public const int PaintingMoved = 0, PhoenixRose = 6;

    ClickButton OpenBtn0; Anim animator0, animator1, animator4; NextButton nextTo;

    protected override void Init()
    {
        Step(PaintingMoved, Sound("tuihuakuang"), Play(animator4), Do<Cedrin_06_2>(CupInReach));
        Press(3, OpenBtn0, Sound("cedra_6_chuanglian"), Play(animator1, Enable(Goto[4])));
        Step(PhoenixRose, Sound("phoenix.rises"), Sound("room_06_win", 4), Meanwhile(Play(animator0, Show(nextTo))));
    }
}

sealed class Cedrin_06_0 : RoomPart         // the desk: a note, and a drawer on either side
{
    ClickButton GetMc0, GetMc1, GetMc2; SceneObject Mc0, Mc1, Mc2; Anim Anim0, Anim1;

    protected override void Init()
    {
        Solved(0, Goto[1], Sound("choutiStop"), Play(Anim0, Enable(GetMc0)));
        Solved(1, Goto[0], Sound("moveChouTi"), Play(Anim1, Enable(GetMc2)));
        Pick(2, GetMc0, Mc0, Cups);
        Pick(3, GetMc2, Mc2, Tin);
        Pick(4, GetMc1, Mc1, Note, Clue("Cedrin_06_GameInfo0"));
    }
}

sealed class Cedrin_06_0_0 : RoomPart       // four books about the phoenix's life, from the egg to the flame
{
    ClickChangeBook game;

    protected override void Init()
    {
        game = new(this, lifeOnShelf);
        Host(game);
    }
}

sealed class Cedrin_06_0_1 : RoomPart       // five windows with feathers
{
    static readonly int[] feathersAtFirst = [1, 1, 1, 1, 1];

    ClickButton[] buttonArr;

    protected override void Init() =>
        Win(0, Wheels(buttonArr, featherRow, start: feathersAtFirst, clue: "Cedrin_06_GameInfo0", sound: "click").Quiet(), UseUp(Note));
}

sealed class Cedrin_06_1 : RoomPart         // five lamps below the painting
{
    ClickButton[] allButtonArr;

    protected override void Init() =>
        Win(0, Wheels(allButtonArr, lampsThatBurn, clue: "Cedrin_06_GameInfo1", sound: "lamp.on").Quiet(),
            UseUp(Card), After(.7, Close(), Do<Cedrin_06>(PaintingMoved)));
}

sealed class Cedrin_06_2 : RoomPart         // the painting: the phoenix when he is well
{
    public const int CupInReach = 1;

    ClickButton GetMc0; SceneObject Mc0;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, OtherCup);
        Step(CupInReach, Enable(GetMc0));
    }
}

sealed class Cedrin_06_3 : RoomPart         // the phoenix's prize cups: each left a clean spot in the dust
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniPut, aniLack; TrophyChangeGame game;

    protected override void Init()
    {
        game = new(this, cupsAtFirst) { MovesBeforeReady = true, Asks = Asks.Once };
        Use(0, OpenBtn0, Cups, Sound("metal.drop", .2, .55), Play(aniPut, Hide(aniPut), Show(game.Found), Ready(game)))
            .Else(Sound("glass.tap"), Replay(aniLack));
        Host(1, game, Sound("moveChouTi", .2), Play(anim0, Enable(GetMc0)));
        Pick(2, GetMc0, mc0, Matches);
    }
}

sealed class Cedrin_06_4 : RoomPart         // the nest: a phoenix who must burn and can't
{
    ClickButton OpenBtn0, OpenBtn2, OpenBtn3, OpenBtn4, OpenBtn5, OpenBtn6, OpenBtn7; SceneObject bundle; GetStarsButtonV2 star;
    Anim anim0, anim1, anim2, animator1, animator2, animator3, animator3_end, aniSneeze, aniSway, aniStar;

    protected override void Init()
    {
        Use(0, OpenBtn0, Matches, Sound("match"), Sound("wood.drop", 1.7), Play(anim0, Take(Cinnamon, bundle), Hide(bundle)))
            .Else(Sound("cloth"), Replay(aniSway));
        Use(1, OpenBtn2, Cinnamon, Sound("wood.tap", .5), Play(anim1, Show(OpenBtn3)))
            .Else(Sound("phoenix.sneeze"), Replay(aniSneeze));
        Use(2, OpenBtn3, Matches, Sound("match"), Sound("phoenix.laughs", 2.6), Play(anim2, Enable(OpenBtn6), Close(), Do<Cedrin_06>(PhoenixRose)))
            .Else(Sound("phoenix.sneeze"), Replay(aniSneeze));

        // Two small birds sit on the rim. A third one brings an egg once there is room in the nest.
        On(OpenBtn4, Sound("cedra_6_niaojiao1"), Replay(animator1));
        On(OpenBtn5, Sound("cedra_6_niaojiao2"), Replay(animator2));
        Press(4, OpenBtn6, Sound("wings"), Sound("cedra_6_niaojiao2", 1.4), Play(animator3, Show(OpenBtn7)));
        Press(5, OpenBtn7, Sound("cedra_6_liekai"), Play(animator3_end, If(() => !StarIsTaken(), Sound("appear"), Play(aniStar, Enable(star)))));
    }
}

sealed class Cedrin_06_5 : RoomPart         // the doctor's smallest patients, still in their eggs: a game for fun
{
    PickUpCup_1 game; Anim aniHatch;

    protected override void Init()
    {
        game = new(this, eggsAtFirst);
        Host(0, game, Sound("eggs.hatch"), Play(aniHatch));
    }
}

sealed class Cedrin_06_tool_0 : RoomPart    // the tin: the negative of a picture of the phoenix in better days
{
    ClickButton openBtn0; SceneObject card; Anim anim;

    protected override void Init() =>
        Press(0, openBtn0, UseUp(Tin), Clue("Cedrin_06_GameInfo1"), Sound("can.open"), Sound("paper.put", .8), Play(anim, Take(Card, card), Close()));
}
