/// <summary>Tells the server that a new picture of the player's own character is on the picture server.</summary>
public sealed class CharacterProfileImageUploadedRequest : EmptyRequestPacket;

public sealed class CharacterProfileImageUploadedRespons : ResultResponsePacket;
