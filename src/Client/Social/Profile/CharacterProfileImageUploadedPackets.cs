/// <summary>The own picture was sent to the picture server.</summary>
public sealed class CharacterProfileImageUploadedRequest() : EmptyRequestPacket(PacketType.PACKET_TYPE_CHARACTER_PROFILE_IMAGE_UPLOADED);

public sealed class CharacterProfileImageUploadedRespons : ResultResponsePacket;
