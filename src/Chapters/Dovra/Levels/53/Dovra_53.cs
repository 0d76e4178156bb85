// Level 53: a locksmith's dog has locked the shop and lies on a key. For a bone the dog moves aside.
// Then one lock leads to the next, up to the giant one on the door.

using static Dovra_53;
using static Dovra_53_3;

sealed class Dovra_53 : RoomPart            // the shop
{
    public const int Paper = 0, Strip = 1, RoundKey = 2, SquareKey = 3, Blank = 4, Wheel = 5, Bone = 6, Stone = 7, GiantKey = 10;
    public static readonly ItemPiece OtherHalf = new(Stone, 2);

    static readonly ToolItem[] Items = Table(
        Row(Paper, info: "item0Show"), Row(Strip, info: "item1Show"), Row(RoundKey), Row(SquareKey), Row(Blank), Row(Wheel), Row(Bone),
        Row(Stone, pieces: 2), Row(Stone, pieces: 2), Row(GiantKey));

    public const int DoorOpened = 4;

    ClickButton butUseItem, clickSound; Anim ani0, aniGrowl, aniWag, aniDoor; NextButton nextButton;

    protected override void Init()
    {
        Loop("wind.loop", volume: .45);
        Use(0, butUseItem, Bone, Sound("yek53_Gou2"), Sound("cloth", .7, 1.4), Play(ani0, Enable(clickSound), Show(Goto[7])))
            .Else(If(() => !aniGrowl.IsPlaying, Sound("yek53_Gou"), Replay(aniGrowl)));
        Answers(clickSound, aniWag, "yek53_Gou2", inTurn: true);
        Step(DoorOpened, Hide(Goto[6]), Sound("yek_KaiMen"), Play(aniDoor, Show(nextButton)));
    }
}

sealed class Dovra_53_0 : RoomPart          // the workbench
{
    ClickButton GetMc0, GetMc1; SceneObject mc0, mc1;

    protected override void Init()
    {
        Pick(0, GetMc0, mc0, RoundKey);
        Pick(1, GetMc1, mc1, Stone);
    }
}

sealed class Dovra_53_1 : RoomPart          // the chest: a lid, and a flap with two keyholes
{
    ClickButton butOpen0, butGetItem, butUseItem, butGetItem1; SceneObject goItem, goItem1; Anim aniOpen0, ani0, ani02, aniOpen2;

    protected override void Init()
    {
        Shown(Clue("Dovra_53_GameInfo01"));
        Press(1, butOpen0, Sound("box.open"), Play(aniOpen0, Show(butGetItem)));
        Pick(2, butGetItem, goItem, Bone);
        var opens = If(() => Did(0, 20), Clue("Dovra_53_GameInfo03"), Sound("cupboard.open"), Play(aniOpen2, Show(butGetItem1)));
        Use(0, butUseItem, RoundKey, Sound("unlock", .6), Play(ani0, opens));
        Use(20, butUseItem, SquareKey, Sound("unlock", .6), Play(ani02, opens));
        Pick(11, butGetItem1, goItem1, Wheel);
    }
}

sealed class Dovra_53_2 : RoomPart          // the old safe
{
    ClickButton butGetItem, butGetItem1; SceneObject goItem, goItem1; Anim aniOpen;

    protected override void Init()
    {
        Pick(1, butGetItem, goItem, Paper, AtSight(Clue("Dovra_53_GameInfo02")));
        Solved(11, Goto[0], Sound("safe.open"), Play(aniOpen, Show(butGetItem1)));
        Pick(10, butGetItem1, goItem1, Blank);
    }
}

sealed class Dovra_53_2_0 : RoomPart        // the bolts of the safe, each with the sign of a stone
{
    static readonly int[] winClickIndex = [4, 0, 3, 5, 1, 2];       // the stones in the order of the bolts

    ClickButton butUseItem; ClickButton[] clickButtons; Anim ani0, goLight; Anim[] opens;

    protected override void Init()
    {
        Use(0, butUseItem, Stone, Sound("stone.press", .9), Show(clickButtons[3]), Play(ani0, SolveThis()));
        Grown(If(() => Did(0), SolveThis()));
        Win(Keys(clickButtons, [], winClickIndex, sound: "yek53_BaoShiMove").Opens(opens).AtOnce().Fanfare().WinAfter(.7).Pace(.6), Play(goLight));
    }
}

sealed class Dovra_53_3 : RoomPart          // the wall cabinet, whose lock needs its missing wheel
{
    public const int WheelInserted = 0;

