// Level 39: nobody has ever hired the ugly grey boat. Five feathers give it back its neck, a bundle and the boathouse its wings, and a postcard shows the way.
// It was a swan all the time.

using System.Numerics;
using static Cedrin_39;

sealed class Cedrin_39 : RoomPart           // a castle lake in the mist: paper lamps, duck boats, and the grey boat under its cover
{
    public const int LongFeather = 0, RoundFeather = 1, Crank = 2, ForkedFeather = 3, Scissors = 4, CurledFeather = 5,
        Wings = 6, OilCan = 8, LeftHalf = 9, RightHalf = 10, PointedFeather = 11, Neck = 12;
    public static readonly ItemPiece OtherWing = new(Wings, 2);

    static readonly ToolItem[] Items = Table(
        Row(LongFeather), Row(RoundFeather), Row(Crank), Row(ForkedFeather), Row(Scissors), Row(CurledFeather), Row(Wings, pieces: 2), Row(Wings, pieces: 2),
        Row(OilCan), Row(LeftHalf, info: "Get0"), Row(RightHalf, info: "Get1"), Row(PointedFeather), Row(Neck));

    public static readonly int[] lockerBoats = [3, 1, 0, 2];            // the boats above its digits: 0 duck, 1 sail, 2 steamer, 3 rowing boat
    public static readonly PerPlayer lockerCode = new([1, 6, 4, 5, 2, 3], count: 4);
    public static readonly int[] hatPlaces = [3, 4, 0, 2, 1];           // places in the painting: top hat, crown, straw hat, pointed cap, cook's hat
    public static readonly int[] tilesAtFirst = [2, 0, 1, 4, 3];
    public static readonly int[] homes = [6, 10, 3, 5, 8];              // places in the wing: long, round, forked, curled and pointed feather
    public static readonly int[] places = [6, 10, 3, 5, 8, 0, 1, 2, 4, 7, 9, 11];   // the same, followed by the seven plain feathers
    public static readonly int[] route = [5, 3, 4, 1];                  // 0 castle, 1 windmill, 2 bridge, 3 mountain, 4 island, 5 lighthouse
    public static readonly int[] offRoute = [0, 2];                     // the swans only see these two from afar

    public const int NetMoved = 3, SwanRose = 6;

    Anim an0;

    protected override void Init()
    {
        Loop("crickets.loop", volume: .5);
        Step(NetMoved, Enable(Goto[6]));
        Step(SwanRose, Sound("swanrises"), Play(an0, EndLevel()));
    }
}

sealed class Cedrin_39_0 : RoomPart         // the reeds, with a nest and a curled feather
{
    ClickButton getMc0; SceneObject mc0;

    protected override void Init() => Pick(0, getMc0, mc0, CurledFeather);
}

sealed class Cedrin_39_1 : RoomPart         // the dark boathouse, with a wing among the oars
{
    ClickButton getMc0; SceneObject mc0; GetStarsButtonV2 star;

    protected override void Init() => Pick(0, getMc0, mc0, OtherWing);
}

sealed class Cedrin_39_2 : RoomPart         // the roped bundle
{
    ClickButton openBtn0, getMc0; SceneObject mc0; Anim an0, aniKnot;

    protected override void Init()
    {
        Use(0, openBtn0, Scissors, Sound("scissors", .2, .6), Sound("cloth", 1), Play(an0, Show(getMc0))).Else(Refuse(), Sound("cloth"), Replay(aniKnot));
        Pick(1, getMc0, mc0, Wings);
    }
}

sealed class Cedrin_39_3 : RoomPart         // the fishing net in front of the quay
{
    ClickButton openBtn0, getMc0, getMc1, toHatch; SceneObject mc0, mc1; Anim an0;

    protected override void Init()
    {
        Press(0, openBtn0, Sound("rope"), Play(an0, Show(getMc0, getMc1, toHatch)), Do<Cedrin_39>(NetMoved));
        On(toHatch, Open<Cedrin_39_6>());
        Pick(1, getMc0, mc0, Scissors);
        Pick(2, getMc1, mc1, RightHalf, AtSight(Clue("Cedrin_39_Get1"), If(() => CheckGameInfo("Cedrin_39_Get0"), Clue("Cedrin_39_GameInfo3"))));
    }
}

sealed class Cedrin_39_4 : RoomPart         // the harbour master's locker: his plan shows how many boats of each kind are in the harbour
{
    ClickButton[] digits; ClickButton getMc0, getMc1, getMc2, getMc3, card; SceneObject mc0, mc1, mc2, mc3; Anim an0, aniShutter;

    protected override void Init()
    {
        Shown(Clue("Cedrin_39_GameInfo1"));
        Unveil(5, aniShutter, "wood.slide");
        Win(0, Wheels(digits, lockerCode, sound: "lock.wheel").Quiet(),
            Clue("Cedrin_39_GameInfo2"), Sound("cupboard.open"), Play(an0, Show(getMc0, getMc1, getMc2, getMc3, card)));
        Pick(1, getMc0, mc0, LongFeather);
        Pick(2, getMc1, mc1, RoundFeather);
        Pick(3, getMc2, mc2, Crank);
        Pick(4, getMc3, mc3, OilCan);
        On(card, Read("GameInfo2"));
    }
}

sealed class Cedrin_39_5 : RoomPart         // the grey boat: half a plan under its cover, a seat under its deck
{
    ClickButton openBtn0, openBtn1, getMc0; SceneObject mc0; Anim an0, an1, aniPin;

