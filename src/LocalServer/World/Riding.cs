namespace LocalServer;

/// <summary>Lets players ride a mount. Each mount belongs to an item that the player has to wear.</summary>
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

    /// <summary>ID of the mount whose item the character wears; 0 without one.</summary>
    public static int MountOf(Character character, Server server) =>
        Equipping.Worn(character, EquipListResponsePacket.EquipParts.MOUNT, server)?.generalValue2 ?? 0;
}
