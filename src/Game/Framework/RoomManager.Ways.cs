namespace Latchlight;

// How the player moves from view to view.
public sealed partial class RoomManager
{
    const double Patience = 1.5; // seconds after which nobody expects any more that a press opens something
    const double LateSeconds = 1.1; // so soon after a close-up has begun to close by itself, a press on the back button was still meant for it

    readonly WayBack wayBack = new();
    double closedItself = double.NegativeInfinity; // when the level closed the last close-up. The player has gone nowhere since

    /// <summary>Does what hides the top view, because the player wants to see something else.</summary>
    /// <remarks>The last scene of a level is what they have played for, so that comes first.
    /// A press shortly before its end still counts, unless they press anything else by then.</remarks>
    /// <param name="asked">When the player asked for it, if not by the last press.</param>
    internal void LookElsewhere(Action go, double? asked = null)
    {
        double pressed = Finger.instance.PressedAt;
        if (Parts.FirstOrDefault(part => part.IsLastScene) is not { } scene || Clock.instance.IsAtRest && IsFresh()) go();
        else Clock.instance.When(scene, () => Clock.instance.IsAtRest && Controller.allCanClick, () =>
        {
            if (IsFresh() && Finger.instance.PressedAt == pressed && !Finger.instance.IsWaiting) go();
        });

        bool IsFresh() => Clock.instance.Now - (asked ?? pressed) < Patience;
    }

    /// <summary>Opens a close-up of the top view, or the window of an item.</summary>
    public void ShowPop(string id, bool isTool)
    {
        string wanted = isTool ? id : $"{CurrentRoomPart!.id}_{id}";
        if (GetRoomPartById(wanted) is not { } part)
        {
            Log.Error($"There is no view {wanted} in {CurrentRoomName}.");
            return;
        }
        GoTo(part);
    }

    /// <summary>Opens a view further in. Stops at the first way that the player couldn't press.</summary>
    internal void GoNearer(RoomPart view)
    {
        var (way, from) = (WayInto(view), CurrentRoomPart!);
        int first = way.IndexOf(from) + 1, next = first;
        while (way[next] != view && way[next + 1].IsWayFree) next++;
        if (next > first) wayBack.Jump(from, way[next]);
        GoTo(way[next]);
    }

    /// <summary>Opens the window of an item over the room.</summary>
    public void ShowToolWin(string toolPopId) => LookElsewhere(() =>
    {
        if (CurrentRoomPart?.id == toolPopId) return;
        TurnAway();
        ShowPop(toolPopId, true);
    });

    /// <summary>Opens another object that is visible at the edge of a close-up.</summary>
    /// <remarks>The back button returns to that close-up. A view that closes by itself returns to the room, where the story goes on.</remarks>
    internal void GoBeside(RoomPart view) => LookElsewhere(() =>
    {
        var from = CurrentRoomPart!;
        if (!WayInto(view).Contains(from) && !WayInto(from).Contains(view)) wayBack.Jump(from, view);
        AudioManager.instance.PlayClick();
        TurnAway();
        GoTo(view);
        WasClosedByPlayer();
    });

    /// <summary>Takes an item that lies in a view behind this close-up, and that the player sees and presses here.</summary>
    internal void TakeBeside(BaseButton item)
    {
        item.Press();
        likenesses.Follow(); // otherwise the player would still see it here while it flies into the bar
        var panel = CurrentRoomPart!.Panel;
        if (item.Visible) panel.Give(panel.FromScreen(Finger.instance.Position)); // a star that needs several taps. What they move can't be seen here
    }

    /// <summary>The player leaves a close-up by a press, in the middle of whatever happens there. Its later sounds are dropped.</summary>
    void TurnAway()
    {
        if (CurrentRoomPart is { IsRoom: false } closeUp) closeUp.Runner.DropLaterSounds();
    }

    public void BackToPrevRoom()
    {
        if (_showParts.Count < 2) return;
        var left = CurrentRoomPart;
        GoTo(_showParts[^2]);
        if (CurrentRoomPart == left) BackToPrevRoom(); // the previous view has led straight back here
    }

    public void BackToMainRoom() => GoTo(Room);

    /// <summary>Tells where the view that the player is just leaving was about to lead.</summary>
    internal void Await(RoomPart view) => wayBack.Awaited = view;

    /// <summary>Goes to another room of the level.</summary>
    public void ChangeMainRoom(string id)
    {
        if (GetRoomPartById(id) is { } room) GoTo(room);
        else Log.Error($"There is no room {id} in {CurrentRoomName}.");
    }

