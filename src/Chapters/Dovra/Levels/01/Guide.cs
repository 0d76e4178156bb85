/// <summary>Guides a new player from the seat to the tub. Later it explains the hidden star and the board game, once each.</summary>
sealed class Guide(Dovra_01 room) : FirstGuide(room)
{
    public void InRoom()
    {
        if (!Leads) Game.dialogNew?.hide(); // a line about a close-up doesn't belong in the room
        else if (!HasBegun) Ask(() => Say(2, Point));
        else if (!Inventory.instance.checkCanUseToolById(Dovra_01.Trowel) || !Say(6, Point)) GoOn();
    }

    /// <summary>The player left while the guide was still talking.</summary>
    void GoOn()
    {
        Game.dialogNew?.hide();
        Point();
    }

    /// <param name="isEmpty">True if the player has taken both parts of the trowel.</param>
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
        Forget(5); // says it each time until the trowel is whole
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
                Game.onHint(); // the last free hint
                End();
            });
        });
    }

    /// <summary>The player dug while the guide was still explaining it.</summary>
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
