namespace Latchlight;

/// <summary>The guide, who explains the first level of a chapter line by line.</summary>
public sealed class MyDialogNewWin
{
    const int Question = 1;
    const double ReadSeconds = .5;

    readonly Panel panel;
    [FromDrawing] readonly InterfaceButton yes = null!, no = null!, @continue = null!;

    public MyDialogNewWin(GameManager game)
    {
        panel = game.Add(Interface.Panel("guide", Layers.Tip, this, ("text", ""), ("asks", 0), ("chapter", QVData.instance.curChap)));
        panel.Visible = false;
        @continue.onClick = () => nextClick?.Invoke();
        no.onClick = () => noClick?.Invoke();
        yes.onClick = () =>
        {
            nextClick?.Invoke();
            show(Question + 1);
        };
    }

    /// <summary>What follows this line.</summary>
    public Action? nextClick { get; set; }

    /// <summary>What follows if the player wants no guide.</summary>
    public Action? noClick { get; set; }

    /// <summary>Shows a line of the chapter's guide. The first one is a question. A negative number shows nothing and continues at once.</summary>
    public void show(int zhiyinId)
    {
        if (zhiyinId < 0)
        {
            nextClick?.Invoke();
            return;
        }
        bool asks = zhiyinId == Question;
        panel.Set("text", QVLocalization.instance.getzhiyinLan(zhiyinId));
        panel.Set("asks", asks ? 1 : 0);
        (yes.Visible, no.Visible, @continue.Visible, @continue.IsActive, panel.Visible) = (asks, asks, !asks, false, true);
        @continue.Alpha = .5f;
        if (!asks)
            Clock.instance.After(panel, ReadSeconds, () => (@continue.IsActive, @continue.Alpha) = (true, 1));
    }

    public void hide() => panel.Visible = false;

    /// <summary>The button that continues, or answers a question. Null while the guide says nothing.</summary>
    public BaseButton? Answer(bool agrees) => !panel.Visible ? null : !yes.Visible ? @continue : agrees ? yes : no;
}
