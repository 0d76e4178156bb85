// Level 49: on the night of the feast, an old neighbour can't sleep. In return for cold grape juice he hands out a key.
// It opens a cupboard with a telescope, which shows the code of the gate.

using static Birsk_49;

sealed class Birsk_49 : RoomPart            // the courtyard of an inn
{
    public const int Bell = 0, Jug = 1, Grapes = 2, Branch = 3, Basket = 4, Scissors = 5, Telescope = 6, Chime = 7, GrapeKey = 8, Juice = 10, Slip = 11;

    static readonly ToolItem[] Items = Table(
        Row(Bell), Row(Jug), Row(Grapes), Row(Branch), Row(Basket), Row(Scissors), Row(Telescope), Row(Chime), Row(GrapeKey),
        Row(9, given: 0), Row(Juice), Row(Slip, info: "item11Show"));

    public static readonly int[] sails = [6, 3, 8, 5];          // square, pointed, round, torn
    public static readonly int[] homes = [4, 1, 0, 3, 2];       // the chime whose flower is above each hook of the cellar door
    public static readonly int[] chimes = [2, 4, 1, 5, 3];      // the hook of each chime at first

    ClickButton getMc0, OpenBtn0; SceneObject mc0, tube; Anim an0; NextButton next0;

    protected override void Init()
    {
        Loop("crickets.loop", volume: .5);
        Solved(2, Goto[3], Enable(Goto[4]));
        Pick(8, getMc0, mc0, Basket);
        Use(9, OpenBtn0, Telescope, Sound("piece.put"), Show(tube), Enable(Goto[7]), Open<Birsk_49_7>());
        Solved(7, Goto[8], Sound("gate.opens"), Sound("neighbour.hums", 1.2), Play(an0, Show(next0)));
    }
}

sealed class Birsk_49_0 : RoomPart          // the grape press, with a forked branch in it
{
    ClickButton GetMc0, OpenBtn0, GetMc1; SceneObject mc0, mc; Anim anim0, aniLack;

    protected override void Init()
    {
        Pick(2, GetMc0, mc0, Branch, Enable(OpenBtn0));
        Use(0, OpenBtn0, Grapes, Sound("grapes.pressed", .7), Play(anim0, Enable(GetMc1))).Else(Sound("wood.creak"), Replay(aniLack));
        Pick(1, GetMc1, mc, Jug);
    }
}

sealed class Birsk_49_1 : RoomPart          // a bell in the vine, too high for a hand
{
    ClickButton OpenBtn0; SceneObject bell; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Branch, Sound("leaves.rustle"), Sound("neighbour.bell", .8), Play(anim0, Take(Bell, bell), Hide(bell)))
            .Else(Sound("leaves.rustle"), Replay(aniLack));
}

sealed class Birsk_49_2 : RoomPart          // the neighbour's window
{
    ClickButton OpenBtn0, GetMc0, OpenBtn10, OpenBtn1, GetMc1, OpenBtn5; SceneObject mc0, mc00, mc1; GetStarsButtonV2 star;
    Anim anim0, panel, anim1, aniLack, aniRing, aniShake, aniHmph, aniShout, aniStar;
    int rings;

    /// <summary>The neighbour shouts at the fifth ring, the tenth, the twentieth and so on. The three rings that bring the star don't count.</summary>
    bool IsTooMuch => rings % 5 == 0 && int.IsPow2(rings / 5);

