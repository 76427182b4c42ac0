using System.Collections;
using System.Runtime.CompilerServices;
using static FieldSpecialElement;

/// <summary>Runs a PvP room, in which players of different teams fight each other.</summary>
public partial class PvController : DungeonControllerSuperClass
{
    const int ReceptionEntrance = 5;

    /// <summary>Centre of the area to which players return after a battle.</summary>
    public static readonly Vector3 PV_RETURN_CENTER_POS = new(-20, 0.2f, 0);

    PvRuleElement? ruleElement;
    PvPRoomAutoMakeElement? autoCreateElement;
    bool m_IsWatching;

    public enum PvState { Non, Create, Waiting, Stundby, Playing, End, ExitWait }

    /// <summary>A team and its position in the ranking, starting at 1.</summary>
    public readonly record struct TeamRank(int rank, PvpRoomTeamInfo teamInfo);

    public readonly record struct PlayerRank(int rank, PvpRoomPalyerInfo playerInfo);

    /// <summary>Controller of the PvP battle that the player is in; null if there is none.</summary>
    public static PvController? m_inst => Live<PvController>();

    /// <summary>State of the current battle; null if there is none.</summary>
    public static PvState? CurrentState => m_inst?.state;

    /// <summary>Whether the current battle is a league fight.</summary>
    public static bool isLeagueMode => m_inst is { IsLeague: true };

    public override RoomType roomType => RoomType.PvGv;
    public override bool isBetweenSides => true;
    public override bool enableNameColorChange => IsGamePlaying();
    public override bool isWatching => m_IsWatching;
    public override int returnEntranceNo => ReceptionEntrance;

    public override bool isStatusRestrict => ruleElement is { } rule ? rule.keepsStatus
        : autoCreateElement is { } room && (room.hasPlayerRankLimit || room.entryApproveEquipItemNos.Length > 0);

    bool IsLeague => myRoomDetailInfo.roomMode == PvpRoomMode.League;
    bool IsSport => myRoomDetailInfo.roomMode == PvpRoomMode.Sport;

    [ModuleInitializer]
    internal static void Register()
    {
        AddKind<PvController>(PvpRoomMode.Pvp, PvpRoomMode.Sport, PvpRoomMode.League);
        NetManager.AddNotification("notify_league_opponent_lost", args => NetManager.ShowNews(string.Format(StringTable.OpponentLost, Markup.Escape(args.Text(0)))));
        NetManager.AddNotification("notify_league_opponent_back", args => NetManager.ShowNews(string.Format(StringTable.OpponentBack, Markup.Escape(args.Text(0)))));
        NetManager.AddNotification("notify_fighter_lost", args => NetManager.ShowNews(string.Format(StringTable.FighterLost, Markup.Escape(args.Text(0)))));
        NetManager.AddNotification("notify_fighter_awaited", args => CommonUtilBase.StartCoroutine(TellAwaited(AwaitedText(args.Text(0)))));
        NetManager.AddNotification("notify_fighter_await_end",
            args => InformTextWindow.DeletePersistentText(InformTextWindow.GetPersistentTextKey(AwaitedText(args.Text(0)))));
        NetManager.AddNotification("notify_league_result", args => NetManager.ShowNews(string.Format(
            args.Int(0) switch { > 0 => StringTable.LeagueWonAway, < 0 => StringTable.LeagueLostAway, _ => StringTable.LeagueDrawnAway },
            Markup.Escape(args.Text(1)), $"{args.Int(2):+0;-0;0}", args.Int(3),
            LeagueUtil.GetRankText(GlobalResources.instance.leagueRankData.RankOf(args.Int(3), LeagueUtil.GetVersion())))));
    }

    static string AwaitedText(string name) => string.Format(
        m_inst is { IsLeague: true, isWatching: false } ? StringTable.OpponentAwaited : StringTable.FighterAwaited, Markup.Escape(name));

    // Tells players that the fight is waiting for a disconnected player. The text stays until the fight ends or that player is back,
    // because the clock may show zero for up to a minute.
    static IEnumerator TellAwaited(string text)
    {
        NetManager.ShowChatLine(text);
        var line = InformTextWindow.ShowPersistentText(text, isDuplicationCheck: true, 1, 1, 1, 1, dispTime: 0);
        yield return new Until(() => GameSystem.inst.dungeonController?.GetState() != PvState.Playing);
        InformTextWindow.DeletePersistentText(line);
    }

    public PvState GetPvState() => state;

    public FieldVsRule GetRoomRule() => myRoomDetailInfo.rule;

    public bool IsGamePlaying() => state is not (PvState.Create or PvState.ExitWait);

