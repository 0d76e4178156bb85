// Level 3: two of the twelve singing cats are asleep, and their conductor beats time with the tail of the cat on the street door.
// A fish buys the tail back, and when the choir sits in the right order, the player gets the key.

using static Birsk_3;

sealed class Birsk_3 : RoomPart             // the foyer: a curtain in front of the hall, a carved cat on the street door
{
    public const int Fish = 0, Tail = 1, Singers = 2, Key = 4;
    public static readonly ItemPiece OtherSinger = new(Singers, 2);

    static readonly ToolItem[] Items = Table(Row(Fish), Row(Tail), Row(Singers, pieces: 2), Row(Singers, pieces: 2), Row(Key));

    public static readonly int[] curtainSigns = [5, 1, 2, 6];                           // the signs on the strips with 1 to 4 stripes: mouse, bell, ball, jug
    public static readonly int[] curtainHems = [3, 1, 4, 2];                            // the number of stripes on each strip in the gate, from left to right
    public static readonly int[] choirKinds = [2, 1, 0, 3, 0, 3, 1, 2, 3, 0, 2, 1];     // the cat on each cushion: 0 striped, 1 spotted, 2 black, 3 long-haired
    public static readonly int[] choirStart = [5, 8, 0, 11, 7, 6, 10, 4, 9, 1, 2, 3];   // the cushion of each cat at first; 0 and 5 are asleep elsewhere

    ClickButton getMc0, openBtn1, openBtn2, street, portrait; SceneObject fish; Anim an1, an2, an4, lightAn; NextButton next;

    protected override void Init()
    {
        Shown(Clue("Birsk_3_GameInfo0"), Clue("Birsk_3_GameInfo1"), If(() => !Did(5) && Has(Key), Do(5)));
        Pick(1, getMc0, fish, Fish, Show(openBtn1));
        Step(2);
        GotoRoom[30].clickSnd = "cloth";
        On(GotoRoom[30], Do(2));
        Use(3, openBtn1, Tail, Sound("piece.put"), Sound("wood.creak", .5), Play(an1, Show(openBtn2))).Else(Refuse(), Sound("door.stuck"), Replay(an4));
        Use(4, openBtn2, Key, Sound("lock.open"), Sound("door.big", .6), Sound("mouse", 1.8, 2.3, 2.7), Meanwhile(Play(an2, Show(next))))
            .Else(Refuse(), Sound("door.stuck"), Replay(an4));
        Step(5, Sound("shine", .4), Meanwhile(Play(lightAn)));
        Unsaved(lightAn);       // the lamps light up once, when the player brings the key
        Answers(street, an4, "door.stuck");
        On(portrait, Read("Birsk_3_GameInfo0"));
    }
}

sealed class Birsk_3_0 : _Template_EmptyRoom { GetStarsButtonV2 getMc0; }      // the ticket counter: four tin cats, each with a trick

sealed class Birsk_3_Room30 : RoomPart      // the hall: the choir, its conductor, a trunk under a cloth
{
    ClickButton openBtn0, openBtn1, openBtn2, openBtn3, getMc0, getMc1; SceneObject tail, singer; SceneObject[] chief; Anim an0, an1, an2, an4;

    protected override void Init()
    {
        var givesIn = If(() => Did(1, 2), Only(chief, 2), Hide(openBtn2), Show(tail, getMc0));

        GotoRoom[3].clickSnd = "sleighbell";
        Press(0, openBtn0, Sound("cloth"), Play(an0, Enable(Goto[0])));
        Press(1, openBtn1, Sound("box.open"), Play(an1), givesIn);
        Use(2, openBtn3, Fish, Sound("cat.sweet"), Only(chief, 1), Play(an2), givesIn).Else(Refuse(), Sound("cat.angry"), Replay(an4));
        Pick(3, getMc0, tail, Tail);
        Pick(6, getMc1, singer, OtherSinger);
        Answers(openBtn2, an4, "cat.angry");
        Start(Only(chief, 0));
    }
}

sealed class Birsk_3_Room30_0 : RoomPart    // the costume trunk, where a cat sleeps in a hat
{
    ClickButton getMc0; SceneObject singer; Anim an0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("box.open"), Play(an0, Enable(getMc0)));
        Pick(1, getMc0, singer, Singers);
    }
}

sealed class Birsk_3_Room30_0_0 : RoomPart  // the trunk's lock: four strips of cloth
{
    ClickButton[] btnArr;

    protected override void Init() => Win(Wheels(btnArr, curtainSigns, clue: "Birsk_3_GameInfo1", sound: "cloth").MayBeGuessed().Quiet());
}

sealed class Birsk_3_Room30_1 : RoomPart    // the choir
{
    ClickButton openBtn0, openBtn1; ClickButton[] itemArr; SceneObject singers; Anim an0, aniPut, aniLack, aniChorus;

    protected override void Init()
    {
        Use(0, openBtn0, Singers, Sound("cat.sweet", 0, .4), Show(itemArr[0], itemArr[5]), Play(aniPut)).Else(Refuse(), Sound("cloth"), Replay(aniLack));
        var choir = Swap(itemArr, choirStart, [.. choirKinds.Select((_, cushion) => cushion)], clue: "Birsk_3_GameInfo0", sound: "cat", seconds: 1)
            .Kinds(choirKinds).Dealt(0, 5).MayBeGuessed().Quiet();
        Win(1, choir, Hide(itemArr), Show(singers), Sound("choir.sings"), Replay(aniChorus), Play(an0, Show(openBtn1)));
        Pick(2, openBtn1, Key);
    }
}
