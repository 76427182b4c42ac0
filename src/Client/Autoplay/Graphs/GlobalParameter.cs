namespace Morvik.AutoGuide;

/// <summary>Game values that graphs can read, such as the character's health. They stay until they are replaced.</summary>
public static class GlobalParameter
{
    static readonly Dictionary<ParameterType, object> globalParameters = [];

    // Most values are set ten times per second without changing. Storing them again would allocate memory each time.
    public static void Set<T>(ParameterType key, T value) where T : notnull
    {
        if (!globalParameters.TryGetValue(key, out var known) || known is not T old || !EqualityComparer<T>.Default.Equals(old, value))
            globalParameters[key] = value;
    }

    public static object Get(ParameterType key) => globalParameters.TryGetValue(key, out var value) ? value
        : throw new KeyNotFoundException($"Auto-play was not told {key} yet: set it with {nameof(GlobalParameter)}.{nameof(Set)} before the graph is built.");

    public static T Get<T>(ParameterType key, T defaultValue) => globalParameters.TryGetValue(key, out var value) ? (T)value : defaultValue;

    public static void Clear() => globalParameters.Clear();
}
