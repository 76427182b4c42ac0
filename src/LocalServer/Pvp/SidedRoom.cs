using static GameConstants;

namespace LocalServer;

/// <summary>
/// A battle between teams. It ends when only one team is left or the time is up. Players who leave the battle cannot return.
/// </summary>
public abstract class SidedRoom(Server server, PvpRoomMode mode, RoomTerms terms) : Room(server, mode, terms)
{
    /// <summary>Seconds within which a player can return after a lost connection.</summary>
    protected const double Patience = 60;

    /// <summary>Seconds for which the room stays open after the end. Clients show the result and leave before that.</summary>
    protected const double TimeForResult = 60;

    /// <summary>Team that has won; null before the end, and after a draw.</summary>
    protected TeamType? Winner { get; set; }

    protected override bool KeepsPlaces => false;

    /// <summary>Team that is currently ahead; null if there is none.</summary>
    protected abstract TeamType? Best { get; }

    /// <summary>Ends the battle. The team that is ahead wins.</summary>
    protected abstract void Conclude();

    // If a map has fewer entrances than there are teams, several teams share an entrance.
    protected override int EntranceOf(Character character, Copy floor)
    {
        var entrances = Server.Tables.fieldEntranceData.FindMapNoList(floor.Field.No).Count(entrance => entrance.field_entrance_no > 0);
        return SideOf(character) == TeamType.Empty ? 0 : 1 + ((int)SideOf(character) - 1) % Math.Max(entrances, 1);
    }

    // Removes players who have joined but are not in the room when the battle starts.
    protected override void OnStart()
    {
        foreach (var seat in Seats.Where(seat => !IsInside(seat.Character)).ToArray())
            Leave(seat.Character);
        foreach (var player in Players.Where(player => Has(player.Character)))
            BringToEntrance(player);
    }

    /// <summary>Players who fought to the end, or until they lost their connection. Those who left on their own get no reward.</summary>
    protected Seat[] Faithful => [.. Fighters.Where(seat => Has(seat.Character) || seat.IsMissed)];

    protected Character[] OpponentsOf(Seat seat) => [.. Fighters.Where(other => other.Side != seat.Side).Select(other => other.Character)];

    protected override void OnLost(Seat seat) => TellOthers(seat, "notify_fighter_lost");

    // Nobody wins while disconnected. If all players of the leading team have lost their connection, the battle continues until one of them
    // is back, or until they have been missing for too long.
    protected override void OnTimeUp()
    {
        var best = Best;
        var missed = Seats.GroupBy(seat => seat.Side).Where(side => side.Key == (best ?? side.Key) && side.All(seat => seat.IsMissed)).ToArray();
        if (missed.Length == 0)
            Conclude();
        else
            Await(missed.SelectMany(side => side));
    }

    protected override void OnLeave(Seat seat)
    {
        if (IsPlaying && Seats.DistinctBy(other => other.Side).Count() < 2)
            Conclude();
    }

    // Clients call the first team in the list "Red" and the second one "Blue", so both stay in the list after one of them has left.
    protected override IEnumerable<TeamType> Sides => Terms.Sides == 2 ? Fighters.Select(seat => seat.Side).Distinct().Order() : base.Sides;

    protected override void Describe(Character asker, ref PvpRoomDetailInfo info)
    {
        info.winTeamIndex = Winner is { } side ? Array.FindIndex(info.teamInfoS ?? [], team => team.team_type == side) : -1;
        TellTimes(ref info.duration_sec, ref info.waitTime_sec);
    }

    /// <summary>
    /// Describes the times as clients expect them for battles: the total duration, and the time until the start, which becomes negative
    /// afterwards.
    /// </summary>
    protected void TellTimes(ref int duration, ref int wait)
    {
        if (!IsWaiting)
            wait = IsPlaying ? duration - Duration : -Duration;
        duration = Duration;
    }

    /// <summary>Team with the best result, or the only one left; null if several teams are equal.</summary>
    protected TeamType? BestBy<T>(Func<PvpRoomTeamInfo, T> merit)
    {
        if (Seats.Select(seat => seat.Side).Distinct().ToArray() is [var last])
            return last;
        var teams = Teams;
        var best = teams.Select(merit).DefaultIfEmpty().Max();
        var winners = teams.Where(team => Equals(merit(team), best)).ToArray();
        return winners.Length == 1 ? winners[0].team_type : null;
    }
}
