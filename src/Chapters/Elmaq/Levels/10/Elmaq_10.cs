// Level 10: fish jump over waves, pictures and rods follow them, and a golden rod brings up the wheel that the ducks on the bucket wait for.

using System.Numerics;
using static Elmaq_10;

sealed class Elmaq_10 : RoomPart
{
    public const int Painting = 0, PlasticFish = 1, Gum = 2, LockerKey = 3, Worm = 4, FishKey = 5, Rod = 6, BaitedRod = 7, Wheel = 8, OtherHalf = 9;

    static readonly ToolItem[] Items = Table(
        Row(Painting), Row(PlasticFish), Row(Gum), Row(LockerKey), Row(Worm), Row(FishKey, pieces: 2),
        Row(Rod, window: "tool_0"), Row(BaitedRod, uses: 2), Row(Wheel), Row(FishKey, pieces: 2));

    const string OpenAtFirst = "0 1 2 3 4 6 7";

    Anim aniOpen0, aniOpen1; ClickButton butOpen0; NextButton nextButton;
    public SceneObject canvasCord;      // it holds the canvas over the rods
    ClickButton lamp, butMoth, bell, buoy; ClickButton[] hole; Anim aniLamp, aniMoth, aniBell, aniBuoy; Anim[] aniHole;

    protected override void Init()
    {
        Step(0, Play(aniOpen0), Show(nextButton), Hide(Goto[7]));
        Step(1, Play(aniOpen1), Hide(butOpen0), Show(Goto[5]));
        On(butOpen0, Sound("wood.creak"), Do(1));
        Answers(lamp, aniLamp, "lamp.flicker");
        Answers(butMoth, aniMoth, "flap");
        Answers(bell, aniBell, "bell");
        Answers(buoy, aniBuoy, "wood.knock");
        for (int i = 0; i < hole.Length; i++) Answers(hole[i], aniHole[i], "water.drop");
    }
}

sealed class Elmaq_10_0 : RoomPart      // the bunk: a plastic fish sleeps in it
{
    ClickButton[] GetMc; SceneObject[] mc;

    protected override void Init()
    {
        Pick(0, GetMc[0], mc[0], row: Painting, hint: 0);
        Pick(1, GetMc[1], mc[1], row: PlasticFish, hint: 1);
    }
}

sealed class Elmaq_10_1 : RoomPart      // the captain's table: the gum is wrapped in a comic
{
    ClickButton butGetItem, duck; SceneObject goItem; Anim ani0, aniDuck;

    protected override void Init()
    {
        Answers(duck, aniDuck, "wood.tap");
        Step(1, Hide(butGetItem, goItem), Play(ani0));
        On(butGetItem, Take(Gum, goItem), Do(1), Finish(0), Clue("Elmaq_10_GameInfo0"), Sound("paper.put"));
    }
}

sealed class Elmaq_10_2 : RoomPart      // the lockers: one takes a fish, one a key
{
    ClickButton butUseItem, butUseItem2, butGetItem, butGetItem2; SceneObject goItem, goItem2; Anim ani0, ani01, ani02;

    protected override void Init()
    {
        Step(0, Play(ani0, Sound("cupboard.open"), Play(ani01)), Disable(butUseItem), Show(butGetItem));
        Step(2, Sound("lock.open", .55), Sound("cupboard.open", 1), Play(ani02), Disable(butUseItem2), Show(butGetItem2));
        On(butUseItem, Needs(PlasticFish), Do(0), Finish(0));
        Pick(1, butGetItem, goItem, row: FishKey, hint: 1);
        On(butUseItem2, Needs(LockerKey), Do(2), Finish(2));
        Pick(12, butGetItem2, goItem2, row: Worm, hint: 3);
    }
}

sealed class Elmaq_10_3 : RoomPart      // the pictures: each hangs as high as its fish jumps
{
    // Over how many waves each fish jumps; the rods follow it, too. The third picture is the one that is found: it must not belong at the bottom.
    public static readonly int[] winIndexs = [2, 0, 1, 3];
    const int moveOffest = 140;         // from wave to wave
    static readonly int[] bottom = [0, 0, 0, 0];

    ClickButton butUseItem, butUseItem2, butGetItem; ClickButton[] butClickMoves; SceneObject[] tranMoves; SceneObject goItem; Anim ani0, ani02, aniSlip, aniWin, aniCord;

    protected override void Init()
    {
        var pictures = Dials(butClickMoves, positions: 4, winIndexs, sound: "Click", pull: Pull.Up, step: moveOffest, perDegree: 1, tick: moveOffest, look: Hang, winAfter: .5);
        Step(0, Play(ani0), Disable(butUseItem), Show(butUseItem2));
        Step(2, Play(ani02), Disable(butUseItem2));
        // They sink out of the way of the blind behind them. It rolls up from the niche with the key, and its roller lets go of the canvas over the rods.
        // When the key is taken, the blind comes down and they go back up.
        Step(3, Solved(pictures), Disable(butClickMoves), Show(butGetItem), Glide(bottom), After(.3, Sound("cloth"), Sound("clockwork"), Play(aniWin), Play(aniCord)));
        Step(1, Hide(butGetItem, goItem), Sound("cloth"), Rewind(aniWin, Glide(winIndexs)));
        On(butUseItem, Needs(Gum, Keeps(Painting, Refuse()), Refuse(), Sound("wood.slide", 1.5), Sound("wood.drop", 2.2), Replay(aniSlip)), Do(0), Finish(0));     // without gum nothing holds the painting
        On(butUseItem2, Needs(Painting), Do(2), Finish(1));
        Win(pictures, Clue("Elmaq_10_GameInfo1"), Do(3), Finish(2));
        On(butGetItem, Take(LockerKey, goItem), Do(1), Finish(3));
    }

