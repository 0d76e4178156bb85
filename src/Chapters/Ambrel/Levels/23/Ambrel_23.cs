// Level 23: eight birds have settled on a wheel of the fire engine.
// The crew's helmets lead to the last two birds, and once each bird has its favourite place, they give the wheel back.

using static Ambrel_23;
using static Ambrel_23_4;

sealed class Ambrel_23 : RoomPart           // a fire station for toys
{
    public const int Helmet = 0, Wheel = 3, Bell = 4, Note = 5, Bird = 6;
    public static readonly ItemPiece OtherHelmet = new(Helmet, 2), ThirdHelmet = new(Helmet, 3), OtherBird = new(Bird, 2);

    static readonly ToolItem[] Items = Table(
        Row(Helmet, pieces: 3), Row(Helmet, pieces: 3), Row(Helmet, pieces: 3), Row(Wheel), Row(Bell),
        Row(Note, info: "item5show"), Row(Bird, pieces: 2), Row(Bird, pieces: 2));

    public static readonly int[] flags = [4, 2, 1, 2, 3, 0];        // six flags; each shows a kite, boat, balloon, fish or hare
    public static readonly int[] load = [6, 2, 7];                  // how many buckets, hoses and ladders are on the engine
    public static readonly int[] down = [0, 1, 1, 0, 1, 0];         // 1 for each axe that hangs upside down
    public static readonly int[] crew = [1, 2, 3, 0];               // the hook for each helmet: flame, drop, star and bell

    public const int EngineMended = 10;

    Anim an0; NextButton next;

    protected override void Init()
    {
        Shown(Clue("Ambrel_23_GameInfo0"));
        Step(EngineMended, Hide(Goto[6]), Sound("sarn_lamen"), Sound("engine23.bell", 1.2), Sound("engine23.drives", 2), Meanwhile(Play(an0, Show(next))));
    }
}

sealed class Ambrel_23_0 : RoomPart         // a box with a helmet
{
    ClickButton openBtn0, getMc0; SceneObject helmet; Anim an0;

    protected override void Init()
    {
        Press(0, openBtn0, Sound("sarn_muhekai"), Play(an0, Enable(getMc0)));
        Pick(1, getMc0, helmet, ThirdHelmet);
    }
}

sealed class Ambrel_23_1 : RoomPart         // the poster, which shows what the engine carries
{
    Anim aniPoster;

    protected override void Init()
    {
        Unveil(0, aniPoster, "scroll");
        Shown(Clue("Ambrel_23_GameInfo1"), If(() => CheckGameInfo("Ambrel_23_GameInfo2"), Clue("Ambrel_23_GameInfo3")));
    }
}

sealed class Ambrel_23_2 : RoomPart         // the locker, with the bell, and a bird behind the helmets
{
    ClickButton[] numRanders; SceneObject[][] shows; ClickButton getMc0, getMc1; SceneObject bell, bird; Anim open, an0;

    protected override void Init()
    {
        Win(0, Wheels(numRanders, flags, sound: "lock.wheel").Quiet(), Sound("sarn_huamen"), Play(open, Enable(getMc0, Goto[0])));
        Pick(1, getMc0, bell, Bell);
        Solved(3, Goto[0], Sound("sarn_huamen"), Sound("bird23", 1), Play(an0, Enable(getMc1)));
        Pick(4, getMc1, bird, Bird);
    }
}

sealed class Ambrel_23_2_0 : RoomPart       // four hooks; the cords in the photo show where each helmet belongs
{
    ClickButton openBtn0; ClickButton[] itemArr; SceneObject[] res; SceneObject hollows; Anim aniLack;

    protected override void Init()
    {
        // A bare hook takes the one helmet that hangs here, once the player has chosen it.
        // Otherwise the press goes to the button below, which takes the helmets from the item bar.
        ClickButton[] bare = [itemArr[0], itemArr[2], itemArr[3]];
        var hooks = Swap(itemArr, [0, 1, 2, 3], crew, clue: "Ambrel_23_GameInfo5", sound: "sarn_toukuisheng", seconds: .9)
            .MayBeGuessed().When(() => Did(0)).Chosen(helmet => Answer(Did(0) || helmet >= 0)).Quiet().WinAfter(.3);
        Use(0, openBtn0, Helmet, Sound("sarn_toukuisheng"), Hide(hollows), Show(res[0], res[2], res[3]), Set(() => Answer(true)), Call(hooks.Judge))
            .Else(Refuse(), Sound("wood.tap"), Replay(aniLack));
        Win(1, hooks);

        void Answer(bool may)
        {
            foreach (var hook in bare) hook.CanClick = may;
        }
    }
}

