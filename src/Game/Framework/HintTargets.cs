using System.Reflection;

namespace Latchlight;

/// <summary>The walkthrough may call this method of a view instead of pointing at something.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class HintMethodAttribute : Attribute;

/// <summary>How hints find what they point at in a view.</summary>
sealed class HintTargets(RoomPart part)
{
    const int LongestWay = 50; // some locks would tell the same press until it is done

    /// <summary>The buttons that hints call by this name: the object itself, or what says hint="…" in the drawing.</summary>
    public IEnumerable<BaseButton> Targets(string name) => part.Panel.Objects.OfType<BaseButton>().Where(button => button.IsCalled(name));

    /// <summary>A name may stand on several buttons: the first that can be pressed is meant.</summary>
    public BaseButton? Target(string name) => Targets(name).FirstOrDefault(button => button.IsWithinReach) ?? Targets(name).FirstOrDefault();

    /// <summary>The button that leads on to a close-up: a short cut, its own way, or one whose row opens it.</summary>
    public BaseButton? WayTo(string view) => ShortCutTo(view) ?? part.gotoButtons.ElementAtOrDefault(int.Parse(view[(part.id.Length + 1)..].Split('_')[0]))
        ?? part.Presses.FirstOrDefault(press => press.Button.IsWithinReach && press.Row.Flattened().OfType<Effects.Open>().Any(effect => $"{view}_".StartsWith($"{effect.To.id}_"))).Button;

    /// <summary>None leads past a view where something awaits the first who looks, such as a clue.</summary>
    BaseButton? ShortCutTo(string view) => part.Panel.Objects.OfType<GotoButton>().FirstOrDefault(way => way is { IsShortCut: true, IsWithinReach: true, Parent: GotoButton first }
        && $"{view}_".StartsWith($"{part.id}_{way.roomId}_") && RoomManager.instance.GetRoomPartById($"{part.id}_{first.roomId}") is { shown.Count: 0 });

    /// <summary>A button that only leads straight to another view, as from page to page.</summary>
    public BaseButton? LeafTo(string view) => part.Presses.FirstOrDefault(press => press.Button.IsWithinReach
        && press.Row.All(effect => effect is Effects.Open or Effects.Deeds) && press.Row.OfType<Effects.Open>().Any(open => open.To.id == view)).Button;

    /// <summary>The thing that a button wants to be touched with, if any.</summary>
    public int? ThingFor(BaseButton? button) => part.Presses.FirstOrDefault(press => press.Button == button).Row?.OfType<Effects.Needs>().FirstOrDefault()?.Item;

    /// <summary>A drawer before its content: no hint names it, but what it does shows the button.</summary>
    public BaseButton? OpenerOf(BaseButton hidden) => part.Presses.Where(press => press.Button.IsWithinReach)
        .FirstOrDefault(press => !press.Row.Any(effect => effect is Effects.Needs or Effects.Take)
            && press.Row.SelectMany(effect => effect is Effects.Do play ? play.ViewFrom(part).SavedSteps.GetValueOrDefault(play.Step).Row ?? [] : [effect]).Flattened()
                .Any(effect => effect is Effects.Show show && show.Things.Any(thing => IsIn(hidden, thing)) || effect is Effects.Enable enable && enable.Buttons.Contains(hidden)
                    || effect is Effects.Toggle toggle && toggle.Things.Any(thing => IsIn(hidden, thing) || WaitsFor(hidden, thing)))).Button;

    /// <summary>The hidden thing lies in a group that is there only after a clip, or only before it.</summary>
    static bool WaitsFor(SceneObject? hidden, SceneObject clip) =>
        hidden != null && ((hidden.Says("after") ?? hidden.Says("before")) == $"{clip.Panel.Name}.{clip.Name}" || WaitsFor(hidden.Parent, clip));

    /// <summary>A press that finishes a step of the walkthrough which names none.</summary>
    public (BaseButton? Button, Effect[]? Row) PressFor(RoomStep step) => part.Presses.FirstOrDefault(press => press.Button.IsWithinReach && press.Row.Flattened().Any(effect => Advances(effect, step)));

    /// <summary>The step tells a lock's clue, but the lock cannot be set yet: a thing for it is missing, or what lies over it only refuses.</summary>
    public bool IsInVain(RoomStep step) => step.actions[step.TipIndex] is { type: TipAction.Type.GameInfo, gameInfo: { } clue }
        && part.Locks.FirstOrDefault(shut => !shut.IsSolved && shut.Clues.Contains(clue)) is { } shut
        && (shut.Way.Take(LongestWay).Any(next => next.With is { } thing && !Inventory.instance.checkCanUseToolById(thing))
            || shut.Way.FirstOrDefault() is { } first && Screen.instance.ButtonAt(first.Button.Middle) is { } cover && Refuses(cover));

    bool Refuses(BaseButton cover) => part.Presses.Any(press => press.Button == cover && press.Row.Any(effect => effect is Effects.Refuse));

    /// <summary>The effect does something for a step of the walkthrough.</summary>
    public bool Advances(Effect effect, RoomStep step) => effect switch
    {
        Effects.Finish finish => part.Steps.ElementAtOrDefault(finish.Step) == step,
        Effects.Deeds deeds => deeds.Any.Exists(deed => part.Steps[deed.Step] == step),
        Effects.Do { Of: null } own => Advances(part.Walk.DeedsBy(own.Step), step) || part.SavedSteps.TryGetValue(own.Step, out var row) && row.Row.Flattened().Any(done => Advances(done, step)),
        _ => false,
    };

    /// <summary>What a method of the view shows that the walkthrough calls. One that returns an action gives it, or null as long as it waits for something from elsewhere.</summary>
    public Action? HintMethod(string? name, object[] arguments) => FindHintMethod(name) switch
    {
        null => null,
        { ReturnType: var type } method when type == typeof(Action) => (Action?)method.Invoke(part, arguments),
        var method => () => method.Invoke(part, arguments),
    };

    /// <summary>Only methods that say so can be called by the walkthrough.</summary>
    public MethodInfo? FindHintMethod(string? name) =>
        part.GetType().GetMethod(name ?? "", BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic) is { } method && method.GetCustomAttribute<HintMethodAttribute>() != null ? method : null;

    static bool IsIn(SceneObject? thing, SceneObject around) => thing != null && (thing == around || IsIn(thing.Parent, around));
}
