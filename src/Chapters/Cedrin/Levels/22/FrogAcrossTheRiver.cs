using System.Numerics;

/// <summary>Three hares and three hedgehogs pass each other on seven stones. They only move forward: to the next stone, or over one other animal.</summary>
sealed class FrogAcrossTheRiver(RoomPart part) : PuzzleGame<Numbers, (int Piece, int Site)>(part, new NarrowBridge())
{
    const double LeapSeconds = .4;
    const float StepHeight = 30, LeapHeight = 170;

    ClickButton[] btns; SceneObject[] stones;

    protected override void Init() => btns.WhenPressed(animal => Act((animal, Ahead(animal))));

    /// <summary>The stone that an animal can go to. If it can't move, its own stone.</summary>
    int Ahead(int animal) => Rules.Moves(Now).Where(move => move.Piece == animal).Select(move => move.Site).FirstOrDefault(Now[animal]);

    protected override Gesture GestureOf((int Piece, int Site) move) => btns[move.Piece];

    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < btns.Length; i++) btns[i].Position = stones[state[i]].Position;
    }

    protected override void Show(Numbers before, (int Piece, int Site) move, Numbers after, Action end)
    {
        float height = Math.Abs(move.Site - before[move.Piece]) > 1 ? LeapHeight : StepHeight;
        btns[move.Piece].LeapTo(stones[move.Site].Position, LeapSeconds, height).Then(() =>
        {
            PlayNewSound("stone.tap");
            end();
        });
    }

    /// <summary>The stones from the left. Lines join neighbouring stones, and stones with one between them.</summary>
    sealed class NarrowBridge()
        : Sites([[0, 1, 2, 3, 4, 5, 6], [0, 2, 4, 6], [1, 3, 5]], start: [0, 1, 2, 4, 5, 6], goal: [4, 5, 6, 0, 1, 2], kinds: [1, 1, 1, 2, 2, 2])
    {
        const int Hares = 3;

        protected override bool CanPass(Numbers state, int piece, int from, int to) => from == state[piece] && to > from == piece < Hares;
    }
}
