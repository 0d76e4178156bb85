// Level 05: nobody leaves the night kitchen before the house sandwich is made; its photo wakes the elephant time clock, and his card opens the door.

using static Tool_Elmaq_05;

/// Row and item are the same number here: one piece, one use each.
static class Tool_Elmaq_05
{
    public const int Ham = 0, Lettuce = 1, Dressing = 2, Camera = 3, Jewel = 4, Tomato = 5;
}

sealed class Elmaq_05 : RoomPart
{
    ClickButton nextButton; SceneObject[] goPanels;
    SceneObject goShow0, goXaingJi, goPanel1, goShow4, goShow44, goHide5, goShow6;

    protected override void Init()
    {
        Start(Hide(goXaingJi), Hide(goPanels));
        Step(0, Fade(null, goShow0, 0.5), Show(nextButton), Hide(Goto[6])).Update(Told.ThenPlays);
        Step(1, taken => goXaingJi.Visible = taken == 0).Update(Told.Value);
        Step(2, Hide(goPanel1)).Update();
        Step(3, Panel).Update(Told.Look);
        Step(4, Show(goShow4, goShow44)).Update();
        Step(5, StarTaken).Update();
        Step(6, Show(goShow6)).Update();
        Exit(nextButton);
    }

    /// What is open on his screen: the card, the camera, the ear without a camera, or (10) nothing.
    void Panel(int open)
    {
        for (int i = 0; i < goPanels.Length; i++) goPanels[i].Visible = i == open;
    }

    /// As on the screen itself: without the star the photo has the middle.
    void StarTaken(int _)
    {
        goHide5.Visible = false;
        goShow6.Position = goHide5.Position;
    }
}

sealed class Elmaq_05_0 : RoomPart      // the ice box
{
    ClickButton butOpen0, butGetItem, butGetItem2; SceneObject goHide0, openDoor, goItem, goItem2;

    protected override void Init()
    {
        Start(Show(goHide0));
        Step(3, Fade(goHide0, openDoor, 0.3), Hide(butOpen0), Show(butGetItem, butGetItem2));
        Step(1, Hide(goItem), Disable(butGetItem));
        Step(2, Hide(goItem2), Disable(butGetItem2));
        Step(10, After(0.3, Fade(openDoor, goHide0, 0.3)));
        On(butOpen0, Sound("yek05_DaKaiBing"), Do(3));
        On(butGetItem, [.. TakeDressing, .. TakeHam, .. Shut]);
        On(butGetItem2, [.. TakeHam, .. TakeDressing, .. Shut]);
    }

    // One tap takes both, the tapped one first.
    Effect[] TakeDressing => [Take(Dressing), Do(1), Hint(0)];
    Effect[] TakeHam => [Take(Ham), Do(2), Hint(1)];
    Effect[] Shut => [Sound("yek05_DaKaiBing"), Do(10)];
}

sealed class Elmaq_05_1 : RoomPart      // the shelf behind the curtain, the house sandwich on the wall
{
    static readonly int[] itemId = [Lettuce, Tomato, Jewel];

    ClickButton[] GetMc; SceneObject[] mc;

    protected override void Init()
    {
        Shown(Clue("Elmaq_05_GameInfo0"));
        for (int i = 0; i < GetMc.Length; i++) Pick(i, GetMc[i], mc[i], row: itemId[i], hint: i);
    }
}

sealed class Elmaq_05_2 : RoomPart      // the drawer under the stove; afterwards it stays open by a crack
{
    ClickButton butGetItem; SceneObject goHide0, goShow0, goShow01, goShow1, goItem;

    protected override void Init()
    {
        Start(Show(goHide0));
        Step(11, Show(goShow1)).Update(Told.Shows, 1);
        Step(0, Fade(goHide0, goShow0, 0.5), Fade(goShow1, goShow01, 0.5), Show(butGetItem), Hide(Goto[0])).Update(Told.ThenPlays);
        Step(1, Hide(goItem), Disable(butGetItem));
        Step(10, Fade(goShow0, goHide0, 0.5), Fade(null, goShow1, 0.5));
        On(butGetItem, Take(Camera), Do(1), Hint(0), Sound("kdb_36_chouti"), Do(10));
    }
}

sealed class Elmaq_05_2_0 : RoomPart    // its lock: the elephant's picture, cut into four rings
{
    static readonly int[] ringStarts = [2, 5, 3, 6];        // how far each ring is off, in eighths, from the outermost
    static readonly int[] ringTurns = [-1, 3];              // what the left and the right tusk do

    ClickButton butUseItem; ClickButton[] butRotates; SceneObject[] rotateItem05s, showLights; SceneObject goItemShow, rotateTarger; Anim aniGame;

    protected override void Init()
    {
        var rings = new RingLock(this, butRotates, rotateItem05s, showLights, rotateTarger, ringStarts, ringTurns, sound: "yek05_GameMove");
        Step(0, Show(goItemShow, showLights[0]), Disable(butUseItem));
        On(butUseItem, Needs(Jewel), Tell("05_2", 1), Do(0), Hint(0));
        Host(rings, Play(aniGame, Sound("kdb_36_chouti"), Tell("05_2", 0, 1), Hint(1), Close()));
    }
}

