// Level 22: an ice-cream maker is shut in his cold room.
// A sundae, a mended scoop and a chocolate penguin lead to the battery that frees him, and he has the key.

using static Dovra_22;

sealed class Dovra_22 : RoomPart            // the ice-cream parlour
{
    public const int Bowl = 0, Handle = 1, Sponge = 2, Knobs = 3, Coin = 4, Battery = 5, Chocolate = 6, Scoop = 8, Key = 9;
    public static readonly ItemPiece OtherChocolate = new(Chocolate, 2);

    static readonly ToolItem[] Items = Table(
        Row(Bowl), Row(Handle, window: "tool_0"), Row(Sponge), Row(Knobs), Row(Coin), Row(Battery),
        Row(Chocolate, pieces: 2), Row(Chocolate, pieces: 2), Row(Scoop, uses: 4), Row(Key));

    public const int BoardUnfolded = 0, ColdRoomOpened = 1;

    Anim aniOpen0, aniOpen1, aniOpen2; ClickButton board; NextButton nextButton;

    protected override void Init()
    {
        Step(BoardUnfolded, Sound("bead", .1), Sound("wood.slide", 1.2), Sound("shine", 2), Play(aniOpen0, Show(board)));
        Step(ColdRoomOpened, Sound("iron.door"), Sound("steam", .3), Sound("hey", 1.8), Play(aniOpen1));
        Solved(2, Goto[6], Sound("openDoorSnd"), Play(aniOpen2, Show(nextButton)));
        On(board, Read("Dovra_22_GameInfo2"));
    }
}

sealed class Dovra_22_0 : RoomPart          // the menu behind frost
{
    ClickButton OpenBtn0, butGetItem; SceneObject goItem; Anim anim0;

    protected override void Init()
    {
        Pick(1, butGetItem, goItem, Coin);
        Use(0, OpenBtn0, Sponge, Sound("wipe", .2, .9, 1.6), Play(anim0, Clue("Dovra_22_GameInfo0")));
    }
}

sealed class Dovra_22_1 : RoomPart          // four tubs of ice cream: what is frozen in them?
{
    ClickButton GetMc0, butGetItem, butGetItem1; ClickButton[] butOpen; SceneObject Mc0, goItem, goItem1; Anim[] aniOpen;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Sponge);
        Use(1, butOpen[0], Scoop, Sound("dig", .3, .9), Play(aniOpen[0], Show(butGetItem)));
        Use(2, butOpen[1], Scoop, Sound("dig", .3, .9), Play(aniOpen[1], Show(butGetItem1)));
        Use(3, butOpen[2], Scoop, Sound("dig", .3, .9), Sound("ice.knock", 1.3), Play(aniOpen[2]));
        Use(4, butOpen[3], Scoop, Sound("dig", .3, .9), Sound("ice.knock", 1.3), Play(aniOpen[3]));
        Pick(5, butGetItem, goItem, Chocolate);
        Pick(6, butGetItem1, goItem1, OtherChocolate);
    }
}

sealed class Dovra_22_2 : RoomPart          // the sundae machine, which makes anything on the menu
{
    // From the top: 0 ball, 1 star, 2 wafer, 3 cherries.
    static readonly int[] answerValue = [3, 0, 1, 2], answerValue1 = [1, 2, 0, 0], answerValue2 = [2, 3, 1, 0];

    ClickButton butGetItem, butGetItem1, freezerPicture; ClickButton[] clickPassword; SceneObject goItem, goItem1; Anim aniOpen;

    protected override void Init()
    {
        const string Menu = "Dovra_22_GameInfo0";
        var first = Wheels(clickPassword, answerValue, clue: Menu, sound: "click");
        var sundaes = new[] { first, first.Also(answerValue1, Menu), first.Also(answerValue2, Menu) };
        foreach (var sundae in sundaes) Win(sundae, Do(0));
        Step(0,
            Disable(clickPassword), Sound("motor"), Sound("ding", .7),
            Play(aniOpen, [Hide(clickPassword), .. sundaes.Select(ShowSolved), Show(butGetItem, butGetItem1, freezerPicture), Clue("Dovra_22_GameInfo1")]));
        On(freezerPicture, Read("Dovra_22_GameInfo1"));
        Pick(5, butGetItem, goItem, Handle);
        Pick(6, butGetItem1, goItem1, Knobs);
    }
}

sealed class Dovra_22_3 : RoomPart          // the old freezer; for a coin it unfolds a board on the counter
{
    ClickButton butUseItem, butGetItem; SceneObject goItem, lamp, iced; Anim aniWin, aniThaw, aniCoin;

