namespace LocalServer;

/// <summary>Takes players to the destinations of transporters, for money or for an item.</summary>
public sealed class Transport : Feature
{
    public Transport(Server server) : base(server) => OnPlayer<MainTowerTransportRequest>((player, request) =>
    {
        var destination = server.Tables.mainTowerTransportData.Find(request.transport_id);
        var result = destination == null ? ServerApiResult.GAMEAPIRESULT_INVAILD_PARAMETER
            : !Travel.IsOpen(player, destination.mapId) ? ServerApiResult.GAMEAPIRESULT_TOO_LOW_LV
            : request.item_uid != MainTowerTransportRequest.NoItem ? TakeItem(player.Character, request.item_uid)
            : TakeMoney(player.Character, destination);
        player.Session.Send(new MainTowerTransportResponsePacket { result = result });
        if (result == ServerApiResult.GAMEAPIRESULT_OK)
            Travel.Send(player, Places.At(server, destination!.mapId, 0));
    });

    ServerApiResult TakeItem(Character character, long uid)
    {
        if (Server.Items.Find(character, uid) is not { } item || item.No != Server.Tables.constData.GetValue("MainTowerTransportItemNo", 0))
            return ServerApiResult.GAMEAPIRESULT_NO_SUCH_ITEMSTACK;
        item.Count--;
        Server.Items.Save(item);
        return ServerApiResult.GAMEAPIRESULT_OK;
    }

    // The journey itself saves the character.
    static ServerApiResult TakeMoney(Character character, MainTowerTransportElement destination)
    {
        var price = Math.Max(destination.price, 0);
        if (character.Money < price)
            return ServerApiResult.GAMEAPIRESULT_TOO_LOW_MONEY;
        character.Money -= price;
        return ServerApiResult.GAMEAPIRESULT_OK;
    }
}
