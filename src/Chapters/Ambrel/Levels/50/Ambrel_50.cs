// Level 50: every toy must be in its place before the child wakes. The glass door of the shelf lacks its handle.
// Behind it they all wait, and the one gap has the player's shape.

using System.Numerics;
using static Ambrel_50;

sealed class Ambrel_50 : RoomPart           // the nursery at first light, as a toy sees it
{
    public const int Magnifier = 0, RoundKey = 1, Photos = 2, HeartKey = 3, Marble = 4, Handle = 5;

    static readonly ToolItem[] Items = Table(Row(Magnifier), Row(RoundKey), Row(Photos, window: "tool_0"), Row(HeartKey), Row(Marble), Row(Handle));

    ClickButton next; Anim aniSunrise, aniHome;

    protected override void Init()
    {
        Loop("birds.loop", volume: .5);
        Solved(7, Goto[6], Sound("openDoorSnd"), Sound("shelf.wakes", .8), Meanwhile(Play(aniSunrise, Show(next))));
        On(next, Sound("jump", .2, 1), Sound("key.turn", 1.8, 2.3), Sound("cheer", 2.2), Play(aniHome, EndLevel()));      // the player takes the free place
    }
}

sealed class Ambrel_50_0 : RoomPart         // a shoe box, with a wooden caterpillar that holds its lid
{
    ClickButton getMc0; SceneObject mc0; Anim an0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_openBoxSnd"), Play(an0, Enable(getMc0)));
        Pick(1, getMc0, mc0, Magnifier);
    }
}

sealed class Ambrel_50_0_0 : RoomPart       // the caterpillar wants to sleep on its leaf
{
    MoveToTarPointGame game; SceneObject[] whirlArr;

    protected override void Init()
    {
        game = new(this);
        Host(game);
        Unsaved(whirlArr);
    }
}

sealed class Ambrel_50_1 : RoomPart         // a photo of the toys' party, too small to make out
{
    public static readonly int[] inPhoto = [0, 3, 1, 2];    // the four toys with balloons, from the left

    const float Enlarged = 2;

    ClickButton openBtn0, res1; SceneObject bigImg; Anim an0, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Magnifier, Clue("Ambrel_50_GameInfo0"), Sound("glass.clink", .4), Play(an0, Hide(an0), Show(res1, bigImg)))
            .Else(Refuse(), Sound("hm"), Replay(aniLack));
        res1.onDrag += _ => Enlarge();
        Enlarge();
    }

    // The point under the middle of the lens stays in place.
    void Enlarge() => bigImg.Position = bigImg.Home - (Enlarged - 1) * (res1.Position - bigImg.Home);
}

sealed class Ambrel_50_2 : RoomPart         // the toy chest
{
    ClickButton getMc0, getMc1; SceneObject res0, res1; Anim an0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_openBoxSnd"), Play(an0, Enable(getMc0, getMc1)));
        Pick(1, getMc0, res0, Marble);
        Pick(2, getMc1, res1, RoundKey);
    }
}

sealed class Ambrel_50_2_0 : RoomPart       // the front of the chest, where four friends hold balloons
{
    public static readonly int[] balloons = [3, 1, 2, 4];   // the stripe of each friend's balloon, from the bottom

    const float Stripe = 80;

    ClickButton[] btnArr, strings;

    protected override void Init() => Win(0, Sliders(btnArr, positions: 5, balloons, sound: "sarn_mimayixia").Rise(Stripe).Along(strings).Quiet().WinAfter(.3));
}

sealed class Ambrel_50_3 : RoomPart         // a drawer, kept shut by a ball
{
    ClickButton openBtn0, openBtn1; SceneObject res0, res1; Anim an0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_chouti"), Play(an0, Enable(openBtn0, openBtn1)));
        Pick(1, openBtn0, res0, Photos);
        Pick(2, openBtn1, res1, HeartKey);
    }
}

sealed class Ambrel_50_3_0 : RoomPart       // the ball, with the third of its marbles missing
{
    ClickButton openBtn0; ClickButton[] itemArr; Anim aniLack; Turn3DBallGame game;

