// Level 34: a spider has lost a sock, and has spun the door shut against the draught.
// A brooch opens the way to her spinning wheel, the loom shows the signs for the drawer, and the tortoise swaps the sock for a nightcap.

using static Cedrin_34;

sealed class Cedrin_34 : RoomPart           // the attic of a spinning mill, with the spider's web in front of the door
{
    public const int Needle = 0, Brooch = 1, Key = 2, Wheel = 3, Button = 4, Spindle = 5, Wool = 7, Nightcap = 8, Sock = 9, FullSpindle = 10;
    public static readonly ItemPiece OtherHalf = new(Brooch, 2);

    static readonly ToolItem[] Items = Table(
        Row(Needle), Row(Brooch, pieces: 2), Row(Key), Row(Wheel), Row(Button), Row(Spindle, window: "tool_0"),
        Row(Brooch, pieces: 2), Row(Wool), Row(Nightcap), Row(Sock), Row(FullSpindle));

    public static readonly int[] wovenSigns = [4, 2, 8, 6];        // 0 moon, 1 fir, 2 house, 3 fish, 4 heart, 5 mushroom, 6 snowflake, 7 cat, 8 cup
    public static readonly int[] wheelsStand = [2, 3, 1, 1];       // quarter turns to the right; the last wheel looks the same after half a turn

    Anim aniWeb; NextButton next;

    protected override void Init() => Solved(9, Goto[7], Sound("blind34"), Meanwhile(Play(aniWeb, Show(next))));
}

sealed class Cedrin_34_0 : RoomPart         // the loom, with half a picture and a needle in it
{
    ClickButton openBtn0, openBtn1; SceneObject needle; Anim an1, aniComb;

    protected override void Init()
    {
        Pick(0, openBtn0, needle, Needle);
        Use(1, openBtn1, FullSpindle, Clue("Cedrin_34_GameInfo0"), Sound("weave34"), Play(an1)).Else(Refuse(), Sound("comb34"), Replay(aniComb));
    }
}

sealed class Cedrin_34_1 : RoomPart         // the chest under three blankets: a star, and a hollow for a button
{
    ClickButton openBtn1, getMc1; ClickButton[] blankets; SceneObject res0, res1; GetStarsButtonV2 star; Anim an0, an1, aniLack; Anim[] anArr;

    protected override void Init()
    {
        // When the player returns, the blankets are back on the chest, unless the button is already in its hollow.
        Unsaved([.. blankets, .. anArr, openBtn1, star]);
        Start(Disable(blankets[1], blankets[2], openBtn1, star));
        On(blankets[0], Sound("cloth"), Disable(blankets[0]), Play(anArr[0], Enable(blankets[1])));
        On(blankets[1], Sound("cloth"), Disable(blankets[1]), Play(anArr[1], Enable(blankets[2])));
        On(blankets[2], Sound("cloth"), Disable(blankets[2]), Play(anArr[2], Enable(openBtn1, star)));
        Use(0, openBtn1, Button, Set(Uncover), Sound("coin"), Sound("wood.slide", .9), Play(an0, Show(Goto[0]))).Else(Sound("wood.tap"), Replay(aniLack));
        Solved(1, Goto[0], Sound("box.open"), Play(an1, Enable(getMc1)));
        Pick(2, getMc1, res1, Wheel, Take(Key, res0), Hide(res0));
    }

    void Uncover()
    {
        foreach (var clip in anArr) clip.Pose(1);
        foreach (var blanket in blankets) blanket.CanClick = false;
        star.CanClick = true;
    }

    protected override BaseButton? OpenerOf(BaseButton hidden) => base.OpenerOf(hidden) ?? Array.Find(blankets, blanket => blanket.IsWithinReach);
}

sealed class Cedrin_34_1_0 : RoomPart       // the lid of the chest: the big button must stop in the buttonhole
{
    Lev34GotoTarGame game;

    protected override void Init()
    {
        game = new(this);
        Host(0, game);
    }
}

sealed class Cedrin_34_2 : RoomPart         // the pincushion has swallowed something
{
    ClickButton openBtn0, openBtn1, tomato; SceneObject res0; Anim an0, aniSqueeze;

    protected override void Init()
    {
        Use(0, openBtn0, Needle, Sound("stitches34"), Play(an0, Show(openBtn1))).Else(Sound("cushion34"), Replay(aniSqueeze));
        Pick(1, openBtn1, res0, OtherHalf);
        Answers(tomato, aniSqueeze, "giggle34");
    }
}

