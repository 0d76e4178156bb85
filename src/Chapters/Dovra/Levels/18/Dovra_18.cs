// Level 18: the steward of a cable car is bored. Beaten at his game, he shows half a ticket, which helps to open his drawer.
// With a lever and the key from the drawer, the car moves on.

using static Dovra_18;

sealed class Dovra_18 : RoomPart            // the cabin, halfway across the harbour
{
    public const int Tile = 0, Badge = 1, Pliers = 4, DriveKey = 5, Umbrella = 6, Screwdriver = 7,
        Lever = 8, RedButton = 9, Purse = 10, TicketHalf = 11, BenchKey = 12;
    public static readonly ItemPiece RightHalf = new(Badge, 2);

    // The unused row is the whole ticket. The player never gets it, because the steward keeps his half.
    static readonly ToolItem[] Items = Table(
        Row(Tile), Row(Badge, pieces: 2), Row(Badge, pieces: 2), Row(3, given: 0), Row(Pliers), Row(DriveKey),
        Row(Umbrella, window: "tool_1"), Row(Screwdriver),
        Row(Lever), Row(RedButton), Row(Purse, window: "tool_0"), Row(TicketHalf, info: "GameInfo0_1"), Row(BenchKey));

    Anim ani4; NextButton nextButton;      // the level ends with the ride, so the player never presses the exit

    protected override void Init()
    {
        Loop("wind.loop", volume: .45);
        Start(Hide(nextButton));
        Step(8, Finish(0), Sound("engine.start", .2), Sound("wind", 1.2), Sound("bell", 4.6), Play(ani4, EndLevel()));
        Shown(If(() => Other<Dovra_18_4>().IsOn, Do(8)));        // starts the ride if the player left the level just before it
    }
}

sealed class Dovra_18_0 : RoomPart          // the luggage net
{
    ClickButton GetMc0, GetMc1, GetMc2; SceneObject mc0, mc1, mc2;

    protected override void Init()
    {
        Pick(0, GetMc0, mc0, Tile);
        Pick(1, GetMc1, mc1, Umbrella);
        Pick(2, GetMc2, mc2, BenchKey);
    }
}

sealed class Dovra_18_1 : RoomPart          // the panorama on the door of a cupboard
{
    ClickButton butUseItem, GetMc0, GetMc1; SceneObject goItemShow, mc0, mc1, board; Anim aniGameWin; GameDrag17_18 game;

    protected override void Init()
    {
        game = new(this) { MovesBeforeReady = true };
        Use(10, butUseItem, Tile, Sound("piece.put"), Show(goItemShow), Ready(game));
        Host(11, game, Sound("wisk_34_dakaiange"), Hide(board), Play(aniGameWin), Show(GetMc0, GetMc1));
        Pick(0, GetMc0, mc0, RedButton);
        Pick(1, GetMc1, mc1, Badge);
    }
}

sealed class Dovra_18_2 : RoomPart          // the steward's flap; its button folds him out and in, and shakes a star from his sleeve
{
    const int PressesForStar = 3;           // after the first press, which is a step of its own

    ClickButton OpenBtn0, push; Anim anim0, anim1, anim2, aniStars; GetStarsButtonV2 getStarsButtonV2;
    int clickStarsNum;

    protected override void Init()
    {
        Use(0, OpenBtn0, RedButton, Sound("lock.click", .6), Play(anim0), Show(push), Finish(0, actions: 1));
        Press(1, push, Sound("yek_AnNiu18"), Sound("robot.move", .4), Replay(anim1), Play(anim2), Enable(getStarsButtonV2), Finish(0),
            Set(() => HintAt(0, actions: 2)));
        Unsaved(anim2, getStarsButtonV2);       // when the level is entered again, the steward is out, even if the player left him folded in
        getStarsButtonV2.delayCall = collect =>
        {
            clickStarsNum++;
            Effect[] answer = clickStarsNum >= PressesForStar && anim2.Time > 0 ? [Sound("shine", .5), Play(aniStars, Hide(aniStars), Call(collect))]
                : anim2.Time > 0 ? [Sound("robot.move", .3), Rewind(anim2, Finish(0, actions: 1))]       // in the brackets: the next press waits until he is in
                : [Sound("robot.move", .3), Play(anim2), Finish(0)];
            Run([Sound("yek_AnNiu18"), Replay(anim1), .. answer]);
        };
    }
}

