using System.Numerics;

/// <summary>Scales for a recipe: dotted weights on the left pan, herbs on the right.
/// The player weighs each herb, then warms the bowl, then adds water.</summary>
sealed class HerbScales : Lock
{
    const float DegreesPerUnit = 2;
    const double TiltSeconds = .25, LookSeconds = 1.1, CarrySeconds = .4;

    readonly ClickButton[] weights;
    readonly ClickButton back;
    readonly SceneObject beam, left, right;
    readonly Func<IEnumerable<Gesture>> rest;
    readonly (int Deed, int Units, Gesture Pours)[] herbs;
    readonly List<int> laid = [];       // the weights on the left pan, in the order they came
    int herbUnits;

    /// <param name="weights">Weight number i weighs i + 1 units.</param>
    /// <param name="back">The left pan. A press on it returns the last weight. A press on a weight returns that one.</param>
    /// <param name="left">The picture of the left pan, drawn on its hook like the right one.</param>
    /// <param name="herbs">For each herb: its deed, its units and how to pour it.</param>
    /// <param name="rest">The remaining gestures once both herbs are weighed.</param>
    public HerbScales(RoomPart part, ClickButton[] weights, ClickButton back, SceneObject beam, SceneObject left, SceneObject right,
        string clue, (int Deed, int Units, Gesture Pours)[] herbs, Func<IEnumerable<Gesture>> rest)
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
            weight.MeansPlace = true;
            weight.onDown += () =>
            {
                if (laid.Contains(i)) GiveBack(i);
                else Lay(i);
            };
        }
    }

    /// <summary>The total weight on the left pan.</summary>
    public int Units => laid.Sum(weight => weight + 1);

    /// <summary>Marks one thing that the recipe asks for as done.</summary>
    public void Did(int deed)
    {
        Now[deed] = 1;
        Judge();
    }

    /// <summary>Puts this weight on the right pan. The tween ends once the player has had time to see the result.</summary>
    public Tween Weigh(int units)
    {
        herbUnits = units;
        return Tilt(LookSeconds);
    }

    /// <summary>Shakes the weights, because the recipe asks for a different amount.</summary>
    public void Doubt()
    {
        foreach (int weight in laid) weights[weight].Shake();
    }

    protected override bool HasFanfare => false; // the patient hasn't had her tea yet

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
            Tween.Start(weights[weight], CarrySeconds, () => t =>
            {
                float height = Lift * MathF.Sin(t * MathF.PI);
                weights[weight].Position = Vector2.Lerp(from, to, t) - new Vector2(0, height);
            }).Then(() => Tilt().Then(end));
        });
    }

    float Angle => (herbUnits - Units) * DegreesPerUnit;

    Tween Tilt(double rest = 0)
    {
        float from = beam.Rotation, to = Angle, whole = (float)((TiltSeconds + rest) / TiltSeconds);
        return Tween.Start(beam, TiltSeconds + rest, () => t => Stand(float.Lerp(from, to, MathF.Min(1, t * whole))));
    }

    /// <summary>Moves the pans with the ends of the beam, and the weights with their pan.</summary>
    void Stand(float angle)
    {
        beam.Rotation = angle;
        foreach (var pan in new[] { left, right }) pan.Position = pan.Home.Turned(angle, beam.Home);
        foreach (int weight in laid) weights[weight].Position = OnPan(weight);
    }

    Vector2 OnPan(int weight) => left.Position + new Vector2((weight - 1) * 62, 196);

    protected override void Draw() => Stand(Angle);

    protected override IEnumerable<Gesture> GesturesFor(int[] answer)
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
