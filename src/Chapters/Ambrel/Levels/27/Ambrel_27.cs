// Level 27: the nursery door weeps for its dummy. A big doll keeps two of the three pieces in her mouths.
// Once wound up, she turns her head from asleep to weeping to merry, and when all is quiet, she falls asleep again.

using static Ambrel_27;
using static Ambrel_27_1;
using static Ambrel_27_4;

sealed class Ambrel_27 : RoomPart           // a nursery, with the big doll in its round frame
{
    public const int Heart = 0, Mouth = 2, Milk = 3, Key = 4, Dummy = 5, Badge = 8;
    public static readonly ItemPiece OtherHalf = new(Heart, 2), Ring = new(Dummy, 1), Teat = new(Dummy, 2), Shield = new(Dummy, 3);

    static readonly ToolItem[] Items = Table(
        Row(Heart, pieces: 2), Row(Heart, pieces: 2), Row(Mouth), Row(Milk), Row(Key, info: "item4Info"),
        Row(Dummy, pieces: 3), Row(Dummy, pieces: 3), Row(Dummy, pieces: 3), Row(Badge));

    public static readonly int[] necklace = [3, 0, 4];      // the sweets on the necklace

    public const int DollWeeps = 6, DollLaughs = 8;

    Anim an0, an1, an2, aniDoor; NextButton next;

    protected override void Init()
    {
        Step(DollWeeps, Sound("wood.turn"), Sound("doll.weeps", 1.8), Play(an0));
        Step(DollLaughs, Sound("wood.turn"), Sound("doll.laughs", 1.8), Play(an1));
        Solved(9, Goto[5],
            Hide(Goto[4]), Sound("openDoorSnd"), Sound("wood.turn", .9), Sound("doll.snores", 3.6), Meanwhile(Play(an2)), Play(aniDoor, Show(next)));
    }
}

sealed class Ambrel_27_0 : RoomPart         // the tea table, with a folded strip of pictures and a star
{
    public static readonly int[] day = [2, 3, 0, 1];        // what the doll does under each sky

    ClickButton getMc0; SceneObject mc0; Anim aniStrip;

    protected override void Init()
    {
        Shown(Clue("Ambrel_27_GameInfo0"));
        Unveil(1, aniStrip, "scroll");
        Pick(0, getMc0, mc0, Badge);
    }
}

sealed class Ambrel_27_1 : RoomPart         // the chest of drawers
{
    public const int SewingBoxEmpty = 4;

    ClickButton openBtn0, openBtn1; SceneObject getres0, getres1; Anim an0, an1;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_chouti"), Play(an0, Enable(openBtn0)));
        Pick(1, openBtn0, getres0, Milk);
        Step(SewingBoxEmpty, Hide(Goto[1]));
        Solved(6, Goto[2], Sound("sarn_chouti"), Play(an1, Enable(openBtn1)));
        Pick(7, openBtn1, getres1, Ring);
    }
}

sealed class Ambrel_27_1_0 : RoomPart       // the upper drawer of the chest: four windows, each under a sky of the doll's day
{
    public static readonly int[] skies = [3, 1, 0, 2];

    ClickButton[] btnArr; SceneObject[][] imgArr;

    protected override void Init() => Win(Wheels(btnArr, [.. skies.Select(sky => Ambrel_27_0.day[sky])], sound: "lock.wheel").Quiet());
}

sealed class Ambrel_27_1_1 : RoomPart       // the sewing box, with a star missing in its lid
{
    ClickButton openBtn0, getMc0; SceneObject mc0; Anim res0, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Badge, Sound("piece.snap", .4), Sound("sarn_openBoxSnd", .8), Play(res0, Enable(getMc0))).Else(Sound("wood.tap"), Replay(aniLack));
        Pick(1, getMc0, mc0, OtherHalf, Do<Ambrel_27_1>(SewingBoxEmpty));
    }
}

sealed class Ambrel_27_1_2 : RoomPart       // the lower drawer of the chest: three little faces with each other's mouths
{
    ClickButton openBtn0; ClickButton[] itemArr; Anim aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Mouth, Sound("piece.put"), Show(itemArr[0]), SolveThis()).Else(Sound("wood.tap"), Replay(aniLack));
        Grown(If(() => Did(0), SolveThis()));
        Win(Swap(itemArr, start: [1, 2, 0], answer: [0, 1, 2], sound: "piece.put", seconds: .8).Lands().WinAfter(.3));
    }
}

sealed class Ambrel_27_2 : RoomPart         // the cradle, with a hungry baby who sucks the air
{
    ClickButton openBtn0, openBtn1; SceneObject res0; Anim an0, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Milk, Sound("baby.drinks", .6), Play(an0, Enable(openBtn1))).Else(Refuse(), Sound("baby.sucks"), Replay(aniLack));
        Pick(1, openBtn1, res0, Heart);
    }
}

