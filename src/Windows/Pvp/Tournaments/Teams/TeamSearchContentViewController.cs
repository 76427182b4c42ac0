/*
 * Lists the recruiting teams that have room and lets the player apply to the selected one.
 * UpdateContentInternal loads the ranking and the list, then loads the listed teams one by one and
 * adds a cell for those that still fit. Turning on a cell calls Select, which stores the team in
 * selected and loads its members through ShowMembers. The request button starts Apply, which reads
 * selected.
 */
using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;

namespace GELM.OfficialTournament;

/// <summary>The page with teams that look for members. Players without a team can apply to one.</summary>
public sealed class TeamSearchContentViewController : TournamentPage
{
    /// <summary>
    /// Null from the start of a refresh until a cell is turned on; Apply does nothing during that
    /// time.
    /// </summary>
    OfficialPvpTeamdata? selected;
    /// <summary>
    /// Lets Select replace a running ShowMembers. Two of them at once would put the members of
    /// different teams into the same list.
    /// </summary>
    TaskHandle? membersTask;

    TeamSearchContentView contentView => Get<TeamSearchContentView>()!;

    public static TeamSearchContentViewController Create() => Create<TeamSearchContentViewController>("TeamSearchContentView");

    protected override void OnCreate()
    {
        contentView.requestButton.OnClick.Add(() => StartTask(Apply()));
        // The areas stay hidden until the first refresh knows whether there are teams to show or
        // only the text.
        contentView.teamListArea.Active = false;
        contentView.memberListArea.Active = false;
        contentView.descTextArea.Active = false;
    }

    protected override IEnumerator UpdateContentInternal()
    {
        var view = contentView;
        // Without this, Select would ignore the team that was selected before the refresh, and no
        // new cell would be turned on below.
        selected = null;
        PvpTotalRanking[] ranking = [];
        OfficialPvpTeamdata[] teams = [];
        yield return CommonUtilBase.WhileConnecting(tournamentData.Ranking(reply => ranking = reply?.infoS ?? [], tournamentData.qualifyRankingCorse));
        yield return CommonUtilBase.WhileConnecting(tournamentData.GetRecruitTeamList(reply => teams = reply, isForce: true));
        teams = Array.FindAll(teams, HasRoom);
        var hasTeams = teams.Length > 0;
        view.teamListArea.Active = hasTeams;
        view.memberListArea.Active = hasTeams;
        view.requestButton.Interactable = hasTeams;
        view.descTextArea.Active = teams.Length == 0;
        view.teamListRoot.ClearCopies();
        foreach (var listed in teams)
        {
            // Declared inside the loop so that the toggle's callback keeps the team of its own
            // cell. If no reply comes, team_no stays 0 and the check below skips the team.
            OfficialPvpTeamdata team = default;
            yield return tournamentData.TeamInfo(reply => team = reply?.infoS ?? default, listed.team_no, forceUpdate: true);
            // Skips teams that have become full or have disbanded since the list was sent.
            if (team.team_no < 1 || !HasRoom(team))
                continue;
            var cell = TeamCell.Create();
            cell.Object.SetParent(view.teamListRoot, keepWorld: false);
            // The ranking holds team numbers in character_no. Index 2 becomes place 3; a team that
            // isn't found has index -1 and gets place 0.
            cell.Show(team, Array.FindIndex(ranking, place => place.character_no == team.team_no) + 1, tournamentData.currentPvRulesElement!.team_max_num);
            cell.toggle.Group = view.toggleGroup;
            // Added before the toggle is turned on below, because that change is what selects the
            // first team. The toggle that goes off also reports a change, which is ignored.
            cell.toggle.OnValueChanged.Add(isOn =>
            {
                if (isOn)
                    Select(team);
            });
            cell.toggle.GetOrAddComponent<PressedByFocus>().next = view.requestButton;
            // Applies to the first cell that is added. Its callback sets selected, so later cells
            // leave the choice alone, even if the player has picked another team while the rest
            // were loading.
            if (selected is null)
                cell.toggle.IsOn = true;
        }
    }

    /// <summary>
    /// With a limit of 3, a team of 2 has room and a team of 3 has none. Without rules the
    /// comparison with null is false, so no team is listed and the cells can rely on the rules.
    /// </summary>
    bool HasRoom(OfficialPvpTeamdata team) => team.member_num < tournamentData.currentPvRulesElement?.team_max_num;

    void Select(OfficialPvpTeamdata team)
    {
        // Avoids loading the members again when the selected team is reported once more.
        if (selected?.team_no == team.team_no)
            return;
        selected = team;
        RestartTask(ref membersTask, ShowMembers(team));
    }

    IEnumerator ShowMembers(OfficialPvpTeamdata team)
    {
        // If no members come back, the empty list still goes to Show, which removes the cards of
        // the team selected before.
        int[] members = [];
        yield return tournamentData.TeamMemberInfo(reply => members = [.. (reply?.infoS ?? []).Select(member => member.char_no)], team.team_no, forceUpdate: true);
        yield return TeamMemberCards.Show(contentView.memberListRoot, tournamentData, members, team.leader_no, () =>
        {
            var card = PlayerListCellViewController.Create();
            card.onClick.Add(OpenProfile);
            return card;
        });
    }

    IEnumerator Apply()
    {
        // Keeps its own copy of the team, so the application goes to the team that was selected at
        // the click, even if the selection changes while a dialog is open.
        if (selected is not { } team)
            yield break;
        var points = 0;
        // True from the start because the question is asked only if the player's present team has
        // points. With a score of 0 the application is sent at once.
        var isSure = true;
        yield return CommonUtilBase.WhileConnecting(tournamentData.MyTeamInfo(reply => points = reply?.infoS.score ?? 0, forceUpdate: true));
        if (points > 0)
            yield return YesNoDialog.Create(answer => isSure = answer, StringTable.GetStringTable(GuildDetailUI6),
                $"{string.Format(StringTable.CupPointsAtStake, points.ToString("#,0"))}\n\n{StringTable.GoOnAllTheSame}");
        if (!isSure)
            yield break;
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(tournamentData.TeamApplication(reply => result = reply, team.team_no));
        yield return result == GAMEAPIRESULT_OK
            ? OkDialog.Tell(GuildDetailUI6, OfficialPvTeamSearchUI7, Markup.Escape(team.leader_name ?? ""))
            : OkDialog.Tell(GuildDetailUI6, OfficialPvTeamSearchUI8);
    }
}

public sealed class TeamSearchContentView : FrameContentViewAbstract
{
    [field: Bound] public ToggleGroup toggleGroup { get; } = null!;
    [field: Bound] public SceneObject teamListArea { get; } = null!;
    [field: Bound] public SceneObject teamListRoot { get; } = null!;
    [field: Bound] public SceneObject memberListArea { get; } = null!;
    [field: Bound] public SceneObject memberListRoot { get; } = null!;
    [field: Bound] public SceneObject descTextArea { get; } = null!;
    [field: Bound] public Button requestButton { get; } = null!;
}
