/// <summary>The tin panda guides a new player from the pram to the trunk, then sits down on the gate. Later he explains once how to play the piano.</summary>
sealed class Guide(Ambrel_9 room) : FirstGuide(room)
{
    const double Patience = 15;

    bool isPhotoRead;

    /// <summary>True while the panda guides the player.</summary>
    public bool Speaks => Leads;

    public void InRoom()
    {
        if (!Leads) return;
        if (!HasBegun) Ask(() => Say(2, () => Say(3, Point)));
        else if (!isPhotoRead && Inventory.instance.checkCanUseToolById(Ambrel_9.Crank)) ReadPhoto();
        else Point();
    }

    /// <summary>The hand points at the photo in the item bar, the only item that can be chosen.
    /// Once the player has looked at it, the hand points at the trunk.</summary>
    void ReadPhoto()
    {
        Inventory.instance.setOnlyItem(Ambrel_9.Portrait);
        Inventory.instance.onChosen = () =>
        {
            Inventory.instance.onChosen = null;
            isPhotoRead = true;
            Hush();
            Clock.instance.When(room, () => !Game.HasWindow, Point);
        };
        Game.tipForShowTool(Ambrel_9.Portrait);
        if (!Say(7, Show)) Show();

        void Show()
        {
            Point(); // a player who knows the photo already may go on
            Game.tipForShowTool(Ambrel_9.Portrait);
        }
    }

    /// <summary>Hides the panda's text if the player has already done what it asks for.</summary>
    static void Hush() => Game.dialogNew?.hide();

    void GoOn()
    {
        Hush();
        Point();
    }

    /// <param name="isEmpty">True once the photo has been taken.</param>
    public void AtPram(bool isEmpty)
    {
        if (Leads && !Say(isEmpty ? 5 : 4, Point)) GoOn();
    }

    public void AtLadybird()
    {
        if (Leads && !Say(6, Point)) GoOn();
    }

    public void AtTrunk()
    {
        if (!Leads) return;
        Inventory.instance.setOnlyItem(Ambrel_9.Crank);
        // The hand has chosen the crank, which the player is to learn here.
        if (Say(8, Point)) Clock.instance.When(room, () => Game.PointsAt != null, Inventory.instance.PutAway);
        else GoOn();
    }

    public void AtBlocks()
    {
        if (Leads) Say(9, Game.DialogEndBtn);
    }

    public void TrunkOpened()
    {
        if (!Leads) return;
        Hush();
        End();
    }

    /// <summary>On the first visit the panda explains the rule button.
    /// On later visits, if the tune isn't found after a while, he mentions that the lantern can play it.</summary>
    public void AtTeeth(RoomPart mouth, Keys teeth)
    {
        if (Player.isT1) return;
        bool isNew = Say(11, () =>
        {
            Game.tipForRoomObj("tipBtn");
            Say(12, () => { });
        });
        if (!isNew) Remind(mouth, teeth);
    }

    void Remind(RoomPart mouth, Keys teeth) => Clock.instance.After(mouth, Patience, () =>
    {
        if (Player.isT1 || RoomManager.instance.CurrentRoomPart != mouth) return;
        if (teeth.IsBegun) Remind(mouth, teeth); // the player is in the middle of the tune
        else
        {
            Game.tipForHint();
            Say(14, () => { });
        }
    });

    public void TunePlayed()
    {
        if (Player.isT1) return;
        Game.endShowYinDao1();
        Say(15, () => { });
    }

    protected override void End()
    {
        base.End();
        room.SitDown();
    }

    protected override void Decline()
    {
        base.Decline();
        room.SitDown();
    }
}
