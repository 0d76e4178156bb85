// Level 47: the white army has lost its gunner.
// Four shields, charcoal and three powders make a firework ball, and the army's little cannon opens the black castle with it.

using static Elmaq_47;

sealed class Elmaq_47 : RoomPart
{
    public const int EmptyBall = 0, Stone = 1, Funnel = 2, Sword = 3, Pole = 4, Gear = 5, Helmet = 6, Charcoal = 7, Ash = 8, Torch = 9, LitTorch = 10,
        Stick = 11, Cord = 12, LowerHalf = 13, UpperHalf = 14, Ball = 15, Branch = 16, Cloth = 17, Lump = 18;

    // Charcoal, ash and the lump lie in the helmet.
    static readonly ToolItem[] Items = Table(
        Row(EmptyBall), Row(Stone), Row(Funnel), Row(Sword, uses: 4), Row(Pole), Row(Gear), Row(Helmet), Row(Charcoal), Row(Ash), Row(Torch), Row(LitTorch),
        Row(Stick), Row(Cord), Row(LowerHalf), Row(UpperHalf), Row(Ball), Row(Branch, window: "tool_0"),
        Row(Cloth, window: "tool_2"), Row(Lump, window: "tool_1"));

    /// <summary>The answer where the filled helmet belongs: the empty one is right, but comes too early.</summary>
    public static Effect EmptyHelmet => If(() => InHand(Helmet), NotYet()).Else(CantDo());

    ClickButton butOpen1, castle; Anim aniOpen0, aniOpen1, aniFrog; NextButton Next0;

    protected override void Init()
    {
        Loop("fire.loop", .35);
        Press(1, butOpen1, Hide(butOpen1), Sound("wood.slide"), Sound("frog", .9), Play(aniOpen1, Replay(aniFrog)));
        Solved(0, Goto[9],
            Hide(castle), Sound("rocket"), Sound("boom", .9), Sound("crackle", 1.2, 2), Sound("gasp", 1.7), Sound("wood.thud", 3.4),
            Meanwhile(Play(aniOpen0, Show(Next0))));
    }
}

sealed class Elmaq_47_0 : RoomPart      // the white tent, with a ball, a stone, and shields that open the curtain in front of the powder table
{
    ClickButton[] GetMc; ClickButton curtain; SceneObject[] mc; Anim aniOpen0;

    protected override void Init()
    {
        Pick(0, GetMc[0], mc[0], EmptyBall);
        Pick(1, GetMc[1], mc[1], Stone);
        Solved(10, Goto[0], Hide(curtain), Sound("curtain"), Play(aniOpen0, Show(Goto[1])));
    }
}

sealed class Elmaq_47_0_0 : RoomPart    // the shields: each needs studs with as many dots as it has itself
{
    // The dots of the studs, minus one: shield by shield, clockwise from the top of each.
    static readonly int[] firstStuds = [1, 2, 3, 3, 2, 3, 0, 2, 3, 1, 1, 0, 0, 0, 2, 1];

    ClickButton OpenBtn1; ClickButton[] clickButtons; SceneObject[] studs; SceneObject halves;
    Anim ani0, ani01, aniWhole, aniMissing, aniWon; JianDunGame_47 jianDunGame_47;

    protected override void Init()
    {
        jianDunGame_47 = new(this, firstStuds);
        var whole = If(() => Did(0, 10), Hide(halves), Show(clickButtons[3]), Show(studs[12..]), Sound("lock.click"), Play(aniWhole, Ready(jianDunGame_47)));
        Use(0, OpenBtn1, UpperHalf, Sound("armour", .4), Play(ani0, whole)).Else(Sound("wood.knock"), Replay(aniMissing));
        Use(10, OpenBtn1, LowerHalf, Sound("armour", .4), Play(ani01, whole));
        Host(jianDunGame_47, Play(aniWon));
    }
}

sealed class Elmaq_47_0_1 : RoomPart    // the powder table: the card shows how much of each powder the ball needs
{
    static readonly int[] NeedNum = [4, 1, 9];      // stars, flowers, sparks

    ClickButton butGetItem, butUseItem, butUseItem1, butUseItem2, butUseItem3, butGetItem3, butClickTiShiTu, coal, butClickCloseTiShiTu;
    SceneObject goItem, goItem3, outlines, outlineCord, goItemShow2, goItemHide2; Anim ani0, ani01, ani02, ani03, aniWobble;
    Anim[] aniCards; PeiZhaYanGame_47 peiZhaYanGame_47;

