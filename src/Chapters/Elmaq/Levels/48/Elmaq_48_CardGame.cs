using System.Numerics;

/// <summary>Ten cards, face down. The player takes one or two of them and rings the bell, then a glove on a wire does the same.
/// Whoever gets the last one wins.</summary>
sealed class Elmaq_48_CardGame(RoomPart part) : PuzzleGame(part)
{
    const int getCardNumberMax = 2;     // in one turn
    const double RestSeconds = .4, DealSeconds = .12, TakeSeconds = .5;
    const float HeapStep = 34, HeapSize = .6f;
    const float GiveUpHeight = 420;     // the glove is pulled up when it has lost
    const double GiveUpSeconds = .7;
    static readonly Vector2 fingers = new(0, 120);     // from the wire's end

    ClickButton[] btns;         // the cards
    ClickButton btn_Hand;       // the bell
    SceneObject handTrans, deck, passGameTarget, aiHeap, anim_Last;     // handTrans is the glove; anim_Last makes the bell shine when the player may ring it
    SceneObject playerAnim, aiAnim;     // a light round the head of the one whose turn it is

    readonly List<int> cardData = [];   // the cards on the table
    int playerGetCardNumber;            // cards taken in this turn
    int mine, theirs;                   // cards on the two heaps
    bool isBusy = true;

    protected override bool IsMoving => isBusy;
    protected override double SolveSeconds => btns.Length * DealSeconds + TakeSeconds;

    protected override void Init()
    {
        HasWinSound = false;        // the drawer makes its own sound when it opens
        btns.WhenPressed(card => Turn(routine => Take(card, routine)));
        btn_Hand.clickSnd = "none";
        btn_Hand.onDown += () => Turn(Ring);
        Gather();
    }

    protected override void Begin() => Start(Deal);

    public override void ResetAll(bool isInstant) => Start(Deal);

    /// <summary>Leaving a multiple of three cards after each turn wins the last one.</summary>
    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            while (!IsSolved) yield return playerGetCardNumber > 0 && cardData.Count % (getCardNumberMax + 1) == 0 ? btn_Hand : btns[cardData[0]];
        }
    }

    /// <summary>Lets the player do something, if it is the player's turn.</summary>
    void Turn(Func<Routine, Task> what)
    {
        if (IsOpen) Start(what);
    }

    void Start(Func<Routine, Task> what) => Routine.Start(this, async routine =>
    {
        isBusy = true;
        using (Hold()) await what(routine);
        isBusy = false;
        if (cardData.Count == 0 && IsOn)
        {
            Finish();
            handTrans.MoveTo(handTrans.Home - new Vector2(0, GiveUpHeight), GiveUpSeconds);
        }
        else if (playerGetCardNumber > 0) anim_Last.Visible = true;
        else HasAnswered();
    });

    /// <summary>Puts all cards on one heap.</summary>
    void Gather()
    {
        cardData.Clear();
        cardData.AddRange(Enumerable.Range(0, btns.Length));
        playerGetCardNumber = mine = theirs = 0;
        playerAnim.Visible = aiAnim.Visible = false;
        foreach (var card in btns) (card.Position, card.Scale) = (deck.Position, Vector2.One);
        anim_Last.Visible = false;
    }

    async Task Deal(Routine routine)
    {
        Gather();
        await routine.Seconds(RestSeconds);
        Sound("pvr_18_48_fapai");
        foreach (var card in btns)
        {
            card.MoveTo(card.Home, RestSeconds);
            await routine.Seconds(DealSeconds);
        }
        await routine.Seconds(RestSeconds);
        if (QVTool.Random.Range(0, 2) == 1) await Answer(getCardNumberMax, routine);
        else playerAnim.Visible = true;
    }

    async Task Take(int card, Routine routine)
    {
        if (!cardData.Remove(card)) return;     // the card is already on a heap
        playerGetCardNumber++;
        Sound("pvr_18_48_napai");
        await Lay(card, passGameTarget, mine++, routine);
        if (cardData.Count > 0 && playerGetCardNumber == getCardNumberMax) await Answer(1, routine);
    }

    async Task Ring(Routine routine)
    {
        if (playerGetCardNumber == 0)
        {
            Sound("pvr_18_48_Last_anniu_wu");
            btn_Hand.Shake();
            return;
        }
        Sound("pvr_18_48_Last_anniu");
        await Answer(getCardNumberMax + 1 - playerGetCardNumber, routine);
    }

    /// <summary>The glove takes its cards. If it gets the last one, the cards are dealt again.</summary>
    async Task Answer(int count, Routine routine)
    {
        anim_Last.Visible = playerAnim.Visible = false;
        aiAnim.Visible = true;
        await routine.Seconds(RestSeconds);
        for (; count > 0 && cardData.Count > 0; count--)
        {
            int card = cardData[QVTool.Random.Range(0, cardData.Count)];
            cardData.Remove(card);
            await routine.End(handTrans.MoveTo(btns[card].Home - fingers, TakeSeconds / 2));
            Sound("pvr_18_48_napai");
            handTrans.MoveTo(aiHeap.Position - fingers, TakeSeconds);
            await Lay(card, aiHeap, theirs++, routine);
        }
        handTrans.MoveTo(handTrans.Home, TakeSeconds);
        playerGetCardNumber = 0;
        if (cardData.Count > 0)
        {
            (aiAnim.Visible, playerAnim.Visible) = (false, true);
            return;
        }
        handTrans.Shake();
        await routine.Seconds(RestSeconds * 2);
        await Deal(routine);
    }

    async Task Lay(int card, SceneObject heap, int height, Routine routine)
    {
        btns[card].Order = height;
        btns[card].ScaleTo(new(HeapSize), TakeSeconds);
        await routine.End(btns[card].MoveTo(heap.Position + new Vector2(height * HeapStep, 0), TakeSeconds));
    }

    protected override async Task Solve(Routine routine)
    {
        Sound("pvr_18_48_fapai");
        foreach (int card in cardData.ToArray())
        {
            btns[card].MoveTo(passGameTarget.Position + new Vector2(mine++ * HeapStep, 0), RestSeconds);
            await routine.Seconds(DealSeconds);
        }
        await routine.Seconds(RestSeconds);
    }

    protected override void DrawSolved()
    {
        cardData.Clear();
        anim_Last.Visible = false;
    }

    static void Sound(string name) => PlayNewSound(name);
}
