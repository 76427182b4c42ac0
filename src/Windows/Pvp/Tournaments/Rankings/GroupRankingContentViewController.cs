using System.Collections;

namespace GELM.OfficialTournament;

/// <summary>Ranking of a tournament for teams or guilds, with the members of the chosen one.</summary>
public sealed class GroupRankingContentViewController : RankingContentViewControllerAbstract
{
    /// <summary>Team shown in each row. Rows are reused while the list scrolls.</summary>
    readonly Dictionary<RankingBar, int> shown = [];

    int selectedTeam;
    TaskHandle? members;

    public static GroupRankingContentViewController Create(bool isFinal) => Create<GroupRankingContentViewController>("GroupRankingContentView", isFinal);

    protected override IEnumerator UpdateCell(RankingBar bar, int index)
    {
        var no = teams[index].character_no;
        shown[bar] = no;
        SelectBar.Select(bar, no == selectedTeam);
        if (tournamentData.isGvG)
            bar.SetPicture(no, isGuild: true);
        else
            yield return tournamentData.TeamInfo(team => bar.SetPicture(team?.infoS.leader_no ?? 0, isGuild: false), no);
    }

    protected override void OnFilled() => OnClickTeamCell(teams[0]);

    protected override void OnClickTeamCell(PvpTotalRanking team)
    {
        if (team.character_no == selectedTeam)
            return;
        selectedTeam = team.character_no;
        foreach (var (bar, no) in shown)
            SelectBar.Select(bar, no == selectedTeam);
        RestartTask(ref members, ListMembers(selectedTeam));
    }

    IEnumerator ListMembers(int team)
    {
        var leader = 0;
        OfficialPvPteamMemberData[] found = [];
        yield return tournamentData.TeamInfo(info => leader = info?.infoS.leader_no ?? 0, team);
        yield return tournamentData.TeamMemberInfo(info => found = info?.infoS ?? [], team);
        var list = Object.Get<GroupRankingContentView>()!.memberList.Content!.Object;
        yield return TeamMemberCards.Show(list, tournamentData, found.Select(member => member.char_no), leader, CreateCard);
    }

    PlayerListCellViewController CreateCard()
    {
        var card = PlayerListCellViewController.Create();
        card.contentView.commentAreaObj.Active = false;
        card.onClick.Add(OpenProfile);
        return card;
    }
}

public sealed class GroupRankingContentView : OnORankingContentView
{
    [field: Bound] public ScrollView memberList { get; } = null!;
}
