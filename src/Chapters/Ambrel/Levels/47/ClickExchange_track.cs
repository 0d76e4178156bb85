using System.Numerics;

/// <summary>Six buttons on a ring. Each belongs where its picture is painted.
/// The player turns a bar, and the buttons that it joins can change places.</summary>
sealed class ClickExchange_track(RoomPart part) : PuzzleGame<Numbers, int>(part, new Track())
{
    const float Step = 360f / Track.Places;
    const double TurnSeconds = .4, SwapSeconds = .6;
    const float Aside = 52;         // how far to the side they pass each other

    static readonly int[] brought = [0, 1];     // the buttons that the door lacked

    ClickButton[] cubeBtn; SceneObject[] cubeObj, hightLights; ClickButton trackBtn; Turner hand;

    protected override void Init()
    {
        Deal(now => now[Track.Bar] == 0 && HasOneRight(now));
        hand = new(trackBtn, () => IsOpen, Step, () => "sarn_chilun0", LetGo);
        cubeBtn.WhenPressed(Act);
    }

    /// <summary>True if exactly one button is in its right place, and the player hasn't brought that one.</summary>
    static bool HasOneRight(Numbers now)
    {
        int[] right = [.. Enumerable.Range(0, Track.Places).Where(button => now[button] == button)];
        return right.Length == 1 && !brought.Contains(right[0]);
    }

    /// <summary>Starting over brings back the same order.</summary>
    protected override Numbers Again() => Start;

    void LetGo(int to)
    {
        if (IsOn && to != Now[Track.Bar]) Act(Track.Turn + to);
        else trackBtn.TurnTo(Now[Track.Bar] * Step, TurnSeconds);
    }

    protected override void Draw(Numbers state)
    {
        trackBtn.Rotation = state[Track.Bar] * Step;
        foreach (var (i, cube) in cubeObj.Index()) cube.Position = cubeBtn[state[i]].Position;
        Look(state);
    }

    protected override void Look(Numbers state)
    {
        foreach (var (i, light) in hightLights.Index()) light.Visible = HasStarted && state[i] == i || IsSolved;
    }

    protected override void Sound(int move) => PlayNewSound(move < Track.Turn ? "piece.slide" : "sarn_chilun0");

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        if (move >= Track.Turn)
        {
            trackBtn.TurnTo(after[Track.Bar] * Step, TurnSeconds).Then(end);
            return;
        }
        int one = before.IndexOf(move), other = before.IndexOf(after[one]);
        foreach (var light in new[] { hightLights[one], hightLights[other] }) light.Visible = false;
        Pass(other, after[other]);
        Pass(one, after[one]).Then(() =>
        {
            Look(after);
            end();
        });
    }

    /// <summary>Moves a button past the other one, by way of the bar's middle.</summary>
    Tween Pass(int cube, int to)
    {
        var (from, target) = (cubeObj[cube].Position, cubeBtn[to].Position);
        var side = Vector2.Normalize(target - from);
        return cubeObj[cube].MoveAlong([trackBtn.Position + new Vector2(-side.Y, side.X) * Aside, target], SwapSeconds);
    }

    protected override Gesture GestureOf(int move) => move < Track.Turn ? cubeBtn[move] : new Gesture(trackBtn, hand.HandTo((move - Track.Turn) * Step));

    /// <summary>The state holds the place of each button, then where the head of the bar points.
    /// A move is the place that the player taps, or <see cref="Turn"/> plus where the bar should point.</summary>
    sealed class Track : Rules<Numbers, int>
    {
        public const int Places = 6, Bar = Places, Turn = Places;
        const int Opposite = Places / 2;

        public override Numbers Start { get; } = new([.. Enumerable.Range(0, Places), 0]);

        public override IEnumerable<int> Moves(Numbers state)
        {
            var swaps = Enumerable.Range(0, Places).Where(place => Partner(state[Bar], place) >= 0);
            var turns = Enumerable.Range(0, Places).Where(to => to != state[Bar]).Select(to => Turn + to);
            return swaps.Concat(turns);
        }

        public override Numbers Apply(Numbers state, int move)
        {
            if (move >= Turn) return state.With((Bar, move - Turn));
            int[] places = [.. state.Take(Places)];
            int partner = Partner(state[Bar], move);
            return state.With((Array.IndexOf(places, move), partner), (Array.IndexOf(places, partner), move));
        }

        public override bool Solved(Numbers state) => state.Take(Places).Index().All(cube => cube.Item == cube.Index);

        /// <summary>The bar joins the places at its two ends. Its bow joins the places beside its head.</summary>
        static int Partner(int bar, int place) => ((place - bar + Places) % Places) switch
        {
            0 or Opposite => (place + Opposite) % Places,
            1 => (bar + Places - 1) % Places,
            Places - 1 => (bar + 1) % Places,
            _ => -1,
        };
    }
}
