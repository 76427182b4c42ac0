using System.Collections;
using static DialogBase.BackgroundType;
using static ServerApiResult;
using static StringTable.TableData;
using TeamType = PvRuleElement.TeamType;

// What several windows of rooms ask the player or the server.
public static partial class PvEntryUtility
{
    /// <summary>How many of the own party are there.</summary>
    public static IEnumerator GetPartyMemberCount(Action<int> result)
    {
        var count = 0;
        yield return CommonApi.GetPartyMemberListStart((members, _) => count = members.Count(member => member.logined));
        result(count);
    }

    public static IEnumerator GetGuildMemberCount(Action<int> result)
    {
        var count = 0;
        yield return CommonApi.GetGuildInfoStart((_, members) => count = members.Count(member => member.login_active), 0, include_member: true, request_login: true);
        result(count);
    }

    /// <summary>The room in which the player has a place; 0 for none.</summary>
    public static IEnumerator GetEntredRoomUniqueId(Action<long> result)
    {
        long uid = 0;
        foreach (var isCountMode in (bool[])[false, true])
        {
            if (uid == 0)
                yield return CommonApi.PvpListRoomStart((reserved, _) => uid = reserved, 0, TeamType.SEACH_INVALID, isCountMode);
        }
        result(uid);
    }

    /// <summary>The rooms of a category, those that look for allies first.</summary>
    public static IEnumerator GetRoomList(Action<List<PvpRoomInfo>> result, RoomCategory searchCategory)
    {
        PvpRoomInfo[] rooms = [];
        yield return CommonApi.PvpListRoomStart((_, found) => rooms = found, 0, GetSeachTeamType(searchCategory), is_count_mode: false);
        result([.. rooms.OrderByDescending(room => room.find_ally)]);
    }

    /// <summary>Gives the own place back, if the player means it.</summary>
    public static IEnumerator EntryCancel(Action<bool> close, long roomUid)
    {
        var isMeant = false;
        yield return YesNoDialog.Create(yes => isMeant = yes, Text(PvRoomDetailUI21), Text(PvRoomDetailUI23), Text(PvRoomDetailUI24), Text(PvRoomSearchUI19), None);
        if (!isMeant)
        {
            close(false);
            yield break;
        }
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(CommonApi.PvpCancelStart(answer => result = answer, roomUid));
        yield return Tell(PvRoomDetailUI21, result == GAMEAPIRESULT_OK ? PvRoomDetailUI22 : PvRoomDetailUI20);
        close(result == GAMEAPIRESULT_OK);
    }

    /// <summary>Asks for the password until it is right or the player gives up.</summary>
    public static IEnumerator CheckPassword(Action<bool> close, string? password)
    {
        var isOpen = string.IsNullOrEmpty(password);
        while (!isOpen)
        {
            TextInputDialog.Result? entry = null;
            yield return TextInputDialog.Create(answer => entry = answer, Text(PvRoomCreateUI22), Text(PvRoomCreateUI23), Text(StreetStallPassInputUI3));
            if (entry is not { result: true })
                break;
            isOpen = entry.input == password;
            if (!isOpen)
                yield return Tell(PvRoomDetailUI18, PvRoomDetailUI28, InvisibleButton);
        }
        close(isOpen);
    }

    /// <summary>Whoever looks after the rooms that open by themselves may do so on one channel only. Offers to go there.</summary>
    public static IEnumerator CheckAutoCreateSupportCh(Action<bool> dest, NPCElement? npcElement)
    {
        var (constants, channel) = (Tables.constData, Tables.constData.autoCreatePvpDispCh);
        if (!IsAutoRoomNpc(npcElement) || !constants.enableAutoCreateSplit || channel < 1 || channel == NetManager.inst.channelNo)
        {
            dest(true);
            yield break;
        }
        var isGoing = false;
        yield return YesNoDialog.Create(yes => isGoing = yes, "", StringTable.GetStringTable(PvRoomCreateUI48, channel));
        if (isGoing)
            yield return NetManager.inst.ChannelChange(channel);
        dest(false);
    }

    /// <summary>Whether somebody looks after the rooms that open by themselves.</summary>
    internal static bool IsAutoRoomNpc(NPCElement? npc) => npc is not null && npc.npcNo == Tables.constData.autoCreatePvpDispNpc;

    internal static OkDialog Tell(StringTable.TableData title, StringTable.TableData message, DialogBase.BackgroundType background = None) =>
        OkDialog.Create(null, Text(title), Text(message), background);
}
