// Level 18: the only way out of the dolls' cellar kitchen is a lift that carries nothing but cake.
// The player unblocks the sink and washes up, and the cook gives away the code for the ice box, where the dough is.

using static Ambrel_18;

sealed class Ambrel_18 : RoomPart           // the kitchen, with a lift as tall as a doll
{
    public const int Bowl = 0, Plate = 1, Plunger = 2, Fork = 3, Knife = 4, Spoon = 5, DrawerKey = 7, Dishes = 8, Dough = 9, Cake = 10, Recipe = 11;

    // The recipe is only there to be looked at.
    static readonly ToolItem[] Items = Table(
        Row(Bowl), Row(Plate), Row(Plunger), Row(Fork), Row(Knife), Row(Spoon), Row(6, given: 0), Row(DrawerKey, info: "item7Info"),
        Row(Dishes), Row(Dough, info: "item9Info"), Row(Cake), Row(Recipe, info: "item11Show", kept: true));

    public static readonly PerPlayer code = new([0, 1, 2, 3, 4, 5, 6, 7, 8, 9], count: 4);      // for the ice box
    public static readonly int[] marks = [4, 0, 3, 2];          // the dish that marks each of the ice box's fields: spoon, bowl, knife, fork
    public static readonly int[] told = [3, 0, 1, 2];           // the order in which the cook writes them

    Anim an0; NextButton next;

    protected override void Init() =>
        Solved(11, Goto[7], Sound("openDoorSnd"), Sound("lift.party", 1, 3.4), Sound("cheer", 2.2), Meanwhile(Play(an0, Show(next))));
}

sealed class Ambrel_18_0 : RoomPart         // the cupboard, with a picture inside its door
{
    ClickButton openBtn0, getMc0, getMc1; SceneObject mc0, mc1; Anim an0;

    protected override void Init()
    {
        Press(0, openBtn0, Clue("Ambrel_18_GameInfo0"), Sound("sarn_openBoxSnd"), Play(an0, Enable(getMc0, getMc1)));
        Pick(1, getMc0, mc0, Bowl);
        Pick(2, getMc1, mc1, Plunger);
    }
}

sealed class Ambrel_18_1 : RoomPart         // the cutlery drawer
{
    ClickButton openBtn0, getMc0, getMc1; SceneObject mc0, mc1; Anim an0, aniStuck;

    protected override void Init()
    {
        Use(0, openBtn0, DrawerKey, Sound("key.turn", .4), Sound("drawer.open", 1), Play(an0, Enable(getMc0, getMc1)))
            .Else(Refuse(), Sound("door.stuck"), Replay(aniStuck));
        Pick(1, getMc0, mc0, Fork);
        Pick(2, getMc1, mc1, Knife);
    }
}

sealed class Ambrel_18_2 : RoomPart         // the sink: the player unblocks it first, then washes five things in any order
{
    ClickButton openBtn0, openBtn1, openBtn2, openBtn3, openBtn4, getMc0, rack; SceneObject wan0, die0, cha, dao, shao, mc0, mc1;
    Anim an0, an1, an3, an4, an5, an6, an7, aniSlop, aniRack;

    protected override void Init()
    {
        Use(0, openBtn0, Plunger, Sound("sink.gurgles", .3), Play(an0, Enable(openBtn1))).Else(Refuse(), Sound("bubble"), Replay(aniSlop));
        Pick(1, openBtn1, mc1, DrawerKey, Enable(openBtn2));
        Press(2, openBtn2, Sound("tap.open"), Sound("water.fill", .3), Play(an1, Enable(openBtn3)));

        var whenAllShine = If(() => Did(3, 4, 5, 6, 7), Do(8));
        Use(3, openBtn3, Bowl, Sound("sarn_xishua", .2), Play(an3), whenAllShine);
        Use(4, openBtn3, Plate, Sound("sarn_xishua", .2), Play(an4), whenAllShine);
        Use(5, openBtn3, Fork, Sound("sarn_xishua", .2), Play(an5), whenAllShine);
        Use(6, openBtn3, Knife, Sound("sarn_xishua", .2), Play(an6), whenAllShine);
        Use(7, openBtn3, Spoon, Sound("sarn_xishua", .2), Play(an7), whenAllShine).Else(Refuse(), Sound("water.splash"), Replay(aniRack));
        Step(8, Hide(openBtn3), Enable(openBtn4));
        Pick(9, openBtn4, wan0, Dishes, Hide(die0, cha, dao, shao), Hide(rack));       // its places no longer wait for anything
        Pick(10, getMc0, mc0, Recipe);
    }
}

