// Level 45: nobody leaves the toy town before the great pie duel, and the duel needs high noon. The tin sheriff shows how the clock must stand.
// Then it swings aside, and the target waits behind it.

using static Ambrel_45;

sealed class Ambrel_45 : RoomPart            // a cardboard street, with a desk lamp as its sun
{
    public const int Label = 0, WindKey = 1, Horseshoe = 2, Bulbs = 3, Badge = 4;

    // The bulb from the stable and the one from the target share a row.
    static readonly ToolItem[] Items = Table(
        Row(Label, info: "item0Show"), Row(WindKey), Row(Horseshoe), Row(Bulbs, pieces: 2, info: "item3Info", given: 2), Row(Badge));

    public static readonly int[] trunkCode = [5, 3, 4, 1];                   // from a sign, the pies on the table, another sign and the vultures in the street
    public static readonly int[] noon = [9, 2];                              // where the long hand and the short hand point
    public static readonly int[] scratches = [3, 1, 5, 0, 4, 7, 2, 4, 6];    // three lines of three studs each
    public static readonly int[] points = [2, 6, 8, 9];                      // for the rings of the target, from the crust to the mouth
    public static readonly int[] plates = [16, 22, 21];                      // what three pies must add up to

    public const int SignRaised = 5;

    Anim an0, an1, goto7Res0; NextButton next;

    protected override void Init()
    {
        Loop("wind.loop", volume: .45);
        Solved(3, Goto[4], Show(Goto[8]), Sound("door.big"), Play(an0));
        Step(SignRaised, Hide(Goto[5]), Show(Goto[6]), Sound("wood.creak"), Play(an1));
        Solved(6, Goto[7], Sound("openDoorSnd"), Sound("pie.flies", 1.3), Sound("pie.splats", 2.3), Meanwhile(Play(goto7Res0, Show(next))));
    }
}

sealed class Ambrel_45_0 : RoomPart          // the water trough
{
    ClickButton getMc0, getMc1; SceneObject mc0, mc1;

    protected override void Init()
    {
        Pick(0, getMc0, mc0, Label, Clue("Ambrel_45_GameInfo0"));
        Pick(1, getMc1, mc1, WindKey);
    }
}

sealed class Ambrel_45_1 : RoomPart          // the tin sheriff, who shows when it is noon
{
    ClickButton openBtn0; Anim an0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, WindKey, Clue("Ambrel_45_GameInfo1"), Sound("sheriff.winds", .4), Sound("spring", 1.5), Play(an0))
            .Else(Refuse(), Sound("tin.tap"), Replay(aniLack));
}

sealed class Ambrel_45_2 : RoomPart          // the travelling trunk
{
    ClickButton getMc0; SceneObject mc0; Anim an0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("box.open"), Play(an0, Show(getMc0)));
        Pick(1, getMc0, mc0, Horseshoe);
    }
}

sealed class Ambrel_45_2_0 : RoomPart        // the four wheels of the trunk
{
    ClickButton[] btnArr;

    protected override void Init() => Win(Wheels(btnArr, trunkCode, clue: "Ambrel_45_GameInfo0", sound: "lock.wheel").Quiet(), UseUp(Label));
}

sealed class Ambrel_45_3 : RoomPart          // the stable, which opens for a horseshoe
{
    ClickButton openBtn0, openBtn1; SceneObject res0; Anim an0, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Horseshoe, Sound("iron.knock", .2), Sound("door.open", .9), Play(an0, Show(openBtn1)))
            .Else(Refuse(), Sound("door.stuck"), Replay(aniLack));
        Pick(1, openBtn1, res0, Bulbs);
    }
}

sealed class Ambrel_45_4 : RoomPart          // the station clock, whose hands must point like the sheriff's arms
{
    const int Marks = 12;

    ClickButton res0;       // the long hand
    SceneObject res1;       // the short hand

    protected override void Init() =>
        Win(ClockDial(res0, res1, Marks * Marks, [noon[1] * Marks + noon[0]], start: [10 * Marks + 5], clue: "Ambrel_45_GameInfo1", sound: "sarn_chilun0")
            .Quiet("sarn_dazhong").WinAfter(.3));
}

sealed class Ambrel_45_5 : RoomPart          // the sign of the milk bar: two bulbs are missing, so all of them are dark
{
    ClickButton openBtn0; Anim an0, aniLack0, aniLack1;

    protected override void Init() =>
        Use(0, openBtn0, Bulbs, Sound("glass.clink", .3, 1), Sound("power.up", 1.5), Play(an0, Show(Goto[0])))
            .Else(Refuse(), Sound("switch"), Replay(aniLack0), Replay(aniLack1));
}

sealed class Ambrel_45_5_0 : RoomPart        // the switches of the sign
{
    ClickButton helpBtn, helpImg; TurnLightGame game;

    protected override void Init()
    {
        game = new(this);
        RuleCard(helpBtn, helpImg);
        Host(0, game, After(.6, Open<Ambrel_45>(), Do<Ambrel_45>(SignRaised)));
    }
}

sealed class Ambrel_45_6 : RoomPart          // the strongbox behind the sign
{
    ClickButton getMc0; ClickButton[] btnArr; SceneObject[] shines, lightArr; SceneObject mc0; Line trace; Anim an0;

    protected override void Init()
    {
        Shown(Clue("Ambrel_45_GameInfo2"));
        Win(0, new ScratchLock(this, btnArr, shines, lightArr, trace, scratches, clue: "Ambrel_45_GameInfo2").MayBeGuessed().Quiet(),
            Hide(btnArr), Sound("safe.open"), Play(an0, Show(getMc0)));
        Pick(1, getMc0, mc0, Badge);
    }
}

sealed class Ambrel_45_7 : RoomPart          // the town gate
{
    ClickButton openBtn0; Anim an0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, Badge, Sound("iron.knock", .3), Sound("lock.open", .9), Play(an0)).Else(Refuse(), Sound("door.stuck"), Replay(aniLack));
}

sealed class Ambrel_45_8 : RoomPart          // a custard face, which waits for the duel
{
    ClickButton getMc0; SceneObject mc0; Anim an0; PieGame game;

    protected override void Init()
    {
        game = new(this);
        Host(0, game, Sound("face.gulps", .2), Play(an0, Show(getMc0)));
        Pick(1, getMc0, mc0, Bulbs);
    }
}
