// Level 50: the fairy has her evening off and wants tea.
// A scarecrow drives the birds from her tea tree, fed cows give milk, and for a full bottle she hands over the key of her coach.

using static Cedrin_50;
using static Cedrin_50_0;
using static Cedrin_50_2;
using static Cedrin_50_4;

sealed class Cedrin_50 : RoomPart           // a farm yard on a hill, with a tea tree full of black starlings
{
    public const int Book = 0, Hay = 1, RopeAndBroom = 2, Basket = 3, Hat = 4, Tea = 5, LetterKey = 6,
        Bottle = 7, MilkTea = 8, PearlTea = 9, CoachKey = 10, Milk = 11;
    public static readonly ItemPiece Broom = new(RopeAndBroom, 2);

    // The bottle comes back empty. The coach key is the thanks for either tea.
    static readonly ToolItem[] Items = Table(
        Row(Book, window: "tool_0"), Row(Hay), Row(RopeAndBroom, pieces: 2), Row(Basket), Row(Hat), Row(RopeAndBroom, pieces: 2),
        Row(Tea), Row(LetterKey), Row(Bottle, given: 2), Row(MilkTea), Row(PearlTea), Row(CoachKey, given: 2), Row(Milk));

    public static readonly int[] pockets = [5, 4, 0, 4];    // the buttons on the round, the square, the pointed and the heart-shaped pocket
    public static readonly int[] pocketsOnCoat = [0, 2, 3, 1];      // the order of the pockets on the coat, which differs from the box

    public const int BirdsGone = 4, CoachOpened = 7;

    ClickButton getmc0_StrawHat; Anim anim1_BirdFly; NextButton Next0;

    protected override void Init()
    {
        Loop("crickets.loop", volume: .5);
        Pick(0, getmc0_StrawHat, Hat);
        Step(BirdsGone, Sound("birds.away", 0, .9), Sound("shine", 1.6), Play(anim1_BirdFly));
        Step(CoachOpened, Hide(Goto[5]), Show(Next0));
    }
}

sealed class Cedrin_50_0 : RoomPart         // the fairy on her bench, with her box of hay
{
    public const int BottleFilled = 5, FairyCheered = 8, PearlsAdded = 13;
    const double TwoTaps = .5;              // the longest time between the two taps, in seconds

    ClickButton GetMc0, GetMc1_Book, OpenBtn0_GetBasket, OpenBtn0_ShowDriveBridTip, OpenBtn1_ShowBook, OpenBtn2_UseOrShowPearlTip;
    SceneObject mc0, rope, getmc0_BasketPos, getmc1_BookPos, keyPos00, keyPos; GetStarsButtonV2 star;
    Anim anim0_OpenBox, aniSigh, aniTired, aniBook, aniPearls, aniTea, aniPearlTea;

    double tap = -1, tapBefore = -1;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("box.open", .2), Play(anim0_OpenBox, Show(GetMc0)));
        Pick(1, GetMc0, mc0, Hay, Take(RopeAndBroom, rope), Hide(rope));
        Pick(10, OpenBtn0_GetBasket, getmc0_BasketPos, Basket, Sound("sigh"));

        // While there are birds in her tree, the fairy can only sigh. Later she shows how she likes her tea.
        On(OpenBtn0_ShowDriveBridTip, Finish(2), Sound("sigh"), Replay(aniSigh));
        Step(FairyCheered, Hide(OpenBtn0_ShowDriveBridTip), Finish(2), Finish(3, actions: 1), Show(OpenBtn1_ShowBook));
        Press(3, OpenBtn1_ShowBook, Hide(OpenBtn1_ShowBook), Finish(3, actions: 2), Sound("appear"), Play(aniBook, Show(GetMc1_Book)));
        Pick(4, GetMc1_Book, getmc1_BookPos, Book, Finish(3), Show(OpenBtn2_UseOrShowPearlTip));
        Step(BottleFilled, Finish(3), Hide(OpenBtn1_ShowBook, GetMc1_Book, getmc1_BookPos), Show(OpenBtn2_UseOrShowPearlTip));

        OpenBtn2_UseOrShowPearlTip.onDown += () => (tapBefore, tap) = (tap, Clock.instance.Now);
        Use(6, OpenBtn2_UseOrShowPearlTip, MilkTea,
            Hide(OpenBtn2_UseOrShowPearlTip), Finish(4), Sound("sip", 1), Sound("laugh.child", 2), Play(aniTea, Take(CoachKey, keyPos00), Hide(keyPos00)));
        Use(7, OpenBtn2_UseOrShowPearlTip, PearlTea,
            Hide(OpenBtn2_UseOrShowPearlTip), Finish(4), Sound("sip", .6), Sound("laugh.child", 1.3), If(() => !StarIsTaken(), Sound("shine", 1.5)),
            Play(aniPearlTea, Take(CoachKey, keyPos), Hide(keyPos), Enable(star), Call(star.Collect)))
            .Else(Refuse(), If(() => !aniPearls.IsPlaying,
                If(() => tap - tapBefore < TwoTaps, Clue("Cedrin_50_GameInfo2"), Do(12), Sound("appear"), Replay(aniPearls))
                    .Else(Sound("sigh"), Replay(aniTired))));
        Step(12, Do<Cedrin_50_4>(PearlsSeen));
        Step(PearlsAdded, Finish(4, actions: 1));    // the plain tea is gone
    }
}

