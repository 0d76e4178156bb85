/// <summary>Five chimes slide along a rail and can't pass each other. A chime under its own flower rises to it, and is then out of the way.</summary>
/// <param name="start">The hook of each chime on the rail, which has one more on the left.</param>
/// <param name="homes">The chime whose flower is above each hook, from the second hook on.</param>
sealed class NoteKlotskiGame(RoomPart part, int[] start, int[] homes) : SlidingGame(part, new Rail(start, homes))
{
    const int Hooks = 6;
    const int Missing = 1;      // the player finds this chime later
    const double RiseSeconds = .7;

    ClickButton[] tubes; ClickButton board, openBtn0; SceneObject[] free, glows; SceneObject lack; Anim[] calls;

    GameBoard hooks;

    protected override void Init()
    {
        Deal(((Rail)Rules).AnyChimes);
        hooks = new(tubes[0], Hooks, rows: 2);      // the flowers hang in the upper row, the first hook has none
        Slide(tubes, [.. hooks.Places.Skip(Hooks), .. hooks.Places.Take(Hooks).Skip(1)], sizes: [60], "chime.slides", board, free, seconds: .4, lands: false);
        foreach (var (i, tube) in tubes.Index()) tube.onDown += () => Call(i);
    }

    /// <summary>When the player touches a chime, its own flower flashes to show where the chime belongs.</summary>
    void Call(int tube)
    {
        if (IsOn && Now[tube] < Hooks) calls[Array.IndexOf(homes, tube)].Flash();
    }

    /// <summary>After a restart, the player has the same chimes as before.</summary>
    protected override Numbers Again() => Start;

    /// <summary>A flower shines when its own chime hangs under it.</summary>
    protected override void Look(Numbers state)
    {
        foreach (var (hook, glow) in glows.Index()) glow.Visible = state[homes[hook]] >= Hooks;
        lack.Position = openBtn0.Position = tubes[Missing].Position;     // the gap is at a random hook
    }

    protected override void Show(Numbers before, (int Piece, int Site) move, Numbers after, Action end) => base.Show(before, move, after, () =>
    {
        if (after[move.Piece] == move.Site)
        {
            end();
            return;
        }
        PlayNewSound($"morlo_ding{after.Count(site => site >= Hooks)}");
        tubes[move.Piece].MoveTo(hooks[move.Site], RiseSeconds).Then(end);
    });

    /// <summary>The hooks of the rail, then the hooks under the flowers.</summary>
    sealed class Rail(int[] start, int[] homes)
        : Sites([[0, 1, 2, 3, 4, 5], [6], [7], [8], [9], [10]], start, goal: [.. start.Select((_, tube) => Hooks + Array.IndexOf(homes, tube))])
    {
        int HomeOf(int tube) => 1 + Array.IndexOf(homes, tube);

        /// <summary>A random start: the chimes hang side by side, none under its own flower and two next to it.</summary>
        public Numbers AnyChimes()
        {
            Numbers chimes;
            int[] fromHome;     // how many hooks each chime hangs away from its own flower
            do
            {
                chimes = new(QVTool.Random.sort([.. Start]));
                fromHome = [.. chimes.Select((hook, tube) => Math.Abs(hook - HomeOf(tube)))];
            }
            while (fromHome.Contains(0) || fromHome.Count(hooks => hooks == 1) != 2 || Search.SolutionFrom(this, chimes) == null);
            return chimes;
        }

        protected override bool CanPass(Numbers state, int piece, int from, int to) => from != HomeOf(piece);

        public override Numbers Apply(Numbers state, (int Piece, int Site) move) =>
            state.With((move.Piece, move.Site == HomeOf(move.Piece) ? Hooks - 1 + move.Site : move.Site));
    }
}
