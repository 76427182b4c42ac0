using System.Collections;

namespace GELM.Dungeon;

// Dungeon rooms that were opened by other players or by the player.
public abstract partial class DungeonData
{
    readonly Dictionary<long, PvpRoomDetailInfo> roomDetailInfoDic = [];
    List<PvpRoomInfo>? roomList;

    /// <summary>ID of the room in which the player has reserved a place; 0 for none. Known once the list of rooms is loaded.</summary>
    public long reserveRoomUid { get; private set; }

    public IEnumerator RoomInfoList(Action<List<PvpRoomInfo>>? dest, bool isForce)
    {
        if (isForce || roomList is null)
        {
            yield return RoomListInternal(reply =>
            {
                roomList = [.. reply.infoS!.Select(room => room with { comment = CommentOf(room.comment, room.mission_no) })];
                reserveRoomUid = reply.reserve_map_uid;
            });
        }
        dest?.Invoke(roomList ?? []);
    }

    /// <summary>Passes all data of a room to the callback. The room's ID is 0 if the room is closed.</summary>
    public IEnumerator RoomDetailInfo(Action<PvpRoomDetailInfo>? dest, long uid, bool isForce)
    {
        if (isForce || !roomDetailInfoDic.ContainsKey(uid))
        {
            yield return Morvik.ServerAPI.InstanceRoomDetail(reply =>
            {
                roomDetailInfoDic.Remove(uid);
                if (reply.info is { } room && room.room_uid == uid)
                    roomDetailInfoDic[uid] = room with { comment = CommentOf(room.comment, room.any_master_id) };
            }, uid);
        }
        dest?.Invoke(roomDetailInfoDic.GetValueOrDefault(uid));
    }

    /// <param name="dest">Receives the response.</param>
    /// <param name="dungeonElement">Dungeon to play.</param>
    /// <param name="campainElement">Current campaign that lowers the cost, if any.</param>
    /// <param name="recruitStyle">Players who may join.</param>
    /// <param name="passCode">Code that players must enter to join.</param>
    /// <param name="isAuto">Whether the dungeon is repeated automatically.</param>
    /// <param name="replayCount">Number of remaining automatic runs.</param>
    /// <param name="isFirstCreate">Whether this is the first of the automatic runs.</param>
    /// <param name="waitTime">Seconds for which the room waits for players; null for the default.</param>
    public IEnumerator CreateInstanceRoom(Action<PvpMakeRoomResponsePacket> dest, DungeonElement dungeonElement, RoutineCampaignElement? campainElement,
        RecruitStyle recruitStyle, string passCode, bool isAuto, int replayCount, bool isFirstCreate, int? waitTime = null)
    {
        var minPower = dungeonElement.limitInspectionMin;
        if (META.GetStyle(recruitStyle).needRecommendCp)
            minPower = Math.Max(minPower, dungeonElement.recommendInspection);
        var maxLevel = dungeonElement.lvLimitMax > 0 ? dungeonElement.lvLimitMax : GlobalResources.instance.levelData.GetMaxLv(SceneManager.serverTimeManager.EmulationTime);
        yield return CreateInstanceRoomInternal(dest, dungeonElement, new(
            campainElement?.id ?? 0, recruitStyle, META.MakeRoomComment(recruitStyle, isAuto, replayCount, isFirstCreate), passCode,
            waitTime ?? defaultWaitTime, (int)dungeonElement.limitTime.TotalSeconds, maxLevel, minPower));
    }

    public IEnumerator RoomReserve(Action<PvpReserveResponsePacket> dest, long uid)
    {
        yield return NetManager.inst.ExchangePacket(dest, new PvpReserveRequest(uid));
    }

