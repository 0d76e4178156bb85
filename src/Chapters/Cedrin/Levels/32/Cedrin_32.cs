// Level 32: a kiss has turned the frog into a prince, and now he has to govern.
// Three lemonades turn him back, and the crown that he leaves behind opens the door to his pond.

using static Cedrin_32;

sealed class Cedrin_32 : RoomPart           // the inn behind the waterfall, with the prince sitting in front of the door
{
    public const int Tile = 0, Coin = 1, Disc = 2, Berry = 3, Dragonfly = 4, Tin = 5, Orange = 6, Lemonade = 7,
        BerryLemonade = 8, OrangeLemonade = 9, Crown = 10, Magnet = 11;
    public static readonly ItemPiece OtherDragonfly = new(Dragonfly, 2);

    // The player never gets the tile.
    static readonly ToolItem[] Items = Table(
        Row(Tile, info: "item0Show", given: 0), Row(Coin), Row(Disc), Row(Berry), Row(Dragonfly, pieces: 2),
        Row(Tin, window: "tool_0"), Row(Dragonfly, pieces: 2),
        Row(Orange), Row(Lemonade), Row(BerryLemonade), Row(OrangeLemonade), Row(Crown), Row(Magnet));

    Anim onDoor; NextButton next0;

    protected override void Init()
    {
        Loop("water.loop", volume: .35);
        Solved(13, Goto[7], Sound("frogleaves"), Meanwhile(Play(onDoor, Show(next0))));
    }
}

sealed class Cedrin_32_0 : RoomPart         // the card box and its tile: the water in front of it parts when the player comes near
{
    ClickButton getMc0, openBtn1_TipCard; SceneObject mc0; Anim anim0, aniWater;

    protected override void Init()
    {
        Shown(Clue("Cedrin_32_GameInfo0"), Clue("Cedrin_32_GameInfo1"));
        Grown(Sound("water.pour"), Meanwhile(Play(aniWater)));
        Hidden(Set(() => aniWater.Pose(0)));
        Unsaved(aniWater);
        On(openBtn1_TipCard, Read("item0Show"));
        Solved(0, Goto[0], Sound("pvr_dakaixiangzi"), Play(anim0, Show(getMc0)));
        Pick(1, getMc0, mc0, Magnet);
    }
}

sealed class Cedrin_32_0_0 : RoomPart       // the three wheels of the card box
{
    static readonly int[] metamorphosis = [2, 0, 1];        // crown, tadpole, frog

    ClickButton[] password;

    protected override void Init() => Win(0, Wheels(password, metamorphosis, clue: "Cedrin_32_GameInfo1", sound: "lock.wheel"));
}

sealed class Cedrin_32_1 : RoomPart         // the drain, with something made of copper below
{
    ClickButton openBtn0; SceneObject mc0; Anim anim0, aniGlint;

    protected override void Init() =>
        Use(0, openBtn0, Magnet, Sound("chain", .2), Sound("coin.one", 1.2), Play(anim0, Take(Coin, mc0), Hide(mc0)))
            .Else(Sound("water.drop"), Replay(aniGlint));
}

sealed class Cedrin_32_2 : RoomPart         // the long drawer under six stone frogs
{
    ClickButton getMc0; SceneObject mc0, mc1; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("drawer.open"), Play(anim0, Show(getMc0)));
        Pick(1, getMc0, mc0, Dragonfly, Take(Tin, mc1), Hide(mc1));
    }
}

sealed class Cedrin_32_2_0 : RoomPart       // six cups. Each stone frog looks towards the handle of its cup, and on the tile he has a fly on that side
{
    static readonly int[] handles = [1, 0, 1, 1, 0, 0];     // 0 right, 1 left

    ClickButton[] cups;

    protected override void Init() => Win(0, Wheels(cups, handles, clue: "Cedrin_32_GameInfo0", sound: "clay.put"));
}

sealed class Cedrin_32_3 : RoomPart         // the music cabinet, without a disc
{
    ClickButton openBtn0, getMc0; SceneObject mc0; Anim anim0, aniPin;

    protected override void Init()
    {
        Use(0, openBtn0, Disc, Sound("record.needle", .7), Sound("frogwaltz", 1), Play(anim0, Show(getMc0))).Else(Sound("gear.tick"), Replay(aniPin));
        Pick(1, getMc0, mc0, OtherDragonfly);
    }
}

sealed class Cedrin_32_4 : RoomPart         // a wheel painted as a pond: four dragonflies, each with a place of her own
{
    static readonly int[] rays = [3, 8, 5, 0];
    static readonly int[] innerRings = [2, 0, 1, 2], outerRings = [3, 1, 2, 3];

