namespace Latchlight;

/// <summary>Gives the player today's free hints, and shows all seven days. Esc takes the hints at once.</summary>
public sealed class DailyReward : Window
{
    [FromDrawing] readonly InterfaceButton claim = null!;
    [FromDrawing] readonly Anim stamp = null!, shake = null!, today = null!, line = null!, star = null!;

    public DailyReward(Scene scene) : base(scene, "daily",
        [("day", Manager.dailyTimes), .. Enumerable.Range(0, QVDailyManager.Days).SelectMany(TextsOf)]) => claim.onClick = onGetReward;

    static QVDailyManager Manager => QVDailyManager.instance;

    static IEnumerable<(string, object)> TextsOf(int day) =>
    [
        ($"day{day}", string.Format(QVLocalization.instance.Phrase("Daily/Day"), day + 1)),
        ($"gift{day}", $"{QVLocalization.instance.Phrase("DailyReward/Tips")}\n×{Manager.hintPerday[day]}"),
    ];

    /// <summary>Opens the window as soon as it is painted.</summary>
    public void init() => Routine.Start(this, async routine =>
    {
        await Screen.instance.Painted(Panel, routine);
        Open();
    });

    void onGetReward()
    {
        claim.IsActive = false;
        Routine.Start(this, async routine =>
        {
            await End(stamp);
            AudioManager.instance.PlayNewSound("quanji");
            await End(shake);
            today.Play();
            if (Manager.dailyTimes > 0) await End(line);
            await End(star);
            Back();

            Routine.Pause End(Anim clip)
            {
                clip.Play();
                return routine.Until(() => !clip.IsPlaying);
            }
        });
    }

    public override void Back()
    {
        if (!IsOpen) return;
        Close();
        int hints = Manager.hintPerday[Manager.dailyTimes];
        Manager.dailyShowOver();
        GetHintsMc.showGetNum(stamp.OnScreen, hints, DataType.daily);
    }
}
