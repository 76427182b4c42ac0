/// <summary>Cache for small sets: a plain list in order of use. The least recently used item comes first.</summary>
public class ListCacheManager<T> : PriorityCacheManager<T> where T : notnull
{
    readonly List<T> m_caches = [];
    int m_max = 100;

    public bool empty => m_caches.Count == 0;

    public int count => m_caches.Count;

    public int max
    {
        get => m_max;
        set => m_max = value;
    }

    public bool Add(T item)
    {
        var index = m_caches.FindIndex(cache => item.Equals(cache));
        if (index >= 0)
            m_caches.RemoveAt(index);
        else if (m_caches.Count >= m_max)
            return false;
        m_caches.Add(item);
        return index < 0;
    }

    public T? RemoveLowestPriority()
    {
        if (empty)
            return default;

        var item = m_caches[0];
        m_caches.RemoveAt(0);
        return item;
    }

    public void Clear() => m_caches.Clear();
}
