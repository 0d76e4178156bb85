/// <summary>Pots that the player breaks one by one with an item. The lock opens when all are broken.</summary>
sealed class ClayPots(RoomPart part, ClickButton[] pots, int tool) : Lock(part, new int[pots.Length], [.. pots.Select(_ => 1)], clue: null)
{
    /// <summary>The pot that was broken last.</summary>
    public int Last { get; private set; }

    public void Break(int pot)
    {
        (Now[pot], Last) = (1, pot);
        Judge();
    }

    protected override bool HasFanfare => false;

    protected override IEnumerable<Gesture> GesturesFor(int[] answer) =>
        pots.Index().Where(pot => Now[pot.Index] == 0).Select(pot => new Gesture(pot.Item) { With = tool });

    protected override void Draw() { } // each pot breaks in its own clip
}
