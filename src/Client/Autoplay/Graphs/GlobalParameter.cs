namespace Morvik.AutoGuide;

/// <summary>Values of the game that graphs can read. They stay until they are replaced.</summary>
public static class GlobalParameter
{
    static readonly Dictionary<ParameterType, object> globalParameters = [];

    // Most values are set ten times a second without a change. They are not stored again, since that would use new memory each time.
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
