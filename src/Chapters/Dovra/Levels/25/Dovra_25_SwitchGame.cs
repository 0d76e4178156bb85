/// <summary>Six panes in a pyramid. Each of three knobs moves the three panes around it by one place. The panes must show one bird.</summary>
sealed class Dovra_25_SwitchGame(RoomPart part, int[] initCurrentMapData)
    : TurningGame(part, new Turntables(initCurrentMapData, goal: [0, 1, 2, 3, 4, 5], linkObjs))
{
    // One place at the top, then two, then three. Each row lists the places around a knob, clockwise.
    static readonly int[][] linkObjs = [[0, 2, 1], [1, 4, 3], [2, 5, 4]];

    ClickButton[] btns; SceneObject[] moveObjs;

    protected override void Init() => Turn(btns, moveObjs, moveObjs.Select(pane => pane.Position), "glass.slide", seconds: .4);
}
