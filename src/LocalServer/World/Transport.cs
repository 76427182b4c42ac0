namespace LocalServer;

/// <summary>Ferries, which take players to other maps for gold or an item.</summary>
public sealed class Transport : Feature
{
    // Stores payment and arrival in one transaction, so that nobody pays without arriving.
    public Transport(Server server) : base(server) => OnPlayer<MainTowerTransportRequest>((player, request) => server.Database.Transact(() =>
    {
        var destination = server.Tables.mainTowerTransportData.Find(request.transport_id);
        var result = destination is null || IsOnlyRead(destination) ? ServerApiResult.GAMEAPIRESULT_INVAILD_PARAMETER
            : !IsUnlocked(player, destination) ? ServerApiResult.GAMEAPIRESULT_INVAILD_STATE
            : !Travel.IsOpen(player, destination.mapId) ? ServerApiResult.GAMEAPIRESULT_TOO_LOW_LV
            : Charge(player, destination, request.item_uid);
        player.Session.Send(new MainTowerTransportResponsePacket { result = result });
        if (result != ServerApiResult.GAMEAPIRESULT_OK)
            return;
        Travel.Send(player, Places.At(server, destination!.mapId, 0));
        server.Characters.Save(player.Character);
    }));

    // Whether a row of the ferry table only belongs to the monster book, which lists its maps in the same table. Ferries do not go there.
    bool IsOnlyRead(MainTowerTransportElement destination) =>
        destination.shop_no != 0 && destination.shop_no == Server.Tables.constData.mobBookFieldListShopNo;

    static bool IsUnlocked(Player player, MainTowerTransportElement destination)
    {
        var first = IsMet(destination.unlock_condition_id1, destination.condition1Type);
        var second = IsMet(destination.unlock_condition_id2, destination.condition2Type);
        return player.Status.inspection >= destination.needInspection
            && (destination.conditionComparison == MainTowerTransportElement.ConditionComparison.OR ? first || second : first && second);

        bool IsMet(int id, MainTowerTransportElement.ConditionType type) => id == 0
            || (type == MainTowerTransportElement.ConditionType.Achievement ? player.Character.Achievements.Contains(id) : QuestRules.IsDone(player, id));
    }

    ServerApiResult TakeItem(Player player, long uid)
    {
        if (player.Bag.Find(uid) is not { IsLocked: false } item || item.No != Server.Tables.constData.mainTowerTransportItemNo)
            return ServerApiResult.GAMEAPIRESULT_NO_SUCH_ITEMSTACK;
        player.Bag.Take(item, 1);
        return ServerApiResult.GAMEAPIRESULT_OK;
    }

    // Takes either the whole price or nothing.
    ServerApiResult Charge(Player player, MainTowerTransportElement destination, long item)
    {
        var character = player.Character;
        var result = ServerApiResult.GAMEAPIRESULT_OK;
        Server.Database.TryTransact(() =>
        {
            var price = item == MainTowerTransportRequest.NoItem ? Math.Max(destination.price, 0) : 0;
            if (character.Money < price)
                result = ServerApiResult.GAMEAPIRESULT_TOO_LOW_MONEY;
            else if (!AdventurePoints.Take(character, destination.cost_dp, Server))
                result = ServerApiResult.GAMEAPIRESULT_TOO_LOW_AMOUNT;
            else if (item != MainTowerTransportRequest.NoItem)
                result = TakeItem(player, item);
            character.Money -= result == ServerApiResult.GAMEAPIRESULT_OK ? price : 0;
            Server.Characters.Save(character);
            return result == ServerApiResult.GAMEAPIRESULT_OK;
        });
        return result;
    }
}
