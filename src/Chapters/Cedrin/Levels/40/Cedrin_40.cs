// Level 40: the magic mirror has heard the same question for forty years and has forgotten everything else.
// A plaster, its missing piece and its memories lead to the key, and it turns aside.

using static Cedrin_40;
using static Cedrin_40_2;
using static Cedrin_40_2_1;

sealed class Cedrin_40 : RoomPart           // the queen's dressing room, with the mirror in front of the way out
{
    public const int Scissors = 0, Plaster = 1, Strip = 2, Hairpin = 3, Drop = 4, Heart = 5, StarPin = 6,
        Clover = 7, Compact = 8, Slip = 9, Piece = 10, Eye = 11, Key = 13;
    public static readonly ItemPiece OtherHalf = new(Eye, 2);

    static readonly ToolItem[] Items = Table(
        Row(Scissors), Row(Plaster, window: "tool_1"), Row(Strip), Row(Hairpin), Row(Drop), Row(Heart),
        Row(StarPin), Row(Clover), Row(Compact, window: "tool_0"),
        Row(Slip, info: "item9Show"), Row(Piece), Row(Eye, pieces: 2), Row(Eye, pieces: 2), Row(Key));

    public static readonly int[] lampCode = [0, 5, 3, 9];
    public static readonly int[] caseCode = [9, 8, 0, 8, 3, 2, 1];      // the fifth is a beast: 0 snail, 1 frog, 2 mouse, 3 owl, 4 butterfly, 5 turtle

    Anim ani; NextButton nextButton;

    protected override void Init() => Solved(7, Goto[7], Hide(Goto[2]), Sound("mirror.yawns"), Sound("door.big", .4), Play(ani, Show(nextButton)));
}

sealed class Cedrin_40_0 : RoomPart         // a stool, a powder compact
{
    ClickButton clickButton; SceneObject goItem;

    protected override void Init() => Pick(0, clickButton, goItem, Compact);
}

sealed class Cedrin_40_1 : RoomPart         // three drawers: books, chocolates, scissors
{
    ClickButton openBut0, openBut1, openBut2, shuBut0, shuBut1, shuBut2, getItemBut0, getItemBut2; SceneObject goItem, goItem2; GetStarsButtonV2 star;
    Anim aniDrawer0, aniDrawer1, aniDrawer2, aniBook0, aniBook1, aniBook2;

    protected override void Init()
    {
        // When the player returns, the drawers are closed and the books are back in place.
        Unsaved(aniDrawer0, aniDrawer1, aniDrawer2, aniBook0, aniBook1, aniBook2,
            openBut0, openBut1, openBut2, shuBut0, shuBut1, shuBut2, star, Goto[0], getItemBut0);
        Start(Disable(shuBut0, shuBut1, shuBut2, star, Goto[0], getItemBut0));
        On(openBut0, Disable(openBut0), Sound("drawer.open"), Meanwhile(Play(aniDrawer0, Enable(shuBut0))));
        On(openBut1, Disable(openBut1), Sound("drawer.open"), Meanwhile(Play(aniDrawer1, Enable(Goto[0]))));
        On(openBut2, Disable(openBut2), Sound("drawer.open"), Meanwhile(Play(aniDrawer2, Enable(getItemBut0))));
        On(shuBut0, Disable(shuBut0), Sound("cloth"), Play(aniBook0, Enable(shuBut1)));
        On(shuBut1, Disable(shuBut1), Sound("cloth"), Play(aniBook1, Enable(shuBut2)));
        On(shuBut2, Disable(shuBut2), Sound("cloth"), Play(aniBook2, Enable(star)));
        On(star, Finish(1), Do(11));
        Start(If(StarIsTaken, Disable(openBut0)));      // the star was found in an earlier game: there is nothing under the books, and no hint leads there
        if (StarIsTaken()) foreach (int step in (int[])[0, 1]) HintAt(step, actions: 1);
        Step(11, Shut(aniDrawer0));
        Solved(2, Goto[0], [Disable(openBut1), .. Shut(aniDrawer1)]);
        Pick(3, getItemBut0, goItem, Scissors, [Disable(openBut2), .. Shut(aniDrawer2)]);
        Pick(4, getItemBut2, goItem2, Plaster);
    }

