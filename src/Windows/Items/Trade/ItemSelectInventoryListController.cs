using System.Collections;
using Equip;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;
using SortKind = SortFilterUtil.SortKind;

/// <summary>
/// The window in which the player picks things out of several storages: one of them at a time on the left, all that he has picked on the right.
/// Whoever opens it hands in the data with <see cref="SetData"/>, and reads there what was picked.
/// </summary>
public abstract partial class ItemSelectInventoryListController : ItemTradeListController
{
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

    public void SetData(ItemSelectInventoryListData listData, ConsumableEquipChecker equipChecker) => (this.listData, this.equipChecker) = (listData, equipChecker);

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
            (side.itemList.infoType, side.itemList.onLoadCell) = (itemCellInfoType, onLoadCell);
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
        right.frameCountText.Value = ItemTradeListSide.CurrentMaxText(listData.selectItemNum, listData.maxBorderNum ?? 0);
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
        var (choices, shown) = (currentContent!.left.extraDropDown.Object, ShownInventory);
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
}
