// Level 38: the cat on the larder shelf is a biscuit jar. The player closes a ring for a clockwork fly, and the cat turns her head after it until it comes off.
// Among the biscuits is the key to the cheese in front of the way out.

using System.Numerics;
using static Ambrel_38;
using static Ambrel_38_0;
using static Ambrel_38_5;

sealed class Ambrel_38 : RoomPart           // a sunny larder
{
    public const int Cheese = 0, Magnet = 1, Bend = 2, Recipe = 4, Key = 5;
    public static readonly ItemPiece OtherBend = new(Bend, 2);

    static readonly ToolItem[] Items = Table(Row(Cheese), Row(Magnet), Row(Bend, pieces: 2), Row(Bend, pieces: 2), Row(Recipe, info: "item4Show"), Row(Key));

    public const int FlyBumped = 0, RingFinished = 7, HeadOff = 8;

    ClickButton room; SceneObject pupils; Anim animator0, animator3; NextButton next;

    protected override void Init()
    {
        Loop("birds.loop", volume: .5);
        var straight = pupils.Position;
        On(room, Call(() => pupils.MoveTo(straight + LookTo(pupils.FingerPlace - straight), .2)));
        Start(Show(Goto[5]));
        Step(FlyBumped, Sound("fly.bump"), Replay(animator0));
        Step(RingFinished, Hide(Goto[5]));
        Step(HeadOff,
            Hide(Goto[0]), Sound("fly.round"), Sound("tnf_xuanyun", 4.2), Sound("clay.put", 6.8), Do<Ambrel_38_5>(BiscuitsUncovered),
            Play(animator3, Show(Goto[5])));
        Solved(10, Goto[6], Show(next));
    }

    /// <summary>The cat's eyes follow the finger.</summary>
    static Vector2 LookTo(Vector2 way) => way / MathF.Max(1, way.Length()) * new Vector2(9, 7);
}

sealed class Ambrel_38_0 : RoomPart         // a spoon that works as a lever and winds up the fly
{
    public const int RingClosed = 0;

    ClickButton OpenBtn0; Anim anim0;

    protected override void Init()
    {
        Unsaved(anim0);
        Step(RingClosed);
        On(OpenBtn0,
            Sound("switch.big"),
            If(() => Did(RingClosed), Finish(0), Play(anim0, Close(), Do<Ambrel_38>(HeadOff))).Else(Play(anim0, Close(), Do<Ambrel_38>(FlyBumped))));
    }
}

sealed class Ambrel_38_1 : RoomPart         // a recipe on a jam jar
{
    ClickButton GetMc0; SceneObject mc0;

    protected override void Init() => Pick(0, GetMc0, mc0, Recipe, Clue("Ambrel_38_GameInfo1"));
}

sealed class Ambrel_38_2 : RoomPart         // the bread bin
{
    ClickButton GetMc0, GetMc1; SceneObject mc0, mc1; Anim animator;

    protected override void Init()
    {
        Pick(0, GetMc0, mc0, Cheese);
        Pick(1, GetMc1, mc1, Bend);
        Solved(2, Goto[0], UseUp(Recipe), Sound("wood.slide"), Play(animator, Enable(GetMc0, GetMc1)));
    }
}

sealed class Ambrel_38_2_0 : RoomPart       // the lock of the bread bin: three windows in its lid
{
    public static readonly int[] recipe = [5, 1, 4];        // how many eggs, spoons and cherries, less one

    ClickButton[] wheel; SceneObject[][] shows; Anim[] press;

    protected override void Init() => Win(Wheels(wheel, recipe, clue: "Ambrel_38_GameInfo1", sound: "lock.wheel").Press(press).Quiet());
}

sealed class Ambrel_38_3 : RoomPart         // a tin mouse that can't get away from a magnet
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0, front; Anim anim0, anim1, aniTug;

    protected override void Init()
    {
        Use(0, OpenBtn0, Cheese, Hide(anim1, front), Sound("mouse", .3, 1.2), Play(anim0, Enable(GetMc0))).Else(Sound("mouse"), Replay(aniTug));
        Pick(1, GetMc0, mc0, Magnet);
    }
}

sealed class Ambrel_38_4 : RoomPart         // a bend of the ring, deep in the rice
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniRattle;

    protected override void Init()
    {
        Use(0, OpenBtn0, Magnet, Sound("pop.lid", .2), Sound("sand", .9, 1.4, 1.9), Play(anim0, Enable(GetMc0))).Else(Sound("jar.tap"), Replay(aniRattle));
        Pick(1, GetMc0, mc0, OtherBend);
    }
}

sealed class Ambrel_38_5 : RoomPart         // the ring round the cat's head, seen from above; later the biscuits
{
    public const int BiscuitsUncovered = 3;

    ClickButton openBtn0, getMc0, help, tips; ClickButton[] bullet; SceneObject mc0, filled; Anim anim0, aniLack; RotateClickGame game;

    protected override void Init()
    {
        game = new(this) { Asks = Asks.Once };
        Use(0, openBtn0, Bend, Sound("piece.put"), Show(bullet[RotateClickGame.Found], bullet[RotateClickGame.OtherFound], filled), Ready(game))
            .Else(Sound("cat"), Replay(aniLack));
        RuleCard(help, tips);
        Host(1, game, Do<Ambrel_38_0>(RingClosed), Sound("fly.buzz"), Play(anim0, Close(), Do<Ambrel_38>(RingFinished)));
        Pick(2, getMc0, mc0, Key);
        Step(BiscuitsUncovered, Enable(getMc0));
    }
}

sealed class Ambrel_38_6 : RoomPart         // a cheese in front of the way out
{
    Anim animator;

    protected override void Init() => Solved(0, Goto[0], Sound("sarn_shimoca2", .2, .9), Play(animator));
}

sealed class Ambrel_38_6_0 : RoomPart       // the keyhole in the rind of the cheese
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() => Use(0, OpenBtn0, Key, Sound("key.in", .6), Sound("key.turn", .9), Play(anim0)).Else(Sound("door.stuck"), Replay(aniLack));
}
