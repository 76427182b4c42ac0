public partial class CommonApi
{
    /// <summary>Tells about an alliance; 0 is the one of the own guild.</summary>
    public static TaskHandle SiegeGetAllianceInfo(Action<AllianceData> dst, int alli_no) =>
        NetManager.inst.ExchangePacket<SiegeGetAllianceInfoResponse>(reply => dst(reply.info), new SiegeGetAllianceInfoRequest(alli_no));
}
