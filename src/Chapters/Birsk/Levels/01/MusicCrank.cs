using Engine;

/// <summary>The crank of the music box: four turns open the gate on its front. It follows the finger; a tap turns it once round.</summary>
sealed class MusicCrank(RoomPart part) : PuzzleGame<Numbers, int>(part, new Counters([0], goal: [Rounds], steps: Rounds + 1))
{
    const int Rounds = 4;
    const float Round = 360, Tick = 30, Opening = 105;

    Turned box; ClickButton handle2; SceneObject[] wings;
    Turner hand = null!;
    float pulled; // degrees of a round that is not yet full

    protected override void Init()
    {
        box.Loose.Add(handle2);
        hand = new(handle2, () => IsOpen, Tick, () => "sarn_chilun0", () => { if (hand.IsTap) Act(0); }, Follow);
    }

    void Follow(float by)
    {
        pulled = MathF.Max(0, pulled + by);
        if (pulled >= Round) Act(0);
        else Turn(Now[0] * Round + pulled);
    }

    void Turn(float degrees)
    {
        box.Put(handle2, new(lean: degrees % Round));
        for (int i = 0; i < wings.Length; i++) box.Put(wings[i], new(yaw: (i == 0 ? -1 : 1) * Opening * degrees / (Rounds * Round)));
    }

    protected override Gesture GestureOf(int move) => handle2;
    protected override void Sound(int move) { } // it ticks

    protected override void Draw(Numbers rounds)
    {
        pulled = 0;
        Turn(rounds[0] * Round);
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        float last = before[0] * Round + pulled, full = after[0] * Round;
        pulled = 0;
        Tween.Start(this, (full - last) / Round * .7, () =>
        {
            float from = last;
            return t =>
            {
                float now = from + (full - from) * t;
                hand.Tick(now - last);
                Turn(last = now);
            };
        }).Then(end);
    }
}
