// Level 19: three dancers on a floating stage wait for the fourth, who is shy. With a fan to hide behind, she dares to come.
// The gong then opens the curtain to a bridge of boats.

using static Birsk_19;

sealed class Birsk_19 : RoomPart            // the stage on the river
{
    public const int Bottle = 0, Corkscrew = 1, TrunkKey = 2, Gong = 3, Dancer = 4, Fan = 5, Message = 6;

    static readonly ToolItem[] Items = Table(
        Row(Bottle, window: "tool_0"), Row(Corkscrew), Row(TrunkKey), Row(Gong), Row(Dancer), Row(Fan), Row(Message, info: "item6Show"));

    public static readonly int[] drops = [2, 1, 3, 0];          // when the player must strike each drum: crab, frog, fish, snail. The reverse order counts too
    public static readonly int[] start = [1, 0, 3, 2];          // the place of each dancer at first
    public static readonly int[] standing = [3, 2, 0, 1];       // the dancer whose reflection is at each place

    Anim an0; NextButton next;

    protected override void Init()
    {
        Loop("water.loop", volume: .35);
        // The player may already leave while the lanterns on the boats light up.
        Solved(9, Goto[6], Sound("curtain.opens"), Meanwhile(Play(an0, Show(next))));
    }
}

sealed class Birsk_19_0 : RoomPart          // a water lily
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0; SceneObject mc0; Anim an0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("lily.opens"), Play(an0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Corkscrew, Enable(OpenBtn1));
        On(OpenBtn1, If(() => !an0.IsPlaying, Sound("lily.opens"), Meanwhile(Rewind(an0, Play(an0)))));
    }
}

sealed class Birsk_19_1 : RoomPart          // reeds
{
    ClickButton GetMc0; SceneObject mc0;

    protected override void Init() => Pick(0, GetMc0, mc0, Bottle);
}

sealed class Birsk_19_2 : RoomPart          // four drums, each with a water animal
{
    ClickButton GetMc0; ClickButton[] drums; SceneObject mc0; Anim[] rings; Anim an0, aniWrong;

    protected override void Init()
    {
        Win(0, Keys(drums, [], PlacesOf(drops), clue: "Birsk_19_GameInfo0", sound: "drum.small")
            .Opens(rings, once: false).Wrong(aniWrong, "splash.small").EitherWay(),
            UseUp(Message), Sound("drawer.open"), Play(an0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, TrunkKey);
    }
}

sealed class Birsk_19_3 : RoomPart          // a boat with the costume trunk, a frog on its bow
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0; SceneObject mc0, frog, spat; GetStarsButtonV2 star; Anim an0, an1, aniOff;
    int taps;

    protected override void Init()
    {
        Solved(3, Goto[0], Enable(OpenBtn0));
        Press(0, OpenBtn0, Sound("box.open"), Play(an0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Fan);
        On(OpenBtn1, Sound("frog.croaks"), Replay(an1), Call(() => taps++), If(() => taps == 3 && !Did(2), Do(2)));
        Step(2, Show(spat));
        On(star, Hide(OpenBtn1), Sound("splash.small", .5), Play(aniOff, Hide(frog)));
        Start(If(StarIsTaken, Hide(OpenBtn1, frog)));       // once the star is found, the frog has hopped away
    }
}

sealed class Birsk_19_3_0 : RoomPart        // the trunk's lock
{
    ClickButton OpenBtn0; Anim an0, aniLack;

    protected override void Init() => Use(0, OpenBtn0, TrunkKey, Sound("lock.open", .5), Play(an0)).Else(Sound("door.stuck"), Replay(aniLack));
}

sealed class Birsk_19_4 : RoomPart          // a reed screen, with the shy dancer behind it
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0, peeping; Anim an0, aniShy;

    protected override void Init()
    {
        Use(0, OpenBtn0, Fan, Hide(peeping), Sound("cloth"), Play(an0, Enable(GetMc0))).Else(Sound("cloth"), Replay(aniShy));
        Pick(1, GetMc0, mc0, Dancer);
    }
}

sealed class Birsk_19_5 : RoomPart          // the dancers above their reflections
{
    ClickButton OpenBtn0, GetMc0; ClickButton[] pieces; SceneObject mc0; Anim an1, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Dancer, Clue("Birsk_19_GameInfo1"), Sound("piece.put"), Show(pieces[3])).Else(Sound("wood.tap"), Replay(aniLack));
        Win(1, Swap(pieces, start, PlacesOf(standing), clue: "Birsk_19_GameInfo1", sound: "steps.dance", seconds: .2).MayBeGuessed().Quiet(),
            Sound("stage.rises"), Play(an1, Enable(GetMc0)));
        Pick(2, GetMc0, mc0, Gong);
    }
}

sealed class Birsk_19_6 : RoomPart          // the frame of the gong
{
    ClickButton OpenBtn0; Anim an0, aniLack;

    protected override void Init() => Use(0, OpenBtn0, Gong, Sound("piece.put"), Sound("gong.black", 1), Play(an0)).Else(Sound("wood.tap"), Replay(aniLack));
}

sealed class Birsk_19_tool_0 : RoomPart     // the bottle
{
    ClickButton OpenBtn0; SceneObject message; Anim an0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Corkscrew, Hide(aniLack), Clue("Birsk_19_GameInfo0"), UseUp(Bottle), Sound("cork.pops", 1), Play(an0, Take(Message, message), Close()))
            .Else(Sound("glass.tap"), Replay(aniLack));
}
