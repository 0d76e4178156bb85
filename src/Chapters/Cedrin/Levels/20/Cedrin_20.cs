// Level 20: eight hungry little ghosts crowd in front of the kitchen door. Milk calms them, and magic porridge fills them.
// The key rises in the porridge pot, if the player lays a spoon across it in time.

using static Cedrin_20;
using static Cedrin_20_3;
using static Cedrin_20_6;

sealed class Cedrin_20 : RoomPart           // an old castle kitchen at night
{
    public const int Onion = 0, Recipe = 1, Slice = 2, Tongs = 3, IronWeight = 4, Flour = 5, Matches = 6, Key = 7, Spoon = 8, Knife = 9;

    static readonly ToolItem[] Items = Table(
        Row(Onion), Row(Recipe, info: "item1Show"), Row(Slice, info: "item2Show"), Row(Tongs), Row(IronWeight),
        Row(Flour), Row(Matches), Row(Key), Row(Spoon), Row(Knife));

    // The ghosts by the signs on their bibs: 0 moon, 1 star, 2 fish, 3 bell, 4 apple, 5 mushroom, 6 crown, 7 leaf.
    public static readonly PerPlayer glowing = new([5, 2, 0, 7, 4, 1, 3, 6], count: 5);
    public static readonly PerPlayer asleep = new([4, 1, 3, 6], () => [.. Enumerable.Range(0, 8).Except(glowing.Take(4))]);
    public static readonly PerPlayer knocks = new([3, 2, 4, 2, 3, 4], count: 4, mayRepeat: true);      // how often each of the first four bangs on its bowl
    public static readonly int[] rowAtFirst = [3, 1, 5, 2, 0, 4];      // the place of each ghost on the shelf
    public static readonly int[] dots = [4, 2, 6, 9, 1, 5, 3, 6, 2, 4];             // on the weights. Three weights make eighteen only with the iron one
    public const int PotDots = 18;

    public const int DoorCleared = 8, SpoonLaid = 10, FireLit = 12, KeyTaken = 13;

    Anim aniDoor, aniFlood; NextButton Next;

    protected override void Init()
    {
        var porridge = new Flood(this, aniFlood, "porridge", (porridge, height) => ((Anim)porridge).Pose(height),
            [("porridge.plop", .1), ("sarn_lev20jiesu", .6), ("ghosts.cheer", 1.6), ("ghosts.cheer", 3.4)], keep: "Cedrin_20_lev20time");
        var fire = Loop("fire.loop", volume: 0);
        Music("sarn_lev20bgm");
        Start(Hide(aniFlood));
        Step(DoorCleared, Hide(Goto[0]), Show(Goto[5]));
        Step(FireLit, Volume(fire, .45, seconds: 2), Set(porridge.Begin));
        Step(SpoonLaid, Set(porridge.Stop));
        Step(KeyTaken, Hide(Goto[6]));
        Solved(11, Goto[5], Sound("sarn_openDoorSnd"), Sound("ghosts.cheer", 1.2), Meanwhile(Play(aniDoor, Show(Next))));
    }
}

sealed class Cedrin_20_0 : RoomPart         // the ghosts in front of the door: five of them light up, one after the other
{
    ClickButton ghosts; Anim aniGlow;

    protected override void Init()
    {
        Shown(Clue("Cedrin_20_rad1"));
        Effect[] call =
        [
            Sound("ghost.hungry0", .3), Sound("ghost.hungry1", 1.2), Sound("ghost.hungry2", 2.1), Sound("ghost.hungry3", 3), Sound("ghost.hungry4", 3.9),
            Replay(aniGlow),
        ];
        Grown(call);
        On(ghosts, If(() => !aniGlow.IsPlaying, call));
    }
}

sealed class Cedrin_20_1 : RoomPart         // the string of onions
{
    ClickButton OpenBtn0; SceneObject mc0; GetStarsButtonV2 star;

    protected override void Init() => Pick(0, OpenBtn0, mc0, Onion);
}

sealed class Cedrin_20_2 : RoomPart         // the table: milk for five ghosts, who then bang on their bowls
{
    const double ClipSeconds = 10.4;

