// Level 32: the best locksmith in town has locked herself out of her cellar, while her noodles boil inside.
// The player fishes up her smallest key with a magnet, one lock opens the next, and the last wheel lets her in to supper.

using static Birsk_32;
using static Birsk_32_0;

sealed class Birsk_32 : RoomPart            // the locksmith's cellar, with the table laid
{
    public const int HalfWheel = 0, WindingKey = 2, Pliers = 3, SmallKey = 4, ChestKey = 5, Wing = 6, Hammer = 7, Reel = 8, Magnet = 9, FishingMagnet = 10;
    public static readonly ItemPiece OtherHalf = new(HalfWheel, 2);

    static readonly ToolItem[] Items = Table(
        Row(HalfWheel, pieces: 2), Row(HalfWheel, pieces: 2), Row(WindingKey), Row(Pliers), Row(SmallKey), Row(ChestKey),
        Row(Wing), Row(Hammer), Row(Reel, window: "tool_0"), Row(Magnet), Row(FishingMagnet));

    public static readonly int[] places = [3, 4, 5];    // the number of places for the hole of each ring: shop sign and strongbox, the inner ring first
    public static readonly int[] rings = [1, 0, 3];     // the right place of each of these holes
    public static readonly int[] slips = [1, 2, 1];     // how far each ring has slipped on the sign, with the cricket that marks where to start counting

    // The wheels on the door: their positions, and the first direction of each gap.
    public static readonly int[] wheelX = [-206, -112, -12, 88, 139, 207, 107, -21, -60, -148];
    public static readonly int[] wheelY = [41, 75, 75, 78, 164, -22, -20, -25, -117, -164];
    public static readonly int[] gaps = [20, 107, 180, 182, 239, 181, 101, 85, 67, 28];

    // The chime of keys. First the key for each nail, out of six, where 0 is the longest. Then the right nail of each key, and its nail at first.
    // The first two keys have fallen off.
    public static readonly int[] chime = [0, 1, 2, 3, 2, 4, 5];
    public static readonly int[] keys = [5, 2, 0, 4, 6, 1, 3], keysAtFirst = [3, 6, 5, 1, 0, 4, 2];

    Anim aniSupper; NextButton next;

    protected override void Init()
    {
        Loop("bubbles.loop", volume: .35);
        Solved(8, Goto[5],
            Sound("laugh.woman", .1), Sound("steps.run", .3), Sound("can.open", 1.7), Sound("slurp", 2.5, 3.2), Meanwhile(Play(aniSupper, Show(next))));
    }
}

sealed class Birsk_32_0 : RoomPart          // the workbench under the shop sign
{
    public const int KeyFished = 2;

    ClickButton GetMc0, sign; SceneObject Mc0; Anim aniSign;

    protected override void Init()
    {
        Shown(Clue("Birsk_32_GameInfo0"));
        On(sign, Read("Birsk_32_GameInfo0"));
        Pick(0, GetMc0, Mc0, Pliers);
        Step(KeyFished, Disable(Goto[0]));
        Unveil(3, aniSign, "chain.link");
    }
}

sealed class Birsk_32_0_0 : RoomPart        // a drain under the workbench, with a key deep down
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, FishingMagnet, Sound("rope"), Sound("water.drop", 1.3), Sound("iron.knock", 1.4), Play(anim0, Enable(GetMc0)))
            .Else(Sound("iron.knock"), Replay(aniLack));
        Pick(1, GetMc0, mc0, SmallKey, Do<Birsk_32_0>(KeyFished));
    }
}

sealed class Birsk_32_0_1 : RoomPart        // the padlocked chest
{
    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim0, aniStuck;

    protected override void Init()
    {
        Use(0, OpenBtn0, ChestKey, Sound("lock.open"), Sound("box.open", .9), Play(anim0, Enable(GetMc0, GetMc1))).Else(Sound("door.stuck"), Replay(aniStuck));
        Pick(1, GetMc0, mc0, Wing);
        Pick(2, GetMc1, mc1, HalfWheel);
    }
}

sealed class Birsk_32_1 : RoomPart          // the hook board: a hammer and a reel of cord behind taut wires, a tin cricket
{
    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim0, aniStuck;

