using System.Reflection;

namespace Latchlight;

/// <summary>Lets the walkthrough call this method of a view to show a hint, instead of naming a button.
/// If the method returns a <see cref="Gesture"/>, the hand points at its button.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class HintMethodAttribute : Attribute;

/// <summary>Finds what hints point at in a view.</summary>
sealed class HintTargets(RoomPart part)
{
    /// <summary>The buttons with this name: their own, or the one that hint="…" gives them in the drawing.</summary>
    public IEnumerable<BaseButton> Targets(string name) => part.Panel.Objects.OfType<BaseButton>().Where(button => button.IsCalled(name));

    /// <summary>The button with this name. If there are several, the first one that can be pressed.</summary>
    public BaseButton? Target(string name) => Targets(name).FirstOrDefault(button => button.IsWithinReach) ?? Targets(name).FirstOrDefault();

    /// <summary>The button that leads to a view or towards it: a short cut, a way, or a button whose row opens it.</summary>
    public BaseButton? WayTo(RoomPart view) =>
        ShortCutTo(view)
        ?? part.CloseUps.Find(view.IsWithin)?.Way
        ?? PressWith(row => row.Flattened().OfType<Effects.Open>().Any(open => view.IsWithin(open.To)))?.Button;

    /// <summary>A short cut to a view. Short cuts don't count if they skip a view where the first look does something, such as finding a clue.</summary>
    BaseButton? ShortCutTo(RoomPart view) => part.Panel.Objects.OfType<GotoButton>()
        .FirstOrDefault(way => way is { IsShortCut: true, IsWithinReach: true, To: { } to, Parent: GotoButton { To.shown.Count: 0 } } && view.IsWithin(to));

    /// <summary>A button that does nothing but open another view, like turning a page.</summary>
    public BaseButton? LeafTo(RoomPart view)
    {
        return PressWith(row => row.All(effect => effect is Effects.Open or Effects.Deeds) && row.OfType<Effects.Open>().Any(LeadsThere))?.Button;

        bool LeadsThere(Effects.Open open) => open.To == view && (open is not Effects.OpenBeside beside || beside.Leads(part) == view);
    }

    /// <summary>The first press within reach whose row is like this.</summary>
    PressRow? PressWith(Func<Effect[], bool> row) => part.Presses.Find(press => press.Button.IsWithinReach && row(press.Row));

    /// <summary>The item that the player must use on a button, if any.</summary>
    public int? ThingFor(BaseButton? button) => part.Presses.Find(press => press.Button == button)?.Item;

    /// <summary>The button that reveals a hidden one, such as a drawer in front of its contents.
    /// If that button is hidden too, the one that reveals it, and so on.</summary>
    public BaseButton? OpenerOf(BaseButton hidden)
    {
        List<BaseButton> way = [hidden];
        for (int i = 0; i < way.Count; i++)
        {
            var openers = part.Presses.Where(press => !way.Contains(press.Button) && Reveals(press.Row, way[i])).Select(press => press.Button).ToList();
            if (openers.Find(opener => opener.IsWithinReach) is { } opener) return opener;
            way.AddRange(openers);
        }
        return null;
    }

    /// <summary>True if a press with this row brings the hidden button into sight. Hints don't name such a press. Its row tells what it shows.</summary>
    bool Reveals(Effect[] row, BaseButton hidden) => !row.Any(effect => effect is Effects.Needs or Effects.Take)
        && row.Flattened().SelectMany(effect => effect is Effects.Do play ? play.ViewFrom(part).RowOf(play.Step) : [effect]).Flattened()
            .Any(effect => effect.Shows.Any(thing => IsIn(hidden, thing)) || effect.Enables.Contains(hidden)
                || effect is Effects.Toggle toggle && toggle.Things.Any(thing => IsIn(hidden, thing) || WaitsFor(hidden, thing)));

    /// <summary>True if the hidden object is in a group that appears only after a clip, or only before it.</summary>
    static bool WaitsFor(SceneObject? hidden, SceneObject clip) =>
        hidden != null && ((hidden.Says("after") ?? hidden.Says("before")) == $"{clip.Panel.Name}.{clip.Name}" || WaitsFor(hidden.Parent, clip));

    /// <summary>A press that advances a step, for steps that don't name a button.</summary>
    public PressRow? PressFor(RoomStep step) => PressWith(row => row.Flattened().Any(effect => part.Walk.Advances(effect, step)));

    /// <summary>The lock that a clue opens, unless it is open already.</summary>
    public Lock? LockFor(string clue) => part.Locks.FirstOrDefault(shut => !shut.IsSolved && shut.Clues.Contains(clue));

    /// <summary>True if a press on this button only brings a refusal.</summary>
    public bool Refuses(BaseButton cover) => part.Presses.Any(press => press.Button == cover && press.Row.Any(effect => effect is Effects.Refuse));

    /// <summary>The hint that a method of the view shows, or the gesture or action that it returns. Null while it waits for something elsewhere.</summary>
    public Action? HintMethod(string? name, object[] arguments)
    {
        if (FindHintMethod(name) is not { } method) return null;
        if (method.ReturnType == typeof(void)) return () => method.Invoke(part, arguments);
        object? hint = method.Invoke(part, arguments);
        return hint is Gesture press ? TipsStepManager.PointAt(press.Button, press.With ?? -1) : (Action?)hint;
    }

    /// <summary>True if a method of the view shows this hint, and does nothing but point at a button.</summary>
    public bool OnlyPoints(TipAction action) => action.type == TipAction.Type.UsageMethod && FindHintMethod(action.roomMethod)?.ReturnType == typeof(Gesture);

    /// <summary>The walkthrough can only call methods with a <see cref="HintMethodAttribute"/>.</summary>
    public MethodInfo? FindHintMethod(string? name)
    {
        var method = part.GetType().GetMethod(name ?? "", BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
        return method?.IsDefined(typeof(HintMethodAttribute)) == true ? method : null;
    }

    internal static bool IsIn(SceneObject? thing, SceneObject around) => thing != null && (thing == around || IsIn(thing.Parent, around));
}
