using Engine;

namespace Latchlight;

/// <summary>The opening of a chapter. It can be skipped after a while.</summary>
public sealed class MoveAniSence : Scene
{
    const double SkipAfter = 3;

    static readonly string[] musicArr = ["piantou01", "piantou02", "piantou03"];

    readonly Anim film = null!;
    readonly InterfaceButton skip = null!;
    bool canClick = true;

    protected override void Open()
    {
        int chapter = QVData.instance.curChap;
        string name = OneGameInfoControl.instance.curRoom;
        var words = QVLocalization.instance;
        Add(Interface.Panel("intro", Layers.Room, this, ("chapter", chapter), ("number", string.Format(words.Phrase("Intro/Chapter"), chapter + 1)),
            ("name", words.Phrase(name + "/name")), ("line", words.Phrase(name + "/line"))));
        skip.Active = false;
        skip.onClick = OnSkipBtn;
        if (chapter < musicArr.Length) AudioManager.Main.ChangeBgm(musicArr[chapter], 1); // later chapters keep the music
        film.Play();
        Run.Current.Clock.After(this, SkipAfter, () => skip.Active = true);
        Run.Current.Clock.When(this, () => !film.IsPlaying, OnSkipBtn);
    }

    /// <summary>Skipped or over: once.</summary>
    public void OnSkipBtn()
    {
        if (!canClick) return;
        canClick = false;
        OneGameInfoControl.instance.SaveMovie();
        AudioManager.Main.ChangeBgm("BGM", 1);
        LevelChanger.instance.FadeToScene("RoomSelect");
    }

    protected override void GoBack()
    {
        if (skip.Active) OnSkipBtn();
    }
}
