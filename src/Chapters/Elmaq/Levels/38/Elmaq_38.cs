// Level 38: the rocking horses race on television. A lucky jockey goes back to his cushion, and the winner's number opens the key box.

using static Elmaq_38;

sealed class Elmaq_38 : RoomPart
{
    public const int Calendar = 0, Ticket = 1, Remote = 2, Horseshoe = 3, Key = 5, Jockey = 6, Coin = 7, Card = 8;
    public static readonly ItemPiece JarShoe = new(Horseshoe, 2);

    static readonly ToolItem[] Items = Table(
        Row(Calendar, info: "item0Show"), Row(Ticket, info: "item1Show"), Row(Remote), Row(Horseshoe, pieces: 2), Row(Horseshoe, pieces: 2),
        Row(Key), Row(Jockey), Row(Coin), Row(Card, info: "item8Show"));

    public static readonly PerPlayer winner = new([1, 2, 3, 4, 5, 6, 7, 8, 9], count: 1);

    /// <summary>The clue about the ticket's last field. The player needs to have seen both the ticket and the race.</summary>
    public static Effect[] KnowWinner => [Clue("Elmaq_38_GameInfo2", () => $"{(int)winner}")];

    Anim kaimenAnim, aniHorse, aniThrown; NextButton next; ClickButton horse;

    protected override void Init()
    {
        horse.clickSnd = "horse";
        On(horse, If(() => InHand(Jockey), Sound("spring", 1.1), Replay(aniThrown)).Else(Refuse()), Replay(aniHorse));
        Solved(8, Goto[6], Sound("door.open"), Sound("owl", 1.6), Meanwhile(Play(kaimenAnim, Show(next))));
    }
}

sealed class Elmaq_38_0 : RoomPart      // the racers, who look out of their boxes and show their caps
{
    ClickButton getMc0; ClickButton[] clickBtns; SceneObject yingbi; Anim[] tishiAnim;

    protected override void Init()
    {
        Shown(Clue("Elmaq_38_GameInfo3"));
        Pick(0, getMc0, yingbi, Coin);
        var boxes = OneAtATime(tishiAnim);
        foreach (var (box, button) in clickBtns.Index())
        {
            button.clickSnd = "cupboard.open";
            On(button, boxes.Bring(box));
        }
    }
}

sealed class Elmaq_38_1 : RoomPart      // the post with the calendar, and behind it a small door that takes a coin
{
    ClickButton getMc0, getMc1, openBtn0; SceneObject riLi, caisheng; Anim useAnim, aniCover;
    GetStarsButtonV2 star;              // behind the jockey

    protected override void Init()
    {
        Unveil(3, aniCover, "page");
        Pick(0, getMc0, riLi, Calendar, AtSight(Clue("Elmaq_38_GameInfo4")), Show(openBtn0));
        Use(1, openBtn0, Coin, Sound("coin.in", .7), Sound("box.open", 1.2), Play(useAnim, Enable(star), Show(getMc1)));
        Pick(2, getMc1, caisheng, Jockey);
    }
}

sealed class Elmaq_38_2 : RoomPart      // the lucky shelf, with an empty cushion
{
    ClickButton openBtn0, getMc0; SceneObject daoju, kapian; Anim caishenAnim, aniCushion;

    protected override void Init()
    {
        Use(0, openBtn0, Jockey, Sound("bounce", .7), Sound("spring", 1.2), Sound("box.open", 1.4), Play(caishenAnim, Show(getMc0)))
            .Else(Sound("cloth"), Replay(aniCushion));
        Pick(1, getMc0, daoju, Horseshoe, Take(Card, kapian), Hide(kapian), AtSight(Clue("Elmaq_38_GameInfo5"), Clue("Elmaq_38_GameInfo6")));
    }
}

sealed class Elmaq_38_3 : RoomPart      // the television on runners: a drawer, a key box, and tonight's derby
{
    const int Dark = 0, Racing = 1;

    ClickButton getMc0, getMc1, openBtn0; SceneObject yaoshi, yaokong, huaping; Anim hezikaiAnim, choutikaiAnim, yaokongAnim, dianshiAnim, aniWinner, aniAerial;
    Loop race; bool isOpen;

