using static TotalRankingElement.RankingType;

// What is ranked, and how its scores are written.
public partial class TotalRankingElement
{
    public enum FunctionType
    {
        None,
        NpcTransfer,
        URL,
    }

    public enum ScoreType
    {
        None,
        Time,
        Date,
        Number,
        Count,
        Point,
        Rank,
        Value,
        Rate100,
        ShrinkingPoint,
        ShrinkingValue,
    }

    public enum RankingType
    {
        None,
        TotalPoint,
        CombatPower,
        EarnExp,
        Gold,
        SpecificDungeonClearCount,
        SpecificTechnicalClearCount,
        SpecificTechnicalClearTime,
        SpecificTechnicalFreeWayReaching,
        QuestClearCount,
        AchievementClearCount,
        SpecificItemUseCount,
        SpecificRecipeCraftingCount,
        SpecificRecipeCraftingFailureCount,
        UserMarketTradeSuccessCount,
        SpecificMonsterExpeditionCount,
        MaxDamage,
        SpecificFieldLoginTime,
        SpecificFieldDeathCount,
        SpecificFieldKillCount,
        AvatarRanking,
        BattleRoyalRanking,
        LeagueRanking,
        OfficialTournamentRanking,
        ExclusiveFieldTypeLoginTime,
        AllMonsterExpeditionCount,
        SpecificTechnicalMaxExpeditionCount,
        SpecificQuestClearCount,
        SpecificFieldMonsterExpeditionCount,
        SpecificAchieveFastestClearDatetime,
        PlayerRank,
        SpecificAchievementClearCount,
        WeaponRank,
        ArmorRank,
        AccessoryRank,
        PreciousAcceRank,
        ArousalRank,
        LimitOverRank,
        CrystalCaseRank,
        PetCaseRank,
        ElementCaseRank,
        ResistCaseRank,
        EquipElementRank,
        JobRingRank,
    }

    /// <summary>How scores are written where the row does not say it.</summary>
    public ScoreType autoScoreType => rankingType switch
    {
        TotalPoint or CombatPower or EarnExp or Gold or SpecificTechnicalFreeWayReaching or MaxDamage => ScoreType.Point,
        SpecificDungeonClearCount or SpecificTechnicalClearCount or QuestClearCount or AchievementClearCount or SpecificRecipeCraftingCount
            or SpecificRecipeCraftingFailureCount or UserMarketTradeSuccessCount or SpecificFieldDeathCount or SpecificFieldKillCount
            or SpecificQuestClearCount or SpecificAchievementClearCount => ScoreType.Count,
        SpecificTechnicalClearTime or SpecificFieldLoginTime or ExclusiveFieldTypeLoginTime => ScoreType.Time,
        SpecificMonsterExpeditionCount or AllMonsterExpeditionCount or SpecificTechnicalMaxExpeditionCount
            or SpecificFieldMonsterExpeditionCount => ScoreType.Number,
        AvatarRanking or BattleRoyalRanking or LeagueRanking or OfficialTournamentRanking => ScoreType.Rank,
        SpecificAchieveFastestClearDatetime => ScoreType.Date,
        PlayerRank or >= WeaponRank and <= JobRingRank => ScoreType.Rate100,
        _ => ScoreType.Value,
    };
}
