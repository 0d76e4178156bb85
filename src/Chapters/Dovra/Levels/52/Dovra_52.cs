// Level 52: a shy sailmaker's letter travels around the harbour. It is sealed in his loft, carried by the mail boat and opened at the lighthouse.
// The answer makes him come out.

using static Dovra_52;
using static Dovra_52_Room53;

sealed class Dovra_52 : RoomPart            // the quay, with three windows that light up one after the other
{
    public const int Key = 0, Matches = 1, Wax = 2, BurningWax = 3, Letter = 4, Flag = 5, Opener = 6, Gulls = 7, Answer = 8;

    static readonly ToolItem[] Items = Table(
        Row(Key), Row(Matches), Row(Wax, window: "tool_0"), Row(BurningWax), Row(Letter), Row(Flag), Row(Opener), Row(Gulls), Row(Answer));

    public static readonly int[] firstCells = [25, 27, 18, 3, 32, 21, 1, 24, 10, 9, 8, 12];     // the cells of the boats on the harbour board at the start

    public const int LetterPosted = 4, BoatSailed = 12, AnswerSent = 13;

    Anim anim0, anim0_1, anim1, anim2, anim2_1, anim3, aniTurn; SceneObject reply; GetStarsButtonV2 star;

    protected override void Init()
    {
        MusicRests();
        Loop("wind.loop", volume: .35);
        FirstSeen(18, Sound("hm", .3), Sound("wind", 1), Meanwhile(Play(anim0)));
        Step(LetterPosted,
            Hide(GotoRoom[53]), Sound("whoosh", .8), Sound("paper.put", 3.4), Play(anim1, Sound("lamp.flicker", .3), Play(anim2, Enable(GotoRoom[54]))));
        Step(BoatSailed, Hide(GotoRoom[54]), Sound("ship.horn", .5), Play(anim2_1, Sound("whoosh"), Sound("lamp.on", 1.2), Play(anim3, Enable(GotoRoom[55]))));
        Step(AnswerSent, Hide(GotoRoom[55]), UseUp(Answer), Show(reply), Sound("ship.horn", .3), Sound("wisk_52_gameWin", 1.5), Meanwhile(Play(aniTurn)),
            Rewind(anim2_1, Sound("whoosh"), Rewind(anim1,
                Sound("paper.put"), Sound("openDoorSnd", 1.2), Sound("switch", 5.4, 5.8, 6.6, 7), Sound("shine", 8), Play(anim0_1, EndLevel()))));
    }
}

sealed class Dovra_52_Room53 : RoomPart     // the sail loft
{
    public const int LetterSealed = 4;

    Anim aniMaker;

    protected override void Init()
    {
        MusicRests();
        Loop("loft.loop");
        Step(LetterSealed, Sound("hm", .2), Play(aniMaker, Open<Dovra_52>(), Do<Dovra_52>(LetterPosted)));
    }
}

sealed class Dovra_52_Room53_0() : _Template_PickupItem(Key);     // the cups, with a key between them

sealed class Dovra_52_Room53_1 : RoomPart   // the sailmaker's writing box
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0, mc1; Anim anim0;

    protected override void Init()
    {
        Use(0, OpenBtn0, Key, Sound("key.turn", .4), Sound("box.open", 1.1), Play(anim0, Enable(GetMc0))).Else(Sound("door.stuck"));
        Pick(1, GetMc0, mc0, Matches, Take(Wax, mc1), Hide(mc1));
    }
}

sealed class Dovra_52_Room53_2 : RoomPart   // sealing the letter, only possible in this order: letter, burning wax, spoon, stamp
{
    ClickButton OpenBtn0, OpenBtn1, OpenBtn2, OpenBtn3; Anim anim_qiyue, anim_huoqikuai, anim_shaozi, anim_gaizahng, aniSpoon, aniStamp;

    protected override void Init()
    {
        Use(0, OpenBtn0, Letter, Sound("paper.put", .6), Play(anim_qiyue));
        Use(1, OpenBtn1, BurningWax, Sound("match", .4), Sound("bubbles", 1.2), Play(anim_huoqikuai));
        On(OpenBtn2, If(() => Did(0, 1), Do(2)).Else(CantDo(), Sound("spoon"), Replay(aniSpoon)));
        Step(2, Disable(OpenBtn2), Sound("spoon"), Sound("bubbles", 1.2), Play(anim_shaozi));
        On(OpenBtn3, If(() => Did(2), Do(3)).Else(CantDo(), Sound("wood.tap"), Replay(aniStamp)));
        Step(3, Disable(OpenBtn3), Sound("wood.thud", 1), Sound("shine", 2), Play(anim_gaizahng, After(.5, Close(), Do<Dovra_52_Room53>(LetterSealed))));
    }
}

sealed class Dovra_52_Room53_3() : _Template_PickupItem(Letter);     // the letter that the sailmaker never dared to send

