// Level 48: "Hold still!" said the photographer, and the tortoise still does.
// The family's old picture opens the great camera, its flash frees him, and his own camera holds the key.

using System.Numerics;
using static Birsk_48;
using static Birsk_48_2;

sealed class Birsk_48 : RoomPart            // the photographer's studio
{
    public const int WindingKey = 0, SmallKey = 1, DoorKey = 2, Plate = 3, Camera = 4, Crank = 5;

    static readonly ToolItem[] Items = Table(Row(WindingKey), Row(SmallKey), Row(DoorKey), Row(Plate), Row(Camera, window: "tool_0"), Row(Crank));

    public static readonly int[] fansHeld = [1, 2, 7, 0];                       // the sign on each fan in the old picture, from left to right
    public static readonly int[] sitters = [3, 2, 0, 1];                        // the person above each fan of the great camera
    public static readonly int[] heads = [7, 5, 3, 8, 6, 9, 4, 1, 2];           // the right number of heads on each plate, row by row; the sums allow no other
    public static readonly int[] sizes = [104, 58, 83];                         // the size of each outline on the ground glass, in per cent
    public static readonly int[] turns = [130, 285, 42];                        // the rotation of each outline, in degrees

    Anim aniDoor; NextButton next;

    protected override void Init() =>
        Solved(6, Goto[5], Sound("sarn_openDoorSnd"), Sound("tortoise.walks", 1.4), Sound("flash", 3.6), Meanwhile(Play(aniDoor, Show(next))));
}

sealed class Birsk_48_0() : _Template_PickupItem(WindingKey);       // a hat box

sealed class Birsk_48_1 : RoomPart          // the birdie that everybody looked at; its clockwork has run down
{
    ClickButton openBtn0, GetMc0; SceneObject Mc0; GetStarsButtonV2 star; Anim an0, aniHalf;

    protected override void Init()
    {
        Use(0, openBtn0, WindingKey, Sound("clockwork", .3), Sound("birdie.sings", 1.5), Play(an0, Enable(GetMc0)))
            .Else(Refuse(), Sound("birdie.half"), Replay(aniHalf));
        Pick(1, GetMc0, Mc0, SmallKey);
    }
}

sealed class Birsk_48_2 : RoomPart          // the painted garden, with the tortoise who still holds still in front of it
{
    public const int TortoiseFreed = 1;

    ClickButton getMc0; SceneObject mc0; Anim aniGoes;

    protected override void Init()
    {
        Step(TortoiseFreed, Finish(0, actions: 1), Hide(Goto[0]), Enable(getMc0));      // the cabinet is empty
        Pick(2, getMc0, mc0, Camera, Finish(0), Sound("tortoise.walks", .4), Meanwhile(Play(aniGoes)));
    }
}

sealed class Birsk_48_2_0 : RoomPart        // the plate cabinet under the tortoise
{
    ClickButton OpenBtn0, GetMc0; SceneObject Mc0; Anim an0, an1, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, SmallKey, Sound("lock.open"), Sound("cupboard.open", .7), Play(an0, Enable(Goto[0])))
            .Else(Refuse(), Sound("wood.tap"), Replay(aniLack));
        Solved(1, Goto[0], Sound("sarn_openBoxSnd"), Play(an1, Enable(GetMc0)));
        Pick(2, GetMc0, Mc0, Plate);
    }
}

sealed class Birsk_48_2_0_0 : RoomPart      // nine glass plates
{
    Lev48ShuduGame game;

    protected override void Init()
    {
        game = new(this);
        Host(0, game);
    }
}

sealed class Birsk_48_3 : RoomPart          // the great camera, from behind
{
    Anim an0, an1;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_kaiji"), Play(an0, Enable(Goto[1])));
        Solved(1, Goto[1],
            Sound("flash", .5), Sound("cloth", 1.1), Sound("tortoise.yawns", 2.8), Clue("Birsk_48_GameWin"), Do<Birsk_48_2>(TortoiseFreed),
            Play(an1, Enable(Goto[2])));
    }
}

sealed class Birsk_48_3_0 : RoomPart        // the lid over the camera's glass: the same fans as in the old picture, in a different order
{
    static readonly int[] endStr = [.. sitters.Select(sitter => fansHeld[sitter])];

    ClickButton[] btnArr; SceneObject[] rendArr, glows;

    protected override void Init() => Win(Keys(btnArr, rendArr, endStr, clue: "Birsk_48_GameInfo0", sound: "elelocks").Lights(glows).Wrong(null));
}

