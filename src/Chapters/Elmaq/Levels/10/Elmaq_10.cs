// Level 10: a comic shows how high the fish jump, and pictures and rods must match it. A golden rod brings up the wheel that the ducks on the bucket need.

using System.Numerics;
using static Elmaq_10;

sealed class Elmaq_10 : RoomPart
{
    public const int Painting = 0, PlasticFish = 1, Gum = 2, LockerKey = 3, Worm = 4, FishKey = 5, Rod = 6, BaitedRod = 7, Wheel = 8;
    public static readonly ItemPiece OtherHalf = new(FishKey, 2);

    static readonly ToolItem[] Items = Table(
        Row(Painting), Row(PlasticFish), Row(Gum), Row(LockerKey), Row(Worm), Row(FishKey, pieces: 2),
        Row(Rod, window: "tool_0"), Row(BaitedRod, uses: 2), Row(Wheel), Row(FishKey, pieces: 2));

    Anim aniOpen0, aniOpen1; ClickButton butOpen0; NextButton nextButton;
    public SceneObject canvasCord;      // holds the canvas over the rods

    protected override void Init()
    {
        Loop("rain.loop", volume: .45);
        Solved(0, Goto[7], Sound("morlo_mutougazhi"), Play(aniOpen0), Show(nextButton));
        Press(1, butOpen0, Sound("wood.creak"), Play(aniOpen1), Show(Goto[5]));
    }
}

sealed class Elmaq_10_0() : _Template_PickupItems([Painting, PlasticFish]);      // the bunk, with a plastic fish asleep in it

sealed class Elmaq_10_1 : RoomPart      // the captain's table, with gum wrapped in a comic
{
    ClickButton butGetItem; SceneObject goItem; Anim ani0;

    protected override void Init() => Pick(1, butGetItem, goItem, Gum, Play(ani0), Clue("Elmaq_10_GameInfo0"), Sound("paper.put"));
}

sealed class Elmaq_10_2 : RoomPart      // the lockers: one opens with a fish, one with a key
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

sealed class Elmaq_10_3 : RoomPart      // the pictures: each must hang as high as its fish jumps
{
    // How many waves each fish jumps over. The rods use these numbers, too. The player has to find the third picture, so it must not belong at the bottom.
    public static readonly int[] winIndexs = [2, 0, 1, 3];
    const int moveOffest = 140;         // the distance between two waves
    static readonly int[] bottom = [0, 0, 0, 0];

    ClickButton butUseItem, butUseItem2, butGetItem; ClickButton[] butClickMoves, rails; SceneObject[] tranMoves;
    SceneObject goItem; Anim ani0, ani02, aniSlip, aniWin, aniCord;

    protected override void Init()
    {
        Use(0, butUseItem, Gum, Play(ani0), Show(butUseItem2))
            .Else(If(() => InHand(Painting), Sound("wood.slide", 1.5), Sound("wood.drop", 2.2), Replay(aniSlip)));     // without gum the picture slips off
        Use(2, butUseItem2, Painting, Play(ani02), Enable(rails[2]));
        // When the pictures hang right, they sink, and the blind behind them rolls up.
        // This opens the niche with the key, and loosens the cord of the canvas over the rods.
        // When the player takes the key, the blind comes down and the pictures go back up.
        var pictures = Sliders(butClickMoves, positions: 4, winIndexs, sound: "Click").Rise(moveOffest).Along(rails).Look(Hang).Quiet();
        Win(3, pictures,
            Clue("Elmaq_10_GameInfo1"), Disable(butClickMoves), Disable(rails), Show(butGetItem), Glide(bottom),
            After(.3, Sound("cloth"), Sound("clockwork"), Play(aniWin), Play(aniCord)));
        Pick(1, butGetItem, goItem, LockerKey, Sound("cloth"), Meanwhile(Rewind(aniWin, Glide(winIndexs))));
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

sealed class Elmaq_10_4 : RoomPart      // the rods: each needs as many parts out as its fish jumps over waves
{
    static readonly int[] moveY = [0, 118, 106, 94];        // how far each part slides out of the previous one
    static readonly int[] fishOfRod = [2, 3, 1, 0];         // the fish whose shadow is on each reel; the rods aren't in the order of the pictures

    ClickButton butGetItem, butCanvas; ClickButton[] butClicks; SceneObject goItem, canvasCord; Anim aniWin, aniCanvas, aniTaut;

    protected override void Init()
    {
        var room = Other<Elmaq_10>();
        Step(5, Hide(canvasCord), Sound("cloth"), Meanwhile(Play(aniCanvas, Hide(aniCanvas))));
        Answers(butCanvas, aniTaut, "wood.creak");       // the canvas can't be pulled off: the blind behind the pictures holds its cord taut
        Shown(If(() => aniCanvas.Visible && !room.canvasCord.Visible, Do(5)));    // once its cord is loose, the canvas slips off when the player comes near
        Win(3, Wheels(butClicks, [.. fishOfRod.Select(fish => Elmaq_10_3.winIndexs[fish])], clue: "Elmaq_10_GameInfo1", sound: "yek10_ShenSuo").Quiet(),
            Disable(butClicks), Sound("glass.slide"), Play(aniWin), Show(butGetItem));
        Pick(1, butGetItem, goItem, Rod);
    }
}

sealed class Elmaq_10_5 : RoomPart      // the water under the hatch: the rod brings up the wheel, then the star
{
    ClickButton butUseItem; GetStarsButtonV2 star; SceneObject tranItem; Anim ani0, ani02;

    protected override void Init()
    {
        Use(0, butUseItem, BaitedRod,
            If(() => !star.CanShow, UseUp(BaitedRod)), Sound("fishing"), Sound("water.splash", 1.9),
            Play(ani0, Hide(ani0), Take(Wheel, tranItem)), Enable(star));
        Star(star, Keeps(BaitedRod), ani02, Hide(ani02), UseUp(BaitedRod));
    }
}

sealed class Elmaq_10_6 : RoomPart      // the bucket, with the other half of the key in its lid
{
    ClickButton butGetItem; SceneObject goItem, goShow0, goHide0; Anim aniOpen0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("box.open"), Play(aniOpen0), Show(butGetItem, goShow0), Hide(goHide0));
        Pick(1, butGetItem, goItem, OtherHalf);
    }
}

sealed class Elmaq_10_6_0 : RoomPart    // the lid of the bucket: ducks swim around the chosen nest, and each belongs in the nest with its own feather
{
    static readonly int[] duckHomes = [1, 3, 4, 8, 10];
    static readonly int[] duckTurns = [2, 8, 3, 1, 3];

    ClickButton butUseItem; SceneObject goItemShow; Anim ani0; RotateGame_10 rotateGame_10;

    protected override void Init()
    {
        rotateGame_10 = new(this, duckHomes, duckTurns) { MovesBeforeReady = true, Faces = -1 };
        Use(0, butUseItem, Wheel, Sound("yek01_FangZhi"), Play(ani0, Show(goItemShow), Hide(ani0)), Ready(rotateGame_10));
        Host(rotateGame_10);
    }
}

sealed class Elmaq_10_7 : RoomPart      // the door to the deck
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init() => Use(0, OpenBtn0, FishKey, Sound("lock.open", .75), Play(anim0));
}

sealed class Elmaq_10_tool_0 : RoomPart // the rod, which needs the worm
{
    ClickButton butUseItem; SceneObject tranItem; Anim ani0;

    protected override void Init() => Combine(butUseItem, ani0, tranItem, Rod, with: Worm, into: BaitedRod);
}
