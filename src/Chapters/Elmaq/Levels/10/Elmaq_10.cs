// Level 10: fish jump over waves, pictures and rods follow them, and a golden rod brings up the wheel that the ducks on the bucket wait for.

using System.Numerics;
using static Elmaq_10;

sealed class Elmaq_10 : RoomPart
{
    public const int Painting = 0, PlasticFish = 1, Gum = 2, LockerKey = 3, Worm = 4, FishKey = 5, Rod = 6, BaitedRod = 7, Wheel = 8, OtherHalf = 9;

    static readonly ToolItem[] Items = Table(
        Row(Painting), Row(PlasticFish), Row(Gum), Row(LockerKey), Row(Worm), Row(FishKey, pieces: 2),
        Row(Rod, window: "tool_0"), Row(BaitedRod, uses: 2), Row(Wheel), Row(FishKey, pieces: 2));

    Anim aniOpen0, aniOpen1; ClickButton butOpen0; NextButton nextButton;
    public SceneObject canvasCord;      // it holds the canvas over the rods

    protected override void Init()
    {
        Loop("rain.loop", volume: .45);
        Solved(0, Goto[7], Play(aniOpen0), Show(nextButton));
        Press(1, butOpen0, Sound("wood.creak"), Play(aniOpen1), Show(Goto[5]));
    }
}

sealed class Elmaq_10_0() : _Template_PickupItems([Painting, PlasticFish]);      // the bunk: a plastic fish sleeps in it

sealed class Elmaq_10_1 : RoomPart      // the captain's table: the gum is wrapped in a comic
{
    ClickButton butGetItem; SceneObject goItem; Anim ani0;

    protected override void Init() => Pick(1, butGetItem, goItem, Gum, Play(ani0), Clue("Elmaq_10_GameInfo0"), Sound("paper.put"));
}

sealed class Elmaq_10_2 : RoomPart      // the lockers: one takes a fish, one a key
{
    ClickButton butUseItem, butUseItem2, butGetItem, butGetItem2; SceneObject goItem, goItem2; Anim ani0, ani01, ani02;

    protected override void Init()
    {
        Use(0, butUseItem, PlasticFish, Play(ani0, Sound("cupboard.open"), Play(ani01)), Show(butGetItem));
        Pick(1, butGetItem, goItem, FishKey);
        Use(2, butUseItem2, LockerKey, Sound("lock.open", .55), Sound("cupboard.open", 1), Play(ani02), Show(butGetItem2));
        Pick(12, butGetItem2, goItem2, Worm);
    }
}

sealed class Elmaq_10_3 : RoomPart      // the pictures: each hangs as high as its fish jumps
{
    // Over how many waves each fish jumps; the rods follow it, too. The third picture is the one that is found: it must not belong at the bottom.
    public static readonly int[] winIndexs = [2, 0, 1, 3];
    const int moveOffest = 140;         // from wave to wave
    static readonly int[] bottom = [0, 0, 0, 0];

    ClickButton butUseItem, butUseItem2, butGetItem; ClickButton[] butClickMoves, rails; SceneObject[] tranMoves; SceneObject goItem; Anim ani0, ani02, aniSlip, aniWin, aniCord;

