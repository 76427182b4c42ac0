/*
 * Shows the player's team and sets which of its buttons are visible and which can be pressed.
 * ShowButtons decides on visibility by the state of the tournament, while Show and ShowRecruiting
 * decide by the team and the player's role in it. The controller calls ShowButtons before the team
 * is loaded and the other two afterwards.
 */
using static StringTable;
using static StringTable.TableData;

namespace GELM.OfficialTournament;

public sealed class TeamContentView : FrameContentViewAbstract
{
    [Bound] Text _teamNameText = null!, _bpText = null!, _qualifyRankText = null!, _recruitButtonLabel = null!;
    [Bound] SceneObject _recruitArea = null!;

    [field: Bound] public Button recruitButton { get; } = null!;
    [field: Bound] public SceneObject memberListRoot { get; } = null!;
    [field: Bound] public Button leaveButton { get; } = null!;
    [field: Bound] public Button searchButton { get; } = null!;
    [field: Bound] public Button joinRequestButton { get; } = null!;

    internal void ShowButtons(bool isOpen, bool canLeave)
    {
        _recruitArea.Active = isOpen;
        searchButton.Object.Active = isOpen;
        joinRequestButton.Object.Active = isOpen;
        // Leaving needs both: an open entry and a tournament that permits it.
        leaveButton.Object.Active = isOpen && canLeave;
    }

    internal void Show(OfficialPvpTeamdata team, int place, bool isLeader)
    {
        _teamNameText.Value = Markup.Escape(team.team_name ?? "");
        _bpText.Value = $"{team.score:#,0} BP";
        _qualifyRankText.Value = Morvik.DataUtil.RankText(place);
        // The leader sees the button to leave but cannot press it.
        leaveButton.Interactable = !isLeader;
        // Searching for another team is for a player who is still alone: it works with 1 member
        // and stops with 2.
        searchButton.Interactable = team.member_num < 2;
        joinRequestButton.Interactable = isLeader;
    }

    internal void ShowRecruiting(OfficialPvpTeamdata team, bool canChange)
    {
        recruitButton.Interactable = canChange;
        // The label follows the setting in the loaded team, so it has to be set again after each
        // change.
        _recruitButtonLabel.Value = GetStringTable(team.rec_flg == 1 ? OfficialPvPTeamUI4 : OfficialPvPTeamUI5);
    }
}
