using System.Numerics;

/// <summary>Nests side by side, pieces in some of them. The first press on a nest chooses it, each further one lets the pieces round it move on by one nest, clockwise. It is won when each is in its own.</summary>
/// <remarks>Levels 10 and 26. How the nests are set is seen in the drawing alone: the lights round the marker lie where neighbours can be, in clockwise order.</remarks>
sealed class RotateGame_10 : PuzzleGame<Numbers, int>
{
    const int None = -1;
    const float Near = 20;
    const double MoveSeconds = .5, LookSeconds = .4;

    readonly ClickButton[] nests;
    readonly SceneObject marker;
    readonly SceneObject[] lights, pieces;
    int chosen = None;

    /// <param name="pieces">Drawn in the nests where they start.</param>
    /// <param name="homes">The nest of each piece.</param>
    /// <param name="turns">The nests that solve it, one for each turn.</param>
    /// <param name="kinds">Pieces of one kind are at home in each other's nests, too.</param>
    public RotateGame_10(RoomPart part, ClickButton[] nests, SceneObject marker, SceneObject[] lights, SceneObject[] pieces, ClickButton reset, int[] homes, int[] turns, int[]? kinds = null)
        : base(part, new Turntables([.. pieces.Select(piece => NestAt(piece.Home, nests))], homes, [.. nests.Select(nest => RingOf(nest, nests, lights))], kinds))
    {
        (this.nests, this.marker, this.lights, this.pieces) = (nests, marker, lights, pieces);
        (ResetButton, Solution) = (reset, turns);
        for (int i = 0; i < nests.Length; i++)
        {
            int nest = i;
            nests[i].clickSnd = "none";
            nests[i].onDown += () => Press(nest);
        }
        Choose(None);
        Wire();
    }

    protected override double SolveSeconds => Moves.Count * (Pace + LookSeconds + MoveSeconds);

    /// <summary>From the start. A nest that is not chosen yet takes one press more.</summary>
    public override IEnumerable<Gesture> Way
    {
        get
        {
            if (!Now.Equals(Rules.Start)) yield return ResetButton!;
            foreach (int nest in Moves)
            {
                if (nest != chosen) yield return nests[nest];
                yield return nests[nest];
            }
        }
    }

    protected override Gesture GestureOf(int nest) => nests[nest];

    void Press(int nest)
    {
        if (!IsOn) return;
        if (nest == chosen) Act(nest);
        else
        {
            AudioManager.Main.PlayClick();
            Choose(nest);
        }
    }

    void Choose(int nest)
    {
        chosen = nest;
        marker.Active = nest != None;
        if (nest == None) return;
        marker.Position = nests[nest].Position;
        foreach (var light in lights) light.Active = NestAt(marker.Position + light.Position, nests) != None;
    }

    protected override void Draw(Numbers state)
    {
        Choose(None);
        for (int i = 0; i < pieces.Length; i++)
        {
            Run.Current.Clock.StopTweens(pieces[i]);
            pieces[i].Position = nests[state[i]].Position;
        }
    }

    protected override void Sound(int nest) { } // only what moves is heard

    protected override void Show(Numbers before, int nest, Numbers after, Action end)
    {
        if (nest == chosen) Turn();
        else
        {
            Choose(nest); // the solution is shown: first which, then what
            Run.Current.Clock.After(this, LookSeconds, Turn);
        }

        void Turn()
        {
            Tween? way = null;
            foreach (int piece in Enumerable.Range(0, pieces.Length).Where(piece => before[piece] != after[piece]))
                way = Swim(pieces[piece], nests[nest].Position, nests[after[piece]].Position);
            if (way == null)
            {
                end();
                return;
            }
            marker.Active = false;
            AudioManager.Main.PlayNewSound("yek26_GameMove", false, null);
            way.Then(() =>
            {
                marker.Active = true;
                end();
            });
        }
    }

    /// <summary>Round the chosen nest, not across it.</summary>
    static Tween Swim(SceneObject piece, Vector2 middle, Vector2 to) => Tween.Start(piece, MoveSeconds, () =>
    {
        Vector2 from = piece.Position - middle, end = to - middle;
        float way = QVTool.Math.StandardValue(QVTool.Math.AngleForDeltaVector2(from, end), 0, 360) * MathF.PI / 180;
        return t => piece.Position = middle + Vector2.Transform(from, Matrix3x2.CreateRotation(way * t)) * float.Lerp(1, end.Length() / from.Length(), t);
    });

    protected override void DrawSolved()
    {
        base.DrawSolved();
        for (int i = 0; i < pieces.Length; i++) Hop(pieces[i]).Delay(i * .06);
    }

    static Tween Hop(SceneObject piece) => Tween.Start(piece, .4, () =>
    {
        var from = piece.Position;
        return t => piece.Position = from - new Vector2(0, 130 * t * (1 - t));
    }).Ease(Ease.Linear);

    static int[] RingOf(SceneObject nest, SceneObject[] nests, SceneObject[] lights) =>
        [.. lights.Select(light => NestAt(nest.Position + light.Position, nests)).Where(neighbour => neighbour != None)];

    static int NestAt(Vector2 place, SceneObject[] nests) => Array.FindIndex(nests, nest => Vector2.Distance(nest.Position, place) < Near);
}
