/// <summary>Seven acrobats on a wire. The player taps two, and each takes over the other's rotation.
/// From left to right they must show one somersault.</summary>
sealed class TurnSkull(RoomPart part) : PuzzleGame<Numbers, (int One, int Other)>(part, new Slots(pieces: 7))
{
    const double TurnSeconds = .5;
    const float Eighth = 45;

    ClickButton[] skullArr; Anim[] lights;
    Exchange hand;

    protected override void Init()
    {
        Deal(turns => turns[0] != 0);       // how many eighths each one is turned; the first one, who was missing, never starts right
        hand = new(skullArr, skull => skullArr[skull].Home, () => IsOpen, (one, other) => Act((Math.Min(one, other), Math.Max(one, other)))) { Lifts = lights };
    }

    protected override Gesture GestureOf((int One, int Other) move)
    {
        var (from, to) = (skullArr[move.One], skullArr[move.Other]);
        return new(from, [from.Middle + to.OnScreen - from.OnScreen]);
    }

    protected override void Draw(Numbers state)
    {
        hand.Draw();
        foreach (var (i, skull) in skullArr.Index()) skull.Rotation = Eighth * state[i];
    }

    protected override void Show(Numbers before, (int One, int Other) move, Numbers after, Action end)
    {
        PlayNewSound("tin.turns");
        hand.Move(move.One, move.Other, TurnSeconds, () =>
        {
            Draw(after);
            end();
        });
        foreach (int skull in new[] { move.One, move.Other }) skullArr[skull].TurnTo(Eighth * after[skull], TurnSeconds - .12);
    }
}
