// Level 51: turning the dormouse's calendar turns the year. What stands open in winter shows how to open it in spring.

using static Elmaq_51;
using static Elmaq_51_tool_0;

sealed class Elmaq_51 : Elmaq_51_View       // the hut in the orchard
{
    public const int TornPaper = 0, AutumnCalendar = 1, Key = 2, DartBoard = 3, GameCard = 4, WinterCalendar = 5, Notebook = 6;
    public const int Spring = 0, Autumn = 1, Winter = 2;

    static readonly ToolItem[] Items = Table(
        Row(TornPaper, info: "item0Info"), Row(AutumnCalendar), Row(Key), Row(DartBoard, info: "item3Show"),
        Row(GameCard), Row(WinterCalendar), Row(Notebook, window: "tool_0"));

    protected override void Init() { }
}

/// <summary>All views of the level. Anything that is opened in one season stays open in the later ones, but not in the earlier ones.</summary>
abstract class Elmaq_51_View : RoomPart
{
    const int Seasons = 3;
    public const int SeasonStep = 19;

    Lock? shut;
    Func<bool> isOpen = () => false;
    int[][] positions = [];                 // the state of the lock in each season
    int last;

    /// <summary>The season that the calendar shows.</summary>
    protected static int Season => RoomDataController.instance.GetRoomStepsById("51_1")?.Chunk(2).LastOrDefault(step => step[0] == SeasonStep)?[1] ?? Spring;

    /// <summary>Shows the things that depend on the season, unless the drawing does it.</summary>
    protected virtual void Look() { }

    /// <summary>For each season, the step that opens the view's contents.</summary>
    protected virtual int[] Openings => [];

    /// <summary>True once the player has taken the contents.</summary>
    public virtual bool IsEmpty => true;

    /// <summary>The first season in which the contents are open, or <see cref="Seasons"/> while they are shut.</summary>
    public int Since => Array.FindIndex(Openings, step => Did(step)) is >= 0 and var season ? season : Seasons;

    public virtual bool IsOpen => Season >= Since;

    protected static Effect BySeason(Effect inSpring, Effect inAutumn, Effect inWinter) =>
        If(() => Season == Spring, inSpring).Else(If(() => Season == Autumn, inAutumn).Else(inWinter));

    /// <summary>Opens the contents of another view, from the present season on.</summary>
    protected static Effect Opens<TView>() where TView : Elmaq_51_View
    {
        int[] steps = Other<TView>().Openings;
        return BySeason(Do<TView>(steps[Spring]), Do<TView>(steps[Autumn]), Do<TView>(steps[^1]));
    }

    /// <summary>Keeps a state of the view's lock for each season. While the lock is shut, a turned wheel is also turned in the later seasons.</summary>
    protected Lock InAllSeasons(Lock shut, Func<bool> isOpen)
    {
        (this.shut, this.isOpen, positions, last) = (shut, isOpen, [.. Enumerable.Range(0, Seasons).Select(_ => shut.Now.ToArray())], Season);
        shut.Stand(positions[last], isOpen());
        return shut;
    }

    /// <summary>Called when the season has changed.</summary>
    internal void Follow()
    {
        if (shut != null)
        {
            var turned = shut.Now.Index().Where(wheel => !shut.IsSolved && wheel.Item != positions[last][wheel.Index]).ToList();
            for (int later = last; later < Seasons; later++) foreach (var (wheel, sign) in turned) positions[later][wheel] = sign;
            last = Season;
            shut.Stand(positions[last], isOpen());
        }
        Look();
    }

    /// <summary>Updates the steps of the walkthrough that ask for a season first. They go on once the season has come.</summary>
    internal void Mark()
    {
        foreach (var (i, step) in WalkthroughSteps.Index())
            if (step.actions is [{ gameInfo: { } clue }, _, ..] && Elmaq_51_1.IsMark(clue) && step.TipIndex < 2) HintAt(i, CheckGameInfo(clue) ? 1 : 0);
    }

    protected override void OnShow()
    {
        base.OnShow();
        Other<Elmaq_51_1>().Guide();
    }
}

sealed class Elmaq_51_0 : Elmaq_51_View     // the peep-box, with an autumn calendar beside it
{
    ClickButton GetMc0, GetMc1, OpenBtn0; SceneObject autumnCal, suiPian; Anim chaKaAnim, anGeAnim;
    GetStarsButtonV2 star;                  // behind a leg

