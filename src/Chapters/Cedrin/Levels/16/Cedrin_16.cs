// Level 16: a puffball sleeps in front of the hill gate. A hungry mouse gives up her key for cheese, and a crystal in a ring lights a straw.
// The straw tickles the puffball, and one great sneeze clears the way.

using static Cedrin_16;
using static Cedrin_16_3;

sealed class Cedrin_16 : RoomPart           // an old wall on a hill of heather, with the low sun in its gap
{
    public const int Picture = 0, Key = 1, Coin = 2, Crank = 3, Ring = 4, Straw = 5, Cheese = 11, Crystal = 12, Sickle = 13;

    static readonly ToolItem[] Items = Table(
        Row(Picture, info: "item0Show"), Row(Key), Row(Coin, given: 4), Row(Crank), Row(Ring), Row(Straw), Row(6, given: 0),
        Row(7, given: 0), Row(8, given: 0), Row(9, given: 0), Row(10, given: 0), Row(Cheese), Row(Crystal), Row(Sickle));

    // Both the mouse and the cow can give the coin back. The picture of the unused rows is a little puffball.

    // The place of each picture of a growing puffball. Places 0 to 2 are the upper row, 3 to 5 the lower one.
    // It grows along the lower row, then back along the upper one.
    public static readonly int[] growth = [3, 4, 5, 2, 1, 0];
    public static readonly int[] startValue = [1, 0, 4, 3, 5, 2];

    ClickButton poke; Anim aniBao; NextButton next;

    protected override void Init()
    {
        Loop("wind.loop", volume: .45);
        Solved(0, Goto[7],
            Hide(poke), Sound("puff.ah", .3, 1.1, 1.9), Sound("puff.choo", 2.7), Sound("gate.open", 3.9), Sound("sneeze", 4.6), Sound("puff.pop", 4.9),
            Meanwhile(Play(aniBao, Show(next))));
    }
}

sealed class Cedrin_16_0 : RoomPart         // the shepherd's bench, with a copper coin and a sickle
{
    ClickButton GetMc0, GetMc1; SceneObject res0, res1;

    protected override void Init()
    {
        Pick(0, GetMc0, res0, Coin, Do<Cedrin_16_3>(CoinFound));
        Pick(1, GetMc1, res1, Sickle);
    }
}

sealed class Cedrin_16_1 : RoomPart         // tall grass, and behind it a hungry mouse who sits on a key
{
    ClickButton OpenBtn0, OpenBtn1, OpenBtn2, OpenBtn3, GetMc0; SceneObject mc0; SceneObject[] coinBack; GetStarsButtonV2 star;
    Anim anim_start, anim_startEnd, aniRustle, aniMouse, aniHiccup; Anim[] feeds;

    protected override void Init()
    {
        Use(0, OpenBtn0, Sickle, Sound("morlo_gecao"), Play(anim_start, Enable(OpenBtn1))).Else(Sound("leaves"), Sound("mouse", .5), Replay(aniRustle));
        Use(1, OpenBtn1, Cheese, Do<Cedrin_16_3>(MouseHungry), Sound("tnf_laoshu", .5), Play(feeds[0], Take(Coin, coinBack[0]), Enable(OpenBtn2)))
            .Else(Sound("mouse"), Replay(aniMouse));
        Use(2, OpenBtn2, Cheese, Sound("tnf_laoshu", .5), Sound("ball.roll", 1.8), Play(feeds[1], Take(Coin, coinBack[1]), Enable(OpenBtn3, GetMc0)))
            .Else(Sound("mouse"), Replay(aniMouse));
        Use(3, OpenBtn3, Cheese, Sound("tnf_laoshu", .5), Play(feeds[2], Sound("door.short"), Play(anim_startEnd, If(() => !StarIsTaken(), Show(star)))))
            .Else(Sound("mouse"), Replay(aniHiccup));
        Pick(10, GetMc0, mc0, Key);
    }
}

