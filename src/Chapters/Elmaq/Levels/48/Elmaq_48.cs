// Level 48: a dove sits on the conjurer's last card.
// When his three lost cards are back in their cabinet, the remaining gaps are the code of the vanishing door.

using static Elmaq_48;

sealed class Elmaq_48 : RoomPart
{
    public const int Ring = 0, Rabbit = 1, HatKey = 2, Glass = 3, Gem = 4, Knob = 5, BirdKey = 6, Card = 7;
    public static readonly ItemPiece TableCard = new(Card, 2), CageCard = new(Card, 3);

    static readonly ToolItem[] Items = Table(
        Row(Ring), Row(Rabbit), Row(HatKey), Row(Glass), Row(Gem), Row(Knob), Row(BirdKey), Row(Card, pieces: 3), Row(Card, pieces: 3), Row(Card, pieces: 3));

    // Seven different cards. The player finds three of them, one for each row of the cabinet. The other four stay missing, and are the code.
    public static readonly PerPlayer randomCard = new([3, 6, 5, 4, 1, 2, 7, 8, 9], count: 7);

    Anim anim0_OpenDoor; NextButton Next0;

    protected override void Init() => Solved(11, Goto[8], Sound("pvr_18_48_dakaiMen"), Play(anim0_OpenDoor, Show(Next0)));
}

sealed class Elmaq_48_0 : RoomPart      // a white glove, which holds a card
{
    ClickButton GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init() =>
        Press(0, GetMc0, Sound("pvr_18_48_nachuKaipai"), Play(anim0, Take(Card, Mc0), Hide(Mc0)));
}

sealed class Elmaq_48_1 : RoomPart      // the top hat, with a ring under it
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        OpenBtn0.clickSnd = "none";
        Hidden(Call(() => anim0.Pose(0)));
        // A double click doesn't put the hat down again.
        On(OpenBtn0, If(() => !anim0.IsPlaying, If(() => anim0.Time > 0, Sound("pvr_18_48_fangxiaMaozi")).Else(Sound("pvr_18_48_naqiMaozi")), Toggle(anim0)));
        Pick(1, GetMc0, mc0, Ring, Sound("pvr_18_48_fangxiaMaozi"), Rewind(anim0));
    }
}

sealed class Elmaq_48_2 : RoomPart      // the card cabinet, where two cards are missing in each row
{
    static readonly PerPlayer order01 = new([1, 2, 3, 4, 5, 6, 7, 8, 9]);
    static readonly PerPlayer order02 = new([1, 2, 3, 4, 5, 6, 7, 8, 9]);
    static readonly PerPlayer order03 = new([1, 2, 3, 4, 5, 6, 7, 8, 9]);

    // Spades, hearts and clubs.
    static readonly PerPlayer card01 = new([3, 1, 7, 9, 4, 2, 8, 5, 6], () => Row(order01, (0, randomCard[0]), (8, randomCard[1])));
    static readonly PerPlayer card02 = new([8, 2, 5, 1, 9, 6, 3, 7, 4], () => Row(order02, (2, randomCard[2]), (8, randomCard[3])));
    static readonly PerPlayer card03 = new([4, 9, 6, 3, 1, 8, 5, 7, 2], () => Row(order03, (4, randomCard[4]), (8, randomCard[5])));

    ClickButton OpenBtn0, OpenBtn1, GetMc0; SceneObject mc0; Anim anim0, aniShutter, aniCards;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("wood.slide"), Play(aniShutter, Show(OpenBtn0)));
        Use(1, OpenBtn0, Ring, Sound("lock.click", .5), Sound("box.open", 1.1), Play(anim0, Show(GetMc0)));
        Pick(2, GetMc0, mc0, Rabbit, Show(OpenBtn1));
        Use(3, OpenBtn1, Card, Clue("Elmaq_48_GameInfo0"), Sound("card.deal", .2), Play(aniCards));
    }

    /// <summary>All nine cards in a random order, except for two that have fixed places.</summary>
    static int[] Row(int[] order, params (int Place, int Card)[] missing)
    {
        int[] row = [.. order];
        foreach (var (place, card) in missing) (row[Array.IndexOf(row, card)], row[place]) = (row[place], card);
        return row;
    }
}

sealed class Elmaq_48_2_0 : RoomPart    // the cabinet's shutter: a rabbit that leaps out of a hat
{
    static readonly int[] targetValue = [3, 3, 3, 3];

    Elmaq_48_RotationPuzzleGame game;

    protected override void Init()
    {
        game = new(this, targetValue);
        Host(0, game);
    }
}

sealed class Elmaq_48_3 : RoomPart      // the conjurer's table, with a stand for the rabbit, and a silk over the first playbill
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Use(0, OpenBtn0, Rabbit, Sound("clay.put", .4), Sound("cloth", 1), Sound("appear", 1.5), Play(anim0, Show(GetMc0, Goto[0])));
        Pick(1, GetMc0, mc0, HatKey);
    }
}

abstract class Playbill : RoomPart      // a playbill that comes up close; the next press puts it back
{
    ClickButton openBtn0_Close; Anim obj;

