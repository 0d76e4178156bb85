using System.Numerics;

/// <summary>Three pies on a target must add up to the number on a plate. There are three plates, one after another.
/// If the sum is wrong, the player throws the round again.</summary>
/// <remarks>The state holds the ring that each pie hit, or -1.</remarks>
sealed class PieGame(RoomPart part) : PuzzleGame<Numbers, int>(part, new Rounds())
{
    const int Pies = 3;
    const double FlySeconds = .45;

    ClickButton[] btnArr;                           // the rings
    SceneObject[] flyArr;           // the pies
    SceneObject[] flyContArr;       // the splat of each pie
    SceneObject[] marks;            // the plate in play
    SceneObject[][] thrown;         // the results of all throws
    Anim[] rightAniArr; Anim wrongAni;
    readonly Vector2?[] aims = new Vector2?[Ambrel_45.points.Length];

    protected override void Init()
    {
        HasWinSound = false;        // the face gulps instead
        foreach (var (ring, button) in btnArr.Index()) button.onDown += () => aims[ring] = Finger.instance.Position;
        btnArr.WhenPressed(Act);
    }

    protected override Gesture GestureOf(int ring) => btnArr[ring];

    protected override void Sound(int ring) => PlayNewSound("pie.flies");

    protected override void Draw(Numbers state)
    {
        int count = Rounds.Thrown(state), round = count / Pies;
        marks.Only(round);
        for (int i = 0; i < state.Count; i++) thrown[i / Pies][i % Pies].Children.Only(state[i]);
        for (int i = 0; i < Pies; i++)
        {
            rightAniArr[i].Pose(i < round ? 1 : 0);
            flyArr[i].Visible = i >= count % Pies && round < Pies;
            flyContArr[i].Visible = i < count % Pies;
        }
    }

    protected override void Show(Numbers before, int ring, Numbers after, Action end)
    {
        int count = Rounds.Thrown(before), round = count / Pies, number = count % Pies;
        var (pie, splat) = (flyArr[number], flyContArr[number]);
        var place = pie.PositionAt(aims[ring] ?? btnArr[ring].Middle);
        pie.MoveTo(place, FlySeconds).Then(() =>
        {
            PlayNewSound("pie.splats");
            (pie.Visible, pie.Position) = (false, pie.Home);
            (splat.Visible, splat.Position) = (true, place);
            thrown[round][number].Children.Only(ring);
            if (number < Pies - 1) end();
            else Answer(Rounds.Thrown(after) > count ? rightAniArr[round] : wrongAni);
        });

        // The face eats the plate, or sticks out its tongue.
        void Answer(Anim clip)
        {
            PlayNewSound(clip == wrongAni ? "face.jeers" : "face.gulps");
            clip.Play(from: 0);
            Clock.instance.When(this, () => !clip.IsPlaying, () =>
            {
                wrongAni.Pose(0);
                Draw(after);
                end();
            });
        }
    }

    sealed class Rounds : Rules<Numbers, int>
    {
        public override Numbers Start { get; } = new([.. Enumerable.Repeat(-1, Pies * Ambrel_45.plates.Length)]);

        public static int Thrown(Numbers state) => state.Count(ring => ring >= 0);

        public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, Solved(state) ? 0 : Ambrel_45.points.Length);

        public override Numbers Apply(Numbers state, int ring)
        {
            int count = Thrown(state), first = count / Pies * Pies;
            var next = state.With((count, ring));
            bool isLost = count % Pies == Pies - 1 && next.Skip(first).Take(Pies).Sum(hit => Ambrel_45.points[hit]) != Ambrel_45.plates[count / Pies];
            return isLost ? next.With((first, -1), (first + 1, -1), (first + 2, -1)) : next;
        }

        public override bool Solved(Numbers state) => Thrown(state) == state.Count;
    }
}
