using System.Numerics;

/// <summary>Nests side by side, pieces in some of them. The first press on a nest chooses it, each further one lets the pieces round it move on by one nest, clockwise. It is won when each is in its own.</summary>
/// <remarks>Levels 10 and 26. How the nests are set is seen in the drawing alone: the pieces lie where they start, the lights round the marker where neighbours can be, in clockwise order.</remarks>
/// <param name="homes">The nest of each piece.</param>
/// <param name="turns">The nests that solve it, one for each turn.</param>
/// <param name="kinds">Pieces of one kind are at home in each other's nests, too.</param>
sealed class RotateGame_10(RoomPart part, int[] homes, int[] turns, int[]? kinds = null) : TurningGame(part)
{
    const int None = -1;
    const float Near = 20;
    const double LookSeconds = .4;

    ClickButton[] butClicks; SceneObject tranClickLight; SceneObject[] goItemLights, tranRotateItems;
    int chosen = None;

    protected override void Init()
    {
        HasWinSound = false;        // what it opens is heard
        Rules = new Turntables([.. tranRotateItems.Select(piece => NestAt(piece.Home))], homes, [.. butClicks.Select(RingOf)], kinds);
        Solution = turns;
        Turn(butClicks, tranRotateItems, butClicks.Select(nest => nest.Position), "yek26_GameMove");
        Choose(None);
    }

    protected override double SolveSeconds => base.SolveSeconds + Moves.Count * LookSeconds;

    /// <summary>A nest that is not chosen yet takes one press more.</summary>
    public override IEnumerable<Gesture> Way => base.Way.SelectMany(press => press.Button == ResetButton || press.Button == butClicks.ElementAtOrDefault(chosen) ? (Gesture[])[press] : [press, press]);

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
        tranClickLight.Active = nest != None;
        if (nest == None) return;
        tranClickLight.Position = butClicks[nest].Position;
        foreach (var light in goItemLights) light.Active = NestAt(tranClickLight.Position + light.Position) != None;
    }

    protected override void Unchoose() => Choose(None);

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        int nest = Turntables.TableOf(move);
        if (nest == chosen) Turn();
        else
        {
            Choose(nest); // the solution is shown: first which, then what
            After(LookSeconds, Turn);
        }

        void Turn()
        {
            tranClickLight.Active = false;
            base.Show(before, move, after, () =>
            {
                tranClickLight.Active = true;
                end();
            });
        }
    }

    int[] RingOf(SceneObject nest) => [.. goItemLights.Select(light => NestAt(nest.Position + light.Position)).Where(neighbour => neighbour != None)];

    int NestAt(Vector2 place) => Array.FindIndex(butClicks, nest => Vector2.Distance(nest.Position, place) < Near);
}
