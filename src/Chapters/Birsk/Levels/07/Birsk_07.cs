// Level 07: four pandas sleep under one blanket in front of the town gate.
// Two paper towers rise, a gong sounds, and when all four are awake, they open the gate.

using static Birsk_07;

sealed class Birsk_07 : RoomPart            // the steps up to the town gate
{
    public const int Key = 0, Crank = 1, CartWheel = 2, Candle = 3, Mallet = 4, Knob = 5;
    public static readonly ItemPiece OtherHalf = new(Knob, 2);

    static readonly ToolItem[] Items = Table(Row(Key), Row(Crank), Row(CartWheel), Row(Candle), Row(Mallet), Row(Knob, pieces: 2), Row(Knob, pieces: 2));

    public static readonly int[] meals = [1, 4, 9, 6];              // the meal in each window of the lunch cupboard
    public static readonly int[] windowOf = [3, 0, 1, 2];           // the window under each helmet: plume, spike, horns, brim
    public static readonly int[] guards = [4, 2, 6];                // the head that belongs to each coat: cat, owl, ox
    public static readonly int[] guardRow = [2, 0, 1];              // the order of the coats in the window

    public const int TableEmptied = 1;

    Anim animator;

    protected override void Init()
    {
        Loop("fire.loop", volume: .45);
        Step(TableEmptied, Disable(Goto[1]));
        Solved(11, Goto[7], Sound("panda.salutes", .3), Sound("cloth", 1), Sound("gate.opens", 2.2), Sound("morning", 3), Play(animator, EndLevel()));
    }
}

sealed class Birsk_07_0 : RoomPart          // the duty board: four helmets, each with a number
{
    ClickButton GetMc0; SceneObject Mc0;

    protected override void Init() => Pick(0, GetMc0, Mc0, Key, AtSight(Clue("Birsk_07_GameInfo0")));
}

sealed class Birsk_07_1 : RoomPart          // the watch's game table, with a knob missing on one of its crosses
{
    ClickButton openBtn0, getMc0, getMc1; SceneObject games0, games1; Anim anim0, aniKnob, aniLack; RotationStoneGame game;

    protected override void Init()
    {
        game = new(this);
        Pick(3, getMc1, games1, Knob);
        Use(0, openBtn0, Knob, Sound("piece.put"), Play(aniKnob, Ready(game))).Else(Sound("wood.tap"), Replay(aniLack));
        Host(1, game, Sound("drawer.open"), Play(anim0, Enable(getMc0)));
        Pick(2, getMc0, games0, Crank, Do<Birsk_07>(TableEmptied));
    }
}

sealed class Birsk_07_2 : RoomPart          // the rice pot
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniRattle;

    protected override void Init()
    {
        Use(0, OpenBtn0, Key, Sound("lock.open", .3), Sound("lid.lifts", .9), Play(anim0, Enable(GetMc0))).Else(Sound("door.stuck"), Replay(aniRattle));
        Pick(1, GetMc0, mc0, OtherHalf);
    }
}

sealed class Birsk_07_3 : RoomPart          // the lunch cupboard behind its shutter
{
    ClickButton OpenBtn0, GetMc0; ClickButton[] allButtonArr; SceneObject mc0; Anim anim0, anim1, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Crank, Sound("piece.put"), Sound("shutter.rolls", .4), Play(anim0)).Else(Sound("shutter.rattles"), Replay(aniLack));
        Win(3, Wheels(allButtonArr, meals, clue: "Birsk_07_GameInfo0", sound: "wood.tap"), Sound("box.open"), Play(anim1, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Candle);
    }
}

sealed class Birsk_07_4 : RoomPart          // the dark window of the guardhouse
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Candle, Clue("Birsk_07_GameInfo1"), Sound("piece.put", .4), Sound("paper.guards", .8), Play(anim0))
            .Else(Sound("paper.put"), Replay(aniLack));
}

sealed class Birsk_07_5 : RoomPart          // the uniform trunk
{
    ClickButton GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("box.open"), Play(anim0, Enable(GetMc0)));
        Pick(0, GetMc0, Mc0, CartWheel);
    }
}

sealed class Birsk_07_5_0 : RoomPart        // the front of the trunk: three coats without heads
{
    ClickButton[] clickPassword;

    protected override void Init() => Win(0, Wheels(clickPassword, guards, start: [-1, -1, -1], clue: "Birsk_07_GameInfo1", sound: "wood.tap"));
}

sealed class Birsk_07_6 : RoomPart          // the cart on the wall, which pulls up two towers
{
    ClickButton openBtn0, openBtn1, getMc0; SceneObject games; GetStarsButtonV2 star; Anim anim0, anim1, aniWheel, aniLack; Room07_6_Game game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, CartWheel, Sound("piece.put", .4), Play(aniWheel, Ready(game))).Else(Sound("cart.scrapes"), Replay(aniLack));
        Host(1, game, Sound("blind.rolls"), Play(anim0, Enable(getMc0)));
        Pick(2, getMc0, games, Mallet);
        Press(3, openBtn1, Sound("bat.flies"), Play(anim1, Enable(star)));
        Start(If(StarIsTaken, Hide(openBtn1), Play(anim1)));        // once the star is found, the bat is gone too
    }
}

sealed class Birsk_07_7 : RoomPart          // the four sleepers, and the gong above them
{
    ClickButton openBtn0; Anim[] triangle; Anim anim0, aniSnore; FingerGame game;

    protected override void Init()
    {
        game = new(this);
        Unsaved(triangle);
        Use(0, openBtn0, Mallet,
            Sound("gong", .6), Sound("panda.wakes", 1.5), Play(anim0, Play(triangle[0]), Play(triangle[1]), Play(triangle[2], Ready(game))))
            .Else(Sound("snore"), Replay(aniSnore));
        Host(1, game);
    }
}
