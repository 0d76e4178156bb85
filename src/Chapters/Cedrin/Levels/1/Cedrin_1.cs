// Level 01: the first page of all tales is blank; glow potion brings out its signs, and they lead to the key of the book.

using static Cedrin_1;

sealed class Cedrin_1 : RoomPart            // the storyteller's tower: the book stands in its middle
{
    public const int Badge = 0, SmallKey = 2, Flask = 3, Flower = 4, Ring = 5, BookKey = 6, Potion = 7;
    public static readonly ItemPiece OtherHalf = new(Badge, 2);

    static readonly ToolItem[] Items = Table(
        Row(Badge, pieces: 2), Row(Badge, pieces: 2), Row(SmallKey), Row(Flask, window: "tool_0"), Row(Flower), Row(Ring), Row(BookKey), Row(Potion));

    static readonly int[] roofs = [0, 1, 2];                // above the windows of the painted chest: round, pointed, flat
    static readonly int[] wagons = [2, 0, 1];               // the order of the roofs on the train

    Anim an0; NextButton next; SceneObject person0, person1;

    public Cedrin_1() => Guide = new(this);
    public Guide Guide { get; }

    protected override void Init()
    {
        MusicRests();                       // so that the player hears the toy train
        Loop("sarn_1huoche", .5);
        Solved(8, Goto[5], Sound("taleopens"), Meanwhile(Play(an0, Show(next))));
        (person0.Visible, person1.Visible) = (Guide.Stands, !Guide.Stands);
        Unsaved(person0, person1);
        Shown(Lead(Guide.Begin));
    }

    /// <summary>Called when the storyteller has finished explaining.</summary>
    public void SitDown() => (person0.Visible, person1.Visible) = (false, true);
}

sealed class Cedrin_1_0 : RoomPart          // the storyteller's armchair, with half a badge
{
    ClickButton getMc0;

    protected override void Init() => Pick(0, getMc0, Badge);
}

sealed class Cedrin_1_1 : RoomPart          // the storyteller's desk: the other half, a small key, the blank page, the lamp
{
    static readonly int[] places = [0, 3, 1, 2];            // the place of each sign on the page, from the left

    ClickButton getMc0, getMc1, openBtn0, openBtn1; GetStarsButtonV2 getMc2; Anim an0, an2; SceneObject shine;

    protected override void Init()
    {
        Pick(0, getMc0, OtherHalf);
        Pick(1, getMc1, SmallKey);
        Use(2, openBtn0, Potion, Clue("Cedrin_1_GameInfo3"), Sound("water.pour", .5), Sound("spell.long", 1.3), Play(an0)).Else(Refuse(), Sound("paper.put"));

        // A star sleeps in the lampshade. When the player switches the lamp on, the star wakes and tumbles out.
        Step(3, Sound("sarn_1diaoxingxing", .3), Play(an2), Enable(getMc2));
        openBtn1.clickSnd = "none";
        On(openBtn1, If(() => shine.Visible, Sound("sarn_1guandeng")).Else(Sound("sarn_1taideng")), Toggle(shine), If(() => !Did(3) && !StarIsTaken(), Do(3)));
        Unsaved(shine);
    }
}

sealed class Cedrin_1_2 : RoomPart          // the toy train: a hero stands up in each wagon
{
    Anim an0;

    protected override void Init()
    {
        Shown(Clue("Cedrin_1_GameInfo0"), If(() => CheckGameInfo("Cedrin_1_GameInfo1"), Clue("Cedrin_1_GameInfo2")));
        Grown(Sound("whistle"), Meanwhile(Play(an0)));
        Hidden(Set(() => an0.Pose(0)));
        Unsaved(an0);
    }
}

sealed class Cedrin_1_3 : RoomPart          // the heroes' chest
{
    ClickButton getMc0; Anim an0; SceneObject flask;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_openBoxSnd"), Play(an0, Show(getMc0)));
        Pick(1, getMc0, flask, Flask);
    }
}

