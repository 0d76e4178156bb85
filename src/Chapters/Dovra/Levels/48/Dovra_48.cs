// Level 48: a dragon fills the screen of a very small cinema.
// With light in the projector and three reels, the film runs, the screen rolls up, and a dragonfly finds her street lamp.

using static Dovra_48;
using static Dovra_48_3;
using static Dovra_48_4;

sealed class Dovra_48 : RoomPart            // the hall with stage and screen
{
    public const int Cards = 5, Screwdriver = 5, Reels = 6, Corn = 9, Coin = 10, Fuse = 11, Bulb = 12;     // the cards have the ids 0 to 4
    public static readonly ItemPiece BarReel = new(Reels, 1), PopcornReel = new(Reels, 2), TubeReel = new(Reels, 3);

    public const string HeroClue = "Dovra_48_GameInfo1", SnackClue = "Dovra_48_GameInfo2", GuestClue = "Dovra_48_GameInfo3", ListClue = "Dovra_48_GameInfo21";

    static readonly ToolItem[] Items = Table(
        Row(0, info: "item0Show"), Row(1, info: "item1Show"), Row(2, info: "item2Show"), Row(3, info: "item3Show"), Row(4, info: "item4Show"),
        Row(Screwdriver), Row(Reels, pieces: 3), Row(Reels, pieces: 3), Row(Reels, pieces: 3), Row(Corn), Row(Coin), Row(Fuse), Row(Bulb));

    public const int ProjectorOn = 0, FilmShown = 1, CupboardOpened = 7;

    Anim aniFE, aniOpen, aniOpen1; NextButton next;
    bool hasCome;

    protected override void Init()
    {
        Shown(If(() => !hasCome, Call(() => hasCome = true), Meanwhile(After(2, If(() => !Did(ProjectorOn), Sound("dragon")), Play(aniFE)))));
        Step(ProjectorOn, Sound("projector"), Sound("flap", .5), Meanwhile(Play(aniOpen)));
        Step(FilmShown,
            Hide(Goto[4], Goto[6]), Sound("projector"), Sound("curtain", 1.8), Sound("flap", 2.6), Sound("lamp.on", 4), Meanwhile(Play(aniOpen1, Show(next))));
        Step(CupboardOpened, Show(Goto[7]));
    }
}

sealed class Dovra_48_0 : RoomPart          // the showcase: five film cards, and a dark box
{
    static readonly int[] cardTickets = [4, 1, 3, 5, 2];

    ClickButton butUseItem, butGetItem; ClickButton[] GetMc; SceneObject[] mc; SceneObject goItem; Anim ani0, aniOpen, aniSway;

    protected override void Init()
    {
        // The remaining cards sway, because the player can take all five, not only the two torn ones.
        var others = If(() => Did(10) && !Did(0, 1, 2, 3, 4), Replay(aniSway));
        Grown(others);
        Press(10, butUseItem, Sound("curtain"), Play(ani0));
        for (int i = 0; i < Cards; i++)
            Pick(i, GetMc[i], mc[i], i,
                If(() => Did(0, 1, 2, 3, 4), Clue(HeroClue)),
                If(() => Did(2, 4), Clue(GuestClue), If(() => CheckGameInfo(ListClue), Clue(SnackClue))), others);
        Solved(11, Goto[0], Sound("box.open"), Play(aniOpen, Show(butGetItem)));
        Pick(12, butGetItem, goItem, Corn);
    }
}

sealed class Dovra_48_0_0 : RoomPart        // the dark box: light shows the pictures on its wheels, which must match a countdown
{
    static readonly int[] lastPictures = [1, 4, 0, 2];      // 0 umbrella, 1 rocket, 2 teapot, 3 duck, 4 balloon, 5 boot

    ClickButton butUseItem; ClickButton[] clickPassword; Anim ani0;

    protected override void Init()
    {
        var countdown = Wheels(clickPassword, lastPictures, start: [3, 3, 3, 3], clue: "Dovra_48_GameInfo0", sound: "ui.click").When(() => Did(0));
        Use(0, butUseItem, Bulb, Sound("screw"), Sound("lamp.on", .9), Play(ani0, Call(countdown.Judge)));
        Win(countdown);
    }
}

sealed class Dovra_48_1 : RoomPart          // the film cupboard, and a list that says who eats what
{
    ClickButton butUseItem, butGetItem; SceneObject goItem; Anim ani0, aniOpen, aniList;

    protected override void Init()
    {
        Unveil(2, aniList, "scroll");
        Shown(Clue(ListClue), If(() => CheckGameInfo(GuestClue), Clue(SnackClue)));
        Press(10, butUseItem, Sound("cupboard.open"), Play(ani0), Do<Dovra_48>(CupboardOpened));
        Solved(11, Goto[0], Sound("iron.cover"), Play(aniOpen, Show(butGetItem)));
        Pick(1, butGetItem, goItem, Screwdriver);
    }
}

sealed class Dovra_48_1_0 : RoomPart        // the tool case in the cupboard: five heroes in the order of the tickets on their cards
{
    static readonly int[] heroes = [2, 5, 0, 3, 1];         // the heroes with one to five tickets: 0 pirate, 1 ghost, 2 robot, 3 dragon, 4 king, 5 witch

    ClickButton[] clickPassword;

    protected override void Init() =>
        Win(Wheels(clickPassword, heroes, start: [4, 4, 4, 4, 4], clue: HeroClue, sound: "yek11_Ka"),
            UseUp(0), UseUp(1), UseUp(3));      // the torn cards stay, because the telephone number is on them
}

