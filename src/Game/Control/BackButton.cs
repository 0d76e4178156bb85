namespace Latchlight;

/// <summary>The button at the lower left that leads out of a close-up.</summary>
public sealed class BackButton
{
    const double FadeSeconds = .8;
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
    /// <param name="isLate">True while a press may still be meant for a close-up that has closed by itself. Until then, the invisible button stays.</param>
    public void fade(Func<bool> isLate) => Tween.Start(panel, FadeSeconds, () => t => panel.Alpha = MathF.Max(Invisible, 1 - t)).Ease(Ease.In)
        .Then(() => Clock.instance.When(panel, () => !isLate(), () =>
        {
            if (panel.Alpha == Invisible) remove(); // otherwise the player has opened another close-up
        }).IsForPlayer = true);
}
