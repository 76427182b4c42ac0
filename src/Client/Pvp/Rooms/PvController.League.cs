using System.Collections;
using static LeagueUtilBase;

// League fights: introduces both players before the fight, because they do not know each other, and shows their points after it.
public partial class PvController
{
    /// <summary>During the last seconds of the countdown, large numbers replace the panel that introduces both players.</summary>
    const int TimeWithoutCard = 4;

    VsPlayerInfoPanel? opponents;

    /// <summary>League data of both players, in the same order as in the room; null until it is loaded.</summary>
    LeagueStanding[]? standings;

    EntryRule LeagueRule => (EntryRule)myRoomDetailInfo.leagueEntryRule;

    // Whether the player loses the duel by leaving. In the league this is already the case before the start, elsewhere only after it.
    bool IsLostByLeaving => !isWatching && (IsLeague || state == PvState.Playing && playersWithPlace is [_, _]);

    protected override IEnumerator ExitButtonExec(Action<bool> res) => IsLostByLeaving
        ? AskToLeave(res, StringTable.TableData.PvControllerUI13, StringTable.LeaveDuel) : base.ExitButtonExec(res);

    public override string lossByLeaving => IsLostByLeaving ? StringTable.DuelIsLost : base.lossByLeaving;

    IEnumerator LoadLeagueInfos()
    {
        if (playersWithPlace is not { Length: 2 } players)
            yield break;
        var found = new List<LeagueStanding>();
        foreach (var player in players)
        {
            LeagueStatusGetResponse? status = null;
            LeagueResultGetResponse? result = null;
            var asked = CommonApi.LeagueStatusGetStart(reply => status = reply, player.character_no);
            yield return CommonApi.LeagueResultGetStart(reply => result = reply, player.character_no);
            yield return asked;
            if (status is null || result is null)
                yield break;
            found.Add(LeagueStanding.Of(status, result, LeagueRule));
        }
        standings = [.. found];
    }

    void ShowOpponents(int timeLeft)
    {
        if (opponents is not null || standings is null || playersWithPlace is not { Length: 2 } players)
            return;
        opponents = VsPlayerInfoPanel.Create();
        opponents.SetTitle(LeagueRule);
        foreach (var (player, standing) in players.Zip(standings))
        {
            if (player.character_no == ViewerOf(players))
                opponents.SetOwnInfo(player, standing);
            else
                opponents.SetEnemyInfo(player, standing);
        }
        opponents.DisplayStart(timeLeft - TimeWithoutCard);
    }

    // Shows the result with the league data of both players. If the data is missing, no result is shown and the players leave immediately.
    IEnumerator ShowLeagueResult(Action<LeagueBattleResultDetail> show)
    {
        standings = null;
        yield return LoadLeagueInfos();
        if (standings is null || playersWithPlace is not { Length: 2 } players)
            yield break;
        UIManager.MainUIVisible = false;
        var panel = LeagueBattleResultDetail.Create();
        panel.SetTitle(LeagueRule);
        var viewer = Array.Find(players, player => player.character_no == ViewerOf(players));
        var other = Array.Find(players, player => player.character_no != ViewerOf(players));
        panel.SetOutcome(myRoomDetailInfo, viewer, other, isWatching);
        foreach (var (player, standing) in players.Zip(standings))
        {
            if (player.character_no == ViewerOf(players))
                panel.SetOwnInfo(myRoomDetailInfo, player, standing);
            else
                panel.SetEnemyInfo(myRoomDetailInfo, player, standing);
        }
        show(panel);
    }

    // Spectators see the result from the first player's point of view.
    int ViewerOf(PvpRoomPalyerInfo[] players) => isWatching ? players[0].character_no : PlayerController.inst.playerNo;
}