    protected override void Init()
    {
        Pick(0, GetMc0, autumnCal, AutumnCalendar);
        Use(1, OpenBtn0, GameCard, Sound("card"), Sound("arcade.start", .9), Play(chaKaAnim, Show(Goto[0]), Open<Elmaq_51_0_0>())).Else(Sound("wood.tap"));
        Solved(6, Goto[0], Sound("kdb_51_ange"), Play(anGeAnim, Show(GetMc1)));
        Pick(7, GetMc1, suiPian, TornPaper);
    }

    public override bool IsEmpty => Did(7);
}

sealed class Elmaq_51_0_0 : Elmaq_51_View   // the peep-box's pictures: the dormouse stores his nuts, and his shadow helps
{
    const string twoHedges = ".@.a.*.\n.b#.#.A\n.*...@.";
    const string gap = "...#..*\n.@A#.@b\n..*a...";
    const string twoRooms = "..A#@..\n.a.#.b.\n*.@#..*";

    SceneObject[] stage; Anim loadInter; MoveBoxGame[] game;

    protected override void Init()
    {
        game = [
            new(this, 0, twoHedges, steps: 6, way: "LDDULL LDRRR"),
            new(this, 1, gap, steps: 6, way: "LDRULD LDLL"),
            new(this, 2, twoRooms, steps: 8, way: "DUDLULDU DDRDLDR")];

        Loop("kdb_51_xiangzigameBgm", .7);
        FirstSeen(0, Meanwhile(Play(loadInter)), Ready(game[0]));
        Host(game[0], If(() => HasSkipped, Do(3)).Else(Do(1)));       // skipping one picture also skips those after it
        Host(game[1], If(() => HasSkipped, Do(3)).Else(Do(2)));
        Host(game[2], Do(3));
        Step(1, Hide(stage[0]), Show(stage[1]), Ready(game[1]));
        Step(2, Hide(stage[1]), Show(stage[2]), Ready(game[2]));
        Step(3, Finish(0), Done());
    }
}

sealed class Elmaq_51_1 : Elmaq_51_View     // the window, the calendar, and the clock above it
{
    static readonly string[] music = ["kdb_51_bgmSpring", "kdb_51_bgmAutumn", "kdb_51_bgmWinter"];

    // If something can only be done in certain seasons, hints show a page of the calendar.
    static readonly (string Clue, int[] In)[] marks = [
        ("Elmaq_51_spring", [Spring]), ("Elmaq_51_autumn", [Autumn]), ("Elmaq_51_winter", [Winter]),
        ("Elmaq_51_springAndAutumn", [Spring, Autumn]), ("Elmaq_51_autumnAndWinter", [Autumn, Winter])];

    public static bool IsMark(string clue) => marks.Any(mark => mark.Clue == clue);

    ClickButton OpenBtn0, OpenBtn1, OpenBtn2, GetMc0; SceneObject keyItem; SceneObject[] seasonObj, pages; Anim[] seasonAnim; Anim zhongBiaoAnim;

    protected override void Init()
    {
        Use(13, OpenBtn0, AutumnCalendar, Show(pages[Autumn]), Call(() => TurnTo(Autumn)));
        Use(14, OpenBtn0, WinterCalendar, Show(pages[Winter]), Call(() => TurnTo(Winter))).Else(Sound("page"));
        On(OpenBtn1, Call(() => TurnTo(Next(1))));
        On(OpenBtn2, Call(() => TurnTo(Next(-1))));
        Step(SeasonStep, _ => Turned());
        foreach (int k in Openings) Step(k, Hide(Goto[0]), Sound("kdb_51_zhongbiao"), Play(zhongBiaoAnim, Set(Follow)));
        Pick(16, GetMc0, keyItem, Key, After(.9, Open<Elmaq_51_tool_0>(), Do<Elmaq_51_tool_0>(LastPageShown)));
        Turned();
    }

    protected override int[] Openings => [10, 11, 12];
    public override bool IsEmpty => Did(16);

    /// <summary>The next season whose page hangs there, or the present one if there is none.</summary>
    int Next(int way)
    {
        int season = Season + way;
        while (season is >= Spring and <= Winter && !Hangs(season)) season += way;
        return season is >= Spring and <= Winter ? season : Season;
    }

