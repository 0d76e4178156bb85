using System.Numerics;

/// <summary>
/// A sheet of ice in 23 pieces, each with a bit of a ribbon.
/// The player swaps two at a time, until the ribbon runs from the stone through all pieces to the groove, as in the photograph. Then it shines.
/// If it reaches the groove without crossing all pieces, those left out tremble.
/// </summary>
sealed class MakeToLineGame(RoomPart part) : SwappingGame(part, new Slots(pieces: 23, kinds))
{
    const int Exchanges = 18;           // random swaps before the player begins
    const double TrembleSeconds = 1.2;

    static readonly int[] goal = [.. Enumerable.Range(0, 23)];                                // in the order of the ribbon
    static readonly int[] kinds = [.. goal.Select(piece => piece == 13 ? 7 : piece)];     // pieces 7 and 13 are drawn alike

    // Where the ribbon enters the ice, crosses from place to place and leaves: its distance from the middle of each edge.
    static readonly int[] beside = [30, 30, 34, 0, -30, -34, 34, -30, 34, -30, -34, 30, 0, -30, 34, 0, 0, 0, 0, 30, 0, 30, 34, 30];

    ClickButton[] itemArr; SceneObject[] lights;
    Vector2[] places, joints;

    protected override void Init()
    {
        HasWinSound = false;        // the magic makes its own sound
        places = [.. itemArr.Select(piece => Vector2.Round(piece.Home))];
        var column = places[1] - places[0];
        Vector2[] way = [places[0] - column, .. places, places[^1] + column];
        joints = [.. beside.Select((far, i) => (way[i] + way[i + 1]) / 2 + (way[i].Y == way[i + 1].Y ? new Vector2(0, far) : new(far, 0)))];
        Deal(Mixed);
        Swap(itemArr, "ice.slide", seconds: .4);
    }

    static Numbers Mixed()
    {
        int[] places = [.. goal];
        for (int i = 0; i < Exchanges; i++)
        {
            int one = QVTool.Random.Range(0, goal.Length), other = QVTool.Random.Range(0, goal.Length);
            (places[one], places[other]) = (places[other], places[one]);
        }
        return new(places);
    }

    protected override void Look(Numbers state)
    {
        foreach (var light in lights) light.Visible = IsComplete && Rules.Solved(state);
    }

    protected override void Show(Numbers before, (int One, int Other) move, Numbers after, Action end) => base.Show(before, move, after, () =>
    {
        end();
        if (!Rules.Solved(after) && Passed(after) is { Count: > 0 } passed) Tremble([.. goal.Except(passed)]);
    });

    /// <summary>Lets pieces tremble long enough for the player to see them all.</summary>
    void Tremble(List<int> pieces)
    {
        const int Times = 6, Degrees = 5;
        PlayNewSound("ui.wrong");
        Tween.Start(this, TrembleSeconds, () => t =>
        {
            foreach (int piece in pieces) itemArr[piece].Rotation = Degrees * MathF.Sin(t * Times * MathF.Tau) * (1 - t);
        }).Ease(Ease.Linear);
    }

    /// <summary>The pieces that the ribbon crosses from the stone to the groove, or none if it breaks off.</summary>
    List<int> Passed(Numbers state)
    {
        var passed = new List<int>();
        for (var end = joints[0]; end != joints[^1];)
        {
            bool Joins(int piece, int joint) => !passed.Contains(piece) && End(state, piece, joint) == end;
            int next = Array.FindIndex(goal, piece => Joins(piece, 0) || Joins(piece, 1));
            if (next < 0) return [];
            end = End(state, next, Joins(next, 0) ? 1 : 0);
            passed.Add(next);
        }
        return passed;
    }

    /// <summary>Where one end of a piece's ribbon is now.</summary>
    Vector2 End(Numbers state, int piece, int joint) => joints[piece + joint] - places[piece] + places[state[piece]];
}
