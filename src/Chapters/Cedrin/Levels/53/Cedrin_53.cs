// Level 53: two sisters want to cross the frozen sea, but they have only one skate each.
// A scarf ties them together, the bell of home calls them back, and a last bow opens the stage door.

using static Cedrin_53;

sealed class Cedrin_53 : RoomPart           // a puppet theatre: three painted pictures slide past, one after the other
{
    public const int Sailor = 0, Skate = 1, Scarf = 2, Shears = 3, Bell = 4;
    public static readonly ItemPiece OtherSkate = new(Skate, 2);

    static readonly ToolItem[] Items = Table(Row(Sailor), Row(Skate), Row(Scarf), Row(Shears), Row(Bell), Row(Skate));

    public static readonly int[] lanternsOnFirs = [6, 3, 8, 5];     // the number of lanterns on each fir: slim, round, crooked, double
    public static readonly int[] firsOnCliff = [2, 3, 0, 1];        // the order of the firs on the cliff, which differs from the chest
    public static readonly int[] bowsOnRim = [3, 1, 0, 2];          // 0 arms up, 1 bent low, 2 a curtsey, 3 on its head
    public static readonly int[] figuresOnRim = [2, 3, 1, 0];       // the order of the figures on the bell, which differs from the stage

    public const int SkatesOn = 2, PuppetsBow = 14;

    ClickButton OpenBtn0, OpenBtn1, OpenBtn2, homeBell, lodge; GetStarsButtonV2 star; NextButton Next;
    Anim curtain, act0, act1, act2, act3, aniDizzy, aniBow, aniShutter, aniRing, aniLodge, aniDoor;

    protected override void Init()
    {
        Music("tnf_bihuo");
        Press(0, OpenBtn0, Sound("tnf_mubugkaiqi"), Play(curtain, Show(Goto[1], Goto[2], Goto[3], Goto[4])));

        // First the sisters try it alone, then tied together, then they hear the bell.
        Step(SkatesOn,
            Hide(Goto[1], Goto[2], Goto[3], Goto[4]), Sound("ice.skates", .8, 2), Sound("heads.bump", 4.5), Sound("bubbles", 5.2), Sound("whoosh", 7),
            Play(act0, [.14f, .45f, .55f, .74f], Show(Goto[0], Goto[6])));
        Solved(3, Goto[0], Sound("ice.skates", .2), Play(act1, Enable(OpenBtn1)));
        Use(1, OpenBtn1, Scarf,
            Hide(Goto[0], Goto[6]), Sound("cloth", .4), Sound("laugh.child", 1.6), Sound("ice.skates", 2.6, 4),
            Play(act2, [.24f, .44f, .85f], Show(Goto[5], Goto[7], Goto[8])))
            .Else(Sound("ice.skates"), Replay(aniDizzy));
        Solved(4, Goto[7],
            Hide(Goto[5], Goto[8]), Sound("home.bell"), Sound("ice.skates", 1.5, 3), Sound("door.open", 5.2), Sound("ice.skates", 6), Sound("applause", 8.6),
            Play(act3, [.14f, .5f, .6f, .76f], Sound("tnf_mubuguanshang"), Rewind(curtain, Enable(OpenBtn2))));

        Press(5, OpenBtn2, Sound("tnf_mubu"), Play(curtain, Sound("wood.slide"), Play(aniShutter, Show(Goto[9]))));
        Step(PuppetsBow,
            Hide(Goto[9]), Sound("applause", .5),
            Play(aniBow, Sound("tnf_mubuguanshang"), Rewind(curtain, Sound("door.open"), Play(aniDoor, Show(Next), EndLevel()))));

        On(homeBell, Sound("home.bell"), Replay(aniRing), Read("Cedrin_53_GameInfo3"));
        Press(18, lodge, Sound("cloth"), Play(aniLodge, If(() => !StarIsTaken(), Enable(star))));
    }
}

sealed class Cedrin_53_0 : RoomPart         // the sea chest, with a scarf long enough for two
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("box.open"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Scarf, Done());
    }
}