sealed class Cedrin_16_2 : RoomPart         // the old sheep dog's kennel, with a handle and a folded picture
{
    ClickButton GetMc0, GetMc1; SceneObject Mc0, mc1;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Crank);
        Pick(1, GetMc1, mc1, Picture, Clue("Cedrin_16_gameInfo00"));
    }
}

sealed class Cedrin_16_3 : RoomPart         // the dairy's cupboard, with a cow who swaps cheese for a coin and a coin for cheese
{
    public const int CoinFound = 1, MouseHungry = 2;
    const int Sell = 0, Buy = 1;            // steps of the walkthrough

    ClickButton OpenBtn0; SceneObject cheeseOut, coinOut; Anim aniBuy, aniSell, aniMoo;

    protected override void Init()
    {
        Step(CoinFound, Finish(Sell));                  // the player needn't return cheese for a coin
        Step(MouseHungry, Finish(Buy, actions: 0));     // the player must buy more cheese

        Unsaved(aniBuy, aniSell);
        On(OpenBtn0,
            Needs(Coin,
                Needs(Cheese, Sound("cow"), Replay(aniMoo)),
                Finish(Buy, actions: 0), Sound("cow", 1.2), Sound("coin", 2), Play(aniSell, Take(Coin, coinOut))),
            Finish(Buy), Sound("coin.in", .7), Sound("cow", 1.2), Play(aniBuy, Take(Cheese, cheeseOut)));
    }
}

sealed class Cedrin_16_4 : RoomPart         // the long box, with a dry straw inside
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Key, Sound("key.turn", .2), Sound("box.open", .8), Play(anim0, Show(mc0), Enable(GetMc0))).Else(Sound("wood.tap"), Replay(aniLack));
        Pick(1, GetMc0, mc0, Straw);
    }
}

sealed class Cedrin_16_5 : RoomPart         // a painted flower pot, upside down: it shows the last three pictures, and a ring with feet is under it
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Shown(Clue("Cedrin_16_gameInfo01"));
        Press(0, OpenBtn0, Sound("clay.slide"), Sound("clay.put", 1.4), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Ring);
    }
}

sealed class Cedrin_16_6 : RoomPart         // the panel in the wall: pictures of a growing puffball
{
    ClickButton OpenBtn0, GetMc0; ClickButton[] clickPassword; SceneObject mc0; Anim anim0, animEnd, aniLack;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Cedrin_16_gameInfo00", "Cedrin_16_gameInfo01"), Clue("Cedrin_16_gameInfo0")));
        Use(2, OpenBtn0, Crank, Sound("gears", .2, 1), Play(anim0)).Else(Sound("wood.tap"), Replay(aniLack));
        Win(0, Swap(clickPassword, startValue, growth, clue: "Cedrin_16_gameInfo0", sound: "stone.press", seconds: .8).Lands(),
            UseUp(Picture), Sound("puff.choo"), Sound("stone.slide", .7), Play(animEnd, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Crystal);
    }
}

sealed class Cedrin_16_7 : RoomPart         // the flat stone in the last sunbeam: a burning glass, a straw, a nose
{
    ClickButton OpenBtn0, OpenBtn1, OpenBtn2; SceneObject game;
    Anim anim_panzi, anim_baoshi, anim_fang, anim_ran, aniLack, aniEmpty, aniStraw; baoshiGame glass;

    protected override void Init()
    {
        glass = new(this);
        Use(1, OpenBtn1, Ring, Sound("metal.drop", .6), Play(anim_panzi, Enable(OpenBtn2))).Else(Sound("stone.tap"), Replay(aniLack));
        Use(2, OpenBtn2, Crystal, Sound("shine", .6), Play(anim_baoshi, Show(game), Ready(glass))).Else(Sound("stone.tap"), Replay(aniEmpty));
        Host(3, glass, Enable(OpenBtn0));
        Use(0, OpenBtn0, Straw, Play(anim_fang, Sound("morlo_zhadan_dianran"), Sound("puff.ah", 2.2, 2.9), Play(anim_ran)), Done())
            .Else(Refuse(), Sound("stone.tap"), Replay(aniStraw));
    }
}
