/// <summary>Goats in the eight windows of a barn. Ropes join them in pairs: turning one goat also turns her friend.</summary>
sealed class Cedrin_28_ClickToLinkGame(RoomPart part, int[] start, int[] goal) : PuzzleGame<Numbers, int>(part, new Counters(start, goal, steps: 2, links))
{
    const double TurnSeconds = .3;
    const float Side = .6f;     // how wide a goat is from the side, compared to her front

    static readonly int[] friends = [6, 2, 1, 7, 5, 4, 0, 3];
    static readonly int[][] links = [.. friends.Select((friend, goat) => friends.Select((_, i) => i == goat || i == friend ? 1 : 0).ToArray())];

    ClickButton[] btns; SceneObject[] faces, tails;

    protected override void Init() => btns.WhenPressed(Act);

    protected override Gesture GestureOf(int goat) => btns[goat];

    protected override void Sound(int goat) => PlayNewSound("pvr_zhuziyidong");

    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < btns.Length; i++) (faces[i].Visible, tails[i].Visible) = (state[i] == 1, state[i] == 0);
    }

    protected override void Show(Numbers before, int goat, Numbers after, Action end)
    {
        int[] both = [goat, friends[goat]];
        Tween.Start(this, TurnSeconds, () => t => Narrow(1 - t)).Then(() =>
        {
            Draw(after);
            Tween.Start(this, TurnSeconds, () => t => Narrow(t)).Then(end);
        });

        void Narrow(float width)
        {
            foreach (int i in both) faces[i].Scale = tails[i].Scale = new(Side + (1 - Side) * width, 1);
        }
    }
}
