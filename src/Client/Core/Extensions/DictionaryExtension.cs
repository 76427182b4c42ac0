namespace SystemExtension.Collections.Generic.Dictionary;

/// <summary>Extensions for all kinds of dictionaries. Sorted dictionaries return their keys in sorted order.</summary>
public static class Extension
{
    public static K[] GetKeys<K, V>(this IDictionary<K, V> map) => [.. map.Keys];

    public static V[] GetValues<K, V>(this IDictionary<K, V> map) => [.. map.Values];

    public static V? TryGetValue<K, V>(this IDictionary<K, V> map, K key) =>
        map.TryGetValue(key, out var value) ? value : default;

    public static V TryGetValue<K, V>(this IDictionary<K, V> map, K key, V fallback) =>
        map.TryGetValue(key, out var value) ? value : fallback;

    public static V TryCreateKey<K, V>(this IDictionary<K, V> map, K key) where V : new()
    {
        if (!map.TryGetValue(key, out var value))
        {
            value = new V();
            map.Add(key, value);
        }
        return value;
    }

    public static void TryCreateKey<K, V>(this IDictionary<K, V> map, K key, out V value) where V : new() =>
        value = map.TryCreateKey(key);

    /// <summary>Adds a value or, in spite of the name, replaces an existing one.</summary>
    public static void TryAddValue<K, V>(this IDictionary<K, V> map, K key, V value) => map[key] = value;
}
