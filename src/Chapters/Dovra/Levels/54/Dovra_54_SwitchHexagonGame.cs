/// <summary>Seven six-sided panes with half a sign on each edge. Two halves of the same sign shine where they touch.
/// There is only one order in which all of them shine.</summary>
/// <param name="checkArrowValue">The signs of each pane, clockwise from its upper edge.</param>
sealed class Dovra_54_SwitchHexagonGame(RoomPart part, int[] checkArrowValue)
    : SwappingGame(part, new Slots([0, 1, 2, 3, 4, 5, 6], goal: [6, 4, 0, 1, 5, 2, 3]))
{
    const int Edges = 6, Rim = -1;

    // The neighbouring place at each edge, clockwise from the upper one. Place 0 is the middle.
    static readonly int[][] beyond =
    [
        [2, 1, 3, 5, 6, 4],
        [Rim, Rim, Rim, 3, 0, 2], [Rim, Rim, 1, 0, 4, Rim], [1, Rim, Rim, Rim, 5, 0],
        [Rim, 2, 0, 6, Rim, Rim], [0, 3, Rim, Rim, Rim, 6], [4, 0, 5, Rim, Rim, Rim],
    ];

    ClickButton[] _tranClikObjS;    // the panes
    SceneObject[][] highObj;        // the light of each edge
    int[] shining = [];

    protected override void Init() => Swap(_tranClikObjS, "glass.tap", seconds: .8);

    protected override void Look(Numbers state)
    {
        int[] now = [.. Enumerable.Range(0, highObj.Length * Edges).Where(edge => IsWhole(state, edge / Edges, edge % Edges))];
        for (int edge = 0; edge < highObj.Length * Edges; edge++) highObj[edge / Edges][edge % Edges].Visible = now.Contains(edge);
        if (IsMoving && now.Except(shining).Any()) PlayNewSound("pvr_gaoguangliangqi");
        shining = now;
    }

    /// <summary>While two panes swap places, their edges stay dark, and so do the edges that touched them.</summary>
    protected override void Show(Numbers before, (int One, int Other) move, Numbers after, Action end)
    {
        for (int pane = 0; pane < highObj.Length; pane++)
            for (int edge = 0; edge < Edges; edge++)
                if (Goes(pane) || beyond[before[pane]][edge] is not Rim and var place && Goes(before.IndexOf(place))) highObj[pane][edge].Visible = false;
        base.Show(before, move, after, end);

        bool Goes(int pane) => pane == move.One || pane == move.Other;
    }

    bool IsWhole(Numbers state, int pane, int edge) =>
        beyond[state[pane]][edge] is not Rim and var place && SignOn(pane, edge) == SignOn(state.IndexOf(place), (edge + Edges / 2) % Edges);

    int SignOn(int pane, int edge) => checkArrowValue[pane * Edges + edge];
}
