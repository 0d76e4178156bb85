// Level 44: a mouse misses the picture on her wall. Once the player has painted it again, it uncovers a number that leads to the handle of her door.
// In the end, an eye looks in.

using static Dovra_44;
using static Dovra_44_5;

sealed class Dovra_44 : RoomPart            // a flat behind a skirting board, furnished with things that people have lost
{
    public const int Key = 0, Ladder = 1, Pushpin = 2, Brush = 3, RoundButton = 4, Painting = 5, Badge = 6, Handle = 7;

    // The player takes the round button along when leaving the sheet of digits, and can hang it up there again.
    static readonly ToolItem[] Items = Table(
        Row(Key), Row(Ladder), Row(Pushpin), Row(Brush), Row(RoundButton, given: 2), Row(Painting), Row(Badge), Row(Handle));

    const int StarTaps = 3;                 // the first two taps only make the lamp swing

    GetStarsButtonV2 star; Anim aniDoor, aniSwing, anim_onEndState; NextButton next0;
    int taps;

    protected override void Init()
    {
        Loop("pvr_fengling", volume: .35);
        star.delayCall = collect => Run(++taps < StarTaps ? [Sound("glass.tap"), Replay(aniSwing)] : [Sound("shine"), Replay(aniSwing), Call(collect)]);
        Solved(16, Goto[7],
            Hide(Goto[2]), Sound("openDoorSnd"), Sound("pvr_chuangwaishengyin2", 1.6, 4), Meanwhile(Play(aniDoor, Show(next0), Play(anim_onEndState))));
    }
}

sealed class Dovra_44_0 : RoomPart          // a matchbox standing on end
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Use(0, OpenBtn0, Key, Sound("unlock", .5), Sound("box.open", 1), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Ladder);
    }
}

sealed class Dovra_44_1() : _Template_PickupItem(Key);     // a thimble that holds umbrellas

sealed class Dovra_44_2 : RoomPart          // the round window; something large passes outside
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, anim_Shodow;

    protected override void Init()
    {
        Loop("pvr_fengling", volume: .5);
        Use(0, OpenBtn0, Ladder, Sound("wood.tap", .6, 1), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, RoundButton);
        FirstSeen(2, Sound("whoosh", .4), Meanwhile(Play(anim_Shodow)));
    }
}

sealed class Dovra_44_3 : RoomPart          // a grey canvas, five paints, and a stamp with the same harbour
{
    // The paints of sky, moon, lighthouse, sea and boat: 0 waves, 1 dots, 2 stripes, 3 checks, 4 plain.
    static readonly int[] winColorIndex = [1, 4, 2, 3, 0];

    ClickButton openBtn0, getMc0; SceneObject mc0_ColorPicture; Anim pickUPenAnim; Dovra_44_ArtPictureGame game;

    protected override void Init()
    {
        game = new(this, winColorIndex) { Asks = Asks.Never };
        Use(0, openBtn0, Brush, Sound("wood.tap", .5), Play(pickUPenAnim, Hide(pickUPenAnim), Ready(game)));
        Host(1, game, Show(pickUPenAnim), Rewind(pickUPenAnim, Enable(getMc0)));
        Pick(2, getMc0, mc0_ColorPicture, Painting);
    }
}

sealed class Dovra_44_4 : RoomPart          // two matchboxes with thread spools between them
{
    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim0, anim1;

    protected override void Init()
    {
        Use(0, OpenBtn0, Pushpin, Sound("lock.click", .6), Sound("drawer.open", 1), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Brush);
        Solved(2, Goto[0], Sound("drawer.open"), Play(anim1, Enable(GetMc1)));
        Pick(3, GetMc1, mc1, Badge);
    }
}

sealed class Dovra_44_4_0 : RoomPart        // the five wheels of the lower matchbox, which fold into a safety pin once they are right
{
    /// <summary>The digits that show through the five holes of the button when it is in the right position.</summary>
    static readonly int[] m_answerValue = [2, 5, 7, 1, 4];

    ClickButton[] clickPassword; SceneObject[] password; Anim aniPin;

    protected override void Init() =>
        Win(DigitWheels(clickPassword, password, height: 150, m_answerValue, clue: "Dovra_44_GameInfo0", sound: "pvr_anyachi"),
            UseUp(RoundButton), Sound("lock.open", .4), Play(aniPin, Do<Dovra_44_5>(NumberUsed)));
}

sealed class Dovra_44_5 : RoomPart          // an empty picture frame, and behind it a sheet full of digits
{
    const int Positions = 20;
    static readonly int[] endPassWord = [7];

    public const int NumberUsed = 3;

    ClickButton OpenBtn0, OpenBtn1; ClickButton[] clickBtns; Anim anim0, aniSwing;

    protected override void Init()
    {
        Start(Hide(clickBtns));
        Use(0, OpenBtn0, Painting, Sound("wood.tap", .5), Play(anim0, Sound("pvr_huakuangyidong"), Play(aniSwing, Enable(OpenBtn1))));
        On(OpenBtn1,
            Needs(RoundButton), Finish(1), Clue("Dovra_44_GameInfo0"), Sound("clay.put"), Hide(OpenBtn1), Show(clickBtns),
            UntilLeft(Take(RoundButton, clickBtns[0]), Hide(clickBtns), Show(OpenBtn1)));
        Win(2, Dials(clickBtns, Positions, endPassWord, sound: "gear.tick").Tick(360f / Positions).Anew());
        Step(NumberUsed, Disable(OpenBtn1), Rewind(aniSwing));       // the number isn't needed any more, so the mouse has her picture back
    }
}

sealed class Dovra_44_6 : RoomPart          // a tram ticket for a carpet, and a wristwatch in the floor, where an ant wants to reach the sugar
{
    // For each bridge: its lever, then the two rivets that it connects.
    static readonly int[] leverOf = [0, 0, 0, 1, 1, 1, 1, 2, 2, 2, 2, 2, 3, 4, 4, 4, 5, 5, 6, 6, 6, 7, 8, 8, 8];
    static readonly int[] linkFrom = [15, 18, 19, 7, 9, 10, 12, 0, 1, 2, 4, 6, 7, 1, 15, 22, 2, 23, 10, 17, 24, 4, 5, 12, 26];
    static readonly int[] linkTo = [22, 25, 26, 14, 16, 17, 19, 7, 8, 9, 11, 13, 8, 2, 16, 23, 3, 24, 11, 18, 25, 5, 6, 13, 27];

    ClickButton OpenBtn0, OpenBtn1, GetMc0; SceneObject mc0, mc1; Anim anim0_MovingCarpet, anim1_UseBadge, aniLid; Dovra_44_LittleManMoveGame game;

    protected override void Init()
    {
        game = new(this, leverOf, linkFrom, linkTo);
        Press(0, OpenBtn0, Sound("pvr_yidongditan"), Play(anim0_MovingCarpet, Enable(GetMc0, OpenBtn1)));
        Pick(1, GetMc0, mc0, Pushpin);
        Use(2, OpenBtn1, Badge, Sound("lock.click", .5), Sound("gears", .8), Play(anim1_UseBadge, Ready(game)));
        Host(3, game, Sound("pvr_mubanyidong"), Play(aniLid, Take(Handle, mc1), Hide(mc1), Sound("pvr_mubanyidong", .2), Rewind(aniLid)));
    }
}

sealed class Dovra_44_7 : RoomPart          // the door, which has no handle
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init() => Use(0, OpenBtn0, Handle, Sound("lock.click", .6), Sound("wood.turn", 1), Play(anim0));
}
