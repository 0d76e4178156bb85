using System.Reflection;
using Engine;

namespace Latchlight;

/// <summary>The walkthrough may call this method of a view instead of pointing at something.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class HintMethodAttribute : Attribute;

// How hints find what they point at.
public abstract partial class RoomPart
{
    /// <summary>The buttons that hints call by this name: the object itself, or what says hint="…" in the drawing.</summary>
    public IEnumerable<BaseButton> Targets(string name) => Panel.Objects.OfType<BaseButton>().Where(button => button.Name == name || button.HintName == name);

    /// <summary>A name may stand on several buttons: the first that can be pressed is meant.</summary>
    public BaseButton? Target(string name) => Targets(name).FirstOrDefault(button => button.IsShown && button.CanClick) ?? Targets(name).FirstOrDefault();

    /// <summary>It does something for a step of the walkthrough.</summary>
    public bool Advances(Effect effect, RoomStep step) => effect switch
    {
        Effects.Finish finish => Steps.ElementAtOrDefault(finish.Step) == step,
        Effects.Deeds deeds => deeds.Any.Exists(deed => Steps[deed.Step] == step),
        Effects.Do { Of: null } own => Advances(DeedsBy(own.Step), step) || SavedSteps.TryGetValue(own.Step, out var row) && row.Row.SelectMany(done => done.All).Any(done => Advances(done, step)),
        _ => false,
    };

    /// <summary>Only methods that say so can be called by the walkthrough.</summary>
    internal Action? HintMethod(string? name, object[] arguments)
    {
        var method = GetType().GetMethod(name ?? "", BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
        if (method?.GetCustomAttribute<HintMethodAttribute>() != null) return () => method.Invoke(this, arguments);
        Log.Error($"{this} has no hint method '{name}'.");
        return null;
    }
}
