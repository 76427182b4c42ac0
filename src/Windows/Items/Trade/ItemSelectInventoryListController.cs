using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;
using SortKind = SortFilterUtil.SortKind;
using static StringTable.TableData;

/// <summary>
/// The window in which the player picks things out of several storages: one of them at a time on the left, all that he has picked on the right.
/// Hand in the data with <see cref="SetData"/>, and read there what was picked.
/// </summary>
public abstract class ItemSelectInventoryListController : ItemTradeListController
{
    const string taskBlockKey = "ItemSelectInventoryListController::taskBlockKey";

    protected ItemSelectInventoryListData listData = new();

    /// <summary>None until the page has begun.</summary>
    protected DropdownWrapper? inventoryDropdownWrapper;

    /// <summary>The page; windows that show more have one of their own.</summary>
    protected virtual string templatePath => contentViewPath;
    protected virtual UiWindowNameEnum helpBook => UiWindowNameEnum.Unknown;

    /// <summary>What the rows of both lists show of a thing.</summary>
    protected virtual ItemCell.InfoType itemCellInfoType => ItemCell.InfoType.normal;

    /// <summary>Changes what a row shows.</summary>
    protected virtual Action<ItemCellDispData, Bag>? onLoadCell => null;

    public void SetData(ItemSelectInventoryListData listData, ConsumableEquipChecker equipChecker)
    {
        this.listData = listData;
        this.equipChecker = equipChecker;
    }

    /// <summary>Shows anew what the data holds. Call it after a change from outside.</summary>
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

    /// <summary>Called when the page has begun.</summary>
    protected virtual void StartContentAfterProcess() { }

    protected virtual void ReDisplayAfterProcess() { }

    /// <summary>Tells how many entries are picked, and how many may be.</summary>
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

    // What was picked stays in its order.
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

    // The data may have other storages than before.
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

    /// <summary>The storage on the left; none when there is nothing to pick from.</summary>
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

    /// <summary>Whether anything may be picked or put back at all.</summary>
    protected virtual bool IsActiveMoveButton() => true;

    /// <summary>Asks the player whether he means it, where that is needed.</summary>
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
        // Each piece of what only looks like a pile is an entry of its own.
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

    // It takes no further entry when more of it is picked.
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
