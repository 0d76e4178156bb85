using System.Numerics;

/// <summary>Seven sliders that also move each other, up or down. All must be on the line across the middle.</summary>
sealed class Lev20MatchGame(RoomPart part) : PuzzleGame(part)
{
    const float Unit = 100;     // pixels for each unit of height
    const float Far = 2;        // the height of both ends
    const float Near = .1f;     // how far from the line still counts
    const double GlideSeconds = .6, AppearSeconds = .8;

    // Which other sliders each one moves, and how far for each unit of its own movement. Negative numbers mean the opposite direction.
    static readonly (int Slider, float By)[][] links =
        [[(3, .75f)], [(4, 1.25f)], [(1, 1)], [(2, -.5f), (5, 1.25f)], [(0, -1), (1, 1.25f)], [(6, -1)], [(3, 1.5f)]];

    static readonly int[] missing = [2, 4];

    // At first, three sliders take all the others with them to the line, in any order.
    // A slider at its end can't be pushed any farther, only pulled back: with all of them at the top, it would take seven pulls.
    static readonly float[] start = [-1, -.75f, -Far, 0, 1, -Far, Far];
    static readonly int[] solution = [4, 2, 5];

    ClickButton[] itemArr;      // in their top position
    SceneObject[] gaps;         // the empty mounts of the missing sliders, which move as well
    SceneObject[] lights;       // a slider on the line shines
    SceneObject[] cords;        // from each slider to those that it moves; they shine while the player holds it

    Touch[] hands = [];
    bool isGliding;

    protected override bool IsMoving => isGliding || hands.Any(hand => hand.IsHeld);
    protected override double SolveSeconds => GlideSeconds * (solution.Length + 1);

    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            var pulls = solution.Select(slider => Gesture.To(itemArr[slider], PlaceOf(slider, 0)));
            return AreAtStart ? pulls : pulls.Prepend(ResetButton!);
        }
    }

    protected override void Init()
    {
        HasWinSound = false;        // the sound of the remote control is enough
        foreach (int slider in missing) itemArr[slider].Visible = false;
        foreach (var cord in cords) cord.Visible = false;
        hands = [.. itemArr.Select((slider, i) =>
            new Touch(slider, () => IsOpen, take: () => cords[i].Visible = true, pull: () => Follow(i), drop: () => LetGo(i)))];
        ResetAll(isInstant: true);
    }

    protected override void Begin()
    {
        foreach (int i in missing)
        {
            var slider = itemArr[i];
            slider.Visible = true;
            Tween.Start(slider, AppearSeconds, () => t => slider.Alpha = t);
        }
    }

    void Follow(int slider)
    {
        Move(slider, (itemArr[slider].Home.Y - hands[slider].Target.Y) / Unit + Far);
        hands[slider].Renew();      // after being pulled past its end, the slider moves back without delay
    }

    /// <summary>Moves a slider, and with it those that are linked to it.</summary>
    void Move(int slider, float height)
    {
        float before = HeightOf(slider), by = Put(slider, height) - before;
        foreach (var link in links[slider]) Put(link.Slider, HeightOf(link.Slider) + by * link.By);
    }

    void LetGo(int slider)
    {
        cords[slider].Visible = false;
        if (IsNear(slider)) Move(slider, 0);    // exactly, or a slider that it moves farther would miss the line
        Judge();
    }

    protected override void Judge()
    {
        base.Judge();
        if (CanBeWon && Enumerable.Range(0, itemArr.Length).All(IsNear)) Finish();
    }

    bool AreAtStart => itemArr.Index().All(slider => HeightOf(slider.Index) == start[slider.Index]);

    float HeightOf(int slider) => Far - (itemArr[slider].Position.Y - itemArr[slider].Home.Y) / Unit;

    bool IsNear(int slider) => MathF.Abs(HeightOf(slider)) <= Near;

    Vector2 PlaceOf(int slider, float height) => itemArr[slider].Home + new Vector2(0, (Far - height) * Unit);

    float Put(int slider, float height)
    {
        height = Math.Clamp(height, -Far, Far);
        itemArr[slider].Position = PlaceOf(slider, height);
        lights[slider].Visible = IsNear(slider);
        if (Array.IndexOf(missing, slider) is >= 0 and var gap) gaps[gap].Position = itemArr[slider].Position;
        return height;
    }

    public override void ResetAll(bool isInstant)
    {
        for (int i = 0; i < itemArr.Length; i++) Put(i, start[i]);
    }

    /// <summary>The sliders return to their start, and are then pulled one by one.</summary>
    protected override async Task Solve(Routine routine)
    {
        isGliding = true;
        if (!AreAtStart)
        {
            float[] from = [.. itemArr.Select((_, i) => HeightOf(i))];
            await routine.End(Tween.Start(this, GlideSeconds, () => t =>
            {
                for (int i = 0; i < from.Length; i++) Put(i, from[i] + (start[i] - from[i]) * t);
            }));
        }
        foreach (int slider in solution)
        {
            float from = HeightOf(slider);
            cords[slider].Visible = true;
            await routine.End(Tween.Start(this, GlideSeconds, () => t => Move(slider, from * (1 - t))));
            cords[slider].Visible = false;
        }
        isGliding = false;
    }

    protected override void DrawSolved()
    {
        foreach (int slider in missing) itemArr[slider].Visible = true;
        for (int i = 0; i < itemArr.Length; i++) Put(i, 0);
    }
}
