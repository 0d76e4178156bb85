// Level 19: a flamingo is cold in a tailor's fitting room. The player cuts and sews him a suit of three cloths. He puts down his foot and drops the key.

using static Dovra_19;
using static Dovra_19_2;

sealed class Dovra_19 : RoomPart            // the tailor's shop for pets
{
    public const int Pen = 0, Scissors = 1, Spool = 2, Checks = 3, Stripes = 4, Dots = 5, Snippets = 6, MarkedLeg = 7, MarkedBody = 8, MarkedNeck = 9;
    public const int CutLeg = 10, CutBody = 11, CutNeck = 12, Suit = 13, Key = 14, SewnNeck = 15, SewnBody = 16, SewnLeg = 17;

    static readonly ToolItem[] Items = Table(
        Row(Pen), Row(Scissors, uses: 3), Row(Spool), Row(Checks), Row(Stripes), Row(Dots), Row(Snippets),
        Row(MarkedLeg, window: "tool_2"), Row(MarkedBody, window: "tool_1"),
        Row(MarkedNeck, window: "tool_0"), Row(CutLeg), Row(CutBody), Row(CutNeck), Row(Suit), Row(Key), Row(SewnNeck), Row(SewnBody), Row(SewnLeg));

    Anim aniDoor; NextButton next;

    protected override void Init() => Solved(15, Goto[6], Sound("openDoorSnd"), Play(aniDoor, Show(next)));
}

sealed class Dovra_19_0 : RoomPart          // the fitting room; the flamingo's ticket hangs beside it
{
    ClickButton openBtn0, getMc0, openBtn1, getMc1; Anim an0, an1, aniTicket, aniCold; SceneObject spool, key;

    protected override void Init()
    {
        Unveil(4, aniTicket, "paper.put");
        Shown(Clue("Dovra_19_GameInfo4"));
        Press(0, openBtn0, Sound("kdb_19_dakailian"), Play(an0, Show(getMc0)));
        Pick(1, getMc0, spool, Spool);
        Use(2, openBtn1, Suit, Sound("kdb_19_yifutao", .2, .7, 1.2), Sound("shine", 1.7), Sound("key.falls", 3.3), Play(an1, Show(getMc1)))
            .Else(Sound("beak.chatter"), Replay(aniCold));
        Pick(3, getMc1, key, Key);
    }
}

sealed class Dovra_19_1 : RoomPart          // three rolled-up samples of cloth
{
    Anim aniRoll;

    protected override void Init()
    {
        Unveil(0, aniRoll, "kdb_19_yifutao");
        Shown(Clue("Dovra_19_GameInfo0"), Clue("Dovra_19_GameInfo1"), Clue("Dovra_19_GameInfo2"));
    }
}

sealed class Dovra_19_2 : RoomPart          // the cloth machine: a plate of keys covers its mouth until it has a cloth to give
{
    public const int ChecksReady = 0, StripesReady = 2, DotsReady = 4;     // the player takes each cloth in the step after it

    ClickButton[] openBtns; SceneObject[] cloths; Anim[] anims; SceneObject xiaolian;

    protected override void Init()
    {
        Start(Show(Goto[0]), Hide(xiaolian));
        foreach (var (cloth, button) in openBtns.Index())
        {
            Shown(If(() => !Did(2 * cloth), Finish(cloth)));       // no cloth to take yet, so hints lead to the keys
            Step(2 * cloth,
                Finish(cloth, actions: 0), Hide(Goto[0]), Show(xiaolian), Sound("laugh.child"), Sound("cupboard.open", .5), Sound("cloth", 1),
                Play(anims[cloth], Show(button)));
            Pick(2 * cloth + 1, button, cloths[cloth], Checks + cloth, Finish(cloth), If(() => !Did(1, 3, 5), Show(Goto[0]), Hide(xiaolian)));
        }
    }
}

sealed class Dovra_19_2_0 : RoomPart        // the keys of the machine: three pictures for each cloth, and the cloths in any order
{
    const int Delete = 17, Enter = 18;      // the keys after the pictures
    static readonly int[] checksCode = [10, 2, 14], stripesCode = [12, 5, 8], dotsCode = [16, 4, 7];

    ClickButtonLight[] clickBtns; SceneObject[] passwordSprite; Anim cuowuAnim;

