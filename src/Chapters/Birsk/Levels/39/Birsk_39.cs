// Level 39: in this lighthouse the lamp stands still, and the house turns round it. A hand lamp turns the wall, and the map on its back gives up a boat.
// The boat lights the buoys, and the ray of a star turns the floor off the stairs.

using static Birsk_39;

sealed class Birsk_39 : RoomPart            // the room round the great lamp
{
    public const int MapPiece = 0, Key = 1, Lamp = 2, Boat = 3, Ray = 4;
    public static readonly ItemPiece OtherPiece = new(MapPiece, 2);

    static readonly ToolItem[] Items = Table(Row(MapPiece, pieces: 2), Row(Key), Row(Lamp), Row(Boat), Row(Ray), Row(MapPiece, pieces: 2));

    Anim anim_qiangfanzhuan, anim_dibanzhuan; NextButton next0;

    protected override void Init()
    {
        Loop("wind.loop", volume: .45);
        Solved(2, Goto[2], Sound("stone.turn"), Play(anim_qiangfanzhuan, Show(Goto[3])));
        Solved(6, Goto[6], Sound("stone.turn"), Sound("stone.slide.long", 2), Play(anim_dibanzhuan, Show(next0)));
    }
}

sealed class Birsk_39_0() : _Template_PickupItem(Key);     // the keeper's coat

sealed class Birsk_39_1 : RoomPart          // the sea chest
{
    ClickButton GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("box.open"), Play(anim0, Enable(GetMc0, GetMc1)));
        Pick(1, GetMc0, mc0, Lamp);
        Pick(2, GetMc1, mc1, OtherPiece);
    }
}

sealed class Birsk_39_1_0 : RoomPart        // the lock of the chest
{
    ClickButton OpenBtn0; Anim anim0, aniStuck;

    protected override void Init() => Use(0, OpenBtn0, Key, Sound("lock.open", .5), Play(anim0)).Else(Sound("door.stuck"), Replay(aniStuck));
}

sealed class Birsk_39_2 : RoomPart          // an empty bracket on the wall
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Lamp, Sound("metal.drop", .3), Sound("lamp.on", .8), Play(anim0)).Else(Sound("wood.tap"), Replay(aniLack));
}

sealed class Birsk_39_3 : RoomPart          // the back of the wall: a map of the river, with a boat hidden behind the sea
{
    public static readonly int[] tilesAtFirst = [7, 1, 10, 16, 4, 2, 6, 13, 15, 14, 3, 11];
    public static readonly int[] lost = [6, 11];

    DragPuzzleGame game; ClickButton openBtn0, getMc0; SceneObject mc0; Anim anim0, aniPut, aniLack;

    protected override void Init()
    {
        game = new(this, tilesAtFirst);
        Use(0, openBtn0, MapPiece, Sound("piece.put", .4), Play(aniPut), Ready(game)).Else(Sound("wood.tap"), Replay(aniLack));
        Host(1, game, Sound("wood.slide"), Play(anim0, Enable(getMc0)));
        Pick(2, getMc0, mc0, Boat);
    }
}

sealed class Birsk_39_4() : _Template_PickupItem(MapPiece) { GetStarsButtonV2 star; }      // the telescope

sealed class Birsk_39_5 : RoomPart          // the flower cabinet, with a chart on its front
{
    public static readonly int[] pointX = [-240, -265, -80, -80, 85, 80, 240, 265, 90, -80, 0];
    public static readonly int[] pointY = [-150, 40, -50, -170, -165, -45, -140, 50, 62, 62, 182];
    public static readonly int[] from = [0, 0, 1, 1, 2, 2, 2, 3, 4, 4, 5, 5, 6, 7, 7, 8, 9];
    public static readonly int[] to = [1, 3, 2, 10, 3, 5, 9, 4, 5, 6, 6, 8, 7, 8, 10, 9, 10];

    StatueWorshipGame game; ClickButton openBtn0, getMc0, helpBtn, helpImg; SceneObject mc0; Anim anim0, aniPut, aniLack;

    protected override void Init()
    {
        game = new(this, from, to);
        RuleCard(helpBtn, helpImg);
        Use(0, openBtn0, Boat, Sound("drop", .4), Play(aniPut), Ready(game)).Else(Sound("wood.tap"), Replay(aniLack));
        Host(1, game, Sound("drawer.open"), Play(anim0, Enable(getMc0)));
        Pick(2, getMc0, mc0, Ray);
    }
}

sealed class Birsk_39_6 : RoomPart          // the floor: a star whose long ray has lost its tip
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() => Use(0, OpenBtn0, Ray, Sound("piece.put", .5), Sound("shine", .9), Play(anim0)).Else(Sound("wood.tap"), Replay(aniLack));
}
