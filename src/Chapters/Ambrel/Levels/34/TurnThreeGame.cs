using System.Numerics;

/// <summary>Three discs in a row with four quarters each; neighbours share one. A press turns a disc with all its quarters.
/// The middle disc must show the cow, the others are hay.</summary>
sealed class TurnThreeGame(RoomPart part) : TurningGame(part, new Turntables(
    start: [3, 8, 1, 4, 7, 2, 0, 9, 6, 5], goal: [0, 1, 2, 3, 4, 5, 6, 7, 8, 9],
    tables: [[0, 1, 2, 3], [4, 5, 6, 1], [7, 8, 9, 5]], kinds: [0, 1, 0, 0, 4, 5, 6, 0, 0, 0]))
{
    const double TurnSeconds = .8;
    const int Missing = 4;      // until the player finds this quarter, its gap moves like the other quarters

    // How a quarter is rotated in each place. It turns with its disc: one that points inwards in the middle disc points outwards in the others.
    static readonly int[] turns = [3, 0, 1, 2, 1, 2, 3, 3, 0, 1];

    ClickButton[] discs; SceneObject[] pieces; SceneObject gap; ClickButton placeBtn;

    protected override void Init()
    {
        Turn(discs, pieces, pieces.Select(piece => piece.Home), "wood.turn");
        foreach (var disc in discs) disc.Raise();       // the disc's hub stays above the quarters that turn round it
        placeBtn.Raise();
    }

    protected override void Draw(Numbers state)
    {
        foreach (var (i, piece) in pieces.Index())
        {
            (piece.Position, piece.Rotation) = (pieces[state[i]].Home, TurnOf(i, state[i]));
            piece.Raise(false);
        }
        FollowGap();
    }

    void FollowGap()
    {
        foreach (var mark in (SceneObject[])[gap, placeBtn]) (mark.Position, mark.Rotation) = (pieces[Missing].Position, pieces[Missing].Rotation);
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        int disc = Turntables.TableOf(move);
        var middle = discs[disc].Position;
        int[] moved = [.. Enumerable.Range(0, pieces.Length).Where(i => before[i] != after[i])];
        foreach (int i in moved) pieces[i].Raise();
        Tween.Start(discs[disc], TurnSeconds, () => t =>
        {
            foreach (int i in moved)
            {
                pieces[i].Position = pieces[before[i]].Home.Turned(DegreesOf(move) * t, middle);
                pieces[i].Rotation = TurnOf(i, before[i]) + DegreesOf(move) * t;
            }
            FollowGap();
        }).Then(() =>
        {
            Draw(after);
            end();
        });
    }

    static float TurnOf(int piece, int place) => (turns[place] - turns[piece] + 4) % 4 * 90;
}
