/// <summary>Six panes in a pyramid. Three knobs turn three of them each by one place, and share some: they must show one bird.</summary>
sealed class Dovra_25_SwitchGame(RoomPart part, int[] initCurrentMapData) : TurningGame(part, new Turntables(initCurrentMapData, goal: [0, 1, 2, 3, 4, 5], linkObjs))
{
    // One at the top, then two, then three; the places round each knob, clockwise.
    static readonly int[][] linkObjs = [[0, 2, 1], [1, 4, 3], [2, 5, 4]];

    ClickButton[] btns; SceneObject[] moveObjs;

    protected override void Init() => Turn(btns, moveObjs, moveObjs.Select(pane => pane.Position), "glass.slide", seconds: .4);
}
