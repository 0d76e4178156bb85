// Level 02: a troll has shut his bridge because it is dark outside. Coins for a wishing well and an apple for the toll toad bring a lantern, a light and a key.

using static Cedrin_02;

sealed class Cedrin_02 : RoomPart           // a village square beside a ravine with a bridge
{
    public const int Purse = 0, Candle = 1, Apple = 2, GateKey = 3, Lantern = 4, CandleLantern = 5, Shell = 6, GlowWorms = 7, WormLantern = 8;

    static readonly ToolItem[] Items = Table(
        Row(Purse, uses: 11), Row(Candle), Row(Apple), Row(GateKey), Row(Lantern, window: "tool_0"),
        Row(CandleLantern), Row(Shell), Row(GlowWorms, pieces: 9), Row(WormLantern));

    public const int CandleLeads = 8, WormsLead = 9;

    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim0, aniHand, aniLeads, aniWorms;

    protected override void Init()
    {
        Loop("wind.loop", volume: .45);
        Use(0, OpenBtn0, Purse, Sound("coin.in"), Sound("stone.slide", .6), Play(anim0, Enable(GetMc1))).Else(Sound("stone.press"), Replay(aniHand));
        Pick(1, GetMc0, mc0, Purse, Sound("coins"));
        Pick(2, GetMc1, mc1, Apple);
        Step(CandleLeads, Sound("shine", .4), Sound("harp", 5.4), Sound("hey", 6), Play(aniLeads, EndLevel()));
        Step(WormsLead, Sound("shine", .4), Sound("harp", 5.4), Sound("hey", 6), Play(aniWorms, EndLevel()));
    }
}

sealed class Cedrin_02_0 : RoomPart         // the wishing well: something comes up for each coin in its bucket
{
    const int AllWorms = 9;

    ClickButton crank, OpenBtn0, OpenBtn1; SceneObject inReach, glimmer, shell, worm; Anim anim0, anim1, aniWorm; GetStarsButtonV2 star;
    int count;

    protected override void Init()
    {
        Unsaved(inReach);
        On(crank, If(() => count == AllWorms && StarIsTaken(), Sound("iron.knock")).Else(Sound("chain"), Toggle(anim1)));     // an empty well no longer turns
        Use(0, OpenBtn0, Purse, Hide(OpenBtn0), Show(OpenBtn1), Sound("coin.in"), Sound("water.splash", 1), Play(anim0, Take(Shell, shell), Rewind(anim1)))
            .Else(Refuse(), Sound("chain"), Toggle(anim1));
        On(OpenBtn1, Needs(Purse, Refuse(), Sound("chain"), Toggle(anim1)), Do(3, () => count + 1), Sound("coin.in"), Sound("water.splash", .8),
            Play(aniWorm, Take(GlowWorms, worm), Rewind(anim1), If(() => count == AllWorms, Do(2))));
        Step(2, Hide(OpenBtn1), If(() => !StarIsTaken(), Show(star, glimmer)));
        On(star, Hide(glimmer));
        Step(3, worms => count = worms);
    }
}

sealed class Cedrin_02_1 : RoomPart         // four cartwheels: the sacking over them lifts when the player comes near, and falls again
{
    Anim aniSack;

    protected override void Init()
    {
        Unsaved(aniSack);
        Shown(Clue("Cedrin_02_GameInfo1"));
        Grown(Sound("cloth"), Meanwhile(Play(aniSack)));
        Hidden(Set(() => aniSack.Pose(0)));
    }
}

sealed class Cedrin_02_2 : RoomPart         // the wheelwright's chest: a lantern inside, shells in the lid
{
    ClickButton GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        On(Goto[0], Finish(0));
        Solved(1, Goto[0], Sound("box.open"), Play(anim0, Clue("Cedrin_02_GameInfo0"), Enable(GetMc0)));
        Pick(0, GetMc0, Mc0, Lantern);
    }
}

