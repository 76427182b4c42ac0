using static GameConstants;

namespace LocalServer;

/// <summary>
/// A separate area for a group of players, such as a dungeon or a battle. Players join the room, one of them starts it, and it ends. Each
/// kind of room overrides what is different.
/// </summary>
public partial class Room
{
    /// <summary>Seconds after which an empty room closes.</summary>
    const double PatienceWhenEmpty = 300;

    /// <summary>Seconds that players have to leave after the end, which is a little more than clients count down.</summary>
    const double TimeToLeave = 310;

    const double TimeAfterStop = 5;

    readonly Owner _owner;
    readonly List<Seat> _seats = [];
    Seat[]? _fighters;
    double _waitEnd, _end, _lastVisit;
    double? _fullSince;
    State _state;

    /// <summary>Opens a room. Players who have joined can enter by requesting the room's map copy, or are sent there.</summary>
    public Room(Server server, PvpRoomMode mode, RoomTerms terms)
    {
        Server = server;
        Mode = mode;
        Terms = terms;
        _waitEnd = server.Time + terms.Wait;
        _lastVisit = server.Time;
        _owner = new(OwnerKind.Room, server.Get<Rooms>().Add(this));
        Copy = OpenFloor(terms.Field);
        EachTick(Step);
    }

    enum State { Waiting, Playing, Finished, Stopped }

    protected Server Server { get; }
    public PvpRoomMode Mode { get; }
    public RoomTerms Terms { get; }

    /// <summary>The first floor. Its ID is also the room's ID for clients.</summary>
    public Copy Copy { get; }

    public int Capacity => Terms.Places;
    public int Duration => Terms.Duration;
    public bool IsWaiting => _state == State.Waiting;
    public bool IsPlaying => _state == State.Playing;
    public bool IsOver => _state is State.Finished or State.Stopped;
    public virtual bool IsFull => _seats.Count >= Capacity;
    public IReadOnlyList<Seat> Seats => _seats;
    public IEnumerable<Character> Members => _seats.Select(seat => seat.Character);

    /// <summary>Players inside the room, on all floors.</summary>
    public IEnumerable<Player> Players => _floors.SelectMany(floor => floor.Field.Players);

    /// <summary>The character who may start the room.</summary>
    public Character? Leader => _seats.Count > 0 ? _seats[0].Character : null;

    /// <summary>Players who were there at the start. Those who leave during the game still count for their team, and as opponents.</summary>
    protected IReadOnlyList<Seat> Fighters => _fighters ?? Seats;

    public Seat? Find(Character character) => _seats.Find(seat => seat.Character == character);

    public bool Has(Character character) => Find(character) is not null;

    /// <summary>Whether a character is inside. Remains true if the character has lost its connection.</summary>
    public bool IsInside(Character character) => character.Copy == _owner;

    /// <summary>Makes a character join the room, which gives it a seat.</summary>
    public Seat Take(Character character, TeamType? side = null)
    {
        if (Find(character) is { } own)
            return own;
        var seat = new Seat(character, side ?? SideFor(character)) { Taker = Server.World.Find(character.No), Seen = Server.Time };
        _seats.Add(seat);
        return seat;
    }

    /// <summary>Removes a character from the room. Refunds the price if the character left before the game had really begun.</summary>
    public virtual void Leave(Character character)
    {
        if (Find(character) is not { } seat)
            return;
        _seats.Remove(seat);
        StopAwaiting(seat);
        Settle(seat, IsUnused);
        OnLeave(seat);
        if (IsWaiting && IsPaidByGuild && character == Terms.Maker)
            Stop();
    }

    public void Start()
    {
        _state = State.Playing;
        _end = Server.Time + Duration;
        OnStart();
        _fighters = [.. _seats];
        Tell(PvpNotifyType.PvpNotifyType_Start);
    }

    /// <summary>Starts the room after some seconds, if enough players are there.</summary>
    protected void StartIn(double seconds) => _waitEnd = Server.Time + seconds;

    /// <summary>Ends the room with a result. Players have some minutes to leave.</summary>
    protected void Finish(double timeToLeave = TimeToLeave) => End(State.Finished, timeToLeave, PvpNotifyType.PvpNotifyType_Finish);

    /// <summary>Ends the room without a result. If it had not started yet, all players get a refund.</summary>
    public void Stop(double timeToLeave = TimeAfterStop) => End(State.Stopped, timeToLeave, PvpNotifyType.PvpNotifyType_Stop);

    /// <summary>Sends a message to all players inside.</summary>
    protected void Tell(ResponsePacket news)
    {
        foreach (var player in Players)
            player.Session.Send(news);
    }

