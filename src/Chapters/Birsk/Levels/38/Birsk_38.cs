// Level 38: five winds live in five porcelain bottles. In the order shown by a kite's tail, they blow out the handle of the window, and all kites rise.

using static Birsk_38;

sealed class Birsk_38 : RoomPart            // the corner room of the woman who keeps the wind
{
    public const int Handle = 0, Key = 2, Bottle = 3, Candle = 6, Paper = 7;
    public static readonly ItemPiece SecondBottle = new(Bottle, 2), ThirdBottle = new(Bottle, 3);

    static readonly ToolItem[] Items = Table(
        Row(Handle), Row(1, given: 0), Row(Key), Row(Bottle, pieces: 3), Row(Bottle, pieces: 3), Row(Bottle, pieces: 3), Row(Candle), Row(Paper));

    NextButton next0; Anim men_kai;

    protected override void Init() => Solved(8, Goto[6], Sound("sarn_chuanghu"), Sound("wind", .6), Meanwhile(Play(men_kai, Show(next0))));
}

sealed class Birsk_38_0 : RoomPart          // the sill, with a thin paper under a bottle
{
    public static readonly int[] tail = [2, 4, 1, 0, 3];       // the place of each picture on the kite's tail: petal, fan, leaf, snowflake, moon

    ClickButton OpenBtn0, GetMc0, getMc99; ClickButton[] bottles; SceneObject mc0, mc99; Anim anim0, aniLack;

    protected override void Init()
    {
        Pick(20, getMc99, mc99, Paper);
        Use(0, OpenBtn0, Bottle, Sound("clay.put"), Show(bottles[0], bottles[1], bottles[2])).Else(Sound("sigh"), Replay(aniLack));
        Win(2, Swap(bottles, [0, 1, 2, 3, 4], tail, clue: "Birsk_38_GameInfo0", sound: "clay.slide", seconds: .8),
            Sound("bottles.hum"), Sound("box.open", 1.8), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Handle);
    }
}

sealed class Birsk_38_1() : _Template_PickupItem(Candle) { GetStarsButtonV2 star; }      // the tea table

sealed class Birsk_38_2 : RoomPart          // a sky of black paper
{
    public static readonly int[] holeX = [
        82, 17, 147, -48, 82, 212, 17, 147, 82, -16, -113, -208, -303, -398, -458,
        -342, -142, -237, 225, -438, 218, -310, -206, -415, -194, -58, -338, 160, -93];
    public static readonly int[] holeY = [
        -215, -140, -140, -65, -65, -65, 50, 50, 165, 205, 160, 205, 160, 205, 125,
        -62, -132, -46, 128, -216, -215, 35, -217, 28, 61, -220, -177, 235, 32];

    TwinklingStarsGame game; ClickButton openBtn0, openBtn1, getMc0; ClickButton[] btns; SceneObject mc0; Anim anim0, aniPut, aniPaper, aniNoCandle, aniNoPaper;

    protected override void Init()
    {
        game = new(this, holeX.Length, Paper, lay: () => Run([UseUp(Paper), Do(3)])) { Asks = Asks.Never };
        Use(0, openBtn0, Candle, Sound("candle.put"), Play(aniPut), Ready(game)).Else(Sound("wood.tap"), Replay(aniNoCandle));
        Use(3, openBtn1, Paper, Sound("paper.put"), Play(aniPaper), Set(game.UseTips)).Else(Sound("paper.put"), Replay(aniNoPaper));
        foreach (var hole in btns) On(hole, If(() => !Did(0), Sound("paper.put"), Replay(aniNoCandle)));
        Host(1, game, Sound("cupboard.open", .8), Play(anim0, Enable(getMc0)));
        Pick(2, getMc0, mc0, Bottle);
    }
}

sealed class Birsk_38_3 : RoomPart          // the long drawer
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("moveChouTiWoodShort"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Key);
    }
}

sealed class Birsk_38_4 : RoomPart          // the corner cupboard
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("choutiStop"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, SecondBottle);
    }
}

sealed class Birsk_38_4_0 : RoomPart        // the cupboard's lock
{
    ClickButton OpenBtn0; Anim anim0, aniStuck;

    protected override void Init() => Use(0, OpenBtn0, Key, Sound("lock.open", .5), Play(anim0)).Else(Sound("door.stuck"), Replay(aniStuck));
}

sealed class Birsk_38_5 : RoomPart          // a kite, whose tail hangs over a bottle
{
    ClickButton GetMc0; SceneObject Mc0; Anim aniTail;

    protected override void Init()
    {
        Shown(Clue("Birsk_38_GameInfo0"));
        Unveil(1, aniTail, "cloth");
        Pick(0, GetMc0, Mc0, ThirdBottle);
    }
}

sealed class Birsk_38_6 : RoomPart          // the catch of the window
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Handle, Sound("piece.put", .5), Sound("lock.open", 1), Play(anim0)).Else(Sound("metal.drop"), Replay(aniLack));
}