    protected override void Init()
    {
        Press(0, openBtn0, Sound("cloth"), Play(an0, Show(getMc0)));
        Pick(1, getMc0, mc0, LeftHalf, AtSight(Clue("Cedrin_39_Get0"), If(() => CheckGameInfo("Cedrin_39_Get1"), Clue("Cedrin_39_GameInfo3"))));
        Use(2, openBtn1, Crank, Sound("gears", .3), Sound("wood.slide", 1), Play(an1, Enable(Goto[0]))).Else(Refuse(), Sound("chain.link"), Replay(aniPin));
    }
}

sealed class Cedrin_39_5_0 : RoomPart       // the seat of the boat: two hinges without wings, a collar without a neck, and four pictures under a flap
{
    ClickButton getMc0, openBtn0, openBtn1; ClickButton[] pictures; SceneObject mc0; Anim an0, aniWings, aniNeck, aniFlap, aniLack;

    protected override void Init()
    {
        Pick(0, getMc0, mc0, ForkedFeather);
        Use(1, openBtn0, Wings, Sound("flap", .4, .8), Play(aniWings, If(() => Did(1, 2), Do(4)))).Else(Sound("wood.tap"), Replay(aniLack));
        Use(2, openBtn0, Neck, Sound("wood.drop", .5), Play(aniNeck, If(() => Did(1, 2), Do(4)))).Else(Sound("wood.tap"), Replay(aniLack));
        Step(4, Hide(openBtn0), Sound("box.open"), Play(aniFlap));
        Win(3, Wheels(pictures, route, clue: "Cedrin_39_GameInfo2", sound: "click").Quiet().WinAfter(.6),
            Sound("swancalls"), Play(an0, Show(openBtn1), Finish(4), Open<Cedrin_39>(), Do<Cedrin_39>(SwanRose)));
        On(openBtn1, Open<Cedrin_39>(), Do<Cedrin_39>(SwanRose));      // for a player who left while the boat was looking around
    }
}

sealed class Cedrin_39_6 : RoomPart         // a hatch in the quay, with rusty hinges
{
    ClickButton openBtn0, getMc0; SceneObject mc0; Anim an0, an1, aniStuck;

    protected override void Init()
    {
        Use(0, openBtn0, OilCan, Sound("bubble.small", .4, .8), Sound("door.open", 1.4), Play(an0, Enable(Goto[0])))
            .Else(Sound("door.stuck"), Replay(aniStuck));
        Solved(1, Goto[0], Sound("safe.open"), Play(an1, Show(getMc0)));
        Pick(2, getMc0, mc0, PointedFeather);
    }
}

sealed class Cedrin_39_6_0 : RoomPart       // five duck boats, each under a different hat
{
    ClickButton[] tiles;

    protected override void Init() =>
        Win(0, Swap(tiles, tilesAtFirst, hatPlaces, clue: "Cedrin_39_GameInfo0", sound: "piece.slide", seconds: .7).Quiet().WinAfter(.3),
            Sound("tnf_biansheng"));
}

sealed class Cedrin_39_7 : RoomPart         // the painting in the gable
{
    Anim aniLeaves;

    protected override void Init()
    {
        Shown(Clue("Cedrin_39_GameInfo0"));
        Unveil(0, aniLeaves, "leaves");
    }
}

sealed class Cedrin_39_8 : RoomPart         // the boat builder's board: a wing of twelve feathers
{
    static readonly int[] kinds = [0, 1, 2, 3, 4, 5, 5, 5, 5, 5, 5, 5];

    ClickButton[] feathers; ClickButton openBtn0, getMc0; SceneObject mc0; Anim an0, aniLack;

    protected override void Init()
    {
        var wing = Swap(feathers, places, places, clue: "Cedrin_39_GameInfo3", sound: "piece.slide").Kinds(kinds).When(() => Did(5));
        Start(Set(() => wing.Stand(Mixed(), isOpen: false)));       // mixed again each time the player returns to the level
        int[] found = [LongFeather, RoundFeather, ForkedFeather, CurledFeather, PointedFeather];
        foreach (var (i, feather) in found.Index())
            Use(i, openBtn0, feather, Sound("flap"), Call(() => Lay(i)), Show(feathers[i]), If(() => Did(0, 1, 2, 3, 4), Do(5)))
                .Else(Refuse(), Sound("wood.tap"), Replay(aniLack));
        Step(5, Hide(openBtn0), Call(wing.Judge));
        Win(6, wing, Set(() => wing.Stand(places, isOpen: true)), UseUp(LeftHalf), UseUp(RightHalf), Sound("door.open", .2), Play(an0, Show(getMc0)));
        Pick(7, getMc0, mc0, Neck);

        // Puts a found feather into the gap that the player pressed.
        void Lay(int feather)
        {
            var gaps = feathers.Index().Where(other => !other.Item.Visible);
            int pressed = gaps.MinBy(gap => Vector2.Distance(gap.Item.OnScreen, Finger.instance.Position)).Index;
            wing.Put(feather, wing.Now[pressed]);
        }
    }

    // A random order whose gaps are no homes, so that each of the five feathers must be swapped into its place.
    static int[] Mixed()
    {
        int[] mixed = [.. places];
        do QVTool.Random.Sort(mixed);
        while (mixed[..homes.Length].Intersect(homes).Any());
        return mixed;
    }
}
