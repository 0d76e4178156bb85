/// <summary>The joints of the wooden bird. Both wings go in from the sides and the tail from below, and the bolt in the back locks the wings.
/// While the bolt is in, no wing moves.</summary>
sealed class BirdJoints(RoomPart part) : TurnedGame(part, new Joints())
{
    const int Tail = 2, Bolt = 3;
    const float Out = 60;                   // how far each piece sticks out at first
    const float Wing = 160;                 // from the middle of the body to the middle of a wing
    const double TurnSeconds = .6;

    ClickButton[] pieces; SceneObject[] pins;       // a piece in its place hides its own pin

    sealed class Joints : Rules<Numbers, (int Piece, int To)>
    {
        public override Numbers Start { get; } = new(0, 0, 0, 0);

        public override IEnumerable<(int Piece, int To)> Moves(Numbers now)
        {
            for (int piece = 0; piece <= Bolt; piece++)
                if (piece >= Tail || now[Bolt] == 0) yield return (piece, 1 - now[piece]);
        }

        public override Numbers Apply(Numbers now, (int Piece, int To) move) => now.With(move);
        public override bool Solved(Numbers now) => now.Equals(new Numbers(1, 1, 1, 1));
    }

    protected override void Init()
    {
        HasWinSound = false;        // the bird has a sound of its own
        Let(pieces[0], 2, home => new(x: -Wing - Out * (1 - home)), "tnf_chibangzhuangding");
        Let(pieces[1], 2, home => new(x: Wing + Out * (1 - home)), "tnf_chibangzhuangding");
        Let(pieces[Tail], 2, home => new(y: 190 + Out * (1 - home)), "tnf_weibaguding");
        Let(pieces[Bolt], 2, home => new(z: -111 - Out * (1 - home)), "tnf_chibangmocha");
    }

    protected override void Look(Numbers state)
    {
        foreach (var (i, pin) in pins.Index()) pin.Visible = state[i] == 0;
    }

    /// <summary>The bolt that blocks the wing rattles. If it is out of sight, the bird turns to show its back.</summary>
    protected override void Refuse((int Piece, int To) move)
    {
        base.Refuse(move);
        var (bolt, bird) = (pieces[Bolt], pieces[Bolt].Whole!);
        if (move.Piece >= Tail) return;
        if (bird.WayTo(bolt) is { } way) bird.StandBy(way.X, way.Y, TurnSeconds).Then(bolt.Shake);
        else bolt.Shake();
    }
}
