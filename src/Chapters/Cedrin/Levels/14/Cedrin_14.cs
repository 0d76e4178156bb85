// Level 14: the wolf has swallowed the goose, the goose the frog, and the frog the snail. The player brings each of them home and tickles them.
// That brings back the others, and the tiles of the picture that opens the garden gate.

using static Cedrin_14;

sealed class Cedrin_14 : RoomPart           // a clearing among fir trees: a hollow tree with four doors, a stone table, a gate
{
    public const int Net = 0, Nut = 1, Sack = 2, Snail = 3, Frog = 4, Goose = 5, Wolf = 6, Clasp = 8, GateKey = 9, Tile = 10, Feather = 19;
    public const int TickledWolf = 20, TickledGoose = 21, TickledFrog = 22;     // after their visit home, ready for the feather

    // There is a feather in each of three parlours.
    static readonly ToolItem[] Items = Table(
        Row(Net), Row(Nut), Row(Sack, window: "tool_0"), Row(Snail), Row(Frog), Row(Goose), Row(Wolf), Row(7, given: 0), Row(Clasp), Row(GateKey),
        Row(Tile, pieces: 9), Row(Tile, pieces: 9), Row(Tile, pieces: 9), Row(Tile, pieces: 9), Row(Tile, pieces: 9),
        Row(Tile, pieces: 9), Row(Tile, pieces: 9), Row(Tile, pieces: 9), Row(Tile, pieces: 9),
        Row(Feather, given: 3), Row(TickledWolf, window: "tool_1"), Row(TickledGoose, window: "tool_2"), Row(TickledFrog, window: "tool_3"));

    // The hollow where each tile of the picture lies at the start.
    public static readonly int[] pictureStart = [4, 6, 8, 1, 7, 0, 5, 2, 3];

    NextButton next;

    protected override void Init()
    {
        Loop("crickets.loop", volume: .5);
        Solved(18, Goto[5], Show(next), Sound("musicbox.tune", .4));
    }
}

sealed class Cedrin_14_0 : RoomPart         // reeds with a landing net
{
    ClickButton openBtn0; SceneObject res0;

    protected override void Init() => Pick(0, openBtn0, res0, Net);
}

sealed class Cedrin_14_1 : RoomPart         // a squirrel who sits in front of her tile
{
    ClickButton getMc0; SceneObject piece; Anim an0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("jump"), Sound("chew", 1), Play(an0, Enable(getMc0)));
        Pick(1, getMc0, piece, new(Tile, 8));
    }
}

sealed class Cedrin_14_1_0 : RoomPart       // the squirrel's dish, without a nut
{
    ClickButton openBtn0; Anim an0, aniWants;

    protected override void Init() =>
        Use(0, openBtn0, Nut, Sound("wood.tap", .4), Sound("squirrel", 1), Play(an0)).Else(Refuse(), Sound("squirrel"), Replay(aniWants));
}

sealed class Cedrin_14_2 : RoomPart         // a bench
{
    ClickButton openBtn0, openBtn1; SceneObject res0, res1;

    protected override void Init()
    {
        Pick(0, openBtn0, res0, new(Tile, 9));
        Pick(1, openBtn1, res1, Sack);
    }
}

sealed class Cedrin_14_3 : RoomPart         // the picnic, and a wolf who has eaten too much
{
    ClickButton getMc0, getMc1, getMc2; SceneObject res0, res1, res2;

    protected override void Init()
    {
        Pick(0, getMc0, res0, new(Tile, 5));
        Pick(1, getMc1, res1, Wolf, Sound("tummy.rumbles"));
        Pick(2, getMc2, res2, new(Tile, 6));
    }
}

sealed class Cedrin_14_4 : RoomPart         // a toadstool whose cap lifts
{
    ClickButton openBtn0, getMc0; GetStarsButtonV2 getMc1; SceneObject mc0; Anim an0;

    protected override void Init()
    {
        Unsaved(openBtn0, an0, getMc1);     // the cap is down again when the player returns to the level
        Start(Disable(getMc1));
        On(openBtn0, Hide(openBtn0), Sound("cork"), Sound("spring", .2), Play(an0, If(() => !StarIsTaken(), Enable(getMc1))));
        Pick(2, getMc0, mc0, new(Tile, 7));
    }
}

sealed class Cedrin_14_5 : RoomPart         // the garden gate
{
    ClickButton openBtn0; Anim an0, aniRattle;

    protected override void Init() =>
        Use(0, openBtn0, GateKey, Sound("key.turn", .6), Sound("gate.open", 1.2), Play(an0)).Else(Refuse(), Sound("door.stuck"), Replay(aniRattle));
}

