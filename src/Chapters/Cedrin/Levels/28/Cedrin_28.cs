// Level 28: the echo answers wrong because the great horn has lost its stops. One is behind a cheese, the other in a toy barn.
// The tuned horn sends five voices, and these open the drawer with the key.

using static Cedrin_28;

sealed class Cedrin_28 : RoomPart           // a herdsman's hut, with a horn that points at the mountain opposite
{
    public const int Horn = 0, Key = 1, Barn = 2, Forks = 3, Picture = 4, Candle = 5, Stops = 6, Songbook = 7;
    public static readonly ItemPiece OtherStop = new(Stops, 2), SecondFork = new(Forks, 2), ThirdFork = new(Forks, 3);

    static readonly ToolItem[] Items = Table(
        Row(Horn), Row(Key), Row(Barn, window: "tool_0"), Row(Forks, pieces: 3), Row(Picture), Row(Candle), Row(Stops, pieces: 2), Row(Stops, pieces: 2),
        Row(Songbook, info: "item7Show"), Row(Forks, pieces: 3), Row(Forks, pieces: 3));

    public static readonly int[] voices = [6, 2, 7, 0, 4];                 // their numbers among the nine animals in the songbook
    public static readonly int[] goatsAtFirst = [0, 1, 0, 1, 0, 1, 1, 0];  // 1 a face, 0 a tail. Turning goat after goat, row by row, must not open the barn
    public static readonly int[] goatsInPicture = [0, 0, 1, 0, 1, 0, 1, 1];
    public static readonly int[] herHeight = [2, 3, 1], herCloseness = [1, 4, 3];   // the waves of the echo in each round

    ClickButton echo; Anim aniGate, aniSmoke; NextButton nextTo;

    protected override void Init()
    {
        Loop("wind.loop", volume: .45);
        Solved(10, Goto[7], Sound("pvr_kaimen"), Sound("echo.calls", 1), Play(aniGate, Show(nextTo)));
        Answers(echo, aniSmoke, "echo.calls");          // once the horn is tuned, the echo answers right
    }
}

sealed class Cedrin_28_0 : RoomPart         // the shelf: a curled horn, a songbook
{
    ClickButton GetMc0, GetMc1; SceneObject Mc0, Mc1;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Horn);
        Pick(1, GetMc1, Mc1, Songbook, Clue("Cedrin_28_GameInfo2"), If(() => CheckGameInfo("Cedrin_28_GameInfo3"), Clue("Cedrin_28_GameInfo0")));
    }
}

sealed class Cedrin_28_1 : RoomPart         // the trunk: a candle under one cloth, the star under the other
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0, GetMc1; SceneObject mc0, mc1; GetStarsButtonV2 star; Anim anim0, anim1, anim2;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("box.open"), Play(anim0, Enable(OpenBtn0, OpenBtn1, GetMc1)));
        Press(1, OpenBtn0, Sound("cloth"), Play(anim1, Enable(GetMc0)));
        Pick(2, GetMc0, mc0, Candle);
        Press(3, OpenBtn1, Sound("cloth"), Play(anim2, If(() => !StarIsTaken(), Enable(star))));
        Pick(4, GetMc1, mc1, Picture);
    }
}

sealed class Cedrin_28_1_0 : RoomPart       // the trunk's lock, with a hollow in the shape of a ram's horn
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init() => Use(0, OpenBtn0, Horn, Sound("metal.drop"), Play(anim0));
}

sealed class Cedrin_28_2 : RoomPart         // the bread bin, with two cheese forks
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0, mc1; Anim anim0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("box.open"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, SecondFork, Take(ThirdFork, mc1), Hide(mc1));
    }
}

sealed class Cedrin_28_3 : RoomPart         // a lantern behind an empty frame: its light shows what is hidden in the picture
{
    ClickButton GetMc0, openBtn0, openBtn1; SceneObject Mc0, poster; Anim anim1, tipPoster, aniSpike, aniFrame;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Forks);
        Use(1, openBtn0, Candle, Sound("match"), Play(anim1, If(() => Did(1, 2), Do(3)))).Else(Sound("metal.drop"), Replay(aniSpike));
        Use(2, openBtn1, Picture, Sound("paper.put"), Show(poster), If(() => Did(1, 2), Do(3)))
            .Else(Sound("wood.tap"), If(() => InHand(Candle), Replay(aniSpike)).Else(Replay(aniFrame)));
        Step(3, Clue("Cedrin_28_GameInfo4"), Sound("shine"), Play(tipPoster));
    }
}

sealed class Cedrin_28_4 : RoomPart         // a cheese as large as a cartwheel
{
    ClickButton openBtn0, getMc0; SceneObject mc0, forksIn; Anim anim0; Cedrin_28_DarksGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, Forks, Sound("metal.drop"), Show(forksIn), Ready(game));
        Host(1, game, Sound("moveChouTi"), Play(anim0, Enable(getMc0)));
        Pick(2, getMc0, mc0, Stops);
    }
}

sealed class Cedrin_28_5 : RoomPart         // the chest of drawers, with a toy barn on top
{
    ClickButton GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("moveChouTi"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Key);
        Pick(2, GetMc1, mc1, Barn);
    }
}

sealed class Cedrin_28_5_0 : RoomPart       // the lock of the drawer: five wheels under five ribbons
{
    ClickButton[] clickPassword;

    protected override void Init() => Win(0, Wheels(clickPassword, voices, clue: "Cedrin_28_GameInfo0", sound: "click").OnlyFanfare(), UseUp(Songbook));
}

sealed class Cedrin_28_6 : RoomPart         // the horn: the player's call, and the answer of the echo
{
    ClickButton openBtn0; Anim anim0, anim1, aniLimp; Room28MoveWave game;

    protected override void Init()
    {
        game = new(this, herHeight, herCloseness, round => Run([Save(20, round)]));
        Step(20, round => game.Resume(round));
        Use(0, openBtn0, Stops, Sound("wood.drop"), Play(anim0, Ready(game))).Else(Sound("echo.wrong"), Replay(aniLimp));
        Host(1, game,
            Clue("Cedrin_28_GameInfo3"), If(() => CheckGameInfo("Cedrin_28_GameInfo2"), Clue("Cedrin_28_GameInfo0")), Sound("echo.calls"), Play(anim1));
    }
}

sealed class Cedrin_28_7 : RoomPart         // the lock of the gate
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init() => Use(0, OpenBtn0, Key, Sound("lock.open"), Play(anim0));
}

sealed class Cedrin_28_tool_0 : RoomPart    // the toy barn, with eight goats and a loft
{
    ClickButton getMc0; SceneObject mc0; Anim anim0; Cedrin_28_ClickToLinkGame game;

    protected override void Init()
    {
        game = new(this, goatsAtFirst, goatsInPicture) { WaitsFor = "Cedrin_28_GameInfo4", Asks = Asks.Never };
        Host(1, game, Sound("pvr_banzituoluo"), Play(anim0, Enable(getMc0)));
        Pick(2, getMc0, mc0, OtherStop, UseUp(Barn), Close());
    }
}
