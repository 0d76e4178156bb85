// Level 42: a stone giant dresses for the feast. Tooth, staff and flower wake him, and the last clasp opens his jacket. The way out was behind it all the time.

using static Birsk_42;

sealed class Birsk_42 : RoomPart            // the giant in his cave
{
    public const int Tooth = 0, Porter = 1, Clasp = 2, Flower = 3, Stone = 4, Slip = 5;
    public static readonly ItemPiece StoneUnderHat = new(Stone, 2), OtherPorter = new(Porter, 2);

    static readonly ToolItem[] Items = Table(
        Row(Tooth), Row(Porter, pieces: 2), Row(Clasp), Row(Flower), Row(Stone, pieces: 2), Row(Stone, pieces: 2),
        Row(Slip, info: "item6Show"), Row(Porter, pieces: 2));

    public static readonly int[] hatband = [3, 0, 2, 0];                            // the signs on the giant's hat
    public static readonly int[] studs = [2, 1, 5, 8, 4, 0, 3, 6, 7];               // the studs in the order of the porter's footprints
    public static readonly int[] tilesAtFirst = [6, 10, 7, 0, 1, 11, 2, 5, 9, 4, 8, 3];    // the place of each tile; none is where it belongs
    public static readonly int[] hangs = [0, 1, 2, 2, 0, 1, 1, 0, 2, 0, 2, 1];      // the tailor's slip: the place of each cousin's things in their rows
    public static readonly int[] cordsAtFirst = [2, 1, 0, 2, 3];                    // how low each weight hangs at first
    // What a pull at each weight does to all five: 1 moves the same way, -1 the opposite way.
    public static readonly int[] links = [
        1, 0, -1, 0, 1,
        0, 1, 0, -1, 0,
        1, 0, 1, 1, 0,
        0, 0, 0, 1, 1,
        0, -1, 0, 0, 1];
    public static readonly int[] columns = [-104, 104, -104, 0, 0], rows = [208, 104, 0, -104, -208];   // the stones missing from the mosaic, from its middle
    public static readonly int[] bitsX = [170, 1120, 1080, 200, 1130], bitsY = [250, 420, 200, 480, 590]; // where these stones lie at first

    Anim anim0, anim1, aniUp; ClickButton Next0;

    protected override void Init()
    {
        Loop("wind.loop", volume: .45);
        Solved(16, Goto[4], Sound("stone.slide.long"), Sound("giant.hum", 1.6), Play(anim0, Show(Goto[5])));
        Solved(17, Goto[6], Sound("cloth"), Sound("stone.door", .4), Sound("mountain.sings", 1), Play(anim1, Show(Next0)));
        On(Next0, Sound("hare.hops", .1, 1.1), Play(aniUp, EndLevel()));
    }
}

sealed class Birsk_42_0 : RoomPart          // a white stone in the moss
{
    ClickButton GetMc0; SceneObject mc0;

    protected override void Init() => Pick(0, GetMc0, mc0, Tooth);
}

sealed class Birsk_42_1 : RoomPart          // the giant's head
{
    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim0, anim1, aniLack, aniMoss;

    protected override void Init()
    {
        Start(Show(Goto[0]));               // the way to his mouth, which also comes back after he shuts it
        Unveil(4, aniMoss, "cloth");
        Shown(Clue("Birsk_42_GameInfo0"));
        Use(0, OpenBtn0, Flower, Sound("piece.put"), Sound("giant.hum", .5), Play(anim0, Enable(GetMc0))).Else(Sound("stone.tap"), Replay(aniLack));
        Pick(1, GetMc0, mc0, StoneUnderHat);
        Solved(2, Goto[0], Sound("giant.giggle"), Play(anim1, Enable(GetMc1)));
        Pick(3, GetMc1, mc1, Stone, Sound("stone.press"), Rewind(anim1), Show(Goto[0]));
    }
}

sealed class Birsk_42_1_0 : RoomPart        // the gap in his teeth
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() => Use(0, OpenBtn0, Tooth, Sound("stone.press", .5), Play(anim0)).Else(Sound("stone.tap"), Replay(aniLack));
}

