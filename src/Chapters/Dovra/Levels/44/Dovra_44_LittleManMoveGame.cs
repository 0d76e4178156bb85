/// <summary>Somebody small on a field of rivets. A lever turns its bridges into place for a moment; if one of them touches the walker's rivet, he crosses it.</summary>
/// <param name="leverOf">The lever of each bridge.</param>
/// <param name="linkFrom">Each joins one of these rivets…</param>
/// <param name="linkTo">… to one of these.</param>
sealed class Dovra_44_LittleManMoveGame(RoomPart part, int[] leverOf, int[] linkFrom, int[] linkTo)
    : PuzzleGame<int, int>(part, new Dovra_44_LittleManMoveGame.Bridges(leverOf, linkFrom, linkTo))
{
    const double StepSeconds = .35;
    static readonly int[] sounds = [3, 2, 1, 4, 5, 6, 7, 8, 9];     // the number of each lever's: one as its bridges turn, another as they turn back

    ClickButton[] btns; SceneObject moveTran; SceneObject[] rivets; Anim[] anims, lights;   // the levers; who walks; the bridges and the flash of each lever

    protected override void Init()
    {
        (Pace, HasWinSound) = (.1, false);      // the board is heard to slide
        btns.WhenPressed(Act);
    }

    protected override Gesture GestureOf(int lever) => btns[lever];

    protected override void Sound(int lever)
    {
        PlayNewSound("pvr_xiaoyouxidianjihuizhang");
        PlayNewSound($"pvr_lvsexuanzhuan_0{sounds[lever]}");
    }

    protected override void Draw(int rivet)
    {
        moveTran.StopTweens();
        (moveTran.Position, moveTran.Rotation) = (rivets[rivet].Home, 0);
        foreach (var bridges in anims) bridges.Pose(0);
    }

    protected override void Show(int before, int lever, int after, Action end) => Routine.Start(this, async routine =>
    {
        lights[lever].Flash();
        anims[lever].Play(from: 0);
        await routine.Until(() => !anims[lever].IsPlaying);
        if (after != before)
        {
            var way = rivets[after].Home - rivets[before].Home;
            moveTran.Rotation = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
            PlayNewSound("pvr_xiaorenyidong");
            await routine.End(moveTran.MoveTo(rivets[after].Home, StepSeconds));
        }
        PlayNewSound($"pvr_lvsexuanzhuan_back_0{sounds[lever]}");
        anims[lever].Play(speed: -1);       // behind his back
        end();
    });

    /// <summary>Its state is the rivet on which he stands. A lever that does not reach him turns in vain.</summary>
    public sealed class Bridges(int[] leverOf, int[] linkFrom, int[] linkTo) : IRules<int, int>
    {
        public int Start => 0;

        public IEnumerable<int> Moves(int rivet) => Enumerable.Range(0, leverOf.Max() + 1);

        public int Apply(int rivet, int lever)
        {
            for (int link = 0; link < leverOf.Length; link++)
            {
                if (leverOf[link] != lever) continue;
                if (linkFrom[link] == rivet) return linkTo[link];
                if (linkTo[link] == rivet) return linkFrom[link];
            }
            return rivet;
        }

        public bool Solved(int rivet) => rivet == linkTo.Max();
    }
}
