/*
 * Answers two requests about a player's items: one stores the lock flag on an item, the other
 * throws away part or all of a stack. Dump refuses locked items, so the flag saved by the first
 * handler limits what the second can remove.
 */
using static InventoryItemDumpResponsePacket;

namespace LocalServer;

/// <summary>Locks the things of players, and throws them away.</summary>
public sealed class Tidying : Feature
{
    public Tidying(Server server) : base(server)
    {
        OnPlayer<ItemLockRequest>((player, request) =>
        {
            var item = server.Items.Find(player.Character, request.item_uid);
            if (item != null)
            {
                item.IsLocked = request.locked;
                server.Items.Save(item);
            }
            player.Session.Send(new ItemLockResponse
            {
                result = item != null ? ServerApiResult.GAMEAPIRESULT_OK : ServerApiResult.GAMEAPIRESULT_ITEM_NOTFOUND_UID,
            });
        });
        OnPlayer<InventoryItemDumpRequestPacket>((player, request) => player.Session.Send(new InventoryItemDumpResponsePacket { result = Dump(player, request) }));
    }

    Result Dump(Player player, InventoryItemDumpRequestPacket request)
    {
        // An item that exists but lies in another place than the request names is treated like one
        // that was not found.
        if (Server.Items.Find(player.Character, request.item_uid) is not { } item || item.Place != (int)request.type)
            return Result.NG_NON;
        if (player.Bag.IsWorn(item))
            return Result.NG_EQUIP;
        // The count has to lie between 1 and the size of the stack.
        if (item.IsLocked || request.item_count < 1 || request.item_count > item.Count)
            return Result.NG;
        player.Bag.Take(item, request.item_count);
        return Result.OK;
    }
}
