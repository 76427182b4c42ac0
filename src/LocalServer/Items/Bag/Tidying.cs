/*
 * Handles requests to lock or unlock an item and to throw away part or all of a stack. Both kinds
 * of dump request end in Dump, which checks the item's place, use, lock and count before the bag
 * gives anything up.
 */
using static InventoryItemDumpResponsePacket;

namespace LocalServer;

/// <summary>Lets players lock items, and throw them away.</summary>
public sealed class Tidying : Feature
{
    public Tidying(Server server) : base(server)
    {
        OnPlayer<ItemLockRequest>((player, request) =>
        {
            var item = server.Items.Find(player.Character, request.item_uid);
            if (item is not null)
            {
                item.IsLocked = request.locked;
                server.Items.Save(item);
            }
            player.Session.Send(new ItemLockResponse
            {
                result = item is not null ? ServerApiResult.GAMEAPIRESULT_OK : ServerApiResult.GAMEAPIRESULT_ITEM_NOTFOUND_UID,
            });
        });
        OnPlayer<InventoryItemDumpRequestPacket>((player, request) => player.Session.Send(new InventoryItemDumpResponsePacket
        {
            result = Dump(player, request.item_uid, request.item_count, request.type),
        }));
        // This older form names no inventory, so only items in the bag qualify. The cast keeps the
        // number of the result, so both enums must use the same numbers.
        OnPlayer<InventoryDumpRequestPacket>((player, request) => player.Session.Send(new InventoryDumpResponsePacket
        {
            inResult = (InventoryDumpResponsePacket.Result)Dump(player, request.outUniqueNo, request.outItemDumpNum, InventoryType.BAG),
            inUniqueNo = request.outUniqueNo,
        }));
    }

    Result Dump(Player player, long uid, int count, InventoryType place)
    {
        // Items in other inventories are on sale, placed as furniture or lent, and cannot be thrown away.
        if (place is not (InventoryType.BAG or InventoryType.GARAGE or InventoryType.SUBBAG or InventoryType.MYROOM_FURNITURE or InventoryType.AVATAR_GARAGE)
            || Server.Items.Find(player.Character, uid) is not { } item || item.Place != (int)place)
            return Result.NG_NON;
        if (player.Bag.IsHeld(item))
            return Result.NG_EQUIP;
        // The count must lie between 1 and the stack size: of 5 items, 5 may go, but not 0 or 6.
        if (item.IsLocked || count < 1 || count > item.Count)
            return Result.NG;
        player.Bag.Take(item, count);
        return Result.OK;
    }
}
