/// <summary>A list of items that are identified by keys. It shows only the items that pass the filter, in sorted order.</summary>
public abstract class ListCellViewAbstract<TKey, TItem> : Component where TKey : notnull
{
    const int MostCells = 15;

    [Bound] SmartScrollController _smartScroll = null!;

    protected readonly Dictionary<TKey, TItem> allItems = [];
    protected readonly List<TKey> orderOfAddKeys = [];
    protected TKey[] displayIndexes = [];

    [field: Bound] public Text noneText { get; } = null!;
    public IReadOnlyCollection<TKey> Keys => allItems.Keys;
    public IReadOnlyCollection<TItem> Items => allItems.Values;
    public int Count => allItems.Count;

    public virtual void Initialize()
    {
        _smartScroll.onLoadCellEvent.Add(LoadCell);
        _smartScroll.onUnloadCellEvent.Add(OnUnLoadCell);
    }

    protected virtual void Sort() { }

    protected abstract void OnLoadCell(SceneObject cell, int index);

    protected abstract void OnUnLoadCell(SceneObject cell, int index);

    /// <summary>Whether the filter hides the item.</summary>
    protected abstract bool IsFiltering(TItem item);

    protected abstract TKey GetKey(TItem item);

    public void AddItem(TItem item)
    {
        allItems.Add(GetKey(item), item);
        orderOfAddKeys.Add(GetKey(item));
    }

    public void AddRangeItem(IEnumerable<TItem> items)
    {
        foreach (var item in items)
            AddItem(item);
    }

    public void RemoveItem(TItem item)
    {
        if (allItems.Remove(GetKey(item)))
            orderOfAddKeys.Remove(GetKey(item));
    }

    public void Clear()
    {
        allItems.Clear();
        orderOfAddKeys.Clear();
    }

    /// <summary>Updates the visible list after items were added, changed or removed.</summary>
    public void UpdateContent()
    {
        Filter();
        Sort();
        _smartScroll.contentCount = displayIndexes.Length;
        _smartScroll.cellViewCount = Math.Min(displayIndexes.Length, MostCells);
        _smartScroll.Reload();
        noneText.Object.Active = displayIndexes.Length == 0;
    }

    public void Filter() => displayIndexes = [.. orderOfAddKeys.Where(key => !IsFiltering(allItems[key]))];

    // Fills a cell. If an item was removed but the list has not been updated yet, the cell keeps its old content.
    void LoadCell(SceneObject cell, int index)
    {
        if (index < displayIndexes.Length && allItems.ContainsKey(displayIndexes[index]))
            OnLoadCell(cell, index);
    }
}
