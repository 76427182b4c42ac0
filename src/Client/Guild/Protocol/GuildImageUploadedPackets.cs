/// <summary>The pictures of the guild were sent to the picture server.</summary>
public sealed class GuildImageUploadedRequest() : EmptyRequestPacket(PacketType.PACKET_TYPE_GUILD_IMAGE_UPLOADED);

public sealed class GuildImageUploadedRespons : ResultResponsePacket;
