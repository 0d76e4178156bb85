// Level 08: the star of a paper fashion show has no shoes. A proud peacock hides one under his wing, and a hatbox holds the other.
// Together they open the last door.

using static Ambrel_8;

sealed class Ambrel_8 : RoomPart            // a stage of cut paper, its footlights on
{
    public const int Coin = 0, Mirror = 1, Shoes = 2, Bow = 3, Fan = 4, Key = 5;
    public static readonly ItemPiece OtherShoe = new(Shoes, 2), OtherBow = new(Bow, 2), OtherFan = new(Fan, 2), OtherCoin = new(Coin, 2);

    static readonly ToolItem[] Items = Table(
        Row(Coin), Row(Mirror), Row(Shoes, pieces: 2), Row(Bow, pieces: 2), Row(Fan, pieces: 2), Row(Key),
        Row(Shoes, pieces: 2), Row(Bow, pieces: 2), Row(Fan, pieces: 2), Row(Coin));

    Anim an0; NextButton next;

    protected override void Init() =>
        Solved(10, Goto[8], Sound("openDoorSnd"), Sound("wood.tap", 1.4, 1.7, 2, 2.3), Sound("sarn_guzhangsheng", 1.6), Meanwhile(Play(an0, Show(next))));
}

sealed class Ambrel_8_0 : RoomPart          // the tailor's table: a tape hangs over four pairs of scissors
{
    ClickButton getMc0; SceneObject mc0; Anim aniTape, an0;

    protected override void Init()
    {
        Shown(Clue("Ambrel_8_GameInfo0"));
        Unveil(0, aniTape, "scroll");
        Solved(1, Goto[0], Sound("moveChouTiWoodShort"), Play(an0, Enable(getMc0)));
        Pick(2, getMc0, mc0, Key);
    }
}

sealed class Ambrel_8_0_0 : RoomPart        // the table's drawer: four knobs with little scissors, each on a different mat
{
    public static readonly int[] cuts = [6, 1, 2, 5];       // where the scissors point, in eighths of a turn
    public static readonly int[] hung = [2, 3, 1, 0];       // the order of these mats above the table

    ClickButton[] btnArr;

    protected override void Init() => Win(Dials(btnArr, positions: 8, cuts, sound: "lock.wheel").Quiet().WinAfter(.3));
}

sealed class Ambrel_8_1 : RoomPart          // the chest of drawers
{
    ClickButton getMc0, getMc1, getMc2; SceneObject mc0, mc1, mc2; Anim an0, an1;

    protected override void Init()
    {
        Pick(0, getMc0, mc0, Fan);
        Solved(1, Goto[0], Sound("sarn_chouti"), Play(an0, Enable(getMc1)));
        Pick(2, getMc1, mc1, Coin, Take(OtherCoin, mc1));
        Solved(3, Goto[1], Sound("sarn_chouti"), Play(an1, Enable(getMc2)));
        Pick(4, getMc2, mc2, OtherBow);
    }
}

sealed class Ambrel_8_1_0 : RoomPart        // the keyhole of the chest
{
    ClickButton openBtn0; Anim an0, aniLack;

    protected override void Init() => Use(0, openBtn0, Key, Sound("key.turn", .8), Play(an0)).Else(Refuse(), Sound("door.stuck"), Replay(aniLack));
}

sealed class Ambrel_8_1_1 : RoomPart        // the chest's lock: four umbrellas, each under the dress it goes with
{
    public static readonly int[] umbrellas = [1, 0, 3, 5];
    public static readonly int[] nightWalk = [2, 3, 0, 1];      // the order in which the machine shows these dresses

    ClickButton[] numRanders;

    protected override void Init() => Win(Wheels(numRanders, umbrellas, clue: "Ambrel_8_GameInfo2", sound: "paper.put").Quiet());
}

sealed class Ambrel_8_2 : RoomPart          // a paper lady, melting in the heat behind her window
{
    ClickButton openBtn0, getMc0; SceneObject mc0; Anim an0, aniHand;

