using System.Numerics;

/// <summary>Seven magpies on a disc with eight perches, which the finger turns. At the top one can hop over to a branch, and back to a perch that is free. Those that sit right beside each other touch wings.</summary>
/// <param name="start">The perch of each bird at first, clockwise from the top.</param>
sealed class RotatingGossipGame(RoomPart part, int[] start) : PuzzleGame<Numbers, int>(part, new RotatingGossipGame.Perches(start))
{
    const int Hop = 0; // other moves turn the disc by so many perches
    const float Step = 360f / Perches.OnDisc, FromMiddle = 185, Reach = 80, HopHeight = 50, Nudge = 16;
    const double TurnSeconds = .4, HopSeconds = .35, NudgeSeconds = .8;

    ClickButton disc, branch; SceneObject[] birds, rights, lefts; // and the open wings of each bird
    Turner hand;

    protected override bool IsMoving => base.IsMoving || hand.IsHeld;

    protected override void Init()
    {
        hand = new(disc, () => IsOpen, Step, () => "sarn_chilun0", LetGo, by => Turn(Now, disc.Rotation + by), Tap);
        branch.onDown += TryHop;
        Pace = .15;
        Solution = [Hop, 5, Hop, 7, Hop, 4, Hop, 1, Hop, 3, Hop, 3, Hop, 2, Hop, 3, Hop, 3, Hop, 6, Hop, 7, Hop, 7, Hop, 2, Hop, 6];
    }

    protected override Gesture GestureOf(int move) => move == Hop ? new(disc) { At = disc.Seen(PlaceOf(0)) } : new(disc, hand.HandTo(move * Step));

    protected override void Sound(int move)
    {
        if (move == Hop) PlayNewSound("wings");
    }

    void LetGo(int perches)
    {
        if (perches != 0) Act(perches);
        else TurnTo(Now, 0);
    }

    /// <summary>The bird at the top hops, any other perch comes to the top. In the middle the disc turns on.</summary>
    void Tap()
    {
        var place = disc.FingerPlace - disc.Position;
        int perch = (int)MathF.Round(MathF.Atan2(place.X, -place.Y) / MathF.Tau * Perches.OnDisc);
        if (place.Length() < FromMiddle - Reach) Act(1);
        else if (perch == 0) TryHop();
        else Act((Perches.OnDisc - perch) % Perches.OnDisc);
    }

    /// <summary>Before the book lies open only the disc moves.</summary>
    void TryHop()
    {
        if (CanBeWon) Act(Hop);
        else if (IsOpen) Refuse(Hop);
    }

    // No bird at the top and none on the branch, or one on each: first the disc must turn.
    protected override void Refuse(int move)
    {
        PlayNewSound("sarn_chilun0");
        Tween.Start(disc, NudgeSeconds, () => t => Turn(Now, Nudge * MathF.Sin(t * MathF.Tau)));
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        if (move == Hop) // also while the disc gives way
        {
            disc.StopTweens();
            Turn(before, 0);
        }
        int flier = before.Index().FirstOrDefault(bird => bird.Item != after[bird.Index]).Index;
        (move == Hop ? Fly(birds[flier], PlaceOf(after[flier])) : TurnTo(before, move * Step)).Then(() =>
        {
            Draw(after);
            end();
        });
    }

    static Tween Fly(SceneObject bird, Vector2 to)
    {
        var from = bird.Position;
        return Tween.Start(bird, HopSeconds, () => t => bird.Position = Vector2.Lerp(from, to, t) - new Vector2(0, HopHeight * MathF.Sin(t * MathF.PI)));
    }

    Tween TurnTo(Numbers state, float angle)
    {
        float from = disc.Rotation, way = MathF.IEEERemainder(angle - from, 360);
        return Tween.Start(disc, TurnSeconds, () => t => Turn(state, from + way * t));
    }

    void Turn(Numbers state, float angle)
    {
        disc.Rotation = angle;
        foreach (var (i, bird) in birds.Index()) (bird.Position, bird.Rotation) = (PlaceOf(state[i]), state[i] == Perches.Branch ? 0 : state[i] * Step + angle);
    }

    Vector2 PlaceOf(int perch) => perch == Perches.Branch ? branch.Position
        : disc.Position + new Vector2(0, -FromMiddle).Turned(perch * Step + disc.Rotation);

    // The disc looks the same after each turn, so it begins anew from where it stands.
    protected override void Draw(Numbers state)
    {
        Turn(state, 0);
        for (int i = 0; i < birds.Length; i++)
        {
            rights[i].Active = IsSolved || Perches.Touch(state, i);
            lefts[i].Active = IsSolved || Perches.Touch(state, i - 1);
        }
    }

    /// <summary>The perch of each bird, as it is seen: 0 is at the top.</summary>
    public sealed class Perches(int[] start) : IRules<Numbers, int>
    {
        public const int OnDisc = 8, Branch = 8;

        public Numbers Start { get; } = new(start);

        public IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, OnDisc).Where(move => move != Hop || state.Contains(0) != state.Contains(Branch));

        public Numbers Apply(Numbers state, int move) => move != Hop ? new([.. state.Select(perch => perch == Branch ? Branch : (perch + move) % OnDisc)])
            : state.Contains(0) ? state.With((state.IndexOf(0), Branch)) : state.With((state.IndexOf(Branch), 0));

        /// <summary>In order, with the gap at the top.</summary>
        public bool Solved(Numbers state) => state.Index().All(bird => bird.Item == bird.Index + 1);

        /// <summary>A bird and the one after it sit beside each other.</summary>
        public static bool Touch(Numbers state, int bird) =>
            bird >= 0 && bird + 1 < state.Count && state[bird] != Branch && state[bird + 1] != Branch && state[bird + 1] == (state[bird] + 1) % OnDisc;
    }
}
