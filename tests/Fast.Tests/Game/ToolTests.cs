using System.Numerics;
using Engine;
using static QVTool.Math;

namespace Latchlight.Tests;

public class ToolTests : GameTests
{
    sealed class Test_01 : RoomPart
    {
        SceneObject lamp, moth; Anim ani0, ani1;

        protected override void Init() { }
    }

    string heard = "";

    void Play()
    {
        Open([("01", "<g id='lamp'/><g id='moth' display='none'/><g id='ani0' dur='1'><g fade='0; 1'/></g><g id='ani1' dur='1'><g fade='0; 1'/></g>"), ("items", "")]);
        heard = "";
    }

    void Hear() => heard += "called ";

    [Test]
    public void Things_fade_from_how_they_look_and_what_fades_out_is_switched_off()
    {
        Play();
        var (lamp, moth) = (Find<SceneObject>("lamp"), Find<SceneObject>("moth"));
        string Look(SceneObject thing) => $"{thing.Alpha:0.0#} {(thing.Active ? "on" : "off")} {heard}".Trim();

        lamp.Alpha = .4f;
        QVMaster.showPopAn(lamp, .5);
        Assert.That(Look(lamp), Is.EqualTo("0.0 on"));
        Settle();
        Assert.That(Look(lamp), Is.EqualTo("0.4 on"));

        Assert.That(QVMaster.hide2DItem(lamp, 0, Hear), Is.EqualTo(.4f));
        Settle();
        Assert.That(Look(lamp), Is.EqualTo("0.0 on"), "at once, nothing is called");
        QVMaster.show2DItem(lamp, 0);
        Assert.That((Look(lamp), lamp.Colour), Is.EqualTo(("1.0 on", QVMaster.showCol)));

        QVMaster.hide2DItem(lamp, .5, () => heard += Look(lamp));
        Settle();
        Assert.That(heard, Is.EqualTo("0.0 off"), "called when it is off");

        heard = "";
        QVMaster.showAndHide2DItem(moth, .2, Hear);
        Wait(.2);
        Assert.That(Look(moth), Is.EqualTo("1.0 on"));
        Settle();
        Assert.That(Look(moth), Is.EqualTo("0.0 off called"));
        QVMaster.show2DItemNeedHide(moth, .2);
        Settle();
        Assert.That(Look(moth), Is.EqualTo("1.0 on called"));
    }

    [Test]
    public void Clips_say_when_they_end_and_input_waits_for_the_last()
    {
        Play();
        var (first, second) = (Find<Anim>("ani0"), Find<Anim>("ani1"));
        QVPlayAn.PlayDefaultAni(first, Hear);
        Wait(.5);
        QVPlayAn.PlayDefaultAni(second, () => heard += Game.allCanClick);
        Wait(.7);
        Assert.That((heard, Game.allCanClick), Is.EqualTo(("called ", false)));
        Settle();
        Assert.That((heard, first.Time, second.Time), Is.EqualTo(("called True", 1f, 1f)));

        QVPlayAn.Playback(first);
        QVPlayAn.PlaybackCanClick(second);
        Settle();
        Assert.That(first.Time + second.Time, Is.Zero);
        QVPlayAn.PlayListAni(first, second);
        Wait(1.5);
        Assert.That((first.Time, second.Time > .3f && second.Time < .6f, Game.allCanClick), Is.EqualTo((1f, true, false)));
        Settle();
        Assert.That(Game.allCanClick);

        QVPlayAn.playAn(first, "", Hear);
        DelayCall.Call(() => heard = "later", 1);
        Game.rePlayCurLevel();
        Settle();
        Assert.That((heard, Game.allCanClick), Is.EqualTo(("later", true)), "a clip ends with its level, a delayed call does not");
    }

    [Test]
    public void Angles_and_ranges()
    {
        Assert.That(new[] { StandardValue(370f, 0, 360), StandardValue(-30f, 360, 0), StandardValue(360f, 0, 360), StandardValue(-1e-9f, 0, 360), StandardValue(5f, 3, 3) }, Is.EqualTo(new[] { 10f, 330, 0, 0, 3 }));
        Assert.That(new[] { StandardValue(-1, 0, 5), StandardValue(-30, -30, 330), StandardValue(7, 2, 2) }, Is.EqualTo(new[] { 4, -30, 2 }));
        Assert.That(new[] { 180f, -180, 540, -190, 0 }.Select(MathTool.RemapAngle180), Is.EqualTo(new[] { 180f, 180, 180, 170, 0 }));
        Assert.That(new Vector2[] { new(3, 3), new(3, -2), new(0, -1), new(-4, 1), default }.Select(MathTool.GetDir), Is.EqualTo(new Vector2[] { default, new(1, 0), new(0, -1), new(-1, 0), default }));
        Assert.That(new Vector2[] { new(1, 1), new(1, -1), new(5, 0) }.Select(end => AngleForPosition(default, end)), Is.EqualTo(new[] { 45f, -45, 90 }).Within(.001));
        Assert.That((AngleForVector2(Vector2.UnitX, default), AngleForVector2(Vector2.UnitX, Vector2.UnitY)), Is.EqualTo((0f, 90f)));
        Assert.That(QVMaster.AngleSigned(Vector2.UnitX, -Vector2.UnitY), Is.EqualTo(-90).Within(.001));
        Vector2[] square = [new(0, 0), new(1, 0), new(1, 1), new(0, 1)];
        Assert.That(new Vector2[] { new(.5f, .5f), new(1.5f, .5f), default }.Select(point => IsInitForPolygon(point, square)), Is.EqualTo(new[] { true, false, false }));
        Assert.That(MappingBubbleSort(["A", "B", "C"], [2, 1, 2]), Is.EqualTo(new[] { "B", "A", "C" }));
    }

    [Test]
    public void Weights_and_shuffles_are_fair()
    {
        Play();
        int[] weights = [40, 10, 12, 10], drawn = new int[4], places = new int[9];
        for (int i = 0; i < 7200; i++) drawn[QVTool.Random.Weighting(weights)]++;
        Assert.That(weights, Is.EqualTo(new[] { 40, 50, 62, 72 }), "sums are taken as they are");
        Assert.That(drawn, Is.EqualTo(new[] { 4000, 1000, 1200, 1000 }).Within(150));
        Assert.That(QVTool.Random.Weighting([0, -3]), Is.Zero);
        for (int i = 0; i < 6000; i++)
        {
            int[] row = QVTool.Random.sort(new[] { 0, 1, 2 });
            for (int place = 0; place < 3; place++) places[row[place] * 3 + place]++;
        }
        Assert.That(places, Is.All.EqualTo(2000).Within(200));
    }
}
