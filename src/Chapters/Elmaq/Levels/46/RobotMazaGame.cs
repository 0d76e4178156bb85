using System.Numerics;

/// <summary>A robot is sent through a maze. The player first plans his way with up to twenty arrows.
/// Each arrow leads to the next fork or corner, and only open directions are offered. Then the robot walks.
/// If the way was wrong, the player has to plan it again.</summary>
/// <param name="walls">For each field: 1 has a wall on its left, 2 below, 3 both. The maze is closed on the right and at the top.</param>
/// <param name="errand">The number of the goal in the drawing.</param>
sealed class RobotMazaGame(RoomPart part, int[] walls, int start, int goal, int errand)
    : PuzzleGame<RobotMazaGame.Plan, int>(part, new Maze(walls, start, goal))
{
    const int Width = 10, MostArrows = 20, Sides = 4, TakeBack = 4, Go = 5;
    const double SecondsPerField = .15;

    ClickButton[] dirBtns; ClickButton backBtn, executeBtn;     // arrows: up, right, down, left
    SceneObject[] offers, planArrows, goals; SceneObject robotObj; Line way; Anim aniLost;
    GameBoard fields;

    /// <param name="Arrows">One digit for each arrow, which is its side.</param>
    public readonly record struct Plan(string Arrows, bool IsDone);

    Maze Hull => (Maze)Rules;

    protected override void Init()
    {
        (Pace, HasWinSound, fields) = (.2, false, new(robotObj, Width, Width));     // the robot makes his own sounds as he works
        foreach (var (move, button) in dirBtns.Append(backBtn).Append(executeBtn).Index())
        {
            button.clickSnd = "none";
            button.onDown += () => Act(move);
        }
    }

    protected override Gesture GestureOf(int move) => move < Sides ? dirBtns[move] : move == TakeBack ? backBtn : executeBtn;

    /// <summary>Both errands share their buttons, so only the current one has a way.</summary>
    public override IEnumerable<Gesture> SolvingGestures => IsOn ? base.SolvingGestures : [];

    protected override void Sound(int move) => PlayNewSound("kdb_46_pingmuanniu");

    protected override void Draw(Plan plan)
    {
        robotObj.Position = fields[plan.IsDone ? goal : start];
        way.Points = [.. Hull.Fields(plan.Arrows).Select(field => fields[field])];
        goals.Only(errand);
        var moves = Rules.Moves(plan).ToHashSet();
        foreach (var (side, offer) in offers.Index()) offer.Visible = moves.Contains(side);
        backBtn.Visible = executeBtn.Visible = moves.Contains(Go);
        foreach (var (i, arrow) in planArrows.Index())
        {
            arrow.Visible = i < plan.Arrows.Length;
            if (arrow.Visible) arrow.Rotation = (plan.Arrows[i] - '0') * 90;
        }
    }

    protected override void Show(Plan before, int move, Plan after, Action end)
    {
        if (move != Go)
        {
            Draw(after);
            end();
            return;
        }
        Vector2[] places = [.. Hull.Fields(before.Arrows).Select(field => fields[field])];
        Tween.Start(this, SecondsPerField * places.Length, () => t =>
        {
            float at = t * (places.Length - 1);
            int i = Math.Min((int)at, places.Length - 2);
            robotObj.Position = Vector2.Lerp(places[i], places[i + 1], at - i);
        }).Then(() =>
        {
            if (after.IsDone)
            {
                end();
                return;
            }
            PlayNewSound("kdb_46_gamecuowu");
            aniLost.Position = places[^1];
            QVPlayAn.PlayDefaultAniCanClick(aniLost, () =>
            {
                aniLost.Pose(0);
                Draw(after);
                end();
            });
        });
    }

    sealed class Maze(int[] walls, int start, int goal) : Rules<Plan, int>
    {
        const int LeftWall = 1, LowerWall = 2;

        public override Plan Start => new("", false);

        bool IsOpen(int field, Side side) => side switch
        {
            Side.Left => (walls[field] & LeftWall) == 0,
            Side.Right => field % Width < Width - 1 && (walls[field + 1] & LeftWall) == 0,
            Side.Up => field >= Width && (walls[field - Width] & LowerWall) == 0,
            _ => (walls[field] & LowerWall) == 0,
        };

        /// <summary>The open directions, except the one that he came from. At the goal there are none.</summary>
        IEnumerable<Side> Ways(int field, Side? came) =>
            field == goal ? [] : Enum.GetValues<Side>().Where(side => IsOpen(field, side) && !(came is { } to && ((int)to + 2) % Sides == (int)side));

        /// <summary>The fields straight ahead, up to a wall, a fork or the goal.</summary>
        IEnumerable<int> Walk(int field, Side side)
        {
            do yield return field += side.Offset.X + side.Offset.Y * Width;
            while (IsOpen(field, side) && Ways(field, side).Count() == 1);
        }

        /// <summary>All fields that he crosses, including the start.</summary>
        public IEnumerable<int> Fields(string arrows)
        {
            List<int> fields = [start];
            foreach (char arrow in arrows) fields.AddRange(Walk(fields[^1], (Side)(arrow - '0')));
            return fields;
        }

        static Side? Last(string arrows) => arrows == "" ? null : (Side)(arrows[^1] - '0');

        public override IEnumerable<int> Moves(Plan plan)
        {
            if (plan.IsDone) return [];
            var sides = plan.Arrows.Length == MostArrows ? [] : Ways(Fields(plan.Arrows).Last(), Last(plan.Arrows)).Select(side => (int)side);
            return plan.Arrows == "" ? sides : [.. sides, TakeBack, Go];
        }

        public override Plan Apply(Plan plan, int move) => move switch
        {
            TakeBack => new(plan.Arrows[..^1], false),
            Go => Fields(plan.Arrows).Last() == goal ? plan with { IsDone = true } : Start,
            _ => new(plan.Arrows + move, false),
        };

        public override bool Solved(Plan plan) => plan.IsDone;

        /// <summary>Takes back the wrong arrows at the end of the plan, then adds the missing ones.</summary>
        public override List<int> SolutionFrom(Plan from)
        {
            int right = from.Arrows.Zip(Shortest).TakeWhile(pair => pair.First == pair.Second).Count();
            return [.. Enumerable.Repeat(TakeBack, from.Arrows.Length - right), .. Shortest[right..].Select(arrow => arrow - '0'), Go];
        }

        string Shortest => field ??= FindShortest();

        string FindShortest()
        {
            var known = new HashSet<(int, Side)>();
            var plans = new Queue<string>([""]);
            for (; ; )
            {
                string arrows = plans.Dequeue();
                int at = Fields(arrows).Last();
                if (at == goal) return arrows;
                foreach (var side in Ways(at, Last(arrows))) if (known.Add((at, side))) plans.Enqueue(arrows + (int)side);
            }
        }
    }
}
