// Level 31: a drinks machine has swallowed the key of the park gate. The player finds three drinks around the square and gets it back.

using static Dovra_31;

sealed class Dovra_31 : RoomPart            // the square at night
{
    public const int Key = 0, Screwdriver = 1, Cover = 2, Hand = 3, Drink = 4, Note = 7;
    public static readonly ItemPiece Can = new(Drink, 1), Cup = new(Drink, 2), Bottle = new(Drink, 3);

    static readonly ToolItem[] Items = Table(
        Row(Key), Row(Screwdriver), Row(Cover), Row(Hand), Row(Drink, pieces: 3), Row(Drink, pieces: 3), Row(Drink, pieces: 3), Row(Note, info: "item7Show"));

    Anim kaimenAnim; NextButton next;

    protected override void Init() => Solved(5, Goto[7], Sound("openDoorSnd"), Play(kaimenAnim, Show(next)));
}

sealed class Dovra_31_0 : RoomPart          // the telephone: the call shows five pictures
{
    static readonly int[] winCode = [7, 9, 5, 8, 1, 4];
    static readonly int[] noteOrder = [3, 0, 5, 2, 4, 1];       // the digits in the order of the note

    ClickButton getMc0; ClickButton[] buttons; SceneObject luosidao, tranRotateTarger; SceneObject[] lamps; Anim zimuAnim;

    protected override void Init()
    {
        var ringing = Loop("kdb_31_dianhua", volume: 0);
        Pick(0, getMc0, luosidao, Screwdriver);
        Win(1, new PhoneDial(this, buttons, tranRotateTarger, lamps, winCode, clue: "Dovra_31_GameInfo1").AtOnce().Quiet(),
            UseUp(Note), Clue("Dovra_31_GameInfo2"), Volume(ringing, .4f), Play(zimuAnim, Volume(ringing, .1f, 1)));
    }
}

sealed class Dovra_31_1 : RoomPart          // the fence, where one board is the cover of the fairy lights
{
    ClickButton openBtn0, getMc0; SceneObject muban, lanseyinliao; Anim luosiAnim;

    protected override void Init()
    {
        Use(0, openBtn0, Screwdriver, Sound("screw", .2, .9, 1.6, 2.3), Play(luosiAnim, Take(Cover, muban), Hide(muban), Show(getMc0)));
        Pick(1, getMc0, lanseyinliao, Can);
    }
}

sealed class Dovra_31_2 : RoomPart          // the box of the fairy lights
{
    ClickButton openBtn0, getMc0; SceneObject zhizhen; Anim muban, shanguangAnim, aniShows, kaigaiAnim; Anim[] wires; DengpaoConnectGame game;

    protected override void Init()
    {
        game = new(this) { Asks = Asks.Once };
        Unsaved([.. wires]);
        var shows = Meanwhile(Replay(aniShows));
        Grown(If(() => !Did(0), Sound("spark"), Meanwhile(Replay(shanguangAnim))).Else(If(() => !Did(1), shows)));
        Use(0, openBtn0, Cover, Sound("iron.knock", .7), Play(muban, Ready(game), shows));
        Host(1, game, Sound("openBoxSnd"), Play(kaigaiAnim, Show(getMc0)));
        Pick(2, getMc0, zhizhen, Hand);
    }
}

sealed class Dovra_31_3 : RoomPart          // the bird clock: its hand calls five birds, and five small clocks show their hours; the star lies in the puddle
{
    const double FirstCall = .7, NextCall = 1.26;

    ClickButton openBtn0, openBtn1; Anim zhizhenAnim, aniTwitch; GetStarsButtonV2 star;

    protected override void Init()
    {
        Shown(If(() => Did(0) && !Did(1), Meanwhile(After(.6, Replay(aniTwitch)))));
        // The hand twitches to show that it can be turned.
        Use(0, openBtn0, Hand, Sound("kdb_31_anzhuang"), Show(zhizhenAnim, openBtn1), Meanwhile(Replay(aniTwitch)));
        var calls = Dovra_31_4_0.answerPassword.Select((bird, i) => Sound(Dovra_31_4_0.yinfuSnd[bird], FirstCall + i * NextCall));
        Press(1, openBtn1, [Clue("Dovra_31_GameInfo0"), .. calls, Play(zhizhenAnim)]);
    }
}

