// Level 39: the night watchman of a bed shop can't sleep. A bedtime story and warm milk with honey help him, and the player opens his padded door.

using System.Numerics;
using static Dovra_39;
using static Dovra_39_6_0;
using static Dovra_39_7;
using static Dovra_39_8;

sealed class Dovra_39 : RoomPart            // the bed shop, with the watchman in front of the exit
{
    public const int Milk = 0, Cassette = 1, Receiver = 2, Coin = 3, Fuse = 4, DoorButton = 5, Honey = 6, HoneyMilk = 7, Story = 8;

    static readonly ToolItem[] Items = Table(
        Row(Milk, window: "tool_0"), Row(Cassette), Row(Receiver), Row(Coin), Row(Fuse), Row(DoorButton), Row(Honey), Row(HoneyMilk), Row(Story));

    public const int DoorOpened = 5;

    ClickButton OpenBtn0; SceneObject xq, covered; Anim anim_men, anim_baoan, anim_heshui; NextButton next;

    protected override void Init()
    {
        var snoring = Loop("wisk_39_dahulu", volume: 0);
        Use(0, OpenBtn0, HoneyMilk,
            Sound("drink", .5, 1.4), Sound("yawn", 2.7), Sound("bed.squeak", 4.4), Sound("cloth", 4.9),
            Play(anim_heshui, Show(xq, covered), Enable(Goto[6]), Volume(snoring, .6)))
            .Else(Refuse(), Sound("wisk_39_ha"), Replay(anim_baoan));
        Solved(3, Goto[2]);
        Step(DoorOpened, Hide(Goto[6]), Sound("openDoorSnd"), Play(anim_men, Show(next)));
    }
}

sealed class Dovra_39_0 : RoomPart          // the show bed: signs on the pillows, and the star among the buttons
{
    GetStarsButtonV2 star;

    protected override void Init() => Shown(Clue("Dovra_39_GameInfo1"), Finish(0));
}

sealed class Dovra_39_1 : RoomPart          // the child's bed, whose headboard gives a coin once all sheep are asleep
{
    ClickButton GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Coin);
        Solved(1, Goto[0], Sound("curtain"), Sound("box.open", 1.7), Play(anim0, Enable(GetMc0)));
    }
}

sealed class Dovra_39_1_0 : RoomPart        // under the cover are six pillows, and under the pillows is the meadow
{
    static readonly int[] pwds = [3, 0, 2, 5, 1, 4];            // 0 moon, 1 star, 2 sheep, 3 cloud, 4 feather, 5 lantern

    // The hollows of the meadow, starting at the far end of the path.
    static readonly int[] hollowX = [1090, 880, 690, 515, 300, 470, 630, 780], hollowY = [262, 250, 246, 250, 340, 424, 424, 420];

    ClickButton OpenBtn0; ClickButton[] baseButtons; SceneObject under; SceneObject[] allPwdRenderer, dals; Anim anim1, anim2; Dovra_39_PuzzleGame puzzleGame;

    protected override void Init()
    {
        // The view says "Solve this puzzle!" itself when the player lifts the cover.
        puzzleGame = new(this, [.. hollowX.Zip(hollowY, (x, y) => new Vector2(x, y))]) { Asks = Asks.Never };
        Step(0);
        On(OpenBtn0, [.. Uncovers(), If(() => Did(1), SolveThis())]);
        Hidden(Set(() =>
        {
            anim2.Pose(0);
            (OpenBtn0.Visible, under.Visible) = (true, false);
        }));
        Unsaved(OpenBtn0, under, anim2);
        var pillows = Keys(baseButtons, allPwdRenderer, pwds, clue: "Dovra_39_GameInfo1", sound: "wisk_39_ditu1")
            .Lights(dals).Wrong("wisk_allErr").JudgeAfter(.3).Behind(OpenBtn0);
        Win(1, pillows, Sound("wisk_39_xianlutu"), Play(anim1, Ready(puzzleGame)));
        Host(puzzleGame, Done());
    }

