using static ServerApiResult;

namespace LocalServer;

/// <summary>The rooms in which quests are played: makes them, lists them, gives places and lets them start.</summary>
public sealed class Rooms : Feature
{
    readonly List<Room> rooms = [];
    int last;

    public Rooms(Server server) : base(server)
    {
        OnPlayer<PvpMakeRoomRequest>((player, request) => player.Session.Send(new PvpMakeRoomResponsePacket { result_as_mapapi = Make(player, request) }));
        OnPlayer<PvpListRequest>((player, request) => player.Session.Send(new PvpListRoomResponsePacket
        {
            reserve_map_uid = Of(player.Character)?.Copy.No ?? 0,
            infoS = [.. Open
                .Where(room => room.Mode == request.serch_mode && (room.Has(player.Character) || IsOpenTo(room, player.Character)))
                .Select(room => room.Info)],
        }));
        OnPlayer<PvpRoomDetailRequest>((player, request) => player.Session.Send(new PvpRoomDetailResponsePacket { info = Find(player, request.room_uid)?.Detail }));
        OnPlayer<PvpReserveRequest>((player, request) => player.Session.Send(new PvpReserveResponsePacket { result = Reserve(player.Character, request.room_uid) }));
        OnPlayer<PvpReserveCancelRequest>((player, request) => Answer<PvpCancelResponsePacket>(player, Cancel(player.Character, request.room_uid)));
        OnPlayer<PvpForceStartRequest>((player, request) =>
        {
            var room = Find(player, request.room_uid);
            var mayStart = room?.MayStart(player.Character) ?? false;
            Answer<PvpForceStartResponsePacket>(player, mayStart ? GAMEAPIRESULT_OK : GAMEAPIRESULT_INVAILD_STATE);
            if (mayStart)
                room!.Start();
        });
    }

    /// <summary>All that nobody has closed yet.</summary>
    public IEnumerable<Room> Open
    {
        get
        {
            rooms.RemoveAll(room => Server.World.Copies.Find(room.Copy.Owner, room.Copy.Field.No) != room.Copy);
            return rooms;
        }
    }

    /// <summary>The room in which a character has a place.</summary>
    public Room? Of(Character character) => Open.FirstOrDefault(room => !room.IsOver && room.Has(character));

    /// <summary>Gives a place in a room that still waits. Nobody has two.</summary>
    public ServerApiResult Reserve(Character character, long no)
    {
        if (Open.FirstOrDefault(room => room.Copy.No == no) is not { } room)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (room.Has(character))
            return GAMEAPIRESULT_OK;
        if (!room.IsWaiting)
            return GAMEAPIRESULT_BAD_TIMING;
        if (!IsOpenTo(room, character))
            return GAMEAPIRESULT_INVAILD_STATE;
        Of(character)?.Leave(character);
        room.Take(character);
        return GAMEAPIRESULT_OK;
    }

    /// <summary>Whether strangers may help in a quest.</summary>
    public bool IsRescueable(QuestElement quest) => Server.Tables.rescueableQuestData.Find(quest.questId) is not null;

    bool IsOpenTo(Room room, Character character) =>
        room is { IsWaiting: true, IsFull: false } && room.Quest.CheckAcceptLevel(character.Level)
        && (room.Mode == PvpRoomMode.WorldBossQuest || IsRescueable(room.Quest) || room.Leader is { } leader && Server.Get<Parties>().AreTogether(leader, character));

    // 0 is the room in which the player is.
    Room? Find(Player player, long no) => Open.FirstOrDefault(room => no == 0 ? player.Character.Copy == room.Copy.Owner : room.Copy.No == no);

    MapApiResult Make(Player player, PvpMakeRoomRequest request)
    {
        var character = player.Character;
        if (request.mode is not (PvpRoomMode.MapQuest or PvpRoomMode.WorldBossQuest)
            || Server.Tables.questData.Find(request.mission_no) is not { isTargetSpDefeat: true } quest
            || quest.type is QuestElement.Type.WorldBoss or QuestElement.Type.Raid != request.mode is PvpRoomMode.WorldBossQuest
            || !character.Quests.ContainsKey(quest.questId) || !Places.Exists(Server, quest.specialDefeatFieldNo))
            return MapApiResult.PACKET_RES_NG;
        var own = Of(character);
        // Who fell or went out for a while goes on where it was.
        if (own?.Quest == quest)
            return MapApiResult.PACKET_RES_OK;
        own?.Leave(character);
        // A boss of the whole world is fought by all who come, also when others have begun.
        var room = request.mode == PvpRoomMode.WorldBossQuest ? Open.FirstOrDefault(room => room.Quest == quest && room is { IsOver: false, IsFull: false }) : null;
        if (room is null)
            rooms.Add(room = new(Server, quest, request.mode, ++last, request.comment ?? ""));
        room.Take(character);
        return MapApiResult.PACKET_RES_OK;
    }

    ServerApiResult Cancel(Character character, long no)
    {
        if (Of(character) is not { } room || room.Copy.No != no || character.Copy == room.Copy.Owner)
            return GAMEAPIRESULT_INVAILD_STATE;
        room.Leave(character);
        return GAMEAPIRESULT_OK;
    }
}
