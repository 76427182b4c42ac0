using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>Rules for recycling costumes that players no longer want. The server uses the same rules.</summary>
public static class AvatarRecycleUtil
{
    /// <summary>Whether a costume can be exchanged for a token, an item with which players can get a new costume.</summary>
    public static bool CheckMaterialToAvatarRecycle(Bag item, ConsumableEquipChecker? equipChecker) =>
        item is { itemUniqueNo: > 0, locked: false, itemElement: { isAvatar: true, isRecycle: false } } && equipChecker?.CheckConsumable(item.itemUniqueNo) != true;

    /// <summary>Whether a costume can be turned into another one.</summary>
    public static bool CheckAvatarRecycle2FromInventory(Bag item, ConsumableEquipChecker? checker) =>
        item is { locked: false, itemElement: { isAvatar: true } element } && checker?.IsUsedAnyAvatar(item.itemUniqueNo) != true
        && element.tables.avatarRecycle2Data.values.Any(recipe => recipe.base_item == item.itemNo);

    /// <summary>Whether a recipe can use up a costume. Does not check whether the costume is locked; the caller has to do that.</summary>
    public static bool CheckMaterialToAvatarRecycle2(Bag item, AvatarRecycle2Element? recipe, ConsumableEquipChecker? checker) =>
        recipe is not null && item.itemElement is { isTrade: 1, isRecycle: false } element
        && (element.itemKind, element.itemsubKind) == (recipe.material_category, recipe.material_sub_category) && element.itemNo != recipe.create_item
        && checker?.IsUsedAnyAvatar(item.itemUniqueNo) != true;

    // Sends the requests for recycling costumes, and shows messages about the results.

    /// <summary>Exchanges several old costumes for a token, an item with which players can get a new costume.</summary>
    public static IEnumerator StartRecycleTask(Action<ServerApiResult>? result, ItemElement gainItem, long[] uids) =>
        Recycle(result, tell => CommonApi.RecycleStart(tell, gainItem.itemNo, uids));

    /// <summary>
    /// Lets the player exchange special items for tokens, with which players can get new costumes. There is no callback if the player
    /// cancels or has no such items.
    /// </summary>
    public static IEnumerator AvatarRecycleCoinExchangeTask(Action<ServerApiResult>? result, List<Bag> list)
    {
        var total = list.Sum(item => item.itemCount);
        if (total <= 0)
        {
            OkDialog.Tell(AvatarRecycleUI4, CreateUI12);
            yield break;
        }
        if (GlobalResources.instance.itemData.Find(GlobalResources.instance.constData.avatarRecycleUseItemNo) is not { } coin)
            yield break;
        CountInputDialog.Result? wish = null;
        var dialog = CountInputDialogWithItem.Create(answer => wish = answer, total, 1, 1, StringTable.GetStringTable(AvatarRecycleUI4),
            StringTable.GetStringTable(AvatarRecycleUI12));
        dialog.itemCell.SetInfo(new ItemCellDispData(coin, 0) { stackText = $"{total}" });
        yield return dialog;
        var isMeant = false;
        if (wish is not { result: true, inputCount: var count })
            yield break;
        yield return CheckStartCoinRecycle(isYes => isMeant = isYes, count);
        if (isMeant)
            yield return StartCoinRecycleTask(result, GenerateMinimumItemInfo(list, count));
    }

    public static IEnumerator CheckStartCoinRecycle(Action<bool> result, int changeCount)
    {
        yield return YesNoDialog.Create(result, StringTable.GetStringTable(AvatarRecycleUI4), StringTable.GetStringTable(AvatarRecycleUI13, changeCount),
            StringTable.GetStringTable(AvatarRecycleUI3), StringTable.GetStringTable(CancelUI1));
    }

    public static IEnumerator StartCoinRecycleTask(Action<ServerApiResult>? result, MinimumItemInfo[] useItems) => Recycle(result,
        tell => CommonApi.RecycleStartByCoin(tell, GlobalResources.instance.constData.recycleGainItemNo, useItems));

    /// <summary>Selects a number of items from several stacks, using up one stack after the other.</summary>
    public static MinimumItemInfo[] GenerateMinimumItemInfo(List<Bag> list, int needCount)
    {
        var used = new List<MinimumItemInfo>();
        foreach (var item in list.TakeWhile(_ => needCount > 0))
        {
            used.Add(new(item.itemUniqueNo, item.itemNo, Math.Min(item.itemCount, needCount)));
            needCount -= item.itemCount;
        }
        return [.. used];
    }

    /// <summary>Turns a costume into another one.</summary>
    public static IEnumerator AvatarRecycle2Task(Action<ServerApiResult>? result, AvatarRecycle2Element element, long baseUID, long[] materials)
    {
        var reply = new CreationResponsePacket { result = GAMEAPIRESULT_FAIL };
        yield return CommonUtilBase.WhileConnecting(CommonApi.RecycleSecondStart(answer => reply = answer, element.id, baseUID, materials));
        var text = reply.result == GAMEAPIRESULT_OK
            ? StringTable.GetStringTable(AvatarRecycle2UI19, GlobalResources.instance.itemData.Find(element.create_item)?.jpName ?? "") + WhereItLies(reply)
            : StringTable.GetStringTable(reply.result == GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW ? CreateUI28 : ItemCreateSkillUI3);
        yield return OkDialog.Create(null, StringTable.GetStringTable(AvatarRecycle2UI13), text, BackgroundType.TintButton);
        result?.Invoke(reply.result);
    }

    public static IEnumerator CreationResponsePacketResult(CreationResponsePacket response)
    {
        var isMade = response.result == GAMEAPIRESULT_OK;
        var name = GlobalResources.instance.itemData.Find(response.item_no)?.jpName ?? "";
        yield return OkDialog.Create(null, StringTable.GetStringTable(isMade ? CreateUI25 : CreateUI11),
            isMade ? StringTable.GetStringTable(CreateUI60, name, response.amount) + WhereItLies(response)
            : StringTable.GetStringTable(response.result == GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW ? CreateUI28 : ItemCreateSkillUI3),
            BackgroundType.TintButton);
    }

    static string WhereItLies(CreationResponsePacket response) =>
        response.created_in_garage ? $"\n\n<color=#ff0000>{StringTable.GetStringTable(CreateUI27)}</color>" : "";

    static IEnumerator Recycle(Action<ServerApiResult>? result, Func<Action<CreationResponsePacket>, TaskHandle> send)
    {
        var reply = new CreationResponsePacket { result = GAMEAPIRESULT_FAIL };
        yield return CommonUtilBase.WhileConnecting(send(answer => reply = answer));
        yield return CreationResponsePacketResult(reply);
        result?.Invoke(reply.result);
    }
}
