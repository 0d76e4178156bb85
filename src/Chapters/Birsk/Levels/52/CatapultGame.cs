using System.Numerics;

/// <summary>A catapult in front of five trees. A press stops the arrow on the ground, and the catapult rolls to that tree.
/// The next press stops the feather on its pole, and the catapult shoots.
/// A strong shot shakes the tree: an apple falls, or a wing, which hangs looser after each hit.</summary>
sealed class CatapultGame(RoomPart part) : PuzzleGame(part)
{
    const int Most = 4;                             // a wing falls with this hit at the latest
    const float Notch = 24;     // degrees from tree to tree
    const float Widest = 60;    // degrees from the middle to where the arrow turns back
    const float Enough = .5f;                       // how far up the pole the feather must be for a strong shot
    const float Sag = 16;                           // how far a wing turns, and sinks, with each hit
    const double SwingSeconds = 2.4, RiseSeconds = 2.2;
    const double Middle = .75 * SwingSeconds;       // where in its swing the arrow begins each time: a press at once hits no wing
    const double RollSeconds = 1, StandSeconds = .2, FlySeconds = .7, FallSeconds = .7;

    static readonly int[] prop = [0, 3];            // the trees that hold a wing, counted from the left

    ClickButton open0, open1; ClickButton[] GetMc; SceneObject anglePointer, intensityPointer, top, catapult, stone, apple;
    SceneObject[] trees, games, lands; Anim aniThrow;
    public SceneObject[] sights;                    // the ring under the tree that the arrow points at

    readonly int[] numberOfAttacks = new int[5];
    readonly bool[] hasFallen = new bool[2];
    double time = Middle;
    int tree = 2;
    bool hasAimed, isMoving;

    protected override bool IsMoving => isMoving;
    protected override double SolveSeconds => 2 * FallSeconds;

    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            while (!IsSolved)
            {
                if (!hasAimed) yield return new Gesture(open0) { At = open0.Middle, When = () => IsSolved || IsOpen && !hasAimed && PointsAtWing() };
                yield return new Gesture(open1) { At = open1.Middle, When = () => IsSolved || IsOpen && hasAimed && Power > Enough + .1f };
            }

