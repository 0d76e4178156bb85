using System.Text.RegularExpressions;
using SkiaSharp;

namespace Monkey;

// Everything that must be right whenever the game has come to rest.
sealed partial class Play
{
    const double LongestRest = 120; // a game of memory answers each of many early guesses, one after another
    const int MostWindows = 10;

    /// <summary>Closes all windows, hears out whoever speaks, and waits until nothing moves. Then the player must be able to go on.</summary>
    void Rest()
    {
        double start = Seconds;
        int windows = 0;
        while (Game.Clock.IsBusy || LevelChanger.instance.IsDark || IsSliding
            || Level is { allCanClick: false, IsLeaving: false } || LevelChanger.instance.Current!.HasWindow)
        {
            if (LevelChanger.instance.Current is { HasWindow: true } scene)
            {
                if (++windows > MostWindows) throw new Fault("a window doesn't close");
                scene.Back();
            }
            else if (Level is { allCanClick: false } level && level.Answer(true) is { } next) // somebody speaks, and waits for the player
                Game.Finger.Tap(next.Middle);
            Wait(.1);
            if (compositor != null) Thread.Sleep(5); // painting needs real time
            if (Seconds - start > LongestRest)
            {
                string what = Level is { allCanClick: false } ? "input stays shut" : "something never stops moving";
                throw new Fault($"{Level?.Views.CurrentRoomPart?.id ?? Scene}: {what}");
            }
        }
        var panels = Game.Screen.Panes.OfType<Panel>().Where(panel => panel.IsShown && !panel.IsAway).ToList();
        if (Level is not { IsLeaving: true } && !panels.Exists(panel => Whim.Buttons(panel).Any(Whim.Answers))) throw new Fault($"{Scene}: no button responds");
        if (OneGameInfoControl.Read(reached.Chapter)?.maxLev < reached.Level)
            throw new Fault($"the player won a level, but level {reached.Level} of {reached.Chapter} didn't open");
        if (Level?.Views is not { CurrentRoomPart: { } top } rooms || Level.IsLeaving) return;
        if (top.Panel.TakesPresses?.Invoke() == false) throw new Fault($"{top.id}: a move of a game never ends");
        if (top.IsRoom && !Whim.Buttons(top.Panel).Any(Whim.Answers)) throw new Fault($"{top.id}: no button responds");
        if (!top.IsRoom && Game.Screen.ButtonAt(rooms.Back.Middle) is not InterfaceButton) throw new Fault($"{top.id}: no button leads back");
        if (top.IsRoom && rooms.Parts.FirstOrDefault(part => part != top && part.Panel.IsShown) is { } left)
            throw new Fault($"{left.id} is still visible above {top.id}");
        // Complete items that are alike lie side by side. Pieces of one item are joined.
        int Alike(int id) => Math.Max(1, ToolData.instance.curToolArr.Count(row => row.itemid == id && row.totalNum < 2));
        if (Inventory.instance.Items.Where(item => item.id >= 0).CountBy(item => item.id).Any(item => item.Value > Alike(item.Key)))
            throw new Fault($"the bar contains an item twice\n{Bar()}");
        // An item that the player tries out in the room is pale in the bar.
        if (panels.Find(panel => panel.Offset != default || panel.Zoom != 1 || panel.Alpha < 1 && panel.Name is not ("items" or "back")) is { } half)
            throw new Fault($"{half.Name} stopped half-way: moved by {half.Offset}, zoom {half.Zoom:0.00}, alpha {half.Alpha:0.00}");
    }

    /// <summary>True while a message comes or goes, perhaps one that had to wait until a window was closed.</summary>
    static bool IsSliding => Game.Screen.Panes.OfType<Panel>().Any(panel => panel.IsShown && Game.Clock.IsMoving(panel));

    static string Scene => LevelChanger.instance.Current!.GetType().Name;

    /// <summary>How many actions of the walkthrough are done.</summary>
    public static int Done => Level?.CurRoomSteps.Sum(step => step.TipIndex) ?? 0;

    /// <summary>True if the step presses a button that isn't saved. The player may have undone the step, and finds it done when he returns.</summary>
    static bool IsUnsaved(RoomStep step) => RoomManager.instance.GetRoomPartById(step.roomId) is { } part
        && part.Panel.Objects.OfType<BaseButton>()
            .Any(button => part.IsUnsaved(button) && step.actions.Any(action => action.clickTarget is { } name && button.IsCalled(name)));

    // ---- entering again

    void BeginAnew()
    {
        if (player == null || !isJustWon) return;
        Close();
        if (Bar() != "") throw new Fault($"after a win, the level begins with items in the bar\n{Bar()}");
    }

