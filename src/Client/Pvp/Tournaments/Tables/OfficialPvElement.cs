/// <summary>
/// A tournament: the registration period, the qualifying days on which all teams fight for points, and the final rounds of the best teams.
/// Dates are whole days; end dates are included.
/// </summary>
public sealed class OfficialPvElement : ITableRecord
{
    const int Prizes = 5;

    /// <summary>
    /// Tournaments for teams of players (Pvp) or for guilds (Gvg). Those whose names begin with T end with a knockout bracket.
    /// </summary>
    public enum TournamentType { Pvp = 1, Gvg, TPvP, TGvG }

    /// <summary>Prize for a range of positions in the ranking.</summary>
    public struct RankingReward
    {
        public byte lank_upper_limit, lank_lower_limit;
        public int reward_item_no;
        public byte reward_item_num;
    }

    /// <summary>Prize for reaching a number of points.</summary>
    public struct BattlePointReward
    {
        public int need_battle_point, reward_item_no;
        public byte reward_item_num;
    }

    public int tournament_no;
    public string tournament_name = "";
    public DateTime tournament_start_date, tournament_end_date;
    public string entry_description = "";
    public DateTime qualifying_start_date, qualifying_end_date;
    public int qualifying_rule_no;
    public string qualifying_description = "";

    /// <summary>Whether the teams with the highest combat power qualify for the final rounds without fighting.</summary>
    public bool isCombatPowerQualify;

    /// <summary>Whether the players' stats are adjusted in the arena.</summary>
    public bool isStatusRestrict;

    public DateTime finalselection_start_date, finalselection_end_date;
    public int finalselection_rule_no;
    public string finalselection_description = "";
    public short watch_max_num;
    public readonly RankingReward[] ranking_rewards = new RankingReward[Prizes];
    public readonly BattlePointReward[] battle_point_rewards = new BattlePointReward[Prizes];
    public TournamentType tournament_type;

    // Limits of levels, combat power and ranks for taking part in the tournament; 0 for none.
    public int limit_level_lower, limit_level_upper;
    public int limit_guildRank_lower, limit_guildRank_upper;
    public int limit_combatPower_lower, limit_combatPower_upper;
    public int minPlayerRank, maxPlayerRank;

    /// <summary>Period in which the winners wear their medals.</summary>
    public DateTime medalShowStart, medalShowEnd;

    /// <summary>Shop ID of the NPC who gives information about the tournament.</summary>
    public int shopNo;
    public string permitLangCSV = "";

    /// <summary>IDs of the only equipment that players may wear; empty if everything is allowed.</summary>
    public int[] entryApproveEquipItemNos = [];

    /// <summary>Whether players cannot change their equipment in the arena, because it was a condition for entering.</summary>
    public bool keepsStatus => isStatusRestrict || entryApproveEquipItemNos.Length > 0 || minPlayerRank > 0 || maxPlayerRank > 0;

    public void Fields(RecordCodec c)
    {
        c.I32(ref tournament_no);
        c.Str8(ref tournament_name, tournament_no, column: 1);
        tournament_start_date = First(c.Str8(nameof(tournament_start_date)));
        tournament_end_date = Last(c.Str8(nameof(tournament_end_date)));
        c.Str16(ref entry_description, tournament_no, column: 2);
        qualifying_start_date = First(c.Str8(nameof(qualifying_start_date)));
        qualifying_end_date = Last(c.Str8(nameof(qualifying_end_date)));
        c.I32(ref qualifying_rule_no, "OfficialPvRules");
        c.Str16(ref qualifying_description, tournament_no, column: 3);
        finalselection_end_date = Last(c.Str8(nameof(finalselection_end_date)));
        c.I32(ref finalselection_rule_no, "OfficialPvRules");
        c.Str16(ref finalselection_description, tournament_no, column: 4);
        c.I16(ref watch_max_num);
        c.Each(ranking_rewards, (c, ref reward) =>
        {
            c.U8(ref reward.lank_upper_limit);
            c.U8(ref reward.lank_lower_limit);
            c.I32(ref reward.reward_item_no, "Items");
            c.U8(ref reward.reward_item_num);
        });
        c.Each(battle_point_rewards, (c, ref reward) =>
        {
            c.I32(ref reward.need_battle_point);
            c.I32(ref reward.reward_item_no, "Items");
            c.U8(ref reward.reward_item_num);
        });
        finalselection_start_date = First(c.Str8(nameof(finalselection_start_date)));
        for (var i = 0; i < 4; i++)
            c.SkipStr16();
        c.SkipStr8();
        c.U8(ref tournament_type);
        c.SkipStr8();
        c.I32(ref limit_level_lower);
        c.I32(ref limit_level_upper);
        c.I32(ref shopNo);
        c.Str8(ref permitLangCSV);
        c.I32(ref limit_guildRank_lower);
        c.I32(ref limit_guildRank_upper);
        c.I32(ref limit_combatPower_lower);
        c.I32(ref limit_combatPower_upper);
        if (c.buildVersion > 9)
            c.Bool(ref isCombatPowerQualify);
        if (c.buildVersion > 10)
            c.Bool(ref isStatusRestrict);
        if (c.buildVersion > 11)
            entryApproveEquipItemNos = PvRuleElement.ItemNumbers(c.Str16(nameof(entryApproveEquipItemNos)));
        c.Refer(nameof(entryApproveEquipItemNos), "Items", entryApproveEquipItemNos);
        if (c.buildVersion > 12)
        {
            c.I32(ref minPlayerRank);
            c.I32(ref maxPlayerRank);
        }
        medalShowStart = DayAfter(finalselection_end_date);
        medalShowEnd = DayAfter(tournament_end_date);
        if (c.buildVersion > 13)
        {
            medalShowStart = DataAbstract.ParseDateTime_yyyyMMddHHmm(c.Str8(nameof(medalShowStart)), medalShowStart);
            medalShowEnd = DataAbstract.ParseDateTime_yyyyMMddHHmm(c.Str8(nameof(medalShowEnd)), medalShowEnd);
        }
    }

