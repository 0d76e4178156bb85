// Level 15: the cock on the highest tower may crow only when the night is over. Six star bells, struck as the evening birds sing, light the stars; struck as the morning birds sing, they put them out, and he lets down the key.

using static Cedrin_15;

sealed class Cedrin_15 : RoomPart           // the top of a tower above a sea of clouds
{
    public const int Mallet = 0, Key = 1, Coal = 2, Disc = 3, Feather = 4;
    public const int OtherHalf = 5;         // a row

    static readonly ToolItem[] Items = Table(Row(Mallet), Row(Key), Row(Coal), Row(Disc, pieces: 2), Row(Feather, info: "item4Show"), Row(Disc, pieces: 2));

    public static readonly int[] featherDigits = [8, 1, 3, 6];             // stripes, dots, eyes, waves

    // In this order the birds sing: 0 moon 1 cloud 2 leaf 3 drop 4 key 5 cup.
    public static readonly PerPlayer eveningSong = new([2, 5, 0, 3, 1, 4]);
    public static readonly PerPlayer morningSong = new([4, 0, 3, 5, 2, 1]);

    // For the drawings: where the bells hang, and where the birds sit below them.
    static readonly int[] bellX = [-392, -255, -105, 105, 255, 392], bellY = [-300, -385, -425, -425, -385, -300], boughY = [-222, -296, -326, -326, -296, -222];

    NextButton next;

    protected override void Init()
    {
        Loop("wind.loop", volume: .45);
        Solved(6, Goto[6], Show(next));
    }
}

/// <summary>One of the four places where the cock has lost a feather. Whoever knows all four knows the number of the shutter.</summary>
abstract class Cedrin_15_Feather(int feather) : RoomPart
{
    protected Effect[] Found => [Clue($"Cedrin_15_GameInfo{feather}"), If(() => Enumerable.Range(0, featherDigits.Length).All(other => other == feather || CheckGameInfo($"Cedrin_15_GameInfo{other}")), Clue("Cedrin_15_GameInfo4"))];
}

sealed class Cedrin_15_0() : Cedrin_15_Feather(0)       // the watchman's chair: a feather in his hat, half a disc
{
    ClickButton getMc0, getMc1; SceneObject mc0, mc1;

    protected override void Init()
    {
        Pick(0, getMc0, mc0, Disc);
        Pick(1, getMc1, mc1, Feather, Found);
    }
}

sealed class Cedrin_15_1() : Cedrin_15_Feather(1)       // his bed: pillow and blanket hide something
{
    ClickButton getMc0; GetStarsButtonV2 star; SceneObject mc0; Anim an0;

    protected override void Init()
    {
        Shown(Found);
        Unveil(1, an0, "cloth");
        Pick(0, getMc0, mc0, OtherHalf);
    }
}

sealed class Cedrin_15_2 : RoomPart         // the cabinet: a round hollow, behind it a painted cock, behind him the mallet
{
    ClickButton openBtn0, getMc0; SceneObject mc0; Anim an0, an1, aniHollow;

    protected override void Init()
    {
        Use(0, openBtn0, Disc, Sound("metal.drop"), Sound("lock.wheel", .5), Sound("wood.slide", 1.1), Play(an0, Show(Goto[0]))).Else(Refuse(), Sound("wood.tap"), Replay(aniHollow));
        Solved(1, Goto[0], Sound("cupboard.open"), Play(an1, Enable(getMc0)));
        Pick(2, getMc0, mc0, Mallet, Do<Cedrin_15_8>(4));
    }
}

sealed class Cedrin_15_2_0 : RoomPart       // nine tiles, turned by chance
{
    ClickButton[] tile;

    protected override void Init()
    {
        Grown(SolveThis());
        Win(Dials(tile, positions: 4, answer: new int[9], sound: "stone.tap").Dealt().Quiet(), Sound("cock.crow"), After(1.3));
    }
}

sealed class Cedrin_15_3 : RoomPart         // the shutter: a pot with a burning coal
{
    ClickButton getMc0; SceneObject mc0; Anim an0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_15lamumen"), Play(an0, Enable(getMc0)));
        Pick(1, getMc0, mc0, Coal);
    }
}

sealed class Cedrin_15_3_0 : RoomPart       // its four windows, framed like the feathers
{
    ClickButton[] btnArr;

    protected override void Init() => Win(Wheels(btnArr, featherDigits, clue: "Cedrin_15_GameInfo4", sound: "wood.tap").Quiet(), UseUp(Feather));
}

sealed class Cedrin_15_4() : Cedrin_15_Feather(2)       // the flag pole: the flag hangs over its knot
{
    Anim an0;

