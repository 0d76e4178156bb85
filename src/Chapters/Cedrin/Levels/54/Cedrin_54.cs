// Level 54: a lamp with two flames also shows the attic as a palace.
// Things found in one light open something in the other, until the dragon gets the book of his tale and lets the player through.

using static Cedrin_54;
using static Cedrin_54_4;
using static Cedrin_54_8;

sealed class Cedrin_54 : Cedrin_54_View     // a tent of blankets with a dog in front of it, or a gate with a dragon
{
    public const int Matches = 0, Book = 1, Moon = 2, Sun = 3, Card = 4;

    static readonly ToolItem[] Items = Table(Row(Matches), Row(Book, window: "tool_0"), Row(Moon), Row(Sun), Row(Card, info: "item4Show"));

    public static readonly int[] starsRound = [2, 7, 1, 5];         // the stars around the four animals on the frames, while king and queen are upright
    public static readonly int[] starsOfOthers = [6, 3, 4, 8];      // the same, while uncle and aunt are upright
    public static readonly int[] knightsDown = [0, 1, 1, 0, 1];     // 1: lying
    public static readonly int[] danceOrder = [5, 0, 1, 4, 3, 2];   // the turns of troll, mermaid, giant, phoenix, spider and lion

    protected override void Init() => Solved(2, Goto[1]);
}

abstract class Cedrin_54_View : RoomPart
{
    /// <summary>Updates the hints, because the next thing may be in the other light.</summary>
    protected static Effect Guide() => Call(() => Other<Cedrin_54_4>().LeadToFlame());

    protected override void OnShow()
    {
        base.OnShow();
        Other<Cedrin_54_4>().LeadToFlame();
    }
}

sealed class Cedrin_54_0 : Cedrin_54_View   // two portraits, each with a second figure upside down. In each light, the player can turn one of them
{
    ClickButton OpenBtn0, OpenBtn1; Anim anim0, anim1, aniNod0, aniNod1;

    protected override void Init()
    {
        Shown(Clue("Cedrin_54_GameInfo1"));
        Step(0, Toggle(anim0));
        Step(1, Toggle(anim1));
        On(OpenBtn0, If(() => Did(1), Sound("wood.knock"), Replay(aniNod0)).Else(Sound("tnf_huaxuanzhuan"), Do(0)));
        On(OpenBtn1, If(() => Did(0), Sound("wood.knock"), Replay(aniNod1)).Else(Sound("tnf_huaxuanzhuan"), Do(1)));
    }
}

sealed class Cedrin_54_1 : Cedrin_54_View   // the window sill
{
    ClickButton GetMc0; SceneObject Mc0;

    protected override void Init() => Pick(0, GetMc0, Mc0, Matches, Done(stays: true));
}

sealed class Cedrin_54_2 : Cedrin_54_View   // a toy fort, with five skittles in front of it
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("door.short"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Moon, Guide());
    }
}

sealed class Cedrin_54_2_0 : Cedrin_54_View // the skittles: which ones stand, which ones lie?
{
    ClickButton[] clickPassword;

    protected override void Init() => Win(0, Wheels(clickPassword, knightsDown, clue: "Cedrin_54_GameInfo0", sound: "wood.drop").MayBeGuessed(), UseUp(Card));
}

sealed class Cedrin_54_3 : Cedrin_54_View   // a linen cupboard, with a hollow in the shape of a sun for its knob
{
    ClickButton OpenBtn0; Anim anim0, aniLeaf;

    protected override void Init() =>
        Use(0, OpenBtn0, Sun, Sound("lock.click"), Sound("cupboard.open", .9), Play(anim0, Open<Cedrin_54_9>())).Else(Sound("door.stuck"), Replay(aniLeaf));
}

sealed class Cedrin_54_9 : Cedrin_54_View   // the shelves of the cupboard: first a hat box must come out at the gap, then a music box
{
    SceneObject[] stage; SceneObject stand; ClickButton box; Anim anim1, aniBox; RoomKlotskiGame[] games;

    protected override void Init()
    {
        var waltz = Loop("musicbox.waltz", 0);
        games = [new(this, 0), new(this, 1)];
        Host(1, games[0], Sound("drawer.open"), Hide(stage[0]), Show(stage[1]), Ready(games[1]), SkipToo(games[1]));
        Host(0, games[1], Finish(0), Clue("Cedrin_54_GameInfo2"), Hide(stage[1]), Show(stand), Volume(waltz, .6), Meanwhile(Play(anim1)));
        Start(Ready(games[0]));
        Hidden(Call(games[0].StartOver), Call(games[1].StartOver));
        Shown(If(() => Did(0), Meanwhile(Play(anim1))));        // the dancers also turn when the player returns
        On(box, Sound("clockwork"), Replay(aniBox), Meanwhile(Play(anim1)));
    }
}

sealed class Cedrin_54_4 : Cedrin_54_View   // the lamp
{
    public const int Flame = 2;             // the step that remembers which flame burns
    public const int Golden = 1, Plain = 2;
    const int ToGolden = 1, ToPlain = 2;    // steps of the walkthrough that ask for the other flame

    ClickButton OpenBtn0, OpenBtn1, OpenBtn2; SceneObject golden, plain; Anim anim0, aniWick;

