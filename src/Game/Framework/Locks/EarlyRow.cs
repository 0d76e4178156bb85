namespace Latchlight;

/// <summary>Notices a player who enters the right row before having its clue.</summary>
/// <remarks>For locks and games that count nothing until then. All others say so by themselves.</remarks>
public sealed class EarlyRow(int[] answer)
{
    int right;

    public void Enter(int sign)
    {
        right = sign == answer[right] ? right + 1 : sign == answer[0] ? 1 : 0;
        if (right < answer.Length) return;
        right = 0;
        ShowTextInfo.instance.ShowClueFirst();
    }
}
