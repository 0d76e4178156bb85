using System.Numerics;

namespace Latchlight;

/// <summary>A card of a strip: several panes that move as one.</summary>
abstract class Card
{
    const double ShakeSeconds = .35;
    const float ShakeWidth = 9, Shakes = 2.5f;

    readonly List<(Pane Pane, Vector2 FromMiddle)> panes = [];

    protected T Add<T>(T pane, Vector2 fromMiddle) where T : Pane
    {
        panes.Add((pane, fromMiddle));
        return pane;
    }

    /// <summary>Called when the card comes to rest in the middle, or no longer does.</summary>
    public virtual void Rest(bool isInMiddle) { }

    public void Place(Vector2 middle, float zoom, float alpha)
    {
        foreach (var (pane, fromMiddle) in panes)
        {
            pane.Position = middle + fromMiddle * zoom - new Vector2(pane.Area.Width, pane.Area.Height) / 2;
            (pane.Zoom, pane.Alpha) = (zoom, alpha);
        }
    }

    /// <summary>Shows that the card doesn't open.</summary>
    public void Shake()
    {
        var owner = panes[0].Pane;
        owner.StopTweens();
        Tween.Start(owner, ShakeSeconds, () => t =>
        {
            float aside = ShakeWidth * MathF.Sin(t * Shakes * MathF.Tau) * (1 - t);
            foreach (var (pane, _) in panes) pane.Offset = new(aside, 0);
        }).Ease(Ease.Linear);
    }

    public virtual void Remove()
    {
        foreach (var (pane, _) in panes) Screen.instance.Remove(pane);
    }
}

/// <summary>An endless row of cards: the first one follows the last. The cards move with the finger and swing on when it lets go.
/// One of them then comes to rest in the middle.</summary>
sealed class Strip : ILife
{
    const float Flick = 25, FlickReach = 20;
    const double SnapSeconds = .35, SwingSeconds = .1,
        Rested = .1; // a finger that has been still for this long has no speed
    const int Furthest = 4; // cards at this distance aren't visible yet, and are painted in the meantime

    readonly BaseButton touch;
    readonly int count;
    readonly float distance;
    readonly Vector2 middle;
    readonly Func<float, (float Zoom, float Alpha)> look;
    readonly Func<int, Card> make;
    readonly Dictionary<int, Card> cards = []; // by position in the endless row
    float at, goal, startAt, lastX, turned;
    double movedAt;
    bool isDragged, isSnapping;

    /// <param name="touch">The area where the player can take hold of the strip.</param>
    /// <param name="look">How a card looks at a distance from the middle, counted in cards.</param>
    public Strip(BaseButton touch, int count, int first, float distance, Vector2 middle, Func<float, (float Zoom, float Alpha)> look, Func<int, Card> make)
    {
        (this.touch, this.count, this.distance, this.middle, this.look, this.make) = (touch, count, distance, middle, look, make);
        at = first;
        touch.onDown += Down;
        touch.onDrag += Drag;
        touch.onUp += Up;
        Finger.instance.Wheel = Turn;
        Arrange();
    }

    public bool Exists => touch.Panel.Exists;

    /// <summary>Called with the number of the middle card when the player taps it. Returns false if that card is locked.</summary>
    public Func<int, bool>? Chosen { get; set; }

    /// <summary>The card in the middle.</summary>
    public int Current => Wrap((int)MathF.Round(at));

    int Wrap(int place) => (place % count + count) % count;

    void Down()
    {
        this.StopTweens();
        (startAt, isDragged, isSnapping) = (at, false, false);
        lastX = Finger.instance.Position.X;
    }

    void Drag(Finger finger)
    {
        float way = finger.Position.X - finger.Start.X;
        if (!isDragged && Math.Abs(way) < Touch.Slip) return;
        if (!isDragged) Rest(false);
        isDragged = true;
        if (finger.Delta.X != 0) (lastX, movedAt) = (finger.Position.X - finger.Delta.X, Clock.instance.Now);
        at = startAt - way / distance;
        Arrange();
    }

    void Up()
    {
        var finger = Finger.instance;
        if (isDragged)
        {
            float speed = Clock.instance.Now - movedAt < Rested ? finger.Position.X - lastX : 0;
            int further = Math.Abs(speed) > Flick ? Math.Clamp((int)MathF.Round(speed * FlickReach / distance), -3, 3) : 0;
            Snap(MathF.Round(at) - further, Math.Abs(further));
            return;
        }
        // A tap beside the middle brings that card there.
        int tapped = (int)MathF.Round((finger.Position.X - middle.X) / distance);
        if (tapped != 0 || MathF.Abs(at - MathF.Round(at)) > .1f) Snap(MathF.Round(at) + tapped, 0);
        else if (Chosen?.Invoke(Current) == false)
        {
            cards[(int)MathF.Round(at)].Shake();
            AudioManager.instance.PlayLocked();
        }
    }

    // One notch of the mouse wheel moves the strip by one card. Touchpads send fractions of a notch.
    void Turn(float notches)
    {
        turned = turned * notches < 0 ? notches : turned + notches;
        int whole = (int)turned;
        if (whole == 0) return;
        turned -= whole;
        Snap((isSnapping ? goal : MathF.Round(at)) - whole, 0);
    }

    void Snap(float to, int further)
    {
        this.StopTweens();
        (isSnapping, goal) = (true, to);
        Rest(false);
        Tween.Start(this, SnapSeconds + SwingSeconds * further, () =>
        {
            float from = at;
            return t =>
            {
                at = from + (to - from) * t;
                Arrange();
            };
        }).Ease(Ease.Out).Then(() =>
        {
            isSnapping = false;
            Rest(true);
        });
    }

    void Rest(bool isResting)
    {
        int place = (int)MathF.Round(at);
        foreach (var (where, card) in cards) card.Rest(isResting && where == place);
    }

    /// <summary>Places the cards. Only the visible ones and a few next to them exist.</summary>
    void Arrange()
    {
        int place = (int)MathF.Round(at);
        bool isNew = false;
        foreach (int where in cards.Keys.Where(where => Math.Abs(where - place) > Furthest).ToList())
        {
            cards[where].Remove();
            cards.Remove(where);
        }
        // Cards closer to the middle lie above the ones beside them.
        for (int away = Furthest; away >= 0; away--)
            foreach (int where in away == 0 ? (int[])[place] : [place - away, place + away])
            {
                if (!cards.TryGetValue(where, out var card))
                {
                    cards[where] = card = make(Wrap(where));
                    isNew = true;
                }
                float from = where - at;
                var (zoom, alpha) = look(MathF.Abs(from));
                card.Place(middle + new Vector2(from * distance, 0), zoom, alpha);
            }
        if (isNew && !isDragged && !isSnapping) Rest(true);
    }
}