sealed class Ambrel_23_3 : RoomPart         // a crate with three lids, and a hatch in its front
{
    ClickButton[] lids; ClickButton openBtn1, getMc0, getMc1, getMc2; SceneObject helmet, bird, note; Anim an0, an1, an2, an3, lift;

    protected override void Init()
    {
        Press(0, lids[0], Sound("sarn_muhekai"), If(() => Did(1), Play(an0, Enable(lids[2]))).Else(Meanwhile(Play(an0))));
        Press(1, lids[1], Sound("sarn_muhekai"), If(() => Did(0), Play(an1, Enable(lids[2]))).Else(Meanwhile(Play(an1))));
        Press(2, lids[2],
            Sound("sarn_muhekai"), Clue("Ambrel_23_GameInfo2"), If(() => CheckGameInfo("Ambrel_23_GameInfo1"), Clue("Ambrel_23_GameInfo3")),
            Play(an2, Enable(getMc0, openBtn1)));
        Pick(3, getMc0, helmet, OtherHelmet);
        On(openBtn1, If(() => !lift.IsPlaying, Sound("crank23"), Sound("hm", 1), Replay(lift)));
        Solved(4, Goto[0], Sound("sarn_huamen"), Sound("bird23", .8), Play(an3, Enable(getMc1, getMc2)));
        Pick(5, getMc1, bird, OtherBird);
        Pick(6, getMc2, note, Note, AtSight(Clue("Ambrel_23_GameInfo4")));
    }
}

sealed class Ambrel_23_3_0 : RoomPart       // the lock of the hatch: three digits under the engine's three bays
{
    ClickButton[] numRanders; SceneObject[][] shows;

    protected override void Init() => Win(Wheels(numRanders, load, clue: "Ambrel_23_GameInfo3", sound: "lock.wheel").Quiet());
}

sealed class Ambrel_23_4 : RoomPart         // the engine's wheel hangs on a ladder, full of birds
{
    public const int BirdsComplete = 0;

    ClickButton getMc0; SceneObject wheel; Anim an0;

    protected override void Init()
    {
        Step(BirdsComplete, Finish(0, actions: 1));
        Solved(1, Goto[0], Sound("birds23"), Play(an0, Show(getMc0)));
        Pick(2, getMc0, wheel, Wheel, Finish(0));
    }
}

sealed class Ambrel_23_4_0 : RoomPart       // the wheel from close up: each bird wants to sit by its favourite food
{
    ClickButton openBtn0, helpBtn, helpImg; ClickButton[] itemArr; SceneObject sat, sides; Anim aniLack; TurnBirdLevel game;

    protected override void Init()
    {
        game = new(this) { MovesBeforeReady = true };
        Use(0, openBtn0, Bird, Sound("bird23"), Hide(sat), Show(itemArr[2], itemArr[6], sides), Ready(game), Do<Ambrel_23_4>(BirdsComplete))
            .Else(Sound("bird23"), Replay(aniLack));
        RuleCard(helpBtn, helpImg);
        Host(1, game);
    }
}

sealed class Ambrel_23_5 : RoomPart         // the desk: a photo of the crew, and a drawer
{
    Anim an0, aniPhoto;

    protected override void Init()
    {
        Unveil(2, aniPhoto, "paper.put");
        Shown(Clue("Ambrel_23_GameInfo5"));
        Solved(0, Goto[0], Sound("sarn_chouti"), Play(an0, Enable(Goto[1])));
        Solved(1, Goto[1]);
    }
}

sealed class Ambrel_23_5_0 : RoomPart       // the lock of the drawer: six little axes, each up or down
{
    ClickButton[] axes;

    protected override void Init() => Win(Dials(axes, positions: 2, down, clue: "Ambrel_23_GameInfo4", sound: "wood.turn").Quiet(), UseUp(Note));
}

sealed class Ambrel_23_5_1 : RoomPart       // the drawer, with a helmet
{
    ClickButton getMc0; SceneObject helmet;

    protected override void Init() => Pick(0, getMc0, helmet, Helmet, Done(stays: true));
}

sealed class Ambrel_23_6 : RoomPart         // the engine, with a wheel and its bell missing
{
    ClickButton openBtn0; Anim an0, an1, aniLack;

    protected override void Init()
    {
        Effect drives = If(() => Did(0, 1), Close(), Do<Ambrel_23>(EngineMended));
        Use(0, openBtn0, Wheel, Sound("wheel.squeaks", .3), Sound("piece.put", .9), Play(an0, drives));
        Use(1, openBtn0, Bell, Sound("engine23.bell", .8), Play(an1, drives)).Else(Refuse(), Sound("engine23.horn"), Replay(aniLack));
    }
}
