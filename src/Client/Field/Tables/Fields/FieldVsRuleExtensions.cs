/*
 * Sorts the rules of maps into overlapping groups by fixed lists. IsBetweenPlayers builds on the
 * three groups before it and adds single rules plus the range from OfficialPvP to OfficialGvGT, so
 * a value placed between those two in the enum joins it automatically.
 */
using static FieldVsRule;

public static class FieldVsRuleExtensions
{
    public static bool IsGvG(this FieldVsRule rule) => rule is GvG or YukiGassenGuild or GvGRanking or LimitedGvGRanking;
    public static bool IsFreeForAll(this FieldVsRule rule) => rule is FFA or DamageFFA or YukiGassenFFA;
    public static bool IsRankingRule(this FieldVsRule rule) => rule is DeathmatchRanking or GvGRanking or LimitedGvGRanking;

    /// <summary>Whether players may attack each other on maps with this rule.</summary>
    public static bool IsBetweenPlayers(this FieldVsRule rule) => rule.IsGvG() || rule.IsFreeForAll() || rule.IsRankingRule()
        || rule is PvP or Deathmatch or LeaderKill or (>= OfficialPvP and <= OfficialGvGT) or YukiGassenTeam or YukiGassenSuddenDeath or EventTeamDamagePoint or PvPvEBattleRoyal;

    /// <summary>
    /// DamageFFA is left out although IsFreeForAll accepts it; GvGRanking and LimitedGvGRanking
    /// come in through IsGvG.
    /// </summary>
    public static bool IsKillCountMatch(this FieldVsRule rule) =>
        rule.IsGvG() || rule is FFA or YukiGassenFFA or DeathmatchRanking;
}
