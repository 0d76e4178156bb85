// Level 29: animals made of wooden shapes, each with one piece missing.
// The cat gets back her tail, and each animal that is whole gives the piece for the next, until the tortoise in the arch has all her plates.

using static Ambrel_29;
using static Ambrel_29_1;

sealed class Ambrel_29 : RoomPart           // an arch of toy blocks under a paper moon
{
    public const int Plate = 0, Saddle = 1, Ear = 2, Wing = 3, Marble = 5, Tail = 6, House = 8, Crescent = 9;

    // The player never gets the hexagon (4) and the star (7).
    static readonly ToolItem[] Items = Table(
        Row(Plate), Row(Saddle), Row(Ear), Row(Wing), Row(4, given: 0), Row(Marble), Row(Tail), Row(7, given: 0), Row(House), Row(Crescent));

    Anim anim_men; NextButton Next0;

    protected override void Init() => Solved(9, Goto[7], Sound("openDoorSnd"), Meanwhile(Play(anim_men, Show(Next0))));
}

sealed class Ambrel_29_0 : RoomPart         // half a printed card, with the cat's tail on it
{
    public static readonly int[] stones = [1, 2, 1, 0, 0, 2, 3, 2, 1, 1, 0, 2, 0];         // left and right are alike, because the card is torn down the middle

    ClickButton GetMc0; SceneObject Mc0;

    protected override void Init() => Pick(0, GetMc0, Mc0, Tail, Clue("Ambrel_29_GameInfo0"));
}

sealed class Ambrel_29_1 : RoomPart         // the cat on her box, with the lamp beside her
{
    public const int LampLit = 2;

    ClickButton OpenBtn0, GetMc0; SceneObject mc0, guang; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Tail, Sound("piece.snap", .4), Sound("cat", .9), Sound("ball.roll", 1.3), Play(anim0, Enable(GetMc0)))
            .Else(Refuse(), Sound("wood.tap"), Replay(aniLack));
        Pick(1, GetMc0, mc0, Marble);
        Step(LampLit, Show(guang));
    }
}

sealed class Ambrel_29_1_0 : RoomPart       // four cubes in front of the lamp. Turned as on the lid of the game box, they cast the shadow of two owls
{
    public static readonly int[] cubes = [2, 3, 3, 0];

    ClickButton[] clickBtn; Anim endAnim1;

    protected override void Init() =>
        Win(0, Dials(clickBtn, positions: 4, cubes, start: [1, 0, 2, 2], clue: "Ambrel_29_GameInfo1", sound: "taocaiDragLong"),
            Clue("Ambrel_29_GameInfo3"), Do<Ambrel_29_1>(LampLit), Sound("lamp.on"), Play(endAnim1));
}

sealed class Ambrel_29_2 : RoomPart         // the marble run and its drawer
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("drawer.open"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Crescent);
    }
}

sealed class Ambrel_29_2_0 : RoomPart       // the run itself: the flap at each corner must show the marble's pattern
{
    ClickButton openBtn0, ResetBtn; SceneObject hole; Anim aniLack; ChromotropicPinball_gravity game;

    protected override void Init()
    {
        game = new(this) { MovesBeforeReady = true };
        Start(Hide(ResetBtn)); // it starts the marble, which isn't there yet
        Use(0, openBtn0, Marble, Hide(hole), Sound("ball.roll"), Ready(game)).Else(Refuse(), Sound("wood.tap"), Replay(aniLack));
        Host(1, game);
    }
}

sealed class Ambrel_29_3 : RoomPart         // six sleeping owls. The moon wakes them, and two of them match the shadow
{
    public static readonly int[] pair = [1, 4];

    ClickButton OpenBtn0, GetMc0; ClickButton[] allBtns; SceneObject mc0, feather; SceneObject[] allLights;
    Anim anim_start, anim0_true, anim_false, aniLack, aniFeather;

