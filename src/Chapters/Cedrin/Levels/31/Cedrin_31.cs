// Level 31: a house on hen's legs sits on an egg and won't get up. Its own key lights its windows.
// The house stands up, shows what it has hatched, and throws the code of the gate onto the wall.

using static Cedrin_31;
using static Cedrin_31_3;
using static Cedrin_31_8;

sealed class Cedrin_31 : RoomPart           // a barn for walking houses
{
    public const int DoubleNote = 0, Plaque = 1, Crowbar = 2, Crank = 3, Note = 4, StoneEgg = 5, Corn = 6, HouseKey = 7, Card = 8;
    public static readonly ItemPiece OtherPlaque = new(Plaque, 2), OtherCrank = new(Crank, 2);

    static readonly ToolItem[] Items = Table(
        Row(DoubleNote), Row(Plaque, pieces: 2), Row(Crowbar), Row(Crank, pieces: 2), Row(Note), Row(StoneEgg), Row(Corn), Row(HouseKey),
        Row(Card, info: "item8Show"), Row(Plaque, pieces: 2), Row(Crank, pieces: 2));

    public static readonly int[] shutterHoles = [6, 3, 4, 0];           // mushroom, fish, crown, moon, from the left
    public static readonly int[] cocksLook = [3, 6, 7, 4];              // eighths of a turn, where 0 looks up
    public static readonly int[] plateTurns = [3, 1, 2, 3];             // the quarter turns that each plate needs
    public static readonly int[] trackHeights = [-55, 0, 55, -5, -60];  // the heights at which the track crosses from plate to plate

    // Seven rows of eleven cells. 1 is a hedge.
    public static readonly int[] gardenPlan = [
        0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0,
        1, 1, 1, 1, 1, 1, 1, 1, 0, 1, 0,
        0, 1, 0, 0, 0, 0, 0, 0, 0, 1, 0,
        0, 1, 0, 1, 1, 1, 0, 1, 1, 1, 0,
        0, 1, 0, 1, 1, 1, 0, 1, 1, 1, 0,
        0, 1, 0, 1, 1, 1, 0, 1, 1, 1, 1,
        0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0];

    ClickButton OpenBtn0_Star, smokeHigh; NextButton Next0; Anim anim0_DownStar, anim1_Door, aniHouse, aniSmoke;

    protected override void Init()
    {
        Solved(18, Goto[6], Sound("house.wakes", .3), Sound("chick", 2.9), Meanwhile(Play(aniHouse)));
        Solved(19, Goto[9], Sound("pvr_dakaijuanzhamen"), Play(anim1_Door, Show(Next0)));
        Press(20, OpenBtn0_Star, Sound("glass.clink"), Sound("cloth", .9), Play(anim0_DownStar, Do<Cedrin_31_3>(StarFell)));
        Start(If(StarIsTaken, Hide(OpenBtn0_Star, anim0_DownStar)));        // the star was found in an earlier game, so there is none on the beam
        Answers(smokeHigh, aniSmoke, "puff.egg");       // the chimney is higher when the house stands
    }
}

sealed class Cedrin_31_0 : RoomPart         // the feed corner: a hen only leaves her crate for corn
{
    ClickButton GetMc0, GetMc1, GetMc2, GetMc3, OpenBtn2; SceneObject Mc0, Mc1_RotationHandle, Mc2_Button, Mc3_Note1; Anim anim1_BreakTheBox, aniHen;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Crowbar);
        Pick(1, GetMc1, Mc1_RotationHandle, Crank);
        Use(2, OpenBtn2, Corn, Sound("hen"), Sound("box.open", 1.4), Play(anim1_BreakTheBox, Enable(GetMc2, GetMc3))).Else(Sound("hen"), Replay(aniHen));
        Pick(3, GetMc2, Mc2_Button, Plaque);
        Pick(4, GetMc3, Mc3_Note1, DoubleNote);
    }
}

sealed class Cedrin_31_1 : RoomPart         // four crates, one of them nailed up
{
    ClickButton[] OpenBtns; ClickButton GetMc0_Note0; SceneObject Mc0_Note0; Anim[] anims;

    protected override void Init()
    {
        Use(0, OpenBtns[0], Crowbar, Sound("wood.creak"), Sound("box.open", .9), Meanwhile(Play(anims[0], Enable(GetMc0_Note0))));
        for (int i = 1; i < anims.Length; i++) Press(i, OpenBtns[i], Sound("pvr_dakaixiangzi2"), Meanwhile(Play(anims[i])));
        Pick(4, GetMc0_Note0, Mc0_Note0, Note);
    }
}

sealed class Cedrin_31_2 : RoomPart         // two boxes that sing when they get their note back
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim0, anim1;

    protected override void Init()
    {
        Use(0, OpenBtn0, Note, Sound("box.sings", .4), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, StoneEgg);
        Use(2, OpenBtn1, DoubleNote, Clue("Cedrin_31_GameInfo0"), Sound("box.sings.two", .4), Play(anim1, Enable(GetMc1)));
        Pick(3, GetMc1, mc1, Card);
    }
}