    protected override void Init()
    {
        game = new(this) { MovesBeforeReady = true };
        Use(0, openBtn0, Marble, Call(game.PutMissing), Sound("piece.put"), Show(itemArr[2]), Ready(game)).Else(Sound("wood.tap"), Replay(aniLack));
        Host(1, game);
    }
}

sealed class Ambrel_50_4 : RoomPart         // the dolls' wardrobe
{
    ClickButton openBtn0; Anim an0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, HeartKey, Sound("key.turn", .3), Sound("cupboard.open", .9), Play(an0), Show(Goto[0]))
            .Else(Refuse(), Sound("door.stuck"), Replay(aniLack));
}

sealed class Ambrel_50_4_0 : RoomPart       // five nightcaps on their pegs
{
    public static readonly int[] caps = [0, 4, 3, 1, 2];

    protected override void Init() => Shown(Clue("Ambrel_50_GameInfo1"), If(() => CheckGameInfo("Ambrel_50_GameInfo2"), Clue("Ambrel_50_GameInfo3")));
}

sealed class Ambrel_50_tool_0 : RoomPart    // three photos of five sleepers
{
    public static readonly int[] sleepers = [3, 4, 0, 2, 1];    // the peg of each sleeper's nightcap

    const float Aside = 560;
    const double Seconds = .4;

    ClickButton openBtn0; SceneObject[] itemArr;

    protected override void Init()
    {
        Step(0, Clue("Ambrel_50_GameInfo2"), If(() => CheckGameInfo("Ambrel_50_GameInfo1"), Clue("Ambrel_50_GameInfo3")));
        On(openBtn0, If(() => !Did(0), Do(0)), Sound("page"), Call(LayUnder));
        Unsaved(itemArr);
        foreach (var (i, photo) in itemArr.Index()) photo.Order = itemArr.Length - i;
    }

    void LayUnder()
    {
        var hold = Hold();
        var top = itemArr.MaxBy(photo => photo.Order)!;
        var from = top.Position;
        top.MoveTo(from - new Vector2(Aside, 0), Seconds).Then(() =>
        {
            foreach (var photo in itemArr) photo.Order++;
            top.Order -= itemArr.Length;
            top.MoveTo(from, Seconds).Then(hold.Dispose);
        });
    }
}

sealed class Ambrel_50_5 : RoomPart         // a travelling case with clocks under its flap
{
    ClickButton openBtn0, getMc0; SceneObject mc0; Anim an0, an1, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, RoundKey, Sound("key.turn", .3), Sound("sarn_openBoxSnd", .9), Play(an0), Show(Goto[0]))
            .Else(Refuse(), Sound("cloth"), Replay(aniLack));
        Solved(1, Goto[0], Sound("sarn_openBoxSnd"), Play(an1, Enable(getMc0)));
        Pick(2, getMc0, mc0, Handle);
    }
}

sealed class Ambrel_50_5_0 : RoomPart       // the clocks: when does each nightcap go to bed?
{
    public static readonly int[] bedtimes = [8, 11, 10, 3, 7];   // hours, from the left

    ClickButton[] btnArr;

    protected override void Init() => Win(0, Dials(btnArr, positions: 12, bedtimes, sound: "sarn_mimayixia").PointsToTap().Quiet().WinAfter(.3), UseUp(Photos));
}

sealed class Ambrel_50_6 : RoomPart         // the glass door, with a bare spindle instead of its handle
{
    ClickButton openBtn0; Anim an0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, Handle, Sound("piece.snap", .4), Sound("key.turn", .9), Sound("wood.creak", 1.5), Play(an0))
            .Else(Refuse(), Sound("glass.clink"), Replay(aniLack));
}

sealed class Ambrel_50_7 : RoomPart         // a wooden flower in pieces, for fun
{
    MakecirrightGame game; Anim aniWake;

    protected override void Init()
    {
        game = new(this);
        Host(game, Sound("flower.wakes", .6), Play(aniWake));
    }
}
