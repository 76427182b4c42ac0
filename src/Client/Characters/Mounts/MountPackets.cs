/*
 * Registers the packet types for starting and ending a mount, together with the handlers that
 * apply the server's responses to characters in the field. Registration runs from the module
 * initializer, so the lambdas look up the player and the other characters only when a packet
 * arrives or a character leaves.
 */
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
            // Mounts only other players. The player's own character is mounted by the code that sent the request, which also waits for this
            // response.
            if (start.result == ServerApiResult.GAMEAPIRESULT_OK && SceneManager.opcManager.GetOPCByPlayerNo(start.characterNo) is { isDead: false } rider)
                rider.StartMount(start.mountId);
        });
        NetManager.AddSystemPacket<MountEndResponsePacket>(PACKET_TYPE_MOUNT_END, end =>
        {
            // Unlike a start, an end also applies to the player's own character, so FindRider
            // compares the own number before it searches the others. A dead or unknown rider is
            // skipped.
            if (FindRider(end.characterNo) is { isDead: false } rider)
                rider.EndMount();
        });
    }

    static FieldPlayerController? FindRider(int characterNo) =>
        PlayerController.inst is { } own && own.playerNo == characterNo ? own : SceneManager.opcManager.GetOPCByPlayerNo(characterNo);
}
