// Level 49: a new soap has made the court invisible.
// A painted portrait, a pattern and a clock lead to the powder puff, and one puff gives the emperor his face back.

using static Cedrin_49;

sealed class Cedrin_49 : RoomPart               // the wall with the door in the emperor's dressing room: he stands in front of it, nothing but clothes
{
    public const int Key = 0, Button = 1, Drums = 2, Puff = 4, Card = 5;
    public static readonly ItemPiece OtherDrum = new(Drums, 2);

    static readonly ToolItem[] Items = Table(
        Row(Key, uses: 4), Row(Button), Row(Drums, pieces: 2), Row(Drums, pieces: 2), Row(Puff), Row(Card, info: "item5Show"));

    // The paint on crown, ruff, coat, sash, gloves, breeches and shoes: 0 cherry, 1 sun, 2 leaf, 3 drop, 4 grapes, 5 acorn.
    public static readonly int[] paints = [1, 3, 0, 4, 2, 3, 5];

    public static readonly int[] safeCode = [8, 5, 1, 6];               // written in white on crown, ruff, glove, shoe
    public static readonly int[] pageCode = [6, 2];
    public static readonly PerPlayer walkHour = new([2, 0, 1, 3, 4], count: 1);     // of the first walk. The others follow every two and a half hours

    // The places of the cloths in the pattern, from its lower left corner, and then that of the brass plate.
    public static readonly int[] clothX = [10, 8, 8, 10, 0, 12, 6, 0, 4, 0, 4, 0, 1, 14, 0, 4, 4];
    public static readonly int[] clothY = [8, 8, 4, 12, 0, 0, 0, 13, 12, 4, 4, 10, 0, 2, 8, 8, 10];

    // Their places at the start, beside the pattern.
    public static readonly int[] trayX = [91, 71, 252, 91, 221, 1051, 991, 1206, 1157, 1151, 1116, 316, 241, 1230, 971, 191, 196];
    public static readonly int[] trayY = [151, 399, 111, 301, 301, 331, 151, 224, 111, 331, 214, 316, 206, 331, 484, 399, 536];

    ClickButton GetMc0; SceneObject Mc0; Anim animator; NextButton next;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Card, Clue("Cedrin_49_GameInfo3"));
        Solved(1, Goto[1], Sound("steps"), Sound("door.big", 1.4), Meanwhile(Play(animator, Show(next))));
    }
}

sealed class Cedrin_49_0 : RoomPart             // the tin page, who knows when the emperor goes for a walk
{
    ClickButton open; ClickButton[] clickPassword; Anim aniWake, aniTell;

    protected override void Init()
    {
        var (works, walks) = (Loop("tnf_xuehua", 0), Loop("tnf_dianshiyingxiao", 0));
        Press(0, open, Sound("clockwork"), Volume(works, .35, seconds: 1), Play(aniWake));
        Win(1, Wheels(clickPassword, pageCode, sound: "lock.wheel").Reach(_ => Did(0) ? [] : [open]),
            Clue("Cedrin_49_GameInfo4"), Volume(works, 0, seconds: 1), Volume(walks, .5, seconds: 1), Sound("wood.drop", .9, 1.8, 2.7),
            Meanwhile(Play(aniTell)));
    }
}

sealed class Cedrin_49_1 : RoomPart             // the emperor, who is ashamed
{
    ClickButton OpenBtn0; Anim anim0, aniShy;

    protected override void Init() =>
        Use(0, OpenBtn0, Puff, Sound("fan.blow", .3), Sound("emperor.sneeze", 1.6), Sound("laugh.man", 2.5), Play(anim0)).Else(Sound("sigh"), Replay(aniShy));
}

sealed class Cedrin_49_Room490 : RoomPart       // four hat boxes, and an apple that somebody invisible eats
{
    ClickButton[] clikc; ClickButton clikcApple, GetMc0; SceneObject Mc0; GetStarsButtonV2 stars; Anim[] animator, animatorApple, aniLack; Anim achievement, gameWinPaly;

    protected override void Init()
    {
        for (int i = 0; i < clikc.Length; i++)
            Use(i, clikc[i], Key,
                Sound("lock.open"), Sound("box.open", .4),
                Play(animator[i], If(() => Did(0, 1, 2, 3) && !StarIsTaken(), Sound("appear"), Meanwhile(Play(achievement)), Enable(stars))))
                .Else(Refuse(), Sound("lock.click"), Replay(aniLack[i]));
        Unsaved([clikcApple, .. animatorApple]);        // a fresh apple when the player returns to the level
        On(clikcApple, Sound("crunch", .4), If(() => animatorApple[0].Time == 0, Play(animatorApple[0])).Else(Disable(clikcApple), Play(animatorApple[1])));
        Solved(10, Goto[1], Sound("drawer.open"), Play(gameWinPaly, Enable(GetMc0)));
        Pick(11, GetMc0, Mc0, Puff);
    }
}

