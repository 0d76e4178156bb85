// Level 34: a paper ferry lights up a paper town.
// Lit windows, a sparrow and an office at closing time bring back the missing houses of the paper hill, which then gives the key.

using static Dovra_34;

sealed class Dovra_34 : RoomPart            // the workshop, with the architect asleep beside her paper town
{
    public const int Cutter = 0, House = 1, NestHouse = 2, Ferry = 3, Key = 5, Corn = 6, Plug = 8;
    public static readonly ItemPiece Bow = new(Ferry, 1), Stern = new(Ferry, 2);

    // The unused row is a pencil that nothing needs. Saved games know the plug as number 8.
    static readonly ToolItem[] Items = Table(
        Row(Cutter), Row(House), Row(NestHouse), Row(Ferry, pieces: 2), Row(Ferry, pieces: 2), Row(Key), Row(Corn), Row(7, given: 0), Row(Plug));

    public const int SparrowHome = 5;

    Anim anim0, aniDoor; NextButton next;

    protected override void Init()
    {
        Step(SparrowHome, Sound("wings"), Meanwhile(Play(anim0)));
        Solved(7, Goto[6], Sound("openDoorSnd"), Meanwhile(Play(aniDoor, Show(next))));
    }
}

sealed class Dovra_34_0 : RoomPart          // the tool case
{
    ClickButton OpenBtn0; ClickButton[] GetMc; SceneObject[] mc; Anim anim0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("box.open"), Play(anim0, Enable(GetMc)));
        Pick(1, GetMc[0], mc[0], Cutter);
        Pick(2, GetMc[1], mc[1], Bow);
    }
}

sealed class Dovra_34_1 : RoomPart          // a parcel with a picture of the quay at night, and the star above it
{
    ClickButton OpenBtn0, GetMc0; SceneObject Mc0; Anim anim0, anim1, aniTag, aniTied; GetStarsButtonV2 star;

    protected override void Init()
    {
        Shown(Clue("Dovra_34_GameInfo2"));
        Use(0, OpenBtn0, Cutter, Sound("scissors", .3), Sound("paper.put", 1), Sound("box.open", 1.3), Play(anim0, Enable(GetMc0)))
            .Else(Sound("wood.tap"), Replay(aniTied));    // the ribbon holds the lid
        Pick(1, GetMc0, Mc0, Stern);
        Unveil(2, aniTag, "paper.put");
        Star(star, Sound("shine"), anim1);
    }
}

sealed class Dovra_34_2 : RoomPart          // the canal, with locks that the ferry must pass
{
    static readonly int[] lockStart = [1, 0, 0, 1, 0, 1];       // 1 is closed

    ClickButton OpenBtn0; Anim anim0, anim1; CanalLocks locks;

    protected override void Init()
    {
        locks = new(this, lockStart) { Asks = Asks.Never };
        Shown(Clue("Dovra_34_GameInfo1"));
        Use(0, OpenBtn0, Ferry, Sound("paper.put", .3), Sound("water.drop", 1), Play(anim1, Ready(locks)));
        Host(1, locks, Sound("water.fill"), Sound("ship.horn", 1), Sound("lamp.on", 3), Play(anim0, Enable(Goto[0])));
    }
}

sealed class Dovra_34_2_0 : RoomPart        // the quay, where each button lights its own row of windows
{
    /// <summary>The pattern of each house after a press on the moon's button. It is also the answer of the birdhouse.</summary>
    public static readonly int[] moonRow = [3, 2, 0, 1];
    static readonly int[] sunRow = [1, 0, 3, 2], cloudRow = [3, 2, 1, 0], starRow = [0, 1, 2, 3];

    const double HouseSeconds = 1.5;

    ClickButton[] baseButtons; Anim[] rows;

    protected override void Init()
    {
        foreach (var (i, button) in baseButtons.Index()) On(button, If(() => !rows.Any(row => row.IsPlaying), Light(i)));
    }

