using System.Runtime.CompilerServices;
using static PacketType;

static class MountPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        NetManager.CharacterLeft.Add(() => PlayerController.inst.ResetMount());
        PacketRegistry.Add<MountStartRequestPacket, MountStartResponsePacket>(PACKET_TYPE_MOUNT_START);
        PacketRegistry.Add<MountEndRequestPacket, MountEndResponsePacket>(PACKET_TYPE_MOUNT_END);
        NetManager.AddSystemPacket<MountStartResponsePacket>(PACKET_TYPE_MOUNT_START, start =>
        {
            // Handles only other players. The request for the player's own character waits for this response and mounts the character
            // itself.
            if (start.result == ServerApiResult.GAMEAPIRESULT_OK && SceneManager.opcManager.GetOPCByPlayerNo(start.characterNo) is { isDead: false } rider)
                rider.StartMount(start.mountId);
        });
        NetManager.AddSystemPacket<MountEndResponsePacket>(PACKET_TYPE_MOUNT_END, end =>
        {
            if (FindRider(end.characterNo) is { isDead: false } rider)
                rider.EndMount();
        });
    }

    static FieldPlayerController? FindRider(int characterNo) =>
        PlayerController.inst is { } own && own.playerNo == characterNo ? own : SceneManager.opcManager.GetOPCByPlayerNo(characterNo);
}
