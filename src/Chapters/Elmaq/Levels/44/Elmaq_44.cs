// Level 44: the player is as small as a doll. The hare's key opens the doors forward, the crab's key the doors back.
// A bear has swallowed the gramophone's crank, and music opens the gramophones' drawers.

using static Elmaq_44;
using static Elmaq_44_Room47;
using static HouseRoom;

sealed class Elmaq_44 : HouseRoom           // the sage green room
{
    public const int HareKey = 0, CrabKey = 1, Record = 2, Crank = 3, FanSwitch = 4, Bear = 5, Knife = 6, Screwdriver = 7, Roller = 8;
    public static readonly ItemPiece TrainRoller = new(Roller, 2), LocketRoller = new(Roller, 3);     // named after the pictures that hide them

    static readonly ToolItem[] Items = Table(
        Row(HareKey, uses: 3), Row(CrabKey, uses: 3), Row(Record), Row(Crank), Row(FanSwitch), Row(Bear, window: "tool_0"), Row(Knife), Row(Screwdriver),
        Row(Roller, pieces: 3), Row(Roller, pieces: 3), Row(Roller, pieces: 3));

    protected override void Init()
    {
        KeepsRoom(20);
        Shown(Clue("Elmaq_44_GameInfo5"));      // the suitcases are in full view
        Door(HareDoorOpened, Goto[0], GotoRoom[45]);
    }
}

sealed class Elmaq_44_0 : _Template_EmptyRoom;  // the hare's door

sealed class Elmaq_44_0_0() : HouseLock(HareKey, Do<Elmaq_44>(HareDoorOpened), Open<Elmaq_44_Room45>());

sealed class Elmaq_44_1 : _Template_EmptyRoom;  // the window: a cat as big as a hill

sealed class Elmaq_44_2 : _Template_EmptyRoom;  // four suitcases, an animal on each

sealed class Elmaq_44_3 : RoomPart          // the front of a house, which swings open, with a small locked door behind it
{
    ClickButton OpenBtn0_MovePicture, GetMc0_FunSwitch; SceneObject mc0_FunSwitch; Anim anim0_MovePicture, anim1_OpenDarkBox;

    protected override void Init()
    {
        Press(0, OpenBtn0_MovePicture, Sound("wood.creak"), Play(anim0_MovePicture, Enable(Goto[0])));
        Solved(1, Goto[0], Sound("pvr_44_ange"), Play(anim1_OpenDarkBox, Enable(GetMc0_FunSwitch)));
        Pick(2, GetMc0_FunSwitch, mc0_FunSwitch, FanSwitch);
    }
}

sealed class Elmaq_44_3_0 : RoomPart        // the door's lock: the number of the family's house
{
    static readonly int[] answerPassword = [5, 2, 8];

    ClickButton[] numberClickButton; SceneObject[] passwordPosition;

    protected override void Init() =>
        Win(Keys(numberClickButton, passwordPosition, answerPassword, clue: "Elmaq_44_GameInfo4", sound: "pvr_44_anjiansheng")
            .Wrong("pvr_44_shuruCuowu").Quiet("pvr_44_shuruZhengque"));
}

sealed class Elmaq_44_4 : RoomPart          // the gramophone without a crank
{
    ClickButton GetMc0_Key, GetMc1_Disc, OpenBtn0_UseHandle, OpenBtn1_HitHandle; SceneObject Mc0_Key, Mc1_Disc, onHandle;
    Anim aniPut, anim0, anim1, anim2, aniHorn;

    protected override void Init()
    {
        var tune = Loop("pvr_44_bofangWenxinYinyue", 0);
        Pick(0, GetMc0_Key, Mc0_Key, HareKey);
        Use(1, OpenBtn0_UseHandle, Crank, Sound("lock.click", .4), Show(onHandle), Play(aniPut, Enable(OpenBtn1_HitHandle)))
            .Else(Sound("iron.knock"), Replay(aniHorn));
        Press(2, OpenBtn1_HitHandle,
            Sound("pvr_44_xuanzhuanBashou"),
            Play(anim0, Volume(tune, 1), Play(anim1, Volume(tune, 0, seconds: 2), Sound("pvr_44_dakaichouti"), Play(anim2, Enable(GetMc1_Disc)))));
        Pick(3, GetMc1_Disc, Mc1_Disc, Record);
    }
}