sealed class Cedrin_34_3 : RoomPart         // the spinning wheel: half a brooch, and a spindle under a bar
{
    ClickButton getMc0, getMc2; SceneObject mc0, mc2; Anim an0;

    protected override void Init()
    {
        Pick(0, getMc0, mc0, Brooch);
        Solved(3, Goto[0], Sound("wheel34"), Sound("wood.drop", 1.7), Play(an0, Enable(getMc2)));
        Pick(4, getMc2, mc2, Spindle);
    }
}

sealed class Cedrin_34_3_0 : RoomPart       // the four wheels of the spinning wheel, one of them missing
{
    ClickButton openBtn0; ClickButton[] btnArr; Anim an0, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Wheel, Sound("wood.drop"), Play(an0, Hide(an0), Show(btnArr[2]))).Else(Sound("wood.tap"), Replay(aniLack));
        Win(1, Wheels(btnArr, wheelsStand, clue: "Cedrin_34_GameInfo1", sound: "sarn_chilun").Quiet());
    }
}

sealed class Cedrin_34_4 : RoomPart         // the brooch box, without the brooch on its lid
{
    ClickButton openBtn0, openBtn1; SceneObject res0; Anim an0, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Brooch, Sound("coin"), Sound("box.open", .8), Play(an0, Show(openBtn1))).Else(Refuse(), Sound("wood.tap"), Replay(aniLack));
        Pick(1, openBtn1, res0, Button);
    }
}

sealed class Cedrin_34_5 : RoomPart         // the sewing cupboard: wool, a drawer, a door
{
    ClickButton getMc0, openBtn1; SceneObject res1, res3; Anim an0, aniDoor;

    protected override void Init()
    {
        Pick(0, getMc0, res1, Wool);
        Solved(1, Goto[2], Sound("cupboard.open"), Play(aniDoor, Show(Goto[0])));
        Solved(2, Goto[1], Sound("drawer.open"), Play(an0, Show(openBtn1)));
        Pick(3, openBtn1, res3, Nightcap);
    }
}

sealed class Cedrin_34_5_0 : RoomPart       // embroidery behind a small curtain, seen from the back: it shows the positions of the four wheels
{
    Anim aniCurtain;

    protected override void Init()
    {
        Unveil(0, aniCurtain, "cloth");
        Shown(Clue("Cedrin_34_GameInfo1"));
    }
}

sealed class Cedrin_34_5_1 : RoomPart       // four woven signs on the drawer
{
    ClickButton[] btnArr;

    protected override void Init() => Win(0, Wheels(btnArr, wovenSigns, start: [0, 1, 2, 3], clue: "Cedrin_34_GameInfo0", sound: "click").Quiet());
}

sealed class Cedrin_34_5_2 : RoomPart       // the keyhole of the cupboard's door
{
    ClickButton openBtn0; Anim an0, aniRattle;

    protected override void Init() => Use(0, openBtn0, Key, Sound("key.turn", .4), Play(an0)).Else(Refuse(), Sound("door.stuck"), Replay(aniRattle));
}

sealed class Cedrin_34_6 : RoomPart         // the tortoise, who has cold ears
{
    ClickButton openBtn0, getMc0, tortoise; SceneObject mc0; Anim an0, aniYawn;

    protected override void Init()
    {
        Use(0, openBtn0, Nightcap, Sound("cloth"), Sound("yawn34", 1.3), Play(an0, Enable(getMc0))).Else(Refuse(), Sound("yawn34"), Replay(aniYawn));
        Pick(1, getMc0, mc0, Sock);
        Answers(tortoise, aniYawn, "yawn34");
    }
}

sealed class Cedrin_34_7 : RoomPart         // the spider's bare foot
{
    ClickButton openBtn0; Anim an0, aniToes;

    protected override void Init() => Use(0, openBtn0, Sock, Sound("cloth"), Sound("spider34", 1.3), Play(an0)).Else(Refuse(), Sound("brr34"), Replay(aniToes));
}

sealed class Cedrin_34_tool_0 : RoomPart    // the empty spindle and the wool make a full spindle
{
    ClickButton openBtn0; SceneObject full; Anim an0;

    protected override void Init() => Combine(openBtn0, an0, full, Spindle, with: Wool, into: FullSpindle).Else(Refuse(), Sound("wood.tap"));
}
