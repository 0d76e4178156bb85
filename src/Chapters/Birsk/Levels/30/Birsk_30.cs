// Level 30: the story lantern goes out while the player is still inside, in a workshop that looks different in three other times.
// Each key opens its time behind the same door. In the order shown by a little lantern, the door leads home.

using static Birsk_30;
using static Birsk_30_5;

sealed class Birsk_30 : RoomPart            // the workshop
{
    public const int Knife = 0, SnowKey = 1, MoonKey = 2, CandleKey = 3, Lantern = 4, Picture = 5, LitLantern = 8, WoodenCat = 9, Seeds = 10;
    public static readonly ItemPiece OtherPicture = new(Picture, 2), LastPicture = new(Picture, 3);
    public const int Today = 0, ByCandle = 1, ByMoon = 2, BySnow = 3;               // the times

    static readonly ToolItem[] Items = Table(
        Row(Knife), Row(SnowKey), Row(MoonKey), Row(CandleKey), Row(Lantern, window: "tool_0"),
        Row(Picture, pieces: 3), Row(Picture, pieces: 3), Row(Picture, pieces: 3), Row(LitLantern, info: "item8Show"), Row(WoodenCat), Row(Seeds));

    public static readonly int[] wayHome = [2, 3, 2, 1];                              // by moon, by snow, by moon, by candle
    public static readonly int[] paperCuts = [5, 0, 3, 6], frostPictures = [1, 2, 0, 5], cutsAtFirst = [0, 1, 2, 3];
    public static readonly int[] panes = [2, 3, 1, 0];                                // the wheel for each frosted pane; the snow under both shows which

    public const int CameHome = 0, TimeChanged = 1;

    SceneObject[] times; NextButton next;

    protected override void Init()
    {
        Start(Only(times, ByCandle));
        Step(TimeChanged, times.Only);
        Step(CameHome, Do(TimeChanged, Today), UseUp(CandleKey), UseUp(MoonKey), UseUp(SnowKey), UseUp(LitLantern), Hide(Goto[4]), Show(next));
    }

    public static bool Is(int time) => Other<Birsk_30>().times[time].Visible;
}

sealed class Birsk_30_0() : _Template_PickupItem(Knife);     // the worktable

sealed class Birsk_30_1 : RoomPart          // the painter's chest: a lid tied with ribbon, three drawers
{
    ClickButton OpenBtn0, getMc0, getMc1, getMc2; SceneObject mc0_0, mc0_1, mc0_2, mc1_0, mc1_1, mc2_0, mc2_1; Anim anim0, anim1, anim2, anim3, aniTied;

    protected override void Init()
    {
        Use(0, OpenBtn0, Knife, Clue("Birsk_30_GameInfo0_2"), Sound("scissors"), Sound("box.open", .7), Play(anim0)).Else(Sound("cloth"), Replay(aniTied));
        Solved(1, Goto[0], Sound("drawer.open"), Play(anim1, Enable(getMc0)));
        Solved(3, Goto[1], Sound("drawer.open"), Play(anim2, Enable(getMc1)));
        Solved(4, Goto[2], Sound("drawer.open"), Play(anim3, Enable(getMc2)));
        Pick(5, getMc0, mc0_0, MoonKey, Take(Lantern, mc0_1), Take(OtherPicture, mc0_2), Hide(mc0_1, mc0_2));
        Pick(6, getMc1, mc1_0, SnowKey, Take(Picture, mc1_1), Hide(mc1_1));
        Pick(7, getMc2, mc2_0, CandleKey, Take(LastPicture, mc2_1), Hide(mc2_1));
    }
}

sealed class Birsk_30_1_0 : RoomPart        // the lock of the first drawer, which asks for the paper cuts
{
    ClickButton[] passwordBtn;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Birsk_30_GameInfo0_1", "Birsk_30_GameInfo0_2"), Clue("Birsk_30_GameInfo0")));
        Win(0, Wheels(passwordBtn, paperCuts, cutsAtFirst, clue: "Birsk_30_GameInfo0", sound: "paper.put"));
    }
}

sealed class Birsk_30_1_1 : RoomPart        // the lock of the second drawer: a kitchen full of cooks, without its cat
{
    ClickButton openBtn0; ClickButton[] baseButtons; Anim aniLack; ThiefEscapeGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, WoodenCat, Sound("piece.put"), Sound("cat.sweet", .3), Show(baseButtons[^1]), Ready(game)).Else(Sound("wood.tap"), Replay(aniLack));
        Host(1, game);
    }
}

sealed class Birsk_30_1_2 : RoomPart        // the lock of the third drawer, which asks for the frost pictures
{
    ClickButton[] passwordBtn;

    protected override void Init() => Win(0, Wheels(passwordBtn, frostPictures, cutsAtFirst, clue: "Birsk_30_GameInfo1", sound: "paper.put"));
}

sealed class Birsk_30_2 : RoomPart          // the window: paper cuts by candlelight, frost in the snow, and a hungry sparrow
{
    ClickButton OpenBtn0; Anim anim0, aniKnock, aniFlaps, aniIce;