sealed class Ambrel_18_3 : RoomPart         // a hatch in the floor that rises and becomes a table
{
    Anim an0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_zhuozishengqi"), Play(an0, Show(Goto[1])));
        Solved(1, Goto[1]);
    }
}

sealed class Ambrel_18_3_0 : RoomPart       // the four tiles of the hatch, with a branch that must run through all of them
{
    public static readonly int[] mixed = [2, 3, 1, 0];      // where each tile starts

    ClickButton[] btnArr; Anim aniWhole;

    protected override void Init() => Win(Swap(btnArr, mixed, answer: [0, 1, 2, 3], sound: "stone.tap", seconds: .8).Lands().Quiet(), Play(aniWhole));
}

sealed class Ambrel_18_3_1 : RoomPart       // the table's lower board
{
    ClickButton getMc0; SceneObject mc0, mc1;

    protected override void Init() => Pick(0, getMc0, mc0, Plate, Take(Spoon, mc1), Hide(mc1), Done(stays: true));
}

sealed class Ambrel_18_4 : RoomPart         // the cook only talks to those who wash up
{
    ClickButton openBtn0; Anim an0, aniScratch, aniPlace;

    protected override void Init() =>
        Use(0, openBtn0, Dishes, Clue("Ambrel_18_GameInforad0", () => string.Concat(code)), Sound("piece.put", .5), Sound("chalk", 1.6, 2.4, 3.2, 4), Play(an0))
            .Else(Refuse(), Sound("chalk.scratches"), Replay(aniScratch), Replay(aniPlace));
}

sealed class Ambrel_18_5 : RoomPart         // the ice box
{
    ClickButton getMc0; SceneObject mc0; Anim an0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("icebox.opens"), Play(an0, Enable(getMc0)));
        Pick(1, getMc0, mc0, Dough);
    }
}

sealed class Ambrel_18_5_0 : RoomPart       // the lock of the ice box, with ice cubes for keys
{
    ClickButton[] buttonArr; SceneObject[] numArr;

    protected override void Init() => Win(Keys(buttonArr, numArr, code, clue: "Ambrel_18_GameInforad0", sound: "elelocks"));
}

sealed class Ambrel_18_6 : RoomPart         // the oven: the player opens, fills and shuts it, and it opens by itself when the cake is done
{
    ClickButton openBtn0, openBtn1, openBtn2, getMc0; SceneObject res0, mc0; Anim an0, an1, aniGlow;

    protected override void Init()
    {
        Press(0, openBtn0, Finish(0, actions: 1), Sound("oven.door"), Play(an0, Enable(openBtn1)));
        Use(1, openBtn1, Dough, Finish(0, actions: 2), Sound("piece.put"), Show(res0), Enable(openBtn2)).Else(Refuse(), Sound("oven.door"), Replay(aniGlow));
        Press(2, openBtn2, Finish(0, actions: 3), Sound("oven.door", .4), Sound("steam", 1.2), Sound("ding", 3.8), Play(an1, Enable(getMc0)));
        Pick(3, getMc0, mc0, Cake, Finish(0));
    }
}

sealed class Ambrel_18_7 : RoomPart         // the lift's tray
{
    ClickButton openBtn0; Anim anim0, aniTray;

    protected override void Init() =>
        Use(0, openBtn0, Cake, Sound("piece.put", .4), Sound("lift.bell", .9), Play(anim0)).Else(Sound("wood.tap"), Replay(aniTray));
}
