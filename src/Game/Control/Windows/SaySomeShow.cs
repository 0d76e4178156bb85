namespace Latchlight;

/// <summary>Types several lines, letter by letter. A tap shows the next line, or removes the last one.</summary>
public sealed class SaySomeShow
{
    const double ChineseLetter = .1, Letter = .02; // seconds

    readonly Panel panel;
    [FromDrawing] readonly InterfaceButton anywhere = null!;
    List<string> curInput = [];
    Action? endCall;
    int step;

    public SaySomeShow(Scene scene)
    {
        panel = scene.Add(Interface.Panel("say", Layers.Tip, this, ("text", ""), ("ends", 0)));
        panel.Visible = false;
        anywhere.onClick = GoOn;
    }

    /// <summary>Seconds for each letter.</summary>
    static double invid => QVLocalization.instance.fontName == "Chinese" ? ChineseLetter : Letter;

    /// <summary>The button that shows the next line. Null while the player has no line to read.</summary>
    public BaseButton? Next => panel.Visible && anywhere.IsActive ? anywhere : null;

    public void show(int id, Action endCall)
    {
        (curInput, this.endCall, step) = (QVLocalization.instance.getTxtList(id), endCall, 0);
        showInputTxt();
    }

    /// <summary>Called when the player has read the line.</summary>
    public void GoOn()
    {
        step++;
        showInputTxt();
    }

    void showInputTxt()
    {
        panel.Visible = step < curInput.Count;
        if (!panel.Visible)
        {
            endCall!();
            return;
        }
        string line = curInput[step];
        anywhere.IsActive = false;
        panel.Set("ends", 0);
        Tween.Start(panel, invid * line.Length, () => t => panel.Set("text", line[..(int)(line.Length * t)])).Ease(Ease.Linear).Then(() =>
        {
            anywhere.IsActive = true;
            panel.Set("ends", 1);
        });
    }
}
