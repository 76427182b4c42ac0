/// <summary>
/// A set with a limited size, in order of use. A full set refuses new items: it never removes items itself, so its owner must first remove
/// the least recently used one.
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
