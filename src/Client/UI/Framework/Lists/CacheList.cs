/// <summary>A pool of list cells. When the list is cleared, some of them are kept for reuse.</summary>
public sealed class CacheList<T>(Func<T> onCreate) where T : Component
{
    const int maxCache = 20;

    // List cells: first those in use, then the free ones.
    readonly List<T> cache = [];
    int activeCount;

    public int ActiveCount => activeCount;

    public T Get()
    {
        if (activeCount == cache.Count)
            cache.Add(onCreate());
        else
            cache[activeCount].Object.Active = true;
        return cache[activeCount++];
    }

    /// <summary>Removes a cell from the list and destroys it. It is not kept for reuse.</summary>
    public void Return(T cell)
    {
        var index = cache.IndexOf(cell);
        if (index < 0)
            return;
        cache.RemoveAt(index);
        cell.Object.Destroy();
        if (index < activeCount)
            activeCount--;
    }

    public void Clear()
    {
        activeCount = 0;
        for (var i = cache.Count - 1; i >= 0; i--)
        {
            if (i < maxCache)
                cache[i].Object.Active = false;
            else
            {
                cache[i].Object.Destroy();
                cache.RemoveAt(i);
            }
        }
    }

    public IEnumerable<T> Seek() => cache.Where(static cell => cell.Object.Active);
}
