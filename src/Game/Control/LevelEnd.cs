using Engine;

namespace Latchlight;

/// <summary>A level is won: its number and a word of praise, while the next one is fetched behind them.</summary>
sealed class LevelEnd : ILife
{
    const double FadeSeconds = .3, PraiseSeconds = .9;

    readonly Panel cover;

    /// <param name="then">The praise was read.</param>
    public LevelEnd(Scene scene, int level, Action then)
    {
        int number = LevelList.NumberOf(QVData.instance.Levels, level);
        cover = scene.Add(Interface.Panel("solved", Layers.Cover, null, ("tens", number / 10), ("ones", number % 10),
            ("found", StarData.GetIsHave(level) ? 1 : 0), ("stars", $"{OneGameInfoControl.instance.oneGame.starCount} / {StarData.InChapter}")));
        cover.Alpha = 0;
        AudioManager.Main.PlayGameWin();
        Tween.Start(this, FadeSeconds, () => t => cover.Alpha = t).Then(() => Run.Current.Clock.After(this, PraiseSeconds, then));
    }

    public bool Exists => cover.Exists;

    /// <summary>The next level is there.</summary>
    public void Leave() => Tween.Start(this, FadeSeconds, () => t => cover.Alpha = 1 - t).Then(() => Run.Current.Screen.Remove(cover));
}
