// Level 19: a camera, a map and a photo show which animal sits where.
// The animals' forks must lie in the order of their tracks, and then the guests of the night come to supper.

using System.Numerics;
using static Elmaq_19;

sealed class Elmaq_19 : RoomPart        // the hut, with the clearing behind its reed blind
{
    public const int MemoryCard = 0, Fork = 1, WellPhoto = 2, Camera = 3, LoadedCamera = 4, Key = 5;

    static readonly ToolItem[] Items = Table(
        Row(MemoryCard), Row(Fork), Row(WellPhoto, info: "item2Show"), Row(Camera, window: "tool_0"), Row(LoadedCamera, window: "tool_1"), Row(Key));
    public const string Night = "yek19_BGM_4";      // soft in the hut, loud at the fork desk, silent in views that need a close look

    ClickButton butOpen0, butGetItem; SceneObject goItem; Anim aniOpen0;

    protected override void Init()
    {
        Loop(Night, volume: .2);
        Loop("wind.loop", volume: .45);
        Press(0, butOpen0, Sound("curtain"), Play(aniOpen0, Show(Goto[0])), Hide(butOpen0));
        Pick(1, butGetItem, goItem, Camera);
    }
}

sealed class Elmaq_19_0 : RoomPart      // the glass door, with tracks and a memory card on its sill
{
    ClickButton butGetItem; SceneObject goItem, goShow; Anim aniOpen0;

    protected override void Init()
    {
        LoopRests(Night);
        Pick(1, butGetItem, goItem, MemoryCard);
        Solved(0, Goto[0], Show(goShow), Sound("openDoorSnd"), Play(aniOpen0, EndLevel()));
    }
}

sealed class Elmaq_19_0_0() : _Template_Next(Key, creaksAfter: 1.3);    // the door's lock

sealed class Elmaq_19_1 : RoomPart      // the map, which unrolls: a path past four places, and a track at the edge
{
    Anim aniMap;

    protected override void Init()
    {
        Shown(Clue("Elmaq_19_GameInfo3_0"));
        Grown(Sound("scroll"), Meanwhile(Play(aniMap)));
        Hidden(Set(() => aniMap.Pose(0)));
        Unsaved(aniMap);
    }
}

sealed class Elmaq_19_2 : RoomPart      // the photo on the line, which turns round
{
    ClickButton butGetItem; SceneObject goItem; Anim aniTurn; GetStarsButtonV2 star;

    protected override void Init()
    {
        Pick(1, butGetItem, goItem, WellPhoto);
        Unveil(2, aniTurn, "paper.put");
    }
}

sealed class Elmaq_19_3 : RoomPart      // the food cupboard
{
    ClickButton butGetItem; SceneObject goItem; Anim aniOpen0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("cupboard.open"), Play(aniOpen0, Show(butGetItem)));
        Pick(1, butGetItem, goItem, Fork);
    }
}

sealed class Elmaq_19_3_0 : RoomPart    // the cupboard's keys: the animals at the four places along the path
{
    static readonly int[] winCodes = [10, 7, 2, 0];         // badger, fox, bird, deer

    ClickButton[] clickButtons; SceneObject[] showNumRenders, goClickLights; SceneObject goPanel1, goPanel2; ClickButton butDelete, butChang, butSure;

    protected override void Init()
    {
        var keys = Keys(clickButtons, showNumRenders, winCodes, clue: "Elmaq_19_GameInfo3")
            .Lights(goClickLights).Back(butDelete).Pages([goPanel1, goPanel2], butChang);
        On(butSure, If(() => keys.IsBegun, Try(keys)));
        Win(20, keys, UseUp(WellPhoto), UseUp(LoadedCamera));
        Shown(If(() => CheckGameInfo("Elmaq_19_GameInfo3_0", "Elmaq_19_GameInfo3_1", "Elmaq_19_GameInfo3_2"), Clue("Elmaq_19_GameInfo3")));
        Unsaved(goPanel1, goPanel2);
    }
}

sealed class Elmaq_19_4 : RoomPart      // the fork desk, with a cloth in its drawer
{
    ClickButton butOpen6; Anim aniOpen6;

    protected override void Init()
    {
        Loop(Night);
        Press(6, butOpen6, Sound("yek43_DaKaiChouTi"), Play(aniOpen6));
    }
}

sealed class Elmaq_19_4_0 : RoomPart    // four forks, three tracks, three locks
{
    // 0 deer, 1 bird, 2 fox, 3 badger, from left to right. The tracks are on the door's sill, on the map's edge and on the cloth.
    static readonly int[] sillTrack = [1, 3, 2, 0];
    static readonly int[] mapTrack = [3, 1, 2, 0];
    static readonly int[] clothTrack = [2, 3, 0, 1];
    static readonly int[] startCode = [0, 1, 2, 3];         // the place of each fork

    ClickButton butUseItem, butGetItem; ClickButton[] butMoveS, plates; SceneObject goItemShow, goItem; Anim[] goClickLights, aniWin1; Anim aniWin2, aniRest;

    protected override void Init()
    {
        LoopRests(Night);
        Use(0, butUseItem, Fork, Sound("iron.knock"), Show(goItemShow)).Else(Sound("iron.knock"), Replay(aniRest));
        var forks = Swap(butMoveS, startCode, PlacesOf(sillTrack), sound: "piece.slide", seconds: 1).Lift(goClickLights);
        var tracks = new[] { forks, forks.Also(PlacesOf(mapTrack)), forks.Also(PlacesOf(clothTrack)) };
        foreach (var (i, track) in tracks.Index()) Win(2 + i, track, Play(aniWin1[i], If(() => Did(2, 3, 4), Do(1))), NextTrack);
        Step(1, Hide(plates), Sound("box.open"), Play(aniWin2, Show(butGetItem)), Finish(1));
        Pick(20, butGetItem, goItem, Key);
        Shown(NextTrack);
    }