    protected override void Init()
    {
        race = Loop("kdb_38_saima", 0);
        Start(Hide(huaping));

        Solved(0, Goto[0], Hide(openBtn0), Sound("sarn_openBoxSnd"), Play(hezikaiAnim, Show(getMc0)));
        Pick(1, getMc0, yaoshi, Key);
        Solved(2, Goto[1], Sound("choutiStop"), Play(choutikaiAnim, Show(getMc1)));
        Pick(3, getMc1, yaokong, Remote, Show(openBtn0));

        // While the picture comes or goes there is nothing to press.
        On(openBtn0, Keeps(Remote, Sound("static"), Replay(aniAerial)),
            Hide(openBtn0), Sound("beep", .6), Sound("tv.switch", .8), FromStart(yaokongAnim),
            Play(yaokongAnim, If(() => isOpen, Do(4, Dark), Show(openBtn0)).Else(
                Do(4, Racing), Clue("Elmaq_38_GameInfo0"), If(() => CheckGameInfo("Elmaq_38_GameInfo1"), KnowWinner),
                FromStart(dianshiAnim, aniWinner), Play(dianshiAnim, Show(openBtn0), If(KnowsWinner, Do(5))))));
        Step(4, Air);

        // Nobody is ahead until the player knows the ticket, too. The player can go on during the race, but not switch it off.
        Step(5, Hide(openBtn0), Sound("cheer", 2.6), Sound("horse", 3.5), Meanwhile(Play(aniWinner, If(() => !Did(0), Show(openBtn0)))));
        Grown(If(() => isOpen && KnowsWinner() && !Did(5), Do(5)));
    }

    static Effect FromStart(params Anim[] clips) => Call(() =>
    {
        foreach (var clip in clips) clip.Pose(0);
    });

    void Air(int picture)
    {
        isOpen = huaping.Visible = picture == Racing;
        race.Volume = picture;
        yaokongAnim.Pose(picture);
        dianshiAnim.Pose(picture);
    }

    bool KnowsWinner() => CheckGameInfo("Elmaq_38_GameInfo2");
}

sealed class Elmaq_38_3_0 : RoomPart    // the key box: four digits from the ticket, and the winner's number
{
    static readonly int[] ticketDigits = [9, 4, 8, 3];
    static readonly int[] ticketNails = [3, 1, 4, 2];       // the number of nails above each digit on the ticket; the horseshoe at its dial has as many

    ClickButton[] clickPassword; Anim[] aniClicks;

    protected override void Init() =>
        Win(Wheels(clickPassword, [.. ticketDigits, winner], clue: "Elmaq_38_GameInfo2", sound: "kdb_38_anxia").Press(aniClicks).Quiet(),
            UseUp(Ticket), UseUp(Remote));
}

sealed class Elmaq_38_3_1 : RoomPart    // the drawer's lock: four rollers, from 1 to 9. Each horse on the card has a cap, and the calendar shows each cap's day
{
    static readonly int[] cardHeads = [2, 0, 1, 3], capOf = [1, 2, 3, 0], capDay = [8, 3, 6, 5];
    static readonly int[] endDir = [.. cardHeads.Select(head => capDay[capOf[head]] - 1)];

    ClickButton[] clickBtn; SceneObject[] cubeObj;

    protected override void Init() =>
        Win(DigitWheels(clickBtn, cubeObj, height: 150, endDir, clue: "Elmaq_38_GameInfo6", sound: "kdb_38_zhuanlun", digits: 9).Quiet(),
            UseUp(Calendar), UseUp(Card));
}

sealed class Elmaq_38_4 : RoomPart      // the oat jar
{
    ClickButton openBtn0, getMc0; SceneObject daoju; Anim guanziAnim;

    protected override void Init()
    {
        openBtn0.clickSnd = "none";
        Press(0, openBtn0, Sound("kdb_38_kaitiegai"), Play(guanziAnim, Show(getMc0)));
        Pick(1, getMc0, daoju, JarShoe);
    }
}

sealed class Elmaq_38_5 : RoomPart      // the oat chest, with a ticket hidden inside
{
    ClickButton getMc0; SceneObject xipiao; Anim passworAnim;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("kdb_38_xiangzi"), Play(passworAnim, Show(getMc0)));
        Pick(2, getMc0, xipiao, Ticket, AtSight(Clue("Elmaq_38_GameInfo1"), If(() => CheckGameInfo("Elmaq_38_GameInfo0"), KnowWinner)));
    }
}

sealed class Elmaq_38_5_0 : RoomPart    // the lid of the chest: eight horseshoes, two of which are missing
{
    // For the drawings: the positions of the horseshoes around the horse's head.
    static readonly int[] shoeX = [-430, -280, 280, 430, 430, 280, -280, -430], shoeY = [-90, -190, -190, -90, 90, 190, 190, 90];

    ClickButton openBtn0; Anim useItemAnim, aniNo; PassWordMemoryGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, Horseshoe, Sound("iron.knock", .7, 1.4), Play(useItemAnim, Ready(game))).Else(Sound("horse.snorts"), Replay(aniNo));
        Host(game);
    }
}

sealed class Elmaq_38_6 : RoomPart      // the lock of the stable door
{
    ClickButton openBtn0; Anim useKeyAnim, aniRattle;

    protected override void Init() => Use(0, openBtn0, Key, Sound("key.turn", .6), Play(useKeyAnim)).Else(Sound("door.stuck"), Replay(aniRattle));
}
