namespace Latchlight;

/// <summary>Shows the subtitles of a film, each at its time.</summary>
public sealed class QVSubtitleManager
{
    const double FadeSeconds = .5, EmptySeconds = .25; // between two lines

    [FromDrawing] readonly SceneObject showText = null!;

    public QVSubtitleManager(Scene scene, string chapter)
    {
        var curSeq = QVLocalization.instance.initStartSub(chapter).ToList();
        if (curSeq.Count == 0) return;
        var panel = scene.Add(Interface.Panel("subtitle", Layers.Room, this, ("text", "")));
        panel.IsGhost = true;
        double begun = Clock.instance.Now;
        Routine.Start(panel, async routine =>
        {
            foreach (var line in curSeq)
            {
                await routine.Seconds(begun + line.start - Clock.instance.Now);
                panel.Set("text", line.content);
                showText.Alpha = 1;
                await routine.End(showText.FadeTo(0, FadeSeconds).Delay(Math.Max(0, line.duration - FadeSeconds - EmptySeconds)));
            }
        });
    }
}
