/*
 * Registers the packets for login bonuses, the check of review rewards and the comeback check,
 * pairing each request with its response under one packet type when the module is loaded.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class LoginBonusPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<FacebookGainCheckRequest, FacebookGainCheckResponse>(PACKET_TYPE_FACEBOOK_GAIN_CHECK);
        PacketRegistry.Add<LoginBonusGetRequestPacket, LoginBonusGetResponsePacket>(PACKET_TYPE_LOGIN_BONUS_GET);
        PacketRegistry.Add<ExtraLoginBonusRequestPacket, ExtraLoginBonusResponsePacket>(PACKET_TYPE_EXTRA_LOGIN_BONUS_GET);
        PacketRegistry.Add<ComeBackCheckRequestPacket, ComeBackCheckResponsePacket>(PACKET_TYPE_COMEBACK_CHECK);
    }
}