    protected override void Init()
    {
        Shown(If(() => Is(ByCandle), Clue("Birsk_30_GameInfo0_1"), Finish(0)), If(() => Is(BySnow), Clue("Birsk_30_GameInfo1"), Finish(1)));
        Unveil(0, aniFlaps, "paper.put");
        Step(2, Sound("frost.clears"), Meanwhile(Play(aniIce)));
        Grown(If(() => Is(BySnow) && !Did(2), Do(2)));
        Use(1, OpenBtn0, Seeds, Sound("bird", .5, 1.4), Play(anim0)).Else(Sound("glass.tap", 0, .2, .4), Replay(aniKnock));
    }
}

sealed class Birsk_30_2_0 : _Template_EmptyRoom;      // the town outside, in the current time

sealed class Birsk_30_3 : RoomPart          // the family picture, and a shelf where each time has left something
{
    ClickButton Open0, GetMc0, GetMc1; SceneObject Mc0, Mc1; GetStarsButtonV2 star; Anim huaObj, aniSwing;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, WoodenCat);
        Pick(1, GetMc1, Mc1, Seeds);
        Step(3);
        Step(4);
        Shown(If(() => Is(BySnow), Do(3)), If(() => Is(ByMoon), Do(4)));
        On(Open0, If(() => Did(3, 4), Do(2)).Else(Sound("wood.tap"), Replay(aniSwing)));
        Step(2, Hide(Open0), Sound("wood.creak"), Play(huaObj, Enable(star)));
    }
}

sealed class Birsk_30_4 : RoomPart          // the door
{
    ClickButton OpenBtn0; SceneObject[] beyond, keys; Anim anim0, aniStuck;

    protected override void Init()
    {
        Unsaved([anim0, .. beyond, .. keys]);
        Hidden(Set(() => anim0.Pose(0)));
        // The player may complete the little lantern only after the last walk.
        Grown(If(() => Other<Birsk_30_5>().LeadsHome, Finish(2), Close(), Do<Birsk_30>(CameHome)));
        On(OpenBtn0,
            [Keeps(CandleKey, [Keeps(MoonKey, [Keeps(SnowKey, Sound("door.stuck"), Replay(aniStuck)), .. Into(BySnow)]), .. Into(ByMoon)]), .. Into(ByCandle)]);
    }

    // If the player leaves the snow without seeing the frost, hints lead back there.
    Effect[] Into(int time) => [
        Do<Birsk_30_5>(Walked, () => Other<Birsk_30_5>().With(time)),
        If(() => time == BySnow, Finish(1)).Else(If(() => !CheckGameInfo("Birsk_30_GameInfo1"), Finish(1, actions: 0))),
        Only(beyond, time), Only(keys, time), Sound("lock.open"), Sound("door.open", .5), Sound("lantern.remembers", .9),
        Play(anim0, If(() => Other<Birsk_30_5>().LeadsHome, Finish(2), Do<Birsk_30>(CameHome)).Else(Do<Birsk_30>(TimeChanged, time)), Close())];

    [HintMethod]
    Gesture ShowWay(int _) => new(OpenBtn0) { With = Other<Birsk_30_5>().Next switch { ByCandle => CandleKey, ByMoon => MoonKey, _ => SnowKey } };
}

sealed class Birsk_30_5 : RoomPart          // the windows of the story lantern: each walk through the door lights one
{
    public const int Walked = 0;

    SceneObject[][] walks; Anim aniOut;
    int[] walked = [];

    public bool LeadsHome => walked.SequenceEqual(wayHome) && CheckGameInfo("Birsk_30_GameInfo2");
    public int Next => wayHome[walked.Length % wayHome.Length];

    protected override void Init()
    {
        Step(Walked, Light);
        Shown(If(() => walked.SequenceEqual(wayHome) && !LeadsHome, ClueFirst()));
        Grown(If(() => walked.Length == wayHome.Length && !walked.SequenceEqual(wayHome), Sound("ui.no"), Replay(aniOut), After(1.4, Do(Walked, 0))));
        Light(0);
    }

    /// <summary>The walks so far and one more, as a number with a digit for each. A fifth walk starts a new number.</summary>
    public int With(int time) => int.Parse(string.Concat(walked.Length < wayHome.Length ? [.. walked, time] : [time]));

    void Light(int row)
    {
        walked = row == 0 ? [] : [.. $"{row}".Select(digit => digit - '0')];
        foreach (var (window, signs) in walks.Index()) signs.Only(window < walked.Length ? walked[window] : -1);
    }
}

sealed class Birsk_30_tool_0 : RoomPart     // the little lantern, with three of its pictures missing
{
    ClickButton OpenBtn0; SceneObject lantern; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Picture,
            Clue("Birsk_30_GameInfo2"), UseUp(Lantern), Sound("paper.put", 0, .4, .8), Sound("shine", 1.2), Play(anim0, Take(LitLantern, lantern), Close()))
            .Else(Sound("paper.put"), Replay(aniLack));
}
