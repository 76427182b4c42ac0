/// <summary>Removes the profile picture of the player's own character.</summary>
public sealed class CharacterProfileImageCancelUploadedRequest : EmptyRequestPacket;

public sealed class CharacterProfileImageCancelUploadedRespons : ResultResponsePacket;
