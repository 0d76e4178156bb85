// Level 22: a bridge keeper sleeps because nobody tells his tale. Its six pictures wake him.
// On the bridge across the door, hares and hedgehogs learn to pass each other.

using System.Numerics;
using static Cedrin_22;

sealed class Cedrin_22 : RoomPart           // a ruin in the moonlight: a bed, a door, a fountain
{
    public const int Salamander = 0, LionHead = 1, Wreath = 2, Shears = 3, Hares = 4;
    public static readonly ItemPiece OtherHare = new(Hares, 2);

    static readonly ToolItem[] Items = Table(Row(Salamander), Row(LionHead), Row(Wreath), Row(Shears), Row(Hares, pieces: 2), Row(Hares, pieces: 2));

    public static readonly int[] taleAtFirst = [2, 4, 0, 5, 1, 3];  // the place of each picture at the start
    public static readonly int[] tale = [0, 1, 2, 3, 4, 5];

    // The places of the eleven hollows in the box's lid, from its middle.
    public static readonly int[] hollowX = [0, -75, 75, 225, 150, 0, -150, -225, -75, 75, 0];
    public static readonly int[] hollowY = [-260, -130, -130, -130, 0, 0, 0, 130, 130, 130, 260];

    static readonly int[] starFalls = [-170, 190];                  // how far the star falls until the player catches it

    public const int DoorOpened = 9;

    ClickButton GetMc0; SceneObject Mc0; GetStarsButtonV2 star; Anim anim0_OpenDoor, aniFall; NextButton Next0;

    protected override void Init()
    {
        Loop("crickets.loop", volume: .5);
        Pick(0, GetMc0, Mc0, Shears);
        Star(star, Sound("appear"), aniFall, Set(() => star.Position += new Vector2(starFalls[0], starFalls[1])));
        Step(DoorOpened, Hide(Goto[5]), Sound("stone.door"), Play(anim0_OpenDoor, Show(Next0)));
    }
}

sealed class Cedrin_22_0 : RoomPart         // the fountain, without its lion's head
{
    ClickButton OpenBtn0, GetMc0; SceneObject Mc0; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, LionHead, Sound("stone.press", .5), Sound("water.pour", .8), Play(anim0, Enable(GetMc0))).Else(Sound("stone.tap"), Replay(aniLack));
        Pick(1, GetMc0, Mc0, OtherHare);
    }
}

sealed class Cedrin_22_1 : RoomPart         // a wreath behind the ivy
{
    ClickButton OpenBtn0; SceneObject mc0; Anim anim0, aniRustle;

    protected override void Init() =>
        Use(0, OpenBtn0, Shears, Sound("scissors"), Sound("leaves", 1), Play(anim0, Take(Wreath, mc0), Hide(mc0))).Else(Sound("leaves"), Replay(aniRustle));
}

sealed class Cedrin_22_2 : RoomPart         // the bust of the keeper, without its wreath
{
    ClickButton OpenBtn0, GetMc0; SceneObject Mc0; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Wreath, Sound("leaves", .4), Sound("stone.slide", .9), Play(anim0, Enable(GetMc0))).Else(Sound("stone.tap"), Replay(aniLack));
        Pick(1, GetMc0, Mc0, Salamander);
    }
}

sealed class Cedrin_22_3 : RoomPart         // a bench with pictures of the tale
{
    ClickButton GetMc0; SceneObject Mc0; Anim aniMoss;

    protected override void Init()
    {
        Shown(Clue("Cedrin_22_GameInfo0"));
        Pick(0, GetMc0, Mc0, LionHead);
        Unveil(1, aniMoss, "leaves");
    }
}

sealed class Cedrin_22_4 : RoomPart         // the keeper's bed between two bowls
{
    ClickButton OpenBtn0; Anim anim0, anim2, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Salamander, Sound("stone.press", .5), Sound("fire.light", 1.2), Play(anim0, Show(Goto[0]))).Else(Sound("stone.tap"), Replay(aniLack));
        Solved(1, Goto[0], Sound("ghost"), Sound("gate.open", 2), Play(anim2, Show(Goto[1])));
    }
}

sealed class Cedrin_22_4_0 : RoomPart       // the keeper's tale, out of order
{
    ClickButton[] clickPassword; Anim[] lifts;

    protected override void Init() =>
        Win(0, Swap(clickPassword, taleAtFirst, tale, clue: "Cedrin_22_GameInfo0", sound: "stone.slide", seconds: .8).Lift(lifts));
}

sealed class Cedrin_22_4_1 : RoomPart       // the box at the foot of the bed
{
    ClickButton GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("stone.slide.long"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, Mc0, Hares);
    }
}

sealed class Cedrin_22_4_1_0 : RoomPart     // the lid of the box: each stone belongs on its own footprint
{
    ImageMatchGame game;

    protected override void Init()
    {
        game = new(this);
        Host(game);
    }
}

sealed class Cedrin_22_5 : RoomPart         // the door with a bridge across it, and ivy beside it
{
    ClickButton ivy;

    protected override void Init() => On(ivy, Open<Cedrin_22_1>());
}

sealed class Cedrin_22_5_0 : RoomPart       // hares and hedgehogs on one narrow bridge
{
    ClickButton OpenBtn0; Anim aniPut, aniLack; FrogAcrossTheRiver game;

    protected override void Init()
    {
        game = new(this);
        Use(0, OpenBtn0, Hares, Sound("stone.press", .3, .7), Play(aniPut, Ready(game))).Else(Sound("stone.tap"), Replay(aniLack));
        Host(1, game, After(.8, Open<Cedrin_22>(), Do<Cedrin_22>(DoorOpened)));
    }
}
