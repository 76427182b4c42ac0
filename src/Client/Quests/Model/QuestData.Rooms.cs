using System.Collections;

namespace GELM.Quest;

// Rooms in which quests take place.
public sealed partial class QuestData
{
    const string SpDefeatRoomInfoListKey = "SpDefeatRoomInfoList", RoomDetailInfoKey = "RoomDetailInfo";

    List<PvpRoomInfo>? _spDefeatRoomInfos;

    /// <summary>Quest room that the player has joined.</summary>
    public PvpRoomInfo? ownSpecialDefeatRoomInfo { get; private set; }
    public Dictionary<long, PvpRoomDetailInfo> roomDetailInfoDic { get; } = [];

    public List<PvpRoomInfo> spDefeatRoomInfos => _spDefeatRoomInfos ?? [];
    public long reserveRoomUid => ownSpecialDefeatRoomInfo?.room_uid ?? 0;

    public PvpRoomInfo FindSpDefeatRoomInfo(Predicate<PvpRoomInfo> match) => spDefeatRoomInfos.Find(match);
    public PvpRoomInfo? TryFindSpDefeatRoomInfo(Predicate<PvpRoomInfo> match) => FindSpDefeatRoomInfo(match) is { room_uid: >= 1 } room ? room : null;
    public List<PvpRoomInfo> FindAllSpDefeatRoomInfo(Predicate<PvpRoomInfo> match) => spDefeatRoomInfos.FindAll(match);
    public bool TryFindRoomDetailInfo(long uid, out PvpRoomDetailInfo roomDetailInfo) => roomDetailInfoDic.TryGetValue(uid, out roomDetailInfo);

    public IEnumerator SpDefeatRoomInfoList(Action<List<PvpRoomInfo>>? dest = null, bool isForce = false)
    {
        yield return new Until(() => !taskBlockGroup.CheckBlock(SpDefeatRoomInfoListKey));
        using (taskBlockGroup.Block(SpDefeatRoomInfoListKey))
        {
            if (isForce || _spDefeatRoomInfos is null)
            {
                PvpListRoomResponsePacket withParty = new(), all = new();
                yield return Morvik.ServerAPI.QuestSpecialDefeatRoomList(reply => withParty = reply, true);
                yield return Morvik.ServerAPI.QuestSpecialDefeatRoomList(reply => all = reply, false);
                _spDefeatRoomInfos = [.. withParty.infoS!.Concat(all.infoS!).DistinctBy(room => room.room_uid)];
                ownSpecialDefeatRoomInfo = all.infoS!.Where(room => room.room_uid == all.reserve_map_uid).Select(room => (PvpRoomInfo?)room).FirstOrDefault();
            }
        }
        dest?.Invoke(spDefeatRoomInfos);
    }

    /// <summary>Requests the data of a room. The callback receives an empty record if the room does not exist.</summary>
    public IEnumerator RoomDetailInfo(Action<PvpRoomDetailInfo>? dest, long uid, bool isForce = false)
    {
        PvpRoomDetailInfo detail;
        yield return new Until(() => !taskBlockGroup.CheckBlock(RoomDetailInfoKey));
        using (taskBlockGroup.Block(RoomDetailInfoKey))
        {
            if (!TryFindRoomDetailInfo(uid, out detail) || isForce)
            {
                yield return Morvik.ServerAPI.InstanceRoomDetail(reply => detail = reply.info ?? detail, uid);
                if (detail.room_uid == uid)
                    roomDetailInfoDic[uid] = detail;
            }
        }
        dest?.Invoke(detail);
    }
}
