/// <summary>Horseshoes that must be struck in a secret order, a new one each time the level is entered. A right horseshoe keeps shining.
/// After a wrong one all go dark again, and the player starts over from memory.</summary>
sealed class PassWordMemoryGame(RoomPart part) : PuzzleGame<int, int>(part)
{
    const double LightSeconds = .2;

    ClickButton[] numberClickButton;    // the horseshoes
    SceneObject[] xuanzhongSprite;      // the light behind each horseshoe
    SceneObject[] rowLights;            // the row to fill
    SceneObject[] rowNext;              // the marks for the next place of that row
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
            xuanzhongSprite[shoe].Visible = rowLights[place].Visible = place < right;
            rowNext[place].Visible = place == right;
        }
    }

    protected override void Show(int before, int shoe, int after, Action end)
    {
        xuanzhongSprite[shoe].Visible = true;
        After(LightSeconds, () =>
        {
            if (after > before)
            {
                aniYes.Flash();
                Light();
                return;
            }
            aniNo.Flash();
            PlayNewSound("horse.snorts");
            After(LightSeconds, Light);
        });

        void Light()
        {
            Draw(after);
            end();
        }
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
