// Level 10: four peacocks can't bear to see each other. When none sees another, their garden blooms and reveals a hammer, which mends the ladder over the wall.

using static Cedrin_10;

sealed class Cedrin_10 : RoomPart           // the garden: a pear tree, the peacocks' table, a ladder at the wall
{
    public const int Banana = 0, Key = 1, Peacock = 2, Hammer = 3, Disc = 4, Crook = 5, Rung = 6, Nail = 7, Card = 8;
    public static readonly ItemPiece OtherPeacock = new(Peacock, 2);

    static readonly ToolItem[] Items = Table(
        Row(Banana), Row(Key), Row(Peacock, pieces: 2), Row(Peacock, pieces: 2), Row(Hammer, uses: 7), Row(Disc),
        Row(Crook), Row(Rung), Row(Nail), Row(Card, info: "item0Show"));

    // Peacocks by their tails: round, pointed, heart, curled. First the place of each in the picture, then the place of its tile at the start.
    public static readonly int[] tileOrder = [1, 2, 0, 3];
    public static readonly int[] tileStart = [2, 0, 3, 1];

    // Animals in the windows of the drawer: 0 butterfly, 1 snail, 2 dragonfly, 3 spider, 4 rabbit, 5 duck, 6 mouse, 7 worm.
    public static readonly int[] drawerBeasts = [5, 2, 6, 1];

    NextButton next; Anim aniRocket;

    protected override void Init()
    {
        Music("pvr_level10_BG");
        Loop("crickets.loop", volume: .5);
        Solved(18, Goto[5], Sound("rocket"), Meanwhile(Replay(aniRocket)), After(1, Show(next)));
    }
}

sealed class Cedrin_10_0 : RoomPart         // a chest with a keyhole and a bowl on top
{
    ClickButton GetMc0, OpenBtn0, GetMc1; SceneObject Mc0, mc1; Anim anim1, aniLock; GetStarsButtonV2 star;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Banana);
        Use(1, OpenBtn0, Key, Sound("key.turn", .4), Sound("wood.creak", .9), Play(anim1, Show(GetMc1))).Else(Sound("door.stuck"), Replay(aniLock));
        Pick(2, GetMc1, mc1, OtherPeacock);
    }
}

sealed class Cedrin_10_1 : RoomPart         // a monkey on a chest hugs a toy peacock and hides a picture
{
    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim0, anim1, aniNo;

    protected override void Init()
    {
        Use(0, OpenBtn0, Banana, Clue("Cedrin_10_GameInfo1"), Sound("pvr_houzi", .3), Sound("leaves", 1.2), Play(anim0, Show(GetMc0, Goto[0])))
            .Else(Sound("monkey"), Replay(aniNo));
        Pick(1, GetMc0, mc0, Peacock);
        Solved(2, Goto[1], Sound("sarn_openBoxSnd"), Play(anim1, Show(GetMc1)));
        Pick(3, GetMc1, mc1, Key);
    }
}

sealed class Cedrin_10_1_0() : _Template_LookTips("Cedrin_10_GameInfo1");     // the picture: a feather from each peacock

sealed class Cedrin_10_1_1 : RoomPart       // tiles with the peacocks
{
    ClickButton[] clickPassword; Anim[] lifts;

    protected override void Init() =>
        Win(0, Swap(clickPassword, tileStart, tileOrder, clue: "Cedrin_10_GameInfo1", sound: "piece.put", seconds: .8).Lands().Lift(lifts));
}

sealed class Cedrin_10_2 : RoomPart         // the table: a hammer under the toy garden, a disc in the drawer, a crook in the stand
{
    ClickButton GetMc0, GetMc1, GetMc2, claws; SceneObject mc0, mc1, mc2; Anim anim0, anim1, anim2;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("pvr_dakaiqipan"), Play(anim0, Show(GetMc0)));
        Solved(2, Goto[1], Sound("pvr_dakaixiangzi"), Play(anim1, Show(GetMc1)));
        Solved(4, Goto[2], Hide(claws), Sound("pvr_fazhangdiaoluo", 1.6), Play(anim2, Show(mc2, GetMc2)));
        Pick(5, GetMc0, mc0, Hammer);
        Pick(6, GetMc1, mc1, Disc);
        Pick(7, GetMc2, mc2, Crook);
    }
}

