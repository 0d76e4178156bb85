using System.Reflection;
using Art;

namespace Engine;

/// <summary>Marks a field that gets the group of the same name in the drawing, though the code seems to leave it empty.
/// The fields of levels need no mark, because their whole projects have it.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Assembly)]
public sealed class FromDrawingAttribute : Attribute;

/// <summary>Fills the fields of a class with the groups of the same name in its drawing: <c>Anim ani0;</c> gets the group "ani0".</summary>
/// <remarks>An array gets <c>name0 name1 …</c>, an array of arrays <c>name0_0 name0_1 … name1_0 …</c>.</remarks>
public sealed class Binding
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    readonly Dictionary<string, FieldInfo> fields = [];

    /// <param name="owner">The class whose fields are filled, including inherited ones.</param>
    public Binding(Type owner)
    {
        for (var type = owner; type != null && type != typeof(object); type = type.BaseType)
            foreach (var field in type.GetFields(Own))
                if (!field.Name.StartsWith('<') && typeof(SceneObject).IsAssignableFrom(KindOf(field.FieldType)) && IsMarked(field))
                    fields.TryAdd(field.Name, field);

        static bool IsMarked(FieldInfo field) =>
            field.IsDefined(typeof(FromDrawingAttribute)) || field.DeclaringType!.Assembly.IsDefined(typeof(FromDrawingAttribute));
    }

    /// <summary>Creates the kind of object that a field asks for.
    /// Null if no field does, or if its type is plain SceneObject: then the drawing decides whether the group is a clip, a line or something else.</summary>
    public SceneObject? Make(Node node)
    {
        if (FieldFor(node.Id) is not { } field) return null;
        var kind = KindOf(field.FieldType);
        return kind == typeof(SceneObject) ? null : (SceneObject)Activator.CreateInstance(kind, nonPublic: true)!;
    }

    /// <summary>True if some field can't stay empty.</summary>
    public bool IsNeeded => !fields.Values.All(IsOptional);

    /// <summary>True if a field asks for this group.</summary>
    public bool Uses(string group) => FieldFor(group) != null;

    /// <exception cref="ArtException">The drawing has no group for a field.</exception>
    public void Fill(object owner, Panel panel)
    {
        foreach (var (name, field) in fields)
        {
            object? found = field.FieldType.IsArray ? (object?)ArrayFor(panel, name, field.FieldType.GetElementType()!) : panel.Find(name);
            if (found == null && !IsOptional(field))
            {
                string cure = Mistake.Suggest(name, panel.Objects.Select(thing => thing.Name));
                throw new ArtException(panel.File, 1, $"there is no group '{name}' for {field.DeclaringType!.Name}.{cure}");
            }
            field.SetValue(owner, found);
        }
    }

    // name0 name1 …, as many as there are
    static Array? ArrayFor(Panel panel, string name, Type kind)
    {
        var all = new List<object>();
        while (Next() is { } next) all.Add(next);
        if (all.Count == 0) return null;
        var array = Array.CreateInstance(kind, all.Count);
        for (int i = 0; i < all.Count; i++) array.SetValue(all[i], i);
        return array;

        object? Next() => kind.IsArray ? ArrayFor(panel, $"{name}{all.Count}_", kind.GetElementType()!) : panel.Find($"{name}{all.Count}");
    }

    FieldInfo? FieldFor(string group)
    {
        if (fields.TryGetValue(group, out var field) && !field.FieldType.IsArray) return field;
        // The name of an array may itself end in a digit.
        for (int end = group.Length - 1; end > 0 && (char.IsAsciiDigit(group[end]) || group[end] == '_'); end--)
            if (fields.TryGetValue(group[..end], out field) && field.FieldType.IsArray) return field;
        return null;
    }

    static Type KindOf(Type type) => type.IsArray ? KindOf(type.GetElementType()!) : type;

    // A field written "Anim?" may stay empty.
    static bool IsOptional(FieldInfo field) => new NullabilityInfoContext().Create(field).WriteState == NullabilityState.Nullable;
}
