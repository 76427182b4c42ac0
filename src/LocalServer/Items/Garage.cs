/*
 * Handles requests to move all or part of a stack between the bag and the storage, or from the
 * additional bag to the bag. The handler turns the signed amount into a direction, Move checks the
 * request and lets the bag carry the items, and StateOf describes both ends for the reply. On a
 * refusal, the reply holds only the result.
 */
using static GarageMovetoBagRespons;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Moves items between the bag and the storage, and from the additional bag to the bag.</summary>
public sealed class Garage : Feature
{
    public Garage(Server server) : base(server) => OnPlayer<GarageMovetoBagRequest>((player, request) =>
    {
        // An amount of -5 from bag to storage becomes 5 from storage to bag. It is widened to long
        // before the sign changes, because the lowest int has no positive counterpart.
        var reply = new GarageMovetoBagRespons();
        // A negative amount means that the item is moved in the opposite direction.
        reply.result = request.amount >= 0
            ? Move(player, request.item_uid, request.amount, request.type, request.to_type, reply)
            : Move(player, request.item_uid, -(long)request.amount, request.to_type, request.type, reply);
        player.Session.Send(reply);
    });

    ServerApiResult Move(Player player, long uid, long amount, InventoryType from, InventoryType to, GarageMovetoBagRespons reply)
    {
        // Nothing can be moved into the additional bag, and its items cannot go straight to the
        // storage.
        if ((from, to) is not ((InventoryType.BAG, InventoryType.GARAGE) or (InventoryType.GARAGE or InventoryType.SUBBAG, InventoryType.BAG)))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (Server.Items.Find(player.Character, uid) is not { } item || item.Place != (int)from)
            return GAMEAPIRESULT_ITEM_NOTFOUND_UID;
        if (amount < 1)
            return GAMEAPIRESULT_TOO_LOW_AMOUNT;
        // This limit also makes the later cast to int lossless, since a stack's count is an int.
        if (amount > item.Count)
            return GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW;
        if (player.Bag.IsHeld(item))
            return GAMEAPIRESULT_MOVE_EQUIP_ITEM;
        // The permission is needed only on the way in, so a stored item can be taken out whatever
        // its setting.
        if (to == InventoryType.GARAGE && Server.Tables.itemData.Find(item.No) is not { isDeposit: > 0 })
            return GAMEAPIRESULT_ITEMMAS_PERMISSION;
        Item? there = null;
        Server.Database.Transact(() => there = player.Bag.Carry(item, (int)amount, to));
        if (there is null)
            return player.Bag.Refusal;
        // If Carry returns the same item, the whole stack has moved and nothing is left at the
        // source. Otherwise the source keeps its own count: moving 4 of 10 to another stack
        // reports 6 here.
        reply.fromItemInfo = StateOf(item, from, there == item ? 0 : item.Count);
        reply.toItemInfo = StateOf(there, (InventoryType)there.Place, there.Count);
        return GAMEAPIRESULT_OK;
    }

    static ItemMoveResult StateOf(Item item, InventoryType place, int count) =>
        new() { inventoryType = place, itemNo = item.No, itemUniqueNo = item.Uid, itemCount = count };
}
