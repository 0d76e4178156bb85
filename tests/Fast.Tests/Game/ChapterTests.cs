using GameSound;

namespace Latchlight.Tests;

public class ChapterTests
{
    /// <summary>The compiler asks for a chapter's facts, and this test for everything else that players see and hear of it.</summary>
    [Test]
    public void Each_chapter_has_its_texts_music_pictures_and_guide()
    {
        var texts = QVLocalization.Read("chapters", "English");
        var sounds = new SoundBank();
        string Drawing(string name) => Path.Combine("content", "interface", name + ".svg");
        var gaps = new List<string>();
        foreach (var (place, chapter) in Chapter.All.Index())
        {
            string name = chapter.Name;
            foreach (string key in new[] { $"{name}/name", $"{name}/line" })
                if (!texts.ContainsKey(key)) gaps.Add($"content/texts/chapters.tsv has no {key}");
            foreach (string? tune in new[] { $"BGM@{name}", $"BGM@{name}2", $"BGM@{name}3", $"End@{name}", chapter.FilmMusic })
                if (tune != null && !sounds.Has(tune)) gaps.Add($"src/Sound/names.txt has no {tune}");
            foreach (string file in new[] { "chapter", "intro" })
                if (!File.ReadAllText(Content.File(Drawing(file))).Contains($"eq(chapter,{place})")) gaps.Add($"{Drawing(file)} doesn't show {name}, chapter {place}");
            if (!File.Exists(Content.File(Drawing($"end-{name}")))) gaps.Add($"{name} has no end, {Drawing($"end-{name}")}");
            bool hasGuide = LevelFolder.Find(LevelList.AllLevels[place][0].LevelName)!.MainView.Assembly.GetTypes()
                .Any(type => type.IsSubclassOf(typeof(FirstGuide)));
            if (hasGuide != chapter.HasGuide) gaps.Add($"{name}: HasGuide is {chapter.HasGuide}, but its first level has {(hasGuide ? "a" : "no")} FirstGuide");
        }
        Assert.That(gaps, Is.Empty);
    }
}
