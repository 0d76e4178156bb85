using System.Numerics;

/// <summary>A ball of two halves that turn by quarters. Each half holds a core with a grip. When the player has pulled a core out, it turns by eighths.
/// In the end the golden lines run through all four pieces.</summary>
sealed class LionBall(RoomPart part) : TurnedGame(part, new Cores())
{
    const int Turning = 2, Out = 4;     // the pieces: the two halves, then the rotation of the two cores, then how far the cores are out
    const float Rest = 122, Rise = 105; // a core's stem is made of three discs, which appear one after another
    const float Aside = 72;

    Turned ball; SceneObject stand; ClickButton[] rings, cores, stems; SceneObject[] discs;

    sealed class Cores : Rules<Numbers, (int Piece, int To)>
    {
        public override Numbers Start { get; } = new(0, 0, 1, 3, 0, 0);

        public override IEnumerable<(int Piece, int To)> Moves(Numbers now)
        {
            for (int half = 0; half < 2; half++)
            {
                bool isOut = now[Out + half] == 1;
                if (isOut || now[Out + 1 - half] == 0) yield return (Out + half, 1 - now[Out + half]);
                for (int stop = 1; stop < 8 && isOut; stop++) yield return (Turning + half, (now[Turning + half] + stop) % 8);
                for (int stop = 1; stop < 4; stop++) yield return (half, (now[half] + stop) % 4);
            }
        }

        public override Numbers Apply(Numbers now, (int Piece, int To) move) => now.With(move);
        public override bool Solved(Numbers now) => now[Out] + now[Out + 1] == 0 && now[Turning] % 2 + now[Turning + 1] % 2 == 0;
    }

    protected override void Init()
    {
        for (int half = 0; half < 2; half++) Let(rings[half], 4, quarter => new(yaw: quarter * 90), "stone.grain");
        for (int half = 0; half < 2; half++) Let(cores[half], 8, stop => new(yaw: stop * 45), "dial.tick", stems[half], cores[half]);
        for (int half = 0; half < 2; half++)
        {
            int which = half;
            var slide = Let(cores[half], 2, isOut => At(which, isOut), "iron.slide", cores[half]);
            slide.IsUsual = true;
            slide.Moved += isOut => ShowStem(which, isOut);
        }
    }

    public override bool IsForgetful => true;

    static Stance At(int half, float isOut) => new(y: (half == 0 ? -1 : 1) * (Rest + isOut * Rise));

    void ShowStem(int half, float isOut)
    {
        discs[half * 2].Visible = isOut > .33f;
        stems[half].Visible = isOut > .66f;
        discs[half * 2 + 1].Visible = isOut > .99f;
    }

    /// <summary>A core that is pulled out no longer turns with its half.</summary>
    protected override void Look(Numbers state)
    {
        for (int half = 0; half < 2; half++) ball[cores[half]].HangOn(state[Out + half] == 1 ? null : ball[rings[half]]);
    }

    protected override void Draw(Numbers state)
    {
        base.Draw(state);
        stand.Position = PlaceOf(state);
    }

    /// <summary>The ball moves to make room for a core that is out.</summary>
    protected override void Show(Numbers before, (int Piece, int To) move, Numbers after, Action end) => base.Show(before, move, after, () =>
    {
        if (stand.Position == PlaceOf(after)) end();
        else stand.MoveTo(PlaceOf(after), .3).Then(end);
    });

    static Vector2 PlaceOf(Numbers state) => new(0, (state[Out] - state[Out + 1]) * Aside);

    /// <summary>The other core must go in first.</summary>
    protected override void Refuse((int Piece, int To) move)
    {
        int other = 1 - move.Piece % 2;
        PlayNewSound("ui.no");
        Tween.Start(cores[other], .4, () => t => ball.Put(cores[other], At(other, 1 - .15f * MathF.Sin(t * MathF.PI))));
    }
}
