/// <summary>The storyteller leads a new player by the hand from his armchair to the key of the book. He explains each thing when it is needed.</summary>
sealed class Guide(Cedrin_1 room) : FirstGuide(room)
{
    const double Patience = 25;                 // with the garland, without a step forward, until he speaks of the lantern; at a lock, until he shows its clue
    const double Glance = 8;                    // the hand stays at the magnifier after his words

    bool knowsBadge;
    (RoomPart Here, int Progress) seen;

    /// <summary>The storyteller stands beside the book and explains.</summary>
    public bool Stands => Leads;

    static Inventory Bar => Inventory.instance;
    static RoomPart Here => RoomManager.instance.CurrentRoomPart!;
    static bool Holds(int thing) => Bar.checkCanUseToolById(thing);
    static (RoomPart, int) Moment => (Here, TipsStepManager.instance.LevelStep.Sum(step => step.TipIndex));

    public void Begin()
    {
        if (Leads && !HasBegun) Ask(Follow);
    }

    /// <summary>Whenever the player has come a step further, or sees another view, he goes on from there.</summary>
    void Follow()
    {
        if (!Leads) return;
        seen = Moment;
        Game.dialogNew?.hide();                 // the player did it while he still spoke of it
        Go();
        Clock.instance.When(room, () => Moment != seen && Game.allCanClick && RoomManager.instance.IsInSight(Here), Follow).IsForPlayer = true;
    }

    void Go()
    {
        string next = TipsStepManager.instance.CurStep?.roomId ?? "";
        if (TipsStepManager.instance.LevelStep.Exists(step => step is { roomId: "1_4_3", HasFinish: true })) Game.DialogEndBtn();      // also who comes back later may use the bar
        FreeWays(next);                         // who knows already may go on while he still speaks
        if (next == "1_5") KeyFound();
        else if (next != "1_4_3") SayAndPoint(LineFor(Here.id, next));
        else if (!Holds(Cedrin_1.Badge)) Explain();
        else if (Here.id == next) SayThen(8, UseBadge);
        else if (Here == room && !knowsBadge) LookAtBadge();
        else
        {
            Bar.onChosen = null;
            Game.DialogEndBtn();                // the key fits elsewhere
            SayAndPoint(null);
        }
    }

    /// <param name="next">Where the next step is done.</param>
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

    /// <summary>At a lock the hand would open the notebook at its answer. It gives the player time to think, and leaves all ways open, back to the clues.</summary>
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

    /// <summary>The hand points at the badge in the bar, then at the magnifier beside its name.</summary>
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
            Clock.instance.When(room, () => knowsBadge || Game.HasWindow, () =>
            {
                Game.dialogNew?.hide();
                if (Game.HasWindow) Game.RemoveTips();
                Clock.instance.When(room, () => !Game.HasWindow, Seen);
            }).IsForPlayer = true;
        };
        Game.tipForShowTool(Cedrin_1.Badge);
        Say(6, () =>
        {
            Point();                            // who knows that already may go on
            Game.tipForShowTool(Cedrin_1.Badge);
        });

        void Seen()
        {
            if (knowsBadge) return;
            knowsBadge = true;
            Bar.onChosen = null;
            Bar.LetGo();
            Game.dialogNew?.hide();
            Point();
        }
    }

    /// <summary>The hand points at the badge once more. When it is chosen, the hand points at its place.</summary>
    void UseBadge()
    {
        Bar.setOnlyItem(Cedrin_1.Badge);
        Bar.onChosen = () =>
        {
            Game.onHint();
            Say(17, Game.onHint);
        };
        Game.tipForShowTool(Cedrin_1.Badge);
        Forget(15);                             // both again, if the player left the wall meanwhile
        Forget(17);
        Say(15, Game.onHint);
    }

    /// <summary>The garland: he explains the button with the rule. Whoever gets no further for a while hears that the lantern can solve it.</summary>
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

    /// <summary>His words would cover the lower windows: they go when the player reads the rule, or hangs the garland on.</summary>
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
