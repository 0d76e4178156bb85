// Level 21: a creature in a crate has eaten a painter's still life. When the player feeds it, it returns what it has hidden.
// A hammer comes together, and the boarded window opens to the moon.

using static Dovra_21;

sealed class Dovra_21 : RoomPart            // the painter's loft
{
    public const int Grapes = 0, Handle = 1, Sunflower = 2, Shaft = 3, Head = 4, Hammer = 5, Cherries = 6, Drawing = 7, Tile = 8, Key = 10, Sketch = 11;
    public static readonly ItemPiece OtherSunflower = new(Sunflower, 2), OtherTile = new(Tile, 2);

    static readonly ToolItem[] Items = Table(
        Row(Grapes), Row(Handle), Row(Sunflower, pieces: 2), Row(Shaft, window: "tool_0"), Row(Head),
        Row(Hammer), Row(Cherries), Row(Drawing, info: "GameInfo1"),
        Row(Tile, pieces: 2), Row(Sunflower, pieces: 2), Row(Key), Row(Sketch, info: "GameInfo0"), Row(Tile, pieces: 2));

    Anim aniGold; NextButton next;

    protected override void Init() => Solved(13, Goto[6], Sound("shine"), Meanwhile(Play(aniGold, Show(next))));
}

sealed class Dovra_21_0 : RoomPart          // the remains of the still life
{
    ClickButton getMc0, getMc1, getMc2; SceneObject guizibashou, putao, pintu, wrongNum; Anim openBox;

    protected override void Init()
    {
        Pick(0, getMc0, guizibashou, Handle);
        Pick(1, getMc1, putao, Grapes);
        Solved(2, Goto[0], Sound("kdb_21_kaigai"), Play(openBox, Hide(wrongNum), Show(getMc2)));
        Pick(3, getMc2, pintu, OtherTile);
    }
}

sealed class Dovra_21_0_0 : RoomPart        // the wheels of the paint box, each under a fruit
{
    static readonly int[] m_answerValue = [4, 6, 8, 2];     // grapes, cherries, lemon and pear

    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, m_answerValue, clue: "Dovra_21_GameInfo0", sound: "Click").Quiet(), UseUp(Sketch));
}

sealed class Dovra_21_1 : RoomPart          // the fruit crate, whose lid only stays open for a moment
{
    const double OpenSeconds = 2.5;

    ClickButton openBtn0, openBtn1, getMc0, getMc1; SceneObject pintu, xiangrikui; Anim kaigai, weishiputao, weishiyintao, aniRattle;

    protected override void Init()
    {
        Start(Hide(openBtn1));
        On(openBtn0, If(() => Did(1), Refuse(), Sound("snore"), Replay(aniRattle)).Else(
            Finish(0), If(() => Did(2), Finish(3)), Sound("sarn_openBoxSnd"),
            Play(kaigai, Show(openBtn1), Meanwhile(After(OpenSeconds, If(() => openBtn1.Visible, Hide(openBtn1), Shut))))));
        Use(2, openBtn1, Grapes, Hide(openBtn1), Sound("eat", .7), Sound("whoosh", 1.8), Play(weishiputao, Show(getMc1), Shut));
        Use(1, openBtn1, Cherries, Hide(openBtn1), Sound("eat", .7), Sound("whoosh", 1.8), Play(weishiyintao, Show(getMc0), Shut));
        Pick(4, getMc1, xiangrikui, OtherSunflower);
        Pick(3, getMc0, pintu, Tile);
    }

    Effect Shut => Rewind(kaigai, Sound("kdb_21_guanxiangzi"));
}

sealed class Dovra_21_2 : RoomPart          // three paintings, a dust sheet that looks like a ghost, and a sketch
{
    static readonly int[] firstPlaces = [0, 1, 2], endPlaces = [1, 2, 0];       // one hill continues through all three

    ClickButton getMc0; ClickButton[] pictureS; SceneObject tishizhi; Anim jiguang, aniTurn; GetStarsButtonV2 star;

    protected override void Init()
    {
        // The sketch hangs face down, so that players can't read its digits before the paint box accepts them.
        On(getMc0, Do(0));
        Step(0, Hide(getMc0), Clue("Dovra_21_GameInfo0"), Sound("page"), Play(aniTurn, Take(Sketch, tishizhi), Hide(tishizhi)));
        var row = Swap(pictureS, firstPlaces, endPlaces, sound: "click", seconds: 1).Quiet().WinAfter(.8);
        Win(1, row, Sound("ghost", .2), Sound("kdb_21_jiguang", 1), Play(jiguang, If(() => !StarIsTaken(), Show(star))));
        Start(If(StarIsTaken, ShowSolved(row), Play(jiguang)));         // if the star was found before, the dust sheet is gone and the hill is complete
    }
}