    /// <summary>Makes the hints go on to the first track that is still missing.</summary>
    Effect NextTrack => If(() => !Did(2), Finish(1, actions: 0)).Else(If(() => !Did(3), Finish(1, actions: 1)).Else(If(() => !Did(4), Finish(1, actions: 2))));
}

sealed class Elmaq_19_tool_0() : _Template_ToolWin(Camera, MemoryCard, LoadedCamera);     // the camera's empty slot

sealed class Elmaq_19_tool_1 : RoomPart // the camera's glass back: a bolt, a game, and the photos
{
    // The subject of each photo: 0-3 are the guests at pond, bridge, tree and well, 4 a ringed tail, 5 a moth on the lens.
    static readonly int[] shots = [4, 1, 5, 2, 0];
    static readonly int[] showIndexs = [1, 3, 4];           // the photos that show a guest and count as clues

    // The game has two boards: one of 9 numbers, then one of 29 in the shape of a paw.
    static readonly int[] numbers = [2, 2, 1, 2, 3, 1, 1, 3, 3, 5, 1, 1, 1, 2, 1, 3, 4, 1, 3, 2, 3, 5, 1, 6, 4, 1, 6, 6, 5, 5, 3, 3, 5, 5, 2, 2, 1, 1];
    static readonly int[] cellX = [0, 1, 2, 0, 1, 2, 0, 1, 2, 1, 3, 5, 0, 1, 3, 5, 6, 0, 1, 2, 3, 4, 5, 6, 1, 2, 3, 4, 5, 1, 2, 3, 4, 5, 1, 2, 4, 5];
    static readonly int[] cellY = [0, 0, 0, 1, 1, 1, 2, 2, 2, 0, 0, 0, 1, 1, 1, 1, 1, 2, 2, 2, 2, 2, 2, 2, 3, 3, 3, 3, 3, 4, 4, 4, 4, 4, 5, 5, 5, 5];
    static readonly int[][] passIndexs =
    [
        [6, 7, 2, 1, 5, 8, 0, 3, 8, 7, 1, 4],
        [
            29, 34, 34, 35, 35, 30, 30, 25, 19, 20, 16, 15, 12, 13, 11, 15, 23, 22, 17, 18, 9, 13, 15, 22, 13, 18, 18, 24,
            24, 25, 25, 26, 27, 28, 32, 36, 36, 37, 37, 33, 33, 28, 31, 26, 28, 22, 22, 21, 26, 20, 10, 14, 20, 21,
        ],
    ];

    const int Seen = 10;                                    // the step that saves that the player has seen the first photo; each photo has its own
    const float SlideWidth = 420, PhotoWidth = 880;
    const double PhotoSeconds = .5;

    ClickButton butMove, butLeft, butRight; SceneObject goSuoPanel, goGamePanel, goGameShow, goGameHide, aniStartGame;
    SceneObject[] goPhotos; Anim aniLeft, aniRight; RemoveGame_19 removeGame_19;

    int photoIndex;

    protected override void Init()
    {
        LoopRests(Night);
        removeGame_19 = new(this, numbers, cellX, cellY, passIndexs);
        // The arrows are only there until the player moves the bolt.
        var bolt = Sliders([butMove], positions: 2, answer: [1], sound: "piece.slide").Slide(SlideWidth).Bolt().Tick(30)
            .Look((_, way) => (butMove.Position, aniStartGame.Visible) = (butMove.Home + new Vector2(way, 0), way == 0)).Quiet();
        Win(1, bolt, Finish(0), Sound("yek19_OpenScene"), Hide(goSuoPanel), Show(goGamePanel), Ready(removeGame_19));
        Host(0, removeGame_19, Sound("yek19_GameWin"), Hide(goGameHide), Show(goGameShow, butLeft, butRight));
        On(butLeft, Replay(aniLeft), Call(() => Leaf(-1)), Found);
        On(butRight, Replay(aniRight), Call(() => Leaf(1)), Found);
        Step(2, photo => goPhotos.Only(photoIndex = photo));
        for (int i = 0; i < shots.Length; i++) Step(Seen + i);
    }

    Effect Found => If(() => showIndexs.All(photo => Did(Seen + photo)), Finish(2), Clue("Elmaq_19_GameInfo3_2"), Clue("Elmaq_19_GameInfo3_1"));

    /// <summary>Makes the photo slide away while the next one grows in its place.</summary>
    void Leaf(int by)
    {
        var before = goPhotos[photoIndex];
        photoIndex = (photoIndex + by + goPhotos.Length) % goPhotos.Length;
        var next = goPhotos[photoIndex];
        Run([Save(2, photoIndex), Save(Seen + photoIndex)]);
        (next.Visible, next.Scale) = (true, new(.8f));
        next.ScaleTo(Vector2.One, PhotoSeconds);
        before.Raise();
        var gate = Hold();
        before.MoveBy(new(by * PhotoWidth, 0), PhotoSeconds).Then(() =>
        {
            before.Raise(false);
            (before.Visible, before.Position) = (false, before.Home);
            gate.Dispose();
        });
    }

    [HintMethod] void DoHit(int index) => Locks[0].Pass();
}
