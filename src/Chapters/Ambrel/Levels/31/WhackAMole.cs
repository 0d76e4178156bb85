using System.Numerics;

/// <summary>Moles with pots on their heads look out of eight holes and want a soft knock. Each knock fills a helmet.
/// A missed mole or a knock on an empty hole takes one away.</summary>
sealed class WhackAMole(RoomPart part) : PuzzleGame(part)
{
    const float RiseSeconds = .3f, LongestPause = .2f;
    const float LookSeconds = .7f;          // from the moment a mole is called until it goes down again; a hand with a mouse needs this long
    const float RestSeconds = .5f;          // from a knock to the next call
    const float Depth = 175;                // how far a hidden mole sits below a raised one
    const double FillSeconds = .2;          // for each helmet, if the player skips the game

    ClickButton GetMc0;                     // the button with the hammer, which starts the game
    ClickButton[] mouse;                    // the holes
    SceneObject[] moles, fraction;
    SceneObject floor;
    Anim hammer;

    readonly float[] heights = new float[8];
    readonly List<int> bag = [];
    int index;          // the hole whose turn it is
    int scored = -1;    // the last mole that was knocked
    int score;          // the full helmets
    int leaving = -1;                       // the mole that goes down without a knock
    float time, pause;
    bool isRunning, isUp;

    protected override bool IsMoving => false;
    protected override double SolveSeconds => fraction.Length * FillSeconds;

    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            while (!IsSolved)
            {
                if (!isRunning)
                {
                    yield return new Gesture(GetMc0) { When = () => true };     // leaving the view stops the game, so it must be started again
                    continue;
                }
                int hole = index;
                yield return new Gesture(mouse[hole]) { When = () => IsSolved || index == hole && isUp && heights[hole] > .5f };
            }
        }
    }

    protected override void Init()
    {
        GetMc0.onDown += Start;
        mouse.WhenPressed(Knock);
        for (int hole = 0; hole < moles.Length; hole++) DrawMole(hole);
    }

    protected override void Begin() => KeepMoving(Advance);

    void Start()
    {
        if (!IsOn) return;
        Sound("tnf_WhackStart");
        GetMc0.Visible = false;
        isRunning = true;
        CallNext();
    }

    /// <summary>Stops the game when the player leaves. The button starts it again, and the full helmets stay.</summary>
    public void Stop()
    {
        if (!isRunning || IsSolved) return;
        isRunning = isUp = false;
        leaving = -1;
        GetMc0.Visible = true;
    }

    /// <summary>Calls a random mole, but never the same one twice in a row.</summary>
    void CallNext(float rest = 0)
    {
        if (bag.Count <= 1)
        {
            bag.Clear();
            bag.AddRange(Enumerable.Range(0, mouse.Length).Where(hole => hole != index));
        }
        index = bag[QVTool.Random.Range(0, bag.Count)];
        bag.Remove(index);
        (isUp, time, pause) = (false, -rest, QVTool.Random.Range(0, LongestPause));
    }

    void Advance(float passed)
    {
        for (int hole = 0; hole < heights.Length; hole++)
        {
            float way = passed / RiseSeconds;
            heights[hole] = Math.Clamp(heights[hole] + (isUp && hole == index ? way : -way), 0, 1);
            DrawMole(hole);
        }
        if (!isRunning) return;
        if (leaving >= 0 && heights[leaving] == 0)
        {
            Sound("tnf_heihei");
            Lose();
            leaving = -1;
        }
        time += passed;
        if (!isUp && time > pause)
        {
            isUp = true;
            if (scored == index) scored = -1;
        }
        else if (isUp && time > LookSeconds)
        {
            leaving = index;
            CallNext();
        }
    }

    void Knock(int hole)
    {
        if (!isRunning || !IsOn) return;
        hammer.Position = mouse[hole].Position;
        hammer.Flash();
        if (hole == scored && heights[hole] > 0) return;
        if (heights[hole] == 0)
        {
            Sound("tnf_huikong");
            Lose();
            return;
        }
        Sound("tnf_WhacAMole");
        scored = hole;
        fraction[score++].Visible = true;
        leaving = -1;
        CallNext(RestSeconds);
        if (score == fraction.Length) Finish();
    }

    void Lose()
    {
        floor.Shake();
        if (score > 0) fraction[--score].Visible = false;
    }

    void DrawMole(int hole) => moles[hole].Position = moles[hole].Home + new Vector2(0, Depth * (1 - heights[hole]));

    protected override async Task Solve(Routine routine)
    {
        isRunning = isUp = false;
        while (score < fraction.Length)
        {
            fraction[score++].Visible = true;
            Sound("tnf_WhacAMole");
            await routine.Seconds(FillSeconds);
        }
    }

    public override void ResetAll(bool isInstant) { }

    protected override void DrawSolved()
    {
        isRunning = isUp = GetMc0.Visible = false;
        score = fraction.Length;
        foreach (var helmet in fraction) helmet.Visible = true;
        Array.Clear(heights);
        for (int hole = 0; hole < moles.Length; hole++) DrawMole(hole);
    }

    static void Sound(string name) => PlayNewSound(name);
}
