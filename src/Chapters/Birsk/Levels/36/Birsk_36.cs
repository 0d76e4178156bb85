// Level 36: a cook once fed an army until it forgot the war. When her statue has its lid and ladle back, it drops its stern mask.
// Three full steamers then lift the door to the feast like the lid of a pot.

using static Birsk_36;
using static Birsk_36_3;
using static Birsk_36_7;

sealed class Birsk_36 : RoomPart            // the inn that is named after the cook
{
    public const int Ring = 0, Cake = 1, Picture = 5, Key = 6, Lid = 7, Ladle = 8;
    public static readonly ItemPiece OtherCake = new(Cake, 2);

    static readonly ToolItem[] Items = Table(
        Row(Ring), Row(Cake, pieces: 2), Row(Cake, pieces: 2), Row(3, given: 0), Row(4, given: 0),
        Row(Picture, info: "item5Show"), Row(Key), Row(Lid), Row(Ladle));

    // The officers' plates, counted from 0. Plate n has n + 1 dumplings, but only n in the painting, where every officer has picked one up.
    // No other four plates have the same total.
    public static readonly int[] officers = [2, 0, 4, 1];
    public static readonly int[] rings = [8, 3, 10, 5];                         // the animals on the pull rings: monkey, rabbit, dog, snake
    public static readonly int[] seeds = [3, 4, 6, 1, 0, 7, 5, 2];              // the number of seeds on each cake

    // A steamer has 22 hollows in five rows. First their positions, in half steps across and whole steps down from its middle.
    // Then the full hollows for each steamer.
    public static readonly int[] hollowsAcross = [-2, 0, 2, -4, -2, 0, 2, 4, -5, -3, -1, 1, 3, 5, -4, -2, 0, 2, 4, -2, 0, 2];
    public static readonly int[] hollowsDown = [-2, -2, -2, -1, -1, -1, -1, -1, 0, 0, 0, 0, 0, 0, 1, 1, 1, 1, 1, 2, 2, 2];
    public static readonly int[] leaf = [0, 0, 0, 0, 1, 0, 1, 0, 0, 0, 0, 0, 0, 0, 1, 0, 0, 0, 1, 1, 1, 1];       // a smile
    public static readonly int[] drop = [1, 0, 1, 1, 0, 1, 0, 1, 1, 0, 0, 0, 0, 1, 0, 1, 0, 1, 0, 0, 1, 0];       // a heart
    public static readonly int[] shell = [0, 0, 1, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 1, 1, 1, 0, 0, 1, 0, 0];      // a ladle

    public const int DoorLifted = 9;

    SceneObject calm, merry; Anim aniDoor; NextButton next;

    protected override void Init() => Step(DoorLifted, Hide(Goto[7]), Sound("door.big"), Hide(calm), Show(merry), Play(aniDoor, Show(next)));
}

sealed class Birsk_36_0 : RoomPart          // the serving cart, which shows how to fill the steamer with the leaf
{
    ClickButton GetMc0; SceneObject Mc0; GetStarsButtonV2 star; Anim aniCloth;

    protected override void Init()
    {
        Shown(Clue("Birsk_36_GameInfo2"));
        Pick(0, GetMc0, Mc0, OtherCake);
        Unveil(1, aniCloth, "cloth");
    }
}

sealed class Birsk_36_1 : RoomPart          // the round table: the officers' four plates open the covered dish
{
    ClickButton GetMc0; ClickButton[] plates; SceneObject[] glows; SceneObject Mc0; Anim anim0, aniWrong;

    protected override void Init()
    {
        Win(0, Keys(plates, [], officers, sound: "glass.clink").Lights(glows).AnyOrder().Stay().Wrong(aniWrong, "door.stuck"),
            Sound("box.open"), Clue("Birsk_36_GameInfo0"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, Mc0, Ring);
    }
}

sealed class Birsk_36_1_1 : RoomPart        // a toy tray with three hungry guests, just for fun
{
    MakeNumTotalGame game; Anim aniFeast;

    protected override void Init()
    {
        game = new(this);
        Host(game, Play(aniFeast));
    }
}

sealed class Birsk_36_2 : RoomPart          // the painting of four officers at table, which opens like a door
{
    ClickButton OpenBtn0, GetMc0; SceneObject Mc0; Anim anim0, aniAjar, aniDrape;

    protected override void Init()
    {
        Shown(Clue("Birsk_36_GameInfo1"));
        Solved(0, Goto[0], Enable(OpenBtn0), Sound("wood.creak"), Play(aniAjar));
        Press(1, OpenBtn0, Sound("wood.creak"), Play(anim0, Enable(GetMc0)));
        Pick(2, GetMc0, Mc0, Cake, Finish(0));
        Unveil(3, aniDrape, "cloth");
    }
}

sealed class Birsk_36_2_0 : RoomPart        // the painting's lock: four pull rings, one of them missing
{
    ClickButton OpenBtn0; ClickButton[] pulls; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Ring, Sound("piece.put"), Show(pulls[3])).Else(Sound("wood.tap"), Replay(aniLack));
        Win(1, Wheels(pulls, rings, clue: "Birsk_36_GameInfo0", sound: "wood.tap").MayBeGuessed().Quiet(), Sound("lock.open"), Play(anim0));
    }
}

