// Level 26: he lives on this bank of the river of stars, she on the other. His picture and her glass ball open a cabinet, and her jewel box gives up a book.
// The book shows how to seat seven magpies: wing to wing, they form a bridge.

using static Birsk_26;
using static Birsk_26_1;
using static Birsk_26_3;
using static Birsk_26_3_1;

sealed class Birsk_26 : RoomPart            // a pavilion over the river
{
    public const int Bracelet = 0, BoxKey = 1, Book = 2, Sandalwood = 3, Flower = 4;

    static readonly ToolItem[] Items = Table(Row(Bracelet), Row(BoxKey), Row(Book), Row(Sandalwood), Row(Flower));

    public static readonly int[] hisSigns = [2, 4], herSigns = [1, 5];                  // the signs on their two lanterns, out of the six on each wheel
    public static readonly int[] tilesAtFirst = [4, 0, 7, 2, 8, 1, 5, 6, 3];            // the place of each piece of his picture
    public static readonly int[] birdsAtFirst = [6, 1, 4, 7, 2, 5, 0];                  // the perch of each magpie, clockwise from the top

    Anim anim0_Chair, anim1_Door; NextButton Next0;

    protected override void Init()
    {
        Loop("water.loop", volume: .35);
        Step(8, Sound("pvr_yinfeng"), Meanwhile(Play(anim0_Chair)));
        Solved(9, Goto[4], Sound("magpies.fly"), Sound("two.meet", 3.5), Meanwhile(Play(anim1_Door, Show(Next0))));
        Shown(If(() => !Did(8) && CheckGameInfo("Birsk_26_GameInfo0", "Birsk_26_GameInfo1"), Do(8)));
    }
}

sealed class Birsk_26_0 : RoomPart          // his picture, and a star behind its frame
{
    GetStarsButtonV2 GetStars;

    protected override void Init() => Solved(1, Goto[0]);
}

sealed class Birsk_26_0_0 : RoomPart        // the nine pieces of his picture
{
    Anim anim0; AcaciaPuzzleGame game;

    protected override void Init()
    {
        game = new(this, tilesAtFirst);
        Host(0, game, Clue("Birsk_26_GameInfo0"), Sound("pvr_weizichuxian"), Play(anim0));
    }
}

sealed class Birsk_26_1 : RoomPart          // the cabinet
{
    public const int CabinetOpened = 0;

    ClickButton GetMc0; SceneObject flower; Anim onCabinet;

    protected override void Init()
    {
        Step(CabinetOpened, Hide(Goto[0]), Sound("pvr_dakaishugui"), Play(onCabinet, Enable(GetMc0)));
        Pick(1, GetMc0, flower, Flower);
    }
}

sealed class Birsk_26_1_0 : RoomPart        // the cabinet's four wheels: the signs on his lantern and on hers, in any order
{
    ClickButton[] btnArr; SceneObject[] strips;

    protected override void Init()
    {
        Effect[] opens = [Close(), Do<Birsk_26_1>(CabinetOpened)];
        var wheels = DigitWheels(btnArr, strips, height: 150, [.. hisSigns, .. herSigns], clue: "Birsk_26_GameInfo0", sound: "sarn_chilun0",
            start: [3, 3, 3, 3], digits: 6).And("Birsk_26_GameInfo1").Quiet();
        Win(0, wheels, opens);
        int[] asSeen = [.. herSigns.Reverse()];     // the order in which her glass ball shows them, upside down
        int[][] others = [[.. herSigns, .. hisSigns], [.. hisSigns, .. asSeen], [.. asSeen, .. hisSigns]];
        foreach (var (i, signs) in others.Index()) Win(i + 1, wheels.Also(signs, clue: "Birsk_26_GameInfo0").And("Birsk_26_GameInfo1").Quiet(), opens);
    }
}

sealed class Birsk_26_2 : RoomPart          // a chest, whose drawer has lost the flower that opens it
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Flower, Sound("piece.put", .3), Sound("pvr_dakaichouti", .8), Play(anim0, Enable(GetMc0))).Else(Sound("wood.tap"), Replay(aniLack));
        Pick(1, GetMc0, mc0, Sandalwood);
    }
}

sealed class Birsk_26_2_0 : RoomPart        // a small box on the chest
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniRattle;

    protected override void Init()
    {
        Use(0, OpenBtn0, BoxKey, Sound("lock.open"), Sound("sarn_openBoxSnd", .8), Play(anim0, Enable(GetMc0))).Else(Sound("door.stuck"), Replay(aniRattle));
        Pick(1, GetMc0, mc0, Bracelet);
    }
}

sealed class Birsk_26_3 : RoomPart          // her dressing table, where her favourite scent opens the jewel box
{
    public const int CompartmentOpened = 3;

    ClickButton OpenBtn0, GetMc0; SceneObject book; Anim anim0, aniPuff, onSecretGrid;

    protected override void Init()
    {
        // Each time, the song restarts from its beginning.
        Shown(If(() => !CheckGameInfo("Birsk_26_GameInfo1"), Call(() => AudioManager.instance.StopSound("pvr_yingqin")), Sound("pvr_yingqin")));
        Use(0, OpenBtn0, Sandalwood, Sound("match"), Sound("sarn_openBoxSnd", 2.4), Play(anim0, Do<Birsk_26_3_1>(LidOpened)))
            .Else(Sound("whoosh"), Replay(aniPuff));
        Step(CompartmentOpened, Sound("morlo_mutougazhi"), Play(onSecretGrid, Enable(GetMc0)));
        Pick(5, GetMc0, book, Book);
    }
}

sealed class Birsk_26_3_0() : _Template_LookTips("Birsk_26_GameInfo1");     // her glass ball

sealed class Birsk_26_3_1 : RoomPart        // her jewel box: a key, and a wooden hand without its bracelet
{
    public const int LidOpened = 1;

    ClickButton lid, OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniRattle, aniLack;

    protected override void Init()
    {
        On(lid, CantDo(), Sound("door.stuck"), Replay(aniRattle));
        Step(LidOpened, Hide(lid), Enable(GetMc0, OpenBtn0));
        Pick(2, GetMc0, mc0, BoxKey);
        Use(0, OpenBtn0, Bracelet, Sound("pvr_fangshangshouzhuo", .6), Play(anim0, Close(), Do<Birsk_26_3>(CompartmentOpened)))
            .Else(Sound("wood.tap"), Replay(aniLack));
    }
}

sealed class Birsk_26_4 : RoomPart          // the disc with seven magpies, and a stand for a book
{
    ClickButton OpenBtn0; Anim aniBook, aniLack, anim0; RotatingGossipGame game;

    protected override void Init()
    {
        game = new(this, birdsAtFirst) { MovesBeforeReady = true };
        Use(0, OpenBtn0, Book, Sound("book.open", .4), Play(aniBook, Ready(game))).Else(Sound("wood.tap"), Replay(aniLack));
        Host(1, game, Sound("wings"), Play(anim0));
    }
}