    protected override void Init()
    {
        Grown(Call(() => obj.Play(from: 0)));
        Hidden(Call(() => obj.Pose(0)));
        On(openBtn0_Close, Close());
    }
}

sealed class Elmaq_48_3_0 : Playbill;   // the conjurer, who holds up a card

sealed class Elmaq_48_3_1 : Playbill;   // the dove

sealed class Elmaq_48_3_2 : Playbill;   // the cabinet

sealed class Elmaq_48_4 : RoomPart      // the card table and its drawer
{
    ClickButton GetMc0, GetMc1, OpenBtn0_UseKey; SceneObject Mc0, Mc1; Anim anim0_GetRedCard, anim1_OpenDrawer, anim2_CloseDrawer;

    protected override void Init()
    {
        Press(0, GetMc0, Sound("pvr_18_48_nachuKaipai"), Play(anim0_GetRedCard, Take(TableCard, Mc0), Hide(Mc0)));
        Use(1, OpenBtn0_UseKey, HatKey, Sound("key.turn", .4), Sound("drawer.open", 1), Play(anim1_OpenDrawer, Show(Goto[0])));
        Solved(2, Goto[0], Sound("pvr_18_48_dakaiChoutiMainBan"), Play(anim2_CloseDrawer, Show(GetMc1)));
        Pick(3, GetMc1, Mc1, Glass);
    }
}

sealed class Elmaq_48_4_0 : RoomPart    // the drawer's card game: whoever takes the last card wins
{
    Elmaq_48_CardGame game;

    protected override void Init()
    {
        MusicRests();                       // the card game has its own music
        Loop("pvr_18_48_kapai_BGM");
        game = new(this);
        Host(0, game);
    }
}

sealed class Elmaq_48_5 : RoomPart      // the travelling safe
{
    ClickButton GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim0, aniStar;
    GetStarsButtonV2 star;              // one of its stickers

    protected override void Init()
    {
        Star(star, Sound("tape.rip"), aniStar);
        Solved(1, Goto[0], Sound("pvr_18_48_dakaiAnge"), Play(anim0, Show(GetMc0, GetMc1)));
        Pick(2, GetMc0, mc0, Gem);
        Pick(3, GetMc1, mc1, Knob);
    }
}

sealed class Elmaq_48_5_0 : RoomPart    // the safe's lid, which must be dark everywhere
{
    // For the drawings: the positions of the panes beside the lid.
    static readonly int[] paneX = [992, 974, 70, 125, 150, 430], paneY = [62, 512, 146, 560, 652, 150];

    ClickButton openBtn0; Anim anim0; Elmaq_48_BoardTangramGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, Glass, Sound("pvr_18_48_fangzhiBaoshi", .5), Play(anim0, Ready(game)));
        Host(1, game);
    }
}

sealed class Elmaq_48_6 : RoomPart      // the globe of the sky, and the conjurer's floating ball beside it
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0, anim1; Elmaq_48_TangramGame2 ball;

    protected override void Init()
    {
        ball = new(this);
        Host(ball);
        Solved(0, Goto[0], Sound("gears"), Play(anim0, Show(Goto[1])));
        Solved(2, Goto[1], Sound("pvr_18_48_dakaiAnge"), Play(anim1, Show(GetMc0)));
        Pick(3, GetMc0, mc0, BirdKey);
    }
}

sealed class Elmaq_48_6_0 : RoomPart    // the hole at the globe's pole
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init() => Use(0, OpenBtn0, Knob, Sound("lock.click", .5), Sound("wood.turn", .9), Play(anim0));
}

sealed class Elmaq_48_6_1 : RoomPart    // the globe's window; its glass can't be moved without the gem
{
    // For the drawing: the positions of the pieces beside the window.
    static readonly int[] trayX = [98, 1162, 98, 1028, 94, 248, 1166, 1166, 276, 308, 1000], trayY = [384, 585, 172, 103, 533, 48, 109, 336, 231, 509, 473];

    ClickButton openBtn0; Anim anim0; Elmaq_48_TangramGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, Gem, Sound("pvr_18_48_fangzhiBaoshi", .5), Play(anim0, Ready(game)));
        Host(1, game);
    }
}

sealed class Elmaq_48_7 : RoomPart      // the dove, who sits on the last card
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniDove;

    protected override void Init()
    {
        Use(0, OpenBtn0, BirdKey, Sound("key.turn", .4), Sound("gate.open", .9), Sound("wings", 1.5), Play(anim0, Show(GetMc0)))
            .Else(Sound("dove.coos"), Replay(aniDove));
        Pick(1, GetMc0, mc0, CageCard);
    }
}

sealed class Elmaq_48_8 : RoomPart      // the vanishing cabinet: the cards that are still missing
{
    static readonly PerPlayer targetPassword = new([6, 7, 2, 4], () => [randomCard[1], randomCard[6], randomCard[5], randomCard[3]]);

    ClickButton[] openBtn_Number;

    protected override void Init() => Win(Wheels(openBtn_Number, targetPassword, clue: "Elmaq_48_GameInfo0", sound: "click").Quiet().WinAfter(.3));
}
