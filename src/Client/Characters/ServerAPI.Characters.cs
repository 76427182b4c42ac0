using System.Collections;

namespace Morvik;

// Characters, accounts, and where characters live.
public static partial class ServerAPI
{
    public static TaskHandle ChangeNameGetHistory(Action<ChangeNameGetHistoryResponse>? dest, int charNo) =>
        netManager.ExchangePacket(dest, new ChangeNameGetHistoryRequest(charNo));

    public static TaskHandle CharacterLooksInfoRequest(Action<CharacterLooksInfoResponsePacket>? dest, int charNo) =>
        netManager.ExchangePacket(dest, new CharacterLooksInfoRequestPacket(charNo));

    public static TaskHandle CharacterProfile(Action<GetCharacterProfileRespons> dest, int playerNo) =>
        netManager.ExchangePacketWithTrap(dest, new GetCharacterProfileRequest(playerNo), reply => reply.info.character_no == playerNo);

    public static TaskHandle CharacterStatus(Action<ChrStatResponsePacket> dest) => netManager.ExchangePacket(dest, new ChrStatRequestPacket());

    /// <summary>Whether the game knows an account.</summary>
    public static TaskHandle UniqIdExists(Action<UniqIdExistsResponse?>? dest, string dravonoId) =>
        EasyPacketChange(dest, new UniqIdExistsRequest(dravonoId));

    public static TaskHandle GameAccountList(Action<AccountListResponse?>? dest, string dravonoId, string host, int port) =>
        EasyPacketChange(dest, new AccountListRequest(dravonoId), host, port);

    public static TaskHandle ChangeHomeField(Action<ServerApiResult> dest, int fieldNo, int entranceNo) =>
        CommonApi.ChangeHomeStart(dest, fieldNo, entranceNo);

    public static TaskHandle Transport(Action<MainTowerTransportResponsePacket> dest, int transportId, long itemUid) =>
        // The same frame may carry the player off.
        netManager.ExchangePacketWithTrap(dest, new MainTowerTransportRequest(transportId, itemUid));

    public static TaskHandle AchieveClearList(Action<AchieveClearListResponsePacket> dest) =>
        netManager.ExchangePacket(dest, new AchieveClearListRequest(0));

    /// <summary>Uses so many items that give adventure points back. The result is that of the last one that failed.</summary>
    public static TaskHandle DpRecover(Action<ServerApiResult>? dest, int itemNo, int count, bool ignoreLock)
    {
        return netManager.StartTask(Recover());

        IEnumerator Recover()
        {
            const string word = "HealAdventurePoint";
            var result = ServerApiResult.GAMEAPIRESULT_OK;
            var answers = 0;
            yield return netManager.ExchangePacketParallelWithTrap<CommandPacket>(reply =>
            {
                answers++;
                if ((ServerApiResult)(reply.Arguments.TryInt(0) ?? 0) is not ServerApiResult.GAMEAPIRESULT_OK and var failure)
                    result = failure;
            }, new CommandRequestPacket(word, itemNo, 1, ignoreLock), count, reply => reply.command == word);
            // A request without any answer may not have been carried out.
            if (answers < count && result == ServerApiResult.GAMEAPIRESULT_OK)
                result = ServerApiResult.GAMEAPIRESULT_FAIL;
            dest?.Invoke(result);
        }
    }
}
