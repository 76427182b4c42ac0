public partial class CommonApi
{
    /// <summary>
    /// The condition at the end compares the character number in the reply with the requested one,
    /// so that a profile of another character is not taken for the answer. GetCharacterUploadPath
    /// below does the same.
    /// </summary>
    public static TaskHandle GetCharacterProfileStart(Action<GetCharacterProfileRespons> dst, int character_no) =>
        NetManager.inst.ExchangePacketWithTrap<GetCharacterProfileRespons>(dst, new GetCharacterProfileRequest(character_no),
            reply => reply.info.character_no == character_no);

    /// <summary>Changes the introduction text in the profile of the player's own character.</summary>
    public static TaskHandle SetCharacterProfileStart(Action<ServerApiResult> dst, string message) =>
        Ask<SetCharacterProfileRespons>(dst, new SetCharacterProfileRequest(0, message));

    /// <summary>
    /// Only reports the upload and sends no picture data, so call it after the picture has reached
    /// the picture server.
    /// </summary>
    public static TaskHandle CharacterProfileImageUploaded(Action<ServerApiResult> dst) =>
        Ask<CharacterProfileImageUploadedRespons>(dst, new CharacterProfileImageUploadedRequest());

    /// <summary>
    /// Takes no character number, because the request concerns only the player's own picture.
    /// </summary>
    public static TaskHandle CharacterProfileImageCancelUploaded(Action<ServerApiResult> dst) =>
        Ask<CharacterProfileImageCancelUploadedRespons>(dst, new CharacterProfileImageCancelUploadedRequest());

    /// <summary>Requests the folder of a player's profile picture on the picture server.</summary>
    public static TaskHandle GetCharacterUploadPath(Action<CharacterProfileCdnPathRespons> dst, int playerNo) =>
        NetManager.inst.ExchangePacketWithTrap(dst, new CharacterProfileCdnPathRequest(playerNo), reply => reply.character_no == playerNo);
}