sealed class Elmaq_44_Room45 : HouseRoom    // the mustard room
{
    Anim anim0_ShowFun, anim1_ShowKnife;

    protected override void Init()
    {
        Door(HareDoorOpened, Goto[0], GotoRoom[46]);
        Door(CrabDoorOpened, Goto[1], GotoRoom[44]);
        Solved(2, Goto[5],
            Sound("pvr_44_fengshan"), Play(anim0_ShowFun, Sound("pvr_44_shuaichuXiaodao"), Play(anim1_ShowKnife, Enable(Goto[4]), Open<Elmaq_44_Room45_4>())));
    }
}

sealed class Elmaq_44_Room45_0 : _Template_EmptyRoom;   // the hare's door

sealed class Elmaq_44_Room45_0_0() : HouseLock(HareKey, Do<Elmaq_44_Room45>(HareDoorOpened), Open<Elmaq_44_Room46>());

sealed class Elmaq_44_Room45_1 : _Template_EmptyRoom;   // the crab's door

sealed class Elmaq_44_Room45_1_0() : HouseLock(CrabKey, Do<Elmaq_44_Room45>(CrabDoorOpened), Open<Elmaq_44>());

sealed class Elmaq_44_Room45_2 : RoomPart   // the window: the cat's face; a star sticks on the pane
{
    GetStarsButtonV2 star;

    protected override void Init() { }
}

sealed class Elmaq_44_Room45_3 : RoomPart   // a photo in a folding frame
{
    Anim anim;

    protected override void Init()
    {
        Unveil(0, anim, "book.open");
        Shown(Clue("Elmaq_44_GameInfo4"));
    }
}

sealed class Elmaq_44_Room45_4 : RoomPart   // the loaf, with a knife in it
{
    ClickButton GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        On(GetMc0, Do(1));
        Step(1, Hide(GetMc0), Sound("pvr_44_badao"), Play(anim0, Take(Knife, Mc0), Hide(Mc0)));
    }
}

sealed class Elmaq_44_Room45_5 : RoomPart   // the fan, whose switch is missing
{
    ClickButton OpenBtn0; SceneObject goSwitch; Anim anim0, aniSpark;

    protected override void Init() =>
        Use(0, OpenBtn0, FanSwitch, Show(goSwitch), Sound("lock.click", .5), Sound("switch", 1), Play(anim0)).Else(Sound("spark"), Replay(aniSpark));
}

sealed class Elmaq_44_Room46 : HouseRoom    // the old rose room
{
    protected override void Init()
    {
        Door(HareDoorOpened, Goto[0], GotoRoom[47]);
        Door(CrabDoorOpened, Goto[1], GotoRoom[45]);
    }
}

sealed class Elmaq_44_Room46_0 : _Template_EmptyRoom;   // the hare's door

sealed class Elmaq_44_Room46_0_0() : HouseLock(HareKey, Do<Elmaq_44_Room46>(HareDoorOpened), Open<Elmaq_44_Room47>());

sealed class Elmaq_44_Room46_1 : _Template_EmptyRoom;   // the crab's door

sealed class Elmaq_44_Room46_1_0() : HouseLock(CrabKey, Do<Elmaq_44_Room46>(CrabDoorOpened), Open<Elmaq_44_Room45>());

sealed class Elmaq_44_Room46_2 : RoomPart   // the sewing box
{
    ClickButton GetMc0_Driver; SceneObject Mc0_Driver;

    protected override void Init() => Pick(0, GetMc0_Driver, Mc0_Driver, Screwdriver);
}

