// Level 52: a badger has locked up the player in place of the fox.
// Through a hatch the player gets at his files, opens the grille with the thief's track, and then his round door.

using static Elmaq_52;

sealed class Elmaq_52 : RoomPart            // the cell
{
    public const int Wire = 0, Spoon = 1, Matches = 2, Key = 3, Archive = 4, Badge = 5, HintPaper = 7, HotPaper = 8;
    public static readonly ItemPiece OtherHalf = new(Badge, 2);

    static readonly ToolItem[] Items = Table(
        Row(Wire), Row(Spoon), Row(Matches), Row(Key), Row(Archive, info: "item4Show"),
        Row(Badge, pieces: 2), Row(Badge, pieces: 2), Row(HintPaper, window: "tool_0"), Row(HotPaper, info: "item7Show"));

    Anim anim2;     // the grille goes up
    Anim anim3;     // the hatch springs open

    protected override void Init()
    {
        GotoRoom[53].clickSnd = "wisk_52_zhuanchang";
        Solved(1, Goto[5], Sound("latch"), Play(anim3, Enable(GotoRoom[53])));
        Solved(2, Goto[2], Sound("wisk_Di"), Sound("chain", .2), Play(anim2, Enable(Goto[3], Goto[4])));
    }
}

sealed class Elmaq_52_1() : _Template_PickupItem(Wire);     // coat hooks

sealed class Elmaq_52_2 : RoomPart          // the grille, which opens for the thief's track: duck, goat, hare, and at last a fox
{
    static readonly int[] thief = [2, 3, 5, 0];

    ClickButton[] baseButtons; SceneObject[] allShowImgs, keyLights; Anim errAnim;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Elmaq_52_Mask0", "Elmaq_52_Mask1", "Elmaq_52_Mask2"), Clue("Elmaq_52_GameInfo0")));
        Win(Keys(baseButtons, allShowImgs, thief, clue: "Elmaq_52_GameInfo0", sound: "wisk_mima1").Lights(keyLights).Wrong(errAnim, "wisk_Error"),
            UseUp(Archive));
    }
}

sealed class Elmaq_52_3() : _Template_PickupItem(Spoon);     // supper

sealed class Elmaq_52_4 : RoomPart          // the bed, with matches under the pillow and a loose stone behind it
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0, GetMc1; SceneObject Mc0, Mc1; Anim anim0, anim1;
    GetStarsButtonV2 star;                  // in a hole of the blanket

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("cloth"), Play(anim0, Enable(GetMc0, OpenBtn1)));
        Pick(1, GetMc0, Mc0, Matches);
        Use(2, OpenBtn1, Spoon, Sound("stone.press", .3, .8), Sound("wood.thud", 1.5), Play(anim1, Enable(GetMc1)));
        Pick(3, GetMc1, Mc1, Key);
    }
}

sealed class Elmaq_52_5 : RoomPart          // the hatch, whose bolt is on the other side
{
    ClickButton OpenBtn0; Anim anim0, aniRattle;

    protected override void Init() =>
        Use(0, OpenBtn0, Wire, Sound("iron.knock", .8), Sound("wood.creak", 1.5), Play(anim0)).Else(Sound("iron.knock"), Replay(aniRattle));
}

sealed class Elmaq_52_Room53 : RoomPart     // the constable's office
{
    Anim anim2; NextButton next;            // the round door rolls aside

    protected override void Init()
    {
        GotoRoom[52].clickSnd = "wisk_52_zhuanchang";
        Solved(3, Goto[3], Sound("stone.slide.long"), Play(anim2, Show(next)));
    }
}

sealed class Elmaq_52_Room53_0 : RoomPart   // the constable's desk, with his boots on it
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0, GetMc1; SceneObject Mc0, Mc1, Mc1_1; Anim anim0, anim1, aniStuck;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("drawer.open"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, Mc0, Archive, Clue("Elmaq_52_Mask1"));
        Use(2, OpenBtn1, Key, Sound("key.turn"), Sound("drawer.open", .7), Play(anim1, Enable(GetMc1))).Else(Sound("door.stuck"), Replay(aniStuck));
        Pick(3, GetMc1, Mc1, HintPaper, Take(Badge, Mc1_1), Hide(Mc1_1));
    }
}

