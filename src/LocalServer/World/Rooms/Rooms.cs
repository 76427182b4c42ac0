using GELM.Dungeon;
using static ServerApiResult;

namespace LocalServer;

/// <summary>All rooms: lets players open, find, join and start them. The rules of each room are in the class of its kind.</summary>
public sealed class Rooms : Feature
{
    /// <summary>Maximum time in seconds that a leader can let the room wait for other players.</summary>
    const int LongestWait = 1800;

    readonly List<Room> _rooms = [];
    readonly Dictionary<Character, Action<Player>> _waiting = [];
    readonly Dictionary<PvpRoomMode, Func<Player, PvpMakeRoomRequest, Room?>> _kinds = [];
    int _last;

    public Rooms(Server server) : base(server)
    {
        OnPlayer<PvpMakeRoomRequest>((player, request) => player.Session.Send(new PvpMakeRoomResponsePacket { result_as_mapapi = Make(player, request) }));
        OnPlayer<PvpListRequest>((player, request) =>
        {
            var place = AtStake(player.Character);
            player.NewestRoomListed = _rooms.LastOrDefault()?.Copy.No ?? 0;
            player.Session.Send(new PvpListRoomResponsePacket
            {
                reserve_map_uid = Of(player.Character) is { } own && own.Mode == request.serch_mode ? own.Copy.No : 0,
                // Rooms of companions come first, because auto-play and players in a hurry take the first one.
                infoS = [.. _rooms.Where(room => room.Mode == request.serch_mode && room.IsListed(player.Character, request))
                    .Select(room => room.Info with { find_ally = HasFriendOf(player.Character, room) }).OrderByDescending(room => room.find_ally)],
                place_uid = place?.Copy.No ?? 0, place_field_no = place?.Copy.Field.No ?? 0,
            });
        });
        OnPlayer<PvpRoomDetailRequest>((player, request) =>
        {
            var room = Find(player, request.room_uid);
            room?.NoteReader(player.Character);
            room?.Hear(player.Character, request.password ?? "");
            player.Session.Send(new PvpRoomDetailResponsePacket { info = room?.DetailFor(player.Character) });
        });
        OnPlayer<PvpRoomPlayerDetailRequest>((player, request) =>
            player.Session.Send(new PvpRoomPlayerDetailResponsePacket { playerInfoS = Find(player, request.room_uid)?.Results ?? [] }));
        OnPlayer<PvpRoomDetailTeamInfoRequest>((player, request) =>
            player.Session.Send(new PvpRoomDetailTeamInfoResponsePacket { teamInfoS = Find(player, request.room_uid)?.Teams ?? [] }));
        OnPlayer<PvpRoomDetailPlayerInfoRequest>((player, request) => player.Session.Send(Find(player, request.room_uid) is { } room
            ? new PvpRoomDetailPlayerInfoResponsePacket { playerInfoS = room.Results, paidInfoS = room.Payments }
            : new PvpRoomDetailPlayerInfoResponsePacket()));
        OnPlayer<PvpReserveRequest>((player, request) => player.Session.Send(new PvpReserveResponsePacket
        {
            result = Reserve(player.Character, request.room_uid, out var other), deplicateEntryCharacterNo = other?.No ?? 0,
        }));
        OnPlayer<PvpReserveCancelRequest>((player, request) => Answer<PvpCancelResponsePacket>(player, Cancel(player.Character, request.room_uid)));
        OnPlayer<PvpForceStartRequest>((player, request) =>
        {
            var room = Find(player, request.room_uid);
            var mayStart = room?.MayStart(player.Character) ?? false;
            Answer<PvpForceStartResponsePacket>(player, mayStart ? GAMEAPIRESULT_OK : GAMEAPIRESULT_INVAILD_STATE);
            if (mayStart)
                room!.Start();
        });
        server.Presence.Arrived += player =>
        {
            player.Field.Room?.OnArrive(player);
            StopWaitingFor(player.Character);
        };
        server.Presence.Left += StopWaitingFor;
        server.Get<CharacterDesk>().Deleting += character => Of(character)?.Leave(character);
        // Refunds prices for rooms that were lost when the server crashed, because it is unknown how far these games had come.
        server.Presence.Came += character =>
        {
            if (Of(character) is null)
                RoomPrice.GiveBack(character, server);
        };
    }

