namespace Latchlight;

// The input gate: whether the player may act.
public sealed partial class GameManager
{
    readonly HashSet<GateHold> holds = [];
    bool isOpen = true, roomCanClick = true, animatorCanClick = true;

    /// <summary>False blocks all presses on the level, the bar and the buttons beside it.</summary>
    public bool allCanClick
    {
        get => isOpen && !IsLeaving && !Views.IsLoading && !holds.Any(hold => hold.Owner.Exists);
        set => isOpen = value;
    }

    public void setRoomCanClick() => Set(ref roomCanClick, true);
    public void setRoomCanNotClick() => Set(ref roomCanClick, false);
    public void setAnimatorCanClick() => Set(ref animatorCanClick, true);
    public void setAnimatorCanNotClick() => Set(ref animatorCanClick, false);

    public void setAllCanClick() => isOpen = roomCanClick = animatorCanClick = true;

    public void setAllCanNotClick()
    {
        isOpen = roomCanClick = animatorCanClick = false;
        Finger.instance.Drop();
    }

    /// <summary>Closes the gate until the returned object is disposed or the owner is gone. The gate opens only when nobody holds it any more.</summary>
    /// <param name="hurry">Called when the player wants to go on. It ends any movement that is only for show.</param>
    /// <param name="keepsFinger">True if the finger doesn't lose what it holds, because it may pull on.</param>
    public IDisposable Hold(ILife owner, Action? hurry = null, bool keepsFinger = false)
    {
        if (!keepsFinger) Finger.instance.Drop();
        var hold = new GateHold(owner, holds, hurry);
        holds.Add(hold);
        return hold;
    }

    /// <summary>Tells everyone who holds the gate that the player wants to go on.</summary>
    internal void Hurry()
    {
        foreach (var hold in holds.ToArray()) hold.Hurry?.Invoke();
    }

    /// <summary>True if input is waiting for this view.</summary>
    internal bool IsHeldBy(RoomPart view) => holds.Any(hold => hold.Owner == view);

    void Set(ref bool flag, bool value)
    {
        flag = value;
        isOpen = roomCanClick && animatorCanClick;
        if (!isOpen) Finger.instance.Drop();
    }

    sealed class GateHold(ILife owner, HashSet<GateHold> holds, Action? hurry) : IDisposable
    {
        public ILife Owner => owner;
        public Action? Hurry => hurry;
        public void Dispose() => holds.Remove(this);
    }
}
