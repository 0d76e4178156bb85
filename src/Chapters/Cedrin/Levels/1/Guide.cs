/// <summary>The storyteller guides a new player from his armchair to the key of the book. He explains each thing when the player needs it.</summary>
sealed class Guide(Cedrin_1 room) : FirstGuide(room)
{
    // After so many seconds without progress, the storyteller mentions the lantern (at the garland) or the hand shows the clue (at a lock).
    const double Patience = 25;
    const double Glance = 8;                    // seconds that the hand stays at the magnifier after he has spoken

    bool knowsBadge;
    (RoomPart Here, int Progress) seen;

    /// <summary>True while the storyteller stands beside the book and explains.</summary>
    public bool Stands => Leads;

    static Inventory Bar => Inventory.instance;
    static RoomPart Here => RoomManager.instance.CurrentRoomPart!;
    static bool Holds(int thing) => Bar.checkCanUseToolById(thing);
    static (RoomPart, int) Moment => (Here, TipsStepManager.instance.LevelStep.Sum(step => step.TipIndex));

    public void Begin()
    {
        if (Leads && !HasBegun) Ask(Follow);
    }

    /// <summary>Gives the next explanation each time the player finishes something or goes to another view.</summary>
    void Follow()
    {
        if (!Leads) return;
        seen = Moment;
        Game.dialogNew?.hide();                 // the player was faster than his explanation
        Go();
        Clock.instance.When(room, () => Moment != seen && Game.allCanClick && RoomManager.instance.IsInSight(Here), Follow).IsForPlayer = true;
    }

    void Go()
    {
        string next = TipsStepManager.instance.CurStep?.roomId ?? "";
        // Unlock the bar, also for a player who returns to the level later.
        if (TipsStepManager.instance.LevelStep.Exists(step => step is { roomId: "1_4_3", HasFinish: true })) Game.DialogEndBtn();
        FreeWays(TipsStepManager.instance.CurStep?.View);   // the player needn't wait until he has finished speaking
        if (next == "1_5") KeyFound();
        else if (next != "1_4_3") SayAndPoint(LineFor(Here.id, next));
        else if (!Holds(Cedrin_1.Badge)) Explain();
        else if (Here.id == next) SayThen(8, UseBadge);
        else if (Here == room && !knowsBadge) LookAtBadge();
        else
        {
            Bar.onChosen = null;
            Game.DialogEndBtn();                // unlocks the bar: the next item belongs in another view
            SayAndPoint(null);
        }
    }

    /// <param name="next">The view of the next step.</param>
    static int? LineFor(string here, string next) => (here, next) switch
    {
        ("1", "1_0") => 2,
        ("1_0", "1_0") => 3,                    // half a badge
        ("1_0", _) => 4,
        ("1_1", "1_1") when !Holds(Cedrin_1.Potion) => 5,
        ("1_4_1", _) => 10,                     // the picture in the gate
        ("1_2", _) => 11,                       // the train
        ("1_3_0", "1_3_0") => 12,               // the wheels
        (_, "tool_0") => 18,                    // water and a flower
        (_, "1_1") when Holds(Cedrin_1.Potion) => 13,
        ("1_1", "1_4_2") => 19,                 // signs on the page
        _ => null,
    };

    void SayAndPoint(int? line)
    {
        if (line is { } number) SayThen(number, PointOrWait);
        else PointOrWait();
    }

    /// <summary>At a lock, the hand would open the notebook at the answer.
    /// So it waits to give the player time to think, and leaves all ways open so that the player can go back to the clues.</summary>
    void PointOrWait()
    {
        if (!IsLock(Here.id)) Point();
        else
        {
            Game.RemoveTips();
            var view = Here;
            Clock.instance.After(view, Patience, () =>
            {
                if (Here == view && !Game.HasWindow && TipsStepManager.instance.CurStep?.roomId == view.id) Point();
            }).IsForPlayer = true;
        }
        if (IsLock(TipsStepManager.instance.CurStep?.roomId)) FreeWays();
    }

    static bool IsLock(string? view) => view is "1_3_0" or "1_4_2";

    void SayThen(int line, Action then)
    {
        if (!Say(line, then)) then();
    }

    /// <summary>The hand points at the badge in the bar, then at the magnifier beside the badge's name.</summary>
    void LookAtBadge()
    {
        Bar.setOnlyItem(Cedrin_1.Badge);
        Bar.onChosen = () =>
        {
            Bar.onChosen = null;
            Forget(7);
            Say(7, () => Clock.instance.After(room, Glance, () =>
            {
                if (Here == room && !Game.HasWindow) Seen();
            }).IsForPlayer = true);
            Game.tipForClick(Bar.KeepName());
            Clock.instance.When(room, () => knowsBadge || Game.HasWindow || Here != room, () =>
            {
                if (Here != room) return;       // the player went on without the magnifier
                Game.dialogNew?.hide();
                if (Game.HasWindow) Game.RemoveTips();
                Clock.instance.When(room, () => !Game.HasWindow, Seen);
            }).IsForPlayer = true;
        };
        Game.tipForShowTool(Cedrin_1.Badge);
        Say(6, () =>
        {
            Point();                            // a player who knows about the magnifier can go on at once
            Game.tipForShowTool(Cedrin_1.Badge);
        });

        void Seen()
        {
            if (knowsBadge) return;
            knowsBadge = true;
            Bar.onChosen = null;
            Bar.PutAway();
            Game.dialogNew?.hide();
            Point();
        }
    }

    /// <summary>The hand points at the badge again. When the player chooses the badge, the hand points at its place.</summary>
    void UseBadge()
    {
        Bar.setOnlyItem(Cedrin_1.Badge);
        Bar.onChosen = () =>
        {
            Game.onHint();
            Say(17, Game.onHint);
        };
        Game.tipForShowTool(Cedrin_1.Badge);
        Forget(15);                             // repeats both lines if the player left the wall in between
        Forget(17);
        Say(15, Game.onHint);
    }

    /// <summary>The storyteller explains the garland's rule button.
    /// If the player makes no progress for a while, he says that the lantern can solve the game.</summary>
    void Explain()
    {
        Bar.onChosen = null;
        Game.DialogEndBtn();                    // the player knows the bar now
        if (Here.id != "1_4_3")
        {
            Point();
            return;
        }
        Game.tipForRoomObj("tipBtn");
        var wall = (Cedrin_1_4_3)Here;
        SayUntilPlayed(9, wall);
        Watch(wall);
    }

    /// <summary>Hides the storyteller's words when the player reads the rule or joins more of the garland.
    /// Otherwise they would cover the lower windows.</summary>
    bool SayUntilPlayed(int line, Cedrin_1_4_3 wall)
    {
        if (!Say(line, () => { })) return false;
        int joined = wall.Joined;
        Clock.instance.When(wall, () => Game.HasWindow || wall.Joined != joined, () => Game.dialogNew?.hide()).IsForPlayer = true;
        return true;
    }

    void Watch(Cedrin_1_4_3 wall)
    {
        int joined = wall.Joined;
        Clock.instance.After(wall, Patience, () =>
        {
            if (Here != wall || TipsStepManager.instance.CurStep?.roomId != wall.id) return;
            if (wall.Joined > joined || Game.HasWindow) Watch(wall);
            else if (SayUntilPlayed(16, wall)) Game.tipForHint();
        }).IsForPlayer = true;
    }

    void KeyFound()
    {
        Game.tipForHint();
        SayThen(14, End);
    }

    protected override void End()
    {
        base.End();
        Game.RemoveTips();
        room.SitDown();
    }

    protected override void Decline()
    {
        base.Decline();
        room.SitDown();
    }
}
