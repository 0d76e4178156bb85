using System.Numerics;

/// <summary>A doll of three blocks that turns in space. A bolt in her back runs up past them and frees one after the other; then each turns by quarters, until what is painted on them runs on.</summary>
sealed class DollBlocks(RoomPart part) : PuzzleGame<Numbers, (int Piece, int Quarters)>(part, new Notches())
{
    const int Bolt = 3;
    const float Pull = .55f, Slip = 8; // degrees for each unit that the finger goes; so many are still a tap

    Turned doll; ClickButton bolt; ClickButton[] blocks, ends; // the bolt is in her back, its ends are seen from the front, too
    float pulled;

    /// <summary>A number for each block, and how many are free.</summary>
    sealed class Notches : IRules<Numbers, (int Piece, int Quarters)>
    {
        public Numbers Start { get; } = new(0, 0, 0, 0);

        public IEnumerable<(int Piece, int Quarters)> Moves(Numbers now)
        {
            if (now[Bolt] < Bolt) yield return (Bolt, 1);
            for (int block = 0; block < now[Bolt]; block++)
                for (int quarters = 1; quarters < 4; quarters++) yield return (block, quarters);
        }

        public Numbers Apply(Numbers now, (int Piece, int Quarters) move) => now.With((move.Piece, (now[move.Piece] + move.Quarters) % 4));
        public bool Solved(Numbers now) => now[1] == (now[0] + 3) % 4 && now[2] == (now[0] + 1) % 4;
    }

    protected override void Init()
    {
        foreach (var grip in ends.Prepend(bolt))
        {
            grip.clickSnd = "none";
            grip.onDown += () => Act((Bolt, 1));
        }
        for (int i = 0; i < blocks.Length; i++)
        {
            var (block, number) = (blocks[i], i);
            block.clickSnd = "none";
            block.onDown += () =>
            {
                pulled = 0;
                if (IsOpen && IsFree(number)) doll.Loose.Add(block); else doll.Loose.Remove(block);
                block.WhenLetGo(() => LetGo(number));
            };
            block.onDrag += finger =>
            {
                pulled += finger.Delta.X * Pull;
                if (doll.Loose.Contains(block)) doll.Put(block, new(yaw: doll[block].Turn.X + finger.Delta.X * Pull));
            };
        }
    }

    bool IsFree(int block) => block < Now[Bolt];

    void LetGo(int block)
    {
        bool isTap = MathF.Abs(pulled) < Slip;
        int quarters = isTap ? 1 : ((int)MathF.Round(pulled / 90) % 4 + 4) % 4;
        if (!IsFree(block))
        {
            if (isTap) Act((block, 1));
        }
        else if (quarters > 0) Act((block, quarters));
        else Settle(block, () => { });
    }

    /// <summary>A block that is held back gives a little, and the bolt that holds it knocks to and fro.</summary>
    protected override void Refuse((int Piece, int Quarters) move)
    {
        PlayNewSound("ui.no");
        if (move.Piece != Bolt) Rattle(blocks[move.Piece], swing => new(yaw: Now[move.Piece] * 90 + 5 * swing));
        Rattle(bolt, swing => new(x: 14 * swing));
    }

    void Rattle(SceneObject piece, Func<float, Stance> at) => Tween.Start(piece, .4, () => t => doll.Put(piece, at((1 - t) * MathF.Sin(t * MathF.Tau * 2))));

    protected override Gesture GestureOf((int Piece, int Quarters) move)
    {
        if (move.Piece == Bolt) return bolt;
        var block = blocks[move.Piece];
        return move.Quarters == 1 ? block : new Gesture(block, [block.Middle + new Vector2((move.Quarters == 3 ? -90 : 180) / Pull, 0)]);
    }

    protected override void Sound((int Piece, int Quarters) move) => PlayNewSound(move.Piece == Bolt ? "metal.drop" : "wood.tap");

    protected override void Draw(Numbers now)
    {
        for (int i = 0; i < blocks.Length; i++) doll.Put(blocks[i], new(yaw: now[i] * 90));
        doll.Put(bolt, new(y: HeightOf(now[Bolt])));
    }

    // Between the blocks, from below the lowest to above the highest.
    static float HeightOf(int notch) => 146 - notch * 104;

    protected override void Show(Numbers before, (int Piece, int Quarters) move, Numbers after, Action end)
    {
        if (move.Piece == Bolt) doll.Shift(bolt, new(y: HeightOf(after[Bolt])), .3).Then(end);
        else Settle(move.Piece, end);
    }

    /// <summary>The shorter way to where it belongs.</summary>
    void Settle(int block, Action end)
    {
        float now = doll[blocks[block]].Turn.X;
        doll.Shift(blocks[block], new(yaw: now + MathF.IEEERemainder(Now[block] * 90 - now, 360)), .25).Then(end);
    }
}
