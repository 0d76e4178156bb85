// Level 02: two lights show how an owl must look, the owl drops a key, the key frees a horse, and the full parade opens the painted town gate.

using static Elmaq_02_Items;

/// What the player collects: row and item have the same number.
static class Elmaq_02_Items
{
    public const int Pawn = 0, StableKey = 1, Bulb = 2, Horse = 3, SunMask = 4, MoonMask = 5;
}

sealed class Elmaq_02 : RoomPart
{
    Anim anim0; ClickButton next;
    SceneObject xx, dp, dp2, hg, lg, ma1, ma2, ma3, qizi1, qizi2, qizi3, xgm, xgmk, yaoshi, zuiba, zuibakai, damen, damen1, guizikai;

    protected override void Init()
    {
        Step(0, Hide(qizi2)).Update();
        Step(1, Show(qizi1, guizikai), Hide(qizi3)).Update();
        Step(2, Hide(dp)).Update();
        Step(3, Show(dp2)).Update();
        Step(4, Hide(zuiba), Show(zuibakai)).Update();
        Step(5, Hide(yaoshi)).Update();
        Step(6, Hide(xgm), Show(xgmk)).Update();
        Step(7, Hide(ma1)).Update();
        Step(8, Show(ma2, ma3)).Update();
        Step(9, Hide(damen1, Goto[6]), Show(damen), Play(anim0), Enable(next)).Update(Told.OrPlays);
        Step(10, Hide(xx)).Update();
        Step(11, light => (hg.Visible, lg.Visible) = (light == 0, light != 0)).Update(Told.Look);
        Exit(next);
    }
}

sealed class Elmaq_02_0 : RoomPart      // the seat with the pawn
{
    ClickButton GetMc0; SceneObject Mc0;

    protected override void Init() => Pick(0, GetMc0, Mc0, row: Pawn, hint: 0, Tell("02", 0));
}

sealed class Elmaq_02_1 : RoomPart      // the cabinet, on its door a seating plan: nine pawns want the nine velvet seats
{
    static readonly int[] allTarIndex = [2, 5, 9, 10, 12, 14, 20, 22, 24];      // the velvet seats; seat 0 is at the upper left, 24 at the lower right
    static readonly int[] winIndex = [5, 2, 9, 10, 12, 14, 20, 24, 22];         // the seat of each pawn when all shine
    static readonly int[] allPassGameStep = [1, 3, 4, 2, 5, 6, 4, 8, 7];        // the pawns to tap, one after the other

    ClickButton GetMc0, OpenBtn0, resetBtn; ClickButton[] baseButtons; SceneObject Mc0, Mc1, qizi; SceneObject[] showLights; SceneObject[][] allArrow; Anim anim0;

    protected override void Init()
    {
        var pieceGame = new PieceGame_02(this, baseButtons, showLights, allArrow, resetBtn, allTarIndex, winIndex, allPassGameStep);
        Step(0, Show(qizi, resetBtn), Hide(OpenBtn0));
        Step(1, Play(anim0), Solved(pieceGame), Hide(resetBtn), Enable(GetMc0));
        Step(2, Hide(Mc0, Mc1, GetMc0));
        On(OpenBtn0, Needs(Pawn), Do(0), Hint(0), Toast());
        Shown(If(() => Done(0) && !Done(1), Toast()));
        Host(pieceGame, Sound("gameWin"), Do(1), Hint(1), Tell("02", 1));
        On(GetMc0, Take(SunMask), Take(MoonMask), Do(2), Hint(2));
    }
}

sealed class Elmaq_02_2 : RoomPart      // the dressing table: a bulb in the mirror's frame, a toy stable below
{
    ClickButton GetMc0, OpenBtn0, OpenBtn1, OpenBtn2; SceneObject Mc0, xx, dp; Anim anim0, anim1;

    protected override void Init()
    {
        Step(0, Play(anim0, Fly(Bulb)), Hide(OpenBtn0));
        Step(1, Play(anim1), Enable(GetMc0), Hide(OpenBtn1));
        On(OpenBtn0, Record(Bulb), Do(0), Hint(0), Tell("02", 2));
        On(OpenBtn1, Needs(StableKey), Do(1), Hint(1), Tell("02", 6));
        Pick(2, GetMc0, Mc0, row: Horse, hint: 2, Tell("02", 7));
        Star(3, OpenBtn2, xx, Tell("02", 10));
    }
}

sealed class Elmaq_02_3 : RoomPart      // the magic lantern: each mask opens its eye in one light only
{
    ClickButton OpenBtn0, OpenBtn1; SceneObject dp, hg, lg; Anim anim0, anim1, anim2, anim3;

    int switchStatus = -1;      // 0 the sun, 1 the moon; no light is kept in a closed game

    bool Sun => switchStatus == 0;
    bool SunSeen => CheckGameInfo("Elmaq_02_Mask1");
    bool MoonSeen => CheckGameInfo("Elmaq_02_Mask2");

