/*
 * Shows the members of the team whose number was given to Create, as cards that open the player's
 * profile when clicked. A refresh first loads the team, which tells who leads it, then the member
 * IDs, and hands both to TeamMemberCards.
 */
using System.Collections;

namespace GELM.OfficialTournament;

/// <summary>The page with the members of any team.</summary>
public sealed class TeamMemberContentViewController : TournamentPage
{
    int teamNo;

    public static TeamMemberContentViewController Create(int teamNo)
    {
        var page = Create<TeamMemberContentViewController>("TeamMemberContentView");
        page.teamNo = teamNo;
        return page;
    }

    protected override IEnumerator UpdateContentInternal()
    {
        // Stays at its default if no team comes back. Its leader_no is then 0, which stands for no
        // leader, so the members can still be shown, only without a star.
        OfficialPvpTeamdata team = default;
        int[]? members = null;
        yield return CommonUtilBase.WhileConnecting(tournamentData.TeamInfo(reply => team = reply?.infoS ?? default, teamNo, forceUpdate: true));
        yield return CommonUtilBase.WhileConnecting(tournamentData.TeamMemberInfo(
            reply => members = reply?.infoS?.Select(member => member.char_no).ToArray(), teamNo, forceUpdate: true));
        // Null means that the reply or its list was missing. A team with an empty list gets no
        // message, just an empty page.
        if (members is null)
            yield return OkDialog.Create(null, "", StringTable.SystemUI1);
        else
            yield return TeamMemberCards.Show(Get<TeamMemberContentView>()!.memberListRoot, tournamentData, members, team.leader_no, CreateCard);
    }

    PlayerListCellViewController CreateCard()
    {
        var card = PlayerListCommandCellViewController.Create();
        card.onClick.Add(OpenProfile);
        return card;
    }
}

public sealed class TeamMemberContentView : FrameContentViewAbstract
{
    [field: Bound] public SceneObject memberListRoot { get; } = null!;
}
