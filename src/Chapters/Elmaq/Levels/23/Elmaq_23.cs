// Level 23: the giant nutcracker gets his glass eyes back, winks, and lends a squirrel his walnut. In return, the door in his belly can be opened.

using static Elmaq_23;

sealed class Elmaq_23 : RoomPart
{
    public const int HintPaper = 0, Tweezers = 1, Eye = 2, TapHandle = 4, Kernel = 5, Key = 6, Spray = 7;
    public static readonly ItemPiece OtherEye = new(Eye, 2);

    static readonly ToolItem[] Items = Table(
        Row(HintPaper, info: "item1Show"), Row(Tweezers), Row(Eye, pieces: 2), Row(Eye, pieces: 2), Row(TapHandle), Row(Kernel), Row(Key), Row(Spray));

    public const int BellyOpened = 12;
    const double Pause = 20, StartSeconds = .1, RunSeconds = 1.2;

    // The mouse runs out on one side of the nutcracker, around his feet, and home on the other side. Its way avoids everything that the player can press.
    SceneObject[] moveRoutes;

    ClickButton mouse; Anim anim0; NextButton next;

    protected override void Init()
    {
        Step(BellyOpened, Hide(Goto[6]), Fade(mouse, null, .4), Sound("hm", .2), Sound("gears", 1.2), Meanwhile(Play(anim0, Show(next))));
        Routine.Start(this, Scurry);
    }

    async Task Scurry(Routine routine)
    {
        for (int route = 0; ; route = (route + 1) % moveRoutes.Length)
        {
            await routine.Seconds(route == 0 ? StartSeconds : Pause);
            if (!mouse.Visible) return;     // the mouse is on the stairs
            PlayNewSound("wisk_23_laoshu");
            var way = moveRoutes[route].WayAsDrawn();
            foreach (var place in way)
            {
                mouse.Scale = new(place.X < mouse.Position.X ? -1 : 1, 1);
                await routine.End(mouse.MoveTo(place, RunSeconds / way.Length));
            }
        }
    }
}

sealed class Elmaq_23_0 : RoomPart      // the repair tray
{
    ClickButton GetMc0, GetMc1; SceneObject Mc0, Mc1;
    GetStarsButtonV2 star;              // among the brass wheels

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Tweezers);
        Pick(1, GetMc1, Mc1, Spray);
    }
}

sealed class Elmaq_23_1 : RoomPart      // a dry plant, with a tap handle under a snail; the snail stays there until it has something to eat
{
    ClickButton OpenBtn0, GetMc0; SceneObject Mc0; Anim anim0, anim1;

    protected override void Init()
    {
        Use(0, OpenBtn0, Spray, Sound("spray.mist", .5), Play(anim0, Meanwhile(Play(anim1, Enable(GetMc0)))));
        Pick(1, GetMc0, Mc0, TapHandle);
    }
}

sealed class Elmaq_23_2 : RoomPart      // the basin, without its handle, and with something deep in the drain
{
    ClickButton OpenBtn0, GetMc0; SceneObject Mc0; Anim anim0, aniDrop;

    protected override void Init()
    {
        Use(0, OpenBtn0, TapHandle, Sound("lock.wheel", .5), Sound("water.fill", .9, 1.8), Play(anim0, Enable(GetMc0)))
            .Else(Sound("water.drop", .4), Replay(aniDrop));
        Pick(1, GetMc0, Mc0, Eye);
    }
}

sealed class Elmaq_23_3 : RoomPart      // the squirrel, who wants to hold a nut instead
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0; SceneObject Mc0, eye; Anim anim0, anim1, aniTail, aniTug;

    protected override void Init()
    {
        Shown(Clue("Elmaq_23_GameInfo0"));
        Unveil(3, aniTail, "whoosh");
        Use(0, OpenBtn0, Tweezers, Sound("spring", .9), Play(anim0, Take(OtherEye, eye))).Else(Sound("wood.creak"), Replay(aniTug));
        Use(1, OpenBtn1, Kernel, Sound("wood.tap", .5), Sound("box.open", 1.1), Play(anim1, Enable(GetMc0)));
        Pick(2, GetMc0, Mc0, HintPaper, Clue("Elmaq_23_GameInfo1"));
    }
}

sealed class Elmaq_23_4 : RoomPart      // the nutcracker's head: he winks, and his cap opens
{
    static readonly int[] tarIndex = [0, 1, 1, 0, 1, 0];    // the eye that he shuts each time: 0 is the one on the left

    ClickButton OpenBtn0, GetMc0, mouth; ClickButton[] baseButtons; SceneObject Mc0; SceneObject[] lamps; Anim anim0, aniEyes, aniMouth, aniSpits; Anim[] anims;

    protected override void Init()
    {
        var winks = Keys(baseButtons, lamps, tarIndex, clue: "Elmaq_23_GameInfo0", sound: "wisk_23_yanqiu").AtOnce().Wrong("wisk_Error");
        for (int i = 0; i < anims.Length; i++) On(baseButtons[i], Replay(anims[i]));
        Use(0, OpenBtn0, Eye, Sound("glass.tap", .5, .8), Play(aniEyes, Show(baseButtons)));
        Win(1, winks, Hide(baseButtons), Sound("spring"), Sound("box.open", .5), Play(anim0, Enable(GetMc0)));
        Pick(2, GetMc0, Mc0, Kernel);
        // The kernel has no shell, so there is nothing to crack.
        var tastes = If(() => InHand(Kernel), Sound("wood.tap", .3, .7), Sound("cork", 2), Replay(aniSpits));
        On(mouth, tastes.Else(Sound("wood.tap"), Replay(aniMouth), Refuse()));
        Grown(tastes);      // the player held it to his mouth in the room
    }
}

sealed class Elmaq_23_5 : RoomPart      // the glue cupboard, which keeps its mouth shut
{
    ClickButton GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Key);
        Solved(1, Goto[0], Sound("cupboard.open"), Play(anim0, Enable(GetMc0)));
    }
}

sealed class Elmaq_23_5_0 : RoomPart    // the cupboard's four teeth: the paper shows the holes in each
{
    static readonly int[] endArr = [6, 1, 8, 3];

    ClickButton[] clickBtn; SceneObject[] cubeObj;

    protected override void Init() =>
        Win(DigitWheels(clickBtn, cubeObj, height: 190, endArr, clue: "Elmaq_23_GameInfo1", sound: "wisk_23_chilun").Quiet(), UseUp(HintPaper));
}

sealed class Elmaq_23_6 : RoomPart      // the nutcracker's belly: a grating, a small door, and the works
{
    ClickButton OpenBtn0, OpenBtn1; Anim anim0, anim1;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("gate.open"), Play(anim0, Enable(OpenBtn1)));
        Use(1, OpenBtn1, Key, Sound("key.turn", .6), Sound("door.open", 1.3), Play(anim1, Enable(Goto[0])));
    }
}

sealed class Elmaq_23_6_0 : RoomPart    // the works: nuts and marbles on two crossing rings
{
    // The content of each place on the rings, where 1 is a walnut: sixteen places on the left ring, then those that are only on the right one.
    static readonly int[] kinds = [1, 0, 0, 0, 1, 0, 1, 0, 1, 0, 0, 0, 1, 1, 0, 1, 1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1];

    EyeTurntableGame eyeTurntable;

    protected override void Init()
    {
        eyeTurntable = new(this, kinds);
        Host(0, eyeTurntable, Sound("wisk_23_kaimen"), Open<Elmaq_23>(), Do<Elmaq_23>(BellyOpened));
    }
}
