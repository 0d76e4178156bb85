// Level 15: the cock on the highest tower may crow only when the night is over.
// When the player plays the song of the evening birds on six star bells, the stars light up.
// The song of the morning birds puts them out, and the cock lets down the key.

using static Cedrin_15;
using static Cedrin_15_7;
using static Cedrin_15_8;

sealed class Cedrin_15 : RoomPart           // the top of a tower above a sea of clouds
{
    public const int Mallet = 0, Key = 1, Coal = 2, Disc = 3, Feather = 4;
    public static readonly ItemPiece OtherHalf = new(Disc, 2);

    static readonly ToolItem[] Items = Table(Row(Mallet), Row(Key), Row(Coal), Row(Disc, pieces: 2), Row(Feather, info: "item4Show"), Row(Disc, pieces: 2));

    public static readonly int[] featherDigits = [8, 1, 3, 6];             // the digits with stripes, dots, eyes and waves

    // The order in which the birds sing: 0 moon 1 cloud 2 leaf 3 drop 4 key 5 cup.
    public static readonly PerPlayer eveningSong = new([2, 5, 0, 3, 1, 4]);
    public static readonly PerPlayer morningSong = new([4, 0, 3, 5, 2, 1]);

    // For the drawings: the places of the bells, and of the birds below them.
    static readonly int[] bellX = [-392, -255, -105, 105, 255, 392];
    static readonly int[] bellY = [-300, -385, -425, -425, -385, -300];
    static readonly int[] boughY = [-222, -296, -326, -326, -296, -222];

    NextButton next;

    protected override void Init()
    {
        Loop("wind.loop", volume: .45);
        Solved(6, Goto[6], Show(next));
    }
}

/// <summary>One of the four places where the cock has lost a feather. With all four, the notebook shows the number for the shutter.</summary>
abstract class Cedrin_15_Feather(int feather) : RoomPart
{
    protected Effect[] Found => [Clue($"Cedrin_15_GameInfo{feather}"), If(() => HasOthers, Clue("Cedrin_15_GameInfo4"))];

    bool HasOthers => Enumerable.Range(0, featherDigits.Length).All(other => other == feather || CheckGameInfo($"Cedrin_15_GameInfo{other}"));
}

sealed class Cedrin_15_0() : Cedrin_15_Feather(0)       // the watchman's chair: a feather in his hat, and half a disc
{
    ClickButton getMc0, getMc1; SceneObject mc0, mc1;

    protected override void Init()
    {
        Pick(0, getMc0, mc0, Disc);
        Pick(1, getMc1, mc1, Feather, Found);
    }
}

sealed class Cedrin_15_1() : Cedrin_15_Feather(1)       // the watchman's bed: something is hidden under pillow and blanket
{
    ClickButton getMc0; GetStarsButtonV2 star; SceneObject mc0; Anim an0;

    protected override void Init()
    {
        Shown(Found);
        Unveil(1, an0, "cloth");
        Pick(0, getMc0, mc0, OtherHalf);
    }
}

sealed class Cedrin_15_2 : RoomPart         // the cabinet: a round hollow opens a door with a painted cock, and behind him is the mallet
{
    ClickButton openBtn0, getMc0; SceneObject mc0; Anim an0, an1, aniHollow;

    protected override void Init()
    {
        Use(0, openBtn0, Disc, Sound("metal.drop"), Sound("lock.wheel", .5), Sound("wood.slide", 1.1), Play(an0, Show(Goto[0])))
            .Else(Refuse(), Sound("wood.tap"), Replay(aniHollow));
        Solved(1, Goto[0], Sound("cupboard.open"), Play(an1, Enable(getMc0)));
        Pick(2, getMc0, mc0, Mallet, Do<Cedrin_15_8>(MalletFound));
    }
}

sealed class Cedrin_15_2_0 : RoomPart       // nine tiles, rotated at random
{
    ClickButton[] tile;

    protected override void Init()
    {
        Grown(SolveThis());
        Win(Dials(tile, positions: 4, answer: new int[9], sound: "stone.tap").Dealt().Quiet(), Sound("cock.crow"), After(1.3));
    }
}

sealed class Cedrin_15_3 : RoomPart         // the shutter, with a pot of burning coal behind it
{
    ClickButton getMc0; SceneObject mc0; Anim an0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_15lamumen"), Play(an0, Enable(getMc0)));
        Pick(1, getMc0, mc0, Coal);
    }
}

