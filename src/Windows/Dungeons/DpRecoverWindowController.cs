using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>
/// Restores the player's DP (the points that dungeons cost) with items that the player chooses or buys, and lists the used items.
/// </summary>
public sealed class DpRecoverWindowController : UIPanelControl
{
    /// <summary>Items that the player has; null if the window has to ask the server.</summary>
    public List<Bag>? itemList;

    /// <summary>Called at the end with whether the player chose an item to use. The server may still have refused it.</summary>
    public Action<bool>? onClose;

    public static DpRecoverWindowController Create() => new SceneObject(nameof(DpRecoverWindowController)).Add<DpRecoverWindowController>();

    /// <summary>Runs the window from opening to closing.</summary>
    public static IEnumerator Run(Action<bool> onClose, bool isFailInDP)
    {
        var window = Create();
        window.onClose = onClose;
        try
        {
            yield return window.StartWindow(isFailInDP);
        }
        finally
        {
            if (window.Exists())
                window.Object.Destroy();
        }
    }

    /// <param name="isFailInDP">Whether the player has just been refused because of missing DP.</param>
    public IEnumerator StartWindow(bool isFailInDP)
    {
        if (itemList is null)
            yield return CommonUtilBase.WhileConnecting(GetItem());
        Dictionary<Bag, int>? chosen = null;
        if (HaveRecoveryItem() is { Length: > 0 } items)
        {
            if (isFailInDP)
                yield return OkDialog.Tell(EvoDungeonTryFailMenu1, EvoDungeonTryFailMenu2);
            yield return DpRecoverMultiSelectController.Create(selection => chosen = selection, items, StringTable.GetStringTable(ItemBagMenuUI1), null);
            UIManager.MainUIVisible = false;
        }
        else if (PilesOf(isLocked: true) is { Length: > 0 } locked)
            yield return OkDialog.Create(null, StringTable.GetStringTable(EvoDungeonMainMenu11),
                string.Join('\n', locked.Select(item => string.Format(StringTable.QuestItemsAreLocked, item.itemElement?.fullName, item.itemCount))));
        else
            yield return Buy(bought => chosen = bought is [var first, ..] ? new() { [first] = 1 } : null);
        if (chosen is { Count: > 0 })
            yield return UseItem(chosen);
        onClose?.Invoke(chosen is { Count: > 0 });
    }

    /// <summary>Items that restore DP (adventure points) and that the player has not locked, one entry for each kind.</summary>
    public Bag[] HaveRecoveryItem() => PilesOf(isLocked: false);

    Bag[] PilesOf(bool isLocked) =>
        [.. itemList!.Where(item => item.locked == isLocked && GlobalResources.instance.constData.ContainDpRepairItemNo(item.itemNo))
            .GroupBy(item => item.itemNo).Select(piles => piles.First() with { itemCount = piles.Sum(pile => pile.itemCount) })];

    public static IEnumerator UseItem(Dictionary<Bag, int> selection)
    {
        var used = new Dictionary<int, int>();
        yield return CommonUtilBase.WhileConnecting(Use(selection, used));
        if (used.Count == 0)
            yield return OkDialog.Tell(EvoDungeonMainMenu11, BlackListReportUI9);
        else
            yield return OkDialog.Create(null, StringTable.GetStringTable(EvoDungeonTryFailMenu4), string.Join('\n',
                used.Select(item => $"{GlobalResources.instance.itemData.Find(item.Key)?.fullName} x {item.Value}").Prepend("")
                    .Prepend(StringTable.GetStringTable(Common_ItemUse))));
    }

    IEnumerator GetItem()
    {
        itemList = [];
        var items = itemList;
        var bag = CommonApi.GetInventoryItemListStart(reply => items.AddRange(reply.inBag));
        yield return CommonApi.ListupGarageStart((garage, _) => items.AddRange(garage));
        yield return bag;
    }

    // Items are used one at a time. When the server refuses one, the others of that kind are kept.
    static IEnumerator Use(Dictionary<Bag, int> selection, Dictionary<int, int> used)
    {
        foreach (var (item, count) in selection)
        {
            var result = GAMEAPIRESULT_OK;
            for (var left = count; left > 0 && result == GAMEAPIRESULT_OK; left--)
            {
                result = GAMEAPIRESULT_FAIL;
                yield return Morvik.ServerAPI.DpRecover(answer => result = answer, item.itemNo, 1, ignoreLock: true);
                if (result == GAMEAPIRESULT_OK)
                    used[item.itemNo] = used.GetValueOrDefault(item.itemNo) + 1;
            }
        }
    }

    static IEnumerator Buy(Action<Bag[]> dest)
    {
        yield return OkDialog.Tell(EvoDungeonMainMenu11, EvoDungeonMainMenu13);
        if (MorvikSetting.Instance.GetDataOnPlatform() is { IgnoreACShop: false } settings
            && GlobalResources.instance.itemData.Find(settings.ACShopItemIdDungeonPoint) is { } item)
            yield return WebItemBuyAndReceiveControl.Create(dest, ProductSituationCodeType.dp_repair, item, StringTable.GetStringTable(EvoDungeonMainMenu11), false);
    }
}
