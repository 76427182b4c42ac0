using System.Runtime.CompilerServices;
using static PacketType;

static class ProfilePackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<SetCharacterProfileRequest, SetCharacterProfileRespons>(PARTY_CHARACTER_PROFILE_SET);
        PacketRegistry.Add<GetCharacterProfileRequest, GetCharacterProfileRespons>(PARTY_CHARACTER_PROFILE_GET);
        PacketRegistry.Add<CharacterProfileImageUploadedRequest, CharacterProfileImageUploadedRespons>(PACKET_TYPE_CHARACTER_PROFILE_IMAGE_UPLOADED);
        PacketRegistry.Add<CharacterProfileImageCancelUploadedRequest, CharacterProfileImageCancelUploadedRespons>(
            PACKET_TYPE_CHARACTER_PROFILE_IMAGE_CANCEL_UPLOADED);
        PacketRegistry.Add<CharacterProfileCdnPathRequest, CharacterProfileCdnPathRespons>(PACKET_TYPE_CHARACTER_PROFILE_CDN_PATH);
    }
}
