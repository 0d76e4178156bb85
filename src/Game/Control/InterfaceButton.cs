namespace Latchlight;

/// <summary>A button of the interface. It grows a little under the pointer, and shrinks when it is pressed.</summary>
public class InterfaceButton : BaseButton
{
    const float Hovered = 1.04f, Pressed = .93f;

    /// <summary>Called at a press. Assigning an action replaces the previous one.</summary>
    public Action? onClick { get; set; }

    /// <summary>Silent buttons don't click, because whatever they do makes the sound.</summary>
    public bool IsSilent { get; set; }

    /// <summary>If the finger slides off the button before it lets go, the press doesn't count.</summary>
    protected override void Up()
    {
        Rest();
        base.Up();
        var finger = Finger.instance;
        if (!Covers(Panel.FromScreen(finger.Position))) return;
        if (!IsSilent) AudioManager.instance.PlayUIClick();
        onClick?.Invoke();
    }

    protected override void Down()
    {
        base.Down();
        Shape(Pressed, .06);
    }

    public void Hover(bool isOver) => Shape(isOver && IsActive ? Hovered : 1, .12);

    void Rest() => Shape(1, .14).Ease(Ease.OutBack);

    Tween Shape(float size, double seconds)
    {
        this.StopTweens();
        return Tween.Start(this, seconds, () =>
        {
            float from = Scale.X;
            return t =>
            {
                Scale = new(from + (size - from) * t);
                Position = Home + Center * (1 - Scale.X); // keeps its middle in place
            };
        });
    }
}
