using System.Collections;

namespace GELM.OfficialTournament;

/// <summary>A team in the chosen battle. Its list of players can be folded.</summary>
public sealed class RoomTeamBlockViewController : FoldingBlockViewController
{
    public static RoomTeamBlockViewController Create(SceneObject parent) =>
        UIUtil.CreateUI(Meta.LoadPrefabPath("RoomTeamBlockView"), parent).GetOrAdd<RoomTeamBlockViewController>();

    /// <param name="data">Data of the tournament, including player profiles.</param>
    /// <param name="room">The chosen battle.</param>
    /// <param name="team">Team to show.</param>
    /// <param name="teamSize">Highest number of players of a team in a battle.</param>
    /// <param name="create">Creates the card of a player.</param>
    public TaskHandle UpdateContent(TournamentData data, PvpRoomDetailInfo room, PvpRoomTeamInfo team, int teamSize, Func<PlayerListCellViewController> create)
    {
        Object.Get<RoomTeamCell>()!.Show(team, room, teamSize);
        contentView.unfoldToggle.IsOn = false;
        return StartTask(ListPlayers());

        IEnumerator ListPlayers()
        {
            var leader = 0;
            yield return data.TeamInfo(info => leader = info?.infoS.leader_no ?? 0, team.guild_no);
            var players = (room.playerInfoS ?? []).Where(player => player.team_type == team.team_type).Select(player => player.character_no);
            yield return TeamMemberCards.Show(contentView.childRoot.Object, data, players, leader, create);
        }
    }
}
