// Level 42: many heroes came to fight the bull, stayed for tea and went home along the red thread. Only the bull never got out.
// The player finds the spool and lets it roll ahead, and they go to see the sea together.

using static Cedrin_42;

sealed class Cedrin_42 : RoomPart           // the heart of the maze: a bull on a sofa that is far too small
{
    public const int Card = 0, Pin = 1, Hook = 2, Boss = 3, Sword = 4, Clover = 5, Spool = 6, Tile = 7, WindingKey = 8, Boat = 9, WoundBoat = 10, Mast = 11;

    static readonly ToolItem[] Items = Table(
        Row(Card, info: "item0Show"), Row(Pin), Row(Hook), Row(Boss), Row(Sword), Row(Clover), Row(Spool), Row(Tile),
        Row(WindingKey), Row(Boat, window: "tool_0"), Row(WoundBoat), Row(Mast));

    public static readonly int[] longRays = [7, 3, 8, 4];           // the position of the longer ray of each sun, out of ten from the top
    public static readonly int[] dots = [1, 4, 5, 8, 9, 10];        // on the weights
    public static readonly int[] picturesAtFirst = [3, 2, 0, 1];    // the place of each tile

    Anim anim_men; NextButton next;

    protected override void Init() =>
        Solved(9, Goto[5],
            Sound("bull.rises"), Sound("sarn_chuanghu", 1), Sound("spool.rolls", 2), Sound("sea.far", 3.2), Meanwhile(Play(anim_men, Show(next))));
}

sealed class Cedrin_42_0 : RoomPart         // the table of forgotten things, with a tile and a galley without a mast
{
    ClickButton GetMc, OpenBtn0, GetMc0; SceneObject mc, mc0; Anim anim0, anim_xiangji_end, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Mast, Sound("wood.drop", .3), Play(anim0, Show(Goto[1]))).Else(Sound("wood.tap"), Replay(aniLack));
        Pick(1, GetMc0, mc0, Boat);
        Pick(2, GetMc, mc, Tile);
        Solved(3, Goto[1], Sound("sarn_openBoxSnd"), Play(anim_xiangji_end, Enable(GetMc0)));
    }
}

sealed class Cedrin_42_0_0 : RoomPart       // the scale: its pointer must stop between the horns
{
    ClickButton getMc0; SceneObject mc0; Anim anim0; WeightWeightsGame game;

    protected override void Init()
    {
        game = new(this, dots);
        Host(1, game, Sound("moveChouTi"), Play(anim0, Enable(getMc0)));
        Pick(2, getMc0, mc0, Hook);
    }
}

sealed class Cedrin_42_0_1 : RoomPart       // ten oars and the ropes between them
{
    ClickSliderLinkageGame game;

    protected override void Init()
    {
        game = new(this);
        Host(1, game);
    }
}

sealed class Cedrin_42_0_2 : RoomPart       // the hourglass, with a mast in the sand
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Pin,
            Sound("metal.drop", .3), Sound("wood.creak", .7), Sound("sand", 1.6), Sound("sand", 2.1), Sound("sand", 2.6), Play(anim0, Enable(GetMc0)))
            .Else(Sound("sand"), Replay(aniLack));
        Pick(1, GetMc0, mc0, Mast);
    }
}

sealed class Cedrin_42_1 : _Template_EmptyRoom;     // the channel along the wall

sealed class Cedrin_42_1_0 : RoomPart       // the jar, with a ring on its stopper
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Hook, Sound("metal.drop", .2), Sound("cork", .8), Play(anim0, Enable(GetMc0))).Else(Sound("clay.put"), Replay(aniLack));
        Pick(1, GetMc0, mc0, Boss);
    }
}

sealed class Cedrin_42_1_1 : RoomPart       // the end of the channel: the toy boat goes in and brings something back
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, anim1, aniLack;

    protected override void Init()
    {
        var engine = Loop("morlo_luoxuanjiang", 0);
        Use(0, OpenBtn0, WoundBoat, Sound("water.splash"), Volume(engine, .7f, seconds: .6), Play(anim0, Sound("bubbles"), Play(anim1, Enable(GetMc0))))
            .Else(Sound("water.drop"), Replay(aniLack));
        Pick(1, GetMc0, mc0, Card, Clue("Cedrin_42_GameInfo0"));
    }
}

sealed class Cedrin_42_2 : RoomPart         // the stone chest, with a wooden sword inside
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("morlo_baoxianguimen"), Show(mc0), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Sword);
    }
}

sealed class Cedrin_42_2_0 : RoomPart       // the four suns of the chest
{
    ClickButton[] cubeObj;

    protected override void Init() => Win(Dials(cubeObj, positions: 10, longRays, clue: "Cedrin_42_GameInfo0", sound: "sarn_chilun0").Up(), UseUp(Card));
}

sealed class Cedrin_42_3 : RoomPart         // two heroes' lockers: a shield without its boss, and a sheath without its sword
{
    ClickButton OpenBtn0, GetMc0, OpenBtn1, GetMc1; SceneObject mc0, mc1; Anim anim0, anim1, aniLack0, aniLack1;

    protected override void Init()
    {
        Use(0, OpenBtn0, Boss, Sound("metal.drop", .5), Sound("cupboard.open", .9), Play(anim0, Enable(GetMc0))).Else(Sound("iron.knock"), Replay(aniLack0));
        Pick(1, GetMc0, mc0, Clover);
        Use(2, OpenBtn1, Sword, Sound("wood.drop", .5), Sound("cupboard.open", .9), Play(anim1, Enable(GetMc1))).Else(Sound("wood.tap"), Replay(aniLack1));
        Pick(3, GetMc1, mc1, Spool);
    }
}

sealed class Cedrin_42_4 : RoomPart         // the bull: a clover opens his fist
{
    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject mc0, mc1; GetStarsButtonV2 start; Anim anim0, anim1, aniNo;

    protected override void Init()
    {
        Use(0, OpenBtn0, Clover, Sound("bull.rises", .5), Play(anim0, Show(mc0), Enable(GetMc0))).Else(Sound("bull.no"), Replay(aniNo));
        Pick(1, GetMc0, mc0, Pin);
        Solved(2, Goto[0], Sound("wood.creak"), Play(anim1, Enable(GetMc1)));
        Pick(3, GetMc1, mc1, WindingKey);
    }
}

sealed class Cedrin_42_4_0 : RoomPart       // the bull's picture: its shore continues into the frame
{
    ClickButton[] passwordObj; ClickButton OpenBtn0; GetStarsButtonV2 start; Anim aniLack, aniWhole;

    protected override void Init()
    {
        Use(1, OpenBtn0, Tile, Sound("piece.put"), Show(passwordObj[1]), SolveThis()).Else(Sound("wood.tap"), Replay(aniLack));
        Grown(If(() => Did(1) && !Did(0), SolveThis()));
        Win(0, Swap(passwordObj, picturesAtFirst, answer: [0, 1, 2, 3], sound: "piece.put", seconds: .8).Lands(), Play(aniWhole));
    }
}

sealed class Cedrin_42_5 : RoomPart         // the peg beside the gate, for the spool that knows the way
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Spool, Sound("wood.drop", .4), Sound("spool.rolls", .8), Play(anim0)).Else(Sound("wood.tap"), Replay(aniLack));
}

sealed class Cedrin_42_tool_0 : RoomPart    // the toy boat, with a square pin for a key
{
    ClickButton openBtn0; SceneObject mc0; Anim anim0;

    protected override void Init() => Combine(openBtn0, anim0, mc0, Boat, with: WindingKey, into: WoundBoat).Else(Refuse(), Sound("metal.drop"));
}