    protected override BaseButton? OpenerOf(BaseButton hidden) =>
        base.OpenerOf(hidden) ?? (hidden == star ? Array.Find([openBut0, shuBut0, shuBut1, shuBut2], before => before.IsWithinReach) : null);

    // An empty drawer closes again.
    Effect[] Shut(Anim drawer) => [Sound("drawer.close"), Rewind(drawer)];
}

sealed class Cedrin_40_1_0 : RoomPart       // the chocolate box, which stands on its tip
{
    ClickButton getMcBut; SceneObject goItem; Anim ani; Room40_DragGeZi game;

    protected override void Init()
    {
        game = new(this);
        Host(0, game, Sound("box.open"), Play(ani, Enable(getMcBut)));
        Pick(1, getMcBut, goItem, Hairpin, Done());
    }
}

sealed class Cedrin_40_2 : RoomPart         // the mirror: touching its face doesn't wake it, but a plaster does
{
    public const int MirrorAwake = 0;

    Anim aniEyes;

    protected override void Init() => Step(MirrorAwake, Sound("mirror.yawns"), Play(aniEyes, Enable(Goto[1])));
}

sealed class Cedrin_40_2_0 : RoomPart       // the mirror's cracked edge
{
    ClickButton useBut0, useBut1; Anim ani0, ani1, aniFalls, aniCrackles;

    protected override void Init()
    {
        Use(0, useBut0, Strip, Sound("tape.rip"), Play(ani0, Enable(useBut1), Close(), Do<Cedrin_40_2>(MirrorAwake)))
            .Else(If(() => InHand(Piece), Sound("glass.clink", .5), Replay(aniFalls)).Else(Sound("glass.tap"), Replay(aniCrackles)));
        Use(1, useBut1, Piece, Sound("glass.slide"), Do<Cedrin_40_2_1>(GlassWhole), Play(ani1, Sound("shine")));
    }
}

sealed class Cedrin_40_2_1 : RoomPart       // the mirror's glass: two memories, the second one in five pictures
{
    public const int GlassWhole = 2;
    const int Nothing = -1, Joke = 0, First = 1, Last = 5;

    ClickButton butOpenWen1, butOpenWen2, left, right; SceneObject memories; SceneObject[] pages; Anim aniWake, aniAsks;
    int page = Nothing;

    protected override void Init()
    {
        Unsaved([.. pages, left, right]);
        Start(Hide(pages), Hide(left, right));
        Solved(0, Goto[0], Sound("shine"), Play(aniWake, Show(memories)));
        Step(GlassWhole, Enable(butOpenWen2));
        Step(1, Clue("Cedrin_40_GameInfo1_2"));
        On(butOpenWen1, Sound("mirror.asks"), Call(() => Turn(Joke)), Meanwhile(Replay(aniAsks)), Finish(0));
        On(butOpenWen2, Sound("page"), Call(() => Turn(First)), Finish(1));
        On(left, Sound("page"), Call(() => Turn(page - 1)));
        On(right, Sound("page"), Call(() => Turn(page + 1)), If(() => page == Last, Do(1), Finish(2)));
        Shown(If(() => page == Nothing && Finished(1), Call(() => Turn(First))));     // the mirror continues its story
    }

    void Turn(int to)
    {
        page = to;
        pages.Only(to);
        left.Visible = to > First;
        right.Visible = to < Last && (to >= First || Finished(1));      // also from the joke, once the story has begun
    }
}

sealed class Cedrin_40_2_1_0 : RoomPart     // ten lamps in the mirror's lips
{
    ClickButton[] butNumAllS; SceneObject[] sprRenShowAllS;

