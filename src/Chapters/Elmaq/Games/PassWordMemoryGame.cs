/// <summary>Horseshoes that must be struck in a secret order, a new one each time the level is entered. A right horseshoe shines, and its nails show its number. After a wrong one all go dark again, and the player starts over from memory.</summary>
sealed class PassWordMemoryGame(RoomPart part) : PuzzleGame<int, int>(part)
{
    const double LightSeconds = .2, UndoSeconds = .16;

    ClickButton[] numberClickButton; SceneObject[] xuanzhongSprite, rowLights, rowNext;      // the horseshoes, the lights behind them, the row to fill, and the marks for its next place
    SceneObject[][] nails;                                                                  // for each horseshoe: one nail, two, … eight
    Anim aniNo, aniYes;                                                                     // the horse shakes its head, or nods

    int[] answerPassword;

    protected override void Init()
    {
        answerPassword = [.. Enumerable.Range(0, numberClickButton.Length)];
        GameRun.instance.Random.Shuffle(answerPassword);
        Rules = new Order(answerPassword);
        numberClickButton.WhenPressed(Act);
        WinAfter = 1.2;
    }

    protected override Gesture GestureOf(int shoe) => numberClickButton[shoe];

    protected override void Sound(int shoe)
    {
        PlayNewSound("kdb_38_gameclick");
        PlayNewSound($"shoe.rings{shoe}");
    }

    protected override void Draw(int right)
    {
        foreach (var (place, shoe) in answerPassword.Index())
        {
            bool isRight = place < right;
            xuanzhongSprite[shoe].Active = rowLights[place].Active = isRight;
            rowNext[place].Active = place == right;
            foreach (var (number, some) in nails[shoe].Index()) some.Active = isRight && number == place;
        }
    }

    protected override void Show(int before, int shoe, int after, Action end)
    {
        bool isRight = after > before;
        xuanzhongSprite[shoe].Active = true;
        After(LightSeconds, () =>
        {
            (isRight ? aniYes : aniNo).Flash();
            if (isRight)
            {
                Draw(after);
                end();
                return;
            }
            PlayNewSound("horse.snorts");
            Empty(before, end);
        });
    }

    /// <summary>Takes the horseshoes out of the row one by one, the last one first.</summary>
    void Empty(int left, Action end)
    {
        Draw(left);
        if (left == 0) end();
        else After(UndoSeconds, () =>
        {
            PlayNewSound("iron.knock");
            Empty(left - 1, end);
        });
    }

    /// <summary>The state is the number of right horseshoes in the row.</summary>
    public sealed class Order(int[] answer) : Rules<int, int>
    {
        public override int Start => 0;
        public override IEnumerable<int> Moves(int right) => Solved(right) ? [] : Enumerable.Range(0, answer.Length);
        public override int Apply(int right, int shoe) => answer[right] == shoe ? right + 1 : 0;
        public override bool Solved(int right) => right == answer.Length;
    }
}
