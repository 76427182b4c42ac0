using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;
using SortKind = SortFilterUtil.SortKind;
using static StringTable.TableData;

/// <summary>
/// Window in which the player picks items out of several storages: one storage at a time on the left, all picked items on the right.
/// Pass the data to <see cref="SetData"/>; they also contain the picked items afterwards.
/// </summary>
public abstract class ItemSelectInventoryListController : ItemTradeListController
{
    const string taskBlockKey = "ItemSelectInventoryListController::taskBlockKey";

    protected ItemSelectInventoryListData listData = new();

    /// <summary>Menu for choosing a storage; null until the page has begun.</summary>
    protected DropdownWrapper? inventoryDropdownWrapper;

    /// <summary>Layout of the page. Windows that show more content override it.</summary>
    protected virtual string templatePath => contentViewPath;
    protected virtual UiWindowNameEnum helpBook => UiWindowNameEnum.Unknown;

    /// <summary>Kind of number that the rows of both lists show.</summary>
    protected virtual ItemCell.InfoType itemCellInfoType => ItemCell.InfoType.normal;

    /// <summary>Lets derived windows change the content of a row.</summary>
    protected virtual Action<ItemCellDispData, Bag>? onLoadCell => null;

    public void SetData(ItemSelectInventoryListData listData, ConsumableEquipChecker equipChecker)
    {
        this.listData = listData;
        this.equipChecker = equipChecker;
    }

