using System.Numerics;

/// <summary>A dial whose hand rests on the first of six lamps. The player must turn it to the others in a secret order. A right lamp keeps shining.
/// A wrong one sends the hand back to the first, and the player starts over from memory.</summary>
/// <param name="order">The lamps after the first, numbered from 1, in the right order.</param>
sealed class Elmaq_45_MemoryRotationGame(RoomPart part, int[] order)
    : PuzzleGame<int, int>(part, new PassWordMemoryGame.Order([.. order.Select(lamp => lamp - 1)]))
{
    const double TurnSeconds = .4, ShakeSeconds = .5;

    ClickButton dial; SceneObject[] rightObjs;      // rightObjs: the light of each lamp

    Turner hand;
    int aim;        // the last dark lamp that the player pointed to

    float Step => 360f / rightObjs.Length;

    // TapsAtOnce, because a player who knows the order is quick.
    protected override void Init() => hand = new(dial, () => IsOpen, Step, () => "sarn_chilun0", PointTo, tap: Tap, wheel: false) { TapsAtOnce = true };

    /// <summary>Turns the hand to where the player tapped the dial.</summary>
    void Tap()
    {
        float angle = QVTool.Math.AngleForDeltaVector2(-Vector2.UnitY, dial.FingerPlace - dial.Position);
        PointTo((int)MathF.Round(QVTool.Math.StandardValue(angle, -Step / 2, 360 - Step / 2) / Step) % rightObjs.Length);
    }

    void PointTo(int lamp)
    {
        if (rightObjs[lamp].Visible)
        {
            if (IsOpen) TurnTo(lamp).Then(Confirm);
        }
        else if (!IsMoving || lamp != aim) Act((aim = lamp) - 1);       // a double click counts once
    }

    static void Confirm() => PlayNewSound("pvr_45_dianliangDeng");

    Tween TurnTo(int lamp) => dial.TurnTo(lamp * Step, TurnSeconds);

    /// <summary>The hand says no.</summary>
    Tween Shake()
    {
        const int Times = 3, Degrees = 12;
        float rest = dial.Rotation;
        return Tween.Start(this, ShakeSeconds, () => t => dial.Rotation = rest + Degrees * MathF.Sin(t * Times * MathF.Tau) * (1 - t)).Ease(Ease.Linear);
    }

    protected override void Sound(int move) { }

    protected override void Draw(int right)
    {
        foreach (var (lamp, light) in rightObjs.Index()) light.Visible = lamp == 0 || order[..right].Contains(lamp);
        dial.Rotation = right == 0 ? 0 : order[right - 1] * Step;
    }

    protected override void Show(int before, int move, int after, Action end)
    {
        rightObjs[move + 1].Visible = true;
        TurnTo(move + 1).Then(() =>
        {
            if (after > before)
            {
                Confirm();
                Draw(after);
                end();
                return;
            }
            PlayNewSound("pvr_cuowuDeng");
            foreach (var light in rightObjs) light.Visible = false;
            hand.Drop();
            dial.CanClick = false;      // a press on the way back doesn't begin the next try
            Shake().Then(() => TurnTo(0).Then(() =>
            {
                dial.CanClick = true;
                ResetAll(true);         // and forgets the presses that were still waiting
                end();
            }));
        });
    }

    protected override Gesture GestureOf(int move) => new(dial, hand.HandTo((move + 1) * Step));
}
