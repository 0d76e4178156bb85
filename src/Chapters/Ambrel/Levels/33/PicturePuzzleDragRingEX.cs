/// <summary>Six stars are painted across three rings. The player turns the two inner rings until the star on the lid is whole. Then it disappears, and the lid shows the next one.</summary>
/// <param name="centreAt">The place of each star's middle piece on its ring.</param>
/// <param name="innerAt">The place of each star's innermost piece on its ring.</param>
sealed class PicturePuzzleDragRingEX(RoomPart part, int[] centreAt, int[] innerAt) : PuzzleGame<Numbers, (int Ring, int Steps)>(part, new Stars(centreAt, innerAt))
{
    const int Places = 6, Centre = 0, Inner = 1, Done = 2; // a state: how far both rings are turned, and how many stars are done
    const float Step = 360f / Places;

    ClickButton[] rings;
    SceneObject[] outerStars, centreStars, innerStars, endStars, tipsStars, lights;
    Turner[] hands;

    sealed class Stars(int[] centreAt, int[] innerAt) : IRules<Numbers, (int Ring, int Steps)>
    {
        public Numbers Start { get; } = new(0, 0, 0);
        public IEnumerable<(int Ring, int Steps)> Moves(Numbers state) => from ring in new[] { Centre, Inner } from steps in Enumerable.Range(0, Places) select (ring, steps);
        public bool Solved(Numbers state) => state[Done] == Places;

        public Numbers Apply(Numbers state, (int Ring, int Steps) move)
        {
            var turned = state.With((move.Ring, (state[move.Ring] + move.Steps) % Places));
            int star = state[Done];
            bool isWhole = (centreAt[star] + turned[Centre]) % Places == star && (innerAt[star] + turned[Inner]) % Places == star;
            return isWhole ? turned.With((Done, star + 1)) : turned;
        }
    }

    protected override void Init() =>
        hands = [.. rings.Select((ring, i) => new Turner(ring, () => IsOpen, Step, () => "plate.turn", to => Act((i, (to - Now[i] + Places) % Places))))];

    public override bool IsForgetful => true;

    /// <summary>Turns the rings back to their start when the player closes and reopens the tin. Finished stars stay.</summary>
    public void TurnBack()
    {
        if (!IsOpen) return;
        Now = Now.With((Centre, 0), (Inner, 0));
        Draw(Now);
    }

    protected override bool IsMoving => base.IsMoving || hands?.Any(hand => hand.IsHeld) == true;
    protected override void Sound((int Ring, int Steps) move) => PlayNewSound("plate.turn");
    protected override Gesture GestureOf((int Ring, int Steps) move) => new(rings[move.Ring], hands[move.Ring].HandTo((Now[move.Ring] + move.Steps) * Step));

    protected override void Draw(Numbers state)
    {
        foreach (var (i, ring) in rings.Index()) ring.Rotation = state[i] * Step;
        foreach (var star in endStars) star.Active = false;
        for (int star = 0; star < Places; star++)
        {
            outerStars[star].Active = centreStars[star].Active = innerStars[star].Active = star >= state[Done];
            tipsStars[star].Active = star == state[Done];
            lights[star].Active = star < state[Done];
        }
    }

    protected override void Show(Numbers before, (int Ring, int Steps) move, Numbers after, Action end)
    {
        const double SettleSeconds = .3;
        rings[move.Ring].TurnTo(after[move.Ring] * Step, SettleSeconds).Then(() =>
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
        (star.Active, star.Position, star.Scale) = (true, star.Home, new(1));
        PlayNewSound("morlo_mofaliuguang");
        star.ScaleTo(new(1.2f), ShineSeconds).Then(() =>
        {
            star.MoveTo(new(0), FlySeconds);
            star.ScaleTo(new(.1f), FlySeconds).Then(() =>
            {
                star.Active = false;
                PlayNewSound("morlo_qingcuixiayige");
                end();
            });
        });
    }
}
