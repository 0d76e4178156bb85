using System.Numerics;

namespace Latchlight;

/// <summary>What lies on a grid without edges, by cell or by place. A cell counts to the right and up.</summary>
/// <param name="mapOffset">From the middle of a cell to that of the next, to the right and up.</param>
public sealed class DicMapData<T>(Vector2 mapOffset)
{
    public Dictionary<(int X, int Y), T> Data { get; } = [];
    public Vector2 MapOffset => mapOffset;

    /// <summary>To the cells above, on the right, below, on the left.</summary>
    public (int X, int Y)[] FourDir => [(0, 1), (1, 0), (0, -1), (-1, 0)];

    /// <summary>The cell that holds a place. On a border it is the one with the even number.</summary>
    public (int X, int Y) GetMapIndex(Vector2 pos) => ((int)MathF.Round(pos.X / mapOffset.X), (int)MathF.Round(pos.Y / mapOffset.Y));

    public Vector2 GetMapPos((int X, int Y) posIndex) => mapOffset * new Vector2(posIndex.X, posIndex.Y);

    /// <summary>The middle of the cell that holds a place.</summary>
    public Vector2 GetMapPos(Vector2 pos) => GetMapPos(GetMapIndex(pos));

    public T this[(int X, int Y) key] { get => Data[key]; set => Data[key] = value; }
    public T this[Vector2 pos] { get => Data[GetMapIndex(pos)]; set => Data[GetMapIndex(pos)] = value; }

    public bool ContainsKey((int X, int Y) key) => Data.ContainsKey(key);
    public bool TryContainsKey((int X, int Y) key, out T? value) => Data.TryGetValue(key, out value);
    public void Add((int X, int Y) key, T value) => Data.Add(key, value);
    public void Remove((int X, int Y) key) => Data.Remove(key);
    public void Clear() => Data.Clear();
}
