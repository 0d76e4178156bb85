namespace Latchlight;

/// <summary>A level is won: its number and a word of praise, while the next one is fetched behind them.</summary>
sealed class LevelEnd : ILife
{
    const double FadeSeconds = .3, PraiseSeconds = 1.7;

    readonly Panel cover;

    /// <param name="then">The praise was read.</param>
    public LevelEnd(Scene scene, int level, Action then)
    {
        int number = LevelList.NumberOf(QVData.instance.Levels, level);
        cover = scene.Add(Interface.Panel("solved", Layers.Cover, null, ("tens", number / 10), ("ones", number % 10),
            ("found", StarData.GetIsHave(level) ? 1 : 0), ("stars", StarData.Count)));
        cover.Visible = false;
        AudioManager.instance.PlayLevelWon();
        Routine.Start(this, async routine =>
        {
            await Screen.instance.Painted(cover, routine);
            (cover.Visible, cover.Alpha) = (true, 0);
            await routine.End(Tween.Start(cover, FadeSeconds, () => t => cover.Alpha = t));
            await routine.Seconds(PraiseSeconds);
            then();
        });
    }

    public bool Exists => cover.Exists;

    /// <summary>The next level is there.</summary>
    public void Leave() => Tween.Start(cover, FadeSeconds, () => t => cover.Alpha = 1 - t).Then(() => Screen.instance.Remove(cover));
}