    ClickButton[] cups; ClickButton openBtn8; SceneObject jug; Anim[] aniMilk; Anim aniPour, aniCome, aniBang;

    protected override void Init()
    {
        var times = from ghost in Enumerable.Range(0, 4)
            from knock in Enumerable.Range(0, knocks[ghost])
            select (ghost * .25 + .02 + knock * .05) * ClipSeconds + .1;
        Effect[] bang = [Sound("bowl.bang", [.. times]), Replay(aniBang)];

        Unsaved(jug, aniBang);
        foreach (var (cup, milk) in cups.Zip(aniMilk)) // a full cup gets no more milk
            On(cup, If(() => milk is { Time: 0 } or { Speed: < 0 },
                Sound("water.pour", .35), Call(() => jug.MoveTo(cup.Position + new System.Numerics.Vector2(150, -86), .35)), Replay(aniPour)));
        Win(0, Keys(cups, [], glowing, clue: "Cedrin_20_rad1", sound: null).Opens(aniMilk).Wrong("sarn_lev20guixiao").JudgeAfter(1.3).WinAfter(.1),
            Hide(cups), Hide(jug), Sound("ghosts.cheer"), Sound("ghost.burp", 1.5), Clue("Cedrin_20_rad0", () => string.Join(',', knocks)),
            Do<Cedrin_20>(DoorCleared), Play(aniCome, Show(openBtn8), Call(() => Run(bang))));
        Grown(If(() => Did(0) && !Other<Cedrin_20_3>().Did(DrawerOpened), bang));      // once the drawer is open, they bang only when the player taps them
        On(openBtn8, If(() => !aniBang.IsPlaying, bang));
    }
}

sealed class Cedrin_20_3 : RoomPart         // the dresser: two drawers, and tongs that seem to be unguarded
{
    public const int DrawerOpened = 3;

    ClickButton OpenBtn0, GetMc0, GetMc1, GetMc2, OpenBtn1; SceneObject mc0, mc1, mc2, mc3; Anim anim0, anim1, aniTongs;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("sarn_chouti"), Play(anim0, Enable(GetMc0, GetMc1)));
        Pick(1, GetMc0, mc0, Knife);
        Pick(2, GetMc1, mc1, Recipe, Clue("Cedrin_20_GameInfo5"));
        Solved(DrawerOpened, Goto[0], Sound("sarn_chouti"), Play(anim1, Enable(GetMc2)));
        Pick(4, GetMc2, mc2, Flour);
        Solved(6, Goto[1], Sound("metal.drop", .5), Play(aniTongs, Show(OpenBtn1)));
        Pick(7, OpenBtn1, mc3, Tongs);
    }
}

sealed class Cedrin_20_3_0 : RoomPart       // the second drawer: four windows above four bowls
{
    static readonly PerPlayer spoons = new([2, 1, 3, 1], () => [.. knocks.Select(knock => knock - 1)]);      // the first sign of a wheel is one spoon

    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, spoons, clue: "Cedrin_20_rad0", sound: "click").Quiet());
}

sealed class Cedrin_20_3_1 : RoomPart       // the shelf: six ghosts that only show under flour
{
    ClickButton[] itemArr; ClickButton OpenBtn0, OpenBtn1; SceneObject dusty; Anim anim0, anim1, aniLack, aniSniff;

    protected override void Init()
    {
        Use(0, OpenBtn0, Flour, Sound("flour.puff", .3), Sound("ghost.sneeze", 1.2), Play(anim0, Hide(dusty), Show(itemArr)))
            .Else(Sound("ghost.giggle"), Replay(aniLack));
        Win(1, Swap(itemArr, rowAtFirst, answer: [0, 1, 2, 3, 4, 5], clue: "Cedrin_20_GameInfo4", sound: "piece.slide", seconds: .6).Quiet(),
            UseUp(Slice), Enable(OpenBtn1), Sound("ghost.giggle"), Replay(aniSniff));
        Grown(If(() => Did(1) && !Did(2), Replay(aniSniff)));
        Use(2, OpenBtn1, Onion, Hide(itemArr), Sound("sarn_lev20guiku", .5), Play(anim1), Done()).Else(Sound("ghost.giggle"), Replay(aniSniff));
    }
}

