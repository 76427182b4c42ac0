using System.Reflection;
using System.Runtime.CompilerServices;

// Copies a whole object graph field by field, private ones included; shared and circular references stay so.
internal sealed class ObjectCopier
{
    private readonly Dictionary<object, object> _copies = new(ReferenceEqualityComparer.Instance);

    public static T Copy<T>(T source)
    {
        var copier = new ObjectCopier();
        var copy = (T)copier.CopyObject(source)!;
        foreach (var copied in copier._copies.Values)
            Rehash(copied);
        return copy;
    }

    private object? CopyObject(object? source)
    {
        if (source is null or string or Type or Delegate or Pointer || source.GetType().IsPrimitive)
            return source;
        if (_copies.TryGetValue(source, out var known))
            return known;
        if (source is Array array)
            return CopyArray(array);

        var copy = RuntimeHelpers.GetUninitializedObject(source.GetType());
        if (!source.GetType().IsValueType)
            _copies.Add(source, copy);
        for (var type = source.GetType(); type != null; type = type.BaseType)
            foreach (var field in type.GetFields(
                BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                field.SetValue(copy, CopyObject(field.GetValue(source)));
        return copy;
    }

    private Array CopyArray(Array source)
    {
        var copy = (Array)source.Clone();
        _copies.Add(source, copy);
        if (source.GetType().GetElementType() is { IsPrimitive: false } element && element != typeof(string))
        {
            var at = new int[source.Rank];
            foreach (var item in source)
            {
                copy.SetValue(CopyObject(item), at);
                for (var rank = source.Rank - 1; rank >= 0 && ++at[rank] == source.GetLength(rank) && rank > 0; rank--)
                    at[rank] = 0;
            }
        }
        return copy;
    }

    // Keys that hash by identity have another hash code as copies, so the tables are filled again.
    private static void Rehash(object copy)
    {
        var type = copy.GetType();
        var refill = !type.IsGenericType ? null
            : type.GetGenericTypeDefinition() == typeof(Dictionary<,>) ? nameof(RefillMap)
            : type.GetGenericTypeDefinition() == typeof(HashSet<>) ? nameof(RefillSet)
            : null;
        if (refill != null)
            typeof(ObjectCopier).GetMethod(refill, BindingFlags.Static | BindingFlags.NonPublic)!
                .MakeGenericMethod(type.GetGenericArguments()).Invoke(null, [copy]);
    }

    private static void RefillMap<K, V>(Dictionary<K, V> map) where K : notnull
    {
        var entries = map.ToArray();
        map.Clear();
        foreach (var (key, value) in entries)
            map.Add(key, value);
    }

    private static void RefillSet<T>(HashSet<T> set)
    {
        var items = set.ToArray();
        set.Clear();
        set.UnionWith(items);
    }
}
