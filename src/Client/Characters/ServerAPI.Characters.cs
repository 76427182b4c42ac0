/*
 * Wraps requests about characters and accounts so that callers pass only a callback and the plain
 * arguments. Each method builds the request packet, hands it to the network manager or to
 * EasyPacketChange, and returns the handle of the running exchange.
 */
namespace Morvik;

// Requests about characters and accounts.
public static partial class ServerAPI
{
    public static TaskHandle ChangeNameGetHistory(Action<ChangeNameGetHistoryResponse>? dest, int charNo) =>
        netManager.ExchangePacket(dest, new ChangeNameGetHistoryRequest(charNo));

    public static TaskHandle CharacterLooksInfoRequest(Action<CharacterLooksInfoResponsePacket>? dest, int charNo) =>
        CommonApi.InTurn(nameof(CharacterLooksInfoRequest), () => netManager.ExchangePacket(dest, new CharacterLooksInfoRequestPacket(charNo)));

    /// <summary>
    /// The condition accepts a reply only if it names the requested character, so a profile of
    /// someone else is not taken for the answer.
    /// </summary>
    public static TaskHandle CharacterProfile(Action<GetCharacterProfileRespons> dest, int playerNo) =>
        netManager.ExchangePacketWithTrap(dest, new GetCharacterProfileRequest(playerNo), reply => reply.info.character_no == playerNo);

    public static TaskHandle CharacterStatus(Action<ChrStatResponsePacket> dest) => netManager.ExchangePacket(dest, new ChrStatRequestPacket());

    /// <summary>Checks whether an account exists.</summary>
    public static TaskHandle UniqIdExists(Action<UniqIdExistsResponse?>? dest, string dravonoId) =>
        EasyPacketChange(dest, new UniqIdExistsRequest(dravonoId));

    public static TaskHandle GameAccountList(Action<AccountListResponse?>? dest, string dravonoId, string host, int port) =>
        EasyPacketChange(dest, new AccountListRequest(dravonoId), host, port);
}