sealed class Cedrin_14_6 : RoomPart         // four doors, each for one animal. When an animal has been home, the lamp of the next door lights up
{
    static readonly int[] guests = [Wolf, Goose, Frog, Snail];

    ClickButton[] openBtn; SceneObject[] res; Anim[] an, aniKnock; Anim aniLamp1, aniLamp2, aniLamp3;

    protected override void Init()
    {
        Anim[] lamps = [aniLamp1, aniLamp2, aniLamp3];
        for (int i = 0; i < guests.Length; i++)
            Use(i * 2, openBtn[i * 2], guests[i], Sound("jump", .1), Sound("door.open", .8), Play(an[i], Show(openBtn[i * 2 + 1])))
                .Else(Refuse(), Sound("door.knock"), Replay(aniKnock[i]));

        for (int i = 0; i < lamps.Length; i++)
            Press(i * 2 + 1, openBtn[i * 2 + 1], Take(new(Tile, 4 - i), res[i * 2]), Take(Feather, res[i * 2 + 1]), Hide(res[i * 2], res[i * 2 + 1]),
                Sound("door.close", 1.4), Rewind(an[i], Take(TickledWolf + i, openBtn[i * 2]), Sound("lamp.on"), Play(lamps[i], Show(openBtn[i * 2 + 2]))));
        Pick(7, openBtn[7], res[6], Tile);
    }
}

sealed class Cedrin_14_7 : RoomPart         // the stone table: hollows for nine tiles, and a hole for the clasp of the wolf's coat
{
    ClickButton openBtn0, openBtn1, getMc0; SceneObject mc0, resetBtn; ClickButton[] itemArr;
    Anim an0, an1, aniHollows, aniClasp, aniMissing; Lev14PictureGame game;

    protected override void Init()
    {
        game = new(this, pictureStart);
        Use(0, openBtn0, Tile, Sound("stone.tap", 0, .12, .24, .36), Show(itemArr), Show(resetBtn), Ready(game))
            .Else(Refuse(), Sound("stone.tap"), Replay(aniHollows));
        Host(2, game, Hide(resetBtn), Play(an0, Show(openBtn1)));
        Use(3, openBtn1, Clasp, Sound("metal.drop", .8), Sound("stone.slide", 1.3), Play(aniClasp, Play(an1, Enable(getMc0))))
            .Else(Refuse(), Sound("stone.tap"), Replay(aniMissing));
        Pick(4, getMc0, mc0, GateKey);
    }
}

sealed class Cedrin_14_8 : RoomPart         // the pond, with something golden at the bottom
{
    ClickButton openBtn0; SceneObject net; Anim an0;

    protected override void Init() =>
        Use(1, openBtn0, Net, Sound("water.splash", .5), Sound("water.drop", 1.5), Play(an0, Take(Clasp, net))).Else(Sound("water.drop"));
}

sealed class Cedrin_14_tool_0 : RoomPart    // something rattles in the little sack
{
    ClickButton openBtn0, openBtn1; SceneObject mc0; Anim an0;

    protected override void Init()
    {
        Press(0, openBtn0, Sound("cloth"), Sound("wood.tap", 1.7), Play(an0, Show(openBtn1)));
        Pick(1, openBtn1, mc0, Nut, UseUp(Sack), Close());
    }
}

/// <summary>An animal that has swallowed the next one. The feather makes it laugh, and the other one comes out.</summary>
abstract class Cedrin_14_Tickled(int who, int swallowed, string laugh) : RoomPart
{
    ClickButton openBtn0, openBtn1; SceneObject mc0; Anim an0, aniHome, aniAche;

    protected override void Init()
    {
        Use(0, openBtn0, Feather, Sound(laugh, .4), Sound("hiccup.pop", 1.6), Play(an0, Show(openBtn1)))
            .Else(Refuse(), Sound("tummy.rumbles"), Replay(aniAche));
        Pick(1, openBtn1, mc0, swallowed, UseUp(who), Sound(laugh), Sound("jump", .1, .7), Play(aniHome, Close()));
    }
}

sealed class Cedrin_14_tool_1() : Cedrin_14_Tickled(TickledWolf, Goose, "wolf.giggle");
sealed class Cedrin_14_tool_2() : Cedrin_14_Tickled(TickledGoose, Frog, "goose.giggle");
sealed class Cedrin_14_tool_3() : Cedrin_14_Tickled(TickledFrog, Snail, "frog.giggle");
