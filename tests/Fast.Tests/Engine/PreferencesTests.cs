using System.Diagnostics;
using System.Globalization;

namespace Engine.Tests;

public class PreferencesTests
{
    readonly List<string> log = [];
    string folder = "";

    string Current => Path.Combine(folder, "preferences.txt");

    [SetUp]
    public void Begin()
    {
        folder = Directory.CreateTempSubdirectory("latchlight-").FullName;
        log.Clear();
        Log.Written += Keep;
    }

    [TearDown]
    public void End()
    {
        Log.Written -= Keep;
        Directory.Delete(folder, recursive: true);
    }

    void Keep(LogLevel level, string line) => log.Add(line);

    [Test]
    public void Everything_comes_back_as_it_was()
    {
        string[] texts = ["", " ", "two\nlines\r\n", "{\"steps\":[\"01 = 2\"]}", "C:\\new\\u0041", "钥匙 🗝 é", "\ud83d", "\0\t\u2028", "# no remark"];
        var before = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new CultureInfo("") { NumberFormat = { NumberDecimalSeparator = ",", NegativeSign = "minus" } };
        try
        {
            using (var first = new Preferences(folder))
            {
                foreach (string text in texts) first.SetText("key " + text, text);
                first.SetInt("int", int.MinValue);
                first.SetFloat("float", -0.1f);
                first.SetInt("gone", 1);
                first.Delete("gone");
            }
            using var second = new Preferences(folder);
            Assert.That(texts.Select(text => second.GetText("key " + text, "missing")), Is.EqualTo(texts));
            Assert.That((second.GetInt("int"), second.GetFloat("float"), second.Has("int"), second.Has("gone"), second.GetInt("gone", 7)),
                Is.EqualTo((int.MinValue, -0.1f, true, false, 7)));
            second.DeleteAll();
            second.Commit();
            Assert.That(File.ReadAllText(Current), Does.Contain("#").And.Not.Contain("="));
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }
    }

    [Test]
    public void A_person_can_repair_the_file()
    {
        using (var game = new Preferences(folder)) game.SetInt("TipNum", 5);
        string text = File.ReadAllText(Current);
        Assert.That(text, Does.Contain("\nTipNum = 5\n"));
        File.WriteAllText(Current, text.Replace("TipNum = 5", "TipNum=12").Replace("\n", "\r\n") + "\r\n# mine\r\nname = Ann");
        using var mended = new Preferences(folder);
        Assert.That((mended.GetInt("TipNum"), mended.GetText("name"), log.Count), Is.EqualTo((12, "Ann", 0)));
    }

    [Test]
    public void After_a_fault_everything_is_as_it_was_last_saved()
    {
        using var preferences = new Preferences(folder);
        preferences.SetInt("hints", 3);
        preferences.SetInt("door", 1);
        preferences.Commit();
        preferences.SetInt("hints", 0);
        preferences.Delete("door");
        preferences.SetInt("key", 1);
        preferences.TakeBack();
        Assert.That((preferences.GetInt("hints"), preferences.GetInt("door"), preferences.Has("key")), Is.EqualTo((3, 1, false)));
    }

    [Test]
    public void A_frame_is_saved_once_and_only_when_something_changed()
    {
        using var game = new Preferences(folder);
        game.SetInt("a", 1);
        Assert.That(File.Exists(Current), Is.False);
        game.Commit();
        Assert.That(File.Exists(Current));
        File.Delete(Current);
        game.SetInt("a", 1);
        game.Delete("b");
        game.Commit();
        Assert.That(File.Exists(Current), Is.False);
    }

