using static PvController;
using static PvpCountPanel;
using static StringTable.TableData;

/// <summary>Row that shows one team of a battle, or one of its players.</summary>
public sealed class PvpCountDetailBar : ButtonControlBase<PvpCountDetailBar>
{
    [Bound] Text _placeText = null!, _nameText = null!, _kdText = null!, _scoreText = null!;
    [Bound] Text? _jobText, _memberText, _lvText;
    [Bound] Image? _flagImage;
    [Bound] ProfileIcon _symbolIcon = null!;

    public GameConstants.TeamType team { get; private set; }

    public void ShowTeam(PvpRoomDetailInfo info, TeamRank rank, Mode mode, SubMode subMode, bool isPlaying)
    {
        var side = rank.teamInfo;
        team = side.team_type;
        _placeText.Value = $"{rank.rank}";
        _nameText.Value = side.teamName is { Length: > 0 } name ? Markup.Escape(name)
            : Array.FindIndex(info.teamInfoS ?? [], other => other.team_type == team) switch
            {
                0 => StringTable.RedSide,
                1 => StringTable.BlueSide,
                2 => StringTable.GreenSide,
                _ => "",
            };
        _memberText!.Value = StringTable.GetStringTable(PvRoomCreateUI14, (info.playerInfoS ?? []).Count(player => player.team_type == team));
        PvpCountBar.SetFlag(_flagImage!, info, team, mode);
        var showsGuild = (mode is Mode.Guild or Mode.OfficialGv or Mode.PvPvEGuildBattleRoyal) && side.guild_no > 0 && !isPlaying;
        _symbolIcon.Object.Active = showsGuild;
        if (showsGuild)
            CommonUtilBase.StartCoroutine(_symbolIcon.LoadGuildIconImage(side.guild_no));
        _scoreText.Value = mode switch
        {
            _ when info.rule.IsRankingRule() => info.rule.IsGvG() ? $"{side.rankingScore}P" : "",
            Mode.PvPvEBattleRoyal or Mode.PvPvEGuildBattleRoyal => "",
            Mode.OfficialPv when subMode == SubMode.OonO => $"{side.score} BP\n{side.shortSubScore}",
            Mode.OfficialPv or Mode.OfficialGv => $"{side.score} BP",
            _ => $"{side.score}",
        };
        _kdText.Value = Defeats(mode, side.all_kill_count, side.all_dead_count);
    }

    public void ShowPlayer(PvpRoomDetailInfo info, PlayerRank rank, Mode mode, bool isPlaying)
    {
        var player = rank.playerInfo;
        var isRoyal = mode is Mode.PvPvEBattleRoyal or Mode.PvPvEGuildBattleRoyal;
        team = player.team_type;
        _placeText.Value = $"{rank.rank}";
        _nameText.Value = Markup.Escape(player.name ?? "");
        _jobText!.Value = GlobalResources.instance.jobData.GetFullName(player.feature_no);
        _lvText!.Object.Active = !isRoyal;
        _lvText.Value = $"Lv{player.base_lv}";
        _symbolIcon.Object.Active = !isPlaying;
        if (!isPlaying)
            CommonUtilBase.StartCoroutine(_symbolIcon.LoadPlayerIconImage(player.character_no, isForce: false));
        _scoreText.Value = info.rule.IsRankingRule() ? $"{player.rankingScore}P" : mode switch
        {
            _ when isRoyal => "",
            Mode.OfficialPv or Mode.OfficialGv => $"{player.score} BP",
            Mode.League => $"{Array.Find(info.teamInfoS ?? [], side => side.team_type == team).subScore}",
            _ => $"{player.score}",
        };
        _kdText.Value = Defeats(mode, player.all_kill_count, player.all_dead_count);
        SelectBar.Select(this, player.character_no == PlayerController.inst.playerNo);
    }

    static string Defeats(Mode mode, int kills, int deaths) => mode is Mode.PvPvEBattleRoyal or Mode.PvPvEGuildBattleRoyal
        ? StringTable.GetStringTable(PvPvEBattleRoyalFieldUI2, kills)
        : StringTable.GetStringTable(KillLogUI3, kills, deaths);
}
