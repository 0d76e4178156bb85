/// <summary>Six stars are painted across three rings. The player turns the two inner rings until the star on the lid is whole.
/// Then it disappears, and the lid shows the next one.</summary>
/// <param name="centreAt">The place of each star's middle piece on its ring.</param>
/// <param name="innerAt">The place of each star's innermost piece on its ring.</param>
sealed class PicturePuzzleDragRingEX(RoomPart part, int[] centreAt, int[] innerAt)
    : PuzzleGame<Numbers, (int Ring, int Degrees)>(part, new Stars(centreAt, innerAt))
{
    const int Places = 6, Centre = 0, Inner = 1, Done = 2; // a state: how many degrees both rings are turned, and how many stars are done
    const int Circle = 360, Step = Circle / Places;
    const int Near = 10; // a ring slips in from less than this many degrees away

    ClickButton[] rings;
    SceneObject[] outerStars, centreStars, innerStars, endStars, tipsStars, lights;
    Turner[] hands;

    sealed class Stars(int[] centreAt, int[] innerAt) : Rules<Numbers, (int Ring, int Degrees)>
    {
        public override Numbers Start { get; } = new(0, 0, 0);
        public override IEnumerable<(int Ring, int Degrees)> Moves(Numbers state) =>
            from ring in new[] { Centre, Inner } select (ring, Right(state, ring) - state[ring]);
        public override bool Can(Numbers state, (int Ring, int Degrees) move) => true;
        public override bool Solved(Numbers state) => state[Done] == Places;

        /// <summary>The centre ring slips in by itself, the inner one only when that makes the star whole.</summary>
        public override Numbers Apply(Numbers state, (int Ring, int Degrees) move)
        {
            var turned = state.With((move.Ring, Turn(state[move.Ring] + move.Degrees)));
            if (!IsNear(turned, Centre)) return turned;
            turned = turned.With((Centre, Right(turned, Centre)));
            return IsNear(turned, Inner) ? turned.With((Inner, Right(turned, Inner)), (Done, turned[Done] + 1)) : turned;
        }

        /// <summary>How many degrees a ring must be turned for the star that is wanted.</summary>
        int Right(Numbers state, int ring) => Turn((state[Done] - (ring == Centre ? centreAt : innerAt)[state[Done]]) * Step);

        bool IsNear(Numbers state, int ring) => MathF.Abs(MathF.IEEERemainder(state[ring] - Right(state, ring), Circle)) < Near;

        /// <summary>The same direction, from 0 to 359 degrees.</summary>
        static int Turn(int degrees) => (degrees % Circle + Circle) % Circle;
    }

    protected override void Init()
    {
        hands = [.. rings.Select((ring, i) => new Turner(ring, () => IsOpen, Step, () => "plate.turn", _ => LetGo(i)) { IsFree = true })];

        void LetGo(int ring) => Act((ring, (int)MathF.Round(rings[ring].Rotation) - Now[ring]));
    }

    public override bool IsForgetful => true;

    /// <summary>Turns the rings back to their start when the player closes and reopens the tin. Finished stars stay.</summary>
    public void TurnBack()
    {
        if (!IsOpen) return;
        Now = Now.With((Centre, 0), (Inner, 0));
        Draw(Now);
    }

    protected override bool IsMoving => base.IsMoving || hands?.Any(hand => hand.IsHeld) == true;
    protected override void Sound((int Ring, int Degrees) move) { }     // the rings tick while they turn
    protected override Gesture GestureOf((int Ring, int Degrees) move) => new(rings[move.Ring], hands[move.Ring].HandTo(Now[move.Ring] + move.Degrees));

    protected override void Draw(Numbers state)
    {
        foreach (var (i, ring) in rings.Index()) ring.Rotation = state[i];
        foreach (var star in endStars) star.Visible = false;
        for (int star = 0; star < Places; star++)
        {
            outerStars[star].Visible = centreStars[star].Visible = innerStars[star].Visible = star >= state[Done];
            tipsStars[star].Visible = star == state[Done];
            lights[star].Visible = star < state[Done];
        }
    }

    protected override void Show(Numbers before, (int Ring, int Degrees) move, Numbers after, Action end)
    {
        // If no ring slips in, both stay where the player left them.
        bool slips = rings.Index().Any(ring => MathF.Abs(MathF.IEEERemainder(ring.Item.Rotation - after[ring.Index], Circle)) > 1);
        if (slips) PlayNewSound("plate.turn");
        double seconds = slips ? .3 : 0;
        rings[Inner].TurnTo(after[Inner], seconds);
        rings[Centre].TurnTo(after[Centre], seconds).Then(() =>
        {
            if (after[Done] == before[Done]) end();
            else Shine(before[Done], after, end);
        });
    }

    /// <summary>The whole star lights up and flies to the middle.</summary>
    void Shine(int which, Numbers after, Action end)
    {
        const double ShineSeconds = .5, FlySeconds = .6;
        Draw(after);
        var star = endStars[which];
        (star.Visible, star.Position, star.Scale) = (true, star.Home, new(1));
        PlayNewSound("morlo_mofaliuguang");
        star.ScaleTo(new(1.2f), ShineSeconds).Then(() =>
        {
            star.MoveTo(new(0), FlySeconds);
            star.ScaleTo(new(.1f), FlySeconds).Then(() =>
            {
                star.Visible = false;
                PlayNewSound("morlo_qingcuixiayige");
                end();
            });
        });
    }
}
