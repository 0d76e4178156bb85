// Level 04: the right row of pots shows four insects their flowers, they open the hive, its key opens the night garden.

using static Elmaq_04;

sealed class Elmaq_04 : RoomPart
{
    public const int Book = 0, Pots = 1, SecondPot = 2, Insects = 3, SecondInsect = 4, HiveKey = 5;     // items by their id; a further piece by its row

    static readonly ToolItem[] Items = Table(
        Row(Book), Row(Pots, pieces: 2), Row(Pots, pieces: 2), Row(Insects, pieces: 2), Row(Insects, pieces: 2), Row(HiveKey));

    const string OpenAtFirst = "0 1 2 3 4 5 6";

    Anim anim0; NextButton next;
    ClickButton lamp; ClickButton[] baskets; Anim aniLamp; Anim[] aniBaskets;

    protected override void Init()
    {
        Step(9, Sound("door.open"), Play(anim0), Show(next), Hide(Goto[6]));
        Answers(lamp, aniLamp, "lamp.flicker");
        Answers(baskets[0], aniBaskets[0], "leaves");
        Answers(baskets[1], aniBaskets[1], "leaves");
        Music("wisk_04_bejing");
    }
}

sealed class Elmaq_04_0 : RoomPart      // the garden chair with the book
{
    ClickButton GetMc0; SceneObject Mc0;
    GetStarsButtonV2 star;              // under the seat

    protected override void Init() => Pick(0, GetMc0, Mc0, row: Book, hint: 0);
}

sealed class Elmaq_04_1 : RoomPart      // the hollow stump: a pot on it, the butterfly in it
{
    ClickButton GetMc0, GetMc1; SceneObject Mc0, Mc1, mm; Anim anim0;

    protected override void Init()
    {
        Step(2, Sound("cupboard.open"), Hide(mm, Goto[0]), Play(anim0), Enable(GetMc1));
        Pick(0, GetMc0, Mc0, row: Pots, hint: 0);
        Pick(1, GetMc1, Mc1, row: Insects, hint: 1);
    }
}

sealed class Elmaq_04_1_0 : RoomPart    // its lock: blossom, leaf and root of one plant
{
    static readonly int[] tarImgIndex = [2, 4, 3];

    ClickButton[] baseButtons;

    protected override void Init()
    {
        var code = Wheels(baseButtons, symbols: 5, tarImgIndex, clue: "Elmaq_04_GameInfo0", sound: "wisk_04_mima");
        Win(code, Sound("lock.open"), Finish(0), After(.5, Close(), Do<Elmaq_04_1>(2)));
    }
}

sealed class Elmaq_04_2 : RoomPart      // the bench: seven pots make one caterpillar
{
    static readonly int[] potStart = [4, 3, 6, 5, 2, 0, 1];     // the place of each pot; its own has its number

    ClickButton OpenBtn0; SceneObject penzai_01, penzai_04; Anim anim0, anim1; PottingGame pottingGame;

    protected override void Init()
    {
        pottingGame = new(this, potStart);
        Step(0, Sound("wisk_04_huapen", .35, .75), Play(anim0, Hide(anim0), Show(penzai_01, penzai_04), Ready(pottingGame), Toast()), Hide(OpenBtn0));
        Step(1, Sound("chime.small", 1.6, 2.1, 2.6, 3.1), Play(anim1), Solved(pottingGame));
        On(OpenBtn0, Needs(Pots), Do(0), Finish(0));
        Shown(If(() => Finished(0) && !Finished(1), Toast()));
        Host(pottingGame, Do(1), Finish(1), Clue("Elmaq_04_GameInfo3"));
    }
}

sealed class Elmaq_04_3 : RoomPart      // the bookcase: a pot on it, the dragonfly in its drawer
{
    ClickButton GetMc0, GetMc1, snail; SceneObject Mc0, Mc1, shu1; Anim anim0, aniSnail;

