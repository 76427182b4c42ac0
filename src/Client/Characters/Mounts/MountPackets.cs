using System.Runtime.CompilerServices;
using static PacketType;

static class MountPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_MOUNT_START, () => new MountStartRequestPacket(), () => new MountStartResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_MOUNT_END, () => new MountEndRequestPacket(), () => new MountEndResponsePacket());
    }
}
