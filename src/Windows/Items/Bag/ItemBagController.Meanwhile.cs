using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

// Auto-play continues behind the window. Updates items that auto-play finds or uses while the player looks at the bag.
public partial class ItemBagController
{
    /// <summary>Seconds between two updates.</summary>
    const double LookInterval = 3;

    IEnumerator CountMeanwhile()
    {
        var seen = (Status.weight, Status.experience, Status.level);
        while (true)
        {
            yield return new Seconds(LookInterval);
            var now = (Status.weight, Status.experience, Status.level);
            if (now == seen || taskBlockGroup.isBlocking || CanvasManager.instance.focusedUIPanel != frameWindow)
                continue;
            Bag[]? bag = null;
            yield return CommonApi.GetInventoryItemListStart(reply => bag = reply.inBag);
            // A new level may have unlocked a case, so the worn items are fetched as well.
            if (now.level != seen.level)
                yield return CommonApi.GetEquipInfoListStart(reply => equipListPacket = reply);
            // The player may have started something while the request ran. It may change the bag again, so the answer is not used.
            if (bag is null || taskBlockGroup.isBlocking || CanvasManager.instance.focusedUIPanel != frameWindow)
                continue;
            Recount(bag, hasGrown: now.level != seen.level);
            seen = now;
        }
    }

    // After a new level, shows the chosen item again, because it may now be worn or have other commands.
    void Recount(Bag[] bag, bool hasGrown)
    {
        var chosen = itemList.selectingCellItemUniqueNo;
        var chosenCount = itemList.GetItem(chosen).itemCount;
        var isAnyNew = false;
        var gone = items.ToDictionary(item => item.itemUniqueNo);
        foreach (var item in bag)
        {
            var more = item.itemCount - (gone.Remove(item.itemUniqueNo, out var known) ? known.itemCount : 0);
            isAnyNew |= known.itemCount == 0;
            if (more > 0)
                itemList.AddItem(item with { itemCount = more });
            else if (more < 0)
                itemList.SubItem(item, -more, isUpdateDisplay: false);
        }
        foreach (var item in gone.Values)
            itemList.SubItem(item, item.itemCount, isUpdateDisplay: item.itemUniqueNo == chosen);
        if (isAnyNew)
            ShowNewRows(chosen);
        else
            itemList.UpdateDisplay();
        if (itemList.IsSelecting(chosen) && (hasGrown || itemList.GetItem(chosen).itemCount != chosenCount))
            itemList.SelectItem(chosen, isUpdateDisplay: true);
        UpdateBagInfo();
    }

    // New items are first in the list. The selection by keys or gamepad stays on the chosen row.
    void ShowNewRows(long chosen)
    {
        var isOnRow = EventSystem.Current?.Selected?.Get<ItemCell>() is not null;
        SortAndFiltering(isUpdateScrollValue: false);
        if (isOnRow)
            itemList.RowButton(itemList.GetItem(chosen))?.Select();
    }
}
