/// <summary>Both hands of the card game, three cups each, and how the sister plays.</summary>
/// <remarks>Flame burns boat, boat rides wave, wave puts out flame; the firefly beats all. A brush repaints the other one's card. Her hand is only a number: what she has laid down is drawn from the pack when the player has laid his.</remarks>
/// <param name="mercy">Grows with each game that the player loses: she plays worse, and he draws the firefly more often.</param>
/// <param name="isLesson">The sister always has the better sign. In the second round the player's brush can make it good; in the next two she has one herself, which gives him the sign that she has laid.</param>
sealed class CardDuel(int mercy, bool isLesson)
{
    public const int None = -1, Firefly = 0, Signs = 3, Kinds = 2 * Signs + 1, Lives = 3, OpeningHand = 4;
    const int DrawnAtOnce = 2;
    const int LastBrush = 2 * Signs;        // what she takes at a pinch, if there is no brush of the player's to answer

    static readonly int[] all = [Firefly, 1, 1, 1, 1, 2, 2, 2, 2, 3, 3, 3, 3, 4, 4, 4, 5, 5, 5, 6, 6, 6];
    public static readonly int InPack = all.Length;

    readonly List<int> pack = [.. all];

    public List<int> Hand { get; } = [];
    public int HerCards { get; private set; }
    public int Left { get; private set; } = all.Length;
    public int MyLives { get; private set; } = Lives;
    public int HerLives { get; private set; } = Lives;

    public bool IsLesson { get; } = isLesson;

    public static bool IsBrush(int card) => card > Signs;

    /// <summary>The sign that a brush paints.</summary>
    public static int PaintedBy(int brush) => brush - Signs;

    /// <summary>1 if the first card wins, -1 if the second does, 0 if they are alike.</summary>
    public static int Compare(int mine, int hers) => mine == hers ? 0 : mine == Firefly || hers == Beaten(mine) ? 1 : -1;

    static int Beaten(int sign) => sign % Signs + 1;
    static int Beating(int sign) => (sign + 1) % Signs + 1;

    /// <summary>What the lesson deals, one card after the other.</summary>
    readonly int[] taught = [.. QVTool.Random.sort([1, 2, 3, AnySign()]), .. QVTool.Random.sort([4, 5, 6]), AnySign(), AnySign()];

    int Dealt => (all.Length - Left) / DrawnAtOnce;
    int Round => Dealt - OpeningHand + 1;

    static int AnySign() => QVTool.Random.Range(1, Signs + 1);

    public void Lose(bool isMine)
    {
        if (isMine) MyLives--; else HerLives--;
    }

    /// <summary>Each of them draws a card.</summary>
    /// <returns>The player's, or none if the pack is empty.</returns>
    public int Draw()
    {
        if (Left < DrawnAtOnce) return None;
        int card = Taken(IsLesson && Dealt < taught.Length ? taught[Dealt] : Chance(), _ => true);
        Hand.Add(card);
        Left -= DrawnAtOnce;
        HerCards++;
        return card;
    }

    int Chance()
    {
        int brushes = Hand.Count(IsBrush), luck = MyLives == 1 ? 3 * mercy * mercy : mercy;
        for (int lives = HerLives; lives < Lives; lives++) luck /= 3;
        return QVTool.Random.Weighting([120 - 30 * (Hand.Count - brushes), 75 - 25 * brushes, Hand.Contains(Firefly) ? 0 : luck]) switch
        {
            0 => Any(card => card is > Firefly and <= Signs),
            1 => Any(IsBrush),
            _ => Firefly,
        };
    }

    /// <summary>The sister lays a sign face down.</summary>
    public bool LaysSign()
    {
        if (IsLesson) return Lays(1, 0);     // always
        if (HerCards < 1 || pack.TrueForAll(IsBrush)) return false;
        int pity = HerLives == Lives && MyLives <= 1 ? 5 * mercy : 0;
        return Lays(20 * HerCards, (Hand.Contains(Firefly) ? pity / 5 : pity) + 5 * HerLives - 5);
    }

