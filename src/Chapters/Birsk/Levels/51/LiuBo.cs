/// <summary>The mole's game. Each side has six stones, which walk round the board and back. A stone that passes opponents sends them into a burrow.
/// A stone that passes a burrow frees its friends there and puts the others to sleep.</summary>
/// <remarks>A side loses when its large stone sleeps, or when none of its stones is free.
/// The mole moves any stone, but spares the large one at first.</remarks>
sealed class LiuBo
{
    public const int Team = 6, Sticks = 6, Centre = 16, Burrows = 4;
    const int Large = Team - 1, Off = -1, RoomInBurrow = 2, SparesLarge = 10;

    static readonly int[] molesWay = [6, 7, 8, 9, 10, 11, 0, 1, 2, 3, 4, 5, 14, 15, 12, 13, Centre];
    static readonly int[] gates = [1, 4, 7, 10];                    // the field in front of each burrow's door

    public sealed class Stone(bool isMine, int number)
    {
        public bool IsMine => isMine;
        public int Number => number;
        public bool IsLarge => number == Large;
        public int At { get; set; } = Off;                          // how far the stone is along its side's way
        public int Ahead { get; set; } = 1;                         // -1 on the way back
        public int Burrow { get; set; } = Off;
        public bool Sleeps { get; set; }
        public bool IsFree => Burrow == Off && !Sleeps;
        public int Field => At == Off || isMine ? At : molesWay[At];

        public void GoHome() => (At, Ahead, Burrow) = (Off, 1, Off);
        public Stone Copy() => (Stone)MemberwiseClone();
    }

    /// <summary>A stone has been caught, and its captor chooses a burrow for it.</summary>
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

    /// <summary>The stones on a field, from the bottom up. A large stone lies under the others.</summary>
    public IEnumerable<Stone> On(int field) =>
        All.Where(stone => stone.IsFree && stone.At != Off && stone.Field == field).OrderByDescending(stone => stone.IsLarge);

    public IReadOnlyList<Stone> In(int burrow) => burrows[burrow];

    public static int Throw() => QVTool.Random.Range(0, Sticks + 1);

    /// <summary>The fields that a stone passes. At both ends of its way it stops and turns.</summary>
    public static IEnumerable<int> Way(Stone stone, int steps) =>
        Enumerable.Range(1, steps).Select(step => stone.At + step * stone.Ahead).Where(at => at is >= 0 and <= Centre);

    /// <summary>Moves a stone by some steps. Returns after each visible change. After a <see cref="Catch"/>, the caller must choose the burrow.</summary>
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

    /// <summary>The stones that are caught when this one arrives. A single stone catches another, but a large stone trips over a small one.
    /// Two stones hold anyone who runs into them.</summary>
    List<Stone> Meet(Stone stone)
    {
        var others = stone.Field == Centre ? [] : On(stone.Field).Where(other => other.IsMine != stone.IsMine).ToList();
        if (others.Count == 0) return [];
        var caught = others.Find(other => stone.IsLarge ? other.IsLarge : others.Count == 1 || !other.IsLarge);
        bool isHeld = others.Count > 1 || stone.IsLarge && caught == null;
        return [.. caught == null ? (Stone[])[] : [caught], .. isHeld ? (Stone[])[stone] : []];
    }

    /// <summary>The burrows with room for another stone. If all are full, any will do, and its oldest guest goes free.</summary>
    int[] Open
    {
        get
        {
            var any = Enumerable.Range(0, Burrows);
            int[] free = [.. any.Where(burrow => burrows[burrow].Count < RoomInBurrow)];
            return free.Length > 0 ? free : [.. any];
        }
    }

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

    /// <summary>Call this at each of the mole's throws, even if he has thrown nothing, because it counts them.</summary>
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
