// Level 37: king and queen aren't speaking to each other. Silver guests come to dinner, and their slippers free the salt cellar.
// It slides back and forth until both laugh, and the guard opens the door.

using static Cedrin_37;
using static Cedrin_37_9;

sealed class Cedrin_37 : RoomPart           // a royal dining hall: a long table, with the king at one end and the queen at the other
{
    public const int Crowbar = 0, ForkKey = 1, Snail = 2, Goose = 3, CrownKey = 4, Cow = 5, OldMan = 6, CowWithStick = 7, Invitation = 12, Salt = 13;
    public static readonly ItemPiece ForkBit = new(ForkKey, 2), CrownBit = new(CrownKey, 2);

    // Four things lie behind the butler's doors. A player who leaves without one gets it anyway.
    static readonly ToolItem[] Items = Table(
        Row(Crowbar, uses: 5), Row(ForkKey, pieces: 2), Row(Snail), Row(Goose), Row(CrownKey, pieces: 2), Row(Cow), Row(OldMan), Row(CowWithStick, given: 2),
        Row(ForkKey, pieces: 2, given: 2), Row(CrownKey, pieces: 2, given: 2), Row(Invitation, info: "item10Show", given: 2), Row(Salt));

    public static readonly int[] guests = [Snail, Goose, Cow, OldMan, CowWithStick];       // in their order on the counter
    public static readonly int[] dots = [1, 4, 5, 3, 2];                                   // the dots on each guest's slipper
    public static readonly int[] firstParty = [1, 0, 4], secondParty = [3, 4, 0];          // the guests whose slippers belong on the three hooks

    public const int ButlerOffers = 11;

    ClickButton king, queen, guard; SceneObject hearts; Anim ani0, ani1; NextButton nextButton;

    protected override void Init()
    {
        Solved(7, Goto[5], Sound("shutter.rises"), Play(ani0, Enable(Goto[7])));
        Solved(8, Goto[8],
            Disable(king, queen, guard), Sound("laugh.man"), Sound("laugh.woman", .4), Sound("heart.mends", 1.9), Sound("door.big", 2.8),
            Play(ani1, Show(hearts, nextButton)));
        // 0: the butler waits for the cups. 1: he holds a door open. 2: he has nothing left.
        Step(ButlerOffers, offer => (Goto[2].CanClick, Goto[9].CanClick) = (offer == 0, offer < 2));
    }

    /// <summary>The player can't go back to the cups before taking what the butler offers.</summary>
    protected override BaseButton? OpenerOf(BaseButton hidden) => hidden == Goto[2] ? Goto[9] : base.OpenerOf(hidden);
}

sealed class Cedrin_37_0 : RoomPart         // the carpenter's bag
{
    ClickButton GetMc0, GetMc1; SceneObject Mc0, Mc1;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Crowbar);
        Pick(1, GetMc1, Mc1, Snail);
    }
}

sealed class Cedrin_37_1 : RoomPart         // a hideous vase
{
    ClickButton OpenBtn0; GetStarsButtonV2 GetStarBut; Anim anim0, aniWobble;

    protected override void Init() =>
        Use(0, OpenBtn0, Crowbar, Sound("clay.break", .5), Play(anim0, If(() => !StarIsTaken(), Enable(GetStarBut))))
            .Else(Sound("vase.giggles"), Replay(aniWobble));
}

sealed class Cedrin_37_2 : RoomPart         // four cups on a turntable: their handles show the butler which door to open
{
    static readonly int[] handles = [1, 0, 3, 2];       // quarter turns, where 0 points up

    ClickButton butler; Anim aniButler; CupHandlesGame game;

    protected override void Init()
    {
        game = new(this, handles) { Asks = Asks.Never };
        foreach (int side in Enumerable.Range(0, handles.Length)) Step(side, Set(() => game.Use(side)));
        Step(4, ShowSolved(game), Finish(0));
        On(butler, Sound("butler.offers"), Replay(aniButler));
        Host(game, Points(0), Points(1), Points(2), Points(3));

        Effect Points(int side) => If(() => game.Side == side,
            If(() => game.IsLast, Do(4)), Do<Cedrin_37>(ButlerOffers, 1), After(.4, Offers(0), Offers(1), Offers(2), Offers(3),
                Do<Cedrin_37_2>(side), Open<Cedrin_37_9>()));       // named by its class, because the game continues after this step

        Effect Offers(int nth) => If(() => game.Used == nth, Do<Cedrin_37_9>(OnSide + nth, () => game.Side), Do<Cedrin_37_9>(Offered + nth));
    }

    /// <summary>Turns the cups to the next door that is still closed.</summary>
    [HintMethod]
    void OnPassGame(int _) => game.PassGame();
}

sealed class Cedrin_37_3 : RoomPart         // the sideboard, with four doors nailed shut
{
    ClickButton[] OpenBtn; ClickButton GetMc0, GetMc1; SceneObject goItem0, goItem1; Anim[] animOpen, aniStuck;

    protected override void Init()
    {
        Opens(0, "cuckoo.calls");
        Opens(1, "wood.drop", Enable(GetMc0));
        Opens(2, "wood.drop", Enable(GetMc1));
        Opens(3, "pudding.wobbles");
        Pick(4, GetMc0, goItem0, ForkKey);
        Pick(5, GetMc1, goItem1, CrownKey);

        void Opens(int door, string sound, params Effect[] then) =>
            Use(door, OpenBtn[door], Crowbar, Sound("wood.break", .5), Sound("wood.creak", .9), Sound(sound, 1.2), Meanwhile(Play(animOpen[door], then)))
                .Else(Sound("door.stuck"), Replay(aniStuck[door]));
    }
}

