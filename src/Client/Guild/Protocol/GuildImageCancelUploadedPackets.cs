public sealed class GuildImageCancelUploadedRequest : EmptyRequestPacket;

public sealed class GuildImageCancelUploadedRespons : ResultResponsePacket;