    protected override void Init()
    {
        Step(0, Show(dp), Enable(Goto[0]), Hide(OpenBtn0));
        Step(1, Lay(anim0, anim1));
        Step(2, Lay(anim2, anim3));
        Step(3, light => switchStatus = light, Enable(OpenBtn1),
            If(() => Sun, Show(hg), Hide(lg), If(() => !SunSeen, Tip(1, 1)), AskForMoon(tell: false)),
            If(() => !Sun, Show(lg), Hide(hg), If(() => !MoonSeen, Tip(2, 1)), AskForSun(tell: false),
                If(() => !Done(1) && !Done(2), Hint(1)))).Update(Told.Look);      // while the moon shines, its mask comes first

        On(OpenBtn0, Needs(Bulb), Do(0), Hint(0), Sound("wisk_02_dengpao2"), Tell("02", 3));
        On(OpenBtn1,
            Keeps(SunMask,
                Keeps(MoonMask), Do(2), If(() => !Sun && !MoonSeen, Hint(2), Clue("Elmaq_02_Mask2")), AskForSun(tell: true)),
            Do(1), If(() => Sun && !SunSeen, Hint(1), Clue("Elmaq_02_Mask1")), AskForMoon(tell: true));
        Shown(If(() => switchStatus < 0, AskForSun(tell: true), AskForMoon(tell: true)));
    }

    /// A mask slides before the glass, rests there and slides back.
    Effect[] Lay(Anim inSun, Anim inMoon)
    {
        return [Sound("wisk_02_zhizhang"), If(() => Sun, Once(inSun)), If(() => !Sun, Once(inMoon))];
        Effect[] Once(Anim clip) => [Show(clip), Play(clip, Sound("wisk_02_zhizhang"), Rewind(clip, Hide(clip)))];
    }

    // As long as a mask has not shown its eye, the hints lead to its light and then to it.
    Effect AskForSun(bool tell) => If(() => !SunSeen, Tip(1, 0), If(() => tell || Done(2), Tell("02_3_0", 1, 0)));
    Effect AskForMoon(bool tell) => If(() => !MoonSeen, Tip(2, 0), If(() => tell || Done(1), Tell("02_3_0", 1, 1)));
}

sealed class Elmaq_02_3_0 : RoomPart    // its switch: a sun and a moon, one of them is down
{
    ClickButton OpenBtn0, OpenBtn1; Anim anim0, anim1;

    protected override void Init()
    {
        Step(1, light => SetTipsIndex(light == 0 ? 0 : 1, 0, true)).Update(Told.Look);
        On(OpenBtn0, Sound("wisk_02_kaiguan"), If(() => !Done(0), Hint(0), Hint(1)),
            Tell("02", 11, 0), Tell("02_3", 3, 0), Hide(OpenBtn0), Show(OpenBtn1), Rewind(anim1), Play(anim0));
        On(OpenBtn1, Sound("wisk_02_kaiguan"), If(() => !Done(1), Hint(1)),
            Tell("02", 11, 1), Tell("02_3", 3, 1), Hide(OpenBtn1), Show(OpenBtn0), Rewind(anim0), Play(anim1));
        Shown(If(() => Done(0) && !Done(1), Hide(OpenBtn0), Show(OpenBtn1)));
    }
}

sealed class Elmaq_02_4 : RoomPart      // the wooden owl: its eyes turn by quarters
{
    static readonly int[] tarRotateCount = [3, 2];

    ClickButton GetMc0; ClickButton[] baseButtons; SceneObject Mc0; SceneObject[] rotateObj; Anim anim0;

    protected override void Init()
    {
        var eyes = Wheels(baseButtons, symbols: 4, tarRotateCount, clue: "Elmaq_02_GameInfo0", sound: "wisk_02_xuanzhuan", turn: rotateObj);
        Step(0, Play(anim0), Solved(eyes), Hide(baseButtons), Enable(GetMc0));
        Shown(If(() => CheckGameInfo("Elmaq_02_Mask1", "Elmaq_02_Mask2"), Clue("Elmaq_02_GameInfo0")));
        Win(eyes, Hint(0), Save(0), UseUp(SunMask), UseUp(MoonMask), Tell("02", 4), After(0.7, Do(0)));
        Pick(1, GetMc0, Mc0, row: StableKey, hint: 1, Tell("02", 5));
    }
}

sealed class Elmaq_02_5 : RoomPart      // the frieze over the gate
{
    protected override void Init() => Shown(If(() => !Done(0), Hint(0), Clue("Elmaq_02_GameInfo1")));
}

sealed class Elmaq_02_6 : RoomPart      // the parade cart: six animals, in the order of the frieze
{
    static readonly int[] curIndexs = [0, 1, 2, 3, 4, 5];       // the place of each animal, from the gate
    static readonly int[] tarIndexs = [4, 0, 5, 3, 2, 1];

    ClickButton OpenBtn0; ClickButton[] baseButtons; SceneObject[] showLights;

    protected override void Init()
    {
        var parade = Swap(baseButtons, curIndexs, tarIndexs, clue: "Elmaq_02_GameInfo1", sound: "wisk_02_jiaohuan", lights: showLights);
        Step(0, Show(baseButtons[3]), Hide(OpenBtn0));
        On(OpenBtn0, Needs(Horse), Do(0), Hint(0), Tell("02", 8));
        Win(parade, Hint(1), Tell("02", 9), After(0.5, Close(), Tell("02", 9, 1)));
    }
}
