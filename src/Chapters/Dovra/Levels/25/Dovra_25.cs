// Level 25: the sweet maker's door only opens with a key of sugar. The player cooks a new one in a glass mould, from sugar, water, a crystal and the recipe.

using System.Numerics;
using static Dovra_25;
using static Dovra_25_5;

sealed class Dovra_25 : RoomPart            // the sweet laboratory
{
    public const int Opener = 0, FlatTin = 1, TallTin = 2, GlassPane = 3, Jug = 5, SugarKey = 6, Slide = 7, Crystal = 9, Card = 10, Water = 11, Sugar = 12;
    public static readonly ItemPiece OtherPane = new(GlassPane, 2), OtherHalf = new(Slide, 2);

    // The jug comes back empty.
    static readonly ToolItem[] Items = Table(
        Row(Opener, uses: 2), Row(FlatTin, window: "tool_0"), Row(TallTin, window: "tool_1"), Row(GlassPane, pieces: 2),
        Row(GlassPane, pieces: 2), Row(Jug, given: 3), Row(SugarKey),
        Row(Slide, pieces: 2), Row(Slide, pieces: 2), Row(Crystal), Row(Card, info: "item10Show"), Row(Water), Row(Sugar));

    Anim anim_OpenDoor; NextButton Next0;

    protected override void Init() => Solved(4, Goto[6], Sound("openDoorSnd"), Play(anim_OpenDoor, Show(Next0)));
}

sealed class Dovra_25_0 : RoomPart          // the wall cupboard: four tiles make up one long sweet
{
    static readonly int[] startValue = [2, 3, 1, 0];        // the place of each tile at the start

    ClickButton[] clickPassword; ClickButton GetMc0; SceneObject[] Mc0; Anim anim0_OpenDarkGrid;

    protected override void Init()
    {
        Win(0, Swap(clickPassword, startValue, [0, 1, 2, 3], sound: "clay.slide", seconds: .6),
            Sound("pvr_dakaidianxiang"), Play(anim0_OpenDarkGrid, Enable(GetMc0)));
        Pick(1, GetMc0, Mc0[0], Card, Take(Slide, Mc0[1]), Hide(Mc0));
    }
}

sealed class Dovra_25_1 : RoomPart          // the sweet box
{
    ClickButton GetMc0, GetMc1; SceneObject[] mc0; SceneObject mc1; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_openBoxSnd"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0[0], Opener, Take(OtherPane, mc0[1]), Take(Jug, mc0[2]), Hide(mc0));
        Pick(2, GetMc1, mc1, OtherHalf);
    }
}

sealed class Dovra_25_1_0 : RoomPart        // the five round glasses of the box
{
    static readonly int[] crystalRow = [4, 2, 5, 1, 3];     // 0 drop, 1 star, 2 cube, 3 needle, 4 heart, 5 ring

    // The glasses of the box grow from left to right. On the screen, their sizes are mixed.
    static readonly int[] glassPlace = [-245, -158, -55, 65, 205], glassSize = [54, 70, 88, 108, 130];

    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, crystalRow, clue: "Dovra_25_GameInfo0", sound: "glass.tap"));
}

sealed class Dovra_25_2 : RoomPart          // a magnifier in front of a covered screen; both halves of a slide show what is on it
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init() =>
        Use(0, OpenBtn0, Slide,
            Clue("Dovra_25_GameInfo0"), Sound("glass.clink", .5, .9), Sound("lamp.on", 1.2), Sound("cloth", 1.5), Sound("shine", 2.4), Play(anim0));
}

sealed class Dovra_25_3 : RoomPart          // two tins, and the chest with the window
{
    ClickButton GetMc0, GetMc1; SceneObject[] mc0; SceneObject mc1; Anim anim0;

    protected override void Init()
    {
        Pick(0, GetMc0, mc0[0], FlatTin, Take(TallTin, mc0[1]), Hide(mc0));
        Solved(2, Goto[0], Sound("cupboard.open"), Play(anim0, Enable(GetMc1)));
        Pick(3, GetMc1, mc1, Crystal);
    }
}

sealed class Dovra_25_3_0 : RoomPart        // the window of the chest, with two panes missing
{
    static readonly int[] initCurrentMapData = [5, 4, 1, 0, 2, 3];  // the place of each pane at the start. Pressing the knobs round and round mustn't solve it
    static readonly int[] missingPanes = [1, 4];

    ClickButton openBtn0; SceneObject[] moveObjs; Anim anim0; Dovra_25_SwitchGame game;

    protected override void Init()
    {
        game = new(this, initCurrentMapData);
        Use(0, openBtn0, GlassPane,
            Sound("glass.clink", .5, .9), Play(anim0, Hide(anim0), Show([.. missingPanes.Select(pane => moveObjs[pane])]), Ready(game)));
        Host(game);
    }
}

sealed class Dovra_25_4 : RoomPart          // the water barrel, with something shiny under the pebbles
{
    const int Draws = 3;
    const float Sinks = 118;