    bool Hangs(int season) => season == Spring || Did(season == Autumn ? 13 : 14);

    /// <summary>The buttons to press to get from one season to another.</summary>
    public IEnumerable<BaseButton> Way(int from, int to) => Enumerable.Repeat(from < to ? OpenBtn1 : OpenBtn2, Math.Abs(to - from));

    // Pages before the present one are turned up over the nail.
    void TurnTo(int season)
    {
        int from = Season;
        if (season == from) return;
        var between = seasonAnim.Index().Where(page => page.Index < season != page.Index < from);
        var turns = between.Select(page => page.Index < season ? Play(page.Item) : Rewind(page.Item));
        Run([Sound("kdb_51_fanrili"), .. turns, Fade(seasonObj[from], seasonObj[season], .7, Do(SeasonStep, season), Call(Guide))]);
    }

    void Turned()
    {
        Music(music[Season]);
        seasonObj.Only(Season);
        foreach (var view in RoomManager.instance.Parts.OfType<Elmaq_51_View>()) view.Follow();
    }

    protected override void Look()
    {
        foreach (var (page, clip) in seasonAnim.Index()) clip.Pose(page < Season ? 1 : 0);
        OpenBtn1.Visible = Next(1) != Season;
        OpenBtn2.Visible = Next(-1) != Season;
        zhongBiaoAnim.Pose(IsOpen ? 1 : 0);
        Goto[0].Visible = !IsOpen;
        GetMc0.Visible = IsOpen && !IsEmpty;
    }

    /// <summary>Hints lead to a season in which the next thing can be done.</summary>
    public void Guide()
    {
        const int Onward = 2, Back = 3;     // the steps of the walkthrough that turn the calendar
        Run([.. marks.Select(mark => mark.In.Contains(Season) ? Clue(mark.Clue) : Forget(mark.Clue))]);

        var (first, last) = Wanted();
        HintAt(Onward, Season < first ? 0 : 1);
        HintAt(Back, Season > last ? 0 : 1);

        foreach (var view in RoomManager.instance.Parts.OfType<Elmaq_51_View>()) view.Mark();
    }

    (int First, int Last) Wanted()
    {
        if (!CheckGameInfo("Elmaq_51_GameInfo5")) return (Winter, Winter);
        if (!Other<Elmaq_51_2>().IsEmpty) return (Other<Elmaq_51_2>().Since == Autumn ? Autumn : Spring, Autumn);
        if (!Other<Elmaq_51_3>().IsEmpty) return From(Other<Elmaq_51_3>());
        if (!Other<Elmaq_51_0>().IsEmpty) return (Spring, Winter);
        if (!Other<Elmaq_51_4_0>().HasCode) return (Spring, Spring);
        if (!CheckGameInfo("Elmaq_51_wallInfo0")) return (Math.Max(Autumn, From(Other<Elmaq_51_4_0>()).First), Winter);
        if (!Other<Elmaq_51_6>().IsEmpty) return From(Other<Elmaq_51_6>());
        return IsEmpty ? (Spring, Winter) : From(this);

        // Anything that is still shut can be opened in any season.
        static (int First, int Last) From(Elmaq_51_View view) => (view.Since > Winter ? Spring : view.Since, Winter);
    }
}

sealed class Elmaq_51_1_0 : Elmaq_51_View   // the clock's hands
{
    const int MarksInTurn = 24, PictureHour = 2;

    ClickButton minuteHand; SceneObject hourHand;

    protected override void Init()
    {
        var hands = ClockDial(minuteHand, hourHand, 12 * MarksInTurn, [PictureHour * MarksInTurn],
            start: [10 * MarksInTurn + 4], clue: "Elmaq_51_GameInfo10", sound: "clock.tick").Quiet();
        Win(InAllSeasons(hands, () => Other<Elmaq_51_1>().IsOpen), Close(), Opens<Elmaq_51_1>());
    }
}

sealed class Elmaq_51_2 : Elmaq_51_View     // the nut chest: shut in spring and autumn, open and empty in winter
{
    ClickButton GetMc0; SceneObject feiBiao, stores; Anim openBoxAnim;

