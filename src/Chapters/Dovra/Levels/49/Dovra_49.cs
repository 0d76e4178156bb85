// Level 49: everything in a girl's room is a copy of the house opposite.
// Once her telescope is complete, it shows the boy over there, who holds up the missing number of her door.

using System.Numerics;
using static Dovra_49;

sealed class Dovra_49 : RoomPart            // the girl's room, and a lit window across the street
{
    public const int Propeller = 0, Tube = 1, Grabber = 2, Eyepiece = 3, Lens = 4, Dolls = 5, BedSheet = 7, DoorSheet = 8, WardrobeSheet = 9, Drawing = 10;
    public static readonly ItemPiece OtherDoll = new(Dolls, 2);

    public const string HouseClue = "Dovra_49_GameInfo9";

    static readonly ToolItem[] Items = Table(
        Row(Propeller), Row(Tube), Row(Grabber), Row(Eyepiece), Row(Lens), Row(Dolls, pieces: 2), Row(Dolls, pieces: 2),
        Row(BedSheet, info: "item7Show"), Row(DoorSheet, info: "item8Show"), Row(WardrobeSheet, info: "item9Show"), Row(Drawing, info: "item10Show"));

    Anim anim1; NextButton next;

    protected override void Init() => Solved(12, Goto[5], Sound("openDoorSnd"), Meanwhile(Play(anim1, Show(next))));
}

sealed class Dovra_49_0 : RoomPart          // the bed: a sheet on its headboard, and something hard under the pillow, which soon falls back
{
    const double UpSeconds = 2;

    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject Mc0, Mc1; Anim anim0, anim1, aniSlip;

    protected override void Init()
    {
        Start(Disable(GetMc1));
        var falls = If(() => anim1.Time > 0, Disable(GetMc1), Sound("cloth"), Rewind(anim1, Enable(OpenBtn0)));
        On(GetMc0, falls);
        Press(0, GetMc0, Clue("Dovra_49_GameInfo4"), Clue("Dovra_49_GameInfo6"), Sound("page"), Play(anim0, Take(BedSheet, Mc0), Hide(Mc0)));
        Pick(1, GetMc1, Mc1, Propeller);
        On(OpenBtn0, Disable(OpenBtn0), Enable(GetMc1), Sound("cloth"), Play(anim1, Replay(aniSlip), Meanwhile(After(UpSeconds, falls))));
    }
}

sealed class Dovra_49_1 : RoomPart          // the toy plane, whose wind straightens four flags
{
    ClickButton OpenBtn0; SceneObject luoxj; Anim anim1;

    protected override void Init()
    {
        var wind = Loop("wisk_49_luoxj", volume: 0);
        Use(0, OpenBtn0, Propeller, Clue("Dovra_49_GameInfo0"), Sound("lock.click", .7), Volume(wind, .5, seconds: 2), Play(anim1, Show(luoxj)));
    }
}

sealed class Dovra_49_2 : RoomPart          // the toy chest, with an eyepiece behind bars on its side
{
    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject Mc0, Mc0_1, Mc1; Anim anim0, anim1;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Tube, Take(Dolls, Mc0_1), Hide(Mc0_1));
        Use(1, OpenBtn0, Grabber, Sound("gear.tick", .5, .8), Sound("iron.slide", 1.3), Play(anim0, Show(GetMc1)));
        Pick(2, GetMc1, Mc1, Eyepiece);
        Solved(3, Goto[0], Clue("Dovra_49_GameInfo5"), Sound("box.open"), Play(anim1, Show(GetMc0)));
    }
}

sealed class Dovra_49_2_0 : RoomPart        // the wheels of the chest
{
    static readonly int[] tarImgIndex = [2, 4, 1, 5];   // 0 moon, 1 cloud, 2 kite, 3 balloon, 4 bird, 5 sun

    ClickButton[] baseButtons;

    protected override void Init() => Win(Wheels(baseButtons, tarImgIndex, clue: "Dovra_49_GameInfo0", sound: "wisk_zimu").Quiet());
}

