using System.Collections;
using static ServerApiResult;

namespace GELM.Quest;

// Lets the player enter quest raids, and continue from one raid to the next.
public static partial class META
{
    /// <summary>Accepts the quest of a raid if necessary, and enters the raid's room. The callback receives true if that worked.</summary>
    public static IEnumerator RaidNextRoomJoin(Action<bool> dest, int questId)
    {
        var accepted = GAMEAPIRESULT_FAIL;
        var joined = MapApiResult.PACKET_RES_NG;
        if (questData.CheckQuestAccept(questId))
            accepted = GAMEAPIRESULT_OK;
        else if (FindOpenRaid(questId) is not null)
            yield return CommonUtilBase.WhileConnecting(questData.QuestAccept(result => accepted = result, questId, isServerCashUpdate: true));
        if (accepted == GAMEAPIRESULT_OK)
            yield return RaidRoomJoin(result => joined = result, questId);
        else
            InformTextWindow.ShowText(GetErrorText(accepted), isDuplicationCheck: true);
        dest(joined == MapApiResult.PACKET_RES_OK);
    }

    /// <summary>Opens a room for a raid and enters it.</summary>
    public static IEnumerator RaidRoomJoin(Action<MapApiResult>? dest, int questId)
    {
        var result = MapApiResult.PACKET_RES_NG;
        if (FindOpenRaid(questId) is { } raid)
        {
            yield return Morvik.ServerAPI.QuestRaidRoomCreate(reply => result = reply.result_as_mapapi,
                questId, raid.element.specialDefeatFieldNo, raid.campaignElement?.id ?? 0);
            if (result == MapApiResult.PACKET_RES_OK)
            {
                long room = 0;
                yield return Morvik.ServerAPI.QuestRaidRoomList(reply => room = reply.reserve_map_uid);
                if (room < 1)
                    result = MapApiResult.PACKET_RES_NG;
                else
                    CommonApi.PvpEnterMap(room);
            }
        }
        dest?.Invoke(result);
    }

    // Only raids without a limit for the number of players are entered directly. For all other raids, the player chooses a room.
    static QuestInfo? FindOpenRaid(int questId) =>
        questData.FindQuestInfo(questId) is { element: { type: QuestElement.Type.Raid, raidJoinCapacity: < 1 } } raid ? raid : null;
}
