namespace Latchlight;

/// <summary>Shows the number of the solved level and a word of praise, while the next level loads behind them.</summary>
sealed class LevelEnd : ILife
{
    const double PraiseSeconds = 1.7;

    readonly Panel cover;

    /// <param name="then">Called when the player has had time to read the praise.</param>
    public LevelEnd(Scene scene, int level, Action then)
    {
        int number = LevelList.NumberOf(QVData.instance.Levels, level);
        cover = scene.Add(Interface.Panel("solved", Layers.Cover, null, ("tens", number / 10), ("ones", number % 10),
            ("found", StarData.GetIsHave(level) ? 1 : 0), ("stars", StarData.Count)));
        (cover.Visible, cover.Shields) = (false, true);
        AudioManager.instance.PlayLevelWon();
        Routine.Start(this, async routine =>
        {
            await Screen.instance.Painted(cover, routine);
            (cover.Visible, cover.Alpha) = (true, 0);
            await routine.End(LevelChanger.Fade(cover, 1));
            await routine.Seconds(PraiseSeconds);
            then();
        });
    }

    public bool Exists => cover.Exists;

    /// <summary>Called when the next level is there.</summary>
    public void Leave()
    {
        Clock.instance.BeginAnew(); // the next level isn't background, however long this one took to end
        LevelChanger.Fade(cover, 0).Then(() => Screen.instance.Remove(cover));
    }
}
