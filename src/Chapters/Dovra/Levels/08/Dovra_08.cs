// Level 08: a neon seahorse is dark. The player starts the generator and bends the missing glass. Then the seahorse lights the way to the crank of the shutter.

using static Dovra_08;
using static Dovra_08_0;
using static Dovra_08_1;
using static Dovra_08_4;

sealed class Dovra_08 : RoomPart            // the neon maker's workshop
{
    public const int Wrench = 0, Fuse = 1, Card = 2, Screwdriver = 3, Battery = 5, Petrol = 6, Crowbar = 7, Crank = 8, Plan = 9;
    public static readonly ItemPiece OtherFuse = new(Fuse, 2);

    static readonly ToolItem[] Items = Table(
        Row(Wrench), Row(Fuse, pieces: 2), Row(Card, info: "item2Show"), Row(Screwdriver), Row(Fuse, pieces: 2),
        Row(Battery, info: "item5Show"), Row(Petrol), Row(Crowbar), Row(Crank), Row(Plan, info: "item9Show"));

    public const int CupboardOpened = 0;

    Anim aniOpen3, aniOpen4, aniOpen7; NextButton nextButton;

    protected override void Init()
    {
        var engine = Loop("pvr_8_fadongjiLoop", volume: 0);
        Step(CupboardOpened, Sound("cupboard.open"), Play(aniOpen4));
        Solved(1, Goto[3], Volume(engine, .5, 1), Sound("lamp.on", .5, .8, 1.1), Meanwhile(Play(aniOpen3)));
        Solved(2, Goto[6], Sound("chain", .1, .8, 1.5), Play(aniOpen7, Show(nextButton)));
    }
}

sealed class Dovra_08_0 : RoomPart          // the seahorse on its box
{
    public const int SeahorseLit = 10;

    ClickButton[] GetMc; SceneObject[] mc; ClickButton butGetItem; SceneObject goItem; Anim aniOpen;

    protected override void Init()
    {
        Pick(0, GetMc[0], mc[0], Fuse);
        Pick(1, GetMc[1], mc[1], Screwdriver);
        Step(SeahorseLit, Sound("power.up"), Sound("lamp.flicker", .4, 1.2, 2), Sound("appear", 2.6), Sound("box.open", 3.1), Play(aniOpen, Show(butGetItem)));
        Pick(12, butGetItem, goItem, Card, Clue("Dovra_08_GameInfo2"));
    }
}

sealed class Dovra_08_1 : RoomPart          // the bending table
{
    public const int TablePowered = 10;

    ClickButton[] GetMc; SceneObject[] mc; Anim goOpen0;

    protected override void Init()
    {
        Pick(0, GetMc[0], mc[0], OtherFuse);
        Pick(1, GetMc[1], mc[1], Wrench);
        Step(TablePowered, Meanwhile(Play(goOpen0, Show(Goto[0]))));
    }
}

sealed class Dovra_08_1_0 : RoomPart        // the controls of the table: four bends to choose, then sixteen pegs, then the big button
{
    static readonly int[] bends = [2, 4, 1, 3];         // 0 straight, 1 zigzag, 2 wave, 3 ring, 4 spiral, 5 arch

    // The pegs under each missing tube. The fin starts from the back, and the tip starts where the tail ends.
    static readonly int[] backTube = [1, 4, 8, 13], finTube = [4, 5, 2, 3, 6, 7, 10, 11, 14];
    static readonly int[] tailTube = [3, 7, 11, 14, 13, 8, 4, 1], tipTube = [1, 6, 10, 9];

    ClickButton[] clickPassword; ClickButton butGo; Anim aniPanel, aniCool0, aniGameWin; GameLine_08[] gameBase;

    protected override void Init()
    {
        gameBase = [new(this, 0, backTube, finTube) { Asks = Asks.Never }, new(this, 1, tailTube, tipTube) { Asks = Asks.Never }];
        Win(0, Wheels(clickPassword, bends, clue: "Dovra_08_GameInfo0", sound: "glass.clink"),
            UseUp(Plan), Sound("iron.slide"), Play(aniPanel, Hide(clickPassword), Ready(gameBase[0])));
        Host(1, gameBase[0], Sound("appear"), Play(aniCool0, Ready(gameBase[1])));
        Host(2, gameBase[1], Finish(1), Sound("power.up"), Play(aniGameWin, Show(butGo)));
        Press(10, butGo, Sound("switch"), Open<Dovra_08_0>(), Do<Dovra_08_0>(SeahorseLit));
    }
}

