using static InventoryListResponsePacket;

// Changes of single items in the list.
public partial class ItemList
{
    /// <summary>Position of a removed row, so that another row can take the same position.</summary>
    public sealed class ForceSettingData
    {
        public int? itemInfoOrderIndex, displayableItemOrderIndex;
        public bool? isSelect;

        public void Clear()
        {
            itemInfoOrderIndex = null;
            displayableItemOrderIndex = null;
            isSelect = null;
        }
    }

    public void UpdateItem(Bag item, bool isUpdateDisplay) => UpdateItem(item, false, isUpdateDisplay);

    /// <summary>Replaces an item by its new state. Rows that stand for several identical items are split or joined as necessary.</summary>
    public void UpdateItem(Bag item, bool ignorePseudoProcess, bool isUpdateDisplay)
    {
        var (found, inventoryType) = ContainsItem_Detail(item.itemUniqueNo, isLeaderOnly: false);
        if (!found)
            return;
        var stack = ignorePseudoProcess ? null : StackOf(item.itemUniqueNo);
        var isAlike = isPseudo && !ignorePseudoProcess && pseudoStackData.IsRegistable(item);
        if (stack is null && !isAlike)
            ReplaceRow(item);
        else if (item.itemElement is { isClone: true } && stack?.keyItemUniqueNo == item.itemUniqueNo)
            ReplaceRow(stack.pseudoItem);
        else if (stack is not null && isAlike)
        {
            stack.allItemList[stack.allItemList.FindIndex(member => member.itemUniqueNo == item.itemUniqueNo)] = item;
            ReplaceRow(stack.pseudoItem);
        }
        else
            MoveBetweenStacks(item, inventoryType, stack);
        if (!isUpdateDisplay)
            return;
        UpdateDisplay();
        UpdateCellOnClick(IsSelecting(item.itemUniqueNo));
    }

    /// <summary>Removes some pieces of an item; all of them if the number is below 1.</summary>
    public void SubItem(Bag item, int subCount, bool isUpdateDisplay)
    {
        if (subCount < 1)
            subCount = item.itemCount;
        var wasSelected = IsSelecting(item.itemUniqueNo);
        if (StackOf(item.itemUniqueNo) is { } stack)
            SubFromStack(stack, item.itemUniqueNo, subCount);
        else
        {
            var row = item.itemElement is { maxStack: >= 2 } && RowOf(item.itemUniqueNo) is { } known ? known.item : item;
            row.itemCount -= subCount;
            if (row.itemCount >= 1)
                ReplaceRow(row);
            else
            {
                RemoveItemData(item.itemUniqueNo);
                frameCount--;
            }
        }
        weight -= subCount * WeightOf(item);
        if (!isUpdateDisplay)
            return;
        UpdateDisplay();
        UpdateCellOnClick(wasSelected);
    }

    void MoveBetweenStacks(Bag item, InventoryType inventoryType, PseudoStackData.Contents? left)
    {
        var place = GetForceSettingData(left?.keyItemUniqueNo ?? item.itemUniqueNo);
        SubItem(item, 1, false);
        AddItem(inventoryType, item);
        var joined = StackOf(item.itemUniqueNo);
        if (joined is not null && joined.keyItemUniqueNo != item.itemUniqueNo)
        {
            place.itemInfoOrderIndex = null;
            place.displayableItemOrderIndex = null;
            if (place.isSelect is false)
                place.isSelect = null;
        }
        SetForceSettingData(joined?.keyItemUniqueNo ?? item.itemUniqueNo, place);
    }

    // If the first item of a row with several identical ones is removed, the next one takes its place.
    void SubFromStack(PseudoStackData.Contents stack, long itemUniqueNo, int subCount)
    {
        var key = stack.keyItemUniqueNo;
        var members = stack.allItemList;
        members.RemoveAll(member => member.itemUniqueNo == itemUniqueNo);
        var others = Math.Min(subCount - 1, members.Count);
        members.RemoveRange(members.Count - others, others);
        if (members.Count == 0)
            RemoveItemData(key);
        else if (members.Exists(member => member.itemUniqueNo == key))
            ReplaceRow(stack.pseudoItem);
        else
        {
            var place = GetForceSettingData(key);
            var totals = (weight, frameCount);
            RemoveItemData(key);
            AddItem(stack.inventoryType, [.. members]);
            (weight, frameCount) = totals;
            SetForceSettingData(members[0].itemUniqueNo, place);
        }
        frameCount -= subCount;
    }

    void RemoveItemData(long itemUniqueNo)
    {
        if (IndexOf(itemUniqueNo) is >= 0 and var at)
            leaderItemList.RemoveAt(at);
        if (isPseudo)
            pseudoStackData.Remove(itemUniqueNo);
        displayItemUniqueNoList.Remove(itemUniqueNo);
        selectingCellDic.Remove(itemUniqueNo);
    }

    ForceSettingData GetForceSettingData(long itemUniqueNo) => IndexOf(itemUniqueNo) is >= 0 and var at
        ? new()
        {
            itemInfoOrderIndex = at,
            displayableItemOrderIndex = displayItemUniqueNoList.IndexOf(itemUniqueNo) is >= 0 and var shownAt ? shownAt : null,
            isSelect = IsSelecting(itemUniqueNo),
        }
        : new();

    void SetForceSettingData(long itemUniqueNo, ForceSettingData place)
    {
        if (IndexOf(itemUniqueNo) is not (>= 0 and var from))
            return;
        if (place.itemInfoOrderIndex is { } to)
        {
            var row = leaderItemList[from];
            leaderItemList.RemoveAt(from);
            leaderItemList.Insert(Math.Min(to, leaderItemList.Count), row);
        }
        if (place.displayableItemOrderIndex is { } shownAt)
        {
            displayItemUniqueNoList.Remove(itemUniqueNo);
            displayItemUniqueNoList.Insert(Math.Min(shownAt, displayItemUniqueNoList.Count), itemUniqueNo);
        }
        if (place.isSelect is true)
            SelectItem(itemUniqueNo, false);
        else if (place.isSelect is false)
            selectingCellDic.Remove(itemUniqueNo);
    }
}
