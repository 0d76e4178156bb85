// Level 21: Jack has stage fright and won't come out of his box. Four roses in a row at the little stage win a bouquet for him.
// Then he jumps out laughing, and the way is free.

using System.Numerics;
using static Ambrel_21;

sealed class Ambrel_21 : RoomPart           // a stage at night, with its footlights on
{
    public const int Slip = 0, RoundKnob = 1, RoundKey = 2, StarKnob = 3, OtherKey = 4, Wand = 5, Ticket = 6, Bouquet = 9, Peppermint = 10;
    public static readonly ItemPiece JacksPiece = new(Ticket, 2), TrunkPiece = new(Ticket, 3);

    static readonly ToolItem[] Items = Table(
        Row(Slip, info: "item0Show"), Row(RoundKnob), Row(RoundKey), Row(StarKnob), Row(OtherKey), Row(Wand),
        Row(Ticket, pieces: 3), Row(Ticket, pieces: 3), Row(Ticket, pieces: 3), Row(Bouquet), Row(Peppermint));

    static readonly Vector2 Jack = new(640, 190);

    ClickButton stage; SceneObject lamp, beam, pool; Anim aniDoor; NextButton next;

    protected override void Init()
    {
        Solved(15, Goto[6], Set(() => ShineAt(Jack)), Sound("sarn_openBoxSnd", .4), Play(aniDoor, Show(next)));
        On(stage, Sound("switch"), Call(() => ShineAt(pool.FingerPlace)));
    }

    /// <summary>Points the spotlight at a place on the stage.</summary>
    void ShineAt(Vector2 place)
    {
        const float DrawnLength = 161, Beside = 110, Below = 120;
        const double Seconds = .5;
        var way = place - beam.Position;
        if (Math.Abs(way.X) < Beside) way.Y = Math.Max(way.Y, Below);       // the lamp can't shine on itself
        float turn = float.RadiansToDegrees(MathF.Atan2(-way.X, way.Y));
        lamp.Find("lamp-head")!.TurnTo(turn, Seconds);
        beam.TurnTo(turn, Seconds);
        beam.ScaleTo(new(1, way.Length() / DrawnLength), Seconds);
        pool.MoveTo(beam.Position + way, Seconds);
    }
}

sealed class Ambrel_21_0 : RoomPart         // half a playbill, with a key where the other half was
{
    ClickButton getMc0, board; SceneObject mc0; Anim aniBoard;

    protected override void Init()
    {
        Shown(Clue("Ambrel_21_GameInfo0"), If(() => CheckGameInfo("Ambrel_21_GameInfo1"), Clue("Ambrel_21_GameInfo2")));
        Pick(1, getMc0, mc0, RoundKey);
        // The torn edges of both halves fit together.
        On(board, Keeps(Slip, Refuse(), Sound("wood.tap"), Replay(aniBoard)), Sound("paper.put"), Read("Ambrel_21_GameInfo2"));
    }
}

sealed class Ambrel_21_1 : RoomPart         // the small box, with the other half of the playbill on its lid
{
    ClickButton getMc0, openBtn0; SceneObject mc0, res0; Anim an0;

    protected override void Init()
    {
        Pick(0, getMc0, mc0, Slip, Clue("Ambrel_21_GameInfo1"), If(() => CheckGameInfo("Ambrel_21_GameInfo0"), Clue("Ambrel_21_GameInfo2")));
        Solved(1, Goto[0], Sound("sarn_tanhuang", .3), Play(an0, Enable(openBtn0)));
        Pick(2, openBtn0, res0, RoundKnob);
    }
}

sealed class Ambrel_21_1_0 : RoomPart       // the box's six drums, which must show the masks on the playbill's streamer
{
    public static readonly int[] faces = [3, 0, 1, 3, 0, 4];    // masks: 0 laughs, 1 cries, 2 sleeps, 3 winks, 4 sings, 5 sulks

    ClickButton[] numRanders;

    protected override void Init() => Win(Wheels(numRanders, faces, clue: "Ambrel_21_GameInfo2", sound: "wood.tap").Quiet(), UseUp(Slip));
}

sealed class Ambrel_21_2 : RoomPart         // the costume trunk, with a lock on each half of its lid
{
    ClickButton openBtn0, openBtn1, getMc0, getMc1; SceneObject mc0, mc1; Anim an0, an1, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, RoundKey, Sound("key.turn", .5), Sound("sarn_openBoxSnd", 1.1), Meanwhile(Play(an0, Enable(getMc0))))
            .Else(Refuse(), Sound("door.stuck"), Replay(aniLack));
        Pick(1, getMc0, mc0, TrunkPiece);
        Use(2, openBtn1, OtherKey, Sound("key.turn", .5), Sound("sarn_openBoxSnd", 1.1), Meanwhile(Play(an1, Enable(getMc1))))
            .Else(Refuse(), Sound("door.stuck"), Replay(aniLack));
        Pick(3, getMc1, mc1, StarKnob);
    }
}

