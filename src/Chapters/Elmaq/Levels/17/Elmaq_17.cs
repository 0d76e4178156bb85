// Level 17: a clock turns its night side to the room.
// Telescope, star card and sundial show how to set its hands to the swan, whose badge helps to open the observatory's gate.

using System.Numerics;
using static Elmaq_17;
using static Elmaq_17_0;

sealed class Elmaq_17 : RoomPart
{
    public const int Lens = 0, Disc = 1, StarBadge = 2, MoonBadge = 3, SunBadge = 4;

    static readonly ToolItem[] Items = Table(Row(Lens), Row(Disc), Row(StarBadge), Row(MoonBadge), Row(SunBadge));

    Anim aniGate; NextButton next;

    protected override void Init() => Solved(10, Goto[5], Sound("wood.slide"), Sound("gate.open", 1), Meanwhile(Play(aniGate, Show(next))));
}

sealed class Elmaq_17_0 : RoomPart      // the globe, on a sea chart whose middle is missing
{
    public const int CoastsJoined = 3;

    ClickButton OpenBtn0, OpenBtn1, GetMc0; SceneObject Mc0; Anim anim0, anim1, anim2;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("ball.roll"), Play(anim0, Enable(OpenBtn1)));
        Use(1, OpenBtn1, Disc, Sound("lock.click", .8), Play(anim1, Enable(Goto[0])));
        Pick(2, GetMc0, Mc0, Lens);
        Step(CoastsJoined, Sound("wood.slide"), Play(anim2, Enable(GetMc0)));
    }
}

sealed class Elmaq_17_0_0 : RoomPart    // the chart's three rings, which turn until the coasts meet
{
    static readonly int[] endPassWord = [3, 6, 1];

    ClickButton[] clickBtns; Anim aniWin;

    protected override void Init()
    {
        Grown(If(() => !Did(0), SolveThis()));
        Win(0, Dials(clickBtns, positions: 8, endPassWord, sound: "sarn_chilun0").Quiet(), Play(aniWin, Close(), Do<Elmaq_17_0>(CoastsJoined)));
    }
}

sealed class Elmaq_17_1 : RoomPart      // the astronomer's chest, with a star card leaning on it
{
    const string CardPicture = "Elmaq_17_Mask1";

    ClickButton OpenBtn0, OpenBtn2; Anim anim0, aniCard;
    GetStarsButtonV2 star;              // under the lid

    protected override void Init()
    {
        // Once the star is taken, the player can open and shut the chest at will.
        Step(0, Sound("box.open"), Play(anim0, Enable(star)), If(() => star.CanShow, Disable(OpenBtn0)));
        On(OpenBtn0, If(() => Did(0), Sound("box.open"), Toggle(anim0)).Else(Do(0)));
        On(star, Enable(OpenBtn0));
        On(OpenBtn2, Sound("paper.put"), Replay(aniCard), Clue(CardPicture), Read(CardPicture));
    }
}

sealed class Elmaq_17_2 : RoomPart      // the sundial, by lamplight
{
    ClickButton GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        Unveil(1, anim0, "wind");
        Shown(Clue("Elmaq_17_Mask2"));
        Pick(0, GetMc0, Mc0, SunBadge);
    }
}

sealed class Elmaq_17_3 : RoomPart      // a box, with the same three windows as the clock
{
    ClickButton GetMc0; SceneObject Mc0, Mc0_1; Anim anim0;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Elmaq_17_Mask3"), Clue("Elmaq_17_GameInfo1")));
        Solved(1, Goto[0], Sound("box.open"), Play(anim0, Enable(GetMc0)));
        Pick(0, GetMc0, Mc0, Disc, Take(StarBadge, Mc0_1), Hide(Mc0_1));
    }
}

sealed class Elmaq_17_3_0 : RoomPart    // the box's lock: the animals that the clock shows in these windows
{
    static readonly int[] tarImgIndex = [3, 5, 2];      // whale, butterfly, hare

    ClickButton[] baseButtons;

