using System.Numerics;

namespace Latchlight;

/// <summary>A pen or a figure goes from point to point. The player taps the next point, or pulls the finger over the points.</summary>
public abstract class StrokeGame(RoomPart part, Strokes strokes) : PuzzleGame<Strokes.Pen, int>(part, strokes)
{
    IReadOnlyList<ClickButton> points = [];
    IReadOnlyList<SceneObject> done = [];
    SceneObject? pen;
    string sound = "";
    double seconds;

    /// <summary>If the pen is a figure seen from the side: where it looks as drawn, 1 to the right, -1 to the left.
    /// When it goes the other way, it turns round until it arrives.</summary>
    protected int Faces { get; set; }

    private protected override string? MissingCall => points.Count == 0 ? nameof(Trace) : null;

    /// <summary>Call this once, in <c>Init</c>.</summary>
    /// <param name="done">One for each stroke in the order of the lines, or one for each point. Each becomes visible when that stroke or point is done.</param>
    /// <param name="pen">Moves from point to point, if the drawing has one.</param>
    /// <param name="sound">Plays with each step.</param>
    /// <param name="seconds">How long a step takes.</param>
    protected void Trace(ClickButton[] points, SceneObject[] done, string sound, SceneObject? pen = null, double seconds = .2)
    {
        (this.points, this.done, this.sound, this.pen, this.seconds) = (points, done, sound, pen, seconds);
        foreach (var (i, point) in points.Index())
        {
            point.clickSnd = "none";
            point.onDown += () =>
            {
                if (i != Planned.Point) Act(i); // a press where the pen is only begins a pull
            };
            point.onDrag += finger =>
            {
                if (!IsOn) return;
                var (state, place) = (Planned, point.Panel.FromScreen(finger.Position)); // the finger may be faster than the pen
                int next = Enumerable.Range(0, points.Length).FirstOrDefault(next => Rules.Can(state, next) && points[next].Covers(place), -1);
                if (next >= 0) Act(next);
            };
        }
    }

    protected override Gesture GestureOf(int point) => points[point];

    protected override void Sound(int point) => PlayNewSound(sound);

    protected override void Draw(Strokes.Pen state)
    {
        foreach (var (i, stroke) in done.Index()) stroke.Visible = (state.Done >> i & 1) == 1;
        if (pen != null)
        {
            pen.Visible = state.Point >= 0;
            if (pen.Visible) pen.Position = PlaceOf(state.Point);
            if (Faces != 0) pen.Scale = Vector2.One;
        }
        Look(state);
    }

    protected override void Show(Strokes.Pen before, int point, Strokes.Pen after, Action end)
    {
        if (pen == null || before.Point < 0) Stand();
        else Go(point, seconds).Then(Stand);

        void Stand()
        {
            Draw(after);
            if (IsStuck) ShowStuck(after);
            end();
        }
    }

    /// <summary>Called when the pen can't go on.</summary>
    protected virtual void ShowStuck(Strokes.Pen state)
    {
        PlayNewSound("ui.no");
        pen?.Shake();
    }

    /// <summary>Moves the pen to a point.</summary>
    protected Tween Go(int point, double seconds)
    {
        var place = PlaceOf(point);
        if (Faces != 0) pen!.Scale = new((place.X - pen.Position.X) * Faces < 0 ? -1 : 1, 1);
        return pen!.MoveTo(place, seconds);
    }

    Vector2 PlaceOf(int point) => points[point].Position;
}
