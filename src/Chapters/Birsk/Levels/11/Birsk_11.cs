// Level 11: a printer carved a galloping horse into six blocks. His film, joined from two halves, shows it jumping over four things.
// They open the chest with the door handle.

using static Birsk_11;

sealed class Birsk_11 : RoomPart            // a printing house with a white door
{
    public const int Roller = 0, Film = 2, Handle = 4, SquareBlock = 5, RoundBlock = 6;
    public static readonly ItemPiece OtherRoller = new(Roller, 2), OtherFilm = new(Film, 2);

    static readonly ToolItem[] Items = Table(
        Row(Roller, pieces: 2), Row(Roller, pieces: 2), Row(Film, pieces: 2), Row(Film, pieces: 2), Row(Handle), Row(SquareBlock), Row(RoundBlock));

    public static readonly int[] knobs = [4, 7];                // the positions of the two knobs on the photo
    public static readonly int[] jumpedOver = [4, 7, 9, 8];     // ball, hedgehog, mushroom, snail
    public static readonly int[] leaps = [2, 5, 4, 1];          // the moment of the gallop in each window of the chest
    public static readonly int[] filmed = [3, 1, 0, 2];         // the window that each frame of the film belongs to

    NextButton next0; ClickButton print; Anim anim_men, aniPrint, aniFilm;

    protected override void Init()
    {
        Answers(print, aniPrint, "cloth");
        Solved(9, Goto[4], Sound("morlo_fangyingji"), Meanwhile(Play(aniFilm)));
        Solved(12, Goto[6], Sound("morlo_suliaomenkai"), Play(anim_men, Show(next0)));
    }
}

sealed class Birsk_11_0 : RoomPart          // the ink table: a photo under a sheet of ink paper
{
    ClickButton GetMc0; SceneObject Mc0; GetStarsButtonV2 star; Anim aniPaper;

    protected override void Init()
    {
        Shown(Clue("Birsk_11_GameInfo1"));
        Pick(0, GetMc0, Mc0, Roller);
        Unveil(1, aniPaper, "paper.put");
    }
}

sealed class Birsk_11_1 : RoomPart          // the television, whose screen is a door
{
    ClickButton GetMc0; SceneObject mc0, mc1; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("lock"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, OtherRoller, Take(RoundBlock, mc1), Hide(mc1));
    }
}

sealed class Birsk_11_1_0 : RoomPart        // the television's two knobs
{
    ClickButton[] clickBtns;

    protected override void Init() => Win(0, Dials(clickBtns, positions: 10, knobs, clue: "Birsk_11_GameInfo1", sound: "sarn_chilun0"));
}

sealed class Birsk_11_2 : RoomPart          // the frame of blocks, with two moments of the gallop missing
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0; SceneObject mc0; Anim anim0, anim1, anim2, aniLack0, aniLack1;

    protected override void Init()
    {
        Use(0, OpenBtn0, SquareBlock, Sound("piece.put"), If(() => Did(1), Play(anim0, Do(2))).Else(Meanwhile(Play(anim0))))
            .Else(Sound("wood.tap"), Replay(aniLack0));
        Use(1, OpenBtn1, RoundBlock, Sound("piece.put"), If(() => Did(0), Play(anim1, Do(2))).Else(Meanwhile(Play(anim1))))
            .Else(Sound("wood.tap"), Replay(aniLack1));
        Step(2, Sound("horse.gallops"), Sound("lock", 1.8), Play(anim2, Enable(GetMc0)));
        Pick(3, GetMc0, mc0, Film);
    }
}

sealed class Birsk_11_3 : RoomPart          // the press, without its roller
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Roller, Sound("piece.put"), Sound("wood.creak.long", .6), Play(anim0, Enable(GetMc0))).Else(Sound("wood.creak"), Replay(aniLack));
        Pick(1, GetMc0, mc0, OtherFilm);
    }
}

sealed class Birsk_11_4 : RoomPart          // the projector
{
    ClickButton OpenBtn0, getMc2; SceneObject mc2; Anim anim0, aniLack;

    protected override void Init()
    {
        Pick(2, getMc2, mc2, SquareBlock);
        Use(0, OpenBtn0, Film, Clue("Birsk_11_GameInfo0"), Sound("piece.put"), Play(anim0), Done()).Else(Sound("click"), Replay(aniLack));
    }
}

sealed class Birsk_11_5 : RoomPart          // the paper chest
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("drawer.open"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Handle);
    }
}

sealed class Birsk_11_5_0 : RoomPart        // the lock of the chest: four film frames without the things that the horse jumps over
{
    static readonly int[] empty = [-1, -1, -1, -1];

    ClickButton[] clickPassword;

    protected override void Init() => Win(0, Wheels(clickPassword, jumpedOver, start: empty, clue: "Birsk_11_GameInfo0", sound: "click"));
}

sealed class Birsk_11_6 : RoomPart          // the white door
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Handle, Sound("piece.put"), Sound("lock.open", .8), Play(anim0)).Else(Sound("door.stuck"), Replay(aniLack));
}
