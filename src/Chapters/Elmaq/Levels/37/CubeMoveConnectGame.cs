using System.Numerics;

/// <summary>Four tubs in four shafts. The player moves one up or down by one level, and its rope pulls two others along.
/// Each of these keeps going in its own direction, and turns back at the end of its shaft. The game is won when all tubs hang as on the plan.</summary>
/// <param name="winMap">How high each tub must hang, counted from the bottom.</param>
/// <param name="connectIndex">The two tubs that each one pulls along, one pair after the other.</param>
sealed class CubeMoveConnectGame(RoomPart part, int[] winMap, int[] connectIndex)
    : PuzzleGame<Numbers, (int Tub, int Way)>(part, new Ropes(winMap, connectIndex))
{
    const double animTime = .5;
    const float offsetMove = 126;

    ClickButton[] clickBtns;    // the tubs
    ClickButton[] gaoliang;     // the places where the chosen tub can go
    SceneObject[] xuanzhong; ClickButton tipsBtn;
    SceneObject[] arrows;       // which way each tub goes when it is pulled
    SceneObject[] pulled;       // the same arrows, shining
    SceneObject[] chains;       // the chains from each tub to those it pulls

    Choice chosen;                      // a tub

    protected override void Init()
    {
        (HasWinSound, TipsButton, GameInfoName) = (false, tipsBtn, "Elmaq_37_GameInfo2");      // the iron box makes its own sound when it opens
        chosen = new(Part.Panel, Light);
        clickBtns.WhenPressed(DoClickBtn);
        gaoliang.WhenPressed(Send);
        clickBtns.WhenPulledTo(gaoliang, Send);
    }

    protected override void Begin()
    {
        base.Begin();
        ShowChains(-1);
    }

    void Send(int place)
    {
        if (chosen.Piece >= 0) Act((chosen.Piece, Ropes.Top - place / Ropes.Shafts - Ropes.Height(Now, chosen.Piece)));
    }

    protected override Gesture GestureOf((int Tub, int Way) move) => clickBtns[move.Tub];

    public override bool IsForgetful => true;

    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            var state = Now;
            foreach (var move in Rules.SolutionFrom(Now) ?? [])
            {
                yield return clickBtns[move.Tub];
                yield return gaoliang[PlaceOf(move.Tub, Ropes.Height(state, move.Tub) + move.Way)];
                state = Rules.Apply(state, move);
            }
        }
    }

    protected override void Sound((int Tub, int Way) move) => PlayNewSound("kdb_37_tiekuaiyidong");

    void DoClickBtn(int tub)
    {
        if (!IsOpen) return;
        if (tub != chosen.Piece) PlayNewSound("wood.tap");
        chosen.Set(tub);
    }

    /// <summary>Lights the chosen tub and the places where it can go.</summary>
    void Light(int tub)
    {
        xuanzhong.Only(tub);
        ShowChains(tub);
        for (int place = 0; place < gaoliang.Length; place++) gaoliang[place].Visible = false;
        if (tub < 0) return;
        foreach (var move in Rules.Moves(Now).Where(move => move.Tub == tub)) gaoliang[PlaceOf(tub, Ropes.Height(Now, tub) + move.Way)].Visible = true;
    }

    /// <summary>Shows which tubs this one pulls along, and which way each will go.</summary>
    void ShowChains(int tub)
    {
        chains.Only(tub);
        for (int other = 0; other < arrows.Length; other++)
        {
            arrows[other].Visible = HasStarted;     // also at the chosen tub: the player must see its arrow turn at the end of the shaft
            pulled[other].Visible = tub >= 0 && connectIndex[(tub * 2)..(tub * 2 + 2)].Contains(other);
        }
    }

    static int PlaceOf(int tub, int height) => (Ropes.Top - height) * Ropes.Shafts + tub;

    protected override void Draw(Numbers state)
    {
        chosen.Set(IsOpen ? chosen.Piece : -1);
        for (int tub = 0; tub < clickBtns.Length; tub++)
        {
            clickBtns[tub].Position = Depth(state, tub);
            arrows[tub].Rotation = Ropes.IsDown(state, tub) ? 180 : 0;
        }
    }

    protected override void Unchoose() => chosen.Clear();

    protected override void Show(Numbers before, (int Tub, int Way) move, Numbers after, Action end)
    {
        int tapped = chosen.Piece;
        chosen.Clear();
        ShowChains(move.Tub);
        Tween.Start(clickBtns[move.Tub], animTime, () => t =>
        {
            float eased = t * t * (3 - 2 * t);
            for (int tub = 0; tub < clickBtns.Length; tub++) clickBtns[tub].Position = Vector2.Lerp(Depth(before, tub), Depth(after, tub), eased);
        }).Then(() =>
        {
            Draw(after);
            end();
            if (IsOpen) chosen.Set(tapped);
        });
    }

    Vector2 Depth(Numbers state, int tub) => clickBtns[tub].Home + new Vector2(0, offsetMove * (Ropes.Height(Rules.Start, tub) - Ropes.Height(state, tub)));

    /// <summary>The state holds the heights of all tubs, then the direction in which each is pulled.</summary>
    sealed class Ropes(int[] winMap, int[] connectIndex) : Rules<Numbers, (int Tub, int Way)>
    {
        public const int Shafts = 4, Top = 3;
        const int Up = 0, Down = 1;

        public static int Height(Numbers state, int tub) => state[tub];

        /// <summary>At the end of a shaft, a tub can only go back. It keeps this direction once the rope has pulled it away from there.</summary>
        public static bool IsDown(Numbers state, int tub) => state[tub] == Top || state[tub] > 0 && state[Shafts + tub] == Down;

        public override Numbers Start { get; } = new(2, 2, 2, 2, Up, Down, Up, Down);

        public override IEnumerable<(int Tub, int Way)> Moves(Numbers state) =>
            from tub in Enumerable.Range(0, Shafts) from way in new[] { 1, -1 } where state[tub] + way is >= 0 and <= Top select (tub, way);

        public override Numbers Apply(Numbers state, (int Tub, int Way) move)
        {
            state = state.With((move.Tub, state[move.Tub] + move.Way));
            foreach (int other in connectIndex[(move.Tub * 2)..(move.Tub * 2 + 2)])
            {
                bool isDown = IsDown(state, other);
                state = state.With((other, state[other] + (isDown ? -1 : 1)), (Shafts + other, isDown ? Down : Up));
            }
            return state;
        }

        public override bool Solved(Numbers state) => state.Take(Shafts).SequenceEqual(winMap);
        public override IEnumerable<Numbers> Goals => [new([.. winMap, Down, Down, Down, Down])];
    }
}
