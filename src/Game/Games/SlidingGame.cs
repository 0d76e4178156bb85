using System.Numerics;

namespace Latchlight;

/// <summary>Pieces that slide along the lines between their sites: see <see cref="Rails"/>.</summary>
public abstract class SlidingGame(RoomPart part, Sites sites) : PuzzleGame<Numbers, (int Piece, int Site)>(part, sites)
{
    Rails rails = null!;
    string sound = "";
    bool lands;

    /// <summary>To be called once by each game.</summary>
    /// <param name="places">Where the sites are.</param>
    /// <param name="sizes">How far it is from the middle of a piece to its rim: one for all, or one for each.</param>
    /// <param name="sound">Heard when one lies.</param>
    /// <param name="board">Lies under all pieces: there a tapped piece is sent with a second tap. Its group "chosen" shines behind it.</param>
    /// <param name="lights">One for each site, if there are any: they show where the piece in hand can go.</param>
    /// <param name="tap">What a tap on a piece does, if it is not sent by taps.</param>
    /// <param name="staysChosen">A piece that has gone somewhere goes on at the next tap on the board.</param>
    /// <param name="missEndsChoice">A tap on the board where the chosen piece can't go puts it back.</param>
    /// <param name="seconds">From site to site, for one that no finger pulls; else long lines take longer.</param>
    /// <param name="lands">False if one is heard when it leaves.</param>
    protected void Slide(ClickButton[] pieces, IEnumerable<Vector2> places, int[] sizes, string sound, ClickButton? board = null, SceneObject[]? lights = null, Action<int>? tap = null, bool staysChosen = false, bool missEndsChoice = false, double? seconds = null, bool lands = true)
    {
        (this.sound, this.lands) = (sound, lands);
        board?.clickSnd = "none"; // the piece is heard
        if (!lands && board == null)
            foreach (var piece in pieces) piece.clickSnd = "none"; // a tap sends it off
        rails = new(pieces, [.. places], [.. pieces.Select((_, i) => (float)sizes[i % sizes.Length])], (Sites)Rules, () => Now, () => IsOn, (piece, site) => Act((piece, site)), board) { Lights = lights ?? [], Tap = tap, StaysChosen = staysChosen, MissEndsChoice = missEndsChoice, Seconds = seconds };
    }

    /// <summary>To be called once by a game with tiles that fill the cells of a <see cref="GameBoard"/>, the sites of <see cref="Sites.Grid"/>.</summary>
    protected void Slide(ClickButton[] tiles, int columns, int rows, string sound, ClickButton? board = null, double? seconds = null, bool lands = true)
    {
        var cells = new GameBoard(tiles[0], columns, rows);
        Slide(tiles, cells.Places, sizes: [(int)cells.CellSize / 2], sound, board, seconds: seconds, lands: lands);
    }

    protected override Gesture GestureOf((int Piece, int Site) move) => rails.Pull(move.Piece, move.Site);

    protected override void Sound((int Piece, int Site) move)
    {
        if (!lands) PlayNewSound(sound);
    }

    /// <summary>The piece lies.</summary>
    protected virtual void Land((int Piece, int Site) move)
    {
        if (lands) PlayNewSound(sound);
    }

    protected override void Draw(Numbers state)
    {
        rails.Draw(state);
        Look(state);
    }

    protected override void Show(Numbers before, (int Piece, int Site) move, Numbers after, Action end) => rails.Roll(before, move.Piece, move.Site, () =>
    {
        Land(move);
        Look(after);
        end();
    });
}