    protected override void Init()
    {
        Use(0, OpenBtn0, Bell, Sound("neighbour.bell", .5), Play(anim0, Show(mc0, mc00), Sound("panel.slides"), Play(panel, Enable(GetMc0))))
            .Else(Sound("wood.tap"), Replay(aniLack));
        Pick(1, GetMc0, mc0, Chime, Take(Slip, mc00), Hide(mc00), Sound("panel.slides"), Rewind(panel, Enable(OpenBtn10)));
        Press(10, OpenBtn10, Sound("neighbour.bell"), Replay(aniRing), Sound("panel.slides", .5), Play(panel, Enable(OpenBtn1)));
        Use(2, OpenBtn1, Juice, UseUp(Slip), Sound("neighbour.drinks", .8), Play(anim1, Show(mc1), Enable(GetMc1))).Else(Sound("hm"), Replay(aniShake));
        Pick(3, GetMc1, mc1, GrapeKey, Sound("panel.slides"), Rewind(panel, Show(OpenBtn5)));

        On(OpenBtn5, Sound("neighbour.bell"), Call(() => rings++),
            If(() => IsTooMuch, Sound("neighbour.shouts", .4), Replay(aniRing), Replay(aniShout)).Else(Sound("neighbour.grumbles", .5), Replay(aniHmph)),
            If(() => rings == 3 && !Did(5), Do(5), Call(() => rings = 0)));
        Step(5, Play(aniStar, Enable(star)));
    }
}

sealed class Birsk_49_3 : RoomPart          // the cellar door, with one of its chimes missing
{
    ClickButton openBtn0; ClickButton[] tubes; SceneObject lack; Anim anim0, aniLack; NoteKlotskiGame game;

    protected override void Init()
    {
        MusicRests();
        game = new(this, chimes, homes);
        Use(0, openBtn0, Chime, Sound("piece.put"), Hide(lack), Show(tubes[1]), Ready(game)).Else(Sound("glass.tap"), Replay(aniLack));
        Host(1, game, Sound("door.open"), Play(anim0));
    }
}

sealed class Birsk_49_4 : RoomPart          // the cellar
{
    ClickButton getMc1, OpenBtn0, gramophone; SceneObject mc1; Anim anim0, aniGramophone;
    Sound? song;

    protected override void Init()
    {
        Pick(1, getMc1, mc1, Scissors);
        Use(0, OpenBtn0, GrapeKey, Sound("lock.open"), Sound("cupboard.open", .6), Play(anim0, Enable(Goto[0]))).Else(Refuse(), Read("Birsk_49_GameInfo2"));
        On(gramophone, Call(Sing));
        Hidden(Call(() => song?.playing = false));
    }

    /// <summary>The song stops when the player leaves the cellar, and the next press continues it.</summary>
    void Sing()
    {
        song ??= AudioManager.instance.NewSound("orvanet_liushengji_putaojiu", false, null, true);
        if (song.playing) return;
        song.playing = true;
        Dance();
    }

    void Dance()
    {
        if (song is not { playing: true }) return;
        aniGramophone.Flash();
        Clock.instance.After(this, aniGramophone.Seconds, Dance);
    }
}

sealed class Birsk_49_4_0 : RoomPart        // the cupboard in the cellar
{
    ClickButton GetMc0; SceneObject mc0;

    protected override void Init() => Pick(0, GetMc0, mc0, Telescope);
}

sealed class Birsk_49_5 : RoomPart          // ripe grapes over the wall
{
    ClickButton OpenBtn0, OpenBtn1; SceneObject basket, grapes; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(2, OpenBtn1, Basket, Sound("basket.creaks"), Show(basket), Enable(OpenBtn0)).Else(Sound("leaves.rustle"), Replay(aniLack));
        Use(0, OpenBtn0, Scissors, Sound("grapes.cut", .4), Play(anim0, Take(Grapes, grapes), Hide(grapes))).Else(Sound("leaves.rustle"), Replay(aniLack));
    }
}

sealed class Birsk_49_6 : RoomPart          // a small barrel on ice
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Jug, Sound("juice.runs", .4), Sound("juice.runs", 2.1), Play(anim0, Enable(GetMc0))).Else(Sound("glass.tap"), Replay(aniLack));
        Pick(1, GetMc0, mc0, Juice);
    }
}

sealed class Birsk_49_7() : _Template_LookTips("Birsk_49_GameInfo0");       // the river through the telescope

sealed class Birsk_49_8 : RoomPart          // the lock of the gate, under its flap
{
    ClickButton OpenBtn0; ClickButton[] clickPassword; Anim anim0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("box.open"), Play(anim0));
        Win(1, Wheels(clickPassword, sails, clue: "Birsk_49_GameInfo0", sound: "lock.wheel"));
    }
}
