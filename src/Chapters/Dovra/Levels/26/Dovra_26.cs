// Level 26: a mouse keeps the key of a pizza van and wants a hot slice for it. The oven bakes one once its tin pizza is complete and turned the right way.
// Then the van drives off.

using static Dovra_26;

sealed class Dovra_26 : RoomPart            // the van with its side open like a stage
{
    public const int Handle = 0, SteeringWheel = 1, VanKey = 2, Tongs = 3, Tile = 4, Cutter = 5, TinSlice = 6, HotSlice = 7, Corkscrew = 11;
    public static readonly ItemPiece CounterSlice = new(TinSlice, 2), JarSlice = new(TinSlice, 3), CupboardSlice = new(TinSlice, 4);

    static readonly ToolItem[] Items = Table(
        Row(Handle), Row(SteeringWheel), Row(VanKey), Row(Tongs), Row(Tile), Row(Cutter), Row(TinSlice, pieces: 4), Row(HotSlice),
        Row(TinSlice, pieces: 4), Row(TinSlice, pieces: 4), Row(TinSlice, pieces: 4), Row(Corkscrew));

    ClickButton nextButton; Anim aniLamps, aniDrive;

    protected override void Init()
    {
        Loop("crickets.loop", volume: .5);
        Solved(12, Goto[6], Sound("engine.start", .2), Sound("switch", .9, 1.2, 1.5), Meanwhile(Play(aniLamps, Show(nextButton))));
        On(nextButton, Sound("wood.slide"), Sound("horn", 1.5), Sound("engine.start", 1.9), Play(aniDrive, EndLevel()));
    }

    /// <summary>The mouse has bitten a different plate out of each copy of the order. Any two copies show the whole row.</summary>
    public Effect ReadOrder() => If(() => Enumerable.Range(1, 3).Count(copy => CheckGameInfo($"Dovra_26_GameInfo0_{copy}")) > 1, Clue("Dovra_26_GameInfo0"));
}

sealed class Dovra_26_0() : _Template_PickupItem(Handle);     // the folding table with the oven's handle

sealed class Dovra_26_1 : RoomPart          // the oven: a tile behind the upper door, a hot slice behind the lower one, a tin slice on top
{
    ClickButton OpenBtn0, GetMc0, butGetItem, butGetItem1; SceneObject mc0, goItem, goItem1; Anim anim0, goOpen;

    protected override void Init()
    {
        Use(0, OpenBtn0, Handle, Sound("lock.click", .6), Sound("iron.door", 1), Play(anim0), Enable(GetMc0)).Else(Sound("iron.knock"));
        Pick(1, GetMc0, mc0, Tile);
        Pick(2, butGetItem, goItem, TinSlice);
        Solved(4, Goto[0], Sound("yek_DaKai_26"), Sound("fire.light", .7), Play(goOpen), Show(butGetItem1));
        Pick(3, butGetItem1, goItem1, HotSlice);
    }
}

sealed class Dovra_26_1_0 : RoomPart        // the tin pizza in the lower door
{
    static readonly int[] startColorIndex = [1, 1, -1, 1, 1, -1];

    ClickButton butUseItem; Anim goItemShow; GameItemRotate_26 game;

    protected override void Init()
    {
        game = new(this, startColorIndex);
        Use(0, butUseItem, TinSlice, Sound("tin.put", .3, .6, .9, 1.2), Play(goItemShow, Ready(game)));
        Host(game);
    }
}

sealed class Dovra_26_2 : RoomPart          // the flap below the counter: a noodle across five tiles
{
    static readonly int[] winCode = [0, 1, 2, 3, 4], curCode = [3, 0, 4, 2, 1];

    ClickButton butUseItem, butGetItem, butGetItem1; ClickButton[] butMoveS; SceneObject goItem, goItem1, board; Anim aniGameShow; NoodleGame game;

