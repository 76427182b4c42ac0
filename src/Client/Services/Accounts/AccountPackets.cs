using System.Runtime.CompilerServices;
using static PacketType;

static class AccountPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_AUTH, () => new AuthRequest(), () => new AuthResponse());
        PacketRegistry.Add(PACKET_TYPE_UNIQ_ID_EXISTS, () => new UniqIdExistsRequest(), () => new UniqIdExistsResponse());
        PacketRegistry.Add(PACKET_TYPE_ACCOUNT_LIST, () => new AccountListRequest(), () => new AccountListResponse());
    }
}
