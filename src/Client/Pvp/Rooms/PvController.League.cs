using System.Collections;
using static LeagueUtilBase;

// League opponents do not know each other yet, so they are introduced before the fight and compared after it.
public partial class PvController
{
    /// <summary>Last seconds of the countdown, in which large numbers replace the card of the opponents.</summary>
    const int TimeWithoutCard = 4;

    VsPlayerInfoPanel? opponents;

    /// <summary>Standings of both players, in the order of the room; null until they are loaded.</summary>
    LeagueStanding[]? standings;

    EntryRule LeagueRule => (EntryRule)myRoomDetailInfo.leagueEntryRule;

    // Leaving a duel means losing it: in the league even before the start, elsewhere once it has begun.
    bool IsLostByLeaving => !isWatching && (IsLeague || state == PvState.Playing && myRoomDetailInfo.playerInfoS is [_, _]);

    protected override IEnumerator ExitButtonExec(Action<bool> res) => IsLostByLeaving
        ? AskToLeave(res, StringTable.TableData.PvControllerUI13, StringTable.LeaveDuel) : base.ExitButtonExec(res);

    public override string lossByLeaving => IsLostByLeaving ? StringTable.DuelIsLost : base.lossByLeaving;

    IEnumerator LoadLeagueInfos()
    {
        if (myRoomDetailInfo.playerInfoS is not { Length: 2 } players)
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
        if (opponents is not null || standings is null || myRoomDetailInfo.playerInfoS is not { Length: 2 } players)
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

    // Without the standings of both players there is nothing to compare, and the way back begins at once.
    IEnumerator ShowLeagueResult(Action<LeagueBattleResultDetail> show)
    {
        standings = null;
        yield return LoadLeagueInfos();
        if (standings is null || myRoomDetailInfo.playerInfoS is not { Length: 2 } players)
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

    // Spectators see the result from the first player's side.
    int ViewerOf(PvpRoomPalyerInfo[] players) => isWatching ? players[0].character_no : PlayerController.inst.playerNo;
}
