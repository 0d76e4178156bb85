// Level 49: the rabbit in the magician's hat is on strike, but gives a key for a carrot.
// A tin magician does his coin trick, and his wand opens the false bottom.

using static Ambrel_49;

sealed class Ambrel_49 : RoomPart           // inside the hat, under a giant bow tie
{
    public const int RubberLoop = 0, CabinetKey = 1, Carrot = 2, Coin = 3, Wand = 4, Ticket = 5, WindKey = 6;

    // The horse has a second ticket, and lets go of it long after the first one is used.
    static readonly ToolItem[] Items = Table(Row(RubberLoop), Row(CabinetKey), Row(Carrot), Row(Coin), Row(Wand), Row(Ticket, given: 2), Row(WindKey));

    protected override void Init() { }
}

sealed class Ambrel_49_0 : RoomPart         // a show bill, with a ticket over the third of its pictures
{
    public static readonly int[] trick = [4, 1, 3];     // hat, dove, card
    public static readonly int[] turn = [1, 2, 0];      // the position of each in the show, told by the stars under it

    ClickButton GetMc0; SceneObject Mc0;

    protected override void Init() => Pick(0, GetMc0, Mc0, Ticket, Sound("paper.put"), Clue("Ambrel_49_GameInfo0"));
}

sealed class Ambrel_49_1 : RoomPart         // the conjuring box: for each ticket it shows three equal pictures and gives that thing
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0, GetMc1; SceneObject huluobo_obj, jinbi_obj; Anim anim0, anim1, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Ticket,
            Sound("paper.put"), Sound("morlo_chilun1", .5), Sound("sarn_zhongjiang", 2.9), Sound("morlo_itemdiaoluo", 3.7),
            Meanwhile(Play(anim0, Enable(GetMc0), Enable(OpenBtn1))))
            .Else(Refuse(), Sound("morlo_chilun1"), Replay(aniLack));
        Pick(1, GetMc0, huluobo_obj, Carrot);
        Use(2, OpenBtn1, Ticket,
            Sound("paper.put"), Sound("morlo_chilun1", .5), Sound("sarn_zhongjiang", 2.9), Sound("morlo_itemdiaoluo", 3.7),
            Meanwhile(Play(anim1, Enable(GetMc1))))
            .Else(Refuse(), Sound("morlo_chilun1"), Replay(aniLack));
        Pick(3, GetMc1, jinbi_obj, Coin);
    }
}

sealed class Ambrel_49_2 : RoomPart         // the rabbit, who does no trick without a carrot
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, clickAnim;

    protected override void Init()
    {
        Use(0, OpenBtn0, Carrot, Sound("sarn_tuziyao", .6), Sound("eat", 1.2), Play(anim0, Enable(GetMc0)))
            .Else(Refuse(), Sound("sarn_tuziyao"), Replay(clickAnim));
        Pick(1, GetMc0, mc0, CabinetKey);
        FirstSeen(2, Say(0));
    }
}

sealed class Ambrel_49_2_0 : RoomPart       // the box beside the rabbit
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_openBoxSnd"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, RubberLoop);
    }
}

sealed class Ambrel_49_2_0_0 : RoomPart     // the three wheels of the box
{
    ClickButton[] wheel; Anim[] press;

    protected override void Init()
    {
        int[] inTurn = [.. PlacesOf(Ambrel_49_0.turn).Select(frame => Ambrel_49_0.trick[frame])];
        Win(Wheels(wheel, inTurn, start: [2, 2, 2], clue: "Ambrel_49_GameInfo0", sound: "wood.tap").Press(press));
    }
}

sealed class Ambrel_49_3 : RoomPart         // the vanishing cabinet
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, CabinetKey, Sound("key.turn", .5), Sound("sarn_openBoxSnd", 1.1), Play(anim0, Enable(Goto[0]), Enable(Goto[1])))
            .Else(Sound("door.stuck"), Replay(aniLack));
}

