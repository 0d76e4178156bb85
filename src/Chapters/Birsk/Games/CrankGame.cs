/// <summary>A crank on a 3D object, which the player winds a given number of times. It follows the finger, and a tap turns it on.</summary>
class CrankGame(RoomPart part, int turns, string sound) : TurnedGame(part, new Settings([0], [turns * Round + 1], goal: [turns * Round]))
{
    const int Round = 12;
    const int Tap = 8;      // not a whole turn, after which the crank would look as if nothing had happened

    ClickButton crank;

    protected override void Init()
    {
        HasWinSound = false;        // whatever the crank opens makes its own sound
        var grip = Let(crank, turns * Round + 1, tick => new(lean: tick * 360 / Round), sound);
        grip.Stride = Tap;
        grip.Moved += tick => Wind(tick / (turns * Round));
    }

    /// <summary>Moves the things that the crank drives.</summary>
    /// <param name="done">From 0 to 1.</param>
    protected virtual void Wind(float done) { }
}