sealed class Cedrin_10_2_0 : RoomPart       // sixteen flower beds and four peacocks
{
    ClickButton openBtn0; SceneObject[] missingObj; Anim aniGaps, aniTails; FourQueensGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, Peacock, Sound("piece.put"), Hide(aniGaps), Show(missingObj[0], missingObj[3]), Ready(game)).Else(Sound("ui.no"), Replay(aniGaps));
        Step(2, beds => game.Standing = beds);
        Host(1, game, Do(2, () => game.Standing), Sound("shine", .2), Sound("peacocks", .5), Play(aniTails));
    }
}

sealed class Cedrin_10_2_1 : RoomPart       // four garden animals lock the drawer
{
    ClickButton[] clickPassword;

    protected override void Init() => Win(0, Wheels(clickPassword, drawerBeasts, clue: "Cedrin_10_GameInfo0", sound: "click").OnlyFanfare(), UseUp(Card));
}

sealed class Cedrin_10_2_2 : RoomPart       // three rings that cut through the pictures of four peacocks
{
    static readonly int[] upright = [0, 0, 0];
    static readonly int[] asFound = [15, 7, 3];

    ClickButton OpenBtn0; ClickButton[] rotateObjs; SceneObject hub; Anim aniWants;

    protected override void Init()
    {
        Use(0, OpenBtn0, Disc, Sound("piece.put"), Show(rotateObjs), Show(hub)).Else(Sound("iron.knock"), Replay(aniWants));
        Win(1, Dials(rotateObjs, positions: 20, upright, start: asFound, sound: "sarn_chilun0"));
    }
}

sealed class Cedrin_10_3 : RoomPart         // six clay pots, with a card under the last one
{
    const int Taken = 6, AllBroken = 8, CardLies = 9;

    ClickButton[] OpenBtns; ClickButton getMc0; Anim[] anims, knocks; ClayPots pots;

    protected override void Init()
    {
        pots = new(this, OpenBtns, Hammer);
        foreach (var (i, pot) in OpenBtns.Index())
            Use(i, pot, Hammer, Sound("clay.break", .7), Play(anims[i]), Set(() => pots.Now[i] = 1), Call(() => pots.Break(i)))
                .Else(Sound("clay.put"), Replay(knocks[i]));
        Win(AllBroken, pots.WinAfter(.85), Show(getMc0), Do(CardLies, () => pots.Last));
        Step(CardLies, pot => getMc0.Position = OpenBtns[pot].Position);
        Pick(Taken, getMc0, Card, AtSight(Clue("Cedrin_10_GameInfo0")));
    }

    /// <summary>Breaks one pot per second.</summary>
    public override void PassGame() =>
        Run([.. OpenBtns.Index().Where(pot => !Did(pot.Index)).Select((pot, turn) => After(turn, UseUp(Hammer), Do(pot.Index)))]);
}

sealed class Cedrin_10_4 : RoomPart         // a handcart under a cloth with a ring
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0, mc1; Anim anim0, aniTug;

    protected override void Init()
    {
        Use(0, OpenBtn0, Crook, Sound("cloth", .8), Play(anim0, Show(GetMc0))).Else(Sound("cloth"), Replay(aniTug));
        Pick(1, GetMc0, mc0, Rung, Take(Nail, mc1), Hide(mc1));
    }
}

sealed class Cedrin_10_5 : RoomPart         // the ladder: the player adds a rung, a nail and a hammer blow, then climbs to the top of the wall
{
    ClickButton OpenBtn0, OpenBtn1, OpenBtn2, Next0; Anim[] anims; Anim aniGap, aniUp;

    protected override void Init()
    {
        Use(0, OpenBtn0, Rung, Sound("wood.tap", .6), Play(anims[0], Show(OpenBtn1))).Else(Sound("wood.creak"), Replay(aniGap));
        Use(1, OpenBtn1, Nail, Sound("metal.drop", .4), Play(anims[1], Show(OpenBtn2))).Else(Sound("wood.creak"), Replay(aniGap));
        Use(2, OpenBtn2, Hammer, Sound("wood.knock", .5, .95, 1.4), Play(anims[2], Show(Next0))).Else(Sound("wood.creak"), Replay(aniGap));
        Press(3, Next0, Sound("ladder"), Play(aniUp), Done());
    }
}