    /// <summary>
    /// Runs an action for a character as soon as it is in a map and can receive messages. If the character goes offline or the server ends
    /// before, the action is run at once with the character's last player object.
    /// </summary>
    public void WhenThere(Character character, Action<Player> action)
    {
        _waiting[character] = _waiting.GetValueOrDefault(character) + action;
        if (!Server.Presence.IsThere(character.No) || Server.World.Find(character.No) is { IsReady: true })
            StopWaitingFor(character);
    }

    void StopWaitingFor(Character character)
    {
        if (_waiting.Remove(character, out var actions))
            actions(character.Last!);
    }

    /// <summary>
    /// Settles the prices of all rooms when the server ends. If the disk is full, they are settled at the players' next login.
    /// </summary>
    public void EndWithWorld()
    {
        foreach (var character in _waiting.Keys)
            StopWaitingFor(character);
        foreach (var room in _rooms)
        {
            try
            {
                room.EndWithWorld();
            }
            catch (Microsoft.Data.Sqlite.SqliteException e)
            {
                Log.Error("server", $"Nobody has settled the prices of room {room.Copy.No}", e);
            }
        }
    }

    /// <summary>All rooms that still exist, whether players can join them or not.</summary>
    public IReadOnlyList<Room> Open => _rooms;

    /// <summary>
    /// Registers a kind of room that players can open. The function returns a new room or one that is already open; it returns null to
    /// refuse the player.
    /// </summary>
    public void AddKind(PvpRoomMode mode, Func<Player, PvpMakeRoomRequest, Room?> make) => _kinds.Add(mode, make);

    /// <summary>Seconds for which a new room waits for other players; 0 for players who go alone or are the only ones online.</summary>
    public double WaitFor(PvpMakeRoomRequest request, bool isAlone, int leastPlayers = 1) =>
        isAlone || leastPlayers < 2 && Server.Presence.Characters.Count() < 2 ? 0 : Math.Clamp(request.waitTime_sec, 0, LongestWait);

    /// <summary>Adds a new room, and returns its ID.</summary>
    public int Add(Room room)
    {
        _rooms.Add(room);
        return ++_last;
    }

    public void Remove(Room room) => _rooms.Remove(room);

    /// <summary>The room that a character has joined; null if there is none.</summary>
    public Room? Of(Character character) => _rooms.Find(room => !room.IsOver && room.Has(character));

    /// <summary>Makes a character join a room that has not started yet. A character can only be in one room.</summary>
    public ServerApiResult Reserve(Character character, long no) => Reserve(character, no, out _);

    ServerApiResult Reserve(Character character, long no, out Character? other)
    {
        other = null;
        if (_rooms.Find(room => room.Copy.No == no) is not { } room)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (room.Has(character))
            return GAMEAPIRESULT_OK;
        if (!room.IsWaiting)
            return GAMEAPIRESULT_BAD_TIMING;
        if (room.IsFull || !room.Welcomes(character))
            return GAMEAPIRESULT_INVAILD_STATE;
        if (!room.Knows(character))
            return GAMEAPIRESULT_INVAILD_PASSWORD;
        other = OthersOf(character).FirstOrDefault().character;
        if (other is not null)
            return GAMEAPIRESULT_USER_DUPLICATE_ENTRY;
        Place(character, room);
        return GAMEAPIRESULT_OK;
    }

    /// <summary>
    /// Makes a player join a room without being asked, and sends the player there. Returns false if the player cannot pay.
    /// </summary>
    public bool Bring(Player player, Room room, GameConstants.TeamType? side = null)
    {
        Place(player.Character, room, side);
        if (Travel.Send(player, room.FloorOf(player.Character)))
            return true;
        room.Leave(player.Character);
        return false;
    }

