// Level 35: the three wooden people of a weather house have no weather. The player brings her sun, his wind and his rain cloud.
// They come out together, and the house swings out of the gateway.

using static Dovra_35;
using static Dovra_35_3;

sealed class Dovra_35 : RoomPart            // the park gate in the rain
{
    public const int Crank = 0, Sun = 1, Pinwheel = 2, Snowflake = 3, WoodenCloud = 6, Tube = 7, RainCloud = 10, Net = 11;
    public static readonly ItemPiece OtherHalf = new(Snowflake, 2), Burner = new(Tube, 2);

    static readonly ToolItem[] Items = Table(
        Row(Crank), Row(Sun), Row(Pinwheel), Row(Snowflake, pieces: 2), Row(Snowflake, pieces: 2),
        Row(5, given: 0), Row(WoodenCloud, uses: 2, info: "item6Show"),
        Row(Tube, pieces: 2), Row(Tube, pieces: 2), Row(9, given: 0), Row(RainCloud), Row(Net));

    Anim kaimen; NextButton next;

    protected override void Init()
    {
        MusicRests();                       // the player hears only the rain
        Loop("wisk_35_liushui", volume: .6);
        var alarm = Loop("wisk_35_jingbao", volume: 0);
        Solved(9, Goto[3],
            Volume(alarm, .25), Sound("musicbox", .8), Sound("appear", 2), Sound("house.turn", 3.6), Play(kaimen, Show(next), Volume(alarm, .08, seconds: 1)));
    }
}

sealed class Dovra_35_0 : RoomPart          // the white box: a photo behind one pane, sun and crank behind the frozen one
{
    ClickButton OpenBtn0, OpenBtn1, photo, GetMc0, GetMc1; SceneObject Mc0, Mc1, Mc1_0; Anim aniFits, anim0;

    protected override void Init()
    {
        Shown(Clue("Dovra_35_GameInfo0"));
        Pick(0, GetMc0, Mc0, Net);
        Use(1, OpenBtn0, Snowflake, Sound("wisk_35_daoju"), Sound("lock.click", .9), Play(aniFits, Enable(Goto[0])));
        Pick(2, GetMc1, Mc1, Crank, Hide(Mc1_0));
        On(GetMc1, Take(Sun, Mc1_0), Do<Dovra_35_3>(SunFound));
        On(photo, Read("Dovra_35_GameInfo0"));
        On(OpenBtn1, Read("Dovra_35_GameInfo5"));
        Solved(3, Goto[0], Sound("glass.slide", .3), Play(anim0, Enable(GetMc1)));
    }
}

sealed class Dovra_35_0_0 : RoomPart        // the frosted pane of the box: fifteen drops, connected by thin ice
{
    static readonly int[] iceFrom = [0, 1, 2, 3, 5, 6, 7, 8, 10, 11, 12, 13, 0, 2, 4, 6, 8, 5, 9];
    static readonly int[] iceTo = [1, 2, 3, 4, 6, 7, 8, 9, 11, 12, 13, 14, 5, 7, 9, 11, 13, 10, 14];
    static readonly int[] passWinVal = [2, 5, 7, 9, 11, 13];        // the drops with a star
    static readonly int[] passWinPaly = [5, 6, 11, 7, 2, 8, 13, 9];

    ChemicalMolecularGames games;

    protected override void Init()
    {
        games = new(this, iceFrom, iceTo, passWinVal, passWinPaly);
        Host(games);
    }
}

sealed class Dovra_35_1 : RoomPart          // the rain barrel, with something shiny at the bottom
{
    ClickButton OpenBtn0, OpenBtn1; SceneObject Mc0; Anim anim0, anim1;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("wood.slide"), Sound("water.drop", 1), Play(anim0, Enable(OpenBtn1)));
        Use(1, OpenBtn1, Net, Sound("water.splash", .5), Sound("water.splash", 1.3), Play(anim1, Take(Snowflake, Mc0), Hide(Mc0)));
    }
}

sealed class Dovra_35_2 : RoomPart          // the bench with the umbrella maker's chest; the star is stuck under the seat
{
    ClickButton GetMc0; SceneObject daoju, shiguan; Anim anim0; GetStarsButtonV2 star;

    protected override void Init()
    {
        Pick(0, GetMc0, daoju, OtherHalf, Hide(shiguan));
        On(GetMc0, Take(Tube, shiguan));
        Solved(1, Goto[0], Sound("box.open"), Play(anim0, Enable(GetMc0)));
    }
}

sealed class Dovra_35_2_0 : RoomPart        // six small umbrellas on the lid of the chest
{
    static readonly int[] tarBtnIndex = [1, 0, 0, 1, 0, 1];         // 1 is open

    ClickButton[] baseButtons;

    protected override void Init() => Win(Wheels(baseButtons, tarBtnIndex, clue: "Dovra_35_GameInfo0", sound: "wisk_35_kaiguan").Quiet());
}

sealed class Dovra_35_3 : RoomPart          // the three doors of the weather house: who needs what?
{
    public const int SunFound = 3, PinwheelFound = 4, RainCloudMade = 5;