sealed class Dovra_52_Tool_0 : RoomPart     // a stick of sealing wax
{
    ClickButton OpenBtn0; SceneObject mc0; Anim anim0;

    protected override void Init() => Combine(OpenBtn0, anim0, mc0, thing: Wax, with: Matches, into: BurningWax);
}

sealed class Dovra_52_Room54 : RoomPart     // the harbour office, where a painting hides the harbour board
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init()
    {
        MusicRests();
        Loop("wisk_52_mu2");
        Press(0, OpenBtn0, Sound("wood.creak"), Play(anim0, Enable(Goto[3])));
        Solved(4, Goto[3], Sound("wisk_52_huaguan", .3), Rewind(anim0, Open<Dovra_52>(), Do<Dovra_52>(BoatSailed)));
    }
}

sealed class Dovra_52_Room54_0 : RoomPart   // the sea chest: a flag inside its lid, and under the flag a sheet with moves for the harbour board
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("box.open"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, Mc0, Flag, Enable(OpenBtn1));
        On(OpenBtn1, Read("Dovra_52_GameInfo1"));
    }
}

/// <summary>Things in the office that open at a press and hold another sheet with moves.</summary>
abstract class Dovra_52_Sheet(string sheet, string opens) : RoomPart
{
    ClickButton OpenBtn0, OpenBtn1; Anim anim0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound(opens), Play(anim0, Enable(OpenBtn1)));
        On(OpenBtn1, Read(sheet));
    }
}

sealed class Dovra_52_Room54_1() : Dovra_52_Sheet("Dovra_52_GameInfo2", "drawer.open");     // the chart cabinet

sealed class Dovra_52_Room54_2() : Dovra_52_Sheet("Dovra_52_GameInfo3", "cupboard.open");   // the locker

sealed class Dovra_52_Room54_3 : RoomPart   // the harbour board: the mail boat can sail once she has her flag
{
    ClickButton OpenBtn0; SceneObject flagged; Anim anim0; SliderGame sliderGame;

    protected override void Init()
    {
        sliderGame = new(this) { MovesBeforeReady = true };
        Loop("wisk_52_gmaemusic", volume: .5);
        LoopRests("wisk_52_mu2");
        Use(0, OpenBtn0, Flag, Sound("cloth", .5), Play(anim0, Hide(anim0), Show(flagged), Ready(sliderGame)));
        Host(sliderGame, Sound("wisk_52_chuan1"));
    }
}

sealed class Dovra_52_Room55 : RoomPart     // the lighthouse
{
    Anim aniSlippers;

    protected override void Init()
    {
        MusicRests();
        Loop("wisk_52_mu3", volume: .6);
        Solved(5, Goto[3], Sound("slippers"), Play(aniSlippers, Open<Dovra_52>(), Do<Dovra_52>(AnswerSent)));
    }
}

sealed class Dovra_52_Room55_0 : RoomPart   // the letter, which has pictures instead of words
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init() =>
        Use(0, OpenBtn0, Opener, Sound("paper.tear", .4), Sound("page", 1.2, 1.9), Play(anim0), Clue("Dovra_52_GameInfo0"));
}

sealed class Dovra_52_Room55_1 : RoomPart   // a letter opener on the letter scale
{
    ClickButton GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init() => Pick(0, GetMc0, Mc0, Opener, Sound("wood.tap", .7), Play(anim0));
}

sealed class Dovra_52_Room55_2 : RoomPart   // the song album
{
    ClickButton GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("book.open"), Play(anim0, Enable(GetMc0)));
        Pick(0, GetMc0, Mc0, Gulls);
    }
}

sealed class Dovra_52_Room55_2_0 : RoomPart // the four dials of the album, which must show the pictures of the letter
{
    static readonly int[] tarImgIndex = [4, 1, 3, 2];   // needle, boat, light and heart

    ClickButton[] baseButtons; Anim[] anims;

    protected override void Init() => Win(Wheels(baseButtons, tarImgIndex, clue: "Dovra_52_GameInfo0", sound: "wisk_52_book1").Press(anims).Quiet());
}

sealed class Dovra_52_Room55_3 : RoomPart   // a box with the answer, which was written long ago
{
    ClickButton GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("box.open"), Play(anim0, Enable(GetMc0)));
        Pick(0, GetMc0, Mc0, Answer, Done());
    }
}

sealed class Dovra_52_Room55_3_0 : RoomPart // the lid of the box, where two silver gulls must get home
{
    ClickButton OpenBtn0; ShieldMoveGame moveGame;

    protected override void Init()
    {
        moveGame = new(this) { MovesBeforeReady = true };
        Use(0, OpenBtn0, Gulls, Sound("wisk_52_huizhang"), Show(moveGame.Gulls), Ready(moveGame));
        Host(moveGame);
    }
}
