using System.Runtime.CompilerServices;
using static PacketType;

static class ProfilePackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PARTY_CHARACTER_PROFILE_SET, () => new SetCharacterProfileRequest(), () => new SetCharacterProfileRespons());
        PacketRegistry.Add(PARTY_CHARACTER_PROFILE_GET, () => new GetCharacterProfileRequest(), () => new GetCharacterProfileRespons());
        PacketRegistry.Add(PACKET_TYPE_CHARACTER_PROFILE_IMAGE_UPLOADED,
            () => new CharacterProfileImageUploadedRequest(), () => new CharacterProfileImageUploadedRespons());
        PacketRegistry.Add(PACKET_TYPE_CHARACTER_PROFILE_IMAGE_CANCEL_UPLOADED, () => new CharacterProfileImageCancelUploadedRequest(),
            () => new CharacterProfileImageCancelUploadedRespons());
        PacketRegistry.Add(PACKET_TYPE_CHARACTER_PROFILE_CDN_PATH, () => new CharacterProfileCdnPathRequest(), () => new CharacterProfileCdnPathRespons());
    }
}
