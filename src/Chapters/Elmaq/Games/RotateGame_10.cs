using System.Numerics;

/// <summary>Nests side by side, with pieces in some of them. The first press on a nest chooses it.
/// Each further press moves the pieces around it on by one nest, clockwise. The game is won when every piece is in its own nest.</summary>
/// <remarks>Levels 10 and 26. The drawing defines the layout: the pieces lie where they start.
/// The lights around the marker show where neighbours can be, in clockwise order.</remarks>
/// <param name="homes">The nest of each piece.</param>
/// <param name="turns">The nests to press for the solution, one for each turn.</param>
/// <param name="kinds">The kind of each piece. Pieces of the same kind can be in each other's nests.</param>
sealed class RotateGame_10(RoomPart part, int[] homes, int[] turns, int[]? kinds = null) : TurningGame(part)
{
    const int None = -1;
    const float Near = 20;
    const double LookSeconds = .4;

    ClickButton[] butClicks; SceneObject tranClickLight; SceneObject[] goItemLights, tranRotateItems;
    int chosen = None;

    protected override void Init()
    {
        HasWinSound = false;        // whatever the game opens has its own sound
        Rules = new Turntables([.. tranRotateItems.Select(piece => NestAt(piece.Home))], homes, [.. butClicks.Select(RingOf)], kinds);
        Solution = turns;
        Turn(butClicks, tranRotateItems, butClicks.Select(nest => nest.Position), "yek26_GameMove");
        Choose(None);
    }

    protected override double SolveSeconds => base.SolveSeconds + Moves.Count * LookSeconds;

    /// <summary>A nest that isn't chosen yet takes one extra press.</summary>
    public override IEnumerable<Gesture> SolvingGestures =>
        base.SolvingGestures.SelectMany(press => TakesOnePress(press.Button) ? (Gesture[])[press] : [press, press]);

    bool TakesOnePress(BaseButton button) => button == ResetButton || button == butClicks.ElementAtOrDefault(chosen);

    protected override void Press(int move)
    {
        int nest = Turntables.TableOf(move);
        if (nest == chosen) Act(move);
        else
        {
            PlayNewSound("Click");
            Choose(nest);
        }
    }

    void Choose(int nest)
    {
        chosen = nest;
        tranClickLight.Visible = nest != None;
        if (nest == None) return;
        tranClickLight.Position = butClicks[nest].Position;
        foreach (var light in goItemLights) light.Visible = NestAt(tranClickLight.Position + light.Position) != None;
    }

    protected override void Unchoose() => Choose(None);

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        int nest = Turntables.TableOf(move);
        if (nest == chosen) Turn();
        else
        {
            Choose(nest); // the solution shows first which nest it turns, then the turn
            After(LookSeconds, Turn);
        }

        void Turn()
        {
            tranClickLight.Visible = false;
            base.Show(before, move, after, () =>
            {
                tranClickLight.Visible = true;
                end();
            });
        }
    }

    int[] RingOf(SceneObject nest) => [.. goItemLights.Select(light => NestAt(nest.Position + light.Position)).Where(neighbour => neighbour != None)];

    int NestAt(Vector2 place) => Array.FindIndex(butClicks, nest => Vector2.Distance(nest.Position, place) < Near);
}
