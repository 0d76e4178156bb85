// Level 34: a painted kingfisher shows only on a wet wall. Behind his tile sits the real bird, on the handle of the big tap.
// The tap makes it rain indoors, the wall blooms, and the key floats out.

using static Birsk_34;

sealed class Birsk_34 : RoomPart            // a greenhouse on the night of the feast
{
    public const int Spray = 0, Cherries = 1, DoorKey = 2, Handle = 3, Shears = 4, Trowel = 5;

    static readonly ToolItem[] Items = Table(Row(Spray), Row(Cherries), Row(DoorKey), Row(Handle), Row(Shears), Row(Trowel));

    public static readonly int[] beetles = [2, 3, 1, 3];                        // quarter turns of each beetle
    public static readonly int[] blossoms = [5, 2, 7, 3];                       // the flowers under the painted bird

    Anim aniEnd; NextButton next;

    protected override void Init() =>
        Solved(7, Goto[6], Sound("kingfisher.calls", .4, 1.6), Sound("greenhouse.wings", .8), Meanwhile(Play(aniEnd, Show(next))));
}

sealed class Birsk_34_0 : RoomPart          // the potting table: a cloth over a plate
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init() => Press(0, OpenBtn0, Clue("Birsk_34_GameInfo0"), Sound("cloth"), Play(anim0));
}

sealed class Birsk_34_1 : RoomPart          // the wooden box under the table
{
    ClickButton GetMc0; SceneObject mc0; Anim anim1;

    protected override void Init()
    {
        Solved(2, Goto[0], Sound("sarn_openBoxSnd"), Play(anim1, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Spray);
    }
}

sealed class Birsk_34_1_0 : RoomPart        // the lock of the box: four lids, with a beetle on each
{
    ClickButton[] cups; Anim animator;

    protected override void Init() =>
        Win(0, Dials(cups, positions: 4, beetles, clue: "Birsk_34_GameInfo0", sound: "tnf_mimaanniu1"), Sound("tnf_kaisuo1"), Play(animator));
}

sealed class Birsk_34_2 : RoomPart          // the cherry tree: one ripe bunch hangs too high
{
    ClickButton OpenBtn0; SceneObject mc0; Anim anim0, aniSway;

    protected override void Init() =>
        Use(0, OpenBtn0, Shears, Sound("greenhouse.snip", .5, .8), Play(anim0, Take(Cherries, mc0), Hide(mc0)))
            .Else(Sound("greenhouse.leaves"), Replay(aniSway));
}

sealed class Birsk_34_3 : RoomPart          // the wall
{
    ClickButton OpenBtn0, OpenBtn1; Anim anim0, anim1, aniDust, aniTile;

    protected override void Init()
    {
        Use(0, OpenBtn0, Spray, Clue("Birsk_34_GameInfo1"), Sound("greenhouse.spray", .2, .7, 1.2), Sound("shine", 1.7), Play(anim0, Enable(OpenBtn1)))
            .Else(Sound("greenhouse.tile"), Replay(aniDust));
        Use(1, OpenBtn1, Trowel, Sound("greenhouse.pry", .4), Sound("greenhouse.tile", 1.6), Play(anim1, Enable(Goto[0])))
            .Else(Sound("greenhouse.tile"), Replay(aniTile));
    }
}

sealed class Birsk_34_3_0 : RoomPart        // the nest behind the tile
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, anim1, aniHungry;

    protected override void Init()
    {
        Use(0, OpenBtn0, Cherries, Sound("tnf_niaojiao", .3), Play(anim0, Enable(GetMc0))).Else(Sound("kingfisher.calls"), Replay(aniHungry));
        Pick(1, GetMc0, mc0, Handle, Sound("greenhouse.wings", .3), Play(anim1));
    }
}

sealed class Birsk_34_4 : RoomPart          // the seed box
{
    ClickButton GetMc0; SceneObject mc0, mc1; GetStarsButtonV2 star; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_openBoxSnd"), Play(anim0, Enable(GetMc0, star)));
        Pick(1, GetMc0, mc0, Shears, Take(Trowel, mc1), Hide(mc1));
    }
}

sealed class Birsk_34_4_0 : RoomPart        // the lock of the seed box: four flowers
{
    ClickButton[] clickPassword;

    protected override void Init() => Win(0, Wheels(clickPassword, blossoms, start: [-1, -1, -1, -1], clue: "Birsk_34_GameInfo1", sound: "wood.tap"));
}

sealed class Birsk_34_5 : RoomPart          // the big tap
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Handle, Sound("piece.put", .4), Sound("greenhouse.valve", .7), Sound("greenhouse.rain", 1.7), Play(anim0, Enable(GetMc0)))
            .Else(Sound("glass.tap"), Replay(aniLack));
        Pick(1, GetMc0, mc0, DoorKey);
    }
}

sealed class Birsk_34_6 : RoomPart          // the glass door
{
    ClickButton OpenBtn0; Anim anim0, aniRattle;

    protected override void Init() =>
        Use(0, OpenBtn0, DoorKey, Sound("tnf_yaoshikaimen01", .4), Sound("door.open", 1.2), Play(anim0)).Else(Sound("door.stuck"), Replay(aniRattle));
}
