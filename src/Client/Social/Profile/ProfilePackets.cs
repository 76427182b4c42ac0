using System.Runtime.CompilerServices;
using static PacketType;

static class ProfilePackets
{
    [ModuleInitializer]
    internal static void Register() =>
        PacketRegistry.Add(PARTY_CHARACTER_PROFILE_GET, () => new GetCharacterProfileRequest(), () => new GetCharacterProfileRespons());
}
