// Level 36: a kitten is stuck in a tree, and the fire engine can't leave. A lever from under a hot pot frees the engine's shutter.
// The player connects the hoses, and the ladder reaches the kitten.

using static Dovra_36;

sealed class Dovra_36 : RoomPart            // the fire station
{
    public const int Ring = 0, Ladder = 1, AlarmKey = 2, Plates = 3, Gloves = 4, Battery = 5, Lever = 6, Token = 7;
    public static readonly ItemPiece OtherPlate = new(Plates, 2), OtherLadder = new(Ladder, 2), OtherRing = new(Ring, 2), OtherGlove = new(Gloves, 2);

    static readonly ToolItem[] Items = Table(
        Row(Ring, pieces: 2), Row(Ladder, pieces: 2), Row(AlarmKey), Row(Plates, pieces: 2), Row(Gloves, pieces: 2), Row(Battery), Row(Lever), Row(Token),
        Row(Plates, pieces: 2), Row(Ladder, pieces: 2), Row(Ring, pieces: 2), Row(Gloves, pieces: 2));

    Anim aniOpen8, aniOpen9; NextButton nextButton;

    protected override void Init()
    {
        Solved(17, Goto[8], Sound("gate.open"), Play(aniOpen8, Show(Goto[9])));
        Solved(18, Goto[9],
            Sound("engine.start"), Sound("gate.open", .8), Sound("ladder", 2), Sound("cat.sweet", 3.5), Sound("whoosh", 4.3), Sound("dog.bark", 4.6),
            Play(aniOpen9, Show(nextButton)));
    }
}

sealed class Dovra_36_0 : RoomPart          // four lockers, each for a certain helmet
{
    static readonly int[] helmetPlaces = [1, 2, 3, 0];      // the locker of each helmet: 0 ears, 1 horn, 2 feather, 3 flat

    ClickButton[] butMoveS, GetMc; SceneObject[] mc; Anim aniOpens;

    protected override void Init()
    {
        Win(0, Swap(butMoveS, [0, 1, 2, 3], helmetPlaces, clue: "Dovra_36_GameInfo0", sound: "yek36_Move", seconds: 1),
            Hide(butMoveS), Sound("lock.open"), Sound("cupboard.open", .5, .9), Play(aniOpens, Show(GetMc)));
        Pick(1, GetMc[0], mc[0], AlarmKey);
        Pick(2, GetMc[1], mc[1], Ring);
        Pick(3, GetMc[2], mc[2], Plates);
        Pick(4, GetMc[3], mc[3], Gloves);
    }
}

sealed class Dovra_36_1 : RoomPart          // the crew in their helmets; the badge of an old coat is the star
{
    GetStarsButtonV2 star; Anim ani0;

    protected override void Init()
    {
        Shown(Clue("Dovra_36_GameInfo0"));
        Star(star, Sound("cloth"), ani0);
    }
}

sealed class Dovra_36_2 : RoomPart          // the alarm box, with the last call still inside
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Use(0, OpenBtn0, AlarmKey,
            Clue("Dovra_36_GameInfo2"), Sound("unlock", .5), Sound("box.open", 1), Sound("printer.step", 1.8, 2.1, 2.4, 2.7), Play(anim0, Show(GetMc0)));
        Pick(1, GetMc0, mc0, Ladder);
    }
}

sealed class Dovra_36_3 : RoomPart          // a television without a battery; it shows the last rescue backwards
{
    ClickButton OpenBtn0; SceneObject aniOpenShow; Anim anim0;

    protected override void Init() =>
        Use(0, OpenBtn0, Battery, Clue("Dovra_36_GameInfo1"), Sound("lock.click", .6), Sound("tv.switch", 1), Play(anim0, Show(aniOpenShow)));
}

sealed class Dovra_36_4 : RoomPart          // the capsule machine
{
    ClickButton butGetItem, butUseItem, butGetItem1, butGetItem2; SceneObject goItem, goItem1, goItem2; Anim ani0, aniGameOpen;

    protected override void Init()
    {
        Use(0, butUseItem, Token, Sound("coin.in", .4), Sound("gears", .9), Play(ani0, Show(Goto[0])));
        Pick(1, butGetItem, goItem, OtherLadder);
        Solved(2, Goto[0], Sound("ball.roll"), Sound("box.open", 1.2), Play(aniGameOpen, Show(goItem1, goItem2, butGetItem1, butGetItem2)));
        Pick(3, butGetItem1, goItem1, Battery);
        Pick(4, butGetItem2, goItem2, OtherPlate);
    }
}