    ClickButton OpenBtn0, OpenBtn1; SceneObject shui, jug, pot; SceneObject[] flowers; Anim anim0, anim1, anim_PourWater; GetStarsButtonV2 star;
    int pourWater, watered;

    public bool IsEmpty => Did(3);

    protected override void Init()
    {
        Step(0, drawn => Stand(pourWater = drawn));
        Step(4, times => flowers.Only(watered = times));

        On(OpenBtn0, Needs(Jug), Finish(0), Clue("Dovra_25_GameInfo3"), If(() => !Other<Dovra_25_5>().HasWater, Do<Dovra_25_5>(WaterDrawn)),
            Sound("tap.open", .3), Sound("water.fill", .5), If(() => pourWater == Draws - 1, Do(3)),
            Move(() => shui.MoveTo(Level(pourWater + 1), 1.8), () => { }, Do(0, () => pourWater + 1)),
            Play(anim0, Set(() => anim0.Pose(0)), If(() => !IsEmpty || !Other<Dovra_25_5>().HasWater, Take(Water, jug))));
        Step(3, Hide(OpenBtn0, OpenBtn1), If(() => !StarIsTaken(), Sound("bubbles", 1.6), Sound("shine", 2.4), Play(anim1, Enable(star), Call(star.Collect))));

        // A player who waters the flower can fill the jug again, and hints lead there.
        On(OpenBtn1, Needs(Water), If(() => !Other<Dovra_25_5>().HasWater, Finish(0, actions: 0), Do<Dovra_25_5>(FlowerWatered)), Forget("Dovra_25_GameInfo3"),
            Sound("water.pour", .4), Sound("appear", 1.5), Play(anim_PourWater, Set(() => anim_PourWater.Pose(0)), Do(4, () => watered + 1), Take(Jug, pot)));
    }

    Vector2 Level(int drawn) => shui.Home + new Vector2(0, Sinks * drawn);

    void Stand(int drawn) => shui.Position = Level(drawn);
}

sealed class Dovra_25_5 : RoomPart          // the cooking stand
{
    static readonly int[] checkGameWinIndex = [0, 1, 2, 1, 0, 0, 0, 2, 1, 2, 0, 1];     // three pours for each layer: 0 sugar, 1 water, 2 crystal
    static readonly int[] checkGameWinValue = [0, 2, 0, 1, 0, 2, 1, 0, 2, 0, 2, 1];     // 0 untreated, 1 shaken, 2 heated

    public const int WaterDrawn = 7, FlowerWatered = 8;

    ClickButton openBtn0, getMc0; SceneObject[] missingObj; SceneObject tipCard, mc0, liquid; Anim aniDone, aniHollow; Dovra_25_TestStandGame game;

    public bool HasWater => Did(1);

    protected override void Init()
    {
        game = new(this, checkGameWinIndex, checkGameWinValue);
        var begins = If(() => Did(0, 1, 2, 6), Do(5));
        Use(0, openBtn0, Sugar, Finish(0), Sound("piece.put"), Show(missingObj[0]), begins);
        // The player gets the jug back as long as there is water for the flower.
        Use(1, openBtn0, Water, Finish(1), Sound("piece.put"), Show(missingObj[1]), If(() => !Other<Dovra_25_4>().IsEmpty, Take(Jug, missingObj[1])), begins);
        Use(2, openBtn0, Crystal, Finish(2), Sound("piece.put"), Show(missingObj[2]), begins);
        Use(6, openBtn0, Card, Finish(3), Sound("paper.put"), Show(tipCard), begins).Else(Sound("ui.no"), Replay(aniHollow));
        Step(5, Ready(game));
        Step(WaterDrawn, Finish(1, actions: 1));
        Step(FlowerWatered, Finish(1, actions: 0));

        Host(3, game, Sound("shine"), Play(aniDone, Show(mc0), Enable(getMc0)));
        Pick(4, getMc0, mc0, SugarKey, Hide(liquid));
    }

    /// <summary>For hints: points at the stand if the player has the item.</summary>
    [HintMethod]
    Gesture? DoHint(int item) => Has(item) ? new(openBtn0) { With = item } : null;
}

sealed class Dovra_25_6 : RoomPart          // the keyhole in the icing
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init() => Use(0, OpenBtn0, SugarKey, Sound("key.in", .5), Sound("unlock", 1.1), Play(anim0));
}

sealed class Dovra_25_tool_0 : RoomPart     // the flat tin, with a pane inside
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Use(0, OpenBtn0, Opener, Sound("can.open", .3), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, GlassPane, UseUp(FlatTin), Close());
    }
}

sealed class Dovra_25_tool_1 : RoomPart     // the tall tin: the player opens it and has the sugar
{
    ClickButton openBtn0; SceneObject tranItem; Anim anim0;

    protected override void Init() => Combine(openBtn0, anim0, tranItem, TallTin, with: Opener, into: Sugar).Else(Refuse(), Sound("iron.knock"));
}