sealed class Cedrin_20_4 : RoomPart         // the window sill
{
    ClickButton OpenBtn0; SceneObject mc0;

    protected override void Init() => Pick(0, OpenBtn0, mc0, Matches);
}

sealed class Cedrin_20_5 : RoomPart         // the door, once the ghosts have left
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() => Use(0, OpenBtn0, Key, Sound("lock.open", .5), Play(anim0)).Else(Refuse(), Sound("door.stuck"), Replay(aniLack));
}

sealed class Cedrin_20_6 : RoomPart         // the hearth: a weight in the ashes, a loaf, and the pot. The porridge boils as soon as the fire burns
{
    public const int SpoonFound = 5;

    ClickButton OpenBtn0, OpenBtn1, noSpoon; SceneObject mc1; Anim anim0, anim1, aniLack, aniHot;

    protected override void Init()
    {
        Use(0, OpenBtn0, Matches,
            Hide(noSpoon, OpenBtn0), Sound("match", .3), Sound("fire.whoosh", 1), Do<Cedrin_20>(FireLit), Play(anim0, Show(Goto[1]), Open<Cedrin_20_6_1>()))
            .Else(Sound("wood.tap"), Replay(aniLack));

        // Until the player has the spoon, this button lies over the fire's place. It does the same, but hints don't point at it.
        On(noSpoon, Needs(Matches, Sound("wood.tap"), Replay(aniLack)), Do(0));
        Step(SpoonFound, If(() => !Did(0), Hide(noSpoon), Show(OpenBtn0)));

        Use(1, OpenBtn1, Tongs, Sound("metal.drop", .6), Play(anim1, Take(IronWeight, mc1), Hide(mc1))).Else(Refuse(), Sound("ash"), Replay(aniHot));
    }
}

sealed class Cedrin_20_6_0 : RoomPart       // the loaf: somebody has baked a picture into it
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Knife, Sound("bread.cut", .3, .8, 1.3), Play(anim0, Enable(GetMc0))).Else(Refuse(), Sound("crust"), Replay(aniLack));
        Pick(1, GetMc0, mc0, Slice, AtSight(Clue("Cedrin_20_GameInfo4")));
    }
}

sealed class Cedrin_20_6_1 : RoomPart       // the pot: the player must quickly lay a spoon across it
{
    ClickButton OpenBtn0, OpenBtn1; SceneObject mc0; Anim anim0, aniLack;

    protected override void Init()
    {
        Grown(If(() => !Did(0), Sound("sarn_lev20xintiao")));
        Use(0, OpenBtn0, Spoon,
            Do<Cedrin_20>(SpoonLaid), Sound("wood.drop", .4), Sound("porridge.sigh", .8), Sound("porridge.plop", 2), Play(anim0, Enable(OpenBtn1)))
            .Else(Refuse(), Sound("porridge.plop"), Replay(aniLack));
        Pick(1, OpenBtn1, mc0, Key, Do<Cedrin_20>(KeyTaken));
    }
}

sealed class Cedrin_20_7 : RoomPart         // the scales, with a long spoon as their pointer
{
    ClickButton OpenBtn0, OpenBtn1; ClickButton[] weights; SceneObject mc0; Anim anim0, aniLack; WeightWeightsGame game;

    protected override void Init()
    {
        game = new(this, dots, PotDots, degreesPerDot: -.5f, sinkPerDot: 2.2f, dropsWrong: true)
        {
            WaitsFor = "Cedrin_20_GameInfo5",
            MovesBeforeReady = true,
            Asks = Asks.Never,
        };
        Use(0, OpenBtn0, IronWeight, Sound("metal.drop"), Show(weights[3]), Ready(game)).Else(Sound("morlo_chengup"), Replay(aniLack));
        Host(1, game, UseUp(Recipe), Sound("scale.up"), Play(anim0, Enable(OpenBtn1)));
        Pick(2, OpenBtn1, mc0, Spoon, Do<Cedrin_20_6>(SpoonFound));
    }
}