sealed class Elmaq_44_Room46_3 : RoomPart   // the picture of the bear's grandmother, in front of a lid with four screws
{
    ClickButton OpenBtn0_MovePicture, OpenBtn1_UseDirver, GetMc0_FunSwitch; SceneObject mc0_FunSwitch; Anim anim0_MovePicture, anim1_OpenDarkBox, aniLid;

    protected override void Init()
    {
        Press(0, OpenBtn0_MovePicture, Sound("wood.slide"), Play(anim0_MovePicture, Enable(OpenBtn1_UseDirver)));
        Use(1, OpenBtn1_UseDirver, Screwdriver, Sound("screw", 0, .5, 1, 1.5), Sound("iron.knock", 2.2), Play(anim1_OpenDarkBox, Enable(GetMc0_FunSwitch)))
            .Else(Sound("iron.knock"), Replay(aniLid));
        Pick(2, GetMc0_FunSwitch, mc0_FunSwitch, LocketRoller);
    }
}

sealed class Elmaq_44_Room46_5 : RoomPart   // the gramophone without a record
{
    ClickButton OpenBtn0_UseDisc, OpenBtn1_HitHandle, GetMc0_Tool; SceneObject onDisc, Mc0_Tool; Anim aniPut, anim0, anim1, anim2, aniHorn;

    protected override void Init()
    {
        var tune = Loop("pvr_44_bofangBeishangYinyue", 0);
        Use(1, OpenBtn0_UseDisc, Record, Sound("card", .4), Show(onDisc), Play(aniPut, Enable(OpenBtn1_HitHandle)))
            .Else(Refuse(), Sound("iron.knock"), Replay(aniHorn));
        Press(2, OpenBtn1_HitHandle,
            Sound("pvr_44_xuanzhuanBashou"),
            Play(anim0, Volume(tune, 1), Play(anim1, Volume(tune, 0, seconds: 2), Sound("pvr_44_dakaichouti"), Play(anim2, Enable(GetMc0_Tool)))));
        Pick(3, GetMc0_Tool, Mc0_Tool, Roller);
    }
}

sealed class Elmaq_44_Room47 : HouseRoom    // the pale blue room with the end door
{
    public const int LastCrabDoorOpened = 0, EndDoorOpened = 6;

    Anim anim0; NextButton Next0;

    protected override void Init()
    {
        Door(LastCrabDoorOpened, Goto[1], GotoRoom[46]);
        Step(EndDoorOpened, Hide(Goto[0]), Sound("door.big"), Sound("cat", 1.4), Meanwhile(Play(anim0, Show(Next0))));
    }
}

sealed class Elmaq_44_Room47_0 : _Template_EmptyRoom;   // the end door

sealed class Elmaq_44_Room47_0_0 : RoomPart // the end door's eight windows, three of which have lost their rollers
{
    // Twelve pieces of garden on each belt. Where their paths leave them, at the top and at the bottom: 1 left, 2 in the middle, 3 right, 13 left and right.
    static readonly int[] upCheckValue = [2, 2, 1, 12, 3, 3, 13, 12, 2, 23, 1, 13], downCheckValue = [13, 2, 2, 23, 13, 1, 2, 12, 1, 2, 3, 1];
    static readonly int[] endArr = [12, 3], endArr2 = [3, 13];          // where the hare's slabs and the crab's brook leave the frame, and return to it
    static readonly int[] firstPieces = [6, 2, 11, 5, 9, 8, 3, 7];      // the pieces in the hare's windows, then in the crab's
    static readonly int[] lostRollers = [1, 4, 7], oldRollers = [0, 2, 3, 5, 6];

    ClickButton openBtn0; SceneObject[] missingGameTool; GotoMc18_47_PuzzleGame game; Anim aniJolt;

    protected override void Init()
    {
        game = new(this, upCheckValue, downCheckValue, [endArr, endArr2], firstPieces);
        Use(0, openBtn0, Roller, Sound("gears"), Show(missingGameTool), Ready(game)).Else(Sound("iron.knock"), Replay(aniJolt));
        Host(1, game, Open<Elmaq_44_Room47>(), Do<Elmaq_44_Room47>(EndDoorOpened));
    }
}

