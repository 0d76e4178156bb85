using System.Numerics;

/// <summary>The table of <see cref="CardDuel"/>. A tap lifts a card. A second tap, or a tap on the lit place, lays it down.
/// The round plate passes the turn.</summary>
sealed class CardDuelGame(RoomPart part) : PuzzleGame(part)
{
    const string Mercy = "CardDuelGameBoutNumber";                  // saved for later games
    const int MostMercy = 50;
    const string LessonIsOver = "Birsk_50_NoviceHuidance";          // in the notebook: a player who starts the level again gets the lesson again
    const int HerSign = 0, MySign = 1, HerBrush = 2, MyBrush = 3;   // places on the table
    const int Back = CardDuel.Kinds;                                // the last picture of a place, a card's back
    const float Broad = 104, Widest = 620, Lifted = 44, Resting = 46;
    const double DealSeconds = .25, NextCard = .12, LaySeconds = .3, TurnSeconds = .15, HopSeconds = .3, Glance = .3, LookSeconds = .6, LongLook = .9;

    ClickButton[] hand;         // the player's cards
    SceneObject[][] faces;      // the pictures that each card can show
    SceneObject[] slots; SceneObject[][] shows;                     // the places on the table
    SceneObject[] wet;                                              // wet paint for each sign
    SceneObject[] hers;                 // her cards from behind
    SceneObject[] pile;                 // the pack
    SceneObject[] myCups, herCups;      // three cups for each player
    SceneObject deck;                   // the place that the cards come from
    SceneObject count;
    SceneObject[][] left;               // the number of cards left
    ClickButton glow, passBtn;                                      // the light at the place for the next card

    CardDuel duel = new(mercy: 0, isLesson: true);
    bool isBusy = true;
    bool isBrushing;    // this is the second half of a round, with brushes
    bool hasLaid;       // the sister has laid a card in this half
    int mine, theirs;
    Choice lifted;

    protected override bool IsMoving => isBusy;
    protected override double SolveSeconds => CardDuel.Lives * LookSeconds;

    protected override void Init()
    {
        lifted = new(Part.Panel, Lift);
        hand.WhenPressed(Press);
        passBtn.clickSnd = glow.clickSnd = "none";
        glow.onDown += PressLifted;
        hand.WhenPulledTo([glow], _ => PressLifted());
        passBtn.onDown += () => Turn(async routine =>
        {
            passBtn.Hop(0);
            await routine.Seconds(HopSeconds);
            await Lay(-1, routine);
        });
        Part.Panel.Pressed += _ => PutBack();
        Clear();
    }

    /// <summary>The sister deals as soon as the player sits down.</summary>
    protected override void Begin() => Clock.instance.When(this, () => RoomManager.instance.IsInSight(Part), () =>
    {
        if (!IsSolved) Start(Deal);     // a table that was won in an earlier visit stays as it is
    });

    public override void ResetAll(bool isInstant) => Start(Deal);

    void Turn(Func<Routine, Task> what)
    {
        if (IsOpen) Start(what);
    }

    void Start(Func<Routine, Task> what) => Routine.Start(this, async routine =>
    {
        isBusy = true;
        using (Hold()) await what(routine);
        isBusy = false;
        if (duel.HerLives == 0 && IsOn) Finish();
        else HasAnswered();
    });

    void Clear()
    {
        foreach (var thing in (SceneObject[])[.. hand, .. hers, .. slots, .. wet, glow, passBtn]) thing.Visible = false;
        ShowPack(CardDuel.InPack);
        foreach (var cup in (SceneObject[])[.. myCups, .. herCups]) cup.Rotation = 0;
    }

    async Task Deal(Routine routine)
    {
        duel = new(Math.Clamp(Preferences.instance.GetInt(Mercy), 0, MostMercy), isLesson: !GameInfo.instance.checkGameInfo(LessonIsOver, false));
        Clear();
        Sound("card.shuffle");
        for (int i = 0; i < CardDuel.OpeningHand; i++)
        {
            Draw();
            await routine.Seconds(NextCard);
        }
        await OpenRound(routine);
    }

    bool Draw()
    {
        if (duel.Draw() == CardDuel.None) return false;
        Sound("card.take");
        hand[duel.Hand.Count - 1].Position = deck.Position;
        Spread();
        return true;
    }

    bool IsOfUse(int card) => CardDuel.IsBrush(card) == isBrushing;