    ClickButton[] baseButtons, doors; ClickButton OpenBtn0, OpenBtn1, OpenBtn2, notYet; Anim[][] anims; Anim aniNo;
    Effect[][] turns;

    protected override void Init()
    {
        turns = [.. anims[1].Select((door, i) => new[] { Sound("wisk_35_redButton"), Sound("wood.creak", .15), Replay(anims[0][i]), Toggle(door) })];
        foreach (var (door, button) in baseButtons.Index()) On(button, turns[door]);
        // People who have their weather stay inside until all three have it.
        foreach (var (i, door) in doors.Index()) On(door, If(() => Did(i), Sound("door.knock")).Else(turns[i]));

        Use(0, OpenBtn0, Sun,
            Finish(0), Disable(baseButtons[0]), If(() => Did(0, 1), Hide(notYet)), Sound("laugh.woman", .8), Sound("door.close", 2),
            Play(anims[2][0], Rewind(anims[1][0])));
        Use(1, OpenBtn1, Pinwheel,
            Finish(1), Disable(baseButtons[1]), If(() => Did(0, 1), Hide(notYet)), Sound("laugh.child", .8), Sound("door.close", 2),
            Play(anims[2][1], Rewind(anims[1][1])));
        // The rain man comes last.
        On(notYet, CantDo(), Sound("wisk_allErr"), Replay(aniNo));

        Step(SunFound, Finish(0, actions: 1));
        Step(PinwheelFound, Finish(1, actions: 1));
        Step(RainCloudMade, Finish(2, actions: 1));
        Use(2, OpenBtn2, RainCloud,
            Finish(2), Disable(baseButtons[2]), Sound("thunder", .6), Sound("laugh.man", 1.3), Sound("musicbox", 2.2), Play(anims[2][2]), Done());
    }

    /// <summary>For hints: opens the door if necessary, and points at the empty hand.</summary>
    [HintMethod]
    void DoHit(int door)
    {
        if (anims[1][door].Time == 0) Run(turns[door]);
        PointAt(new[] { OpenBtn0, OpenBtn1, OpenBtn2 }[door], new[] { Sun, Pinwheel, RainCloud }[door]);
    }
}

sealed class Dovra_35_4 : RoomPart          // the weather map behind its blind
{
    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject Mc0, Mc1, Mc1_0; Anim anim0, anim1;

    protected override void Init()
    {
        Use(0, OpenBtn0, Crank, Sound("gears", .3), Sound("curtain", .9), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, Mc0, WoodenCloud, Clue("Dovra_35_GameInfo1"));
        Pick(2, GetMc1, Mc1, Pinwheel, Hide(Mc1_0));
        On(GetMc1, Take(Burner, Mc1_0), Do<Dovra_35_3>(PinwheelFound));
        Solved(3, Goto[0], UseUp(WoodenCloud), Sound("glass.slide"), Play(anim1, Enable(GetMc1)));
    }
}

sealed class Dovra_35_4_0 : RoomPart        // twelve flower beds; the cloud must find the route that waters them all
{
    static readonly int[] mapFrom = [0, 4, 4, 5, 1, 2, 3, 7, 11, 10, 10], mapTo = [4, 8, 5, 1, 2, 3, 7, 11, 10, 9, 6];
    static readonly int[] tarMoveIndex = [4, 8, 4, 5, 1, 2, 3, 7, 11, 10, 9, 10, 6];

    ClickButton OpenBtn0; SceneObject daoju, hollow; CloudWalk game;

    protected override void Init()
    {
        game = new(this, mapFrom, mapTo, tarMoveIndex);
        Use(0, OpenBtn0, WoodenCloud, Sound("piece.put"), Show(daoju), Hide(hollow), Ready(game));
        Host(1, game);            // the beds stay in bloom
    }
}

sealed class Dovra_35_5 : RoomPart          // the cloud maker's table
{
    static readonly int[] tarValues = [3, 1, 4, 2, 2];              // the number of drops from each bottle

    ClickButton OpenBtn0, OpenBtn1, card; SceneObject daoju, hollow, Mc0; Anim aniPeep, aniRecipe, aniCloud; TestTubeGame testTubeGame;

    protected override void Init()
    {
        testTubeGame = new(this, tarValues, isRecipeRead: () => Did(3));
        Use(0, OpenBtn0, Tube, Sound("glass.tap", .2), Show(daoju), Hide(hollow), Show(OpenBtn1), Play(aniPeep), Ready(testTubeGame));
        Step(3);
        var recipe = OneAtATime([aniRecipe], up => card.Visible = up >= 0, isNear: true);
        On(OpenBtn1, Do(3), Sound("paper.put"), recipe.Bring(0));
        On(card, Sound("paper.put"), recipe.PutBack());
        Host(1, testTubeGame, Hide(OpenBtn1), recipe.PutBack(), Sound("steam"), Sound("appear", 1.2), Play(aniCloud, Take(RainCloud, Mc0), Do(2)));
        Step(2, Hide(Mc0), Finish(2), Do<Dovra_35_3>(RainCloudMade));       // the player gets the cloud without a press
    }
}
