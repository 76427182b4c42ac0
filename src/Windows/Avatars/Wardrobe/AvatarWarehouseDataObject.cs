/*
 * Holds the player's costumes in three lists, together with counts, limits and bag weight, and
 * moves costumes between them through the server. Initialize loads the worn equipment, then the
 * checker, then the lists; borrowed costumes are loaded separately by UpdateLentList. Each update
 * method requests one place and passes the reply through Fill, which keeps costumes only. Taking
 * out and putting in share Move, which sends the ids in portions and reloads all three lists
 * before it reports the result.
 */
using System.Collections;
using AvatarGarage;
using Equip;
using Morvik.Filter;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace Morvik.AvatarWarehouse;

/// <summary>Costumes in bag, storage and wardrobe, and the limits of all three.</summary>
public sealed class AvatarWarehouseDataObject
{
    /// <summary>
    /// The values serve as indexes into _itemDic, so their order and number must match its lists.
    /// </summary>
    public enum AvatarListType { Bag, Warehouse, AvatarWarehouse }

    /// <summary>
    /// The lists are cleared and refilled but never replaced, so a list from GetItemList changes
    /// with the next update.
    /// </summary>
    readonly List<Bag>[] _itemDic = [[], [], []];

    /// <summary>
    /// Weight of everything in the bag, not just of the costumes in the list.
    /// </summary>
    public int BagWeight { get; set; }
    public int MaxBagItemCount { get; set; }
    public int BagItemCount { get; set; }
    public int MaxWarehouseItemCount { get; set; }
    public int WarehouseItemCount { get; set; }
    public int MaxAvatarWarehouseItemCount { get; set; }
    public int AvatarWarehouseItemCount { get; set; }
    public int MaxAccessoryCapacity { get; set; }
    public EquipListResponsePacket? equipList { get; set; }
    public ConsumableEquipChecker EquipChecker { get; set; } = new();

    /// <summary>Borrowed costumes that the player is wearing.</summary>
    public List<Bag> LentItems { get; } = [];

    /// <summary>
    /// Stays 0 until the equip list has arrived.
    /// </summary>
    public int AvatarAccessoryCapacity => equipList?.avatarAccessoryCapacity ?? 0;

    public IEnumerator Initialize()
    {
        MaxAccessoryCapacity = GlobalResources.instance.constData.equipAccessoriesExpansion;
        // Cleared first, so that no earlier list is taken for a new reply. The checker is started
        // from this value and must therefore come after the request.
        equipList = null;
        yield return CommonApi.GetEquipInfoListStart(reply => equipList = reply);
        yield return EquipChecker.Initialize(equipList);
        yield return UpdateAllItemList();
    }

    public List<Bag> GetItemList(AvatarListType listType) => _itemDic[(int)listType];

    public List<Bag> GetFilteredItemList(
        AvatarListType listType, ItemKindFilter? kind, KeywordFilter? keyword, ItemSubKindFilter? subKind, Predicate<Bag>? check, SortFilterUtil.SortKind sortType)
    {
        // A copy, because filtering and sorting change the list in place and would otherwise drop
        // costumes from the stored one.
        List<Bag> found = [.. GetItemList(listType)];
        FilterCaller.Filter(found, kind, keyword, subKind, check);
        SortFilterUtil.ExecSortItem(found, sortType);
        return found;
    }

    public IEnumerator UpdateAllItemList()
    {
        yield return UpdateBagList();
        yield return UpdateWarehouseList();
        yield return UpdateAvatarWarehouseList();
    }

    public IEnumerator UpdateLentList()
    {
        // Emptied before the request, so repeated calls do not add the same costumes twice. A null
        // reply or list leaves it empty.
        LentItems.Clear();
        yield return CommonApi.GetCharacterEquipRentalAvatarList(reply => LentItems.AddRange(
            (reply?.equipAvatarList ?? []).Select(costume => new Bag { itemNo = costume.item_no, itemUniqueNo = costume.unique_id, itemCount = 1 })));
    }

    public IEnumerator UpdateBagList()
    {
        Bag[] items = [];
        yield return CommonApi.GetInventoryItemListStart(reply => (items, MaxBagItemCount, BagItemCount) = (reply.inBag, reply.inBagFrameCount, reply.inBagItemCount));
        // The frame and item counts come from the reply and cover the whole bag, while Fill keeps
        // only the costumes.
        Fill(AvatarListType.Bag, items);
        // Uses the unfiltered items, since other things take up weight too. A stack of 3 with
        // weight 20 adds 60, and an item without an itemElement adds 0.
        BagWeight = items.Sum(item => (item.itemElement?.weight ?? 0) * item.itemCount);
    }

