using System.Collections;

// Ranks the teams during a battle, and shows the result.
public partial class PvController
{
    bool isEndShown;

    public override bool isDecided => isEndShown;

    /// <summary>Removes teams without players from the room's data.</summary>
    public static PvpRoomDetailInfo WithoutEmptyTeams(PvpRoomDetailInfo detail)
    {
        var all = detail.teamInfoS ?? [];
        detail.teamInfoS = Array.FindAll(all, team => team.team_type != GameConstants.TeamType.Empty);
        if (detail.winTeamIndex >= 0 && detail.winTeamIndex < all.Length)
            detail.winTeamIndex = Array.FindIndex(detail.teamInfoS, team => team.team_type == all[detail.winTeamIndex].team_type);
        return detail;
    }

    /// <summary>Ranks all teams, best first. Teams with equal results share a position, and the next position is skipped.</summary>
    public static List<TeamRank> Rank(PvpRoomDetailInfo room, bool isResult)
    {
        var teams = room.teamInfoS ?? [];
        var isDuel = PvpCountPanel.GetSubMode(room) == PvpCountPanel.SubMode.OonO;
        return [.. teams
            .Select(team => new TeamRank(1 + teams.Where((other, i) => other.team_type != team.team_type && IsAbove(other, i == room.winTeamIndex, team)).Count(), team))
            .OrderBy(rank => rank.rank)];

        bool IsAbove(PvpRoomTeamInfo other, bool hasWon, PvpRoomTeamInfo team)
        {
            // A team whose players have all left has lost, even if it was ahead.
            if (isResult && HasPlayers(other) != HasPlayers(team))
                return HasPlayers(other);
            if (room.roomMode == PvpRoomMode.League && isResult)
                return hasWon;
            if (room.roomMode == PvpRoomMode.Officialpvp)
                return other.score > team.score || other.score == team.score && isDuel && other.subScore > team.subScore;
            var (others, own) = room.roomMode == PvpRoomMode.League ? (other.subScore, team.subScore)
                : room.rule.IsFreeForAll() ? (other.score, team.score) : (other.all_kill_count, team.all_kill_count);
            return hasWon && room.roomMode != PvpRoomMode.League || others > own || others == own && other.all_dead_count < team.all_dead_count;
        }

        bool HasPlayers(PvpRoomTeamInfo team) => Array.Exists(room.playerInfoS ?? [], player => player.team_type == team.team_type);
    }

    // Opens the panel immediately, and fills it when the players' results have arrived.
    IEnumerator ShowDetail()
    {
        if (countDetailPanel.Exists() || !UIManager.MainUIVisible)
            yield break;
        var panel = OpenDetail(isPlaying: true);
        yield return CommonUtilBase.WhileConnecting(FetchPlayers(detail => RoomInfoUpdate(detail)));
        if (panel.Exists())
            panel.UpdateTeamList(myRoomDetailInfo, teamRankList);
    }

    void ShowEnd()
    {
        state = PvState.End;
        if (isEndShown)
            return;
        isEndShown = true;
        StartTask(ResultDisp());
    }

    IEnumerator ResultDisp()
    {
        yield return new Until(() => !NetManager.inst.isLoginWorking);
        CountUIDelete();
        UIManager.DestroyExitButton();
        SceneManager.invalidGamePlay = true;
        try
        {
            if (!PlayerController.inst.isDead)
                PlayerController.inst.DoIdling();
            BattleFinishUICreate();
            yield return new Seconds(RESULTDISP_WAIT_TIME);
            UIManager.inst.AllUIDelete();
            yield return FetchPlayers(detail => myRoomDetailInfo = WithoutEmptyTeams(detail));
            teamRankList = Rank(myRoomDetailInfo, isResult: true);
            // Remove other messages, because they would cover the result.
            InformTextWindow.ClearAllText();
            EffectUIDelete();
            LetResultBeHeard();
            GELM.UIPanel? panel = null;
            if (IsLeague)
                yield return ShowLeagueResult(result => panel = result);
            else
                panel = ShowResult();
            var end = new Seconds(RESULT_DISP_TIME);
            yield return new Until(() => !panel.Exists() || end.IsDone);
            if (panel.Exists())
                panel.Object.Destroy();
        }
        finally
        {
            SceneManager.invalidGamePlay = false;
        }
        AfterResult();
    }

    void LetResultBeHeard()
    {
        var judgement = isWatching ? "" : PvpCountDetailPanel.Judge(myRoomDetailInfo, PlayerController.inst.teamType);
        if (judgement == "win")
            UISoundManager.PlaySound(UISoundManager.SoundType.Victory);
        else if (judgement == "lose")
            UISoundManager.PlaySound(UISoundManager.SoundType.Defeat);
    }

    /// <summary>Called when the player has closed the result, or when its time is up.</summary>
    protected virtual void AfterResult() => ExitStart();

    PvpCountDetailPanel ShowResult()
    {
        var panel = OpenDetail(isPlaying: false);
        panel.UpdateTeamList(myRoomDetailInfo, teamRankList);
        return panel;
    }

    PvpCountDetailPanel OpenDetail(bool isPlaying)
    {
        UIManager.MainUIVisible = false;
        countDetailPanel = PvpCountDetailPanel.Create();
        countDetailPanel.SetMode(myRoomDetailInfo, isWatching, isPlaying);
        countDetailPanel.resultAction.Add(() => UIManager.MainUIVisible = true);
        return countDetailPanel;
    }

    /// <summary>Requests the room's data again, with the results of each player. Values that do not arrive stay unchanged.</summary>
    IEnumerator FetchPlayers(Action<PvpRoomDetailInfo> take)
    {
        PvpRoomPalyerInfo[]? players = null;
        var asked = CommonApi.PvpGetRoomPlayerDetailStart(found => players = found);
        yield return GetRoomDetailTask(detail =>
        {
            if (detail is { } room)
                take(room);
        });
        yield return asked;
        myRoomDetailInfo.playerInfoS = players ?? myRoomDetailInfo.playerInfoS;
    }
}
