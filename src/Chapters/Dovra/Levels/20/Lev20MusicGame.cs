using System.Numerics;

/// <summary>A piano and a row of lamps. Each lamp lights up when the player presses its three keys one after the other, in any order.</summary>
/// <param name="chords">Three keys for each lamp.</param>
sealed class Lev20MusicGame(RoomPart part, int[] chords) : PuzzleGame<Numbers, int>(part, new Lev20MusicGame.Chords(chords))
{
    const double SinkSeconds = .3, RiseSeconds = .8;
    const float Depth = 8;

    ClickButton[] btnArr;       // the keys; a pressed key sinks onto the picture below it, and fades
    SceneObject[] lightArr;

    protected override void Init()
    {
        (Pace, HasWinSound) = (.05, false);     // the song of the pond follows
        foreach (var key in btnArr) key.clickSnd = "none";
        btnArr.WhenPressed(Act);
    }

    protected override Gesture GestureOf(int key) => btnArr[key];

    protected override void Sound(int key) => PlayNewSound($"sarn_20gangqin{key}");

    protected override void Draw(Numbers state)
    {
        foreach (var (lamp, light) in lightArr.Index()) light.Visible = state[lamp] == 1;
        foreach (var (key, button) in btnArr.Index()) Lift(button, Chords.Played(state).Contains(key) ? 0 : 1);
    }

    protected override void Show(Numbers before, int key, Numbers after, Action end)
    {
        Tween.Start(btnArr[key], SinkSeconds, () => t => Lift(btnArr[key], MathF.Min(btnArr[key].Alpha, 1 - t))).Then(() =>
        {
            if (Chords.Played(after).Any())
            {
                end();
                return;
            }
            int lamp = Enumerable.Range(0, lightArr.Length).FirstOrDefault(i => after[i] != before[i], -1);
            if (lamp >= 0) lightArr[lamp].Visible = true;
            if (lamp >= 0 || !Chords.IsChord(before, key, chords)) PlayNewSound(lamp >= 0 ? "sarn_20caidui" : "sarn_20caicuo");
            int[] down = [.. Chords.Played(before).Append(key).Distinct()];
            Tween.Start(this, RiseSeconds, () => t =>
            {
                if (lamp >= 0) lightArr[lamp].Alpha = t;
                foreach (int each in down) Lift(btnArr[each], t);
            }).Then(end);
        });
    }

    /// <param name="height">0 is down, 1 is up.</param>
    static void Lift(ClickButton key, float height) => (key.Alpha, key.Position) = (height, key.Home + new Vector2(0, Depth * (1 - height)));

    /// <summary>A state holds 1 for each lit lamp, then the keys that are down, or -1.</summary>
    public sealed class Chords(int[] chords) : Rules<Numbers, int>
    {
        const int Size = 3, None = -1;
        const int Lamps = 6;

        public override Numbers Start { get; } = new([.. Enumerable.Repeat(0, Lamps), None, None]);

        public static IEnumerable<int> Played(Numbers state) => state.Skip(Lamps).Where(key => key != None);

        public static bool IsChord(Numbers state, int key, int[] chords) => ChordOf([.. Played(state), key], chords) >= 0;

        static int ChordOf(int[] keys, int[] chords) => Array.FindIndex([.. chords.Chunk(Size)], chord => keys.All(chord.Contains));

        public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, chords.Max() + 1);

        public override Numbers Apply(Numbers state, int key)
        {
            int[] played = [.. Played(state), key];
            if (played.Length < Size) return state.With((Lamps + played.Length - 1, key));
            var after = state.With((Lamps, None), (Lamps + 1, None));
            int chord = ChordOf(played, chords);
            return chord < 0 ? after : after.With((chord, 1));
        }

        public override bool Solved(Numbers state) => state.Take(Lamps).All(lamp => lamp == 1);

        /// <summary>Completes the chord that the player has begun, then plays the one for each dark lamp.</summary>
        public override List<int> SolutionFrom(Numbers from)
        {
            var way = new List<int>();
            var state = from;
            while (!Solved(state))
            {
                int[] played = [.. Played(state)];
                var chord = chords.Chunk(Size).Index().FirstOrDefault(each => state[each.Index] == 0 && played.All(each.Item.Contains)).Item ?? [0, 0, 0];
                foreach (int key in chord.Except(played).Concat(chord).Take(Size - played.Length))
                {
                    way.Add(key);
                    state = Apply(state, key);
                }
            }
            return way;
        }
    }
}
