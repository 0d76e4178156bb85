// Level 27: a washing machine overflows. Its ring and its tap stop the foam.
// Then the airer and the ironing roller pull the wet sheets aside, and a cart gets out through the back.

using System.Numerics;
using static Dovra_27;

sealed class Dovra_27 : RoomPart            // the launderette; a giant lives in the washing machine and wants to get out
{
    public const int Ring = 0, HalfWheel = 1, Crank = 2, Scissors = 4, ZipPull = 5, Sock = 6, Token = 7, AirerPhoto = 8;
    public static readonly ItemPiece OtherHalf = new(HalfWheel, 2);

    static readonly ToolItem[] Items = Table(
        Row(Ring), Row(HalfWheel, pieces: 2), Row(Crank), Row(HalfWheel, pieces: 2), Row(Scissors), Row(ZipPull),
        Row(Sock), Row(Token), Row(AirerPhoto, info: "item8Show"));

    public const int SheetsPulled = 0, FoamStopped = 2;
    const float FoamRises = 190;            // in the units of the machine's drawing

    Anim aniOpen, aniOpen1, aniDoor, aniGuaiWu, aniSway; NextButton nextButton;

    protected override void Init()
    {
        Loop("rain.loop", volume: .45);
        var foam = new Flood(this, aniGuaiWu, "foam", (foam, height) => foam.Position = foam.Home - new Vector2(0, FoamRises * height),
            [("bubbles", .1), ("foam.yawn", 1.9), ("cloth", 3.6), ("water.splash", 4.9)]);
        Start(Hide(aniGuaiWu));
        Shown(Call(foam.Begin));
        Step(FoamStopped, Set(foam.Stop));
        // The roller pulls at the sheets, but the airer still holds them.
        Shown(If(() => Did(SheetsPulled) && !Did(1), Sound("cloth", .2), Replay(aniSway)));

        Step(SheetsPulled, If(() => Did(1), Do(20)));
        Solved(1, Goto[5], Sound("curtain", .3), Play(aniOpen1, If(() => Did(SheetsPulled), Do(20))));
        Step(20, Sound("curtain", .3), Play(aniOpen, Enable(Goto[6])));
        Solved(17, Goto[6], Sound("openDoorSnd"), Play(aniDoor, Show(nextButton)));
    }
}

sealed class Dovra_27_0 : RoomPart          // the basket, with the missing parts of the machine on top
{
    ClickButton[] GetMc; SceneObject[] mc;

    protected override void Init()
    {
        Pick(0, GetMc[0], mc[0], Ring);
        Pick(1, GetMc[1], mc[1], HalfWheel);
    }
}

sealed class Dovra_27_1 : RoomPart          // the soap box
{
    ClickButton butGetItem; SceneObject goItem; Anim aniOpen;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("box.open"), Play(aniOpen, Enable(butGetItem)));
        Pick(1, butGetItem, goItem, Crank);
    }
}

sealed class Dovra_27_1_0 : RoomPart        // the four wheels of the soap box
{
    static readonly int[] answerValue = [0, 5, 4, 2];       // the steps of washing: 0 tub, 5 twisted towel, 4 line, 2 iron; not in use: 1 triangle, 3 drum

    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, answerValue, clue: "Dovra_27_GameInfo0", sound: "lock.wheel"));
}

sealed class Dovra_27_2 : RoomPart          // the ironing roller, and the bag below it
{
    ClickButton butGetItem, OpenBtn0, GetMc0, butUseItem; SceneObject goItem, mc0; Anim anim0, ani0, aniBag;

    protected override void Init()
    {
        Pick(2, butGetItem, goItem, OtherHalf);
        Use(0, OpenBtn0, ZipPull, Sound("zip", .2), Play(anim0, Enable(GetMc0))).Else(Sound("cloth", .1, .5), Replay(aniBag));
        Pick(1, GetMc0, mc0, Sock);
        // The sheets that the roller pulls hang in the room.
        Use(3, butUseItem, Crank, Sound("gears", .6), Sound("steam", 1.4), Play(ani0, Close(), Do<Dovra_27>(SheetsPulled)));
    }
}

sealed class Dovra_27_3 : RoomPart          // the dryer, with a waving sock inside
{
    ClickButton butGetItem, OpenBtn0, GetMc0; SceneObject goItem, mc0; Anim anim0, aniSock;

