namespace LocalServer;

/// <summary>Lets players ride whom the key that they wear calls.</summary>
public sealed class Riding : Feature
{
    public Riding(Server server) : base(server)
    {
        OnPlayer<MountStartRequestPacket>((player, request) =>
        {
            if (player.IsAlive && player.Field.Rules is { mount_available: true } && request.id > 0 && request.id == MountOf(player.Character))
                player.Mount(request.id);
            else
                player.Session.Send(new MountStartResponsePacket
                {
                    result = ServerApiResult.GAMEAPIRESULT_FAIL, characterNo = player.Character.No, mountId = request.id,
                });
        });
        OnPlayer<MountEndRequestPacket>((player, _) => player.Dismount());
    }

    int MountOf(Character character) => character.Worn.TryGetValue(EquipListResponsePacket.EquipParts.MOUNT, out var uid) && Server.Items.Find(character, uid) is { } item
        ? Server.Tables.itemData.Find(item.No)?.generalValue2 ?? 0
        : 0;
}
