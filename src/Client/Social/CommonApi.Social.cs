public partial class CommonApi
{
    /// <summary>Requests the chat lines that follow the one with this ID. They are received in the same way as new lines.</summary>
    public static TaskHandle GetRecentChatLog(Action<ServerApiResult> dst, long lastHistoryNo) =>
        GameCommandApi.CallCommand(args => dst(args.Result()), "GetRecentChatLog", lastHistoryNo);

    public static TaskHandle AccountEmotionListRequestPacket(Action<int[]> dst) =>
        NetManager.inst.ExchangePacket<AccountEmotionListResponsePacket>(reply => dst(reply.emotion_id!), new AccountEmotionListRequestPacket());

    public static TaskHandle AccountVoiceList(Action<int[]> dst) =>
        NetManager.inst.ExchangePacket<AccountVoiceListResponsePacket>(reply => dst(reply.voice_id!), new AccountVoiceListRequestPacket());
}