sealed class Dovra_21_3 : RoomPart          // the cabinet: its upper door has lost its handle, and its lower door is a puzzle
{
    ClickButton openBtn0, getMc0, getMc1; SceneObject xiangrikui, chuiziBing, yaoshi, tuzhi; Anim guizikai_Shang, guiziguan_Shang, guizikai_Xia, aniStuck;

    protected override void Init()
    {
        Start(Show(Goto[0]));
        Use(0, openBtn0, Handle, Sound("lock.click", .6), Sound("cupboard.open", 1), Hide(Goto[0]), Play(guizikai_Shang, Show(getMc0)))
            .Else(Sound("door.stuck"), Replay(aniStuck));
        Pick(2, getMc0, xiangrikui, Sunflower,
            Take(Shaft, chuiziBing), Hide(chuiziBing, guizikai_Shang), Show(guiziguan_Shang), Sound("choutiStop", .7), Play(guiziguan_Shang, Show(Goto[0])));
        Solved(4, Goto[0], Sound("cupboard.open"), Play(guizikai_Xia, Show(getMc1)));
        Pick(5, getMc1, yaoshi, Key, Take(Drawing, tuzhi), Hide(tuzhi), Clue("Dovra_21_GameInfo1"));
    }
}

sealed class Dovra_21_3_0 : RoomPart        // the puzzle on the lower door, which shows who lives in the crate
{
    static readonly int[] firstCells = [4, 1, 7, 5, 3];     // the cell of each piece at the start: left eye, right eye, nose, left and right part of the crate

    ClickButton openBtn0; ClickButton[] clickButtonS; SceneObject gaps; Anim pingtu; DragPingTuGame game;

    protected override void Init()
    {
        game = new(this, firstCells) { Solution = [(1, 0), (0, 1), (3, 2), (4, 8), (3, 6), (0, 3), (1, 5), (2, 4)] };
        Use(0, openBtn0, Tile, Sound("wood.tap", .6, 1), Play(pingtu, Hide(pingtu, gaps), Show(clickButtonS[0], clickButtonS[1]), Ready(game)));
        Host(1, game);
    }
}

sealed class Dovra_21_4 : RoomPart          // the trough, with two sunflowers missing and cherries behind the others
{
    static readonly int[] missingHeads = [1, 4];

    ClickButton openBtn0, getMc0; ClickButton[] sunflowerBtns; SceneObject gaps, yintao; Anim anim0; SunFlowerConnectRotateGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, Sunflower, Sound("leaves"), Hide(gaps), Show([.. missingHeads.Select(head => sunflowerBtns[head])]), Ready(game));
        Host(1, game, Sound("leaves"), Play(anim0, Show(getMc0)));
        Pick(2, getMc0, yintao, Cherries);
    }
}

sealed class Dovra_21_5 : RoomPart          // eight paint drawers, and a painted hammer that hides the head of a real one
{
    static readonly int[] paints = [2, 3, 5, 8];        // the numbers in the picture, and of the drawers that must be open

    ClickButton getMc0; ClickButton[] numberClickButton; SceneObject chuitou; Anim openHuajia;

    protected override void Init()
    {
        int[] openDrawers = [.. numberClickButton.Select((_, drawer) => paints.Contains(drawer + 1) ? 1 : 0)];
        Win(0, Wheels(numberClickButton, openDrawers, clue: "Dovra_21_GameInfo1", sound: "kdb_21_zhixiang").Shuts("kdb_21_zhixiangguan").Quiet(),
            UseUp(Drawing), Sound("moveChouTiWoodShort"), Play(openHuajia, Show(getMc0)));
        Pick(1, getMc0, chuitou, Head);
    }
}

sealed class Dovra_21_6 : RoomPart          // the big window: one long nail holds all its boards
{
    ClickButton openBtn0; Anim badingzi, openWindow, aniHeld;

    protected override void Init()
    {
        Use(0, openBtn0, Hammer, Sound("wood.creak", .5, 1), Sound("kdb_21_dingzidiaoluo", 1.7), Sound("wood.block", 2.8), Play(badingzi, Show(Goto[0])))
            .Else(Sound("wood.knock"), Replay(aniHeld));
        Solved(1, Goto[0], Sound("sarn_chuanghu"), Play(openWindow), Done());
    }
}

sealed class Dovra_21_6_0 : RoomPart        // the latch of the window
{
    ClickButton openBtn0; Anim kaichuang;

    protected override void Init() => Use(0, openBtn0, Key, Sound("key.turn", 1), Sound("unlock", 1.5), Play(kaichuang));
}

sealed class Dovra_21_Tool_0 : RoomPart     // the shaft, which needs the hammer's head
{
    ClickButton openBtn0; SceneObject tranItem; Anim chuitou;

    protected override void Init() => Combine(openBtn0, chuitou, tranItem, Shaft, with: Head, into: Hammer);
}