    Effect[] Light(int row) =>
    [
        Sound("wisk_34_light", 0, HouseSeconds, 2 * HouseSeconds, 3 * HouseSeconds), Replay(rows[row]),
        Clue("Dovra_34_GameInfo3"), If(() => !Finished(0), Finish(0)),
    ];

    [HintMethod]
    void DoHit(int which) => Run(Light(which));
}

sealed class Dovra_34_3 : RoomPart          // a birdhouse at the open window; for corn, the sparrow returns what she took
{
    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject mc0_1, mc0_2, mc1, niao; Anim anim0, anim1, anim2;

    protected override void Init()
    {
        Pick(0, GetMc0, mc0_1, House, Take(Plug, mc0_2), Hide(mc0_2));
        Use(1, OpenBtn0, Corn, Sound("leaves", .7), Sound("wings", 1.4), Sound("bird", 3), Play(anim0, Enable(GetMc1)));
        Pick(2, GetMc1, mc1, NestHouse, Sound("bird"), Sound("wings", .3), Play(anim1, Hide(niao), Close(), Do<Dovra_34>(SparrowHome)));
        Solved(3, Goto[0], Sound("box.open"), Play(anim2, Enable(GetMc0)));
    }
}

sealed class Dovra_34_3_0 : RoomPart        // the lock of the birdhouse: four houses with lit windows
{
    ClickButton[] baseButtons;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Dovra_34_GameInfo2", "Dovra_34_GameInfo3"), Clue("Dovra_34_GameInfo0")));
        Win(Wheels(baseButtons, Dovra_34_2_0.moonRow, clue: "Dovra_34_GameInfo0", sound: "wisk_zimu").Quiet());
    }
}

sealed class Dovra_34_4 : RoomPart          // the model of an office tower, which has no power
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, anim1;

    protected override void Init()
    {
        Use(0, OpenBtn0, Plug, Sound("lock.click", .8), Sound("power.up", 1.1), Play(anim0, Enable(Goto[0]), Open<Dovra_34_4_0>()));
        Pick(1, GetMc0, mc0, Corn);
        Solved(2, Goto[0], Sound("lamp.on"), Sound("box.open", .7), Play(anim1, Enable(GetMc0)));
    }
}

sealed class Dovra_34_4_0 : RoomPart        // the offices of the tower: each light that goes out shows where the next one is
{
    BoardOrderClickGame game;

    protected override void Init()
    {
        game = new(this, columns: 5);
        Unsaved(game.Lights);
        Host(0, game);
    }
}

sealed class Dovra_34_5 : RoomPart          // the paper hill, whose houses must stand like on the hill outside
{
    // The first two places are above, the other three below.
    public static readonly int[] hillStart = [3, 4, 2, 1, 0], hillGoal = [1, 3, 4, 0, 2];

    ClickButton OpenBtn0, OpenBtn1, GetMc0, firm; SceneObject mc0; Anim anim0, anim1, anim2;
    ChangePosGame changePosGame;

    protected override void Init()
    {
        changePosGame = new(this, hillStart, hillGoal);
        Use(0, OpenBtn0, House, Sound("paper.put", .9), Play(anim0, If(() => Did(0, 1), Do(4))));
        Use(1, OpenBtn1, NestHouse, Sound("paper.put", .9), Play(anim1, If(() => Did(0, 1), Do(4))));
        Step(4, Hide(firm), Ready(changePosGame));
        Host(2, changePosGame, Sound("wood.slide.long"), Sound("shine", 1.2), Play(anim2, Enable(GetMc0)));
        Pick(3, GetMc0, mc0, Key);
    }
}

sealed class Dovra_34_6 : RoomPart          // the lock of the stair door
{
    ClickButton OpenBtn0; SceneObject yaoshi; Anim anim0;

    protected override void Init() => Use(0, OpenBtn0, Key, Show(yaoshi), Sound("unlock", .8), Play(anim0));
}
