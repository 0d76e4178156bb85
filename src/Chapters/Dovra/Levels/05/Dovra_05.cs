// Level 05: the player puts toys on a shelf, pins in a globe and a picture of the sea in order.
// The picture rolls up, and behind it lies the real harbour with a packed trunk.

using static Dovra_05;
using static Dovra_05_3;

sealed class Dovra_05 : RoomPart            // the traveller's room: the picture of the sea hangs in front of the window
{
    public const int Opener = 0, Tile = 1, GlobePhoto = 3, Plane = 4, Key = 5;
    public static readonly ItemPiece OtherTile = new(Tile, 2);

    static readonly ToolItem[] Items = Table(
        Row(Opener), Row(Tile, pieces: 2), Row(Tile, pieces: 2), Row(GlobePhoto, info: "item2Show"), Row(Plane), Row(Key));

    public const int PictureRolledUp = 0;

    Anim aniOpen, aniOpen0; NextButton nextButton;

    protected override void Init()
    {
        Step(PictureRolledUp, Hide(Goto[4]), Sound("curtain"), Sound("steamer.horn", 1.7), Meanwhile(Play(aniOpen0, Show(Goto[5]))));
        Solved(12, Goto[7], Sound("openDoorSnd"), Meanwhile(Play(aniOpen, Show(nextButton))));
    }
}

sealed class Dovra_05_0 : RoomPart          // the suitcase: a letter opener under the strap; a tile and a photo inside
{
    ClickButton butGetItem, butGetItem1, butGetItem2; SceneObject goItem, goItem1, goItem2; Anim aniOpen0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("box.open", .2), Play(aniOpen0, Show(butGetItem1, butGetItem2)));
        Pick(1, butGetItem, goItem, Opener);
        Pick(11, butGetItem1, goItem1, Tile);
        Pick(12, butGetItem2, goItem2, GlobePhoto, AtSight(Clue("Dovra_05_GameInfo1")));
    }
}

sealed class Dovra_05_0_0 : RoomPart        // the lock of the suitcase: where do the animals of the slide live?
{
    static readonly int[] answerValue = [1, 3, 2, 0];       // 0 palm, 1 mountain, 2 lighthouse, 3 cactus

    ClickButton[] clickPassword;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Dovra_05_GameInfo0_1", "Dovra_05_GameInfo0_2"), Clue("Dovra_05_GameInfo0")));
        Win(Wheels(clickPassword, answerValue, clue: "Dovra_05_GameInfo0", sound: "yek11_Ka").Quiet());
    }
}

sealed class Dovra_05_1 : RoomPart          // the globe: a toy plane sticks in it, and a tin traveller lives inside
{
    static readonly int[] startColors = [0, 2, -1, 3, -1, 2, -1, 1];        // 0 ball, 1 flag, 2 star, 3 drop; -1 an empty hole
    static readonly int[] winColors = [2, -1, 1, -1, 0, 3, 2, -1];           // the photo shows them mirrored

    ClickButton butUseItem, butGetItem, butGetItem1; SceneObject goItem, goItem1; Anim ani0, aniTail, aniBuOu;
    ClickButton[] clickButtons; Anim[][] pins; SceneObject[] aniChaPos;

    protected override void Init()
    {
        Use(0, butUseItem, Opener, Sound("paper.rip", .5), Sound("cork", 1.2), Play(ani0, Show(butGetItem))).Else(Sound("wood.tap"), Replay(aniTail));
        Pick(1, butGetItem, goItem, Plane);
        Win(2, new PinBoard(this, clickButtons, pins, aniChaPos, startColors, winColors, clue: "Dovra_05_GameInfo1").Quiet(),
            UseUp(GlobePhoto), Sound("box.open"), Sound("gears", .7), Play(aniBuOu, Show(butGetItem1)));
        Pick(11, butGetItem1, goItem1, OtherTile);
    }
}

sealed class Dovra_05_2 : RoomPart          // the toy shelf: once it is in order, a chain of lights leads to the projector
{
    Anim aniLights;

    protected override void Init() => Solved(0, Goto[0], Sound("lamp.on", .1, .6, 1.1), Meanwhile(Play(aniLights)));
}

sealed class Dovra_05_2_0 : RoomPart        // the compartments of the shelf: what flies, floats, runs on rails and on the road?
{
    static readonly int[] curCode = [3, 0, 1, 2];           // the compartments where plane, steamer, tram and car start: 0 sky, 1 water, 2 rails, 3 road

