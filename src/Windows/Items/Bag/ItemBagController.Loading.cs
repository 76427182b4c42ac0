using System.Collections;

public partial class ItemBagController
{
    /// <summary>Fetches the worn items and the content of the bag.</summary>
    public IEnumerator Init(bool isUpdateScrollValue = true) => CommonUtilBase.WhileConnecting(InitTask(isUpdateScrollValue));

    /// <summary>Fetches the content of the bag; the chosen item stays chosen.</summary>
    public IEnumerator ResetItemList(bool isUpdateScrollValue) => CommonUtilBase.WhileConnecting(ResetItemListTask(isUpdateScrollValue));

    public IEnumerator CreateItemList(bool isHoldSelecting, bool isUpdateScrollValue)
    {
        var selected = itemList.GetSelectItemUniqueNos();
        InventoryListResponsePacket? bag = null;
        yield return CommonApi.GetInventoryItemListStart(reply => bag = reply);
        // Keeps the old list if the server does not answer, because the bag need not be empty.
        if (bag is null)
            yield break;
        isRead = true;
        itemList.ClearAllItem();
        if (isHoldSelecting)
            itemList.Recall(selected);
        maxFrameCount = bag.inBagFrameCount;
        maxWeight = Status.maxWeight;
        AddItem(bag.inBag);
        ItemBagUIManager.m_inst?.SerBagInfo(itemList.weight, itemList.frameCount, maxFrameCount);
        UpdateBagInfo();
        SortAndFiltering(isUpdateScrollValue);
    }

    IEnumerator InitTask(bool isUpdateScrollValue)
    {
        yield return CommonApi.GetEquipInfoListStart(reply => equipListPacket = reply);
        yield return equipChecker.Initialize(equipListPacket);
        // Loads the recipes before the list. Otherwise the first item's commands would load them, in a frame that is already busy.
        _ = GlobalResources.instance.clientRecipesData.evolutionRecipes;
        yield return ResetItemList(isUpdateScrollValue);
    }

    IEnumerator ResetItemListTask(bool isUpdateScrollValue)
    {
        List<TaskHandle> requests =
        [
            CommonApi.GetCharaStatusStart(Status.UpdateStatus),
            CommonApi.CrystalCaseGetAddStatusStart(sum => weightOfRunes = sum.soulgem_add_bag_weight_limit),
        ];
        if (ItemBagUIManager.m_inst.Exists())
            requests.AddRange([ItemBagUIManager.m_inst.BuffUpdate(), ItemBagUIManager.m_inst.UpdateItemSpecialBuff()]);
        foreach (var request in requests)
            yield return request;
        yield return CreateItemList(true, isUpdateScrollValue);
        UpdateBagExtendButton();
    }
}
