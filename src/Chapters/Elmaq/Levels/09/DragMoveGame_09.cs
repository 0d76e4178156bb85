using System.Numerics;

/// <summary>Badges with pieces of track. The player puts them into the hollows of a railway, or parks them on ponds.
/// The game is won when each hollow has the right piece.</summary>
/// <param name="kinds">The piece of track on each badge. The hollow of the same number needs the same piece.</param>
/// <param name="slots">The number of hollows and ponds together.</param>
sealed class DragMoveGame_09(RoomPart part, int[] kinds, int slots) : PlacingGame(part, new Road(kinds, slots))
{
    const float Reach = 46;

    ClickButton[] cubeBtn;
    SceneObject[] mapTrans;             // the hollows, then the ponds, then other points on the train's way
    SceneObject target;                 // shows where a badge would land if the player let go of it now
    ClickButton places;                 // below all badges; a tap here sends the badge that was tapped before

    protected override void Init()
    {
        (Solution, Pace, HasWinSound) = ([.. kinds.Select((_, i) => (i, i))], .35, false);      // the train drives off instead
        Carry(cubeBtn, "kdb_09_fanghuizhang", places);
    }

    protected override Vector2 PositionOf(int slot) => mapTrans[slot].Position;

    /// <summary>The free place under a carried badge.</summary>
    protected override int PlaceUnder(int badge)
    {
        int slot = Array.FindIndex(mapTrans[..slots], slot => Vector2.Distance(slot.Position, cubeBtn[badge].Position) < Reach);
        int there = Now.IndexOf(slot);
        return there < 0 || there == badge ? slot : Tray;
    }

    protected override void Over(int badge) => Point(PlaceUnder(badge));
    protected override void Look(Numbers state) => Point(Tray);

    void Point(int slot)
    {
        target.Visible = slot != Tray;
        if (slot != Tray) target.Position = mapTrans[slot].Position;
    }

    sealed class Road(int[] kinds, int slots) : Rules<Numbers, (int Badge, int Slot)>
    {
        public override Numbers Start { get; } = new([.. kinds.Select(_ => Tray)]);

        public override IEnumerable<(int Badge, int Slot)> Moves(Numbers state) =>
            from badge in Enumerable.Range(0, kinds.Length)
            from slot in Enumerable.Range(Tray, slots + 1)
            where slot == Tray || state.IndexOf(slot) < 0
            select (badge, slot);

        public override Numbers Apply(Numbers state, (int Badge, int Slot) move) => state.With((move.Badge, move.Slot));

        public override bool Solved(Numbers state) => Enumerable.Range(0, kinds.Length).All(hollow => HasRightBadge(state, hollow));

        bool HasRightBadge(Numbers state, int hollow) => state.IndexOf(hollow) is >= 0 and var badge && kinds[badge] == kinds[hollow];
    }
}
