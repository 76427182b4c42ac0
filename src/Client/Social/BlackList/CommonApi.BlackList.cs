public partial class CommonApi
{
    public static TaskHandle BlackListGetStart(Action<BlackListElement[]> dst) =>
        NetManager.inst.ExchangePacket<BlackListGetResponsePacket>(reply => dst(reply.infoS!), new BlackListGetRequest());

    public static TaskHandle BlackListChangeStart(Action<ServerApiResult> dst, int charactor_no, bool enable) =>
        Ask<BlackListChangeResponsePacket>(dst, new BlackListChangeRequest(charactor_no, enable));

    public static TaskHandle BlackReportStart(Action<ServerApiResult> dst, int charactor_no, string comment, string chat_text, int type) =>
        Ask<BlackReportResponsePacket>(dst, new BlackReportRequest(charactor_no, comment, chat_text, type));
}
