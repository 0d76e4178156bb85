namespace Latchlight.Tests;

public class NameTests
{
    [Test]
    public void Each_item_name_belongs_to_an_item_that_some_level_gives()
    {
        var given = LevelFolder.All.AsParallel().SelectMany(scene =>
        {
            var level = LevelFolder.Find(scene)!;
            return level.Items.Select(item => level.Drawings["items"].Find($"item{item.imgIndex}")?.Attributes.GetValueOrDefault("name")).ToArray();
        });
        Assert.That(QVLocalization.Read("items", "English").Keys.Except(given), Is.Empty, "take these lines out of content/texts/items.tsv");
    }
}
