using System.Collections;
using static AvatarRecycleUtil;
using static StringTable.TableData;

// Further services of a workshop: taking costumes apart, and making others from them.
public partial class RecipeCategoryWindowController
{
    const int ADD_ALL_EVENT_NO = 1, ADD_AVATAR_RECYCLE1_EVENT_NO = 3, ADD_AVATAR_RECYCLE2_EVENT_NO = 4, ADD_AVATAR_RECYCLE_EVENT_NO = 5;

    int eventNo;

    bool EnableAvatarRecycle1 => eventNo is ADD_ALL_EVENT_NO or ADD_AVATAR_RECYCLE1_EVENT_NO or ADD_AVATAR_RECYCLE_EVENT_NO;
    bool EnableAvatarRecycle2 => eventNo is ADD_AVATAR_RECYCLE2_EVENT_NO or ADD_AVATAR_RECYCLE_EVENT_NO;

    void OnClickAvatarRecycleCategory() => contentView.ShowOther(StringTable.GetStringTable(CreateUI48),
        (StringTable.GetStringTable(AvatarRecycleUI10), () => AvatarRecycleSelectController.Create(frameWindowNavigation).OnCloseEvent.Add(UpdateInventory)),
        (StringTable.GetStringTable(AvatarRecycleUI11), () => StartTask(ExchangeCoins())));

    void OnClickAvatarRecycle2Category() => contentView.ShowOther(StringTable.GetStringTable(CreateUI50),
        (StringTable.GetStringTable(CreateUI21), OnClickAvatarRecycle2));

    IEnumerator ExchangeCoins()
    {
        var inventory = dataController.inventory;
        var coin = GlobalResources.instance.constData.avatarRecycleUseItemNo;
        var coins = new[] { InventoryType.BAG, InventoryType.GARAGE }
            .SelectMany(place => inventory.ItemList(place) ?? [])
            .Where(item => item.itemNo == coin && !item.locked);
        yield return AvatarRecycleCoinExchangeTask(result => UpdateInventory(result == ServerApiResult.GAMEAPIRESULT_OK), [.. coins]);
    }

    void OnClickAvatarRecycle2()
    {
        var inventory = dataController.inventory;
        var window = AvatarRecycle2BaseSelectController.Create(frameWindowNavigation);
        window.SetInventory(
            [.. (inventory.ItemList(InventoryType.BAG) ?? []).Where(item => CheckAvatarRecycle2FromInventory(item, inventory.EquipChecker))],
            [.. (inventory.ItemList(InventoryType.GARAGE) ?? []).Where(item => CheckAvatarRecycle2FromInventory(item, inventory.EquipChecker))]);
        window.OnComplete = () => UpdateInventory(true);
    }

    /// <summary>Updates the recipes, because other services also use up or produce materials.</summary>
    void UpdateInventory(bool isChanged)
    {
        isUpgraded |= isChanged;
        if (isChanged)
            StartTask(CommonUtilBase.WhileConnecting(UpdateAll()));
    }
}