sealed class Cedrin_50_0_0 : RoomPart       // the front of the box: four pockets that need buttons
{
    static readonly int[] buttonsAtFirst = [2, 1, 3, 6];

    ClickButton[] clickPassword;

    protected override void Init() => Win(0, Wheels(clickPassword, pockets, start: buttonsAtFirst, clue: "Cedrin_50_GameInfo0", sound: "click"));
}

sealed class Cedrin_50_1 : RoomPart         // a scarecrow without hat, arms and rope; the wind opens his coat
{
    ClickButton OpenBtn0_UseStrawHat, OpenBtn1_UseRoopAndBroom; Anim anim0_UseStrawHat, anim1_UseRoopAndBroom, aniCoat, aniHook, aniRing;

    protected override void Init()
    {
        Unveil(3, aniCoat, "wind");
        Shown(Clue("Cedrin_50_GameInfo0"));
        Use(0, OpenBtn0_UseStrawHat, Hat, Sound("cloth", .7), Play(anim0_UseStrawHat, WhenWhole())).Else(Sound("iron.knock"), Replay(aniHook));
        Use(1, OpenBtn1_UseRoopAndBroom, RopeAndBroom, Sound("wood.slide", .4), Sound("cloth", 1.3), Play(anim1_UseRoopAndBroom, WhenWhole()))
            .Else(Sound("iron.knock"), Replay(aniRing));
    }

    Effect WhenWhole() => If(() => Did(0, 1), Do<Cedrin_50_0>(FairyCheered), Do<Cedrin_50_2>(TreeFree), Close(), Do<Cedrin_50>(BirdsGone));
}

sealed class Cedrin_50_2 : RoomPart         // the tree: starlings that the player scares away come back
{
    public const int TreeFree = 0;

    ClickButton openBtn0_driveAwayBirds, openBtn1_UseBasket; SceneObject mc0; Anim anim0_DriveAwayBirds, anim1_GetTea, aniLeaves;

    protected override void Init()
    {
        Answers(openBtn0_driveAwayBirds, anim0_DriveAwayBirds, "birds.away", inTurn: true);
        Step(TreeFree, Hide(openBtn0_driveAwayBirds, anim0_DriveAwayBirds), Show(openBtn1_UseBasket));
        Use(1, openBtn1_UseBasket, Basket, Sound("leaves", .5, 1.1, 1.6), Play(anim1_GetTea, Take(Tea, mc0), Hide(mc0)))
            .Else(Sound("leaves"), Replay(aniLeaves));
    }
}

sealed class Cedrin_50_3 : RoomPart         // two hungry cows on a grass roof; one of them chews on a key
{
    ClickButton OpenBtn0, GetMc0; Anim anim0_Eating, anim0_CowAngry;

    protected override void Init()
    {
        Use(0, OpenBtn0, Hay, Hide(OpenBtn0), Sound("leaves", .1), Sound("chew", .5, 1.3), Sound("metal.drop", 1), Play(anim0_Eating, Show(GetMc0)))
            .Else(Refuse(), Sound("cow.angry"), Replay(anim0_CowAngry));
        Pick(1, GetMc0, LetterKey, Enable(Goto[0]));
        Solved(4, Goto[0]);
    }
}

sealed class Cedrin_50_3_0 : RoomPart       // the eaves under the cows: five spouts, with milk from one at a time
{
    ClickButton openBtn0_Use; Anim aniPlace; Cedrin_50_PickUpMilkGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0_Use, Bottle, Hide(aniPlace), Sound("glass.clink"), Ready(game)).Else(Sound("wood.tap"), Replay(aniPlace));
        Host(1, game, Take(Milk, game.btn), Hide(game.btn));
    }
}

