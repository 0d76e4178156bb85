// Level 29: a flytrap with a cold has swallowed the battery of the glass door.
// The player makes tea from weighed leaves, water and a flame, and it opens her mouth.

using static Dovra_29;

sealed class Dovra_29 : RoomPart            // the clinic for plants, with the largest patient beside the exit
{
    public const int Scissors = 0, LeafHalf = 1, RoundLeaves = 2, Key = 3, PointedLeaves = 4, Bulb = 5,
        Water = 6, Tea = 7, Battery = 8, Card = 9, Recipe = 10, SeedBag = 11;
    public static readonly ItemPiece OtherHalf = new(LeafHalf, 2), LongBag = new(SeedBag, 1), ShortBag = new(SeedBag, 2);

    static readonly ToolItem[] Items = Table(
        Row(Scissors), Row(LeafHalf, pieces: 2), Row(RoundLeaves), Row(Key), Row(PointedLeaves), Row(Bulb), Row(Water), Row(Tea), Row(Battery), Row(Card),
        Row(Recipe, info: "item10Show"), Row(LeafHalf, pieces: 2), Row(SeedBag, pieces: 2), Row(SeedBag, pieces: 2));

    Anim aniOpen; NextButton nextButton;

    protected override void Init() => Solved(8, Goto[7], Sound("openDoorSnd"), Play(aniOpen, Show(nextButton)));
}

sealed class Dovra_29_0 : RoomPart          // the pedal bin, whose lid only stays open for a moment
{
    const double OpenSeconds = 2;

    ClickButton butUseItem; ClickButton[] GetMc; SceneObject[] mc; Anim ani0;
    double shutsAt;

    protected override void Init()
    {
        Start(Disable(GetMc));
        Step(10, Disable(butUseItem));
        Pick(0, GetMc[0], mc[0], Scissors, Call(Longer), If(() => Did(0, 1), Do(10)));
        Pick(1, GetMc[1], mc[1], LeafHalf, Call(Longer), If(() => Did(0, 1), Do(10)));
        On(butUseItem, Disable(butUseItem), Enable(GetMc), Sound("box.open"), Call(Open), Play(ani0));
        Hidden(Call(() => shutsAt = 0));
    }

    void Longer() => shutsAt += OpenSeconds;

    void Open()
    {
        shutsAt = Clock.instance.Now + OpenSeconds;
        Clock.instance.When(this, () => !ani0.IsPlaying && (Clock.instance.Now >= shutsAt || Did(0, 1)),
            () => Run([Disable(GetMc), Sound("box.close"), Rewind(ani0, If(() => !Did(10), Enable(butUseItem)))]));
    }
}

sealed class Dovra_29_1 : RoomPart          // a tied-up parcel of seeds
{
    ClickButton butUseItem; SceneObject goItem, goItem1; Anim ani0;

    protected override void Init() =>
        Use(0, butUseItem, Scissors,
            Sound("scissors", .3, .7), Sound("box.open", 1.1), Play(ani0, Take(OtherHalf, goItem), Take(LongBag, goItem1), Hide(goItem, goItem1)));
}

sealed class Dovra_29_2 : RoomPart          // the medicine cupboard, which opens when its leaf is mended
{
    ClickButton butUseItem; ClickButton[] GetMc; SceneObject[] mc; Anim ani0;

    protected override void Init()
    {
        Use(10, butUseItem, LeafHalf, Sound("clay.put", .7, 1.1), Sound("tape.rip", 1.3), Sound("cupboard.open", 1.8), Play(ani0, Enable(GetMc)));
        Pick(0, GetMc[0], mc[0], Key);
        Pick(1, GetMc[1], mc[1], RoundLeaves);
    }
}

sealed class Dovra_29_3 : RoomPart          // the tea table: scales, a bowl over a flame, a flap
{
    const int RoundUnits = 6, PointedUnits = 4;

    ClickButton[] GetMc, butFaMa; SceneObject[] mc; Anim aniOpen;
    ClickButton butFaMaBack, butFaMaBackR, butWan, butGetItem; SceneObject tranGan, tranTianPingL, tranTianPingR, goCaoYaoC, goItem;
    Anim aniCaoYao6, aniCaoYao4, aniCaoYao6True, aniCaoYao4True, aniChong, aniYaoShui;
    HerbScales scales;

    protected override void Init()
    {
        Solved(10, Goto[0], Sound("box.open"), Play(aniOpen, Enable(GetMc)));
        Pick(0, GetMc[0], mc[0], Bulb);
        Pick(1, GetMc[1], mc[1], ShortBag);

        scales = new(this, butFaMa, butFaMaBack, tranGan, tranTianPingL, tranTianPingR, "Dovra_29_GameInfo0",
            [(0, RoundUnits, new(butFaMaBackR) { With = RoundLeaves }), (1, PointedUnits, new(butFaMaBackR) { With = PointedLeaves })],
            rest: () => Did(9) ? [new(butWan) { With = Water }] : [butWan, new(butWan) { With = Water }]);
        Unsaved([tranGan, tranTianPingL, tranTianPingR, .. butFaMa]);
        On(butFaMaBackR,
            Keeps(RoundLeaves, Keeps(PointedLeaves, If(() => scales.Units == 0, CantDo()).Else(Refuse())), Weigh(4, PointedLeaves, PointedUnits, aniCaoYao4)),
            Weigh(6, RoundLeaves, RoundUnits, aniCaoYao6));
        Step(6, Hide(aniCaoYao6), Sound("leaves"), Play(aniCaoYao6True), Set(() => scales.Did(0)));
        Step(4, Hide(aniCaoYao4), Sound("leaves"), Play(aniCaoYao4True), Set(() => scales.Did(1)));

        // First the player warms the leaves, then pours water on them.
        On(butWan, If(() => !Did(4, 6), CantDo()).Else(If(() => !Did(9), Do(9)).Else(Needs(Water), Call(() => scales.Did(3)))));
        Step(9, Sound("match"), Play(aniChong, Show(goCaoYaoC)), Set(() => scales.Did(2)));
        Win(7, scales, UseUp(Recipe), Disable(butWan), Sound("water.pour", .4), Sound("shine", 2), Play(aniYaoShui, Enable(butGetItem)));
        Pick(8, butGetItem, goItem, Tea, Hide(aniChong));
    }

