// Level 1: only members may leave.
// A battery from a cushion wakes the toy crane, its flag shows how to open the club's chest, and the card inside moves the tin soldier aside.

using static Ambrel_1;

sealed class Ambrel_1 : RoomPart            // a den of blankets
{
    public const int Scissors = 0, Remote = 1, Battery = 2, PoweredRemote = 3, Card = 4;

    static readonly ToolItem[] Items = Table(Row(Scissors), Row(Remote, window: "tool_0"), Row(Battery), Row(PoweredRemote), Row(Card));

    Anim men_kai; NextButton next0;

    protected override void Init() => Solved(2, Goto[7], Sound("soldier.roll"), Sound("curtain", 2.3), Meanwhile(Play(men_kai, Show(next0))));
}

sealed class Ambrel_1_0 : RoomPart          // the sewing basket, with the fish badge
{
    ClickButton jiandao; SceneObject cutter;

    protected override void Init()
    {
        Shown(Clue("Ambrel_1_GameInfo1"));
        Pick(0, jiandao, cutter, Scissors);
    }
}

sealed class Ambrel_1_1 : RoomPart          // a cushion with something square in it
{
    ClickButton OpenBtn0, dianchi; SceneObject cell; Anim anim0, aniPoke;

    protected override void Init()
    {
        Use(0, OpenBtn0, Scissors, Sound("morlo_jiandaojianbu", .2, .7), Play(anim0, Enable(dianchi))).Else(Sound("cloth"), Replay(aniPoke));
        Pick(1, dianchi, cell, Battery);
    }
}

sealed class Ambrel_1_2() : _Template_LookTips("Ambrel_1_GameInfo3");       // a reading bear, with the leaf badge

sealed class Ambrel_1_3 : RoomPart          // the crane in the gap
{
    ClickButton OpenBtn0; Anim anim0, aniDead;

    protected override void Init() =>
        Use(0, OpenBtn0, PoweredRemote, Clue("Ambrel_1_GameInfo5"), Sound("button"), Sound("toycrane", .6), Play(anim0)).Else(Sound("switch"), Replay(aniDead));
}

sealed class Ambrel_1_4 : RoomPart          // the rabbit, with the moon badge
{
    ClickButton yaokongqi; SceneObject remote;

    protected override void Init()
    {
        Shown(Clue("Ambrel_1_GameInfo2"));
        Pick(0, yaokongqi, remote, Remote);
    }
}

sealed class Ambrel_1_5() : _Template_LookTips("Ambrel_1_GameInfo4");       // the elephant, with the cup badge

sealed class Ambrel_1_6 : RoomPart          // the club's chest
{
    ClickButton fangka; SceneObject FangkaObj; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_chouti"), Play(anim0, Enable(fangka)));
        Pick(1, fangka, FangkaObj, Card);
    }
}

sealed class Ambrel_1_6_0 : RoomPart        // the chest's lock: four number wheels. The flag gives the order of the signs, the badges give their numbers
{
    public static readonly int[] signs = [1, 0, 3, 2];                  // on the flag: moon, fish, cup, leaf
    public static readonly int[] m_answerValue = [2, 5, 7, 1];
    const int Clues = 5;

    ClickButton[] clickPassword;

    protected override void Init()
    {
        Shown(If(() => Enumerable.Range(1, Clues).All(i => CheckGameInfo($"Ambrel_1_GameInfo{i}")), Clue("Ambrel_1_GameInfo6")));
        int[] positions = [.. m_answerValue.Select(number => number - 1)];
        Win(0, Wheels(clickPassword, positions, start: [-1, -1, -1, -1], clue: "Ambrel_1_GameInfo6", sound: "wheel.tick").Quiet());
    }
}

sealed class Ambrel_1_7 : RoomPart          // the soldier's drum, with a slot as long as the card
{
    ClickButton OpenBtn0; Anim anim0, aniSlot;

    protected override void Init() => Use(0, OpenBtn0, Card, Sound("card", .4), Sound("elelocks", 1.3), Play(anim0)).Else(Sound("wood.tap"), Replay(aniSlot));
}

sealed class Ambrel_1_tool_0 : RoomPart     // the back of the remote control: its battery case is empty
{
    ClickButton OpenBtn0; SceneObject whole; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Battery, UseUp(Remote), Sound("morlo_kadayisheng", .7), Sound("beep", 1.9), Play(anim0, Take(PoweredRemote, whole), Close()))
            .Else(Sound("switch"), Replay(aniLack));
}
