// Level 22: the rabbit who pounds herbs on the moon has fallen down. His moon drink makes him so light that he hops home, and he leaves the gate open.

using static Birsk_22;

sealed class Birsk_22 : RoomPart            // a moon gate behind frosted glass
{
    public const int Book = 0, Drink = 2, Discs = 3, Herbs = 4, Mortar = 7, Powder = 8, Seeds = 9;
    public static readonly ItemPiece SownHerb = new(Herbs, 2), WildHerb = new(Herbs, 3);

    static readonly ToolItem[] Items = Table(
        Row(Book, window: "tool_0"), Row(1, given: 0), Row(Drink), Row(Discs), Row(Herbs, pieces: 3), Row(Herbs, pieces: 3),
        Row(Herbs, pieces: 3), Row(Mortar, window: "tool_1"), Row(Powder), Row(Seeds));

    /// <summary>The moon on each disc of the lid, which is also the disc's place. 0 is the new moon. The first two discs are missing.</summary>
    public static readonly int[] moons = [2, 5, 0, 1, 3, 4];
    public static readonly int[] discsAtFirst = [0, 3, 4, 2, 5, 1];             // the place of each disc at first
    public static readonly int[] scoops = [1, 3, 2];                            // scoops of dew, stardust and leaf tea

    Anim animator; NextButton next;

    protected override void Init()
    {
        Loop("crickets.loop", volume: .5);
        Solved(8, Goto[5],
            Sound("door.slide", .2), Sound("appear", 1.2, 1.5, 1.8), Sound("jump", 2.1, 2.6, 3.1, 3.6), Sound("shine", 4.3),
            Meanwhile(Play(animator, Show(next))));
    }
}

sealed class Birsk_22_0() : _Template_PickupItem(Discs);     // a cushion for moon discs

sealed class Birsk_22_1 : RoomPart          // the moon tin, a small pagoda
{
    ClickButton GetMc0; SceneObject Mc0, Mc1; Anim anim0;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("can.open"), Play(anim0, Enable(GetMc0)));
        Pick(0, GetMc0, Mc0, Mortar, Take(Seeds, Mc1), Hide(Mc1));
    }
}

sealed class Birsk_22_1_0 : RoomPart        // the lid of the moon tin
{
    ClickButton openBtn0; SceneObject[] bullet; Anim aniLack; PagodaClickGame game;

    protected override void Init()
    {
        game = new(this, discsAtFirst, moons);
        Use(0, openBtn0, Discs, Sound("piece.put"), Show(bullet[0], bullet[1]), Ready(game)).Else(Sound("clang"), Replay(aniLack));
        Host(1, game);
    }
}

sealed class Birsk_22_2 : RoomPart          // a low shelf
{
    ClickButton[] GetMc; SceneObject[] Mc;

    protected override void Init()
    {
        Pick(0, GetMc[0], Mc[0], Book);
        Pick(1, GetMc[1], Mc[1], Herbs);
    }
}

sealed class Birsk_22_3 : RoomPart          // the flower bed: one herb grows wild, another must be sown
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim0, aniSown, aniLack; GetStarsButtonV2 star;

    protected override void Init()
    {
        Press(2, OpenBtn0, Sound("dig", 0, .7), Play(anim0, Enable(OpenBtn1)));
        Use(0, OpenBtn1, Seeds, Sound("sand", .2), Sound("appear", 1.2), Play(aniSown, Enable(GetMc0))).Else(Sound("earth.thud"), Replay(aniLack));
        Pick(1, GetMc0, mc0, SownHerb);
        Pick(3, GetMc1, mc1, WildHerb);
    }
}

sealed class Birsk_22_4 : RoomPart          // the rabbit's kitchen
{
    ClickButton openBtn0, getMc0; SceneObject mc0; Anim anim0, aniPowder, aniLack; Chemicals game; ClickButton helpBtn, helpImg;

    protected override void Init()
    {
        game = new(this, scoops);
        RuleCard(helpBtn, helpImg);
        Use(0, openBtn0, Powder, Sound("sand", .5), Play(aniPowder, Ready(game))).Else(Sound("glass.tap"), Replay(aniLack));
        Host(1, game, Sound("water.fill"), Sound("shine", 1.2), Play(anim0, Enable(getMc0)));
        Pick(2, getMc0, mc0, Drink);
    }
}

sealed class Birsk_22_5 : RoomPart          // the rabbit on the sill
{
    ClickButton OpenBtn0; Anim anim0, aniRub;

    protected override void Init() => Use(0, OpenBtn0, Drink, Sound("drink", .5), Sound("spell", 1.5), Play(anim0)).Else(Sound("rabbit"), Replay(aniRub));
}

sealed class Birsk_22_tool_0 : RoomPart     // the rabbit's book, whose last page shows how to mix the moon drink
{
    ClickButton open, open1; SceneObject pages; Anim[] leaves;

    protected override void Init()
    {
        Unsaved(pages);
        LeafThrough(open, open1, leaves, "page", Finish(0));
    }
}

sealed class Birsk_22_tool_1 : RoomPart     // the mortar, with three leaves painted on it
{
    ClickButton OpenBtn0; SceneObject mc0; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Herbs, UseUp(Mortar), Sound("leaves"), Sound("stone.grain", .9, 1.5, 2.1), Play(anim0, Take(Powder, mc0), Close()))
            .Else(Sound("stone.tap"), Replay(aniLack));
}
