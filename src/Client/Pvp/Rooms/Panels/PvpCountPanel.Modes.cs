using static OfficialPvElement;

// What the sides of a room are: players, teams or guilds.
public sealed partial class PvpCountPanel
{
    public enum Mode
    {
        None, Player, Team, Guild, League, OfficialPv, OfficialGv, PvPvEBattleRoyal, PvPvEGuildBattleRoyal, TechnicalBattleWay,
    }

    public enum SubMode
    {
        None,

        /// <summary>A tournament in which everybody fights alone.</summary>
        OonO,
    }

    public static Mode GetMode(PvpRoomDetailInfo info) => info.roomMode switch
    {
        PvpRoomMode.Pvp => info.rule.IsFreeForAll() ? Mode.Player : info.rule.IsGvG() ? Mode.Guild : Mode.Team,
        PvpRoomMode.Officialpvp => Tournament(info) is not { } tournament ? Mode.None : IsOfTeams(tournament) ? Mode.OfficialPv : Mode.OfficialGv,
        PvpRoomMode.TechnicalBattle => Mode.TechnicalBattleWay,
        PvpRoomMode.League => Mode.League,
        PvpRoomMode.PvPvEBattleRoyal => Mode.PvPvEBattleRoyal,
        PvpRoomMode.PvPvEGuildBattleRoyal => Mode.PvPvEGuildBattleRoyal,
        _ => Mode.None,
    };

    public static SubMode GetSubMode(PvpRoomDetailInfo info) =>
        info.roomMode == PvpRoomMode.Officialpvp && Tournament(info) is { } tournament && IsOfTeams(tournament)
        && GlobalResources.instance.officialPvRuleData.Find(tournament.qualifying_rule_no) is { team_max_num: 1 } ? SubMode.OonO : SubMode.None;

    internal static OfficialPvElement? Tournament(PvpRoomDetailInfo info) => GlobalResources.instance.officialPvData.Find(info.any_master_id);

    static bool IsOfTeams(OfficialPvElement tournament) => tournament.tournament_type is TournamentType.Pvp or TournamentType.TPvP;
}
