using Engine;

namespace Latchlight;

/// <summary>Dots on a screen. The finger joins some of them in one stroke, which is judged when it lets go.</summary>
public sealed class PatternLock : Lock
{
    const double LookSeconds = .5;
    const int None = -1;

    readonly ClickButton[] dots;
    readonly SceneObject[] taken, wrong;
    readonly Line line;
    bool isJudged;

    /// <param name="taken">Shows for each dot that the stroke went through it.</param>
    /// <param name="wrong">The same, when the stroke was wrong.</param>
    /// <param name="line">The stroke itself.</param>
    public PatternLock(RoomPart part, ClickButton[] dots, SceneObject[] taken, SceneObject[] wrong, Line line, int[] answer, string clue)
        : base(part, [.. dots.Select(_ => None)], answer, clue, winAfter: LookSeconds)
    {
        (this.dots, this.taken, this.wrong, this.line) = (dots, taken, wrong, line);
        dots.PullThrough(Begin, (_, dot) => Take(dot));
        foreach (var dot in dots)
        {
            dot.clickSnd = "none";
            dot.onDrag += finger =>
            {
                if (Stroke.Any() && !isJudged && !IsSolved) line.Points = [.. line.Points.Take(Stroke.Count()), line.FromScreen(finger.Position)];
            };
        }
        Draw();
    }

    IEnumerable<int> Stroke => Now.TakeWhile(dot => dot != None);

    protected override bool IsRight => Stroke.SequenceEqual(Answer);

    protected override bool HasFanfare => false;
    public override bool IsForgetful => true;

    protected override IEnumerable<Gesture> WayTo(int[] answer) => [dots.Through(answer)];

    bool Begin(int dot)
    {
        if (isJudged || IsSolved) return false;
        Take(dot);
        dots[dot].WhenLetGo(JudgeStroke);
        return true;
    }

    bool Take(int dot)
    {
        if (isJudged || Now.Contains(dot)) return false;
        Now[Stroke.Count()] = dot;
        Play("key.pad");
        Draw();
        return true;
    }

    void JudgeStroke()
    {
        isJudged = true;
        Draw();
        if (!IsRight) Play("pvr_32_mimaCuowu");
        foreach (int dot in Stroke) wrong[dot].Active = !IsRight;
        Turn(end => Run.Current.Clock.After(Life, IsRight ? 0 : LookSeconds, () =>
        {
            if (!IsRight) Clear();
            end();
            if (!IsSolved) Clear(); // it was right too early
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
        foreach (var (i, mark) in taken.Index()) mark.Active = Now.Contains(i);
        foreach (var mark in wrong) mark.Active = false;
        line.Join(Stroke.Select(dot => dots[dot]));
    }
}
