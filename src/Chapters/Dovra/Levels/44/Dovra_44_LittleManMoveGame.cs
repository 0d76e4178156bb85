/// <summary>An ant on a field of rivets. Each lever turns its bridges into place for a moment.
/// If one of them touches the ant's rivet, the ant crosses it.</summary>
/// <param name="leverOf">The lever of each bridge.</param>
/// <param name="linkFrom">The rivet at one end of each bridge.</param>
/// <param name="linkTo">The rivet at the other end.</param>
sealed class Dovra_44_LittleManMoveGame(RoomPart part, int[] leverOf, int[] linkFrom, int[] linkTo)
    : PuzzleGame<int, int>(part, new Dovra_44_LittleManMoveGame.Bridges(leverOf, linkFrom, linkTo))
{
    const double StepSeconds = .35;
    // The number in the names of each lever's sounds. One sound plays when its bridges turn, another when they turn back.
    static readonly int[] sounds = [3, 2, 1, 4, 5, 6, 7, 8, 9];

    ClickButton[] btns;         // the levers
    SceneObject moveTran;       // the ant
    SceneObject[] rivets;
    Anim[] anims;               // the bridges
    Anim[] lights;              // the flash of each lever

    protected override void Init()
    {
        (Pace, HasWinSound) = (.1, false);      // the sound of the board sliding away is enough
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
        anims[lever].Play(speed: -1);       // after the ant has crossed
        end();
    });

    /// <summary>A state is the ant's rivet. A lever whose bridges don't touch it changes nothing.</summary>
    public sealed class Bridges(int[] leverOf, int[] linkFrom, int[] linkTo) : Rules<int, int>
    {
        public override int Start => 0;

        public override IEnumerable<int> Moves(int rivet) => Enumerable.Range(0, leverOf.Max() + 1);

        public override int Apply(int rivet, int lever)
        {
            for (int link = 0; link < leverOf.Length; link++)
            {
                if (leverOf[link] != lever) continue;
                if (linkFrom[link] == rivet) return linkTo[link];
                if (linkTo[link] == rivet) return linkFrom[link];
            }
            return rivet;
        }

        public override bool Solved(int rivet) => rivet == linkTo.Max();
    }
}
