// Level 24: an old shadow has waited a hundred years for a game. One light after another lures the shy shadow out to watch.
// The player beats the old one and gets the disc that opens the round door.

using static Cedrin_24;
using static Cedrin_24_1;
using static Cedrin_24_5;

sealed class Cedrin_24 : RoomPart           // a pale wall in an empty castle, with two blinking eyes
{
    public const int Match = 0, Candle = 1, Coal = 2, Disc = 3, Twigs = 4;
    public static readonly ItemPiece DarkHalf = new(Disc, 2);

    static readonly ToolItem[] Items = Table(Row(Match), Row(Candle), Row(Coal), Row(Disc, pieces: 2), Row(Twigs), Row(Disc, pieces: 2));

    const int Patience = 4;                 // how often the player must tease the shy shadow before she drops the star
    const double SlipSeconds = .25;

    public static readonly int[] shapes = [2, 4, 0, 6];                                     // 0 goose, 1 jug, 2 hat, 3 cat, 4 bell, 5 boot, 6 fish
    public static readonly int[] hung = [3, 2, 0, 1];                                       // their order on the wall. Each frame has a cloth of its own
    public static readonly int[] slatesAtFirst = [5, 6, 3, 4, 2, 7, 8, 0, 1];               // the place of each piece of the moon
    public static readonly int[] platesAtFirst = [0, 1, 7, 8, 9, 10, 3, 4, 5, 11, 6, 2];    // the place of each plate with the two shadows at their table

    public const int LanternLit = 2, CurtainOpened = 4, HearthBlazes = 5;

    ClickButton eyes, button, old, giggle; GetStarsButtonV2 star; NextButton next; SceneObject[] move;
    Anim aniStar, aniOld, aniDrum, aniCaught, aniGiggle, aniCurtain, aniDoor;
    int teased;

    protected override void Init()
    {
        Music("tnf_24BGM");
        On(eyes, Sound("shadow.slips"), Call(Slip), If(() => teased >= Patience, Do(0)));
        Step(0, Hide(eyes), Clue("Cedrin_24_GameInfo2"), Sound("shadow.giggles"), Play(aniStar, If(() => !StarIsTaken(), Enable(star))));
        Step(LanternLit, Hide(Goto[3]), Show(Goto[4]));
        Step(CurtainOpened, Play(aniCurtain, Show(Goto[6])));
        Step(HearthBlazes, Hide(eyes), Sound("shadow.walks"), Play(aniOld, Show(button, old)));
        Press(6, button, Clue("Cedrin_24_GameInfo1"), Sound("tnf_guiyidong"), Sound("shadow.giggles", .8), Play(aniCaught, Show(giggle)));
        Solved(8, Goto[6], Sound("tnf_xuanwo"), Sound("shadow.giggles", 1.5), Meanwhile(Play(aniDoor, Show(next))));

        Answers(old, aniDrum, "shadow.drums");
        On(giggle, Sound("shadow.giggles"), Replay(aniGiggle), Call(() => teased++), If(() => teased >= Patience && !Did(0), Do(0)));
    }

    /// <summary>The shy shadow always slips away from the place where the player presses.</summary>
    void Slip()
    {
        teased++;
        var free = move.Where(spot => spot.Position != eyes.Position).ToArray();
        eyes.MoveTo(free[QVTool.Random.Range(0, free.Length)].Position, SlipSeconds);
    }
}

sealed class Cedrin_24_0 : RoomPart         // the hearth, with a coal in a little cage
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, anim1, aniLack, aniSoft;

    protected override void Init()
    {
        var flames = Loop("tnf_huoyan", 0);
        Use(0, OpenBtn0, Match, Sound("match"), Sound("fire.light", .7), Volume(flames, .5, seconds: 1.5), Play(anim0, Enable(GetMc0)))
            .Else(Sound("wood.tap"), Replay(aniLack));
        Pick(1, GetMc0, mc0, Coal);
        Use(2, OpenBtn0, Twigs, Sound("leaves"), Sound("fire.light", .7), Volume(flames, 1, seconds: 1), Play(anim1, Close(), Do<Cedrin_24>(HearthBlazes)))
            .Else(If(() => InHand(Candle), Sound("wax.melts"), Replay(aniSoft)).Else(Sound("wood.tap"), Replay(aniLack)));    // a candle only melts here
    }
}

sealed class Cedrin_24_1 : RoomPart         // the low panel: a match on its ledge, and plates that rise in candlelight
{
    public const int PlatesRose = 1, PlatesSorted = 2;

