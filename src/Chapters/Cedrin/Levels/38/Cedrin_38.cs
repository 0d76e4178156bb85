// Level 38: a sleepy wizard has turned himself into a teapot, right in front of his own door. With the wand, the player catches his runaway things.
// They make the right tea, and he is himself again.

using static Cedrin_38;

sealed class Cedrin_38 : RoomPart           // the wizard's library, with the teapot snoring in front of the door
{
    public const int Wand = 0, Ring = 1, Tea = 2, Sugar = 3, Spectacles = 4, Biscuit = 5, Book = 6, Cup = 7;

    static readonly ToolItem[] Items = Table(Row(Wand, uses: 5), Row(Ring), Row(Tea), Row(Sugar), Row(Spectacles), Row(Biscuit), Row(Book), Row(Cup));

    // Pictures of cups and books: 0 moon, 1 frog, 2 leaf, 3 key, 4 flame, 5 shell.
    public static readonly PerPlayer hops = new([2, 0, 5, 1, 4, 3]);       // the turn in which each cup hops, and the place of its book
    public static readonly PerPlayer booksAtFirst = new([5, 1, 4, 3, 2, 0], () => [.. hops.Skip(2), .. hops.Take(2)]);     // none of them in its place

    ClickButton him; Anim aniWake, aniHim; NextButton nextTo;

    protected override void Init()
    {
        On(him, Refuse(), Sound("teapot.hiccup"), Replay(aniHim));      // with an item in hand, `answers` would open the sugar bowl behind him
        Solved(1, Goto[7], Sound("teapot.wakes"), Sound("teapot.hiccup", 2.2), Sound("door.big", 3), Meanwhile(Play(aniWake, Show(nextTo))));
        On(nextTo, Finish(0));      // the walkthrough continues from there to the star
    }
}

sealed class Cedrin_38_0 : RoomPart         // the tea table, where six cups hop one after the other
{
    const int Last = 5;
    const double FirstHop = .5, Beat = 1.1;             // in the clip

    ClickButton GetMc0, cups; SceneObject Mc0; Anim aniHops;

    Wait? hop;

    protected override void Init()
    {
        Shown(Clue("Cedrin_38_GameInfo0"));
        Grown(Call(() => aniHops.Time = 0), Call(() => Hear(0, FirstHop)));
        Hidden(Call(() => hop?.Stop()));
        Pick(2, GetMc0, Mc0, Wand);
        On(cups, Refuse());     // the cups want no sugar
    }

    /// <summary>Plays the sounds of the hops, round after round, until the player leaves.</summary>
    void Hear(int place, double seconds) => hop = Clock.instance.After(this, seconds, () =>
    {
        PlayNewSound($"cup.hop{place}");
        if (place < Last) Hear(place + 1, Beat);
        else Hear(0, aniHops.Seconds - Beat * Last);
    });
}

sealed class Cedrin_38_1 : RoomPart         // a winged book that flies around the moon lamp
{
    ClickButton openBtn0; SceneObject flying, caught; Anim anim0; MagicUseRoom_0 game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, Wand, Ready(game)).Else(Sound("flap"));
        Host(1, game, Hide(flying), Sound("shine"), Sound("paper.put", 1.2), Play(anim0, Take(Book, caught), Hide(caught)));
    }
}

sealed class Cedrin_38_2 : RoomPart         // the shelf: six books that belong in the order of the cups
{
    ClickButton openBtn0; ClickButton[] bullet; SceneObject found, row; Anim aniPut, aniHops, aniLack, anim0;

    protected override void Init()
    {
        // The books hop like the cups, but in another order.
        Use(0, openBtn0, Book, Sound("wood.tap", .6), Play(aniPut, Show(found), Hide(aniPut), Sound("books.hop"), Replay(aniHops)))
            .Else(Sound("wood.tap"), Replay(aniLack));
        Win(1, Swap(bullet, booksAtFirst, hops, clue: "Cedrin_38_GameInfo0", sound: "tnf_xifu", seconds: .2).Quiet(),
            Hide(row), Sound("tnf_shuguiyidong", .3), Play(anim0, Enable(Goto[0])));
        Solved(4, Goto[0]);
    }
}

sealed class Cedrin_38_2_0 : RoomPart       // the niche behind the shelf: a hungry bookworm who wears a brass ring
{
    ClickButton OpenBtn0, GetMc0, worm; SceneObject mc0; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Biscuit, Sound("worm.munches", .9), Sound("coin", 1.5), Play(anim0, Enable(GetMc0))).Else(Sound("worm.hungry"), Replay(aniLack));
        Pick(1, GetMc0, mc0, Ring, Done(stays: true));
        Answers(worm, aniLack, "worm.munches");
    }
}

sealed class Cedrin_38_3 : RoomPart         // a galloping sugar bowl: the wand calls stars, and these make a net
{
    ClickButton openBtn0, getMc0, helpBtn, helpImg; SceneObject running, mc0, net; Anim anim0; DragLineConnGame game;

