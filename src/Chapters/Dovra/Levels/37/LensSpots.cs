/// <summary>Places that the player finds by moving a lens over them, in any order. A found place stays lit.</summary>
/// <param name="reach">How close the middle of the lens must come.</param>
sealed class LensSpots : Lock
{
    const double GlideSeconds = .5, LookSeconds = 1;

    readonly BaseButton lens;
    readonly SceneObject[] spots, lights;

    public LensSpots(RoomPart part, BaseButton lens, SceneObject[] spots, SceneObject[] lights, float reach)
        : base(part, new int[spots.Length], [.. spots.Select(_ => 1)], clue: null)
    {
        (this.lens, this.spots, this.lights) = (lens, spots, lights);
        lens.onDown += () => lens.WhenLetGo(Judge);
        lens.onDrag += _ =>
        {
            for (int i = 0; i < spots.Length; i++)
                if (System.Numerics.Vector2.Distance(lens.Position, spots[i].Home) < reach) Find(i);
        };
        Draw();
    }

    void Find(int spot)
    {
        if (Now[spot] == 1) return;
        Now[spot] = 1;
        Play("shine");
        Draw();
    }

    protected override IEnumerable<Gesture> GesturesFor(int[] answer) => spots.Where((_, i) => Now[i] == 0).Select(spot => Gesture.To(lens, spot.Home));

    protected override void Draw()
    {
        foreach (var (i, light) in lights.Index()) light.Visible = Now[i] == 1;
    }

    /// <summary>For hints: moves the lens to the remaining places.</summary>
    public void Lead() => Turn(end => Routine.Start(Life, async routine =>
    {
        for (int i = 0; i < spots.Length; i++)
        {
            if (Now[i] == 1) continue;
            lens.MoveTo(spots[i].Home, GlideSeconds);
            await routine.Seconds(GlideSeconds);
            Find(i);
            await routine.Seconds(LookSeconds - GlideSeconds);
        }
        end();
    }));
}
