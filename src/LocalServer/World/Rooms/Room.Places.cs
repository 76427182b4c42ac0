using static GameConstants;

namespace LocalServer;

// Players who have joined the room but are not inside: they have not entered yet, have left for a while, or will never come.
public partial class Room
{
    /// <summary>
    /// Seconds that a player has for joining the room after reading its description, and again for entering after joining.
    /// </summary>
    const double TimeToArrive = 60;

    /// <summary>Seconds before the start at which players who have joined but not entered are reminded.</summary>
    const double TimeToCall = 60;

    /// <summary>
    /// Seconds after joining during which players are not reminded, because the client may still be asking them whether to enter now.
    /// </summary>
    const double TimeToDecide = 10;

    /// <summary>
    /// Seconds of silence after which the other players are told that a player has lost the connection. Changing floors takes less time.
    /// </summary>
    const double TimeToMiss = 8;

    double? _readAt;

    IEnumerable<Seat> Missing => _seats.Where(seat => !IsInside(seat.Character));

    /// <summary>
    /// Called when a player reads the description of the room, and may want to join. The room then waits a little longer before it starts.
    /// </summary>
    public void NoteReader(Character reader)
    {
        if (!Has(reader) && Server.Time < _waitEnd)
            _readAt = Server.Time;
    }

    /// <summary>Whether a player has been away for too long and loses the seat in the room.</summary>
    bool HasGone(Seat seat) => IsWaiting ? Server.Time - seat.Seen > Terms.PatienceBefore
            // A player who has quit the game inside the room loses the seat before the start, even if seats are kept for players elsewhere.
            // Otherwise the other players would start without an opponent.
            || IsInside(seat.Character) && Server.Time - seat.Seen > TimeToArrive
            || !IsInside(seat.Character) && (seat.HasArrived || !WaitsForTravellers && seat.Taker is not { HasLeft: false })
        : IsPlaying && (seat.Away > Terms.PatienceLater || !KeepsPlaces && seat.HasArrived && !IsInside(seat.Character));

    // The room still waits for players who joined at the last moment, or are reading its description.
    bool IsAwaitingSomebody => Server.Time - _readAt < TimeToArrive || _seats.Exists(seat => !seat.HasArrived && Server.Time - seat.Seen < TimeToArrive);

    void CountAbsences()
    {
        foreach (var seat in _seats)
        {
            var change = seat.Seen < Server.Time ? World.Tick : seat.Character.Last is { ReturnsTooOften: true } ? 0 : -2 * World.Tick;
            seat.Away = Math.Max(Server.Time - seat.Seen, IsPlaying ? seat.Away + change : 0);
        }
    }

    void CallMissing()
    {
        // Players who are still looking for an opponent have nothing to enter yet.
        if (!WaitsForTravellers || Server.Time < _waitEnd - TimeToCall)
            return;
        foreach (var seat in Missing.Where(seat => !seat.IsCalled && Server.Time - seat.Seen > TimeToDecide))
        {
            seat.IsCalled = true;
            Server.Presence.Notify(seat.Character.No, "notify_place_awaits", Copy.Field.No);
        }
    }

    void MissLost()
    {
        foreach (var seat in _seats)
        {
            var isMissed = seat.IsMissed;
            seat.IsMissed = IsInside(seat.Character) && Server.Time - seat.Seen > TimeToMiss;
            if (seat.IsMissed && !isMissed)
                OnLost(seat);
            if (!seat.IsMissed)
                StopAwaiting(seat);
        }
    }

    void MissThoseOutside()
    {
        foreach (var seat in _seats)
        {
            var wasOutside = seat.IsOutside;
            seat.IsOutside = seat.HasArrived && !IsInside(seat.Character);
            if (seat.IsOutside && !wasOutside)
                OnGoOut(seat);
        }
    }

    void TellCompanions(Seat seat, string news) => TellOthers(seat, news, player => Misses(player, seat));

    /// <summary>Sends a notification about a player to all other players inside.</summary>
    protected void TellOthers(Seat seat, string news, Func<Player, bool>? isMeant = null) => Server.Presence.Notify(
        Players.Where(player => player.Character != seat.Character && isMeant?.Invoke(player) != false).Select(player => player.Character.No), news, seat.Character.Name);

    /// <summary>
    /// Tells the players why the battle continues although the time is up: it waits for players who have lost their connection.
    /// </summary>
    protected void Await(params IEnumerable<Seat> missed)
    {
        foreach (var seat in missed.Where(seat => !seat.IsAwaited))
        {
            seat.IsAwaited = true;
            Server.Presence.Notify(
                Players.Select(player => player.Character.No).Where(no => no != seat.Character.No), "notify_fighter_awaited", seat.Character.Name);
        }
    }

    // Tells the others that the battle no longer waits for this player. It may still wait for other players.
    void StopAwaiting(Seat seat)
    {
        if (!seat.IsAwaited)
            return;
        seat.IsAwaited = false;
        TellOthers(seat, "notify_fighter_await_end");
    }

    // Evens out the teams at the start, because players may have left again. Players who joined last change teams.
    void EvenOut()
    {
        if (!MaySidesChange)
            return;
        while (true)
        {
            var sides = Enumerable.Range((int)TeamType.Pc, Terms.Sides).Select(side => (TeamType)side)
                .Select(side => (side, seats: _seats.FindAll(seat => seat.Side == side && IsInside(seat.Character)))).OrderBy(side => side.seats.Count).ToArray();
            if (sides[^1].seats.Count - sides[0].seats.Count < 2)
                return;
            var last = sides[^1].seats[^1];
            last.Side = sides[0].side;
            Server.World.Find(last.Character.No)?.Side = last.Side;
        }
    }
}
