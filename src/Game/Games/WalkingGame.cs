namespace Latchlight;

/// <summary>Figures that all walk at once. The player leads them with four arrows, or by pulling the board.</summary>
public abstract class WalkingGame(RoomPart part, WalkingFigures walkers) : CellGame<Side>(part, walkers)
{
    IReadOnlyList<ClickButton> arrows = [];

    /// <summary>The figures keep walking while an arrow is held down, until something is in their way.
    /// Each step must take longer than a tap, and the board must have no traps.</summary>
    protected bool WalksOn { get; set; }

    private protected override string? MissingCall => arrows.Count == 0 ? nameof(Walk) : null;

    /// <summary>Call this once, in <c>Init</c>.</summary>
    /// <param name="arrows">Four buttons: up, right, down, left. Or only one, the board, for the player to pull.</param>
    /// <inheritdoc cref="CellGame{TMove}.Lay"/>
    protected void Walk(SceneObject[] pieces, string sound, params ClickButton[] arrows)
    {
        Lay(pieces, sound);
        this.arrows = arrows;
        foreach (var (side, arrow) in arrows.Index())
        {
            arrow.clickSnd = "none";
            if (arrows.Length > 1)
            {
                arrow.onDown += () => Act((Side)side);
                arrow.onDrag += _ =>
                {
                    if (WalksOn && IsOpen && Rules.Can(Now, (Side)side)) Act((Side)side);
                };
            }
            else arrow.Swipe(CellSize, () => IsOpen, way =>
            {
                Act(way);
                return false;
            });
        }
    }

    protected override Gesture GestureOf(Side side) => arrows.Count > 1 ? arrows[(int)side] : arrows[0].Pull(side, CellSize);

    // A figure that steps into a trap is shown there before all return.
    protected override void Show(Numbers before, Side side, Numbers after, Action end)
    {
        var reached = walkers.Walk(before, side);
        Glide(before, reached, () =>
        {
            if (!reached.Equals(after))
            {
                PlayNewSound("ui.wrong");
                Glide(reached, after, Stand);
            }
            else Stand();
        });

        void Stand()
        {
            Look(after);
            end();
        }
    }
}
