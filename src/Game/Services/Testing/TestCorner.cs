namespace Latchlight;

/// <summary>Tools for testers, in a corner of the title. They exist only with the setting LATCHLIGHT_TEST.</summary>
sealed class TestCorner
{
    [FromDrawing] readonly InterfaceButton clear = null!, open = null!, tester = null!, data = null!, rate = null!;
    GetJsonShow? tt;

    public TestCorner(Scene scene)
    {
        scene.Add(Interface.Panel("test", Layers.Buttons, this));
        clear.onClick = QVData.instance.TestClearAll;
        open.onClick = QVData.instance.AddresetTime;
        tester.onClick = () => LevelChanger.instance.FadeToScene("Login");
        data.onClick = () => (tt ??= new GetJsonShow(scene)).show();
        rate.onClick = ShowFPS.instance.Switch;
    }
}
