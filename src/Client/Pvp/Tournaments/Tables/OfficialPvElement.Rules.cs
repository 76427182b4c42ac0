// When what happens, and who may take part: players are shown the same that the server goes by.
public sealed partial class OfficialPvElement
{
    public bool isPermitLocale => CommonUtilBase.CheckPermitLocale(permitLangCSV);

    /// <summary>Who loses is out, as in the last rounds of some.</summary>
    public bool IsTournament => GetIsTournament(tournament_type);

    /// <summary>Teams of players take part, and not guilds.</summary>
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

    /// <summary>From the first day of entry until nobody speaks of it any more.</summary>
    public bool InPostPeriod(DateTime t) => tournament_start_date <= t && t < DayAfter(tournament_end_date);

    /// <summary>As <see cref="InPostPeriod"/>, and the moment after it.</summary>
    public bool IsBeingHeld(DateTime t) => tournament_start_date <= t && t <= DayAfter(tournament_end_date);

    /// <summary>Whether teams can be entered. It ends with the battles of the last day on which everybody fights.</summary>
    public bool IsOpenForEntry(DateTime t, OfficialPvRulesElement qualifyingRule) =>
        tournament_start_date <= t && t - qualifying_end_date < qualifyingRule.gameEndTime;

    /// <summary>Whether a player may take part, as far as his numbers go.</summary>
    public bool Admits(int level, int combatPower, float playerRank) =>
        IsWithin(level, limit_level_lower, limit_level_upper) && IsWithin(combatPower, limit_combatPower_lower, limit_combatPower_upper)
        && CheckPlayerRankLimit(playerRank);

    /// <summary>Whether a guild may take part.</summary>
    public bool AdmitsGuild(int level) => IsWithin(level, limit_guildRank_lower, limit_guildRank_upper);

    public bool CheckPlayerRankLimit(float playerRank) =>
        (minPlayerRank < 1 || minPlayerRank <= playerRank) && (maxPlayerRank < 1 || maxPlayerRank >= playerRank);

    static bool IsWithin(int value, int lower, int upper) => (lower < 1 || value >= lower) && (upper < 1 || value <= upper);
}
