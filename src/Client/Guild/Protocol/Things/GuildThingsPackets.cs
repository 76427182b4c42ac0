using System.Runtime.CompilerServices;
using static PacketType;

static class GuildThingsPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_GUILD_GARAGE_LIST_KBN, () => new GuildGarageListRequest(), () => new GuildGarageListResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_GARAGE_MOVE_TOBAG_KBN, () => new GuildGarageMovetoBagRequest(), () => new GuildGarageMovetoBagRespons());
        PacketRegistry.Add(PACKET_TYPE_GUILD_PAYMENT_KBN, () => new GuildPaymentRequest(), () => new GuildPaymentRespons());
        PacketRegistry.Add(PACKET_TYPE_GUILD_PAYMENT_LIST_KBN, () => new GuildPaymentListRequest(), () => new GuildPaymentListRespons());
    }
}