    protected override void Init()
    {
        game = new(this);
        RuleCard(helpBtn, helpImg);
        Use(0, openBtn0, Wand, Sound("shine"), Show(net), Ready(game)).Else(Sound("bowl.gallops"));
        Host(1, game, Hide(net, running), Sound("shine"), Sound("clay.put", .7), Sound("glass.tap", 1.4), Play(anim0, Enable(getMc0)));
        Pick(2, getMc0, mc0, Sugar);
    }
}

sealed class Cedrin_38_4 : RoomPart         // the dresser, with spectacles on its ledge and a biscuit behind the round plate
{
    ClickButton GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("cupboard.open"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Biscuit);
        Pick(2, GetMc1, mc1, Spectacles);
    }
}

sealed class Cedrin_38_4_0 : RoomPart       // the plate of the dresser: a dragon in three rings
{
    CenterWheelRotationGame game;

    protected override void Init()
    {
        game = new(this, [4, 9, 7]);
        Host(1, game);
    }
}

sealed class Cedrin_38_5 : RoomPart         // the wizard's portrait: when he gets his spectacles, he shows how to move a wand
{
    ClickButton OpenBtn0, picture; Anim anim0, aniSquint;

    protected override void Init()
    {
        Use(0, OpenBtn0, Spectacles, Clue("Cedrin_38_GameInfo1"), Sound("glass.tap", .4), Sound("shine", 1), Play(anim0)).Else(Sound("hm"), Replay(aniSquint));
        Answers(picture, aniSquint, "hm");
    }
}

sealed class Cedrin_38_6 : RoomPart         // the stove: tea for the pot, sugar for the cup, and the wand for nine flames
{
    public static readonly int[] bellows = [1, 1, 1, 1, 0, 1, 0, 1, 1];     // the flames that blow at their neighbours

    ClickButton openBtn0, openBtn1, openBtn2, grate, early, getMc0; SceneObject teaIn, sugarIn, mc0, burner;
    Anim anim0, aniCold, aniNoTea, aniNoSugar; PowerSwitchLinkageGame game;

    protected override void Init()
    {
        game = new(this);
        On(grate, If(() => !Did(3), Replay(aniNoTea)), If(() => !Did(4), Replay(aniNoSugar)));      // no fire until there is something to brew
        On(early, Refuse(), Sound("glass.tap"), Replay(aniNoTea));      // the tea comes first, then the sugar
        Use(3, openBtn0, Tea, Sound("water.drop"), Hide(early), Show(teaIn), If(() => Did(3, 4), Show(openBtn2))).Else(Sound("metal.drop"));
        Use(4, openBtn1, Sugar, Sound("glass.tap"), Show(sugarIn), If(() => Did(3, 4), Show(openBtn2))).Else(Sound("glass.tap"));
        Use(0, openBtn2, Wand, Sound("match"), Show(burner), Ready(game)).Else(Sound("metal.drop"), Replay(aniCold));
        Host(1, game, Hide(burner, sugarIn), Sound("match"), Sound("bubbles", .8), Sound("water.pour", 1.9), Play(anim0, Enable(getMc0)));
        Pick(2, getMc0, mc0, Cup);
    }
}

sealed class Cedrin_38_7 : RoomPart         // the teapot, with the wizard's hat as its lid
{
    ClickButton OpenBtn0; Anim anim0, aniSnore;

    protected override void Init() =>
        Use(0, OpenBtn0, Cup, Sound("clay.slide", .2), Sound("water.pour", 1), Sound("teapot.hiccup", 2.4), Play(anim0)).Else(Sound("snore"), Replay(aniSnore));
}

sealed class Cedrin_38_8 : RoomPart         // the star window: three glass balls catch the light of a hidden star
{
    ClickButton openBtn0, pane; GetStarsButtonV2 star; SceneObject glass; Anim anim0, aniTwinkle; RotateBallGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, Wand, Sound("shine"), Show(glass), Ready(game)).Else(Sound("star.moves"), Replay(aniTwinkle));
        Host(1, game, Hide(glass), Sound("shine"), Play(anim0, If(() => !StarIsTaken(), Enable(star))));
        Answers(pane, aniTwinkle, "star.moves");
        On(star, Hide(pane, aniTwinkle));       // this was the star behind the pane
        Start(If(StarIsTaken, Hide(openBtn0, pane, aniTwinkle)));
    }
}

sealed class Cedrin_38_9 : RoomPart         // the tea chest: one medallion of the garden on its lid is missing
{
    public static readonly int[] medalsAtFirst = [1, 6, 0, 8, 7, 4, 2, 5, 3];     // the place of each medallion, row by row

    ClickButton openBtn0, getMc0, helpBtn, helpImg; SceneObject middle, lid, mc0; Anim anim0, aniLack; JigsawPuzzleClickGame game;

    protected override void Init()
    {
        game = new(this);
        RuleCard(helpBtn, helpImg);
        Use(0, openBtn0, Ring, Sound("metal.drop"), Show(middle), Ready(game)).Else(Sound("wood.tap"), Replay(aniLack));
        Host(1, game, Hide(lid), Sound("box.open"), Play(anim0, Enable(getMc0)));
        Pick(2, getMc0, mc0, Tea);
    }
}