    Effect[] Uncovers() => [Hide(OpenBtn0), Show(under), Sound("curtain"), Do(0), Play(anim2)];

    public override void PassGame()
    {
        if (OpenBtn0.Visible) Run(Uncovers());
        if (Locks.FirstOrDefault(shut => !shut.IsSolved) is { } shut) shut.Pass();
        else base.PassGame();
    }
}

sealed class Dovra_39_2 : RoomPart          // the fuse box of the neon sign
{
    ClickButton OpenBtn0; Anim anim0, aniWants;

    protected override void Init()
    {
        var hum = Loop("wisk_39_dianliu", volume: .4);
        Use(0, OpenBtn0, Fuse,
            Clue("Dovra_39_GameInfo4"), Volume(hum, 0), Sound("lock.click", 1), Sound("lamp.flicker", 1.3),
            Play(anim0, Close(), Do<Dovra_39_7>(SignLit)))
            .Else(Sound("lamp.flicker"), Replay(aniWants));
    }
}

sealed class Dovra_39_3 : RoomPart          // the bedside cabinet; the lower lid opens for a story
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0, GetMc1; SceneObject Mc0, Mc0_1, Mc1, Mc1_1; Anim anim0, anim1, aniWants;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("box.open"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, Mc0, Cassette, Take(Receiver, Mc0_1), Hide(Mc0_1));
        Use(2, OpenBtn1, Story, Sound("lock.click", .8), Sound("musicbox", 1.1), Sound("box.open", 2.3), Play(anim1, Enable(GetMc1)))
            .Else(Sound("lock.click"), Replay(aniWants));
        Pick(3, GetMc1, Mc1, DoorButton, Take(Honey, Mc1_1), Hide(Mc1_1));
    }
}

sealed class Dovra_39_4 : RoomPart          // the telephone: a voice tells a story, and the telephone can record it
{
    ClickButton OpenBtn0, OpenBtn1; SceneObject lyqd, waves; Anim anim0, anim1, anim3, aniWants;

    protected override void Init()
    {
        var voice = Loop("wisk_39_jianghua", volume: 0);
        Use(0, OpenBtn0, Receiver, Sound("lock.click", 1), Sound("wisk_39_dianhua3", 1.3), Play(anim0, Enable(Goto[0])))
            .Else(Sound("lock.click"), Replay(aniWants));
        Use(1, OpenBtn1, Cassette, Sound("lock.click", 1), Sound("cassette", 1.2), Play(anim3, Hide(waves), Volume(voice, 0), Take(Story, lyqd), Hide(lyqd)));
        Solved(2, Goto[0], Sound("wisk_39_dianhua5"), Play(anim1, Show(waves), Enable(OpenBtn1), Volume(voice, .7)));
    }
}

sealed class Dovra_39_4_0 : RoomPart        // the keys of the telephone, under the same sheep as on the neon sign
{
    static readonly int[] tarIndex = [7, 3, 9, 2, 5];

    ClickButton callBtn, resetBtn; ClickButton[] baseButtons; SceneObject[] allShowImgs;

    protected override void Init()
    {
        var number = Keys(baseButtons, allShowImgs, tarIndex, clue: "Dovra_39_GameInfo0", sound: "wisk_39_dianhua2")
            .Wrong("wisk_allErr").Clear(resetBtn).Quiet("wisk_39_dianhua3");
        On(callBtn, Try(number));
        Win(number);
    }
}

sealed class Dovra_39_5 : RoomPart          // the drinks machine
{
    ClickButton OpenBtn0; Anim anim0, anim1, aniWants;

