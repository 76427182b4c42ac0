using System.Collections;

namespace GELM.OfficialTournament;

/// <summary>Ranking of a tournament for single players. Clicking a player opens their profile.</summary>
public sealed class OnORankingContentViewController : RankingContentViewControllerAbstract
{
    public static OnORankingContentViewController Create(bool isFinal) => Create<OnORankingContentViewController>("OnORankingContentView", isFinal);

    protected override IEnumerator UpdateCell(RankingBar bar, int index)
    {
        GetCharacterProfileRespons? player = null;
        yield return FindPlayer(teams[index], found => player = found);
        if (player is null)
            yield break;
        ShowTeam(bar, index, player.info.character_name ?? "", player.info.level, GlobalResources.instance.jobData.GetFullName(player.info.job_no));
        bar.SetPicture(player.info.character_no, isGuild: false);
    }

    protected override void OnClickTeamCell(PvpTotalRanking team) => StartTask(FindPlayer(team, player =>
    {
        if (player is not null)
            ProfileWindowController.Create(player, navi: navigation);
    }));

    IEnumerator FindPlayer(PvpTotalRanking team, Action<GetCharacterProfileRespons?> dst)
    {
        var leader = 0;
        yield return tournamentData.TeamInfo(found => leader = found?.infoS.leader_no ?? 0, team.character_no);
        if (leader > 0)
            yield return tournamentData.CharacterProfile(dst, leader);
    }
}
