using System.Runtime.CompilerServices;
using static PacketType;

static class ItemPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_INVENTORYUSE, () => new InventoryUseRequestPacket(), () => new InventoryUseResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_BAG_FULL_ICON_NOTIFY, null, () => new BagFullIconNotifyResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_BAG_FREE_ICON_NOTIFY, null, () => new BagFreeIconNotifyResponsePacket());
    }
}
