namespace Morvik;

public static partial class ServerAPI
{
    public static TaskHandle QuestAcceptList(Action<QuestAcceptListResponse> dest) => netManager.ExchangePacket(dest, new QuestAcceptListRequest());
    public static TaskHandle QuestClearList(Action<QuestClearListResponse> dest) => netManager.ExchangePacket(dest, new QuestClearListRequest());

    public static TaskHandle QuestAccept(Action<ServerApiResult> dest, int questId, bool isCacheUpdate) =>
        QuestCommand(dest, "QuestOrderAccept", questId, isCacheUpdate);

    public static TaskHandle QuestAcceptReserve(Action<ServerApiResult> dest, int questId, bool isCacheUpdate) =>
        QuestCommand(dest, "QuestOrderAcceptReserve", questId, isCacheUpdate);

    public static TaskHandle QuestAbort(Action<ServerApiResult> dest, int questId, bool isCacheUpdate) =>
        QuestCommand(dest, "QuestOrderStop", questId, isCacheUpdate);

    /// <summary>Lets the server choose and accept a random quest that follows after the given one.</summary>
    public static TaskHandle QuestRandomAutoAccept(Action<QuestRandomAutoAcceptResponse> dest, int triggerQuestId, bool isCacheUpdate) =>
        netManager.ExchangePacket(dest, new QuestRandomAutoAcceptRequest(triggerQuestId, isCacheUpdate));

    public static TaskHandle QuestReport(Action<QuestFinishResponse> dest, int questId, bool userOpenItem, int campaignId) =>
        netManager.ExchangePacket(dest, new QuestFinishRequest(questId, [0, 0, 0], userOpenItem, campaignId));

    public static TaskHandle QuestConditionClearCheck(Action<bool> dest, int questId) =>
        QuestCommand(result => dest(result == ServerApiResult.GAMEAPIRESULT_OK), "QuestClearCheck", questId);

    public static TaskHandle QuestReportReserve(Action<QuestClearReserveResponse> dest, int questId) =>
        netManager.ExchangePacket(dest, new QuestClearReserveRequest(questId));

    public static TaskHandle QuestCollectItemSend(Action<QuestWorldItemSendResponse> dest, int questId, QuestUtilInfo.WorldItemSendInfo[] sendItemInfos) =>
        netManager.ExchangePacket(dest, new QuestWorldItemSendRequest(questId, sendItemInfos));

    // If a response cannot be read, the request counts as failed.
    static TaskHandle QuestCommand(Action<ServerApiResult> dest, string word, params object[] args) =>
        GameCommandApi.CallCommand(answer => dest((ServerApiResult)(answer.TryInt(0) ?? (int)ServerApiResult.GAMEAPIRESULT_FAIL)), word, args);
}
