/*
 * Fills a list of bars copied from one template. SetMode and SetState only store values, which
 * take effect at the next UpdateInfo. That method adds missing bars, lets ShowOwn write the team's
 * and the player's results into the first ones, and then puts the number of survivors into the
 * last.
 */
using static PvController;
using static PvpCountPanel;
using static StringTable.TableData;

/// <summary>
/// Shows the time of a battle royale, the number of opponents that the player's team has defeated, and the number of survivors. Clicking
/// the panel opens the details.
/// </summary>
public sealed class PvPvEBattleRoyalCountPanel : Component
{
    public const string Path = "GELM/DungeonController/PvPvEBattleRoyalCountPanel";

    [Bound] PvpCountBar _barTemplate = null!;
    [Bound] Button _button = null!;

    readonly List<PvpCountBar> _barList = [];
    Mode _mode;
    int _state;
    bool _isWatching;
    /// <summary>
    /// Last entry found for the player, kept between updates for the guild mode's second bar.
    /// </summary>
    PvpRoomPalyerInfo _myPlayerInfo;

    [field: Bound] public Text _countLabel { get; } = null!;

    public GameEvent onClick => _button.OnClick;

    public void SetMode(PvpRoomMode roomMode, bool isWatching)
    {
        // Other room modes leave the stored mode as it was.
        _mode = roomMode switch { PvpRoomMode.PvPvEBattleRoyal => Mode.PvPvEBattleRoyal, PvpRoomMode.PvPvEGuildBattleRoyal => Mode.PvPvEGuildBattleRoyal, _ => _mode };
        _isWatching = isWatching;
    }

    public void SetState(int state) => _state = state;

    public void UpdateInfo(PvpRoomDetailInfo info, IReadOnlyList<TeamRank> teamRankList)
    {
        var isOfGuilds = _mode != Mode.PvPvEBattleRoyal;
        // Spectators have no team, so show them only the number of survivors.
        var count = _isWatching ? 1 : isOfGuilds ? 3 : 2;
        // Bars from earlier updates are reused, so repeated calls don't add copies.
        while (_barList.Count < count)
            _barList.Add(_barTemplate.AddCopy());
        // Without a ranked team, the update stops here, so the survivors' bar also keeps its
        // earlier text.
        if (!_isWatching && !ShowOwn(info, teamRankList, isOfGuilds))
            return;
        var isWaiting = _state == (int)PvState.Waiting;
        var title = isWaiting ? PvPvEBattleRoyalFieldUI8 : PvPvEBattleRoyalFieldUI10;
        if (isOfGuilds)
            title = isWaiting ? PvPvEBattleRoyalFieldUI9 : PvPvEBattleRoyalFieldUI11;
        _barList[^1].Show("", StringTable.GetStringTable(title), $"{info.alivePlayerNum}", iconNo: 0, isGuild: false);
    }

    // After the player's death, the panel keeps showing their last results.
    bool ShowOwn(PvpRoomDetailInfo info, IReadOnlyList<TeamRank> teamRankList, bool isOfGuilds)
    {
        var own = PlayerController.inst;
        // A missing team and a team with rank 0 both end here, before any bar changes.
        if (teamRankList.FirstOrDefault(rank => rank.teamInfo.team_type == own.teamType) is not { rank: > 0 } team)
            return false;
        var kills = StringTable.GetStringTable(PvPvEBattleRoyalFieldUI2, team.teamInfo.all_kill_count);
        _barList[0].Show($"{team.rank}", isOfGuilds ? team.teamInfo.teamName : own.playerName, kills, isOfGuilds ? team.teamInfo.guild_no : own.playerNo, isOfGuilds);
        if (!isOfGuilds)
            return true;
        // If the list is null or lacks the player, the entry from an earlier update stays in use.
        if (Array.Find(info.playerInfoS ?? [], player => player.character_no == own.playerNo) is { character_no: > 0 } found)
            _myPlayerInfo = found;
        _barList[1].Show("", _myPlayerInfo.name, StringTable.GetStringTable(PvPvEBattleRoyalFieldUI2, _myPlayerInfo.all_kill_count), _myPlayerInfo.character_no, isGuild: false);
        return true;
    }
}
