/// <summary>Shutters turn round the lamp on the ox's back.
/// The pictures on four knobs are visible only in its light, and the player turns them upright.</summary>
sealed class OxLampGame(RoomPart part) : TurnedGame(part, new Settings([ToTail, .. Askew()], [Ways, 4, 4, 4, 4], goal: [ToKnobs, 0, 0, 0, 0]))
{
    const int Ways = 8, ToTail = 2, ToKnobs = 4;        // at first the light is visible, but it misses the knobs; two taps bring it there
    const float Closed = 78, Ajar = 88;                 // how far the flank is from the middle

    SceneObject shutters, beam, flank; ClickButton cap; ClickButton[] knobs; SceneObject[] pictures, turns; Anim aniArrows; Grip lid = null!;

    static int[] Askew() => [.. Enumerable.Range(0, 4).Select(_ => QVTool.Random.Range(1, 4))];

    protected override void Init()
    {
        HasWinSound = false;        // the ox makes its own sound when it opens
        lid = Let(shutters, Ways, way => new(yaw: way * -360f / Ways), "tieguimen", cap);
        lid.Sideways = -70;
        foreach (var knob in knobs) Let(knob, 4, quarter => new(yaw: quarter * 90), "dial.tick");
    }

    protected override void Look(Numbers now)
    {
        beam.Visible = now[0] == ToKnobs;
        foreach (var picture in pictures) picture.Visible = beam.Visible;
        foreach (var (i, turn) in turns.Index()) turn.Rotation = now[i + 1] * -90;
    }

    protected override void Show(Numbers before, (int Piece, int To) move, Numbers after, Action end) => base.Show(before, move, after, () =>
    {
        end();
        if (IsOn && move.Piece > 0 && after.Skip(1).All(quarter => quarter == 0) && after[0] != ToKnobs) AskForLight();
    });

    /// <summary>All knobs are right, but they are in the dark: the flank jerks, and the lid asks to be turned.</summary>
    void AskForLight()
    {
        PlayNewSound("flank.jerks");
        aniArrows.Play();
        lid.Sway();
        var ox = flank.Whole!;
        ox.Shift(flank, new(z: Ajar), .1).Then(() => ox.Shift(flank, new(z: Closed), .25));
    }
}
