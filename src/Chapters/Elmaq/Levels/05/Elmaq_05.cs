// Level 05: nobody leaves the night kitchen before the house sandwich is made. A photo of it wakes the elephant time clock, and his card opens the door.

using static Elmaq_05;
using static Elmaq_05_5;

sealed class Elmaq_05 : RoomPart
{
    public const int Ham = 0, Lettuce = 1, Dressing = 2, Camera = 3, Jewel = 4, Tomato = 5;

    // Ham and dressing stand side by side, and one press takes both. The camera comes back when the player pulls it out of the elephant's ear.
    static readonly ToolItem[] Items = Table(Row(Ham, given: 2), Row(Lettuce), Row(Dressing, given: 2), Row(Camera, given: 2), Row(Jewel), Row(Tomato));

    NextButton nextButton; Anim aniDoor;

    protected override void Init() => Solved(0, Goto[6], Play(aniDoor), Show(nextButton));
}

sealed class Elmaq_05_0 : RoomPart      // the ice box
{
    ClickButton butOpen0, butGetItem, butGetItem2; SceneObject goItem, goItem2; Anim aniDoor;

    protected override void Init()
    {
        Step(1, Hide(goItem), Disable(butGetItem));
        Step(2, Hide(goItem2), Disable(butGetItem2));
        Step(10, After(.3, Rewind(aniDoor)));
        Press(3, butOpen0, Sound("yek05_DaKaiBing"), Play(aniDoor), Show(butGetItem, butGetItem2));
        On(butGetItem, [.. TakeDressing, .. TakeHam, .. Shut]);
        On(butGetItem2, [.. TakeHam, .. TakeDressing, .. Shut]);
    }

    // One tap takes both items, the tapped one first.
    Effect[] TakeDressing => [Take(Dressing, goItem), Do(1)];
    Effect[] TakeHam => [Take(Ham, goItem2), Do(2)];
    Effect[] Shut => [Sound("box.close"), Do(10)];
}

sealed class Elmaq_05_1()               // the shelf behind the curtain, with the house sandwich pictured on the wall
    : _Template_PickupItems([Lettuce, Tomato, Jewel], "Elmaq_05_GameInfo0")
{
    Anim aniCurtain;

    protected override void Init()
    {
        base.Init();
        Unveil(20, aniCurtain, "curtain");
    }
}

sealed class Elmaq_05_2 : RoomPart      // the drawer under the stove; once the camera is taken, it is only ajar
{
    ClickButton butGetItem; SceneObject goShow0, goShow01, goItem; Anim aniOut;

    protected override void Init()
    {
        Solved(0, Goto[0], Show(goShow0, goShow01), Play(aniOut), Show(butGetItem));
        Step(1, Hide(goItem), Disable(butGetItem));
        Step(10, Rewind(aniOut, Hide(goShow0)));
        On(butGetItem, Take(Camera, goItem), Do(1), Sound("kdb_36_chouti"), Do(10));
    }
}

sealed class Elmaq_05_2_0 : RoomPart    // the drawer's lock: a picture of the elephant, cut into four rings
{
    static readonly int[] ringStarts = [5, 11, 7, 1];       // how far each ring is from its place, in twelfths of a turn, the outermost first
    // How far each tusk turns each ring. No ring gets to its place with one tusk alone, nor soon with both in turn.
    static readonly int[] leftTurns = [-2, -4, -3, -3], rightTurns = [3, 3, 2, 4];

    ClickButton butUseItem; SceneObject goItemShow; Anim aniGame; RingLock rings;

    protected override void Init()
    {
        rings = new(this, ringStarts, [leftTurns, rightTurns]) { Asks = Asks.Never };
        Use(0, butUseItem, Jewel, Show(goItemShow), Ready(rings));
        Host(rings, Play(aniGame, Sound("kdb_36_chouti")));
    }
}

sealed class Elmaq_05_3 : RoomPart      // the counter: bread, leaf, tomato, ham and dressing become the house sandwich
{
    // From the board up. 0 and 1 are bread, 2 leaf, 3 tomato, 4 ham, 5 dressing. Both slices look alike, so there are two right orders.
    static readonly int[] winIndexs1 = [0, 2, 5, 4, 3, 1];
    static readonly int[] winIndexs2 = [1, 2, 5, 4, 3, 0];
    static readonly int[] addFangYs = [42, 42, 14, 14, 14, 14, 14];         // how much each piece raises the next one
    static readonly int[] useIds = [Lettuce, Tomato, Ham, Dressing];        // the item that belongs on each plate

