// Level 35: a snow dragon would like to breathe fire.
// A burning arrow lights the beacon, and the pictures in its windows open the locker with one of the dragon's teeth.
// When his smile is complete, he opens his mouth, which is full of lanterns.

using static Birsk_35;

sealed class Birsk_35 : RoomPart            // a snowy hill above the town
{
    public const int WrappedArrow = 0, FireArrow = 1, Bow = 2, Flint = 3, Bandage = 4, Arrow = 5, Pliers = 6, Tooth = 7;
    public static readonly ItemPiece OtherTooth = new(Tooth, 2);

    static readonly ToolItem[] Items = Table(
        Row(WrappedArrow), Row(FireArrow), Row(Bow), Row(Flint), Row(Bandage), Row(Arrow, window: "tool_0"),
        Row(Pliers), Row(Tooth, pieces: 2), Row(Tooth, pieces: 2));

    public static readonly int[] glows = [5, 0, 2, 4];      // the pictures that glow in the beacon's windows

    protected override void Init() => Loop("wind.loop", volume: .45);
}

sealed class Birsk_35_0 : RoomPart          // the sledge, with a block of ice next to it
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; GetStarsButtonV2 star; Anim anim0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("tnf_suibing"), Play(anim0, Enable(star)));
        Pick(1, GetMc0, mc0, Bow);
    }
}

sealed class Birsk_35_1 : RoomPart          // the straw target on the children's locker
{
    ClickButton GetMc0, GetMc1; SceneObject Mc0, Mc1, Mc2; Anim anim1;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Arrow, Sound("swish.grass"));
        Solved(1, Goto[0], Sound("box.open"), Play(anim1, Enable(GetMc1)));
        Pick(3, GetMc1, Mc1, Pliers, Take(Tooth, Mc2), Hide(Mc2));
    }
}

sealed class Birsk_35_1_0 : RoomPart        // the locker's lock: four windows like the beacon's
{
    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, glows, clue: "Birsk_35_GameInfo0", sound: "lock.wheel"));
}

sealed class Birsk_35_2 : RoomPart          // the hen's basket
{
    ClickButton OpenBtn0, GetMc1; SceneObject mc1; Anim anim0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("tnf_podan"), Sound("chick.peeps", .8), Play(anim0));
        Pick(1, GetMc1, mc1, Bandage);
    }
}

sealed class Birsk_35_3 : RoomPart          // the cold fire basket
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0; SceneObject mc0, mc1; Anim anim0, anim1;

    protected override void Init()
    {
        var fire = Loop("tnf_huoyan", 0);
        Use(0, OpenBtn0, Flint, Sound("tnf_dahuoshi"), Play(anim0, Volume(fire, .6, seconds: .5), Enable(OpenBtn1)));
        Use(1, OpenBtn1, WrappedArrow, Show(anim1), Sound("tnf_dahuoshi", .6), Play(anim1, Take(FireArrow, mc1), Hide(anim1)));
        Pick(2, GetMc0, mc0, Flint);
    }
}

sealed class Birsk_35_4 : RoomPart          // the shooting stand, with the beacon high above it
{
    ClickButton OpenBtn0, OpenBtn1; SceneObject gong; Anim anim0;

    protected override void Init()
    {
        Use(0, OpenBtn0, Bow, Sound("piece.put"), Show(gong), Enable(OpenBtn1));
        Use(1, OpenBtn1, FireArrow, Clue("Birsk_35_GameInfo0"), Sound("tnf_shehuojian", .5), Sound("beacon.lights", 1.3), Play(anim0))
            .Else(If(() => InHand(Arrow) || InHand(WrappedArrow), NotYet()).Else(CantDo()));      // the arrow must burn first
    }
}

sealed class Birsk_35_5 : RoomPart          // a snowman with a tooth for a nose
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniCarrot, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Pliers, Sound("wire.cut", .7), Play(anim0, Enable(GetMc0))).Else(Sound("wire.twangs"), Replay(aniLack));
        Pick(1, GetMc0, mc0, OtherTooth, Sound("piece.put", .6), Play(aniCarrot));
    }
}

sealed class Birsk_35_6 : RoomPart          // the snow dragon
{
    NextButton next; Anim anim0;

    protected override void Init() => Solved(0, Goto[0], Sound("tnf_zhangkou"), Sound("dragon.breathes", 1), Meanwhile(Play(anim0, Show(next))));
}

sealed class Birsk_35_6_0 : RoomPart        // the dragon's teeth
{
    ClickButton openBtn0; ClickButton[] teeth; GameLinkageRotation game; Anim aniLack;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, Tooth, Sound("piece.put", 0, .2), Show(teeth[1], teeth[3]), Ready(game)).Else(Sound("glass.tap"), Replay(aniLack));
        Host(1, game);
    }
}

sealed class Birsk_35_tool_0 : RoomPart     // the arrow, whose tip needs something that burns
{
    ClickButton OpenBtn0; SceneObject arrow; Anim anim0;

    protected override void Init() =>
        Use(0, OpenBtn0, Bandage, UseUp(Arrow), Sound("cloth"), Play(anim0, Take(WrappedArrow, arrow), Close())).Else(Refuse(), Sound("wood.tap"));
}
