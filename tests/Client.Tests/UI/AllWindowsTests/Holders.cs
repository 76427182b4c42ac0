using System.Reflection;

/// <summary>Finds out what keeps an object in memory, for the message of a failed test.</summary>
public static class Holders
{
    const BindingFlags OwnFields = BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>Returns the shortest chain of references from a static field to the object.</summary>
    public static string PathTo(object wanted)
    {
        var seen = new HashSet<object>(ReferenceEqualityComparer.Instance);
        var queue = new Queue<(object Thing, string Path)>();
        foreach (var type in new[] { typeof(SceneObject), typeof(UIPanel), typeof(GameWindows) }.SelectMany(type => type.Assembly.GetTypes())
            .Where(type => !type.ContainsGenericParameters))
        {
            foreach (var field in type.GetFields(OwnFields).Where(field => field is { IsStatic: true, IsLiteral: false }))
                Add(field.GetValue(null), $"{type.Name}.{field.Name}");
        }
        while (queue.TryDequeue(out var entry))
        {
            if (entry.Thing == wanted)
                return entry.Path;
            if (entry.Thing is Array array && !array.GetType().GetElementType()!.IsPrimitive)
            {
                foreach (var item in array)
                    Add(item, entry.Path + "[]");
            }
            for (var type = entry.Thing.GetType(); type is not null && type != typeof(WeakReference); type = type.BaseType)
            {
                foreach (var field in type.GetFields(OwnFields).Where(field => !field.IsStatic && !field.FieldType.IsPrimitive && !field.FieldType.IsPointer))
                    Add(field.GetValue(entry.Thing), $"{entry.Path}.{field.Name}");
            }
        }
        return "something outside the game";

        void Add(object? thing, string path)
        {
            if (thing is not (null or string or Type or MemberInfo or Pointer) && (thing.GetType().IsValueType || seen.Add(thing)))
                queue.Enqueue((thing, path));
        }
    }
}