sealed class Birsk_42_2 : RoomPart          // two boots, as long as beds
{
    ClickButton GetMc0, GetMc1; SceneObject mc0, mc1; GetStarsButtonV2 GetStars; Anim anim0, anim1, aniStar;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("box.open"), Sound("snore", .8), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Porter, Enable(Goto[1]));
        Solved(3, Goto[1], Sound("stone.door"), Play(anim1, Enable(GetMc1)));
        Pick(4, GetMc1, mc1, Clasp, If(() => !StarIsTaken(), Sound("shine", .2), Play(aniStar, Enable(GetStars))));
    }
}

sealed class Birsk_42_2_0 : RoomPart        // the strap of the first boot
{
    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, hatband, start: [5, 5, 5, 5], clue: "Birsk_42_GameInfo0", sound: "stone.turn"));
}

sealed class Birsk_42_2_1 : RoomPart        // the mosaic on the second boot
{
    ClickButton OpenBtn0; ClickButton[] btns; Anim aniLack; DragPuzzleCompleteMapGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, OpenBtn0, Stone, Sound("stone.drop"), Show(btns[1], btns[3]), Ready(game)).Else(Sound("stone.tap"), Replay(aniLack));
        Host(1, game);
    }
}

sealed class Birsk_42_3 : _Template_EmptyRoom;      // the giant's wardrobe

sealed class Birsk_42_3_0 : RoomPart        // nine studs, with a porter's footprints between them
{
    ClickButton[] inputButton; ClickButton GetMc0, otherDoor; SceneObject mc0; Anim anim1; Anim[] anims_InputButton;

    protected override void Init()
    {
        Grown(If(() => !Did(0), SolveThis()));
        Win(0, Keys(inputButton, [], studs, sound: "stone.press").Opens(anims_InputButton).AtOnce().Wrong("stone.drop").Fanfare(),
            Sound("stone.door", .6), Play(anim1, Enable(GetMc0)));
        Pick(2, GetMc0, mc0, OtherPorter);
        On(otherDoor, Open<Birsk_42_3_1>());
    }
}

sealed class Birsk_42_3_1 : RoomPart        // twelve tiles: the giant's three cousins and their clothes
{
    ClickButton[] btns; ClickButton GetMc0, slip, otherDoor; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Shown(If(() => Has(Slip), Show(slip), Lend(true)));      // the slip hangs next to the door while the player is here
        Hidden(Lend(false));
        Unsaved(slip);
        On(slip, Read("Birsk_42_GameInfo1"));
        Win(0, Swap(btns, tilesAtFirst, [.. Enumerable.Range(0, 12)], clue: "Birsk_42_GameInfo1", sound: "stone.tap"),
            UseUp(Slip), Hide(slip), Sound("stone.door"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Flower);
        On(otherDoor, Open<Birsk_42_3_0>());
    }

    static Effect Lend(bool isLent) => Call(() => Inventory.instance.GetItemById(Slip)?.ShowLent(isLent));
}

sealed class Birsk_42_4 : RoomPart          // the winch, with two empty cords
{
    ClickButton OpenBtn0; ClickButton[] btns; SceneObject loops; Anim aniLack; Room42_LinkageGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, OpenBtn0, Porter, Sound("rope"), Hide(loops), Show(btns[0], btns[3]), Ready(game)).Else(Sound("rope"), Replay(aniLack));
        Host(1, game);
    }
}

sealed class Birsk_42_5 : RoomPart          // the knob of the giant's staff
{
    ClickButton GetMc0; SceneObject mc0;

    protected override void Init() => Pick(0, GetMc0, mc0, Slip, Clue("Birsk_42_GameInfo1"));
}

sealed class Birsk_42_6 : RoomPart          // the giant's jacket
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() => Use(0, OpenBtn0, Clasp, Sound("shine", .4), Play(anim0)).Else(Sound("cloth"), Replay(aniLack));
}