    bool HasFriendOf(Character character, Room room) => room.Members.Any(member => member != character
        && (Server.Get<Parties>().AreTogether(character, member) || Server.Get<Guilds>().Of(character)?.Has(member) is true));

    /// <summary>
    /// Makes a character join a room. The character leaves any other room, and other characters of the same account leave theirs.
    /// </summary>
    public void Place(Character character, Room room, GameConstants.TeamType? side = null)
    {
        foreach (var (former, other) in OthersOf(character).ToArray())
            former.Leave(other);
        if (Of(character) is { } own && own != room)
        {
            // Tells the player about the lost seat, because it could still have been used: the room had not started, or a defeated player
            // could have returned.
            if (!own.IsInside(character))
                Server.Presence.Notify(character.No, "notify_place_given_up", own.Copy.Field.No);
            own.Leave(character);
        }
        room.Take(character, side);
    }

    // Room that a character would lose by joining another one: it has not started yet, or the character has paid for it and may return.
    // Null if there is none.
    Room? AtStake(Character character) => Of(character) is { } own && !own.IsInside(character)
        && (own.IsWaiting || character.RoomFee is not null && character.PaidRoom == own) ? own : null;

    // Rooms that other characters of the same account have joined.
    IEnumerable<(Room room, Character character)> OthersOf(Character character) => _rooms.Where(room => !room.IsOver)
        .SelectMany(room => room.Members.Select(member => (room, member))).Where(seat => seat.member.Account == character.Account && seat.member != character);

    // ID 0 means the room that the player is in.
    Room? Find(Player player, long no)
    {
        var room = no == 0 ? player.Field.Room : _rooms.Find(room => room.Copy.No == no);
        return room is { IsTold: true } ? room : null;
    }

    MapApiResult Make(Player player, PvpMakeRoomRequest request)
    {
        var character = player.Character;
        var own = Of(character);
        // Players who have left their room for a while, or were defeated, return to it instead of opening a new one. This does not apply to
        // rooms that the server has opened, nor to guests of another player's dungeon, who want one of their own.
        if (own is { Terms.Maker: { } maker } && (maker == character || own is not DungeonRoom)
            && own.Mode == request.mode && own.Terms.MasterNo == request.mission_no)
            return MapApiResult.PACKET_RES_OK;
        // The player could not know of the companions' room yet. The client offers it now, and asks again if the player still needs a new one.
        if (HasMissedCompanions(player, request))
            return MapApiResult.MOBFIELDIN_BADTIMING;
        if (_kinds.GetValueOrDefault(request.mode)?.Invoke(player, request) is not { } room)
            return MapApiResult.PACKET_RES_NG;
        // Other characters of the account leave their rooms without a confirmation, because the response cannot contain their names.
        Place(character, room);
        return MapApiResult.PACKET_RES_OK;
    }

    // Whether companions have opened a room for the same dungeon or battle after the player last saw the list. Without this check, two who set
    // out in the same moment would wait for each other in different rooms. The other kinds choose the room themselves.
    bool HasMissedCompanions(Player player, PvpMakeRoomRequest request)
    {
        if (player.NewestRoomListed is not { } newest || request.mode is not (PvpRoomMode.Challenge or PvpRoomMode.TechnicalBattle or PvpRoomMode.Defense or PvpRoomMode.Pvp))
            return false;
        var style = META.ParseRoomComment(request.comment).recruitStyle;
        return style != RecruitStyle.Single && _rooms.Exists(room => room.Copy.No > newest && room.Mode == request.mode && room.Terms.MasterNo == request.mission_no
            && room is { IsWaiting: true, IsFull: false } && room.Welcomes(player.Character)
            && (style is RecruitStyle.Guild or RecruitStyle.Alliance && room.Terms.Wishes.Style == style
                || room.Members.Any(member => Server.Get<Parties>().AreTogether(player.Character, member))));
    }

    ServerApiResult Cancel(Character character, long no)
    {
        if (Of(character) is not { } room || room.Copy.No != no || room.IsInside(character))
            return GAMEAPIRESULT_INVAILD_STATE;
        room.Leave(character);
        return GAMEAPIRESULT_OK;
    }
}
