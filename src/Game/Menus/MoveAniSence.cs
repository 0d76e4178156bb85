using System.Numerics;

namespace Latchlight;

/// <summary>The opening of a chapter. The player comes closer to the place, reads its name, and sees what happens there.
/// A press skips the opening, but not right at the start: it plays only once, and a stray click must not end it.</summary>
public sealed class MoveAniSence : Scene
{
    const double SkipAfter = 3, NameAfter = .6, NameSeconds = .8;
    const float Nearer = .09f;

    static readonly Vector2 door = new(900, 540), nameFrom = new(0, 18);

    [FromDrawing] readonly InterfaceButton anywhere = null!, skip = null!;
    bool canClick = true;

    protected override void Open()
    {
        int chapter = QVData.instance.curChap;
        string name = OneGameInfoControl.instance.curRoom;
        var words = QVLocalization.instance;
        var place = Add(Interface.Panel("intro", Layers.Room, null, ("chapter", chapter)));
        var film = (Anim)place.Find("film")!;
        var title = Add(Interface.Panel("intro-name", Layers.PopUp, this, ("number", string.Format(words.Phrase("Intro/Chapter"), chapter + 1)),
            ("name", words.Phrase(name + "/name")), ("line", words.Phrase(name + "/line"))));
        title.Alpha = 0;
        skip.Visible = anywhere.IsActive = false;
        skip.onClick = anywhere.onClick = OnSkipBtn;
        if (OneGameInfoControl.instance.Chapter.FilmMusic is { } music) AudioManager.instance.ChangeBgm(music);

        _ = new QVSubtitleManager(this, name);

        film.Play();
        var way = door - new Vector2(Screen.Width, Screen.Height) / 2;
        Tween.Start(place, film.Seconds, () => t => (place.Zoom, place.Offset) = (1 + Nearer * t, -Nearer * t * way));
        Tween.Start(title, NameSeconds, () => t => (title.Alpha, title.Offset) = (t, nameFrom * (1 - t))).Ease(Ease.Out).Delay(NameAfter);
        Clock.instance.After(this, SkipAfter, () => skip.Visible = anywhere.IsActive = true);
        Clock.instance.When(this, () => !film.IsPlaying, OnSkipBtn);
    }

    /// <summary>Called when the player skips the opening, or when it is over.</summary>
    public void OnSkipBtn()
    {
        if (!canClick) return;
        canClick = false;
        OneGameInfoControl.instance.SaveMovie();
        LevelChanger.instance.FadeToScene("RoomSelect");
    }

    protected override void GoBack() => OnSkipBtn();
}