    protected override void Init()
    {
        foreach (int k in Openings) Step(k, Hide(Goto[0]), Sound("kdb_51_xiangzikai"), Play(openBoxAnim, Set(Follow)));
        Pick(2, GetMc0, feiBiao, DartBoard, AtSight(Clue("Elmaq_51_GameInfo6")));
        Look();
    }

    protected override int[] Openings => [1, 3];
    public override bool IsEmpty => Did(2);
    public override bool IsOpen => Season == Winter || base.IsOpen;

    protected override void Look()
    {
        openBoxAnim.Pose(IsOpen ? 1 : 0);
        Goto[0].Visible = !IsOpen || Season == Winter;      // in winter, its wheels can be read
        stores.Visible = Season != Winter;
        GetMc0.Visible = IsOpen && stores.Visible && !IsEmpty;
    }
}

sealed class Elmaq_51_2_0 : Elmaq_51_View   // the chest's four sign wheels. In winter they are frozen under ice, in the position that opens the chest
{
    static readonly int[] nutSigns = [3, 7, 1, 5];

    ClickButton[] passwordBtn; ClickButton frost; Anim aniFrost;

    protected override void Init()
    {
        Press(3, frost, Sound("ice.crack"), Play(aniFrost, Clue("Elmaq_51_GameInfo5"), Finish(0), Call(Other<Elmaq_51_1>().Guide)));
        Win(InAllSeasons(Wheels(passwordBtn, nutSigns, clue: "Elmaq_51_GameInfo5", sound: "kdb_37_yuanpandianji").Quiet(), () => Other<Elmaq_51_2>().IsOpen),
            Close(), Opens<Elmaq_51_2>());
        Look();
    }

    protected override void Look() => frost.Visible = Season == Winter;
}

sealed class Elmaq_51_3 : Elmaq_51_View     // the larder, whose wheels have as many stripes as the darts
{
    static readonly int[] dartNumbers = [6, 1, 8, 4];       // the numbers hit by the darts with one to four stripes
    static readonly int[] wheelStripes = [3, 1, 4, 2];
    static readonly int[] larderCode = [.. wheelStripes.Select(stripes => dartNumbers[stripes - 1])];

    ClickButton[] passwordBtn; ClickButton GetMc0; SceneObject card; Anim guiZiKaiAnim;

    protected override void Init()
    {
        foreach (int k in Openings) Step(k, Sound("kdb_28_guizikai"), Play(guiZiKaiAnim, Set(Follow)));
        Win(InAllSeasons(Wheels(passwordBtn, larderCode, clue: "Elmaq_51_GameInfo6", sound: "kdb_51_guiziAnniu").Quiet().WinAfter(.6), () => IsOpen),
            UseUp(DartBoard), BySeason(Do(1), Do(3), Do(4)));
        Pick(2, GetMc0, card, GameCard);
        Look();
    }

    protected override int[] Openings => [1, 3, 4];
    public override bool IsEmpty => Did(2);

    protected override void Look()
    {
        guiZiKaiAnim.Pose(IsOpen ? 1 : 0);
        GetMc0.Visible = IsOpen && !IsEmpty;
    }
}

sealed class Elmaq_51_4 : Elmaq_51_View     // the desk
{
    ClickButton GetMc0; SceneObject winterCal, note; SceneObject[] tipsRender;

    protected override void Init()
    {
        Pick(1, GetMc0, winterCal, WinterCalendar);
        Look();
    }

    // In spring the code hangs on the screen, for a player who has forgotten it.
    protected override void Look()
    {
        var computer = Other<Elmaq_51_4_0>();
        note.Visible = Season == Spring && computer.HasCode;
        computer.Write(tipsRender);
    }
}

sealed class Elmaq_51_4_0 : Elmaq_51_View   // the old computer: in spring the player chooses a code, and later the computer asks for it
{
    const string Chosen = "Elmaq_51_GameInfo0";

    ClickButton OpenBtn0, OpenBtn1, OpenBtn2; ClickButton[] btnDel, btnOk; ClickButton[][] clickBtn;
    SceneObject[] keypads, miMaJieMian, fileObj, endRender; SceneObject[][] passwordRender, keyLights; Anim pingMuAnim, shangSuoAnim; Anim[] cuowuAnim;

