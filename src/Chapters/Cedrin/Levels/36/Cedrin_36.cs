// Level 36: a lion only wants to hug. In his game, three sheep find out how soft he is.
// The low sun wakes the picture on the gate, and all four roll the stone away.

using System.Numerics;
using static Cedrin_36;
using static Cedrin_36_3;
using static Cedrin_36_6;

sealed class Cedrin_36 : RoomPart           // an oasis at a rock wall, with a round stone gate in deep shade
{
    public const int Beetle = 0, Staff = 1, Gourd = 2, Drum = 3, Skin = 4, Crystal = 5, Moonstone = 6, Stones = 7, Mallet = 8, SunStaff = 9, Nut = 10;
    public static readonly ItemPiece OtherStone = new(Stones, 2);

    // Crystal and stones are gifts, which come one by one or all at once. The nut falls again and again.
    static readonly ToolItem[] Items = Table(
        Row(Beetle), Row(Staff, window: "tool_0"), Row(Gourd, window: "tool_1"), Row(Drum), Row(Skin), Row(Crystal, given: 2), Row(Moonstone),
        Row(Stones, pieces: 2, given: 2), Row(Stones, pieces: 2, given: 2), Row(Mallet), Row(SunStaff), Row(Nut, window: "tool_2", given: 5));

    // The place of each picture in the arch, counted from the left: sun, paw, sheep, palm, drum, moon, tent.
    public static readonly int[] inPainting = [3, 5, 1, 6, 0, 4, 2];
    public static readonly int[] atFirst = [1, 3, 6, 5, 2, 0, 4];

    Anim aniGate; NextButton nextTo;

    protected override void Init()
    {
        Loop("wind.loop", volume: .45);
        Solved(5, Goto[4]);
        Solved(7, Goto[6], Sound("pvr_jushiyidong", .5), Sound("hug.purr", 3), Meanwhile(Play(aniGate, Show(nextTo))));
    }
}

sealed class Cedrin_36_0 : RoomPart         // the shepherd's place: his staff, a golden beetle
{
    ClickButton GetMc0, GetMc1; SceneObject Mc0, Mc1;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Staff);
        Pick(1, GetMc1, Mc1, Beetle);
    }
}

sealed class Cedrin_36_0_0() : _Template_LookTips("Cedrin_36_GameInfo0");     // the dark cleft: a glow-worm in a glass lights a rock painting

sealed class Cedrin_36_1 : RoomPart         // tall flowers that hide a gourd and the star
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; GetStarsButtonV2 star; Anim anim0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("pvr_bakaihuatan"), Play(anim0, Enable(GetMc0), If(() => !StarIsTaken(), Enable(star))));
        Pick(1, GetMc0, mc0, Gourd);
    }
}

sealed class Cedrin_36_2 : RoomPart         // reeds, with a skin hung up to dry behind them
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Press(1, OpenBtn0, Sound("pvr_bakaihuatan"), Play(anim0, Enable(GetMc0)));
        Pick(2, GetMc0, mc0, Skin);
    }
}

sealed class Cedrin_36_3 : RoomPart         // the palm, which loves music and drops a nut for each drum roll
{
    public const int GiftsMissing = 1, GiftsFound = 2;
    const int Falls = 10;                   // the step of the first nut

    ClickButton OpenBtn0; Anim anim0, aniSway, aniNutFirst; Anim[] falls;

    protected override void Init()
    {
        foreach (var (i, fall) in falls.Index())
            Step(Falls + i, Finish(0), Sound("palm.drums"), Sound("wood.drop", 1.7), Meanwhile(Play(fall, Take(Nut, fall))));
        Step(GiftsMissing, Finish(0, actions: 0));      // the player needs another nut
        Step(GiftsFound, Finish(0));

        // In reverse order, because each nut checks whether the one before it has fallen.
        var next = falls.Select((_, i) => (Effect)If(() => !Did(Falls + i) && (i == 0 || Did(Falls + i - 1)), Do(Falls + i))).Reverse();
        On(OpenBtn0, Keeps(Drum, Sound("leaves"), Replay(aniSway)),
            If(() => HasWholeNut, If(() => !falls.Any(fall => fall.IsPlaying), CantDo(), Sound("hm"), Replay(aniNutFirst))).Else([Replay(anim0), .. next]));
    }

