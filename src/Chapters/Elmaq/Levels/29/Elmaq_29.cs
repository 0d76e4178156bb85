// Level 29: warm water, torn paper and a mat give the player three buttons, which bring light to the winter house.
// The door opens to a ring with the guests' footprints.

using static Elmaq_29;
using static Elmaq_29_5_0;

sealed class Elmaq_29 : RoomPart
{
    public const int Letter = 0, BreakerButton = 1, MailboxKey = 3, FireBoxKey = 4, LetterOpener = 5, Shovel = 6;
    public static readonly ItemPiece MatButton = new(BreakerButton, 2), IceButton = new(BreakerButton, 3);

    static readonly ToolItem[] Items = Table(
        Row(Letter, info: "item0Show"), Row(BreakerButton, pieces: 3), Row(BreakerButton, pieces: 3), Row(MailboxKey),
        Row(FireBoxKey), Row(LetterOpener), Row(Shovel, uses: 2), Row(BreakerButton, pieces: 3));

    public const int PowerOn = 6, DoorOpened = 7;

    SceneObject lv; Anim anim0; NextButton next;

    protected override void Init()
    {
        Loop("wind.loop", .5);
        Step(PowerOn, Sound("power.up"), Show(lv));
        Step(DoorOpened, Hide(Goto[5]), Sound("door.big"), Meanwhile(Play(anim0, Show(next))));
    }
}

sealed class Elmaq_29_0 : RoomPart      // the sledge, with a shovel and a sewn-up parcel
{
    ClickButton GetMc0, GetMc1, OpenBtn0; SceneObject Mc0, Mc1; Anim anim0, aniTug;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Shovel);
        Use(1, OpenBtn0, LetterOpener, Sound("tape.rip", .3, 1), Play(anim0, Enable(GetMc1))).Else(Sound("cloth"), Replay(aniTug));
        Pick(2, GetMc1, Mc1, FireBoxKey);
    }
}

sealed class Elmaq_29_1 : RoomPart      // two heaps of snow, with a snowman between them
{
    ClickButton GetMc0, OpenBtn0, OpenBtn1; SceneObject Mc0; Anim anim0, anim1; GetStarsButtonV2 star;

    protected override void Init()
    {
        Start(If(StarIsTaken, Hide(OpenBtn1), Play(anim1)));        // a star found earlier leaves an empty hole
        // Once the player has the star, nothing needs the shovel any more.
        Use(0, OpenBtn0, Shovel, Sound("snow.dig", .2, .8), Play(anim0, Enable(GetMc0), If(() => StarIsTaken() && Has(Shovel), UseUp(Shovel))));
        Pick(1, GetMc0, Mc0, MailboxKey);
        Use(2, OpenBtn1, Shovel, Sound("snow.dig", .2, .8), Play(anim1, Enable(star)));
    }
}

sealed class Elmaq_29_2 : RoomPart      // the letter box
{
    ClickButton GetMc0, OpenBtn0; SceneObject Mc0, Mc1; Anim anim0, aniRattle;

    protected override void Init()
    {
        Use(0, OpenBtn0, MailboxKey, Sound("key.turn", .3), Sound("box.open", 1), Play(anim0, Enable(GetMc0))).Else(Sound("door.stuck"), Replay(aniRattle));
        Pick(1, GetMc0, Mc0, Letter, Take(LetterOpener, Mc1), Hide(Mc1), Clue("Elmaq_29_Mask0"));
    }
}

sealed class Elmaq_29_3 : RoomPart      // the fire box, whose pipes are cold, with a button frozen in
{
    ClickButton GetMc0, OpenBtn0; SceneObject Mc0, anyy; Anim anim0, anim1, aniRattle;

    protected override void Init()
    {
        Use(0, OpenBtn0, FireBoxKey, Sound("key.turn", .3), Sound("cupboard.open", 1), Play(anim0, Enable(Goto[0])))
            .Else(Sound("door.stuck"), Replay(aniRattle));
        Solved(2, Goto[0], Sound("ice.crack"), Play(anim1, Enable(GetMc0)));
        Pick(1, GetMc0, Mc0, IceButton, Hide(anyy));
    }
}

sealed class Elmaq_29_3_0 : RoomPart    // the pipes: warm water must run around the ice and back
{
    // The shape of each pipe, then the cells of the pipes in rows of six. The last two cells are free.
    static readonly int[] pipeShapes = [0, 0, 0, 0, 0, 0, 4, 4, 4, 0, 0, 3, 5, 5, 5, 2, 3, 2];
    static readonly int[] pipeStart = [0, 5, 6, 11, 17, 18, 1, 13, 22, 2, 20, 10, 3, 7, 21, 16, 19, 12, 4, 23];
    static readonly int[] pipeGoal = [19, 4, 3, 21, 22, 1, 12, 5, 17, 2, 20, 10, 6, 23, 11, 16, 0, 18, 13, 7];

