// Level 47: each of eight wooden roosters believes that the sun rises for him alone.
// The player finds the missing two and seats them all so that none sees another. Then the sun rises and brings the key.

using static Birsk_47;

sealed class Birsk_47 : RoomPart            // a woodcarver's barn before sunrise
{
    public const int LeftHalf = 0, RightHalf = 1, Blade = 2, ShopSign = 3, Handle = 4, Egg = 5, Rooster = 6, Key = 7, Plank = 8, Chisel = 9;
    public static readonly ItemPiece OtherRooster = new(Rooster, 2);

    static readonly ToolItem[] Items = Table(
        Row(LeftHalf, info: "item0Show"), Row(RightHalf, info: "item1Show"), Row(Blade, window: "tool_0"), Row(ShopSign), Row(Handle), Row(Egg),
        Row(Rooster, pieces: 2), Row(Key), Row(Plank), Row(Chisel), Row(Rooster, pieces: 2));

    public static readonly int[] yard = [7, 4, 5, 3];                       // the number of hens, chicks, eggs and ears of corn in the painting
    public static readonly int[] slip = [1, 6];
    public static readonly int[] vanes = [3, 2, 7];                         // the mark that each weathercock points to
    public static readonly int[] vanesAtFirst = [6, 3, 4];
    public static readonly int[] roosts = [5, 2, 4, 6, 0, 3, 1, 7];         // a field in each row of the shutter where no rooster sees another

    NextButton next;

    protected override void Init() => Solved(13, Goto[7], Show(next));
}

sealed class Birsk_47_0 : RoomPart          // the shutter, with a plank and half a drawing next to it
{
    ClickButton[] GetMc; ClickButton GetMc2_Key; SceneObject[] mc; SceneObject mc2_key; Anim secretDoor;

    protected override void Init()
    {
        Pick(0, GetMc[0], mc[0], Plank);
        Pick(1, GetMc[1], mc[1], LeftHalf, Clue("Birsk_47_GameInfo0"));
        Solved(3, Goto[0], Sound("roosters.sunrise"), Meanwhile(Play(secretDoor, Show(GetMc2_Key))));
        Pick(4, GetMc2_Key, mc2_key, Key);
    }
}

sealed class Birsk_47_0_0 : RoomPart        // eight roosters and sixty-four fields
{
    ClickButton openBtn0_Button; ClickButton[] btns; SceneObject hollows; Anim anim0, aniLack; EightQueensGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0_Button, Rooster, Sound("wood.tap"), Hide(hollows), Show(btns[6], btns[7]), Ready(game)).Else(Sound("hen.cluck"), Replay(aniLack));
        Host(1, game, Sound("cock.crow"), Play(anim0));
    }
}

sealed class Birsk_47_1 : _Template_EmptyRoom;        // the painting of a hen yard

sealed class Birsk_47_1_0() : _Template_LookTips("Birsk_47_GameInfo2");      // a slip of paper in the frame of the painting

sealed class Birsk_47_2 : RoomPart          // the feed cupboard
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("drawer.open"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Rooster);
    }
}

sealed class Birsk_47_2_0 : RoomPart        // the drawer of the cupboard, which asks for the animals and things in the yard
{
    ClickButton[] wheels;

    protected override void Init()
    {
        Shown(Clue("Birsk_47_GameInfo1"));
        Win(Wheels(wheels, yard, clue: "Birsk_47_GameInfo1", sound: "wood.tap").MayBeGuessed());
    }
}

sealed class Birsk_47_2_1 : RoomPart        // the cupboard's flap, which is nailed up
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniStuck;

    protected override void Init()
    {
        Use(0, OpenBtn0, Chisel, Sound("wood.creak"), Sound("plank.knock", 1.1), Play(anim0, Enable(GetMc0))).Else(Sound("wood.tap"), Replay(aniStuck));
        Pick(1, GetMc0, mc0, RightHalf, Clue("Birsk_47_GameInfo5"));
    }
}

sealed class Birsk_47_3 : RoomPart          // the saw bench
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0, sign; Anim anim0, aniSaw;

    protected override void Init()
    {
        Use(0, OpenBtn0, Plank, Sound("roosterbarn.saw"), Play(anim0, Take(ShopSign, sign), Hide(sign))).Else(Sound("wood.tap"), Replay(aniSaw));
        Pick(1, GetMc0, mc0, Handle);
    }
}

sealed class Birsk_47_4 : RoomPart          // shop signs; with the missing one on its hook, the weight opens a flap
{
    ClickButton OpenBtn0; SceneObject blade; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, ShopSign, Sound("wood.tap"), Sound("box.open", .9), Play(anim0, Take(Blade, blade), Hide(blade)))
            .Else(Sound("wood.creak"), Replay(aniLack));
}

sealed class Birsk_47_5 : RoomPart          // a chest with three weathercocks
{
    ClickButton GetMc0; ClickButton[] cocks; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Win(0, Dials(cocks, 10, vanes, start: vanesAtFirst, clue: "Birsk_47_GameInfo0", sound: "dial.tick").PointsToTap().And("Birsk_47_GameInfo5").Quiet(),
            UseUp(LeftHalf), UseUp(RightHalf), Sound("box.open"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Egg);
    }
}

sealed class Birsk_47_6 : RoomPart          // the nest box
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(5, Goto[0], Sound("box.open"), Play(anim0, Enable(GetMc0)));
        Pick(6, GetMc0, mc0, OtherRooster);
    }
}

sealed class Birsk_47_6_0 : RoomPart        // the lid of the nest box: six nests that must be warmed
{
    ClickButton openBtn0, ballObj, helpBtn, helpImg; SceneObject hollow; Anim aniLack; DragRotationBallGame game;

    protected override void Init()
    {
        game = new(this) { MovesBeforeReady = true };
        RuleCard(helpBtn, helpImg);
        Use(0, openBtn0, Egg, Sound("wood.tap"), Hide(hollow), Show(ballObj), Ready(game)).Else(Sound("hen.cluck"), Replay(aniLack));
        Host(1, game, Sound("hen.lays"));
    }
}

sealed class Birsk_47_6_1 : RoomPart        // two wheels in front of the star
{
    ClickButton[] pullers; GetStarsButtonV2 star; Anim anim0;

    protected override void Init() =>
        Win(0, Wheels(pullers, slip, start: [2, 2], clue: "Birsk_47_GameInfo2", sound: "wood.tap").Quiet(), Sound("box.open"), Play(anim0, Enable(star)));
}

sealed class Birsk_47_7 : RoomPart          // the barn door
{
    ClickButton OpenBtn0; Anim anim0, aniStuck;

    protected override void Init() =>
        Use(0, OpenBtn0, Key, Sound("lock.open"), Sound("door.open", .9), Play(anim0)).Else(Sound("door.stuck"), Replay(aniStuck));
}

sealed class Birsk_47_tool_0 : RoomPart     // a blade without a handle
{
    ClickButton OpenBtn0; SceneObject chisel; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Handle, UseUp(Blade), Sound("wood.tap", .8), Play(anim0, After(.8, Take(Chisel, chisel), Close())))
            .Else(Refuse(), Sound("wood.tap"), Replay(aniLack));
}
