/*
 * Moves items between the common case and the bag or garage, and lists what the case holds. The
 * load and unload requests switch Player.HasCaseOpen, and PutIn and PutOut refuse to work until it
 * is set. Both check the item and its permissions first and then leave the actual move to Carry,
 * which turns the outcome into a result for the client.
 */
using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// The common case: an inventory for items that take effect without being worn. Clients load it before they show its contents or move items
/// there.
/// </summary>
public sealed class CommonCase : Feature
{
    public CommonCase(Server server) : base(server)
    {
        OnPlayer<CommonCaseInventoryLoadRequest>((player, _) =>
        {
            player.HasCaseOpen = true;
            Answer<CommonCaseInventoryLoadResponsePacket>(player, GAMEAPIRESULT_OK);
        });
        OnPlayer<CommonCaseInventoryUnloadRequest>((player, _) =>
        {
            player.HasCaseOpen = false;
            Answer<CommonCaseInventoryUnloadResponsePacket>(player, GAMEAPIRESULT_OK);
        });
        // Only reports the flag and does not open the case.
        OnPlayer<CommonCaseLoadCheckRequest>((player, _) => player.Session.Send(new CommonCaseLoadCheckResponsePacket
        {
            result = player.HasCaseOpen ? GAMEAPIRESULT_OK : GAMEAPIRESULT_COMMON_CASE_NOT_LOAD,
        }));
        OnPlayer<CommonCaseByPageRequest>((player, request) => player.Session.Send(
            ItemRecords.Page<CommonCaseByPageResponsePacket>(request, server.Items.In((int)InventoryType.COMMON_CASE, player.Character), Bag.Capacity, server)));
        OnPlayer<CommonCasePutInRequest>((player, request) => Answer<CommonCasePutInResponsePacket>(player, PutIn(player, request.itemUid)));
        OnPlayer<CommonCasePutOutRequest>((player, request) => player.Session.Send(new CommonCasePutOutResponsePacket
        {
            result = PutOut(player, request.itemUid, request.dstType),
        }));
        // These requests move items from older, separate cases to this one. This server never had such cases, so there is nothing to do.
        OnPlayer<CommonCaseReplaceFromOldCrystalCaseRequest>((player, _) =>
            player.Session.Send(new CommonCaseReplaceFromOldCrystalCaseResponsePacket { result = GAMEAPIRESULT_OK }));
        OnPlayer<CommonCaseReplaceFromOldElementCaseRequest>((player, _) =>
            player.Session.Send(new CommonCaseReplaceFromOldElementCaseResponsePacket { result = GAMEAPIRESULT_OK }));
    }

    ServerApiResult PutIn(Player player, long uid)
    {
        if (!player.HasCaseOpen)
            return GAMEAPIRESULT_COMMON_CASE_NOT_LOAD;
        // Items elsewhere, such as those already in the case, count as not found, and so do items
        // whose kind is missing from the tables.
        if (Server.Items.Find(player.Character, uid) is not { Place: (int)InventoryType.BAG or (int)InventoryType.GARAGE } item
            || Server.Tables.itemData.Find(item.No) is not { } kind)
            return GAMEAPIRESULT_ITEM_NOTFOUND_UID;
        // Worn items have to be taken off first; after that, the item's kind decides whether it
        // may enter the case.
        return player.Bag.IsWorn(item) ? GAMEAPIRESULT_MOVE_EQUIP_ITEM
            : !kind.isCommonCaseItem ? GAMEAPIRESULT_ITEMMAS_PERMISSION
            : Carry(player, item, InventoryType.COMMON_CASE);
    }

    ServerApiResult PutOut(Player player, long uid, InventoryType place)
    {
        if (!player.HasCaseOpen)
            return GAMEAPIRESULT_COMMON_CASE_NOT_LOAD;
        if (place is not (InventoryType.BAG or InventoryType.GARAGE))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (Server.Items.Find(player.Character, uid) is not { Place: (int)InventoryType.COMMON_CASE } item)
            return GAMEAPIRESULT_ITEM_NOTFOUND_UID;
        // An item that still has marks cannot leave the case; they have to be removed first.
        if (item.Marks.Count > 0)
            return GAMEAPIRESULT_COMMON_CASE_ALREADY_MARKING;
        // Only the garage asks for a permission: the kind must be known and have isDeposit above
        // 0. The way back to the bag has no such condition.
        return place == InventoryType.GARAGE && Server.Tables.itemData.Find(item.No) is not { isDeposit: > 0 } ? GAMEAPIRESULT_ITEMMAS_PERMISSION
            : Carry(player, item, place);
    }

    /// <summary>
    /// Moves the whole stack; there is no way to move only part of it.
    /// </summary>
    ServerApiResult Carry(Player player, Item item, InventoryType place)
    {
        var isIn = false;
        // The callback returns nothing, so the outcome leaves it through isIn. Bag.Carry returns
        // null when it refuses, and the bag then holds the reason in Refusal.
        Server.Database.Transact(() => isIn = player.Bag.Carry(item, item.Count, place) is not null);
        return isIn ? GAMEAPIRESULT_OK : player.Bag.Refusal;
    }
}
