/// <summary>The lock shows two neighbours from a ring with a gap between them. If the player presses the one that belongs in the gap, the next two appear.
/// A mistake starts over with the first two.</summary>
sealed class GapLock : Lock
{
    const double LookSeconds = .5;

    readonly ClickButton[] buttons;
    readonly SceneObject[] pairs, pressed, lights;
    readonly EarlyRow early;

    /// <param name="pairs">The two neighbours of each gap.</param>
    /// <param name="pressed">For each button, what appears in the gap for a moment after a press.</param>
    /// <param name="clue">Until the player knows this clue, nothing is shown and the buttons stick.</param>
    public GapLock(RoomPart part, ClickButton[] buttons, SceneObject[] pairs, SceneObject[] pressed, SceneObject[] lights, int[] answer, string clue)
        : base(part, [.. answer.Select(_ => -1)], answer, clue)
    {
        (this.buttons, this.pairs, this.pressed, this.lights, early) = (buttons, pairs, pressed, lights, new(answer));
        buttons.WhenPressed(Press);
    }

    bool IsAwake => IsClueKnown;

    int Gap => Array.IndexOf(Now, -1);

    protected override IEnumerable<Gesture> GesturesFor(int[] answer) => answer.Skip(Gap).Select(button => new Gesture(buttons[button]));

    /// <summary>Shows the first pair, because the clue is known now.</summary>
    public void Wake() => Draw();

    void Press(int button)
    {
        if (IsSolved) return;
        Play("wisk_18_mima");
        if (!IsAwake)
        {
            buttons[button].Shake();
            early.Enter(button);
            return;
        }
        bool isRight = button == Answer[Gap];
        pressed.Only(button);
        lights.Only(button);
        if (isRight) Now[Gap] = button;
        Turn(end => After(LookSeconds, () =>
        {
            if (!isRight)
            {
                Play("wisk_Error");
                Array.Fill(Now, -1);
            }
            end();
        }));
    }

    protected override void Draw()
    {
        bool isFull = Gap < 0;
        pressed.Only(isFull ? Answer[^1] : -1);
        lights.Only(-1);
        pairs.Only(isFull ? Answer.Length - 1 : IsAwake ? Gap : -1);
    }
}
