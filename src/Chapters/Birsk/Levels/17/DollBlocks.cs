/// <summary>A 3D doll made of three blocks. A bolt in her back holds them.
/// On its way up it frees one block after another, and on its way down it locks them again.
/// Free blocks turn by quarters, until the painted branch runs through all of them.</summary>
sealed class DollBlocks(RoomPart part) : TurnedGame(part, new Notches())
{
    const int Bolt = 3;

    Turned doll; ClickButton bolt; ClickButton[] blocks, ends; // the bolt is in her back, but its ends are visible from the front too

    /// <summary>The rotation of each block, then the number of free blocks.</summary>
    sealed class Notches : Rules<Numbers, (int Piece, int To)>
    {
        public override Numbers Start { get; } = new(0, 1, 2, 0);

        public override IEnumerable<(int Piece, int To)> Moves(Numbers now)
        {
            for (int notch = 0; notch <= Bolt; notch++)
                if (notch != now[Bolt]) yield return (Bolt, notch);
            for (int block = 0; block < now[Bolt]; block++)
                for (int quarters = 1; quarters < 4; quarters++) yield return (block, (now[block] + quarters) % 4);
        }

        public override Numbers Apply(Numbers now, (int Piece, int To) move) => now.With(move);
        public override bool Solved(Numbers now) => now[1] == (now[0] + 3) % 4 && now[2] == (now[0] + 1) % 4;
    }

    protected override void Init()
    {
        HasWinSound = false;        // her head makes its own sound when it opens
        foreach (var block in blocks) Let(block, 4, quarter => new(yaw: quarter * 90), "wood.tap");
        // The bolt stops between the blocks, from below the lowest to above the highest.
        Let(bolt, Bolt + 1, notch => new(y: 146 - notch * 104), "metal.drop", [bolt, .. ends]);
    }

    /// <summary>A locked block gives a little, and the bolt that holds it rattles.</summary>
    protected override void Refuse((int Piece, int To) move)
    {
        PlayNewSound("ui.no");
        if (move.Piece != Bolt) Rattle(blocks[move.Piece], swing => new(yaw: Now[move.Piece] * 90 + 5 * swing));
        Rattle(bolt, swing => new(x: 14 * swing));
    }

    void Rattle(SceneObject piece, Func<float, Stance> at) => Tween.Start(piece, .4, () => t => doll.Put(piece, at((1 - t) * MathF.Sin(t * MathF.Tau * 2))));
}
