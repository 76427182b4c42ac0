namespace LocalServer;

/// <summary>Lets players ride the mount that belongs to the key item that they wear.</summary>
public sealed class Riding : Feature
{
    public Riding(Server server) : base(server)
    {
        OnPlayer<MountStartRequestPacket>((player, request) =>
        {
            if (player.IsAlive && player.Field.Rules is { mount_available: true } && request.id > 0 && request.id == MountOf(player.Character, server))
                player.Mount(request.id);
            else
                player.Session.Send(new MountStartResponsePacket
                {
                    result = ServerApiResult.GAMEAPIRESULT_FAIL, characterNo = player.Character.No, mountId = request.id,
                });
        });
        OnPlayer<MountEndRequestPacket>((player, _) => player.Dismount());
    }

    /// <summary>ID of the mount that a character can ride with the key item that it wears; 0 without one.</summary>
    public static int MountOf(Character character, Server server) =>
        Equipping.Worn(character, EquipListResponsePacket.EquipParts.MOUNT, server)?.generalValue2 ?? 0;
}
