using System.Numerics;

/// <summary>A tin ferry on a sea chart, with eight buttons for the courses that she can take.</summary>
sealed class MoveGame17_17(RoomPart part, FerryChart chart) : PuzzleGame<(int Stage, int X, int Y), int>(part, chart)
{
    const float Square = 54;
    const double SquareSeconds = .5, QuickSeconds = .16, LostSeconds = .7, ArrivedSeconds = .6, LeaveSeconds = .8;

    ClickButton[] butClickS;            // the buttons
    SceneObject[] goClickLinghtS;       // the light of each button
    SceneObject[] tranPathList;         // the squares of a course
    SceneObject moveTarger;             // the ferry
    SceneObject beacon;                 // the light of the next pier
    SceneObject[] moveLightS;           // the lamps on the ferry, as many as the next pier has
    SceneObject[] aniIndexLightS;                                               // one lamp for each pier reached

    protected override double SolveSeconds => 40;

    protected override void Init() => butClickS.WhenPressed(Act);

    protected override Gesture GestureOf(int course) => butClickS[course];

    protected override void Sound(int course) => PlayNewSound("yek_Click");

    protected override void Draw((int Stage, int X, int Y) state)
    {
        moveTarger.StopTweens();
        moveTarger.Position = PlaceOf((state.X, state.Y));
        (moveTarger.Scale, moveTarger.Rotation) = (Vector2.One, 0);
        Mark([], -1);
        beacon.Visible = !chart.Solved(state);
        if (beacon.Visible) beacon.Position = PlaceOf(chart.PierOf(state.Stage));
        moveLightS.Only(Math.Min(state.Stage, moveLightS.Length - 1));
        foreach (var (i, lamp) in aniIndexLightS.Index()) lamp.Visible = i < state.Stage;
    }

    protected override void Show((int Stage, int X, int Y) before, int course, (int Stage, int X, int Y) after, Action end)
    {
        var voyage = chart.Sail(before, course);
        Mark(voyage.Way, course);
        Sail(0);

        void Sail(int square)
        {
            double seconds = IsOn || chart.Solved(after) ? SquareSeconds : QuickSeconds;
            if (square < voyage.Way.Length) moveTarger.MoveTo(PlaceOf(voyage.Way[square]), seconds).Ease(Ease.Linear).Then(() => Sail(square + 1));
            else if (voyage.IsLost) Sink();
            else Arrive();
        }

        void Sink()
        {
            PlayNewSound("yek_17_Lost");
            Tween.Start(moveTarger, LostSeconds, () => t => (moveTarger.Scale, moveTarger.Rotation) = (new(1 - t), 540 * t)).Then(Arrive);
        }

        void Arrive()
        {
            if (after.Stage == before.Stage)
            {
                End();
                return;
            }
            PlayNewSound("yek_17_Win");
            aniIndexLightS[before.Stage].Visible = true;
            Mark([], -1);
            Vector2 pier = moveTarger.Position, berth = PlaceOf((after.X, after.Y));
            Tween.Start(moveTarger, LeaveSeconds, () => t => // she is lifted over the whirlpools to the next starting point
            {
                float height = MathF.Sin(MathF.PI * t);
                (moveTarger.Position, moveTarger.Scale) = (Vector2.Lerp(pier, berth, t) - new Vector2(0, 40 * height), new(1 + .6f * height));
            }).Delay(ArrivedSeconds).Then(End);
        }

        void End()
        {
            Draw(after);
            end();
        }
    }

    /// <summary>Rocks or the edge stop the ferry before she starts.</summary>
    protected override void Refuse(int course)
    {
        base.Refuse(course);
        moveTarger.Shake();
    }

    protected override (int Stage, int X, int Y) Again() => chart.At(Now.Stage);

    void Mark((int X, int Y)[] way, int course)
    {
        foreach (var (i, mark) in tranPathList.Index())
        {
            mark.Visible = i < way.Length;
            if (mark.Visible) mark.Position = PlaceOf(way[i]);
        }
        foreach (var (i, shine) in goClickLinghtS.Index()) shine.Visible = i == course;
    }

    static Vector2 PlaceOf((int X, int Y) square) => Square * new Vector2(square.X, -square.Y);
}
