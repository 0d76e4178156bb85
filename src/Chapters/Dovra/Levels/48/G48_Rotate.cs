using System.Numerics;

/// <summary>Three reels on a film table. The finger turns one by eighths, and its belt turns the next, a crossed belt the other way round, and the long one twice as far. All pictures must stand upright.</summary>
sealed class G48_Rotate(RoomPart part, int[] reelStart) : PuzzleGame<Numbers, (int Reel, int Eighths)>(part, new Belts(reelStart))
{
    const int Eighths = 8;
    const float Eighth = 360f / Eighths;
    const double TurnSeconds = .3;

    static readonly int[] pulls = [-1, 1, -2];      // how far each belt turns the next reel while its own turns by one

    ClickButton[] reels; Anim[] belts;      // each belt leads from its reel to the next; it flashes when it pulls
    SceneObject[] winLight;                 // over each reel, lit while it stands upright
    Turner[] hands;

    protected override void Init()
    {
        HasWinSound = false;        // the film is heard
        hands = [.. reels.Select((reel, i) => new Turner(reel, () => IsOpen, Eighth, () => "yek48_ClickRotate", to => Act((i, Belts.Round(to - Now[i]))), by => Follow(i, by)))];
    }

    protected override bool IsMoving => base.IsMoving || hands?.Any(hand => hand.IsHeld) == true;

    protected override Gesture GestureOf((int Reel, int Eighths) move) => new(reels[move.Reel], hands[move.Reel].HandTo((Now[move.Reel] + move.Eighths) * Eighth));

    protected override void Sound((int Reel, int Eighths) move)
    {
        PlayNewSound("yek48_ClickRotate");
        belts[move.Reel].Flash();
    }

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
            winLight[i].Active = state[i] == 0;
        }
    }

    protected override void Show(Numbers before, (int Reel, int Eighths) move, Numbers after, Action end)
    {
        // The finger may have turned them already, most of the way.
        float left = MathF.IEEERemainder(after[move.Reel] * Eighth - reels[move.Reel].Rotation, 360);
        reels[Belts.Next(move.Reel)].TurnBy(left * pulls[move.Reel], TurnSeconds);
        reels[move.Reel].TurnBy(left, TurnSeconds).Then(() =>
        {
            Draw(after);
            end();
        });
    }

    /// <summary>Its state is by how many eighths each reel is turned.</summary>
    sealed class Belts(int[] start) : IRules<Numbers, (int Reel, int Eighths)>
    {
        public Numbers Start { get; } = new(start);

        public static int Next(int reel) => (reel + 1) % pulls.Length;
        public static int Round(int eighths) => (eighths % Eighths + Eighths) % Eighths;

        public IEnumerable<(int Reel, int Eighths)> Moves(Numbers state) => from reel in Enumerable.Range(0, pulls.Length) from eighths in Enumerable.Range(1, Eighths - 1) select (reel, eighths);

        public bool Can(Numbers state, (int Reel, int Eighths) move) => true;

        public Numbers Apply(Numbers state, (int Reel, int Eighths) move)
        {
            int next = Next(move.Reel);
            return state.With((move.Reel, Round(state[move.Reel] + move.Eighths)), (next, Round(state[next] + pulls[move.Reel] * move.Eighths)));
        }

        public bool Solved(Numbers state) => state.All(turned => turned == 0);
    }
}