sealed class Ambrel_21_3 : RoomPart         // the dressing table, with a knob missing on its mirror and another on its drawer
{
    ClickButton openBtn0, openBtn1, getMc0, getMc1, getMc2; SceneObject mc0, mc1, mc2; Anim an0, an1, an2, an3, aniLack;

    protected override void Init()
    {
        Pick(0, getMc0, mc0, Peppermint);
        Use(1, openBtn0, RoundKnob, Sound("piece.put", .5), Sound("sarn_openBoxSnd", .9), Play(an0, Enable(Goto[0]))).Else(Sound("wood.tap"), Replay(aniLack));
        Solved(2, Goto[0], Sound("sarn_chouti"), Play(an1, Enable(getMc1)));
        Pick(3, getMc1, mc1, Wand, Sound("drawer.close"), Rewind(an1));
        Use(4, openBtn1, StarKnob, Sound("piece.put", .4), Play(an2, Sound("sarn_chouti"), Play(an3, Enable(getMc2)))).Else(Sound("wood.tap"), Replay(aniLack));
        Pick(5, getMc2, mc2, Ticket, Sound("drawer.close"), Rewind(an3));
    }
}

sealed class Ambrel_21_3_0 : RoomPart       // a portrait behind the mirror
{
    MoveFaceGame game;

    protected override void Init()
    {
        game = new(this);
        Host(game);
    }
}

/// <summary>Hat, eyes, nose and mouth of the portrait are in the wrong order.</summary>
sealed class MoveFaceGame(RoomPart part) : SwappingGame(part, new Slots([1, 2, 3, 0], goal: [0, 1, 2, 3]))
{
    ClickButton[] itemArr;

    protected override void Init() => Swap(itemArr, "piece.put", seconds: .8);
}

sealed class Ambrel_21_4 : RoomPart         // the magician's hat, which stays empty until the player uses the wand
{
    ClickButton openBtn0, openBtn1; SceneObject res0; Anim an0, aniEmpty;

    protected override void Init()
    {
        Use(0, openBtn0, Wand, Sound("wood.tap", .5, .8, 1.1), Sound("appear", 1.3), Play(an0, Enable(openBtn1)))
            .Else(Refuse(), Sound("cloth"), Replay(aniEmpty));
        Pick(1, openBtn1, res0, OtherKey);
    }
}

sealed class Ambrel_21_5 : RoomPart         // the little stage, which asks for a whole ticket
{
    ClickButton openBtn0, openBtn1, getMc0; SceneObject mc0; Anim an0, an1, an2, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Ticket, Sound("paper.put", .1, .5, .9), Sound("cloth", 1.2), Play(an0, Show(openBtn1)))
            .Else(Refuse(), Sound("cloth"), Replay(aniLack));
        Press(1, openBtn1, Sound("sarn_juanzhou1"), Play(an1, Show(Goto[0])));
        Solved(2, Goto[0], Sound("sarn_juanzhou2"), Sound("sarn_juanzhou1", 1.2), Sound("sarn_guzhangsheng", 1.7), Play(an2, Show(getMc0)));
        Pick(3, getMc0, mc0, Bouquet);
    }
}

sealed class Ambrel_21_5_0 : RoomPart       // the player throws roses for the show, and the crocodile throws tomatoes
{
    ClickButton helpBtn, helpImg; MakeFourPoinGame game;

    protected override void Init()
    {
        game = new(this);
        Host(game);
        RuleCard(helpBtn, helpImg);
    }
}

sealed class Ambrel_21_6 : RoomPart         // Jack: a sweet makes him give up his piece of the ticket, flowers make him jump out
{
    ClickButton openBtn0; SceneObject piece; Anim an0, an1, aniShy;

    protected override void Init()
    {
        Use(0, openBtn0, Peppermint, Sound("cloth", .8), Sound("chew", 2), Sound("paper.put", 2.9), Play(an0, Take(JacksPiece, piece), Hide(piece)))
            .Else(Refuse(), Sound("jack.no"), Replay(aniShy));
        Use(2, openBtn0, Bouquet, Sound("jack.jumps", 1.4), Sound("sarn_nanrenguaixiao", 2), Play(an1), Done());
    }
}
