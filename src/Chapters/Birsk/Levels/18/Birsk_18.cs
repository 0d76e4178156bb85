// Level 18: Great-Grandfather comes to dinner. Warm buns bring him out of his portrait. His old radio holds the door key until it plays his song.

using static Birsk_18;

sealed class Birsk_18 : RoomPart            // the family's kitchen
{
    public const int Radio = 0, Knife = 1, Sausage = 2, RawBuns = 3, DoorKey = 4, Moon = 5, Sun = 6, Tile = 7, Buns = 8;

    static readonly ToolItem[] Items = Table(
        Row(Radio, window: "tool_0"), Row(Knife), Row(Sausage), Row(RawBuns), Row(DoorKey), Row(Moon), Row(Sun), Row(Tile), Row(Buns));

    public const int songStation = 4;                                                   // the station of his song: the portrait shows its picture on the aerial
    public static readonly int[] tilesAtFirst = [2, 5, 4, 3, 5, 1, 3, 1, 2, 4, 5, 2, 3];    // the rotation of each tile, in sixths

    ClickButton guest; NextButton next; Anim aniEnd;

    protected override void Init()
    {
        Loop("fire.loop", volume: .45);
        Solved(4, Goto[2]);
        Solved(13, Goto[7], Sound("hurray", 2), Meanwhile(Play(aniEnd, Show(guest))), After(1, Show(next)));
    }
}

sealed class Birsk_18_0 : RoomPart          // a knife, and a lunch box without its clasps
{
    ClickButton GetMc0, GetMc1, OpenBtn0; SceneObject Mc0, Mc1, world_ri, world_wang; Anim anim1, aniLack;

    protected override void Init()
    {
        var opens = If(() => Did(1, 2), Do(3));
        Pick(0, GetMc0, Mc0, Knife);
        Use(1, OpenBtn0, Sun, Sound("piece.put"), Show(world_ri), opens);
        Use(2, OpenBtn0, Moon, Sound("piece.put"), Show(world_wang), opens).Else(Sound("wood.tap"), Replay(aniLack));
        Step(3, After(1, Sound("box.open"), Play(anim1, Enable(GetMc1))));
        Pick(4, GetMc1, Mc1, Radio);
    }
}

sealed class Birsk_18_1 : RoomPart          // sausages on a rod
{
    ClickButton OpenBtn0; SceneObject mc0; Anim anim0, aniSwing;

    protected override void Init() =>
        Use(0, OpenBtn0, Knife, Sound("swish", .3), Sound("rope", .6), Play(anim0, Take(Sausage, mc0), Hide(mc0))).Else(Sound("rope"), Replay(aniSwing));
}

sealed class Birsk_18_2 : RoomPart          // the dog, who sits on something and growls. Once the player has the knife for the sausages, he pants with hunger
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniGrowl;

    protected override void Init()
    {
        Use(0, OpenBtn0, Sausage, Sound("chew", 1.2, 1.7), Sound("snore", 3), Play(anim0, Enable(GetMc0)))
            .Else(Refuse(), If(() => Has(Knife), Sound("dog.pant")).Else(Sound("dog.growl")), Replay(aniGrowl));
        Pick(1, GetMc0, mc0, Moon, Done(stays: true));
    }
}

sealed class Birsk_18_3() : _Template_PickupItem(RawBuns)     // the floury table
{
    protected override void Init()
    {
        base.Init();
        Shown(If(StarIsTaken, Hide(Goto[0])));      // the envelope is empty once the star is taken
    }
}

sealed class Birsk_18_3_0 : RoomPart        // a red envelope
{
    ClickButton flap; GetStarsButtonV2 star; Anim aniFlap;

    protected override void Init()
    {
        Press(0, flap, Sound("paper.put"), Play(aniFlap, Enable(star)));
        Start(If(StarIsTaken, Hide(flap), Play(aniFlap)));      // the star was taken earlier
    }
}

sealed class Birsk_18_4 : RoomPart          // the pot
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0; SceneObject steamed; Anim anim0, anim1, aniLack;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("iron.cover"), Play(anim0, Enable(OpenBtn1)));
        Use(1, OpenBtn1, RawBuns, Sound("steam", .8, 1.8), Play(anim1, Enable(GetMc0))).Else(Sound("steam"), Replay(aniLack));
        Pick(2, GetMc0, steamed, Buns);
    }
}

sealed class Birsk_18_5 : RoomPart          // Great-Grandfather, and the plate laid for him
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniBack, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Buns, Sound("clay.put"), Sound("laugh.old", 1.4), Play(anim0, Enable(GetMc0))).Else(Sound("hm"), Replay(aniLack));
        Pick(1, GetMc0, mc0, Tile, Play(aniBack));
    }
}

sealed class Birsk_18_6 : RoomPart          // the sideboard, whose drawer opens when the picture on its front is complete
{
    ClickButton GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("drawer.open"), Play(anim0, Enable(GetMc0)));
        Pick(2, GetMc0, Mc0, Sun);
    }
}

sealed class Birsk_18_6_0 : RoomPart        // the picture on thirteen tiles, one of them missing
{
    ClickButton OpenBtn0; ClickButton[] btns; Anim aniLack; PuzzleSelfRotationGame game;

    protected override void Init()
    {
        game = new(this, tilesAtFirst);
        Use(0, OpenBtn0, Tile, Sound("piece.put"), Show(btns[6]), Ready(game)).Else(Sound("wood.tap"), Replay(aniLack));
        Host(1, game);
    }
}

sealed class Birsk_18_7 : RoomPart          // the door
{
    ClickButton OpenBtn0; Anim anim0, aniStuck;

    protected override void Init() =>
        Use(0, OpenBtn0, DoorKey, Sound("lock.open"), Sound("door.open", .9), Play(anim0)).Else(Sound("door.stuck"), Replay(aniStuck));
}

sealed class Birsk_18_tool_0 : RoomPart     // the radio: the player switches it on, puts the aerial up and tunes it to Great-Grandfather's song
{
    Turned radio; ClickButton GetMc0; SceneObject hinge, key; RadioTuning game;

    protected override void Init()
    {
        game = new(this, Loop("static.loop", volume: 0)) { Asks = Asks.Never };
        MusicRests();
        Host(1, game, Sound("music.radio"), Face(radio, yaw: -16, pitch: 10, After(1, Shift(hinge, new(yaw: 115), Enable(GetMc0)))));
        Pick(2, GetMc0, key, DoorKey, UseUp(Radio), After(.6, Shift(hinge, new(yaw: 0), BackAway(radio))));
    }
}