    void Compare()
    {
        Rest();
        if (!IsThere || player == null || Level!.IsLeaving) return;
        player.GoHome();
        Rest();
        var (look, bar, done, views, wasTouched) = (Kept(), Bar(), Level.CurRoomSteps.ConvertAll(step => step.TipIndex), Views(), isTouched);
        Close();
        if (Bar() != bar) throw new Fault($"the bar has changed after entering the level again\nBefore: {bar}\nAfter: {Bar()}");
        if (Level!.CurRoomSteps.Find(step => step.TipIndex < done[step.stepIndex] || step.TipIndex > done[step.stepIndex] && !IsUnsaved(step)) is { } changed)
            throw new Fault($"{done[changed.stepIndex]} actions of step {changed.stepIndex} in {changed.roomId} were done, but {changed.TipIndex} after entering the level again");
        if (!wasTouched && RoomManager.instance.Parts.Where(LevelLook.CanOpen).FirstOrDefault(part => !AreSame(views[part.id], part) && !RunsOn(part.Panel)) is { } other)
            throw new Fault($"{other.id} looks different after entering the level again");
        var (now, same) = (Kept(), new Dictionary<string, bool>());
        foreach (string thing in look.Keys.Union(now.Keys))
        {
            string before = look.GetValueOrDefault(thing, "not there"), after = now.GetValueOrDefault(thing, "not there"), view = thing.Split(' ')[0];
            if (before == after) continue;
            if (!same.TryGetValue(view, out bool isSame)) same[view] = isSame = AreSame(views[view], RoomManager.instance.GetRoomPartById(view)!);
            if (!isSame) throw new Fault($"{thing} was {before}, but is {after} after entering the level again");
        }
    }

    static Dictionary<string, Panel> Views() => RoomManager.instance.Parts.ToDictionary(part => part.id, part => part.Panel);

    /// <summary>True if the player sees no difference, apart from things that needn't be saved, such as menus and the pieces of boards.
    /// Objects that copy another view are compared there. What a look at the view changes is right as soon as the player looks.</summary>
    static bool AreSame(Panel before, RoomPart part)
    {
        const int Visible = 30, Few = 40;
        var atLook = part == RoomManager.instance.CurrentRoomPart ? [] : part.AtLook.SelectMany(effect => effect.Changes).ToHashSet();
        var loose = (from pair in before.Objects.Zip(part.Panel.Objects)
                     where part.IsUnsaved(pair.Second) || atLook.Contains(pair.Second) || pair.Second.IsTied
                         || pair.First.Position != pair.Second.Position || pair.First.Rotation != pair.Second.Rotation
                     select (Old: pair.First, Now: pair.Second, WasActive: pair.Second.Visible)).ToList();
        foreach (var (old, now, _) in loose)
        {
            old.Visible = now.Visible = false;
            if (part.IsUnsaved(now) && (old, now) is (Anim was, Anim clip)) was.Pose(clip.Time); // objects that the clip moves may be elsewhere
        }
        int differences = Bytes(before).Zip(Bytes(part.Panel)).Count(pair => Math.Abs(pair.First - pair.Second) > Visible);
        foreach (var (_, now, wasActive) in loose) now.Visible = wasActive;
        return differences < Few;
    }

    /// <summary>True if something in the view changes by itself, such as a clock. It can't look the same later.</summary>
    bool RunsOn(Panel view)
    {
        byte[] before = Bytes(view);
        Wait(1);
        return !Bytes(view).SequenceEqual(before);
    }

    static byte[] Bytes(Panel view)
    {
        foreach (var clip in view.Objects.OfType<Anim>().Where(clip => clip.Loops)) clip.Pose(0);
        using var image = view.Refresh(.25f / view.Scale).Picture.AsImage();
        using var picture = SKBitmap.FromImage(image);
        return picture.Bytes;
    }

    /// <summary>The look of everything that steps have changed. Other objects, and all positions, may belong to a board, which isn't saved.</summary>
    static Dictionary<string, string> Kept()
    {
        var kept = (from part in RoomManager.instance.Parts
                    from effect in part.SavedSteps.Values.SelectMany(step => step.Row).Flattened()
                    from thing in effect.Changes
                    select $"{thing.Panel.Name} {thing.Name}").ToHashSet();
        return LevelLook.LookNow().Where(look => kept.Contains(look.Key)).ToDictionary(look => look.Key, look => Places().Replace(look.Value, ""));
    }

    [GeneratedRegex(@"(?<=shown.*) -?\d+ -?\d+ -?\d+ [\d.]+$")]
    private static partial Regex Places();

    static string Bar()
    {
        var items = Inventory.instance.Items.Where(item => item.id >= 0);
        return string.Join(", ", items.Select(item => $"item {item.id} {item.curNum}/{item.totalNum} for {item.useNum}").Order());
    }
}