sealed class Cedrin_49_Room490_0 : RoomPart     // the emperor's portrait, with digits written in wax
{
    ClickButton peg; SceneObject pegged; Anim aniWax, aniPeg; DrawingBoard game;

    protected override void Init()
    {
        game = new(this, paints) { Asks = Asks.Never };
        Host(0, game, UseUp(Card), Hide(peg), Show(pegged), Clue("Cedrin_49_GameInfo1"), Sound("shine"), Play(aniWax));
        Use(1, peg, Card, Sound("paper.put"), Show(pegged)).Else(Sound("wood.tap"), Replay(aniPeg));
    }
}

sealed class Cedrin_49_Room490_1 : RoomPart     // the costume machine
{
    ClickButton openBtn0; SceneObject coming; SceneObject[] MoveRotationGame; Anim aniPut, aniAxles; RouletteExchangeGame game;

    protected override void Init()
    {
        game = new(this) { MovesBeforeReady = true };
        Use(0, openBtn0, Drums, Sound("wood.drop", .5, .9), Play(aniPut, Hide(aniPut), Show(MoveRotationGame), Show(coming), Ready(game)))
            .Else(Sound("iron.knock"), Replay(aniAxles));
        Host(1, game);
    }
}

sealed class Cedrin_49_Room491 : RoomPart       // the throne, where somebody invisible sits down
{
    ClickButton chair; Anim aniSink, aniCross, aniMove;
    int sat;                                    // how often he has sat down. He gets up again once before he is comfortable

    protected override void Init()
    {
        On(chair, Call(() => sat++), If(() => !Did(1) && sat <= 2, Do(0)).Else(If(() => !Did(1), Do(1)).Else(If(() => !Did(2), Do(2)).Else(Sound("mumble")))));
        Step(0, Sound("cloth"), Play(aniSink));
        Step(1, Sound("hm"), Play(aniCross));
        Step(2, Sound("steps"), Play(aniMove));
    }
}

sealed class Cedrin_49_Room491_0 : RoomPart     // the tall clock, with a drum behind its door
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("clock.strike"), Sound("cupboard.open", .8), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Drums);
    }
}

sealed class Cedrin_49_Room491_0_0 : RoomPart   // the clock's face: the long hand moves the short one along, and each has a cog
{
    const int PerHour = 12;                     // positions of the long hand in an hour
    static readonly PerPlayer nextWalk = new([9 * PerHour + 6], () => [(walkHour + 7) * PerHour + 6]);

    ClickButton minuteHand, game0, game1; SceneObject hourHand;     // game0 the hour's cog, game1 the minutes'

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Cedrin_49_GameInfo4"), Clue("Cedrin_49_GameInfo0")));
        Win(1, ClockDial(minuteHand, hourHand, positions: 12 * PerHour, nextWalk, clue: "Cedrin_49_GameInfo0", sound: "sarn_chilun0")
            .Cog(game0, PerHour).Cog(game1, 1).Near(1).Quiet());
    }
}

sealed class Cedrin_49_Room491_1 : RoomPart     // the cutting table, with a chest below the pattern
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0, cloths; Anim anim0, aniDone, aniHollow; HappyTangramGame game;

    protected override void Init()
    {
        game = new(this, clothX, clothY);
        Host(0, game, Sound("shine"), Play(aniDone, Hide(cloths), Enable(OpenBtn0)));
        Use(1, OpenBtn0, Button, Sound("button"), Sound("sarn_openBoxSnd", .7), Clue("Cedrin_49_GameInfo2"), Play(anim0, Enable(GetMc0)))
            .Else(Sound("wood.tap"), Replay(aniHollow));
        Pick(2, GetMc0, mc0, OtherDrum);
    }
}

sealed class Cedrin_49_Room492 : RoomPart       // the wardrobe, with the key of the hat boxes behind its middle door
{
    ClickButton[] clickcButt; ClickButton GetMc0; SceneObject Mc0; Anim[] animator;

    protected override void Init()
    {
        Unsaved(clickcButt[0], animator[0]);    // when the player returns to the level, only the door that hid something is still open
        On(clickcButt[0], Sound("cupboard.open"), Disable(clickcButt[0]), Meanwhile(Play(animator[0])));
        Press(1, clickcButt[1], Sound("cupboard.open"), Play(animator[1], Enable(GetMc0)));
        On(clickcButt[2], Sound("tnf_yizhiyidong"), Toggle(animator[2]));
        Pick(0, GetMc0, Mc0, Key);
        Solved(4, Goto[0]);             // the safe is empty
    }
}

sealed class Cedrin_49_Room492_0 : RoomPart     // the little safe, with a large button inside
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("safe.open"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Button, Done(stays: true));
    }
}

sealed class Cedrin_49_Room492_0_0 : RoomPart   // the four wheels of the safe
{
    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, safeCode, clue: "Cedrin_49_GameInfo1", sound: "lock.wheel").MayBeGuessed());
}
