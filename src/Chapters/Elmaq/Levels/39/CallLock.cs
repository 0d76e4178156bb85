/// <summary>A knob chooses short or long, and a key sends it. A few of these marks make a call. An animal that is called right answers and stays.
/// A wrong call has to be sent again, but the earlier ones stay.</summary>
sealed class CallLock : Lock
{
    const double SendSeconds = .2, TurnSeconds = .2;
    const float KnobAngle = 40;

    readonly ClickButton knob, key;
    readonly SceneObject hand, keyUp, keyDown;
    readonly SceneObject[] marks, silent, answering;
    readonly string[] voices;
    int mark;

    /// <param name="hand">The part of the knob that turns.</param>
    /// <param name="marks">The places of a call's marks. The groups in each are short and long.</param>
    /// <param name="silent">Shown for each animal that hasn't been called yet.</param>
    /// <param name="answering">Shown for each animal that has answered.</param>
    /// <param name="voices">The sound of each animal's answer.</param>
    public CallLock(RoomPart part, ClickButton knob, ClickButton key, SceneObject hand, SceneObject keyUp, SceneObject keyDown,
        SceneObject[] marks, SceneObject[] silent, SceneObject[] answering, string[] voices, int[] answer, string clue)
        : base(part, [.. answer.Select(_ => -1)], answer, clue)
    {
        (this.knob, this.key, this.hand, this.keyUp, this.keyDown) = (knob, key, hand, keyUp, keyDown);
        (this.marks, this.silent, this.answering, this.voices) = (marks, silent, answering, voices);
        knob.clickSnd = key.clickSnd = "none";
        knob.onDown += Turn;
        key.onDown += Send;
    }

    int Sent => Now.Count(sent => sent >= 0);

    int Called => Sent / marks.Length;

    protected override IEnumerable<Gesture> GesturesFor(int[] answer)
    {
        int first = Called * marks.Length, set = mark;
        if (!Now[first..Sent].SequenceEqual(answer[first..Sent]))
            for (int i = Sent; i < first + marks.Length; i++) yield return key;     // a wrong call has to be completed first
        else first = Sent;
        foreach (int wanted in answer[first..])
        {
            if (wanted != set) yield return knob;
            set = wanted;
            yield return key;
        }
    }

    void Turn()
    {
        if (IsSolved) return;
        Play("wisk_39_xuanniu");
        mark = 1 - mark;
        Turn(end => hand.TurnTo(Angle, TurnSeconds).Then(end));
    }

    void Send()
    {
        if (IsSolved) return;
        int place = Sent, animal = Called;
        Now[place] = mark;
        marks[place % marks.Length].Children.Only(mark);
        (keyUp.Visible, keyDown.Visible) = (false, true);
        Play(mark == 0 ? "wisk_39_dianbao" : "call.long");
        Turn(end => Clock.instance.After(Life, SendSeconds, () =>
        {
            if (Called > animal) Hear(animal);
            end();
        }));
    }

    void Hear(int animal)
    {
        var call = (animal * marks.Length)..(Called * marks.Length);
        bool isRight = Now[call].SequenceEqual(Answer[call]);
        Play(isRight ? voices[animal] : "wisk_Error");
        if (!isRight) Now.AsSpan(call).Fill(-1);
    }

    float Angle => mark == 0 ? -KnobAngle : KnobAngle;

    protected override void Draw()
    {
        (keyUp.Visible, keyDown.Visible) = (true, false);
        hand.Rotation = Angle;
        for (int i = 0; i < marks.Length; i++) marks[i].Children.Only(i < Sent % marks.Length ? Now[Called * marks.Length + i] : -1);
        for (int i = 0; i < silent.Length; i++) (silent[i].Visible, answering[i].Visible) = (i >= Called, i < Called);
    }
}
