using static StringTable;
using static StringTable.TableData;

namespace GELM.OfficialTournament;

/// <summary>A row with a battle, its teams, and the time until it begins or ends.</summary>
public sealed class RoomCell : Component
{
    [Bound] RoomTeamCell _teamCell = null!;
    [Bound] Text _stateText = null!, _timeText = null!;

    double end;
    int shownSecond = -1;

    [field: Bound] public Toggle toggle { get; } = null!;

    public PvpRoomDetailInfo room { get; private set; }

    public void Show(PvpRoomDetailInfo detail, int teamSize)
    {
        room = detail;
        end = Clock.Now + detail.waitTime_sec + detail.duration_sec;
        foreach (var team in (detail.teamInfoS ?? []).Where(team => team.team_type != GameConstants.TeamType.Empty && team.guild_no > 0))
            _teamCell.AddCopy().Show(team, detail, teamSize);
        ShowTime();
    }

    protected override void OnUpdate()
    {
        if (room.room_uid != 0)
            ShowTime();
    }

    void ShowTime()
    {
        var left = Math.Max((int)Math.Ceiling(end - Clock.Now), 0);
        if (left == shownSecond)
            return;
        shownSecond = left;
        var toStart = left - room.duration_sec;
        var (state, seconds, colour) = toStart >= 0 ? (OfficialPvPRoomUI8, toStart, Meta.tournamentStatusColor)
            : left > 0 ? (OfficialPvPRoomUI9, left, "lime") : (OfficialPvPRoomUI10, 0, "red");
        _stateText.Value = $"<color={colour}>{GetStringTable(state)}</color>";
        _timeText.Value = $"<color={colour}>{seconds / 60:00}:{seconds % 60:00}</color>";
    }
}

/// <summary>A team in a battle, with the number of its players who are there.</summary>
public sealed class RoomTeamCell : Component
{
    [Bound] Text _teamNameText = null!, _memberCountText = null!;

    public void Show(PvpRoomTeamInfo team, PvpRoomDetailInfo room, int teamSize)
    {
        _teamNameText.Value = Markup.Escape(team.teamName ?? "");
        _memberCountText.Value = $"{(room.playerInfoS ?? []).Count(player => player.team_type == team.team_type)}/{teamSize}";
    }
}
