using System.Numerics;

namespace Latchlight;

/// <summary>Pieces that slide along the lines between their sites: see <see cref="Rails"/>.</summary>
public abstract class SlidingGame(RoomPart part, Sites sites) : PuzzleGame<Numbers, (int Piece, int Site)>(part, sites)
{
    Rails rails = null!;
    string sound = "";
    bool lands;

    private protected override string? MissingCall => rails == null ? nameof(Slide) : null;

    /// <summary>Call this once, in <c>Init</c>. Returns the rails, for further settings.</summary>
    /// <param name="places">The positions of the sites.</param>
    /// <param name="sizes">The radius of the pieces: one for all, or one for each.</param>
    /// <param name="sound">Plays when a piece arrives.</param>
    /// <param name="board">Lies below all pieces and receives the second tap, which says where a tapped piece goes.
    /// Its group "chosen" shines behind that piece.</param>
    /// <param name="lights">One for each site, if the drawing has any. They show where the held piece can go.</param>
    /// <param name="seconds">How long a piece takes from site to site when the player doesn't pull it. By default, longer lines take longer.</param>
    /// <param name="lands">False if the sound plays when a piece leaves.</param>
    protected Rails Slide(ClickButton[] pieces, IEnumerable<Vector2> places, int[] sizes, string sound,
        ClickButton? board = null, SceneObject[]? lights = null, double? seconds = null, bool lands = true)
    {
        Count(pieces, ((Sites)Rules).Pieces);
        (this.sound, this.lands) = (sound, lands);
        board?.clickSnd = "none"; // the piece makes the sound
        if (!lands && board == null)
            foreach (var piece in pieces) piece.clickSnd = "none"; // a tap sends the piece off, and that makes the sound
        float[] radii = [.. pieces.Select((_, i) => (float)sizes[i % sizes.Length])];
        return rails = new(pieces, [.. places], radii, (Sites)Rules, () => Now, () => IsOn, (piece, site) => Act((piece, site)), board)
        {
            Lights = lights ?? [],
            Seconds = seconds,
        };
    }

    /// <summary>For tiles that fill the cells of a <see cref="GameBoard"/>, which are the sites of <see cref="Sites.Grid"/>.
    /// Call this once, in <c>Init</c>.</summary>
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

    /// <summary>Called when the piece has arrived.</summary>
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
