namespace LocalServer;

/// <summary>Makes rooms for quests with a field of their own.</summary>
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
        // A boss of the whole world is fought by all who come, also when others have begun.
        var open = request.mode == PvpRoomMode.WorldBossQuest ? _rooms.Open.FirstOrDefault(room =>
            room is QuestRoom { IsOver: false, IsFull: false } other && other.Quest == quest) : null;
        return open ?? new QuestRoom(Server, quest, request, player.Character);
    }
}

/// <summary>A quest that is played in a field of its own: it is done when no monster is left.</summary>
public sealed class QuestRoom(Server server, QuestElement quest, PvpMakeRoomRequest request, Character maker)
    : Room(server, request.mode, TermsOf(server, quest, request, maker))
{
    readonly Dictionary<Player, int> _told = [];
    int _monsters;

    public QuestElement Quest => quest;

    /// <summary>Whether strangers may help.</summary>
    public bool IsRescueable => Server.Tables.rescueableQuestData.Find(quest.questId) is not null;

    /// <summary>Whether it stands on the boards where players look for somebody to help.</summary>
    public bool WantsHelp { get; set; }

    /// <summary>Players who come to help pay nothing.</summary>
    public void Invite(Character character) => Find(character)?.Paid = default(RoomPrice);

    // Nobody is helped by whom he has blocked.
    public override bool Welcomes(Character character) => quest.CheckAcceptLevel(character.Level)
        && (Mode == PvpRoomMode.WorldBossQuest || Leader is { } leader && Server.Get<Parties>().AreTogether(leader, character)
            || IsRescueable && !Members.Any(member => member.BlackList.Contains(character.No)));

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
        // Its place among those whom the quest names.
        if (Mode == PvpRoomMode.WorldBossQuest)
            Server.Presence.NotifyAll("notify_world_boss_quest_defeat", quest.questId, 0);
        Finish();
    }

    protected override void Describe(Character asker, ref PvpRoomDetailInfo info)
    {
        if (IsOver)
            info.duration_sec = SecondsToClose;
    }

    // A boss of the whole world has life for each who fights it, and not for those who only look on: a crowd sees what it can do, and
    // nobody alone is at it for ever.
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
            // A single player waits for nobody.
            Field = quest.specialDefeatFieldNo, Places = places, Duration = duration, Wait = places > 1 ? wait : 0,
            MasterNo = quest.questId, Maker = maker, Price = new(Dp: quest.transferDP), Wishes = new() { Comment = RoomWishes.Of(request, server).Comment },
        };
    }
}
