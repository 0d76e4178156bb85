namespace Latchlight;

/// <summary>The button at the lower left that leads out of a close-up.</summary>
public sealed class BackButton
{
    const double FadeSeconds = .8;
    const double LateSeconds = .3; // a press this soon after the button has disappeared was still meant for it
    const float Invisible = .001f;

    readonly Panel panel;
    [FromDrawing] readonly InterfaceButton back = null!;

    public BackButton(Scene scene, Action press)
    {
        panel = scene.Add(Interface.Panel("back", Layers.Buttons, this));
        panel.Visible = false;
        back.IsSilent = panel.LeadsBack = true;
        back.onClick = press;
    }

    public System.Numerics.Vector2 Middle => back.Middle;

    public Func<bool>? TakesPresses { get => panel.TakesPresses; set => panel.TakesPresses = value; }

    /// <summary>A guided level can lock the button.</summary>
    public bool CanClick { get => back.IsActive; set => back.IsActive = value; }

    /// <param name="view">The view that the button leaves now.</param>
    public void show(RoomPart view)
    {
        panel.StopTweens();
        panel.Subject = view;
        (panel.Visible, panel.Alpha) = (true, 1);
    }

    public void remove() => panel.Visible = false;

    /// <summary>Fades the button out after its close-up has closed. It still takes presses, which do nothing.
    /// Otherwise, a player reaching for it just then would press whatever lies below.</summary>
    public void fade() => Tween.Start(panel, FadeSeconds, () => t => panel.Alpha = MathF.Max(Invisible, 1 - t)).Ease(Ease.In)
        .Then(() => Tween.Start(panel, LateSeconds, () => _ => { }).Then(remove));
}
