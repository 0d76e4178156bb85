using static Birsk_28_3_0;

/// <summary>Eight pebbles in two rows. A knob turns the four round it; each belongs on its own sign.</summary>
sealed class PebbleGame(RoomPart part) : TurningGame(part, new Turntables(pebblesAtFirst, goal: [0, 1, 2, 3, 4, 5, 6, 7], tables: [[0, 1, 5, 4], [1, 2, 6, 5], [2, 3, 7, 6]], kinds: signs))
{
    ClickButton[] knobs; SceneObject[] pebbles, hollows, shines;

    protected override void Init() => Turn(knobs, pebbles, hollows.Select(hollow => hollow.Position), "pebbles");

    /// <summary>A hollow shines while a pebble with its sign lies in it.</summary>
    protected override void Look(Numbers state)
    {
        foreach (var (pebble, place) in state.Index()) shines[place].Active = signs[pebble] == signs[place];
        Shining(shines.Count(shine => shine.Active), "ui.right");
    }
}
