namespace Latchlight;

/// <summary>The dial of an old telephone. A tap on a hole turns the dial to its stop, and it runs back. After a wrong number, the player starts over.</summary>
public sealed class PhoneDial : Lock
{
    const int Digits = 10, None = -1;
    const float FirstTurn = 55; // from the hole of 1 to the stop
    const float NextTurn = 29.67f; // from each hole to the next
    const double DegreesPerSecond = 330, BackSeconds = .3, BlinkSeconds = .2;

    readonly ClickButton[] holes;
    readonly SceneObject disc;
    readonly SceneObject[] lamps;
    bool atOnce;
    Anim? hangsUp;
    int entered;

    /// <param name="holes">The holes by their digits, from 0.</param>
    /// <param name="lamps">A lamp for each digit. It lights up when the player has dialled the digit. Each digit counts only once in a number.</param>
    public PhoneDial(RoomPart part, ClickButton[] holes, SceneObject disc, SceneObject[] lamps, int[] answer, string clue)
        : base(part, [.. answer.Select(_ => None)], answer, clue)
    {
        (this.holes, this.disc, this.lamps) = (holes, disc, lamps);
        holes.WhenPressed(Dial);
    }

    /// <summary>Each digit is judged when it is dialled, not only the whole number. For each right digit, one more lamp lights up.</summary>
    public PhoneDial AtOnce() => this.Set(() => atOnce = true);

    /// <summary>After a wrong number, the player hears the busy tone and the phone hangs up. It also hangs up when the player leaves the view.
    /// With this option, a digit may occur twice.</summary>
    public PhoneDial HangsUp(Anim clip) => this.Anew().Set(() => hangsUp = clip);

    /// <summary>The player hangs up and can dial anew.</summary>
    public void HangUp() => BeginAnew();

    void Dial(int digit)
    {
        if (IsSolved) return;
        if (entered == Answer.Length) Forget(); // the number was right, but the player didn't have its clue yet
        if (!atOnce && hangsUp == null && Now.Contains(digit))
        {
            Play("ui.no");
            disc.Shake();
            BlinkAway([lamps[digit]], BlinkSeconds); // its lamp says why: the player has already dialled this digit
            return;
        }
        int place = entered;
        bool isRight = !atOnce || digit == Answer[entered];
        if (!isRight)
        {
            Forget();
            isRight = digit == Answer[0]; // the player starts over with this digit
        }
        if (isRight) Now[entered++] = digit;

        float way = FirstTurn + (digit + Digits - 1) % Digits * NextTurn;
        Play("wisk_21_dianhua");
        Turn(end => disc.TurnBy(way, way / DegreesPerSecond).Then(() => disc.TurnBy(-way, BackSeconds).Then(() =>
        {
            if (!isRight)
            {
                Play("wisk_Error");
                lamps[place].Visible = true; // otherwise nothing could blink after a wrong first digit
                BlinkOut(end);
                return;
            }
            if (atOnce || entered < Answer.Length || IsRight)
            {
                Play("ding");
                end();
                return;
            }
            Draw(); // the last digit gets its lamp, too
            Forget();
            Play("morlo_dianhuamangyin");
            if (hangsUp == null) BlinkOut(end);
            else QVPlayAn.RepeatPlayAn(hangsUp, () =>
            {
                Play("morlo_laoshidianhuaka");
                end();
            });
        })));
    }

    /// <summary>Shows that the number is wrong. All lit lamps blink before they go out.</summary>
    void BlinkOut(Action end) => BlinkAway([.. lamps.Where(lamp => lamp.Visible)], BlinkSeconds, end);

    protected override void BeginAnew()
    {
        Forget();
        Draw();
    }

    void Forget()
    {
        entered = 0;
        Array.Fill(Now, None);
    }

    /// <summary>A number that began wrong must be dialled to its end first.</summary>
    protected override IEnumerable<Gesture> GesturesFor(int[] answer)
    {
        int dialled = entered % Answer.Length;
        var rest = Now.Take(dialled).SequenceEqual(answer.Take(dialled)) ? answer.Skip(dialled)
            : [.. Enumerable.Range(0, Digits).Except(Now).Take(Answer.Length - dialled), .. answer];
        return rest.Select(digit => new Gesture(holes[digit]));
    }

    protected override void Draw()
    {
        for (int i = 0; i < lamps.Length; i++) lamps[i].Visible = atOnce ? IsSolved || i < entered : Now.Contains(i);
    }
}