    protected override void Init()
    {
        Use(0, butUseItem, Gum, Play(ani0), Show(butUseItem2))
            .Else(If(() => InHand(Painting), Sound("wood.slide", 1.5), Sound("wood.drop", 2.2), Replay(aniSlip)));     // without gum nothing holds it
        Use(2, butUseItem2, Painting, Play(ani02), Enable(rails[2]));
        // The pictures sink out of the way of the blind behind them. It rolls up from the niche with the key, and its roller lets go of the canvas over the rods.
        // When the key is taken, the blind comes down and they go back up.
        var pictures = Dials(butClickMoves, positions: 4, winIndexs, sound: "Click").Rise(moveOffest).Along(rails).Look(Hang).Quiet();
        Win(3, pictures, Clue("Elmaq_10_GameInfo1"), Disable(butClickMoves), Disable(rails), Show(butGetItem), Glide(bottom), After(.3, Sound("cloth"), Sound("clockwork"), Play(aniWin), Play(aniCord)));
        Pick(1, butGetItem, goItem, LockerKey, Sound("cloth"), Rewind(aniWin, Glide(winIndexs)));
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
    static readonly int[] fishOfRod = [2, 3, 1, 0];         // whose shadow is on each reel: the rods stand in an order of their own

    ClickButton butGetItem, butCanvas; ClickButton[] butClicks; SceneObject goItem, canvasCord; Anim aniWin, aniCanvas, aniTaut;

    protected override void Init()
    {
        var room = Other<Elmaq_10>();
        Step(5, Hide(canvasCord), Sound("cloth"), Play(aniCanvas, Hide(aniCanvas)));
        Answers(butCanvas, aniTaut, "wood.creak");       // its cord is taut: the blind behind the pictures holds it
        Shown(If(() => aniCanvas.Active && !room.canvasCord.Active, Do(5)));      // once it is let go, it slips off before the eyes of the first who comes near
        Win(3, Wheels(butClicks, [.. fishOfRod.Select(fish => Elmaq_10_3.winIndexs[fish])], clue: "Elmaq_10_GameInfo1", sound: "yek10_ShenSuo").Quiet(),
            Disable(butClicks), Sound("glass.slide"), Play(aniWin), Show(butGetItem));
        Pick(1, butGetItem, goItem, Rod);
    }
}

sealed class Elmaq_10_5 : RoomPart      // the water under the hatch: the rod has bait for the wheel and for the star
{
    ClickButton butUseItem; GetStarsButtonV2 star; SceneObject tranItem; Anim ani0, ani02;

    protected override void Init()
    {
        Use(0, butUseItem, BaitedRod, If(() => !star.CanShow, UseUp(BaitedRod)), Sound("fishing"), Sound("water.splash", 1.9), Play(ani0, Hide(ani0), Take(Wheel, tranItem)), Enable(star));
        Star(star, Keeps(BaitedRod), ani02, Hide(ani02), UseUp(BaitedRod));
    }
}

sealed class Elmaq_10_6 : RoomPart      // the bucket, the other half of the key in its lid
{
    ClickButton butGetItem; SceneObject goItem, goShow0, goHide0; Anim aniOpen0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("box.open"), Play(aniOpen0), Show(butGetItem, goShow0), Hide(goHide0));
        Pick(1, butGetItem, goItem, OtherHalf);
    }
}

sealed class Elmaq_10_6_0 : RoomPart    // its lid: ducks swim round the chosen nest, each to the nest with its own feather
{
    static readonly int[] duckHomes = [1, 3, 4, 8, 10];
    static readonly int[] duckTurns = [2, 8, 3, 1, 3];

    ClickButton butUseItem; SceneObject goItemShow; Anim ani0; RotateGame_10 rotateGame_10;

    protected override void Init()
    {
        rotateGame_10 = new(this, duckHomes, duckTurns) { MovesBeforeReady = true };
        Use(0, butUseItem, Wheel, Sound("yek01_FangZhi"), Play(ani0, Show(goItemShow), Hide(ani0)), Ready(rotateGame_10));
        Host(rotateGame_10);
    }
}

sealed class Elmaq_10_7 : RoomPart      // the door to the deck
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init() => Use(0, OpenBtn0, FishKey, Sound("lock.open", .75), Sound("morlo_mutougazhi", 1.7), Play(anim0));
}

sealed class Elmaq_10_tool_0 : RoomPart // the rod takes the worm
{
    ClickButton butUseItem; SceneObject tranItem; Anim ani0;

    protected override void Init() => Combine(butUseItem, ani0, tranItem, Rod, with: Worm, into: BaitedRod);
}
