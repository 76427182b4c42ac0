using System.Runtime.CompilerServices;
using static PacketType;

static class RecyclePackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_GET_RECYCLE_POINT_INFO, () => new RecycleGetInfoRequestPacket(), () => new RecycleGetInfoResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_EXCHANGE_ITEM_FOR_POINT,
            () => new RecycleExchageItemForPointRequestPacket(), () => new RecycleExchageItemForPointResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_EXCHANGE_POINT_FOR_ITEM,
            () => new RecycleExchagePointForItemRequestPacket(), () => new RecycleExchagePointForItemResponsePacket());
    }
}
