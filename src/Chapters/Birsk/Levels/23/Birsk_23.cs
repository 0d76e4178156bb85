// Level 23: an old pirate has hidden his treasure too well. His flags open the locker, and the two ships on his map open the box with the key to the hold.

using static Birsk_23;

sealed class Birsk_23 : RoomPart            // the cabin of a river junk
{
    public const int DrawerKey = 0, Wrench = 1, Map = 2, HoldKey = 3, Magnifier = 4, Box = 5;

    static readonly ToolItem[] Items = Table(Row(DrawerKey), Row(Wrench), Row(Map), Row(HoldKey), Row(Magnifier), Row(Box, window: "tool_0"));

    public static readonly int[] flagsOnMast = [1, 9, 7, 2];
    public static readonly int[] shipMarks = [3, 5];                            // the marks under the two ships on the map

    Anim aniDoor; NextButton next;

    protected override void Init()
    {
        Loop("water.loop", volume: .35);
        Solved(9, Goto[7], Sound("door.big"), Sound("chimes.loop", 1.2), Meanwhile(Play(aniDoor, Show(next))));
    }
}

sealed class Birsk_23_0() : _Template_PickupItem(DrawerKey);     // the hammock

sealed class Birsk_23_1 : RoomPart          // the drawer of the chart table
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniStuck;

    protected override void Init()
    {
        Use(0, OpenBtn0, DrawerKey, Sound("lock.open"), Sound("drawer.open", .5), Play(anim0, Enable(GetMc0))).Else(Sound("door.stuck"), Replay(aniStuck));
        Pick(1, GetMc0, mc0, Magnifier);
    }
}

sealed class Birsk_23_2 : RoomPart          // four flags on the mast outside
{
    Anim aniSail;

    protected override void Init()
    {
        Shown(Clue("Birsk_23_GameInfo0"));
        Unveil(0, aniSail, "cloth");
    }
}

sealed class Birsk_23_3 : RoomPart          // the flag chart
{
    Anim aniChart;

    protected override void Init()
    {
        Shown(Clue("Birsk_23_GameInfo1"));
        Unveil(0, aniChart, "paper.put");
    }
}

sealed class Birsk_23_4 : RoomPart          // the locker
{
    ClickButton GetMc0, OpenBtn0_StarBox; GetStarsButtonV2 GetMc1_Star; SceneObject Mc0; Anim anim1, anim2;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Wrench);
        Solved(1, Goto[0], Sound("cupboard.open"), Play(anim2, Enable(GetMc0, OpenBtn0_StarBox)));
        Press(2, OpenBtn0_StarBox, Sound("box.open"), Play(anim1, Enable(GetMc1_Star)));
    }
}

sealed class Birsk_23_4_0 : RoomPart        // the locker's wheels: a number for each flag
{
    ClickButton[] clickBtn; SceneObject[] strips;

    protected override void Init() =>
        Win(DigitWheels(clickBtn, strips, height: 150, flagsOnMast, clue: "Birsk_23_GameInfo1", sound: "sarn_chilun0", start: [5, 5, 5, 5])
            .And("Birsk_23_GameInfo0"));
}

sealed class Birsk_23_5 : RoomPart          // the pirate's first ship, under glass
{
    ClickButton GetMc0, GetMc1; SceneObject Mcs0, Mcs1; Anim anim0;

    protected override void Init()
    {
        Pick(0, GetMc0, Mcs0, Box);
        Pick(1, GetMc1, Mcs1, Map);
        Solved(3, Goto[0], Sound("cupboard.open"), Play(anim0, Enable(GetMc1)));
    }
}

sealed class Birsk_23_5_0 : RoomPart        // the nut that holds the glass
{
    ClickButton OpenBtn0; Anim anim0, aniStuck;

    protected override void Init() =>
        Use(0, OpenBtn0, Wrench, Sound("gear.tick", .3, .9, 1.5), Sound("metal.drop", 2.2), Play(anim0)).Else(Sound("iron.knock"), Replay(aniStuck));
}

sealed class Birsk_23_6 : RoomPart          // the table top, with a pale patch the size of the map
{
    ClickButton OpenBtn0; SceneObject map; Anim anim0_UseMap, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Map, Sound("paper.put"), Show(map), Play(anim0_UseMap, Enable(Goto[0]))).Else(Sound("wood.tap"), Replay(aniLack));
}

sealed class Birsk_23_6_0 : RoomPart        // the map, which looks empty
{
    ClickButton openBtn0; Anim aniLack; TreasureHunterGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, Magnifier, Sound("piece.put"), Ready(game)).Else(Sound("wood.tap"), Replay(aniLack));
        Host(1, game, Clue("Birsk_23_GameInfo2"));
    }
}

sealed class Birsk_23_7 : RoomPart          // seven painted locks and a real one
{
    ClickButton OpenBtn0; Anim anim0, aniStuck;

    protected override void Init() => Use(0, OpenBtn0, HoldKey, Sound("lock.open", .4), Play(anim0)).Else(Sound("door.stuck"), Replay(aniStuck));
}

sealed class Birsk_23_tool_0 : RoomPart     // the small box: two ships on two rails
{
    const float Notch = 120;

    ClickButton OpenBtn0_Goto, GetMc0_Key2; ClickButton[] cubes; SceneObject key; Anim aniCover, anim0;

    protected override void Init()
    {
        Unsaved(OpenBtn0_Goto, aniCover);
        On(OpenBtn0_Goto, Finish(0, actions: 1), Hide(OpenBtn0_Goto), Sound("wood.slide"), Play(aniCover));
        Hidden(If(() => !Did(2), Finish(0, actions: 0), Show(OpenBtn0_Goto), Call(() => aniCover.Pose(0))));
        Win(2, Sliders(cubes, positions: 6, shipMarks, start: [4, 0], clue: "Birsk_23_GameInfo2", sound: "piece.slide")
            .Slide(Notch).AnyOrder().Anew().Behind(OpenBtn0_Goto),
            Finish(0, actions: 2), Hide(OpenBtn0_Goto), Set(() => aniCover.Time = 1), Sound("drawer.open"), Play(anim0, Enable(GetMc0_Key2)));
        Pick(3, GetMc0_Key2, key, HoldKey, Finish(0), UseUp(Box), Close());
    }
}