    protected override void Init()
    {
        Use(0, OpenBtn0, Pliers, Sound("wire.cut", .5, 1.3, 2.1), Play(anim0, Enable(GetMc0, GetMc1))).Else(Sound("wires.hum"), Replay(aniStuck));
        Pick(1, GetMc0, mc0, Hammer);
        Pick(2, GetMc1, mc1, Reel);
    }
}

sealed class Birsk_32_1_0 : RoomPart        // the tin cricket, with a magnet in its belly
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniLack; GetStarsButtonV2 star;

    protected override void Init()
    {
        Use(0, OpenBtn0, WindingKey, Sound("clockwork"), Sound("cricket", 1.2), Play(anim0, Enable(GetMc0, star))).Else(Sound("can.open"), Replay(aniLack));
        Pick(2, GetMc0, mc0, Magnet);
    }
}

sealed class Birsk_32_2 : RoomPart          // an iron plate, nailed to the wall
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniStuck;

    protected override void Init()
    {
        Use(0, OpenBtn0, Hammer, Sound("nail", 1, 2), Sound("clang", 2.6), Play(anim0, Enable(GetMc0))).Else(Sound("iron.knock"), Replay(aniStuck));
        Pick(1, GetMc0, mc0, WindingKey);
    }
}

sealed class Birsk_32_3 : RoomPart          // the strongbox, where the locksmith keeps noodles instead of gold
{
    ClickButton GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("safe.open"), Play(anim0, Enable(GetMc0)));
        Pick(0, GetMc0, Mc0, ChestKey);
    }
}

sealed class Birsk_32_3_0 : RoomPart        // the lock of the strongbox: three rings under a flap
{
    static readonly int[] ringsAtFirst = [2, 3, 1];

    ClickButton OpenBtn0; ClickButton[] turntable; Anim anim0, aniStuck;

    protected override void Init()
    {
        Use(0, OpenBtn0, SmallKey, Sound("lock.open"), Sound("iron.cover", .8), Play(anim0)).Else(Sound("door.stuck"), Replay(aniStuck));
        Win(Dials(turntable, places, rings, ringsAtFirst, clue: "Birsk_32_GameInfo0", sound: "wheel.tick").MayBeGuessed());
    }
}

sealed class Birsk_32_4 : RoomPart          // the small cupboard: its lock is an iron cricket with a wing missing
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Wing, Sound("piece.snap", .3), Sound("cricket", .8), Sound("cupboard.open", 1.5), Play(anim0, Enable(GetMc0)))
            .Else(Sound("iron.knock"), Replay(aniLack));
        Pick(1, GetMc0, mc0, OtherHalf);
    }
}

sealed class Birsk_32_5 : RoomPart          // the locksmith's door
{
    Anim anim0;

    protected override void Init() => Solved(0, Goto[0], Sound("stone.door"), Sound("laugh.woman", 1.8), Play(anim0));
}

sealed class Birsk_32_5_0 : RoomPart        // the ten wheels of the door, one of them missing
{
    ClickButton openBtn0; Anim anim0, aniLack; Unlockturntable game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, HalfWheel, Sound("piece.snap", .9), Play(anim0, Ready(game))).Else(Sound("iron.knock"), Replay(aniLack));
        Host(1, game);
    }
}

sealed class Birsk_32_6 : RoomPart          // a chime of seven old keys, just for fun
{
    ClickButton openBtn0; ClickButton[] bullet; Anim anim0, anim1; KeyClickGame game;

    protected override void Init()
    {
        game = new(this);
        Press(0, openBtn0, Sound("key.take"), Sound("metal.drop", .6, .8), Play(anim0, Hide(anim0), Show(bullet[0], bullet[1]), Ready(game)));
        Host(1, game, Hide(bullet), Sound("keychime.tune", .1), Sound("cricket", 2.8, 3.5), Play(anim1));
    }
}

sealed class Birsk_32_tool_0 : RoomPart     // the reel, which takes the magnet on its cord
{
    ClickButton OpenBtn0; SceneObject result; Anim anim0;

    protected override void Init() => Combine(OpenBtn0, anim0, result, Reel, with: Magnet, into: FishingMagnet).Else(Refuse(), Sound("wood.tap"));
}
