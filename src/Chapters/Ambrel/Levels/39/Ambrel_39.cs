// Level 39: a dust bunny in the vacuum cleaner opens his flap for anyone who beats him at his board game.
// Three lolly sticks give the code for the till that holds his piece.

using System.Numerics;
using static Ambrel_39;

sealed class Ambrel_39 : RoomPart           // inside the dust bag
{
    public const int Scissors = 0, RoundStick = 1, PointedStick = 2, WavyStick = 3, Crank = 4, Hare = 5, Key = 6;

    static readonly ToolItem[] Items = Table(Row(Scissors), Row(RoundStick), Row(PointedStick), Row(WavyStick), Row(Crank), Row(Hare), Row(Key));

    Anim aniHost; NextButton next;

    protected override void Init() => Solved(8, Goto[6], Sound("bunny.hops", .2, .6), Sound("cardboard", 1.1), Meanwhile(Play(aniHost, Show(next))));
}

sealed class Ambrel_39_0 : RoomPart         // an ice-cream wrapper, which shows the stand with all its sticks
{
    ClickButton GetMc0, GetMc1; SceneObject mc0, mc1;

    protected override void Init()
    {
        Shown(Clue("Ambrel_39game1Info"));
        Pick(0, GetMc0, mc0, Scissors);
        Pick(1, GetMc1, mc1, PointedStick);
    }
}

sealed class Ambrel_39_1 : RoomPart         // a sock, tied up with a string
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniTug;

    protected override void Init()
    {
        Use(0, OpenBtn0, Scissors, Sound("tnf_jiandao", .3), Play(anim0, Enable(GetMc0))).Else(Sound("cloth"), Replay(aniTug));
        Pick(1, GetMc0, mc0, Crank);
    }
}

sealed class Ambrel_39_2 : RoomPart         // the toy till: the crank opens one drawer, the right pictures another
{
    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim0, anim1, aniHole;

    protected override void Init()
    {
        Use(0, OpenBtn0, Crank, Sound("gears", .4), Sound("tnf_OpenBox", 1.3), Play(anim0, Enable(GetMc0))).Else(Sound("door.stuck"), Replay(aniHole));
        Pick(1, GetMc0, mc0, WavyStick);
        Solved(2, Goto[0], Sound("tnf_OpenBox", .2), Play(anim1, Enable(GetMc1)));
        Pick(3, GetMc1, mc1, Hare);
    }
}

sealed class Ambrel_39_2_0 : RoomPart       // the three windows of the till
{
    // What the stand shows with the right sticks: a mouse, a kite, a fish.
    static readonly int[] seen = [.. Ambrel_39_4.boxPass.Select((stick, slot) => (stick - 1) * 3 + slot)];

    ClickButton[] wheel;

    protected override void Init() => Win(0, Wheels(wheel, seen, clue: "Ambrel_39game0Info", sound: "wood.tap"));
}

sealed class Ambrel_39_3 : RoomPart         // a purse that pinches a stick: a tap opens it halfway, a tug opens it fully
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, anim1;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("lock.click"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, RoundStick, Sound("lock.click"), Play(anim1));
    }
}

sealed class Ambrel_39_4 : RoomPart         // the lolly stand: any stick goes into any slot, but only one has an end that fits
{
    public static readonly int[] boxPass = [3, 1, 2];       // the stick that belongs in each slot
    const double LowerSeconds = .8, RaiseSeconds = .4;
    const float Above = 190, Askew = 4, TooHigh = 22;

    ClickButton[] OpenBtn; SceneObject[][] put;             // for each slot the pictures of all sticks

    protected override void Init()
    {
        foreach (var (slot, button) in OpenBtn.Index())
        {
            int right = boxPass[slot];
            var stick = put[slot][right - 1];
            Step(slot, Call(() => Clear(slot, right)), Sound("wood.tap", .6), Show(stick), Disable(button), Move(() => Slide(stick, Above, 0), () => { },
                If(() => Did(0, 1, 2), Finish(0), Clue("Ambrel_39game0Info"), Call(AudioManager.instance.PlayGameWin))));
            On(button, If(() => InHand(right), Needs(right), Do(slot)).Else(Call(() => Try(slot))));
            Unsaved([.. put[slot].Where(other => other != stick)]);
        }
        Start(Hide([.. put.SelectMany(sticks => sticks)]));
    }

    SceneObject? In(int slot) => Array.Find(put[slot], stick => stick.Visible);

