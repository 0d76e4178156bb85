// Level 36: the accordion opens only when its band plays. The player gives two musicians, a singer and the bells what they lack.
// The clapper of the last bell is the key.

using static Ambrel_36;

sealed class Ambrel_36 : RoomPart           // a bandstand at night
{
    public const int Flute = 0, Fiddle = 1, HammerHead = 2, Stick = 3, Clapper = 4, Hammer = 5, Marble = 6, SleighBell = 7, Rose = 8;

    static readonly ToolItem[] Items = Table(
        Row(Flute), Row(Fiddle), Row(HammerHead, window: "tool_0"), Row(Stick), Row(Clapper), Row(Hammer),
        Row(Marble), Row(SleighBell, window: "tool_1"), Row(Rose));

    public const int FlutePlays = 1, FiddlePlays = 4;

    Anim guang, kaimen; NextButton next0;

    protected override void Init()
    {
        var flute = Loop("band.flute", volume: 0);
        var fiddle = Loop("band.fiddle", volume: 0);
        Step(FlutePlays, Volume(flute, .3, seconds: 1));
        Step(FiddlePlays, Volume(fiddle, .3, seconds: 1));
        Solved(7, Goto[5], Sound("accordion.breathes"), Sound("tavu_kaimen", .4), Meanwhile(Play(guang), Play(kaimen, Show(next0))));
    }
}

sealed class Ambrel_36_0 : RoomPart         // bear and fox, both without an instrument
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0, GetMc1; SceneObject mc0, mc1; Anim yueqi0, yueqi1, anim0, anim1, aniAir0, aniAir1;

    protected override void Init()
    {
        Use(0, OpenBtn0, Flute, Do<Ambrel_36>(FlutePlays), Sound("flute.tune", .6), Meanwhile(Play(yueqi0, Sound("door.short"), Play(anim0, Enable(GetMc0)))))
            .Else(Sound("hm"), Replay(aniAir0));
        Pick(1, GetMc0, mc0, HammerHead);
        Use(2, OpenBtn1, Fiddle,
            Do<Ambrel_36>(FiddlePlays), Sound("fiddle.tune", .6), Meanwhile(Play(yueqi1, Sound("door.short"), Play(anim1, Enable(GetMc1)))))
            .Else(Sound("hm"), Replay(aniAir1));
        Pick(3, GetMc1, mc1, Marble);
    }
}

sealed class Ambrel_36_1 : RoomPart         // the programme
{
    public static readonly int[] concert = [2, 1, 7, 5];    // flute, guitar, bell, harp

    Anim aniSheet;

    protected override void Init()
    {
        Shown(Clue("Ambrel_36_GameInfo0"));
        Unveil(0, aniSheet, "page");
    }
}

sealed class Ambrel_36_2 : RoomPart         // the big drum, with a flute in its cords
{
    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim0, anim1;

    protected override void Init()
    {
        Pick(0, GetMc0, mc0, Flute);
        Press(1, OpenBtn0, Sound("drum.boom"), Sound("sarn_openBoxSnd", .5), Play(anim0, Show(Goto[0])));
        Solved(2, Goto[0], Sound("wood.turn"), Play(anim1, Enable(GetMc1)));
        Pick(4, GetMc1, mc1, Rose);
    }
}

sealed class Ambrel_36_2_0 : RoomPart       // the disc in the drum, with the golden marble missing
{
    // Whether a path leads on to the right, and whether one leads down. There are five places in a row, and none in the corners.
    public static readonly int[] across = [0, 1, 1, 0, 1, 0, 1, 1, 0, 1, 1, 1, 1, 1, 1, 1, 0, 1, 0, 0];
    public static readonly int[] down = [0, 1, 0, 1, 0, 1, 1, 0, 1, 0, 1, 0, 0, 0, 0, 0, 1, 1, 1, 0];
    public static readonly int[] marbles = [21, 22, 9, 23];         // the golden one is the third
    public const int ring = 1;

    ClickButton OpenBtn0; SceneObject zhuzi, key0, key1, hollow; Anim aniLack; RotateCircleDiskGame game;

    protected override void Init()
    {
        game = new(this) { Asks = Asks.Once };
        Use(0, OpenBtn0, Marble, Sound("piece.put"), Hide(hollow), Show(zhuzi, key0, key1), Ready(game)).Else(Sound("wood.tap"), Replay(aniLack));
        Host(game);
    }
}

sealed class Ambrel_36_3 : RoomPart         // a wheel of eight instruments
{
    ClickButton Circle, GetMc0; SceneObject[] HighLightPicArr; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        var disc = new InstrumentDisc(this, Circle, HighLightPicArr, Ambrel_36_1.concert, "Ambrel_36_GameInfo0");
        Shown(Call(disc.Look));
        Win(0, disc.WinAfter(.8), Sound("sarn_openBoxSnd"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Fiddle);
    }
}

sealed class Ambrel_36_4 : RoomPart         // the singer, with a stick under her wing
{
    SceneObject qinba; Anim anim0;

    protected override void Init() => Solved(0, Goto[0], Sound("goose.sings", .3), Play(anim0, Take(Stick, qinba), Hide(qinba)));
}

sealed class Ambrel_36_4_0 : RoomPart       // her other wing: she won't sing without a rose
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() => Use(0, OpenBtn0, Rose, Sound("leaves"), Play(anim0)).Else(Sound("paper.put"), Replay(aniLack));
}

sealed class Ambrel_36_5 : RoomPart         // the lock on the accordion's strap
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Clapper, Sound("crown.so", .5), Sound("tavu_kaisuo", .9), Play(anim0)).Else(Sound("accordion.holds"), Replay(aniLack));
}

sealed class Ambrel_36_6 : RoomPart         // six bells and nothing to strike them with
{
    public static readonly int[] melody = [3, 0, 2, 4, 1, 5];

    ClickButton OpenBtn0, GetMc0; SceneObject chuizi, longzhu; Anim anim0, aniLack; BellsGame game;

    protected override void Init()
    {
        MusicRests();
        LoopRests("band.flute");
        LoopRests("band.fiddle");
        game = new(this, melody, "bandbell") { Asks = Asks.Once };
        Shown(Call(game.ShowMelody));
        Use(0, OpenBtn0, Hammer, Show(chuizi), Ready(game)).Else(Sound("wood.tap"), Replay(aniLack));
        Host(1, game, Hide(chuizi), Sound("sleighbell", .5), Play(anim0, Enable(GetMc0)));
        Pick(2, GetMc0, longzhu, SleighBell);
    }
}

sealed class Ambrel_36_tool_0 : RoomPart    // the head of the hammer, with a hole in it
{
    ClickButton OpenBtn0; SceneObject whole; Anim anim0;

    protected override void Init() => Combine(OpenBtn0, anim0, whole, HammerHead, with: Stick, into: Hammer);
}

sealed class Ambrel_36_tool_1 : RoomPart    // the sleigh bell, which opens like a nut
{
    ClickButton OpenBtn0, GetMc0; SceneObject yaoshi; Anim anim0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("sleighbell"), Sound("piece.snap", .4), Play(anim0, Show(GetMc0)));
        Pick(1, GetMc0, yaoshi, Clapper, UseUp(SleighBell), After(.4, Close()));
    }
}