    protected override void Init()
    {
        game = new(this, curCode, winCode) { MovesBeforeReady = true };
        Use(0, butUseItem, Tile, Sound("piece.put"), Show(butMoveS[2]), Ready(game));
        Host(1, game, Sound("box.open"), Hide(board), Play(aniGameShow), Show(butGetItem, butGetItem1));
        Pick(2, butGetItem, goItem, Cutter);
        Pick(3, butGetItem1, goItem1, CounterSlice);
    }
}

sealed class Dovra_26_3 : RoomPart          // the pizza box: tongs inside, and an order in the lid
{
    ClickButton OpenBtn0, lid, GetMc0; SceneObject mc0; Anim anim0, anim1;

    protected override void Init()
    {
        Use(0, OpenBtn0, Cutter, Sound("scissors", .5), Play(anim0), Show(lid), Finish(0, actions: 1));
        Press(2, lid, Sound("box.open"), Play(anim1, Clue("Dovra_26_GameInfo0_1"), Other<Dovra_26>().ReadOrder()), Show(GetMc0));
        Pick(1, GetMc0, mc0, Tongs, Finish(0));     // the hint points at the lid first, then at the tongs
    }
}

sealed class Dovra_26_4 : RoomPart          // the olive jar: a tin slice at the bottom, an order on the far side
{
    ClickButton OpenBtn0; SceneObject mc0; Anim anim0, aniTurn;

    protected override void Init()
    {
        Unveil(1, aniTurn, "glass.slide");
        Shown(Clue("Dovra_26_GameInfo0_2"), Other<Dovra_26>().ReadOrder());
        Use(0, OpenBtn0, Tongs, Sound("water.drop", .8), Sound("water.drop", 1.5), Play(anim0, Take(JarSlice, mc0), Hide(mc0)));
    }
}

sealed class Dovra_26_5 : RoomPart          // the cupboard: steering wheel and tin slice above, the mouse below, and a corked bottle
{
    ClickButton OpenBtn0, GetMc0, butGetItem, butGetItem1, butGetItem2, butUseItem; SceneObject mc0, goItem, goItem1, goItem2;
    Anim anim0, aniOpen, ani0, aniPeek;
    GetStarsButtonV2 getStarsButtonV2;

    protected override void Init()
    {
        Solved(2, Goto[0], Sound("cupboard.open"), Play(aniOpen), Show(butGetItem, butGetItem1));
        Pick(3, butGetItem, goItem, SteeringWheel);
        Pick(4, butGetItem1, goItem1, CupboardSlice);
        Use(0, OpenBtn0, HotSlice, Sound("mouse", .9, 2.4), Sound("coin", 2.9), Play(anim0), Show(GetMc0)).Else(Refuse(), Sound("mouse", .4), Replay(aniPeek));
        Pick(1, GetMc0, mc0, VanKey);

        Pick(6, butGetItem2, goItem2, Corkscrew);
        Use(5, butUseItem, Corkscrew, Sound("cork", .8), Play(ani0), Enable(getStarsButtonV2)).Else(Refuse(), Sound("glass.tap"));
        Start(If(StarIsTaken, Hide(ani0, goItem2, butGetItem2, butUseItem)));       // if the star was found before, the bottle is open
    }
}

sealed class Dovra_26_5_0 : RoomPart        // the four plates of the cupboard
{
    static readonly int[] answerValue = [5, 1, 4, 2];       // corn, mushroom, onion and olive

    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, answerValue, clue: "Dovra_26_GameInfo0", sound: "plate.turn"));
}

sealed class Dovra_26_6 : RoomPart          // the driver's door, with an order behind the mirror
{
    ClickButton OpenBtn0, butUseItem; Anim anim0, aniSlip, aniWheel;

    protected override void Init()
    {
        Unveil(2, aniSlip, "paper.put");
        Shown(Clue("Dovra_26_GameInfo0_3"), Other<Dovra_26>().ReadOrder());
        Use(0, OpenBtn0, VanKey, Sound("key.turn", .5), Sound("car.door", 1.3), Play(anim0), Show(butUseItem));
        Use(1, butUseItem, SteeringWheel, Sound("lock.click", .7), Play(aniWheel), Done());
    }
}
