namespace LocalServer;

/// <summary>A quest that is played in a copy of its own field: those who have a place gather, somebody starts, and it ends when no monster is left.</summary>
public sealed partial class Room
{
    /// <summary>Seconds for which a place is kept while its owner is away, before the start.</summary>
    const double PatienceWithGuests = 60;

    /// <summary>Seconds after which a room closes in which nobody is.</summary>
    const double PatienceWhenEmpty = 300;

    /// <summary>Seconds for the way out, and a little more than clients count.</summary>
    const double TimeToLeave = 310;

    const double TimeAfterStop = 5;

    readonly Server server;
    readonly List<Seat> seats = [];
    readonly double waitEnd;
    readonly Dictionary<Player, int> told = [];
    double playEnd, lastVisit;
    double? fullSince;
    int monsters;

    public Room(Server server, QuestElement quest, PvpRoomMode mode, int no, string comment)
    {
        (this.server, Quest, Mode, Comment) = (server, quest, mode, comment);
        var constants = server.Tables.constData;
        (Capacity, Duration, var wait) = mode == PvpRoomMode.WorldBossQuest
            ? (constants.raidRoomJoinCapacity, constants.raidRoomBattleTime, constants.raidRoomStartWaitTime)
            : (constants.partyMaxMember, constants.spDefeatRoomBattleTime, constants.roomWaitTimeSpDefeat);
        if (quest.raidJoinCapacity > 0)
            Capacity = quest.raidJoinCapacity;
        // Whoever plays alone waits for nobody.
        (waitEnd, lastVisit) = (server.Time + (Capacity > 1 ? wait : 0), server.Time);
        Copy = server.World.Copies.Open(new(OwnerKind.Room, no), quest.specialDefeatFieldNo, Has, Charge);
        Copy.Ticked += Tick;
    }

    enum State { Waiting, Playing, Finished, Stopped }

    State state;

    public Copy Copy { get; }
    public QuestElement Quest { get; }
    public PvpRoomMode Mode { get; }
    public int Capacity { get; }
    public int Duration { get; }

    /// <summary>What its maker says about it.</summary>
    public string Comment { get; }

    /// <summary>Whether it stands on the boards where players look for somebody to help.</summary>
    public bool WantsHelp { get; set; }

    public bool IsWaiting => state == State.Waiting;
    public bool IsOver => state is State.Finished or State.Stopped;
    public bool IsFull => seats.Count >= Capacity;
    public IEnumerable<Character> Members => seats.Select(seat => seat.Character);

    /// <summary>Who may start it, and ask for help.</summary>
    public Character? Leader => seats.Count > 0 ? seats[0].Character : null;

    public bool Has(Character character) => seats.Exists(seat => seat.Character == character);

    public void Take(Character character)
    {
        if (!Has(character))
            seats.Add(new(character) { Seen = server.Time });
    }

    /// <summary>Who comes because help was asked for pays nothing.</summary>
    public void Invite(Character character) => Find(character)?.HasPaid = true;

    public void Leave(Character character) => seats.RemoveAll(seat => seat.Character == character);

    /// <summary>Whether somebody may start it now: its leader, and the others once it has been full for a while.</summary>
    public bool MayStart(Character character) => IsWaiting && Has(character) && (character == Leader
        || fullSince is { } since && server.Time - since >= server.Tables.constData.GetValue("InstanceRoomMaxStartButtonWaitTime", 60f));

    public void Start()
    {
        (state, WantsHelp, playEnd) = (State.Playing, false, server.Time + Duration);
        Copy.Field.Populate();
        monsters = Left;
        Tell(PvpNotifyType.PvpNotifyType_Start);
    }

    // Helpers of others leave with them.
    int Left => Copy.Field.Monsters.Count(monster => monster.Leader is null);

    void Tick()
    {
        foreach (var player in Copy.Field.Players)
            Find(player.Character)?.Seen = lastVisit = server.Time;
        fullSince = IsFull ? fullSince ?? server.Time : null;
        if (state == State.Waiting)
            Wait();
        else if (state == State.Playing)
            Play();
        if (seats.Count == 0 || server.Time - lastVisit > PatienceWhenEmpty)
            Copy.End = Math.Min(Copy.End, server.Time);
    }

    void Wait()
    {
        seats.RemoveAll(seat => server.Time - seat.Seen > PatienceWithGuests || seat.HasArrived && !IsInside(seat.Character));
        foreach (var seat in seats)
            seat.HasArrived |= IsInside(seat.Character);
        if (server.Time >= waitEnd && Copy.Field.Players.Any(player => player.IsReady))
            Start();
    }

    void Play()
    {
        if (Mode == PvpRoomMode.WorldBossQuest)
            Strengthen();
        var left = Left;
        foreach (var player in Copy.Field.Players.Where(player => player.IsReady && told.GetValueOrDefault(player, -1) != left))
        {
            player.Session.Send((int)(told.ContainsKey(player) ? PacketType.PACKET_TYPE_DUNGEON_DEFEAT_ENEMY_COUNT_NOTIFY
                : PacketType.PACKET_TYPE_DUNGEON_START_ENEMY_COUNT_NOTIFY),
                new DungeonEnemyRest { remainingCount = left, maxCount = monsters });
            told[player] = left;
        }
        if (left == 0)
            Finish();
        else if (server.Time >= playEnd)
        {
            (state, Copy.End) = (State.Stopped, server.Time + TimeAfterStop);
            Tell(PvpNotifyType.PvpNotifyType_Stop);
        }
    }

    // A boss of the whole world has life for each who fights it, and not for those who only look on: a crowd sees what it can do, and
    // nobody alone is at it for ever.
    void Strengthen()
    {
        foreach (var boss in Copy.Field.Monsters.Where(monster => monster.Leader is null))
            boss.Grow(Math.Max(boss.Wounds.Keys.Count(player => !player.HasLeft), 1));
    }

    void Finish()
    {
        (state, Copy.End) = (State.Finished, server.Time + TimeToLeave);
        foreach (var character in Members.Where(IsInside))
            Quests.CountRoom(character, Quest, server);
        Tell(PvpNotifyType.PvpNotifyType_Finish);
    }

    // Whoever has lost the connection is still inside.
    bool IsInside(Character character) => character.Copy == Copy.Owner;

    Seat? Find(Character character) => seats.Find(seat => seat.Character == character);

    // Who comes back has paid already.
    bool Charge(Player player)
    {
        if (Find(player.Character) is not { } seat)
            return false;
        seat.HasPaid = seat.HasPaid || AdventurePoints.Take(player.Character, Quest.transferDP, server);
        return seat.HasPaid;
    }

    void Tell(PvpNotifyType type)
    {
        foreach (var player in Copy.Field.Players)
            player.Session.Send(new PvpNotifyResponsePacket { type = type });
    }

    sealed class Seat(Character character)
    {
        public Character Character => character;
        public double Seen;
        public bool HasArrived, HasPaid;
    }
}
