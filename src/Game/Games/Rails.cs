using System.Numerics;

namespace Latchlight;

/// <summary>Pieces that the player pulls along the lines between their sites, round any bend, until something is in the way.
/// When the player lets go, a piece rolls to the nearest free site.</summary>
/// <remarks>Two taps work as well: one on the piece, one on its site. If a piece can reach only one site, the first tap sends it there.</remarks>
public sealed class Rails
{
    const float Speed = 2600, ShownSpeed = 900;
    const float Detour = .2f; // what a longer way counts extra. Without it, a piece between two lines would jump back and forth
    const float LongestDetour = 40; // the most that a longer way can count. Without a limit, a piece on the wrong line would never come back to the finger
    const double Echo = .9; // seconds in which a second tap is ignored, because the first one has already sent the piece
    const double LateEcho = 2.5; // the same if the second tap would only send the piece back
    const double Twice = .5; // seconds in which a second tap belongs to a double click, and leaves the piece chosen
    const float Reach = 130; // how far a tap can be from the site it means

    readonly BaseButton[] pieces;
    readonly Vector2[] places;
    readonly float[] sizes;
    readonly Sites sites;
    readonly Func<Numbers> now;
    readonly Func<bool> may;
    readonly Action<int, int> drop;
    int held = -1, sent = -1, sentFrom; // sent: the piece that a single tap sent off
    bool endsChoice; // true if a tap on the held piece ends the choice
    Way way = new([], 0), wanted;
    double last; // when the player last pulled
    double restsAt; // when the rolling piece arrives
    double sentAt; // when a single tap sent one off
    double chosenAt; // when a single tap chose one

    public Choice Choice { get; }

    /// <summary>One for each site. They show where the held or chosen piece can go.</summary>
    public SceneObject[] Lights
    {
        get;
        init
        {
            field = value;
            LightWays();
        }
    } = [];

    /// <summary>What a tap on a piece does, if taps don't send pieces to sites.</summary>
    public Action<int>? Tap { get; set; }

    /// <summary>A piece stays chosen after it has moved. The next tap on a site sends it on.</summary>
    public bool StaysChosen { get; set; }

    /// <summary>For animals seen from the side: where each piece looks as drawn, 1 to the right, -1 to the left.
    /// One that goes the other way turns round until it arrives.</summary>
    public int[] Faces { get; set; } = [];

    /// <summary>How long a piece takes from site to site when the player doesn't pull it. By default, longer lines take longer.</summary>
    public double? Seconds { get; init; }

    /// <param name="places">The positions of the sites, in the coordinates of the pieces.</param>
    /// <param name="sizes">The radius of each piece. Other pieces stop at its edge.</param>
    /// <param name="may">Whether it is the player's turn.</param>
    /// <param name="drop">Called when a piece should go to a site.</param>
    /// <param name="board">Receives the second tap, which says where a tapped piece goes: see <see cref="Choice"/>.</param>
    public Rails(BaseButton[] pieces, Vector2[] places, float[] sizes, Sites sites,
        Func<Numbers> now, Func<bool> may, Action<int, int> drop, BaseButton? board = null)
    {
        (this.pieces, this.places, this.sizes, this.sites, this.now, this.may, this.drop) = (pieces, places, sizes, sites, now, may, drop);
        Choice = new(pieces, board, Send);
        pieces[0].Panel.Left += LightWays;
        foreach (var (i, piece) in pieces.Index())
        {
            Touch hand = null!;
            hand = new(piece, may, take: () => Take(i), pull: () => Follow(i, hand), drop: () => LetGo(i), tap: () => Tapped(i));
        }
    }

    /// <summary>A point on a route along some sites, at this distance from the first of them.</summary>
    readonly record struct Way(int[] Sites, float Length);

    void Take(int piece)
    {
        endsChoice = Choice.EndsAt(piece) && Finger.instance.PressedAt - chosenAt > Twice;
        Choice.Clear();
        if (Reachable(piece).Any(line => line.Longest > 0))
        {
            (held, last) = (piece, Clock.instance.Now);
            way = wanted = new([now()[piece]], 0);
        }
        else if (Tap == null) pieces[piece].Shake();
        LightWays();
    }

