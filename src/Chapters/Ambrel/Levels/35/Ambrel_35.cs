// Level 35: the longest dog lies in front of the door.
// What he has swallowed opens the treat machine, his own zip and the cupboard, until the player can wind him up.

using static Ambrel_35;

sealed class Ambrel_35 : RoomPart           // a toy's room in the morning
{
    public const int WindingKey = 0, Knob = 1, Bone = 2, Disc = 3, ZipPull = 4;

    static readonly ToolItem[] Items = Table(Row(WindingKey), Row(Knob), Row(Bone), Row(Disc), Row(ZipPull));

    public const int FilmShown = 3, CupboardOpened = 7;

    Anim animator1, animator2, animator3; NextButton next;

    protected override void Init()
    {
        Loop("birds.loop", volume: .5);
        Step(FilmShown, Sound("projector"), Play(animator2));
        Step(CupboardOpened, Sound("tnf_huadaong"), Play(animator1), Show(Goto[6]));
        Solved(9, Goto[7],
            Hide(Goto[1], Goto[4]), Sound("dog.bark", .5), Sound("toydog.rolls", 1), Sound("door.open", 5.1), Sound("dog.pant", 5.4),
            Play(animator3, Show(next)));
    }
}

sealed class Ambrel_35_0 : RoomPart         // the dog's basket, below the projector's pictures
{
    ClickButton GetMc0; SceneObject bone;

    protected override void Init() => Pick(0, GetMc0, bone, Bone);
}

sealed class Ambrel_35_1 : RoomPart         // the dog's head: he lets go of the disc for a bone
{
    ClickButton OpenBtn0, GetMc0; SceneObject disc; Anim anim0, aniSniff;

    protected override void Init()
    {
        Use(0, OpenBtn0, Bone, Sound("snore", .3), Sound("piece.put", 1.7), Sound("chew", 2.6), Play(anim0, Enable(GetMc0)))
            .Else(Sound("snore"), Replay(aniSniff));
        Pick(1, GetMc0, disc, Disc);
    }
}

sealed class Ambrel_35_2 : RoomPart         // the projector
{
    ClickButton OpenBtn0, OpenBtn1; Anim anim0, anim1, aniLack;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("box.open"), Play(anim0, Enable(OpenBtn1)));
        Use(1, OpenBtn1, Disc, Clue("Ambrel_35_GameInfo3"), Sound("disc.tray"), Sound("reel.loop", 1.2), Play(anim1, Close(), Do<Ambrel_35>(FilmShown)))
            .Else(Sound("gear.tooth"), Replay(aniLack));
    }
}

sealed class Ambrel_35_3 : RoomPart         // the treat machine: in which order did the dog eat the treats?
{
    public static readonly int[] eaten = [2, 1, 3, 0, 4];       // 0 bone, 1 fish, 2 star, 3 ring, 4 heart

    ClickButton[] treats; ClickButton GetMc0; SceneObject tab; Anim[] bites; Anim animator;

    protected override void Init()
    {
        Win(0, Keys(treats, [], eaten, clue: "Ambrel_35_GameInfo3", sound: "crunch").Opens(bites).Wrong("vending").JudgeAfter(1).WinAfter(.1),
            Sound("ding"), Sound("drawer.open", .3), Play(animator, Enable(GetMc0)));
        Pick(1, GetMc0, tab, ZipPull);
    }
}

sealed class Ambrel_35_4 : RoomPart         // the dog's belly, with a zip that nobody can pull
{
    ClickButton OpenBtn0, GetMc0; SceneObject knob; Anim anim0, aniSlip;

    protected override void Init()
    {
        Use(0, OpenBtn0, ZipPull, Sound("zip", .7), Play(anim0, Enable(GetMc0))).Else(Sound("scissors"), Replay(aniSlip));
        Pick(1, GetMc0, knob, Knob);
    }
}

sealed class Ambrel_35_5 : _Template_EmptyRoom;     // the cupboard

sealed class Ambrel_35_5_0 : RoomPart       // the hole in the cupboard's sliding door
{
    ClickButton OpenBtn0, tin; Anim anim0, aniStuck;

    protected override void Init()
    {
        Use(0, OpenBtn0, Knob, Sound("lock.click", .6), Sound("wood.slide", 1.2), Play(anim0, After(3, Open<Ambrel_35>(), Do<Ambrel_35>(CupboardOpened))))
            .Else(Sound("door.stuck"), Replay(aniStuck));
        On(tin, Open<Ambrel_35_6>());       // the tin is in view as soon as the door is open
    }
}

sealed class Ambrel_35_6 : RoomPart         // the biscuit tin
{
    ClickButton OpenBtn0, GetMc0; SceneObject key; Anim anim0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("can.open"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, key, WindingKey);
    }
}

sealed class Ambrel_35_7 : RoomPart         // the keyhole in the dog's back
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, WindingKey, Sound("key.in", .4), Sound("clockwork", .8), Sound("morlo_mutougazhi", 2.4), Play(anim0))
            .Else(Sound("gear.tooth"), Replay(aniLack));
}