sealed class Cedrin_31_3 : RoomPart         // a heap of straw, soft enough for a falling star
{
    public const int StarFell = 0;

    GetStarsButtonV2 star;

    protected override void Init() => Step(StarFell, If(() => !StarIsTaken(), Show(star)));
}

sealed class Cedrin_31_4 : RoomPart         // the red tool chest
{
    ClickButton GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim0;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("pvr_dakaihezi2"), Play(anim0, Enable(GetMc0, GetMc1)));
        Pick(2, GetMc0, mc0, Corn);
        Pick(3, GetMc1, mc1, OtherPlaque);
    }
}

sealed class Cedrin_31_4_0 : RoomPart       // the four round plates of the tool chest: a hen has walked across all of them
{
    ClickButton OpenBtn0; ClickButton[] cups; Anim anim0, aniWon;

    protected override void Init()
    {
        Use(0, OpenBtn0, Crank, Sound("gears", .5), Play(anim0));
        Win(1, Dials(cups, positions: 4, plateTurns, sound: "gear.tick").Quiet(), Sound("hen", .1), Play(aniWon));
    }
}

sealed class Cedrin_31_5 : RoomPart         // the cupboard: a garden on its door, and behind it four cocks and the key
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0, anim1;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("pvr_dakaidianxiang"), Play(anim0, Show(Goto[1])));
        Solved(2, Goto[1], Sound("cock"), Sound("wood.slide", .5), Play(anim1, Enable(GetMc0)));
        Pick(3, GetMc0, mc0, HouseKey);
    }
}

sealed class Cedrin_31_5_0 : RoomPart       // the garden: the tin egg must find its way home
{
    ClickButton OpenBtn0; Anim anim0, aniLack; MoveKeyGame game;

    protected override void Init()
    {
        game = new(this, gardenPlan, Loop("bee.loop"));
        Use(0, OpenBtn0, Plaque, Sound("metal.drop", .5), Play(anim0, Show(game.Egg), Ready(game))).Else(Sound("glass.tap"), Replay(aniLack));
        Host(1, game);
    }
}

sealed class Cedrin_31_5_1 : RoomPart       // four tin cocks on a perch: rods show which ones turn together
{
    Anim aniCard; TinCocks game;

    protected override void Init()
    {
        game = new(this, cocksLook) { WaitsFor = "Cedrin_31_GameInfo0", Asks = Asks.Never };
        Step(0, UseUp(Card), Sound("paper.put"), Meanwhile(Play(aniCard)));
        // The card slips into its holder, so that the player sees it while turning the cocks.
        Grown(If(() => !Did(0) && Inventory.instance.GetItemById(Card) != null, Do(0)));
        Host(1, game, If(() => !Did(0), UseUp(Card)));
    }
}

sealed class Cedrin_31_6 : RoomPart         // the door of the house
{
    ClickButton OpenBtn0; Anim anim0, aniKnock;

    protected override void Init() =>
        Use(0, OpenBtn0, HouseKey, Sound("lock.open", .4), Sound("door.open", 1), Play(anim0, Do<Cedrin_31_8>(WindowsLit)))
            .Else(Sound("wood.tap"), Replay(aniKnock));
}

sealed class Cedrin_31_7 : RoomPart         // the basket in front of the house, with room for one more egg
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Use(0, OpenBtn0, StoneEgg, Sound("cloth", .6), Sound("wood.drop", 1.1), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, OtherCrank);
    }
}

sealed class Cedrin_31_8 : RoomPart         // the bare wall, until four windows throw their light on it
{
    public const int WindowsLit = 0;

    SceneObject carLightning; Anim anim0;

    protected override void Init()
    {
        Step(WindowsLit, Show(carLightning));
        Step(1, Sound("lamp.on"), Play(anim0));
        Shown(If(() => Did(WindowsLit), Clue("Cedrin_31_GameInfo2"), Finish(0)));
        Grown(If(() => Did(WindowsLit) && !Did(1), Do(1)));
    }
}

sealed class Cedrin_31_9 : RoomPart         // the keys of the gate
{
    ClickButton[] numberClickButton; ClickButton backClickButton, trueClickButton; SceneObject[] passwordPosition, shines;

    protected override void Init()
    {
        Win(Keys(numberClickButton, passwordPosition, shutterHoles, clue: "Cedrin_31_GameInfo2", sound: "pvr_anjiansheng")
            .Lights(shines).Back(backClickButton).Clear(trueClickButton, blinks: true)
            .Wrong("pvr_shurucuowu").JudgeAfter(.4).Quiet("pvr_shuruzhengque"));
        On(trueClickButton, Sound("pvr_shurucuowu"));
    }
}
