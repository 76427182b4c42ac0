/*
 * Fills the left list with what can be sold from the bag or the garage. Choosing in the dropdown
 * starts Fetch, whose answer goes to ChengeInventoryType; that keeps what CanBeSold accepts, minus
 * the amounts already picked on the right.
 */
using System.Collections;
using static InventoryListResponsePacket;
using static StringTable.TableData;

// What can be sold, from the bag or from the garage.
public sealed partial class ItemSellController
{
    void CreateInventoryTypeElement()
    {
        var menu = itemSellContent.left.extraDropDown;
        menu.Object.Active = true;
        SetOptions(menu, [StringTable.GetStringTable(SubMenuUI8), StringTable.GetStringTable(WarehouseDepositUI13)],
            index => StartTask(CommonUtilBase.WhileConnecting(Fetch(isGarage: index > 0))));
    }

    IEnumerator Fetch(bool isGarage)
    {
        if (isGarage)
            yield return CommonApi.ListupGarageStart((items, capacity) => ChengeInventoryType(items, InventoryType.GARAGE, capacity));
        else
            yield return CommonApi.ListupBagStart((items, capacity) => ChengeInventoryType(items, InventoryType.BAG, capacity));
    }

    /// <summary>Lists what lies in one place. What is picked from the other stays picked.</summary>
    void ChengeInventoryType(IEnumerable<Bag> bags, InventoryType inventoryType, int maxFrame)
    {
        // Kept for OnMoveToLeft, which compares it with an item's own place to decide whether the
        // item can reappear on the left.
        currentInventoryType = inventoryType;
        SelectionLeft();
        leftList.ClearAllItem();
        foreach (var item in bags.Where(CanBeSold))
        {
            // Of a stack of 10 with 4 picked, 6 are listed; with all 10 picked, the stack is left
            // out.
            var picked = rightList.GetItem(item.itemUniqueNo, isLeaderOnly: false).itemCount;
            if (picked < item.itemCount)
                leftList.AddItem(inventoryType, item with { itemCount = item.itemCount - picked });
        }
        itemSellContent.left.maxFrameCount = maxFrame;
        SortAndFiltering(true);
        UpdateBagInfo();
    }

    /// <summary>
    /// An item on the shortcut bar or reported by equipChecker is kept out, as is one that is worth
    /// nothing in the current mode.
    /// </summary>
    bool CanBeSold(Bag item) => !item.locked && item.itemElement is { isSale: not 0 } element && GetAmount(item) > 0
        && !equipChecker.CheckConsumable(item.itemUniqueNo)
        && !(element.itemKind == ItemElement.NewItemKind.USE && ShortCutManager.m_inst is { } bar && bar.normalShortcut.IsRegistered(item.itemUniqueNo));
}
