namespace Latchlight;

// The presses that open a lock of keys, for hints and checks, and the options that add presses of other buttons to them.
public partial class Keys
{
    Func<bool> isAwake = () => true;

    /// <summary>The keys respond only while the player has this item in hand. The item isn't used up.</summary>
    /// <param name="item">The item's id.</param>
    public Keys With(int item)
    {
        var before = isAwake;
        isAwake = () => before() && Inventory.instance.selectItemId == item;
        return this.Reached(way => way.Select(gesture => gesture with { With = item }));
    }

    /// <summary>Shows only some of the keys at a time. Several locks may share the pages, with one page for each lock.</summary>
    /// <param name="turn">Shows the next page. Without a back button, the first page follows the last one.</param>
    /// <param name="back">Shows the previous page. With this button, there is a first and a last page.</param>
    public Keys Pages(SceneObject[] pages, ClickButton turn, ClickButton? back = null)
    {
        int open = 0;
        foreach (var page in pages) page.IsPage = true;
        turn.onDown += () => TurnBy(1);
        back?.onDown += () => TurnBy(-1);
        TurnBy(0);
        return this.Reached(Leaf);

        void TurnBy(int count)
        {
            pages.Only(open = (open + count) % pages.Length);
            if (back != null) (back.Visible, turn.Visible) = (open > 0, open < pages.Length - 1);
        }

        IEnumerable<Gesture> Leaf(IEnumerable<Gesture> way)
        {
            int seen = open;
            foreach (var gesture in way)
            {
                for (int wanted = PageOf(gesture.Button); wanted >= 0 && seen != wanted;)
                {
                    bool isBack = back != null && wanted < seen;
                    seen = isBack ? seen - 1 : (seen + 1) % pages.Length;
                    yield return isBack ? back! : turn;
                }
                yield return gesture;
            }
        }

        int PageOf(SceneObject? key)
        {
            while (key != null && !pages.Contains(key)) key = key.Parent;
            return Array.IndexOf(pages, key);
        }
    }

    /// <summary>Goes on with what the player has entered. If that is wrong already, it must disappear first:
    /// its keys are taken back, or the display is filled, so that the lock clears it.</summary>
    protected override IEnumerable<Gesture> GesturesFor(int[] answer)
    {
        int[] pressed = isTried && !mayDrop ? [] : Now[..Entered]; // the next key clears a code that waits for its clue
        int[] rest = countsOnce ? [.. answer.Except(pressed)] : answer[pressed.Length..];
        bool isRightSoFar = countsOnce ? Fits([.. pressed, .. rest], answer) : answer.AsSpan().StartsWith(pressed);
        IEnumerable<Gesture> judge = judgeButton() is { } button ? [button] : [];
        return isRightSoFar ? [.. Press(rest), .. judge]
            : mayDrop ? [.. Press(pressed), .. Press(answer), .. judge]
            : [.. Press(rest.Take(Answer.Length - Entered)), .. judge, .. Press(answer), .. judge];

        IEnumerable<Gesture> Press(IEnumerable<int> some) => some.Select(key => (Gesture)keys[key]);
    }
}