sealed class Cedrin_53_0_0 : RoomPart       // the four wheels of the chest: firs with lanterns
{
    ClickButton[] clickPassword;

    protected override void Init() => Win(0, Wheels(clickPassword, lanternsOnFirs, clue: "Cedrin_53_GameInfo0", sound: "click"));
}

sealed class Cedrin_53_1() : _Template_PickupItem(Sailor);     // a wooden sailor on a coil of rope

sealed class Cedrin_53_2 : RoomPart         // the harbour model, with two skates as the prize for lighting both lighthouses
{
    ClickButton openBtn0, getMc0, getMc1; SceneObject mc0, mc1, hollow; Anim anim0; PuzzleBridgeGames game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, Sailor, Sound("wood.tap"), Hide(hollow), Show(game.Found), Ready(game)).Else(Sound("wood.tap"));
        Host(1, game, Sound("moveChouTi"), Play(anim0, Enable(getMc0, getMc1)));
        Pick(2, getMc0, mc0, Skate);
        Pick(3, getMc1, mc1, OtherSkate);
    }
}

/// <summary>One of the sisters in her window, with one bare foot. When both have their skate, they try the ice.</summary>
abstract class Sister(string skate, string otherSkate) : RoomPart
{
    ClickButton OpenBtn0; Anim anim0, aniToes;

    protected override void Init() =>
        Use(0, OpenBtn0, Skate, Clue(skate), Sound("cloth", .5), Sound("laugh.child", 1),
            Play(anim0, If(() => CheckGameInfo(otherSkate), Close(), Do<Cedrin_53>(SkatesOn)))).Else(Sound("laugh.child"), Replay(aniToes));
}

sealed class Cedrin_53_3() : Sister("Cedrin_53_GameInfo1", "Cedrin_53_GameInfo2");     // the elder one
sealed class Cedrin_53_4() : Sister("Cedrin_53_GameInfo2", "Cedrin_53_GameInfo1");     // the younger one

sealed class Cedrin_53_5 : RoomPart         // the bell of home, overgrown with thorns
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniThorns;

    protected override void Init()
    {
        Use(0, OpenBtn0, Shears, Sound("scissors", .2, .8, 1.4), Play(anim0, Enable(GetMc0))).Else(Sound("leaves"), Replay(aniThorns));
        Pick(1, GetMc0, mc0, Bell);
    }
}

sealed class Cedrin_53_6 : RoomPart         // four firs: their snow slides off when the player first comes near
{
    Anim aniSnow;

    protected override void Init()
    {
        Shown(Clue("Cedrin_53_GameInfo0"));
        Unveil(0, aniSnow, "firs.shed");
    }
}

sealed class Cedrin_53_7 : RoomPart         // the tower's empty arch: the first stroke shakes the ice off the bell
{
    ClickButton OpenBtn0; Anim anim0, aniHook;

    protected override void Init() =>
        Use(0, OpenBtn0, Bell, Clue("Cedrin_53_GameInfo3"), Sound("home.bell", .9, 2.1), Sound("ice.crack", 1.6), Play(anim0))
            .Else(Sound("iron.knock"), Replay(aniHook));
}

sealed class Cedrin_53_8() : _Template_PickupItem(Shears);     // garden shears on a stump

sealed class Cedrin_53_9 : RoomPart         // the prompter's box: he has forgotten how the puppets bow
{
    ClickButton[] clickPassword;

    protected override void Init()
    {
        int[] sistersChanged = [bowsOnRim[1], bowsOnRim[0], .. bowsOnRim[2..]];
        Effect[] ready = [Finish(0), Close(), Do<Cedrin_53>(PuppetsBow)];
        var bows = Wheels(clickPassword, bowsOnRim, clue: "Cedrin_53_GameInfo3", sound: "click").MayBeGuessed();
        Win(0, bows, ready);
        Win(1, bows.Also(sistersChanged, "Cedrin_53_GameInfo3").MayBeGuessed(), ready);        // a separate step, so that the box stays as the player set it
    }
}
