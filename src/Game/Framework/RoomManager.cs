using Engine;

namespace Latchlight;

/// <summary>The level that is open: all its views, and the stack of those that are seen.</summary>
public sealed class RoomManager : ILife
{
    readonly Dictionary<string, RoomPart> _allRoomParts = [];
    readonly List<RoomPart> _showParts = [];
    readonly PopFrame frame;
    RoomPart? firstRoom, mainRoom;
    Likenesses likenesses = null!;

    public RoomManager(GameManager game)
    {
        Controller = game;
        frame = new PopFrame(this);
    }

    public static RoomManager Instance() => GameManager.instance?.Views ?? throw new InvalidOperationException("No level is open.");

    internal GameManager Controller { get; }

    public bool Exists => Controller.Exists;

    /// <summary>The scene name of the level that is open.</summary>
    public string? CurrentRoomName { get; private set; }

    /// <summary>The view that the player sees.</summary>
    public RoomPart? CurrentRoomPart => _showParts.LastOrDefault();

    /// <summary>The room in which the player is, whatever is open over it.</summary>
    public RoomPart Room => mainRoom!;

    /// <summary>The player is in this view, or in one that was opened from it.</summary>
    public bool IsOpen(RoomPart part) => _showParts.Contains(part);

    /// <summary>The player sees this view in its full size and nothing over it, or waits for what moves in it.</summary>
    public bool IsInSight(RoomPart part) => part == CurrentRoomPart && !frame.IsGrowing && !Controller.HasWindow || Controller.IsHeldBy(part);

    public IReadOnlyCollection<RoomPart> Parts => _allRoomParts.Values;

    /// <summary>Which room leads to which: "03-02" stands for the way from 02 to 03, its value "02_0" for the first such way of 02.</summary>
    public Dictionary<string, string> AllGotoRooms { get; } = [];

    public bool IsLoading { get; private set; }

    /// <summary>Those of the level that is open.</summary>
    public Drawings Drawings { get; private set; } = null!;

    /// <summary>The way back out of a close-up.</summary>
    public BackButton Back => frame.Back;

