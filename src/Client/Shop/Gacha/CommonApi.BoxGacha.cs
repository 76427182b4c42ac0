public partial class CommonApi
{
    /// <param name="dst">Told what is left.</param>
    /// <param name="lineupID">The draw.</param>
    /// <param name="boxNo">One of its boxes; 0 is the one out of which the player draws.</param>
    public static TaskHandle BoxGachaLineupInfoStart(Action<BoxGachaLineupInfoResponsePacket> dst, int lineupID, int boxNo) =>
        NetManager.inst.ExchangePacket(dst, new BoxGachaLineupInfoRequestPacket(lineupID, boxNo));

    public static TaskHandle BoxGachaDrawStart(Action<BoxGachaDrawResponsePacket> dst, int lineupID, int boxNo, int gachaNum) =>
        NetManager.inst.ExchangePacket(dst, new BoxGachaDrawRequestPacket(lineupID, boxNo, gachaNum));

    public static TaskHandle BoxGachaNextLineupStart(Action<BoxGachaNextLineupResponsePacket> dst, int lineupID, int boxNo) =>
        NetManager.inst.ExchangePacket(dst, new BoxGachaNextLineupRequestPacket(lineupID, boxNo));
}
