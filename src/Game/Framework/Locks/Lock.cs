using Engine;

namespace Latchlight;

/// <summary>Something that opens when its numbers are right and the clue that tells them was seen.</summary>
/// <remarks>Nothing of it is saved: it starts anew with the level, until the step of its view shows it open.</remarks>
public abstract class Lock : ISolvable
{
    readonly RoomPart part;
    readonly string? clue;
    readonly double winAfter;

    protected Lock(RoomPart part, int[] start, int[] answer, string? clue, double winAfter)
    {
        (this.part, this.clue, this.winAfter) = (part, clue, winAfter);
        (Now, Answer) = ([.. start], answer);
        part.Add(this);
    }

    /// <summary>What happens when it opens.</summary>
    public Effect[] Row { get; internal set; } = [];

    public int[] Answer { get; }

    /// <summary>How it stands.</summary>
    public int[] Now { get; }

    /// <summary>The clue without which even the right numbers do nothing.</summary>
    public string? Clue => clue;

    public bool IsSolved { get; private set; }

    /// <summary>Presses that enter the answer from how it stands now.</summary>
    public abstract IEnumerable<Gesture> Way { get; }

    protected ILife Life => part;

    /// <summary>Opens if all is right. Asked after each change, and when its clue comes or its view is shown.</summary>
    public void Judge()
    {
        if (IsSolved || !IsRight || clue != null && !GameInfo.instance.checkGameInfo(clue, false)) return;
        IsSolved = true;
        var gate = part.Hold();
        Run.Current.Clock.After(part, winAfter, () =>
        {
            gate.Dispose();
            part.Run(Row);
        });
    }

    protected virtual bool IsRight => Now.AsSpan().SequenceEqual(Answer);

    public void EndState()
    {
        IsSolved = true;
        Answer.CopyTo(Now, 0);
        Draw();
    }

    /// <summary>Shows how it stands, at once.</summary>
    protected abstract void Draw();

    /// <summary>Something moves: no press comes through until its end, and then it is judged.</summary>
    protected void Turn(Action<Action> begin)
    {
        var gate = part.Hold();
        begin(() =>
        {
            gate.Dispose();
            Draw();
            Judge();
        });
    }

    protected static void Play(string? sound)
    {
        if (sound != null) AudioManager.Main.PlayNewSound(sound, false, null);
    }
}
