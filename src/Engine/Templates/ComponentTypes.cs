using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Engine;

/// <summary>Finds component classes by the names that templates use.</summary>
static class ComponentTypes
{
    static readonly HashSet<Assembly> Known = [];

    // Classes by name, read from the assemblies' metadata. Loading all classes to find the components would make the program start a tenth
    // of a second later.
    static readonly Dictionary<string, List<(Module Module, int Token)>> Classes = [];
    static readonly ConcurrentDictionary<string, Type[]> Components = [];

    static ComponentTypes() => Add(typeof(ComponentTypes).Assembly);

    public static unsafe void Add(Assembly assembly)
    {
        if (!Known.Add(assembly) || !assembly.TryGetRawMetadata(out var start, out var length))
            return;
        var metadata = new MetadataReader(start, length);
        foreach (var handle in metadata.TypeDefinitions)
        {
            var type = metadata.GetTypeDefinition(handle);
            if ((type.Attributes & TypeAttributes.Abstract) != 0 || metadata.StringComparer.StartsWith(type.Name, "<"))
                continue;
            var name = metadata.GetString(type.Name);
            if (!Classes.TryGetValue(name, out var alike))
                Classes[name] = alike = [];
            alike.Add((assembly.ManifestModule, MetadataTokens.GetToken(handle)));
        }
        Components.Clear();
    }

    /// <summary>Returns the name by which templates refer to a class.</summary>
    public static string NameOf(Type type) => Called(type.Name).Length == 1 ? type.Name : LongNameOf(type);

    /// <summary>Finds a component class by its name; if there is none, returns null and an error text.</summary>
    public static Type? Find(string name, out string error)
    {
        error = "";
        var alike = Called(name[(name.LastIndexOf('-') + 1)..]);
        // If several classes share a name, templates must write the longer name, which begins with the namespace or the surrounding class.
        var type = name.Contains('-') ? Array.FindLast(alike, type => LongNameOf(type) == name) : alike.Length == 1 ? alike[0] : null;
        if (type is null)
        {
            error = alike.Length > 1 && !name.Contains('-')
                ? $"Several classes are called '{name}'; write {string.Join(" or ", alike.Select(LongNameOf))}."
                : $"There is no component or block '{name}'.";
        }
        return type;
    }

    static Type[] Called(string name) => Components.GetOrAdd(name, static name => !Classes.TryGetValue(name, out var alike) ? []
        : [.. alike.Select(place => place.Module.ResolveType(place.Token)).Where(type => !type.ContainsGenericParameters && type.IsSubclassOf(typeof(Component)))]);

    static string LongNameOf(Type type)
    {
        var before = type.DeclaringType?.Name ?? type.Namespace;
        return $"{before?[(before.LastIndexOf('.') + 1)..]}-{type.Name}";
    }
}