    ClickButton butUseItem, butOpen0, butClose0, butUseItem2; ClickButton[] butUses;
    SceneObject bottle; Anim ani0, aniOpen0, ani02, aniCover; BurgerGame burger;

    protected override void Init()
    {
        FirstSeen(21, Sound("swish", .4), Meanwhile(Play(aniCover, Hide(aniCover))));

        burger = new(this, winIndexs1, winIndexs2, addFangYs) { Asks = Asks.Never };
        for (int plate = 0; plate < 3; plate++) Step(plate, Hide(butUses[plate]), LayOut(plate + 2));
        Step(3, Hide(butUses[3]), Show(bottle), LayOut(5));
        Step(18, Play(ani02), Hide(butUseItem2));

        Press(20, butUseItem, Play(ani0), LayOut(0, 1), Ready(burger));
        for (int plate = 0; plate < 3; plate++) On(butUses[plate], Serve(0));
        On(butUses[3], Serve(3));
        Host(19, burger, Show(butUseItem2));
        On(butUseItem2, Keeps(Camera), Sound("shutter", .7), Clue("Elmaq_05_GameInfo_Use"), Do<Elmaq_05_5>(PhotoTaken), Do(18));
        On(butOpen0, Play(aniOpen0), Show(butClose0));
        On(butClose0, PutBack(aniOpen0), Hide(butClose0));
    }

    Effect LayOut(params int[] pieces) => Set(() => burger.LayOut(pieces));

    /// <summary>Leaf, tomato and ham go to their own plates, whichever of the three plates the player taps.</summary>
    Effect[] Serve(int plate) => [Needs(useIds[plate], plate < 2 ? Serve(plate + 1) : []), Do(plate)];
}

sealed class Elmaq_05_4 : RoomPart      // the order in the hatch
{
    protected override void Init() => Shown(Clue("Elmaq_05_GameInfo1"));
}

sealed class Elmaq_05_5 : RoomPart      // the elephant: keys under his feet, a screen on his belly, and a plug in his ear for the camera
{
    public const int PhotoTaken = 10;

    static readonly int[] orderCode = [1, 0, 2, 0];         // fish, cup, cake, cup

    const int Patience = 3;             // the order appears here after this many wrong codes
    const int Card = 0, Picture = 1, NoCamera = 2, Nothing = 10;       // what the screen shows

    ClickButton butUseItem, butGetItem, butDaKa; ClickButton[] clickButtons, butOpenKa, butOpenXiangJi; GetStarsButtonV2 getStarsButtonV2;
    SceneObject goMiMaPanel, goWindousPanel, goTip, goItem, goKa, goXiangJiPanel, goXiangJiPanelCuoWu, goPian1, goPian2;
    SceneObject[] showNumRenders, goClickLights; Anim aniLost, ani0, aniKa;

    bool isUnlocked, isConnected, hasPhoto, isStamped;
    int open = Nothing;

