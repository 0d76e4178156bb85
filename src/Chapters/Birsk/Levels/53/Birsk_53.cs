// Level 53: the echo of a mountain pass is offended, because nobody has called it for a hundred years.
// Its old tune on the bells and a game make it laugh, and it gives back the clapper of the great bell.

using static Birsk_53;
using static Birsk_53_7;
using static Millstone;

sealed class Birsk_53 : RoomPart            // the pass, shut by a gate of rock
{
    public const int Mallet = 0, Whistle = 1, Clapper = 2, Hand = 3;

    static readonly ToolItem[] Items = Table(Row(Mallet), Row(Whistle), Row(Clapper), Row(Hand));

    public static readonly int[] leftStone = [3], rightStone = [6];     // the directions of the millstones' handles, in eighths of a turn
    public static readonly int[] tune = [4, 1, 3, 0, 1, 2];             // the animals of mist, one of them twice

    Anim aniLeft, aniRight, an1;

    protected override void Init()
    {
        Music("hidelevBGM");
        Loop("sarn_fengsheng", volume: .3);
        Solved(5, Goto[3], Do(1));
        Solved(6, Goto[4], Do(1));
        Step(1,
            Hide(Goto[3], Goto[4], Goto[6]), Show(Goto[7]), Do<Birsk_53_3>(BothRight), Do<Birsk_53_4>(BothRight), Sound("sarn_shimoca"),
            Play(aniLeft), Play(aniRight));
        Solved(4, Goto[7], Sound("sarn_chuanyue"), Play(an1, EndLevel()));
    }
}

sealed class Birsk_53_0 : RoomPart          // the peach tree and its hungry caterpillar
{
    ClickButton[] openBtn; ClickButton getMc0; SceneObject worm, whistle; Anim[] an;

    protected override void Init()
    {
        Start(Show(worm));
        for (int i = 0; i < an.Length; i++)
            Press(i, openBtn[i], Hide(worm), Sound("echo.munches"), Play(an[i], Show(worm)), i < 2 ? Enable(openBtn[i + 1]) : Enable(getMc0));
        Pick(3, getMc0, whistle, Whistle);
    }
}

sealed class Birsk_53_1 : RoomPart          // the stone box
{
    ClickButton openBtn0, openBtn1; SceneObject mallet; Anim an0;

    protected override void Init()
    {
        On(openBtn0, Sound("stone.slide"), Toggle(an0));
        Pick(1, openBtn1, mallet, Mallet);
        Unsaved(openBtn1);      // the box is shut again when the player returns to the level
    }
}

sealed class Birsk_53_2 : _Template_EmptyRoom { GetStarsButtonV2 star; }      // the shepherd's hut

sealed class Birsk_53_2_0 : RoomPart        // the shepherd's picture scroll
{
    protected override void Init() => Shown(Clue("Birsk_53_GameInfo0"), Clue("Birsk_53_GameInfo1"));
}

/// <summary>The gate opens when both millstones point the right way. One alone changes nothing, and the player can turn it away again.</summary>
abstract class Millstone(int[] wanted, int atFirst) : RoomPart
{
    public const int BothRight = 2;

    ClickButton[] stone; Dials? dial;

    protected abstract Millstone Beside { get; }

    bool IsRight => dial?.Now.SequenceEqual(wanted) == true;     // the other millstone may ask before this one has its dial

    protected override void Init()
    {
        dial = Dials(stone, positions: 8, wanted, start: [atFirst], clue: "Birsk_53_GameInfo0", sound: "sarn_shimoca2").When(() => Beside.IsRight).Quiet();
        dial.Rested += () =>
        {
            Run([Do(1, dial.Now[0])]);
            ShowNext();
        };
        Shown(Call(ShowNext));
        Step(1, at => dial.Stand([at], isOpen: false));
        Step(BothRight, Finish(0), Set(dial.EndState));     // also for a player who has paid to skip the lock
        Win(0, dial, Finish(0));
    }

    /// <summary>The hint lamp moves on to the other stone, and back to a stone that was turned away again.</summary>
    void ShowNext()
    {
        bool isDone = IsRight && CheckGameInfo("Birsk_53_GameInfo0");
        if (isDone != Finished(0)) HintAt(0, isDone ? WalkthroughSteps[0].actions.Count : 0);
    }
}

sealed class Birsk_53_3() : Millstone(leftStone, atFirst: 6)        // left of the gate
{
    protected override Millstone Beside => Other<Birsk_53_4>();
}

sealed class Birsk_53_4() : Millstone(rightStone, atFirst: 2)       // right of the gate
{
    protected override Millstone Beside => Other<Birsk_53_3>();
}

sealed class Birsk_53_5 : RoomPart          // twelve bells, and a bronze ringer without hand and mallet
{
    ClickButton openBtn0; SceneObject hand, mallet, leaning; Anim aniLack; ZhongGame game;

    protected override void Init()
    {
        game = new(this, tune);
        Use(0, openBtn0, Hand, Sound("piece.snap"), Show(hand), If(() => Did(1), Hide(leaning), Show(mallet), Ready(game)));
        Use(1, openBtn0, Mallet, Sound("piece.snap"), If(() => Did(0), Show(mallet), Ready(game)).Else(Show(leaning)))
            .Else(Sound("echo.lacks"), Replay(aniLack));
        Host(2, game, Open<Birsk_53_7>(), Do<Birsk_53_7>(FogCleared));
    }
}

sealed class Birsk_53_6 : _Template_EmptyRoom;     // the gate of rock, shut

sealed class Birsk_53_7 : RoomPart          // the great bell in the fog, with a bronze hand at its foot
{
    public const int FogCleared = 1;

    ClickButton getMc0, openBtn0; SceneObject hand; Anim an0, an1, aniLack;

    protected override void Init()
    {
        Pick(0, getMc0, hand, Hand);
        Step(FogCleared, Sound("echo.wind"), Play(an0, Show(openBtn0)));
        Use(2, openBtn0, Clapper, Sound("piece.snap"), Sound("echo.bell", 1.2, 2.8), Play(an1), Done()).Else(Refuse(), Sound("echo.lacks"), Replay(aniLack));
    }
}

sealed class Birsk_53_8 : RoomPart          // an ear in the rock: a whistle calls the echo
{
    ClickButton openBtn0, openBtn1; SceneObject clapper; Anim an0, an1, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Whistle, Sound("echo.whistle"), Play(an0, Enable(Goto[0]))).Else(Refuse(), Sound("echo.lacks"), Replay(aniLack));
        Solved(1, Goto[0], Sound("echo.laughs"), Play(an1, Enable(openBtn1)));
        Pick(2, openBtn1, clapper, Clapper);
    }
}

sealed class Birsk_53_8_0 : RoomPart        // the echo, who wants to play
{
    MusicGame game;

    protected override void Init()
    {
        game = new(this);
        Host(game);
    }
}
