using static Latchlight.TipAction.Type;

namespace Latchlight.Tests;

public class WalkthroughTests
{
    static readonly Dictionary<string, List<RoomStep>> all = LevelFolder.All.ToDictionary(scene => scene, AllStep.Of);

    const string IfNumbersDiffer = "If you have added to a walkthrough, write the new numbers here. New lines belong right before the exit, and further actions at the end of their line, because players have saved games. If you have added nothing, a line was lost or doubled: git diff shows where.";

    // How much the walkthroughs of each chapter hold: levels, steps, and actions of each kind. Levels with higher numbers came later and aren't counted.
    [TestCase("Elmaq", 54, 1145, 560, 328, 185, 79, 25, 6)]
    [TestCase("Dovra", 54, 1106, 541, 366, 136, 85, 20, 23)]
    [TestCase("Cedrin", 54, 1043, 582, 364, 133, 77, 30, 20)]
    [TestCase("Birsk", 54, 801, 465, 295, 105, 78, 22, 1)]
    [TestCase("Ambrel", 50, 732, 437, 266, 114, 67, 41, 1)]
    public void A_chapter_is_complete(string chapter, int levels, int steps, int clicks, int uses, int clues, int games, int visits, int methods)
    {
        var lists = all.Where(level => level.Key.Split('_') is var name && name[0] == chapter && int.Parse(name[1]) <= levels).Select(level => level.Value)
            .ToList();
        var types = lists.SelectMany(list => list).SelectMany(step => step.actions).ToLookup(action => action.type);
        Assert.That((lists.Count, lists.Sum(list => list.Count)), Is.EqualTo((levels, steps)), IfNumbersDiffer);
        Assert.That(new[] { Click, UseItem, TipAction.Type.GameInfo, PassGame, Empty, UsageMethod }.Select(type => types[type].Count()),
            Is.EqualTo(new[] { clicks, uses, clues, games, visits, methods }), IfNumbersDiffer);
        Assert.That(lists, Has.All.All.Matches<RoomStep>(step => !step.HasFinish), "a step without actions");
    }

    // The order in which players have the levels. Saved games know chapters and levels by their places,
    // so a new level may only follow at the end of its chapter.
    [TestCase(0, "Elmaq", "01 04 02 03 05 07 06 08 10 09 26 32 11 13 16 15 14 20 19 18 35 34 33 28 31 21 22 25 29 52 27 54 39 23 17 30 36 37 53 40 24 44 42 41 46 47 38 49 45 50 51 12 48 43")]
    [TestCase(1, "Dovra", "01 02 33 04 15 29 13 26 19 12 11 16 07 06 18 28 17 08 32 30 22 35 34 23 03 31 09 21 25 46 14 37 20 44 24 42 27 49 45 40 41 05 43 38 36 10 47 48 39 50 52 53 51 54")]
    [TestCase(2, "Cedrin", "1 02 03 04 05 9 11 08 10 13 32 7 06 14 22 28 31 33 34 42 17 23 37 36 53 35 39 24 26 50 27 15 18 30 16 19 41 45 43 44 40 21 20 38 46 47 54 12 49 48 51 52 25 29")]
    [TestCase(3, "Birsk", "2 3 17 05 06 13 09 16 26 12 32 22 11 23 15 39 21 14 31 19 36 25 33 07 10 38 35 27 24 20 44 28 8 46 37 42 45 47 34 49 50 30")]
    [TestCase(4, "Ambrel", "9 35 40 39 37 16 12 14 48 21 17 1 22 13 19 23 33 38 10 15 49 4 27 5 6 3 32 42 11 41 34 36 18 20 24 25 2 31 47 26 8 28 43 44 45 46 29 30 50")]
    public void Every_level_keeps_its_place(int place, string chapter, string numbers)
    {
        var known = numbers.Split(' ').Select(number => $"{chapter}_{number}").ToList();
        Assert.That(LevelList.AllRoomName[place], Is.EqualTo(chapter));
        Assert.That(LevelList.AllLevels[place].Take(known.Count).Select(level => level.LevelName),
            Is.EqualTo(known), "add new levels at the end of the chapter");
    }

