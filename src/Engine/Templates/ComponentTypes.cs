using System.Reflection;

namespace Engine;

/// <summary>Finds component classes by the names that templates use.</summary>
static class ComponentTypes
{
    static readonly HashSet<Assembly> Known = [];
    static readonly Dictionary<string, Type?> Names = [];

    static ComponentTypes() => Add(typeof(ComponentTypes).Assembly);

    public static void Add(Assembly assembly)
    {
        if (!Known.Add(assembly))
            return;
        foreach (var type in assembly.GetTypes())
        {
            if (type.IsAbstract || type.ContainsGenericParameters || !type.IsSubclassOf(typeof(Component)))
                continue;
            // A name that two classes share is of no use; with what stands before it, it is.
            Names[type.Name] = Names.ContainsKey(type.Name) ? null : type;
            var before = type.DeclaringType?.Name ?? type.Namespace;
            Names[$"{before?[(before.LastIndexOf('.') + 1)..]}-{type.Name}"] = type;
        }
    }

    /// <summary>The name by which a class is found again.</summary>
    public static string NameOf(Type type) =>
        Names.GetValueOrDefault(type.Name) == type ? type.Name : Names.First(n => n.Value == type).Key;

    /// <summary>The class of that name; an error text when there is none.</summary>
    public static Type? Find(string name, out string error)
    {
        error = "";
        if (Names.TryGetValue(name, out var type) && type is not null)
            return type;
        var alike = Names.Keys.Where(n => n.EndsWith("-" + name, StringComparison.Ordinal)).ToList();
        error = alike.Count > 0
            ? $"Several classes are called '{name}'; write {string.Join(" or ", alike)}."
            : $"There is no component or block '{name}'.";
        return null;
    }
}