sealed class Elmaq_05_3 : RoomPart      // the counter: bread, leaf, tomato, ham and dressing become the house sandwich
{
    // From the board up: 0 and 1 bread, 2 leaf, 3 tomato, 4 ham, 5 dressing. Both slices look alike. 6 is a second splash, always wrong.
    static readonly int[] winIndexs1 = [0, 2, 5, 4, 3, 1];
    static readonly int[] winIndexs2 = [1, 2, 5, 4, 3, 0];
    static readonly int[] addFangYs = [42, 42, 14, 14, 14, 14, 14];         // how much higher the next piece lies
    static readonly int[] useIds = [Lettuce, Tomato, Ham, Dressing];

    ClickButton butUseItem, butOpen0, butClose0, butPen, butUseItem2; ClickButton[] butUses, butFangs;
    SceneObject bottle; SceneObject[] aniFangParents; Anim ani0, aniOpen0, ani02; Anim[] aniFangs;

    protected override void Init()
    {
        var sandwich = new SandwichGame(this, butFangs, aniFangs, aniFangParents, butPen, addFangYs, winIndexs1, winIndexs2);
        Start(Hide(butClose0));

        Step(20, Play(ani0), Disable(butUseItem), Show(butPen, butFangs[0], butFangs[1]), Show(aniFangs[..2]));
        for (int j = 0; j < 3; j++) Step(j, Hide(butUses[j]), Show(aniFangs[j + 2], butFangs[j + 2]));
        Step(3, Hide(butUses[3]), Show(bottle, aniFangs[5], butFangs[5]));
        Step(19, Solved(sandwich), Hide(butPen), Hide(butFangs), Show(butUseItem2));
        Step(18, Play(ani02), Hide(butUseItem2));

        On(butOpen0, Play(aniOpen0), Show(butClose0));
        On(butClose0, Rewind(aniOpen0), Hide(butClose0));
        On(butUseItem, Do(20), Hint(0));
        for (int j = 0; j < 3; j++) On(butUses[j], Serve(0));
        On(butUses[3], Serve(3));
        Host(sandwich, Do(19), Hint(5));
        On(butUseItem2, Keeps(Camera), Clue("Elmaq_05_GameInfo_Use"), Tell("05_5", 0), Do(18), Hint(6));
    }

    /// Leaf, tomato and ham find their own plates, whichever of the three is tapped.
    Effect[] Serve(int plate) => [Needs(useIds[plate], plate < 2 ? Serve(plate + 1) : []), Do(plate), Hint(plate + 1)];
}

sealed class Elmaq_05_4 : RoomPart      // the order in the hatch
{
    protected override void Init() => Shown(If(() => !Done(0), Clue("Elmaq_05_GameInfo1"), Hint(0)));
}

sealed class Elmaq_05_5 : RoomPart      // the elephant: keys under his feet, the screen his belly, his ear for the camera
{
    static readonly int[] orderCode = [1, 0, 2, 0];         // fish, cup, cake, cup

    ClickButton butUseItem, butGetItem, butDaKa, getStarsButtonV2; ClickButton[] clickButtons, butOpenKa, butOpenXiangJi;
    SceneObject goMiMaPanel, goWindousPanel, goTip, goItemShow, goItem, goKa, goXiangJiPanel, goXiangJiPanelCuoWu, goPian1, goPian2;
    SceneObject[] goClickLights; SceneObject[][] showNumRenders; Anim aniLost, ani0, aniKa;

    bool CardOpen => goKa.Visible;
    bool CameraOpen => goXiangJiPanel.Visible || goXiangJiPanelCuoWu.Visible;
    bool Connected => !butUseItem.Visible;
    bool HasPhoto => goPian2.Visible;

