using System.Numerics;

namespace Latchlight;

/// <summary>Lines that the player draws from place to place: wires between sockets, a road through the cells of a board.</summary>
public static class Pulling
{
    const float Stride = 10; // how far apart the points are that are checked along the way of a quick finger

    /// <summary>Lets the player pull a line from one place to another.</summary>
    /// <param name="line">Visible only while the player pulls it.</param>
    /// <param name="joined">Called when the player lets go over another place, with both places.</param>
    /// <param name="may">Whether a line can start there.</param>
    public static void Pull(this IReadOnlyList<BaseButton> places, Line line, Action<int, int> joined, Func<int, bool>? may = null)
    {
        line.Points = [];
        foreach (var (from, place) in places.Index())
        {
            bool isPulling = false;
            place.onDown += () =>
            {
                isPulling = may?.Invoke(from) != false;
                if (isPulling) place.WhenLetGo(() => line.Points = []);
            };
            place.onDrag += finger =>
            {
                if (isPulling) line.Points = [line.PlaceOf(place), line.FromScreen(finger.Position)];
            };
            place.onUp += () =>
            {
                if (isPulling && places.At(Finger.instance.Position) is var to and >= 0 && to != from) joined(from, to);
            };
        }
    }

    /// <summary>For games where one press chooses a piece and the next one says where it goes. A single pull then does both.</summary>
    /// <param name="reached">Called when the player lets go of a piece over another place.</param>
    public static void WhenPulledTo(this IReadOnlyList<BaseButton> pieces, IReadOnlyList<BaseButton> places, Action<int> reached)
    {
        foreach (var piece in pieces)
            piece.onUp += () =>
            {
                if (places.At(Finger.instance.Position) is var to and >= 0 && places[to] != piece) reached(to);
            };
    }

    /// <summary>Lets the player pull the finger through one place after another.</summary>
    /// <param name="may">Whether the finger can start there.</param>
    /// <param name="step">Called when the finger comes from one place to another. Returns false if it can't go there.</param>
    public static void PullThrough(this IReadOnlyList<BaseButton> places, Func<int, bool> may, Func<int, int, bool> step)
    {
        foreach (var (start, place) in places.Index())
        {
            int now = -1, over = -1;
            var last = Vector2.Zero;
            place.onDown += () => (now, over, last) = (may(start) ? start : -1, start, Finger.instance.Start);
            place.onDrag += finger =>
            {
                for (float left; now >= 0 && (left = Vector2.Distance(last, finger.Position)) > 0;)
                {
                    last = left <= Stride ? finger.Position : last + (finger.Position - last) * (Stride / left);
                    if (places.At(last) is var next && next == over) continue;
                    over = next;
                    if (next >= 0 && next != now && step(now, next)) now = next;
                }
            };
        }
    }

    /// <summary>Draws the line through the middle of these places.</summary>
    public static void Join(this Line line, params IEnumerable<BaseButton> places) => line.Points = [.. places.Select(line.PlaceOf)];

    /// <summary>The gesture that goes from the first of these places through the others.</summary>
    public static Gesture Through(this IReadOnlyList<BaseButton> places, params int[] way) =>
        new(places[way[0]], way.Skip(1).Select(place => places[place].Middle));

    static Vector2 PlaceOf(this Line line, BaseButton place) => line.FromScreen(place.Middle);

    /// <summary>The place under the finger, or -1.</summary>
    /// <param name="but">A place to leave out, because the finger is holding it.</param>
    public static int At(this IReadOnlyList<BaseButton> places, Vector2 finger, int but = -1)
    {
        for (int i = places.Count - 1; i >= 0; i--)
            if (i != but && places[i].IsShown && places[i].Covers(places[i].Panel.FromScreen(finger))) return i;
        return -1;
    }
}
