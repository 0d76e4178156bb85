// Level 13: the wooden pirate of a ship in a bottle has lost his head among the biscuits.
// With his head back on, he hoists his sail and gives the player the key to the deck.

using static Ambrel_13;
using static Ambrel_13_4;

sealed class Ambrel_13 : RoomPart           // the cabin
{
    public const int Sword = 0, Treasure = 1, Note = 2, Ruby = 3, Head = 4, DoorKey = 5;
    public static readonly ItemPiece Plaque = new(Treasure, 2);

    static readonly ToolItem[] Items = Table(
        Row(Sword), Row(Treasure, pieces: 2), Row(Note, info: "item2Show"), Row(Ruby), Row(Head), Row(DoorKey), Row(Treasure, pieces: 2));

    public static readonly int[] flags = [5, 5, 0, 4, 1];
    public static readonly int[] pose = [0, 2, 3, 5, 7, 1];     // the pirate's pose: how far head, left arm and right arm are turned, in eighths

    Anim aniSail;

    protected override void Init()
    {
        Shown(If(() => Other<Ambrel_13_4>().Did(PirateWhole) && !Did(6), Do(6)));     // the sail goes up when the player comes back from the finished pirate
        Step(6, Sound("rope"), Sound("curtain", .4), Sound("cheer", 1.8), Meanwhile(Play(aniSail)));
    }
}

sealed class Ambrel_13_0 : RoomPart         // the treasure chest, and the crab that lives in it
{
    ClickButton GetMc0, OpenBtn0, OpenBtn1, caidan; SceneObject jian, jinbi; Anim anim0, anim1, anim2;

    protected override void Init()
    {
        Pick(0, GetMc0, jian, Sword);
        Press(1, OpenBtn0, Sound("sarn_openBoxSnd"), Play(anim0, Enable(OpenBtn1)));
        Pick(2, OpenBtn1, jinbi, Treasure, Sound("morlo_sabi"), Play(anim1, Enable(caidan)));
        Press(5, caidan, Sound("crab"), Call(GiveHint), Play(anim2));
    }

    /// <summary>The crab gives a free hint, but only once, even if the level is played again.</summary>
    void GiveHint()
    {
        const string Key = "Ambrellev13get";
        if (Preferences.instance.GetInt(Key, 0) != 0) return;
        Preferences.instance.SetInt(Key, 1);
        GetHintsMc.showGetNum(caidan.OnScreen, 1, DataType.hide);
    }
}

sealed class Ambrel_13_0_0 : RoomPart       // the side of the chest: two claws hold a ruby until coin and plaque are in
{
    ClickButton OpenBtn0, GetMc0; SceneObject hongbaoshi; Anim anim0, aniGrip, aniHollow;

    protected override void Init()
    {
        Use(1, OpenBtn0, Treasure, Sound("coin.in", .1, .5), Sound("spring", 1.3), Play(anim0, Enable(GetMc0)))
            .Else(Sound("scissors"), Replay(aniGrip), Replay(aniHollow));
        Pick(2, GetMc0, hongbaoshi, Ruby);
    }
}

sealed class Ambrel_13_1 : RoomPart         // a plush octopus hugs a note, and he is ticklish
{
    ClickButton OpenBtn0, GetMc0; SceneObject zhitiao; Anim anim0, aniInk;

    protected override void Init()
    {
        Use(0, OpenBtn0, Sword, Sound("plush.giggles", .6, 1.7), Play(anim0, Enable(GetMc0))).Else(Sound("plush.squirts"), Replay(aniInk));
        Pick(1, GetMc0, zhitiao, Note, Clue("Ambrel_13_GameInfo0"));
    }
}

sealed class Ambrel_13_2 : RoomPart         // the flag locker
{
    ClickButton GetMc0; SceneObject jinpai; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("cupboard.open"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, jinpai, Plaque);
    }
}

sealed class Ambrel_13_2_0 : RoomPart       // the locker's door, with five flags
{
    ClickButton[] wheel; SceneObject[][] shows;

    protected override void Init() => Win(Wheels(wheel, flags, clue: "Ambrel_13_GameInfo0", sound: "cloth"), UseUp(Note));
}

sealed class Ambrel_13_3 : RoomPart         // the biscuit barrel
{
    ClickButton OpenBtn0, GetMc0; SceneObject xiaokulou; Anim anim0, aniStuck, aniHollow;

    protected override void Init()
    {
        Use(0, OpenBtn0, Ruby,
            Sound("piece.put", .7), Sound("morlo_mofaxiaoshi", .8), Sound("can.open", 1.5), Sound("crunch", 2.5), Play(anim0, Enable(GetMc0)))
            .Else(Sound("can.open"), Replay(aniStuck), Replay(aniHollow));
        Pick(1, GetMc0, xiaokulou, Head);
    }
}

sealed class Ambrel_13_4 : RoomPart         // behind the sail: the pirate, and his old pose on the planks
{
    public const int PirateWhole = 1;

    ClickButton OpenBtn0, GetMc0; ClickButton[] joints; SceneObject yaoshi; Anim wall, aniLack; ArthropodGame_skeleton game;

    protected override void Init()
    {
        game = new(this);
        Use(0, OpenBtn0, Head, Sound("piece.put"), Show(joints[ArthropodGame_skeleton.Neck]), Ready(game)).Else(Sound("morlo_kulougazhi"), Replay(aniLack));
        Host(PirateWhole, game, Sound("wood.slide.long"), Play(wall, Enable(GetMc0)));
        Pick(2, GetMc0, yaoshi, DoorKey);
    }
}

sealed class Ambrel_13_5 : RoomPart         // the door to the deck
{
    NextButton Next0; Anim anim0;

    protected override void Init() => Solved(0, Goto[0], Sound("openDoorSnd"), Sound("duck.drifts", 1.2), Play(anim0, Show(Next0)));
}

sealed class Ambrel_13_5_0 : RoomPart       // the lock of the door
{
    ClickButton OpenBtn0; Anim anim0, aniStuck;

    protected override void Init() =>
        Use(0, OpenBtn0, DoorKey, Sound("key.in", .4), Sound("key.turn", .9), Play(anim0)).Else(Sound("door.stuck"), Replay(aniStuck));
}