sealed class Dovra_08_2 : RoomPart          // the battery cupboard: two fuses pull the latch away from the screws of its cover
{
    ClickButton butUseItem, OpenBtn0, GetMc0, butGetItem; SceneObject mc0, goItem; Anim ani0, anim0, ani1;

    protected override void Init()
    {
        Use(2, butUseItem, Fuse, Sound("lock.click", .3, .75), Sound("lamp.on", 1.1), Sound("iron.slide", 1.3), Play(ani0, Show(OpenBtn0)));
        Use(0, OpenBtn0, Screwdriver, Sound("lock.wheel", .1, .5, .9, 1.3), Sound("metal.drop", 2.3), Play(anim0, Show(GetMc0)));
        Pick(1, GetMc0, mc0, Battery, AtSight(Clue("Dovra_08_GameInfo1")));
        Solved(3, Goto[0], Sound("gate.open"), Play(ani1, Show(butGetItem)));
        Pick(4, butGetItem, goItem, Petrol);
    }
}

sealed class Dovra_08_2_0 : RoomPart        // the keys of the cupboard: each cell of the battery has its own
{
    static readonly int[] cells = [1, 7, 4, 5];         // 0 to 4: one to five upright bars, 5 to 9: one to five horizontal bars

    ClickButton[] numberClickButton; SceneObject[] shows, light; Anim ani0;

    protected override void Init() => Win(Keys(numberClickButton, shows, cells).Lights(light).AnyOrder().Wrong(ani0, "yek40_MiMaCuoWu"), UseUp(Battery));
}

sealed class Dovra_08_3 : RoomPart          // the generator: a loose bolt holds its ring, and the tank is empty
{
    ClickButton butUseItem, OpenBtn0, butOpen; Anim ani0, anim0, aniOpen, aniHeld;

    protected override void Init()
    {
        Use(1, butUseItem, Petrol, Sound("lock.wheel"), Sound("water.pour", .8), Play(ani0, Free));
        Use(0, OpenBtn0, Wrench, Sound("lock.wheel", .2, .7, 1.2), Sound("metal.drop", 2), Play(anim0, Free)).Else(Sound("iron.knock"), Replay(aniHeld));
        Press(10, butOpen, Sound("engine.start"), Play(aniOpen, Do<Dovra_08_1>(TablePowered)), Done());
    }

    Effect Free => If(() => Did(0, 1), Show(butOpen));
}

sealed class Dovra_08_4 : RoomPart          // the tool cupboard
{
    public const int SteelDoorOpened = 1;

    ClickButton GetMc0, butOpen, butGetItem; SceneObject Mc0, goItem; Anim aniOpen;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Crowbar);
        Press(10, butOpen, Sound("iron.cover"), Play(aniOpen, Show(Goto[0])));
        Step(SteelDoorOpened, Hide(Goto[0]), Show(butGetItem));
        Pick(2, butGetItem, goItem, Crank);
    }
}

sealed class Dovra_08_4_0 : RoomPart        // the steel door behind the flap: the signs of four customers
{
    static readonly int[] signs = [3, 1, 4, 2];         // 0 hat, 1 cup, 2 fish, 3 shoe, 4 scissors, 5 ice cream

    ClickButton[] clickPassword;

    protected override void Init() =>
        Win(Wheels(clickPassword, signs, clue: "Dovra_08_GameInfo2", sound: "spark").WinAfter(.3),
            UseUp(Card), Open<Dovra_08>(), Do<Dovra_08_4>(SteelDoorOpened), Do<Dovra_08>(CupboardOpened));
}

sealed class Dovra_08_5 : RoomPart          // a crate that is nailed shut
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init() => Use(0, OpenBtn0, Crowbar, Sound("wood.creak", .2, .7), Sound("wood.block", 1.9), Play(anim0, Show(Goto[0])));
}

sealed class Dovra_08_5_0 : RoomPart        // glass tubes in straw
{
    ClickButton GetMc0; SceneObject Mc0; GetStarsButtonV2 butGetStars; Anim aniStart;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Plan, AtSight(Clue("Dovra_08_GameInfo0")));
        Star(butGetStars, Sound("leaves"), aniStart);
    }
}

sealed class Dovra_08_6 : RoomPart          // the gear of the shutter
{
    ClickButton OpenBtn0; Anim anim0, aniStuck;

    protected override void Init() =>
        Use(0, OpenBtn0, Crank, Sound("lock.click", .5), Sound("chain", .8, 1.7), Play(anim0)).Else(Sound("iron.knock"), Replay(aniStuck));
}