    protected override void Init() => Win(Wheels(baseButtons, tarImgIndex, clue: "Elmaq_17_GameInfo1", sound: "wisk_mima").Quiet());
}

sealed class Elmaq_17_4 : RoomPart      // a telescope without its lens
{
    ClickButton OpenBtn0; Anim anim0, aniScope;

    protected override void Init() => Use(0, OpenBtn0, Lens, Sound("lock.click", .9), Play(anim0, Enable(Goto[0]))).Else(Sound("iron.knock"), Replay(aniScope));
}

sealed class Elmaq_17_4_0 : RoomPart    // the view through the telescope: one slider makes it sharp, the other raises it to the swan
{
    const int Notches = 131, Notch = 3;                 // on both sliders, so fine that they stop wherever the player lets go of them
    const int Sharp = 5, Level = 1;                     // how many notches each slider may be off
    const float SkyPerNotch = 9;
    static readonly int[] solvedHeights = [120, 110], firstHeights = [30, 10];

    ClickButton[] baseButtons, track; SceneObject xingzuo, xingzuo1, xingzuo2, mark; Anim focus, anim0;

    protected override void Init()
    {
        Grown(If(() => !Did(0), SolveThis()));
        var sliders = Sliders(baseButtons, Notches, solvedHeights, firstHeights, sound: "sarn_chilun0")
            .Rise(Notch).Along(track).Tick(30).Look(Slide).Near(Sharp, Level).Pace(1);
        Win(0, sliders, Clue("Elmaq_17_Mask0"), Hide(xingzuo1, mark), Show(xingzuo2), Play(anim0));
    }

    void Slide(int slider, float height)
    {
        baseButtons[slider].Position = baseButtons[slider].Home - new Vector2(0, height);
        // Even a slider that is only a little off must blur the sky.
        if (slider == 0) focus.Time = 1 - MathF.Sqrt(MathF.Abs(height / Notch - solvedHeights[0]) / solvedHeights[0]);
        else xingzuo.Position = xingzuo.Home + new Vector2(0, height / Notch * SkyPerNotch);
    }
}

sealed class Elmaq_17_5 : RoomPart      // the gate: three badges, and three knobs with their signs in another order. Each knob turns its badge the other way
{
    static readonly int[] tarPwd = [5, 10, 2];          // how many hours each knob must turn until the long ray of its badge points up
    static readonly int[] knobOfBadge = [1, 2, 0];

    ClickButton OpenBtn0, OpenBtn1, OpenBtn2; ClickButton[] baseButtons; SceneObject[] rotateObj;
    SceneObject xingxing, yueliang, taiyang; Anim anim0, anim1, anim2;

    SceneObject[] Badges => [xingxing, yueliang, taiyang];

    protected override void Init()
    {
        Use(0, OpenBtn0, StarBadge, PutIn(xingxing, anim0));
        Use(1, OpenBtn1, MoonBadge, PutIn(yueliang, anim1));
        Use(2, OpenBtn2, SunBadge, PutIn(taiyang, anim2));
        Win(Dials(baseButtons, positions: 12, tarPwd, clue: "Elmaq_17_GameInfo2", sound: "wisk_17_kedu").Look(Turn).MayBeGuessed().Quiet(),
            After(.5, Sound("wisk_17_kaimen")));
    }

    void Turn(int knob, float angle)
    {
        rotateObj[knob].Rotation = angle;
        Badges[knobOfBadge.IndexOf(knob)].Rotation = -angle;
    }

    Effect[] PutIn(SceneObject badge, Anim clip) => [Show(badge), Sound("lock.click", .8), Play(clip), If(() => Did(0, 1, 2), Clue("Elmaq_17_GameInfo2"))];
}

sealed class Elmaq_17_6 : RoomPart      // the clock, with the sun on one side and the stars on the other
{
    const int Marks = 12, TurnToNight = 1, TakeBadge = 3;        // two steps of the walkthrough
    const double TurnSeconds = 3.5;
    // The hands with star, moon and sun, in hours of the night side. Their sum chooses the picture: 13 and 25 are the swan.
    static readonly int[] tarRange = [4, 11, 10], firstRange = [10, 2, 0];

