using System.Numerics;

/// <summary>A line swings under a stone, a tap lets it down. The board shows who is still to be caught: each kind brings a larger one, and the last has swallowed a key.</summary>
sealed class Cedrin_51_FishermanGame(RoomPart part) : PuzzleGame(part)
{
    const float Widest = 42, SwingSpeed = 60;                       // degrees, and degrees a second
    const float Short = 190, Long = 640, OutSpeed = 330, EmptySpeed = 760;
    const float Left = 110, Right = 1030;                           // where the fish turn round
    const int Fat = 3, Nothing = -1;
    const double SolveTime = 3;

    static readonly int[] kinds = [0, 0, 0, 0, 0, 0, 1, 1, 1, 2, 2, 3];
    static readonly int[] wanted = [3, 2, 1, 1];                    // of each kind, in this order
    static readonly float[] reelSpeeds = [420, 300, 260, 170], reaches = [42, 54, 62, 92], swims = [95, 135, 115, 70];

    ClickButton btn; SceneObject hooked, rope, paw, prize; SceneObject[] fish, caught;

    readonly HashSet<int> landed = [];
    int count;                                                      // of those on the board
    int onHook = Nothing;
    bool isOut;                                                     // the line is let down, or comes up again
    float length = Short;
    double time, swung;

    protected override bool IsMoving => isOut;
    protected override double SolveSeconds => SolveTime;

    /// <summary>The kind that is to be caught next.</summary>
    int Wanted
    {
        get
        {
            int kind = 0;
            for (int left = count; kind < Fat && left >= wanted[kind]; kind++) left -= wanted[kind];
            return kind;
        }
    }

    public override IEnumerable<Gesture> Way
    {
        get
        {
            for (int left = wanted.Sum() - count; left > 0; left--)
                yield return new Gesture(btn) { When = () => IsOpen && Foresee().Fish is >= 0 and var one && kinds[one] == Wanted };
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

    /// <summary>Where a fish is, and whether it swims to the right. It dawdles and hurries, rises and sinks.</summary>
    (Vector2 Place, bool IsRightward) Swim(int one, double time)
    {
        const float Width = Right - Left;
        float now = (float)time, dawdles = 70 * MathF.Sin(now * .7f + one * 2), rises = 18 * MathF.Sin(now * .9f + one) + 8 * MathF.Sin(now * 2.3f + one * 3);
        float way = (float)(time * (swims[kinds[one]] + one * 5) + one * 337 + 70 + dawdles) % (2 * Width);
        return (new(way < Width ? Left + way : Right + Width - way, fish[one].Home.Y + rises), way < Width);
    }

    bool IsHere(int one) => !landed.Contains(one) && one != onHook && kinds[one] <= Wanted;

    Vector2 HookAt(float length) => hooked.Position + new Vector2(0, length).Turned(hooked.Rotation);

    int Bite(float length, double time) => Enumerable.Range(0, fish.Length).FirstOrDefault(one => IsHere(one) && Vector2.Distance(Swim(one, time).Place, HookAt(length)) < reaches[kinds[one]], Nothing);

    /// <summary>Let down now: how far it goes, and whom it meets there.</summary>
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
        var (reach, bitten) = Foresee();
        Tween.Start(this, (reach - Short) / OutSpeed, () => t => length = Short + (reach - Short) * t).Ease(Ease.Linear).Then(() =>
        {
            onHook = bitten;
            PlayNewSound(onHook >= 0 ? "bite51" : "pvr_konggou");
            var reel = PlayNewSound("pvr_zhuadaoyu", isLoop: true);
            float speed = onHook >= 0 ? reelSpeeds[kinds[onHook]] : EmptySpeed;
            Tween.Start(this, (reach - Short) / speed, () => t => length = reach - (reach - Short) * t).Ease(Ease.Linear).Then(() =>
            {
                reel.Finish();
                Land();
            });
        });
    }

    void Advance(float passed)
    {
        time += passed;
        if (!isOut) swung += passed;
        Draw();
    }

    void Land()
    {
        (length, isOut) = (Short, false);
        if (onHook < 0) return;
        int one = onHook;
        onHook = Nothing;
        if (kinds[one] != Wanted) return;                           // enough of those: back into the water
        landed.Add(one);
        count++;
        PlayNewSound("appear");
        if (count == wanted.Sum()) Finish();
        else caught[count - 1].Hop(0);
    }

    void Draw()
    {
        hooked.Rotation = SwingAt(swung);
        rope.Scale = new(1, length / 100);
        paw.Position = new(0, length);
        for (int one = 0; one < fish.Length; one++)
        {
            fish[one].Active = one == onHook || IsHere(one);
            var (place, isRightward) = Swim(one, time);
            fish[one].Position = one == onHook ? HookAt(length + 20) : place;
            fish[one].Scale = new(isRightward ? -1 : 1, 1);
        }
        foreach (var (i, tick) in caught.Index()) tick.Active = i < count;
    }

    protected override async Task Solve(Routine routine)
    {
        (count, onHook, length) = (wanted.Sum() - 1, fish.Length - 1, Long);
        for (swung = Widest / SwingSpeed; length > Short; length -= 12)
        {
            Draw();
            await routine.Seconds(.04);
        }
    }

    public override void ResetAll(bool isInstant) { }

    protected override void DrawSolved()
    {
        (count, onHook, length) = (wanted.Sum(), Nothing, Short);
        Draw();
        foreach (var one in fish) one.Active = false;
        prize.Active = true;
    }
}
