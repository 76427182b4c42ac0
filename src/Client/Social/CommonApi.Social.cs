public partial class CommonApi
{
    /// <summary>Requests the chat lines after a given one. They arrive like new lines.</summary>
    public static TaskHandle GetRecentChatLog(Action<ServerApiResult> dst, long lastHistoryNo) =>
        GameCommandApi.CallCommand(args => dst(args.Result()), "GetRecentChatLog", lastHistoryNo);

    public static TaskHandle AccountEmotionListRequestPacket(Action<int[]> dst) =>
        NetManager.inst.ExchangePacket<AccountEmotionListResponsePacket>(reply => dst(reply.emotion_id!), new AccountEmotionListRequestPacket());

    public static TaskHandle AccountVoiceList(Action<int[]> dst) =>
        NetManager.inst.ExchangePacket<AccountVoiceListResponsePacket>(reply => dst(reply.voice_id!), new AccountVoiceListRequestPacket());
}
