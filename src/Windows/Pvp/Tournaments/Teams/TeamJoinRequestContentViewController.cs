/*
 * Loads the player's own team and the requests to join it, and shows the applicants as cards. A
 * click on a card or on its answer button starts Decide, which asks the leader, sends the answer
 * and refreshes the page. The two steps share memberCount: UpdateContentInternal sets it before
 * the cards appear, and Decide compares it with the team limit.
 */
using System.Collections;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM.OfficialTournament;

/// <summary>The page with players who want to join the team. Its leader answers them.</summary>
public sealed class TeamJoinRequestContentViewController : TournamentPage
{
    const int Approve = 1, Reject = -1;

    int memberCount;

    TeamJoinRequestContentView contentView => Get<TeamJoinRequestContentView>()!;

    public static TeamJoinRequestContentViewController Create() => Create<TeamJoinRequestContentViewController>("TeamJoinRequestContentView");

    protected override IEnumerator UpdateContentInternal()
    {
        OfficialPvpAppData[]? requests = null;
        yield return CommonUtilBase.WhileConnecting(tournamentData.MyTeamInfo(reply => memberCount = reply?.infoS.member_num ?? 0, forceUpdate: true));
        yield return CommonUtilBase.WhileConnecting(tournamentData.JoinRequestList(reply => requests = reply?.infoS));
        // An empty array means that nobody has applied. Null means that no list came back; the
        // text then stays hidden and the message below appears instead.
        contentView.noRequestDescText.Object.Active = requests is { Length: 0 };
        if (requests is null)
            yield return OkDialog.Create(null, "", StringTable.SystemUI1);
        else
            yield return TeamMemberCards.Show(contentView.memberListRoot, tournamentData, requests.Select(request => request.char_no), leaderNo: 0,
                () => TeamMemberCards.CreateWithProfile(cell => StartTask(Decide(cell)), OpenProfile, GetStringTable(SiegeAllianceGuildSearchUI4)));
    }

    IEnumerator Decide(PlayerListCellViewController cell)
    {
        // The profile is there because TeamMemberCards.Show makes no card for a player whose
        // profile could not be loaded.
        var applicant = cell.characterProfileRespons!.info;
        var name = Markup.Escape(applicant.character_name ?? "");
        // Nothing is sent if the dialog ends without reporting a choice, just as when the leader
        // puts the request on hold.
        var answer = YesNoCancelDialog.Result.Cancel;
        yield return YesNoCancelDialog.Create(choice => answer = choice, GetStringTable(OfficialPvPSearchUI4), GetStringTable(OfficialPvPSearchUI5, name),
            GetStringTable(Common_Approval_Title), GetStringTable(Common_Reject_Title), GetStringTable(Common_OnHold_Title));
        if (answer == YesNoCancelDialog.Result.Cancel)
            yield break;
        var isWanted = answer == YesNoCancelDialog.Result.Yes;
        // Only an approval needs room: with a limit of 3, it stops here at 3 members and goes on
        // at 2. Without rules the comparison with null is false, so the request is sent.
        if (isWanted && memberCount >= tournamentData.currentPvRulesElement?.team_max_num)
            yield return OkDialog.Tell(OfficialPvPSearchUI4, OfficialPvPSearchUI9);
        else
        {
            // Counts as a failure until the reply says otherwise.
            var result = GAMEAPIRESULT_FAIL;
            yield return CommonUtilBase.WhileConnecting(tournamentData.JoinRequestAnswer(reply => result = reply, applicant.character_no, isWanted ? Approve : Reject));
            yield return OkDialog.Tell(OfficialPvPSearchUI4, result != GAMEAPIRESULT_OK ? OfficialPvPSearchUI8 : isWanted ? OfficialPvPSearchUI6 : OfficialPvPSearchUI7, name);
        }
        // Has to stay the last step, because the refresh stops the page's tasks, including this
        // one. It loads the requests and memberCount anew, which the next decision relies on.
        UpdateContent();
    }
}

public sealed class TeamJoinRequestContentView : FrameContentViewAbstract
{
    [field: Bound] public SceneObject memberListRoot { get; } = null!;
    [field: Bound] public Text noRequestDescText { get; } = null!;
}