    /// <summary>Opens a level. The one before was unloaded.</summary>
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
                    // A mistake in a drawing, a class or a save closes its level, not the game.
                    Log.Error(e is Art.ArtException or IOException ? e.Message : e.ToString());
                    Controller.GotoLevSel();
                }
            });
            return;
        }
        Log.Warning($"The level {roomName} is not there.");
        Controller.GotoLevSel();
    }

    async Task Load(Routine routine, LevelFolder folder)
    {
        QVData.instance.Enter(folder);
        folder.Deal();
        if (Run.Current.Screen.IsPainted == null) folder.Read(); // without a window nobody waits, and a test's clock would run on
        var reading = folder.IsRead ? Task.CompletedTask : Task.Run(folder.Read);
        if (!reading.IsCompleted) await routine.Until(() => reading.IsCompleted);
        reading.GetAwaiter().GetResult();

        Drawings = folder.Drawings;
        foreach (var view in folder.Views) Register((RoomPart)Activator.CreateInstance(view, nonPublic: true)!, folder);
        CurrentRoomName = folder.Scene;
        firstRoom = mainRoom = _allRoomParts[folder.Room];
        likenesses = new(this, _allRoomParts.Values.ToDictionary(part => part.id, part => part.Panel), () => Controller.allCanClick);
        foreach (var step in Controller.CurRoomSteps)
            if (_allRoomParts.TryGetValue(step.roomId, out var part))
            {
                part.Steps.Add(step);
                part.FindCurStep();
            }

        await routine.Frame();
        foreach (var part in _allRoomParts.Values) part.Enter();
        likenesses.Follow();
        await frame.Painted(mainRoom, routine);

        mainRoom.Panel.Visible = true;
        _showParts.Add(mainRoom);
        ToolData.instance.init();
        IsLoading = false;
        Controller.loadNewRoom();
        Controller.setAllCanClick();
        ComeToTop(mainRoom);
        HasGrown(mainRoom);
    }

    void Register(RoomPart part, LevelFolder folder)
    {
        part.Bind(folder.Drawings);
        _allRoomParts[part.id] = part;
        frame.Place(part);
        foreach (var (way, i) in part.gotoRoomButtons.Select((way, i) => (way, i))) AllGotoRooms[$"{way.RoomId}-{part.id}"] = $"{part.id}_{i}";
    }

    /// <summary>Ends the open level, the view on top first.</summary>
    internal void Unload()
    {
        while (CurrentRoomPart is { } part)
        {
            _showParts.Remove(part);
            part.OnHide();
        }
        foreach (var part in _allRoomParts.Values) Run.Current.Screen.Remove(part.Panel);
        _allRoomParts.Clear();
        AllGotoRooms.Clear();
        CurrentRoomName = null;
        AudioManager.Main.StopLoops();
        AudioManager.Main.ResetBGM();
        frame.Hide();
    }

    public RoomPart? GetRoomPartById(string roomId) => _allRoomParts.GetValueOrDefault(roomId);

    /// <summary>Opens a close-up of the view on top, or the window of an item.</summary>
    public void ShowPop(string id, bool isTool)
    {
        string wanted = isTool ? id : $"{CurrentRoomPart!.id}_{id}";
        if (GetRoomPartById(wanted) is not { } part)
        {
            Log.Error($"There is no view {wanted} in {CurrentRoomName}.");
            return;
        }
        Outside.instance.Reports.addStepPath(part.id, part.id);
        GoTo(part);
    }

    /// <summary>Opens the window of an item over the room.</summary>
    public void ShowToolWin(string toolPopId)
    {
        if (CurrentRoomPart?.id != toolPopId) ShowPop(toolPopId, true);
    }

    public void BackToPrevRoom()
    {
        if (_showParts.Count < 2) return;
        var left = CurrentRoomPart;
        GoTo(_showParts[^2]);
        if (CurrentRoomPart == left) BackToPrevRoom(); // the view before led here again
    }

    public void BackToMainRoom() => GoTo(Room);

    /// <summary>Goes to another room of the level.</summary>
    public void ChangeMainRoom(string id)
    {
        if (GetRoomPartById(id) is { } room) GoTo(room);
        else Log.Error($"There is no room {id} in {CurrentRoomName}.");
    }

    /// <summary>Takes the player to any view of the level: back to the room, into another close-up, into another room.</summary>
    /// <remarks>If a door is drawn in the way to another room, it opens first; in the other room it shuts.</remarks>
    public void GoTo(RoomPart view)
    {
        if (view == CurrentRoomPart) return;
        var way = WayInto(view);
        var from = Room;
        KeepRoom(view);
        if (way[0] == from || from.WayTo(way[0])?.Door is not { } door)
        {
            Go(way);
            return;
        }
        GoTo(from);
        QVPlayAn.playAn(door, "", () =>
        {
            Go(way);
            Run.Current.Clock.After(this, PopFrame.ChangeSeconds, () => door.Pose(0)); // it is still seen
            if (way[0].WayTo(from)?.Door is { } back) QVPlayAn.Playback(back);
        });
    }

    /// <summary>The player may soon be in this view: a level that remembers its last room does so now.</summary>
    internal void KeepRoom(RoomPart view)
    {
        if (WayInto(view)[0] is var room && room != Room) firstRoom!.KeepRoom(room);
    }

    /// <summary>The level is entered in this room, not in its first one.</summary>
    internal void StartIn(int room) => mainRoom = Parts.FirstOrDefault(part => part.IsRoom && int.Parse(part.id) == room) ?? mainRoom;

    /// <summary>The first of the ways that lead to another room, the shortest; null if none does.</summary>
    public GotoRoomButton? WayToRoom(string id)
    {
        var cameFrom = new Dictionary<string, string> { [Room.id] = "" };
        var next = new Queue<string>([Room.id]);
        while (next.TryDequeue(out var room) && room != id)
            foreach (string way in AllGotoRooms.Keys)
                if (way.Split('-') is [var target, var owner] && owner.Split('_')[0] == room && cameFrom.TryAdd(target, room)) next.Enqueue(target);
        if (id == Room.id || !cameFrom.ContainsKey(id)) return null;
        while (cameFrom[id] != Room.id) id = cameFrom[id];
        return Room.WayTo(GetRoomPartById(id)!);
    }

    /// <summary>The room, and the close-ups one after another up to this view.</summary>
    List<RoomPart> WayInto(RoomPart view)
    {
        List<RoomPart> way = [.. Parts.Where(part => $"{view.id}_".StartsWith(part.id + "_")).OrderBy(part => part.id.Length)];
        if (!way[0].IsRoom) way.Insert(0, Room); // the window of an item
        return way;
    }

    void Go(List<RoomPart> way)
    {
        var (view, left, room) = (way[^1], CurrentRoomPart!, Room);
        while (_showParts.Count > 0 && !way.Contains(CurrentRoomPart!)) CloseTop();
        bool isBack = CurrentRoomPart == view;
        _showParts.AddRange(way.Except(_showParts).ToList()); // what lies on the way is not shown
        bool grows = !isBack && _showParts.Count == 2;
        mainRoom = way[0];
        if (Room != room) frame.Change(room, Room);
        if (isBack) frame.Close(left, view);
        else if (!view.IsRoom) frame.Open(view, grows ? () => HasGrown(view) : null);
        ComeToTop(view);
        if (CurrentRoomPart != view) PassThrough(view);
        else if (!isBack && !grows) HasGrown(view);
    }

    // It has led on at once: the way back from there does not end here.
    void PassThrough(RoomPart view)
    {
        if (!view.IsRoom && _showParts.Remove(view)) view.OnHide();
    }

    void ComeToTop(RoomPart part)
    {
        likenesses.Follow(); // what is still moving in the view before it is not waited for
        part.OnShow();
    }

    void HasGrown(RoomPart view)
    {
        if (view == CurrentRoomPart) view.OnEndShow(); // else it has led the player on at once
    }

    void CloseTop()
    {
        var part = CurrentRoomPart!;
        _showParts.RemoveAt(_showParts.Count - 1);
        part.Leave();
        part.OnHide();
    }

    /// <summary>The back button, or Esc.</summary>
    public void OnBackToPrev()
    {
        Controller.Hurry();
        if (!Controller.allCanClick || _showParts.Count < 2) return;
        AudioManager.Main.PlayClick();
        Controller.RemoveTips();
        if (!CurrentRoomPart!.PutBack()) BackBtnTrigger();
    }

    public void BackBtnTrigger() => BackToPrevRoom();
}