    protected override void Init()
    {
        peiZhaYanGame_47 = new(this, NeedNum) { Asks = Asks.Never };
        var ready = If(() => Did(0, 11, 2), Ready(peiZhaYanGame_47));
        Pick(1, butGetItem, goItem, Funnel, Show(butUseItem));      // the funnel stood where the ball belongs
        Use(0, butUseItem, EmptyBall, Sound("piece.put", .7), Play(ani0, Show(butUseItem1)));
        Use(11, butUseItem1, Funnel, Sound("clang", .7), Play(ani01, ready));
        Use(2, butUseItem2, Ash, Hide(goItemHide2), Sound("sand", .6), Play(ani02, Show(goItemShow2), ready)).Else(EmptyHelmet);
        Host(10, peiZhaYanGame_47, Hide(outlines), Rewind(ani01, Show(butUseItem3, outlineCord)));
        Use(3, butUseItem3, Cord, Hide(outlineCord), Sound("rope", .4), Play(ani03, Show(butGetItem3))).Else(Sound("wood.knock"), Replay(aniWobble));
        Pick(13, butGetItem3, goItem3, Ball);

        var cards = OneAtATime(aniCards, now => butClickCloseTiShiTu.Visible = now >= 0, isNear: true);
        On(butClickTiShiTu, Sound("page"), cards.Bring(0));
        On(coal, Sound("page"), cards.Bring(1));
        On(butClickCloseTiShiTu, Sound("page"), cards.PutBack());
    }
}

sealed class Elmaq_47_1 : RoomPart      // the white king, who gives his sword away
{
    ClickButton GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init() => Press(0, GetMc0, Sound("hm"), Sound("sword", .9), Play(anim0, Take(Sword, Mc0), Hide(Mc0)));
}

sealed class Elmaq_47_2 : RoomPart      // the fallen tree
{
    ClickButton butUseItem; SceneObject tranItem; Anim ani0;

    protected override void Init() =>
        Use(0, butUseItem, Sword, Sound("sword", .3), Sound("wood.break", .7), Play(ani0, Take(Branch, tranItem), Hide(tranItem))).Else(Sound("wood.creak"));
}

sealed class Elmaq_47_3 : RoomPart      // a black bishop, who has fallen asleep on the gear; a stone and a pole lift him
{
    ClickButton butUseItem, butUseItem2, butGetItem; SceneObject goItem, notch, notchPole; Anim ani0, ani02, aniSnore;

    protected override void Init()
    {
        Use(0, butUseItem, Stone, Hide(notch), Sound("stone.drop", .3), Play(ani0, Show(butUseItem2, notchPole))).Else(Sound("snore"), Replay(aniSnore));
        Use(2, butUseItem2, Pole, Hide(notchPole), Sound("wood.tap", .5), Sound("wood.creak", 1.1), Sound("gasp", 1.5), Play(ani02, Show(butGetItem)))
            .Else(Sound("snore"), Replay(aniSnore));
        Pick(1, butGetItem, goItem, Gear);
    }
}

sealed class Elmaq_47_4 : RoomPart      // a fallen white pawn, with half a shield beside him
{
    ClickButton[] GetMc; SceneObject[] mc; SceneObject goAwake;

    protected override void Init()
    {
        Pick(0, GetMc[0], mc[0], Helmet, Show(goAwake));
        Pick(1, GetMc[1], mc[1], UpperHalf);
    }
}

sealed class Elmaq_47_5 : RoomPart      // the charcoal chute: a lump falls from flap to flap into the helmet
{
    ClickButton butUseItem, butOpen, butGetItem; SceneObject goItem; Anim ani0, aniRattle; Anim[] aniOpens;
    GetStarsButtonV2 getStarsButtonV2;      // behind the first flap

    protected override void Init()
    {
        Use(0, butUseItem, Helmet, Show(goItem), Sound("clang", .6), Play(ani0, Show(butOpen))).Else(Sound("iron.knock"), Replay(aniRattle));
        On(butOpen, If(() => Did(2), Do(3)).Else(If(() => Did(1), Do(2)).Else(Do(1))));
        Step(1, Sound("iron.cover"), Sound("stone.drop", .9), Play(aniOpens[0], Enable(getStarsButtonV2)));
        Step(2, Sound("iron.cover"), Sound("stone.drop", .9), Play(aniOpens[1]));
        Step(3, Finish(1), Hide(butOpen), Sound("iron.cover"), Sound("clang", 1.2), Play(aniOpens[2], Show(butGetItem)));
        Pick(10, butGetItem, goItem, Lump);
    }
}

