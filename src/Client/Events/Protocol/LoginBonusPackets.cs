using System.Runtime.CompilerServices;
using static PacketType;

static class LoginBonusPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_FACEBOOK_GAIN_CHECK, () => new FacebookGainCheckRequest(), () => new FacebookGainCheckResponse());
        PacketRegistry.Add(PACKET_TYPE_LOGIN_BONUS_GET, () => new LoginBonusGetRequestPacket(), () => new LoginBonusGetResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_EXTRA_LOGIN_BONUS_GET, () => new ExtraLoginBonusRequestPacket(), () => new ExtraLoginBonusResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_COMEBACK_CHECK, () => new ComeBackCheckRequestPacket(), () => new ComeBackCheckResponsePacket());
    }
}
