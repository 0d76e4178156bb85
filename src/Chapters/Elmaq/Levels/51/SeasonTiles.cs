/// <summary>Tiles that a press pushes in or lets out. A change in one season also applies to the later ones, and each season has its own answer.</summary>
sealed class SeasonTiles : Lock
{
    readonly ClickButton[] tiles;
    readonly Anim[] sinks;
    readonly string[] notes;
    readonly Func<int> season;
    readonly Func<int, int, IEnumerable<BaseButton>> turn;

    /// <param name="sinks">A clip for each tile.</param>
    /// <param name="pressed">For each season, the tiles that must be in.</param>
    /// <param name="notes">The keys under which the notebook keeps the tiles that are in.</param>
    /// <param name="turn">The buttons to press to get from one season to another.</param>
    public SeasonTiles(RoomPart part, ClickButton[] tiles, Anim[] sinks, int[][] pressed, string clue, string[] notes,
        Func<int> season, Func<int, int, IEnumerable<BaseButton>> turn)
        : base(part, States(notes.Select(Kept), tiles.Length), States(pressed, tiles.Length), clue)
    {
        (this.tiles, this.sinks, this.notes, this.season, this.turn) = (tiles, sinks, notes, season, turn);
        foreach (var tile in tiles) tile.clickSnd = "none";
        tiles.WhenPressed(Press);
    }

    /// <summary>Called when the season has changed.</summary>
    public void Follow() => Draw();

    protected override IEnumerable<Gesture> GesturesFor(int[] answer)
    {
        int now = season();
        for (int then = 0; then < notes.Length; then++)
        {
            int first = then * tiles.Length;
            int[] wrong = [.. Enumerable.Range(0, tiles.Length).Where(tile => Now[first + tile] != answer[first + tile])];
            if (wrong.Length == 0) continue;
            foreach (var button in turn(now, then)) yield return new(button);
            foreach (int tile in wrong) yield return tiles[tile];
            now = then;
        }
    }

    void Press(int tile)
    {
        if (IsSolved)
        {
            tiles[tile].Shake();
            return;
        }
        Play("kdb_51_anxia");
        int isIn = 1 - Now[season() * tiles.Length + tile];
        for (int then = season(); then < notes.Length; then++)
        {
            Now[then * tiles.Length + tile] = isIn;
            GameInfo.instance.addGameInfo(notes[then], string.Concat(Enumerable.Range(0, tiles.Length).Where(other => Now[then * tiles.Length + other] == 1)));
        }
        Turn(end =>
        {
            sinks[tile].Play(speed: isIn == 1 ? 1 : -1);
            Clock.instance.When(Life, () => !sinks[tile].IsPlaying, end);
        });
    }

    protected override void Draw()
    {
        for (int tile = 0; tile < tiles.Length; tile++) sinks[tile].Pose(Now[season() * tiles.Length + tile]);
    }

    static int[] Kept(string note) => [.. (GameInfo.instance.GetInfoValue(note) ?? "").Select(tile => tile - '0')];

    static int[] States(IEnumerable<int[]> pressed, int count) =>
        [.. pressed.SelectMany(ins => Enumerable.Range(0, count).Select(tile => ins.Contains(tile) ? 1 : 0))];
}
