using System.Numerics;

/// <summary>Three picture cubes in a groove with a turntable. Each must reach its place and be upright there.</summary>
sealed class DoDragPassWordMate(RoomPart part, int[] goal) : PuzzleGame<Numbers, (int Cube, Side Side)>(part, new CubeTrack(start: [2, 1, 0], goal))
{
    const double Seconds = .5;
    static readonly int[] sites = [9, 6, 3, 0, 1, 2, 8];        // cells of a board of three by four: up the groove, then to the right

    ClickButton[] clickBtns;    // the cubes
    ClickButton yuanBtn;        // the turntable
    GameBoard cells;

    CubeTrack Track => (CubeTrack)Rules;

    protected override void Init()
    {
        cells = new(clickBtns[0], columns: 3, rows: 4);
        yuanBtn.clickSnd = "none";
        yuanBtn.onDown += () => Act((CubeTrack.Turn, default));
        foreach (var (i, cube) in clickBtns.Index())
        {
            cube.clickSnd = "none";
            cube.PullAlong(cells.CellSize, () => IsOpen, side => Rules.Moves(Now).Contains((i, side)), side => Act((i, side)), tap: () =>
            {
                if (Now[i] == CubeTrack.Table) Act((CubeTrack.Turn, default));
                else if (Rules.Moves(Now).Where(move => move.Cube == i).ToList() is [var only]) Act(only);
            });
        }
    }

    protected override Gesture GestureOf((int Cube, Side Side) move) =>
        move.Cube == CubeTrack.Turn ? yuanBtn : clickBtns[move.Cube].Pull(move.Side, cells.CellSize);

    protected override void Sound((int Cube, Side Side) move) => PlayNewSound(move.Cube == CubeTrack.Turn ? "kdb_03_xuanzhuan" : "wood.slide");

    Vector2 PlaceOf(int site) => cells[sites[site]];

    protected override void Draw(Numbers state)
    {
        yuanBtn.Rotation = 90 * Track.TableOf(state);
        foreach (var (i, cube) in clickBtns.Index()) (cube.Position, cube.Rotation) = (PlaceOf(state[i]), 90 * Track.TurnsOf(state, i));
    }

    protected override void Show(Numbers before, (int Cube, Side Side) move, Numbers after, Action end)
    {
        if (move.Cube != CubeTrack.Turn)
        {
            clickBtns[move.Cube].MoveTo(PlaceOf(after[move.Cube]), Seconds).Then(end);
            return;
        }
        int quarter = 90 * (Track.TableOf(after) - Track.TableOf(before));
        foreach (var (i, cube) in clickBtns.Index()) if (after[i] == CubeTrack.Table) cube.TurnBy(quarter, Seconds);
        yuanBtn.TurnBy(quarter, Seconds).Then(() =>
        {
            Draw(after);
            end();
        });
    }
}