sealed class Elmaq_44_Room47_1 : _Template_EmptyRoom;   // the crab's door

sealed class Elmaq_44_Room47_1_0() : HouseLock(CrabKey, Do<Elmaq_44_Room47>(LastCrabDoorOpened), Open<Elmaq_44_Room46>());

sealed class Elmaq_44_Room47_2 : _Template_EmptyRoom;   // the window: one eye of the cat

sealed class Elmaq_44_Room47_3 : RoomPart   // a stamp with a train, in front of another small door
{
    ClickButton OpenBtn0_MovePicture, GetMc0_FunSwitch; SceneObject mc0_FunSwitch; Anim anim0_MovePicture, anim1_OpenDarkBox;

    protected override void Init()
    {
        Press(0, OpenBtn0_MovePicture, Sound("yek35_Zhi"), Play(anim0_MovePicture, Enable(Goto[0])));
        Solved(1, Goto[0], Sound("pvr_44_ange"), Play(anim1_OpenDarkBox, Enable(GetMc0_FunSwitch)));
        Pick(2, GetMc0_FunSwitch, mc0_FunSwitch, TrainRoller);
    }
}

sealed class Elmaq_44_Room47_3_0 : RoomPart // the door's lock: wheels in four small suitcases, for the animals that travel
{
    static readonly int[] travellers = [3, 1, 4, 2];        // the animal of each suitcase in the first room
    static readonly int[] lockCases = [2, 3, 1, 0];         // the same suitcases, in a different order
    static readonly int[] answerValue = [.. lockCases.Select(suitcase => travellers[suitcase])];

    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, answerValue, clue: "Elmaq_44_GameInfo5", sound: "click").MayBeGuessed().Quiet());
}

sealed class Elmaq_44_Room47_4 : RoomPart   // the armchair, with a humming bear and a key
{
    ClickButton GetMc0, GetMc1_Bear; SceneObject Mc0, Mc1_Bear;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, CrabKey);
        Pick(1, GetMc1_Bear, Mc1_Bear, Bear);
    }
}

sealed class Elmaq_44_tool_0 : RoomPart     // the bear's tummy
{
    ClickButton openBtn0, getMc0; SceneObject Mc0, plaster; Anim anim0, aniHum, aniBed;

    protected override void Init()
    {
        Use(0, openBtn0, Knife, Sound("thread.snaps", .5, .9, 1.3), Play(anim0, Enable(getMc0))).Else(Sound("bear.hums"), Replay(aniHum));
        Pick(1, getMc0, Mc0, Crank, UseUp(Bear), Show(plaster), Sound("bear.hums", .3), Play(aniBed, Close()));     // the bear goes to bed with a plaster
    }
}

/// <summary>A room of the doll's house. Its doors make a sound when they open, and when they shut behind the player.</summary>
abstract class HouseRoom : RoomPart
{
    public const int HareDoorOpened = 0, CrabDoorOpened = 1;
    public static readonly Effect[] Passage = [Sound("pvr_44_kaimen"), Sound("pvr_44_guanmen", 2.1)];

    /// <summary>Step k unlocks a door. From then on, the way leads through the door instead of to its lock.</summary>
    protected void Door(int k, GotoButton shut, GotoRoomButton way)
    {
        Step(k, Hide(shut), Enable(way));
        way.clickSnd = "none";
        On(way, Passage);
    }
}

/// <summary>The lock of such a door. The key turns, and the player goes through at once.</summary>
abstract class HouseLock(int key, params Effect[] opens) : RoomPart
{
    ClickButton OpenBtn0; Anim anim0, aniRattle;

    protected override void Init() =>
        Use(0, OpenBtn0, key, Sound("key.turn", .5), Play(anim0, [.. Passage, .. opens])).Else(Sound("door.stuck"), Replay(aniRattle));
}
