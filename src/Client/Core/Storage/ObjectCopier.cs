using System.Reflection;
using System.Runtime.CompilerServices;

/// <summary>
/// Copies an object and everything that it refers to, including private fields. Shared and circular references are preserved.
/// </summary>
internal sealed class ObjectCopier
{
    readonly Dictionary<object, object> _copies = new(ReferenceEqualityComparer.Instance);

    public static T Copy<T>(T source)
    {
        var copier = new ObjectCopier();
        var copy = (T)copier.CopyObject(source)!;
        foreach (var copied in copier._copies.Values)
            Rehash(copied);
        return copy;
    }

    object? CopyObject(object? source)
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
        for (var type = source.GetType(); type is not null; type = type.BaseType)
        {
            foreach (var field in type.GetFields(
                BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                field.SetValue(copy, CopyObject(field.GetValue(source)));
        }
        return copy;
    }

    Array CopyArray(Array source)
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

    // Rebuilds copied hash tables, because copied keys have different hash codes if these depend on the object's identity.
    static void Rehash(object copy)
    {
        var type = copy.GetType();
        var refill = !type.IsGenericType ? null
            : type.GetGenericTypeDefinition() == typeof(Dictionary<,>) ? nameof(RefillMap)
            : type.GetGenericTypeDefinition() == typeof(HashSet<>) ? nameof(RefillSet)
            : null;
        if (refill is not null)
            typeof(ObjectCopier).GetMethod(refill, BindingFlags.Static | BindingFlags.NonPublic)!
                .MakeGenericMethod(type.GetGenericArguments()).Invoke(null, [copy]);
    }

    static void RefillMap<K, V>(Dictionary<K, V> map) where K : notnull
    {
        var entries = map.ToArray();
        map.Clear();
        foreach (var (key, value) in entries)
            map.Add(key, value);
    }

    static void RefillSet<T>(HashSet<T> set)
    {
        var items = set.ToArray();
        set.Clear();
        set.UnionWith(items);
    }
}