    protected override void Init()
    {
        var keys = Keys(clickBtns[..Delete], passwordSprite, checksCode, clue: "Dovra_19_GameInfo0", sound: "kdb_19_jisuanqi")
            .Wrong(cuowuAnim).Back(clickBtns[Delete]);
        On(clickBtns[Enter], If(() => !keys.Now.Contains(-1), Try(keys)));
        Win(0, keys, Close(), Do<Dovra_19_2>(ChecksReady));
        Win(1, keys.Also(stripesCode, clue: "Dovra_19_GameInfo1"), Close(), Do<Dovra_19_2>(StripesReady));
        Win(2, keys.Also(dotsCode, clue: "Dovra_19_GameInfo2"), Close(), Do<Dovra_19_2>(DotsReady));
    }
}

sealed class Dovra_19_3 : RoomPart          // the bookshelf: the bars of a locked box hold the books in place
{
    ClickButton getMc0; ClickButton[] openBtns; SceneObject bag; Anim an0, aniMoth; Anim[] books; GetStarsButtonV2 star;

    protected override void Init()
    {
        Start(Disable(star));
        Unsaved([star, .. openBtns, .. books]);         // until the player has found the star, the books are back when the level is entered again
        Solved(0, Goto[0], Sound("iron.slide"), Sound("box.open", .8), Play(an0, Show(getMc0), If(() => !StarIsTaken(), Show(openBtns))));
        Pick(1, getMc0, bag, Snippets);
        Empty(openBtns[0], first: 0, Enable(star));
        Empty(openBtns[1], first: 3, Sound("whoosh", .4), Replay(aniMoth));
        Step(8, [Hide(openBtns), .. books.Select((book, i) => If(() => book.Time > 0, After(.3 * i, Sound("kdb_19_shuben"), Rewind(book))))]);
        On(star, Do(8));
    }

    /// <summary>Each press takes out the next of three books. The last one reveals what is behind them.</summary>
    void Empty(ClickButton row, int first, params Effect[] behind)
    {
        Effect[] TakeOut(int book) => book < first + 2
            ? [Sound("book.slide"), Meanwhile(Play(books[book]))]
            : [Sound("book.slide"), Hide(row), Play(books[book], behind)];
        On(row, If(() => books[first].Time == 0, TakeOut(first)).Else(If(() => books[first + 1].Time == 0, TakeOut(first + 1)).Else(TakeOut(first + 2))));
    }
}

sealed class Dovra_19_3_0 : RoomPart        // the lock of the box: the three signs of the ticket
{
    static readonly int[] ticketSigns = [4, 1, 2];          // feather, thimble and bow

    ClickButton[] btnArr;

    protected override void Init() => Win(Wheels(btnArr, ticketSigns, clue: "Dovra_19_GameInfo4", sound: "kdb_13_tieqian").Quiet());
}

sealed class Dovra_19_4 : RoomPart          // the cutting table
{
    // The pieces of paper: their positions in the suit, and their rotation at the start.
    static readonly int[] snipColumns = [-406, -321, -228, -133, -25, -23, 72, 71, 176, 172, 265, 339, 415];
    static readonly int[] snipRows = [0, 0, 1, 0, -56, 57, -53, 51, -67, 47, 0, 0, 0];
    static readonly int[] snipTurns = [1, 2, 3, 0, 2, 1, 3, 0, 1, 2, 1, 0, 3];

    ClickButton getMc0, openBtn0, openBtn1, openBtn2, openBtn3; Anim aniOutline, aniPour, huangAnim, hongAnim, lanAnim;
    Anim[] aniPaper; SceneObject biObj, pieces, huangyangyi, hongyangyi, lanyangyi; Lev19PuzzleGame game;

    protected override void Init()
    {
        game = new(this, snipTurns);
        Pick(0, getMc0, biObj, Pen, Show(openBtn0));
        Use(1, openBtn0, Snippets, Sound("page", .2, .5, .8), Play(aniPour, Hide(aniPour), Show(pieces), Ready(game))).Else(Sound("hm"), Replay(aniOutline));
        Host(8, game, Hide(pieces), Show(huangyangyi, hongyangyi, lanyangyi, openBtn1, openBtn2, openBtn3));
        Mark(2, openBtn1, Dots, huangAnim, MarkedNeck, huangyangyi);
        Mark(3, openBtn2, Checks, hongAnim, MarkedBody, hongyangyi);
        Mark(4, openBtn3, Stripes, lanAnim, MarkedLeg, lanyangyi);
    }