    void Tell(PvpNotifyType type) => Tell(new PvpNotifyResponsePacket { type = type });

    void End(State result, double timeToLeave, PvpNotifyType news)
    {
        TimeLeft = IsPlaying ? (int)Math.Max(_end - Server.Time, 0) : 0;
        Server.Database.Transact(() => _seats.ForEach(seat => Settle(seat, IsWaiting)));
        if (IsWaiting)
            Server.Presence.Notify(Missing.Select(seat => seat.Character.No), "notify_place_called_off", Copy.Field.No);
        _state = result;
        _end = Server.Time + timeToLeave;
        // Otherwise winners would leave with less health than defeated players, who are revived with full health.
        if (Terms.Sides > 1)
            Refresh();
        Tell(news);
    }

    /// <summary>Settles all prices when the server ends. Players only get a refund if their game had not really begun.</summary>
    public void EndWithWorld()
    {
        if (!IsOver)
            _seats.ForEach(seat => Settle(seat, IsUnused));
    }

    // Checks for which room the character has paid. After leaving a duel, a player may already have paid for another room before the duel
    // is over.
    bool HasFeeOf(Character character) => character.RoomFee is not null && character.PaidRoom == this;

    void Settle(Seat seat, bool isInVain)
    {
        if (!HasFeeOf(seat.Character))
            return;
        if (isInVain)
            RoomPrice.GiveBack(seat.Character, Server);
        else
            RoomPrice.Settle(seat.Character, Server);
    }

    /// <summary>Runs an action ten times a second while the room is open. If the action fails, only this room is closed.</summary>
    protected void EachTick(Action step) => Copy.Ticked += () =>
    {
        try
        {
            Server.Database.TransactLazily(step);
        }
        catch (Exception e)
        {
            Log.Error("server", $"Room {Copy.No} of the kind {Mode} failed and is closed", e);
            Close(isInVain: true);
        }
    };

    void Step()
    {
        foreach (var floor in _floors)
        {
            foreach (var player in floor.Field.Players.ToArray())
            {
                _lastVisit = Server.Time;
                if (Find(player.Character) is { } seat)
                {
                    if (player.IsReady || !IsPlaying || !MissesLoading)
                        seat.Seen = _lastVisit - (player.IsSilent ? player.Session.Silence : 0);
                    seat.Floor = floor;
                    seat.HasArrived = true;
                }
                // Sends out players who have lost their seat, and would continue playing without one: they have joined another room and got a
                // refund here, or were loading for too long. Spectators have no team.
                else if (IsPlaying && (player.Side != TeamType.Empty || !MayWatch(player.Character)))
                {
                    Travel.SendBack(player);
                }
            }
        }
        CountAbsences();
        _fullSince = IsFull ? _fullSince ?? Server.Time : null;
        if (IsPlaying)
            MissThoseOutside();
        foreach (var seat in _seats.FindAll(HasGone))
        {
            // Disconnected players keep their reward, even if the last of several absences was short. Players who leave on their own get none.
            seat.IsMissed = IsInside(seat.Character);
            Leave(seat.Character);
        }
        // Revives players who were defeated by the very last hit, before the result is shown.
        RaiseFallen();
        if (IsWaiting)
            Wait();
        else if (IsPlaying)
            Play();
        if (IsOver && Server.Time >= _end || IsDeserted)
            Close(IsWaiting);
    }

    // A room that the server has opened waits for its first player, so it is not closed because it is empty.
    bool IsDeserted => _seats.Count == 0 && !(IsWaiting ? Terms.Maker is null : IsPlaying && OutlastsAbsence)
        || !IsWaiting && Server.Time - _lastVisit > PatienceWhenEmpty;

    void Wait()
    {
        CallMissing();
        if (Server.Time < _waitEnd)
            return;
        EvenOut();
        if (IsEnough)
        {
            if (Players.Any(player => player.IsReady))
                Start();
        }
        else if ((Terms.LeastPlayers > 1 || Terms.Maker is null) && !IsAwaitingSomebody)
            Stop();
    }

    void Play()
    {
        MissLost();
        OnTick();
        if (IsPlaying && Server.Time >= _end)
            OnTimeUp();
    }

    void Close(bool isInVain)
    {
        if (!IsOver)
            _seats.ForEach(seat => Settle(seat, isInVain));
        _state = IsOver ? _state : State.Stopped;
        Server.Get<Rooms>().Remove(this);
        OnClose();
        foreach (var floor in _floors)
            Server.World.Copies.Close(floor);
    }
}
