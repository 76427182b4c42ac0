using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>A field that templates can set.</summary>
sealed class BoundField
{
    static readonly ConcurrentDictionary<Type, BoundField[]> Known = new();

    readonly FieldInfo _field;
    bool? _isRequired;

    BoundField(FieldInfo field)
    {
        _field = field;
        Name = Cloning.BoundName(field).TrimStart('_');
        IsList = field.FieldType.IsArray || field.FieldType.IsGenericType && field.FieldType.IsAssignableTo(typeof(IList));
        ItemType = !IsList ? field.FieldType : field.FieldType.GetElementType() ?? field.FieldType.GetGenericArguments()[0];
        IsPart = ItemType.IsAssignableTo(typeof(Component)) || ItemType.IsAssignableTo(typeof(Transform)) || ItemType == typeof(SceneObject)
            || ItemType.IsInterface && !IsList;
    }

    /// <summary>Name of the field in templates, without the underscore of private fields.</summary>
    public string Name { get; }

    public Type Type => _field.FieldType;

    /// <summary>Type of the field's value; for lists, the type of one element.</summary>
    public Type ItemType { get; }

    public bool IsList { get; }

    /// <summary>Whether the field refers to objects in the template or to their components.</summary>
    public bool IsPart { get; }

    /// <summary>Whether the template must set the field, because its type does not allow null.</summary>
    public bool IsRequired => _isRequired ??= !Type.IsValueType && new NullabilityInfoContext().Create(_field).ReadState == NullabilityState.NotNull;

    public static BoundField[] Of(Type type) => Known.GetOrAdd(type, static t => [.. Cloning.BoundFields(t).Select(f => new BoundField(f))]);

    public static BoundField? Find(Type type, string name) =>
        Array.Find(Of(type), f => f.Name.Equals(name.TrimStart('_'), StringComparison.OrdinalIgnoreCase));

    public object? Get(object owner) => _field.GetValue(owner);

    public void Set(object owner, object? value) => _field.SetValue(owner, value);

    /// <summary>Sets the field to a single value, or to a list of values.</summary>
    public void SetAll(object owner, IReadOnlyList<object?> values)
    {
        if (!IsList)
        {
            Set(owner, values.Count > 0 ? values[0] : null);
            return;
        }
        var array = Array.CreateInstance(ItemType, values.Count);
        for (var i = 0; i < values.Count; i++)
            array.SetValue(values[i], i);
        Set(owner, Type.IsArray ? array : Activator.CreateInstance(Type, array));
    }
}
