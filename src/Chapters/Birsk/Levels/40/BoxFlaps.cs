using System.Numerics;

/// <summary>Two discs with two flaps each. A pull up or down turns a flap over, one to the side turns its disc by half; then all must show their front, upright.</summary>
sealed class BoxFlaps(RoomPart part) : PuzzleGame<Numbers, int>(part, new Counters([1, 1, 1, 1, 1, 1], goal: [0, 0, 0, 0, 0, 0], steps: 2))
{
    const int Discs = 2; // the first numbers are theirs
    const float Pull = 1.6f, Slip = 10; // degrees for each unit that the finger goes; so far it is still a tap
    const float Rest = 8, HalfHeight = 62; // a flap that turns over comes out of its disc

    Turned box; SceneObject[] discs; ClickButton[] flaps;
    Vector2 pulled;
    int? held;

    protected override void Init()
    {
        for (int i = 0; i < flaps.Length; i++)
        {
            var (flap, number) = (flaps[i], i);
            flap.clickSnd = "none";
            flap.onDown += () =>
            {
                (pulled, held) = (default, null);
                if (IsOpen) box.Loose.Add(flap); else box.Loose.Remove(flap);
                if (IsOpen) flap.StopTweens(); // it may still sway
                flap.WhenLetGo(() => LetGo(number));
            };
            flap.onDrag += finger =>
            {
                if (!IsOpen) return;
                pulled += finger.Delta;
                if (pulled.Length() > Slip) held ??= MathF.Abs(pulled.X) > MathF.Abs(pulled.Y) ? number / 2 : Discs + number;
                if (held is { } piece) Stand(piece, Now[piece] * 180 + Turned(piece));
            };
        }
    }

    /// <summary>How far the finger has turned it. A flap on a disc that stands on its head turns the other way.</summary>
    float Turned(int piece) => Pull * (piece < Discs ? pulled.X : Now[(piece - Discs) / 2] == 0 ? -pulled.Y : pulled.Y);

    void LetGo(int flap)
    {
        if (!IsOpen) return;
        if (held is not { } piece) Sway(flap);
        else if ((int)MathF.Round(Turned(piece) / 180) % 2 != 0) Act(piece);
        else Settle(piece, () => { });
    }

    /// <summary>Who only taps sees both ways in which it can be turned.</summary>
    void Sway(int flap)
    {
        PlayNewSound("wood.tap");
        foreach (int piece in new[] { flap / 2, Discs + flap })
            Tween.Start(flaps[flap], .7, () => t => Stand(piece, Now[piece] * 180 + 16 * (1 - t) * MathF.Sin(t * MathF.Tau * 1.5f)));
    }

    SceneObject Of(int piece) => piece < Discs ? discs[piece] : flaps[piece - Discs];

    void Stand(int piece, float angle) =>
        box.Put(Of(piece), piece < Discs ? new(lean: angle) : new(up: angle, z: Rest + HalfHeight * MathF.Abs(MathF.Sin(angle * MathF.PI / 180))));

    /// <summary>The shorter way to where it belongs.</summary>
    void Settle(int piece, Action end)
    {
        var turn = box[Of(piece)].Turn;
        float from = piece < Discs ? turn.Z : turn.Y;
        float way = MathF.IEEERemainder(Now[piece] * 180 - from, 360);
        Tween.Start(Of(piece), .3, () => t => Stand(piece, from + way * t)).Then(end);
    }

    protected override Gesture GestureOf(int piece)
    {
        var flap = flaps[piece < Discs ? piece * 2 : piece - Discs];
        return new(flap, [flap.Middle + (piece < Discs ? new Vector2(180 / Pull, 0) : new(0, -180 / Pull))]);
    }

    protected override void Sound(int piece) => PlayNewSound(piece < Discs ? "wood.turn" : "wood.block");

    protected override void Draw(Numbers now)
    {
        for (int piece = 0; piece < now.Count; piece++) Stand(piece, now[piece] * 180);
    }

    protected override void Show(Numbers before, int piece, Numbers after, Action end) => Settle(piece, end);
}