    /// <summary>The player lays a cloth on the paper with its pattern, and the pen traces the outline.</summary>
    void Mark(int k, ClickButton paper, int cloth, Anim draws, int marked, SceneObject sample) =>
        Use(k, paper, cloth,
            If(() => Did(2, 3, 4), UseUp(Pen)), Sound("kdb_19_huarudianzi"), Sound("pen", .7),
            Play(draws, Take(marked, sample), Hide(sample, draws)))
            .Else(Sound("page"), Replay(aniPaper[k - 2]));
}

sealed class Dovra_19_5 : RoomPart          // the sewing machine
{
    // Column and row of the start and end of each seam, counted from the middle of its cloth.
    static readonly int[] neckSeams = [-4, -1, -4, 1, 0, -1, 0, 1, 2, -1, 2, 1, 4, -1, 4, 1];
    static readonly int[] bodySeams = [-2, -2, -2, 2, 2, -2, 2, 2];
    static readonly int[] legSeams = [-2, -1, 2, -1, -2, 1, 2, 1];

    const int Skip = 2;                 // the step of the walkthrough for the sewing game, which can only be done while a cloth is under the needle

    ClickButton openBtn0, getMc0, openBtn1, getMc1; SceneObject jiandao, xiantong, fangxiang, yifu;
    SceneObject[] sewn; Anim sumAnim, aniDip; CloseGame[] closeGames;

    protected override void Init()
    {
        var motor = Loop("kdb_19_fengrenjigongzuo", 0);
        closeGames = [new(this, 0, neckSeams, (3, -3), motor), new(this, 1, bodySeams, (5, -4), motor), new(this, 2, legSeams, (5, -3), motor)];

        Use(0, openBtn0, Spool, Sound("kdb_33_chazuo"), Show(xiantong, openBtn1)).Else(Sound("iron.knock"), Replay(aniDip));
        Pick(1, getMc0, jiandao, Scissors);
        Sew(0, CutNeck);
        Sew(1, CutBody);
        Sew(2, CutLeg);
        Pick(9, getMc1, yifu, Suit);
        Shown(If(() => !IsSewing, Finish(Skip)));
    }

    bool IsSewing => Enumerable.Range(0, closeGames.Length).Any(cloth => Did(2 + cloth) && !Did(5 + cloth));

    /// <summary>One cloth at a time can be under the needle. The last one is sewn to the others, so the player gets the suit instead of the cloth.</summary>
    void Sew(int cloth, int cut)
    {
        var game = closeGames[cloth];
        var others = new[] { SewnNeck, SewnBody, SewnLeg }.Where(sewn => sewn != SewnNeck + cloth);
        Use(2 + cloth, openBtn1, cut, Sound("kdb_19_yifutao"), Hide(openBtn1), Show(game.Cloth, fangxiang), Ready(game), Finish(Skip, actions: 0))
            .Else(Sound("iron.knock"), Replay(aniDip));
        Host(5 + cloth, game, Finish(Skip), Hide(game.Cloth, fangxiang), If(() => !Did(5, 6, 7), Take(SewnNeck + cloth, sewn[cloth]), Show(openBtn1))
            .Else([.. others.Select(UseUp), Sound("kdb_19_yifutao"), Sound("kdb_19_fengrenjiluoxia", 1.2), Play(sumAnim, Show(getMc1, yifu), Hide(sumAnim))]));
    }
}

sealed class Dovra_19_6 : RoomPart          // the lock of the shop door
{
    ClickButton openBtn0; Anim an0, aniHandle;

    protected override void Init() => Use(0, openBtn0, Key, Sound("unlock", .6), Play(an0)).Else(Sound("door.stuck"), Replay(aniHandle));
}

/// <summary>The window of a cloth with chalk lines. The scissors cut along them.</summary>
abstract class Dovra_19_Marked(int cloth, int cut) : RoomPart
{
    ClickButton openBtn0; Anim jianbuAnim; SceneObject huangbu;

    protected override void Init() => Combine(openBtn0, jianbuAnim, huangbu, cloth, with: Scissors, into: cut);
}

sealed class Dovra_19_tool_0() : Dovra_19_Marked(MarkedNeck, CutNeck);

sealed class Dovra_19_tool_1() : Dovra_19_Marked(MarkedBody, CutBody);

sealed class Dovra_19_tool_2() : Dovra_19_Marked(MarkedLeg, CutLeg);
