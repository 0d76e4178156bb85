using System.Numerics;
using SkiaSharp;

/// <summary>Five bottles, a test tube and a burner. Each tap on a bottle adds one drop.
/// If the player has read the recipe and the drops match it, the burner turns them into a cloud. Otherwise everything boils away.</summary>
/// <param name="recipe">The number of drops from each bottle.</param>
sealed class TestTubeGame : PuzzleGame<Numbers, int>
{
    const int Bottles = 5;
    const int Burner = Bottles, BoilsAway = Burner + 1;     // moves; lower numbers are bottles
    const int Full = 12;                            // drops; one more still fits
    const float Rise = 19;                          // of the liquid with each drop
    const float Bright = 1.8f;                      // keeps mixtures from looking grey
    const double HeatSeconds = 1.4;

    static readonly Vector3[] colors = [new(.36f, .62f, .87f), new(.93f, .93f, 1), new(.55f, .47f, .78f), new(.44f, .74f, .68f), new(.98f, .80f, .40f)];

    readonly Func<bool> isRecipeRead;

    ClickButton[] OpenBtns;     // the bottles
    ClickButton OpenBtn1;       // the recipe
    ClickButton OpenBtn2;       // the burner
    SceneObject shui;           // the liquid in the tube
    SceneObject fire01;         // the flame
    Anim[] anims;               // a bottle pours
    Anim anim0;                 // everything boils away

    public TestTubeGame(RoomPart part, int[] recipe, Func<bool> isRecipeRead) : base(part, new Drops(recipe))
    {
        this.isRecipeRead = isRecipeRead;
        Solution = [.. recipe.Index().SelectMany(bottle => Enumerable.Repeat(bottle.Index, bottle.Item)), Burner];
        WinAfter = .1;
        Pace = .1;
    }

    protected override double SolveSeconds => Moves.Count * 2;

    protected override void Init()
    {
        OpenBtns.WhenPressed(Act);
        OpenBtn2.clickSnd = "none";
        OpenBtn2.onDown += () => Act(isRecipeRead() ? Burner : BoilsAway);
    }

    protected override Gesture GestureOf(int move) => move < Bottles ? OpenBtns[move] : OpenBtn2;

    /// <summary>If necessary, the player first opens the recipe and puts it away again.</summary>
    public override IEnumerable<Gesture> SolvingGestures => isRecipeRead() ? base.SolvingGestures : [OpenBtn1, OpenBtn1, .. base.SolvingGestures];

    protected override void Sound(int move) => PlayNewSound(move < Bottles ? "water.fill" : "wisk_35_jiujingdeng");

    protected override void Draw(Numbers state)
    {
        shui.StopTweens();
        int drops = Rules.Solved(state) ? 0 : state.Sum();          // the cloud has left the tube
        shui.Position = shui.Home - new Vector2(0, Rise * drops);
        if (drops > 0)
        {
            var mixed = colors.Zip(state, (colour, count) => colour * count).Aggregate(Vector3.Add) / drops;
            var grey = new Vector3((mixed.X + mixed.Y + mixed.Z) / 3);
            var colour = Vector3.Clamp(grey + (mixed - grey) * Bright, Vector3.Zero, Vector3.One);
            shui.Colour = new SKColorF(colour.X, colour.Y, colour.Z);
        }
        fire01.Visible = false;
        anim0.Pose(0);
    }

    protected override bool IsRun(int move) => move is Burner or BoilsAway;

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        if (move < Bottles)
        {
            anims[move].Play(from: 0);
            After(anims[move].Seconds, () =>
            {
                anims[move].Pose(0);
                Draw(after);
                end();
            });
            return;
        }
        fire01.Visible = true;
        After(HeatSeconds, () =>
        {
            if (!Rules.Solved(after)) PlayNewSound("wisk_35_shuishaogan");
            anim0.Play(from: 0);
            shui.MoveTo(shui.Home, anim0.Seconds);
            After(anim0.Seconds, () =>
            {
                Draw(after);
                end();
            });
        });
    }

    /// <summary>A state holds the number of drops from each bottle, then 1 once they have become a cloud.</summary>
    sealed class Drops(int[] recipe) : Rules<Numbers, int>
    {
        public override Numbers Start { get; } = new(new int[Bottles + 1]);

        public override IEnumerable<int> Moves(Numbers state) => state.Sum() switch
        {
            0 => Enumerable.Range(0, Bottles),
            > Full => [Burner, BoilsAway],
            _ => Enumerable.Range(0, BoilsAway + 1),
        };

        public override Numbers Apply(Numbers state, int move)
        {
            if (move < Bottles) return state.With((move, state[move] + 1));
            bool makesCloud = move == Burner && state.Take(Bottles).SequenceEqual(recipe);
            return makesCloud ? state.With((Bottles, 1)) : Start;
        }

        public override bool Solved(Numbers state) => state[Bottles] == 1;
    }
}
