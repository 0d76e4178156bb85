using System.Numerics;

/// <summary>Scales for a recipe: dotted weights on the left pan, herbs on the right one. Each herb is weighed, then the bowl is warmed, then water is poured in: only that brews the tea.</summary>
sealed class HerbScales : Latchlight.Lock
{
    const float DegreesPerUnit = 2;
    const double TiltSeconds = .25, LookSeconds = 1.1, CarrySeconds = .4;

    readonly ClickButton[] weights;
    readonly ClickButton back;
    readonly SceneObject beam, left, right;
    readonly Func<IEnumerable<Gesture>> rest;
    readonly (int Deed, int Units, Gesture Pours)[] herbs;
    readonly List<int> laid = [];       // weights on the left pan, each in its own place
    int herbUnits;

    /// <param name="weights">Number i weighs i + 1 units.</param>
    /// <param name="back">The left pan: gives back the weight that came last. A press on a weight gives back that one.</param>
    /// <param name="left">The left pan's picture, drawn on its hook as the right one.</param>
    /// <param name="herbs">Which deed each is, its units and how it is poured.</param>
    /// <param name="rest">What is left to do when both are weighed.</param>
    public HerbScales(RoomPart part, ClickButton[] weights, ClickButton back, SceneObject beam, SceneObject left, SceneObject right, string clue, (int Deed, int Units, Gesture Pours)[] herbs, Func<IEnumerable<Gesture>> rest)
        : base(part, [0, 0, 0, 0], [1, 1, 1, 1], clue)
    {
        (this.weights, this.back, this.beam, this.left, this.right, this.herbs, this.rest) = (weights, back, beam, left, right, herbs, rest);
        back.clickSnd = "none";
        back.onDown += () =>
        {
            if (laid.Count > 0) GiveBack(laid[^1]);
        };
        foreach (var (i, weight) in weights.Index())
        {
            weight.clickSnd = "none";
            weight.onDown += () =>
            {
                if (laid.Contains(i)) GiveBack(i);
                else Lay(i);
            };
        }
    }

    /// <summary>What lies on the left pan.</summary>
    public int Units => laid.Sum(weight => weight + 1);

    /// <summary>One of the things that the recipe asks for is done.</summary>
    public void Did(int deed)
    {
        Now[deed] = 1;
        Judge();
    }

    /// <summary>This much lies on the right pan now. It ends when the player has seen what that does.</summary>
    public Tween Weigh(int units)
    {
        herbUnits = units;
        return Tilt(LookSeconds);
    }

    /// <summary>The recipe wants another amount: the weights are not right.</summary>
    public void Doubt()
    {
        foreach (int weight in laid) weights[weight].Shake();
    }

    protected override bool HasFanfare => false; // the tea has not been drunk yet

    void Lay(int weight)
    {
        if (!IsClueKnown)
        {
            ShowTextInfo.instance.ShowClueFirst();
            return;
        }
        laid.Add(weight);
        Carry(weight, OnPan(weight));
    }

    void GiveBack(int weight)
    {
        laid.Remove(weight);
        Carry(weight, weights[weight].Home);
    }

    void Carry(int weight, Vector2 to)
    {
        const float Lift = 110;
        Play("metal.drop");
        Turn(end =>
        {
            var from = weights[weight].Position;
            Tween.Start(weights[weight], CarrySeconds, () => t => weights[weight].Position = Vector2.Lerp(from, to, t) - new Vector2(0, Lift * MathF.Sin(t * MathF.PI))).Then(() => Tilt().Then(end));
        });
    }

    float Angle => (herbUnits - Units) * DegreesPerUnit;

    Tween Tilt(double rest = 0)
    {
        float from = beam.Rotation, to = Angle, whole = (float)((TiltSeconds + rest) / TiltSeconds);
        return Tween.Start(beam, TiltSeconds + rest, () => t => Stand(float.Lerp(from, to, MathF.Min(1, t * whole))));
    }

    /// <summary>The pans hang from the beam's ends, and the weights ride along.</summary>
    void Stand(float angle)
    {
        beam.Rotation = angle;
        foreach (var pan in new[] { left, right }) pan.Position = pan.Home.Turned(angle, beam.Home);
        foreach (int weight in laid) weights[weight].Position = OnPan(weight);
    }

    Vector2 OnPan(int weight) => left.Position + new Vector2((weight - 1) * 62, 196);

    protected override void Draw() => Stand(Angle);

    protected override IEnumerable<Gesture> WayTo(int[] answer)
    {
        foreach (var (deed, units, pours) in herbs)
        {
            if (Now[deed] == 1) continue;
            foreach (int weight in Enumerable.Reverse(laid)) yield return weights[weight];
            for (int weight = weights.Length - 1, missing = units; weight >= 0; weight--)
            {
                if (weight + 1 > missing) continue;
                missing -= weight + 1;
                yield return weights[weight];
            }
            yield return pours;
        }
        foreach (var gesture in rest()) yield return gesture;
    }
}
