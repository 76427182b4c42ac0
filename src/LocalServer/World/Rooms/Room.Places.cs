using static GameConstants;

namespace LocalServer;

// Some have a place and are not there: not yet, not any more, or never.
public partial class Room
{
    /// <summary>Seconds from reading about it to taking a place, and from there to being inside.</summary>
    const double TimeToArrive = 60;

    /// <summary>So many seconds before the start those hear of it who said that they would come later.</summary>
    const double TimeToCall = 60;

    /// <summary>Whoever took his place within the last seconds may still be asked whether he wants to go there.</summary>
    const double TimeToDecide = 10;

    /// <summary>After so many seconds of silence the others hear why somebody does nothing any more. The way to another floor takes less.</summary>
    const double TimeToMiss = 8;

    double? _readAt;

    IEnumerable<Seat> Missing => _seats.Where(seat => !IsInside(seat.Character));

    /// <summary>Somebody reads what it is like, and may come. The room waits for him a little, if he began before its time was up.</summary>
    public void NoteReader(Character reader)
    {
        if (!Has(reader) && Server.Time < _waitEnd)
            _readAt = Server.Time;
    }

    /// <summary>Whether somebody loses his place, since he is not there any more.</summary>
    bool HasGone(Seat seat) => IsWaiting ? Server.Time - seat.Seen > Terms.PatienceBefore
            // Nobody should begin against somebody who has closed the game, however long a place is kept for those elsewhere.
            || IsInside(seat.Character) && Server.Time - seat.Seen > TimeToArrive
            || !IsInside(seat.Character) && (seat.HasArrived || !WaitsForTravellers && seat.Taker is not { HasLeft: false })
        : IsPlaying && (Server.Time - seat.Seen > Terms.PatienceLater || !KeepsPlaces && seat.HasArrived && !IsInside(seat.Character));

    // Who took a place in the last moment still gets there, and who reads about it still gets a place.
    bool IsAwaitingSomebody => Server.Time - _readAt < TimeToArrive || _seats.Exists(seat => !seat.HasArrived && Server.Time - seat.Seen < TimeToArrive);

    void CallMissing()
    {
        if (Server.Time < _waitEnd - TimeToCall)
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

    /// <summary>Tells those who are inside about somebody.</summary>
    protected void TellOthers(Seat seat, string news, Func<Player, bool>? isMeant = null) => Server.Presence.Notify(
        Players.Where(player => player.Character != seat.Character && isMeant?.Invoke(player) != false).Select(player => player.Character.No), news, seat.Character.Name);

    /// <summary>Time is up, and the fight still waits for somebody. The clocks of the others stand at zero, so they hear why.</summary>
    protected void Await(params IEnumerable<Seat> missed)
    {
        foreach (var seat in missed.Where(seat => !seat.IsAwaited))
        {
            seat.IsAwaited = true;
            Server.Presence.Notify(
                Players.Select(player => player.Character.No).Where(no => no != seat.Character.No), "notify_fighter_awaited", seat.Character.Name);
        }
    }

    // Others may still be awaited.
    void StopAwaiting(Seat seat)
    {
        if (!seat.IsAwaited)
            return;
        seat.IsAwaited = false;
        TellOthers(seat, "notify_fighter_await_end");
    }

    // Nobody should stand without an opponent because others have gone again. Whoever came last changes his side.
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
