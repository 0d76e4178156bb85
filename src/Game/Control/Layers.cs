namespace Latchlight;

/// <summary>The order in which things lie above one another in the window.</summary>
static class Layers
{
    public const int Room = 0, Shade = 10, PopUp = 20, Bar = 30, Buttons = 40, Flying = 50, Tip = 60,
        Window = 70, Toast = 80, Pointer = 90, Cover = 100;
}
