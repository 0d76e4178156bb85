// Level 34: the barn's round lock lacks a quarter, and a rabbit in the cabbage is asleep on it.
// Once the hen's picture is whole, she gives the handle of the pump, and its water opens the cabbage leaf by leaf.

using static Ambrel_34;
using static Ambrel_34_0;

sealed class Ambrel_34 : RoomPart            // a toy farm on a felt meadow
{
    public const int Wheel = 0, Tiles = 1, Handle = 3, Quarter = 4, Fork = 5;
    public static readonly ItemPiece OtherTile = new(Tiles, 2);

    // Both wheels share a row.
    static readonly ToolItem[] Items = Table(
        Row(Wheel, pieces: 2, given: 2), Row(Tiles, pieces: 2), Row(Tiles, pieces: 2), Row(Handle), Row(Quarter, info: "item4Info"), Row(Fork));

    public static readonly int[] milk = [6, 2, 7, 4];           // the numbers on the churns, from the largest one
    public static readonly int[] over = [3, 2, 0, 1];           // the churn above each wheel of the chest
    public static readonly int[] henplaces = [4, 5, 3, 1, 2, 0]; // where the drawing has each tile of the hen

    Anim an0; NextButton next;

    protected override void Init()
    {
        Loop("pvr_niaoming", volume: .25);
        Solved(10, Goto[6], Sound("wood.slide.long"), Sound("door.big", .8), Sound("cowbell", 1.8), Sound("milk.jets", 3.6), Meanwhile(Play(an0, Show(next))));
    }
}

sealed class Ambrel_34_0 : RoomPart          // the big cabbage
{
    public const int CabbageOpened = 1;

    ClickButton getMc0, getMc1; SceneObject fork, lockpiece; Anim an0, an1;

    protected override void Init()
    {
        Pick(0, getMc0, fork, Fork);
        Step(CabbageOpened, Sound("leaves", 0, .7), Play(an0));
        Solved(2, Goto[0], Sound("water.splash", .1), Sound("sneeze", .3), Sound("jump", .8), Play(an1, Show(getMc1)));
        Pick(3, getMc1, lockpiece, Quarter);
    }
}

sealed class Ambrel_34_0_0 : RoomPart        // the pump: the player adds its handle, pumps, and then lifts the spout
{
    ClickButton openBtn0, pumps, openBtn1; Anim aniPut, an0, an1, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Handle, Finish(0, actions: 1), Sound("piece.snap", .5), Play(aniPut, Show(pumps)))
            .Else(Refuse(), Sound("iron.knock"), Replay(aniLack));
        Press(1, pumps, Finish(0, actions: 2), Sound("pump.pumps"), Play(an0, Show(openBtn1), Close(), Do<Ambrel_34_0>(CabbageOpened)));
        Press(2, openBtn1, Finish(0), Sound("iron.slide"), Sound("water.pour", .7), Play(an1), Done());
    }
}

sealed class Ambrel_34_1 : RoomPart          // the trough, with a wheel in it
{
    ClickButton getMc0; SceneObject wheel;

    protected override void Init() => Pick(0, getMc0, wheel, Wheel);
}

sealed class Ambrel_34_2 : RoomPart          // the feed chest
{
    ClickButton getMc0; SceneObject tile; Anim an0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_openBoxSnd"), Play(an0, Enable(getMc0)));
        Pick(1, getMc0, tile, Tiles);
    }
}

sealed class Ambrel_34_2_0 : RoomPart        // the chest's four wheels, each under a churn
{
    ClickButton[] btnArr;

    protected override void Init() => Win(Wheels(btnArr, [.. over.Select(churn => milk[churn])], clue: "Ambrel_34_GameInfo0", sound: "lock.wheel"));
}

sealed class Ambrel_34_3 : RoomPart          // milk churns under the hay
{
    ClickButton getMc0, openBtn0; SceneObject wheel; Anim an0, aniLack;

    protected override void Init()
    {
        Pick(0, getMc0, wheel, Wheel);
        Use(1, openBtn0, Fork, Clue("Ambrel_34_GameInfo0"), Sound("straw", .3), Sound("whoosh", 1.2), Play(an0))
            .Else(Refuse(), Sound("swish.grass"), Replay(aniLack));
    }
}

sealed class Ambrel_34_4 : RoomPart          // a hay cart without wheels
{
    ClickButton openBtn0, openBtn1; SceneObject res0; Anim an0, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Wheel, Sound("wood.knock", .4, .9), Sound("wood.creak", 1.4), Play(an0, Show(openBtn1)))
            .Else(Refuse(), Sound("wood.creak"), Replay(aniLack));
        Pick(1, openBtn1, res0, OtherTile);
    }
}

sealed class Ambrel_34_5 : RoomPart          // the hen house, whose picture is mixed up and lacks two tiles
{
    ClickButton openBtn0, getMc0; ClickButton[] itemArr; SceneObject handle; Anim an0, aniLack; ExChangePicGame game;

    protected override void Init()
    {
        game = new(this) { MovesBeforeReady = true };
        Use(0, openBtn0, Tiles, Sound("piece.put"), Show(itemArr[1], itemArr[3]), Ready(game)).Else(Sound("hen.clucks"), Replay(aniLack));
        Host(1, game, Hide(itemArr), Sound("hen.clucks"), Sound("wood.creak", .3), Play(an0, Enable(getMc0)));
        Pick(2, getMc0, handle, Handle);
    }
}

sealed class ExChangePicGame(RoomPart part) : SwappingGame(part, new Slots(henplaces, goal: [0, 1, 2, 3, 4, 5]))
{
    ClickButton[] itemArr;

    protected override void Init()
    {
        Deal(places => places.Shares(Start, 1, 3));     // the drawing shows the places where these two are missing
        Swap(itemArr, "piece.put", seconds: .6);
    }
}

sealed class Ambrel_34_6 : RoomPart          // the barn's lock behind a loose board
{
    ClickButton openBtn0, placeBtn, helpBtn, helpImg; SceneObject[] pieces; Anim an0, aniLack; TurnThreeGame game;

    protected override void Init()
    {
        game = new(this) { MovesBeforeReady = true, Asks = Asks.Once };
        Press(0, openBtn0, Finish(0, actions: 1), Sound("wood.creak"), Play(an0, Show(placeBtn)));
        Use(1, placeBtn, Quarter, Finish(0, actions: 2), Sound("piece.snap"), Show(pieces[4]), Ready(game)).Else(Sound("wood.knock"), Replay(aniLack));
        RuleCard(helpBtn, helpImg);
        Host(game, Finish(0), Sound("cow"));
    }
}
