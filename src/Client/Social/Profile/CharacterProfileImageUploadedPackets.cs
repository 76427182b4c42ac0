/// <summary>
/// Tells the game server that a new profile picture of the player's own character has been uploaded to the picture server.
/// </summary>
public sealed class CharacterProfileImageUploadedRequest : EmptyRequestPacket;

public sealed class CharacterProfileImageUploadedRespons : ResultResponsePacket;
