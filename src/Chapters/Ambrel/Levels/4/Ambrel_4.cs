// Level 4: the big wheel must balance. A token starts the organ, and its ducks and a bear's balloons open the prize box.
// The plates inside complete the wheel, where every two facing plates must make ten. The player's own layout is the code for the gate.

using static Ambrel_4;

sealed class Ambrel_4 : RoomPart            // a tin funfair on a shelf, in the evening sun
{
    public const int Plates = 0, Token = 3, Key = 5;
    public static readonly ItemPiece SecondPlate = new(Plates, 2), LastPlate = new(Plates, 3), OtherHalf = new(Token, 2);

    static readonly ToolItem[] Items = Table(
        Row(Plates, pieces: 3), Row(Plates, pieces: 3), Row(Plates, pieces: 3), Row(Token, pieces: 2), Row(Token, pieces: 2), Row(Key));

    public static readonly int[] numEndArr = [7, 4, 9, 2];      // the ducks' numbers, each above its balloon
    public static readonly int[] colEndArr = [2, 3, 1, 0];      // the balloons: 0 round, 1 heart, 2 star, 3 fish
    public static readonly int[] ducksInRow = [1, 3, 0, 2];     // the order of the ducks in the organ

    Anim goto5Res0; NextButton next;

    protected override void Init() => Solved(4, Goto[5], Hide(Goto[6]), Sound("openDoorSnd"), Sound("wheel.wakes", 2), Meanwhile(Play(goto5Res0, Show(next))));
}

sealed class Ambrel_4_0 : RoomPart          // ring toss; something lies behind the stool
{
    ClickButton OpenBtn0, getMc0; SceneObject token; Anim an0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("sarn_nuodengzi"), Play(an0, Show(getMc0)));
        Pick(1, getMc0, token, Token);
    }
}

sealed class Ambrel_4_1 : RoomPart          // the candyfloss cart
{
    ClickButton getMc0; SceneObject token;

    protected override void Init()
    {
        Pick(0, getMc0, token, OtherHalf);
        Solved(2, Goto[0]);
    }
}

sealed class Ambrel_4_1_0 : RoomPart        // the cash box of the cart
{
    ClickButton openBtn0, getMc0; SceneObject plate; Anim an0, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Key, Sound("lock.open", .3), Sound("sarn_openBoxSnd", .9), Play(an0, Show(getMc0)))
            .Else(Refuse(), Sound("tin.wheel"), Replay(aniLack));
        Pick(1, getMc0, plate, LastPlate, Done(stays: true));
    }
}

sealed class Ambrel_4_2 : RoomPart          // an organ that plays for a token
{
    ClickButton openBtn0; Anim an0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, Token,
            Sound("coin", .5), Sound("organ.plays", 1), Play(an0),
            Clue("Ambrel_4_GameInfo0"), If(() => CheckGameInfo("Ambrel_4_GameInfo1"), Clue("Ambrel_4_GameInfo2")))
            .Else(Refuse(), Sound("tin.wheel"), Replay(aniLack));
}

sealed class Ambrel_4_3 : RoomPart          // a bear selling balloons, who folds his umbrella when the player comes near
{
    Anim aniUmbrella;

    protected override void Init()
    {
        Unveil(0, aniUmbrella, "umbrella.folds");
        Shown(Clue("Ambrel_4_GameInfo1"), If(() => CheckGameInfo("Ambrel_4_GameInfo0"), Clue("Ambrel_4_GameInfo2")));
    }
}

sealed class Ambrel_4_4 : RoomPart          // the prize box
{
    ClickButton getMc0, getMc1; SceneObject plate0, plate1, key; Anim res1;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_openBoxSnd"), Play(res1, Show(getMc0, getMc1)));
        Pick(1, getMc0, plate0, Plates, Take(SecondPlate, plate1), Hide(plate1));
        Pick(2, getMc1, key, Key);
    }
}

sealed class Ambrel_4_4_0 : RoomPart        // the wheels of the prize box: a row of duck numbers, a row of balloons
{
    ClickButton[] wheel;

    protected override void Init() => Win(Wheels(wheel, [.. numEndArr, .. colEndArr], clue: "Ambrel_4_GameInfo2", sound: "tin.wheel").Quiet(), Finish(0));
}

sealed class Ambrel_4_5 : RoomPart          // the gate, whose code is the four numbers under the flags of the big wheel
{
    static readonly int[] flags = [0, 3, 5, 8];         // their places on the wheel

    readonly int[] code = [0, 3, 8, 5];                 // fits the layout that a skip produces, until the player has made his own

    ClickButton[] wheel;

    protected override void Init()
    {
        Shown(Call(Follow));
        Win(Wheels(wheel, code, clue: "Ambrel_4_RadInfo0", sound: "tin.wheel").Quiet().WinAfter(.3));
    }

    void Follow()
    {
        if (GameInfo.instance.GetInfoValue("Ambrel_4_RadInfo0") is not { Length: 9 } layout) return;
        foreach (var (i, place) in flags.Index()) code[i] = layout[place] - '1';
    }
}

sealed class Ambrel_4_6 : RoomPart          // the big wheel, with three plates missing
{
    ClickButton openBtn0, helpBtn, helpImg; ClickButton[] itemArr; SceneObject lightMc; Anim anPlates, aniShine, aniLack; ToMakeFifteenGame game;

    protected override void Init()
    {
        game = new(this) { MovesBeforeReady = true };
        RuleCard(helpBtn, helpImg);
        Use(0, openBtn0, Plates, Sound("piece.put", 0, .15, .3), Show(itemArr[1], itemArr[4], itemArr[5]), Ready(game), Play(anPlates))
            .Else(Sound("tin.wheel"), Replay(aniLack));
        Host(1, game, Clue("Ambrel_4_RadInfo0", () => game.Layout), Show(lightMc), Sound("shine"), Play(aniShine));
    }
}