    ClickButton butOpen0, butUseItem, butGetItem; SceneObject goItem; Anim aniOpen0, ani0, aniOpen;

    protected override void Init()
    {
        Press(1, butOpen0, Sound("cupboard.open"), Play(aniOpen0, Show(Goto[0])));
        Use(WheelInserted, butUseItem, Wheel, Sound("lock.wheel", .8), Play(ani0));
        Solved(11, Goto[0], Sound("lock.open"), Play(aniOpen, Show(butGetItem)));
        Pick(2, butGetItem, goItem, OtherHalf);
    }
}

sealed class Dovra_53_3_0 : RoomPart        // the four wheels of the cabinet, with the pieces of a torn picture above them
{
    static readonly int[] answerValue = [3, 1, 4, 2];       // keys by their heads: 0 ring, 1 square, 2 clover, 3 heart, 4 triangle, 5 crown

    ClickButton[] clickPassword; ClickButton frame, gap; Anim join, recall; Anim[] goLights;

    bool HasAllPieces => CheckGameInfo("Dovra_53_GameInfo01", "Dovra_53_GameInfo02", "Dovra_53_GameInfo03");

    protected override void Init()
    {
        var wheels = Wheels(clickPassword, answerValue, clue: "Dovra_53_GameInfo0", sound: "yek_ChiLunDianJi").Press(goLights);
        Step(0, Clue("Dovra_53_GameInfo0"), UseUp(Paper), Sound("paper.put", .5, .9, 1.3), Meanwhile(Play(join, Call(wheels.Judge))));
        Grown(If(() => HasAllPieces && !Did(0), Do(0)));
        var remember = If(() => !HasAllPieces && CheckGameInfo("Dovra_53_GameInfo01", "Dovra_53_GameInfo03"), Sound("page"), Replay(recall));
        Grown(remember);
        On(frame, remember);
        On(gap, Needs(Wheel), Do<Dovra_53_3>(WheelInserted));       // the player can also insert the missing wheel here
        Win(wheels);
    }
}

sealed class Dovra_53_4 : RoomPart          // the machine that cuts the key and prints a strip about it
{
    ClickButton butUseItem; SceneObject goItem; Anim ani0;

    protected override void Init() =>
        Use(0, butUseItem, Blank,
            Clue("Dovra_53_GameInfo1"), Sound("lock.click", .4), Sound("drill", .8), Sound("page", 2.4), Play(ani0, Take(Strip, goItem), Hide(goItem)));
}

sealed class Dovra_53_5 : RoomPart          // the key board, which the machine wakes; the strip has a tooth for each animal, and their lengths give the order
{
    static readonly int[] clickIndex = [2, 5, 0, 4, 1, 3];      // 0 cat, 1 duck, 2 frog, 3 snail, 4 owl, 5 rabbit

    ClickButton butGetItem, dead; ClickButton[] clickButtons; SceneObject[] goIcon; SceneObject goItem; Anim aniOpen, aniDead; Anim[] opens;

    protected override void Init()
    {
        var keys = Keys(clickButtons, [], clickIndex, clue: "Dovra_53_GameInfo1", sound: "yek_Click")
            .Opens(opens).EitherWay().Wrong(null).JudgeAfter(.2).WinAfter(.2);
        keys.Changed += () => goIcon.Only(keys.Now.LastOrDefault(key => key >= 0, -1));     // the window shows the animal pressed last
        Win(0, keys, UseUp(Strip), Sound("gameWin"), Sound("gate.open"), Play(aniOpen, Show(butGetItem)));
        Pick(1, butGetItem, goItem, GiantKey);
        On(dead, CantDo(), Sound("door.stuck"), Replay(aniDead));
    }
}

sealed class Dovra_53_6 : _Template_EmptyRoom { GetStarsButtonV2 star; }      // the giant lock across the door

sealed class Dovra_53_6_0 : RoomPart        // the cover of the giant lock
{
    ClickButton butUseItem; Anim ani0;

    protected override void Init() => Use(0, butUseItem, GiantKey, Sound("key.turn", .8), Sound("iron.slide", 1.6), Play(ani0, Show(Goto[0])));
}

sealed class Dovra_53_7() : _Template_PickupItem(SquareKey);     // the dog's basket

sealed class Dovra_53_6_0_0 : RoomPart      // the pins of the giant lock
{
    Anim aniOpen; G53_KeyGame g53_KeyGame;

    protected override void Init()
    {
        g53_KeyGame = new(this);
        Host(0, g53_KeyGame, Sound("lock.open", .3), Play(aniOpen, Open<Dovra_53>(), Do<Dovra_53>(DoorOpened)));
    }
}