    protected override void Init()
    {
        var order = Keys(clickButtons, showNumRenders, orderCode, clue: "Elmaq_05_GameInfo1", sound: "yek-jisuanqi", lights: goClickLights,
            wrong: aniLost, wrongSound: "yek_MiMaCuoWu2", tip: goTip, winAfter: 0.5);
        Start(Hint(0), Hide(goKa, goXiangJiPanel, goXiangJiPanelCuoWu, butDaKa, butGetItem, goItemShow), Hide(butOpenKa), Hide(butOpenXiangJi));

        Step(20, Solved(order), Hide(goMiMaPanel), Show(goWindousPanel, butUseItem, butOpenKa[0], butOpenXiangJi[0]));
        Step(0, value => Plug(value, true));
        Step(1, value => Plug(value, false));
        Step(10, Show(goPian2), Hide(butGetItem), If(() => CameraOpen && Connected, Show(butDaKa))).Update(Told.Poses, 0);
        Step(11, Play(aniKa), Hide(butDaKa, butOpenXiangJi[3]));
        Step(12, _ => goPian2.Position = butDaKa.Position = goPian1.Position);      // without the star the photo has the middle

        Win(order, Sound("yek_ClickScene"), Tell("05", 2), Do(20), Hint(1));
        On(butUseItem, Needs(Camera), Tell("05", 1), If(() => HasPhoto, Tell("05", 6)), Save(0), Save(1, 2), Hide(butUseItem),
            Play(ani0, [If(() => CameraOpen, CloseCamera), Show(goItemShow), Hide(ani0), If(() => !HasPhoto, Show(butGetItem))]),
            Hint(2), If(() => HasPhoto, Hint(0)), If(() => !HasPhoto, Tip(0, 0)));
        On(butGetItem, Sound("yek05_BaXaingJi"), Tell("05", 1, 1), Record(Camera), Save(1), Save(0, 2), Hide(goItemShow, butGetItem), Show(ani0, butUseItem),
            Rewind(ani0, Fly(Camera), If(() => CameraOpen, CloseCamera)), Tip(2, 0), Hint(0));

        // Card and camera share the screen: one closes the other.
        On(butOpenKa[0], OpenCard);
        On(butOpenKa[1], CloseCard);
        On(butOpenXiangJi[0], OpenCamera);
        On(butOpenXiangJi[1], CloseCamera);
        On(butOpenXiangJi[2], CloseCamera);
        On(butOpenXiangJi[3], [.. CloseCard, .. OpenCamera]);
        On(butDaKa, [.. CloseCamera, .. OpenCard, Do(11), Hint(3), Tell("05", 4), Clue("Elmaq_05_GameInfo2")]);

        Star(getStarsButtonV2, Tell("05", 5), Do(12));      // the same at the start of a level whose star was taken before
        Shown(If(() => HasPhoto && !Done(2), Tip(2, 1)), If(() => HasPhoto, PointOn));
    }

    /// Plugged in or taken out, as it was left. 2: the other of the two steps came later.
    void Plug(int value, bool plugged)
    {
        if (value == 2) return;
        (goItemShow.Visible, ani0.Visible, butUseItem.Visible) = (plugged, !plugged, !plugged);
        butGetItem.Visible = plugged && !HasPhoto;
    }

    Effect[] OpenCard => [Show(goKa, butOpenKa[1]), If(() => !Done(3), Show(butOpenXiangJi[3])), Hide(butOpenKa[0], butOpenXiangJi[0]), Tell("05", 3, 0), If(() => HasPhoto, PointOn)];
    Effect[] CloseCard => [Hide(goKa, butOpenKa[1], butOpenXiangJi[3]), Show(butOpenKa[0], butOpenXiangJi[0]), Tell("05", 3, 10), PointOn];

    Effect[] OpenCamera =>
    [
        If(() => Connected, Show(goXiangJiPanel, butOpenXiangJi[1]), Tell("05", 3, 1)),
        If(() => !Connected, Sound("yek05_CuoWu"), Show(goXiangJiPanelCuoWu, butOpenXiangJi[2]), Tell("05", 3, 2)),
        If(() => Connected && HasPhoto && !Done(3), Show(butDaKa)), Hide(butOpenKa[0], butOpenXiangJi[0]), If(() => Connected && HasPhoto, PointOn)
    ];
    Effect[] CloseCamera => [Hide(goXiangJiPanel, goXiangJiPanelCuoWu, butOpenXiangJi[1], butOpenXiangJi[2], butDaKa), Show(butOpenKa[0], butOpenXiangJi[0]), Tell("05", 3, 10), PointOn];

    /// The next hint for clocking in: open the card, from there the camera, then stamp.
    Effect PointOn => If(() => !Done(3), If(() => CardOpen, Tip(3, 2)), If(() => CameraOpen, Tip(3, 3)), If(() => !CardOpen && !CameraOpen, Tip(3, 1)));
}

sealed class Elmaq_05_6 : RoomPart      // the door; the last tram waits behind it
{
    Anim aniOpen0;

    protected override void Init() => Step(0, Play(aniOpen0, Sound("yek08_KaiMen"), Tell("05", 0, 1), Close())).Update(Told.ThenPlays);
}

sealed class Elmaq_05_6_0 : RoomPart    // its lock: the hats of those who may go home
{
    static readonly int[] hatCode = [5, 0, 1, 3];           // nightcap, cook's hat, top hat, the elephant's own

    ClickButton[] clickButtons; SceneObject[] goClickLights; SceneObject[][] showNumRenders; SceneObject goSure, goLost;

    protected override void Init()
    {
        var hats = Keys(clickButtons, showNumRenders, hatCode, clue: "Elmaq_05_GameInfo2", sound: "yek-jisuanqi", lights: goClickLights,
            wrong: goLost, wrongSound: "yek_MiMaCuoWu2", winAfter: 0.3);
        Win(hats, Sound("yek08_KaiMen"), Tell("05", 0), Tell("05_6", 0), Fade(null, goSure, 0.3), Hint(0),
            After(0.5, Sound("yek08_KaiMen"), Tell("05_6", 0, 1), Close()));
    }
}