    protected override void Init()
    {
        Shown(Found);
        Unveil(0, an0, "wind");
    }
}

sealed class Cedrin_15_5() : Cedrin_15_Feather(3)       // the wind gauge, too fast to see what is caught in it
{
    Anim an0;

    protected override void Init()
    {
        Shown(Found);
        Unveil(0, an0, "gauge.stops");
    }
}

sealed class Cedrin_15_6 : RoomPart         // the door to the stairs
{
    ClickButton openBtn0; Anim an0, aniRattle;

    protected override void Init() => Use(0, openBtn0, Key, Sound("key.turn", .5), Sound("door.big", 1), Play(an0)).Else(Refuse(), Sound("door.stuck"), Replay(aniRattle));
}

sealed class Cedrin_15_7 : RoomPart         // six birds on a bough, each over the sign of its bell
{
    const double Beat = 1.1;

    ClickButton openBtn0; Anim[] evening, morning; Routine? song;

    protected override void Init()
    {
        Step(0);
        Shown(If(() => Did(0), Clue("Cedrin_15_rad1"), Finish(1)).Else(Clue("Cedrin_15_rad0")));
        Grown(Call(Begin));
        Hidden(Call(End));
        On(openBtn0, Call(() =>
        {
            if (song is { Exists: true }) End(); else Begin();
        }));
        Unsaved(evening);
        Unsaved(morning);
    }

    void Begin() => song = Routine.Start(this, async routine =>
    {
        var (birds, order, voice) = Did(0) ? (morning, morningSong, "morningbird") : (evening, eveningSong, "eveningbird");
        foreach (int bird in order)
        {
            birds[bird].Flash();
            PlayNewSound(voice + bird);
            await routine.Seconds(Beat);
        }
        routine.Stop();
    });

    void End()
    {
        song?.Stop();
        foreach (var bird in evening.Concat(morning)) bird.Pose(0);
    }
}

sealed class Cedrin_15_8 : RoomPart         // the star bells. They want warmth, a mallet and the right song
{
    ClickButton openBtn0, openBtn1, resetBtn; ClickButton[] bell, eveningBell, morningBell; SceneObject mc0;
    Anim an0, aniCold, aniNight, aniDawn, aniWrong; Anim[] hum, strike, shine, fade;

    protected override void Init()
    {
        Use(0, openBtn0, Coal, Sound("match", .5), Sound("starbells", 1.2), Play(an0, Set(Arm))).Else(Refuse(), Sound("metal.drop"), Replay(aniCold));

        for (int i = 0; i < bell.Length; i++)
        {
            On(bell[i], Keeps(Mallet, Sound("starbell.hums"), Replay(hum[i])), Sound("stone.tap", .2), Replay(strike[i]), If(() => !Did(0), Replay(aniCold)));   // the bowl shows why
            Strike(eveningBell[i], i, shine[i]);
            Strike(morningBell[i], i, fade[i]);
        }
        Win(1, Keys(eveningBell, [], eveningSong, clue: "Cedrin_15_rad0", sound: null).Opens(shine).Wrong(aniWrong, "starbells").Clear(resetBtn).JudgeAfter(.8),
            Clue("Cedrin_15_pass0"), Finish(1), Sound("sarn_15niaochang"), Do<Cedrin_15_7>(0), Play(aniNight, Set(Arm)));
        Win(2, Keys(morningBell, [], morningSong, clue: "Cedrin_15_rad1", sound: null).Opens(fade).Wrong(aniWrong, "starbells").Clear(resetBtn).JudgeAfter(.8),
            UseUp(Mallet), Finish(2), Set(Arm), Sound("sarn_15lingdang"), Sound("cock.crow", 2), Sound("sarn_15liantiao", 3.3), Play(aniDawn, Show(openBtn1)));
        Unsaved(fade);      // the right song too early puts them out until the level is left
        Pick(3, openBtn1, mc0, Key);
        Step(4, Set(Arm));
    }

    /// <summary>Each rings once in a song.</summary>
    void Strike(ClickButton button, int i, Anim struck) => On(button, If(() => struck is { Time: 0 } or { Speed: < 0 }, Sound($"starbell{i}", .2), Replay(strike[i])));

    /// <summary>Whoever has the mallet can strike them, once they are warm; else they only hum.</summary>
    void Arm()
    {
        bool canStrike = Did(0) && Did(4) && !Did(2);
        foreach (var button in bell) button.Active = !canStrike;
        foreach (var button in eveningBell) button.Active = canStrike && !Did(1);
        foreach (var button in morningBell) button.Active = canStrike && Did(1);
        resetBtn.Active = canStrike;
    }
}
