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
        Open([("01", "<g id='lamp'/><g id='moth' display='none'/><g id='ani0' dur='1'><g fade='0; 1'/></g><g id='ani1' dur='1'><g fade='0; 1'/></g>"),
            ("items", "")]);
        heard = "";
    }

    void Hear() => heard += "called ";

    [Test]
    public void An_object_that_fades_out_is_switched_off()
    {
        Play();
        var (lamp, moth) = (Find<SceneObject>("lamp"), Find<SceneObject>("moth"));
        string Look(SceneObject thing) => $"{thing.Alpha:0.0#} {(thing.Visible ? "on" : "off")} {heard}".Trim();

        QVMaster.hide2DItem(lamp, 0, Hear);
        Settle();
        Assert.That(Look(lamp), Is.EqualTo("0.0 on"), "at once, nothing is called");
        QVMaster.show2DItem(lamp, 0);
        Assert.That((Look(lamp), lamp.Colour), Is.EqualTo(("1.0 on", QVMaster.showCol)));

        QVMaster.hide2DItem(lamp, .5, () => heard += Look(lamp));
        Settle();
        Assert.That(heard, Is.EqualTo("0.0 off"), "called when it is off");

        heard = "";
        QVMaster.showAndHide2DItem(moth, .2);
        Wait(.2);
        Assert.That(Look(moth), Is.EqualTo("1.0 on"));
        Settle();
        Assert.That(Look(moth), Is.EqualTo("0.0 off"));
        QVMaster.show2DItemNeedHide(moth, .2, Hear);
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

        QVPlayAn.playAn(first, Hear);
        DelayCall.Call(() => heard = "later", 1);
        Game.rePlayCurLevel();
        Settle();
        Assert.That((heard, Game.allCanClick), Is.EqualTo(("later", true)), "a clip ends with its level, a delayed call does not");
    }

    [Test]
    public void Ranges()
    {
        Assert.That(new[] { StandardValue(370f, 0, 360), StandardValue(-30f, 360, 0), StandardValue(360f, 0, 360), StandardValue(-1e-9f, 0, 360), StandardValue(5f, 3, 3) }, Is.EqualTo(new[] { 10f, 330, 0, 0, 3 }));
        Assert.That(new[] { StandardValue(-1, 0, 5), StandardValue(-30, -30, 330), StandardValue(7, 2, 2) }, Is.EqualTo(new[] { 4, -30, 2 }));
    }

    [Test]
    public void Shuffles_are_fair()
    {
        Play();
        int[] places = new int[9];
        for (int i = 0; i < 6000; i++)
        {
            int[] row = QVTool.Random.sort(new[] { 0, 1, 2 });
            for (int place = 0; place < 3; place++) places[row[place] * 3 + place]++;
        }
        Assert.That(places, Is.All.EqualTo(2000).Within(200));
    }

    [TestCase(new[] { 40, 10, 12, 10 }, new[] { 40, 10, 12, 10 })]
    [TestCase(new[] { 20, 50 }, new[] { 20, 30 })]          // a sum already
    [TestCase(new[] { 0, 30, 40, 30 }, new[] { 0, 30, 10, 30 })]
    [TestCase(new[] { 0, -5 }, new[] { 1, 0 })]
    public void Weights_say_how_often_each_is_drawn(int[] weights, int[] chances)
    {
        Play();
        double[] drawn = new double[weights.Length];
        for (int i = 0; i < 6000; i++) drawn[QVTool.Random.Weighting([.. weights])] += chances.Sum() / 6000d;
        Assert.That(drawn, Is.EqualTo(chances).Within(3));
    }
}