    ClickButton GetMc0; SceneObject Mc0;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Match);
        Step(PlatesRose, Show(Goto[0]));
        Step(PlatesSorted, Hide(Goto[0]));
    }
}

sealed class Cedrin_24_1_0 : RoomPart       // twelve plates with a picture of two people at a table
{
    TabletStoneExchangeClickGame game; Anim anim0;

    protected override void Init()
    {
        game = new(this, platesAtFirst);
        Host(0, game, Do<Cedrin_24_1>(PlatesSorted), Sound("shine"), Play(anim0, Open<Cedrin_24_5>(), Do<Cedrin_24_5>(BoardOpened)));
    }
}

sealed class Cedrin_24_2 : RoomPart         // four frames under cloths
{
    ClickButton[] open; Anim[] close;

    protected override void Init()
    {
        Unsaved(close);
        Loop("tnf_baibu", .4);              // a draught moves the cloths
        Shown(Clue("Cedrin_24_GameInfo0"));
        foreach (var (i, cloth) in open.Index()) On(cloth, Sound("cloth"), Toggle(close[i]));
    }
}

sealed class Cedrin_24_3 : RoomPart         // the dark lantern, with a spider and a place for a coal
{
    ClickButton OpenBtn0; Anim anim0, anim1;

    protected override void Init() =>
        Use(0, OpenBtn0, Coal, Sound("metal.drop", .8), Sound("lamp.on", 1.2), Do<Cedrin_24>(LanternLit), Play(anim0, Open<Cedrin_24_4>()))
            .Else(Refuse(), Sound("spider.down"), Replay(anim1));
}

sealed class Cedrin_24_4 : RoomPart         // inside the cupboard: a moon on nine slates, and a lock below
{
    ClickButton OpenBtn0, GetMc0, GetMc1, birds; SceneObject mc0, mc1; Anim anim0, anim1, anim2, aniLack;
    TemporaryMemorialTabletExchangeClickGame game;

    protected override void Init()
    {
        game = new(this, slatesAtFirst);
        Unsaved(game.candle);
        Hidden(Call(game.StartOver));
        On(birds, NotYet(), Sound("door.stuck"));       // the moon comes first
        Use(0, OpenBtn0, Candle,
            Clue("Cedrin_24_GameInfo2"), Sound("fire.light", .6), Sound("curtain", 1.5), Do<Cedrin_24>(CurtainOpened), Do<Cedrin_24_1>(PlatesRose),
            Play(anim2, Ready(game)))
            .Else(Sound("wood.tap"), Replay(aniLack));
        Host(1, game, Hide(game.bullet), Sound("cupboard.open"), Play(anim0, Enable(GetMc0), Show(Goto[0])));
        Pick(2, GetMc0, mc0, Disc);
        Solved(3, Goto[0], Sound("cupboard.open"), Play(anim1, Enable(GetMc1)));
        Pick(4, GetMc1, mc1, Twigs);
    }
}

sealed class Cedrin_24_4_0 : RoomPart       // the lock: four frames like those on the wall
{
    ClickButton[] clickPassword;

    protected override void Init() => Win(0, Wheels(clickPassword, shapes, clue: "Cedrin_24_GameInfo0", sound: "click"));
}

sealed class Cedrin_24_5 : RoomPart         // the game table, with a candle on top and half the disc in the drawer
{
    public const int BoardOpened = 3;

    ClickButton GetMc0, GetMc1; SceneObject Mc0, mc1; Anim anim0, anim1;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Candle);
        Pick(1, GetMc1, mc1, DarkHalf);
        Solved(2, Goto[0], Sound("drawer.open"), Play(anim1, Enable(GetMc1)));
        Step(BoardOpened, Sound("box.open"), Play(anim0, Show(Goto[0])));
    }
}

sealed class Cedrin_24_5_0 : RoomPart       // the board of the game table: flames against drops. The old shadow only plays while the shy one watches
{
    ClickButton openBtn0; Anim anim0, aniWaits; FlipChessGame game;

    protected override void Init()
    {
        game = new(this);
        Shown(If(() => CheckGameInfo("Cedrin_24_GameInfo1"), Hide(openBtn0), Ready(game), If(() => !Did(0), Finish(0, actions: 1))));
        On(openBtn0, CantDo(), Sound("shadow.drums"), Replay(aniWaits));
        Host(0, game, Finish(0), Sound("applause"), Play(anim0));
    }
}

sealed class Cedrin_24_6 : RoomPart         // the round door: light and dark turn like stirred milk
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Disc, Sound("stone.press", .8, 1.2), Sound("charge", 1.4), Play(anim0)).Else(Sound("stone.tap"), Replay(aniLack));
}