    protected override void Init()
    {
        Shown(Clue("Dovra_39_GameInfo2"));
        Use(0, OpenBtn0, Coin, Sound("coin", .6), Sound("power.up", 1), Play(anim0, Enable(Goto[0])))
            .Else(Sound("lock.click"), Replay(aniWants));
        Solved(1, Goto[0], Do<Dovra_39_8>(MilkDropped), Sound("wisk_yinliao1", 1.2), Play(anim1, Open<Dovra_39_8>()));
    }
}

sealed class Dovra_39_5_0 : RoomPart        // the keys of the drinks machine, with the watchman looking over the player's shoulder
{
    static readonly int[] milkKeys = [5, 2];
    const int Confirm = 10, Away = 11;

    ClickButton[] baseButtons; SceneObject[] shows; Anim aniNo;

    protected override void Init()
    {
        var choice = Keys(baseButtons[..Confirm], shows, milkKeys, sound: "wisk_39_shomaiji1").Wrong(aniNo, "wisk_allErr").Clear(baseButtons[Away]).Anew();
        On(baseButtons[Confirm], Try(choice));
        Win(choice);
    }
}

sealed class Dovra_39_6 : RoomPart          // the padded door, with its middle button missing
{
    ClickButton OpenBtn0; Anim anim0, aniWants;

    protected override void Init() =>
        Use(0, OpenBtn0, DoorButton, Sound("lock.click", 1.4), Play(anim0, Enable(Goto[0]), Do<Dovra_39_6_0>(ButtonsComplete), Open<Dovra_39_6_0>()))
        .Else(Sound("cloth"), Replay(aniWants));
}

sealed class Dovra_39_6_0 : RoomPart        // the buttons of the door, which must all spring out
{
    public const int ButtonsComplete = 0;

    OpenLockGame openLock;

    protected override void Init()
    {
        openLock = new(this);
        Step(ButtonsComplete, Ready(openLock));
        Host(openLock, After(.5, Open<Dovra_39>(), Do<Dovra_39>(DoorOpened)));
        LoopRests("wisk_39_dahulu");
    }
}

sealed class Dovra_39_7 : RoomPart          // the neon sign from the front: which number to call
{
    public const int SignLit = 0;

    SceneObject xs;

    protected override void Init()
    {
        Step(SignLit, Sound("wisk_39_xianlutu"), Show(xs));
        Shown(If(() => Did(SignLit), Clue("Dovra_39_GameInfo0"), Finish(0)));
    }
}

sealed class Dovra_39_8 : RoomPart          // the flap of the drinks machine; it closes again unless there is a bottle behind it
{
    public const int MilkDropped = 2;

    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject Mc0, Mc1; Anim anim0;

    bool HasMilk => Did(MilkDropped) && !Did(1);

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Fuse, Finish(0));
        Pick(1, GetMc1, Mc1, Milk, Finish(1));
        Step(MilkDropped, Show(Mc1, GetMc1), Finish(1, actions: 1));
        On(OpenBtn0, Opens());
        Grown(If(() => HasMilk && OpenBtn0.Visible, Opens()));
        Hidden(If(() => !HasMilk, Call(() =>
        {
            anim0.Pose(0);
            OpenBtn0.Visible = true;
        })));
        Unsaved(OpenBtn0, anim0);
    }

    Effect[] Opens() => [Hide(OpenBtn0), Sound("box.open"), Play(anim0)];

    /// <summary>For hints: opens the flap if necessary, and points at the item behind it.</summary>
    [HintMethod]
    void DoHit(int which)
    {
        var thing = which == 0 ? GetMc0 : GetMc1;
        // The flap opens at once, because the hand needs something to point at.
        if (OpenBtn0.Visible) Run([Hide(OpenBtn0), Sound("box.open"), Call(() => anim0.Pose(1))]);
        PointAt(thing);
    }
}

sealed class Dovra_39_Tool_0 : RoomPart     // the milk, which needs honey
{
    ClickButton OpenBtn0; SceneObject sweet; Anim anim0;

    protected override void Init() => Combine(OpenBtn0, anim0, sweet, Milk, with: Honey, into: HoneyMilk);
}
