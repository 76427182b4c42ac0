public partial class CommonApi
{
    /// <summary>Requests the remaining prizes of a prize box.</summary>
    /// <param name="dst">Receives the remaining prizes.</param>
    /// <param name="lineupID">ID of the prize draw.</param>
    /// <param name="boxNo">ID of the box; 0 for the one from which the player currently draws.</param>
    public static TaskHandle BoxGachaLineupInfoStart(Action<BoxGachaLineupInfoResponsePacket> dst, int lineupID, int boxNo) =>
        NetManager.inst.ExchangePacket(dst, new BoxGachaLineupInfoRequestPacket(lineupID, boxNo));

    public static TaskHandle BoxGachaDrawStart(Action<BoxGachaDrawResponsePacket> dst, int lineupID, int boxNo, int gachaNum) =>
        NetManager.inst.ExchangePacket(dst, new BoxGachaDrawRequestPacket(lineupID, boxNo, gachaNum));

    public static TaskHandle BoxGachaNextLineupStart(Action<BoxGachaNextLineupResponsePacket> dst, int lineupID, int boxNo) =>
        NetManager.inst.ExchangePacket(dst, new BoxGachaNextLineupRequestPacket(lineupID, boxNo));
}
