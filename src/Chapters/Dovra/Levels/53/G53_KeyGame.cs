/// <summary>Four pins in a lock that is cut open. A tap kicks a pin up, and it sinks back at its own speed.
/// The lock opens when all four are at the gold line or above it at the same time.</summary>
sealed class G53_KeyGame(RoomPart part) : PuzzleGame(part)
{
    const float moveDis = 240, winPosY = 120, keyRotate = -1.8f;
    const double KeySeconds = .2, keyMoveUpTime = .15, doUpTime = .5, SettleSeconds = .5, TapSeconds = .4;

    // A player who just taps the pins from one end to the other is always too late, however quick. Doing so again and again rarely helps.
    static readonly double[] downTime = [1.2, 6.6, .5, 2.9];
    static readonly int[] clickIndexOnPass = [1, 3, 0, 2];      // the slowest pin comes first

    ClickButton[] clickButtons; SceneObject[] pins, springs; SceneObject tranKey, tranKeyRotate, glow;

    readonly float[] heights = new float[downTime.Length];
    readonly Tween?[] moves = new Tween?[downTime.Length];      // of the pins that are moving
    bool canClick = true, isUnlocked;

    protected override bool IsMoving => !canClick;
    protected override double SolveSeconds => doUpTime + downTime.Max() + downTime.Length * (KeySeconds + keyMoveUpTime + TapSeconds);

    bool IsAtRest => moves.All(move => move == null);

    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            yield return new Gesture(clickButtons[clickIndexOnPass[0]]) { When = () => IsOpen && IsAtRest };
            foreach (int pin in clickIndexOnPass.Skip(1)) yield return new Gesture(clickButtons[pin]) { When = () => IsOpen };
        }
    }

    protected override void Init()
    {
        (WinAfter, HasWinSound) = (.6, false);      // the sound of the bolt is enough
        foreach (var button in clickButtons) button.clickSnd = "none";
        clickButtons.WhenPressed(pin =>
        {
            if (!IsOn) return;
            if (IsOpen && moves[pin] == null) Kick(pin);
            else Sound("ui.no");        // the key is still on its way to another pin, or this one is still sinking
        });
        Draw();
    }

    /// <summary>Moves the key under a pin and turns it.</summary>
    void Kick(int pin)
    {
        canClick = false;
        tranKey.MoveTo(new(clickButtons[pin].Home.X, tranKey.Home.Y), KeySeconds).Then(() =>
        {
            Sound("yek53_ZhuangKey");
            tranKeyRotate.TurnTo(keyRotate, keyMoveUpTime).Then(() =>
            {
                canClick = true;
                tranKeyRotate.TurnTo(0, keyMoveUpTime);
                if (isUnlocked) return;
                Sound("yek53_KeyMove");
                Move(pin, moveDis, doUpTime).Then(() => Move(pin, 0, downTime[pin]).Ease(t => t).Then(() => moves[pin] = null));
            });
        });
    }

    Tween Move(int pin, float to, double seconds) => moves[pin] = Tween.Start(this, seconds, () =>
    {
        float from = heights[pin];
        return t =>
        {
            heights[pin] = from + (to - from) * t;
            Draw();
            if (!isUnlocked && heights.All(height => height >= winPosY)) Unlock();
        };
    });

    void Unlock()
    {
        isUnlocked = true;
        for (int pin = 0; pin < moves.Length; pin++)
        {
            moves[pin]?.Stop();
            Move(pin, winPosY, SettleSeconds);
        }
        tranKey.FadeTo(0, SettleSeconds);
        if (IsOn) Finish();
    }

    protected override async Task Solve(Routine routine)
    {
        await routine.Until(() => IsAtRest || isUnlocked);
        foreach (int pin in clickIndexOnPass)
        {
            await routine.Until(() => canClick);
            if (!isUnlocked) Kick(pin);
        }
        await routine.Until(() => isUnlocked);
    }

    public override void ResetAll(bool isInstant)
    {
        foreach (var move in moves) move?.Stop();
        Array.Clear(moves);
        Array.Clear(heights);
        Draw();
    }

    protected override void DrawSolved()
    {
        if (isUnlocked) return;         // the pins are still settling, so that the player can watch
        isUnlocked = true;
        Array.Fill(heights, winPosY);
        tranKey.Alpha = 0;
        Draw();
    }

    void Draw()
    {
        foreach (var (i, pin) in pins.Index())
        {
            pin.Position = pin.Home - new System.Numerics.Vector2(0, heights[i]);
            springs[i].Scale = new(1, (pin.Position.Y - springs[i].Home.Y) / (pin.Home.Y - springs[i].Home.Y));
        }
        glow.Visible = isUnlocked;
    }

    static void Sound(string name) => PlayNewSound(name);
}
