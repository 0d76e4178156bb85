/// <summary>A row of hair bows. A tap turns a bow by a quarter. The arrows on the knots show the direction, which alternates along the row.
/// Ribbons that meet must look the same.</summary>
sealed class TurnButflyGame(RoomPart part) : PuzzleGame<Numbers, int>(part, new Counters(new int[6], goal: new int[6], steps: 4))
{
    const double TurnSeconds = .8;

    ClickButton[] btnArr; SceneObject[] itemArr;

    protected override void Init()
    {
        Deal();
        LetTurn(btnArr, Act, bow => SideOf(bow));
    }

    protected override Gesture GestureOf(int bow) => btnArr[bow];

    protected override void Sound(int bow) => PlayNewSound("cloth");

    static int SideOf(int bow) => bow % 2 == 0 ? 90 : -90;

    protected override void Draw(Numbers state)
    {
        foreach (var (i, bow) in itemArr.Index()) bow.Rotation = SideOf(i) * state[i];
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        var (bow, way) = Counters.Read(move);
        itemArr[bow].TurnBy(SideOf(bow) * way, TurnSeconds).Then(() =>
        {
            Draw(after);
            end();
        });
    }
}