    Anim anim0; WaterPipeGame waterPipe;

    protected override void Init()
    {
        waterPipe = new(this, pipeShapes, pipeStart, pipeGoal);
        Host(0, waterPipe, Sound("bubbles"), Play(anim0));
    }
}

sealed class Elmaq_29_4 : RoomPart      // the larder, whose shutter is sealed with five strips of paper
{
    ClickButton GetMc0; ClickButton[] OpenBtn; SceneObject Mc0; Anim[] anims; Anim aniShutter;

    protected override void Init()
    {
        for (int i = 0; i < OpenBtn.Length; i++)
            Press(i, OpenBtn[i], Sound("tape.rip"), Play(anims[i], i == 0 ? [Enable(GetMc0), AllTorn()] : [AllTorn()]));
        Pick(5, GetMc0, Mc0, BreakerButton);
    }

    Effect AllTorn() => If(() => Did(0, 1, 2, 3, 4), Clue("Elmaq_29_GameInfo0"), Sound("wood.creak"), Play(aniShutter));
}

sealed class Elmaq_29_5 : RoomPart      // the steps, with the guests painted under the mat
{
    ClickButton GetMc0, OpenBtn0; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("curtain"), Clue("Elmaq_29_Mask1"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, Mc0, MatButton);
    }
}

sealed class Elmaq_29_5_0 : RoomPart    // the bells: a footprint for each guest, in the order of the letter
{
    public const int BellsLit = 1;

    static readonly int[] tarImgIndex = [3, 0, 5, 2, 1, 4];     // 0 mouse, 1 bear, 2 deer, 3 duck, 4 fox, 5 robin
    static readonly int[] matOrder = [2, 4, 0, 1, 5, 3];

    ClickButton asleep; ClickButton[] baseButtons; SceneObject liang; SceneObject[] allShowImgs, showLights; Anim aniAsleep;

    protected override void Init()
    {
        var bells = Keys(baseButtons, allShowImgs, tarImgIndex, clue: "Elmaq_29_GameInfo1", sound: "wisk_29_mima").Lights(showLights).Wrong("wisk_Error");
        Shown(If(() => CheckGameInfo("Elmaq_29_Mask0", "Elmaq_29_Mask1"), Clue("Elmaq_29_GameInfo1")));
        On(asleep, CantDo(), Sound("latch"), Replay(aniAsleep));        // without power, the panel only flashes the sign of the wall cupboard
        Step(BellsLit, Hide(asleep), Show(liang));
        Win(bells, UseUp(Letter), Open<Elmaq_29>(), Do<Elmaq_29>(DoorOpened));
    }
}

sealed class Elmaq_29_6 : RoomPart      // the wall cupboard
{
    SceneObject hong2, lv2; Anim anim0, anim1;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("cupboard.open"), Play(anim0, Enable(Goto[1])));
        Solved(1, Goto[1], Hide(hong2), Show(lv2), Play(anim1));
    }
}

sealed class Elmaq_29_6_0 : RoomPart    // the cupboard's lock: six foods, in the order of the larder's rail
{
    // The hare shows where the rail begins, which is at the other end in the larder.
    static readonly int[] m_answerValue = [4, 0, 2, 5, 1, 3];   // 0 carrot, 1 acorn, 2 fish, 3 corn, 4 mushroom, 5 cheese

    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, m_answerValue, clue: "Elmaq_29_GameInfo0", sound: "wisk_29_tuan").Quiet());
}

sealed class Elmaq_29_6_1 : RoomPart    // the breakers: a lever for each window
{
    static readonly int[] switchStatus = [0, 0, 1, 1, 1, 1, 1, 1, 0];

    // For the drawings: the position of each window.
    static readonly int[] windowX = [0, -94, 270, 94, 330, 206, -330, -206, -270];
    static readonly int[] windowY = [-470, -318, -318, -318, -132, -132, -132, -132, -318];

    ClickButton OpenBtn0; SceneObject obj_01, obj_03, obj_05, bare; Anim aniBare; ElectricBoxSwitchGame switchGame;

    protected override void Init()
    {
        switchGame = new(this, switchStatus) { MovesBeforeReady = true };
        Use(0, OpenBtn0, BreakerButton, Sound("latch", 0, .2, .4), Show(obj_01, obj_03, obj_05), Hide(bare), Ready(switchGame))
            .Else(Sound("iron.knock"), Replay(aniBare));
        Host(1, switchGame, Do<Elmaq_29>(PowerOn), Do<Elmaq_29_5_0>(BellsLit));
    }
}
