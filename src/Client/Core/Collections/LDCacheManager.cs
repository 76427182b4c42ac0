/*
 * Keeps items from the least to the most recently used. Add puts a new item at the end of the
 * linked list or moves a known one there, and RemoveLowestPriority takes the first. The list, the
 * dictionary and the count describe the same items, so they must change together.
 */
using System.Diagnostics.CodeAnalysis;

/// <summary>Cache for larger sets: a linked list in order of use, with a dictionary to find the node of an item.</summary>
public class LDCacheManager<T> : PriorityCacheManager<T> where T : notnull
{
    CacheBlock<T>? m_cache_block;
    readonly Dictionary<T, CacheBlock<T>> m_cache_blocks = [];
    int m_cache_count;
    int m_max = 100;

    [MemberNotNullWhen(false, nameof(m_cache_block))]
    public bool empty => m_cache_block is null;

    public int count => m_cache_count;

    public int max
    {
        get => m_max;
        // Lowering the limit removes nothing; it only affects later calls of Add.
        set => m_max = value;
    }

    public bool Add(T item)
    {
        if (!empty)
        {
            if (m_cache_blocks.TryGetValue(item, out var present))
            {
                // Takes the first node by reference, because moving that node makes its successor
                // the first.
                present.MoveLast(ref m_cache_block);
                return false;
            }
            if (m_cache_count >= m_max)
                return false;
        }

        var block = new CacheBlock<T>(item);
        if (empty)
            m_cache_block = block;
        else
            m_cache_block.last.ConnectNext(block);
        m_cache_blocks.Add(item, block);
        m_cache_count++;
        return true;
    }

    public T? RemoveLowestPriority()
    {
        if (empty)
            return default;

        var item = m_cache_block.m_cache;
        m_cache_blocks.Remove(item);
        // MoveFirst clears the link back to the removed node. MoveLast recognises the first node
        // by that missing link.
        m_cache_block = m_cache_block.m_next?.MoveFirst();
        m_cache_count--;
        return item;
    }

    public void Clear()
    {
        m_cache_block = null;
        m_cache_blocks.Clear();
        m_cache_count = 0;
    }
}