    /// <summary>Updates both lists after the data have been changed from outside.</summary>
    public void ReDisplay()
    {
        var side = selectingSide;
        UpdateItemLists();
        SelectTop(side);
        ReDisplayAfterProcess();
    }

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, false);
        AddCategory(0, "", templatePath, helpBook);
        SelectCategoryById(0);
        yield break;
    }

    protected override IEnumerator StartContent(ItemTradeListContentView contentView)
    {
        yield return base.StartContent(contentView);
        foreach (var side in sides)
        {
            side.itemList.infoType = itemCellInfoType;
            side.itemList.onLoadCell = onLoadCell;
        }
        UpdateItemLists();
        SelectTop(contentView.left);
        StartContentAfterProcess();
    }

    /// <summary>Called when the page has been set up.</summary>
    protected virtual void StartContentAfterProcess() { }

    protected virtual void ReDisplayAfterProcess() { }

    /// <summary>Shows how many items are picked, and how many can be.</summary>
    protected virtual void UpdateItemCountText()
    {
        var right = currentContent!.right;
        right.frameCountText.Value = ItemListController.GetCurrentMaxText(listData.selectItemNum, listData.maxBorderNum ?? 0);
    }

    protected override void UpdateBagInfo()
    {
        base.UpdateBagInfo();
        if (currentContent.Exists())
            UpdateItemCountText();
    }

    // Picked items keep the order in which they were picked.
    protected override void SetupSortDropdown(ItemTradeListSide side)
    {
        side.sortKind = sortKinds[0];
        base.SetupSortDropdown(side);
        side.sortDropDown.Object.Active = side == currentContent!.left;
    }

    protected override void SortAndFiltering(SortKind kind, bool isUpdateScrollValue)
    {
        if (isSelectingLeft)
            base.SortAndFiltering(kind, isUpdateScrollValue);
        else
            selectingSide.Filter(isUpdateScrollValue);
    }

    // Updates the menu of storages, because the data may contain other storages than before.
    void InitInventoryDropdown()
    {
        var choices = currentContent!.left.extraDropDown.Object;
        var shown = ShownInventory;
        choices.Active = true;
        inventoryDropdownWrapper ??= choices.Get<DropdownWrapper>() ?? choices.Add<DropdownWrapper>();
        inventoryDropdownWrapper.AddOptions(listData.inventoryTypeList.ConvertAll(type => KeyValuePair.Create(type, BlacksmithUtil.InventoryTypeToString(type))),
            shown is { } type && listData.inventoryTypeList.Contains(type) ? type : null);
        inventoryDropdownWrapper.onValueChanged = type => UpdateInventoryList((InventoryType)type);
    }

    void UpdateItemLists()
    {
        InitInventoryDropdown();
        UpdateInventoryList(ShownInventory);
        SelectionRight();
        rightList.ClearAllItem();
        foreach (var info in listData.selectItemInfoList)
            rightList.AddItem(info.inventoryType, info.item);
        SortAndFiltering(true);
        UpdateBagInfo();
    }

    /// <summary>Storage that is shown on the left; null if there is none.</summary>
    InventoryType? ShownInventory => inventoryDropdownWrapper?.GetKey() is InventoryType type ? type : null;

    void UpdateInventoryList(InventoryType? type)
    {
        SelectionLeft();
        leftList.ClearAllItem();
        if (type is { } known)
            leftList.AddItem(known, [.. listData.inventoryItemDic[known]]);
        SortAndFiltering(true);
        UpdateBagInfo();
    }

    void SelectTop(ItemTradeListSide side)
    {
        Select(side);
        side.itemList.SelectItem(side.itemList.displayTopItemUniqueNo, true);
    }

    /// <summary>Whether items can be picked and put back at all.</summary>
    protected virtual bool IsActiveMoveButton() => true;

    /// <summary>Asks for confirmation before an item is picked, if necessary.</summary>
    protected virtual IEnumerator MoveToSelectItemListConfirmTask(Action<bool> callBack, Bag item)
    {
        callBack(true);
        yield break;
    }

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        AddButton(pickText, item, chosen => MoveItem(chosen, countInputValue), IsActiveMoveButton());
    }

    protected override void OnMoveToRight(Bag item, int count) => StartTask(taskBlockGroup.Alone(() => MoveToSelectItemListTask(item, count), taskBlockKey));

    IEnumerator MoveToSelectItemListTask(Bag item, int count)
    {
        if (listData.GetInventoryType_InventoryList(item.itemUniqueNo) is not { } inventory)
            yield break;
        if (listData.IsMaxBorderNum() && !IsPickedPile(item))
        {
            yield return OkDialog.Tell(WarehouseDepositUI20);
            yield break;
        }
        var isMeant = false;
        yield return MoveToSelectItemListConfirmTask(yes => isMeant = yes, item);
        if (!isMeant)
            yield break;
        // Identical items that share a row are separate entries once they are picked, so each counts towards the limit.
        if (listData.maxBorderNum is { } most && (listData.countsPieces || leftList.IsPseudoItem(item.itemUniqueNo)))
            count = Math.Min(count, most - listData.selectItemNum);
        var entries = leftList.GetCountItems_Detail(item.itemUniqueNo, count);
        foreach (var entry in entries)
        {
            listData.AddItem_SelectItemInfoList(entry.item, entry.item.itemCount, inventory);
            listData.SubItem_InventoryList(entry.item, entry.item.itemCount, inventory);
        }
        SelectionLeft();
        OnMoveList(entries);
    }

    // Whether more pieces of this stack can be picked although the limit is reached, because they need no further entry.
    bool IsPickedPile(Bag item) => !listData.countsPieces && !leftList.IsPseudoItem(item.itemUniqueNo)
        && listData.GetInventoryType_SelectItemInfoList(item.itemUniqueNo) is not null;

    protected override void OnMoveToLeft(Bag item, int count)
    {
        if (listData.GetInventoryType_SelectItemInfoList(item.itemUniqueNo) is not { } inventory)
            return;
        var entries = rightList.GetCountItems_Detail(item.itemUniqueNo, count);
        foreach (var entry in entries)
        {
            listData.AddItem_InventoryList(entry.item, entry.item.itemCount, inventory);
            listData.SubItem_SelectItemInfoList(entry.item, entry.item.itemCount, inventory);
        }
        SelectionRight();
        if (inventory == ShownInventory)
        {
            OnMoveList(entries);
            return;
        }
        for (var i = entries.Count - 1; i >= 0; i--)
            SubItem(entries[i].item, entries[i].item.itemCount, true);
        MoveListAfterProcess();
    }
}