sealed class Dovra_49_3 : RoomPart          // the toy digger, which holds a doll and a drawing
{
    ClickButton GetMc0; SceneObject Mc0, Mc0_1; Anim anim0;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, OtherDoll, Take(Drawing, Mc0_1), Hide(Mc0_1), Clue(HouseClue));
        Solved(1, Goto[0], Sound("wisk_49_waji"), Sound("wood.tap", 1.3), Play(anim0, Show(GetMc0)));
    }
}

sealed class Dovra_49_3_0 : RoomPart        // the levers of the digger, each with its own movement
{
    /// <summary>What each lever does: 0 drives, 1 lifts the arm, 2 swings the bucket, 3 turns the cab.
    /// The first sheet shows it, and the lid of the chest shows the order.</summary>
    static readonly int[] leverMoves = [3, 0, 1, 2], leverOrder = [3, 0, 2, 1];

    ClickButton[] baseButtons; Anim[] anims;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Dovra_49_GameInfo4", "Dovra_49_GameInfo5"), Clue("Dovra_49_GameInfo1")));
        Win(Keys(baseButtons, [], leverOrder, clue: "Dovra_49_GameInfo1", sound: "wisk_49_waji").Opens(anims).JudgeAfter(1.2));
    }
}

sealed class Dovra_49_4 : RoomPart          // the building table at the window, where the player copies the house across the street
{
    // The level times 16, plus the middle in half columns.
    static readonly int[] houseGoal = [2, 6, 10, 24, 21, 27, 40, 18, 37, 43, 56, 34, 13, 45];

    /// <summary>The positions of the blocks on their shelves.</summary>
    static readonly int[] blockX = [176, 176, 176, 176, 1161, 1057, 1161, 1057, 1161, 1057, 1057, 1161, 1161, 1057],
        blockY = [450, 229, 560, 339, 284, 468, 468, 284, 376, 560, 192, 560, 192, 376];

    ClickButton GetMc0; SceneObject Mc0; Anim anim0; BuildingBlockGame blockGame;

    protected override void Init()
    {
        blockGame = new(this, houseGoal) { WaitsFor = HouseClue };
        Shown(Set(() => blockGame.IsToy = !CheckGameInfo(HouseClue)));      // without the drawing, the blocks are only a toy
        Host(0, blockGame, UseUp(Drawing), Sound("drawer.open"), Play(anim0, Show(GetMc0)));
        Pick(1, GetMc0, Mc0, Lens);
    }
}

sealed class Dovra_49_5 : RoomPart          // the door
{
    ClickButton GetMc0; SceneObject Mc0; Anim anim0, anim1;

    protected override void Init()
    {
        Press(0, GetMc0, Clue("Dovra_49_GameInfo7"), Sound("page"), Play(anim0, Take(DoorSheet, Mc0), Hide(Mc0)));
        Solved(1, Goto[0], Sound("unlock", .5), Play(anim1), Done());
    }
}

sealed class Dovra_49_5_0 : RoomPart        // the lock of the door, which shows the same five windows as the house opposite
{
    static readonly PerPlayer heldNumber = new([3, 0, 1, 2, 4, 5, 6, 7, 8, 9], count: 1);
    static readonly PerPlayer houseCode = new([4, 7, 3, 2, 8], () => [4, 7, heldNumber[0], 2, 8]);

    /// <summary>For each window of the house opposite, the window of the lock that has the same flowers and takes the same digit.</summary>
    static readonly int[] flowers = [3, 0, 2, 4, 1];

    ClickButton[] baseButtons; SceneObject[] allShowImgs, keyLights, cursors;

    protected override void Init()
    {
        var keys = Keys(baseButtons, allShowImgs, houseCode, clue: "Dovra_49_GameInfo3", sound: "wisk_49_pwd").Lights(keyLights).Wrong("wisk_allErr");
        keys.Changed += () => cursors.Only(Array.IndexOf(keys.Now, -1));        // marks the window for the next digit
        Win(keys);
    }
}

