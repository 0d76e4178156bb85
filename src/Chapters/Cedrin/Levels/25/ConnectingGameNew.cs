/// <summary>One cord is wound round all pegs: it runs once through each groove, and is unwound by the peg before.</summary>
/// <param name="from">For each groove its one end.</param>
/// <param name="to">For each groove its other end.</param>
sealed class ConnectingGameNew(RoomPart part, int[] from, int[] to) : StrokeGame(part, new WoundCord(from, to))
{
    ClickButton[] button;           // the pegs
    SceneObject[] wound;            // for each groove the cord in it
    SceneObject end;                // the loose end of the cord: there it goes on
    Line thread;                    // from there to the finger

    protected override void Init()
    {
        Pace = .25;
        Solution = [0, 1, 4, 2, 0, 3, 2, 5, 7, 3, 6, 10, 7, 9, 4, 8, 11, 9, 10, 11, 12, 8];
        Trace(button, wound, "wood.tap");
        thread.Points = [];
        foreach (var peg in button)
        {
            peg.onDrag += finger => thread.Points = IsOpen && Now.Point >= 0 ? [thread.FromScreen(button[Now.Point].Middle), thread.FromScreen(finger.Position)] : [];
            peg.onDown += () => peg.WhenLetGo(() => thread.Points = []);
        }
    }

    protected override void Begin()
    {
        base.Begin();
        ShowWhereItGoesOn();
    }

    protected override void Look(Strokes.Pen cord)
    {
        end.Active = cord.Point >= 0 && !Rules.Solved(cord);
        if (end.Active) end.Position = button[cord.Point].Position;
    }

    protected override void Refuse(int peg)
    {
        PlayNewSound("ui.no");
        ShowWhereItGoesOn();
    }

    protected override void ShowStuck(Strokes.Pen cord) => Refuse(cord.Point);

    void ShowWhereItGoesOn()
    {
        foreach (int peg in Now.Point >= 0 ? [Now.Point] : Rules.Moves(Now)) button[peg].Shake();
    }
}

/// <summary>The cord begins at a ring: only there does an odd number of grooves meet.</summary>
sealed class WoundCord(int[] from, int[] to) : Strokes([.. from.Zip(to, (one, other) => new[] { one, other })])
{
    public override IEnumerable<int> Moves(Pen cord) => base.Moves(cord).Where(peg => cord.Point >= 0 || IsRing(peg));

    bool IsRing(int peg) => (from.Count(end => end == peg) + to.Count(end => end == peg)) % 2 == 1;
}