sealed class Dovra_18_6 : RoomPart          // four in a row against the steward
{
    ClickButton ticket; Anim aniWin; GameWuZiQi17_18 game;

    protected override void Init()
    {
        game = new(this) { Asks = Asks.Never };
        Host(0, game, Sound("iron.cover", .3), Play(aniWin, Clue("Dovra_18_GameInfo0_2")), Show(ticket));
        On(ticket, Read("Dovra_18_GameInfo0_2"));      // the steward shows the ticket but doesn't let go of it
    }
}

sealed class Dovra_18_3 : RoomPart          // the left bench: a purse on top, a screwdriver behind the flap
{
    ClickButton OpenBtn0, GetMc0, butGetItem; SceneObject mc0, goItem; Anim anim0;

    protected override void Init()
    {
        Use(0, OpenBtn0, BenchKey, Sound("key.turn", .5), Sound("box.open", 1.1), Play(anim0), Show(GetMc0));
        Pick(1, GetMc0, mc0, Screwdriver);
        Pick(2, butGetItem, goItem, Purse);
    }
}

sealed class Dovra_18_4 : RoomPart          // the driver's stand: the lever uncovers the keyhole
{
    ClickButton butGetItem, butUseItem, butUseItem1; SceneObject goItem; Anim ani0, ani01, ani1;

    public bool IsOn => Did(3);

    protected override void Init()
    {
        Use(0, butUseItem, Lever, Sound("lock.click", .5), Sound("gears", 1), Play(ani0), Show(butUseItem1)).Else(Sound("iron.knock"), Replay(ani1));
        Pick(1, butGetItem, goItem, RightHalf);
        Use(3, butUseItem1, DriveKey, Sound("key.turn", .5), Sound("power.up", 1), Play(ani01, Close())).Else(Sound("iron.knock"));
    }
}

sealed class Dovra_18_5 : RoomPart          // the steward's box: the whole badge opens the lid, and the drawer needs the ticket
{
    ClickButton OpenBtn0, GetMc0, butGetItem; SceneObject mc0, goItem; Anim anim0, aniOpen;

    protected override void Init()
    {
        Use(0, OpenBtn0, Badge, Sound("coin", .4), Sound("box.open", 1), Play(anim0), Show(GetMc0));
        Pick(1, GetMc0, mc0, Pliers);
        Pick(2, butGetItem, goItem, DriveKey);
        Solved(8, Goto[0], Sound("drawer.open"), Play(aniOpen), Show(butGetItem));
    }
}

sealed class Dovra_18_5_0 : RoomPart        // the slides of the drawer: four stations in the order of the ride
{
    static readonly int[] curCode = [3, 2, 1, 0], winCode = [1, 0, 2, 3];      // the places of anchor, tree, clock and star

    ClickButton[] butMoveS; Anim blind;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Dovra_18_GameInfo0_1", "Dovra_18_GameInfo0_2"), Clue("Dovra_18_GameInfo0")));
        Grown(Sound("curtain"), Meanwhile(Play(blind)));
        Hidden(Set(() => blind.Pose(0)));
        Unsaved(blind);
        Win(Swap(butMoveS, curCode, winCode, clue: "Dovra_18_GameInfo0", sound: "wood.slide", seconds: .6), UseUp(TicketHalf));
    }
}

sealed class Dovra_18_tool_0 : RoomPart     // the purse with its stuck zip
{
    ClickButton openBtn0; SceneObject ticket; Anim anim0;

    protected override void Init() =>
        Use(0, openBtn0, Pliers, UseUp(Purse), Clue("Dovra_18_GameInfo0_1"), Sound("tape.rip", .5), Play(anim0, Take(TicketHalf, ticket), Close()))
            .Else(Refuse(), Sound("zip"));
}

sealed class Dovra_18_tool_1 : RoomPart     // the umbrella, whose handle is the lever of the car
{
    ClickButton openBtn0; SceneObject lever; Anim anim0;

    protected override void Init() => Combine(openBtn0, anim0, lever, Umbrella, with: Screwdriver, into: Lever).Else(Refuse(), Sound("cloth"));
}
