using System.Collections;

namespace GELM.OfficialTournament;

/// <summary>A team of the chosen battle with its players, who can be folded away.</summary>
public sealed class RoomTeamBlockViewController : FoldingBlockViewController
{
    public static RoomTeamBlockViewController Create(SceneObject parent) =>
        UIUtil.CreateUI(Meta.LoadPrefabPath("RoomTeamBlockView"), parent).GetOrAdd<RoomTeamBlockViewController>();

    /// <param name="data">Knows the players.</param>
    /// <param name="room">The battle.</param>
    /// <param name="team">One of its sides.</param>
    /// <param name="teamSize">How many a team may have there.</param>
    /// <param name="create">Makes a card for a player.</param>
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
