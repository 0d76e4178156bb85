using System.Numerics;

/// <summary>A line swings under a stone, and a tap lets it down. The board shows which fish bring which:
/// two small fish bring a swordfish, two swordfish a green fish, and three green fish the fat one that has swallowed a key.</summary>
/// <param name="reel">The sound of the reel while a fish comes up.</param>
sealed class Cedrin_51_FishermanGame(RoomPart part, Loop reel) : PuzzleGame(part)
{
    const float Widest = 47.2f;     // degrees
    const float SwingSpeed = 60;    // degrees per second
    const float Short = 190, Long = 640, Fathom = (Long - Short) / 7, OutSpeed = 3 * Fathom, EmptySpeed = 12 * Fathom;
    const float Left = -90, Right = 1180, SwimSpeed = 209, FleeSpeed = 640;     // the fish turn around when they are out of sight
    const int Sword = 1, Green = 2, Fat = 3, Nothing = -1;
    const int MostCatches = 60;
    const double Apart = .5, HaulSeconds = 6, Soon = 8, LeapSeconds = .6;
    const float CrankTurn = 3;                                       // degrees, for each unit of line

    static readonly Vector2 shoulder = new(-48, -136), fist = new(90, -114);    // points on the man

    static readonly int[] kinds = [.. new[] { 26, 13, 6, 8 }.SelectMany((fish, kind) => Enumerable.Repeat(kind, fish))];
    static readonly int[] lanesAtFirst = [0, 1, 0, 1, 0, 1, 0, 1, 0, 0, 1, 0, 0, 0, 1, 0, 1, 0, 1, 0, 1, 0, 0, 1, 0, 0];
    static readonly int[] depths = [570, 460, 350];                 // the depths of the lanes: large fish swim above small ones
    static readonly int[] wanted = [2, 2, 3];                       // how many fish of each kind bring the next kind
    static readonly float[] reelSpeeds = [3.75f * Fathom, 1.2f * Fathom, 1.5f * Fathom, .75f * Fathom], reaches = [36, 50, 56, 84];
    static readonly float[] pulls = [9, 24, 28, 46];                 // how far each kind bends the rod

    ClickButton btn; SceneObject man, crank, hand, hooked, rope, paw, prize; Line arm, pole; SceneObject[] fish, caught, brought;

    readonly Dictionary<int, (double Since, int Lane, bool IsFromRight)> pond = [];
    readonly int[] landed = new int[Fat];
    int phase;                                                      // 1 after the first green fish has come, 2 after the first fat one
    int bitten = Nothing;       // the fish that the line will meet or met last
    int onHook = Nothing;
    bool isOut;                                                     // true while the line is on its way down or up
    float length = Short, bend, fled;
    double time, swung;
    (int Fish, Vector2 From, Vector2 To, double Since) leap = (Nothing, default, default, 0);   // the last catch, on its way to the board

