// Level 14: it rains on the day of the fair. A tin fish, joined from two halves, fills a bowl for the thirsty lotus.
// The sun gets its last ray back and chases the clouds away. Lotus and sun each hide a cabin of the big wheel, which takes the player along.

using static Birsk_14;

sealed class Birsk_14 : BalloonView         // a meadow by the river
{
    public const int Cabin = 0, Ray = 1, Fish = 2, Ticket = 4, Bowl = 5;
    public static readonly ItemPiece OtherHalf = new(Fish, 2), OtherCabin = new(Cabin, 2);

    static readonly ToolItem[] Items = Table(
        Row(Cabin, pieces: 2), Row(Ray), Row(Fish, pieces: 2), Row(Fish, pieces: 2), Row(Ticket), Row(Bowl), Row(Cabin, pieces: 2));

    public static readonly int[] kites = [3, 2, 4, 1];      // the kites on their string, starting at the sun: box, diamond, dragonfly, bird

    public const int RainStopped = 19;

    ClickButton[] balloon; Anim[] aniBalloon;

    protected override void Init()
    {
        foreach (var (flying, rises) in balloon.Zip(aniBalloon)) LetFly(flying, rises);
        var rain = Loop("rain.loop", volume: .4);
        Step(RainStopped, Volume(rain, 0, seconds: 3));
    }
}

abstract class BalloonView : RoomPart
{
    /// <summary>A tap sends the balloon up. It is gone until the player comes back to the fair.</summary>
    protected void LetFly(ClickButton balloon, Anim rises)
    {
        balloon.clickSnd = "balloon.flies";
        On(balloon, Hide(balloon), Meanwhile(Play(rises)));
        Unsaved(balloon, rises);
    }
}

sealed class Birsk_14_0 : BalloonView       // the dog in front of his kennel, with half a fish in his bowl
{
    ClickButton GetMc0, balloon; SceneObject mc0; GetStarsButtonV2 star; Anim aniDoor, aniBalloon;

    protected override void Init()
    {
        Pick(0, GetMc0, mc0, Fish);
        LetFly(balloon, aniBalloon);
        Solved(19, Goto[0], Sound("door.open"), Play(aniDoor, Enable(star)));
    }
}

sealed class Birsk_14_0_0 : RoomPart        // the kennel's door, with the star behind it: four kites on a string
{
    ClickButton[] wheels;

    protected override void Init() => Win(Wheels(wheels, kites, clue: "Birsk_14_GameInfo0", sound: "wood.tap"));
}

sealed class Birsk_14_1 : RoomPart          // the rain barrel, whose lily leaves drift apart and soon come back
{
    const double ApartSeconds = 1.5;

    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim aniPads;

    protected override void Init()
    {
        Start(Disable(GetMc0));
        On(OpenBtn0, Disable(OpenBtn0), Enable(GetMc0), Sound("water.stirs"), Play(aniPads,
            Meanwhile(After(ApartSeconds, Rewind(aniPads, Disable(GetMc0), Enable(OpenBtn0))))));
        Pick(0, GetMc0, mc0, OtherHalf);
    }
}

sealed class Birsk_14_2 : RoomPart          // the gutter of the tea stall, without its fish
{
    ClickButton OpenBtn0, GetMc0; SceneObject bowl; Anim an0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Fish, Sound("piece.put", .5), Sound("cups.fill", 1), Play(an0, Enable(GetMc0))).Else(Sound("glass.tap"), Replay(aniLack));
        Pick(1, GetMc0, bowl, Bowl);
    }
}

sealed class Birsk_14_3 : BalloonView       // a lotus under a roof of its own leaves, with a ray of the sun leaning on its tub
{
    ClickButton OpenBtn0, GetMc0, GetMc1, balloon; SceneObject mc0, mc1; Anim an0, aniNod, aniBalloon;

    protected override void Init()
    {
        Use(0, OpenBtn0, Bowl, Sound("water.pour", .3), Sound("lotus.unfolds", 1.4), Play(an0, Enable(GetMc0))).Else(Sound("leaves"), Replay(aniNod));
        Pick(1, GetMc0, mc0, Cabin);
        Pick(2, GetMc1, mc1, Ray);
        LetFly(balloon, aniBalloon);
    }
}

sealed class Birsk_14_4 : RoomPart          // the paper sun
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim an0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Ray, Clue("Birsk_14_GameInfo0"), Sound("piece.put", .5), Sound("sun.wakes", 1), Do<Birsk_14>(RainStopped), Play(an0, Enable(GetMc0)))
            .Else(Sound("wood.tap"), Replay(aniLack));
        Pick(1, GetMc0, mc0, OtherCabin);
    }
}

sealed class Birsk_14_5 : RoomPart          // the big wheel, and the hut where a raccoon sells the tickets
{
    ClickButton openBtn0, getMc0; SceneObject gaps, cabins1, cabins5, board, full, ticket; Anim won, aniHatch, aniLack;
    FerrisWheelGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, Cabin, Hide(gaps), Show(cabins1, cabins5), Sound("piece.put", 0, .2), Ready(game)).Else(Sound("wood.creak"), Replay(aniLack));
        Host(1, game, Hide(board), Show(full), Sound("wheel.plays"), Play(won, Sound("wood.slide"), Play(aniHatch, Enable(getMc0))));
        Pick(2, getMc0, ticket, Ticket, Sound("wood.slide", .3), Rewind(aniHatch));
    }
}

sealed class Birsk_14_6 : RoomPart          // the cabin that waits for the player
{
    ClickButton OpenBtn0; NextButton Next0; Anim an0, aniRattle;

    protected override void Init() =>
        Use(0, OpenBtn0, Ticket, Sound("paper.put", .4), Sound("door.open", 1.2), Sound("wheel.plays", 2), Play(an0, Show(Next0)))
            .Else(Sound("door.stuck"), Replay(aniRattle));
}
