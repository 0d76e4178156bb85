using System.Numerics;

/// <summary>Three reels on a film table. The player turns a reel by eighths, and its belt turns the next one.
/// A crossed belt turns it the other way, the long one twice as far. All pictures must be upright.</summary>
sealed class G48_Rotate(RoomPart part, int[] reelStart) : PuzzleGame<Numbers, (int Reel, int Eighths)>(part, new Belts(reelStart))
{
    const int Eighths = 8;
    const float Eighth = 360f / Eighths;
    const double TurnSeconds = .3;

    static readonly int[] pulls = [-1, 1, -2];      // how far each belt turns the next reel when its own reel turns by one

    ClickButton[] reels; Anim[] belts;      // the belt from each reel to the next, which flashes when it moves
    SceneObject[] winLight;                 // one lamp over each reel; they burn once all reels are upright
    Turner[] hands;

    protected override void Init()
    {
        HasWinSound = false;        // the sound of the film is enough
        hands = [.. reels.Select((reel, i) =>
            new Turner(reel, () => IsOpen, Eighth, () => "yek48_ClickRotate", to => TurnTo(i, to), by => Follow(i, by)))];
    }

    protected override bool IsMoving => base.IsMoving || hands?.Any(hand => hand.IsHeld) == true;

    protected override Gesture GestureOf((int Reel, int Eighths) move)
    {
        float to = (Now[move.Reel] + move.Eighths) * Eighth;
        return new(reels[move.Reel], hands[move.Reel].HandTo(to));
    }

    protected override void Sound((int Reel, int Eighths) move)
    {
        PlayNewSound("yek48_ClickRotate");
        belts[move.Reel].Flash();
    }

    void TurnTo(int reel, int to) => Act((reel, Belts.Round(to - Now[reel])));

    void Follow(int reel, float by)
    {
        reels[reel].Rotation += by;
        reels[Belts.Next(reel)].Rotation += by * pulls[reel];
    }

    protected override void Draw(Numbers state)
    {
        foreach (var (i, reel) in reels.Index())
        {
            reel.StopTweens();
            reel.Rotation = state[i] * Eighth;
        }
        foreach (var lamp in winLight) lamp.Visible = Rules.Solved(state);
    }

    protected override void Show(Numbers before, (int Reel, int Eighths) move, Numbers after, Action end)
    {
        // The player may already have turned the reels most of the way.
        float left = MathF.IEEERemainder(after[move.Reel] * Eighth - reels[move.Reel].Rotation, 360);
        reels[Belts.Next(move.Reel)].TurnBy(left * pulls[move.Reel], TurnSeconds);
        reels[move.Reel].TurnBy(left, TurnSeconds).Then(() =>
        {
            Draw(after);
            end();
        });
    }

    /// <summary>A state holds the rotation of each reel in eighths.</summary>
    sealed class Belts(int[] start) : Rules<Numbers, (int Reel, int Eighths)>
    {
        public override Numbers Start { get; } = new(start);

        public static int Next(int reel) => (reel + 1) % pulls.Length;
        public static int Round(int eighths) => (eighths % Eighths + Eighths) % Eighths;

        public override IEnumerable<(int Reel, int Eighths)> Moves(Numbers state) =>
            from reel in Enumerable.Range(0, pulls.Length)
            from eighths in Enumerable.Range(1, Eighths - 1)
            select (reel, eighths);

        public override bool Can(Numbers state, (int Reel, int Eighths) move) => true;

        public override Numbers Apply(Numbers state, (int Reel, int Eighths) move)
        {
            int next = Next(move.Reel);
            return state.With((move.Reel, Round(state[move.Reel] + move.Eighths)), (next, Round(state[next] + pulls[move.Reel] * move.Eighths)));
        }

        public override bool Solved(Numbers state) => state.All(turned => turned == 0);
    }
}
