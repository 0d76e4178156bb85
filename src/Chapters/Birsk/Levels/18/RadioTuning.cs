using System.Numerics;

/// <summary>A radio that turns in space. It plays when it is switched on, its aerial is up and its pointer stands at the right station; in any order.</summary>
sealed class RadioTuning(RoomPart part, Loop noise) : PuzzleGame<Numbers, (int Piece, int To)>(part, new Settings())
{
    const int Power = 0, Aerial = 1, Station = 2;
    const int Stations = 7;
    const float Step = 40, Slip = 8; // degrees and units of the window from one station to the next; so far is still a tap

    Turned radio; ClickButton power, rod, knob; SceneObject aerial, lamp, pointer; // the rod lies on its lid, or stands up
    float pulled;

    sealed class Settings : IRules<Numbers, (int Piece, int To)>
    {
        public Numbers Start { get; } = new(0, 0, 1);

        public IEnumerable<(int Piece, int To)> Moves(Numbers now) =>
            [(Power, 1 - now[Power]), (Aerial, 1 - now[Aerial]), .. Enumerable.Range(0, Stations).Where(station => station != now[Station]).Select(station => (Station, station))];

        public Numbers Apply(Numbers now, (int Piece, int To) move) => now.With(move);
        public bool Solved(Numbers now) => now.Equals(new Numbers(1, 1, Birsk_18.songStation));
    }

    protected override void Init()
    {
        power.clickSnd = rod.clickSnd = knob.clickSnd = "none";
        power.onDown += () => Act((Power, 1 - Now[Power]));
        rod.onDown += () => Act((Aerial, 1 - Now[Aerial]));
        radio.Loose.Add(knob);
        knob.onDown += () =>
        {
            pulled = 0;
            knob.WhenLetGo(LetGo);
        };
        knob.onDrag += finger =>
        {
            if (!IsOpen) return;
            int before = Nearest;
            pulled += finger.Delta.X;
            if (Nearest != before) PlayNewSound("dial.tick");
            Tune(Now[Station] + pulled / Step);
        };
    }

    int Nearest => Math.Clamp((int)MathF.Round(Now[Station] + pulled / Step), 0, Stations - 1);

    void LetGo()
    {
        int to = MathF.Abs(pulled) < Slip ? (Now[Station] + 1) % Stations : Nearest;
        if (to != Now[Station]) Act((Station, to));
        else if (IsOpen) Tune(to);
    }

    /// <summary>Knob and pointer go together.</summary>
    void Tune(float station)
    {
        station = Math.Clamp(station, 0, Stations - 1);
        radio.Put(knob, new(yaw: station * Step));
        pointer.Position = new(station * 46 - 138, pointer.Position.Y);
    }

    protected override Gesture GestureOf((int Piece, int To) move) => move.Piece switch
    {
        Power => power,
        Aerial => rod,
        _ => new Gesture(knob, [knob.Middle + new Vector2((move.To - Now[Station]) * Step, 0)]),
    };

    protected override void Sound((int Piece, int To) move) => PlayNewSound(move.Piece switch { Power => "switch", Aerial => "iron.slide", _ => "dial.tick" });

    static Stance LeanOf(Numbers state) => new(lean: state[Aerial] == 1 ? 0 : -90);

    protected override void Draw(Numbers now)
    {
        radio.Put(power, new(yaw: now[Power] * 90));
        radio.Put(aerial, LeanOf(now));
        Tune(now[Station]);
        lamp.Active = now[Power] == 1;
        noise.Volume = IsOn ? now[Power] * (1 - .5 * now[Aerial]) : 0;
    }

    protected override void Show(Numbers before, (int Piece, int To) move, Numbers after, Action end)
    {
        if (move.Piece != Aerial)
        {
            Draw(after);
            end();
        }
        else radio.Shift(aerial, LeanOf(after), .3).Then(() =>
        {
            Draw(after);
            end();
        });
    }
}
