// Level 44: the ball can't end, because the barrel organ has lost its last bar.
// The band finds it again, a lever starts the rollers, and the bear and the hedgehog may sit down.

using static Cedrin_44;
using static Cedrin_44_8;

sealed class Cedrin_44 : RoomPart           // the ballroom of a forgotten castle
{
    public const int Pipe = 0, RoundKey = 1, Fiddle = 2, Sticks = 3, HeartKey = 4, SquareKey = 6, Ring = 7, Lever = 8;
    public static readonly ItemPiece Bow = new(Fiddle, 2);

    static readonly ToolItem[] Items = Table(
        Row(Pipe), Row(RoundKey), Row(Fiddle, pieces: 2), Row(Sticks), Row(HeartKey), Row(Fiddle, pieces: 2), Row(SquareKey), Row(Ring), Row(Lever));

    public static readonly int[] pipes = [0, 2, 3, 1];              // the step of the pipe with each hat: top hat, cone, crown, beret
    public static readonly int[] tune = [3, 1, 2, 2, 0, 3, 1];      // 0 fox, 1 badger, 2 cat, 3 hare
    public static readonly int[] rollers = [5, 1, 3, 2];            // the last bar: kneel, bow, twirl, leap

    public const int LastBarPlayed = 10;

    Anim aniEnd; NextButton next;

    protected override void Init() =>
        Step(LastBarPlayed,
            Hide(Goto[7]), Sound("lastbar44"), Sound("sofa44", 2.6), Sound("honk44", 2.9), Sound("sarn_openDoorSnd", 4), Meanwhile(Play(aniEnd, Show(next))));
}

sealed class Cedrin_44_0 : RoomPart         // the big drum, with a couple painted on its rings
{
    ClickButton openBtn0, getMc0, getMc1; ClickButton[] itemArr; SceneObject mc0, mc1; Anim an0, an1, aniGap;

    protected override void Init()
    {
        int[] asFound = [.. itemArr.Select((_, ring) => ring == 2 ? 0 : QVTool.Random.Range(1, 8))];
        Pick(0, getMc0, mc0, Pipe);
        Use(1, openBtn0, Ring, Sound("wood.tap", .7), Play(an0, Show(itemArr[2]), Hide(an0), SolveThis())).Else(Sound("wood.tap"), Replay(aniGap));
        Grown(If(() => Did(1) && !Did(2), SolveThis()));
        Win(2, Dials(itemArr, positions: 8, new int[4], start: asFound, sound: "gear.tick").Tick(20).Quiet(),
            Sound("sarn_15lamumen"), Hide(itemArr[1], itemArr[2]), Play(an1, Enable(getMc1)));
        Pick(3, getMc1, mc1, RoundKey);
    }
}

sealed class Cedrin_44_1 : RoomPart         // a tassel at the stairs
{
    ClickButton openBtn0; Anim an0;

    protected override void Init() =>
        Press(0, openBtn0, Clue("Cedrin_44_GameInfo0"), Sound("rope"), Play(an0, Open<Cedrin_44_8>(), Do<Cedrin_44_8>(BannerUnrolled)));
}

sealed class Cedrin_44_2 : RoomPart         // the house organ: a fiddle on its keys, and drumsticks and a star behind glass
{
    ClickButton sheet, getMc0, getMc1; SceneObject mc0, mc1; GetStarsButtonV2 star; Anim an0;

    protected override void Init()
    {
        Pick(0, getMc0, mc0, Fiddle, Clue("Cedrin_44_GameInfo1"));
        On(sheet, Sound("paper.put"), Read("Cedrin_44_GameInfo1"));      // the sheet stays on the keys
        Solved(2, Goto[0], Sound("sarn_44yinxiang"), Play(an0, Enable(getMc1), If(() => !StarIsTaken(), Enable(star))));
        Pick(3, getMc1, mc1, Sticks);
    }
}

sealed class Cedrin_44_2_0 : RoomPart       // the organ's four pipes, each with a hat
{
    const float StepHeight = 72;

    ClickButton openBtn0; ClickButton[] itemArr, steps; Anim an0, aniGap;

    protected override void Init()
    {
        var organ = Sliders(itemArr, positions: 4, pipes, clue: "Cedrin_44_GameInfo0", sound: "pipe44")
            .Rise(StepHeight).Along(steps, end: -125).When(() => Did(0)).Quiet();
        Use(0, openBtn0, Pipe, Sound("metal.drop", .7), Play(an0, Show(itemArr[0]), Hide(an0), Call(organ.Judge)))
            .Else(Refuse(), Sound("metal.drop"), Replay(aniGap));
        Win(1, organ);
    }
}