    ClickButton openBtn0, getMc0; SceneObject mc0_Orange; SceneObject[] late; Anim anim0, anim1_PlayEnd, aniGap; DartsMiniGame game;

    protected override void Init()
    {
        game = new(this, rays, innerRings, outerRings) { Asks = Asks.Once };
        Use(0, openBtn0, Dragonfly, Sound("wings"), Sound("flap", .7), Play(anim0, Hide(anim0), Show(late), Ready(game))).Else(Sound("flap"), Replay(aniGap));
        Host(1, game, Sound("pvr_feibiaopandakai"), Play(anim1_PlayEnd, Show(getMc0)));
        Pick(2, getMc0, mc0_Orange, Orange);
    }
}

sealed class Cedrin_32_5 : RoomPart         // three presses: one has lemons, the others need an orange and a berry
{
    ClickButton openBtn0, openBtn1_Orange, openBtn2_Bayberry, openBtn3_Star, getMc0, getMc1_Orange, getMc2_Bayberry; SceneObject mc0_Cup, mc1_Cup, mc2_Cup;
    Anim anim0_Beer, anim1_Orange, anim2_Baybeery, anim4_Star; Anim[] aniJar; GetStarsButtonV2 star;

    protected override void Init()
    {
        Press(0, openBtn0, Sound("squeeze"), Sound("water.fill", .7), Meanwhile(Play(anim0_Beer, Show(getMc0))));
        Pick(1, getMc0, mc0_Cup, Lemonade, If(() => !StarIsTaken(), Show(openBtn3_Star)));
        Use(2, openBtn1_Orange, Orange, Sound("squeeze", .5), Sound("water.fill", 1.1), Meanwhile(Play(anim1_Orange, Show(getMc1_Orange))))
            .Else(Sound("glass.clink"), Replay(aniJar[0]));
        Pick(3, getMc1_Orange, mc1_Cup, OrangeLemonade);
        Use(4, openBtn2_Bayberry, Berry, Sound("squeeze", .5), Sound("water.fill", 1.1), Meanwhile(Play(anim2_Baybeery, Show(getMc2_Bayberry))))
            .Else(Sound("glass.clink"), Replay(aniJar[1]));
        Pick(5, getMc2_Bayberry, mc2_Cup, BerryLemonade);
        Press(6, openBtn3_Star, Sound("leaves"), Play(anim4_Star, Enable(star)));
    }
}

sealed class Cedrin_32_6 : RoomPart         // the prince, who gets three lemonades
{
    ClickButton openBtn0, getMc0; SceneObject mc0; Anim anim0, anim1, anim2, aniSigh; Anim[] aniDrink;

    protected override void Init()
    {
        // The order of the lemonades doesn't matter. After the first he turns green, after the second his boots burst, after the third he is gone.
        Step(0, Sound("frog", 1.3), Play(anim0));
        Step(1, Sound("cloth", 1.2), Sound("frog", 1.4), Play(anim1));
        Step(2, Sound("jump", 1.5), Sound("frog", 2.2, 2.6), Play(anim2, Show(getMc0)));
        for (int i = 0; i < 3; i++)
            Use(4 + i, openBtn0, Lemonade + i,
                Sound("pvr_xingxinghejiu", .3), Play(aniDrink[i]), If(() => Glasses == 1, Do(0)), If(() => Glasses == 2, Do(1)), If(() => Glasses == 3, Do(2)))
                .Else(Sound("sigh"), Replay(aniSigh));
        Pick(3, getMc0, mc0, Crown);
    }

    int Glasses => new[] { 4, 5, 6 }.Count(step => Did(step));
}

sealed class Cedrin_32_7 : RoomPart         // the door, with a hollow in the shape of the prince's crown
{
    ClickButton openBtn0; Anim anim0, aniHollow;

    protected override void Init() =>
        Use(0, openBtn0, Crown, Sound("lock.click", .8), Sound("unlock", 1.2), Play(anim0)).Else(Sound("door.stuck"), Replay(aniHollow));
}

sealed class Cedrin_32_tool_0 : RoomPart    // the round tin
{
    ClickButton openBtn0, getMc0; SceneObject mc0, mc1; Anim anim0, aniHollow;

    protected override void Init()
    {
        Use(0, openBtn0, Coin, Sound("coin.in", .5), Sound("can.open", 1), Play(anim0, Show(getMc0))).Else(Refuse(), Sound("metal.drop"), Replay(aniHollow));
        Pick(1, getMc0, mc0, Disc, Take(Berry, mc1), Hide(mc1), UseUp(Tin), Close());
    }
}