sealed class Cedrin_15_3_0 : RoomPart       // the four windows of the shutter, with frames like the feathers
{
    ClickButton[] btnArr;

    protected override void Init() => Win(Wheels(btnArr, featherDigits, clue: "Cedrin_15_GameInfo4", sound: "wood.tap").Quiet(), UseUp(Feather));
}

sealed class Cedrin_15_4() : Cedrin_15_Feather(2)       // the flag pole: the flag covers the knot with the feather
{
    Anim an0;

    protected override void Init()
    {
        Shown(Found);
        Unveil(0, an0, "wind");
    }
}

sealed class Cedrin_15_5() : Cedrin_15_Feather(3)       // the wind gauge: it turns too fast to show the feather caught in it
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

    protected override void Init() =>
        Use(0, openBtn0, Key, Sound("key.turn", .5), Sound("door.big", 1), Play(an0)).Else(Refuse(), Sound("door.stuck"), Replay(aniRattle));
}

sealed class Cedrin_15_7 : RoomPart         // six birds on a bough, each above the sign of its bell
{
    public const int StarsLit = 0;
    const double Beat = 1.1;

    ClickButton openBtn0; Anim[] evening, morning; Routine? song;

    protected override void Init()
    {
        Step(StarsLit);
        Shown(If(() => Did(StarsLit), Clue("Cedrin_15_rad1"), Finish(1)).Else(Clue("Cedrin_15_rad0")));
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
        var (birds, order, voice) = Did(StarsLit) ? (morning, morningSong, "morningbird") : (evening, eveningSong, "eveningbird");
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

sealed class Cedrin_15_8 : RoomPart         // the star bells: they need warmth, a mallet and the right song
{
    public const int MalletFound = 4;

    ClickButton openBtn0, openBtn1, resetBtn; ClickButton[] bell, eveningBell, morningBell; SceneObject mc0;
    Anim an0, aniCold, aniNight, aniDawn, aniWrong; Anim[] hum, strike, shine, fade;

    protected override void Init()
    {
        Use(0, openBtn0, Coal, Sound("match", .5), Sound("starbells", 1.2), Play(an0, Set(Arm))).Else(Refuse(), Sound("metal.drop"), Replay(aniCold));

        for (int i = 0; i < bell.Length; i++)
        {
            // The brazier shows why a cold bell doesn't ring.
            On(bell[i], Keeps(Mallet, Sound("starbell.hums"), Replay(hum[i])),
                Sound("stone.tap", .2), Replay(strike[i]), If(() => !Did(0), Replay(aniCold)));
            Strike(eveningBell[i], i, shine[i]);
            Strike(morningBell[i], i, fade[i]);
        }
        Win(1, Keys(eveningBell, [], eveningSong, clue: "Cedrin_15_rad0", sound: null).Opens(shine).Wrong(aniWrong, "starbells").Clear(resetBtn).JudgeAfter(.8),
            Clue("Cedrin_15_pass0"), Finish(1), Sound("sarn_15niaochang"), Do<Cedrin_15_7>(StarsLit), Play(aniNight, Set(Arm)));
        Win(2, Keys(morningBell, [], morningSong, clue: "Cedrin_15_rad1", sound: null).Opens(fade).Wrong(aniWrong, "starbells").Clear(resetBtn).JudgeAfter(.8),
            UseUp(Mallet), Finish(2), Set(Arm), Sound("sarn_15lingdang"), Sound("cock.crow", 2), Sound("sarn_15liantiao", 3.3), Play(aniDawn, Show(openBtn1)));
        Unsaved(fade);      // without its clue, even the right song puts the bells out only until the level is closed
        Pick(3, openBtn1, mc0, Key);
        Step(MalletFound, Set(Arm));
    }

    /// <summary>Each bell rings once in a song.</summary>
    void Strike(ClickButton button, int i, Anim struck) =>
        On(button, If(() => struck is { Time: 0 } or { Speed: < 0 }, Sound($"starbell{i}", .2), Replay(strike[i])));

    /// <summary>A player who has the mallet can strike the bells once they are warm. Otherwise they only hum. After the morning song they rest.</summary>
    void Arm()
    {
        bool canStrike = Did(0, MalletFound) && !Did(2);
        foreach (var button in bell) button.Visible = !canStrike && !Did(2);
        foreach (var button in eveningBell) button.Visible = canStrike && !Did(1);
        foreach (var button in morningBell) button.Visible = canStrike && Did(1);
        resetBtn.Visible = canStrike;
    }
}
