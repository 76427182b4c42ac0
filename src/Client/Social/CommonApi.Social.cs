public partial class CommonApi
{
    /// <summary>Asks for the chat lines after one; they arrive as chat.</summary>
    public static TaskHandle GetRecentChatLog(Action<ServerApiResult> dst, long lastHistoryNo) =>
        GameCommandApi.CallCommand(args => dst(args.Result()), "GetRecentChatLog", lastHistoryNo);

    public static TaskHandle AccountEmotionListRequestPacket(Action<int[]> dst) =>
        NetManager.inst.ExchangePacket<AccountEmotionListResponsePacket>(reply => dst(reply.emotion_id!), new AccountEmotionListRequestPacket());

    public static TaskHandle AccountVoiceList(Action<int[]> dst) =>
        NetManager.inst.ExchangePacket<AccountVoiceListResponsePacket>(reply => dst(reply.voice_id!), new AccountVoiceListRequestPacket());
}
