using System.Numerics;

/// <summary>The keeper walks across a chalk map. A switch changes which paths are open, and the things that he finds remove the obstacles in his way.
/// The game is won when he reaches the gate.</summary>
/// <param name="routes">For each point, where the arrows up, down, right and left lead: first with the switch at 0, then at 1. -1 means nowhere.</param>
sealed class TabletGame(RoomPart part, int[] routes) : PuzzleGame<TabletGame.Walk, int>(part, new Zoo(routes))
{
    const int Switch = 4, FirstTool = 5;
    const double StepSeconds = .2, TakeSeconds = .5;

    ClickButton[] baseButtons, toolBtns; ClickButton switchBtn;
    SceneObject moveObj, gameObj_01, gameObj_02, lever0, lever1;
    SceneObject[] btnLights;                            // the arrows, pressed
    SceneObject[] points;
    SceneObject[] found;            // the things on the map
    SceneObject[] held;             // the things that he has
    SceneObject[] showLights;       // the light of each thing when he can use it here
    Anim[] uses;                                        // fire, tiger and bridge, and the way each is overcome

    protected override void Init()
    {
        Pace = .3;
        foreach (var (i, arrow) in baseButtons.Index())
        {
            arrow.onDown += () => QVMaster.showAndHide2DItem(btnLights[i], StepSeconds);
            Answer(arrow, i);
        }
        foreach (var (i, tool) in toolBtns.Index()) Answer(tool, FirstTool + i);
        Answer(switchBtn, Switch);

        void Answer(ClickButton button, int move)
        {
            button.clickSnd = "none";
            button.onDown += () => Act(move);
        }
    }

    /// <param name="Bridges">0 while the bridges are up, 1 while they are down.</param>
    /// <param name="Found">One bit for each thing that he has picked up.</param>
    /// <param name="Used">How many things he has used. He uses them in a fixed order.</param>
    public readonly record struct Walk(int Point, int Bridges, int Found, int Used);

    protected override Gesture GestureOf(int move) => move < Switch ? baseButtons[move] : move == Switch ? switchBtn : toolBtns[move - FirstTool];

    protected override void Sound(int move) => PlayNewSound(move switch
    {
        < Switch => "chalk.step",
        Switch => "switch.big",
        FirstTool => "wisk_35_mhuoqi",
        FirstTool + 1 => "wisk_39_laohu",
        _ => "piece.put",
    });

    /// <summary>Shakes the obstacle instead of the arrow.</summary>
    protected override void Refuse(int move)
    {
        if (move < Switch && ((Zoo)Rules).Obstacle(Now, move) is { } obstacle)
        {
            PlayNewSound(obstacle == 1 ? "wisk_39_laohu" : "ui.no");
            uses[obstacle].Shake();
        }
        else base.Refuse(move);
    }

    protected override void Draw(Walk walk)
    {
        moveObj.Position = points[walk.Point].Home;
        (gameObj_01.Visible, gameObj_02.Visible, lever0.Visible, lever1.Visible) = (walk.Bridges == 0, walk.Bridges == 1, walk.Bridges == 0, walk.Bridges == 1);
        for (int tool = 0; tool < uses.Length; tool++)
        {
            bool isFound = (walk.Found >> tool & 1) == 1, isUsed = walk.Used > tool;
            (found[tool].Visible, held[tool].Visible) = (!isFound, isFound && !isUsed);
            found[tool].Position = found[tool].Home;
            showLights[tool].Visible = IsOn && Zoo.CanUse(walk, tool);
            uses[tool].Pose(isUsed ? 1 : 0);
        }
    }

    protected override void Show(Walk before, int move, Walk after, Action end)
    {
        if (move >= FirstTool)
        {
            int tool = move - FirstTool;
            (held[tool].Visible, showLights[tool].Visible) = (false, false);
            QVPlayAn.PlayDefaultAniCanClick(uses[tool], End);
        }
        else if (move == Switch) End();
        else if (Zoo.IsBurrow(before.Point, after.Point))
        {
            moveObj.Visible = false;
            After(StepSeconds, () =>
            {
                moveObj.Visible = true;
                End();
            });
        }
        else moveObj.MoveTo(points[after.Point].Home, StepSeconds).Then(() =>
        {
            int tool = BitOperations.TrailingZeroCount(after.Found ^ before.Found);
            if (after.Found == before.Found) End();
            else
            {
                PlayNewSound("appear");
                found[tool].MoveTo(held[tool].Home, TakeSeconds).Then(End);
            }
        });

        void End()
        {
            Draw(after);
            end();
        }
    }

    sealed class Zoo(int[] routes) : Rules<Walk, int>
    {
        const int Arrows = 4, Gate = 40;

        // Where each thing lies, where it is used, and the position of the bridges that this needs.
        static readonly (int Lies, int Used, int Bridges)[] tools = [(29, 22, 0), (23, 10, 1), (36, 17, 0)];

        // Some points are closed until he has used a thing: that thing for each point, and the obstacle that shakes when he tries to go there.
        static readonly Dictionary<int, int> openedBy = new() { [23] = 0, [10] = 0, [36] = 1, [17] = 1, [16] = 2 };
        static readonly Dictionary<int, int> obstacleAt = new() { [23] = 0, [10] = 1, [36] = 1, [17] = 2, [16] = 2 };
        static readonly (int, int)[] burrows = [(11, 43), (43, 11), (6, 42), (42, 6)];

        public override Walk Start => default;

        public static bool IsBurrow(int from, int to) => burrows.Contains((from, to));

        public static bool CanUse(Walk walk, int tool) =>
            walk.Used == tool && (walk.Found >> tool & 1) == 1 && walk.Point == tools[tool].Used && walk.Bridges == tools[tool].Bridges;

        int Next(Walk walk, int arrow) => routes[(walk.Point * 2 + walk.Bridges) * Arrows + arrow];

        static bool IsClosed(Walk walk, int point) => openedBy.TryGetValue(point, out int use) && walk.Used <= use;

        /// <summary>The obstacle that keeps him from going there, as the number of the thing that removes it.</summary>
        public int? Obstacle(Walk walk, int arrow) => Next(walk, arrow) is var to && IsClosed(walk, to) ? obstacleAt[to] : null;

        public override IEnumerable<int> Moves(Walk walk)
        {
            for (int arrow = 0; arrow < Arrows; arrow++)
                if (Next(walk, arrow) is >= 0 and var to && !IsClosed(walk, to)) yield return arrow;
            yield return Switch;
            for (int tool = 0; tool < tools.Length; tool++)
                if (CanUse(walk, tool)) yield return FirstTool + tool;
        }

        public override Walk Apply(Walk walk, int move)
        {
            if (move == Switch) return walk with { Bridges = 1 - walk.Bridges };
            if (move >= FirstTool) return walk with { Used = walk.Used + 1 };
            int to = Next(walk, move), tool = Array.FindIndex(tools, tool => tool.Lies == to);
            return walk with { Point = to, Found = tool < 0 ? walk.Found : walk.Found | 1 << tool };
        }

        public override bool Solved(Walk walk) => walk.Point == Gate;
    }
}
