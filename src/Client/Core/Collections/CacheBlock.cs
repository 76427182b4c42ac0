/// <summary>
/// Node of a doubly linked list that has no list object: the owner keeps the first node and passes
/// it by reference when a move may change it.
/// </summary>
public class CacheBlock<T>(T cache)
{
    public CacheBlock<T>? m_previous;
    public CacheBlock<T>? m_next;
    public readonly T m_cache = cache;

    public CacheBlock<T> last
    {
        get
        {
            var block = this;
            while (block.m_next is not null)
                block = block.m_next;
            return block;
        }
    }

    public void ConnectNext(CacheBlock<T>? next)
    {
        m_next = next;
        next?.m_previous = this;
    }

    public CacheBlock<T> MoveFirst()
    {
        m_previous = null;
        return this;
    }

    public void MoveLast(ref CacheBlock<T> first)
    {
        if (m_next is null)
            return;

        // The end must be found before this node is unlinked. Moving A in A, B, C makes B the
        // first node and gives B, C, A.
        var end = m_next.last;
        if (m_previous is null)
            first = m_next.MoveFirst();
        else
            m_previous.ConnectNext(m_next);
        end.ConnectNext(this);
        // Without this, the moved node would still point to its old successor and the list would
        // become a ring, in which the search for the last node never ends.
        m_next = null;
    }
}