sealed class Dovra_31_4 : RoomPart          // the street piano
{
    ClickButton getMc0; SceneObject tishizhi, yinliao; Anim kaigaiAnim;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("openBoxSnd"), Play(kaigaiAnim, Show(getMc0)));
        Pick(1, getMc0, tishizhi, Note, Take(Cup, yinliao), Hide(yinliao), Clue("Dovra_31_GameInfo1"));
    }
}

sealed class Dovra_31_4_0 : RoomPart        // the keys of the piano, each with a bird
{
    public static readonly int[] answerPassword = [2, 5, 0, 4, 1];         // 0 robin, 1 crow, 2 owl, 3 parrot, 4 hen, 5 duck
    public static readonly string[] yinfuSnd = ["gangqin0", "gangqin1", "gangqin2", "gangqin3", "gangqin4", "gangqin5"];

    ClickButton[] clickBtns; SceneObject[] shows;

    protected override void Init()
    {
        MusicRests();
        foreach (var (key, button) in clickBtns.Index()) button.clickSnd = yinfuSnd[key];
        // A buzz would drown the note.
        Win(Keys(clickBtns, shows, answerPassword, clue: "Dovra_31_GameInfo0", sound: null).Sink(20).AtOnce().Wrong(sound: null));
    }
}

sealed class Dovra_31_5 : RoomPart          // the poster column, with a room inside
{
    ClickButton getMc0_Point; SceneObject mc0_Point; Anim anim0_RotateStone;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("kdb_31_qiangzhuan"), Play(anim0_RotateStone, Show(getMc0_Point)));
        Pick(1, getMc0_Point, mc0_Point, Bottle);
    }
}

sealed class Dovra_31_5_0 : RoomPart        // the rings of the column: hat, face, coat, legs, shoes
{
    static readonly int[] answerValue = [4, 1, 3, 0, 2];    // 0 captain, 1 clown, 2 diver, 3 cook, 4 knight
    static readonly int[] atFirst = [2, 0, 4, 1, 3];

    ClickButton[] clickPassword;

    protected override void Init() => Win(0, Wheels(clickPassword, answerValue, start: atFirst, clue: "Dovra_31_GameInfo2", sound: "wood.turn").Notch(150).Quiet());
}

sealed class Dovra_31_6 : RoomPart          // the drinks machine
{
    // Each drink starts on the shelf with its own number. The kinds are 0 cup, 1 can, 2 bottle. Three drinks are missing.
    static readonly int[] drinkType = [0, 0, 0, 0, 1, 2, 1, 1, 2, 2, 2, 2, 2, 1];
    static readonly int[] pipeFrom = [0, 0, 1, 1, 1, 1, 2, 2, 3, 3, 3, 4, 4, 5, 6, 8, 8, 9, 9, 9, 10, 10, 10, 11];
    static readonly int[] pipeTo = [1, 3, 2, 3, 4, 5, 5, 13, 4, 6, 7, 5, 7, 13, 7, 9, 13, 10, 11, 13, 11, 12, 13, 12];
    static readonly int[] naicha = [3, 4, 5];

    ClickButton openBtn0, getMc0; ClickButton[] changeObj; SceneObject yaoshi; Anim naichaAnim, xiagaikaiAnim; OnClickChangeDrink game;

    protected override void Init()
    {
        game = new(this, drinkType, pipeFrom, pipeTo, clue: "Dovra_31_GameInfo3");
        Use(0, openBtn0, Drink,
            Sound("can.put", .5, .95, 1.4), Play(naichaAnim, Hide(naichaAnim), Show([.. naicha.Select(drink => changeObj[drink])]), Ready(game)));
        Host(1, game, Clue("Dovra_31_GameInfo3", () => game.Places), Sound("vending"), Play(xiagaikaiAnim, Show(getMc0)));
        Pick(2, getMc0, yaoshi, Key);
    }
}

sealed class Dovra_31_7 : RoomPart          // the lock of the park gate
{
    ClickButton openBtn0; Anim kaimen;

    protected override void Init() => Use(0, openBtn0, Key, Sound("unlock", .7), Play(kaimen));
}
