/*
 * Lists the costumes in a player's wardrobe and moves them between it and the bag or the storage.
 * Both directions go through Carry, which first checks the whole request and only then moves
 * anything. Costumes from the shop take another way: Letters moves them and reports how many
 * succeeded and failed.
 */
using AvatarGarage;
using static ServerApiResult;

namespace LocalServer;

/// <summary>The wardrobe: an inventory for costumes alone, so that a large collection fills neither bag nor storage.</summary>
public sealed class Closet : Feature
{
    public const int Capacity = 300;

    public Closet(Server server) : base(server)
    {
        OnPlayer<AvatarGarageGetInfoRequestPacket>((player, _) => player.Session.Send(new AvatarGarageGetInfoResponsePacket
        {
            capacity = Capacity,
            garageItems = [.. Hire.List(player, InventoryType.AVATAR_GARAGE).Select(item => ItemRecords.Of(item, server))],
        }));
        OnPlayer<AvatarGarageMoveFromShopRequestPacket>((player, _) =>
        {
            var reply = new AvatarGarageMoveFromShopResponsePacket();
            (reply.result, reply.successCount, reply.failedCount) = server.Get<Letters>().MoveCostumes(player);
            player.Session.Send(reply);
        });
        // The client names only the other inventory. It is the source here and the destination
        // when taking out, and is passed a second time so that Carry can check it in both
        // directions.
        OnPlayer<AvatarGaragePutItemRequestPacket>((player, request) => player.Session.Send(new AvatarGaragePutItemResponsePacket
        {
            result = Carry(player, request.infos ?? [], request.inventoryType, InventoryType.AVATAR_GARAGE, request.inventoryType),
        }));
        OnPlayer<AvatarGarageTakeOutItemRequestPacket>((player, request) => player.Session.Send(new AvatarGarageTakeOutItemResponsePacket
        {
            result = Carry(player, request.infos ?? [], InventoryType.AVATAR_GARAGE, request.inventoryType, request.inventoryType),
        }));
    }

    /// <summary>Moves all requested costumes between the wardrobe and another inventory, or none of them.</summary>
    ServerApiResult Carry(Player player, AvatarInventoryRequestInfo[] infos, InventoryType from, InventoryType to, InventoryType other)
    {
        // Each item may be named once: two entries with the same ID leave 1 distinct out of 2 and
        // are refused.
        if (other is not (InventoryType.BAG or InventoryType.GARAGE) || infos.Length == 0
            || infos.Length > Server.Tables.constData.avatarTransferMax
            || infos.DistinctBy(info => info.item_uid).Count() < infos.Length)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        var items = new List<Item>();
        foreach (var info in infos)
        {
            if (Server.Items.Find(player.Character, info.item_uid) is not { } item || item.Place != (int)from)
                return GAMEAPIRESULT_ITEM_NOTFOUND_UID;
            // The && binds first, so isDeposit matters only on the way in; a costume without it
            // can still be taken out.
            if (Server.Tables.itemData.Find(item.No) is not { isAvatar: true } kind || to == InventoryType.AVATAR_GARAGE && kind.isDeposit == 0)
                return GAMEAPIRESULT_ITEMMAS_PERMISSION;
            // Piles move as a whole, never in part.
            if (info.move_count != item.Count)
                return GAMEAPIRESULT_TOO_LOW_AMOUNT;
            if (player.Bag.IsWorn(item))
                return GAMEAPIRESULT_MOVE_EQUIP_ITEM;
            items.Add(item);
        }
        // TrueForAll stops at the first refused item, which fails the transaction; Refusal then
        // gives the reason.
        return Server.Database.TryTransact(() => items.TrueForAll(item => player.Bag.Carry(item, item.Count, to) is not null)) ? GAMEAPIRESULT_OK : player.Bag.Refusal;
    }
}