sealed class Ambrel_49_3_0 : RoomPart       // the window of the cabinet, where silk scarves hang in front of three stars
{
    // The patches of each scarf, as column and row from the lower left. At its last step, a scarf covers the window with its first patches.
    public static readonly int[] goldScarf = [0, 2, 0, 3, 1, 0, 1, 1, 2, 0, 2, 2, 2, 3, 3, 1, 4, 2, 5, 1, 5, 3, 6, 0, 6, 3, 7, 1, 7, 2];
    public static readonly int[] greenScarf = [0, 0, 0, 3, 1, 0, 1, 3, 2, 1, 3, 0, 3, 1, 4, 0, 5, 1, 5, 3, 6, 1, 6, 2, 7, 3];
    public static readonly int[] blueScarf = [0, 1, 0, 2, 0, 5, 1, 3, 1, 6, 2, 0, 2, 5, 3, 1, 3, 2, 3, 4, 3, 6];
    public static readonly int[] redScarf = [0, 5, 1, 0, 1, 3, 1, 5, 1, 6, 2, 1, 2, 4, 3, 1, 3, 2, 3, 3];
    public static readonly int[] stars = [1, 0, 2, 2, 3, 3];

    ClickButton getMc0; SceneObject mc0; Anim anim0; OcclusionCubeGame game;

    protected override void Init()
    {
        game = new(this, [goldScarf, greenScarf, blueScarf, redScarf], stars);
        Host(1, game, Sound("sarn_chouti", .3), Play(anim0, Enable(getMc0)));
        Pick(2, getMc0, mc0, WindKey);
    }
}

sealed class Ambrel_49_3_1 : RoomPart       // a wooden horse on a music box, who lets go of his ticket after his dance
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniNo;

    protected override void Init()
    {
        Use(0, OpenBtn0, WindKey, Sound("key.turn", .5), Sound("sarn_bayinhe", 1.1), Play(anim0, Enable(GetMc0))).Else(Sound("wood.creak"), Replay(aniNo));
        Pick(1, GetMc0, mc0, Ticket);
    }
}

sealed class Ambrel_49_4 : RoomPart         // the tin magician, who lacks one coin for his trick
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0; SceneObject mc0; Anim anim_kai, anim_dian, anim1, aniLack;

    protected override void Init()
    {
        Press(2, OpenBtn1, Sound("cloth"), Sound("sarn_jiqirenkai", .8), Play(anim_kai, Enable(Goto[0])));
        Solved(3, Goto[0], Sound("sarn_dengliang", .4), Sound("morlo_jinbi_maliao", 1.2, 1.8, 2.4, 3), Play(anim_dian, Enable(OpenBtn0)));
        Use(0, OpenBtn0, Coin, Sound("morlo_toubi3", .6), Sound("whoosh.magic", 1, 2.2), Sound("appear", 3.4), Play(anim1, Enable(GetMc0)))
            .Else(Sound("morlo_toubi3"), Replay(aniLack));
        Pick(1, GetMc0, mc0, Wand);
    }
}

sealed class Ambrel_49_4_0 : RoomPart       // the pegboard on his chest, with one loop missing
{
    public static readonly int[] pegs = [4, 11, 13, 8, 1, 17, 6, 15, 22, 10, 19, 20];       // for the rings of each loop, counted from the upper left
    public static readonly int[] trayX = [220, 168, 272, 500, 448, 552, 780, 728, 832, 1060, 1008, 1112];
    public static readonly int[] trayY = [540, 632, 632, 540, 632, 632, 540, 632, 632, 540, 632, 632];

    ClickButton openBtn0, helpBtn, helpImg; SceneObject lastLoop; Anim aniLack; ScrewLinkPuzzleGame game;

    protected override void Init()
    {
        game = new(this, pegs);
        Use(0, openBtn0, RubberLoop, Sound("piece.put"), Show(lastLoop), Ready(game)).Else(Sound("wood.tap"), Replay(aniLack));
        Host(game);
        RuleCard(helpBtn, helpImg);
    }
}

sealed class Ambrel_49_5 : RoomPart         // the false bottom
{
    NextButton next0; Anim anim0;

    protected override void Init() => Solved(0, Goto[0], Sound("morlo_jiqikaimen"), Sound("sarn_guzhangsheng", .9), Play(anim0, Show(next0)));
}

sealed class Ambrel_49_5_0 : RoomPart       // the lock of the false bottom, with a hollow for a wand
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Wand, Sound("piece.put", .5), Sound("plate.turn", .9), Play(anim0)).Else(Sound("wood.tap"), Replay(aniLack));
}
