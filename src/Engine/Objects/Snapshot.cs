using System.Buffers;

namespace Engine;

/// <summary>A temporary copy of a list, for loops that may change the list. The copy's memory is reused once the loop ends.</summary>
ref struct Snapshot<T>(List<T> list)
{
    readonly T[] _items = Borrow(list);
    readonly int _count = list.Count;
    int _at = -1;

    public readonly T Current => _items[_at];

    public readonly Snapshot<T> GetEnumerator() => this;

    public bool MoveNext() => ++_at < _count;

    public readonly void Dispose()
    {
        if (_items.Length > 0)
            ArrayPool<T>.Shared.Return(_items, clearArray: true);
    }

    static T[] Borrow(List<T> list)
    {
        if (list.Count == 0)
            return [];
        var items = ArrayPool<T>.Shared.Rent(list.Count);
        list.CopyTo(items);
        return items;
    }
}
