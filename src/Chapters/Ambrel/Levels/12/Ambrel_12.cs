// Level 12: the way out of the party leads through the cake.
// The player presses down its candles, and floor after floor opens, until two sweets complete the sugar gate.

using static Ambrel_12;

sealed class Ambrel_12 : RoomPart           // a palace of sugar, with the cake in the middle
{
    public const int Shovel = 0, WindingKey = 1, MoonSweet = 2, StarSweet = 3, Candles = 4;
    public static readonly ItemPiece OtherCandle = new(Candles, 2);

    static readonly ToolItem[] Items = Table(Row(Shovel), Row(WindingKey), Row(MoonSweet), Row(StarSweet), Row(Candles, pieces: 2), Row(Candles, pieces: 2));

    public static readonly int[] papers = [4, 2, 5, 1];         // the wrapping paper that duck, bear, cat and frog used for their presents
    public static readonly int[] giverAt = [3, 0, 2, 1];        // the order of their presents on the table

    Anim an0, an1, an2, an3; NextButton next;

    protected override void Init()
    {
        Solved(5, Goto[8], Sound("sarn_jiguanzhuanduan"), Play(an0, Show(Goto[3])));
        Solved(6, Goto[3], Sound("sarn_shimoca2"), Play(an1, Show(Goto[3], Goto[7])));
        Solved(8, Goto[7], Sound("whoosh", .4), Sound("cheer", 2), Play(an2, Show(Goto[4])));
        Solved(10, Goto[9], Sound("sarn_shimoca1"), Sound("cheer", 1.8), Meanwhile(Play(an3, Show(next))));
    }
}

sealed class Ambrel_12_0 : RoomPart         // a side table: the napkin unfolds when the player takes the shovel
{
    ClickButton getMc0, getMc1; SceneObject mc0, mc1; Anim aniNapkin;

    protected override void Init()
    {
        Pick(0, getMc0, mc0, Shovel,
            Clue("Ambrel_12_GameInfo0"), If(() => CheckGameInfo("Ambrel_12_GameInfo1"), Clue("Ambrel_12_GameInfo2")),
            Sound("cloth", .1), Meanwhile(Play(aniNapkin)));
        Pick(1, getMc1, mc1, WindingKey);
    }
}

sealed class Ambrel_12_1 : RoomPart         // the presents, with their givers on the tags
{
    ClickButton getMc0; SceneObject mc0; Anim aniTags;

    protected override void Init()
    {
        Unveil(1, aniTags, "paper.put");
        Shown(Clue("Ambrel_12_GameInfo1"), If(() => CheckGameInfo("Ambrel_12_GameInfo0"), Clue("Ambrel_12_GameInfo2")));
        Pick(0, getMc0, mc0, Candles);
    }
}

sealed class Ambrel_12_2 : RoomPart         // a tin kangaroo, run down
{
    ClickButton openBtn0; SceneObject mc0; Anim anim0, aniHole;

    protected override void Init() =>
        Use(0, openBtn0, WindingKey, Sound("clockwork", .4), Sound("spring", 1.4, 2.1), Play(anim0, Take(OtherCandle, mc0), Hide(mc0)))
            .Else(Sound("iron.knock"), Replay(aniHole));
}

sealed class Ambrel_12_3 : RoomPart         // the second floor: a sugar rose
{
    ClickButton openBtn0; Anim an0;

    protected override void Init() => Press(0, openBtn0, Sound("sarn_jiguanzhuanduan"), Play(an0, After(.6)));
}

sealed class Ambrel_12_4 : RoomPart         // the gap behind the slice of cake
{
    ClickButton getMc0; SceneObject mc0;

    protected override void Init() => Pick(0, getMc0, mc0, StarSweet);
}

sealed class Ambrel_12_5 : _Template_EmptyRoom;     // the guests behind their window, with empty plates

sealed class Ambrel_12_6 : RoomPart         // the sweets tin
{
    ClickButton getMc0; SceneObject mc0; Anim an0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_openBoxSnd"), Play(an0, Enable(getMc0)));
        Pick(1, getMc0, mc0, MoonSweet);
    }
}

sealed class Ambrel_12_6_0 : RoomPart       // the tin's drums, under the napkin without its guests
{
    ClickButton[] wheel; SceneObject[][] shows;

    protected override void Init() => Win(Wheels(wheel, papers, clue: "Ambrel_12_GameInfo2", sound: "lock.wheel").Quiet());
}

sealed class Ambrel_12_7 : RoomPart         // the third floor: a slice of cake with a slit
{
    ClickButton openBtn0; Anim an0, aniSlit;

    protected override void Init() =>
        Use(0, openBtn0, Shovel, Sound("piece.put", .7), Sound("wood.slide", 1.3), Play(an0)).Else(Refuse(), Sound("wood.tap"), Replay(aniSlit));
}

sealed class Ambrel_12_8 : RoomPart         // the candles on top of the cake
{
    ClickButton openBtn0; ClickButton[] jianArr; Anim aniCups; AllinJianGame game;

    protected override void Init()
    {
        game = new(this) { MovesBeforeReady = true, Asks = Asks.Once };
        Use(0, openBtn0, Candles, Sound("piece.put", 0, .2), Show(jianArr[2], jianArr[3]), Ready(game)).Else(Sound("wood.tap"), Replay(aniCups));
        Host(1, game);
    }
}

sealed class Ambrel_12_9 : RoomPart         // the sugar gate
{
    ClickButton helpBtn, helpImg, openBtn0; ClickButton[] itemArr; ColCirToMathGame game;

    protected override void Init()
    {
        game = new(this) { MovesBeforeReady = true, Asks = Asks.Once };
        RuleCard(helpBtn, helpImg);
        Use(0, openBtn0, MoonSweet, Sound("piece.put"), Show(itemArr[1]), Set(() => openBtn0.Position = itemArr[0].Position), If(() => Did(1), Do(2)));
        Use(1, openBtn0, StarSweet, Sound("piece.put"), Show(itemArr[0]), If(() => Did(0), Do(2)));
        Step(2, Hide(openBtn0), Ready(game));
        Host(3, game);
    }
}
