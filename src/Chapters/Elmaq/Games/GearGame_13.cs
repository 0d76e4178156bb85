using System.Numerics;

/// <summary>Wheels side by side, a picture on the hub of each. A press on a wheel turns it on to its next mark, presses on two pictures exchange them. It is won when both are as on the plan.</summary>
/// <param name="places">The wheel on which each picture belongs.</param>
/// <param name="turns">The mark that each wheel shows in the end.</param>
/// <param name="plan">The clue that shows both, for who has left it behind.</param>
sealed class GearGame_13(RoomPart part, int[] places, int[] turns, string plan) : PuzzleGame<Numbers, (int One, int Other)>(part, new Wheels(places, turns))
{
    const int Marks = 6, None = -1;
    const float Step = 360f / Marks, SmallStep = -160;      // the small wheel has fewer teeth
    const double Seconds = .3;

    ClickButton[] gearBtns, baseButtons; ClickButton tipsBtn; SceneObject[] bigGears, smallGears, showLights;

    Vector2[] hubs = [];
    int chosen = None;

    protected override void Init()
    {
        (WinAfter, HasWinSound, TipsButton, GameInfoName) = (.7, false, tipsBtn, plan);
        hubs = [.. baseButtons.Select(picture => picture.Home)];
        foreach (var (i, wheel) in gearBtns.Index())
        {
            wheel.clickSnd = "none";
            wheel.onDown += () => Act((i, i));
        }
        foreach (var (i, picture) in baseButtons.Index())
        {
            picture.clickSnd = "none";
            picture.onDown += () => Press(i);
        }
        Wire();
    }

    void Press(int picture)
    {
        if (!IsOpen) return;
        if (chosen != None && chosen != picture) Act((Math.Min(chosen, picture), Math.Max(chosen, picture)));
        else
        {
            AudioManager.Main.PlayClick();
            Choose(chosen == picture ? None : picture);
        }
    }

    void Choose(int picture)
    {
        chosen = picture;
        foreach (var (i, light) in showLights.Index()) light.Active = i == picture;
    }

    protected override Gesture GestureOf((int One, int Other) move) => move.One == move.Other ? gearBtns[move.One] : baseButtons[move.One];

    /// <summary>Two pictures take two presses, one less if the right one is chosen already.</summary>
    public override IEnumerable<Gesture> Way
    {
        get
        {
            foreach (var move in Search.Way(Rules, Now) ?? [])
            {
                if (move.One != move.Other && chosen != None && chosen != move.One) yield return baseButtons[chosen];
                if (chosen != move.One || move.One == move.Other) yield return GestureOf(move);
                if (move.One != move.Other) yield return baseButtons[move.Other];
            }
        }
    }

    protected override void Sound((int One, int Other) move) =>
        AudioManager.Main.PlayNewSound(move.One == move.Other ? "wisk_13_chilun" : "wisk_13_chilun1", false, null);

    protected override void Draw(Numbers state)
    {
        Choose(None);
        for (int i = 0; i < baseButtons.Length; i++)
        {
            baseButtons[i].Position = hubs[state[i]];
            bigGears[i].Rotation = Wheels.MarkOf(state, i) * Step;
            smallGears[i].Rotation = Wheels.MarkOf(state, i) * SmallStep;
        }
    }

    protected override void Show(Numbers before, (int One, int Other) move, Numbers after, Action end)
    {
        if (move.One == move.Other)
        {
            Choose(None);
            smallGears[move.One].TurnBy(SmallStep, Seconds);
            bigGears[move.One].TurnBy(Step, Seconds).Then(end);
            return;
        }
        showLights[move.One].Active = showLights[move.Other].Active = true;
        baseButtons[move.One].MoveTo(hubs[after[move.One]], Seconds);
        baseButtons[move.Other].MoveTo(hubs[after[move.Other]], Seconds).Then(() =>
        {
            Choose(None);
            end();
        });
    }

    /// <summary>For each picture the wheel it is on, then for each wheel its mark. A move names a wheel twice, or two pictures.</summary>
    sealed class Wheels(int[] places, int[] turns) : IRules<Numbers, (int One, int Other)>
    {
        readonly Numbers goal = new([.. places, .. turns]);

        public Numbers Start { get; } = new([.. Enumerable.Range(0, places.Length), .. turns.Select(_ => 0)]);

        public static int MarkOf(Numbers state, int wheel) => state[state.Count / 2 + wheel];

        public IEnumerable<(int One, int Other)> Moves(Numbers state) =>
            from one in Enumerable.Range(0, places.Length)
            from other in Enumerable.Range(one, places.Length - one)
            select (one, other);

        public Numbers Apply(Numbers state, (int One, int Other) move) => move.One == move.Other
            ? state.With((places.Length + move.One, (MarkOf(state, move.One) + 1) % Marks))
            : state.With((move.One, state[move.Other]), (move.Other, state[move.One]));

        public bool Solved(Numbers state) => state.Equals(goal);
    }
}
