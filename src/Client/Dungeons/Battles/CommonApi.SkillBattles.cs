public partial class CommonApi
{
    /// <summary>How the player did in the battle that has just ended.</summary>
    public static TaskHandle TechnicalBattleGetResultStart(Action<TechnicalBattleResult> dst) =>
        NetManager.inst.ExchangePacket<TechnicalBattleResultResponsePacket>(reply => dst(reply.info), new TechnicalBattleResultRequestPacket());
}
