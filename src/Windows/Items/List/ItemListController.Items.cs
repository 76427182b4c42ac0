using System.Collections;
using SystemExtension.GameNumber;
using Bag = InventoryListResponsePacket.Bag;

public partial class ItemListController
{
    /// <summary>Creates a list entry for an item that the player does not own.</summary>
    public static Bag CreateBagDataFromItemElement(long uniqueNo, ItemElement itemElement, int count = 1) => new()
    {
        isDummy = true,
        itemUniqueNo = uniqueNo,
        itemCount = count,
        itemNo = itemElement.itemNo,
        slot_cap = itemElement.slot_cap,
        slot_item_no = new int[itemElement.slot_cap],
        slot_item_uid = new long[itemElement.slot_cap],
        atkToPlayer = itemElement.atkToPlayer,
        atkToMob = itemElement.atkToMob,
        matkToPlayer = itemElement.matkToPlayer,
        matkToMob = itemElement.matkToMob,
        defToPlayer = itemElement.defToPlayer,
        mdefToPlayer = itemElement.mdefToPlayer,
        defToMob = itemElement.defToMob,
        mdefToMob = itemElement.mdefToMob,
    };

    public void AddItem(Bag item) => itemList.AddItem(item);

    public void AddItem(Bag[] items) => itemList.AddItem(items);

    public void SubItem(Bag item, int count = 1)
    {
        itemList.SubItem(item, count, true);
        UpdateBagInfo();
        CheckDisplayableItem();
    }

    public void SubItem(long uniqueId, int count = 1) => SubItem(itemList.GetItem(uniqueId), count);

    public virtual void RemoveItem(Bag item) => SubItem(item, item.itemCount);

    public void UpdateItem(Bag item) => itemList.UpdateItem(item, true);

    /// <summary>Sets how many pieces the player can choose.</summary>
    public void SetMaxSelect(int num)
    {
        itemList.isSingleSelectionMode = num == 1;
        itemList.possibleSelectionCount = num;
    }

    public void SetWeightButtonAction(Action action) => ShowButton(currentContent!.WeightButton, action);

    public void RemoveWeightButtonAction() => HideButton(currentContent!.WeightButton);

    public void SetFrameButtonAction(Action action) => ShowButton(currentContent!.FrameButton, action);

    public void RemoveFrameButtonAction() => HideButton(currentContent!.FrameButton);

    /// <summary>Shows the weight and the number of used slots.</summary>
    protected void UpdateBagInfo()
    {
        currentContent!.WeightCountText.Value = GetCurrentMaxText(itemList.weight, maxWeight);
        currentContent.FrameCountText.Value = GetCurrentMaxText(itemList.frameCount, maxFrameCount);
        currentContent.goldRoot.Active = maxFrameCount > 0;
        currentContent.GoldLabelText.Value = StringTable.GetStringTable(StringTable.TableData.Common_HaveGoldLabel);
        currentContent.GoldText.Value = PlayerController.inst.playerStatus.money.MoneyText().MoneyPrefixed();
    }

    /// <summary>Text such as "3/10", which is red if the limit is reached; empty without a limit.</summary>
    public static string GetCurrentMaxText(int current, int max)
    {
        var text = $"{current:#,0}/{max:#,0}";
        return max < 1 ? "" : current < max ? text : maxColorTag + text + endColorTag;
    }

    protected virtual void UpdateSelectionCount()
    {
        if (!itemList.isSingleSelectionMode)
            currentContent!.SelectCountText.Value = $"{itemList.totalStackCount}/{itemList.possibleSelectionCount}";
    }

    protected void ResetSelectingCell()
    {
        itemList.ResetSelectingCell(false, true);
        UpdateSelectionCount();
    }

    /// <summary>Clears the description if no item is visible any more.</summary>
    protected void CheckDisplayableItem()
    {
        // If only one item can be chosen, the first row is chosen automatically as soon as there is one, so the player is not asked to
        // choose.
        if (itemList.displayItemUniqueNoCount == 0)
            currentContent!.chosen.Clear(hasChoice: !itemList.isSingleSelectionMode);
    }

    /// <summary>Fetches one item from the server. Calls back with an empty one if it is not in the bag.</summary>
    protected static IEnumerator ServerItemInfo(Action<Bag> result, long uniqueId)
    {
        Bag found = default;
        yield return CommonUtilBase.WhileConnecting(
            CommonApi.GetInventoryItemListStart(reply => found = Array.Find(reply.inBag, item => item.itemUniqueNo == uniqueId)));
        result(found);
    }

    static void ShowButton(Button button, Action action)
    {
        button.Object.Active = true;
        button.OnClick.Add(action);
    }

    static void HideButton(Button button)
    {
        button.Object.Active = false;
        button.OnClick.Clear();
    }
}