sealed class Dovra_36_4_0 : RoomPart        // the drum of the capsule machine
{
    // The cell of each capsule, helmets first. Each tube has three cells, and the lower row comes first.
    static readonly int[] firstCapsules = [1, 2, 3, 0, 4, 5, 9, 10, 11, 12];

    GameRotateTong36 gameRotateTong36;

    protected override void Init()
    {
        gameRotateTong36 = new(this, firstCapsules) { Solution = [3, 0, 3, 0, 3, 0, 3, 3, 0, 3, 0] };
        Host(gameRotateTong36);
    }
}

sealed class Dovra_36_5 : RoomPart          // the stove: a token on the edge, a lever under the hot pot
{
    ClickButton OpenBtn0, GetMc0, butGetItem; SceneObject mc0, goItem; Anim anim0, aniHot;

    protected override void Init()
    {
        Use(0, OpenBtn0, Gloves, Sound("cloth", .3), Sound("clay.put", 1.9), Play(anim0, Show(GetMc0))).Else(Sound("sizzle"), Replay(aniHot));
        Pick(1, GetMc0, mc0, Lever);
        Pick(2, butGetItem, goItem, Token);
    }
}

sealed class Dovra_36_6 : RoomPart          // a shelf that is too high without a ladder
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Use(0, OpenBtn0, Ladder, Sound("ladder", .2), Sound("cloth", 1.3), Play(anim0, Show(GetMc0)));
        Pick(1, GetMc0, mc0, OtherGlove);
    }
}

sealed class Dovra_36_7 : RoomPart          // the rescue in four pictures, two of them missing
{
    static readonly int[] platePlaces = [2, 3, 1, 0];       // the place of each picture; the film shows: 0 the engine drives, 1 the ladder, 2 safe, 3 up again
    static readonly int[] missingPlates = [1, 2];

    ClickButton butUseItem, butGetItem; ClickButton[] butMoveS; SceneObject goItem; Anim ani0, aniOpen;

    protected override void Init()
    {
        Use(0, butUseItem, Plates, Sound("wood.tap", .8, 1.2), Play(ani0, Hide(ani0), Show([.. missingPlates.Select(plate => butMoveS[plate])])));
        Win(1, Swap(butMoveS, [0, 1, 2, 3], platePlaces, clue: "Dovra_36_GameInfo1", sound: "wood.slide", seconds: 1),
            Hide(butMoveS), Sound("wood.slide", .3), Play(aniOpen, Show(butGetItem)));
        Pick(2, butGetItem, goItem, OtherRing);
    }
}

sealed class Dovra_36_8 : RoomPart          // the shutter of the fire engine: a lever releases its four wheels
{
    static readonly int[] callSigns = [2, 5, 1, 4];         // 0 house, 1 tree, 2 moon, 3 fish, 4 kitten, 5 lamp

    ClickButton butUseItem; ClickButton[] clickPassword; Anim ani0;

    protected override void Init()
    {
        Use(0, butUseItem, Lever, Sound("lock.click", .5), Sound("gears", .9), Play(ani0));
        Win(1, Wheels(clickPassword, callSigns, clue: "Dovra_36_GameInfo2", sound: "yek36_AnNiuShiTou").Quiet());
    }
}

sealed class Dovra_36_9 : RoomPart          // the hoses behind the shutter
{
    // Cells of the board, in rows of seven.
    static readonly int[] blocked = [8, 12, 24];
    static readonly int[] taps = [22, 2, 0, 28, 4, 17];         // two for each hose

    ClickButton butUseItem; ClickButton[] ends; SceneObject[] hoses; Anim ani0; GameSnake36 gameSnake36;

    protected override void Init()
    {
        gameSnake36 = new(this, columns: 7, rows: 5, blocked, [[15, 22, 21, 28, 29], [4, 5, 6, 13, 20], [31, 30, 23, 16, 9, 2]], taps);
        Use(0, butUseItem, Ring,
            Sound("clay.put", .7), Sound("gears", 1.1), Sound("whoosh", 1.8), Play(ani0, Hide(ani0), Show(hoses), Show(ends), Ready(gameSnake36)));
        Host(gameSnake36);
    }
}
