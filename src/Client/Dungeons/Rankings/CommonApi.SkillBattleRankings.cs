using static DungeonElement;

// Requests for the rankings of skill battles. Windows use ServerAPI.TechnicalRanking and ServerAPI.TechnicalBestRanking instead.
public partial class CommonApi
{
    /// <summary>Requests the ranking of a skill battle. The response contains only the list that fits the battle.</summary>
    public static TaskHandle TechnicalBattleGetRankingStart(Action<TechnicalBattleRankingResponsePacket> dst, int tech_id, bool is_last_week) =>
        NetManager.inst.ExchangePacket(dst, new TechnicalBattleRankingRequestPacket(tech_id, is_last_week));

    public static TaskHandle TechnicalBattleGetSingleRankingStart(Action<TechnicalBattleRankingSingle[]> dst, int tech_id) =>
        TechnicalBattleGetRankingStart(reply => dst(reply.single_dataS!), tech_id, false);

    public static TaskHandle TechnicalBattleGetLastWeekSingleRankingStart(Action<TechnicalBattleRankingSingle[]> dst, int tech_id) =>
        TechnicalBattleGetRankingStart(reply => dst(reply.single_dataS!), tech_id, true);

    public static TaskHandle TechnicalBattleGetMultiRankingStart(Action<TechnicalBattleRankingMulti[]> dst, int tech_id) =>
        TechnicalBattleGetRankingStart(reply => dst(reply.multi_dataS!), tech_id, false);

    public static TaskHandle TechnicalBattleGetLastWeekMultiRankingStart(Action<TechnicalBattleRankingMulti[]> dst, int tech_id) =>
        TechnicalBattleGetRankingStart(reply => dst(reply.multi_dataS!), tech_id, true);

    public static TaskHandle TechnicalBattleGetGuildRankingStart(Action<TechnicalBattleRankingGuild[]> dst, int tech_id, bool is_last_week) =>
        TechnicalBattleGetRankingStart(reply => dst(reply.guild_dataS!), tech_id, is_last_week);

    public static TaskHandle TechnicalBattleGetAllianceRankingStart(Action<TechnicalBattleRankingAlliance[]> dst, int tech_id, bool is_last_week) =>
        TechnicalBattleGetRankingStart(reply => dst(reply.alliance_dataS!), tech_id, is_last_week);

    // The best and the lowest ranked score of each skill battle, for all battles of one type of group.

    public static TaskHandle TechnicalBattleGetSingleBestRankingListStart(Action<TechnicalBattleBestRankingInfo[]> dst) => BestScores(dst, JoinGroupType.Single, false);

    public static TaskHandle TechnicalBattleGetLastWeekSingleBestRankingListStart(Action<TechnicalBattleBestRankingInfo[]> dst) =>
        BestScores(dst, JoinGroupType.Single, true);

    public static TaskHandle TechnicalBattleGetMultiBestRankingListStart(Action<TechnicalBattleBestRankingInfo[]> dst) => BestScores(dst, JoinGroupType.Party, false);

    public static TaskHandle TechnicalBattleGetLastWeekMultiBestRankingListStart(Action<TechnicalBattleBestRankingInfo[]> dst) =>
        BestScores(dst, JoinGroupType.Party, true);

    public static TaskHandle TechnicalBattleGetGuildBestRankingListStart(Action<TechnicalBattleBestRankingInfo[]> dst, bool is_last_week) =>
        BestScores(dst, JoinGroupType.Guild, is_last_week);

    public static TaskHandle TechnicalBattleGetAllianceBestRankingListStart(Action<TechnicalBattleBestRankingInfo[]> dst, bool is_last_week) =>
        BestScores(dst, JoinGroupType.Alliance, is_last_week);

    static TaskHandle BestScores(Action<TechnicalBattleBestRankingInfo[]> dst, JoinGroupType course, bool is_last_week) =>
        NetManager.inst.ExchangePacket<TechnicalBattleBestRankingListResponsePacket>(reply => dst(reply.infoS!),
            new TechnicalBattleBestRankingListRequest((int)course, is_last_week));
}
