using System.Numerics;

namespace Latchlight;

// The hint button, the hand that points, and the pages that hints open.
public sealed partial class GameManager
{
    Panel pointer = null!;
    ClueViewer clues = null!;
    ToolInfoWin toolInfoWin = null!;
    SkipDialog passGame = null!;

    /// <summary>Called when the player presses the hint button.</summary>
    public void onHint()
    {
        if (!allCanClick) return;
        TipsStepManager.instance.ShowTips();
        AudioManager.instance.PlayHint();
    }

    // ---- the hand

    /// <summary>The position in the window that the hand points at, or null.</summary>
    public Vector2? PointsAt => pointer.Visible ? pointer.Position + (pointer.Find("tip")?.ToView.Translation ?? Vector2.Zero) : null;

    /// <summary>True if the hand points at the back button.</summary>
    public bool PointsBack => PointsAt is { } place && Vector2.Distance(place, Views.Back.Middle) < 1;

    public void RemoveTips() => pointer.Visible = false;

    /// <summary>Hides the hand because the player presses something. If the hand pointed there, it leads on in the view that opens.</summary>
    internal void LeaveHint()
    {
        bool isLed = PointsAt is { } place && Finger.instance.Held is { } pressed && Screen.instance.ButtonAt(place) == pressed;
        RemoveTips();
        if (isLed) TipsStepManager.instance.LeadInto();
    }

    /// <summary>Points at a position in the window.</summary>
    public void tipForClick(Vector2 place)
    {
        pointer.Position = place - (pointer.Find("tip")?.ToView.Translation ?? Vector2.Zero);
        pointer.Visible = true;
    }

    /// <summary>Points at a button. If it is on the far side of a 3D object, the object turns first.
    /// If the player must go closer or back to reach it, the hand shows that way.</summary>
    public void tipForButton(BaseButton button)
    {
        var whole = button.Whole;
        button = whole?.CoverOf(button) ?? button;
        if (whole?.IsBehindUs(button) == true) tipForBackBtn();
        else if (whole?.WayTo(button) is { } way) whole.StandBy(way.X, way.Y, .6).Then(() => tipForClick(button.Middle));
        else tipForClick(button.OwnPlace);
    }

    public void tipForRoomObj(string name)
    {
        if (Views.CurrentRoomPart?.Hints.Target(name) is { } button) tipForButton(button);
    }

    /// <summary>Points at the slot that holds an item.</summary>
    public void tipForShowTool(int id)
    {
        if (Bar.centerItemById(id) is { } place) tipForClick(place);
    }

    public void tipForHint() => tipForClick(hint.Middle);
    public void tipForBackBtn() => tipForClick(Views.Back.Middle);

    // ---- skipping a game

    public void ShowPassGame() => passGame.Show();

    /// <summary>Called when the player has agreed to pay.</summary>
    internal void SkipGame()
    {
        var player = QVData.instance;
        var part = Views.CurrentRoomPart;
        if (TipsStepManager.instance.GetCurRoomStep() is not { } step || part == null) return;
        if (player.TipNum < SkipDialog.Price && !player.HintsAreFree)
        {
            showShoopingWin();
            return;
        }
        var action = step.actions[step.TipIndex];
        part.Skip(pay: () =>
        {
            player.useTip(SkipDialog.Price, action, step.stepName, 0);
            updateTipNum();
        });
    }

    // ---- pages

    /// <summary>Opens a page of the notebook.</summary>
    public void showGameInfo(string info)
    {
        if (toolInfoWin.IsOpen) toolInfoWin.Back();
        clues.Show(info);
    }

    public void OnToolInfoShow(Item item)
    {
        if (clues.IsOpen) clues.Back();
        AudioManager.instance.PlayClick();
        toolInfoWin.Show(item);
    }

    void CloseAllPop()
    {
        foreach (var window in Windows.ToArray()) window.Back();
        hideTxtObj?.Hide();
    }

    // ---- guided levels lock whatever would lead the player astray

    /// <summary>Locks the options, the hint button and the whole bar while the guide leads.</summary>
    public void startShowYinDao()
    {
        options.IsActive = hint.IsActive = Bar.canMove = false;
        Bar.setOnlyItem(-2); // no item has this id
    }

    /// <summary>Unlocks everything again.</summary>
    public void DialogEndBtn()
    {
        options.IsActive = hint.IsActive = Bar.canMove = Views.Back.CanClick = true;
        Bar.setOnlyItem(-1);
    }

    /// <summary>Called when the chapter's guide has finished. The next two methods do the same for advice that the guide gives later.</summary>
    public void endShowYinDao()
    {
        QVData.instance.SaveisT();
        DialogEndBtn();
    }

    public void endShowYinDao1()
    {
        QVData.instance.SaveisT1();
        DialogEndBtn();
    }

    public void endShowYinDao2()
    {
        QVData.instance.SaveisT2();
        DialogEndBtn();
    }
}