    [TestCase("Elmaq_01", 0, "01_1 '拾取钥匙' Click GetMc0 OpenBtn 0 - ()")]
    [TestCase("Elmaq_01", 17, "01 '逃脱' Click Next0 OpenBtn 0 - ()")]
    [TestCase("Elmaq_02", 7, "02_3 '使用纸张1' GameInfo GetMc OpenBtn 0 Elmaq_02_Mask3 (), UseItem GetMc OpenBtn1 4 - ()")]
    [TestCase("Elmaq_19", 3, "tool_1 '滑动解锁' UsageMethod GetMc OpenBtn 0 - DoHit(0)")]
    [TestCase("Elmaq_32", 18, "tool_1 '输入密码 ' GameInfo GetMc OpenBtn 0 Elmaq_32_GameInfo1 ()")]
    [TestCase("Cedrin_45", 1, "45_3 '' Empty GetMc OpenBtn 0 - ()")]
    [TestCase("Birsk_21", 4, "21_2 '' Click - OpenBtn 0 - ()")]
    [TestCase("Birsk_45", 7, "45_4_1 '' Empty GetMc OpenBtn 0 - (), Click GetMc0 OpenBtn 0 - ()")]
    [TestCase("Ambrel_50", 0, "50_0_0 '' PassGame GetMc OpenBtn 0 - ()")]
    public void A_row_becomes_a_step(string level, int index, string expected)
    {
        var step = all[level][index];
        var actions = step.actions.Select(action => $"{action.type} {action.clickTarget ?? "-"} {action.toolTarget} {action.toolId} "
            + $"{action.gameInfo ?? "-"} {action.roomMethod}({string.Join(',', action.parameter)})");
        Assert.That($"{step.roomId} '{step.stepName}' {string.Join(", ", actions)}", Is.EqualTo(expected));
    }

    [Test]
    public void Each_level_has_its_own_walkthrough_numbered_for_the_reports()
    {
        Assert.That(LevelList.Hidden.Select(level => level.LevelName),
            Is.EquivalentTo("01 4 18 29 40 41 43 48 51 52 53 54".Split(' ').Select(number => $"Birsk_{number}").Append("Ambrel_7")),
            "add a new level to its chapter in Chapter.cs, or here if it isn't part of a chapter's order");
        foreach (var (chapter, levels) in LevelList.AllRoomName.Zip(LevelList.AllLevels))
            Assert.That(levels, Has.All.Matches<LevelData>(level => level.LevelName.StartsWith(chapter + "_")));
        var unused = new Dictionary<string, List<RoomStep>>(all);
        foreach (var level in LevelList.AllLevels.SelectMany(levels => levels).Concat(LevelList.Hidden))
        {
            Assert.That(unused.Remove(level.LevelName, out var steps), $"{level.LevelName} comes twice or has no walkthrough");
            var numbers =
                from step in level.LevelSteps
                from action in step.actions
                select (step.stepIndex, action.tipStepArrayIndex, action.tipIndex, action.tipRoomName);
            Assert.That(numbers, Is.EqualTo(steps!.SelectMany((step, i) => step.actions.Select((_, j) => (i, i, j, step.roomId)))));
        }
    }

    [Test]
    public void A_walkthrough_starts_from_the_beginning_again()
    {
        RoomStep Step(int done) => new() { actions = [new(), new(), new()], TipIndex = done, stepIndex = 4, AllStepIndex = 4 };
        var steps = new List<RoomStep> { Step(1), Step(3), Step(5) };
        Assert.That(steps.Select(step => step.HasFinish), Is.EqualTo(new[] { false, true, true }));
        (steps[0].HasFinish, steps[1].HasFinish) = (true, false);
        Assert.That(steps.Select(step => step.TipIndex), Is.EqualTo(new[] { 3, 3, 5 }));
        AllStep.resetRoomStep(steps);
        Assert.That(steps.Select(step => (step.TipIndex, step.stepIndex, step.AllStepIndex)), Has.All.EqualTo((0, 4, 4)));
    }
}
