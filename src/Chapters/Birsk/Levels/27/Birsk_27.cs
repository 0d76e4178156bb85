// Level 27: the great catfish sleeps badly in front of the old town gate.
// When six drum stones beat his lullaby, he curls up on the gate's roof, and a stone tablet shows how the gate opens.

using static Birsk_27;
using static Birsk_27_0;

sealed class Birsk_27 : RoomPart            // a sunken street at the bottom of the river
{
    public const int Float = 0, Stone = 1, ChestKey = 2, Pearl = 3, Scroll = 4;
    public static readonly ItemPiece OtherStone = new(Stone, 2);

    static readonly ToolItem[] Items = Table(
        Row(Float), Row(Stone, pieces: 2), Row(ChestKey), Row(Pearl), Row(Scroll, info: "item4Show"), Row(Stone, pieces: 2));

    public static readonly int[] lullaby = [4, 0, 3, 2, 5, 1];          // the place of each drum stone: wave, moon, fish, boat, drop, shell
    public static readonly int[] stonesAtFirst = [5, 3, 2, 4, 1, 0];
    public static readonly int[] glances = [4, 8, 5];                   // the directions of the three carved worms, out of twelve

    public const int GateOpened = 0, CatfishMoved = 7;

    Anim anim0, anim1, aniDoor; NextButton next0;

    protected override void Init()
    {
        Loop("morlo_shuizhongqipao", .4);
        var dream = Loop("catfish.sleeps", .5);
        FirstSeen(20, Clue("Birsk_27_GameInfo1"), Sound("catfish.snores"), Meanwhile(Play(anim0)));
        Step(CatfishMoved, Volume(dream, 0, seconds: 1), Sound("morlo_kesulu12"), Play(anim1));
        Step(GateOpened, Sound("gate.swings"), Hide(Goto[0]), Play(aniDoor, Show(next0)));
    }
}

sealed class Birsk_27_0 : RoomPart          // the stone tablet, with a lantern fish in a glass float hanging from its arm
{
    public const int DialsSet = 1, FlapOpened = 2;

    ClickButton GetMc0; SceneObject Mc0; Anim aniFlap, aniWeeds;

    protected override void Init()
    {
        Unveil(3, aniWeeds, "cloth");
        Shown(Clue("Birsk_27_GameInfo3"));
        Pick(0, GetMc0, Mc0, Float);
        Step(DialsSet, Hide(Goto[0]));
        Step(FlapOpened, Play(aniFlap), Enable(Goto[0]));
    }
}

sealed class Birsk_27_0_0 : RoomPart        // three dials behind the tablet's flap
{
    ClickButton[] clickBtns;

    protected override void Init() =>
        Win(0, Dials(clickBtns, positions: 12, glances, clue: "Birsk_27_GameInfo3", sound: "sarn_chilun0").Tick(60),
            Do<Birsk_27_0>(DialsSet), Open<Birsk_27>(), Do<Birsk_27>(GateOpened));
}

sealed class Birsk_27_1 : RoomPart          // the giant mussel, which has lost its pearl
{
    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject Mc0, Mc1; Anim aniOpen, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Pearl, Sound("piece.put"), Sound("mussel.opens", .5), Play(aniOpen, Enable(GetMc0, GetMc1)))
            .Else(Sound("mussel.grumbles"), Replay(aniLack));
        Pick(1, GetMc0, Mc0, Stone);
        Pick(2, GetMc1, Mc1, ChestKey);
    }
}

sealed class Birsk_27_2 : RoomPart          // the sunken chest
{
    ClickButton GetMc0, GetMc1; SceneObject Mc0, Mc1; Anim aniOpen;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_openBoxSnd"), Play(aniOpen, Enable(GetMc0, GetMc1)));
        Pick(1, GetMc0, Mc0, Scroll, Clue("Birsk_27_GameInfo0"));
        Pick(2, GetMc1, Mc1, OtherStone);
    }
}

sealed class Birsk_27_2_0 : RoomPart        // the lock of the chest
{
    ClickButton OpenBtn0; Anim aniTurn, aniRattle;

    protected override void Init() => Use(0, OpenBtn0, ChestKey, Sound("lock.open", .5), Play(aniTurn)).Else(Sound("door.stuck"), Replay(aniRattle));
}

sealed class Birsk_27_3 : RoomPart          // the old paved yard
{
    protected override void Init() => Solved(1, Goto[0]);
}

sealed class Birsk_27_3_0 : RoomPart        // the stones of the yard from above: only the lantern fish shows their grooves
{
    public static readonly int[] grooves = [14, 6, 10, 12, 7, 10, 15, 7, 5, 15, 7, 9, 3, 12, 15, 3, 10, 14, 10, 9, 7];     // 1 up, 2 right, 4 down, 8 left
    public static readonly int[] turning = [1, 10, 13, 17];             // the round stones, each in a brass ring

    ClickButton OpenBtn0, GetMc0; SceneObject player, lit, shine, mc0; Anim aniLack, aniShine; PathMoveGame game;

    protected override void Init()
    {
        game = new(this, grooves, turning);
        Use(0, OpenBtn0, Float, Sound("fish.freed"), Show(player, lit), Ready(game)).Else(Sound("stone.tap"), Replay(aniLack));
        Host(1, game, Sound("shine"), Meanwhile(Fade(shine, null, .8)), Play(aniShine, Enable(GetMc0)));        // now the fish's light falls only on the pearl
        Pick(2, GetMc0, mc0, Pearl, Done(stays: true));
    }
}

sealed class Birsk_27_4 : RoomPart          // six hollows in front of the catfish's nose
{
    ClickButton OpenBtn0; ClickButton[] stones; GetStarsButtonV2 star; Anim aniLack, aniBeat;

    protected override void Init()
    {
        Use(0, OpenBtn0, Stone, Sound("piece.put"), Show(stones[1], stones[2])).Else(Sound("stone.tap"), Replay(aniLack));
        Win(3, Swap(stones, stonesAtFirst, lullaby, clue: "Birsk_27_GameInfo0", sound: "piece.slide", seconds: .8).MayBeGuessed(),
            UseUp(Scroll), Sound("stones.beat"),
            Play(aniBeat, If(() => !StarIsTaken(), Show(star)), Open<Birsk_27>(), Do<Birsk_27_0>(FlapOpened), Do<Birsk_27>(CatfishMoved)));
    }
}
