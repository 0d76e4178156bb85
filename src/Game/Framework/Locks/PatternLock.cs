namespace Latchlight;

/// <summary>Dots on a screen, or leaves on a pond. The player joins some of them in one stroke. The lock judges the stroke when the player lets go.</summary>
public class PatternLock : Lock
{
    const double LookSeconds = .5;
    const int None = -1;

    readonly ClickButton[] dots;
    readonly SceneObject[] taken, wrong;
    readonly Line line;
    readonly string sound;
    string wrongSound = "pvr_32_mimaCuowu";
    SceneObject? pen, knot;
    bool isJudged;

    /// <param name="taken">For each dot, the object that shows that the stroke has gone through it.</param>
    /// <param name="wrong">For each dot, the object that shows that a wrong stroke has gone through it.</param>
    /// <param name="line">The line that shows the stroke.</param>
    public PatternLock(RoomPart part, ClickButton[] dots, SceneObject[] taken, SceneObject[] wrong, Line line,
        int[] answer, string clue, string sound = "key.pad")
        : base(part, [.. Enumerable.Repeat(None, Math.Max(dots.Length, answer.Length + 1))], answer, clue)
    {
        (this.dots, this.taken, this.wrong, this.line, this.sound) = (dots, taken, wrong, line, sound);
        dots.PullThrough(Begin, (_, dot) => Take(dot));
        foreach (var dot in dots)
        {
            dot.clickSnd = "none";
            dot.onDrag += finger =>
            {
                if (Stroke.Any() && !isJudged && !IsSolved) line.Points = [.. line.Points.Take(Stroke.Count()), line.FromScreen(finger.Position)];
            };
        }
    }

    /// <summary>An object that moves with the finger from dot to dot.</summary>
    public PatternLock Pen(SceneObject pen) => this.Set(() => this.pen = pen);

    /// <summary>An object that marks the dot where the stroke began. It shows which way the player has drawn.</summary>
    public PatternLock Knot(SceneObject knot) => this.Set(() => this.knot = knot);

    /// <summary>The sound of a wrong stroke.</summary>
    public PatternLock Wrong(string sound) => this.Set(() => wrongSound = sound);

    protected IEnumerable<int> Stroke => Now.TakeWhile(dot => dot != None);

    protected override bool IsRight => Fits([.. Stroke], Answer);

    protected override bool HasFanfare => false;
    public override bool IsForgetful => true;

    protected override IEnumerable<Gesture> GesturesFor(int[] answer) => [dots.Through(answer)];

    /// <summary>True if the stroke may go on from its last dot to this one.</summary>
    protected virtual bool CanJoin(int last, int dot) => !Now.Contains(dot);

    bool Begin(int dot)
    {
        if (isJudged || IsSolved) return false;
        Clear(); // a right stroke may still be waiting for its clue
        Take(dot);
        dots[dot].WhenLetGo(JudgeStroke);
        return true;
    }

    bool Take(int dot)
    {
        int count = Stroke.Count();
        if (isJudged || count == Now.Length || count > 0 && !CanJoin(Now[count - 1], dot)) return false;
        Now[count] = dot;
        Play(sound);
        Draw();
        return true;
    }

    void JudgeStroke()
    {
        isJudged = true;
        Draw();
        if (!IsRight) Play(wrongSound);
        bool isStroke = Stroke.Count() > 1;     // a mere tap isn't a wrong answer
        foreach (int dot in Stroke) wrong[dot].Visible = isStroke && !IsRight;
        Turn(end => After(IsRight ? 0 : LookSeconds, () =>
        {
            if (!IsRight) Clear();
            end();
            isJudged = false;
        }));
    }

    void Clear()
    {
        Array.Fill(Now, None);
        Draw();
    }

    protected override void Draw()
    {
        foreach (var (i, mark) in taken.Index()) mark.Visible = Now.Contains(i);
        foreach (var mark in wrong) mark.Visible = false;
        line.Join(Stroke.Select(dot => dots[dot]));
        pen?.Position = Stroke.Any() ? dots[Stroke.Last()].Position : pen.Home;
        knot?.Visible = Stroke.Any();
        if (Stroke.Any()) knot?.Position = dots[Now[0]].Position;
    }
}