sealed class Cedrin_1_3_0 : RoomPart        // the three wheels of the chest
{
    static readonly int[] heroes = [1, 2, 4];               // princess, red hood, dragon

    ClickButton[] btnArr; SceneObject[] strips;

    protected override void Init() =>
        Win(0, DigitWheels(btnArr, strips, height: 210, heroes, clue: "Cedrin_1_GameInfo2", sound: "sarn_chilun0", digits: 6).Quiet());
}

sealed class Cedrin_1_4 : RoomPart          // the castle: a ring for its gate behind the windows, a picture and the key of the book inside the gate
{
    ClickButton openBtn0, openBtn1, getMc1; Anim an0, an1, an2, an3; SceneObject res0, res1, res2;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_chouti"), Play(an0, Take(Flower, res0), Hide(res0)));
        Solved(1, Goto[3], Sound("chain"), Sound("stone.slide", .5), Play(an1, Show(openBtn0)));
        Pick(2, openBtn0, res1, Ring);
        Use(3, openBtn1, Ring, Sound("key.turn", .4), Sound("door.big", .8), Play(an2, Show(Goto[1], Goto[2]))).Else(Refuse(), Sound("door.stuck"));
        Solved(4, Goto[2], Sound("sarn_29kaixiang"), Play(an3, Show(getMc1)));
        Pick(5, getMc1, res2, BookKey);
    }
}

sealed class Cedrin_1_4_0 : RoomPart        // the drawer with a keyhole
{
    ClickButton openBtn0; Anim an0;

    protected override void Init() => Use(0, openBtn0, SmallKey, Sound("key.turn", .7), Play(an0)).Else(Refuse(), Sound("wood.tap"));
}

sealed class Cedrin_1_4_1 : RoomPart        // the picture inside the gate
{
    protected override void Init() =>
        Shown(Clue("Cedrin_1_GameInfo1"), If(() => CheckGameInfo("Cedrin_1_GameInfo0"), Clue("Cedrin_1_GameInfo2")));
}

sealed class Cedrin_1_4_2 : RoomPart        // the drawer with picture buttons
{
    static readonly int[] signs = [2, 5, 0, 3];             // feather, shell, apple, mushroom

    ClickButton[] btnArr; SceneObject[] rendArr, shines; Anim an0;

    protected override void Init() =>
        Win(Keys(btnArr, rendArr, signs, clue: "Cedrin_1_GameInfo3", sound: "elelocks").Lights(shines), Sound("sarn_29anniu"), Play(an0));
}

sealed class Cedrin_1_4_3 : RoomPart        // the castle wall with ten windows, two of them shuttered
{
    ClickButton openBtn0; Anim an0; Lev1Game game;

    /// <summary>The number of garland ends that meet another end.</summary>
    public int Joined => game.Joined;

    protected override void Init()
    {
        game = new(this) { MovesBeforeReady = true };
        Use(0, openBtn0, Badge, Sound("lock.click", .6), Sound("wood.creak", 1), Play(an0, Ready(game)));
        Host(game, After(2));               // time to look at the whole garland
        Unsaved(game.tiles);
    }
}

sealed class Cedrin_1_5 : RoomPart          // the clasp of the book
{
    ClickButton openBtn0; Anim an0;

    protected override void Init() => Use(0, openBtn0, BookKey, Sound("key.turn", .7), Sound("lock.open", 1.3), Play(an0)).Else(Refuse(), Sound("lock.click"));
}

sealed class Cedrin_1_tool_0 : RoomPart     // water and a glow flower: glow potion
{
    ClickButton openBtn0; SceneObject tranItem; Anim an0;

    protected override void Init() => Combine(openBtn0, an0, tranItem, Flask, with: Flower, into: Potion).Else(Refuse(), Sound("glass.tap"));
}
