/// <summary>The pictures of the guild were sent to the picture server.</summary>
public sealed class GuildImageUploadedRequest : EmptyRequestPacket;

public sealed class GuildImageUploadedRespons : ResultResponsePacket;