    protected override void Init()
    {
        Use(0, OpenBtn0, Crescent, Sound("piece.snap", .4), Sound("morlo_maotouying1", 1.1), Play(anim_start))
            .Else(Refuse(), Replay(aniLack),
                If(() => Pressed != null, Sound("snore"), Call(() => feather.Position = Pressed!.Position), Replay(aniFeather)).Else(Sound("wood.tap")));
        Win(1, Keys(allBtns, [], pair, clue: "Ambrel_29_GameInfo3", sound: "wood.tap")
            .Lights(allLights).AnyOrder().Stay().Wrong(anim_false, "morlo_maotouying3").JudgeAfter(.4),
            Sound("morlo_maotouying2"), Sound("box.open", .7), Hide(allBtns), Play(anim0_true, Enable(GetMc0)));
        Pick(2, GetMc0, mc0, Wing);
    }

    /// <summary>The owl under the finger.</summary>
    ClickButton? Pressed => Array.Find(allBtns, owl => owl.Covers(Panel.FromScreen(Finger.instance.Position)));
}

sealed class Ambrel_29_4 : RoomPart         // the cupboard, with an ear behind the hen and the last plate behind the horse
{
    ClickButton GetMc0, GetMc2; SceneObject mc0, mc2; Anim anim0, anim2;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("cupboard.open"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Ear);
        Solved(4, Goto[2], Sound("drawer.open"), Play(anim2, Enable(GetMc2)));
        Pick(5, GetMc2, mc2, Plate);
    }
}

sealed class Ambrel_29_4_0 : RoomPart       // a hen without a wing
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Wing, Sound("piece.snap", .4), Sound("openDoorShort", 1), Play(anim0)).Else(Refuse(), Sound("wood.tap"), Replay(aniLack));
}

sealed class Ambrel_29_4_2 : RoomPart       // a horse without a saddle
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Saddle, Sound("piece.snap", .4), Sound("choutiStop", 1), Play(anim0)).Else(Refuse(), Sound("wood.tap"), Replay(aniLack));
}

sealed class Ambrel_29_5 : RoomPart         // a rabbit on the lid of his burrow
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0, anim1;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("stoneDragShort"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, House);
        Solved(2, Goto[1], Sound("stoneDragShort"), Play(anim1, Enable(Goto[0])));
    }
}

sealed class Ambrel_29_5_0 : RoomPart       // the lid, whose thirteen stones must lie as on the card
{
    public static readonly int[] stonesAtFirst = [0, 0, 2, 2, 3, 1, 1, 0, 0, 2, 2, 1, 1];

    ClickButton helpBtn, helpImg; StoneLid game;

    protected override void Init()
    {
        game = new(this, stonesAtFirst) { Asks = Asks.Never };
        RuleCard(helpBtn, helpImg);
        Host(0, game);
    }
}

sealed class Ambrel_29_5_1 : RoomPart       // the rabbit, with one ear missing
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() => Use(0, OpenBtn0, Ear, Sound("morlo_kadayisheng", .4), Play(anim0)).Else(Refuse(), Sound("wood.tap"), Replay(aniLack));
}

sealed class Ambrel_29_6 : RoomPart         // a snail without a house
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, House, Sound("piece.snap", .4), Sound("stoneDragLong", 1.1), Play(anim0, Enable(GetMc0)))
            .Else(Refuse(), Sound("wood.tap"), Replay(aniLack));
        Pick(1, GetMc0, mc0, Saddle);
    }
}

sealed class Ambrel_29_7 : RoomPart         // the tortoise: the lines on her plates must join
{
    ClickButton openBtn0, helpBtn, helpImg; ClickButton[] triangle; Anim aniLack; TriangleRotationGame game;

    protected override void Init()
    {
        game = new(this);
        RuleCard(helpBtn, helpImg);
        Use(0, openBtn0, Plate, Sound("piece.snap"), Show(triangle[8]), Ready(game)).Else(Refuse(), Sound("wood.tap"), Replay(aniLack));
        Host(1, game);
    }
}

sealed class Ambrel_29_8() : _Template_LookTips("Ambrel_29_GameInfo1")      // the lid of the game box, which turns its face to us
{
    Anim aniTurn;

    protected override void Init()
    {
        base.Init();
        Grown(Sound("wood.slide"), Meanwhile(Play(aniTurn)));
        Hidden(Set(() => aniTurn.Pose(0)));
        Unsaved(aniTurn);
    }
}
