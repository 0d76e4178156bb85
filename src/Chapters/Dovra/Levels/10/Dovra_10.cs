// Level 10: a young whale waits at the lock gate. Seven toy boats, sent off in the right order, reveal a letter with the code that lifts the gate.

using static Dovra_10;
using static Dovra_10_0;

sealed class Dovra_10 : RoomPart            // the canal lock by night
{
    public const int Scissors = 0, LockerKey = 1, Fuse = 2, Screwdriver = 3, Boats = 4, Bottle = 6, Letter = 7, Toolbox = 8;
    public static readonly ItemPiece OtherBoat = new(Boats, 2);

    static readonly ToolItem[] Items = Table(
        Row(Scissors), Row(LockerKey), Row(Fuse), Row(Screwdriver), Row(Boats, pieces: 2), Row(Boats, pieces: 2),
        Row(Bottle, window: "tool_1"), Row(Letter, info: "item7Show"), Row(Toolbox, window: "tool_0"));

    public const int GateLifted = 11;

    Anim an0; NextButton next;

    protected override void Init()
    {
        Loop("water.loop", volume: .35);
        Step(GateLifted, Sound("sarn_10shimen"), Sound("chain", .2, 1), Sound("whale", 1.4), Sound("water.splash", 2.2), Meanwhile(Play(an0, Show(next))));
    }
}

sealed class Dovra_10_0 : RoomPart          // the keeper's desk
{
    public const int ComputerDone = 3;

    ClickButton getMc0, getMc1; SceneObject mc0, mc1;

    protected override void Init()
    {
        Pick(0, getMc0, mc0, LockerKey);
        Pick(1, getMc1, mc1, Scissors);
        Step(ComputerDone, Hide(Goto[0]));
    }
}

sealed class Dovra_10_0_0 : RoomPart        // the computer; it switches off if the player leaves before entering the right code
{
    static readonly int[] endArr = [4, 1, 6, 2];        // 0 fish, 1 crab, 2 seahorse, 3 turtle, 4 octopus, 5 shell, 6 whale, 7 starfish

    ClickButton openBtn0; ClickButton[] btnArr; SceneObject[] renderArr, keyLights; SceneObject jiemian1, btncont; Anim an0, an2;

    protected override void Init()
    {
        Unsaved(openBtn0, btncont, an0);
        foreach (var camera in Goto[..4]) camera.clickSnd = "sarn_10diannaodianji";
        Shown(Clue("Dovra_10_GameInfo0"));
        On(openBtn0, Sound("sarn_10diannao0"), Hide(openBtn0), Finish(1, actions: 1), Play(an0, Show(btncont)));
        Hidden(If(() => !Did(0), Finish(1, actions: 0), Hide(btncont), Show(openBtn0), Call(() => an0.Pose(0))));
        var code = Keys(btnArr, renderArr, endArr, clue: "Dovra_10_GameInfo1", sound: "elelocks")
            .Lights(keyLights).Wrong("sarn_10diannancuowu").Behind(openBtn0).Anew();
        Win(0, code, Finish(1), UseUp(Letter), Hide(jiemian1), Sound("sarn_10diannao1"), Play(an2, Show(Goto[..4])));
    }
}

abstract class HarbourCamera : RoomPart     // a camera picture, which emerges from the snow each time
{
    ClickButton openBtn0; Anim aniSnow;

    protected override void Init()
    {
        foreach (var button in Goto[..].Append(openBtn0)) button.clickSnd = "sarn_10diannaodianji";     // one camera can be brought closer
        On(openBtn0, Close());
        Grown(Sound("camera.snow"), Replay(aniSnow));
    }
}

sealed class Dovra_10_0_0_0 : HarbourCamera;        // at the crane

sealed class Dovra_10_0_0_1 : HarbourCamera;        // at the lighthouse

sealed class Dovra_10_0_0_2 : HarbourCamera;        // at the gate

sealed class Dovra_10_0_0_3 : HarbourCamera;        // at the ferry

sealed class Dovra_10_0_0_2_0 : RoomPart            // a closer look at the gate, with the button that lifts it
{
    ClickButton openBtn0, openBtn1; Anim an0;

    protected override void Init()
    {
        openBtn0.clickSnd = "sarn_10diannaodianji";
        On(openBtn0, Close());
        Press(0, openBtn1, Do<Dovra_10_0>(ComputerDone), Sound("sarn_10anniu", .2), Sound("shine", .5), Play(an0, Open<Dovra_10>(), Do<Dovra_10>(GateLifted)));
    }
}

sealed class Dovra_10_1 : RoomPart          // the locker
{
    ClickButton openBtn0; SceneObject getobj; Anim an0;

