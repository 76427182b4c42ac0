using System.Runtime.CompilerServices;
using static PacketType;

static class PartyPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PARTY_INFO, () => new PartyInfoRequest(), () => new PartyInfoResponse());
    }
}
