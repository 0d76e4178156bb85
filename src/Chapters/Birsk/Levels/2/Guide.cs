/// <summary>Leads a new player by the hand from the jar of brushes to the peep-box, where the crank belongs.</summary>
sealed class Guide(Birsk_2 room) : FirstGuide(room)
{
    public void InRoom()
    {
        if (!Leads) return;
        if (HasBegun) Point();
        else Ask(() => Say(2, Point));
    }

    /// <param name="isEmpty">The crank was taken.</param>
    public void AtShelf(bool isEmpty)
    {
        if (Leads && !Say(isEmpty ? 4 : 3, Point)) Point();
    }

    public void AtBox()
    {
        if (Leads) Point();
    }

    public void AtHole()
    {
        if (!Leads) return;
        Inventory.instance.setOnlyItem(Birsk_2.Crank);
        if (!Say(5, Point)) Point();
    }

    /// <summary>The crank is in its place.</summary>
    public void AtCrank()
    {
        if (Leads) Say(6, End);
    }

    protected override void End()
    {
        Game.onHint(); // the last one that is free
        Decline(); // nothing else needs to be explained
    }
}
