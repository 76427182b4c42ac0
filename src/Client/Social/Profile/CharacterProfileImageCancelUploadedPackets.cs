/// <summary>Takes the own picture away.</summary>
public sealed class CharacterProfileImageCancelUploadedRequest() : EmptyRequestPacket(PacketType.PACKET_TYPE_CHARACTER_PROFILE_IMAGE_CANCEL_UPLOADED);

public sealed class CharacterProfileImageCancelUploadedRespons : ResultResponsePacket;
