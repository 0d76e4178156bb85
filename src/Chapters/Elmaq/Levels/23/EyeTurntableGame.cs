using System.Numerics;

/// <summary>Walnuts and marbles on two rings that cross in two places. The pieces at a crossing move with either ring.
/// The game is won when all walnuts are under the lamps.</summary>
/// <param name="kinds">The piece in each place at first. 1 is a walnut.</param>
sealed class EyeTurntableGame(RoomPart part, int[] kinds) : TurningGame(part)
{
    const double StepSeconds = .1, GlowSeconds = .15;
    const int FirstLit = 17, LastLit = 25;

    // The places of the left ring and of the right one, clockwise. Each ring has a button for either direction.
    static readonly int[] left = [.. Enumerable.Range(0, 16)], right = [16, 6, .. Enumerable.Range(FirstLit, 9), 9, 26];
    static readonly int[][] tables = [left, [.. left.Reverse()], right, [.. right.Reverse()]];

    ClickButton[] baseButtons; SceneObject[] pieces, showLights, glows;

    protected override void Init()
    {
        Rules = new Rings(kinds);
        Pace = StepSeconds + .1;
        Solution = [0, 2, 1, 2, 2, 2, 0, 2, 0, 2, 0, 0, 0, 0, 2, 0, 2, 0, 0, 2, 0, 2];
        Turn(baseButtons, pieces, pieces.Select(piece => piece.Home), "wisk_23_xioayx", StepSeconds);
    }

    protected override void Look(Numbers state)
    {
        foreach (var (i, lamp) in showLights.Index()) lamp.Visible = kinds[state.IndexOf(FirstLit + i)] == 1;
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        int button = Turntables.TableOf(move);
        QVMaster.showAndHide2DItem(glows[button], GlowSeconds);
        int[] table = tables[button];
        var middle = table.Aggregate(Vector2.Zero, (sum, place) => sum + pieces[place].Home) / table.Length;
        float turn = DegreesOf(move) * (button % 2 == 0 ? 1 : -1);
        var moved = (from piece in pieces.Index()
            where table.Contains(before[piece.Index])
            select (piece.Item, From: pieces[before[piece.Index]].Home)).ToArray();
        Tween.Start(pieces[0], StepSeconds, () => t =>
        {
            foreach (var (piece, from) in moved) piece.Position = from.Turned(turn * t, middle);
        }).Then(() =>
        {
            Draw(after);
            end();
        });
    }

    sealed class Rings(int[] kinds) : Turntables([.. kinds.Select((_, place) => place)], [], tables, kinds)
    {
        readonly int[] nuts = [.. kinds.Index().Where(piece => piece.Item == 1).Select(piece => piece.Index)];

        public override bool Solved(Numbers state) => nuts.All(nut => state[nut] is >= FirstLit and <= LastLit);
    }
}
