using System.Numerics;

/// <summary>The slats of a blind show pictures in pieces.
/// The player pushes the slats sideways until a wanted picture is complete, and then takes it off.</summary>
/// <param name="balloonAside">The offsets of the balloon's slats relative to the first one.
/// Without them, the balloon would be complete as soon as the other pictures are.</param>
sealed class GameLiang17_28(RoomPart part, int[] balloonAside) : PuzzleGame<Numbers, int>(part, new Slats(balloonAside))
{
    const float StepWidth = 36;
    const double SlideSeconds = .3, TakeSeconds = .8;

    ClickButton[] butL, butR;       // the arrows of each slat
    ClickButton[] butGet;           // the buttons on complete pictures
    SceneObject[] liangItemS;       // the slats
    SceneObject[] aniShowS;         // the wanted pictures beside the blind
    SceneObject[][] bits;               // the pieces of each picture, from the top

    protected override void Init()
    {
        butL.WhenPressed(slat => Act(Slats.Slide(slat, -1)));
        butR.WhenPressed(slat => Act(Slats.Slide(slat, 1)));
        butGet.WhenPressed(picture => Act(Slats.Take(picture)));
    }

    protected override Gesture GestureOf(int move) =>
        Slats.TakenBy(move) is { } picture ? butGet[picture] : (Slats.SlidBy(move) is (var slat, > 0) ? butR[slat] : butL[Slats.SlidBy(move).Slat]);

    protected override void Sound(int move) => PlayNewSound(Slats.TakenBy(move) == null ? "wood.slide" : "shine");

    protected override void Draw(Numbers state)
    {
        foreach (var (i, slat) in liangItemS.Index()) slat.Position = PlaceOf(slat, state[i]);
        foreach (var (picture, pieces) in bits.Index())
        {
            butGet[picture].Visible = IsOn && ((Slats)Rules).CanTake(state, picture);
            butGet[picture].Position = PlaceOf(butGet[picture], state[Slats.Rows[picture][0]]);
            aniShowS[picture].Visible = Slats.IsWanted(state, picture);
            foreach (var piece in pieces) piece.Visible = !Slats.IsTaken(state, picture);
        }
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        if (Slats.TakenBy(move) is { } picture)
        {
            SceneObject[] leaving = [.. bits[picture], aniShowS[picture]];
            butGet[picture].Visible = false;
            Tween.Start(this, TakeSeconds, () => t => Fade(1 - t)).Then(() =>
            {
                Fade(1);
                Stand();
            });

            void Fade(float alpha)
            {
                foreach (var thing in leaving) thing.Alpha = alpha;
            }
        }
        else
        {
            int slat = Slats.SlidBy(move).Slat;
            foreach (var whole in butGet) whole.Visible = false;
            liangItemS[slat].MoveTo(PlaceOf(liangItemS[slat], after[slat]), SlideSeconds).Then(Stand);
        }

        void Stand()
        {
            Draw(after);
            end();
        }
    }

    static Vector2 PlaceOf(SceneObject thing, int offset) => thing.Home + new Vector2(offset * StepWidth, 0);

    /// <summary>A state holds the offset of each slat, then 1 for each picture that has been taken.</summary>
    sealed class Slats(int[] balloonAside) : Rules<Numbers, int>
    {
        const int Count = 5, Far = 2;

        /// <summary>The slats with the pieces of bird, boat and balloon. The balloon is wanted once the bird has been taken.</summary>
        public static readonly int[][] Rows = [[0, 1, 2], [3, 4], [1, 2, 3, 4]];

        public override Numbers Start { get; } = new(-2, 2, 0, 2, -2, 0, 0, 0);

        public static int Slide(int slat, int way) => slat * 2 + (way > 0 ? 1 : 0);
        public static int Take(int picture) => Count * 2 + picture;
        public static int? TakenBy(int move) => move < Count * 2 ? null : move - Count * 2;
        public static (int Slat, int Way) SlidBy(int move) => (move / 2, move % 2 * 2 - 1);

        public static bool IsTaken(Numbers state, int picture) => state[Count + picture] == 1;
        public static bool IsWanted(Numbers state, int picture) => !IsTaken(state, picture) && (picture < 2 || IsTaken(state, 0));
        public bool CanTake(Numbers state, int picture)
        {
            int first = state[Rows[picture][0]];
            return IsWanted(state, picture) && Rows[picture].All(slat => state[slat] == first + Aside(picture, slat));
        }

        int Aside(int picture, int slat) => picture == 2 ? balloonAside[slat - Rows[picture][0]] : 0;

        public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, Count * 2 + Rows.Length).Where(move =>
            TakenBy(move) is { } picture ? CanTake(state, picture) : Math.Abs(state[SlidBy(move).Slat] + SlidBy(move).Way) <= Far);

        public override Numbers Apply(Numbers state, int move) =>
            TakenBy(move) is { } picture ? state.With((Count + picture, 1)) : state.With((SlidBy(move).Slat, state[SlidBy(move).Slat] + SlidBy(move).Way));

        public override bool Solved(Numbers state) => Enumerable.Range(0, Rows.Length).All(picture => IsTaken(state, picture));

        /// <summary>Solves picture after picture, each at the position that takes the fewest pushes.</summary>
        public override List<int> SolutionFrom(Numbers from)
        {
            var way = new List<int>();
            var state = from;
            for (int picture = 0; picture < Rows.Length; picture++)
            {
                if (IsTaken(state, picture)) continue;
                var rows = Rows[picture];
                int meet = Enumerable.Range(-Far, Far * 2 + 1).Where(place => rows.All(slat => Math.Abs(PlaceOf(slat, place)) <= Far))
                    .MinBy(place => rows.Sum(slat => Math.Abs(state[slat] - PlaceOf(slat, place))));
                foreach (int slat in rows)
                    while (state[slat] != PlaceOf(slat, meet)) Go(Slide(slat, PlaceOf(slat, meet) - state[slat]));
                Go(Take(picture));

                int PlaceOf(int slat, int first) => first + Aside(picture, slat);
            }
            return way;

            void Go(int move)
            {
                way.Add(move);
                state = Apply(state, move);
            }
        }
    }
}
