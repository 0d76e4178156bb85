using System.Numerics;
using Engine;

/// <summary>Curlers on four rods. A tap on a rod lifts its top one, a tap on another sets it down there; a pull from rod to rod does both. A ring shines when the curler with its sign lies in it.</summary>
sealed class Room9TowerOfHanoi : PuzzleGame<Numbers, (int From, int To)>
{
    const float Level = 104, Ground = 176, Above = -250;       // from curler to curler; the lowest one; where one passes over the rods
    const float LiftedBy = 34;
    const double LegSeconds = .17;                              // up, across, down

    readonly CurlerRods rods;
    readonly Queue<int> waiting = new();                        // taps of quick fingers, while a curler is still on its way
    int held = -1;                                              // the rod whose top curler is lifted

    ClickButton TipsBtn; ClickButton[] selectedLinesBtns; SceneObject[] btns, complatedEffect;      // rods, curlers, the light of each ring

    public Room9TowerOfHanoi(RoomPart part, CurlerRods rods) : base(part, rods)
    {
        this.rods = rods;
        Solution = [(2, 3), (1, 2), (1, 3), (1, 2), (3, 1), (3, 1), (3, 1), (3, 2), (1, 3), (1, 3), (2, 1)];
    }

    protected override void Init()
    {
        (TipsButton, GameInfoName) = (TipsBtn, "Cedrin_9_GameInfo2");
        foreach (var (rod, button) in selectedLinesBtns.Index())
        {
            button.clickSnd = "none";
            button.onDown += () =>
            {
                if (IsOpen) Touch(rod);
                else if (IsOn) waiting.Enqueue(rod);
            };
        }
    }

    void Touch(int rod)
    {
        if (held >= 0)
        {
            Choose(rod);
            return;
        }
        if (CurlerRods.TopOf(Now, rod) < 0)
        {
            AudioManager.Main.PlayNewSound("ui.no");
            return;
        }
        held = rod;
        Lift(LiftedBy);
        AudioManager.Main.PlayNewSound("piece.take");
        if (Run.Current.Finger.Held != selectedLinesBtns[rod]) return;     // a tap that had to wait
        selectedLinesBtns[rod].WhenLetGo(() =>
        {
            int over = Enumerable.Range(0, CurlerRods.Rods).MinBy(other => MathF.Abs(selectedLinesBtns[other].Middle.X - Run.Current.Finger.Position.X));
            if (held == rod && over != rod) Choose(over);
        });
    }

    void Choose(int rod)
    {
        int from = held;
        if (from == rod)
        {
            Lift(0);
            AudioManager.Main.PlayNewSound("piece.put");
        }
        held = -1;
        if (from != rod) Act((from, rod));
    }

    void Lift(float by)
    {
        int curler = CurlerRods.TopOf(Now, held);
        btns[curler].MoveTo(PositionOf(Now[curler]) - new Vector2(0, by), LegSeconds / 2);
    }

    protected override Gesture GestureOf((int From, int To) move)
    {
        var (from, to) = (selectedLinesBtns[move.From], selectedLinesBtns[move.To]);
        return new(from, [from.Middle + to.OnScreen - from.OnScreen]);
    }

    protected override void Refuse((int From, int To) move)
    {
        AudioManager.Main.PlayNewSound("ui.no");
        Draw(Now);
        btns[CurlerRods.TopOf(Now, move.To)].Shake();          // the rod is full
    }

    protected override void Sound((int From, int To) move) => AudioManager.Main.PlayNewSound("piece.take");

    protected override void Draw(Numbers state)
    {
        held = -1;
        waiting.Clear();
        foreach (var (i, curler) in btns.Index())
        {
            Run.Current.Clock.StopTweens(curler);
            curler.Position = PositionOf(state[i]);
        }
        Look(state);
    }

    protected override void Look(Numbers state)
    {
        foreach (var (i, ring) in complatedEffect.Index()) ring.Active = rods.IsRight(state, i);
    }

    protected override void Show(Numbers before, (int From, int To) move, Numbers after, Action end)
    {
        int curler = CurlerRods.TopOf(before, move.From);
        var (old, next) = (PositionOf(before[curler]), PositionOf(after[curler]));
        if (curler < complatedEffect.Length) complatedEffect[curler].Active = false;
        btns[curler].MoveTo(old with { Y = Above }, LegSeconds).Then(() => btns[curler].MoveTo(next with { Y = Above }, LegSeconds).Then(() => btns[curler].MoveTo(next, LegSeconds).Then(() =>
        {
            AudioManager.Main.PlayNewSound("piece.put");
            Look(after);
            end();
            while (IsOpen && waiting.TryDequeue(out int rod)) Touch(rod);
        })));
    }

    Vector2 PositionOf(int place) => new(selectedLinesBtns[place / CurlerRods.Room].Position.X, Ground - Level * (place % CurlerRods.Room));
}
