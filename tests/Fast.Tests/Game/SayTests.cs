namespace Latchlight.Tests;

/// <summary>Someone in a room says several lines.</summary>
public class SayTests : GameTests
{
    sealed class Test_01 : RoomPart
    {
        ClickButton owl, mouse; SceneObject gem;

        protected override void Init()
        {
            Press(0, owl, Say(0, Show(gem)));
            On(mouse, Say(1, Hide(gem)));
        }
    }

    [Test]
    public void Each_line_stays_until_the_player_has_read_it()
    {
        Open([("01", "<g id='owl' hit='0 200 99 99'/><g id='mouse' hit='200 200 99 99'/><g id='gem'/>"), ("items", "")]);
        File.WriteAllText(Path.Combine(Views.Drawings.Folder, "texts.tsv"), "key\tEnglish\nsay0/1\tWho is there?\nsay0/2\tA friend, I hope.\n");
        Enter();
        Tap("owl");
        var seen = new List<bool>();
        var read = new List<object>();
        while (Game.Answer(false) is { } next && seen.Count < 9)
        {
            seen.Add(Find<SceneObject>("gem").Visible || Game.allCanClick);
            read.Add(next.Panel["text"]);
            Press(next.Middle);
            Press(next.Middle); // the line is still being typed
            Settle();
        }
        Assert.That((seen, Find<SceneObject>("gem").Visible, Game.allCanClick), Is.EqualTo((new List<bool> { false, false }, true, true)));
        Assert.That(read, Is.EqualTo(new[] { "Who is there?", "A friend, I hope." }));
        Tap("mouse");
        Assert.That((Find<SceneObject>("gem").Visible, Game.allCanClick), Is.EqualTo((false, true)), "it has nothing to say");
    }
}
