using static InventoryListResponsePacket;

public partial class ItemList
{
    /// <summary>Items to choose again after the rows were created again.</summary>
    public sealed record SelectItemUniqueNos(long selectingItemUniqueNo, long nextSelectItemUniqueNo);

    public SelectItemUniqueNos GetSelectItemUniqueNos() => new(selectingCellItemUniqueNo, nextSelectItemUniqueNo);

    public void SelectItem(long itemUniqueNo, bool isUpdateDisplay) => SelectItem(GetItem(itemUniqueNo), isUpdateDisplay);

    /// <summary>Sets the items that will be chosen when the rows are shown next.</summary>
    public void Recall(SelectItemUniqueNos selected)
    {
        if (selected.selectingItemUniqueNo != 0)
            selectingCellDic[selected.selectingItemUniqueNo] = 1;
        nextSelectItemUniqueNo = selected.nextSelectItemUniqueNo;
    }

    /// <summary>Chooses an item, or one more piece of it if several can be chosen.</summary>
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

    /// <summary>Restores the choice after the rows have changed.</summary>
    public void InitialSelectionSetting(SelectItemUniqueNos selectItemUniqueNos, bool isUpdateScrollValue) =>
        InitialSelectionSetting(selectItemUniqueNos.selectingItemUniqueNo, selectItemUniqueNos.nextSelectItemUniqueNo, isUpdateScrollValue);

    public void InitialSelectionSetting(long selectingItemUniqueNo, long nextSelectItemUniqueNo, bool isUpdateScrollValue)
    {
        var choice = IsDisplay(selectingItemUniqueNo) ? selectingItemUniqueNo
            : IsDisplay(nextSelectItemUniqueNo) ? nextSelectItemUniqueNo
            : isSingleSelectionMode ? displayTopItemUniqueNo
            : -1;
        var isGone = isSingleSelectionMode && selectingItemUniqueNo > 0 && !ContainsItem(selectingItemUniqueNo);
        if (isGone)
            LateClicks.Catch();
        SelectItem(choice, true);
        if (!isUpdateScrollValue)
        {
            if (isGone)
                RevealChosen();
            return;
        }
        if (choice == -1)
            SetScrollValue(0f);
        else
            SetScrollValue(choice);
    }

    // Each click chooses one more piece. After the last possible one, none is chosen again.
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

    // If the chosen item disappears, the row below is chosen next, or the one above if it was the last.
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
        if (!isSingleSelectionMode || !CanvasManager.instance.isButtonMode || EventSystem.Current?.Selected?.Get<ItemCell>() is not { } cell
            || IsSelecting(cell.Item.itemUniqueNo) || !dispAreaCellDic.ContainsValue(cell))
            return;
        if (choosesByFocus)
            SelectItem(cell.Item, true);
        else
            onFocus?.Invoke(cell.Item);
    }

    bool isChosenByFocus => choosesByFocus && isSingleSelectionMode && CanvasManager.instance.isButtonMode;

    // With keys or gamepad, moving to a row already chooses it. Pressing it then moves on to the item's buttons.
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

    // Tells the window which item is chosen now, because a change of the list may have chosen another one. Players who click quickly to use
    // up an item do not use the next one as well.
    void UpdateCellOnClick(bool isAnySelection)
    {
        if (displayItemUniqueNoList.Count == 0 || !isUnderCellClick)
            return;
        // If several items can be chosen, a click would choose one more piece, so only the event is raised.
        if (!isSingleSelectionMode && IsDisplay(selectingCellItemUniqueNo))
            onSelectItem.Raise(GetItem(selectingCellItemUniqueNo));
        else if (IsDisplay(selectingCellItemUniqueNo))
            OnClickCell(GetItem(selectingCellItemUniqueNo));
        else if (isAnySelection)
        {
            LateClicks.Catch();
            if (IsDisplay(nextSelectItemUniqueNo))
                OnClickCell(GetItem(nextSelectItemUniqueNo));
            else
                SelectItem(displayTopItemUniqueNo, true);
            RevealChosen();
        }
    }

    /// <summary>
    /// Selects the row of an item, so that keys and gamepad continue from there. With mouse or fingers, the list stays where it is.
    /// </summary>
    public void SelectRow(Bag item)
    {
        if (!IsDisplay(item.itemUniqueNo))
            return;
        var place = scrollRect.VerticalNormalizedPosition;
        smartScrollController.Reveal(displayItemUniqueNoList.IndexOf(item.itemUniqueNo));
        RowButton(item)?.Select();
        if (CanvasManager.instance.isButtonMode)
            return;
        scrollRect.VerticalNormalizedPosition = place;
        smartScrollController.UpdateLayout();
    }

    // Leaves the list where it is if the player has scrolled away from the chosen item.
    void RevealChosen()
    {
        if (IsDisplay(selectingCellItemUniqueNo))
            smartScrollController.Reveal(displayItemUniqueNoList.IndexOf(selectingCellItemUniqueNo), isOnlyIfNear: true);
    }
}
