/*
 * Adds a DP limit to the item selection window. StartWindow fetches the current and maximum DP
 * before the base window starts, because UpdateSelectionCount needs both to show the expected
 * total and to decide whether more items may be chosen.
 */
using System.Collections;
using SystemExtension.GameNumber;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Lets the player choose items that restore DP (the points that dungeons cost), but not more items than needed.</summary>
public sealed class DpRecoverMultiSelectController : TargetItemMultiSelectController
{
    const int NoLimit = 9999;

    public int currentDp { get; set; }
    public int maxDp { get; set; }

    public static new DpRecoverMultiSelectController Create(Action<Dictionary<Bag, int>?> resultAction, Bag[] items, string title, FrameWindowNavigation? navigation) =>
        Create<DpRecoverMultiSelectController>(resultAction, items, title, navigation);

    protected override IEnumerator StartWindow()
    {
        yield return CommonUtilBase.WhileConnecting(NetManager.inst.ExchangePacket<ChrStatResponsePacket>(
            status => (currentDp, maxDp) = (status.inAdventurePoint, status.inAdventureMaxPoint), new ChrStatRequestPacket()));
        yield return base.StartWindow();
        // Selects the first item in advance, unless the list is empty or that item has the number
        // -1.
        if (items is [{ itemUniqueNo: not -1 } first, ..])
            itemList.SelectItem(first.itemUniqueNo, true);
    }

    protected override void UpdateSelectionCount()
    {
        // With 40 DP and two chosen items worth 30 each, the total is 100. Items missing from the
        // table count as 0.
        var total = currentDp + itemList.GetSelectingAllItem().Sum(item => (GlobalResources.instance.itemData.Find(item.itemNo)?.generalValue1 ?? 0) * item.itemCount);
        // The limit drops once the maximum is reached, so the last item may go past it: at 90 of
        // 100, one worth 30 still fits and gives 120.
        itemList.possibleSelectionCount = total < maxDp ? NoLimit : itemList.totalStackCount;
        currentContent!.SelectCountText.Value = $"{total.DpText()}/{maxDp.DpText()}".DpPrefixed();
    }

    protected override void CreateCommand(Bag item)
    {
        // The base buttons come first, then a cancel button that acts like the back button.
        base.CreateCommand(item);
        AddButton(StringTable.GetStringTable(StringTable.TableData.CancelUI1), item, _ => OnClickBackButton());
    }
}
