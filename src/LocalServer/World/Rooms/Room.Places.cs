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
    bool HasGone(Seat seat) => IsWaiting ? Server.Time - seat.Seen > Terms.PatienceBefore || seat.HasArrived && !IsInside(seat.Character)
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
        }
    }

    // Nobody should stand without an opponent because others have gone again. Whoever came last changes his side.
    void EvenOut()
    {
        if (!MaySidesChange)
            return;
        var sides = Enumerable.Range((int)TeamType.Pc, Terms.Sides).Select(side => (side: (TeamType)side, seats: _seats.FindAll(seat => (int)seat.Side == side && IsInside(seat.Character)))).ToArray();
        while (sides.MaxBy(side => side.seats.Count) is var most && sides.MinBy(side => side.seats.Count) is var fewest && most.seats.Count - fewest.seats.Count > 1)
        {
            var last = most.seats[^1];
            most.seats.Remove(last);
            fewest.seats.Add(last);
            last.Side = fewest.side;
            Server.World.Find(last.Character.No)?.Side = fewest.side;
        }
    }
}
