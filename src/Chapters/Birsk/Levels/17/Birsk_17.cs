// Level 17: a bear lies on the stove and hugs the doll with the door key. He fears nothing but persimmons, so the player hangs up a fourth persimmon lantern.

using static Birsk_17;
using static Birsk_17_6;

sealed class Birsk_17 : RoomPart            // a hut in the snow
{
    public const int Box = 0, Picture = 1, Lantern = 2, PineCone = 3, Tile = 4, SmallKey = 5, Doll = 6, DoorKey = 7;

    static readonly ToolItem[] Items = Table(
        Row(Box, window: "tool_0"), Row(Picture), Row(Lantern), Row(PineCone), Row(Tile), Row(SmallKey), Row(Doll, window: "tool_1"), Row(DoorKey));

    public static readonly int[] dressed = [2, 3];                              // the hat and the basket of the woman on the photo
    public static readonly int[] tilesAtFirst = [4, 3, 7, 6, 1, 5, 0, 2];       // where each square of the lid is; the missing one, 5, goes where it belongs
    public static readonly int[] socksAtFirst = [0, 4, 1, 6, 2, 7, 3, 5];       // the loop of each sock; socks 0 and 1 are a pair, 2 and 3, and so on

    NextButton next;

    protected override void Init()
    {
        Loop("fire.loop", volume: .45);
        Solved(6, Goto[6], Show(next));
    }
}

sealed class Birsk_17_0() : _Template_PickupItem(PineCone);     // firewood

sealed class Birsk_17_1 : RoomPart          // a squirrel, sitting in front of the star
{
    GetStarsButtonV2 star; Anim aniStar, aniPoint;

    protected override void Init()
    {
        Star(star, Needs(PineCone, Refuse(), Sound("squirrel"), Replay(aniPoint)), aniStar);
        Start(If(StarIsTaken, Play(aniStar)));      // the squirrel already has its pine cone
    }
}

sealed class Birsk_17_2 : RoomPart          // the painted chest: its lid is a picture
{
    ClickButton OpenBtn0, GetMc0; ClickButton[] tiles; SceneObject mc0; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Tile, Sound("piece.put"), Show(tiles[5]), Disable(tiles[5])).Else(Sound("wood.tap"), Replay(aniLack));
        Win(1, Swap(tiles, tilesAtFirst, [0, 1, 2, 3, 4, 5, 6, 7], clue: "Birsk_17_GameInfo0", sound: "piece.put", seconds: .2)
            .Kinds([0, 1, 2, 0, 4, 5, 6, 7]).Groups([0, 0, 0, 0, 0, 1, 0, 0]).MayBeGuessed().Quiet(),
            Sound("box.open"), Play(anim0, Enable(GetMc0)));
        Pick(2, GetMc0, mc0, Picture);
    }
}

sealed class Birsk_17_3 : RoomPart          // the bed bench, with the whole picture on its quilt
{
    ClickButton GetMc0, GetMc1; SceneObject Mc0, Mc1; Anim aniQuilt;

    protected override void Init()
    {
        Shown(Clue("Birsk_17_GameInfo0"));
        Pick(0, GetMc0, Mc0, Tile);
        Pick(1, GetMc1, Mc1, Box);
        Unveil(2, aniQuilt, "cloth");
    }
}

sealed class Birsk_17_4 : RoomPart          // the drawer under the window
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniStuck;

    protected override void Init()
    {
        Use(0, OpenBtn0, SmallKey, Sound("lock.open"), Sound("drawer.open", .6), Play(anim0, Enable(GetMc0))).Else(Sound("door.stuck"), Replay(aniStuck));
        Pick(1, GetMc0, mc0, Lantern);
    }
}

sealed class Birsk_17_5 : RoomPart          // the bear under three lanterns and an empty hook
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniHug;

    protected override void Init()
    {
        Use(0, OpenBtn0, Lantern, Sound("shine", .5, .9, 1.3, 1.7), Sound("bear.frightened", 2.2), Sound("steps.run", 3), Play(anim0, Enable(GetMc0)))
            .Else(Sound("snore"), Replay(aniHug));
        Pick(1, GetMc0, mc0, Doll);
    }
}

sealed class Birsk_17_6 : RoomPart          // the door
{
    public const int DollOpened = 1;

    ClickButton OpenBtn0; Anim anim0, aniStuck;

    protected override void Init()
    {
        Step(DollOpened, Hide(Goto[0]));         // hiding the carving also moves the bear from the window to the door
        Use(0, OpenBtn0, DoorKey, Sound("lock.open"), Sound("door.open", .9), Play(anim0), Done()).Else(Sound("door.stuck"), Replay(aniStuck));
    }
}

sealed class Birsk_17_6_0 : _Template_EmptyRoom;      // a carving of the doll, with her branch complete

sealed class Birsk_17_7 : RoomPart          // socks that dry below the squirrel's shelf, just for fun
{
    ClickButton openBtn0, line; ClickButton[] socks; Anim anim0, aniHangs; SockGame game;

    protected override void Init()
    {
        game = new(this);
        Press(0, openBtn0, Sound("cloth"), Play(aniHangs, Hide(aniHangs), Show(socks[7]), Ready(game)));
        Answers(line, anim0, "socks.dance", inTurn: true);
        Host(1, game, Show(line), Sound("socks.dance"), Play(anim0, Close()));
    }
}

sealed class Birsk_17_tool_0 : RoomPart     // a box that asks what the woman on the photo wears and carries
{
    ClickButton OpenBtn0; ClickButton[] allButtonArr; SceneObject key; Anim anim0, aniLack, aniOpen;

    protected override void Init()
    {
        Use(0, OpenBtn0, Picture, Clue("Birsk_17_GameInfo1"), Sound("paper.put"), Play(anim0)).Else(Sound("wood.tap"), Replay(aniLack));
        Win(1, Wheels(allButtonArr, dressed, clue: "Birsk_17_GameInfo1", sound: "wood.tap").When(() => !Has(Picture)).Quiet(),
            UseUp(Box), Sound("box.open"), Play(aniOpen, Take(SmallKey, key), Close()));
    }
}

sealed class Birsk_17_tool_1 : RoomPart     // the doll: the branch painted on her must run through all her blocks
{
    Turned doll; SceneObject head, key; DollBlocks game;

    protected override void Init()
    {
        game = new(this) { Asks = Asks.Never };
        Host(1, game, UseUp(Doll), Do<Birsk_17_6>(DollOpened), Sound("wood.creak"),
            Face(doll, yaw: 170, pitch: 12,
                Face(doll, yaw: -14, pitch: 12,
                    Show(key), Sound("box.open"), Shift(head, new(y: -304), After(1.1, Take(DoorKey, key), BackAway(doll))))));
    }
}