    public IEnumerator UpdateWarehouseList()
    {
        Bag[] items = [];
        // The count is the number of entries, so a stack counts once, and other items count as
        // well as costumes.
        yield return CommonApi.ListupGarageStart((stored, capacity) => (items, MaxWarehouseItemCount, WarehouseItemCount) = (stored, capacity, stored.Length));
        Fill(AvatarListType.Warehouse, items);
    }

    public IEnumerator UpdateAvatarWarehouseList()
    {
        Bag[] items = [];
        yield return NetManager.inst.ExchangePacket<AvatarGarageGetInfoResponsePacket>(reply =>
        {
            // A missing array is treated as an empty wardrobe.
            items = reply.garageItems ?? [];
            MaxAvatarWarehouseItemCount = reply.capacity;
            AvatarWarehouseItemCount = items.Length;
        }, new AvatarGarageGetInfoRequestPacket());
        Fill(AvatarListType.AvatarWarehouse, items);
    }

    /// <summary>Takes costumes out of the wardrobe, several with each request, up to the first refusal.</summary>
    public IEnumerator DrawerRequest(Action<ServerApiResult>? callback, long[] uniqueIdList, InventoryType type) => Move(callback, uniqueIdList,
        (answer, infos) => Morvik.ServerAPI.AvatarGarageTakeOutItem(reply => answer(reply.result), new(type, infos)));

    /// <summary>Puts costumes into the wardrobe, several with each request, up to the first refusal.</summary>
    public IEnumerator DepositRequest(Action<ServerApiResult>? callback, long[] uniqueIdList, InventoryType type) => Move(callback, uniqueIdList,
        (answer, infos) => Morvik.ServerAPI.AvatarGaragePutItem(reply => answer(reply.result), new(type, infos)));

    /// <summary>
    /// Appends without clearing. Items without an itemElement are left out, so code that reads the
    /// three lists can rely on it being there.
    /// </summary>
    public void ItemAllocation(List<Bag> dstList, IEnumerable<Bag> list) => dstList.AddRange(list.Where(item => item.itemElement is { isAvatar: true }));

    /// <summary>
    /// For OK the list must hold at least one costume, as the text names the first. A full storage
    /// has its own text, while a full or overweight bag shares one.
    /// </summary>
    public static string AvatarDrawerResultText(ServerApiResult result, InventoryType type, List<Bag> drawerList) => result switch
    {
        GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW when type != InventoryType.BAG => StringTable.GetStringTable(AvatarWarehouseUI35),
        GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW or GAMEAPIRESULT_INVENTRY_WEIGHT_OVER => StringTable.GetStringTable(AvatarWarehouseUI34),
        GAMEAPIRESULT_OK => StringTable.GetStringTable(type == InventoryType.BAG ? AvatarWarehouseUI32 : AvatarWarehouseUI33, drawerList[0].itemElement!.jpName),
        _ => "",
    };

    public static string ConvertToInventoryName(AvatarListType type) => type switch
    {
        AvatarListType.Bag => StringTable.GetStringTable(AvatarWarehouseUI6),
        AvatarListType.Warehouse => StringTable.GetStringTable(AvatarWarehouseUI7),
        AvatarListType.AvatarWarehouse => StringTable.GetStringTable(AvatarWarehouseUI1),
        _ => "",
    };

    public static string[] ConvertToInventoryNames(AvatarListType[] types) => Array.ConvertAll(types, ConvertToInventoryName);

    void Fill(AvatarListType type, Bag[] items)
    {
        GetItemList(type).Clear();
        ItemAllocation(GetItemList(type), items);
    }

    IEnumerator Move(Action<ServerApiResult>? callback, long[] uids, Func<Action<ServerApiResult>, AvatarInventoryRequestInfo[], TaskHandle> send)
    {
        // With no ids nothing is sent and the callback is not called, so the caller keeps its
        // starting result.
        if (uids.Length == 0)
            yield break;
        var result = GAMEAPIRESULT_OK;
        // With a limit of 10, 25 ids go out as 10, 10 and 5. Max keeps the size at 1 or more,
        // because Chunk throws for anything smaller.
        foreach (var some in uids.Chunk(Math.Max(AvatarWarehouseConstants.GetMaxForOneTransfer(), 1)))
        {
            // The result is set to failure before each request, so that a missing response counts as a failure even if earlier requests
            // succeeded.
            result = GAMEAPIRESULT_FAIL;
            yield return send(answer => result = answer, Array.ConvertAll(some, uid => new AvatarInventoryRequestInfo { item_uid = uid, move_count = 1 }));
            // Portions that were accepted earlier stay moved; nothing is taken back.
            if (result != GAMEAPIRESULT_OK)
                break;
        }
        // Reloads after a refusal too, since earlier portions may have gone through. The callback
        // comes last and so finds the new lists and counts.
        yield return UpdateAllItemList();
        callback?.Invoke(result);
    }
}
