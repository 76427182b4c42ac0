/// <summary>
/// A bounded set in order of use. It never drops an item by itself: a full set refuses new ones, and the owner
/// takes the least recently used item out.
/// </summary>
public interface PriorityCacheManager<T>
{
    bool empty { get; }
    int count { get; }
    int max { get; set; }

    // Stores a new item, or marks a present one as just used; true only when it was stored.
    bool Add(T item);

    T? RemoveLowestPriority();
    void Clear();
}