    /// <summary>
    /// Finds a room in which somebody from the player's party waits for a dungeon, and passes it to the callback. Players who want to set out
    /// with their guild or alliance are also led to its rooms. Leaves out the given rooms, rooms that the player cannot join, and the one in which
    /// the player has a place already.
    /// </summary>
    public IEnumerator FindCompanions(Action<PvpRoomDetailInfo> dest, DungeonElement dungeonElement, RecruitStyle style, IReadOnlySet<long> except)
    {
        List<PvpRoomInfo> rooms = [];
        yield return RoomInfoList(list => rooms = list, isForce: true);
        foreach (var room in rooms.Where(room => room.mission_no == dungeonElement.id && room.room_uid != reserveRoomUid && !except.Contains(room.room_uid)))
        {
            var isForGroup = style is RecruitStyle.Guild or RecruitStyle.Alliance && META.ParseRoomComment(room.comment).recruitStyle == style;
            if (!room.find_ally && !isForGroup)
                continue;
            PvpRoomDetailInfo detail = default;
            yield return RoomDetailInfo(reply => detail = reply, room.room_uid, isForce: true);
            if (!isForGroup && !PartyManager.inst!.IsIn(detail))
                continue;
            ConditionResult? obstacle = null;
            yield return CheckCondition(result => obstacle = result, dungeonElement, detail, JoinMode.Join);
            if (obstacle != ConditionResult.None)
                continue;
            dest(detail);
            yield break;
        }
    }

    /// <summary>Determines whether the player may see and join a room of the list.</summary>
    public IEnumerator CheckValidRoom(Action<bool> dest, PvpRoomInfo roomInfo, PvpRoomDetailInfo roomDetailInfo)
    {
        var dungeon = GlobalResources.instance.GetDungeonData(roomDetailInfo.roomMode).Find(roomDetailInfo.any_master_id);
        var hasSomebody = roomDetailInfo.autoMakeTecnicalRoomID > 0 || roomInfo.current_join > 0 && roomDetailInfo.playerInfoS is { Length: > 0 };
        if (dungeon is null || !META.CheckValidJointDungeon(dungeon, npcElement, JoinMode.Join) || !hasSomebody
            || roomInfo.waitTime_sec < 1 || roomInfo.current_join >= dungeon.joinCapacity)
        {
            dest(false);
            yield break;
        }
        var recruit = META.ParseRoomComment(roomInfo.comment);
        var isWelcome = false;
        yield return CheckRecruitStyle(answer => isWelcome = answer, recruit.recruitStyle, roomDetailInfo.createPlayerNo);
        // If a dungeon is repeated automatically, players who were in the previous run can join first. All others can join after half of
        // the waiting time.
        var isForAll = !recruit.isAuto || recruit.isFirstCreate || roomInfo.waitTime_sec <= GlobalResources.instance.constData.dungeonAutoWaitStartTime * 0.5f;
        dest(isWelcome && isForAll);
    }

    IEnumerator CheckRecruitStyle(Action<bool> dest, RecruitStyle style, int creator)
    {
        switch (style)
        {
            case RecruitStyle.Party:
                dest(PartyManager.inst?.IsPartyMember(creator) ?? false);
                break;
            case RecruitStyle.Guild or RecruitStyle.Alliance:
                var own = PlayerController.inst;
                yield return CharacterProfile(profile => dest(style == RecruitStyle.Guild
                    ? own.guildNo > 0 && own.guildNo == profile.info.guild_no
                    : own.alliNo > 0 && own.alliNo == profile.info.alli_no), creator, isForce: false);
                break;
            case RecruitStyle.Friend:
                var friends = GameSystem.inst.friendDatas;
                yield return friends.Update(forceUpdate: false);
                dest(friends.IsFriend(creator));
                break;
            default:
                dest(style != RecruitStyle.Single);
                break;
        }
    }

    // If a room has no comment, the dungeon's own setting determines who may join.
    string CommentOf(string? comment, int dungeonId) =>
        string.IsNullOrEmpty(comment) ? META.MakeRoomComment(META.GetStyleDungeonDefault(roomMode, dungeonId), false, 0, false) : comment;
}
