using System.Numerics;
using SkiaSharp;

/// <summary>Badges with pieces of track go into the hollows of a road, or on ponds that only park them. It is won when each hollow has its piece.</summary>
sealed class DragMoveGame_09 : PuzzleGame<Numbers, (int Badge, int Slot)>
{
    const int Tray = -1;
    const float Reach = 46;
    const double LandSeconds = .3;
    static readonly SKRect board = new(40, 40, 1240, 680);

    readonly ClickButton[] badges;
    readonly SceneObject[] slots;
    readonly SceneObject target;

    /// <param name="kinds">The piece of track on each badge, and that which the hollow of the same number needs.</param>
    /// <param name="slots">The hollows, then the ponds.</param>
    /// <param name="target">Shows which of them takes a badge that is let go now.</param>
    public DragMoveGame_09(RoomPart part, ClickButton[] badges, int[] kinds, SceneObject[] slots, SceneObject target) : base(part, new Road(kinds, slots.Length))
    {
        (this.badges, this.slots, this.target) = (badges, slots, target);
        (Solution, Pace) = ([.. kinds.Select((_, i) => (i, i))], .35);
        for (int i = 0; i < badges.Length; i++)
        {
            int badge = i;
            badges[i].Carry(() => IsOn, board, drop: () => Act((badge, SlotUnder(badge))), over: () => Point(SlotUnder(badge)));
        }
        Point(Tray);
    }

    /// <summary>Badges that lie wrong go home first.</summary>
    public override IEnumerable<Gesture> Way => Moves.Where(move => Now[move.Badge] != Tray && Now[move.Badge] != move.Slot).Select(move => move with { Slot = Tray })
        .Concat(Moves.Where(move => Now[move.Badge] != move.Slot)).Select(GestureOf);

    protected override Gesture GestureOf((int Badge, int Slot) move) => new(badges[move.Badge], [Part.Panel.ToScreen(PlaceOf(move))]);

    protected override void Sound((int Badge, int Slot) move) { } // it is heard when it lies

    protected override void Draw(Numbers state)
    {
        Point(Tray);
        for (int i = 0; i < badges.Length; i++)
        {
            Run.Current.Clock.StopTweens(badges[i]);
            (badges[i].Position, badges[i].Scale) = (PlaceOf((i, state[i])), Vector2.One);
            badges[i].Raise(false);
        }
    }

    // The next badge can be taken while this one still glides.
    protected override void Show(Numbers before, (int Badge, int Slot) move, Numbers after, Action end)
    {
        Point(Tray);
        badges[move.Badge].Land(PlaceOf(move), LandSeconds, "kdb_09_fanghuizhang");
        end();
    }

    protected override void DrawSolved()
    {
        if (!Rules.Solved(Now)) base.DrawSolved(); // else all lie right, or are about to
    }

    Vector2 PlaceOf((int Badge, int Slot) move) => move.Slot == Tray ? badges[move.Badge].Home : slots[move.Slot].Position;

    /// <summary>The free place that a carried badge is over.</summary>
    int SlotUnder(int badge) => Array.FindIndex(slots, slot => Vector2.Distance(slot.Position, badges[badge].Position) < Reach) is var slot
        && Now.IndexOf(slot) is var there && (there < 0 || there == badge) ? slot : Tray;

    void Point(int slot)
    {
        target.Active = slot != Tray;
        if (slot != Tray) target.Position = slots[slot].Position;
    }

    sealed class Road(int[] kinds, int slots) : IRules<Numbers, (int Badge, int Slot)>
    {
        public Numbers Start { get; } = new([.. kinds.Select(_ => Tray)]);

        public IEnumerable<(int Badge, int Slot)> Moves(Numbers state) =>
            from badge in Enumerable.Range(0, kinds.Length)
            from slot in Enumerable.Range(Tray, slots + 1)
            where slot == Tray || state.IndexOf(slot) < 0
            select (badge, slot);

        public Numbers Apply(Numbers state, (int Badge, int Slot) move) => state.With((move.Badge, move.Slot));

        public bool Solved(Numbers state) => kinds.Where((kind, slot) => state.IndexOf(slot) is >= 0 and var badge && kinds[badge] == kind).Count() == kinds.Length;
    }
}