    /// <summary>Leaves that weigh less or more than the weights go back into their jar.</summary>
    Effect Weigh(int step, int leaves, int units, Anim pours) =>
        If(() => scales.Units == 0, Refuse()).Else(Sound("yek29_DaoCheng", .3), Play(pours, Move(() => scales.Weigh(units), () => { },
            If(() => scales.Units == units, UseUp(leaves), Do(step), Call(() => scales.Weigh(0)))
                .Else(Sound("ui.no"), Call(scales.Doubt), Rewind(pours), Call(() => scales.Weigh(0))))));
}

sealed class Dovra_29_3_0 : RoomPart        // the lock of the flap
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init() => Use(0, OpenBtn0, Key, Sound("unlock", .7), Play(anim0));
}

sealed class Dovra_29_4 : RoomPart          // the tea shelf: the recipe, pointed leaves, the star
{
    ClickButton[] GetMc; SceneObject[] mc; GetStarsButtonV2 star;

    protected override void Init()
    {
        Shown(Clue("Dovra_29_GameInfo0"));          // the player can read the recipe without taking it
        Pick(0, GetMc[0], mc[0], Recipe);
        Pick(1, GetMc[1], mc[1], PointedLeaves);
    }
}

sealed class Dovra_29_5 : RoomPart          // five pots under a sun lamp, which also reveals the blue prints below them
{
    static readonly int[] winIndexs = [3, 1, 2, 0, 2];          // 0 bud, 1 half open, 2 open, 3 asleep
    static readonly int[] printedPots = [2, 4, 0, 1, 3];        // the pot for each blue print, which has as many dots

    ClickButton butUseItem, butGetItem; ClickButton[] butClickHuas; SceneObject goItemShow, goItemHide, goItem; Anim ani0, aniShow, aniOpen;

    protected override void Init()
    {
        Use(0, butUseItem, Bulb,
            Sound("wood.turn", .5), Sound("lamp.flicker", 1.3), Sound("appear", 1.8), Show(goItemShow),
            Play(ani0, Hide(goItemHide), Clue("Dovra_29_GameInfo1")));
        Win(12, Wheels(butClickHuas, winIndexs, clue: "Dovra_29_GameInfo1", sound: "yek29_DaoCheng").MayBeGuessed().Quiet(),
            Sound("curtain"), Play(aniShow, Show(Goto[0])));
        Solved(10, Goto[0], Sound("glass.slide"), Play(aniOpen, Enable(butGetItem)));
        Pick(1, butGetItem, goItem, Water);
    }
}

sealed class Dovra_29_5_0 : RoomPart        // the front of the glass case
{
    static readonly int[] mapType = [5, 2, 3, 1, 5, 1, 2, 4, 3, 1, 2, 4];       // 1 torch flower, 2 cup flower, 3 leaf, 4 thistle, 5 wheat
    static readonly int[] bags = [5, 203, 104, 5, 2, 104, 503, 1, 24];          // the pictures on each bag, 0 for none; three bags hang on each rail
    static readonly int[] firstPlaces = [1, 5, 8, 3, 5, 8, 3, 7, 9], winPosIndex = [4, 6, 9, 0, 1, 5, 0, 3, 10];
    static readonly int[] missingBags = [1, 8];

    ClickButton butUseItem; ClickButton[] dragItems; SceneObject gaps; Anim ani0; DragItemGame17_29 dragItemGame17_29;

    protected override void Init()
    {
        dragItemGame17_29 = new(this, mapType, bags, firstPlaces, winPosIndex) { MovesBeforeReady = true };
        Use(0, butUseItem, SeedBag,
            Sound("paper.put", .5, .9), Play(ani0, Hide(ani0, gaps), Show([.. missingBags.Select(bag => dragItems[bag])]), Ready(dragItemGame17_29)));
        Host(dragItemGame17_29);
    }
}

sealed class Dovra_29_6 : RoomPart          // the flytrap
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniSneeze;

    protected override void Init()
    {
        Use(0, OpenBtn0, Tea, Sound("drink", 1.1, 1.6), Sound("cork", 2.6), Play(anim0, Enable(GetMc0))).Else(Sound("sneeze"), Replay(aniSneeze));
        Pick(1, GetMc0, mc0, Battery);
    }
}

sealed class Dovra_29_7 : RoomPart          // the box of the glass door: it returns a card for the battery, and the card opens it
{
    ClickButton butUseItem, butUseItem1; SceneObject goItem; Anim ani0, ani01;

    protected override void Init()
    {
        Use(0, butUseItem, Battery, Sound("lock.click", .8), Sound("power.up", 1), Sound("printer.step", 1.5), Play(ani0, Take(Card, goItem), Hide(goItem)));
        Use(1, butUseItem1, Card, Sound("card", .7), Sound("key.right", 1), Play(ani01), Done());
    }
}