    /// <summary>True from the moment when a nut begins to fall until the player cracks it.</summary>
    bool HasWholeNut => falls.Index().Count(fall => Did(Falls + fall.Index)) > Other<Cedrin_36_tool_2>().Opened;
}

sealed class Cedrin_36_4 : RoomPart         // the arch: seven picture stones, two of them missing
{
    ClickButton openBtn0, openBtn1; ClickButton[] clickPassword; Anim anim0, anim1, anim2, aniLack, aniEmpty;

    protected override void Init()
    {
        Use(0, openBtn0, Stones, Sound("stone.press", .5, .9), Play(anim0, Hide(anim0), Show(clickPassword[0], clickPassword[6])))
            .Else(Sound("stone.tap"), Replay(aniLack));
        Win(1, Swap(clickPassword, atFirst, inPainting, clue: "Cedrin_36_GameInfo0", sound: "stone.press", seconds: .8).Lands(),
            Sound("stone.slide"), Play(anim1, Enable(openBtn1)));
        Use(2, openBtn1, SunStaff, Clue("Cedrin_36_GameInfo4"), Sound("wood.drop", .3), Sound("shine", .7), Play(anim2, Do<Cedrin_36_6>(RaySent)), Done())
            .Else(Sound("stone.tap"), Replay(aniEmpty));
    }
}

sealed class Cedrin_36_5 : RoomPart         // the game chest, with a mallet on top
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Pick(0, GetMc0, mc0, Mallet, Enable(Goto[0]));
        Solved(1, Goto[0], Sound("box.open"), Play(anim0, Enable(Goto[1])));
    }
}

sealed class Cedrin_36_5_0 : RoomPart       // the lid of the chest, with a hollow in the shape of a beetle
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Beetle, Sound("metal.drop", .4), Sound("lock.open", 1), Play(anim0)).Else(Sound("wood.tap"), Replay(aniLack));
}

sealed class Cedrin_36_5_1 : RoomPart       // the board in the chest: a lion, sheep that run away, and a moonstone for hugging them all
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0; Room36LionEatingSheep game;

    protected override void Init()
    {
        game = new(this, round => Run([Save(20, round)]));
        Step(20, round => game.Resume(round));
        Host(1, game, Sound("box.open"), Play(anim0, Enable(GetMc0)));
        Pick(2, GetMc0, mc0, Moonstone);
    }
}

sealed class Cedrin_36_6 : RoomPart         // the gate: three rings in the shade, a hollow for the moonstone
{
    public const int RaySent = 2;

    ClickButton openBtn0, openBtn1; Anim anim0, anim1, aniDark, aniLack; Room36RotationDiscGame game;

    protected override void Init()
    {
        game = new(this, [5, 0, 6]);
        Use(0, openBtn0, Moonstone, Sound("stone.press", .5), Play(anim0, If(() => Did(RaySent), Do(3)))).Else(Sound("stone.tap"), Replay(aniLack));
        Step(RaySent, Finish(0));           // by the staff in the arch
        Step(3, Hide(openBtn1), Sound("shine"), Meanwhile(Play(anim1)), Ready(game));
        Grown(If(() => Did(0, RaySent) && !Did(3), Do(3)));
        On(openBtn1, CantDo(), Sound("stone.tap"), Replay(aniDark));
        Host(1, game, Sound("shine"));
    }
}

sealed class Cedrin_36_tool_0 : RoomPart    // the staff, with a ring in its crook for a crystal
{
    ClickButton openBtn0; SceneObject whole; Anim anim0;

