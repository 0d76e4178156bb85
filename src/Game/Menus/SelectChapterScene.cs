using System.Numerics;

namespace Latchlight;

/// <summary>The strip of chapters.</summary>
public sealed class SelectChapterScene : Scene
{
    const float Distance = 463, Largest = 1.06f, Smallest = .8f, Veiled = .58f;

    [FromDrawing] readonly BaseButton strip = null!;
    [FromDrawing] readonly InterfaceButton leave = null!;

    /// <summary>How many chapters the strip shows: only the first ones, until the server has once opened all of them.</summary>
    static int Chapters => Chapter.All.TakeWhile(chapter => chapter.IsAlwaysShown || JsonDataRecode.instance.HasAllChapters).Count();

    protected override void Open()
    {
        Add(Interface.Panel("chapters", Layers.Room, this));
        leave.onClick = GoBack;
        int chapters = Chapters;
        _ = new Strip(strip, chapters + 1, Math.Min(QVData.instance.curChap, chapters), Distance, new(640, 400), Look, MakeCard)
        {
            Chosen = number => number < chapters && playTheLevel(number),
        };

        // An extra card at the end says that more is to come.
        ChapterCard MakeCard(int number) => new(this, number < chapters ? number : LevelList.AllRoomName.Count);
    }

    static (float, float) Look(float away) => (1 - Math.Min(away, 1) * (1 - Smallest / Largest), 1 - Math.Min(away, 1) * (1 - Veiled));

    /// <summary>Opens a chapter. The first time, its film plays.</summary>
    /// <returns>False if there is no such chapter.</returns>
    public bool playTheLevel(int id)
    {
        if (!IsChapter(id)) return false;
        AudioManager.instance.PlayUIClick();
        bool isNew = !IsKnown(id);
        QVData.instance.OpenChapter(id);
        LevelChanger.instance.FadeToScene(isNew ? "MoveAniScene" : "RoomSelect");
        return true;
    }

    static bool IsChapter(int card) => card < LevelList.AllRoomName.Count;

    /// <summary>True if the player has seen the chapter's film.
    /// A record alone proves nothing, because one of the levels may have been opened by its name.</summary>
    static bool IsKnown(int chapter) => OneGameInfoControl.Read(LevelList.AllRoomName[chapter]) is { movieShow: true };

    /// <summary>True if this is the next chapter to begin. Only one card at a time says so.</summary>
    static bool IsNew(int chapter) => !IsKnown(chapter) && Enumerable.Range(0, chapter).All(IsKnown);

    protected override void GoBack() => LevelChanger.instance.FadeToScene("MainMenu");

    sealed class ChapterCard : Card
    {
        public ChapterCard(Scene scene, int number)
        {
            bool isChapter = IsChapter(number);
            string name = QVLocalization.instance.Phrase(isChapter ? LevelList.AllRoomName[number] + "/name" : "Chapters/Soon");
            int reached = isChapter ? (OneGameInfoControl.Read(LevelList.AllRoomName[number])?.maxLev ?? 0) : 0;
            var levels = isChapter ? LevelList.AllLevels[number] : [];
            var panel = scene.Add(Interface.Panel("chapter", Layers.PopUp, null,
                ("chapter", number), ("open", isChapter ? 1 : 0), ("new", isChapter && IsNew(number) ? 1 : 0), ("name", name),
                ("reached", isChapter ? LevelList.NumberOf(levels, reached) : 0), ("total", isChapter ? LevelList.NumberOf(levels, levels.Count - 1) : 0)));
            panel.Scale = Largest;
            panel.IsGhost = true;
            Add(panel, Vector2.Zero);
        }
    }
}