sealed class Dovra_48_2 : RoomPart          // the snack bar: a glass case, a pay phone, and a tube that delivers orders
{
    ClickButton butUseItem, butGetItem; ClickButton[] GetMc; SceneObject[] mc; SceneObject goItem; Anim aniOpen, aniOpen1, ani0;

    protected override void Init()
    {
        Solved(11, Goto[0], Sound("glass.slide"), Play(aniOpen, Show(GetMc)));
        Pick(0, GetMc[0], mc[0], Bulb);
        Pick(1, GetMc[1], mc[1], BarReel);
        Use(10, butUseItem, Coin, Sound("coin.in", .5), Sound("phone.tone", 1), Play(ani0));
        Solved(12, Goto[1], Sound("whoosh"), Sound("iron.cover", 1.3), Play(aniOpen1, Show(butGetItem)));
        Pick(13, butGetItem, goItem, TubeReel);
    }
}

sealed class Dovra_48_2_0 : RoomPart        // the lock of the glass case: the right snack for each of eight guests
{
    static readonly int[] snackOf = [4, 1, 3, 5, 2, 1, 4, 3];       // 0 popcorn, 1 fish, 2 carrot, 3 cheese, 4 banana, 5 bone

    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, snackOf, clue: SnackClue, sound: "ui.click").Quiet());
}

sealed class Dovra_48_2_1 : RoomPart        // the dial of the telephone
{
    static readonly int[] phoneNumber = [4, 7, 1, 9, 2, 6, 3];

    ClickButton[] buttons; SceneObject tranRotateTarger; SceneObject[] lamps;

    protected override void Init() =>
        Win(new PhoneDial(this, buttons, tranRotateTarger, lamps, phoneNumber, clue: GuestClue).AtOnce().MayBeGuessed().Quiet(),
            UseUp(4), UseUp(3), UseUp(2), UseUp(1), UseUp(0));
}

sealed class Dovra_48_3 : RoomPart          // the projector, with a fuse under its lid
{
    public const int LampsInOrder = 10;

    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Use(0, OpenBtn0, Screwdriver, Sound("screw", 0, .4), Sound("iron.cover", 1.1), Play(anim0, Show(GetMc0)));
        Pick(1, GetMc0, mc0, Fuse);
        Step(LampsInOrder, Disable(Goto[0]));
    }
}

sealed class Dovra_48_3_0 : RoomPart        // the lamp rail of the projector
{
    static readonly int[] lampSlots = [2, 0, 4, 5, 1, 3];   // the places of the lamps with one dot, two dots and so on, at the start
    static readonly int[] plateDots = [5, 7, 8, 7, 8];      // the dots that two neighbouring lamps must have together

    ClickButton butUseItem; ClickButton[] clickButtons; SceneObject glow; Anim ani0; G48_Deng game;

    protected override void Init()
    {
        game = new(this, lampSlots, plateDots) { MovesBeforeReady = true };
        Use(0, butUseItem, Fuse, Sound("latch", .5), Sound("power.up", .8), Play(ani0, Show(glow), Ready(game)));
        foreach (var lamp in clickButtons) On(lamp, If(() => !Did(0), Refuse()));      // the rail takes no other bulb
        Host(game,
            Clue("Dovra_48_finishgame"), After(.3, Open<Dovra_48>(), Do<Dovra_48_3>(LampsInOrder), Do<Dovra_48_4>(CountdownRuns), Do<Dovra_48>(ProjectorOn)));
    }
}

sealed class Dovra_48_4 : RoomPart          // the screen: first the dragon, then the countdown of a film
{
    public const int CountdownRuns = 0;

    Anim aniCount;

    protected override void Init()
    {
        Step(CountdownRuns);
        Shown(If(() => Did(CountdownRuns), Clue("Dovra_48_GameInfo0"), Finish(0)));
        Grown(If(() => Did(CountdownRuns), Sound("beep", .7, 1.2, 1.7, 2.2), Replay(aniCount)));
    }
}

sealed class Dovra_48_5 : RoomPart          // the popcorn machine: a reel behind its flap, and a coin in return for corn
{
    ClickButton butOpen0, butGetItem, butUseItem, butGetItem1; SceneObject goItem, goItem1; Anim aniOpen0, ani0, aniCough;

    protected override void Init()
    {
        Press(0, butOpen0, Sound("iron.cover"), Play(aniOpen0, Show(butGetItem)));
        Pick(1, butGetItem, goItem, PopcornReel);
        Use(2, butUseItem, Corn, Sound("popcorn.pop", .4), Sound("coin.one", 1.8), Play(ani0, Show(butGetItem1))).Else(Sound("cough"), Replay(aniCough));
        Pick(11, butGetItem1, goItem1, Coin);
    }
}

sealed class Dovra_48_6 : RoomPart          // the film table with its three spindles
{
    ClickButton butUseItem; Anim ani0;

    protected override void Init() => Use(0, butUseItem, Reels, Sound("latch", .4, .8, 1.2), Play(ani0));
}

sealed class Dovra_48_6_0 : RoomPart        // the three reels on the table, connected by belts
{
    static readonly int[] reelStart = [4, 7, 4];            // the rotation of each reel at the start, in eighths

    G48_Rotate game;

    protected override void Init()
    {
        game = new(this, reelStart);
        Host(0, game, After(.3, Open<Dovra_48>(), Do<Dovra_48>(FilmShown)));
    }
}

sealed class Dovra_48_7 : RoomPart          // old film tins; one lid has a different knob
{
    GetStarsButtonV2 star;

    protected override void Init() => On(star, Sound("can.open"));
}