    ClickButton OpenBtn0, OpenBtn1, GetMc0; ClickButton[] baseButtons; SceneObject shizhong, xingzuo, hands, badge, Mc0, swan;
    SceneObject[] xingzuoShow; Anim anim0, aniGrip;

    readonly int[] hours = new int[firstRange.Length];

    bool IsNight => hands.Scale.X > 0;

    protected override void Init()
    {
        var dial = Dials(baseButtons, Marks, tarRange, firstRange, clue: "Elmaq_17_GameInfo0", sound: "wisk_chilun")
            .Tick(10).Look(Point).Loose().When(() => IsNight).Quiet().WinAfter(.7);
        Effect[] turns =
        [
            Sound("wisk_17_biaopan", 0, 1.1, 2.2), Replay(aniGrip), If(() => IsNight, AskForNight()).Else(Finish(TurnToNight)),
            Move(() => TurnOver(IsNight ? -1 : 1), () => { }, Call(dial.Judge)),
        ];

        Start(Set(() => Face(-1)));
        Unsaved(shizhong, xingzuo, hands, badge);       // the day side shows again when the player comes back to the level, until the swan shines
        Step(0, Hide(OpenBtn1));
        On(OpenBtn1, [Do(0), Clue("Elmaq_17_Mask3"), .. turns]);
        On(OpenBtn0, turns);
        Shown(
            If(() => CheckGameInfo("Elmaq_17_Mask0", "Elmaq_17_Mask1", "Elmaq_17_Mask2"), Clue("Elmaq_17_GameInfo0")),
            If(() => !IsNight, AskForNight()).Else(Finish(TurnToNight)));
        Win(2, dial, Set(() => Face(1)), Sound("shine"), Play(anim0, Enable(GetMc0)));
        Pick(3, GetMc0, Mc0, MoonBadge);
    }

    /// <summary>If the day side shows but the night side isn't done yet, hints point at the handle again.</summary>
    Effect AskForNight() => If(() => !Finished(TakeBadge) && CheckGameInfo("Elmaq_17_GameInfo0"), Finish(TurnToNight, actions: 1));

    /// <summary>Turns to the night side first, because only that side shows the solution.</summary>
    public override void PassGame()
    {
        if (!IsNight)
        {
            Run([Finish(TurnToNight)]);
            TurnOver(1);
        }
        base.PassGame();
    }

    void Point(int hand, float angle)
    {
        baseButtons[hand].Rotation = angle;
        int hour = QVTool.Math.StandardValue((int)MathF.Round(angle * Marks / 360), 0, Marks);
        bool isNew = hour != hours[hand];
        hours[hand] = hour;
        xingzuoShow.Only(hours.Sum() % Marks);
        swan.Visible = xingzuoShow[1].Visible;      // the light on the swan, once it shines
        if (isNew && !IsNight && !Did(2) && hours.Zip(tarRange).All(hand => hand.First == hand.Second || FromBehind(hand.First) == hand.Second)) StirGrip();
    }

    static int FromBehind(int hour) => (Marks - hour) % Marks;

    /// <summary>Moves the grip when every hand is right on one of the clock's sides, but not all of them on the night side.
    /// This happens to players who copy the clues on the day side.</summary>
    void StirGrip()
    {
        PlayNewSound("iron.knock");
        QVPlayAn.RepeatPlayAn(aniGrip);
    }

    Tween TurnOver(int to)
    {
        float from = hands.Scale.X;
        return Tween.Start(hands, TurnSeconds, () => t => Face(from + (to - from) * t));
    }

    /// <summary>How far the clock has turned: -1 shows the day, 0 its edge, 1 the night. The hands are seen from both sides.</summary>
    void Face(float side)
    {
        shizhong.Visible = side <= 0;
        xingzuo.Visible = badge.Visible = side > 0;
        shizhong.Scale = xingzuo.Scale = new(MathF.Max(.01f, MathF.Abs(side)), 1);
        hands.Scale = new(side == 0 ? .01f : side, 1);
    }
}