            bool PointsAtWing() => Pointed == prop[IsGone(0) ? 1 : 0];
        }
    }

    /// <summary>Goes from -1 to 1 and back, once in this many seconds.</summary>
    float Wave(double seconds) => 1 - 4 * MathF.Abs((float)(time / seconds % 1) - .5f);

    int Pointed => Math.Clamp((int)MathF.Round(Wave(SwingSeconds) * Widest / Notch) + 2, 0, trees.Length - 1);
    float Power => (Wave(RiseSeconds) + 1) / 2;
    /// <summary>True if the wing in this tree was hit before. The player then only waits for what is new.</summary>
    bool IsAgain => numberOfAttacks[tree] > 0;

    bool IsGone(int wing) => hasFallen[wing] || !games[wing].Visible;

    protected override void Init()
    {
        stone.Visible = apple.Visible = false;
        open0.onDown += () =>
        {
            if (IsOpen && !hasAimed) Routine.Start(this, Aim);
        };
        open1.onDown += () =>
        {
            if (IsOpen && hasAimed) Routine.Start(this, Shoot);
        };
        Draw();
    }

    protected override void Begin() => KeepMoving(passed =>
    {
        if (!IsOpen) return;
        time += passed;
        Draw();
    });

    void Draw()
    {
        (open0.CanClick, open1.CanClick) = (!hasAimed, hasAimed);
        if (!hasAimed) anglePointer.Rotation = Wave(SwingSeconds) * Widest;
        intensityPointer.Position = hasAimed ? Vector2.Lerp(intensityPointer.Home, top.Position, Power) : intensityPointer.Home;
        sights.Only(IsSolved ? -1 : hasAimed ? tree : Pointed);
    }

    async Task Aim(Routine routine)
    {
        isMoving = true;
        tree = Pointed;
        anglePointer.Rotation = (tree - 2) * Notch;
        Vector2 place = new(trees[tree].Position.X, catapult.Home.Y);
        bool rolls = catapult.Position != place;
        if (rolls) PlayNewSound("tnf_toushicheyidong");
        await routine.End(catapult.MoveTo(place, rolls ? RollSeconds : StandSeconds));
        (hasAimed, time, isMoving) = (true, 0, false);
        Draw();
    }

    async Task Shoot(Routine routine)
    {
        bool reaches = Power > Enough;
        (isMoving, hasAimed) = (true, false);
        PlayNewSound("tnf_toushichefashe");
        aniThrow.Flash();
        await Fly(routine, reaches ? trees[tree].Position - new Vector2(0, 150) : new(catapult.Position.X, (catapult.Position.Y + trees[tree].Position.Y) / 2));
        if (reaches)
        {
            PlayNewSound("tnf_shuhuangdong");
            trees[tree].Shake();
            await Hit(routine);
        }
        PlayNewSound("tnf_toushichetianchong");
        bool wantsRight = IsGone(0) || tree == prop[1];
        (time, isMoving) = (wantsRight ? Middle - SwingSeconds / 2 : Middle, false);    // the arrow swings first towards the wing that the player is after
        Draw();
        if (!IsGone(0) || !IsGone(1)) return;
        isMoving = true;
        await routine.End(catapult.MoveTo(catapult.Home, RollSeconds));
        Finish();
    }

    async Task Fly(Routine routine, Vector2 to)
    {
        var from = catapult.Position - new Vector2(0, 130);
        stone.Visible = true;
        await routine.End(Tween.Start(stone, IsAgain ? FlySeconds / 2 : FlySeconds, () => t =>
        {
            stone.Position = Vector2.Lerp(from, to, t) - new Vector2(0, 130 * MathF.Sin(t * MathF.PI));
            stone.Scale = new(1 - t / 2);
        }));
        stone.Visible = false;
    }

    async Task Hit(Routine routine)
    {
        int wing = Array.IndexOf(prop, tree);
        bool isAgain = IsAgain;
        bool isLucky = QVTool.Random.Range(0, 5) == 4;
        if (wing >= 0 && !IsGone(wing) && (++numberOfAttacks[tree] == Most || isLucky))
        {
            PlayNewSound("tnf_wupingdiaoluo0");
            await routine.End(Drop(wing));
            GetMc[wing].CanClick = !IsGone(1 - wing);   // the player can take the last wing once the game is won
            return;
        }
        if (wing >= 0 && !IsGone(wing)) Loosen(games[wing], numberOfAttacks[tree]);
        PlayNewSound("tnf_pingguodiaoluo");
        apple.StopTweens();
        (apple.Visible, apple.Alpha, apple.Position) = (true, 1, trees[tree].Position - new Vector2(30, 120));
        var fall = apple.MoveTo(trees[tree].Position + new Vector2(-30, 40), FallSeconds).Ease(Ease.In).Then(() => apple.FadeTo(0, .4));
        if (!isAgain) await routine.End(fall);
    }

    /// <summary>The wing swings, and then hangs lower than before. This shows a player with a good aim that the next hit may bring it down.</summary>
    void Loosen(SceneObject wing, int hits)
    {
        PlayNewSound("wood.creak");
        float from = wing.Rotation, to = hits * Sag;
        Tween.Start(wing, 1.2, () => t => wing.Rotation = to + (from - to - Sag * MathF.Sin(t * MathF.Tau * 2)) * (1 - t));
        wing.MoveTo(wing.Home + new Vector2(0, hits * Sag), .3);
    }

    Tween Drop(int wing)
    {
        hasFallen[wing] = true;
        games[wing].TurnTo(0, FallSeconds);
        return games[wing].MoveTo(lands[wing].Position, FallSeconds).Ease(Ease.In);
    }

    public override void ResetAll(bool isInstant) { }

    protected override async Task Solve(Routine routine)
    {
        for (int wing = 0; wing < games.Length; wing++)
            if (!IsGone(wing)) await routine.End(Drop(wing));
    }

    protected override void DrawSolved()
    {
        foreach (var (i, wing) in games.Index())
        {
            wing.StopTweens();
            (wing.Position, wing.Rotation) = (lands[i].Position, 0);
        }
        (catapult.Position, intensityPointer.Position, anglePointer.Rotation) = (catapult.Home, intensityPointer.Home, 0);
        (open0.Visible, open1.Visible, stone.Visible, apple.Visible) = (false, false, false, false);
        sights.Only(-1);
    }
}
