using Engine;

namespace Latchlight;

/// <summary>Shortcuts for those who test the game, in a corner of the title. They exist only with the setting LATCHLIGHT_TEST=1.</summary>
sealed class TestCorner
{
    readonly InterfaceButton clear = null!, open = null!;

    public TestCorner(Scene scene)
    {
        scene.Add(Interface.Panel("test", Layers.Buttons, this));
        clear.onClick = QVData.instance.TestClearAll;
        open.onClick = QVData.instance.AddresetTime;
    }
}
