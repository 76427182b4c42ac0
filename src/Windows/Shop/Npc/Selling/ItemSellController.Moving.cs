/*
 * Moves items between the left list and the selection on the right, and keeps amount equal to the
 * selection's worth. MoveItem starts MoveItemTask, which limits the count by value and by room,
 * asks about valuable items and then calls OnMoveToRight; from the right side it calls
 * OnMoveToLeft without checks. The block on taskBlockKey stops a second move while one waits for a
 * dialog.
 */
using System.Collections;
using static DialogBase;
using static InventoryListResponsePacket;
using static StringTable.TableData;

public sealed partial class ItemSellController
{
    protected override void MoveItem(Bag item, int count) => StartTask(MoveItemTask(item, count));

    protected override void OnMoveToRight(Bag item, int count)
    {
        amount += GetAmount(item) * count;
        base.OnMoveToRight(item, count);
    }

    protected override void OnMoveToLeft(Bag item, int count)
    {
        amount -= GetAmount(item) * count;
        SelectionRight();
        // The item's place is looked up while it is still in the right list, since it is gone from
        // there afterwards.
        if (rightList.ContainsItem_Detail(item.itemUniqueNo, isLeaderOnly: false).inventoryType == currentInventoryType)
            OnMoveList(item, count);
        else
        {
            // It returns to a place that is not shown.
            SubItem(item, count, isUpdateDisplay: true);
            SortAndFiltering(true);
        }
    }

    protected override void MoveListAfterProcess() => SetAmomut();

    IEnumerator MoveItemTask(Bag item, int count)
    {
        if (taskBlockGroup.CheckBlock(taskBlockKey))
            yield break;
        using var block = taskBlockGroup.Block(taskBlockKey);
        if (!isSelectingLeft)
        {
            OnMoveToLeft(item, count);
            SetAmomut();
            yield break;
        }
        // With 1000 still allowed and a worth of 300, a count of 5 becomes 3. A worth of 0 skips
        // the division.
        if (GetAmount(item) is > 0 and var worth)
            count = (int)Math.Min(count, maxTransactionValue / worth);
        if (count < 1)
        {
            yield return IsForPoints ? OkDialog.Tell(GuildPointGetDetailUI17, GuildPointGetDetailUI19) : OkDialog.Tell(ShopMainSellUI9, ShopMainSellUI17);
            yield break;
        }
        var room = itemSellContent.right.maxFrameCount - rightList.frameCount;
        if (leftList.IsPseudoItem(item.itemUniqueNo))
            count = Math.Min(count, room);
        // A full selection still takes more of an item that it already contains.
        if (room < 1 && !rightList.ContainsItem(item.itemUniqueNo))
        {
            yield return OkDialog.Tell(WarehouseDepositUI18, WarehouseDepositUI20);
            yield break;
        }
        var isMeant = true;
        if (Equip.EquipUpgradeUtil.GetConfirmMessageOfValuableItem(item) is { Length: > 0 } warning)
            yield return YesNoDialog.Create(isYes => isMeant = isYes, StringTable.GetStringTable(WarehouseDepositUI14), warning, BackgroundType.Tint);
        if (isMeant)
            OnMoveToRight(item, count);
    }
}
