namespace Latchlight;

/// <summary>Scenery, and ways to other views.</summary>
public abstract class _Template_EmptyRoom : ViewTemplate
{
    protected override void Init() { }
}

/// <summary>To look at it is the step, and gives a clue.</summary>
public abstract class _Template_LookTips : ViewTemplate
{
    protected string gameInfoName { get; set; } = "";

    protected override void Init() => Shown(If(() => !Finished(0), Clue(gameInfoName)));
}

/// <summary>A sound goes on in the view once something has set it off.</summary>
public abstract class PlayLoopSound : ViewTemplate
{
    protected string soundName { get; set; } = "";

    protected override void Init()
    {
        var sound = Loop(soundName);
        sound.IsOn = false;
        Step(0, Set(() => sound.IsOn = true), Call(sound.Show));
    }

    protected void Trigger()
    {
        SaveStep(0, 0);
        PlayStep(0);
    }
}
