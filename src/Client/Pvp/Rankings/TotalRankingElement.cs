using static TotalRankingElement.RankingType;

/// <summary>A ranking that restarts every few days.</summary>
public abstract class TotalRankingElement : ITableRecord
{
    static readonly TimeSpan defaultDivisionTime = EventDay.Start;

    public int id;

    /// <summary>Rankings with a higher priority come first.</summary>
    public int sortPriority;
    public FunctionType functionType;

    /// <summary>Target of the ranking's button: the ID of an NPC, or a page of the shop.</summary>
    public string functionValue = "";
    public string category = "", name = "";
    public RankingType rankingType;

    /// <summary>IDs of the monsters, recipes or items that count for the ranking. If empty, all of them count.</summary>
    public string[] data = [];
    public DateTime startDate, endDate;

    /// <summary>Length of a ranking period in days.</summary>
    public int intervalDate;

    /// <summary>Time of day at which a ranking period ends.</summary>
    public TimeSpan divisionTime;
    public ScoreType scoreType;

    public abstract bool isGuild { get; }

    /// <summary>ID of the NPC to whom the ranking's button leads; 0 for none.</summary>
    public int transferNpcNo => functionType == FunctionType.NpcTransfer && int.TryParse(functionValue, out var npc) ? npc : 0;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.Str8(ref name, id, column: 2);
        c.I32(ref rankingType);
        data = c.Str16("data").Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        startDate = DataAbstract.ParseDateTime(c.Str8("startDate"), DataAbstract.UnlimitStartDate);
        endDate = DataAbstract.ParseDateTime(c.Str8("endDate"), DataAbstract.UnlimitStartDate);
        c.I32(ref intervalDate);
        c.Str8(ref category, id, column: 1);
        c.I32(ref sortPriority);
        c.U8(ref functionType);
        c.Str8(ref functionValue);
        divisionTime = DataAbstract.ParseTimeSpan(c.Str8("divisionTime"), defaultDivisionTime);
        c.I32(ref scoreType);
    }

    /// <summary>Number of ranking periods that have ended before the given time.</summary>
    public int PeriodAt(DateTime now) => intervalDate > 0 ? (int)(now - startDate).TotalDays / intervalDate : 0;

    /// <summary>Start and end of a ranking period; null for periods before the first one.</summary>
    public (DateTime from, DateTime to)? DatesOf(int period)
    {
        if (period < 0)
            return null;
        var from = startDate.Date + divisionTime + TimeSpan.FromDays((double)period * intervalDate);
        if (startDate > from)
            from = startDate;
        var to = from.Date + divisionTime + TimeSpan.FromDays(intervalDate);
        return (from, endDate < to ? endDate : to);
    }

    // Subjects of rankings, such as defeated monsters, and the formats of their scores.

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

    /// <summary>Default format of the scores, used if the table does not set one.</summary>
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

public sealed class SoloRankingElement : TotalRankingElement
{
    public override bool isGuild => false;
}

public sealed class GuildRankingElement : TotalRankingElement
{
    public override bool isGuild => true;
}
