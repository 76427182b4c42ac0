/// <summary>
/// A set with a limited size, in order of use. It never removes items itself: a full set refuses new items, and its owner must remove the
/// least recently used one.
/// </summary>
public interface PriorityCacheManager<T>
{
    bool empty { get; }
    int count { get; }
    int max { get; set; }

    // Adds a new item, or marks an existing one as just used. Returns true only if the item was added.
    bool Add(T item);

    T? RemoveLowestPriority();
    void Clear();
}
