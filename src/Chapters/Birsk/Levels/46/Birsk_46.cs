// Level 46: the great vase has lost a ring. The player washes the mud off a crate with a new one in it, heats the kiln and fires the ring.
// Then the painted river runs through the whole vase and brings the key.

using static Birsk_46;

sealed class Birsk_46 : RoomPart            // a pottery in the evening
{
    public const int Brush = 0, Key = 1, SoftRing = 2, FiredRing = 3, Water = 4;

    static readonly ToolItem[] Items = Table(Row(Brush), Row(Key), Row(SoftRing), Row(FiredRing), Row(Water));

    public static readonly int[] pots = [1, 0, 1, 1, 0];            // 1 is upside down
    public static readonly int[] heat = [9, 4, 6, 2];               // the notch of each dial of the kiln
    public static readonly int[] vase = [2, 3, 1, 0];               // the place of each ring, from the top; number 2 is missing

    ClickButton OpenBtn0; NextButton next; Anim shuaiguanzi;

    protected override void Init()
    {
        Loop("fire.loop", volume: .45);
        Press(0, OpenBtn0, Sound("jar.rolls"), Play(shuaiguanzi, Show(Goto[7])));
        Solved(7, Goto[6], Show(next));
    }
}

sealed class Birsk_46_0 : RoomPart          // the shelf with five pots
{
    ClickButton GetMc0; SceneObject Mc0;

    protected override void Init()
    {
        Shown(Clue("Birsk_46_GameInfo0"));
        Pick(0, GetMc0, Mc0, Brush);
    }
}

sealed class Birsk_46_1() : _Template_PickupItem(Water);     // the bench

sealed class Birsk_46_2 : RoomPart          // a crate under dry mud, locked by a bar
{
    ClickButton OpenBtn0, OpenBtn1, OpenBtn2, GetMc0; SceneObject mc0; Anim anim0, anim1, anim2, hezidakai, aniDust;

    protected override void Init()
    {
        Use(0, OpenBtn0, Water, Sound("water.pour"), Play(anim0, Show(OpenBtn1))).Else(Sound("earth.thud"), Replay(aniDust));
        Use(1, OpenBtn1, Brush, Sound("mud.brushed"), Play(anim1, If(() => Did(4), Show(OpenBtn2)))).Else(Sound("mud.squelches"));
        Press(2, OpenBtn2, Sound("box.open"), Play(anim2, Show(GetMc0)));
        Pick(3, GetMc0, mc0, SoftRing);
        Solved(4, Goto[0], Sound("iron.slide"), Play(hezidakai, If(() => Did(1), Show(OpenBtn2))));
    }
}

sealed class Birsk_46_2_0 : RoomPart        // five little pots on the bar of the crate
{
    ClickButton[] clickPassword; ClickButton mud;

    protected override void Init()
    {
        Win(Wheels(clickPassword, pots, clue: "Birsk_46_GameInfo0", sound: "clay.put"));
        On(mud, Open<Birsk_46_2>());        // the player washes the mud off in the other view
    }
}

sealed class Birsk_46_3 : RoomPart          // the potter's drawing
{
    Anim aniRoll;

    protected override void Init()
    {
        Shown(Clue("Birsk_46_GameInfo1"), Clue("Birsk_46_GameInfo2"));
        Unveil(0, aniRoll, "paper.put");
    }
}

sealed class Birsk_46_4 : RoomPart          // the kiln
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, anim1;

    protected override void Init()
    {
        Solved(2, Goto[0], Sound("iron.door"), Play(anim0, Show(OpenBtn0)));
        Use(0, OpenBtn0, SoftRing, Sound("iron.door", .7), Sound("kiln.roars", 1.2), Sound("iron.door", 3.4), Play(anim1, Show(GetMc0)))
            .Else(Sound("kiln.puff"));
        Pick(1, GetMc0, mc0, FiredRing);
    }
}

sealed class Birsk_46_4_0 : RoomPart        // the four dials of the kiln, with heating tiles behind them
{
    ClickButton[] clickBtn; Anim startAnim; ZedudurudTwiceGame game;

    protected override void Init()
    {
        game = new(this, flames => Run([Save(4, flames)])) { Asks = Asks.Never };
        Step(4, flames => game.Resume(flames));
        Win(0, Dials(clickBtn, 10, heat, clue: "Birsk_46_GameInfo1", sound: "dial.tick").PointsToTap().WinAfter(.8),
            Sound("iron.slide"), Play(startAnim, Hide(clickBtn), Ready(game), Call(game.Heat)));
        Host(1, game, Done());
        Shown(Call(game.Heat));
    }
}

sealed class Birsk_46_5 : RoomPart          // the vase in four rings
{
    ClickButton OpenBtn0, getMc0; ClickButton[] rings; SceneObject mc0; Anim startAnim, endAnim, aniLack;

    protected override void Init()
    {
        Use(2, OpenBtn0, FiredRing, Sound("clay.put"), Show(rings[2]), Play(startAnim))
            .Else(If(() => InHand(SoftRing), NotYet()).Else(CantDo()), Sound("clay.slide"), Replay(aniLack));      // the fire comes first
        Win(0, Swap(rings, [0, 1, 2, 3], vase, clue: "Birsk_46_GameInfo2", sound: "clay.slide", seconds: .8),
            Sound("river.wakes"), Sound("box.open", 4.2), Play(endAnim, Show(getMc0)));
        Pick(1, getMc0, mc0, Key);
    }
}

sealed class Birsk_46_6 : RoomPart          // the door
{
    ClickButton OpenBtn0; Anim anim0, aniStuck;

    protected override void Init() =>
        Use(0, OpenBtn0, Key, Sound("lock.open"), Sound("door.open", .9), Play(anim0)).Else(Sound("door.stuck"), Replay(aniStuck));
}

sealed class Birsk_46_7 : _Template_EmptyRoom        // a mouse making a star of clay
{
    GetStarsButtonV2 star;
}
