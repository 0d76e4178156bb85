/// <summary>The storyteller leads a new player by the hand from his armchair to the castle. Then he sits down, points at train and chest, and says once what a clue is and a game.</summary>
sealed class Guide(Cedrin_1 room) : FirstGuide(room)
{
    bool isAsked;

    /// <summary>He stands beside the book and explains.</summary>
    public bool Stands => Leads;

    public void InRoom()
    {
        if (!Leads)
        {
            if (isAsked && TipsStepManager.instance.CurStep?.roomId.Split('_') is ["1", "2" or "3", ..] next) Game.tipForRoomObj($"Goto{next[1]}");
            return;
        }
        if (HasBegun) Point();
        else Ask(() =>
        {
            isAsked = true;
            Say(2, Point);
        });
    }

    /// <param name="isEmpty">His half of the badge was taken.</param>
    public void AtChair(bool isEmpty)
    {
        if (Leads && !Say(isEmpty ? 4 : 3, Point)) Point();
    }

    public void AtDesk()
    {
        if (Leads && !Say(5, Point)) Point();
    }

    public void AtCastle()
    {
        if (Leads) Point();
    }

    public void AtWall()
    {
        if (Leads && !Say(8, Choose)) Choose();
    }

    /// <summary>The hand points at the badge, whose slot is free. Once it is chosen, the hand points at its place.</summary>
    void Choose()
    {
        Inventory.instance.setOnlyItem(Cedrin_1.Badge);
        Inventory.instance.onChosen = () =>
        {
            Game.onHint();
            Say(17, Finish);
        };
        Game.tipForShowTool(Cedrin_1.Badge);
        Forget(15); // both again, if the player left the wall meanwhile
        Forget(17);
        Say(15, Finish);
    }

    void Finish()
    {
        Game.onHint(); // the last one that is free
        End();
    }

    public void AtGame()
    {
        if (Leads) End(); // the badge was set while he still spoke of it
        if (Player.isT2) return;
        Game.tipForRoomObj("tipBtn");
        Say(9, Player.SaveisT2);
    }

    /// <param name="isWhole">Both clues to the chest are known.</param>
    public void AtClue(bool isWhole) => Remark(isWhole ? 11 : 10);
    public void AtWheels(bool isWhole)
    {
        if (isWhole) Remark(12);
    }

    public void KeyFound() => Remark(14);

    void Remark(int line)
    {
        if (isAsked) Say(line, () => { });
    }

    protected override void End()
    {
        Inventory.instance.onChosen = null;
        base.End();
        room.SitDown();
    }

    protected override void Decline()
    {
        base.Decline();
        room.SitDown();
    }
}
