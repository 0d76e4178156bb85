using System.Numerics;

/// <summary>Draws <see cref="BristleBolts"/>. A press slides a bolt or turns a brush.</summary>
sealed class KaiMenGame(RoomPart part, BristleBolts rules) : PuzzleGame<Numbers, int>(part, rules)
{
    const float Notch = 170;    // how far a bolt opens
    const float Gap = 18;       // how far a bolt moves before it hits the bristles
    const double TurnSeconds = .25, SlideSeconds = .7, KnockSeconds = .2;

    ClickButton[] brushes, bolts;
    Vector2[] shut;

    protected override void Init()
    {
        Pace = .1;
        shut = [.. bolts.Select(bolt => bolt.Position)];
        brushes.WhenPressed(Act);
        bolts.WhenPressed(bolt =>
        {
            if (!rules.IsOpen(Now, bolt)) Act(brushes.Length + bolt);
        });
    }

    protected override Gesture GestureOf(int move) => move < brushes.Length ? brushes[move] : bolts[move - brushes.Length];

    protected override void Sound(int move) => PlayNewSound(move < brushes.Length ? "wisk_redbutton" : "wisk_jinshutiao2");

    protected override void Draw(Numbers state)
    {
        foreach (var (i, brush) in brushes.Index()) brush.Rotation = Angle(state, i);
        foreach (var (i, bolt) in bolts.Index()) bolt.Position = PlaceOf(state, i);
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        if (move >= brushes.Length) bolts[move - brushes.Length].MoveTo(PlaceOf(after, move - brushes.Length), SlideSeconds).Then(end);
        else
        {
            foreach (int brush in BristleBolts.TurnedBy(move).Skip(1)) brushes[brush].TurnTo(Angle(after, brush), TurnSeconds);
            brushes[move].TurnTo(Angle(after, move), TurnSeconds).Then(() =>
            {
                Draw(after);
                end();
            });
        }
    }

    /// <summary>The bolt knocks against the bristles, and their brushes tremble.</summary>
    protected override void Refuse(int move)
    {
        int bolt = move - brushes.Length;
        PlayNewSound("wisk_jinshutiao1");
        bolts[bolt].MoveTo(shut[bolt] + Outwards(bolt) * Gap, KnockSeconds).Then(() => bolts[bolt].MoveTo(shut[bolt], KnockSeconds));
        foreach (int brush in rules.InTheWay(Now, bolt)) brushes[brush].Shake();
    }

    Vector2 PlaceOf(Numbers state, int bolt) => shut[bolt] + (rules.IsOpen(state, bolt) ? Outwards(bolt) * Notch : Vector2.Zero);

    static Vector2 Outwards(int bolt) => new(bolt % 2 == 0 ? -1 : 1, 0);

    // The brushes are drawn in their starting positions.
    float Angle(Numbers state, int brush) => state[brush] == rules.Start[brush] ? 0 : 180;
}
