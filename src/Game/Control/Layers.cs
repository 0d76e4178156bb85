namespace Latchlight;

/// <summary>What lies over what in the window.</summary>
static class Layers
{
    public const int Room = 0, Shade = 10, PopUp = 20, Bar = 30, Buttons = 40, Flying = 50, Tip = 60,
        Window = 70, Toast = 80, Pointer = 90, Cover = 100;
}
