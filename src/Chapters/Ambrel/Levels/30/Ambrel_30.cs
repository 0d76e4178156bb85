// Level 30: the storm has thrown a tree across the toy carver's door.
// A tin beaver gnaws it through, once the player has let him out of the cupboard and wound him up.

using static Ambrel_30;
using static Ambrel_30_7;

sealed class Ambrel_30 : RoomPart           // the carver's hut before sunrise
{
    public const int Hand = 0, Duster = 1, Key = 2, Branch = 3, Saw = 4, Beaver = 5, Handle = 6;
    public static readonly ItemPiece WoundUp = new(Beaver, 2);     // the same beaver, with his key turning

    static readonly ToolItem[] Items = Table(Row(Hand), Row(Duster), Row(Key), Row(Branch, window: "tool_0"), Row(Saw), Row(Beaver), Row(Handle), Row(Beaver));

    NextButton next0;

    protected override void Init() => Solved(6, Goto[7], Show(next0));
}

sealed class Ambrel_30_0 : RoomPart         // unpainted animals, each on a board with its number
{
    public static readonly int[] boards = [4, 7, 2, 9, 5, 8, 3];        // duck, owl, rabbit, elephant, turtle, snail, whale

    protected override void Init() => Shown(Clue("Ambrel_30_GameInfo0"));
}

sealed class Ambrel_30_1 : RoomPart         // a duster on a stool
{
    ClickButton GetMc0; SceneObject duster;

    protected override void Init() => Pick(0, GetMc0, duster, Duster);
}

sealed class Ambrel_30_2 : RoomPart         // a picture, grey with sawdust
{
    public static readonly int[] row = [5, 1, 3, 0];                    // snail, owl, elephant and duck on one string

    ClickButton OpenBtn0; Anim anim0, aniPuff;

    protected override void Init() =>
        Use(0, OpenBtn0, Duster, Clue("Ambrel_30_GameInfo1"), Sound("morlo_cadongxi", .2, 1.1), Play(anim0)).Else(Sound("cloth"), Replay(aniPuff));
}

sealed class Ambrel_30_3 : RoomPart         // the tool chest
{
    ClickButton GetMc0; SceneObject hand, key; Anim anim0;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("sarn_openBoxSnd"), Play(anim0, Enable(GetMc0)));
        Pick(0, GetMc0, hand, Hand, Take(Key, key), Hide(key));
    }
}

sealed class Ambrel_30_3_0 : RoomPart       // the four wheels of the chest, on a string like the one in the picture
{
    ClickButton[] clickPassword;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Ambrel_30_GameInfo0") && CheckGameInfo("Ambrel_30_GameInfo1"), Clue("Ambrel_30_GameInfo2")));
        Win(0, Wheels(clickPassword, [.. Ambrel_30_2.row.Select(animal => Ambrel_30_0.boards[animal])], clue: "Ambrel_30_GameInfo2", sound: "wheel.tick"));
    }
}

sealed class Ambrel_30_4 : RoomPart         // the upper door of the cupboard, with a keyhole
{
    ClickButton OpenBtn0, GetMc0; SceneObject branch; Anim anim0, aniStuck;

    protected override void Init()
    {
        Use(0, OpenBtn0, Key, Sound("key.turn", .2), Sound("cupboard.open", .7), Play(anim0, Enable(GetMc0))).Else(Sound("door.stuck"), Replay(aniStuck));
        Pick(1, GetMc0, branch, Branch);
    }
}

sealed class Ambrel_30_5 : RoomPart         // the lower door of the cupboard, with its handle missing
{
    ClickButton OpenBtn0, GetMc0; SceneObject beaver; Anim anim0, aniStuck;

    protected override void Init()
    {
        Use(0, OpenBtn0, Handle, Sound("piece.snap", .1), Sound("cupboard.open", .7), Play(anim0, Enable(GetMc0))).Else(Sound("door.stuck"), Replay(aniStuck));
        Pick(1, GetMc0, beaver, Beaver);
    }
}

sealed class Ambrel_30_6 : RoomPart         // the winding machine, with a saw on its seat
{
    ClickButton GetMc0, OpenBtn0, seat; SceneObject saw, wound; Anim anim0, aniLack, aniOff;

    protected override void Init()
    {
        Pick(0, GetMc0, saw, Saw);
        // The machine doesn't run yet, or it shows who belongs on the seat.
        On(seat, CantDo(), If(() => InHand(Beaver), Sound("switch"), Replay(aniOff)).Else(Sound("wood.tap"), Replay(aniLack)));
        Solved(1, Goto[0], Show(OpenBtn0));
        On(OpenBtn0, Needs(Beaver, Sound("wood.tap"), Replay(aniLack)), Do(2));
        Step(2,
            Hide(OpenBtn0, seat), Clue("Ambrel_30_GameInfo3"), Do<Ambrel_30_7>(BeaverWoundUp), Sound("beaver.wound", .6), Sound("beaver.chatters", 2.6),
            Play(anim0, Take(WoundUp, wound), Hide(wound)));
    }
}

sealed class Ambrel_30_6_0 : RoomPart       // the back of the machine: dials, and a lever that falls back until all hands point to the little key
{
    public static readonly int[] links = [1, -1, -2, 2, 1, 1, -1, -1, 1];       // for each button, how many marks it moves each hand

    LinkageRotation_Dashboard game; ClickButton openBtn0, GeneratorSwitch, helpBtn, helpImg; Anim animSecondPointer, anim0, aniHollow, aniTrip;

    protected override void Init()
    {
        game = new(this);
        RuleCard(helpBtn, helpImg);
        Use(0, openBtn0, Hand, Sound("piece.snap", .5), Play(animSecondPointer, Ready(game))).Else(Sound("switch"), Replay(aniHollow));
        Host(2, game, Clue("Ambrel_30_GameInfo4"));
        On(GeneratorSwitch,
            If(() => !aniTrip.IsPlaying, Sound("morlo_kadayisheng"), If(() => Did(2), Do(1)).Else(Sound("morlo_kaiguantiaozha", .6), Replay(aniTrip))));
        Step(1, Disable(GeneratorSwitch), Sound("morlo_jiqiqidong", .5), Play(anim0), Done());
    }
}

sealed class Ambrel_30_7 : RoomPart         // the trunk across the door. The beaver only yawns at it until he is wound up, and the saw is too small
{
    public const int BeaverWoundUp = 1;

    ClickButton bark, OpenBtn0; Anim anim0, aniLeaf, aniSaw, aniYawn;

    protected override void Init()
    {
        On(bark, CantDo(), If(() => InHand(Beaver), Sound("beaver.yawns", .4), Replay(aniYawn))
            .Else(If(() => InHand(Saw), Sound("morlo_jumutou"), Replay(aniSaw)).Else(Sound("leaves"), Replay(aniLeaf))));
        Step(BeaverWoundUp, Enable(OpenBtn0));
        Use(0, OpenBtn0, Beaver, Disable(bark), Sound("beaver.gnaws", .6), Sound("trunk.falls", 3.6), Play(anim0), Done())
            .Else(Sound("leaves"), Replay(aniLeaf));
    }
}

sealed class Ambrel_30_tool_0 : RoomPart    // the branch in a vice
{
    ClickButton OpenBtn0; SceneObject handle; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Saw, UseUp(Branch), Sound("morlo_jumutou", .2), Play(anim0, Take(Handle, handle), Close())).Else(Sound("wood.tap"), Replay(aniLack));
}