    static DateTime First(string day) => DataAbstract.ParseDateTime_yyyyMMdd(day, DataAbstract.UnlimitStartDate);

    static DateTime Last(string day) => DataAbstract.ParseDateTime_yyyyMMdd(day, DataAbstract.UnlimitEndDate);

    // Returns the next day. The date that stands for "no end" stays unchanged, because it is the latest possible one.
    static DateTime DayAfter(DateTime day) => day < DataAbstract.UnlimitEndDate.Date ? day.AddDays(1) : DataAbstract.UnlimitEndDate;

    // Dates of a tournament and conditions for taking part. Client and server use the same rules.

    public bool isPermitLocale => CommonUtilBase.CheckPermitLocale(permitLangCSV);

    /// <summary>Whether the tournament ends with a knockout bracket, in which the loser of a battle is eliminated.</summary>
    public bool IsTournament => GetIsTournament(tournament_type);

    /// <summary>Whether teams of players take part instead of guilds.</summary>
    public bool isPvP => tournament_type is TournamentType.Pvp or TournamentType.TPvP;

    public static bool GetIsTournament(TournamentType tournamentType) => tournamentType is TournamentType.TPvP or TournamentType.TGvG;

    public bool AfterStart(DateTime t) => tournament_start_date <= t;

    public bool InEntryPeriod(DateTime t) => tournament_start_date <= t && t < DayAfter(qualifying_end_date);

    public bool InQualifying(DateTime t) => qualifying_start_date <= t && t < DayAfter(qualifying_end_date);

    public bool AfterQualifying(DateTime t) => qualifying_start_date <= t;

    public bool InFinalselection(DateTime t) => finalselection_start_date <= t && t < DayAfter(finalselection_end_date);

    public bool AfterFinalselection(DateTime t) => DayAfter(finalselection_end_date) <= t;

    public bool InAfterFinalselection(DateTime t) => AfterFinalselection(t) && t < DayAfter(tournament_end_date);

    public bool InTournament(DateTime t) => tournament_start_date <= t && t < DayAfter(finalselection_end_date);

    /// <summary>
    /// Whether the tournament is listed at the given time. It is listed from the first day of registration until its last day.
    /// </summary>
    public bool InPostPeriod(DateTime t) => tournament_start_date <= t && t < DayAfter(tournament_end_date);

    /// <summary>Like <see cref="InPostPeriod"/>, but also true at the exact moment at which that period ends.</summary>
    public bool IsBeingHeld(DateTime t) => tournament_start_date <= t && t <= DayAfter(tournament_end_date);

    /// <summary>Whether teams can register. Registration closes after the last battle of the qualifying days.</summary>
    public bool IsOpenForEntry(DateTime t, OfficialPvRulesElement qualifyingRule) =>
        tournament_start_date <= t && t - qualifying_end_date < qualifyingRule.gameEndTime;

    /// <summary>Whether a player's level, combat power and equipment rank are within the tournament's limits.</summary>
    public bool Admits(int level, int combatPower, float playerRank) =>
        IsWithin(level, limit_level_lower, limit_level_upper) && IsWithin(combatPower, limit_combatPower_lower, limit_combatPower_upper)
        && CheckPlayerRankLimit(playerRank);

    /// <summary>Whether a guild's level is within the tournament's limits.</summary>
    public bool AdmitsGuild(int level) => IsWithin(level, limit_guildRank_lower, limit_guildRank_upper);

    public bool CheckPlayerRankLimit(float playerRank) =>
        (minPlayerRank < 1 || minPlayerRank <= playerRank) && (maxPlayerRank < 1 || maxPlayerRank >= playerRank);

    static bool IsWithin(int value, int lower, int upper) => (lower < 1 || value >= lower) && (upper < 1 || value <= upper);
}
