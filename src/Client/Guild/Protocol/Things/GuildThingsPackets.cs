using System.Runtime.CompilerServices;
using static PacketType;

static class GuildThingsPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<GuildGarageListRequest, GuildGarageListResponsePacket>(PACKET_TYPE_GUILD_GARAGE_LIST_KBN);
        PacketRegistry.Add<GuildGarageMovetoBagRequest, GuildGarageMovetoBagRespons>(PACKET_TYPE_GUILD_GARAGE_MOVE_TOBAG_KBN);
        PacketRegistry.Add<GuildPaymentRequest, GuildPaymentRespons>(PACKET_TYPE_GUILD_PAYMENT_KBN);
        PacketRegistry.Add<GuildPaymentListRequest, GuildPaymentListRespons>(PACKET_TYPE_GUILD_PAYMENT_LIST_KBN);
    }
}