sealed class Birsk_36_3 : RoomPart          // the lunch box
{
    public const int CakesSorted = 1;

    protected override void Init() => Step(CakesSorted, Disable(Goto[0]));
}

sealed class Birsk_36_3_0 : RoomPart        // eight cakes in the lunch box, two of them missing
{
    ClickButton OpenBtn0; ClickButton[] cakes; MoveBadgeGame game; Anim anim0, aniLack;

    protected override void Init()
    {
        game = new(this);
        Use(0, OpenBtn0, Cake, Sound("piece.put"), Show(cakes[0], cakes[5]), Ready(game)).Else(Sound("wood.tap"), Replay(aniLack));
        Host(1, game, Do<Birsk_36_3>(CakesSorted), Sound("wood.slide"), Play(anim0, Clue("Birsk_36_GameInfo4"), Close()));
    }
}

/// <summary>Two rows of four cakes. Each cake must make seven seeds together with the one above or below it.</summary>
sealed class MoveBadgeGame(RoomPart part) : SwappingGame(part, new Pairs())
{
    ClickButton[] cakes;

    protected override void Init()
    {
        WinAfter = 1.3;      // the player counts the seeds once more before the tray slides away
        Swap(cakes, "piece.put", seconds: .2);
    }

    sealed class Pairs() : Slots([0, 1, 2, 3, 4, 5, 6, 7], goal: [5, 1, 7, 3, 4, 0, 6, 2])
    {
        const int Columns = 4;

        public override bool Solved(Numbers state)
        {
            return Enumerable.Range(0, Columns).All(column => SeedsAt(column) + SeedsAt(column + Columns) == 7);

            int SeedsAt(int place) => seeds[state.IndexOf(place)];
        }
    }
}

sealed class Birsk_36_4() : _Template_PickupItem(Key);     // a tin soldier asleep on his drum

sealed class Birsk_36_5 : RoomPart          // the kitchen chest
{
    ClickButton GetMc0, GetMc1; SceneObject Mc0, Mc1;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Ladle);
        Solved(1, Goto[0], Enable(GetMc1));
        Pick(2, GetMc1, Mc1, Lid);
    }
}

sealed class Birsk_36_5_0 : RoomPart        // the keyhole of the chest
{
    ClickButton OpenBtn0; Anim anim0, aniStuck;

    protected override void Init() => Use(0, OpenBtn0, Key, Sound("lock.open"), Sound("box.open", .9), Play(anim0)).Else(Sound("door.stuck"), Replay(aniStuck));
}

sealed class Birsk_36_6 : RoomPart          // the cook
{
    ClickButton OpenBtn0, OpenBtn1; SceneObject shield, axe; Anim aniLid, aniLadle;

    protected override void Init()
    {
        var whole = If(() => Did(0, 1), Do(2));

        Use(0, OpenBtn0, Lid, Sound("iron.door"), Show(shield), whole).Else(Sound("wood.tap"), Replay(aniLid));
        Use(1, OpenBtn1, Ladle, Sound("piece.put"), Show(axe), whole).Else(Sound("wood.tap"), Replay(aniLadle));
        Step(2, Enable(Goto[0]), After(.45, Open<Birsk_36_6_0>()));
    }
}

sealed class Birsk_36_6_0 : RoomPart        // the cook's face
{
    ClickButton GetMc0; SceneObject Mc0; Anim aniMask;

    protected override void Init()
    {
        FirstSeen(0, Sound("wood.creak"), Sound("shine", 1), Meanwhile(Play(aniMask, Enable(GetMc0))));
        Pick(1, GetMc0, Mc0, Picture, AtSight(Clue("Birsk_36_GameInfo3")));
    }
}

sealed class Birsk_36_7 : RoomPart          // the door: its three steamers must be filled like the cook's
{
    public const int LeafFilled = 0, DropFilled = 1, ShellFilled = 2;

    Anim[] steams;

    protected override void Init()
    {
        for (int i = 0; i < steams.Length; i++)
            Step(i, Disable(Goto[i]), Sound("shine"), Play(steams[i], If(() => Did(LeafFilled, DropFilled, ShellFilled), Close(), Do<Birsk_36>(DoorLifted))));
    }
}

/// <summary>A steamer that the player fills with buns, like the cook's.</summary>
abstract class Steamer(int[] buns, string clue, params Effect[] then) : RoomPart
{
    ClickButton[] cells;

    protected override void Init() => Win(0, Wheels(cells, buns, clue: clue, sound: "piece.put").Quiet().WinAfter(.3), then);
}

sealed class Birsk_36_7_0() : Steamer(leaf, "Birsk_36_GameInfo2", Close(), Do<Birsk_36_7>(LeafFilled));
sealed class Birsk_36_7_1() : Steamer(drop, "Birsk_36_GameInfo3", UseUp(Picture), Close(), Do<Birsk_36_7>(DropFilled));
sealed class Birsk_36_7_2() : Steamer(shell, "Birsk_36_GameInfo4", Close(), Do<Birsk_36_7>(ShellFilled));
