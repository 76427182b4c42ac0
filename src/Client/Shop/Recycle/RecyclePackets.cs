/*
 * Pairs each recycling request with its response and packet type in PacketRegistry. This happens
 * in a module initializer, so the pairs are known before other code of the module runs.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class RecyclePackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<RecycleGetInfoRequestPacket, RecycleGetInfoResponsePacket>(PACKET_TYPE_GET_RECYCLE_POINT_INFO);
        PacketRegistry.Add<RecycleExchageItemForPointRequestPacket, RecycleExchageItemForPointResponsePacket>(PACKET_TYPE_EXCHANGE_ITEM_FOR_POINT);
        PacketRegistry.Add<RecycleExchagePointForItemRequestPacket, RecycleExchagePointForItemResponsePacket>(PACKET_TYPE_EXCHANGE_POINT_FOR_ITEM);
    }
}
