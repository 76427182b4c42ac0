using static OfficialPvElement;

/// <summary>
/// Shows the remaining time of a battle, and the player's team between the teams next to it in the ranking. Clicking the panel opens the
/// details.
/// </summary>
public sealed class PvpCountPanel : Component
{
    const int MostBars = 3;

    [Bound] PvpCountBar _barTemplate = null!;
    [Bound] Button _button = null!;

    readonly List<PvpCountBar> barList = [];
    Mode mode;
    SubMode subMode;
    bool watching;

    [field: Bound] public Text _countLabel { get; } = null!;
    [field: Bound] public Text _captionText { get; } = null!;

    public GameEvent onClick => _button.OnClick;

    public void SetMode(PvpRoomDetailInfo info, bool isWatching)
    {
        mode = GetMode(info);
        subMode = GetSubMode(info);
        watching = isWatching;
    }

    /// <summary>Shows the player's team and the teams next to it in the ranking, best first.</summary>
    public void UpdateInfo(PvpRoomDetailInfo info, IReadOnlyList<PvController.TeamRank> teamRankList)
    {
        var count = Math.Min(teamRankList.Count, MostBars);
        while (barList.Count < count)
            barList.Add(_barTemplate.AddCopy());
        var own = PlayerController.inst.teamType;
        var first = FirstShown(teamRankList.Count, watching ? 0 : teamRankList.ToList().FindIndex(rank => rank.teamInfo.team_type == own));
        for (var i = 0; i < barList.Count; i++)
        {
            barList[i].Object.Active = i < count;
            if (i < count)
                barList[i].Show(info, teamRankList[first + i], mode, subMode);
        }
    }

    /// <summary>Index of the first team that is shown. The player's own team is in the middle if possible.</summary>
    public static int FirstShown(int teams, int own) => Math.Clamp(own - 1, 0, Math.Max(teams - MostBars, 0));

    // Types of competitors in a battle: single players, teams or guilds.

    public enum Mode
    {
        None, Player, Team, Guild, League, OfficialPv, OfficialGv, PvPvEBattleRoyal, PvPvEGuildBattleRoyal, TechnicalBattleWay,
    }

    public enum SubMode
    {
        None,

        /// <summary>A tournament in which everybody fights alone (one on one).</summary>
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