    protected override void Init()
    {
        var order = Keys(clickButtons, showNumRenders, orderCode, clue: "Elmaq_05_GameInfo1").Lights(goClickLights).Wrong(aniLost);
        int mistakes = 0;
        order.Refused += () => { if (++mistakes == Patience) Run([Show(goTip), Clue("Elmaq_05_GameInfo1")]); };

        Step(0, value => Plug(value, true));
        Step(1, value => Plug(value, false));
        Step(PhotoTaken, Change(() => hasPhoto = true));
        Start(If(StarIsTaken, Set(ShowNoStar)));
        Unsaved([goTip, goKa, goXiangJiPanel, goXiangJiPanelCuoWu, butDaKa, .. butOpenKa, .. butOpenXiangJi]);

        Win(20, order, Sound("yek_ClickScene"), Hide(goTip), Change(() => isUnlocked = true));
        butGetItem.clickSnd = butDaKa.clickSnd = "none";
        On(butUseItem, Needs(Camera), Save(0), Save(1, 2), Play(ani0, Change(() => isConnected = true), CloseCamera, Point));
        On(butGetItem,
            Sound("yek05_BaXaingJi"), Save(1), Save(0, 2), Change(() => isConnected = false), PutBack(ani0, Take(Camera, goItem), CloseCamera, Point));
        On(butOpenKa[0], Open(() => Card));
        On(butOpenKa[1], Open(() => Nothing));
        foreach (int icon in (int[])[0, 3])
            On(butOpenXiangJi[icon], If(() => !isConnected, Sound("yek05_CuoWu")), Open(() => isConnected ? Picture : NoCamera));
        foreach (int cross in (int[])[1, 2]) On(butOpenXiangJi[cross], Open(() => Nothing));
        Press(11, butDaKa, Open(() => Card), Sound("wood.tap", 1.2), Play(aniKa), Change(() => isStamped = true), Clue("Elmaq_05_GameInfo2"), Finish(3));
        On(getStarsButtonV2, Set(ShowNoStar));
        Shown(Point);
        Look();
        // The first step here takes the camera out again, for players who plug it in too early. Hints skip it until the player has done something here.
        if (IsUntouched) HintAt(0, 1);
    }

    Effect Change(Action change) => Set(() =>
    {
        change();
        Look();
    });

    /// <summary>Restores the camera, plugged in or pulled out. A value of 2 means that the other step came later.</summary>
    void Plug(int value, bool isIn)
    {
        if (value == 2) return;
        isConnected = isIn;
        ani0.Pose(isIn ? 1 : 0);
        Look();
    }

    void Look()
    {
        (goMiMaPanel.Visible, goWindousPanel.Visible) = (!isUnlocked, isUnlocked);
        butOpenKa[0].Visible = butOpenXiangJi[0].Visible = isUnlocked && open == Nothing;
        goKa.Visible = butOpenKa[1].Visible = open == Card;
        butOpenXiangJi[3].Visible = open == Card && !isStamped;
        goXiangJiPanel.Visible = butOpenXiangJi[1].Visible = open == Picture;
        goXiangJiPanelCuoWu.Visible = butOpenXiangJi[2].Visible = open == NoCamera;
        butUseItem.Visible = isUnlocked && !isConnected;
        butGetItem.Visible = isConnected && !hasPhoto;
        goPian2.Visible = hasPhoto;
        butDaKa.Visible = open == Picture && hasPhoto && !isStamped;
    }

    /// <summary>Moves the photo to the middle when the star is gone.</summary>
    void ShowNoStar() => goPian2.Position = butDaKa.Position = goPian1.Position;

    Effect Open(Func<int> panel) => Call(() =>
    {
        open = panel();
        Look();
        PointOn();
    });

    Effect CloseCamera => If(() => open is Picture or NoCamera, Open(() => Nothing));

    Effect Point => Call(PointOn);

    /// <summary>Matches the hints to what the player has done and opened.</summary>
    void PointOn()
    {
        HintAt(0, isConnected && !hasPhoto ? 0 : 1);
        HintAt(2, isConnected ? 2 : hasPhoto ? 1 : 0);
        if (!isStamped) HintAt(3, !hasPhoto ? 0 : open == Card ? 2 : open == Picture ? 3 : 1);
    }
}

sealed class Elmaq_05_6 : RoomPart      // the door, with the last tram behind it
{
    Anim aniOpen0;

    protected override void Init() => Solved(0, Goto[0], Play(aniOpen0, Sound("yek08_KaiMen")));
}

sealed class Elmaq_05_6_0 : RoomPart    // the door's lock: the hats of those who may go home
{
    static readonly int[] hatCode = [5, 0, 1, 3];           // nightcap, cook's hat, top hat, the elephant's own

    ClickButton[] clickButtons; SceneObject[] goClickLights, showNumRenders; SceneObject goSure; Anim goLost;

    protected override void Init() =>
        Win(Keys(clickButtons, showNumRenders, hatCode, clue: "Elmaq_05_GameInfo2").Lights(goClickLights).Wrong(goLost),
            Sound("yek08_KaiMen"), Fade(null, goSure, .3), After(.5, Sound("yek08_KaiMen")));
}
