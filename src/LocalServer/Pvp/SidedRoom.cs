using static GameConstants;

namespace LocalServer;

/// <summary>Players of different sides strike each other until one of them is alone or the time is up. Leaving means losing the place.</summary>
public abstract class SidedRoom(Server server, PvpRoomMode mode, RoomTerms terms) : Room(server, mode, terms)
{
    /// <summary>Seconds for which a lost line is forgiven.</summary>
    protected const double Patience = 60;

    /// <summary>Clients show the result, and leave by themselves before that.</summary>
    protected const double TimeForResult = 60;

    Seat[]? _fighters;

    /// <summary>Who has won; none before the end, and when nobody was better.</summary>
    protected TeamType? Winner { get; set; }

    protected override bool KeepsPlaces => false;

    /// <summary>The side that is ahead; none if nobody is.</summary>
    protected abstract TeamType? Best { get; }

    /// <summary>Lets the best side win, and ends it.</summary>
    protected abstract void Conclude();

    // A map has only a few entrances, whatever the number of sides.
    protected override int EntranceOf(Character character, Copy floor)
    {
        var entrances = Server.Tables.fieldEntranceData.FindMapNoList(floor.Field.No).Count(entrance => entrance.field_entrance_no > 0);
        return SideOf(character) == TeamType.Empty ? 0 : 1 + ((int)SideOf(character) - 1) % Math.Max(entrances, 1);
    }

    // Players with a place who are not there have missed it.
    protected override void OnStart()
    {
        foreach (var seat in Seats.Where(seat => !IsInside(seat.Character)).ToArray())
            Leave(seat.Character);
        foreach (var player in Players.Where(player => Has(player.Character)))
            BringToEntrance(player);
        _fighters = [.. Seats];
    }

    /// <summary>Who was there when it began. Whoever runs away was an opponent all the same.</summary>
    protected IReadOnlyList<Seat> Fighters => _fighters ?? Seats;

    /// <summary>Those who fought to the end, or until their line broke. Whoever runs away gets nothing.</summary>
    protected Seat[] Faithful => [.. Fighters.Where(seat => Has(seat.Character) || seat.IsMissed)];

    protected Character[] OpponentsOf(Seat seat) => [.. Fighters.Where(other => other.Side != seat.Side).Select(other => other.Character)];

    protected override void OnLost(Seat seat) => TellOthers(seat, "notify_fighter_lost");

    // Nobody wins by being away. Until somebody of the best side is there again, or it has lost its places, it is not over.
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

    protected override void Describe(Character asker, ref PvpRoomDetailInfo info) =>
        info.winTeamIndex = Winner is { } side ? Array.FindIndex(info.teamInfoS ?? [], team => team.team_type == side) : -1;

    /// <summary>The side that was better than all others, or is the last one; none if there are two.</summary>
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
