using static FieldVsRule;

public static class FieldVsRuleExtensions
{
    public static bool IsGvG(this FieldVsRule rule) => rule is GvG or YukiGassenGuild or GvGRanking or LimitedGvGRanking;
    public static bool IsFreeForAll(this FieldVsRule rule) => rule is FFA or DamageFFA or YukiGassenFFA;
    public static bool IsRankingRule(this FieldVsRule rule) => rule is DeathmatchRanking or GvGRanking or LimitedGvGRanking;

    public static bool IsKillCountMatch(this FieldVsRule rule) =>
        rule.IsGvG() || rule is FFA or YukiGassenFFA or DeathmatchRanking;
}
