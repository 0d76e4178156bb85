using System.Numerics;

namespace Latchlight;

/// <summary>Turntables that carry pieces round.
/// A press on a table moves everything on it to the next place, usually clockwise, and the right button moves it back.
/// Pulling the table round its middle and the mouse wheel turn it both ways.
/// A piece that lies on several tables turns the one along which it is pulled.</summary>
public abstract class TurningGame(RoomPart part, Turntables? tables = null) : PuzzleGame<Numbers, int>(part, tables)
{
    const float Lifted = .1f;
    const float TurnedRound = .15f; // the part of the way in which an animal has turned round

    IReadOnlyList<ClickButton> tables = [];
    IReadOnlyList<SceneObject> pieces = [];
    IReadOnlyList<SceneObject>? discs;
    Vector2[] places = [];
    string sound = "";
    double seconds;
    int shining;

    /// <summary>For animals seen from the side: where the pieces look as drawn, 1 to the right, -1 to the left.
    /// One that goes the other way turns round until it arrives.</summary>
    public int Faces { get; init; }

    private protected override string? MissingCall => tables.Count == 0 ? nameof(Turn) : null;

    /// <summary>Call this once, in <c>Init</c>.</summary>
    /// <param name="tables">The button in the middle of each turntable.</param>
    /// <param name="places">The positions of the places.</param>
    /// <param name="sound">Plays with each turn.</param>
    /// <param name="discs">For each turntable, the disc that turns below its pieces.</param>
    protected void Turn(ClickButton[] tables, SceneObject[] pieces, IEnumerable<Vector2> places, string sound, double seconds = .5, SceneObject[]? discs = null)
    {
        (this.tables, this.pieces, this.places, this.sound, this.seconds, this.discs) = (tables, pieces, [.. places], sound, seconds, discs);
        for (int table = 0; table < tables.Length; table++) LetTurn(table);
    }

    void LetTurn(int table)
    {
        var button = tables[table];
        int held = table; // the table that the pull turns
        button.clickSnd = "none";
        button.LetStep(() => IsOn, before =>
        {
            if (before == Finger.instance.Start) held = TableAlong(table, button.PositionAt(before), button.FingerPlace - button.PositionAt(before));
            return Stepping.PulledAround(tables[held], before) / DegreesOf(held);
        }, way =>
        {
            int turned = button == Finger.instance.Held ? held : table;
            Press(way < 0 ? ~turned : turned);
        });
    }

    /// <summary>The table that moves the pulled piece in the direction of the pull.</summary>
    /// <param name="table">The table under the finger. It stays the one if the finger holds its middle and no piece.</param>
    int TableAlong(int table, Vector2 from, Vector2 way)
    {
        var rules = (Turntables)Rules;
        int taken = Enumerable.Range(0, places.Length).MinBy(place => Vector2.Distance(places[place], from));
        if (Vector2.Distance(places[taken], from) >= Vector2.Distance(tables[table].Position, from)) return table;
        return Enumerable.Range(0, tables.Count).OrderBy(other => other != table).MaxBy(other => Math.Max(Along(other), Along(~other)));

        float Along(int move)
        {
            int next = rules.After(move, taken);
            return next == taken ? float.MinValue : Vector2.Dot(way, Vector2.Normalize(places[next] - places[taken]));
        }
    }

    /// <summary>Called when the player turns a table forwards or back: see <see cref="Turntables"/>.</summary>
    protected virtual void Press(int move) => Act(move);

    /// <summary>How far a move turns its table, clockwise.</summary>
    protected float DegreesOf(int move) => ((Turntables)Rules).DegreesOf(move);

    /// <summary>How long the turn takes. Override this if some tables turn further than others.</summary>
    protected virtual double SecondsOf(int move) => seconds;

    /// <summary>Call this with the number of lamps that are on. If the player's move has lit another one, the sound plays.</summary>
    protected void Shining(int lamps, string sound)
    {
        if (IsOn && lamps > shining) PlayNewSound(sound);
        shining = lamps;
    }

    protected override Gesture GestureOf(int move) => tables[Turntables.TableOf(move)];

    protected override void Sound(int move) => PlayNewSound(sound);

    protected override void Draw(Numbers state)
    {
        foreach (var (i, piece) in pieces.Index())
        {
            piece.StopTweens();
            (piece.Position, piece.Scale) = (places[state[i]], Vector2.One);
            piece.Raise(false);
        }
        Look(state);
    }

    public override void ResetAll(bool isInstant)
    {
        base.ResetAll(isInstant);
        foreach (var disc in discs ?? [])
        {
            disc.StopTweens();
            disc.Rotation = 0;
        }
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        int table = Turntables.TableOf(move);
        int[] moved = [.. Enumerable.Range(0, pieces.Count).Where(i => before[i] != after[i])];
        foreach (int i in moved) pieces[i].Raise();
        var middle = tables[table].Position;
        discs?[table].TurnBy(DegreesOf(move), SecondsOf(move));
        Tween.Start(tables[table], SecondsOf(move), () => t =>
        {
            foreach (int i in moved)
            {
                pieces[i].Position = Round(middle, places[before[i]], places[after[i]], t, isBack: DegreesOf(move) < 0);
                float size = 1 + Lifted * MathF.Sin(t * MathF.PI); // closer to the viewer on its way
                pieces[i].Scale = new(size * ((places[after[i]].X - places[before[i]].X) * Faces < 0 ? Side(t) : 1), size);
            }
        }).Then(() =>
        {
            Draw(after);
            end();
        });
    }

    // 1 is as drawn, -1 mirrored.
    static float Side(float t) => Math.Clamp(1 - (1 - MathF.Abs(2 * t - 1)) / TurnedRound, -1, 1);

    // Goes round the middle, not across it. The path is a little flatter than a circle, because pieces at the top would otherwise leave the picture.
    static Vector2 Round(Vector2 middle, Vector2 from, Vector2 to, float t, bool isBack)
    {
        float way = QVTool.Math.StandardValue(MathTool.GetTwoV2Angle(middle, to) - MathTool.GetTwoV2Angle(middle, from), 0, isBack ? -360 : 360);
        float far = float.Lerp(1, Vector2.Distance(middle, to) / Vector2.Distance(middle, from), t);
        return middle + (from - middle).Turned(way * t) * far * new Vector2(1, 1 - .2f * MathF.Sin(t * MathF.PI));
    }

    protected override void DrawSolved()
    {
        base.DrawSolved();
        foreach (var (i, piece) in pieces.Index()) piece.Hop(Now[i]);
    }
}