    /// <summary>All cards go to their places. Cards that the player can lay now are higher. Overlapping cards make room for the lifted one.</summary>
    void Spread()
    {
        float step = Math.Min(Broad, Widest / Math.Max(1, duel.Hand.Count - 1)), way = lifted.Piece < 0 ? 0 : Broad - step;
        foreach (var (i, card) in hand.Index())
        {
            card.Visible = i < duel.Hand.Count;
            if (!card.Visible) continue;
            for (int kind = 0; kind < CardDuel.Kinds; kind++) faces[i][kind].Visible = kind == duel.Hand[i];
            float across = (i - (duel.Hand.Count - 1) / 2f) * step + Math.Sign(i - lifted.Piece) * way;
            float down = i == lifted.Piece ? -Lifted : IsOfUse(duel.Hand[i]) ? 0 : Resting;
            card.MoveTo(hand[0].Home + new Vector2(across, down), DealSeconds);
        }
        foreach (var (i, card) in hers.Index()) card.Visible = i < duel.HerCards;
        ShowPack(duel.Left);
    }

    /// <summary>The player loses when the pack runs out.</summary>
    void ShowPack(int cards)
    {
        foreach (var (i, card) in pile.Index()) card.Visible = i < cards / 2;
        left.ShowNumber(cards);
    }

    async Task OpenRound(Routine routine)
    {
        foreach (var place in slots) place.Visible = false;
        isBrushing = false;
        mine = theirs = CardDuel.None;
        await Ask(duel.LaysSign(), routine);
    }

    /// <summary>The sister lays a card or none. Then it is the player's turn, if he has a card that fits.</summary>
    async Task Ask(bool lays, Routine routine)
    {
        hasLaid = lays;
        if (lays)
        {
            Sound("card");
            Put(isBrushing ? HerBrush : HerSign, hers[0].Position);     // the player can already choose
        }
        Spread();
        if (!duel.Hand.Exists(IsOfUse))
        {
            await routine.Seconds(LookSeconds);
            await Lay(-1, routine);
            return;
        }
        wet[MySign].Visible = isBrushing && lays;                   // her brush comes last, so the card there will change
        glow.Position = slots[isBrushing ? MyBrush : MySign].Home;
        glow.Visible = true;
        passBtn.Visible = !duel.IsLesson;                           // in the lesson, passing would only cost a cup
    }

    Tween Put(int place, Vector2 from)
    {
        Face(place, Back);
        slots[place].Position = from;
        slots[place].Visible = true;
        return slots[place].MoveTo(slots[place].Home, LaySeconds);
    }

    void Face(int place, int card)
    {
        for (int kind = 0; kind <= Back; kind++) shows[place][kind].Visible = kind == card;
    }

    /// <summary>A card on the table turns over, or is painted over.</summary>
    async Task Turn(int place, int card, Routine routine)
    {
        await routine.End(slots[place].ScaleTo(new(.05f, 1), TurnSeconds));
        Face(place, card);
        await routine.End(slots[place].ScaleTo(Vector2.One, TurnSeconds));
    }

    void PressLifted()
    {
        if (lifted.Piece >= 0) Press(lifted.Piece);
        else Sound("ui.no");
    }

    void Press(int card)
    {
        if (!IsOpen) return;
        if (!IsOfUse(duel.Hand[card]))
        {
            Sound("ui.no");
            hand[card].Shake();
        }
        else if (card == lifted.Piece) Turn(routine => Lay(card, routine));
        else
        {
            Sound("card.take");
            lifted.Set(card);
            if (isBrushing) slots[HerSign].Hop(0);                  // shows which sign the brush paints
        }
    }

    /// <summary>A press next to the cards puts the lifted one back.</summary>
    void PutBack()
    {
        if (!IsOpen || lifted.Piece < 0) return;
        Sound("card.take");
        lifted.Clear();
    }

    /// <summary>Raises a card, or puts it back (-1). Her sign shows what the raised brush would turn it into.</summary>
    void Lift(int card)
    {
        if (isBrushing) Face(HerSign, card < 0 ? theirs : CardDuel.PaintedBy(duel.Hand[card]));
        wet[HerSign].Visible = isBrushing && card >= 0;
        Spread();
    }

    /// <summary>The player lays a card, or none (-1).</summary>
    async Task Lay(int at, Routine routine)
    {
        glow.Visible = passBtn.Visible = wet[MySign].Visible = false;
        lifted.Clear();
        int card = CardDuel.None;
        if (at >= 0)
        {
            card = duel.Hand[at];
            var from = hand[at].Position;
            duel.Hand.RemoveAt(at);
            for (int i = at; i < duel.Hand.Count; i++) hand[i].Position = hand[i + 1].Position;
            Spread();
            Sound("card");
            await routine.End(Put(isBrushing ? MyBrush : MySign, from));
        }
        await (isBrushing ? Paint(card, routine) : Meet(card, routine));
    }

