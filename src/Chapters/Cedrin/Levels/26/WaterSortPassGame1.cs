using System.Numerics;

/// <summary>Seven tubes with the colours of the evening, all mixed up.
/// The player taps two tubes to pour the top colour of the first into the second, or drags one tube to another.
/// Each tube must get the colour shown on its foot. Then that stripe of the evening lights up behind the tubes.</summary>
/// <param name="goal">The colour of each tube, or -1 for the tubes that only help.</param>
sealed class WaterSortPassGame1(RoomPart part, int[] goal) : PuzzleGame<Numbers, int>(part, new WaterSort(goal))
{
    const double LiftSeconds = .18, FlySeconds = .3, LayerSeconds = .28;
    const float Lifted = 44, LeastTilt = 56, Above = 34, LayerHeight = 84, Bore = 72;

    static readonly Vector2 lip = new(42, -290);

    ClickButton[] clickBtn;     // the tubes
    SceneObject[][] shows;      // the layers of each tube from the bottom, in each colour
    SceneObject[] deng;         // a stripe of the evening for each colour tube
    SceneObject[] streams;      // a stream of each colour

    protected override void Init()
    {
        (Pace, WinAfter) = (.15, .5);
        Solution = [0, 6, 1, 6, 4, 0, 3, 4, 3, 6, 0, 5, 2, 0, 2, 3, 2, 5, 0, 2, 1, 0, 1, 3, 6, 1, 4, 0, 4, 2, 5, 4];
        clickBtn.CarryOver(() => IsOn, tube => !IsMoving && WaterSort.Depth(Now, tube) > 0, Act, Let, () => WaterSort.Chosen(Now));
        foreach (var tube in clickBtn) tube.clickSnd = "none";
    }

    void Let(int tube, int to)
    {
        if (to >= 0 && WaterSort.CanPour(Now, tube, to))
        {
            Now = Now.With((0, tube));
            Act(to);
            return;
        }
        clickBtn[tube].MoveTo(PlaceOf(tube, Now), FlySeconds).Then(() => clickBtn[tube].Raise(false));
        if (to >= 0) Refuse(to);
    }

    public override bool IsForgetful => true;

    protected override Gesture GestureOf(int tube) => clickBtn[tube];

    protected override void Sound(int tube) { } // the tubes play their sounds as they move

    protected override void Draw(Numbers state)
    {
        foreach (var (i, tube) in clickBtn.Index())
        {
            tube.StopTweens();
            tube.Position = PlaceOf(i, state);
            Tilt(i, 0);
            tube.Raise(false);
        }
        foreach (var stream in streams) stream.Visible = false;
        Fill(state);
        for (int i = 0; i < deng.Length; i++) deng[i].Visible = ((WaterSort)Rules).IsRight(state, i);
    }

    Vector2 PlaceOf(int tube, Numbers state) => clickBtn[tube].Home - new Vector2(0, tube == WaterSort.Chosen(state) ? Lifted : 0);

    void Fill(Numbers state)
    {
        int colours = streams.Length;
        for (int tube = 0; tube < clickBtn.Length; tube++)
            foreach (var (i, layer) in shows[tube].Index()) layer.Visible = state[WaterSort.PlaceOf(tube, i / colours)] == i % colours;
    }

    protected override void Show(Numbers before, int tube, Numbers after, Action end) => Routine.Start(this, async routine =>
    {
        int from = WaterSort.Chosen(before);
        if (from == WaterSort.None || from == tube)
        {
            PlayNewSound("glass.tap");
            clickBtn[tube].MoveTo(PlaceOf(tube, after), LiftSeconds);
            await routine.Seconds(LiftSeconds);
        }
        else await Pour(before, from, tube, routine);
        Draw(after);
        end();
    });

    async Task Pour(Numbers state, int from, int to, Routine routine)
    {
        var tube = clickBtn[from];
        bool isLeft = tube.Home.X < clickBtn[to].Home.X;
        var mouth = clickBtn[to].Home + new Vector2(0, lip.Y - Above);
        tube.Raise();
        Lean(FlySeconds);
        await routine.Seconds(FlySeconds);
        var stream = streams[state[WaterSort.PlaceOf(from, WaterSort.Depth(state, from) - 1)]];
        (stream.Visible, stream.Position) = (true, mouth);
        PlayNewSound("water.pour");
        for (int layer = WaterSort.LayersOnTop(state, from); layer > 0; layer--)
        {
            await routine.Seconds(LayerSeconds);
            Fill(state = WaterSort.PourOne(state, from, to));
            if (layer > 1) Lean(LayerSeconds);
        }
        stream.Visible = false;
        tube.MoveTo(tube.Home, FlySeconds);
        TiltTo(from, 0, FlySeconds);
        await routine.Seconds(FlySeconds);

        void Lean(double seconds) // the emptier the tube, the further, so that its water reaches the lip
        {
            float tilt = Math.Max(LeastTilt, MathF.Atan2(-lip.Y - LayerHeight * WaterSort.Depth(state, from), Bore / 2) * 180 / MathF.PI);
            tube.MoveTo(mouth - (isLeft ? lip.Turned(tilt) : (lip with { X = -lip.X }).Turned(-tilt)), seconds);
            TiltTo(from, isLeft ? tilt : -tilt, seconds);
        }
    }

    void TiltTo(int tube, float degrees, double seconds) => Tween.Start(clickBtn[tube], seconds, () =>
    {
        float first = clickBtn[tube].Rotation;
        return t => Tilt(tube, first + (degrees - first) * t);
    });

    /// <summary>Turns a tube, while its water stays level.</summary>
    void Tilt(int tube, float degrees)
    {
        clickBtn[tube].Rotation = degrees;
        foreach (var layer in shows[tube]) (layer.Rotation, layer.Scale) = (-degrees, new(1, MathF.Cos(degrees * MathF.PI / 180)));
    }
}
