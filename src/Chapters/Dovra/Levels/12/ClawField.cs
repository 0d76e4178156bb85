using System.Numerics;

/// <summary>What the claw has just met.</summary>
enum Catch { Nothing, Ground, Bee, Spider, Prize }

/// <summary>A claw on a swinging arm over a field where spiders walk, bees fly and a prize lies.
/// Positions are relative to the arm's hinge; y grows downwards.</summary>
sealed class ClawField
{
    const float Widest = 40;        // degrees
    const float SwingSpeed = 30;    // degrees a second
    const float Deepest = 6.5f, ClawSpeed = 5;
    const float OpenSeconds = .3f, HoldSeconds = 1.5f, ReturnSeconds = .5f, RestSeconds = .5f;
    const float BeeTurnSeconds = 5, BeeReach = 5.4f, BeeRise = .8f, SpiderReach = 4.6f;
    const float BeeSize = .6f, SpiderSize = .75f;
    const float PrizeHalf = 1.2f, PrizeTop = .5f;               // the claw may grip the prize off-centre
    const float PrizeSpeed = 8;                                 // how fast the prize moves into the claw

    readonly float claw;        // from the arm's hinge to the middle of the closed claw
    readonly Animal[] animals;
    uint chance;

    float swing = 1, opening, speed;
    bool isBack, isSure;
    int held = -1;

    /// <param name="claw">The distance from the arm's hinge to the claw when it is up.</param>
    public ClawField(float claw, Vector2 prize, Vector2[] spiders, Vector2[] bees, uint chance)
    {
        (this.claw, Prize, this.chance) = (claw, prize, chance);
        animals =
        [
            .. spiders.Select((home, i) => new Animal(home, false, 1 + i * .3f, i % 2 == 0 ? Vector2.UnitX : -Vector2.UnitX)),
            .. bees.Select(home => new Animal(home, true, 1.3f, default)),
        ];
        for (int i = spiders.Length; i < animals.Length; i++) Turn(ref animals[i]);
    }

    ClawField(ClawField other)
    {
        (claw, Prize, chance, animals) = (other.claw, other.Prize, other.chance, [.. other.animals]);
        (Angle, Depth, swing) = (other.Angle, other.Depth, other.swing);
    }

    /// <summary>The arm's angle in degrees. Positive angles point to the left.</summary>
    public float Angle { get; private set; }

    /// <summary>How far the claw has come down.</summary>
    public float Depth { get; private set; }

    public bool HasPrize { get; private set; }

    /// <summary>The position of the prize, in the field or in the claw.</summary>
    public Vector2 Prize { get; private set; }

    /// <summary>True from a press until the claw is back. It ignores presses meanwhile.</summary>
    public bool IsBusy { get; private set; }

    /// <summary>The animal in the claw, or -1.</summary>
    public int Held => held;

    public Vector2 Grip => Along(claw + Depth);

    public ref readonly Animal this[int animal] => ref animals[animal];

    Vector2 Along(float length) => new Vector2(0, length).Turned(Angle);

    public void Grab()
    {
        if (!IsBusy) (IsBusy, isBack, opening, speed) = (true, false, OpenSeconds, ClawSpeed);
    }

    /// <summary>Goes straight for the prize and ignores the animals.</summary>
    public void GrabPrize()
    {
        Angle = -MathF.Atan2(Prize.X, Prize.Y) * 180 / MathF.PI;
        isSure = true;
        Grab();
    }

    /// <summary>True if a press now wins the prize, even if it comes a tenth of a second late.</summary>
    public bool IsGoodMoment => !IsBusy && Wins(0) && Wins(.1f);

    bool Wins(float late)
    {
        const float Frame = 1 / 30f;
        var ahead = new ClawField(this);
        for (float t = 0; t < late; t += Frame) ahead.Step(Frame);
        ahead.Grab();
        while (ahead.IsBusy && !ahead.isBack) ahead.Step(Frame);
        return ahead.HasPrize;
    }

    public Catch Step(float seconds)
    {
        for (int i = 0; i < animals.Length; i++) Walk(ref animals[i], i, seconds);
        if (!IsBusy)
        {
            Angle += SwingSpeed * seconds * swing;
            if (MathF.Abs(Angle) >= Widest) swing = -MathF.Sign(Angle);
            Angle = Math.Clamp(Angle, -Widest, Widest);
            return Catch.Nothing;
        }
        if ((opening -= seconds) > 0) return Catch.Nothing;

        Depth += speed * seconds;
        if (Depth < 0) (Depth, IsBusy) = (0, false);
        if (HasPrize) Prize = Vector2.Lerp(Prize, Grip, MathF.Min(1, PrizeSpeed * seconds / MathF.Max(Vector2.Distance(Prize, Grip), .001f)));
        if (isBack) return Catch.Nothing;
        if (Depth < Deepest) return Feel();
        Back(1);
        return Catch.Ground;
    }

    void Back(float share) => (isBack, speed) = (true, -ClawSpeed * share);

    Catch Feel()
    {
        for (int i = 0; i < animals.Length && !isSure; i++)
        {
            ref var animal = ref animals[i];
            if (animal.Away > 0 || Vector2.Distance(animal.Place, Grip) > (animal.IsBee ? BeeSize : SpiderSize)) continue;
            Back(animal.IsBee ? 1 : .5f);
            if (animal.IsBee) return Catch.Bee;
            held = i;
            animal.Away = HoldSeconds + ReturnSeconds + RestSeconds;
            return Catch.Spider;
        }
        var beside = (Prize - Grip).Turned(-Angle);
        if (MathF.Abs(beside.X) > PrizeHalf || beside.Y > PrizeTop) return Catch.Nothing;
        Back(.5f);
        HasPrize = true;
        return Catch.Prize;
    }

    void Walk(ref Animal animal, int number, float seconds)
    {
        if (animal.Away > 0)
        {
            animal.Away -= seconds;
            if (animal.Away > ReturnSeconds + RestSeconds) animal.Place = animal.Dropped = Grip;
            else
            {
                if (held == number) held = -1;
                animal.Place = Vector2.Lerp(animal.Home, animal.Dropped, Math.Clamp((animal.Away - RestSeconds) / ReturnSeconds, 0, 1));
            }
            return;
        }
        animal.Place += animal.Way * animal.Speed * seconds;
        if (animal.IsBee)
        {
            if ((animal.Turned += seconds) >= BeeTurnSeconds) Turn(ref animal);
            animal.Place = Vector2.Clamp(animal.Place, new(-BeeReach, animal.Home.Y - BeeRise), new(BeeReach, animal.Home.Y + BeeRise));
        }
        else if (MathF.Abs(animal.Place.X) >= SpiderReach) animal.Way = new(-MathF.Sign(animal.Place.X), 0);
    }

    /// <summary>Gives a bee a new random direction.</summary>
    void Turn(ref Animal bee)
    {
        var way = new Vector2(Next(20) - 10, Next(10) - 5);
        (bee.Way, bee.Turned) = (way == default ? Vector2.UnitX : Vector2.Normalize(way), 0);
    }

    int Next(uint count)
    {
        chance = chance * 1664525 + 1013904223;
        return (int)((chance >> 16) % count);
    }

    public struct Animal(Vector2 home, bool isBee, float speed, Vector2 way)
    {
        public readonly Vector2 Home = home;
        public readonly bool IsBee = isBee;
        public readonly float Speed = speed;
        public Vector2 Place = home, Way = way, Dropped;
        public float Turned;

        /// <summary>Seconds until the animal moves freely again after the claw caught it.</summary>
        public float Away;
    }
}
