/// <summary>The mole's game. Six stones a side walk round the board and back; who passes others sends them into a burrow, and who passes a burrow frees his friends there and puts the others to sleep.</summary>
/// <remarks>A side has lost when its large stone sleeps, or when none of its stones is free. The mole moves any stone, and spares the large one at first.</remarks>
sealed class LiuBo
{
    public const int Team = 6, Sticks = 6, Centre = 16, Burrows = 4;
    const int Large = Team - 1, Off = -1, RoomInBurrow = 2, SparesLarge = 10;

    static readonly int[] molesWay = [6, 7, 8, 9, 10, 11, 0, 1, 2, 3, 4, 5, 14, 15, 12, 13, Centre];
    static readonly int[] gates = [1, 4, 7, 10];                    // the field before each burrow's door

    public sealed class Stone(bool isMine, int number)
    {
        public bool IsMine => isMine;
        public int Number => number;
        public bool IsLarge => number == Large;
        public int At { get; set; } = Off;                          // how far on the way of its side
        public int Ahead { get; set; } = 1;                         // -1 on its way back
        public int Burrow { get; set; } = Off;
        public bool Sleeps { get; set; }
        public bool IsFree => Burrow == Off && !Sleeps;
        public int Field => At == Off || isMine ? At : molesWay[At];

        public void GoHome() => (At, Ahead, Burrow) = (Off, 1, Off);
        public Stone Copy() => (Stone)MemberwiseClone();
    }

    /// <summary>A stone is caught, and its captor says where it goes.</summary>
    public sealed class Catch(Stone stone, int[] open)
    {
        public Stone Stone => stone;
        public int[] Open => open;
        public int Burrow { get; set; } = Off;
    }

    readonly List<Stone>[] burrows = [.. Enumerable.Range(0, Burrows).Select(_ => new List<Stone>())];
    int molesThrows;

    public Stone[] Mine { get; private init; } = Stones(true);
    public Stone[] Moles { get; private init; } = Stones(false);

    public IEnumerable<Stone> All => Mine.Concat(Moles);

    static Stone[] Stones(bool isMine) => [.. Enumerable.Range(0, Team).Select(number => new Stone(isMine, number))];

    public static bool IsAlive(Stone[] side) => !side[Large].Sleeps && side.Any(stone => stone.IsFree);

    /// <summary>Who lies on a field, from below: a large stone lies under the others.</summary>
    public IEnumerable<Stone> On(int field) => All.Where(stone => stone.IsFree && stone.At != Off && stone.Field == field).OrderByDescending(stone => stone.IsLarge);

    public IReadOnlyList<Stone> In(int burrow) => burrows[burrow];

    public static int Throw() => QVTool.Random.Range(0, Sticks + 1);

    /// <summary>The fields that a stone comes by. At both ends of its way it stops and turns.</summary>
    public static IEnumerable<int> Way(Stone stone, int steps) =>
        Enumerable.Range(1, steps).Select(step => stone.At + step * stone.Ahead).Where(at => at is >= 0 and <= Centre);

    /// <summary>A stone goes so far. Returns after each thing that is to be seen; a <see cref="Catch"/> wants to know the burrow.</summary>
    public IEnumerable<Catch?> Walk(Stone stone, int steps)
    {
        foreach (int at in Way(stone, steps).ToList())
        {
            int from = stone.Field;
            stone.At = at;
            yield return null;
            if (Array.IndexOf(gates, Math.Min(from, stone.Field)) is var gate and >= 0 && burrows[gate].Count > 0)
            {
                foreach (var guest in burrows[gate])
                {
                    guest.GoHome();
                    guest.Sleeps = guest.IsMine != stone.IsMine;
                }
                burrows[gate].Clear();
                yield return null;
            }
            if (at is 0 or Centre) stone.Ahead = at == 0 ? 1 : -1;
            foreach (var caught in Meet(stone))
            {
                var one = new Catch(caught, Open);
                yield return one;
                Send(caught, one.Burrow);
                yield return null;
            }
            if (!stone.IsFree) yield break;
        }
    }

    /// <summary>Whom this costs its freedom. One catches one, though a large stone trips over a small one; two hold fast whoever runs into them.</summary>
    List<Stone> Meet(Stone stone)
    {
        var others = stone.Field == Centre ? [] : On(stone.Field).Where(other => other.IsMine != stone.IsMine).ToList();
        if (others.Count == 0) return [];
        var caught = others.Find(other => stone.IsLarge ? other.IsLarge : others.Count == 1 || !other.IsLarge);
        bool isHeld = others.Count > 1 || stone.IsLarge && caught == null;
        return [.. caught == null ? (Stone[])[] : [caught], .. isHeld ? (Stone[])[stone] : []];
    }

    /// <summary>When all are full, any will do: its oldest guest is let go.</summary>
    int[] Open => Enumerable.Range(0, Burrows).Where(burrow => burrows[burrow].Count < RoomInBurrow).ToArray() is { Length: > 0 } free ? free : [.. Enumerable.Range(0, Burrows)];

    void Send(Stone stone, int burrow)
    {
        if (burrows[burrow].Count == RoomInBurrow)
        {
            burrows[burrow][0].GoHome();
            burrows[burrow].RemoveAt(0);
        }
        stone.GoHome();
        stone.Burrow = burrow;
        burrows[burrow].Add(stone);
    }

    /// <summary>Asked for at each throw of the mole, for these are counted, those of nothing, too.</summary>
    public Stone MolesChoice()
    {
        var free = Array.FindAll(Moles, stone => stone.IsFree);
        var small = Array.FindAll(free, stone => !stone.IsLarge);
        return Any(++molesThrows <= SparesLarge && small.Length > 0 ? small : free);
    }

    public static T Any<T>(T[] some) => some[QVTool.Random.Range(0, some.Length)];

    /// <summary>The stone that a good player moves.</summary>
    public Stone Best(int steps) => Mine.Where(stone => stone.IsFree && Way(stone, steps).Any()).MaxBy(stone =>
    {
        var ahead = Copy();
        foreach (var one in ahead.Walk(ahead.Mine[stone.Number], steps)) one?.Burrow = one.Open[0];
        return ahead.Moles.Sum(Lost) - ahead.Mine.Sum(Lost) + (stone.IsLarge ? 0 : 1);
    })!;

    static int Lost(Stone stone) => (stone.Sleeps ? 4 : stone.IsFree ? 0 : 2) * (stone.IsLarge ? 10 : 1);

    LiuBo Copy()
    {
        var copy = new LiuBo { Mine = [.. Mine.Select(stone => stone.Copy())], Moles = [.. Moles.Select(stone => stone.Copy())] };
        for (int i = 0; i < Burrows; i++) copy.burrows[i].AddRange(burrows[i].Select(guest => (guest.IsMine ? copy.Mine : copy.Moles)[guest.Number]));
        return copy;
    }
}