    protected override void Init() => Combine(openBtn0, anim0, whole, Staff, with: Crystal, into: SunStaff).Else(Refuse(), Sound("wood.tap"));
}

sealed class Cedrin_36_tool_1 : RoomPart    // the gourd: with a skin, it makes a drum
{
    ClickButton openBtn0; SceneObject whole; Anim anim0;

    protected override void Init() => Combine(openBtn0, anim0, whole, Gourd, with: Skin, into: Drum).Else(Refuse(), Sound("wood.knock"));
}

sealed class Cedrin_36_tool_2 : RoomPart    // a coconut: it contains a crystal, a picture stone or only milk
{
    const int Milk = 3, Rest = 6;
    const float Apart = 150;

    static readonly ItemPiece[] gifts = [Crystal, Stones, OtherStone];
    static readonly int[] chances = [100, 70, 50, 100, 100];    // the chance in percent that there is more than milk in the first nut, the second …

    ClickButton OpenBtn0; SceneObject[] showGift; Anim anim1, aniTap;

    int inside;
    int[] rest = [];                        // the gifts that are still missing when the player skips with the lamp

    static bool HasNut => Has(Nut);

    public int Opened { get; private set; }

    protected override void Init()
    {
        Step(20, nuts => Opened = nuts);
        foreach (int gift in Enumerable.Range(0, gifts.Length))
            Step(gift + 1, Only(showGift, gift), Meanwhile(Play(anim1, Take(gifts[gift], showGift[gift]), Close())));
        Step(5, Only(showGift, Milk), Meanwhile(Play(anim1, Close())));
        Step(Rest, Meanwhile(Play(anim1, [.. gifts.Select((thing, gift) => If(() => rest.Contains(gift), Take(thing, showGift[gift]))), Close()])));
        Step(0, Finish(0), UseUp(Mallet), UseUp(Drum), Do<Cedrin_36_3>(GiftsFound));

        Unsaved([anim1, .. showGift]);          // the next nut is whole again
        Shown(Call(() => anim1.Pose(0)), If(() => Has(Mallet) && !Finished(0), Finish(0, actions: 1)));
        On(OpenBtn0, Keeps(Mallet, Sound("wood.tap"), Replay(aniTap)),
            If(() => HasNut,
                Call(() => inside = Draw()), UseUp(Nut), Sound("wood.tap", .4, .9), Sound("nut.cracks", 1.4), Do(20, () => Opened + 1),
                If(() => inside == 0, Do(1)), If(() => inside == 1, Do(2)), If(() => inside == 2, Do(3)),
                If(() => inside == Milk, Sound("milk.smile", 2), Do(5)),
                If(() => Did(1, 2, 3), Do(0)).Else(Do<Cedrin_36_3>(GiftsMissing))));
    }

    int Draw()
    {
        int[] left = [.. Enumerable.Range(0, gifts.Length).Where(gift => !Did(gift + 1))];
        return QVTool.Random.Range(0, 100) < chances[Math.Min(Opened, chances.Length - 1)] ? left[QVTool.Random.Range(0, left.Length)] : Milk;
    }

    /// <summary>This nut contains everything that is still missing.</summary>
    public override void PassGame()
    {
        rest = [.. Enumerable.Range(0, gifts.Length).Where(gift => !Did(gift + 1))];
        foreach (var (gift, picture) in showGift.Index())
        {
            picture.Visible = rest.Contains(gift);
            picture.Position = picture.Home + new Vector2((Array.IndexOf(rest, gift) - (rest.Length - 1) / 2f) * Apart, 0);
        }
        Run([UseUp(Nut), Sound("wood.tap", .4, .9), Sound("nut.cracks", 1.4), .. rest.Select(gift => Save(gift + 1)), Do(Rest), Do(0)]);
    }

    [HintMethod]
    Action? AutoDoOpen0Click(int _) => HasNut ? PassGame : null;
}