    protected override void Init()
    {
        Pick(2, butGetItem, goItem, Scissors);
        Use(0, OpenBtn0, Token, Sound("coin.in", .5), Sound("bubbles", .9), Sound("cupboard.open", 1.8), Play(anim0, Enable(GetMc0)))
            .Else(Sound("cloth", .2, .6), Replay(aniSock));
        Pick(1, GetMc0, mc0, ZipPull);
    }
}

sealed class Dovra_27_4 : RoomPart          // the winter coat; one of its buttons is the star
{
    ClickButton butGetItem; SceneObject goItem; GetStarsButtonV2 star;

    protected override void Init() => Pick(1, butGetItem, goItem, Token);
}

sealed class Dovra_27_4_0 : RoomPart        // the coat's pocket: the label stays sewn in, but the player can take the photo
{
    ClickButton OpenBtn0, GetMc0, label; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Use(0, OpenBtn0, Scissors, Sound("scissors", .3, .8, 1.2), Sound("cloth", 1.5), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, AirerPhoto, AtSight(Clue("Dovra_27_GameInfo0"), Clue("Dovra_27_GameInfo1")), Enable(label));
        On(label, Read("Dovra_27_GameInfo0"));
    }
}

sealed class Dovra_27_5 : RoomPart          // the airer: once all six garments hang there, they can be arranged like in the photo
{
    static readonly int[] hungOn = [3, 0, 4, 2, 5, 1];          // in the solution, clockwise from the back: 0 robe, 1 shirt, 2 sock, 3 scarf, 4 mitten, 5 cap
    static readonly int[] hungAtFirst = [4, 0, 5, 2, 1, 3];     // the place of each garment at the start

    ClickButton butUseItem; SceneObject goSock, photo; Anim ani0, aniHook; GemeRotate_17_27 gameBase;

    protected override void Init()
    {
        gameBase = new(this, hungAtFirst, [.. hungAtFirst.Select((_, garment) => Array.IndexOf(hungOn, garment))]);
        Start(Hide(photo));
        Use(0, butUseItem, Sock, Sound("cloth", .3), Sound("yek27_Move0", .9), Play(ani0, Hide(ani0), Show(goSock), Begins))
            .Else(Sound("yek27_Move0", .1), Replay(aniHook));    // one hook is empty
        Shown(If(() => Did(0), Begins));
        Host(1, gameBase, UseUp(AirerPhoto));
    }

    Effect Begins => If(() => CheckGameInfo("Dovra_27_GameInfo1"), Show(photo), Ready(gameBase));
}

sealed class Dovra_27_6 : RoomPart          // the back room: three rounds past the rolling baskets
{
    static readonly int[] tracks0 = [880, 510, 170, 510, 480, 330, 980, 330, 170, 190, 675, 190], bends0 = [420, 420];
    static readonly int[] tracks1 = [340, 530, 940, 530, 800, 350, 340, 350, 1110, 210, 640, 210], bends1 = [440, 440];
    static readonly int[] tracks2 = [1050, 540, 230, 540, 1050, 395, 480, 395, 230, 290, 675, 290, 880, 185, 400, 185], bends2 = [468, 468];

    GamePath_17_27 gameBase; Anim aniOpen;

    protected override void Init()
    {
        gameBase = new(this,
            new RollingBaskets(tracks0, bends0, begin: 80),
            new RollingBaskets(tracks1, bends1, begin: 291.8),
            new RollingBaskets(tracks2, bends2, begin: 248.7));
        FirstSeen(0, Sound("lamp.flicker"), Meanwhile(Play(aniOpen)));
        Unsaved(gameBase.Wanderers);
        Host(gameBase);
    }
}

sealed class Dovra_27_7 : RoomPart          // the washing machine: it needs a ring for its window and a wheel for its tap
{
    ClickButton butUseItem, butUseItem1; Anim ani0, ani01, ani012;

    protected override void Init()
    {
        var water = Loop("water.loop", volume: .35);
        // Time is short, so the tap wheel can go on meanwhile.
        Use(0, butUseItem, Ring, Sound("wood.turn", .6), Sound("lock.click", 1.3), Meanwhile(Play(ani0)));
        Use(1, butUseItem1, HalfWheel,
            Do<Dovra_27>(FoamStopped), Sound("lock.click", .5), Sound("wood.turn", .8), Volume(water, 0, 1.5), Meanwhile(Play(ani01), Play(ani012)));
    }
}
