using static InventoryListResponsePacket;
using SortKind = SortFilterUtil.SortKind;

public partial class ItemList
{
    public delegate bool FilteringCheckDelegate(Bag item);

    public void Sort(SortKind kind, params object[] args) => Sort(SortFilterUtil.SortRefComparison(kind, args));

    /// <summary>Sorts the rows, which becomes visible with the next filtering. Equal items keep their order.</summary>
    public void Sort(SortFilterUtil.RefComparison? sortComparison)
    {
        // Skips sorting if the rows are sorted already, as they usually are when only the filter has changed.
        if (sortComparison is null || IsSorted(sortComparison))
            return;
        ItemInfo[] sorted = [.. leaderItemList.Order(Comparer<ItemInfo>.Create((a, b) => sortComparison(ref a.item, ref b.item)))];
        leaderItemList.Clear();
        leaderItemList.AddRange(sorted);
    }

    bool IsSorted(SortFilterUtil.RefComparison comparison)
    {
        for (var i = 1; i < leaderItemList.Count; i++)
        {
            if (comparison(ref leaderItemList[i - 1].item, ref leaderItemList[i].item) > 0)
                return false;
        }
        return true;
    }

    /// <summary>Shows the items that contain the searched word in their name and pass the filters.</summary>
    public void Filtering(string searchName, List<ItemDispCheck> itemDispChecks, bool isAllDisable, bool isUpdateScrollValue) => Filtering(
        item => NameFilter(item, searchName) && (isAllDisable || CategoryFilter(item, itemDispChecks)), isUpdateScrollValue);

    public void Filtering(FilteringCheckDelegate? filteringFunc, bool isUpdateScrollValue)
    {
        var selected = GetSelectItemUniqueNos();
        displayItemUniqueNoList.Clear();
        ResetSelectingCell(true, false);
        foreach (var row in leaderItemList)
        {
            if (filteringFunc?.Invoke(row.item) ?? true)
                displayItemUniqueNoList.Add(row.item.itemUniqueNo);
        }
        UpdateDisplay();
        InitialSelectionSetting(selected, isUpdateScrollValue);
    }

    public void UpdateDisplay()
    {
        dispAreaCellDic.Clear();
        foreach (var row in leaderItemList)
            row.cellData = null;
        var count = displayItemUniqueNoList.Count;
        if (smartScrollController.contentCount != count)
            smartScrollController.contentCount = count;
        if (smartScrollController.cellViewCount != Math.Min(count, maxCellViewCount))
            smartScrollController.cellViewCount = Math.Min(count, maxCellViewCount);
        smartScrollController.Reload();
        noneText?.Object.Active = count == 0;
    }

    /// <summary>Scrolls to an item.</summary>
    public void SetScrollValue(long itemUniqueNo) =>
        SetScrollValue((float)displayItemUniqueNoList.IndexOf(itemUniqueNo) / displayItemUniqueNoList.Count);

    /// <param name="value">Position from 0 (top) to 1 (end).</param>
    public void SetScrollValue(float value) => scrollRect.NormalizedPosition = new(0, 1 - value);

    static bool NameFilter(Bag item, string searchName) =>
        searchName.IsFoundIn(item.itemElement?.jpName);

    void InitSmartScroll()
    {
        smartScrollController = Get<SmartScrollController>()!;
        smartScrollController.onLoadCellEvent.Add(OnLoadItemCell);
        smartScrollController.onUnloadCellEvent.Add(OnUnloadItemCell);
        onClickItemCell = PressCell;
    }
}
