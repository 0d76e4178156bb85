using System.Numerics;

namespace Latchlight;

/// <summary>Pieces that go round turntables: a press on one carries all that lies on it to the next place, clockwise. A pull round its middle and the mouse's wheel turn it both ways, the right button back.</summary>
public abstract class TurningGame(RoomPart part, Turntables? tables = null) : PuzzleGame<Numbers, int>(part, tables)
{
    const float Lifted = .1f;

    IReadOnlyList<ClickButton> tables = [];
    IReadOnlyList<SceneObject> pieces = [];
    IReadOnlyList<SceneObject>? discs;
    Vector2[] places = [];
    string sound = "";
    double seconds;
    int shining;

    /// <summary>To be called once by each game.</summary>
    /// <param name="tables">The buttons in the middle of each turntable.</param>
    /// <param name="places">Where the places are.</param>
    /// <param name="sound">Heard with a turn.</param>
    /// <param name="discs">What is seen to turn under the pieces of each turntable.</param>
    protected void Turn(ClickButton[] tables, SceneObject[] pieces, IEnumerable<Vector2> places, string sound, double seconds = .5, SceneObject[]? discs = null)
    {
        (this.tables, this.pieces, this.places, this.sound, this.seconds, this.discs) = (tables, pieces, [.. places], sound, seconds, discs);
        for (int table = 0; table < tables.Length; table++) LetTurn(table);
    }

    void LetTurn(int table)
    {
        var button = tables[table];
        float pulled = 0; // degrees
        int turned = 0; // places
        Touch hand = null!;
        button.clickSnd = "none";
        hand = new(button, () => IsOn, take: () => (pulled, turned) = (0, 0), pull: Follow, drop: () =>
        {
            if (turned == 0) Press(table);
        }, wheel: TurnBy);

        void Follow()
        {
            pulled += Dials.TurnBy(button, hand.Before);
            int wanted = Touch.Notches(pulled / DegreesOf(table), Vector2.Distance(Finger.instance.Start, Finger.instance.Position));
            for (; turned != wanted; turned += Math.Sign(wanted - turned)) TurnBy(wanted - turned);
        }

        void TurnBy(int way) => Press(way < 0 ? ~table : table);
    }

    /// <summary>The player turns a table on, or back: see <see cref="Turntables"/>.</summary>
    protected virtual void Press(int move) => Act(move);

    /// <summary>How far a move turns its table, to the right.</summary>
    protected float DegreesOf(int move) => ((Turntables)Rules).DegreesOf(move);

    /// <summary>How long that turn takes, if some go farther round than others.</summary>
    protected virtual double SecondsOf(int move) => seconds;

    /// <summary>How many lamps burn now. One more than before is heard.</summary>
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
                pieces[i].Position = Round(middle, places[before[i]], places[after[i]], t, isBack: move < 0);
                pieces[i].Scale = new(1 + Lifted * MathF.Sin(t * MathF.PI)); // nearer to the eye on its way
            }
        }).Then(() =>
        {
            Draw(after);
            end();
        });
    }

    // Round the middle, not across it; a little flatter than a circle, else those on top would leave the picture.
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
