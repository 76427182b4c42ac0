using System.Runtime.CompilerServices;
using static PacketType;

static class AccountPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<AuthRequest, AuthResponse>(PACKET_TYPE_AUTH);
        PacketRegistry.Add<UniqIdExistsRequest, UniqIdExistsResponse>(PACKET_TYPE_UNIQ_ID_EXISTS);
        PacketRegistry.Add<AccountListRequest, AccountListResponse>(PACKET_TYPE_ACCOUNT_LIST);
        PacketRegistry.Add<MigrationRequest, MigrationResponse>(PACKET_TYPE_MIGRATION);
    }
}
