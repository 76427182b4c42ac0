/// <summary>Takes the own picture away.</summary>
public sealed class CharacterProfileImageCancelUploadedRequest : EmptyRequestPacket;

public sealed class CharacterProfileImageCancelUploadedRespons : ResultResponsePacket;