    static readonly TestCaseData[] Damages =
    [
        new TestCaseData((byte[] file) => file[..^10]).SetArgDisplayNames("cut off"),
        new TestCaseData((byte[] file) => Array.Empty<byte>()).SetArgDisplayNames("empty"),
        new TestCaseData((byte[] file) => (byte[])[.. file[..80], .. new byte[9], .. file[89..]]).SetArgDisplayNames("a hole"),
        new TestCaseData((byte[] file) => (byte[])[.. "scribble\n"u8, .. file]).SetArgDisplayNames("a meaningless line"),
        new TestCaseData((byte[] file) => (byte[])[0xC3, 0x28, .. file]).SetArgDisplayNames("other bytes"),
    ];

    [TestCaseSource(nameof(Damages))]
    public void A_damaged_file_is_set_aside_for_the_last_good_copy(Func<byte[], byte[]> damage)
    {
        using (var game = new Preferences(folder)) game.SetText("door", "open, and so it must stay");
        byte[] damaged = damage(File.ReadAllBytes(Current));
        File.WriteAllBytes(Current, damaged);

        using (var game = new Preferences(folder)) Assert.That(game.GetText("door"), Does.StartWith("open"));
        string aside = Path.Combine(folder, "preferences.damaged-1.txt");
        Assert.That(File.ReadAllBytes(aside), Is.EqualTo(damaged));
        Assert.That(log, Has.Some.Contains(aside));

        foreach (string file in Directory.GetFiles(folder, "preferences*.txt")) File.WriteAllBytes(file, damaged);
        using var afresh = new Preferences(folder);
        Assert.That(afresh.Has("door"), Is.False);
        Assert.That(Directory.GetFiles(folder, "*damaged*"), Has.Length.EqualTo(2));
    }

    [Test]
    public void A_failed_save_is_reported_once_and_tried_again()
    {
        using var game = new Preferences(folder);
        var told = new List<bool>();
        game.Failing = told.Add;
        Directory.CreateDirectory(Current);                     // no file can replace a folder
        game.SetInt("a", 1);
        game.Commit();
        game.Commit();
        Assert.That(log, Has.Count.EqualTo(1).And.Some.Contains("can't be saved"));
        Directory.Delete(Current);
        game.Commit();
        Assert.That(File.ReadAllText(Current), Does.Contain("a = 1"));
        Assert.That(told, Is.EqualTo(new[] { true, false }));
    }

    [Test]
    public void A_folder_that_is_deleted_during_the_game_is_created_and_locked_again()
    {
        using var game = new Preferences(folder);
        Directory.Delete(folder, recursive: true);
        game.SetInt("a", 1);
        game.Commit();
        Assert.That(File.ReadAllText(Current), Does.Contain("a = 1"));
        Assert.That(() => new Preferences(folder), Throws.TypeOf<NoSavesException>());
    }

    [Test]
    public void A_killed_game_leaves_its_last_save_whole()
    {
        var chance = new Random(1);
        for (int round = 0; round < 15; round++)
        {
            var start = new ProcessStartInfo("dotnet", ["exec", typeof(SavingGame).Assembly.Location, "save"])
            {
                RedirectStandardOutput = true,
                Environment = { ["LATCHLIGHT_DATA"] = folder },
            };
            using var game = Process.Start(start)!;
            string said;
            try
            {
                said = game.StandardOutput.ReadLine() + "\n";
                if (round == 0) Assert.That(() => new Preferences(folder), Throws.TypeOf<NoSavesException>().With.Message.Contains("already running"));
                Thread.Sleep(chance.Next(20));
            }
            finally
            {
                game.Kill();
                game.WaitForExit();
            }
            said += game.StandardOutput.ReadToEnd();

            int saved = int.Parse(said.Split('\n', StringSplitOptions.RemoveEmptyEntries)[^1]);
            using var found = new Preferences(folder);
            int key = found.GetInt(SavingGame.Key);
            Assert.That(key, Is.EqualTo(saved).Or.EqualTo(saved + 1));
            Assert.That((found.GetInt(SavingGame.Door), found.GetText(SavingGame.Notes).Length), Is.EqualTo((key, $"{key}".Length + 200_000)));
            Assert.That(log, Is.Empty);
        }
    }
}
