/// <summary>Leads a new player by the hand from the seat to the tub. Later it says once what a star is, and a board.</summary>
sealed class Guide(Dovra_01 room) : FirstGuide(room)
{
    public void InRoom()
    {
        if (!Leads) Game.dialogNew?.hide(); // what he said of a place stays there
        else if (!HasBegun) Ask(() => Say(2, Point));
        else if (!Inventory.instance.checkCanUseToolById(Dovra_01.Trowel) || !Say(6, Point)) GoOn();
    }

    /// <summary>The player left while he still spoke.</summary>
    void GoOn()
    {
        Game.dialogNew?.hide();
        Point();
    }

    /// <param name="isEmpty">Both parts of the trowel were taken.</param>
    public void AtSeat(bool isEmpty)
    {
        if (!Leads) return;
        if (isEmpty)
        {
            Inventory.instance.setOnlyItem(-1);
            Game.tipForShowTool(Dovra_01.Blade);
            Say(4, Point);
        }
        else if (!Say(3, Point)) Point();
    }

    public void AtBlade()
    {
        if (!Leads) return;
        Game.tipForRoomObj("OpenBtn0");
        Forget(5); // each time, until both are one
        Say(5, Point);
    }

    public void AtTub()
    {
        if (!Leads) return;
        Game.tipForRoomObj("OpenBtn0");
        Say(8, () =>
        {
            Game.tipForRoomObj("OpenBtn0");
            Say(7, () =>
            {
                Game.onHint(); // the last one that is free
                End();
            });
        });
    }

    /// <summary>The player dug while he still spoke of it.</summary>
    public void Dug()
    {
        if (!Leads) return;
        Game.dialogNew?.hide();
        End();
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
}