    protected override bool IsMoving => isOut;
    protected override double SolveSeconds => HaulSeconds;

    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            for (int catches = 0; catches < MostCatches && (bitten < 0 || kinds[bitten] != Fat); catches++)
                yield return new Gesture(btn) { When = () => IsOpen && IsWorthIt };
        }
    }

    /// <summary>True if a fish of the largest kind would bite now and come up soon.</summary>
    bool IsWorthIt
    {
        get
        {
            var (reach, one) = Foresee();
            if (one == Nothing) return false;
            bool isLargest = kinds[one] == pond.Keys.Max(other => kinds[other]);
            return isLargest && (reach - Short) / reelSpeeds[kinds[one]] < Soon;
        }
    }

    protected override void Init()
    {
        btn.clickSnd = "none";
        btn.onDown += () =>
        {
            if (IsOpen) LetDown();
        };
        Draw();
    }

    protected override void Begin()
    {
        for (int one = 0; one < lanesAtFirst.Length; one++) pond[one] = (time + one * Apart, lanesAtFirst[one], one % 2 == 1);
        KeepMoving(passed =>
        {
            if (IsOn) Advance(passed);
        });
    }

    static float SwingAt(double time)
    {
        const float Turn = 4 * Widest;
        float way = (float)(time * SwingSpeed) % Turn;
        return way < Turn / 2 ? way - Widest : 3 * Widest - way;
    }

    /// <summary>The position of a fish, and whether it swims to the right. Its speed and its depth vary.</summary>
    (Vector2 Place, bool IsRightward) Swim(int one, double time)
    {
        const float Width = Right - Left;
        var (since, lane, isFromRight) = pond[one];
        float now = (float)(time - since);
        float dawdles = 60 * (MathF.Sin(now * .7f + one * 2) - MathF.Sin(one * 2));
        float rises = 18 * MathF.Sin(now * .9f + one) + 8 * MathF.Sin(now * 2.3f + one * 3);
        float way = (now * SwimSpeed + dawdles + (isFromRight ? Width : 0)) % (2 * Width);
        return (new(way < Width ? Left + way : Right + Width - way, depths[lane] + one % 5 * 14 - 28 + rises), way < Width);
    }

    bool IsHere(int one, double time) => one != onHook && pond.TryGetValue(one, out var swimmer) && swimmer.Since <= time;

    Vector2 HookAt(Vector2 tip, float length) => tip + new Vector2(0, length).Turned(hooked.Rotation);

    int Bite(float length, double time)
    {
        var hook = HookAt(hooked.Home, length);
        return Enumerable.Range(0, fish.Length).FirstOrDefault(one => IsHere(one, time) && FromHook(one) < reaches[kinds[one]], Nothing);

        float FromHook(int one) => Vector2.Distance(Swim(one, time).Place, hook);
    }

    /// <summary>How far the line would go if the player let it down now, and the fish that it would meet.</summary>
    (float Length, int Fish) Foresee()
    {
        for (float ahead = 0; Short + ahead * OutSpeed < Long; ahead += .02f)
            if (Bite(Short + ahead * OutSpeed, time + ahead) is >= 0 and var one) return (Short + ahead * OutSpeed, one);
        return (Long, Nothing);
    }

    void LetDown()
    {
        isOut = true;
        PlayNewSound("pvr_chugou");
        (float reach, bitten) = Foresee();
        Tween.Start(this, (reach - Short) / OutSpeed, () => t => length = Short + (reach - Short) * t).Ease(Ease.Linear).Then(() =>
        {
            onHook = bitten;
            PlayNewSound(onHook >= 0 ? "bite51" : "pvr_konggou");
            reel.Volume = onHook >= 0 ? 1 : 0;
            float speed = onHook >= 0 ? reelSpeeds[kinds[onHook]] : EmptySpeed;
            Tween.Start(this, (reach - Short) / speed, () => t => length = reach - (reach - Short) * t).Ease(Ease.Linear).Then(() =>
            {
                reel.Volume = 0;
                Land();
            });
        });
    }

    void Advance(float passed)
    {
        time += passed;
        if (!isOut) swung += passed;
        bend += ((onHook < 0 ? 0 : pulls[kinds[onHook]]) - bend) * MathF.Min(1, passed * 9);
        Draw();
    }

    void Land()
    {
        (length, isOut) = (Short, false);
        if (onHook < 0) return;
        int kind = kinds[onHook], mark = wanted[..kind].Sum();
        if (kind < Fat)
        {
            leap = (onHook, fish[onHook].Position, caught[mark + landed[kind] % wanted[kind]].Position, time);
            fish[onHook].Raise();
        }
        pond.Remove(onHook);
        onHook = Nothing;
        PlayNewSound("appear");
        if (kind == Fat) Finish();
        else if (phase == 2) Come(Fat, QVTool.Random.Range(1, 3));
        else if (++landed[kind] % wanted[kind] == 0) Bring(kind + 1);
    }

    void Bring(int kind)
    {
        Come(kind, kind == Sword ? 1 - phase : kind == Green && phase == 1 ? QVTool.Random.Range(0, 3) : 2);
        brought[kind - 1].Hop(0);
        if (kind <= phase + 1) return;
        phase++;
        Array.Clear(landed);
    }

    void Come(int kind, int lane)
    {
        int one = Enumerable.Range(0, kinds.Length).FirstOrDefault(one => kinds[one] == kind && !pond.ContainsKey(one), Nothing);
        if (one == Nothing) return;
        pond[one] = (time, lane, false);
        fish[one].Raise(false);
    }

    /// <summary>Bends the rod, makes the man lean back, and moves his hand with the reel.</summary>
    void Strain()
    {
        man.Rotation = -bend * (.2f + .06f * MathF.Sin((float)time * 5));
        crank.Rotation = -length * CrankTurn;
        hand.Position = crank.Position + new Vector2(0, -32).Turned(crank.Rotation);
        arm.Points = [shoulder, Vector2.Lerp(shoulder, hand.Position, .5f) + new Vector2(-10, 26), hand.Position];
        hooked.Position = hooked.Home + new Vector2(-.4f, 1) * bend;
        Vector2 butt = pole.FromScreen(man.ToScreen(fist)), middle = Vector2.Lerp(butt, hooked.Home, .6f);
        pole.Points = [butt, middle + new Vector2(0, .15f * bend), hooked.Position];
    }

    void Draw()
    {
        hooked.Rotation = SwingAt(swung);
        Strain();
        rope.Scale = new(1, length / 100);
        paw.Position = new(0, length);
        for (int one = 0; one < fish.Length; one++)
        {
            bool isLeaping = one == leap.Fish && time - leap.Since < LeapSeconds;
            fish[one].Visible = one == onHook || isLeaping || IsHere(one, time);
            if (!fish[one].Visible) continue;
            float leapt = isLeaping ? (float)((time - leap.Since) / LeapSeconds) : 0, size = (5 + one % 3) / 6f * (1 - .6f * leapt);
            var (place, isRightward) = one == onHook ? (HookAt(hooked.Position, length + 20), false)
                : isLeaping ? (Vector2.Lerp(leap.From, leap.To, leapt) - new Vector2(0, 120 * MathF.Sin(leapt * MathF.PI)), true) : Swim(one, time);
            fish[one].Rotation = one == onHook ? 12 * MathF.Sin((float)time * 13) : 0;
            fish[one].Position = place + new Vector2(one == onHook ? 0 : isRightward ? fled : -fled, 0);
            fish[one].Scale = new(isRightward ? -size : size, size);
        }
        for (int i = 0, kind = 0; kind < Fat; kind++)
            for (int ticked = 0; ticked < wanted[kind]; ticked++, i++) caught[i].Visible = phase == 2 || ticked < landed[kind] % wanted[kind];
    }

    /// <summary>All other fish flee, and the fat one comes up.</summary>
    protected override async Task Solve(Routine routine)
    {
        (phase, onHook, swung, bend) = (2, Array.IndexOf(kinds, Fat), Widest / SwingSpeed, pulls[Fat]);
        Tween.Start(this, HaulSeconds, () => t =>
        {
            (length, fled) = (Long - (Long - Short) * t, FleeSpeed * (float)HaulSeconds * t);
            Draw();
        }).Ease(Ease.Linear);
        await routine.Seconds(HaulSeconds);
    }

    public override void ResetAll(bool isInstant) { }

    protected override void DrawSolved()
    {
        (phase, onHook, length, bend) = (2, Nothing, Short, 0);
        pond.Clear();
        Draw();
        prize.Visible = true;
    }
}
