// Level 19: the cactus opens its door for a butterfly, but she is made of tin and has lost a wing.
// With the batteries from the sand, the toy digger moves the stone that covers the wing.

using static Ambrel_19;

sealed class Ambrel_19 : RoomPart            // a desert in a flower pot
{
    public const int Marble = 0, Spade = 1, Wing = 2, Butterfly = 3, Battery = 4, Magnet = 7;
    public static readonly ItemPiece OtherBattery = new(Battery, 2);

    // The unused row means both batteries together, and so do the two pieces.
    static readonly ToolItem[] Items = Table(
        Row(Marble), Row(Spade, info: "item1Info"), Row(Wing), Row(Butterfly), Row(Battery, pieces: 2),
        Row(Battery, pieces: 2), Row(6, given: 0), Row(Magnet, info: "item7Info"));

    public static readonly int[] winDataArr = [2, 4, 1, 3];      // how many notches up each label is: leaf, drop, sun, snail

    Anim an1; NextButton next;

    protected override void Init()
    {
        Loop("wind.loop", volume: .45);
        Solved(7, Goto[6], Sound("appear", .2), Sound("sparkle", .7), Sound("door.open", 1.1), Play(an1, Show(next)));
    }
}

sealed class Ambrel_19_0 : RoomPart          // the seed box: four labels slide up, notch by notch
{
    ClickButton[] labels; ClickButton getProp; SceneObject marble; Anim animator;

    protected override void Init()
    {
        Win(0, Wheels(labels, winDataArr, sound: "lock.wheel").Quiet(), Sound("box.open", .2), Play(animator, Enable(getProp)));
        Pick(1, getProp, marble, Marble);
    }
}

sealed class Ambrel_19_1 : RoomPart          // a handle that sticks out of the sand
{
    ClickButton GetMc0, sand0, sand1; SceneObject object0, object1, object2; Anim blows0, blows1;

    protected override void Init()
    {
        Unsaved(sand0, sand1, object0, object1, blows0, blows1, GetMc0);    // the sand is back when the player enters the level again
        Start(Hide(sand1, GetMc0));
        On(sand0, Hide(sand0), Sound("sand"), Play(blows0, Hide(object0), Show(sand1)));
        On(sand1, Hide(sand1), Sound("sand"), Play(blows1, Hide(object1), Show(GetMc0)));
        Pick(0, GetMc0, object2, Spade, Finish(0), Hide(sand0, sand1, object0, object1));
    }
}

sealed class Ambrel_19_2 : RoomPart          // a chain that ends in the sand
{
    ClickButton openBtn, OpenBtn0, OpenBtn1, GetMc0; SceneObject piece; Anim anim0, anim1, anim2, aniTug, aniGlint;

    protected override void Init()
    {
        Use(4, openBtn, Spade, Sound("dig", .2, .8, 1.4), Play(anim2, Show(OpenBtn0))).Else(Sound("chain"), Replay(aniTug));
        Press(0, OpenBtn0, Sound("chain"), Sound("wood.drop", 1.3), Play(anim0, Show(Goto[0], OpenBtn1)));
        Use(1, OpenBtn1, Magnet, Sound("rope"), Sound("iron.knock", 1), Play(anim1, Show(GetMc0))).Else(Sound("stone.tap"), Replay(aniGlint));
        Pick(2, GetMc0, piece, Battery);
    }
}

sealed class Ambrel_19_2_0 : RoomPart        // the chest on the chain
{
    ClickButton OpenButton, GetMc0; SceneObject magnet; Anim animator;

    protected override void Init()
    {
        Press(1, OpenButton, Sound("box.open"), Play(animator, Enable(GetMc0)));
        Pick(0, GetMc0, magnet, Magnet);
    }
}

sealed class Ambrel_19_3 : RoomPart          // a stone lizard with a battery in its mouth
{
    ClickButton GetMc0; SceneObject piece; Anim animator, aniDune;

    protected override void Init()
    {
        Unveil(2, aniDune, "sand");
        Shown(Clue("Ambrel_19_GameInfo1"));
        Solved(1, Goto[0], Sound("stone.slide"), Play(animator, Show(GetMc0)));
        Pick(0, GetMc0, piece, OtherBattery);
    }
}

sealed class Ambrel_19_3_0 : RoomPart        // the lizard's empty eye
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() => Use(0, OpenBtn0, Marble, Sound("glass.clink", .6), Play(anim0)).Else(Sound("stone.tap"), Replay(aniLack));
}

sealed class Ambrel_19_4 : RoomPart          // a toy digger in front of a flat stone
{
    ClickButton OpenBtn0, GetMc0; SceneObject wing; Anim anim0, aniLamp;

    protected override void Init()
    {
        Use(0, OpenBtn0, Battery, Sound("piece.put", .2, .5), Sound("engine.start", .9), Sound("stone.slide", 1.6), Play(anim0, Show(GetMc0)))
            .Else(Sound("switch"), Replay(aniLamp));
        Pick(1, GetMc0, wing, Wing);
    }
}

sealed class Ambrel_19_5 : RoomPart          // a tin butterfly, with one wing missing
{
    ClickButton openBtn0, getMc0; SceneObject StoneBeetle; Anim anim0, aniWing, aniLack; WingClickGame game;

    protected override void Init()
    {
        game = new(this) { Asks = Asks.Once };
        Use(0, openBtn0, Wing, Sound("lock.click", .7), Play(aniWing, Ready(game))).Else(Sound("tin.tap"), Replay(aniLack));
        Host(1, game, Sound("flap", .2, .5, .8), Play(anim0, Show(getMc0)));
        Pick(2, getMc0, StoneBeetle, Butterfly);
    }
}

sealed class Ambrel_19_6 : RoomPart          // the bud, high on the cactus
{
    ClickButton OpenBtn0; Anim anim0, aniShut;

    protected override void Init() =>
        Use(0, OpenBtn0, Butterfly, Sound("flap", .1, .4, .7), Sound("shine", 1.4), Play(anim0)).Else(Sound("cloth"), Replay(aniShut));
}