    protected override void Init()
    {
        Solved(1, Goto[0],
            Hide(iced), Enable(butUseItem), Meanwhile(Play(aniThaw)), Sound("ice.crack", .2), Sound("cupboard.open", .5), Play(aniWin, Show(butGetItem)));
        Pick(3, butGetItem, goItem, Bowl, Sound("box.close", .8), Meanwhile(Rewind(aniWin, Show(lamp))));
        Use(0, butUseItem, Coin, Sound("coin.in", .4), Play(aniCoin, Clue("Dovra_22_GameInfo2"), Close(), Do<Dovra_22>(BoardUnfolded)));
    }
}

sealed class Dovra_22_3_0 : RoomPart        // the two dials of the freezer
{
    static readonly int[] endPassWord = [3, 6];     // eighths of a turn

    ClickButton butUseItem; ClickButton[] clickBtns; SceneObject[] rotateObjs; Anim ani0, aniBare;

    protected override void Init()
    {
        Use(0, butUseItem, Knobs, Sound("lock.click", .6, .9), Sound("ice.crack", 1.1), Play(ani0, Enable(clickBtns)))
            .Else(Sound("ice.knock"), Replay(aniBare));
        Win(Dials(clickBtns, positions: 8, endPassWord, clue: "Dovra_22_GameInfo1", sound: "sarn_chilun0").Turning(rotateObjs));
    }
}

sealed class Dovra_22_4 : RoomPart          // the battery behind the chocolate
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("glass.slide", .2), Play(anim0, Show(GetMc0)));
        Pick(1, GetMc0, mc0, Battery);
    }
}

sealed class Dovra_22_4_0 : RoomPart        // a bar of chocolate with a penguin, two pieces missing
{
    // All fields except the bitten corner, and the field of each piece at the start.
    static readonly int[] winPosIndexS = [0, 1, 3, 4, 5, 6, 7, 8], curPosIndexS = [0, 2, 6, 3, 5, 8, 1, 4];
    static readonly int[] missingPieces = [3, 4];

    ClickButton butUseItem, wait; ClickButton[] butMoveItemS; Anim ani0, aniLack, aniScratch; ChocolatePenguin penguin;

    protected override void Init()
    {
        const string Board = "Dovra_22_GameInfo2";
        penguin = new(this, curPosIndexS, winPosIndexS);
        var begins = If(() => Did(0) && CheckGameInfo(Board), Hide(wait), Finish(1, actions: 1), Ready(penguin));
        Use(0, butUseItem, Chocolate,
            Sound("ice.crack"), Sound("piece.put", 1, 1.3),
            Play(ani0, Show([.. missingPieces.Select(piece => butMoveItemS[piece])]), Hide(ani0), begins))
            .Else(If(() => InHand(Scoop), Sound("chalk"), Replay(aniScratch)).Else(Sound("ice.knock"), Replay(aniLack)));
        Shown(begins);
        On(wait, ClueFirst());
        Host(penguin, Finish(1));
    }
}

sealed class Dovra_22_5 : RoomPart          // the cold room with the ice-cream maker inside
{
    ClickButton OpenBtn0, butGetItem; SceneObject goItem; Anim anim0, aniKnock;

    protected override void Init()
    {
        Use(0, OpenBtn0, Battery,
            Sound("lock.click", .7), Sound("power.up", .9), Sound("bolt", 1.7),
            Play(anim0, Close(), Do<Dovra_22>(ColdRoomOpened), Show(butGetItem)))
            .Else(Sound("door.knock"), Replay(aniKnock));
        Pick(1, butGetItem, goItem, Key);
    }
}

sealed class Dovra_22_6 : RoomPart          // the shop door; one of the toy penguins above it has swallowed a star
{
    const int needClickNum = 3;

    ClickButton OpenBtn0; ClickButton[] butStarS; SceneObject belly; Anim[] aniStarS; Anim anim0, aniGlow; GetStarsButtonV2 getStarsButtonV2;
    int curClickNum;

    protected override void Init()
    {
        Use(0, OpenBtn0, Key, Sound("unlock", .7), Play(anim0));

        int randIndex = QVTool.Random.Range(0, aniStarS.Length);
        getStarsButtonV2.CanClick = false;      // the star comes out by itself after enough presses on its penguin
        getStarsButtonV2.Position = belly.Position = butStarS[randIndex].Position;
        foreach (var (i, penguin) in butStarS.Index())
            On(penguin,
                Sound("wings"), Replay(aniStarS[i]),
                If(() => i == randIndex && !StarIsTaken(),
                    Sound("shine", .2), Replay(aniGlow), Call(() => curClickNum++),
                    If(() => curClickNum >= needClickNum, Call(getStarsButtonV2.Collect))));
    }
}

sealed class Dovra_22_tool_0 : RoomPart     // the handle, which needs the bowl
{
    ClickButton openBtn0; SceneObject tranItem; Anim daojuAnim;

    protected override void Init() => Combine(openBtn0, daojuAnim, tranItem, Handle, with: Bowl, into: Scoop);
}
