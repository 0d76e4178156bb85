// Level 05: a pigeon is sitting on a light bulb.
// Corn lures her away, the bulb's light shows how to open a chest, and a burner lifts the great sky lantern over the town.

using static Birsk_05;

sealed class Birsk_05 : RoomPart            // a flat roof above the river
{
    public const int Key = 0, Bulb = 1, Sparkler = 2, Corn = 3;

    static readonly ToolItem[] Items = Table(Row(Key, uses: 2), Row(Bulb), Row(Sparkler), Row(Corn));

    public static readonly int[] lampSigns = [5, 0, 1, 6];          // cup, wave, bell, ladder
    public static readonly int[] flightOf = [3, 0, 2, 1, 4];        // when each little lantern flies off, in the order fish, drumsticks, star, plum, house
    public static readonly int[] flightsMixed = [2, 0, 4, 1, 3];        // the flight that each picture in the lid shows
    public static readonly int[] rods = [92, 172, 252, 346, 426];       // the height of each rod in the burner: three close together, then two
    public static readonly int[] budsAtFirst = [2, 1, 2, 1, 1], notches = [2, 2, 2, 0, 2];
    public static readonly int[] budSize = [98, 98, 98, 116, 76];       // a bud never pulls a larger one

    ClickButton open0, open1, open2, open3, open4, open5, open6, open7, getMc0; GetStarsButtonV2 getMc1; SceneObject game0, game1;
    Anim animator0, animator1, animator2, animator3, animator3_0, animator4, animator4_0, animator5, animator6, animator7, animator8;
    Anim aniRattle, aniShake, aniStuck, aniLack;

    protected override void Init()
    {
        Loop("wind.loop", volume: .45);
        Answers(open0, animator0, "cloth.flaps");
        Answers(open1, animator1, "cock.turns");

        Pick(5, getMc0, game0, Corn);
        Use(0, open5, Corn, Sound("wings"), Sound("pigeon.coo", 1.2), Play(animator6, Enable(Goto[0]))).Else(Sound("pigeon.coo"), Replay(aniShake));
        Solved(6, Goto[0], Hide(animator6), Show(animator4_0), Sound("wings"), Sound("pigeon.coo", 1.4), Play(animator4_0));
        Use(4, open6, Bulb, Clue("Birsk_05_GameInfo0"), Sound("lamp.on"), Play(animator7)).Else(Sound("glass.tap"), Replay(aniLack));
        Solved(7, Goto[1], Sound("box.open"), Play(animator4, Enable(Goto[2])));
        Solved(8, Goto[3], Sound("box.open"), Play(animator5, Enable(Goto[4])));
        Use(1, open2, Key, Sound("lock.open"), Play(animator2, If(() => !StarIsTaken(), Enable(getMc1)))).Else(Refuse(), Sound("door.stuck"), Replay(aniStuck));
        Use(2, open3, Key, Sound("lock.open"), Sound("door.open", .5), Play(animator3, Enable(open4))).Else(Refuse(), Sound("door.stuck"), Replay(aniRattle));
        Press(3, open4, Sound("winch"), Play(animator3_0, Enable(Goto[5])));
        Solved(9, Goto[5], Hide(Goto[4], animator3_0), Show(game1, open7));
        Press(11, open7, Sound("lantern.rises"), Show(animator8), Play(animator8, EndLevel()));
    }
}

sealed class Birsk_05_0() : _Template_PickupItem(Bulb);     // the nest, after the pigeon has left

sealed class Birsk_05_1 : RoomPart          // the tool chest: its lock has four signs, which the lamp shows
{
    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, lampSigns, clue: "Birsk_05_GameInfo0", sound: "lock.wheel").EitherWay());
}

sealed class Birsk_05_2 : RoomPart          // the open chest: a key, and five pictures in the lid
{
    ClickButton GetMc0; SceneObject Mc0;

    protected override void Init()
    {
        Shown(Clue("Birsk_05_GameInfo1"));
        Pick(0, GetMc0, Mc0, Key);
    }
}

sealed class Birsk_05_3 : RoomPart          // five little lanterns hold the basket's lid
{
    ClickButton[] allButtonArr; Anim[] fly;

    protected override void Init() =>
        Win(0, Keys(allButtonArr, [], PlacesOf(flightOf), sound: "lantern.flies").Opens(fly).Wrong("lanterns.return").JudgeAfter(1).WinAfter(.1));
}

sealed class Birsk_05_4() : _Template_PickupItem(Sparkler);     // the open basket

sealed class Birsk_05_5 : RoomPart          // the burner: five buds on five rods
{
    ClickButton openBtn0; Anim anim0, aniSpark, aniCold; DragGame game;

    protected override void Init()
    {
        game = new(this, budsAtFirst, notches);
        Use(0, openBtn0, Sparkler, Sound("fire.light"), Play(aniSpark, Ready(game))).Else(Sound("iron.knock"), Replay(aniCold));
        Host(1, game, Sound("tnf_muofaqiu"), Play(anim0));
    }
}