    /// <summary>Both signs turn over.</summary>
    async Task Meet(int card, Routine routine)
    {
        (mine, theirs) = (card, hasLaid ? duel.HerSign(card) : CardDuel.None);
        Sound("card");
        var herTurn = theirs == CardDuel.None ? Task.CompletedTask : Turn(HerSign, theirs, routine);
        if (mine != CardDuel.None) await Turn(MySign, mine, routine);
        await herTurn;
        if (mine == CardDuel.None || theirs == CardDuel.Firefly) await EndRound(theirs == CardDuel.None ? 0 : -1, routine);
        else if (theirs == CardDuel.None || mine == CardDuel.Firefly) await EndRound(1, routine);
        else
        {
            isBrushing = true;
            await Ask(duel.LaysBrush(mine, theirs), routine);
        }
    }

    /// <summary>Each brush paints the other one's sign, the player's first.</summary>
    async Task Paint(int brush, Routine routine)
    {
        int herBrush = hasLaid ? duel.HerBrush(brush, theirs) : CardDuel.None;
        if (brush != CardDuel.None)
        {
            await Turn(MyBrush, brush, routine);
            Sound("sisters.brush");
            await Turn(HerSign, theirs = CardDuel.PaintedBy(brush), routine);
            if (herBrush != CardDuel.None) await routine.Seconds(Glance);
        }
        if (herBrush != CardDuel.None)
        {
            await Turn(HerBrush, herBrush, routine);
            Sound("sisters.brush");
            await Turn(MySign, mine = CardDuel.PaintedBy(herBrush), routine);
        }
        await EndRound(CardDuel.Compare(mine, theirs), routine);
    }

    /// <param name="won">1 if the player has won, -1 if the sister has.</param>
    async Task EndRound(int won, Routine routine)
    {
        if (won == 0)
        {
            Sound("ui.question");
            slots[MySign].Hop(0);
            slots[HerSign].Hop(0);
            await routine.Seconds(LookSeconds);
        }
        else
        {
            Sound(won > 0 ? "sisters.won" : "sisters.lost");
            slots[won > 0 ? MySign : HerSign].Shake();
            await routine.Seconds(Glance);
            LoseCup(won < 0);
            await routine.Seconds(LookSeconds);
        }
        if (duel.HerLives == 0) return;
        if (duel.MyLives > 0 && Draw()) await OpenRound(routine);
        else
        {
            Sound("ui.lose");
            GiveWay();
            await routine.Seconds(LongLook);
            await Deal(routine);
        }
    }

    /// <summary>After the player has lost or skipped a game, the sister plays a little worse.
    /// The end of a lesson halves this, so that she isn't too easy for players who come back.</summary>
    void GiveWay()
    {
        int mercy = Math.Clamp(Preferences.instance.GetInt(Mercy) + 1, 0, MostMercy);
        Preferences.instance.SetInt(Mercy, duel.IsLesson ? mercy / 2 : mercy);
        GameInfo.instance.addGameInfo(LessonIsOver, null);
    }

    Tween LoseCup(bool isMine)
    {
        duel.Lose(isMine);
        Sound("sisters.cup");
        return (isMine ? myCups[duel.MyLives] : herCups[duel.HerLives]).TurnTo(180, LaySeconds);
    }

    public override bool IsForgetful => true;

    /// <summary>A good sign beats what one of the player's brushes paints.</summary>
    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            while (!IsSolved)
                if (Best() is var best && best < 0) yield return passBtn;
                else yield return hand[best];
        }
    }

    int Best()
    {
        return duel.Hand.Index()
            .Where(card => IsOfUse(card.Item))
            .OrderByDescending(card => card.Index == lifted.Piece)
            .ThenByDescending(card => isBrushing ? CardDuel.Compare(mine, CardDuel.PaintedBy(card.Item)) : WorthOf(card.Item))
            .Select(card => card.Index).FirstOrDefault(-1);

        int WorthOf(int sign) => 2 * duel.Hand.Count(other => other == sign) + (duel.Hand.Exists(card => PaintsLoserTo(sign, card)) ? 3 : 0);

        static bool PaintsLoserTo(int sign, int card) => CardDuel.IsBrush(card) && CardDuel.Compare(sign, CardDuel.PaintedBy(card)) > 0;
    }

    protected override async Task Solve(Routine routine)
    {
        GiveWay();
        while (duel.HerLives > 0) await routine.End(LoseCup(false));
    }

    protected override void DrawSolved()
    {
        Clear();
        count.Visible = false;
        foreach (var cup in herCups) cup.Rotation = 180;
    }

    static void Sound(string name) => PlayNewSound(name);
}
