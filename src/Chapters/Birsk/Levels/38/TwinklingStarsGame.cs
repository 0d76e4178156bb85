/// <summary>A sky of paper flaps in front of a light. Only the first fifteen must be open.
/// The player wins only with the thin paper on the sky, which marks most of them.</summary>
/// <param name="paper">The item that is the thin paper. Held over any flap, it covers the whole sky.</param>
sealed class TwinklingStarsGame(RoomPart part, int count, int paper, Action lay)
    : PuzzleGame<Numbers, int>(part, new Counters(new int[count + 1], [.. Enumerable.Range(0, count + 1).Select(star => star < Shining ? 1 : 0)], steps: 2))
{
    const int Shining = 15;
    const double FadeSeconds = .3;

    ClickButton[] btns; SceneObject[] lights; bool isMarked;

    protected override void Init()
    {
        Solution = [.. Enumerable.Range(0, Shining)];
        btns.WhenPressed(star =>
        {
            if (Inventory.instance.selectItemId == paper) lay();
            else Act(star);
        });
    }

    /// <summary>The thin paper is in place. If the player has already guessed the right flaps, the game is won now.</summary>
    public void UseTips()
    {
        isMarked = true;
        Now = Now.With((count, 0));
        if (IsOpen && Rules.Solved(Now)) Finish();
    }

    protected override void Begin() => ResetAll(true);

    // There is one number more than there are stars. It is wrong while the paper is missing.
    protected override Numbers Again() => Start.With((count, isMarked ? 0 : 1));

    protected override Gesture GestureOf(int star) => btns[star];

    /// <summary>A flap that opens rings. A flap that shuts makes no sound.</summary>
    protected override void Sound(int star)
    {
        if (Now[star] == 1) PlayNewSound("morlo_ding");
    }

    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < lights.Length; i++) (lights[i].Visible, lights[i].Alpha) = (state[i] == 1, 1);
    }

    protected override void Show(Numbers before, int star, Numbers after, Action end)
    {
        Draw(after);
        if (after[star] == 1)
        {
            lights[star].Alpha = 0;
            lights[star].FadeTo(1, FadeSeconds);
        }
        end();
    }
}