sealed class Cedrin_44_3 : RoomPart         // four drums, and a hollow for two sticks
{
    ClickButton openBtn0, getMc0; SceneObject mc0; Anim an0, an1, aniGap;

    protected override void Init()
    {
        Use(0, openBtn0, Sticks, Sound("wood.drop", .6), Play(an0, Show(Goto[0]))).Else(Refuse(), Sound("wood.knock"), Replay(aniGap));
        Solved(1, Goto[0], Sound("sarn_openBoxSnd"), Play(an1, Enable(getMc0)));
        Pick(2, getMc0, mc0, HeartKey);
    }
}

sealed class Cedrin_44_3_0 : RoomPart       // two mice that dance on the drums
{
    Lev44MusicGame game;

    protected override void Init()
    {
        MusicRests();
        game = new(this);
        Shown(Call(game.StartGame));
        Hidden(Call(game.StopGame));
        Host(game);
    }
}

sealed class Cedrin_44_4 : RoomPart         // a fiddle case on a stool
{
    ClickButton openBtn0, getMc0; SceneObject mc0; Anim an0, aniGap;

    protected override void Init()
    {
        Use(0, openBtn0, HeartKey, Sound("lock.open"), Sound("box.open", .4), Play(an0, Enable(getMc0))).Else(Refuse(), Sound("lock.click"), Replay(aniGap));
        Pick(1, getMc0, mc0, Bow);
    }
}

sealed class Cedrin_44_5 : RoomPart         // the band: fox, badger, cat and hare. The cat's fiddle is missing
{
    static readonly string[] soundArr = ["sarn_44sakesi", "sarn_44datiqin", "sarn_44xiaotiqin", "sarn_44jita"];

    ClickButton openBtn0, openBtn1; ClickButton[] btnArr; SceneObject[] renderArr; SceneObject mc0; Anim an0, an1; Anim[] aniPlay;

    protected override void Init()
    {
        Use(0, openBtn0, Fiddle, Clue("Cedrin_44_GameInfo2"), Sound("cat.sweet", .6), Sound("paper.put", 1), Play(an0))
            .Else(Refuse(), Sound("cat"), Replay(aniPlay[2]));
        Win(1, Keys(btnArr, renderArr, tune, clue: "Cedrin_44_GameInfo1", sound: null).Wrong("sarn_44ancuo").JudgeAfter(.6).WinAfter(.1).MayBeGuessed(),
            Sound("sarn_chouti"), Play(an1, Enable(openBtn1)));
        Pick(2, openBtn1, mc0, SquareKey);
        foreach (var (i, player) in btnArr.Index())
        {
            player.clickSnd = soundArr[i];
            On(player, Replay(aniPlay[i]));
        }
    }
}

sealed class Cedrin_44_6 : RoomPart         // two music cases, with the ring of the drum and the lever of the organ
{
    ClickButton openBtn0, openBtn1, getMc0, getMc1; SceneObject mc0, mc1; Anim an0, an1; Anim[] aniGap;

    protected override void Init()
    {
        Use(0, openBtn0, SquareKey, Sound("lock.open"), Sound("box.open", .3), Play(an0, Enable(getMc0)))
            .Else(Refuse(), Sound("lock.click"), Replay(aniGap[0]));
        Pick(1, getMc0, mc0, Ring);
        Use(2, openBtn1, RoundKey, Sound("lock.open"), Sound("box.open", .3), Play(an1, Enable(getMc1))).Else(Refuse(), Sound("lock.click"), Replay(aniGap[1]));
        Pick(3, getMc1, mc1, Lever);
    }
}

sealed class Cedrin_44_7 : RoomPart         // the barrel organ, without its lever
{
    ClickButton openBtn0; Anim an0, aniGap;

    protected override void Init() =>
        Use(0, openBtn0, Lever, Sound("metal.drop"), Sound("gears", .5), Play(an0, Show(Goto[0]))).Else(Refuse(), Sound("iron.knock"), Replay(aniGap));
}

sealed class Cedrin_44_7_0 : RoomPart       // the four rollers of the barrel organ: the last bar of the tune
{
    ClickButton[] btnArr;

    protected override void Init() =>
        Win(0, Wheels(btnArr, rollers, clue: "Cedrin_44_GameInfo2", sound: "gear.tick").MayBeGuessed().Quiet(),
            Open<Cedrin_44>(), Do<Cedrin_44>(LastBarPlayed));
}

sealed class Cedrin_44_8 : RoomPart         // a banner on the gallery
{
    public const int BannerUnrolled = 0;

    Anim an0;

    protected override void Init() => Step(BannerUnrolled, Sound("curtain"), Meanwhile(Play(an0)));
}