    readonly int[] code = [1, 2, 3, 4];     // until the player has chosen a code
    readonly bool[] isKai = new bool[3];    // whether the file is open in each season
    bool isOn;

    public bool HasCode => Did(1);

    protected override void Init()
    {
        if (GameInfo.instance.GetInfoValue(Chosen) is { } chosen) Array.ConvertAll(chosen.Split(','), int.Parse).CopyTo(code, 0);

        // While the computer waits for a code, it switches off when the player leaves.
        Unsaved(OpenBtn0, pingMuAnim);
        On(OpenBtn0, If(() => Season == Spring, Finish(0)), Hide(OpenBtn0),
            Call(() => keypads.Only(Season)),       // a quick player types while the screen still lights up
            Sound("power.up"), Play(pingMuAnim, Set(() => Switch(true))), UntilLeft(Set(() => Switch(false))));
        Shown(If(() => Season == Spring, Clue("Elmaq_51_GameInfo7")));

        foreach (var ok in btnOk) ok.clickSnd = "kdb_51_dianjipingmu";
        var choice = Keys(clickBtn[Spring], passwordRender[Spring], code, sound: "kdb_51_dianjipingmu")
            .Lights(keyLights[Spring]).Back(btnDel[Spring]).Reached(way => SwitchedOn(Spring, way)).Anew();
        choice.Fits = (chosen, _) =>        // any code is right, and it becomes the answer for the later seasons
        {
            chosen.CopyTo(code, 0);
            return true;
        };
        On(btnOk[Spring], If(() => choice.IsFull, Try(choice)));
        Win(1, choice, Clue(Chosen, () => string.Join(',', code)), Clue("Elmaq_51_GameInfo7", () => string.Join(',', code)), Finish(0), Finish(1),
            Sound("kdb_51_xinxi"), Play(shangSuoAnim, Set(Follow), Set(Other<Elmaq_51_4>().Follow), Call(Other<Elmaq_51_1>().Guide)));
        foreach (int season in new[] { Autumn, Winter })
        {
            var entry = Keys(clickBtn[season], passwordRender[season], code, clue: Chosen, sound: "kdb_51_dianjipingmu")
                .Lights(keyLights[season]).Wrong(cuowuAnim[season - 1]).Back(btnDel[season]).Reached(way => SwitchedOn(season, way)).Anew();
            On(btnOk[season], If(() => entry.IsFull, Try(entry)));
            Win(season + 1, entry, Finish(2), Sound("kdb_51_xinxi"), Set(Follow));
        }

        Step(4, isOpen => Unfold(Spring, isOpen));
        Step(5, isOpen => Unfold(Autumn, isOpen));
        Step(6, isOpen => Unfold(Winter, isOpen));
        On(OpenBtn1, Sound("page"), BySeason(Do(4, 1), Do(5, 1), Do(6, 1)),
            If(() => Season != Spring, Finish(3), Clue("Elmaq_51_wallInfo0"), If(() => CheckGameInfo("Elmaq_51_wallInfo1"), Clue("Elmaq_51_GameInfo8"))));
        On(OpenBtn2, Sound("page"), BySeason(Do(4, 0), Do(5, 0), Do(6, 0)));
        Look();
    }

    /// <summary>Shows the chosen code in places that hold ten digits each.</summary>
    public void Write(SceneObject[] places)
    {
        foreach (var (i, place) in places.Index()) place.Children.Only(code[i]);
    }

    void Unfold(int season, int isOpen)
    {
        for (int then = season; then <= (season == Spring ? Spring : Winter); then++) isKai[then] = isOpen == 1;
        Look();
    }

    // The code that the player chooses in spring locks the computer for the later seasons.
    protected override int[] Openings => [-1, 2, 3];
    public override bool IsOpen => Season == Spring ? HasCode : base.IsOpen;

    IEnumerable<Gesture> SwitchedOn(int season, IEnumerable<Gesture> way) => season == Season && OpenBtn0.Visible ? way.Prepend(OpenBtn0) : way;

    void Switch(bool on)
    {
        isOn = on;
        Look();
    }