    protected override void Init()
    {
        Step(3, Sound("drawer.open"), Show(shu1), Play(anim0), Enable(GetMc1), Hide(Goto[0]));
        Pick(0, GetMc0, Mc0, row: SecondPot, hint: 0);
        Pick(1, GetMc1, Mc1, row: SecondInsect, hint: 1);
        Answers(snail, aniSnail, "ui.pop");
    }
}

sealed class Elmaq_04_3_0 : RoomPart    // six plant books, in the order of the leaves on the garden door
{
    static readonly int[] curBookIndex = [1, 2, 3, 0, 4, 5];      // the book in each place
    static readonly int[] tarBookIndex = [4, 0, 2, 5, 1, 3];

    ClickButton OpenBtn0; ClickButton[] baseButtons; SceneObject shu; Anim[] showLights; Anim anim0;

    protected override void Init()
    {
        var books = Swap(baseButtons, PlacesOf(curBookIndex), PlacesOf(tarBookIndex), clue: "Elmaq_04_GameInfo2", sound: "wisk_04_shuben", lift: showLights);
        Step(0, Sound("wisk_04_shuben", .5), Play(anim0, Hide(anim0), Show(shu)), Hide(OpenBtn0));
        On(OpenBtn0, Needs(Book), Do(0), Finish(0));
        Step(1, Solved(books));
        Win(books, Do(1), Sound("lock.open"), Finish(1), After(1, Close(), Do<Elmaq_04_3>(3)));
    }
}

sealed class Elmaq_04_4 : RoomPart      // the painted rose
{
    protected override void Init() => Shown(If(() => !Finished(0), Finish(0), Clue("Elmaq_04_GameInfo0")));
}

sealed class Elmaq_04_5 : RoomPart      // the hive
{
    ClickButton GetMc0; SceneObject Mc0, initPos, tarPos; Anim anim0;

    protected override void Init()
    {
        Step(2, Sound("swish.grass", .3), Sound("wood.creak.long", 1.1), Hide(initPos, Goto[0]), Show(tarPos), Play(anim0), Enable(GetMc0));
        Pick(0, GetMc0, Mc0, row: HiveKey, hint: 0);
    }
}

sealed class Elmaq_04_5_0 : RoomPart    // its front: each insect crawls to its flower, along one vine
{
    // Places 1 to 4 are the first stem from its foot to its top, 5 to 8 the second, and so on; 0 and 17 are the ends of the vine.
    static readonly int[] curIndexs = [1, 5, 9, 13];
    static readonly int[] tarIndexs = [11, 16, 2, 7];

    ClickButton OpenBtn0; ClickButton[] baseButtons, pointBtns; SceneObject hudie, qingtin; SceneObject[] showLights, showGoals; Anim anim0;

    protected override void Init()
    {
        var insects = new VineLock(this, baseButtons, pointBtns, showLights, showGoals, curIndexs, tarIndexs, clue: "Elmaq_04_GameInfo3");
        Step(0, Sound("wisk_04_wenzhang", 1.2, 1.5), Play(anim0, Hide(anim0), Show(hudie, qingtin)), Hide(OpenBtn0));
        On(OpenBtn0, Needs(Insects), Do(0), Finish(0));
        Win(insects, Sound("ui.right"), Finish(1), After(.5, Close(), Do<Elmaq_04_5>(2)));
    }
}

sealed class Elmaq_04_6 : RoomPart      // the garden door: a plate of six leaves, a lock like a cell of the hive
{
    ClickButton OpenBtn0; Anim anim0, aniIvy;

    protected override void Init()
    {
        Step(0, Sound("key.turn", .6), Play(anim0, Close(), Do<Elmaq_04>(9)), Hide(OpenBtn0));
        Shown(Sound("leaves"), Replay(aniIvy), If(() => !Finished(0), Finish(0), Clue("Elmaq_04_GameInfo2")));
        On(OpenBtn0, Needs(HiveKey), Do(0), Finish(1));
    }
}
