using System.Numerics;

namespace Latchlight;

// What the player gains and pays: hints, stars, and the hints for a rating. The level shows it, and the server's reports count it.
public sealed partial class QVData
{
    /// <param name="addTipType">Where the hints come from, for the reports. Empty if they aren't reported.</param>
    public void addTip(int num, bool needShow, string addTipType)
    {
        if (addTipType != "") JsonDataRecode.instance.AddUseGetHint(num);
        if (addTipType != "" && QVManager.instance.isInGame)
        {
            JsonManagerEvent.instance.getHints(addTipType, num);
            JsonLevelManagerEvent.instance.getHint("", addTipType, num);
        }
        saveTipsNum(TipNum + num);
        if (needShow) GameManager.instance?.updateTipNum();
    }

    /// <summary>Pays for a hint (1) or for skipping a game (<see cref="SkipDialog.Price"/>).</summary>
    public void useTip(int num, TipAction? action, string stepname, int tipType)
    {
        if (HintsAreFree) return;
        string info = action == null ? "" : $"{action.tipRoomName}#{action.tipIndex}#{stepname}";
        JsonDataRecode.instance.AddUseHint(num);
        JsonLevelManagerEvent.instance.useHint(action?.tipStepArrayIndex ?? 0, num == SkipDialog.Price, info, num);
        saveTipsNum(Math.Max(0, TipNum - num));
    }

    /// <summary>Called when the player finds the star, with its position in the window.</summary>
    public void GetLevelHideStar(Vector2 place)
    {
        allStarCount++;
        SaveStarCount();
        StarData.Add(curLevel);
        GameManager.instance?.GetHiddenStar(place);
    }

    /// <summary>Gives the free hint that is hidden in a level. The player gets it only once, in whatever chapter.</summary>
    public void GetLevelHints(SceneObject place)
    {
        if (!GetLevelHintsCanHave()) return;
        TipsGetData.Add(curLevel);
        GetHintsMc.showGetNum(place.OnScreen, 1, DataType.hide);
    }

    // ---- rating

    /// <summary>True if it is time to ask for a rating. This happens at most twice in one run, and only after some levels.</summary>
    public bool canShowRate()
    {
        if (!Outside.instance.HasShop || hasRate || curShowPopTimes > 1 || curLevel <= 3) return false;
        bool isEarly = curLevel == 4, isLate = curLevel == 29 && curShowPopTimes == 0;
        if (!isEarly && !isLate)
        {
            if (playTimes < curLevelSeg) return false;
            curLevelSeg = levelSeg1;
        }
        playTimes = 0;
        curShowPopTimes++;
        return true;
    }

    public void gotoRateUs()
    {
        Outside.instance.OpenShop(GameConfig.AppCode);
        bool isFirst = !hasRate;
        setHasRate();
        LevelChanger.instance.Current?.Toast.ShowRated(isFirst);
    }

    public void setHasRate()
    {
        if (hasRate) return;
        hasRate = true;
        SaveLocalData.SetBool("hasRate", true);
        GetHintsMc.showGetNum(null, rateTipNum, DataType.rate);
        if (!QVManager.instance.isInGame) Store.SetInt("rateNum", rateTipNum);
    }
}
