// Level 33: the cow hangs alone from the mobile. The player makes a fish swim, a crab wave and a sheep jump, and they fly up to her.
// Then the wooden horse spreads its wings, and their dreams open the way out.

using static Ambrel_33;
using static Ambrel_33_0;
using static Ambrel_33_1;
using static Ambrel_33_1_0;
using static Ambrel_33_4;

sealed class Ambrel_33 : RoomPart           // in the cradle, looking up
{
    public const int Sheep = 0, Tin = 1, Sun = 2, Fish = 3;
    public static readonly ItemPiece SecondRays = new(Sun, 2), ThirdRays = new(Sun, 3);

    // The second rays can be taken in two views.
    static readonly ToolItem[] Items = Table(
        Row(Sheep), Row(Tin, window: "tool_0"), Row(Sun, pieces: 3), Row(Fish), Row(Sun, pieces: 3, given: 2), Row(Sun, pieces: 3));

    public const int FishUp = 1, CrabUp = 2, SheepUp = 3, WhirlOpened = 5;

    ClickButton shuangyu_xl; SceneObject fish; Anim anim0, anim2, anim_yu, anim_xie, anim_yang;

    protected override void Init()
    {
        Pick(0, shuangyu_xl, fish, Fish);
        FliesUp(FishUp, anim_yu);
        FliesUp(CrabUp, anim_xie);
        FliesUp(SheepUp, anim_yang);
        Step(4, Do<Ambrel_33_4>(WingsSpread), Sound("morlo_zhanchiqifei", .3), Play(anim0));
        Step(WhirlOpened, Sound("morlo_mofaxuanwo"), Play(anim2));
    }

    /// <summary>An animal flies to its cord. The last one wakes the horse.</summary>
    void FliesUp(int k, Anim flight) =>
        Step(k, Sound("morlo_mofafeixing"), Sound("morlo_ding", 1.2), Play(flight, If(() => Did(FishUp, CrabUp, SheepUp), Do(4))));
}

sealed class Ambrel_33_0 : RoomPart         // a painted pond, where the fish swims once it is in place and the dials are right
{
    public const int DialsSet = 0, FishPlaced = 2;

    Anim anim0, anim1;

    protected override void Init()
    {
        Step(DialsSet, Hide(Goto[1]), Sound("bubbles"), Play(anim0, If(() => Did(DialsSet, FishPlaced), Do(1))));
        Step(FishPlaced, If(() => Did(DialsSet, FishPlaced), Do(1)));
        Step(1, Open<Ambrel_33_0>(), Sound("water.splash", .2, 1.4), Sound("morlo_mofafeixing", 1.8), Play(anim1, Close(), Do<Ambrel_33>(FishUp)));
    }
}

sealed class Ambrel_33_0_0 : RoomPart       // the hollow for the fish
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniHollow;

    protected override void Init()
    {
        Use(0, OpenBtn0, Fish, Sound("piece.put", .4), Play(anim0, Do<Ambrel_33_0>(FishPlaced))).Else(Sound("water.splash"), Replay(aniHollow));
        Pick(1, GetMc0, mc0, Sun);
    }
}

sealed class Ambrel_33_0_1 : RoomPart       // the pond's dials, which are three fish. Each wants the hour of the clock of its own size
{
    public static readonly int[] fishHours = [9, 10, 4];    // for the small, the middle and the large fish

    ClickButton[] wheel;

    protected override void Init() =>
        Win(0, Dials(wheel, positions: 12, fishHours, sound: "sarn_shimocaduan").PointsToTap().Dealt(), Close(), Do<Ambrel_33_0>(DialsSet));
}

sealed class Ambrel_33_1 : RoomPart         // a painted beach
{
    public const int CrabWaves = 0;

    Anim anim1;

    protected override void Init() =>
        Step(CrabWaves, Sound("wood.tap", .2, .5, .8), Sound("morlo_mofafeixing", 1.2), Play(anim1, Close(), Do<Ambrel_33>(CrabUp)));
}

sealed class Ambrel_33_1_0 : RoomPart       // a crab on a piece of the sun
{
    public const int RaysTaken = 0;

    ClickButton GetMc0; SceneObject mc0;

    protected override void Init() => Pick(RaysTaken, GetMc0, mc0, SecondRays);
}

