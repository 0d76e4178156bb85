/// <summary>Leads a new player by the hand from the seat to the tub. Later it says once what a star is, and a board.</summary>
/// <remarks>Its lines stand in content/texts/guide.tsv, by the numbers here.</remarks>
sealed class Guide(Dovra_01 room)
{
    readonly HashSet<int> said = [];

    static GameManager Game => GameManager.instance!;
    static QVData Player => QVData.instance;
    static bool Leads => !Player.isT;

    public void InRoom()
    {
        if (!Leads) return;
        if (said.Count == 0)
        {
            said.Add(1);
            Game.startShowYinDao();
            FreeWays(none: true);
            Game.ShowDialog(1, () => Say(2, Point), no: Decline);
        }
        else if (Inventory.instance.checkCanUseToolById(Dovra_01.Trowel)) Say(6, Point);
    }

    /// <param name="isEmpty">Both parts of the trowel were taken.</param>
    public void AtSeat(bool isEmpty)
    {
        if (!Leads) return;
        if (isEmpty) Say(4, () =>
        {
            Inventory.instance.setOnlyItem(-1);
            Point();
        });
        else if (!Say(3, Point)) Point();
    }

    public void AtBlade()
    {
        if (!Leads) return;
        said.Remove(5); // each time, until both are one
        Say(5, Point);
    }

    public void AtTub()
    {
        if (!Leads) return;
        Game.tipForRoomObj("OpenBtn0");
        Say(8, () => Say(7, () =>
        {
            Game.onHint(); // the last one that is free
            Game.endShowYinDao();
            FreeWays();
        }));
    }

    public void AtStar()
    {
        if (Player.isT1 || !Player.GetLevelStarIsHave()) return;
        Game.tipForRoomObj("star");
        Say(10, Player.SaveisT1);
    }

    public void StarFound() => Say(11, () => { });

    public void AtGame()
    {
        if (!Player.isT2) Say(9, Player.SaveisT2);
    }

    void Decline()
    {
        Game.dialogNew?.hide();
        Game.endShowYinDao();
        Game.endShowYinDao1();
        Game.endShowYinDao2();
        FreeWays();
    }

    /// <returns>False if it was said before.</returns>
    bool Say(int line, Action then)
    {
        if (!said.Add(line)) return false;
        Game.ShowDialog(line, () =>
        {
            Game.dialogNew?.hide();
            then();
        });
        return true;
    }

    /// <summary>The hand shows the next step, and no other way is open.</summary>
    void Point()
    {
        FreeWays(TipsStepManager.instance.CurStep?.roomId);
        Game.onHint();
    }

    void FreeWays(string? to = null, bool none = false)
    {
        foreach (var way in room.gotoButtons) way.CanClick = !none && (to == null || to == $"{room.id}_{way.roomId}");
    }
}