    void Hang(int picture, float height) => tranMoves[picture].Position = tranMoves[picture].Home - new Vector2(0, height);

    Effect Glide(int[] waves) => Move(
        () => Tween.Start(tranMoves[0], .5, () =>
        {
            float[] from = [.. tranMoves.Select(picture => picture.Home.Y - picture.Position.Y)];
            return t => { for (int i = 0; i < waves.Length; i++) Hang(i, from[i] + (waves[i] * moveOffest - from[i]) * t); };
        }),
        () => { for (int i = 0; i < waves.Length; i++) Hang(i, waves[i] * moveOffest); });
}

sealed class Elmaq_10_4 : RoomPart      // the rods: as many parts out as the picture's fish jumps over waves
{
    static readonly int[] moveY = [0, 118, 106, 94];        // how far each part slides out of the one before it

    ClickButton butGetItem, butCanvas; ClickButton[] butClicks; SceneObject goItem, canvasCord; Anim aniWin, aniCanvas, aniTaut;

    protected override void Init()
    {
        var room = Other<Elmaq_10>();
        var rods = Wheels(butClicks, symbols: 4, Elmaq_10_3.winIndexs, clue: "Elmaq_10_GameInfo1", sound: "yek10_ShenSuo", winAfter: .1);
        Step(3, Solved(rods), Disable(butClicks), Sound("glass.slide"), Play(aniWin), Show(butGetItem));
        Step(5, Hide(canvasCord), Sound("cloth"), Play(aniCanvas, Hide(aniCanvas)));
        Answers(butCanvas, aniTaut, "wood.creak");       // its cord is taut: the blind behind the pictures holds it
        Shown(If(() => aniCanvas.Active && !room.canvasCord.Active, Do(5)));      // once it is let go, it slips off before the eyes of the first who comes near
        Win(rods, Do(3), Finish(0));
        Pick(1, butGetItem, goItem, row: Rod, hint: 1);
    }
}

sealed class Elmaq_10_5 : RoomPart      // the water under the hatch: the rod has bait for the wheel and for the star
{
    ClickButton butUseItem, pad; GetStarsButtonV2 star; SceneObject tranItem; Anim ani0, ani02, aniPad;

    protected override void Init()
    {
        Step(0, Sound("fishing"), Sound("water.splash", 1.9), Play(ani0, Hide(ani0), Fly(Wheel, tranItem)), Disable(butUseItem), Enable(star));
        On(butUseItem, Needs(BaitedRod), Record(Wheel), If(() => !star.CanShow, UseUp(BaitedRod)), Do(0), Finish(0));
        Answers(pad, aniPad, "water.drop");     // the star's place, until the wheel is out of the way
        Star(star, Keeps(BaitedRod), ani02, Hide(ani02), UseUp(BaitedRod));
    }
}

sealed class Elmaq_10_6 : RoomPart      // the bucket, the other half of the key in its lid
{
    ClickButton butGetItem; SceneObject goItem, goShow0, goHide0; Anim aniOpen0;

    protected override void Init()
    {
        Step(0, Sound("box.open"), Play(aniOpen0), Show(butGetItem, goShow0), Hide(goHide0, Goto[0]));
        Pick(1, butGetItem, goItem, row: OtherHalf, hint: 0);
    }
}

sealed class Elmaq_10_6_0 : RoomPart    // its lid: ducks swim round the chosen nest, each to the nest with its own feather
{
    static readonly int[] duckHomes = [1, 3, 4, 8, 10];
    static readonly int[] duckTurns = [2, 8, 3, 1, 3];

    ClickButton butUseItem; SceneObject goItemShow; Anim ani0; RotateGame_10 ducks;

    protected override void Init()
    {
        ducks = new(this, duckHomes, duckTurns);
        Step(0, Play(ani0, Show(goItemShow), Hide(ani0), Toast()), Disable(butUseItem), Ready(ducks));
        On(butUseItem, Needs(Wheel), Sound("yek01_FangZhi"), Do(0), Finish(0));
        Shown(If(() => Finished(0) && !Finished(1), Toast()));
        Host(ducks, Finish(1), Close(), Do<Elmaq_10_6>(0));
    }
}

sealed class Elmaq_10_7 : RoomPart      // the door to the deck
{
    ClickButton OpenBtn0, bell, buoy; Anim anim0, aniBell, aniBuoy;

    protected override void Init()
    {
        Step(0, Sound("lock.open", .75), Sound("morlo_mutougazhi", 1.7), Play(anim0, Close(), Do<Elmaq_10>(0)), Disable(OpenBtn0));
        Answers(bell, aniBell, "bell");
        Answers(buoy, aniBuoy, "wood.knock");
        On(OpenBtn0, Needs(FishKey), Do(0), Finish(0));
    }
}

sealed class Elmaq_10_tool_0 : RoomPart // the rod takes the worm
{
    ClickButton butUseItem; SceneObject tranItem; Anim ani0;

    protected override void Init() => Combine(butUseItem, ani0, tranItem, Rod, with: Worm, into: BaitedRod);
}
