namespace LocalServer;

/// <summary>Opens rooms for quests that are played in a private map copy.</summary>
public sealed class QuestRooms : Feature
{
    readonly Rooms _rooms;

    public QuestRooms(Server server) : base(server)
    {
        _rooms = server.Get<Rooms>();
        _rooms.AddKind(PvpRoomMode.MapQuest, Make);
        _rooms.AddKind(PvpRoomMode.WorldBossQuest, Make);
    }

    Room? Make(Player player, PvpMakeRoomRequest request)
    {
        if (Server.Tables.questData.Find(request.mission_no) is not { isTargetSpDefeat: true } quest
            || quest.type is QuestElement.Type.WorldBoss or QuestElement.Type.Raid != request.mode is PvpRoomMode.WorldBossQuest
            || !player.Character.Quests.ContainsKey(quest.questId) || !Places.Exists(Server, quest.specialDefeatFieldNo))
            return null;
        return FindOpen(player.Character, quest, request.mode) ?? new QuestRoom(Server, quest, request, player.Character);
    }

    // All players fight a world boss in the same room, even if the fight has already started. For any other quest, players are led to the
    // room in which somebody from their party waits. Otherwise companions who set out one after the other would wait for each other in
    // different rooms.
    QuestRoom? FindOpen(Character character, QuestElement quest, PvpRoomMode mode) => _rooms.Open.OfType<QuestRoom>().FirstOrDefault(room =>
        room is { IsOver: false, IsFull: false } && room.Quest == quest && (mode == PvpRoomMode.WorldBossQuest
            || room.IsWaiting && room.Members.Any(member => Server.Get<Parties>().AreTogether(character, member)) && room.Welcomes(character)));
}

/// <summary>A quest in a private map copy. It is completed when no monster is left.</summary>
public sealed class QuestRoom(Server server, QuestElement quest, PvpMakeRoomRequest request, Character maker)
    : Room(server, request.mode, TermsOf(server, quest, request, maker))
{
    readonly Dictionary<Player, int> _told = [];
    int _monsters;

    public QuestElement Quest => quest;

    /// <summary>Whether players from outside the party may help.</summary>
    public bool IsRescueable => Server.Tables.rescueableQuestData.Find(quest.questId) is not null;

    /// <summary>Whether the quest is listed for players who want to help others.</summary>
    public bool WantsHelp { get; set; }

    /// <summary>Lets a helper enter without paying.</summary>
    public void Invite(Character character) => Find(character)?.Paid = default(RoomPrice);

    public override bool Welcomes(Character character) => quest.CheckAcceptLevel(character.Level)
        && (Mode == PvpRoomMode.WorldBossQuest || Leader is { } leader && Server.Get<Parties>().AreTogether(leader, character)
            || IsRescueable && !HasBlocked(character));

    protected override void OnStart()
    {
        WantsHelp = false;
        Copy.Field.Populate();
        _monsters = Copy.Field.MonstersLeft;
    }

    protected override void OnTick()
    {
        if (Mode == PvpRoomMode.WorldBossQuest)
            Strengthen();
        var left = Copy.Field.MonstersLeft;
        foreach (var player in Players.Where(player => player.IsReady && _told.GetValueOrDefault(player, -1) != left))
        {
            player.Session.Send((int)(_told.ContainsKey(player) ? PacketType.PACKET_TYPE_DUNGEON_DEFEAT_ENEMY_COUNT_NOTIFY
                : PacketType.PACKET_TYPE_DUNGEON_START_ENEMY_COUNT_NOTIFY),
                new DungeonEnemyRest { remainingCount = left, maxCount = _monsters });
            _told[player] = left;
        }
        if (left > 0)
            return;
        foreach (var seat in Seats.Where(HasPart))
            Quests.CountRoom(seat.Character, quest, Server);
        // The last argument of this notification is the index of the defeated boss among the quest's targets, which is always 0.
        if (Mode == PvpRoomMode.WorldBossQuest)
            Server.Presence.NotifyAll("notify_world_boss_quest_defeat", quest.questId, 0);
        Finish();
    }

    protected override void Describe(Character asker, ref PvpRoomDetailInfo info)
    {
        if (IsOver)
            info.duration_sec = SecondsToClose;
    }

    // The more players fight a world boss, the more health it has; spectators do not count. So the fight is not over too soon with many
    // players, and a single player can still win.
    void Strengthen()
    {
        foreach (var boss in Copy.Field.Monsters.Where(monster => monster.Leader is null))
            boss.Grow(Math.Max(boss.Wounds.Keys.Count(player => !player.HasLeft), 1));
    }

    static RoomTerms TermsOf(Server server, QuestElement quest, PvpMakeRoomRequest request, Character maker)
    {
        var constants = server.Tables.constData;
        var (places, duration, wait) = request.mode == PvpRoomMode.WorldBossQuest
            ? (constants.raidRoomJoinCapacity, constants.raidRoomBattleTime, constants.raidRoomStartWaitTime)
            : (constants.partyMaxMember, constants.spDefeatRoomBattleTime, constants.roomWaitTimeSpDefeat);
        if (quest.raidJoinCapacity > 0)
            places = quest.raidJoinCapacity;
        return new()
        {
            // A quest for a single player starts without waiting.
            Field = quest.specialDefeatFieldNo, Places = places, Duration = duration, Wait = places > 1 ? wait : 0,
            MasterNo = quest.questId, Maker = maker, Price = new(Dp: quest.transferDP), Wishes = new() { Comment = RoomWishes.Of(request, server).Comment },
        };
    }
}