    protected override void Look()
    {
        pingMuAnim.Pose(isOn || IsOpen ? 1 : 0);
        OpenBtn0.Visible = !isOn && !IsOpen;
        int asks = isOn && !IsOpen ? Season : -1;
        keypads.Only(asks);
        miMaJieMian.Only(asks);
        OpenBtn1.Visible = IsOpen && !isKai[Season];
        OpenBtn2.Visible = IsOpen && isKai[Season];
        fileObj.Only(!OpenBtn2.Visible ? -1 : Season == Spring ? 0 : 1);
        Write(endRender);
    }
}

sealed class Elmaq_51_5 : Elmaq_51_View     // a wall of wooden tiles under the window
{
    public static readonly int[] notches = [3, 6, 1, 8, 5, 2, 7, 4];        // the number of notches on each tile
    static readonly int[] springTiles = [1, 6], autumnTiles = [3, 6], winterTiles = [3, 4];

    ClickButton[] clickBtn; Anim[] anXiaAnim; SeasonTiles wall;

    protected override void Init()
    {
        Shown(Clue("Elmaq_51_wallInfo1"), If(() => CheckGameInfo("Elmaq_51_wallInfo0"), Clue("Elmaq_51_GameInfo8")));
        wall = new(this, clickBtn, anXiaAnim, [springTiles, autumnTiles, winterTiles], clue: "Elmaq_51_GameInfo9",
            notes: ["Elmaq_51_GameInfo1", "Elmaq_51_GameInfo2", "Elmaq_51_GameInfo3"], () => Season, Other<Elmaq_51_1>().Way);
        Win(1, wall.Quiet(), Clue("Elmaq_51_GameInfo10"), Open<Elmaq_51_tool_0>(), Do<Elmaq_51_tool_0>(ClockPageShown));
    }

    protected override void Look() => wall?.Follow();
}

sealed class Elmaq_51_6 : Elmaq_51_View     // the desk's drawer
{
    ClickButton GetMc0; SceneObject huaCe; Anim chouTiKaiAnim;

    protected override void Init()
    {
        foreach (int k in Openings) Step(k, Hide(Goto[0]), Sound("moveChouTiWoodShort"), Play(chouTiKaiAnim, Set(Follow)));
        Pick(2, GetMc0, huaCe, Notebook);
        Look();
    }

    protected override int[] Openings => [1, 3, 4];
    public override bool IsEmpty => Did(2);

    protected override void Look()
    {
        chouTiKaiAnim.Pose(IsOpen ? 1 : 0);
        Goto[0].Visible = !IsOpen;
        GetMc0.Visible = IsOpen && !IsEmpty;
    }
}

sealed class Elmaq_51_6_0 : Elmaq_51_View   // the drawer's four wheels: the number of notches on each ringed tile
{
    static readonly int[] ringedTiles = [4, 0, 6, 2];       // in the order of their dots
    static readonly int[] drawerCode = [.. ringedTiles.Select(tile => Elmaq_51_5.notches[tile])], drawerStart = [2, 2, 2, 2];

    ClickButton[] clickBtn;

    protected override void Init()
    {
        var wheels = Wheels(clickBtn, drawerCode, drawerStart, clue: "Elmaq_51_GameInfo8", sound: "kdb_36_anniu").Quiet();
        Win(InAllSeasons(wheels, () => Other<Elmaq_51_6>().IsOpen), Close(), Opens<Elmaq_51_6>());
    }
}

sealed class Elmaq_51_tool_0 : Elmaq_51_View    // the notebook, whose last page is the way out
{
    public const int ClockPageShown = 2, LastPageShown = 3;

    ClickButton OpenBtn0, OpenBtn1, OpenBtn2; Anim daKaiHuaCeAnim, suiZhiAnim, fanYeAnim, shiZhongAnim, yaoShiAnim;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("book.open"), Play(daKaiHuaCeAnim, Show(OpenBtn1)));
        Use(1, OpenBtn1, TornPaper, Clue("Elmaq_51_GameInfo9"), Sound("paper.put", .4), Play(suiZhiAnim)).Else(Sound("page"));
        Step(ClockPageShown, Sound("page"), Play(fanYeAnim));
        Step(LastPageShown, Sound("page", .5), Play(shiZhongAnim, Show(OpenBtn2)));
        Use(4, OpenBtn2, Key, Sound("kdb_51_shiyongyaoshi", .5), Sound("door.open", 1.6), Play(yaoShiAnim, EndLevel())).Else(Sound("wood.tap"));
    }
}
