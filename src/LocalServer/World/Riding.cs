namespace LocalServer;

/// <summary>Lets players ride whom the key that they wear calls.</summary>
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

    /// <summary>Whom the key calls that somebody wears; 0 for nobody.</summary>
    public static int MountOf(Character character, Server server) =>
        Equipping.Worn(character, EquipListResponsePacket.EquipParts.MOUNT, server)?.generalValue2 ?? 0;
}