    protected override void Init()
    {
        Use(0, openBtn0, Fan, Sound("sarn_chuanghu", .4), Sound("cloth", 1.7, 2.2, 2.7, 3.2), Play(an0, Enable(getMc0)))
            .Else(Refuse(), Sound("cloth"), Replay(aniHand));
        Pick(1, getMc0, mc0, Bow);
    }
}

sealed class Ambrel_8_3 : RoomPart          // the hatbox, with a bow missing on its lid
{
    ClickButton getMc0, openBtn0, getMc1; SceneObject mc0, mc1; Anim an0, aniLack;

    protected override void Init()
    {
        Pick(0, getMc0, mc0, OtherFan);
        Use(1, openBtn0, Bow, Sound("paper.put", .6, .8), Sound("sarn_openBoxSnd", 1.2), Play(an0, Enable(getMc1)))
            .Else(Refuse(), Sound("wood.tap"), Replay(aniLack));
        Pick(2, getMc1, mc1, OtherShoe);
    }
}

sealed class Ambrel_8_4 : RoomPart          // the make-up table
{
    ClickButton getMc0; SceneObject mc0; Anim an0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_chouti"), Play(an0, Enable(getMc0)));
        Pick(1, getMc0, mc0, Mirror);
    }
}

sealed class Ambrel_8_4_0 : RoomPart        // the lock of its drawer: four hats
{
    public static readonly int[] hats = [2, 3, 1, 4];

    ClickButton[] numRanders;

    protected override void Init() => Win(Wheels(numRanders, hats, clue: "Ambrel_8_GameInfo1", sound: "paper.put").Quiet());
}

/// <summary>A coin starts the show: the blind goes up and down, four dolls show what they wear, and the fifth bows.
/// After that, a press repeats the show.</summary>
abstract class Ambrel_8_Machine(string clue) : RoomPart
{
    ClickButton openBtn0, openBtn1; Anim an0, aniShow, aniLack;

    protected override void Init()
    {
        Effect[] show = [Sound("sarn_juanzhou2", 0, 2.4, 4.8, 7.2, 9.6), Sound("sarn_juanzhou1", 2, 4.4, 6.8, 9.2, 11.6), Replay(aniShow)];
        Use(0, openBtn0, Coin, Clue(clue), Sound("coin.in", .4), Play(an0, [Show(openBtn1), .. show])).Else(Refuse(), Sound("wood.tap"), Replay(aniLack));
        On(openBtn1, If(() => !aniShow.IsPlaying, show));
        Unsaved(aniShow);       // a player who enters the level anew finds the blind down
    }
}

sealed class Ambrel_8_5() : Ambrel_8_Machine("Ambrel_8_GameInfo1");         // under the sun: shows hats

sealed class Ambrel_8_6() : Ambrel_8_Machine("Ambrel_8_GameInfo2");         // under the moon: shows umbrellas

sealed class Ambrel_8_7 : RoomPart          // the peacock spreads his tail only for someone beautiful: himself
{
    ClickButton openBtn0; Anim an0, aniNo, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Mirror, Sound("piece.put", .5), Sound("hm", 1.3), Sound("sarn_shanzikai", 2.2), Play(an0, Show(Goto[0])))
            .Else(Refuse(), Sound("hm"), Replay(aniNo), Replay(aniLack));
        Solved(2, Goto[0]);
    }
}

sealed class Ambrel_8_7_0 : RoomPart        // the six eyes on his tail, and the shoe that he hides under his wing
{
    ClickButton helpBtn, helpImg, getMc0; SceneObject mc0; Anim an0; FindSamePicGame game;

    protected override void Init()
    {
        game = new(this);
        RuleCard(helpBtn, helpImg);
        Host(0, game, Sound("cloth"), Play(an0, Enable(getMc0)));
        Pick(1, getMc0, mc0, Shoes, Done(stays: true));
    }
}

sealed class Ambrel_8_8 : RoomPart          // the last door, with two shoes missing on its step
{
    ClickButton openBtn0; Anim an0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, Shoes, Sound("wood.tap", .6, 1), Sound("shine", 1.2), Play(an0)).Else(Refuse(), Sound("door.stuck"), Replay(aniLack));
}
