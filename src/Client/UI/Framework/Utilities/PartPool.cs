/// <summary>Parts of a list that is filled anew again and again. They are only hidden in between.</summary>
public sealed class PartPool<T>(Func<T> create) where T : Component
{
    readonly List<T> parts = [];
    int activeCount;

    /// <summary>Those that are shown, in their order.</summary>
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