sealed class Dovra_49_6 : RoomPart          // the telescope, which needs a lens, a tube and an eyepiece
{
    ClickButton OpenBtn0, OpenBtn1, OpenBtn2; Anim anim0, anim1, anim2;

    protected override void Init()
    {
        var isWhole = If(() => Did(0, 2), Enable(Goto[0]));
        Use(0, OpenBtn0, Lens, Sound("glass.tap", .8), Play(anim0, isWhole));
        Use(1, OpenBtn1, Tube, Sound("lock.click", .9), Play(anim1, Show(OpenBtn2)));
        Use(2, OpenBtn2, Eyepiece, Sound("lock.click", .9), Play(anim2, isWhole));
    }
}

sealed class Dovra_49_6_0 : RoomPart        // the view through the telescope: one knob changes the size, one joins the halves, one focuses
{
    const int Positions = 11;
    static readonly int[] tarValues = [Positions - 1, 5, 7];        // largest, joined, sharp

    const float Notch = 30, Apart = 130, Smallest = .5f;

    ClickButton[] baseButtons; SceneObject[] tuAns; Anim focus, anim0; GetStarsButtonV2 getStars;

    protected override void Init()
    {
        Unsaved([focus, .. tuAns]);
        Grown(If(() => !Did(0), SolveThis()));
        Win(0, Dials(baseButtons, Positions, tarValues, sound: "wisk_49_chilun").Step(Notch).Look(Turn).Pace(1.5),
            Clue("Dovra_49_GameInfo3"), Sound("lamp.on", .3, .6, .9, 1.2), Sound("hey", 1.9), Play(anim0, If(() => !StarIsTaken(), Show(getStars))));
    }

    void Turn(int knob, float angle)
    {
        baseButtons[knob].Rotation = angle;
        float far = angle / Notch / tarValues[knob];        // 1 is the right position
        if (knob == 0) foreach (var half in tuAns) half.Scale = new(Smallest + (1 - Smallest) * far);
        if (knob == 1) foreach (var (i, half) in tuAns.Index()) half.Position = half.Home + new Vector2(Apart * (1 - far) * (i == 0 ? -1 : 1), 0);
        if (knob == 2) focus.Time = Math.Min(far, 2) / 2;
    }
}

sealed class Dovra_49_7 : RoomPart          // the dolls' house, with two dolls missing; its attic opens when each doll looks out of the right window
{
    ClickButton OpenBtn0, GetMc0; SceneObject Mc0; Anim anim0, anim1, aniHop;

    protected override void Init()
    {
        Use(0, OpenBtn0, Dolls, Sound("wood.tap", .7, 1.1), Play(anim0, Enable(Goto[0])))
            .Else(Sound("wood.tap"), Replay(aniHop));       // the dolls hop, and the two empty places gleam
        Pick(1, GetMc0, Mc0, Grabber);
        Solved(2, Goto[0], Sound("cupboard.open"), Play(anim1, Show(GetMc0)));
    }
}

sealed class Dovra_49_7_0 : RoomPart        // the windows of the dolls' house
{
    /// <summary>The window of each doll, counted from the top left: at the start, and in the solution, which three sheets show.</summary>
    public static readonly int[] curType = [1, 4, 6, 0, 7, 2, 3, 5], tarType = [6, 2, 0, 4, 3, 7, 5, 1];

    ClickButton[] openBtns;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Dovra_49_GameInfo6", "Dovra_49_GameInfo7", "Dovra_49_GameInfo8"), Clue("Dovra_49_GameInfo2")));
        Win(Swap(openBtns, curType, tarType, clue: "Dovra_49_GameInfo2", sound: "wisk_49_jimu", seconds: .6).Lands().Quiet(),
            UseUp(BedSheet), UseUp(DoorSheet), UseUp(WardrobeSheet));
    }
}

sealed class Dovra_49_8 : RoomPart          // the wardrobe with a sheet on it
{
    ClickButton GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init() => Press(0, GetMc0, Clue("Dovra_49_GameInfo8"), Sound("page"), Play(anim0, Take(WardrobeSheet, Mc0), Hide(Mc0)));
}