    protected override void Init() => Win(0, Keys(butNumAllS, sprRenShowAllS, lampCode, clue: "Cedrin_40_GameInfo0", sound: "lamp.on"), UseUp(Slip));
}

sealed class Cedrin_40_3 : RoomPart         // the jewel box, with half an eye inside
{
    ClickButton clickButton0, clickButton1; SceneObject goItem; Anim ani;

    protected override void Init()
    {
        Press(0, clickButton0, Sound("box.open"), Play(ani, Enable(clickButton1)));
        Pick(1, clickButton1, goItem, Eye);
    }
}

sealed class Cedrin_40_4 : RoomPart         // the hat box under a huge hat, with the other half of the eye
{
    ClickButton openButton, getMcButton; SceneObject goItem; Anim ani;

    protected override void Init()
    {
        Press(0, openButton, Sound("whoosh"), Play(ani, Enable(getMcButton)));
        Pick(1, getMcButton, goItem, OtherHalf);
    }
}

sealed class Cedrin_40_5 : RoomPart         // the queen's portrait, with a beast sitting on her crown
{
    Anim aniVeil;

    protected override void Init()
    {
        Unveil(0, aniVeil, "cloth");
        Shown(Clue("Cedrin_40_GameInfo1_0"));
    }
}

sealed class Cedrin_40_6 : RoomPart         // the wardrobe: a gown with four brooches, the mirror's piece, the jewel case
{
    ClickButton openBut, getMcBut0, getMcBut1; SceneObject goItem0, goItem1; Anim ani, aniBlink;

    protected override void Init()
    {
        Use(0, openBut, Eye, Sound("cupboard.open", .8), Play(ani, Enable(getMcBut0, getMcBut1, Goto[0]))).Else(Sound("door.stuck"), Replay(aniBlink));
        Pick(1, getMcBut0, goItem0, Piece);
        Pick(2, getMcBut1, goItem1, Drop, Take(Heart, goItem1), Take(StarPin, goItem1), Take(Clover, goItem1), Clue("Cedrin_40_GameInfo1_1"));
        Solved(4, Goto[0]);
    }
}

sealed class Cedrin_40_6_0 : RoomPart       // the jewel case: seven windows. The frame of each one shows where to find its sign
{
    ClickButton[] butAnNiuAll; ClickButton getMcBut; SceneObject goItem; Anim ani;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Cedrin_40_GameInfo1_0", "Cedrin_40_GameInfo1_1", "Cedrin_40_GameInfo1_2"), Clue("Cedrin_40_GameInfo1")));
        Win(0, Wheels(butAnNiuAll, caseCode, clue: "Cedrin_40_GameInfo1", sound: "click").Quiet(),
            UseUp(Drop), UseUp(Heart), UseUp(StarPin), UseUp(Clover), Sound("box.open"), Play(ani, Enable(getMcBut)));
        Pick(1, getMcBut, goItem, Key, Done(stays: true));
    }
}

sealed class Cedrin_40_7 : RoomPart         // the keyhole in the mirror's cheek
{
    ClickButton getMcBut; Anim ani, aniTickles;

    protected override void Init() =>
        Use(0, getMcBut, Key, Sound("key.in", .3), Sound("key.turn", 1), Play(ani)).Else(Sound("mirror.giggles"), Replay(aniTickles));
}

sealed class Cedrin_40_tool_0 : RoomPart    // the compact: a hairpin opens its catch
{
    ClickButton clickButton; SceneObject goItem; Anim ani;

    protected override void Init() =>
        Use(0, clickButton, Hairpin,
            Clue("Cedrin_40_GameInfo0"), UseUp(Compact), Sound("lock.click", .5), Sound("paper.put", 1), Play(ani, Take(Slip, goItem), Close()));
}

sealed class Cedrin_40_tool_1 : RoomPart    // the roll of plaster
{
    ClickButton clickButton; SceneObject goItem; Anim ani;

    protected override void Init() => Combine(clickButton, ani, goItem, Plaster, with: Scissors, into: Strip);
}