sealed class Elmaq_52_Room53_0_0 : RoomPart // his computer: one tap wakes it, the next opens the file
{
    ClickButton OpenBtn0, OpenBtn1; Anim anim0, anim1;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("power.up"), Play(anim0, Enable(OpenBtn1)));
        Press(1, OpenBtn1, Sound("page"), Play(anim1), Clue("Elmaq_52_Mask0"));
    }
}

sealed class Elmaq_52_Room53_1 : RoomPart   // the files
{
    ClickButton GetMc0; SceneObject Mc0, mima1, mima2; Anim anim0;

    protected override void Init()
    {
        Solved(1, Goto[0], Hide(mima1), Show(mima2), Sound("drawer.open"), Play(anim0, Enable(GetMc0)));
        Pick(0, GetMc0, Mc0, OtherHalf);
    }
}

sealed class Elmaq_52_Room53_1_0 : RoomPart // the lock of the files: a badger's favourite foods
{
    public static readonly int[] foodPwd = [2, 5, 1, 6, 3];
    public static readonly int[] foodNote = [2, 0, 4, 1, 3];    // the note lists the wheels out of order, each with its dots

    ClickButton[] baseButtons;

    protected override void Init() => Win(Wheels(baseButtons, foodPwd, clue: "Elmaq_52_GameInfo1", sound: "wisk_mima").Quiet(), UseUp(HotPaper));
}

sealed class Elmaq_52_Room53_2 : RoomPart   // a glass at the end of a long tube, which shows the snow above
{
    Anim aniFog;

    protected override void Init()
    {
        Loop("wisk_52_jiankong");
        Shown(Clue("Elmaq_52_Mask2"));
        Unveil(0, aniFog, "wind");
    }
}

sealed class Elmaq_52_Room53_3 : RoomPart   // the round door, which needs the badge, and all things in their rings
{
    // Twelve places, ring by ring from the left, clockwise: the position of each, the line that it lies on, and the direction to the lamp of that line.
    // Line 0 is the upper row, 1 the right column, 2 the left column and 3 the lower row. The lamp of each is in the middle of the ring with its number.
    static readonly int[] spinX = [-260, -130, -130, 0, 130, 260, -260, 0, -130, 130, 260, 130];
    static readonly int[] spinY = [-130, -260, 0, -130, -260, -130, 130, 130, 260, 0, 130, 260];
    static readonly int[] spinOwner = [0, 2, 2, 0, 1, 0, 3, 3, 2, 1, 3, 1], spinTurn = [0, 90, 90, 180, 90, 180, 0, 0, 270, 270, 180, 270];

    // The place of each thing at first. Things are numbered by the places where they belong.
    static readonly int[] spinStart = [2, 4, 5, 10, 3, 11, 0, 1, 7, 6, 9, 8];

    ClickButton OpenBtn0; Anim anim0, aniJolt; SpinGame_52 spinGame;

    protected override void Init()
    {
        spinGame = new(this, spinStart, spinOwner) { Solution = [0, 1, 1, 0, 0, 3, 1, 2, 2, 3, 3, 2, 0, 1, 3] };
        Use(0, OpenBtn0, Badge, Sound("wisk_52_huizhang", .7), Sound("bolt", 1.1), Play(anim0, Ready(spinGame))).Else(Sound("iron.knock"), Replay(aniJolt));
        Host(spinGame);
    }
}

sealed class Elmaq_52_tool_0 : RoomPart     // the empty paper, whose writing comes out when it gets warm
{
    ClickButton OpenBtn0; SceneObject board; Anim anim0;

    protected override void Init() =>
        Use(0, OpenBtn0, Matches, UseUp(HintPaper), Clue("Elmaq_52_GameInfo1"), Sound("match"), Play(anim0, Take(HotPaper, board), Close()));
}
