using static Latchlight.TipAction.Type;

namespace Latchlight.Tests;

public class WalkthroughTests
{
    static readonly Dictionary<string, List<RoomStep>> all = LevelFolder.All.ToDictionary(scene => scene, AllStep.Of);

    // The numbers of the original design. They show when an edit loses or doubles a row, which would confuse saved games, because they know a row by its place. Levels with higher numbers came later.
    [TestCase("Elmaq", 54, 1145, 560, 328, 185, 79, 25, 6)]
    [TestCase("Dovra", 54, 1106, 541, 366, 136, 85, 20, 23)]
    [TestCase("Cedrin", 54, 1043, 582, 364, 133, 77, 30, 20)]
    [TestCase("Birsk", 54, 801, 465, 295, 105, 78, 22, 1)]
    [TestCase("Ambrel", 50, 732, 437, 266, 114, 67, 41, 1)]
    public void A_chapter_is_complete(string chapter, int levels, int steps, int clicks, int uses, int clues, int games, int visits, int methods)
    {
        var lists = all.Where(level => level.Key.Split('_') is var name && name[0] == chapter && int.Parse(name[1]) <= levels).Select(level => level.Value).ToList();
        var types = lists.SelectMany(list => list).SelectMany(step => step.actions).ToLookup(action => action.type);
        Assert.That((lists.Count, lists.Sum(list => list.Count)), Is.EqualTo((levels, steps)));
        Assert.That(new[] { Click, UseItem, TipAction.Type.GameInfo, PassGame, Empty, UsageMethod }.Select(type => types[type].Count()), Is.EqualTo(new[] { clicks, uses, clues, games, visits, methods }));
        Assert.That(lists, Has.All.All.Matches<RoomStep>(step => !step.HasFinish), "a step without actions");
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
        var actions = step.actions.Select(action => $"{action.type} {action.clickTarget ?? "-"} {action.toolTarget} {action.toolId} {action.gameInfo ?? "-"} {action.roomMethod}({string.Join(',', action.parameter)})");
        Assert.That($"{step.roomId} '{step.stepName}' {string.Join(", ", actions)}", Is.EqualTo(expected));
    }

    [Test]
    public void Each_level_has_its_own_walkthrough_numbered_for_the_reports()
    {
        Assert.That(LevelList.Hidden.Select(level => level.LevelName), Is.EquivalentTo("01 4 18 29 40 41 43 48 51 52 53 54".Split(' ').Select(number => $"Birsk_{number}").Append("Ambrel_7")),
            "add a new level to LevelList, or here if it isn't part of a chapter's order");
        foreach (var (chapter, levels) in LevelList.AllRoomName.Zip(LevelList.AllLevels)) Assert.That(levels, Has.All.Matches<LevelData>(level => level.LevelName.StartsWith(chapter + "_")));
        var unused = new Dictionary<string, List<RoomStep>>(all);
        foreach (var level in LevelList.AllLevels.SelectMany(levels => levels).Concat(LevelList.Hidden))
        {
            Assert.That(unused.Remove(level.LevelName, out var steps), $"{level.LevelName} comes twice or has no walkthrough");
            var numbers = level.LevelSteps.SelectMany(step => step.actions.Select(action => (step.stepIndex, action.tipStepArrayIndex, action.tipIndex, action.tipRoomName)));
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
