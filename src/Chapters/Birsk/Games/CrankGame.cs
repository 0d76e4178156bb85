/// <summary>A crank on something that turns in space, to be wound so many times. It follows the finger; a tap turns it once round.</summary>
class CrankGame(RoomPart part, int turns, string sound) : TurnedGame(part, new Settings([0], [turns * Round + 1], goal: [turns * Round]))
{
    const int Round = 12;

    ClickButton crank;

    protected override void Init()
    {
        HasWinSound = false;        // what it opens is heard instead
        var grip = Let(crank, turns * Round + 1, tick => new(lean: tick * 360 / Round), sound);
        grip.Stride = Round;
        grip.Moved += tick => Wind(tick / (turns * Round));
    }

    /// <summary>What goes along with it.</summary>
    /// <param name="done">From 0 to 1.</param>
    protected virtual void Wind(float done) { }
}
