/// <summary>The own picture was sent to the picture server.</summary>
public sealed class CharacterProfileImageUploadedRequest : EmptyRequestPacket;

public sealed class CharacterProfileImageUploadedRespons : ResultResponsePacket;