sealed class Cedrin_50_4 : RoomPart         // the stove in the yard, for leaves, water and milk
{
    public const int PearlsSeen = 6;

    ClickButton openBtn1_CookTea, openBtn2_AddWater, openBtn3_AddMilk, openBtn4_ShowMilk, openBtn6_AddPearl, getMc0_GetMilk;
    SceneObject emptyBottlePos, pearlTea; Anim anim1_cookTea, anim2_addWater, anim3_addMilk, anim4_ShowMilk, anim6_addPearl, aniLid, aniHoney;

    protected override void Init()
    {
        Use(1, openBtn1_CookTea, Tea, Hide(openBtn1_CookTea), Sound("leaves", .4), Sound("fire.light", 1.1), Play(anim1_cookTea, Show(openBtn2_AddWater)))
            .Else(Sound("iron.knock"), Replay(aniLid));
        Press(2, openBtn2_AddWater, Hide(openBtn2_AddWater), Sound("water.pour", .5), Sound("bubbles", 1.5), Play(anim2_addWater, Show(openBtn3_AddMilk)));
        Use(3, openBtn3_AddMilk, Milk,
            Hide(openBtn3_AddMilk), Sound("water.pour", .7), Sound("bubbles", 1.6),
            Play(anim3_addMilk, Take(Bottle, emptyBottlePos), Hide(emptyBottlePos), Show(openBtn4_ShowMilk)))
            .Else(Sound("bubble.small"), Replay(aniLid));
        Use(4, openBtn4_ShowMilk, Bottle,
            Hide(openBtn4_ShowMilk), UseUp(Book), Do<Cedrin_50_0>(BottleFilled), Sound("water.fill", .4), Play(anim4_ShowMilk, Show(getMc0_GetMilk)))
            .Else(Sound("bubble.small"), Replay(aniLid));
        Pick(5, getMc0_GetMilk, anim4_ShowMilk, MilkTea);

        // The player can only add pearls after seeing them in the fairy's thoughts.
        Step(PearlsSeen, Show(openBtn6_AddPearl));
        Use(7, openBtn6_AddPearl, MilkTea,
            Hide(openBtn6_AddPearl), Do<Cedrin_50_0>(PearlsAdded), Sound("bubble.small", .7, .9, 1.1, 1.3),
            Play(anim6_addPearl, Take(PearlTea, pearlTea), Hide(pearlTea)))
            .Else(Refuse(), Sound("bubble.small"), Replay(aniHoney));
    }
}

sealed class Cedrin_50_5 : RoomPart         // the fairy's coach, with a broom across its door
{
    ClickButton GetMc0; Anim anim2_OpenDoor; NextButton Next0;

    protected override void Init()
    {
        Pick(0, GetMc0, Broom, Enable(Goto[1]));
        Solved(3, Goto[1], Finish(1), Sound("door.open", .2), Sound("birds.away", 1.4), Sound("shine", 2.4), Meanwhile(Play(anim2_OpenDoor, Show(Next0))));
    }
}

sealed class Cedrin_50_5_0 : RoomPart       // the letter box
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniLocked;

    protected override void Init()
    {
        Use(0, OpenBtn0, LetterKey, Sound("key.turn", .5), Sound("box.open", 1.1), Play(anim0, Show(GetMc0))).Else(Sound("lock.click"), Replay(aniLocked));
        Pick(1, GetMc0, mc0, Bottle);
    }
}

sealed class Cedrin_50_5_1 : RoomPart       // the lock of the coach
{
    ClickButton OpenBtn0; Anim anim0, aniLocked;

    protected override void Init() =>
        Use(0, OpenBtn0, CoachKey, Sound("key.turn", .6), Sound("lock.open", 1.1), Play(anim0, Do<Cedrin_50>(CoachOpened)))
            .Else(Sound("lock.click"), Replay(aniLocked));
}

sealed class Cedrin_50_tool_0 : RoomPart    // the fairy's book: three pages, one for each thing that goes into the pot
{
    ClickButton baseButton0_Forward, baseButton1_BackWard; Anim anim0_PlayPage0, anim1_PlayPage1;

    protected override void Init()
    {
        On(baseButton0_Forward, Clue("Cedrin_50_GameInfo1"));
        LeafThrough(baseButton0_Forward, baseButton1_BackWard, [anim0_PlayPage0, anim1_PlayPage1], "page");
    }
}
