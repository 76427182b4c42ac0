/// <summary>A pool of objects for lists that are often refilled. Unused objects are hidden, not destroyed.</summary>
public sealed class PartPool<T>(Func<T> create) where T : Component
{
    readonly List<T> parts = [];
    int activeCount;

    /// <summary>The visible objects, in the order of the list.</summary>
    public IEnumerable<T> active => parts.Take(activeCount);

    public T Next()
    {
        if (activeCount == parts.Count)
            parts.Add(create());
        var part = parts[activeCount++];
        part.Object.Active = true;
        return part;
    }

    public void Clear()
    {
        foreach (var part in active)
            part.Object.Active = false;
        activeCount = 0;
    }
}
