using System.Numerics;
using Engine;

/// <summary>Foam rises behind the glass of a washing machine for half a minute. Whoever does not stop it sees the one who lives in it, and begins anew.</summary>
/// <remarks>It waits while a menu or another window of the game lies over the level. Each drawing that shows the machine has a group "foam".</remarks>
sealed class FoamClock(RoomPart room, Anim giant) : ILife
{
    const double Seconds = 30, BackSeconds = .6;    // until a close-up has shut
    const float Rise = 190;                 // in the units of the machine

    double left = Seconds;
    bool isRunning, isOver;
    SceneObject[] foams = [];

    public bool Exists => !isOver && room.Exists;
    public bool Rests => GameManager.instance?.HasWindow == true;

    /// <summary>Lets it rise, if it does not yet.</summary>
    public void Begin()
    {
        if (isRunning || isOver) return;
        isRunning = true;
        foams = [.. RoomManager.Instance().Parts.Select(part => part.Panel.Find("foam")).OfType<SceneObject>()];
        double last = Run.Current.Clock.Now;
        Run.Current.Clock.When(this, () =>
        {
            double now = Run.Current.Clock.Now;
            left -= Math.Min(now - last, Clock.Frame); // what passed under a window does not count
            last = now;
            float height = Rise * (float)(1 - Math.Clamp(left / Seconds, 0, 1));
            foreach (var foam in foams) foam.Position = foam.Home + new Vector2(0, -height);
            return left <= 0;
        }, Overflow);
    }

    /// <summary>It stops for good.</summary>
    public void Stop() => isOver = true;

    /// <summary>What moves comes to its end first.</summary>
    void Overflow()
    {
        isOver = true;
        var game = GameManager.instance!;
        Run.Current.Clock.When(room, () => game.allCanClick && !game.HasWindow, () =>
        {
            game.Hold(room);
            QVData.instance.deleteOneLevelData(QVData.instance.curLevel);
            game.Views.BackToMainRoom();
            Run.Current.Clock.After(room, BackSeconds, () =>
            {
                giant.Active = true;
                foreach (var (sound, at) in sounds) Run.Current.Clock.After(room, at, () => AudioManager.Main.PlayNewSound(sound));
                QVPlayAn.playAn(giant, "", () =>
                {
                    QVData.instance.deleteOneLevelData(QVData.instance.curLevel);
                    game.LoadLevel();
                });
            });
        });
    }

    static readonly (string Name, double At)[] sounds = [("bubbles", .1), ("foam.yawn", 1.9), ("cloth", 3.6), ("water.splash", 4.9)];
}