    protected override void Init()
    {
        Step(Flame, light => (golden.Visible, plain.Visible) = (light == Golden, light == Plain));
        Use(0, OpenBtn0, Matches, Sound("match"), Sound("lamp.on", .9), Play(anim0, Do(Flame, Golden))).Else(Sound("glass.tap"), Replay(aniWick));
        On(OpenBtn1, Finish(ToGolden), Sound("tnf_zhuandeng2"), Save(Flame, Golden), Fade(plain, golden, .9));
        On(OpenBtn2, Finish(ToPlain), Sound("tnf_zhuandeng2"), Save(Flame, Plain), Fade(golden, plain, .9));
        Start(Hide(golden, plain));
    }

    /// <summary>When the next thing is in the other light, hints lead to the lamp first.</summary>
    public void LeadToFlame()
    {
        var unfinished = from view in RoomManager.instance.Parts
            where view != this
            from step in view.WalkthroughSteps
            where !step.HasFinish
            select (step.AllStepIndex, view.id);
        string next = unfinished.DefaultIfEmpty().Min().id ?? "";
        HintAt(ToGolden, plain.Visible && next is "54_6" or "54_6_0" or "54_7" or "54_8" ? 0 : 1);
        HintAt(ToPlain, golden.Visible && next is "54_2" or "54_2_0" or "54_3" or "54_9" ? 0 : 1);
    }
}

sealed class Cedrin_54_5 : Cedrin_54_View   // the dog, who sits on something
{
    ClickButton OpenBtn0; Anim anim0; GetStarsButtonV2 star;

    protected override void Init() => Press(0, OpenBtn0, Sound("dog.bark"), Play(anim0, If(() => !StarIsTaken(), Enable(star))));
}

sealed class Cedrin_54_6 : Cedrin_54_View   // the throne, with a sun behind bars in its back
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("gate.open"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Sun);
    }
}

sealed class Cedrin_54_6_0 : Cedrin_54_View // the portraits' frames, without their stars
{
    ClickButton[] clickPassword;

    protected override void Init() => Win(0, Wheels(clickPassword, starsRound, clue: "Cedrin_54_GameInfo1", sound: "ui.tick").MayBeGuessed());
}

sealed class Cedrin_54_7 : Cedrin_54_View   // the treasure chest, with a moon-shaped hollow on top and a pocket at its side
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim0, anim1, aniLid;

    protected override void Init()
    {
        Use(0, OpenBtn0, Moon, Sound("lock.click"), Sound("box.open", .9), Play(anim0, Enable(GetMc0))).Else(Sound("door.stuck"), Replay(aniLid));
        Pick(1, GetMc0, mc0, Book);
        Press(2, OpenBtn1, Sound("cloth"), Play(anim1, Enable(GetMc1)));
        Pick(3, GetMc1, mc1, Card, Clue("Cedrin_54_GameInfo0"), Guide());
    }
}

sealed class Cedrin_54_8 : Cedrin_54_View   // the gate: in the end, the pages of the book whirl up in it, and the dragon keeps it open
{
    public const int GateOpened = 1;

    ClickButton OpenBtn0; NextButton next; Anim anim0, anim1; SceneObject pages;

    protected override void Init()
    {
        On(OpenBtn0, Sound("door.big"), Replay(anim0));
        Step(GateOpened, Hide(OpenBtn0), Sound("gate.open"), Sound("tnf_chuanyuexuanwo", .8), Show(pages), Meanwhile(Play(anim1, Show(next))));
    }
}

sealed class Cedrin_54_tool_0 : Cedrin_54_View      // the book: a clasp, a curtain, six figures, a tiny gate, a tab
{
    const float CurtainHeight = 484;

    ClickButton OpenBtn0, OpenBtn1, OpenBtn2, OpenBtn3, close; ClickButton[] clickButton, InteractiveButton; Anim[] InteractiveAnimation;
    SceneObject[] passWordCount, glow; SceneObject keyboard; Anim animator0, animator1, animator2, appAnimation, PassAnimator;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("lock.click"), Sound("book.open", .5), Play(animator0, Enable(OpenBtn1)));
        Step(1, Finish(1), Disable(OpenBtn1), Sound("curtain"), Play(animator1));
        Touch hem = null!;
        hem = new(OpenBtn1, pull: () =>
        {
            animator1.Pose(Math.Clamp(animator1.Time - hem.Pulled.Y / CurtainHeight, 0, 1));
            hem.Renew();
        }, drop: () =>
        {
            if (animator1.Time < .5f) animator1.Play(speed: -2);
            else Run([Do(1)]);
        }, tap: () => Run([Do(1)]));
        Win(2, Keys(clickButton, passWordCount, danceOrder, clue: "Cedrin_54_GameInfo2", sound: "wood.tap").Lights(glow).MayBeGuessed(),
            Hide(keyboard), Sound("page"), Play(animator2, Enable(OpenBtn2)));
        On(OpenBtn2, Sound("door.short"), Disable(OpenBtn2), Play(appAnimation, Enable(OpenBtn3, close), Enable(InteractiveButton)));
        On(close, Sound("page"), Disable(OpenBtn3, close), Disable(InteractiveButton), PutBack(appAnimation, Enable(OpenBtn2)));
        foreach (var (i, figure) in InteractiveButton.Index()) On(figure, Sound("paper.put"), Replay(InteractiveAnimation[i]));
        On(OpenBtn3, UseUp(Book), Sound("spell"), Do<Cedrin_54_4>(Flame, Golden), Play(PassAnimator, Open<Cedrin_54_8>(), Do<Cedrin_54_8>(GateOpened)));
        Start(Disable(OpenBtn3, close), Disable(InteractiveButton));
        Unsaved([appAnimation, OpenBtn2, OpenBtn3, close, .. InteractiveButton]);
    }
}