    ClickButton butUseItem; ClickButton[] toys; Anim ani0, aniWait, aniGameShow;

    protected override void Init()
    {
        Use(0, butUseItem, Plane, Sound("wood.tap", 1), Play(ani0, Hide(ani0), Show(toys[0]), SolveThis())).Else(Sound("wood.tap"), Replay(aniWait));
        Win(1, Swap(toys, curCode, [0, 1, 2, 3], sound: "wood.tap", seconds: .6),
            Do<Dovra_05_3>(ProjectorLit), Sound("steamer.horn", .2), Sound("tram.bell", .9), Play(aniGameShow));
        Grown(If(() => Did(0) && !Did(1), SolveThis()));
    }
}

sealed class Dovra_05_3 : RoomPart          // the slide projector; the star glows in its light
{
    public const int ProjectorLit = 0;

    SceneObject shine; Anim aniSharp, aniStars; GetStarsButtonV2 getStarsButtonV2;

    protected override void Init()
    {
        Step(ProjectorLit, Show(shine));
        Shown(If(() => Did(ProjectorLit), Clue("Dovra_05_GameInfo0_1"), Finish(0)));       // the player must have seen the projector with its light on
        Grown(If(() => Did(ProjectorLit), Sound("shutter"), Replay(aniSharp)));
        Star(getStarsButtonV2, Sound("shine"), aniStars);
    }
}

sealed class Dovra_05_4 : _Template_EmptyRoom;     // the picture of the sea, without two of its tiles

sealed class Dovra_05_4_0 : RoomPart        // the tiles of the picture
{
    static readonly int[] homes = [0, 1, 3, 4, 5, 6, 7, 8];                 // the field of each tile in the solution, row by row from the upper left
    static readonly int[] firstSites = [3, 4, 6, 8, 0, 7, 5, 1];
    static readonly int[] missing = [3, 6];                                 // one lies in the suitcase, one in the globe

    ClickButton butUseItem; ClickButton[] clickButtons; Anim ani0, aniWait, aniGameWin; SeaPicture game;

    protected override void Init()
    {
        game = new(this, firstSites, homes) { MovesBeforeReady = true };
        Use(0, butUseItem, Tile, Sound("piece.put", .7, 1.2), Play(ani0, Hide(ani0), Show([.. missing.Select(tile => clickButtons[tile])]), Ready(game)))
            .Else(Sound("wood.tap"), Replay(aniWait));
        Host(1, game, Sound("shine"), Play(aniGameWin, Open<Dovra_05>(), Do<Dovra_05>(PictureRolledUp)));
    }
}

sealed class Dovra_05_5 : RoomPart          // the balcony with the packed trunk
{
    ClickButton butGetItem; SceneObject goItem; Anim aniOpen0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("pvr_05_dakainage"), Play(aniOpen0, Show(butGetItem)));
        Pick(1, butGetItem, goItem, Key);
    }
}

sealed class Dovra_05_5_0 : RoomPart        // the lock of the trunk: the ports of the great journey
{
    static readonly int[] journey = [4, 1, 5, 0, 3];        // 0 shell, 1 anchor, 2 crown, 3 moon, 4 fish, 5 bell

    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, journey, clue: "Dovra_05_GameInfo2", sound: "yek11_Ka"));
}

sealed class Dovra_05_6 : RoomPart          // three folded maps; only one can be open at a time
{
    static readonly string[] addGameInfos = ["Dovra_05_GameInfo2", "Dovra_05_GameInfo0_2", "Dovra_05_GameInfo0_2"];

    ClickButton clickButtonClose; ClickButton[] clickButton; Anim[] aniOpen;

    protected override void Init()
    {
        var maps = OneAtATime(aniOpen, map => clickButtonClose.Visible = map >= 0, isNear: true);
        foreach (var (i, map) in clickButton.Index()) On(map, Clue(addGameInfos[i]), Sound("yek05_ZhiNa"), maps.Bring(i));
        On(clickButtonClose, Sound("yek05_ZhiFang"), maps.PutBack());
    }
}

sealed class Dovra_05_7 : RoomPart          // the lock of the front door
{
    ClickButton OpenBtn0; Anim anim0, aniHandle;

    protected override void Init() => Use(0, OpenBtn0, Key, Sound("unlock", .7), Play(anim0)).Else(Sound("door.stuck"), Replay(aniHandle));
}
