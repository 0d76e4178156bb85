using System.Numerics;

/// <summary>Two dials with signs of the sky: where to listen for a hat, and where for a broom.
/// A knob draws the bolts of the dials and of a lever, which chooses between hat and broom. The first dial turns the second along with it.</summary>
sealed class ListeningHorn
{
    const float Freed = 90;     // degrees of the knob
    const float ToSide = 64;    // degrees of the lever
    const float Beckon = 60;    // degrees of the knob
    const float Drawn = 34;     // how far the knob draws the bolts
    const double TurnSeconds = .4, BeckonSeconds = .8;

    readonly ClickButton knob, lever;
    readonly SceneObject[] bolts;
    readonly Dial[] dials;
    readonly Anim knobShines, takesAlong;
    bool isFree;
    int heard;

    /// <param name="stop">Glows where the player must turn the knob.</param>
    /// <param name="knobShines">Shows what the player must turn first.</param>
    /// <param name="takesAlong">Shows that the first dial turns the second.</param>
    /// <param name="start">The sign that each dial shows at the start.</param>
    /// <param name="answers">The right sign for each dial.</param>
    /// <param name="clues">The clue to each dial.</param>
    public ListeningHorn(RoomPart part, ClickButton[] dials, ClickButton knob, ClickButton lever, SceneObject[] bolts, SceneObject stop,
        Anim knobShines, Anim takesAlong, int[] start, int[][] answers, string[] clues)
    {
        (this.knob, this.lever, this.bolts, this.knobShines, this.takesAlong) = (knob, lever, bolts, knobShines, takesAlong);
        this.dials = [.. dials.Select((dial, i) => new Dial(this, i, part, dial, start[i], answers[i], clues[i]))];
        knob.onDown += () =>
        {
            isFree = !isFree;
            stop.Visible = !isFree;
            Swing(knob, isFree ? Freed : 0);
        };
        lever.onDown += () =>
        {
            if (!isFree)
            {
                Refuse(lever);
                return;
            }
            heard = 1 - heard;
            Swing(lever, heard == 0 ? 0 : 2 * ToSide);
        };
    }

    public Lock Hat => dials[0];
    public Lock Broom => dials[1];

    void Swing(ClickButton thing, float to)
    {
        thing.StopTweens();
        AudioManager.instance.PlayNewSound("tnf_anniuxuanzhuan0");
        Tween.Start(thing, TurnSeconds, () =>
        {
            float from = thing.Rotation;
            return t => Turn(thing, from + (to - from) * t);
        });
        foreach (var dial in dials) dial.Judge();
    }

    void Turn(ClickButton thing, float to)
    {
        thing.Rotation = to;
        if (thing != knob) return;
        foreach (var bolt in bolts) bolt.Position = new(Drawn * to / Freed, 0);
    }

    void Refuse(ClickButton thing)
    {
        AudioManager.instance.PlayNewSound("ui.no");
        thing.Shake();
        knobShines.Flash();
        if (knob.Rotation == 0) Tween.Start(knob, BeckonSeconds, () => t => Turn(knob, t < 1 ? Beckon * MathF.Sin(t * MathF.PI) : 0));
    }

    /// <summary>The buttons that the player must still press before a dial counts.</summary>
    IEnumerable<ClickButton> Missing(int dial)
    {
        if (!isFree) yield return knob;
        if (heard != dial) yield return lever;
    }

    sealed class Dial : Lock
    {
        const int Signs = 10;
        const float Step = 360f / Signs;
        const double SettleSeconds = .4;

        readonly ListeningHorn horn;
        readonly int number;
        readonly ClickButton dial;
        readonly Turner hand;

        public Dial(ListeningHorn horn, int number, RoomPart part, ClickButton dial, int start, int[] answer, string clue) : base(part, [start], answer, clue)
        {
            (this.horn, this.number, this.dial) = (horn, number, dial);
            hand = new(dial, () => !IsSolved && horn.isFree, Step, () => "tnf_anniuxuanzhuan0", LetGo, by => Show(dial.Rotation + by));
            dial.onDown += () =>
            {
                if (IsSolved || horn.isFree) return;
                hand.Drop(); // otherwise the tap would wait, and count once the knob is turned
                horn.Refuse(dial);
            };
            Draw();
        }

        /// <summary>The dial that this one turns along with it, if any.</summary>
        Dial? Taken => number == 0 && !horn.dials[1].IsSolved ? horn.dials[1] : null;

        protected override bool IsRight => !hand.IsHeld && !horn.Missing(number).Any() && base.IsRight;

        void LetGo(int to)
        {
            Now[0] = to;
            if (Taken is { } taken)
            {
                taken.Now[0] = Now[0];
                horn.takesAlong.Flash();
            }
            Play("tnf_anniuxuanzhuan0");
            float from = dial.Rotation, way = MathF.IEEERemainder(to * Step - from, 360);
            Turn(end => Tween.Start(dial, SettleSeconds, () => t => Show(from + way * t)).Then(end), isQuick: true);
            Taken?.Judge();
        }

        void Show(float to)
        {
            dial.Rotation = to;
            if (horn.dials != null && Taken is { } taken) taken.Show(to);
        }

        protected override void Draw()
        {
            dial.StopTweens();
            Show(Now[0] * Step);
        }

        protected override IEnumerable<Gesture> GesturesFor(int[] answer)
        {
            foreach (var button in horn.Missing(number)) yield return button;
            if (Now[0] != answer[0]) yield return new(dial, hand.HandTo(answer[0] * Step));
        }
    }
}