    void LetGo(int piece)
    {
        if (held == piece) Settle(piece, Nearest(piece));
        else if (Tap != null) pieces[piece].Shake(); // the player pulled, but the piece can't move
    }

    void Tapped(int piece)
    {
        int site = now()[piece];
        bool isHeld = held == piece;
        if (isHeld && Tap == null && !endsChoice)
        {
            int[] free = [.. SitesFor(piece)];
            if (IsEcho(piece, free)) sent = -1; // a third tap counts again
            else if (free.Length == 0) pieces[piece].Shake(); // it can move a little, but reaches no site
            else if (free.Length == 1) (site, sent, sentFrom, sentAt) = (free[0], piece, site, Clock.instance.Now);
            else if (Choice.CanWait)
            {
                Choice.Set(piece, places[site], sizes[piece]);
                chosenAt = Finger.instance.PressedAt;
            }
        }
        if (isHeld) Settle(piece, site);
        Tap?.Invoke(piece);
    }

    void Settle(int piece, int site)
    {
        if (site != now()[piece]) drop(piece, site);
        if (held == piece && way.Length > 0) Roll(now(), piece, now()[piece], () => { }); // the piece returns to its site
        if (held == piece) held = -1;
        LightWays();
    }

    /// <summary>True if this tap is superfluous: the player expected to need two, but the first one has already sent the piece.</summary>
    bool IsEcho(int piece, int[] free) =>
        Choice.CanWait && piece == sent && Clock.instance.Now - sentAt < (free is [var back] && back == sentFrom ? LateEcho : Echo);

    void LightWays()
    {
        int piece = held >= 0 ? held : Choice.Piece;
        int[] free = piece < 0 ? [] : [.. SitesFor(piece)];
        foreach (var (site, light) in Lights.Index()) light.Visible = free.Contains(site);
    }

    /// <summary>Sends the chosen piece to the site at this position.</summary>
    void Send(Vector2 finger)
    {
        if (!may()) return;
        bool mayMiss = Choice.Misfit == Misfit.EndsChoice; // otherwise, the tap means the nearest site where the piece can go
        int piece = Choice.Piece;
        var meant = mayMiss ? Enumerable.Range(0, places.Length) : SitesFor(piece);
        int site = meant.Where(site => FromFinger(site) < Reach).OrderBy(FromFinger).FirstOrDefault(-1);
        if (site < 0)
        {
            pieces[piece].Shake();
            if (!mayMiss) return;
        }
        Choice.Clear();
        LightWays();
        if (site >= 0 && site != now()[piece]) drop(piece, site);

        float FromFinger(int site) => Vector2.Distance(places[site], finger);
    }

    /// <summary>Moves the piece that the player pulls, as far as it can follow the finger.</summary>
    void Follow(int piece, Touch hand)
    {
        if (held != piece || !may()) return;
        if (Clock.instance.Now < restsAt)
        {
            last = restsAt;
            return;
        }
        var finger = hand.Target;
        var ways = Reachable(piece).Select(line =>
        {
            Vector2 from = places[line.Sites[^2]], along = Vector2.Normalize(places[line.Sites[^1]] - from);
            return new Way(line.Sites, LengthOf(line.Sites[..^1]) + Math.Clamp(Vector2.Dot(finger - from, along), 0, line.Longest));
        });
        wanted = ways.MinBy(next => Vector2.Distance(PlaceOf(next), finger) + Math.Min(LongestDetour, Detour * Between(way, next)));
        double time = Clock.instance.Now;
        way = Toward(way, wanted, Speed * (float)(time - last));
        last = time;
        Put(now(), piece, way);
    }

    /// <summary>Rolls a piece to a site, from where the player let go of it.</summary>
    /// <param name="before">The state before the move.</param>
    public void Roll(Numbers before, int piece, int site, Action end)
    {
        bool isPulled = piece == held && way.Length > 0;
        var from = piece == held ? way : new([before[piece]], 0);
        var line = sites.Route(before, piece, site) ?? [site];
        Way to = new(line, LengthOf(line));
        if (piece == held) held = -1;
        if (StaysChosen && before[piece] != site && may()) Choice.Set(piece, places[site], sizes[piece]);
        LightWays();
        float length = Between(from, to);
        double seconds = isPulled ? length / Speed : Seconds * (line.Length - 1) ?? length / ShownSpeed;
        restsAt = Clock.instance.Now + seconds;
        Tween.Start(pieces[piece], seconds, () => t => Put(before, piece, Toward(from, to, length * t))).Then(() =>
        {
            if (Faces.Length > 0) pieces[piece].Scale = Vector2.One;
            end();
        });
    }