sealed class Cedrin_37_4 : RoomPart         // the cutlery chest, with a fork for a key
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniLock;

    protected override void Init()
    {
        Use(0, OpenBtn0, ForkKey, Sound("key.turn", .4), Sound("box.open", 1), Play(anim0, Enable(GetMc0))).Else(Sound("cutlery"), Replay(aniLock));
        Pick(1, GetMc0, mc0, Goose);
    }
}

sealed class Cedrin_37_5 : RoomPart         // a small door in the queen's chair, with a lever behind it
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0; SceneObject mc0; Anim anim0, aniLock, aniLever;

    protected override void Init()
    {
        Use(0, OpenBtn0, CrownKey, Sound("key.turn", .4), Sound("wood.creak", 1), Play(anim0, Enable(GetMc0))).Else(Sound("door.stuck"), Replay(aniLock));
        Pick(1, GetMc0, mc0, Cow, Enable(OpenBtn1));
        Press(2, OpenBtn1, Sound("switch.big", .2), Play(aniLever), Done());
    }
}

sealed class Cedrin_37_6 : RoomPart         // the soup tureen, where somebody takes a bath
{
    ClickButton GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init() => Press(0, GetMc0, Sound("glass.clink"), Sound("water.splash", .8), Play(anim0, Take(OldMan, Mc0), Hide(Mc0)));
}

sealed class Cedrin_37_7 : RoomPart         // the slipper counter, with five guests and three hooks
{
    const int FirstPartyServed = 5;

    ClickButton bell, places, GetMc0; SceneObject goItem; Anim[] comes; Anim ani0, ani1, aniOnce, aniTwice, aniPlaces; SlipperHooksGame game;

    protected override void Init()
    {
        game = new(this, [firstParty, secondParty]) { WaitsFor = "Cedrin_37_GameInfo0" };
        foreach (var (guest, doll) in guests.Index())
        {
            Step(guest, UseUp(doll), Sound("guest.comes"), Play(comes[guest], If(() => Did(0, 1, 2, 3, 4), Hide(places), Ready(game), Ring())));
            Grown(If(() => !Did(guest) && Has(doll), Do(guest)));
        }
        On(places, CantDo(), Sound("ui.no"), Replay(aniPlaces));
        On(bell, Ring());

        // The first party's step is named by its class, because the game continues after it.
        Host(game, If(() => game.Party == 0, Do<Cedrin_37_7>(FirstPartyServed)).Else(Do(6)));
        Step(FirstPartyServed, Sound("bell.once"), Sound("glass.clink", 1), Play(ani0, Set(game.Next), Ring()));
        Step(6, ShowSolved(game), Finish(0), UseUp(Invitation), Sound("bell.twice"), Sound("shine", 1.2), Play(ani1, Enable(GetMc0)));
        Pick(7, GetMc0, goItem, Salt);

        Effect Ring() => If(() => game.Party == 0, Sound("bell.once"), Replay(aniOnce)).Else(Sound("bell.twice"), Replay(aniTwice));
    }
}

sealed class Cedrin_37_8 : RoomPart         // the table from above: the salt must slide back and forth
{
    ClickButton OpenBtn0; SceneObject salt; Anim anim0, aniRing; Cedrin_37_GameDang game;

    protected override void Init()
    {
        game = new(this);
        Use(0, OpenBtn0, Salt, Sound("glass.tap", .5), Play(anim0, Hide(anim0), Show(salt), Ready(game))).Else(Sound("ui.no"), Replay(aniRing));
        Host(1, game);
    }
}

sealed class Cedrin_37_9 : RoomPart         // the tin butler: four doors around his belly, which open one after the other
{
    public const int Offered = 0, Taken = 4, OnSide = 10;       // four steps each, one for each door

    static readonly ItemPiece[] offers = [ForkBit, Invitation, CrownBit, CowWithStick];

    ClickButton[] GetMc; SceneObject[] bay, goItem; SceneObject hand; Anim[] ani;

    protected override void Init()
    {
        var places = bay.Select(door => door.Position).ToArray();
        int[] sides = [0, 1, 2, 3];                     // the side of each thing. A thing that is offered on another side swaps places with the one there
        foreach (var (nth, thing) in offers.Index())
        {
            bool isLast = nth == offers.Length - 1;
            Step(Offered + nth, Sound("butler.offers", .5), Play(ani[nth], Enable(GetMc[nth])));
            Step(Taken + nth,
                Disable(GetMc[nth]), Hide(goItem[nth]), Sound("can.open", .2),
                Meanwhile(Rewind(ani[nth])), If(() => thing == Invitation, Clue("Cedrin_37_GameInfo0")), Do<Cedrin_37>(ButlerOffers, isLast ? 2 : 0));
            On(GetMc[nth], Take(thing, goItem[nth]), Do(Taken + nth), After(.9, isLast ? Close() : Open<Cedrin_37_2>()));        // once the door is shut
            // A player who leaves without taking the thing gets it anyway.
            Hidden(If(() => Did(Offered + nth) && !Did(Taken + nth), Take(thing), Do(Taken + nth)));
            Step(OnSide + nth, side => Turn(nth, side));
        }

        void Turn(int nth, int side)
        {
            int other = Array.IndexOf(sides, side);
            (sides[nth], sides[other]) = (side, sides[nth]);
            for (int i = 0; i < bay.Length; i++) bay[i].Position = places[sides[i]];
            hand.Rotation = side * 90;
        }
    }
}