sealed class Cedrin_02_2_0 : RoomPart       // the chest's four little wheels
{
    static readonly int[] ribbons = [3, 9, 4, 6];       // the direction of the spoke with the ribbon, in tenths of a turn

    ClickButton[] clickBtns;

    protected override void Init() => Win(0, Dials(clickBtns, positions: 10, ribbons, sound: "sarn_chilun0"));
}

sealed class Cedrin_02_3 : RoomPart         // the toll hut: a candle behind its shutter, a toad with a key on its sill
{
    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim0, anim1, aniToad;

    protected override void Init()
    {
        Use(0, OpenBtn0, Apple, Sound("eat", .6), Sound("frog", 1.2), Sound("coin", 1.9), Play(anim0, Enable(GetMc0))).Else(Sound("frog"), Replay(aniToad));
        Pick(1, GetMc0, mc0, GateKey);
        Pick(2, GetMc1, mc1, Candle);
        Solved(3, Goto[0], Sound("wood.slide.long"), Play(anim1, Enable(GetMc1)));
    }
}

sealed class Cedrin_02_3_0 : RoomPart       // five shells on the beam of the toll hut, one of them missing
{
    const int Pearl = 3;
    static readonly int[] shellOrder = [3, 0, 4, 1, 2];         // the places of fan, conch, snail, pearl and spire
    static readonly int[] shellStart = [2, 1, 3, 4, 0];         // their places at first

    ClickButton OpenBtn0; ClickButton[] bullet; SceneObject hollow; Anim anim0, aniLack, aniLit; Anim[] lightEffect;

    protected override void Init()
    {
        Use(0, OpenBtn0, Shell, Hide(hollow), Show(bullet[Pearl]), Sound("shells.clink"), Play(anim0)).Else(Sound("shells.clink"), Replay(aniLack));
        Win(1, Swap(bullet, shellStart, shellOrder, clue: "Cedrin_02_GameInfo0", sound: "tnf_yidong3", seconds: .2).Lift(lightEffect).MayBeGuessed(),
            Play(aniLit));
    }
}

sealed class Cedrin_02_4 : RoomPart         // the troll's gate. The two eyes behind it are afraid of the dark
{
    ClickButton OpenBtn0, OpenBtn1; Anim anim0, anim1, anim2, aniEyes, aniHook;

    protected override void Init()
    {
        Use(0, OpenBtn0, GateKey, Sound("key.turn", .3), Sound("gate.open", 1), Play(anim0, Enable(OpenBtn1))).Else(Sound("iron.knock"), Replay(aniEyes));
        Use(1, OpenBtn1, CandleLantern, Sound("lamp.on", .2), Sound("hey", 2.2), Play(anim1, Open<Cedrin_02>(), Do<Cedrin_02>(CandleLeads)));
        Use(2, OpenBtn1, WormLantern, Sound("lamp.on", .2), Sound("hey", 2.2), Play(anim2, Open<Cedrin_02>(), Do<Cedrin_02>(WormsLead)))
            .Else(Refuse(), Sound("hm"), Replay(aniEyes), Replay(aniHook));
    }
}

sealed class Cedrin_02_tool_0 : RoomPart    // the open lantern: it takes a candle, or nine glow-worms on nine seats
{
    ClickButton openBtn0; SceneObject lamp; Anim anim0, anim1, aniSeats;

    protected override void Init()
    {
        Use(0, openBtn0, Candle, Finish(0), UseUp(Lantern), Sound("lamp.on", 1), Play(anim0, Take(CandleLantern, lamp), Close()));
        Use(1, openBtn0, GlowWorms, Finish(0), UseUp(Lantern), Sound("wings"), Sound("shine", 2.2), Play(anim1, Take(WormLantern, lamp), Close()))
            .Else(Refuse(), Sound("glass.tap"), Replay(aniSeats));
    }
}