    public bool IsGameFighting() => state is PvState.Playing or PvState.End;

    /// <summary>Checks whether the room already contains the maximum number of members of the player's guild.</summary>
    public static IEnumerator IsGuildMemberJoinCount(Action<bool> result, PvpRoomDetailInfo roomInfo)
    {
        var guildNo = PlayerController.inst.guildNo;
        yield return CommonApi.GetGuildInfoStart((guild, _) => guildNo = guild.guild_no, 0, include_member: false);
        result(GetGuildMemberCount(guildNo, roomInfo) >= roomInfo.maximum_join);
    }

    /// <summary>Number of places that a guild occupies in a room.</summary>
    public static int GetGuildMemberCount(int guildNo, PvpRoomDetailInfo roomInfo) => (roomInfo.playerInfoS ?? []).Count(player =>
        Array.Exists(roomInfo.teamInfoS ?? [], team => team.guild_no == guildNo && team.team_type == player.team_type));

    /// <summary>Whether a player is the leader of their team. In some battles, only victories over leaders count.</summary>
    public static bool IsTeamLeader(int playerNo, GameConstants.TeamType teamType) =>
        m_inst?.myRoomDetailInfo is { rule: FieldVsRule.LeaderKill, teamInfoS: { } teams }
        && Array.Find(teams, team => team.team_type == teamType).leader_character_no == playerNo;

    public override int GetTeamIndex(GameConstants.TeamType team) => Array.FindIndex(myRoomDetailInfo.teamInfoS ?? [], side => side.team_type == team);

    public override void RoomInfoUpdate(PvpRoomDetailInfo detail)
    {
        var before = SidesOf(myRoomDetailInfo);
        base.RoomInfoUpdate(WithoutEmptyTeams(detail));
        // Redraw names and icons, because they show the team's colour and the leader's crown, which may have changed.
        if (!SidesOf(myRoomDetailInfo).SequenceEqual(before))
            ShowSides();
        // Also show the result to players who return after the battle has ended.
        if (state == PvState.Playing && (detail.finished || detail.waitTime_sec + detail.duration_sec < 1))
            ShowEnd();
        if (state is not (PvState.Playing or PvState.Waiting))
            return;
        teamRankList = Rank(myRoomDetailInfo, isResult: false);
        CountUICreate();
        countPanel!.UpdateInfo(myRoomDetailInfo, teamRankList);

        static IEnumerable<(GameConstants.TeamType, int)> SidesOf(PvpRoomDetailInfo room) =>
            (room.teamInfoS ?? []).Select(team => (team.team_type, team.leader_character_no));
    }

    protected override void FollowServerClock()
    {
        if (!isCountingDown)
            base.FollowServerClock();
    }

    protected override IEnumerator Init(PvpRoomDetailInfo detail)
    {
        m_IsWatching = PlayerController.inst.teamType == GameConstants.TeamType.Empty;
        if (m_IsWatching)
            ShortCutManager.m_inst?.IsPvpWatching = true;
        if (detail.roomMode != PvpRoomMode.Officialpvp)
            ruleElement = GlobalResources.instance.pvRuleData.Find(detail.any_master_id);
        autoCreateElement = GlobalResources.instance.pvPRoomAutoMakeData.Find(detail.autoMakePvPRoomID);
        state = detail.waitTime_sec < 1 ? PvState.Playing : PvState.Waiting;
        RoomInfoUpdate(detail);
        if (IsLeague && !isWatching)
        {
            ShortCutManager.m_inst?.SendSkillShortcut();
            StartTask(LoadLeagueInfos());
        }
        if (state == PvState.Playing)
            yield return SetFixedSettingTask();
    }

    protected override void OnStart() => ShowExitButton();

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (m_IsWatching)
            ShortCutManager.m_inst?.IsPvpWatching = false;
        EndCountDown();
    }

    // Players return to random positions in the hall, so that they do not all stand on the same spot.
    protected override void ExitExec()
    {
        if (NetManager.inst.lastEnteredInfo.lastFieldNo == SystemFieldPvpReception.fieldId)
            CommonApi.MapchangeRandomPos(SystemFieldPvpReception.fieldId, PV_RETURN_CENTER_POS);
        else
            base.ExitExec();
    }

    /// <summary>Updates the name colours, flags and crowns after teams or leaders have changed.</summary>
    static void ShowSides()
    {
        SceneManager.opcManager.UpdateLifeBarPanel(nameUpdate: true, iconUpdate: true);
        PlayerController.inst.LifeBarUpdate(nameUpdate: true, iconUpdate: true);
    }
}
