/// <summary>Six toy wheels round a fixed one. A tap turns a wheel by one sign.
/// Where two touching wheels show the same sign, a lamp shines between them.</summary>
sealed class TurnNearLightGame(RoomPart part) : PuzzleGame<Numbers, int>(part, new Counters(new int[Ring], goal: new int[Ring], steps: Signs))
{
    const int Ring = 6, Signs = 6, Fixed = 6;
    const double TurnSeconds = .8;

    ClickButton[] itemArr; SceneObject[] lamps;

    protected override void Init()
    {
        Deal(turned => !turned.Contains(Signs - 1));     // no wheel starts just one tap away from its goal
        LetTurn(itemArr[..Ring], Act, _ => 60);
        itemArr[Fixed].clickSnd = "ui.no";
        itemArr[Fixed].onDown += () => itemArr[Fixed].Shake();
    }

    protected override Gesture GestureOf(int wheel) => itemArr[wheel];

    protected override void Sound(int wheel) => PlayNewSound("gear.tick");

    /// <summary>The two wheels beside a lamp: neighbours in the ring, or one of the ring and the fixed wheel.</summary>
    static (int Wheel, int Other) Beside(int lamp) => lamp < Ring ? (lamp, (lamp + 1) % Ring) : (lamp - Ring, Fixed);

    static bool Shines(int lamp, Numbers state)
    {
        var (wheel, other) = Beside(lamp);
        int side = other == Fixed ? wheel + 3 : wheel + 2; // the wheel's side at the lamp, clockwise from the top; the other wheel has its opposite side there
        return SignAt(wheel, side) == SignAt(other, side + 3);

        int SignAt(int wheel, int side) => Ambrel_9_6.wheelSigns[wheel * Signs + (side - (wheel == Fixed ? 0 : state[wheel]) + Signs) % Signs];
    }

    protected override void Draw(Numbers state)
    {
        foreach (var (i, wheel) in itemArr[..Ring].Index()) wheel.Rotation = 60 * state[i];
        foreach (var (i, lamp) in lamps.Index()) lamp.Visible = IsComplete && Shines(i, state);
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        var (wheel, way) = Counters.Read(move);
        foreach (var (i, lamp) in lamps.Index())
            if (Beside(i) is var (one, other) && (one == wheel || other == wheel)) lamp.Visible = false;
        itemArr[wheel].TurnBy(60 * way, TurnSeconds).Then(() =>
        {
            Draw(after);
            end();
        });
    }
}