sealed class Ambrel_27_3 : RoomPart         // the hat box; half of its lock is a heart-shaped hollow
{
    ClickButton openBtn0, getMc0; SceneObject mc0; Anim aniHeart, an0, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Heart, Sound("piece.snap", .4), Sound("cloth", .8), Play(aniHeart, Show(Goto[0]))).Else(Sound("wood.tap"), Replay(aniLack));
        Solved(1, Goto[0], Sound("sarn_openBoxSnd"), Play(an0, Enable(getMc0)));
        Pick(2, getMc0, mc0, Mouth);
    }
}

sealed class Ambrel_27_3_0 : RoomPart       // the row of hair bows on the hat box
{
    // The four ribbons of each bow in its right position: top, right, bottom, left. They match all along the row in only one arrangement.
    public static readonly int[] ribbons = [0, 3, 2, 1, 2, 2, 1, 3, 3, 1, 1, 2, 2, 0, 0, 1, 3, 2, 0, 0, 3, 1, 2, 2];

    TurnButflyGame game; ClickButton helpBtn, tipImg;

    protected override void Init()
    {
        game = new(this);
        RuleCard(helpBtn, tipImg);
        Host(0, game);
    }
}

sealed class Ambrel_27_4 : RoomPart         // the doll, whichever face she shows
{
    public const int WeepingFaceShown = 2, MerryFaceShown = 5;

    protected override void Init()
    {
        Shown(Clue("Ambrel_27_GameInfo1"), Clue("Ambrel_27_GameInfo2"));
        Solved(1, Goto[0]);
        Step(WeepingFaceShown, Hide(Goto[1]), Show(Goto[2]));
        Step(MerryFaceShown, Hide(Goto[2]), Show(Goto[3]));
    }
}

sealed class Ambrel_27_4_0 : RoomPart       // a little box in her collar, with three flowers like those on her bonnet
{
    ClickButton getMc0; ClickButton[] itemArr; SceneObject mc0; Anim res0;

    protected override void Init()
    {
        Win(0, Swap(itemArr, start: [2, 0, 1], answer: [0, 1, 2], clue: "Ambrel_27_GameInfo1", sound: "piece.put", seconds: .8).Lands().MayBeGuessed().Quiet(),
            Sound("sarn_openBoxSnd"), Play(res0, Enable(getMc0)));
        Pick(1, getMc0, mc0, Key, Done());
    }
}

sealed class Ambrel_27_4_1 : RoomPart       // the keyhole under her ear
{
    ClickButton openBtn0; Anim an0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, Key, Do<Ambrel_27_4>(WeepingFaceShown), Sound("clockwork", .5), Play(an0, Open<Ambrel_27>(), Do<Ambrel_27>(DollWeeps)))
            .Else(Refuse(), Sound("doll.snores"), Replay(aniLack));
}

sealed class Ambrel_27_4_2 : RoomPart       // her weeping mouth, closed by a picture
{
    ClickButton getMc0; SceneObject mc0; Anim res0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_openBoxSnd"), Play(res0, Enable(getMc0)));
        Pick(1, getMc0, mc0, Shield, Do<Ambrel_27_4>(MerryFaceShown), Open<Ambrel_27>(), Do<Ambrel_27>(DollLaughs));
    }
}

sealed class Ambrel_27_4_2_0 : RoomPart     // the picture of what she weeps for
{
    public static readonly int[] scattered = [4, 8, 3, 7, 2, 0, 1, 5, 6];      // the place where each piece is drawn

    MakeWomenPicGame game;

    protected override void Init()
    {
        game = new(this);
        Host(0, game);
    }
}

sealed class Ambrel_27_4_3 : RoomPart       // her merry mouth, with three windows for teeth
{
    ClickButton getMc0; SceneObject mc0; Anim res0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_openBoxSnd"), Play(res0, Enable(getMc0)));
        Pick(1, getMc0, mc0, Teat, Close());
    }
}

sealed class Ambrel_27_4_3_0 : RoomPart     // the windows: a sweet for each tooth
{
    ClickButton[] btnArr; SceneObject[][] imgArr;

    protected override void Init() => Win(Wheels(btnArr, necklace, sound: "crunch").Quiet());
}

sealed class Ambrel_27_5 : RoomPart         // the lock of the door, which weeps for its dummy
{
    ClickButton openBtn0; Anim an0, aniLack;

    protected override void Init() => Use(0, openBtn0, Dummy, Sound("baby.drinks", .7), Play(an0)).Else(Refuse(), Sound("door.sniffs"), Replay(aniLack));
}
