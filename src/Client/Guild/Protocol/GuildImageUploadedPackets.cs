/// <summary>Tells the game server that the guild's emblem has been uploaded to the picture server.</summary>
public sealed class GuildImageUploadedRequest : EmptyRequestPacket;

public sealed class GuildImageUploadedRespons : ResultResponsePacket;
