/*
 * Shows the player's team with its members and runs the changes to it: recruiting, removing a
 * member and leaving. UpdateContentInternal loads the ranking, the team and then its members,
 * stores the team in a field and fills the view. The handlers work on that field, ask the player
 * where something would be lost, send the request and load again, so that the page shows the
 * server's state. Searching for teams and handling requests to join happen on pages of their own,
 * which Push opens.
 */
using System.Collections;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM.OfficialTournament;

/// <summary>
/// The page of the player's team, with its points and members. As long as the tournament can be entered, members can also change the team.
/// </summary>
public sealed class TeamContentViewController : TournamentPage
{
    /// <summary>
    /// Has its default value until the first successful load. A later load that fails leaves the
    /// previous team in place.
    /// </summary>
    OfficialPvpTeamdata team;

    TeamContentView contentView => Get<TeamContentView>()!;

    bool isLeader => team.leader_no == PlayerController.inst.playerNo;

    public static TeamContentViewController Create() => Create<TeamContentViewController>("TeamContentView");

    /// <summary>
    /// Loads again each time the page becomes active, so that it does not go on showing an older
    /// state of the team.
    /// </summary>
    public override void OnBecomeActive() => UpdateContent();

    protected override void OnCreate()
    {
        var view = contentView;
        view.recruitButton.OnClick.Add(() => StartTask(SwitchRecruiting()));
        view.leaveButton.OnClick.Add(() => StartTask(Leave()));
        view.searchButton.OnClick.Add(() => Push(TeamSearchContentViewController.Create(), tournamentData.pvpElement.tournament_name));
        view.joinRequestButton.OnClick.Add(() => Push(TeamJoinRequestContentViewController.Create(), GetStringTable(OfficialPvPTeamUI10)));
        // No button is offered before the tournament's data has arrived.
        view.ShowButtons(isOpen: false, canLeave: false);
    }

    protected override IEnumerator UpdateContentInternal()
    {
        // Depends on the tournament alone, so it can be done before loading the team. The buttons
        // are for tournaments that are open for entry and not played one against one.
        contentView.ShowButtons(tournamentData is { isInEntry: true, is1on1: false }, canLeave: !tournamentData.pvpElement.isCombatPowerQualify);
        PvpTotalRanking[] ranking = [];
        OfficialPvpTeamdata? own = null;
        int[]? members = null;
        yield return CommonUtilBase.WhileConnecting(tournamentData.Ranking(reply => ranking = reply?.infoS ?? [], tournamentData.qualifyRankingCorse));
        yield return CommonUtilBase.WhileConnecting(tournamentData.MyTeamInfo(reply => own = reply?.infoS, forceUpdate: true));
        // The members are asked for by the number of the team, so the team has to be loaded first.
        if (own is { } found)
            yield return CommonUtilBase.WhileConnecting(tournamentData.TeamMemberInfo(
                reply => members = reply?.infoS?.Select(member => member.char_no).ToArray(), found.team_no, forceUpdate: true));
        // Without the team or its members the page cannot be filled. A missing ranking is no
        // obstacle, as the list is then empty and the place becomes 0.
        if (own is null || members is null)
        {
            yield return OkDialog.Create(null, "", StringTable.SystemUI1);
            yield break;
        }
        // Must be set before the next lines, because isLeader and ShowRecruiting read the field.
        team = own.Value;
        contentView.Show(team, Array.FindIndex(ranking, place => place.character_no == team.team_no) + 1, isLeader);
        // Without rules for the current stage the comparison with the team size is false, and the
        // recruiting button cannot be pressed.
        ShowRecruiting();
        yield return TeamMemberCards.Show(contentView.memberListRoot, tournamentData, members, team.leader_no,
            () => TeamMemberCards.CreateWithProfile(cell => StartTask(Remove(cell)), OpenProfile));
    }

    void Push(TournamentPage page, string title)
    {
        // The new page gets its data before it is pushed onto the navigation.
        page.UpdateContent(tournamentData);
        navigation.PushFrameWindow(title, page.Get<FrameContentViewAbstract>()!, FrameWindowControllerAbstract.FindHelpBook(UiWindowNameEnum.OfficialPvInSessionWindow));
    }

    IEnumerator SwitchRecruiting()
    {
        // The request names only the tournament and no wanted setting, and its reply is ignored.
        // The label therefore relies on the load that follows.
        yield return CommonUtilBase.WhileConnecting(CommonApi.OPvPRecruitFlgOnOff(_ => { }, tournamentData.pvpElement.tournament_no));
        // Loads the team again, whatever the result, to show the setting that the server has now.
        yield return CommonUtilBase.WhileConnecting(tournamentData.MyTeamInfo(reply => team = reply?.infoS ?? team, forceUpdate: true));
        ShowRecruiting();
    }

    // A full team does not look for members, whatever its leader has chosen.
    void ShowRecruiting() => contentView.ShowRecruiting(team, isLeader && team.member_num < tournamentData.currentPvRulesElement?.team_max_num);

    IEnumerator Remove(PlayerListCellViewController cell)
    {
        var member = cell.characterProfileRespons!.info;
        // Only the leader can remove somebody, only while entry is open, and not himself. In all
        // other cases, also if the tournament qualifies by combat power, a click opens the
        // profile.
        if (!tournamentData.isInEntry || !isLeader || member.character_no == PlayerController.inst.playerNo || tournamentData.pvpElement.isCombatPowerQualify)
        {
            OpenProfile(cell);
            yield break;
        }
        // The escaped name is for the dialogs. The request below takes the name as it is.
        var name = Markup.Escape(member.character_name ?? "");
        var isSure = false;
        yield return YesNoDialog.Create(answer => isSure = answer, GetStringTable(OfficialPvPTeamUI14), GetStringTable(OfficialPvPTeamUI15, name)).ForGood();
        if (!isSure)
            yield break;
        // Without a reply this stays a failure, and the player is told so.
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(tournamentData.ForcedSecession(
            reply => result = reply, team.team_name ?? "", member.character_no, member.character_name ?? ""));
        yield return OkDialog.Tell(OfficialPvPTeamUI14, result == GAMEAPIRESULT_OK ? OfficialPvPTeamUI16 : OfficialPvPTeamUI17, name);
        // Loads the members again after success and failure alike, because the list may have
        // changed either way.
        UpdateContent();
    }

    /// <summary>
    /// The conditions for leaving are kept by the view: ShowButtons hides the button when entry is
    /// closed, and Show disables it for the leader.
    /// </summary>
    IEnumerator Leave()
    {
        var leader = Markup.Escape(team.leader_name ?? "");
        var isSure = false;
        yield return YesNoDialog.Create(answer => isSure = answer, GetStringTable(OfficialPvTeamInfoUI28),
            $"{GetStringTable(OfficialPvTeamInfoUI29, leader)}\n\n{GetStringTable(OfficialPvTeamInfoUI30)}").ForGood();
        if (!isSure)
            yield break;
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(CommonApi.OPvPSecession(reply => result = reply, team.team_name ?? "", tournamentData.pvpElement.tournament_no));
        yield return result == GAMEAPIRESULT_OK
            ? OkDialog.Tell(OfficialPvTeamInfoUI28, $"{GetStringTable(OfficialPvTeamInfoUI33, leader)}\n\n{GetStringTable(OfficialPvTeamInfoUI34)}")
            : OkDialog.Tell(OfficialPvTeamInfoUI35, OfficialPvTeamInfoUI36);
        // The team is loaded again in either case, so the page does not rest on the data from
        // before the request.
        UpdateContent();
    }
}
