namespace Latchlight;

/// <summary>Figures that all walk at once, led by four arrows or by a finger that pulls at the board.</summary>
public abstract class WalkingGame(RoomPart part, WalkingFigures walkers) : CellGame<Side>(part, walkers)
{
    IReadOnlyList<ClickButton> arrows = [];

    /// <summary>An arrow that is held down leads them on until something is in the way. Their step must take longer than a tap, and there must be no traps.</summary>
    protected bool WalksOn { get; set; }

    /// <summary>To be called once by each game.</summary>
    /// <param name="arrows">Four buttons: up, right, down, left. Or one, the board, to pull at.</param>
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

    // Whoever steps into a trap is seen there, before all go back.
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