    /// <summary>The sister lays a brush face down.</summary>
    public bool LaysBrush(int mine, int hers)
    {
        if (IsLesson) return Round is 3 or 4 && Lays(1, 0);
        if (HerCards < 1 || !pack.Exists(IsBrush)) return false;
        int rests = 5 * HerLives + 5 * mercy - 5;
        if (HerLives == Lives) rests += 50 + (MyLives <= 1 ? 5 * mercy : 0);
        if (Compare(mine, hers) < 0)
        {
            if (HerLives >= HerCards) rests += 100 * (HerLives - HerCards) + 50;
            if (Hand.Count(IsBrush) <= HerLives - MyLives - 1) rests += Math.Max(0, 500 - 100 * mercy);
        }
        if (Hand.Contains(Firefly)) rests = mercy;
        int lays = 50 * HerCards + (MyLives >= HerLives ? 50 * (MyLives - HerLives) + 50 : 0);
        return Lays(lays, lays + rests);
    }

    /// <param name="rests">The weight of keeping her card; or, if higher, of both together.</param>
    bool Lays(int lays, int rests)
    {
        if (QVTool.Random.Weighting([lays, rests]) > 0) return false;
        HerCards--;
        return true;
    }

    /// <summary>What her sign is, now that the player's lies there.</summary>
    public int HerSign(int mine)
    {
        if (IsLesson) return MyLives == 1 && Round > 4 ? Firefly : Beating(mine);
        if (mine == None) return Taken(Any(card => !IsBrush(card)));
        int best = mine == Firefly ? None : OrFirefly(Beating(mine));
        if (HerLives == 1 && Roll(100 - mercy)) return Taken(pack.Contains(Firefly) ? Firefly : best);
        if (HerLives < Lives && Hand.Contains(Firefly) && Roll(100 - 5 * mercy)) return Taken(best);
        return Taken(QVTool.Random.Weighting([80 - 4 * mercy, mercy + 10, 2 * mercy, mercy + 10]) switch
        {
            0 => best,
            1 => mine,
            2 when mine != Firefly => OrFirefly(Beaten(mine)),
            _ => None,
        });
    }

    /// <summary>The firefly stands in for a sign that the pack has no more.</summary>
    int OrFirefly(int sign) => pack.Contains(sign) ? sign : Firefly;

    /// <summary>What her brush is: it paints the player's card over.</summary>
    /// <param name="brush">His own, or none.</param>
    public int HerBrush(int brush, int hers)
    {
        if (IsLesson) return hers + Signs;
        int hersNow = brush == None ? hers : PaintedBy(brush), best = Beaten(hersNow) + Signs;
        if (brush == None && Roll(80 - 3 * mercy)) return Taken(best);
        if (HerLives == 1 && Roll(102 - 2 * mercy) || HerLives < Lives && Hand.Contains(Firefly) && Roll(105 - 5 * mercy)) return Taken(brush == None ? LastBrush : best);
        return Taken(QVTool.Random.Weighting([Math.Max(80 - 10 * mercy, 10), Math.Min(2 * mercy + 8, 30), Math.Min(mercy + 2, 40), Math.Min(2 * mercy + 10, 40)]) switch
        {
            0 => best,
            1 => hersNow + Signs,
            2 => Beating(hersNow) + Signs,
            _ => Any(IsBrush),
        }, IsBrush);
    }

    static bool Roll(int percent) => QVTool.Random.Range(0, 100) < percent;

    /// <summary>Some card of the pack, if need be of another kind.</summary>
    int Any(Predicate<int> fits)
    {
        var some = pack.FindAll(fits);
        if (some.Count == 0) some = pack;
        return some[QVTool.Random.Range(0, some.Count)];
    }

    /// <summary>Takes a card out of the pack; if there is none like it, another one of its kind.</summary>
    int Taken(int card, Predicate<int>? kind = null)
    {
        if (!pack.Contains(card)) card = Any(kind ?? (IsBrush(card) ? IsBrush : other => !IsBrush(other)));
        pack.Remove(card);
        return card;
    }
}