    /// <summary>Takes the player to any view of the level: back to the room, into another close-up or into another room.</summary>
    /// <remarks>If the way to another room has a door, it opens first. The door on the other side closes behind the player.</remarks>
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
        QVPlayAn.playAn(door, () =>
        {
            Go(way);
            Clock.instance.After(this, PopFrame.ChangeSeconds, () => door.Pose(0)); // the player still sees it until the rooms have changed
            if (way[0].WayTo(from)?.Door is { } back) QVPlayAn.Playback(back);
        });
    }

    /// <summary>Called when the player may soon be in this view. A level that remembers its last room saves it now.</summary>
    internal void KeepRoom(RoomPart view)
    {
        if (WayInto(view)[0] is var room && room != Room) firstRoom!.KeepRoom(room);
    }

    /// <summary>The level starts in this room instead of its first one.</summary>
    internal void StartIn(int room) => mainRoom = Parts.FirstOrDefault(part => part.IsRoom && int.Parse(part.id) == room) ?? mainRoom;

    /// <summary>The first way on the shortest route to another room, or null if no route leads there.</summary>
    public GotoRoomButton? WayToRoom(RoomPart room)
    {
        var firstWays = new Dictionary<RoomPart, GotoRoomButton?> { [Room] = null };
        var next = new Queue<RoomPart>([Room]);
        while (next.TryDequeue(out var from))
            foreach (var way in from.gotoRoomButtons)
                if (way.To != null && firstWays.TryAdd(way.To, firstWays[from] ?? way)) next.Enqueue(way.To);
        return firstWays.GetValueOrDefault(room);
    }

    /// <summary>The room, followed by the close-ups that lead to this view.</summary>
    List<RoomPart> WayInto(RoomPart view)
    {
        if (view.IsRoom) return [view];
        return [.. WayInto(view.Parent ?? Room), view]; // the window of an item opens over the room
    }

    /// <summary>Takes the player along a way: closes the views that aren't on it, opens the others, and shows the last one.</summary>
    /// <param name="isBack">The player comes back to this view, though it was closed.</param>
    void Go(List<RoomPart> way, bool isBack = false)
    {
        var (view, left, room) = (way[^1], CurrentRoomPart!, Room);
        while (_showParts.Count > 0 && !way.Contains(CurrentRoomPart!)) CloseTop();
        isBack |= CurrentRoomPart == view;
        closedItself = isBack ? Clock.instance.Now : double.NegativeInfinity;
        OpenAll(way);
        mainRoom = way[0];
        wayBack.Follow(way);
        if (!isBack && !view.IsRoom) JsonLevelManagerEvent.instance.addStepPath(view.id, view.id);

        bool grows = !isBack && (_showParts.Count == 2 || left.IsRoom); // deeper close-ups appear at once
        if (Room != room) frame.Change(room, Room);
        if (!view.IsRoom) frame.Open(view, grows ? () => HasGrown(view) : null);
        else if (Room == room) frame.Close(left);

        foreach (var clip in left.Panel.Objects.OfType<Anim>()) clip.Leave();
        ComeToTop(view);
        if (CurrentRoomPart != view) PassThrough(view);
        else if (!frame.IsGrowing) HasGrown(view);
    }

    void OpenAll(List<RoomPart> way)
    {
        var opened = way.Except(_showParts).ToList();
        _showParts.AddRange(opened);
        unseen.UnionWith(opened);
    }

    // The view has led the player on at once, so the way back must not stop there.
    void PassThrough(RoomPart view)
    {
        if (!view.IsRoom && _showParts.Remove(view)) view.OnHide();
    }

    void ComeToTop(RoomPart part)
    {
        likenesses.Follow(); // doesn't wait for what still moves in the previous view
        HearMusic();
        var nearer = new HashSet<string>();
        foreach (var view in Enumerable.Reverse(_showParts)) view.PlayLoops(nearer);
        part.OnShow();
    }

    /// <summary>Plays the music unless an open view wants none.</summary>
    internal void HearMusic() => SoundMixer.instance.MusicRests = _showParts.Exists(view => view.IsWithoutMusic);

    void HasGrown(RoomPart view)
    {
        if (unseen.Remove(view) && view == CurrentRoomPart) view.OnEndShow(); // otherwise it has led the player on at once
    }

    void CloseTop()
    {
        var part = CurrentRoomPart!;
        _showParts.RemoveAt(_showParts.Count - 1);
        part.Runner.Leave();
        part.OnHide();
    }

    /// <summary>True if a press at this time, on the back button or Esc, was still meant for the close-up that had just closed by itself.</summary>
    internal bool IsLate(double pressed) => pressed < closedItself + LateSeconds;

    /// <summary>The player pressed Esc.</summary>
    public void OnBackToPrev() => OnBackToPrev(Clock.instance.Now);

    /// <summary>The player pressed the back button or Esc.</summary>
    /// <param name="pressed">When that was. The press may have waited since.</param>
    internal void OnBackToPrev(double pressed)
    {
        if (IsLate(pressed)) return;
        Controller.Hurry();
        if (_showParts.Count < 2) return;
        if (!Controller.allCanClick)
        {
            Finger.instance.Tap(Back.Middle); // Esc waits like a press on the button, and so do the presses after it
            return;
        }
        AudioManager.instance.PlayClick();
        if (CurrentRoomPart!.IsLastScene && !Clock.instance.IsAtRest) LookElsewhere(LeaveTop, pressed);
        else LeaveTop(); // perhaps back to where the last scene is about to begin
    }

    void LeaveTop()
    {
        ShowTextInfo.instance.Release();
        bool isLed = Controller.PointsBack;
        Controller.RemoveTips();
        if (!CurrentRoomPart!.PutAway())
        {
            TurnAway();
            GoBack();
        }
        if (isLed) TipsStepManager.instance.LeadOn();
    }

    void GoBack()
    {
        var left = CurrentRoomPart!;
        wayBack.Awaited = null;
        if (wayBack.From(left) is { } from) Go(WayInto(from), isBack: true);
        if (CurrentRoomPart == left) BackToPrevRoom();
        if (wayBack.Awaited is { } awaited && IsPlayerIn(awaited)) GoTo(awaited);
        WasClosedByPlayer();
    }

    /// <summary>The level closes the top view.</summary>
    public void BackBtnTrigger() => BackToPrevRoom();

    /// <summary>Call this if a view has closed because the player wanted that. The back button then leaves the next view at once.</summary>
    internal void WasClosedByPlayer() => closedItself = double.NegativeInfinity;
}
