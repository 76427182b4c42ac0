using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

// Auto-play goes on behind the window. What it finds and uses is counted while one looks.
public partial class ItemBagController
{
    /// <summary>Seconds between two looks.</summary>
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
            // Cases open with a level.
            if (now.level != seen.level)
                yield return CommonApi.GetEquipInfoListStart(reply => equipListPacket = reply);
            // What was begun meanwhile may change it once more.
            if (bag is null || taskBlockGroup.isBlocking || CanvasManager.instance.focusedUIPanel != frameWindow)
                continue;
            Recount(bag, hasGrown: now.level != seen.level);
            seen = now;
        }
    }

    // With a new level, other things can be worn and done.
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

    // They come first. Keys and pad stay with what they have chosen.
    void ShowNewRows(long chosen)
    {
        var isOnRow = EventSystem.Current?.Selected?.Get<ItemCell>() is not null;
        SortAndFiltering(isUpdateScrollValue: false);
        if (isOnRow)
            itemList.RowButton(itemList.GetItem(chosen))?.Select();
    }
}
