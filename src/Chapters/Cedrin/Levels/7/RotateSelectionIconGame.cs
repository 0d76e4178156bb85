using System.Numerics;

/// <summary>A pointer moves on a ring of animals by four, five or seven places. The animal where it stops flies into the next shield.
/// A wrong animal sends all of them back.</summary>
/// <param name="wanted">The animals of the shields, as positions on the ring.</param>
sealed class RotateSelectionIconGame(RoomPart part, int[] wanted)
    : PuzzleGame<RotateSelectionIconGame.Dial, int>(part, new RotateSelectionIconGame.Ring(wanted))
{
    const int Places = 10, First = 9, Left = 3, Right = 4;      // moves 0 to 2 choose a number
    const float Angle = 360f / Places;
    const double TurnSeconds = .8, FlySeconds = .4;

    static readonly int[] steps = [4, 5, 7];

    ClickButton[] btnsNumber, btnsArrows; SceneObject[] selectionNumbersObj, beasts; SceneObject rotationObj;
    Vector2[] homes;

    protected override void Init()
    {
        homes = [.. beasts.Select(beast => beast.Position)];
        btnsNumber.WhenPressed(Act);
        btnsArrows.WhenPressed(arrow => Act(Left + arrow));
    }

    protected override Gesture GestureOf(int move) => move < Left ? btnsNumber[move] : btnsArrows[move - Left];

    protected override bool IsRun(int move) => move >= Left; // otherwise a double click would add a wrong animal and send all of them back

    protected override void Sound(int move) => PlayNewSound(move < Left ? "switch" : "dial");

    protected override void Draw(Dial state)
    {
        selectionNumbersObj.Only(state.Number);
        rotationObj.Rotation = state.At * Angle;
        for (int i = 0; i < beasts.Length; i++) beasts[i].Position = homes[i];
        for (int i = 0; i < state.Found; i++) beasts[wanted[i]].Position = Shield(i);
    }

    protected override void Show(Dial before, int move, Dial after, Action end)
    {
        if (move < Left)
        {
            Draw(after);
            end();
            return;
        }
        int by = steps[before.Number] * (move == Left ? -1 : 1), stop = Ring.Turned(before.At, by);
        rotationObj.TurnBy(by * Angle, TurnSeconds).Then(() => beasts[stop].MoveTo(Shield(before.Found), FlySeconds).Then(() =>
        {
            if (after.Found > before.Found)
            {
                End();
                return;
            }
            PlayNewSound("wrong");
            foreach (var (i, beast) in beasts.Index()) beast.MoveTo(homes[i], FlySeconds);
            rotationObj.TurnTo(First * Angle, TurnSeconds).Then(End);
        }));

        void End()
        {
            Draw(after);
            end();
        }
    }

    static Vector2 Shield(int i) => new(180 + i * 110, 622);

    /// <summary>The position of the pointer, the chosen number, and the number of filled shields.</summary>
    public readonly record struct Dial(int At, int Number, int Found);

    sealed class Ring(int[] wanted) : Rules<Dial, int>
    {
        public override Dial Start => new(First, 0, 0);
        public static int Turned(int at, int by) => (at + by + Places) % Places;
        public override IEnumerable<int> Moves(Dial state) => Solved(state) ? [] : Enumerable.Range(0, 5).Where(move => move != state.Number);
        public override bool Can(Dial state, int move) => move == state.Number || base.Can(state, move); // choosing the same number again is no mistake
        public override bool Solved(Dial state) => state.Found == wanted.Length;

        public override Dial Apply(Dial state, int move)
        {
            if (move < Left) return state with { Number = move };
            int at = Turned(state.At, steps[state.Number] * (move == Left ? -1 : 1));
            return at == wanted[state.Found] ? state with { At = at, Found = state.Found + 1 } : Start;
        }
    }
}