sealed class Elmaq_47_6 : RoomPart      // the sentry box: the guard sleeps beside the other half of the shield
{
    ClickButton butOpen, butGetItem; SceneObject goItem; Anim aniOpen0;

    protected override void Init()
    {
        Press(0, butOpen, Hide(butOpen), Sound("door.short"), Play(aniOpen0, Show(butGetItem)));
        Pick(1, butGetItem, goItem, LowerHalf, Finish(0));
    }
}

sealed class Elmaq_47_7 : RoomPart      // the banner, with its cloth and its cord
{
    ClickButton butUseItem; SceneObject tranItem, tranItem2; Anim ani0, aniSway;

    protected override void Init() =>
        Use(0, butUseItem, Sword, Sound("sword", .3), Sound("cloth", .8), Play(ani0, Take(Cord, tranItem), Take(Cloth, tranItem2)))
            .Else(Sound("cloth"), Replay(aniSway));
}

sealed class Elmaq_47_8 : RoomPart      // the fire bowl, which turns charcoal to ash and lights the torch
{
    ClickButton butUseItem, butGetItem, butGetItem2; SceneObject goItem, goItem2, outlinePot; Anim ani0, ani02, aniBlaze;

    protected override void Init()
    {
        Loop("fire.loop", .8);
        Use(0, butUseItem, Charcoal, Hide(outlinePot), Show(goItem), Sound("clang", .6), Sound("sizzle", 1), Play(ani0, Show(butGetItem)))
            .Else(EmptyHelmet, Sound("fire.light"), Replay(aniBlaze));
        Use(2, butUseItem, Torch, Show(goItem2), Sound("fire.light", .8), Play(ani02, Show(butGetItem2)));
        Pick(1, butGetItem, goItem, Ash);
        Pick(12, butGetItem2, goItem2, LitTorch);
    }
}

sealed class Elmaq_47_9 : RoomPart      // the cannon, whose lid stays shut until its wheels turn
{
    ClickButton butUseItem, butUseItem2, cannon; Anim aniOpen0, ani0, ani02, aniCannon;

    protected override void Init()
    {
        Solved(10, Goto[0], Hide(cannon), Sound("gears"), Sound("box.open", 1), Play(aniOpen0, Show(butUseItem)));
        Use(0, butUseItem, Ball, Sound("ball.roll", .8), Play(ani0, Show(butUseItem2))).Else(Sound("iron.knock"), Replay(aniCannon));
        Use(2, butUseItem2, LitTorch, Sound("fuse", .6), Sound("boom", 1.6), Play(ani02), Done()).Else(Sound("iron.knock"), Replay(aniCannon));
    }
}

sealed class Elmaq_47_9_0 : RoomPart    // the cannon's wheel work, where a gear is missing
{
    ClickButton OpenBtn0; Anim anim0, aniStuck;

    protected override void Init() =>
        Use(0, OpenBtn0, Gear, Sound("clang", .4), Sound("morlo_mutougazhi", .8), Play(anim0)).Else(Sound("iron.knock"), Replay(aniStuck));
}

sealed class Elmaq_47_tool_0 : RoomPart // the branch, which becomes a pole and a stick
{
    ClickButton butUseItem; SceneObject tranItem, tranItem2; Anim ani0;

    protected override void Init() =>
        Use(0, butUseItem, Sword, UseUp(Branch), Sound("wood.break", .7, 1.1), Play(ani0, Take(Pole, tranItem), Take(Stick, tranItem2), Close()));
}

sealed class Elmaq_47_tool_1 : RoomPart // the lump in the helmet, which must be crushed
{
    ClickButton butUseItem; SceneObject tranItem; Anim ani0;

    protected override void Init() => Use(0, butUseItem, Sword, UseUp(Lump), Sound("crunch", .6, 1, 1.4), Play(ani0, Take(Charcoal, tranItem), Close()));
}

sealed class Elmaq_47_tool_2 : RoomPart // the cloth, which makes a torch with the stick
{
    ClickButton butUseItem; SceneObject tranItem; Anim ani0;

    protected override void Init() => Combine(butUseItem, ani0, tranItem, Cloth, with: Stick, into: Torch);
}
