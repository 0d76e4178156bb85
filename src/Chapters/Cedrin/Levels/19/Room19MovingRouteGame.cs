using System.Numerics;

/// <summary>A boat in a moat of pools. It leaves water behind and can't enter a pool twice. It must follow the king's own way.
/// From any other way it drifts back.</summary>
/// <param name="from">One end of each ditch between two pools. Pool 0 is the shore, the last pool is the castle.</param>
/// <param name="to">The other end of each ditch.</param>
sealed class Room19MovingRouteGame(RoomPart part, int[] from, int[] to, int[] track)
    : PuzzleGame<Numbers, int>(part, new Room19MovingRouteGame.Moat(from, to, track))
{
    const double SailSeconds = .4, Regret = .7, DriftSeconds = .9;
    const float Sway = 25;              // degrees to which the boat leans after a wrong way

    ClickButton[] btns;                 // the pools
    SceneObject[] glowingObjs;      // the water in each pool
    SceneObject[] ditches;          // the water in the ditches between the pools
    SceneObject moveSkull;              // the boat
    SceneObject skullSelectedGlowing;   // shines around the boat while it waits for the player

    protected override void Init()
    {
        (Solution, StartsAnew) = (track[1..], true);        // the boat drifts back by itself
        foreach (var (pool, button) in btns.Index())
        {
            button.clickSnd = "none";
            button.onDown += () =>
            {
                if (pool != Now[^1]) Act(pool);     // a drag can start at the boat's own pool
            };
            button.onDrag += finger =>
            {
                if (!IsOpen) return;
                var place = button.Panel.FromScreen(finger.Position);
                foreach (int next in Rules.Moves(Now).Where(next => btns[next].Covers(place)).Take(1).ToList()) Act(next);
            };
        }
    }

    protected override Gesture GestureOf(int pool) => btns[pool];

    /// <summary>The boat trembles, because the pools are only hollows in the sand.</summary>
    protected override void Refuse(int pool)
    {
        PlayNewSound("ui.no");
        moveSkull.Shake();
    }

    protected override void Sound(int pool) => PlayNewSound("pvr_chiliuyidong");

    protected override void Draw(Numbers route)
    {
        moveSkull.StopTweens();
        (moveSkull.Position, moveSkull.Rotation) = (btns[route[^1]].Position, 0);
        skullSelectedGlowing.Visible = IsOn;
        Look(route);
    }

    protected override void Look(Numbers route)
    {
        for (int i = 0; i < btns.Length; i++) glowingObjs[i].Visible = route.Contains(i) && (IsSolved || i != route[^1]);
        var sailed = route.Zip(route.Skip(1)).ToHashSet();
        foreach (var (i, ditch) in ditches.Index()) ditch.Visible = sailed.Contains((from[i], to[i])) || sailed.Contains((to[i], from[i]));
    }

    protected override void Show(Numbers before, int pool, Numbers after, Action end)
    {
        Look(after);
        skullSelectedGlowing.Visible = false;
        moveSkull.MoveTo(btns[pool].Position, SailSeconds).Then(() =>
        {
            skullSelectedGlowing.Visible = IsOn && Rules.Moves(after).Any();
            end();
            if (!IsOpen || Rules.Moves(after).Any()) return;        // without the king's card, even his own way leads back
            var gate = Hold();
            PlayNewSound("pvr_youxishibai");
            Tween.Start(moveSkull, Regret, () => t => moveSkull.Rotation = Sway * MathF.Sin(t * MathF.Tau * 2) * (1 - t));
            After(Regret, () => moveSkull.MoveTo(btns[0].Position, DriftSeconds).Then(() =>
            {
                gate.Dispose();
                ResetAll(false);
            }));
        });
    }

    /// <remarks>The state is the way so far, pool by pool.</remarks>
    sealed class Moat(int[] from, int[] to, int[] track) : Rules<Numbers, int>
    {
        public override Numbers Start { get; } = new(track[0]);

        public override IEnumerable<int> Moves(Numbers route)
        {
            if (route[^1] == track[^1]) return [];
            var ways = from.Zip(to).SelectMany(ditch => new[] { ditch, (ditch.Second, ditch.First) }); // the boat can sail both ways
            return ways.Where(way => way.Item1 == route[^1] && !route.Contains(way.Item2)).Select(way => way.Item2);
        }

        public override Numbers Apply(Numbers route, int pool) => new([.. route, pool]);
        public override bool Solved(Numbers route) => route.SequenceEqual(track);
    }
}
