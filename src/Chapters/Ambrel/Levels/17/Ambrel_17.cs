// Level 17: nothing leaves the letter box without a stamp. The letters of the four postmen give the code for the safe, which holds a tin pigeon.
// She takes the post out through the iron door, and the player with it.

using static Ambrel_17;

sealed class Ambrel_17 : RoomPart           // a post office of sheet iron
{
    public const int Envelope = 0, Messenger = 1, Pigeon = 2, Stamp = 3, Scissors = 4, Letter = 5, StampedLetter = 6, SmallKey = 7;

    // The envelope is only there to be looked at.
    static readonly ToolItem[] Items = Table(
        Row(Envelope, info: "item1Show", kept: true), Row(Messenger), Row(Pigeon, window: "tool_1"), Row(Stamp),
        Row(Scissors), Row(Letter, window: "tool_0"), Row(StampedLetter), Row(SmallKey));

    Anim an0; NextButton next;

    protected override void Init() => Solved(3, Goto[7], Sound("sarn_tiemen"), Sound("wings", 1.2), Play(an0, Show(next)));
}

/// <summary>The envelope and the four postmen. The number is complete once the player has seen all five.</summary>
abstract class PostClue(int which) : RoomPart
{
    protected override void Init() =>
        Shown(
            Clue($"Ambrel_17_GameInfo{which}"),
            If(() => Enumerable.Range(0, 5).All(i => CheckGameInfo($"Ambrel_17_GameInfo{i}")), Clue("Ambrel_17_GameInfo5")));
}

/// <summary>A toy that carries post. Its bundle of letters fans out when the player first comes near.</summary>
abstract class Postman(int which) : PostClue(which)
{
    Anim aniFan;

    protected override void Init()
    {
        base.Init();
        Unveil(0, aniFan, "pages");
    }
}

sealed class Ambrel_17_0() : PostClue(0)    // the counter: an envelope with four stamps, and a drawer
{
    ClickButton openBtn0, openBtn1, openBtn2, getMc0; SceneObject mc0, mc1, mc2; Anim an0, aniTurn, aniLack;

    protected override void Init()
    {
        base.Init();
        Unveil(4, aniTurn, "paper.put");
        Use(0, openBtn0, SmallKey, Sound("key.in", .2), Sound("key.turn", .6), Sound("drawer.open", 1.1), Play(an0, Show(openBtn1, openBtn2)))
            .Else(Refuse(), Sound("door.stuck"), Replay(aniLack));
        Pick(1, openBtn1, mc1, Stamp);
        Pick(2, openBtn2, mc2, Scissors);
        Pick(3, getMc0, mc0, Envelope);
    }
}

sealed class Ambrel_17_1() : Postman(1);    // the tram

sealed class Ambrel_17_2() : Postman(2);    // the paper ship

sealed class Ambrel_17_3() : Postman(3);    // the balloon

sealed class Ambrel_17_4 : RoomPart         // a mailbag, sewn up
{
    ClickButton openBtn0, getMc0; SceneObject mc0; Anim an0, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Scissors, Sound("scissors", .3, .7, 1.1), Sound("cloth", 1.6), Play(an0, Enable(getMc0)))
            .Else(Refuse(), Sound("cloth"), Replay(aniLack));
        Pick(1, getMc0, mc0, Letter);
    }
}

sealed class Ambrel_17_5() : Postman(4);    // the tin snail

sealed class Ambrel_17_6 : RoomPart         // the safe
{
    ClickButton getMc0, getMc1; SceneObject mc0, mc1; Anim an0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("safe.open"), Play(an0, Enable(getMc0, getMc1)));
        Pick(1, getMc0, mc0, SmallKey);
        Pick(2, getMc1, mc1, Pigeon);
    }
}

sealed class Ambrel_17_6_0 : RoomPart       // the number keys of the safe, under four stamps without pictures
{
    public static readonly int[] counted = [9, 5, 6, 8];        // the number of letters that ship, snail, tram and balloon carry

    ClickButton[] buttonArr; SceneObject[] numArr;

    protected override void Init() => Win(Keys(buttonArr, numArr, counted, clue: "Ambrel_17_GameInfo5", sound: "elelocks"));
}

sealed class Ambrel_17_7 : RoomPart         // the pigeon hole
{
    ClickButton openBtn0; Anim an0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, Messenger, Sound("wings", .1), Sound("pigeon.coo", 1.2), Sound("ding", 2.3, 2.6), Play(an0))
            .Else(Refuse(), Sound("iron.knock"), Replay(aniLack));
}

sealed class Ambrel_17_tool_0 : RoomPart    // the letter, with an empty frame for the stamp
{
    ClickButton OpenBtn0; SceneObject whole; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Stamp, UseUp(Letter), Sound("paper.put", .6), Play(anim0, Take(StampedLetter, whole), Close()))
            .Else(Refuse(), Sound("paper.put"), Replay(aniLack));
}

sealed class Ambrel_17_tool_1 : RoomPart    // the pigeon, with her beak open
{
    ClickButton OpenBtn0; SceneObject whole; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, StampedLetter, UseUp(Pigeon), Sound("piece.snap", .7), Sound("pigeon.coo", 1), Play(anim0, Take(Messenger, whole), Close()))
            .Else(Refuse(), Sound("pigeon.coo"), Replay(aniLack));
}
