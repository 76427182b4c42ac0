namespace LocalServer;

/// <summary>Lets players ride whom the key that they wear calls.</summary>
public sealed class Riding : Feature
{
    public Riding(Server server) : base(server)
    {
        OnPlayer<MountStartRequestPacket>((player, request) =>
        {
            var result = player.IsAlive && request.id > 0 && request.id == MountOf(player.Character) ? ServerApiResult.GAMEAPIRESULT_OK : ServerApiResult.GAMEAPIRESULT_FAIL;
            var news = new MountStartResponsePacket { result = result, characterNo = player.Character.No, mountId = request.id };
            if (result == ServerApiResult.GAMEAPIRESULT_OK)
                player.Field.Show(player, player, news);
            else
                player.Session.Send(news);
        });
        OnPlayer<MountEndRequestPacket>((player, _) =>
            player.Field.Show(player, player, new MountEndResponsePacket { result = ServerApiResult.GAMEAPIRESULT_OK, characterNo = player.Character.No }));
    }

    int MountOf(Character character) => character.Worn.TryGetValue(EquipListResponsePacket.EquipParts.MOUNT, out var uid) && Server.Items.Find(character, uid) is { } item
        ? Server.Tables.itemData.Find(item.No)?.generalValue2 ?? 0
        : 0;
}
