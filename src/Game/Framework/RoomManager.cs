namespace Latchlight;

/// <summary>The open level: all its views, and the stack of those that are open.</summary>
public sealed partial class RoomManager : ILife
{
    readonly Dictionary<string, RoomPart> _allRoomParts = [];
    readonly List<RoomPart> _showParts = [];
    readonly HashSet<RoomPart> unseen = []; // open views that the player hasn't seen yet, such as those on the way to a closer one
    readonly PopFrame frame;
    RoomPart? firstRoom, mainRoom;
    Likenesses likenesses = null!;

    public RoomManager(GameManager game)
    {
        Controller = game;
        frame = new PopFrame(this);
    }

    public static RoomManager instance => GameManager.instance?.Views ?? throw new InvalidOperationException("No level is open.");

    internal GameManager Controller { get; }

    public bool Exists => Controller.Exists;

    /// <summary>The scene name of the open level.</summary>
    public string? CurrentRoomName { get; private set; }

    /// <summary>The top view, which the player sees.</summary>
    public RoomPart? CurrentRoomPart => _showParts.LastOrDefault();

    /// <summary>The room that the player is in, whatever is open over it.</summary>
    public RoomPart Room => mainRoom!;

    /// <summary>True if the player is in this view, or in one that was opened from it.</summary>
    public bool IsPlayerIn(RoomPart part) => _showParts.Contains(part);

    /// <summary>True while the top view grows to its full size.</summary>
    internal bool IsGrowing => frame.IsGrowing;

    /// <summary>True if the player sees this view in full size with nothing over it, or if input waits for something that moves in it.</summary>
    public bool IsInSight(RoomPart part) => part == CurrentRoomPart && !frame.IsGrowing && !Controller.HasWindow || Controller.IsHeldBy(part);

    public IReadOnlyCollection<RoomPart> Parts => _allRoomParts.Values;

    public bool IsLoading { get; private set; }

    /// <summary>The drawings of the open level.</summary>
    public Drawings Drawings { get; private set; } = null!;

    /// <summary>Lets a picture outside the views show how things in them are now: see <see cref="Likenesses"/>.</summary>
    internal void Tie(Panel picture) => likenesses.Add(picture);

    /// <summary>Shows how a close-up has ended that the player left during its last move.
    /// What happens now would otherwise begin in front of an old picture.</summary>
    internal void CatchUp() => likenesses.Follow();

    /// <summary>The back button of the close-ups.</summary>
    public BackButton Back => frame.Back;

    /// <summary>Opens a level. The previous one is already unloaded.</summary>
    public void LoadRoom(string roomName)
    {
        if (IsLoading) return;
        if (LevelFolder.Find(roomName) is { } folder)
        {
            IsLoading = true;
            Routine.Start(Controller, async routine =>
            {
                try
                {
                    await Load(routine, folder);
                }
                catch (Exception e)
                {
                    // A mistake in a drawing, a class or a saved game closes its level, not the game.
                    Log.Error(e);
                    folder.Drawings.Forget(); // the next try reads the drawings again
                    GiveUp();
                }
            });
            return;
        }
        Log.Warning($"There is no level {roomName}.");
        GiveUp();
    }

    void GiveUp()
    {
        GameAssetPack.instance.DelPack(Controller.curLevel);
        Controller.GotoLevSel();
    }

    async Task Load(Routine routine, LevelFolder folder)
    {
        LevelChanger.instance.Enter(folder);
        var drawings = folder.Deal();
        if (!Screen.instance.HasWindow) drawings.ReadAll();
        var reading = drawings.IsRead ? Task.CompletedTask : Task.Run(drawings.ReadAll);
        if (!reading.IsCompleted) await routine.Until(() => reading.IsCompleted);
        reading.GetAwaiter().GetResult();

        Drawings = drawings;
        foreach (var view in folder.Views) Register((RoomPart)Activator.CreateInstance(view, nonPublic: true)!);
        foreach (var part in Parts) part.FindNeighbours(this);
        CurrentRoomName = folder.Scene;
        firstRoom = mainRoom = _allRoomParts[folder.Room];
        likenesses = new(this, _allRoomParts.Values.ToDictionary(part => part.id, part => part.Panel), () => Controller.allCanClick);
        foreach (var step in Controller.CurRoomSteps)
        {
            step.View = GetRoomPartById(step.roomId);
            step.View?.WalkthroughSteps.Add(step);
        }

        await routine.Frame();
        foreach (var part in _allRoomParts.Values) part.Enter();
        likenesses.Follow();
        await frame.Painted(mainRoom, routine);

        mainRoom.Panel.Visible = true;
        OpenAll([mainRoom]);
        ToolData.instance.init(Inventory.instance.pickUpItemBySave);
        IsLoading = false;
        Controller.loadNewRoom();
        Controller.setAllCanClick();
        ComeToTop(mainRoom);
        HasGrown(mainRoom);
    }

    void Register(RoomPart part)
    {
        part.Bind(Drawings);
        _allRoomParts[part.id] = part;
        frame.Place(part);
    }

    /// <summary>Closes the level, beginning with the top view.</summary>
    internal void Unload()
    {
        while (CurrentRoomPart is { } part)
        {
            _showParts.Remove(part);
            part.OnHide();
        }
        foreach (var part in _allRoomParts.Values) Screen.instance.Remove(part.Panel);
        _allRoomParts.Clear();
        unseen.Clear(); // one view would keep its whole level in memory
        CurrentRoomName = null;
        AudioManager.instance.StopLoops();
        AudioManager.instance.ResetBGM();
        SoundMixer.instance.MusicRests = false;
        frame.Hide();
    }

    public RoomPart? GetRoomPartById(string roomId) => _allRoomParts.GetValueOrDefault(roomId);
}
