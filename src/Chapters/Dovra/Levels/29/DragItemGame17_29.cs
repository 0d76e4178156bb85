using System.Numerics;
using Engine;

/// <summary>Seed bags on rails before columns with a picture each. The finger pulls them sideways; none passes another.</summary>
/// <param name="columns">The picture of each column.</param>
/// <param name="bags">Their pictures as digits: 151 covers three columns. Three of them hang on each rail.</param>
/// <param name="places">The first column of each bag at the beginning.</param>
/// <param name="winPosIndex">The same, when all is right.</param>
sealed class DragItemGame17_29(RoomPart part, int[] columns, int[] bags, int[] places, int[] winPosIndex)
    : PuzzleGame<Numbers, (int Bag, int Column)>(part, new SeedRails(columns, bags, places, winPosIndex))
{
    const float ColumnWidth = 92;
    const double GlideSeconds = .2;
    const string Slides = "yek29_HuaDong";

    ClickButton[] dragItems; SceneObject[] goLightS, goClickLights;     // the bags; the lamps over the columns; the frame of a bag in hand, for each width

    int gliding = -1;       // the bag that is on its way to a column; the others can already be pulled

    SeedRails Rails => (SeedRails)Rules;

    protected override void Init()
    {
        foreach (var (bag, button) in dragItems.Index())
        {
            button.clickSnd = "none";
            var frame = goClickLights[Rails.WidthOf(bag) - 1];
            bool isHeld = false;
            float grip = 0, heardAt = 0;
            button.onDown += () =>
            {
                if (!IsOn || gliding == bag) return;
                button.StopTweens();
                var (first, last) = Rails.RoomFor(Now, bag);
                if (first == last)
                {
                    PlayNewSound("ui.no");
                    button.Shake();
                    return;
                }
                (isHeld, grip, heardAt) = (true, button.Position.X - button.FingerPlace.X, button.Position.X);
                (frame.Active, frame.Position) = (true, button.Position);
                PlayNewSound(Slides);
                button.WhenLetGo(() =>
                {
                    (isHeld, frame.Active) = (false, false);
                    int column = (int)MathF.Round(Now[bag] + (button.Position.X - PlaceOf(bag, Now[bag]).X) / ColumnWidth);
                    if (column != Now[bag]) Act((bag, column));
                    else button.MoveTo(PlaceOf(bag, column), GlideSeconds);
                });
            };
            button.onDrag += _ =>
            {
                if (!isHeld || !IsOn) return;
                var (first, last) = Rails.RoomFor(Now, bag);
                float x = Math.Clamp(button.FingerPlace.X + grip, PlaceOf(bag, first).X, PlaceOf(bag, last).X);
                button.Position = frame.Position = new(x, button.Position.Y);
                if (MathF.Abs(x - heardAt) <= ColumnWidth) return;
                heardAt = x;
                PlayNewSound(Slides);
            };
        }
    }

    /// <summary>They are drawn where they hang at the beginning.</summary>
    Vector2 PlaceOf(int bag, int column) => dragItems[bag].Home + new Vector2((column - places[bag]) * ColumnWidth, 0);

    protected override Gesture GestureOf((int Bag, int Column) move) => Gesture.To(dragItems[move.Bag], PlaceOf(move.Bag, move.Column));

    protected override void Sound((int Bag, int Column) move) { } // heard while it slides

    protected override void Draw(Numbers state)
    {
        foreach (var (bag, button) in dragItems.Index())
        {
            button.StopTweens();
            button.Position = PlaceOf(bag, state[bag]);
        }
        Look(state);
    }

    protected override void Look(Numbers state)
    {
        foreach (var (column, lamp) in goLightS.Index()) lamp.Active = Rails.IsLit(state, column);
    }

    protected override void Show(Numbers before, (int Bag, int Column) move, Numbers after, Action end)
    {
        gliding = move.Bag;
        dragItems[move.Bag].MoveTo(PlaceOf(move.Bag, move.Column), GlideSeconds).Then(() =>
        {
            gliding = -1;
            Look(after);
            if (Enumerable.Range(0, columns.Length).Any(column => Rails.IsLit(after, column) && !Rails.IsLit(before, column))) PlayNewSound("lamp.on");
            end();
        });
    }
}

/// <summary>What hangs on rails before columns. The board is the first column of each bag.</summary>
sealed class SeedRails(int[] columns, int[] bags, int[] places, int[] goal) : IRules<Numbers, (int Bag, int Column)>
{
    const int PerRail = 3;

    readonly string[] pictures = [.. bags.Select(bag => $"{bag}")];

    public Numbers Start { get; } = new([.. places]);

    public int WidthOf(int bag) => pictures[bag].Length;

    /// <summary>The first and the last column that a bag can be pulled to.</summary>
    public (int First, int Last) RoomFor(Numbers state, int bag) =>
        (bag % PerRail == 0 ? 0 : state[bag - 1] + WidthOf(bag - 1), (bag % PerRail == PerRail - 1 ? columns.Length : state[bag + 1]) - WidthOf(bag));

    public IEnumerable<(int Bag, int Column)> Moves(Numbers state)
    {
        for (int bag = 0; bag < bags.Length; bag++)
        {
            var (first, last) = RoomFor(state, bag);
            for (int column = first; column <= last; column++)
                if (column != state[bag]) yield return (bag, column);
        }
    }

    public Numbers Apply(Numbers state, (int Bag, int Column) move) => state.With((move.Bag, move.Column));

    /// <summary>A bag hangs there, and all that do show the column's own picture.</summary>
    public bool IsLit(Numbers state, int column)
    {
        char[] seen = [.. pictures.Index().Where(bag => column >= state[bag.Index] && column < state[bag.Index] + bag.Item.Length).Select(bag => bag.Item[column - state[bag.Index]])];
        return seen.Length > 0 && seen.All(picture => picture - '0' == columns[column]);
    }

    public bool Solved(Numbers state) => Enumerable.Range(0, columns.Length).All(column => IsLit(state, column));

    /// <summary>As they cannot pass each other, one of them can always go straight to its place.</summary>
    public List<(int Bag, int Column)>? Way(Numbers from)
    {
        var way = new List<(int Bag, int Column)>();
        while (Moves(from).Where(move => move.Column == goal[move.Bag]).Take(1).ToArray() is [var next])
        {
            way.Add(next);
            from = Apply(from, next);
        }
        return way;
    }
}
