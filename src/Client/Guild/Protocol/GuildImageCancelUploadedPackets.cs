public sealed class GuildImageCancelUploadedRequest() : EmptyRequestPacket(PacketType.PACKET_TYPE_GUILD_IMAGE_CANCEL_UPLOADED);

public sealed class GuildImageCancelUploadedRespons : ResultResponsePacket;