sealed class Ambrel_33_1_0_0 : RoomPart     // the crab's claws hang down, and a tap lifts each one
{
    ClickButton OpenBtn0, OpenBtn1, sunbit; SceneObject piece; Anim anim0, anim1, anim2;

    protected override void Init()
    {
        On(sunbit, Take(SecondRays, piece), Hide(sunbit, piece), Do<Ambrel_33_1_0>(RaysTaken));
        Press(0, OpenBtn0, Sound("wood.creak"), If(() => Did(1), Play(anim0, Do(2))).Else(Meanwhile(Play(anim0))));
        Press(1, OpenBtn1, Sound("wood.creak"), If(() => Did(0), Play(anim1, Do(2))).Else(Meanwhile(Play(anim1))));
        Step(2, Sound("morlo_mofashanliang"), Play(anim2, Open<Ambrel_33_1>(), Do<Ambrel_33_1>(CrabWaves)));
    }
}

sealed class Ambrel_33_1_1 : _Template_EmptyRoom; // a lamp casts the crab's shadow, which already waves

sealed class Ambrel_33_2 : _Template_EmptyRoom; // a toy shelf

sealed class Ambrel_33_2_0 : RoomPart       // the three clocks on the shelf
{
    ClickButton GetMc0; SceneObject mc0;

    protected override void Init()
    {
        Shown(Clue("Ambrel_33_GameInfo5"));
        Pick(0, GetMc0, mc0, ThirdRays);
    }
}

sealed class Ambrel_33_3 : _Template_EmptyRoom; // a picture book, open at a meadow

sealed class Ambrel_33_3_0 : RoomPart       // the gate of the meadow, which opens when the sun rises
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniHollow;

    protected override void Init()
    {
        Use(0, OpenBtn0, Sun, Finish(0, actions: 1), Sound("piece.put", .5), Sound("gate.open", 1.1), Play(anim0, Enable(GetMc0)))
            .Else(Sound("door.stuck"), Replay(aniHollow));
        Pick(1, GetMc0, mc0, Tin, Finish(0));
    }
}

sealed class Ambrel_33_3_1 : RoomPart       // the fence of the meadow, with a sheep missing above it
{
    ClickButton OpenBtn0; Anim anim0, aniHollow;

    protected override void Init() =>
        Use(0, OpenBtn0, Sheep,
            Sound("piece.put", .4), Sound("sheep", 1), Sound("morlo_mofafeixing", 1.8), Play(anim0, Open<Ambrel_33>(), Do<Ambrel_33>(SheepUp)))
            .Else(Sound("wood.tap"), Replay(aniHollow));
}

sealed class Ambrel_33_4 : RoomPart         // the hoop under the horse, hidden by its wings until all four animals hang there
{
    public const int WingsSpread = 0;

    ClickButton wings, cord0, cord2; Anim aniShy, aniCord0, aniCord2, aniPond, aniMeadow; NextButton next0; DragRingGame game;

    protected override void Init()
    {
        game = new(this);
        On(wings, Sound("wood.creak"), Replay(aniShy));
        On(cord0, Keeps(Fish, Refuse(), Sound("tinkle"), Replay(aniCord0)), NotYet(), Sound("bubbles"), Replay(aniPond));      // the fish must swim first
        On(cord2, Keeps(Sheep, Refuse(), Sound("tinkle"), Replay(aniCord2)), NotYet(), Sound("sheep"), Replay(aniMeadow));     // the sheep must jump first
        Step(WingsSpread, Clue("Ambrel_33_GameInfo6"), Hide(wings), Ready(game));
        Host(1, game, Show(next0), Open<Ambrel_33>(), Do<Ambrel_33>(WhirlOpened));       // the room shows how the whirl opens, but the way into it is here
    }
}

sealed class Ambrel_33_tool_0 : RoomPart    // the tin, with a sheep asleep under its rings
{
    // The place of each star's piece on the two rings, in sixths of a turn.
    public static readonly int[] centreAt = [4, 2, 5, 1, 0, 3];
    public static readonly int[] innerAt = [1, 5, 3, 0, 2, 4];

    SceneObject sheep; Anim anim0; PicturePuzzleDragRingEX game;

    protected override void Init()
    {
        game = new(this, centreAt, innerAt);
        Shown(Set(game.TurnBack));
        Host(0, game, UseUp(Tin), Sound("tnf_OpenBox", .2), Sound("sheep", .9), Play(anim0, Take(Sheep, sheep), Close()));
    }
}
