// Level 29: everything that the painter painted came alive, so he had to paint a new door each evening. With its second eye, his dragon lights the candle.
// Then the great brush paints the door, and the seal opens it.

using static Birsk_29;
using static Birsk_29_1;
using static Birsk_29_5;

sealed class Birsk_29 : RoomPart            // the hut
{
    public const int Brush = 0, Seal = 1, GlassEye = 2, Sketch = 3, Knob = 4, StoneCube = 5;

    static readonly ToolItem[] Items = Table(Row(Brush), Row(Seal), Row(GlassEye), Row(Sketch, info: "item3show"), Row(Knob), Row(StoneCube, window: "tool_0"));

    public static readonly int[] panesAtFirst = [1, 5, 0, 2, 8, 6, 3, 11, 13, 4, 9, 7, 14, 12, 15, 10];
    public static readonly int[] eyesPassValue = [3, 3, 0, 2];                        // the owls' eyes: 0 open, 1 half open, 2 shut, 3 laughing

    public const int CandleLit = 1;

    ClickButton OpenBtn0, beam; Anim aniWall, aniCrow, aniFlight, aniDoor;

    protected override void Init()
    {
        var night = Loop("wind.loop", .4, onlyHere: true);
        On(OpenBtn0, If(() => Did(CandleLit), Refuse()).Else(CantDo()), Sound("wood.tap", 0, .15), Replay(aniWall));
        Answers(beam, aniCrow, "crow");
        Step(CandleLit, Volume(night, 0, seconds: 2), Sound("crow", .5, 1.1), Sound("wings", 1), Play(aniFlight, Show(Goto[5])));
        Step(2, Hide(OpenBtn0), Sound("great.stroke", .5, 1.5, 2.5, 3.5, 4.4), Meanwhile(Play(aniDoor, Show(Goto[6]))));
        Shown(If(() => Other<Birsk_29_5>().Did(DoorPainted) && !Did(2), Do(2)));      // the player returns from the ink stone
    }
}

sealed class Birsk_29_0 : RoomPart          // the painting table
{
    ClickButton GetMc0, GetMc1; SceneObject Mc0, Mc1;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Knob);
        Pick(1, GetMc1, Mc1, Sketch, AtSight(Clue("Birsk_29_GameInfo1")));
    }
}

sealed class Birsk_29_1 : RoomPart          // the window, with a knob missing
{
    public const int GlassGlows = 1;

    ClickButton openBtn0, helpBtn, helpImg; ClickButton[] rotationBaseButtons; Anim aniLack, aniGlow; StainedGlassGame game;

    protected override void Init()
    {
        game = new(this) { Asks = Asks.Once };
        Use(0, openBtn0, Knob, Sound("piece.put"), Show(rotationBaseButtons[0]), Ready(game)).Else(Sound("glass.tap"), Replay(aniLack));
        Host(GlassGlows, game, Sound("shine"), Play(aniGlow, Close()));
        RuleCard(helpBtn, helpImg);
    }
}

sealed class Birsk_29_2 : _Template_EmptyRoom { GetStarsButtonV2 star; }      // the scroll, in the light of the window

sealed class Birsk_29_2_0 : RoomPart        // two owls over a lake, where only the reflections have faces
{
    Anim anim0;

    protected override void Init()
    {
        Step(0, Clue("Birsk_29_GameInfo0"), Finish(0), Sound("appear"), Meanwhile(Play(anim0)));
        Grown(If(() => Other<Birsk_29_1>().Did(GlassGlows) && !Did(0), Do(0)));
    }
}

sealed class Birsk_29_3 : RoomPart          // the paint box
{
    ClickButton GetMc0, GetMc1; SceneObject Mc0, Mc1; Anim anim0;

    protected override void Init()
    {
        Solved(2, Goto[0], Sound("box.open"), Play(anim0, Enable(GetMc0, GetMc1)));
        Pick(0, GetMc0, Mc0, GlassEye);
        Pick(1, GetMc1, Mc1, Brush);
    }
}

sealed class Birsk_29_3_0 : RoomPart        // the owls on the lid of the paint box
{
    ClickButton[] maskEyes;

    protected override void Init() => Win(0, Wheels(maskEyes, eyesPassValue, clue: "Birsk_29_GameInfo0", sound: "wood.tap").Quiet());
}

sealed class Birsk_29_4 : RoomPart          // the dragon, who misses the candle because he has only one eye
{
    ClickButton openBtn0; Anim anim0, aniMiss;

    protected override void Init() =>
        Use(0, openBtn0, GlassEye, Sound("glass.clink", .2), Sound("dragon.blows", .6), Play(anim0, Close(), Do<Birsk_29>(CandleLit)))
            .Else(Sound("dragon.blows"), Replay(aniMiss));
}

sealed class Birsk_29_5 : RoomPart          // the ink stone, where the great brush paints what the sketch shows
{
    public const int DoorPainted = 0;

    ClickButton OpenBtn0, GetMc0; SceneObject Mc0; Anim aniBrush, aniSketch, aniLack;

    protected override void Init()
    {
        Effect[] lacks = [CantDo(), Sound("wood.tap"), Replay(aniLack)];
        // The sketch in hand brings the brush along.
        On(OpenBtn0,
            If(() => CheckGameInfo("Birsk_29_GameInfo1") && Has(Brush), Keeps(Brush, [Keeps(Sketch, lacks), Do(DoorPainted)]), Do(DoorPainted))
                .Else(lacks));
        Step(DoorPainted,
            Finish(1), UseUp(Brush), UseUp(Sketch), Sound("paper.put", .3), Sound("water.drop", 1.4),
            Play(aniSketch, Play(aniBrush, After(1, Close()))), Disable(OpenBtn0));
        Pick(1, GetMc0, Mc0, StoneCube);
    }
}

sealed class Birsk_29_6 : RoomPart          // the painted door, without its seal
{
    ClickButton OpenBtn0; Anim anim0, aniLack; NextButton Next0;

    protected override void Init() =>
        Use(0, OpenBtn0, Seal, Sound("stone.press", .3), Sound("door.big", 1.2), Meanwhile(Play(anim0, Show(Next0)))).Else(Sound("paper.put"), Replay(aniLack));
}

sealed class Birsk_29_Tool_0 : RoomPart     // eight little stones that together form the seal
{
    Turned cube; ClickButton helpBtn, helpImg; TwistyCubeView game;

    protected override void Init()
    {
        game = new(this) { Asks = Asks.Never };
        Host(0, game, Sound("shine"), UseUp(StoneCube), Face(cube, yaw: -24, pitch: 16, Take(Seal, cube), BackAway(cube)));
        RuleCard(helpBtn, helpImg);
    }
}
