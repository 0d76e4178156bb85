// Level 04: put in order, a row of pots shows four insects their flowers. The insects open the hive, and its key opens the night garden.

using static Elmaq_04;

sealed class Elmaq_04 : RoomPart
{
    public const int Book = 0, Pots = 1, Insects = 3, HiveKey = 5;
    public static readonly ItemPiece SecondPot = new(Pots, 2), SecondInsect = new(Insects, 2);

    static readonly ToolItem[] Items = Table(
        Row(Book), Row(Pots, pieces: 2), Row(Pots, pieces: 2), Row(Insects, pieces: 2), Row(Insects, pieces: 2), Row(HiveKey));

    Anim anim0; NextButton next;

    protected override void Init()
    {
        Loop("crickets.loop", volume: .5);
        Solved(9, Goto[6], Sound("door.open"), Meanwhile(Play(anim0, Show(next))));
        Music("wisk_04_bejing");
    }
}

sealed class Elmaq_04_0() : _Template_PickupItem(Book)      // the garden chair with the book
{
    GetStarsButtonV2 star;              // under the seat
}

sealed class Elmaq_04_1 : RoomPart      // the hollow stump, with a pot on top and the butterfly inside
{
    ClickButton GetMc0, GetMc1; SceneObject Mc0, Mc1; Anim anim0;

    protected override void Init()
    {
        Solved(2, Goto[0], Sound("cupboard.open"), Play(anim0), Enable(GetMc1));
        Pick(0, GetMc0, Mc0, Pots);
        Pick(1, GetMc1, Mc1, Insects);
    }
}

sealed class Elmaq_04_1_0 : RoomPart    // the stump's lock: blossom, leaf and root of one plant
{
    static readonly int[] tarImgIndex = [2, 4, 3];

    ClickButton[] baseButtons;

    protected override void Init() =>
        Win(Wheels(baseButtons, tarImgIndex, clue: "Elmaq_04_GameInfo0", sound: "wisk_04_mima").Quiet(),
            Sound("lock.open"));
}

sealed class Elmaq_04_2 : RoomPart      // the bench: seven pots make up one caterpillar
{
    static readonly int[] potStart = [4, 3, 6, 5, 2, 0, 1];     // the place of each pot at the start; pot n belongs in place n

    ClickButton OpenBtn0; SceneObject penzai_01, penzai_04; Anim anim0, anim1; PottingGame pottingGame;

    protected override void Init()
    {
        pottingGame = new(this, potStart) { MovesBeforeReady = true };
        Use(0, OpenBtn0, Pots, Sound("wisk_04_huapen", .35, .75), Play(anim0, Hide(anim0), Show(penzai_01, penzai_04), Ready(pottingGame)));
        Host(1, pottingGame, Sound("chime.small", 1.6, 2.1, 2.6, 3.1), Play(anim1), Clue("Elmaq_04_GameInfo3"));
    }
}

sealed class Elmaq_04_3 : RoomPart      // the bookcase, with a pot on top and the dragonfly in its drawer
{
    ClickButton GetMc0, GetMc1; SceneObject Mc0, Mc1, shu1; Anim anim0;

    protected override void Init()
    {
        Solved(3, Goto[0], Sound("drawer.open"), Show(shu1), Play(anim0), Enable(GetMc1));
        Pick(0, GetMc0, Mc0, SecondPot);
        Pick(1, GetMc1, Mc1, SecondInsect);
    }
}

sealed class Elmaq_04_3_0 : RoomPart    // the drawer's lock: six plant books. The number of pins under a leaf on the garden door is the place of its book
{
    static readonly int[] curBookIndex = [1, 2, 3, 0, 4, 5];      // the book in each place
    static readonly int[] tarBookIndex = [4, 0, 2, 5, 1, 3];
    static readonly int[] platePlaces = [3, 5, 0, 4, 2, 1];       // for each leaf on the door, the place of its book; it has one pin more than this number

    ClickButton OpenBtn0; ClickButton[] baseButtons; SceneObject shu; Anim[] showLights; Anim anim0;

    protected override void Init()
    {
        Use(0, OpenBtn0, Book, Sound("wisk_04_shuben", .5), Play(anim0, Hide(anim0), Show(shu)));
        Win(1, Swap(baseButtons, PlacesOf(curBookIndex), PlacesOf(tarBookIndex), clue: "Elmaq_04_GameInfo2", sound: "wisk_04_shuben").Lift(showLights).Quiet(),
            Sound("lock.open"));
    }
}

sealed class Elmaq_04_4() : _Template_LookTips("Elmaq_04_GameInfo0");      // the painted rose

sealed class Elmaq_04_5 : RoomPart      // the hive
{
    ClickButton GetMc0; SceneObject Mc0, initPos, tarPos; Anim anim0;

    protected override void Init()
    {
        Solved(2, Goto[0], Sound("swish.grass", .3), Sound("wood.creak.long", 1.1), Hide(initPos), Show(tarPos), Play(anim0), Enable(GetMc0));
        Pick(0, GetMc0, Mc0, HiveKey);
    }
}

sealed class Elmaq_04_5_0 : RoomPart    // the front of the hive: each insect crawls to its flower along the vine
{
    // Places 1 to 4 are the first stem from its foot to its top, 5 to 8 the second, and so on; 0 and 17 are the ends of the vine.
    static readonly int[] curIndexs = [1, 5, 9, 13];
    static readonly int[] tarIndexs = [11, 16, 2, 7];

    ClickButton OpenBtn0; ClickButton[] baseButtons, pointBtns; SceneObject hudie, qingtin; SceneObject[] showLights, showGoals; Anim anim0;

    protected override void Init()
    {
        var insects = new VineLock(this, baseButtons, pointBtns, showLights, showGoals, curIndexs, tarIndexs, clue: "Elmaq_04_GameInfo3").Quiet();
        Use(0, OpenBtn0, Insects, Sound("wisk_04_wenzhang", 1.2, 1.5), Play(anim0, Hide(anim0), Show(hudie, qingtin)));
        Win(insects);
    }
}

sealed class Elmaq_04_6 : RoomPart      // the garden door: a plate of six leaves, a lock like a cell of the hive
{
    ClickButton OpenBtn0; Anim anim0, aniIvy;

    protected override void Init()
    {
        Shown(Sound("leaves"), Replay(aniIvy), Clue("Elmaq_04_GameInfo2"));
        Use(0, OpenBtn0, HiveKey, Sound("key.turn", .6), Play(anim0));
    }
}