    protected override void Init() =>
        Use(0, openBtn0, LockerKey, Sound("unlock", .5), Sound("cupboard.open", 1), Play(an0, Take(Toolbox, getobj), Hide(getobj)))
            .Else(Refuse(), Sound("door.stuck"));
}

sealed class Dovra_10_2 : RoomPart          // the coil of rope
{
    ClickButton getMc0; SceneObject mc0;

    protected override void Init() => Pick(0, getMc0, mc0, Fuse);
}

sealed class Dovra_10_3 : RoomPart          // the sonar
{
    static readonly int[] xArr = [1, 1, 3, 3, 5, 1, 7, 2, 1, 8, 9, 0, 7, 0, 4, 0];                      // two numbers for each row, 0 for none
    static readonly int[] yArr = [3, 0, 2, 2, 7, 0, 7, 0, 7, 0, 6, 0, 4, 0, 3, 0, 2, 3, 4, 0, 2, 0];    // two numbers for each column
    static readonly int[] picture =
    [
        0, 0, 0, 0, 0, 0, 0, 0, 1, 0, 1,
        0, 0, 1, 1, 1, 0, 0, 0, 1, 1, 1,
        0, 1, 1, 1, 1, 1, 0, 0, 0, 1, 0,
        1, 1, 1, 1, 1, 1, 1, 0, 1, 1, 0,
        1, 0, 1, 1, 1, 1, 1, 1, 1, 1, 0,
        1, 1, 1, 1, 1, 1, 1, 1, 1, 0, 0,
        0, 1, 1, 1, 1, 1, 1, 1, 0, 0, 0,
        0, 0, 1, 1, 1, 1, 0, 0, 0, 0, 0
    ];

    ClickButton openBtn0, openBtn1, getMc0; SceneObject mc0; Anim an0, an1, aniFuse; Lev10ShuduGame game;

    protected override void Init()
    {
        game = new(this, xArr, yArr, picture) { Asks = Asks.Once };
        Use(0, openBtn0, Screwdriver, Sound("screw", .3, .8, 1.3, 1.8), Sound("metal.drop", 2.5), Play(an0, Show(openBtn1)))
            .Else(Refuse(), Sound("iron.knock"));
        Use(1, openBtn1, Fuse, Sound("lock.click", .7), Sound("power.up", .9), Play(aniFuse, Ready(game)));
        Host(2, game, Sound("whale"), Sound("drawer.open", .9), Play(an1, Show(getMc0)));
        Pick(3, getMc0, mc0, OtherBoat);
    }
}

sealed class Dovra_10_4 : RoomPart          // the fishing net
{
    ClickButton openBtn0; SceneObject getobj; Anim an0;

    protected override void Init() => Use(0, openBtn0, Scissors, Sound("snip", .3, .7), Sound("cloth", 1.1), Play(an0, Take(Boats, getobj), Hide(getobj)));
}

sealed class Dovra_10_5 : RoomPart          // the model of the canal, with a bottle behind it
{
    static readonly int[] pswArr = [3, 0, 5, 1, 6, 2, 4];       // the flags of the boats in the order of departure

    ClickButton openBtn0, getMc0; SceneObject mc0, board; SceneObject[] moveArr; Anim an0, an1; Lev10LetterGame game;

    protected override void Init()
    {
        game = new(this, pswArr) { WaitsFor = "Dovra_10_GameInfo0", Asks = Asks.Never };
        Use(0, openBtn0, Boats, Sound("piece.put", .7, 1), Play(an0, Hide(an0), Show(moveArr[2], moveArr[5]), Ready(game)));
        Host(1, game, Sound("sarn_10mutou"), Play(an1, Hide(board), Show(getMc0)));
        Pick(2, getMc0, mc0, Bottle);
    }
}

sealed class Dovra_10_tool_0 : RoomPart     // the toolbox; the player keeps it as long as the star is inside
{
    ClickButton openBtn0, openBtn1; SceneObject res0; Anim an0; GetStarsButtonV2 star;

    protected override void Init()
    {
        Press(0, openBtn0, Sound("box.open"), Play(an0, Show(openBtn1), Enable(star)));
        Pick(1, openBtn1, res0, Screwdriver, If(StarIsTaken, UseUp(Toolbox), Close()));
        On(star, If(() => Did(1), UseUp(Toolbox), Close()));
    }
}

sealed class Dovra_10_tool_1 : RoomPart     // the message in a bottle
{
    ClickButton openBtn0; SceneObject letter; Anim an0;

    protected override void Init() =>
        Press(0, openBtn0, Clue("Dovra_10_GameInfo1"), UseUp(Bottle), Sound("cork", .4), Sound("paper.put", 1), Play(an0, Take(Letter, letter), Close()));
}
