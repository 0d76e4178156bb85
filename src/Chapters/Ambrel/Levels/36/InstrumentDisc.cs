using System.Numerics;

/// <summary>A disc of instruments. Each one plays when it stops at the pointer. The right ones stay lit, and a wrong one starts the row over.</summary>
/// <remarks>The player turns the disc, or taps the instrument that should come to the pointer.</remarks>
sealed class InstrumentDisc : Lock
{
    const int Instruments = 8, None = -1;
    const float Step = 360f / Instruments;
    const double TurnSeconds = .4, WrongSeconds = .5;

    static readonly string[] sounds = ["tavu_suona", "tavu_pipa", "tavu_dizi", "tavu_yueqi", "tavu_erhu", "tavu_guzheng", "tavu_qiaogu", "tavu_qiaozhong2"];

    readonly ClickButton disc;
    readonly SceneObject[] lights;
    readonly Turner hand;
    int atPointer, right;

    public InstrumentDisc(RoomPart part, ClickButton disc, SceneObject[] lights, int[] answer, string clue)
        : base(part, [.. answer.Select(_ => None)], answer, clue)
    {
        (this.disc, this.lights) = (disc, lights);
        hand = new(disc, () => !IsSolved, Step, () => "gear.tick", to => Stop((Instruments - to) % Instruments), tap: Tap, wheel: false);
        Draw();
    }

    /// <summary>Brings the tapped instrument to the pointer.</summary>
    void Tap()
    {
        float touched = MathTool.GetMouseAngle(disc) + 90;
        Stop(QVTool.Math.StandardValue((int)MathF.Round(touched / Step), 0, Instruments));
    }

    void Stop(int stop)
    {
        bool isNew = stop != atPointer;
        atPointer = stop;
        if (isNew) Hear(stop);
        Turn(end => disc.TurnTo(-stop * Step, TurnSeconds).Then(() =>
        {
            Play(sounds[stop]);
            if (!isNew || right > 0 && IsTold)
            {
                end();
                return;
            }
            lights[stop].Visible = true;    // for a moment, because it is the wrong one
            After(WrongSeconds, end);
        }));
    }

    /// <summary>True once the player has read the programme. Before that no light stays on, or the row could be found by trial and error.</summary>
    bool IsTold => IsSolved || IsClueKnown;

    void Hear(int instrument)
    {
        if (right == Answer.Length || instrument != Answer[right]) Forget();
        if (instrument == Answer[right]) Now[right++] = instrument;
    }

    void Forget()
    {
        right = 0;
        Array.Fill(Now, None);
    }

    protected override IEnumerable<Gesture> GesturesFor(int[] answer) =>
        answer.Skip(right % answer.Length).Select(instrument => new Gesture(disc, hand.HandTo(-instrument * Step)));

    /// <summary>Lights the instruments that were already right when the player read the programme.</summary>
    public void Look() => Draw();

    protected override void Draw()
    {
        atPointer = Now.LastOrDefault(instrument => instrument != None, atPointer);
        disc.Rotation = -atPointer * Step;
        foreach (var (i, light) in lights.Index()) light.Visible = IsTold && Now.Contains(i);
    }
}
