/// <summary>The tin panda leads a new player by the hand from the pram to the trunk. Then he sits down on the gate, and later explains once how a game is played.</summary>
sealed class Guide(Ambrel_9 room) : FirstGuide(room)
{
    const double Patience = 15;

    bool isPhotoRead;

    /// <summary>The panda stands before the player and explains.</summary>
    public bool Speaks => Leads;

    public void InRoom()
    {
        if (!Leads) return;
        if (!HasBegun) Ask(() => Say(2, () => Say(3, Point)));
        else if (!isPhotoRead && Inventory.instance.checkCanUseToolById(Ambrel_9.Crank)) ReadPhoto();
        else Point();
    }

    /// <summary>The hand points at the photo in the bar, the only thing that can be chosen. Once it was looked at, it points at the trunk.</summary>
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
            Point(); // who knows already what it shows may go on
            Game.tipForShowTool(Ambrel_9.Portrait);
        }
    }

    /// <summary>The player did it while he still spoke of it.</summary>
    static void Hush() => Game.dialogNew?.hide();

    void GoOn()
    {
        Hush();
        Point();
    }

    /// <param name="isEmpty">The photo was taken.</param>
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
        if (!Say(8, Point)) GoOn();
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

    /// <summary>The first time he explains the button with the rule. Whoever comes back and still seeks the tune hears that the lantern can play it.</summary>
    public void AtTeeth(RoomPart teeth)
    {
        if (Player.isT1) return;
        bool isNew = Say(11, () =>
        {
            Game.tipForRoomObj("tipBtn");
            Say(12, () => { });
        });
        if (!isNew) Clock.instance.After(teeth, Patience, () =>
        {
            if (Player.isT1 || RoomManager.instance.CurrentRoomPart != teeth) return;
            Game.tipForHint();
            Say(14, () => { });
        });
    }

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
