using static InventoryListResponsePacket;

public partial class ItemList
{
    /// <summary>What to choose again when the rows are made anew.</summary>
    public sealed record SelectItemUniqueNos(long selectingItemUniqueNo, long nextSelectItemUniqueNo);

    public SelectItemUniqueNos GetSelectItemUniqueNos() => new(selectingCellItemUniqueNo, nextSelectItemUniqueNo);

    public void SelectItem(long itemUniqueNo, bool isUpdateDisplay) => SelectItem(GetItem(itemUniqueNo), isUpdateDisplay);

    /// <summary>Lets rows that are about to be shown begin with what was chosen before.</summary>
    public void Recall(SelectItemUniqueNos selected)
    {
        if (selected.selectingItemUniqueNo != 0)
            selectingCellDic[selected.selectingItemUniqueNo] = 1;
        nextSelectItemUniqueNo = selected.nextSelectItemUniqueNo;
    }

    /// <summary>Chooses an item, or one more of it when several can be chosen.</summary>
    public void SelectItem(Bag item, bool isUpdateDisplay)
    {
        var uniqueNo = item.itemUniqueNo;
        if (uniqueNo == 0 && item.itemNo == 0)
        {
            onSelectItem.Raise(null);
            return;
        }
        if (!isSingleSelectionMode)
        {
            UpdateNextSelectItemUniqueNo(uniqueNo);
            AddMultiSelectStack(item);
        }
        else if (!IsSelecting(uniqueNo))
        {
            ResetSelectingCell(true, isUpdateDisplay);
            UpdateNextSelectItemUniqueNo(uniqueNo);
            selectingCellDic[uniqueNo] = 1;
        }
        if (isUpdateDisplay)
            RefreshItemCell(uniqueNo);
        onSelectItem.Raise(item);
    }

    public void ResetSelectingCell(bool isResetNextTarget, bool isUpdateDisplay)
    {
        long[] left = isUpdateDisplay ? [.. selectingCellDic.Keys] : [];
        selectingCellDic.Clear();
        totalStackCount = 0;
        if (isResetNextTarget)
            nextSelectItemUniqueNo = 0;
        foreach (var itemUniqueNo in left)
            RefreshItemCell(itemUniqueNo);
    }

    /// <summary>Chooses again what was chosen before the rows changed.</summary>
    public void InitialSelectionSetting(SelectItemUniqueNos selectItemUniqueNos, bool isUpdateScrollValue) =>
        InitialSelectionSetting(selectItemUniqueNos.selectingItemUniqueNo, selectItemUniqueNos.nextSelectItemUniqueNo, isUpdateScrollValue);

    public void InitialSelectionSetting(long selectingItemUniqueNo, long nextSelectItemUniqueNo, bool isUpdateScrollValue)
    {
        var choice = IsDisplay(selectingItemUniqueNo) ? selectingItemUniqueNo
            : IsDisplay(nextSelectItemUniqueNo) ? nextSelectItemUniqueNo
            : isSingleSelectionMode ? displayTopItemUniqueNo
            : -1;
        SelectItem(choice, true);
        if (!isUpdateScrollValue)
            return;
        if (choice == -1)
            SetScrollValue(0f);
        else
            SetScrollValue(choice);
    }

    // One more, as long as there are more and the player may take more; then none.
    void AddMultiSelectStack(Bag item)
    {
        totalStackCount = selectingCellDic.Values.Sum();
        var current = selectingCellDic.GetValueOrDefault(item.itemUniqueNo);
        var available = item.itemElement is { maxStack: >= 2 } ? item.itemCount : 1;
        if (current < available && totalStackCount < possibleSelectionCount)
        {
            selectingCellDic[item.itemUniqueNo] = current + 1;
            totalStackCount++;
        }
        else
        {
            selectingCellDic.Remove(item.itemUniqueNo);
            totalStackCount -= current;
        }
    }

    // The row below, or the one above the last.
    void UpdateNextSelectItemUniqueNo(long selected)
    {
        var shown = displayItemUniqueNoList;
        var at = shown.IndexOf(selected);
        if (shown.Count == 0)
            nextSelectItemUniqueNo = 0;
        else if (shown.Count == 1 || at < 0)
            nextSelectItemUniqueNo = shown[0];
        else
            nextSelectItemUniqueNo = at == shown.Count - 1 ? shown[at - 1] : shown[at + 1];
    }

    void FollowFocus()
    {
        if (isChosenByFocus && EventSystem.Current?.Selected?.Get<ItemCell>() is { } cell && !IsSelecting(cell.Item.itemUniqueNo) && dispAreaCellDic.ContainsValue(cell))
            SelectItem(cell.Item, true);
    }

    bool isChosenByFocus => choosesByFocus && isSingleSelectionMode && CanvasManager.instance.isButtonMode;

    // With keys or pad it is chosen already: on to what can be done with it.
    void PressCell(ItemCell cell)
    {
        if (isChosenByFocus && IsSelecting(cell.Item.itemUniqueNo) && cell.Button.FindNeighbour(MoveDirection.Right) is { } next)
            CanvasManager.instance.LeadInto(next);
        else
            OnClickCell(cell.Item);
    }

    void OnClickCell(Bag item)
    {
        onClickCell.Raise(item);
        SelectItem(item, true);
    }

    // What is chosen may be another item now, which the window has to show.
    void UpdateCellOnClick(bool isAnySelection)
    {
        if (displayItemUniqueNoList.Count == 0 || !isUnderCellClick)
            return;
        // Where several can be chosen, a click would choose one more.
        if (!isSingleSelectionMode && IsDisplay(selectingCellItemUniqueNo))
            onSelectItem.Raise(GetItem(selectingCellItemUniqueNo));
        else if (IsDisplay(selectingCellItemUniqueNo))
            OnClickCell(GetItem(selectingCellItemUniqueNo));
        else if (isAnySelection && IsDisplay(nextSelectItemUniqueNo))
            OnClickCell(GetItem(nextSelectItemUniqueNo));
        else if (isAnySelection)
            SelectItem(displayTopItemUniqueNo, true);
    }
}