    /// <summary>Draws a piece at a point of its route. The pieces that it pushes keep their distance.</summary>
    void Put(Numbers before, int piece, Way at)
    {
        var place = PlaceOf(at);
        float across = place.X - pieces[piece].Position.X;
        if (Faces.Length > 0 && MathF.Abs(across) > .5f) pieces[piece].Scale = new(MathF.Sign(across) * Faces[piece], 1);
        foreach (int other in sites.Pushed(before, piece)) pieces[other].Position = places[before[other]] + place - places[before[piece]];
        pieces[piece].Position = place;
    }

    /// <summary>The gesture that pulls a piece to a site.</summary>
    public Gesture Pull(int piece, int site) => Gesture.To(pieces[piece], places[site]);

    /// <summary>Puts all pieces on their sites.</summary>
    public void Draw(Numbers state)
    {
        held = -1;
        Choice.Clear();
        foreach (var (i, piece) in pieces.Index())
        {
            piece.StopTweens();
            (piece.Position, piece.Scale) = (places[state[i]], Vector2.One);
        }
        LightWays();
    }

    /// <summary>The lines that a piece can reach, and how far it can go along each.</summary>
    IEnumerable<(int[] Sites, float Longest)> Reachable(int piece)
    {
        var state = now();
        for (int site = 0; site < places.Length; site++)
        {
            if (site == state[piece] || sites.Approach(state, piece, site) is not { } line) continue;
            int barrier = state.IndexOf(line[^1]);
            float length = Vector2.Distance(places[line[^2]], places[line[^1]]);
            yield return (line, sites.CanEnter(state, piece, line[^1]) ? length : Math.Max(0, length - sizes[piece] - sizes[barrier]));
        }
    }

    /// <summary>The free site nearest to where the player wants the piece.
    /// Even a short pull moves it on to the next one, unless the finger was coming back.</summary>
    int Nearest(int piece)
    {
        int[] free = [.. SitesFor(piece).Intersect(wanted.Sites)];
        bool mayStay = wanted.Length < Touch.Slip || Finger.instance.ComesBack || free.Length == 0;
        return (mayStay ? free.Append(now()[piece]) : free).MinBy(site => Vector2.Distance(places[site], PlaceOf(wanted)));
    }

    IEnumerable<int> SitesFor(int piece) => sites.Moves(now()).Where(move => move.Piece == piece).Select(move => move.Site);

    Vector2 PlaceOf(Way at)
    {
        float left = at.Length;
        for (int i = 1; i < at.Sites.Length; i++)
        {
            Vector2 from = places[at.Sites[i - 1]], to = places[at.Sites[i]];
            float length = Vector2.Distance(from, to);
            if (left <= length) return Vector2.Lerp(from, to, left / length);
            left -= length;
        }
        return places[at.Sites[^1]];
    }

    /// <summary>Moves along two routes: back to where they part, and then on towards the second point.</summary>
    Way Toward(Way here, Way to, float by)
    {
        float fork = Fork(here, to), back = here.Length - fork;
        return by < back ? here with { Length = here.Length - by } : to with { Length = Math.Min(to.Length, fork + by - back) };
    }

    float Between(Way from, Way to) => from.Length + to.Length - 2 * Fork(from, to);

    float Fork(Way one, Way other)
    {
        int same = one.Sites.Zip(other.Sites).TakeWhile(pair => pair.First == pair.Second).Count();
        return Math.Min(LengthOf(one.Sites[..same]), Math.Min(one.Length, other.Length));
    }

    float LengthOf(int[] way) => way.Zip(way.Skip(1), (one, other) => Vector2.Distance(places[one], places[other])).Sum();
}
