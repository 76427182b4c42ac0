public partial class CommonApi
{
    /// <summary>Requests the player's result in the skill battle that has just ended.</summary>
    public static TaskHandle TechnicalBattleGetResultStart(Action<TechnicalBattleResult> dst) =>
        NetManager.inst.ExchangePacket<TechnicalBattleResultResponsePacket>(reply => dst(reply.info), new TechnicalBattleResultRequestPacket());

    /// <summary>Requests the player's best result in each skill battle.</summary>
    public static TaskHandle TechnicalBattleClearListStart(Action<TechnicalBattleClearInfo[]> dst) =>
        NetManager.inst.ExchangePacket<TechnicalBattleClearListResponsePacket>(reply => dst(reply.infoS!), new TechnicalBattleClearListRequestPacket());

    /// <summary>Requests the members of a guild or an alliance who achieved its score.</summary>
    public static TaskHandle TechnicalBattleGuildMenberListStart(Action<TechnicalBattleGuildMemberListResponsePacket> dst, int tech_id, int guild_no, bool is_last_week) =>
        NetManager.inst.ExchangePacket(dst, new TechnicalBattleGuildMemberListRequest(tech_id, guild_no, is_last_week));

    public static TaskHandle TechnicalBattleAllianceMenberListStart(Action<TechnicalBattleAllianceMemberListResponsePacket> dst, int tech_id, int alliance_no, bool is_last_week) =>
        NetManager.inst.ExchangePacket(dst, new TechnicalBattleAllianceMemberListRequest(tech_id, alliance_no, is_last_week));
}
