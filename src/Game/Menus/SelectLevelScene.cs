using System.Numerics;
using SkiaSharp;

namespace Latchlight;

/// <summary>The strip of a chapter's levels.</summary>
public sealed class SelectLevelScene : Scene
{
    const float Distance = 484, Largest = 1.1f, Smallest = .87f;
    const double OfferAfter = .8;

    [FromDrawing] readonly BaseButton strip = null!;
    [FromDrawing] readonly InterfaceButton leave = null!;
    readonly List<int> road = []; // for each card, the level's position in the chapter's list
    RePlayWin replayWin = null!;
    AssetPackInfoController? packInfo;

    static QVData Player => QVData.instance;

    protected override void Open()
    {
        Add(Interface.Panel("levels", Layers.Room, this, ("name", QVLocalization.instance.Phrase(OneGameInfoControl.instance.curRoom + "/name")),
            ("player", JsonManagerEvent.instance.loginData?.UsersIndex ?? "")));
        leave.onClick = GoBack;
        road.AddRange(Enumerable.Range(0, Player.Levels.Count).Where(place => Player.Levels[place].IsOnRoad));
        replayWin = new RePlayWin(this);
        int current = Math.Max(0, road.IndexOf(Player.curLevel));
        _ = new Strip(strip, road.Count, current, Distance, new(640, 396), Look, card => new LevelCard(this, road[card]))
        {
            Chosen = card => playTheLevel(road[card]),
        };
        // If the current level isn't installed, the player learns why they can't play on.
        Clock.instance.After(this, OfferAfter, () => getReady(Player.curLevel));
    }

    static (float, float) Look(float away) => (1 - Math.Min(away, 1) * (1 - Smallest / Largest), 1);

    public static bool IsOpen(int id) => id <= Player.maxLevel;

    /// <summary>Starts a level as the player left it.</summary>
    /// <returns>False if it is locked.</returns>
    public bool playTheLevel(int id)
    {
        if (!IsOpen(id)) return false;
        if (!getReady(id)) return true;
        if (Player.HintsAreFree) Player.replayTheLvl(0); // a guided level must start from its beginning
        AudioManager.instance.PlayUIClick();
        Player.setCurLvl(id);
        Prepare();
        LevelChanger.instance.FadeToScene("Main");
        return true;
    }

    /// <summary>Reads the current level and paints its room while the menu fades. A mistake in them is reported when the level opens.</summary>
    static void Prepare()
    {
        if (!Screen.instance.HasWindow || LevelFolder.Find(Player.currentRoomName) is not { } level) return;
        LevelChanger.instance.Enter(level); // if the player goes elsewhere after all, the next level frees this one
        var (width, height) = Screen.instance.Pixels;
        Art.Painters.Run(() => level.Prepare(new Letterbox(width, height).Scale));
    }

    internal bool getReady(int id)
    {
        if (GameAssetPack.instance.getReady(id)) return true;
        (packInfo ??= new AssetPackInfoController(this)).showUIInfo();
        return false;
    }

    void showReplayInfo(int id) => replayWin.show(LevelList.NumberOf(Player.Levels, id), () =>
    {
        Player.replayTheLvl(id);
        playTheLevel(id);
    });

    protected override void GoBack() => LevelChanger.instance.FadeToScene("RoomChapter");

    sealed class LevelCard : Card
    {
        const float Corners = 9 * Largest;
        static readonly SKSize pictureSize = new(370 * Largest, 208 * Largest);
        static readonly Vector2 picturePlace = new Vector2(0, -40) * Largest, againPlace = new Vector2(-150, 114) * Largest;

        [FromDrawing] readonly InterfaceButton replay = null!;
        readonly Panel again;
        readonly bool isOpen;

        public LevelCard(SelectLevelScene scene, int id)
        {
            isOpen = IsOpen(id);
            var level = Player.Levels[id];
            bool hasStar = isOpen && StarData.IsIn(id);
            Show(scene.Add(Interface.Panel("level", Layers.PopUp, null, ("number", LevelList.NumberOf(Player.Levels, id)),
                ("state", !isOpen ? 1 : id == Player.curLevel ? 2 : 0), ("stars", hasStar ? 1 : 0), ("found", StarData.GetIsHave(id) ? 1 : 0))), Vector2.Zero);

            // While a pack arrives, its drawings may be incomplete.
            if (GameAssetPack.instance.checkCanPlay(id) && LevelFolder.Find(level.LevelName) is { } folder)
                Show(scene.Add(LevelPictures.Show(folder, pictureSize, Corners)), picturePlace);
            if (!isOpen) Show(scene.Add(Interface.Panel("level-mark", Layers.PopUp)), picturePlace);
            again = scene.Add(Interface.Panel("again", Layers.PopUp, this));
            again.Scale = Largest;
            again.Visible = false;
            Add(again, againPlace);
            replay.onClick = () => scene.showReplayInfo(id);
        }

        void Show(Pane pane, Vector2 place)
        {
            if (pane is Panel panel) panel.Scale = Largest;
            pane.IsGhost = true;
            Add(pane, place);
        }

        public override void Rest(bool isInMiddle) => again.Visible = isInMiddle && isOpen;
    }
}
