// Level 31: on the hottest night, the fire brigade's whale is shut in. Three lost gears lift his gate, and he sprays the whole street.

using static Birsk_31;

sealed class Birsk_31 : RoomPart            // the engine house
{
    public const int Wrench = 0, Pig = 1, Net = 2, Key = 3, Hammer = 4, Gear = 5, Crowbar = 8, Horn = 9;
    public static readonly ItemPiece SunkGear = new(Gear, 2), PipeGear = new(Gear, 3);

    static readonly ToolItem[] Items = Table(Row(Wrench, uses: 4), Row(Pig, window: "tool_1"), Row(Net), Row(Key), Row(Hammer),
        Row(Gear, pieces: 3), Row(Gear, pieces: 3), Row(Gear, pieces: 3), Row(Crowbar), Row(Horn));

    public static readonly int[] onDuty = [0, 1, 0, 0, 0, 1, 0, 1, 0, 0, 1, 0, 1, 0, 1, 1];      // the tags of the duty board: 0 is a pillow, 1 a lantern
    public static readonly int[] gearSigns = [0, 1, 2, 0, 1, 0, 1, 2, 2];       // the sign of each gear and of its own axle: a drop, a flame or a bell

    public const int WhaleFreed = 13;

    NextButton button;

    protected override void Init() => Step(WhaleFreed, Show(button));       // the way to the whale stays open, so that the player can watch him up close
}

sealed class Birsk_31_0 : RoomPart          // the kit bag, whose old seam bursts
{
    ClickButton Open0, GetMc0, GetMc1; SceneObject Mc0, Mc1; Anim animator;

    protected override void Init()
    {
        Press(0, Open0, Sound("paper.rip"), Play(animator, Enable(GetMc0, GetMc1)));
        Pick(1, GetMc0, Mc0, Crowbar);
        Pick(2, GetMc1, Mc1, Horn);
    }
}

sealed class Birsk_31_1 : RoomPart          // a crow sitting on a key in a helmet
{
    ClickButton OpenBtn0, GetMc0; SceneObject Mc0; Anim anim0, aniCaw;

    protected override void Init()
    {
        Use(0, OpenBtn0, Horn, Sound("horn"), Sound("crow", .9), Sound("wings", 1.1), Play(anim0, Enable(GetMc0))).Else(Sound("crow"), Replay(aniCaw));
        Pick(1, GetMc0, Mc0, Key);
    }
}

sealed class Birsk_31_2 : RoomPart          // a loose slab, with a money pig and the painted duty board behind it
{
    ClickButton OpenBtn0, GetMc0; SceneObject Mc0; Anim anim0, aniLoose;

    protected override void Init()
    {
        Use(0, OpenBtn0, Crowbar, Sound("stone.slide", .3), Sound("stone.drop", 1.5), Play(anim0, Clue("Birsk_31_GameInfo1"), Enable(GetMc0)))
            .Else(Sound("stone.tap"), Replay(aniLoose));
        Pick(1, GetMc0, Mc0, Pig);
    }
}

sealed class Birsk_31_3 : RoomPart          // the equipment cupboard
{
    ClickButton getMc0; SceneObject Mc0; Anim animator1;

    protected override void Init()
    {
        Solved(1, Goto[1], Sound("drawer.open"), Play(animator1, Enable(getMc0)));
        Pick(2, getMc0, Mc0, Net);
    }
}

sealed class Birsk_31_3_0 : RoomPart        // the little door of the cupboard
{
    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject Mc0, Mc1; Anim anim0, aniStuck;

    protected override void Init()
    {
        Use(0, OpenBtn0, Key, Sound("lock.open", .3), Sound("cupboard.open", .9), Play(anim0, Enable(GetMc0, GetMc1)))
            .Else(Sound("door.stuck"), Replay(aniStuck));
        Pick(1, GetMc0, Mc0, Gear);
        Pick(2, GetMc1, Mc1, Hammer);
    }
}

sealed class Birsk_31_3_1 : RoomPart        // the duty board on the cupboard's drawer: who is awake, who sleeps
{
    ClickButton[] tags;

    protected override void Init() => Win(0, Wheels(tags, onDuty, clue: "Birsk_31_GameInfo1", sound: "wood.tap").Quiet());
}

sealed class Birsk_31_tool_1 : RoomPart     // the money pig
{
    ClickButton OpenBtn0; SceneObject wrench; Anim anim0, aniRattle;

    protected override void Init() =>
        Use(0, OpenBtn0, Hammer, UseUp(Pig), Sound("clay.break", .45), Play(anim0, Take(Wrench, wrench), Close())).Else(Sound("metal.drop"), Replay(aniRattle));
}

sealed class Birsk_31_4 : RoomPart          // the water tank
{
    ClickButton OpenBtn0; SceneObject gear; Anim anim0, aniRipple;

    protected override void Init() =>
        Use(0, OpenBtn0, Net, Sound("water.splash", .3), Sound("water.drop", 1.2), Play(anim0, Take(SunkGear, gear), Hide(gear)))
            .Else(Sound("water.drop"), Replay(aniRipple));
}

sealed class Birsk_31_5 : RoomPart          // the hydrant: small nuts hold its lid, large ones its cap
{
    ClickButton OpenBtn0, OpenBtn1, OpenBtn2, OpenBtn3, GetMc1; SceneObject Mc1; GetStarsButtonV2 star; Anim anim0, anim1, anim2, anim3, aniTight, aniDrip;

    protected override void Init()
    {
        Use(0, OpenBtn0, Wrench, Sound("screw"), Play(anim0), Show(OpenBtn1)).Else(Sound("iron.knock"), Replay(aniTight));
        Use(1, OpenBtn1, Wrench, Sound("screw"), Sound("iron.cover", .9), Play(anim1, Enable(star))).Else(Sound("iron.knock"), Replay(aniTight));
        Use(2, OpenBtn2, Wrench, Sound("screw"), Play(anim2), Show(OpenBtn3)).Else(Sound("iron.knock"), Replay(aniDrip));
        Use(3, OpenBtn3, Wrench, Sound("screw"), Sound("metal.drop", 1.3), Play(anim3, Enable(GetMc1))).Else(Sound("iron.knock"), Replay(aniDrip));
        Pick(5, GetMc1, Mc1, PipeGear);
    }
}

sealed class Birsk_31_6 : RoomPart          // the gate, with the whale behind it
{
    NextButton next; Anim animator;

    protected override void Init() =>
        Solved(0, Goto[0],
            Sound("gears.long"), Sound("gate.open", .4), Sound("whale", 2.2), Sound("water.splash", 2.8), Sound("hurray", 3.6),
            Meanwhile(Play(animator, Show(next))));
}

sealed class Birsk_31_6_0 : RoomPart        // the gear box of the gate
{
    ClickButton openBtn0; SceneObject[] missing; Anim anim0, aniLack; SwitchGearwheelGame game;

    protected override void Init()
    {
        game = new(this) { Asks = Asks.Once };
        Use(0, openBtn0, Gear, Sound("piece.put"), Show(missing), Ready(game)).Else(Sound("metal.drop"), Replay(aniLack));
        Host(1, game, Sound("gears"), Play(anim0, Do<Birsk_31>(WhaleFreed)));
    }
}
