namespace GELM.OfficialTournament;

public enum TournamentState { BeforeHolding, BegoreQualify, InQualify, BeforeFinal, InFinal, AfterHolding }

// Stages of the tournament, by the server's time.
public abstract partial class TournamentData
{
    public DateTime currentSeverTime => SceneManager.serverTimeManager.EmulationTime;

    public bool isBeforeHolding => !pvpElement.AfterStart(currentSeverTime);
    public bool isBeforeQualify => !isStartedQualify;
    public bool isStartedQualify => pvpElement.AfterQualifying(currentSeverTime);
    public bool isInQualify => pvpElement.InQualifying(currentSeverTime);
    public bool isInEntry => qualifyPvRulesElement is { } rule && pvpElement.IsOpenForEntry(currentSeverTime, rule);
    public bool isBeforeFinal => !isStartFinal;
    public bool isStartFinal => pvpElement.finalselection_start_date <= currentSeverTime;
    public bool isInFinal => pvpElement.InFinalselection(currentSeverTime);

    /// <summary>Whether the tournament is over but still listed. This begins on the day of the final.</summary>
    public bool isAfterHolding => pvpElement.finalselection_end_date <= currentSeverTime && pvpElement.InPostPeriod(currentSeverTime);

    /// <summary>Whether qualifying battles can be fought at this hour.</summary>
    public bool inQualifyBattle => !pvpElement.isCombatPowerQualify && qualifyPvRulesElement?.IsOpen(currentSeverTime) is true;

    public TournamentState tournamentState => isBeforeHolding ? TournamentState.BeforeHolding
        : isBeforeQualify ? TournamentState.BegoreQualify
        : isInQualify ? TournamentState.InQualify
        : isBeforeFinal ? TournamentState.BeforeFinal
        : isInFinal ? TournamentState.InFinal
        : TournamentState.AfterHolding;

    /// <summary>Dates of the next final round, or of the first one if all are over; null if the tables contain none.</summary>
    public OfficialPvTournamentElement.TournamentDates? finallyNextBattleDates
    {
        get
        {
            if (pvpTournamentElement?.tournament_dates is not { Length: > 0 } rounds)
                return null;
            var next = Array.FindIndex(rounds, round => round.start_dates > currentSeverTime);
            return rounds[Math.Max(next, 0)];
        }
    }
}