sealed class Birsk_48_3_1 : RoomPart        // the ground glass of the camera
{
    Lev48MakeSameGame game;

    protected override void Init()
    {
        game = new(this);
        Host(game);
    }
}

sealed class Birsk_48_3_2 : _Template_EmptyRoom;                    // the view through the camera, upside down

sealed class Birsk_48_4 : RoomPart          // the picture lantern, with a plate missing
{
    ClickButton openBtn0; Anim an0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, Plate, Sound("piece.put", .4), Sound("lamp.on", 1), Play(an0, Enable(Goto[0]))).Else(Refuse(), Sound("glass.tap"), Replay(aniLack));
}

sealed class Birsk_48_4_0 : RoomPart        // the family on the wall, which a slide brings into focus
{
    const int Notches = 15, Notch = 40;
    static readonly int[] sharpAt = [10], firstAt = [2];

    ClickButton[] moveBtn; Anim res, aniSharp; SceneObject[] looks;     // looks: the picture for the view from afar, blurred and sharp

    protected override void Init()
    {
        Shown(Clue("Birsk_48_GameInfo1"));
        Win(0, Sliders(moveBtn, Notches, sharpAt, firstAt, sound: "gear.tick").Slide(Notch).Look(Slide).Loose(), Clue("Birsk_48_GameInfo0"), Play(aniSharp));
    }

    void Slide(int _, float way)
    {
        moveBtn[0].Position = moveBtn[0].Home + new Vector2(way, 0);
        float off = MathF.Abs(way / Notch - sharpAt[0]);
        res.Time = 1 - MathF.Sqrt(off / Notches);        // the picture must still look blurred one notch away from the right one
        looks.Only(off < .5f ? 1 : 0);
    }
}

sealed class Birsk_48_5 : RoomPart          // the door
{
    ClickButton openBtn0; Anim an0, aniLack;

    protected override void Init() => Use(0, openBtn0, DoorKey, Sound("lock.open", .6), Play(an0)).Else(Refuse(), Sound("door.stuck"), Replay(aniLack));
}

sealed class Birsk_48_tool_0 : RoomPart     // the tortoise's own camera: when both lenses are at their marks, the pin is free; then the crank opens the back
{
    Turned box; ClickButton leftSide, OpenBtn0, GetMc0, OpenBtn1, crank, GetMc1, shutter; ClickButton[] dials;
    SceneObject hatch, bolt, hinge; SceneObject[] rods; Anim aniLack, aniMarks; CrankGame game;

    protected override void Init()
    {
        game = new(this, turns: 2, "sarn_chilun0") { Asks = Asks.Never };
        Effect winds = If(() => Did(2, 3), Ready(game));
        Pull(0, OpenBtn0, new(up: 90),
            Disable(leftSide), Sound("sarn_ningsuo"), Face(box, yaw: 62, pitch: 14, Sound("sarn_shangla"), Shift(hatch, new(yaw: -115), Show(GetMc0))));
        Pick(1, GetMc0, GetMc0, Crank, Shift(hatch, new(yaw: 0)));
        Win(2, SpaceDials(dials, 12, [0, 0], [5, 8], sound: "sarn_chilun0").Quiet(),
            Finish(2), Face(box, yaw: -60, pitch: 12, Sound("sarn_ningsuo"), Shift(bolt, new(y: -64), winds)));
        On(crank,
            If(() => !Did(2), Sound("door.stuck"), Shift(crank, new(lean: 16), Shift(crank, new(lean: 0)), Face(box, yaw: -28, pitch: 14, Replay(aniMarks)))));
        On(shutter, Sound("switch"), Shift(shutter, new(y: -190), Shift(shutter, new(y: -204))));
        Use(3, OpenBtn1, Crank, Sound("piece.put"), Show(crank, rods[0], rods[1]), winds).Else(Refuse(), Sound("wood.tap"), Replay(aniLack));
        Host(4, game, Finish(4), Sound("sarn_xiangjikai"), Face(box, yaw: 160, pitch: 10, Shift(hinge, new(yaw: -110), Show(GetMc1))));
        Pick(5, GetMc1, GetMc1, DoorKey, UseUp(Camera), After(.7, BackAway(box)));
    }

    public override void PassGame()
    {
        if (Did(2)) base.PassGame();
        else Locks[0].Pass();       // the lenses come before the crank
    }
}
