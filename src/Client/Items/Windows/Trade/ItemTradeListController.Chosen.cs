/*
 * Handles the choice of an item in either of the two lists of the trade page. While IsDispDesc
 * holds, a selection fills the cell, commands, count, preview and description; otherwise a click
 * moves the whole pile at once. Select keeps selectingSide current and the other list without a
 * selection, so one item at most is chosen across both. ClearDescription is the common reset
 * before something new is shown.
 */
using static ItemDescription;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

// What there is to know and to do about the chosen thing.
public partial class ItemTradeListController
{
    protected ItemDescInfo itemDescInfo = new();
    protected float attDeltaTime;
    Action<string>? showTime;
    TaskHandle? descriptionTask;

    /// <summary>How many of the chosen thing the player means.</summary>
    protected int countInputValue => currentContent!.CountInput.nowCount;

    public void SelectionLeft() => Select(currentContent!.left);

    public void SelectionRight() => Select(currentContent!.right);

    public void SelectionReverse() => Select(Other(selectingSide));

    /// <summary>Offers what can be done with an item. Windows add their buttons here.</summary>
    protected virtual void CreateCommand(Bag item) => currentContent!.ResetButtonList();

    protected Button AddButton(string name, Bag item, Action<Bag> action, bool isActive = true) => currentContent!.AddButton(name, item, action, isActive);

    protected virtual void InitDescDispToggle()
    {
        var toggle = currentContent!.DescDispToggle;
        currentContent.CounDispText.Value = StringTable.GetStringTable(ShopSellCountInputUI13);
        // Set silently and before the handler is added, so that the starting value does not
        // trigger the reset below.
        toggle.SetSilently(true);
        toggle.OnValueChanged.Add(isOn =>
        {
            // Both selections are dropped, because a selection made in one mode has no meaning in
            // the other.
            foreach (var side in sides)
                side.itemList.ResetSelectingCell(false, true);
            ClearDescription();
            currentContent.Desc.Active = isOn;
        });
    }

    protected virtual void SetDescription(Bag item)
    {
        if (!IsDispDesc)
            return;
        var page = currentContent!;
        page.chosenCell.Object.Active = true;
        page.chosenCell.SetInfo(new(item, equipChecker, selectingItemList.styleBonusRate, isCloneItem: false), item, selectingItemList.infoType);
        CreateCommand(item);
        ShowDescription(GetLocalDescription(item));
        // Stops the request for the item shown before; only the newest one may fill the
        // description.
        descriptionTask?.Stop();
        descriptionTask = StartTask(ItemDescription.SetDescription(info =>
        {
            // The answer is used only if its item is still the selected one on the current side.
            if (selectingItemList.selectingCellItemUniqueNo == item.itemUniqueNo)
                ShowDescription(info);
        }, item, equipChecker.EquipList, SpecialFlag.None));
    }

    protected void ClearDescription()
    {
        var page = currentContent!;
        // Stopped first, or a late answer would replace the prompt set below.
        descriptionTask?.Stop();
        page.Command.Active = page.CountInput.Object.Active = page.chosenCell.Object.Active = false;
        ShowDescription(new() { desc = StringTable.GetStringTable(ItemSelectUI2) });
        page.SetPermitPreview(false);
    }

    protected void Select(ItemTradeListSide side)
    {
        // Clicking again on the same side keeps the description; only a change of side clears it.
        if (side != selectingSide && IsDispDesc)
            ClearDescription();
        selectingSide = side;
        Other(side).itemList.ResetSelectingCell(false, true);
    }

    ItemTradeListSide Other(ItemTradeListSide side) => side == currentContent!.left ? currentContent.right : currentContent.left;

    void OnClickList(ItemTradeListSide side, Bag item)
    {
        Select(side);
        side.isOptionShown = false;
        // Without descriptions there is no count to enter, so the full pile is moved.
        if (!IsDispDesc)
            MoveItem(item, item.itemCount);
    }

    void OnSelectItem(Bag? item)
    {
        // What a list chooses while it is filled is of no interest.
        if (isMovingList)
            return;
        if (!IsDispDesc)
        {
            // Moving at once needs no selection, so the cell is released again.
            selectingItemList.ResetSelectingCell(false, true);
            return;
        }
        // Comes before the checks, so that an empty choice or an item without a record leaves the
        // prompt, not the last item's details.
        ClearDescription();
        if (item is not { itemElement: { } element } chosen)
            return;
        var page = currentContent!;
        page.Command.Active = true;
        // A pile of 30 with maxStack 100 offers 1 to 30 and starts at 30; with maxStack 1 the
        // input stays hidden and its count is 1 for a single item.
        page.CountInput.Object.Active = element.maxStack > 1;
        (page.CountInput.minCount, page.CountInput.maxCount) = (1, chosen.itemCount);
        page.CountInput.nowCount = chosen.itemCount;
        SetPreview(element);
        SetDescription(chosen);
    }

    void SetPreview(ItemElement element)
    {
        // Can return without hiding anything, because OnSelectItem has just cleared the preview
        // through ClearDescription.
        if (!element.isPrev)
            return;
        var page = currentContent!;
        page.previewMode = element.isPet ? ItemTradeListContentView.PreviewMode.Pet : ItemTradeListContentView.PreviewMode.Avatar;
        page.SetPermitPreview(true);
        page.previewEnable = element.isDefaultPreview;
        if (element.isPet)
            page.petViewer.PreviewStart(element.generalValue1);
        else
            page.avatarViewer.ShowItem(element);
    }

    void ShowDescription(ItemDescInfo info)
    {
        (itemDescInfo, attDeltaTime) = (info, 0);
        currentContent!.ShowDescription(info.desc);
    }
}
