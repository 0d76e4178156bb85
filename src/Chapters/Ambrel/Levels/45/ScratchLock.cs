/// <summary>Studs on a door. Above it are three scratched lines, each through three studs.
/// The player presses the studs of one line after another, in any order of the lines and from either end.</summary>
sealed class ScratchLock : Lock
{
    const int Length = 3;
    const double LookSeconds = .5;

    readonly ClickButton[] studs;
    readonly SceneObject[] shines, lines;
    readonly Line trace;
    readonly List<int> pressed = [];

    /// <param name="shines">For each stud, the light that shows when it is pressed.</param>
    /// <param name="lines">The lines, each of which shows once it is found.</param>
    /// <param name="trace">Runs from stud to stud as the player presses them, so that a wrong turn can be seen.</param>
    public ScratchLock(RoomPart part, ClickButton[] studs, SceneObject[] shines, SceneObject[] lines, Line trace, int[] answer, string clue)
        : base(part, [.. answer.Select(_ => -1)], answer, clue)
    {
        (this.studs, this.shines, this.lines, this.trace) = (studs, shines, lines, trace);
        studs.WhenPressed(Press);
        Draw();
    }

    int[] LineOf(int line) => Answer[(line * Length)..((line + 1) * Length)];

    bool IsFound(int line) => Now[line * Length] >= 0;

    void Press(int stud)
    {
        if (IsOver || pressed.Count == Length || pressed.Contains(stud)) return;
        pressed.Add(stud);
        Play("key.pad");
        Draw();
        if (pressed.Count < Length) return;

        int found = Enumerable.Range(0, lines.Length).FirstOrDefault(line => !IsFound(line) && IsAlong(LineOf(line)), -1);
        if (found >= 0) LineOf(found).CopyTo(Now, found * Length);
        else foreach (int wrong in pressed) shines[wrong].Shake();
        Play(found >= 0 ? "key.right" : "key.wrong");
        Turn(end => After(LookSeconds, () =>
        {
            pressed.Clear();
            end();
        }));
    }

    bool IsAlong(int[] line) => pressed.SequenceEqual(line) || pressed.SequenceEqual(line.Reverse());

    /// <summary>If the player has begun another line, this fills it up first, which clears it.</summary>
    protected override IEnumerable<Gesture> GesturesFor(int[] answer)
    {
        if (pressed.Count > 0)
            foreach (int stud in Enumerable.Range(0, studs.Length).Except(pressed).Take(Length - pressed.Count).ToArray()) yield return studs[stud];
        for (int line = 0; line < lines.Length; line++)
            if (!IsFound(line))
                foreach (int stud in LineOf(line)) yield return studs[stud];
    }

    protected override void Draw()
    {
        for (int i = 0; i < shines.Length; i++) shines[i].Visible = pressed.Contains(i);
        for (int i = 0; i < lines.Length; i++) lines[i].Visible = IsFound(i);
        trace.Join(pressed.Select(stud => studs[stud]));
    }
}
