/// <summary>The card game: both hands, three cups for each player, and how the sister plays.</summary>
/// <remarks>Flame burns boat, boat rides wave, wave puts out flame, and the firefly beats all. A brush repaints the other player's card.
/// The sister's hand is only a number: the cards she lays are drawn from the pack after the player has laid his.</remarks>
/// <param name="mercy">Grows with each game that the player loses. The sister then plays worse, and the player draws the firefly more often.</param>
/// <param name="isLesson">The sister always has the better sign. In the second round, the player's brush can beat it.
/// In the next two rounds she lays a brush herself, which turns the player's sign into the same as hers.</param>
sealed class CardDuel(int mercy, bool isLesson)
{
    public const int None = -1, Firefly = 0, Signs = 3, Kinds = 2 * Signs + 1, Lives = 3, OpeningHand = 4;
    const int DrawnAtOnce = 2;
    const int LastBrush = 2 * Signs;        // her brush when she is in trouble and the player has laid none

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

    /// <summary>1 if the first card wins, -1 if the second does, 0 if they are equal.</summary>
    public static int Compare(int mine, int hers) => mine == hers ? 0 : mine == Firefly || hers == Beaten(mine) ? 1 : -1;

    static int Beaten(int sign) => sign % Signs + 1;
    static int Beating(int sign) => (sign + 1) % Signs + 1;

    /// <summary>The cards that the lesson deals, in their order.</summary>
    readonly int[] taught = [.. QVTool.Random.sort([1, 2, 3, AnySign()]), .. QVTool.Random.sort([4, 5, 6]), AnySign(), AnySign()];

    int Dealt => (all.Length - Left) / DrawnAtOnce;
    int Round => Dealt - OpeningHand + 1;

    static int AnySign() => QVTool.Random.Range(1, Signs + 1);

    public void Lose(bool isMine)
    {
        if (isMine) MyLives--; else HerLives--;
    }

    /// <summary>Both players draw a card.</summary>
    /// <returns>The player's card, or <see cref="None"/> if the pack is empty.</returns>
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

    /// <summary>Decides whether the sister lays a sign, face down.</summary>
    public bool LaysSign()
    {
        if (IsLesson) return Lays(1, 0);     // in the lesson she always does
        if (HerCards < 1 || pack.TrueForAll(IsBrush)) return false;
        int pity = HerLives == Lives && MyLives <= 1 ? 5 * mercy : 0;
        return Lays(20 * HerCards, (Hand.Contains(Firefly) ? pity / 5 : pity) + 5 * HerLives - 5);
    }

    /// <summary>Decides whether the sister lays a brush, face down.</summary>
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

    /// <param name="rests">The weight of keeping her card. A number above <paramref name="lays"/> is taken for the total of both weights.</param>
    bool Lays(int lays, int rests)
    {
        if (QVTool.Random.Weighting([lays, rests]) > 0) return false;
        HerCards--;
        return true;
    }

    /// <summary>The sister's sign, chosen after the player has laid his.</summary>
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

    /// <summary>The firefly replaces a sign that has run out in the pack.</summary>
    int OrFirefly(int sign) => pack.Contains(sign) ? sign : Firefly;

    /// <summary>The sister's brush, which paints over the player's card.</summary>
    /// <param name="brush">The player's brush, or <see cref="None"/>.</param>
    public int HerBrush(int brush, int hers)
    {
        if (IsLesson) return hers + Signs;
        int hersNow = brush == None ? hers : PaintedBy(brush), best = Beaten(hersNow) + Signs;
        if (brush == None && Roll(80 - 3 * mercy)) return Taken(best);
        int inTrouble = brush == None ? LastBrush : best;
        if (HerLives == 1 && Roll(102 - 2 * mercy)) return Taken(inTrouble);
        if (HerLives < Lives && Hand.Contains(Firefly) && Roll(105 - 5 * mercy)) return Taken(inTrouble);
        int[] weights = [Math.Max(80 - 10 * mercy, 10), Math.Min(2 * mercy + 8, 30), Math.Min(mercy + 2, 40), Math.Min(2 * mercy + 10, 40)];
        return Taken(QVTool.Random.Weighting(weights) switch
        {
            0 => best,
            1 => hersNow + Signs,
            2 => Beating(hersNow) + Signs,
            _ => Any(IsBrush),
        }, IsBrush);
    }

    static bool Roll(int percent) => QVTool.Random.Range(0, 100) < percent;

    /// <summary>A card from the pack that fits, or any other card if none does.</summary>
    int Any(Predicate<int> fits)
    {
        var some = pack.FindAll(fits);
        if (some.Count == 0) some = pack;
        return some[QVTool.Random.Range(0, some.Count)];
    }

    /// <summary>Takes a card out of the pack. If there is none like it, takes another card of its kind.</summary>
    int Taken(int card, Predicate<int>? kind = null)
    {
        if (!pack.Contains(card)) card = Any(kind ?? (IsBrush(card) ? IsBrush : other => !IsBrush(other)));
        pack.Remove(card);
        return card;
    }
}
