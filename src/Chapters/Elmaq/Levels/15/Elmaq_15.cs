// Level 15: two wooden goats block the bridge on a coffee pot as tall as a house.
// Each gets its own bean, they pass each other, and the key to the pot's door drops.

using static Elmaq_15;

sealed class Elmaq_15 : RoomPart
{
    public const int Rod = 2, Beans = 5, Key = 6, PaperBag = 7;
    public static readonly ItemPiece RodBall = new(Rod, 1), RodPoint = new(Rod, 2), RedBean = new(Beans, 1), BlueBean = new(Beans, 2);

    static readonly ToolItem[] Items = Table(
        Row(Rod, pieces: 2), Row(Rod, pieces: 2), Row(Beans, pieces: 2), Row(Beans, pieces: 2), Row(Key), Row(PaperBag, info: "item7Show"));

    NextButton nextButton; Anim aniDoor, aniLid;

    protected override void Init()
    {
        Music("yek15_BGM");
        Solved(0, Goto[7], Sound("yek_KaiMen"), Play(aniDoor), Show(nextButton), Sound("steam", .4), Replay(aniLid));
    }
}

sealed class Elmaq_15_0() : _Template_PickupItem(RodBall);     // the café's parasol, whose tip is half of a rod

sealed class Elmaq_15_1 : RoomPart      // coffee sacks, with the other half of the rod, and the star under the top sack
{
    ClickButton butGetItem; SceneObject goItem; Anim aniStars; GetStarsButtonV2 star;

    protected override void Init()
    {
        Step(0, Play(aniStars));
        Pick(1, butGetItem, goItem, RodPoint);
        Star(star, Save(0), aniStars);
        Start(If(StarIsTaken, Play(aniStars)));     // the sack stays where the player pushed it
    }
}

sealed class Elmaq_15_2 : RoomPart      // four cups, which show their signs when the player turns them round
{
    ClickButton[] cups; Anim[] aniCups;

    protected override void Init()
    {
        Shown(Clue("Elmaq_15_GameInfo0"));
        for (int i = 0; i < cups.Length; i++) Press(i, cups[i], Sound("clay.slide"), Meanwhile(Play(aniCups[i])));
    }
}

sealed class Elmaq_15_3 : RoomPart      // the coffee mill, whose rings have the rims of the cups; they need an axle
{
    static readonly int[] winClickIndex = [3, 6, 1, 4];     // from top to bottom
    static readonly int[] cupTower = [2, 3, 1, 0];          // the ring with the rim of each cup

    ClickButton butUseItem, butGetItem; ClickButton[] butClicks; SceneObject goItem; Anim ani0, aniEmpty, aniOpen0;

    protected override void Init()
    {
        var rings = Wheels(butClicks, winClickIndex, clue: "Elmaq_15_GameInfo0", sound: "yek15_Click").Quiet();
        Use(0, butUseItem, Rod, Sound("wood.slide", .1), Sound("clay.put", .7, .95, 1.2), Play(ani0)).Else(Sound("clay.slide"), Replay(aniEmpty));
        Win(1, rings, Sound("gears"), Sound("drawer.open", 1.1), Play(aniOpen0), Show(butGetItem));
        Pick(2, butGetItem, goItem, PaperBag, Clue("Elmaq_15_GameInfo1"));
    }
}

sealed class Elmaq_15_4 : RoomPart      // the scale, with the blue bean on it
{
    ClickButton butGetItem; SceneObject goItem; Anim aniTip;

    protected override void Init() => Pick(1, butGetItem, goItem, BlueBean, Sound("chain"), Play(aniTip));
}

sealed class Elmaq_15_5 : RoomPart      // the tin cupboard, with the red bean inside
{
    ClickButton butGetItem; SceneObject goItem; Anim aniOpen0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("cupboard.open"), Play(aniOpen0), Show(butGetItem));
        Pick(1, butGetItem, goItem, RedBean);
    }
}

sealed class Elmaq_15_5_0 : RoomPart    // the cupboard's lock: the four goats on the paper bag, from the house up to the peak
{
    static readonly int[] answerValue = [2, 1, 0, 3];       // a goat that jumps, one that lies, one that stands, one that rears up

    ClickButton[] clickPassword;

    protected override void Init()
    {
        var code = Wheels(clickPassword, answerValue, clue: "Elmaq_15_GameInfo1", sound: "yek_Click_2").Quiet();
        Win(code, UseUp(PaperBag));
    }
}

sealed class Elmaq_15_6 : RoomPart      // the goat bridge: once fed, the goats open the game about passing each other
{
    ClickButton butUseItem, butGetItem; SceneObject goItem; Anim ani0, aniHungry, aniOpen0;

    protected override void Init()
    {
        Use(0, butUseItem, Beans, Sound("clay.put", .9), Sound("chew", 1.2), Sound("box.open", 2.5), Play(ani0), Show(Goto[0]))
            .Else(Sound("wood.knock"), Replay(aniHungry));
        Solved(1, Goto[0], Sound("jump", .2), Sound("wood.tap", 1.8), Sound("box.open", 2.2), Play(aniOpen0), Show(butGetItem));
        Pick(3, butGetItem, goItem, Key);
    }
}

sealed class Elmaq_15_6_0 : RoomPart    // the mountains under the bridge's flap
{
    // For the drawings: the positions of the meadows, and the meadow of each goat at first.
    static readonly int[] siteX = [290, 465, 640, 815, 990, 640, 815, 640, 465, 640, 290, 465, 640, 815, 990];
    static readonly int[] siteY = [112, 112, 112, 112, 112, 238, 238, 364, 496, 496, 628, 628, 628, 628, 628];
    static readonly int[] start = [10, 11, 12, 13, 14, 0, 1, 2, 3, 4];

    ClickButton helpBtn, helpImg; ClickMoveGame_15 clickMoveGame_15;

    protected override void Init()
    {
        clickMoveGame_15 = new(this, start);
        RuleCard(helpBtn, helpImg);
        Host(clickMoveGame_15);
    }
}

sealed class Elmaq_15_7() : _Template_Next(Key, creaksAfter: 1);     // the door in the pot's belly