    /// <summary>Puts the chosen stick into a slot. A wrong one stands crooked and too high, because its end doesn't fit.
    /// It stays in the item bar, and a tap takes it out again.</summary>
    void Try(int slot)
    {
        int inHand = Inventory.instance.selectItemId;
        if (In(slot) is { } wrong)
        {
            PlayNewSound("piece.take");
            Slide(wrong, TooHigh, Above).Then(() =>
            {
                wrong.Visible = false;
                Lend();
            });
        }
        else if (inHand is RoundStick or PointedStick or WavyStick)
        {
            Clear(slot, inHand);
            Run([Sound("wood.tap", .6)]);
            var stick = put[slot][inHand - 1];
            stick.Visible = true;
            Lend();
            Slide(stick, Above, TooHigh);
            stick.Rotation = Askew;
        }
        else ShowTextInfo.instance.showCanotDo();
    }

    /// <summary>Clears the slot for a stick, and takes that stick out of all other slots.</summary>
    void Clear(int slot, int stick)
    {
        foreach (var other in put[slot]) other.Visible = false;
        foreach (var (k, sticks) in put.Index())
            if (!Did(k)) sticks[stick - 1].Visible = false;
        Lend();
    }

    void Lend()
    {
        foreach (int stick in boxPass) Inventory.instance.GetItemById(stick)?.ShowLent(put.Any(sticks => sticks[stick - 1].Visible));
    }

    Tween Slide(SceneObject stick, float from, float to)
    {
        var gate = Hold();
        stick.Position = stick.Home - new Vector2(0, from);
        return stick.MoveTo(stick.Home - new Vector2(0, to), to < from ? LowerSeconds : RaiseSeconds).Then(gate.Dispose);
    }

    /// <summary>The hint lamp puts all sticks in place once the player has found them.</summary>
    [HintMethod]
    Action? DoHint(int _) => Left.All(slot => Has(boxPass[slot])) ? PassGame : null;

    int[] Left => [.. Enumerable.Range(0, boxPass.Length).Where(slot => !Did(slot))];

    public override void PassGame() =>
        Run([.. Left.Select((slot, turn) => After(turn * .6, If(() => Has(boxPass[slot]), UseUp(boxPass[slot])), Do(slot)))]);
}

sealed class Ambrel_39_5 : RoomPart         // the board: a ring of thirty-two buttons and two short cuts
{
    // The position of each button from the middle of the cloth, and what is on it: 1 a bead, 2 a knot, 3 the thimble.
    public static readonly int[] across =
    [
        -420, -336, -252, -168, -84, 0, 84, 168, 252, 336, 420, 420, 420, 420, 420, 420,
        420, 336, 252, 168, 84, 0, -84, -168, -252, -336, -420, -420, -420, -420, -420, -420,
        115, 300, -182, -254, -336,
    ];
    public static readonly int[] down =
    [
        216, 216, 216, 216, 216, 216, 216, 216, 216, 216, 216, 144, 72, 0, -72, -144,
        -216, -216, -216, -216, -216, -216, -216, -216, -216, -216, -216, -144, -72, 0, 72, 144,
        -136, -136, -134, -66, -18,
    ];
    public static readonly int[] coordinate = [0, 0, 0, 0, 2, 0, 2, 1, 2, 1, 0, 1, 0, 1, 0, 1, 0, 2, 1, 2, 1, 2, 0, 0, 1, 1, 2, 1, 2, 0, 1, 0, 3, 2, 1, 1, 2];

    ClickButton openBtn0, getMc0; SceneObject key, piece0, piece1; Anim anim0, aniEmpty; FlightChessMinGame game;

    protected override void Init()
    {
        game = new(this, coordinate);
        Use(2, openBtn0, Hare, Sound("piece.put"), Show(piece1), Ready(game)).Else(Sound("hm"), Replay(aniEmpty));
        Unsaved(piece0, piece1);
        Host(1, game, Sound("bunny.squeaks", .2), Play(anim0, Enable(getMc0)));
        Pick(0, getMc0, key, Key);
    }
}

sealed class Ambrel_39_6 : RoomPart         // the lock of the flap, above the bunny's ears
{
    ClickButton OpenBtn0; Anim anim0, aniLock;

    protected override void Init() => Use(0, OpenBtn0, Key, Sound("key.turn", .4), Sound("unlock", 1), Play(anim0)).Else(Sound("door.stuck"), Replay(aniLock));
}
