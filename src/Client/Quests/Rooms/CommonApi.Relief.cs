public partial class CommonApi
{
    public static TaskHandle ReliefSetting(Action<ReliefSetingsResponsePacket> dst, long roomUid, bool relief) =>
        NetManager.inst.ExchangePacket(dst, new ReliefSetingsRequestPacket(roomUid, relief));

    public static TaskHandle ReliefList(Action<ReliefListResponsePacket> dst) => NetManager.inst.ExchangePacket(dst, new ReliefListRequestPacket());
}
