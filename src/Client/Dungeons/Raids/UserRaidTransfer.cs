using System.Collections;
using System.Runtime.CompilerServices;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>Lets a player who has opened a raid enter and start it.</summary>
static class UserRaidTransfer
{
    const int Places = 200, LongestRaid = 86400, WaitTime = 30;

    [ModuleInitializer]
    internal static void Register() => NpcServices.Add(NPCType.UserRaidReception, (_, _) => Confirm(), NpcServices.Ending.Release);

    static IEnumerator Confirm()
    {
        var result = GAMEAPIRESULT_FAIL;
        var raid_uid = 0;
        yield return CommonUtilBase.WhileConnecting(CommonApi.UserRaidGetStartUID(reply => (result, raid_uid) = (reply.result, reply.raid_uid)));
        if (result != GAMEAPIRESULT_OK)
        {
            yield return Refuse(result);
            yield break;
        }
        var question = StringTable.GetStringTable(UserRaidUI8);
        yield return PlaceAtStake.Find(place => question += $"\n\n{place}");
        var isSure = false;
        yield return YesNoDialogWithHelpBook.Create(yes => isSure = yes, StringTable.GetStringTable(UserRaidUI6), question, UiWindowNameEnum.UserRaidTransfer);
        if (!isSure)
            yield break;
        long room = 0;
        var isFull = false;
        yield return CommonUtilBase.WhileConnecting(MakeRoom(raid_uid, uid => room = uid, () => isFull = true));
        if (room == 0)
        {
            // No more raids can run at the moment. The player can try again when another one is over.
            yield return isFull ? OkDialog.Tell(UserRaidUI6, UserRaidUI2) : Refuse(GAMEAPIRESULT_FAIL);
            yield break;
        }
        UserRaidUtil.SaveReceptionBackInfo();
        CommonApi.PvpEnterMap(room);
        yield return new RealSeconds(GameConstants.TravelPatience);
    }

    static IEnumerator MakeRoom(int raid_uid, Action<long> dst, Action refused)
    {
        ServerApiResult? result = null;
        var maxLevel = GlobalResources.instance.levelData.GetMaxLv(SceneManager.serverTimeManager.EmulationTime);
        yield return CommonApi.UserRaidMakeRoomStart((answer, _) => result = answer, map_no: 0, Places, LongestRaid, WaitTime,
            comment: "", password: "", FieldVsRule.Hunt, rule_option: 1, raid_uid, limit_lv_min: 1, maxLevel);
        if (result == GAMEAPIRESULT_OK)
            yield return CommonApi.UserRaidListRoomStart((own, _) => dst(own), 0);
        else if (result is not null)
            refused();
    }

    static OkDialog Refuse(ServerApiResult result) => result == GAMEAPIRESULT_USERRAID_NOT_ACCEPT
        ? OkDialog.Tell(UserRaidUI6, UserRaidUI7)
        : OkDialog.Tell(UserRaidUI6, StringTable.SystemUI1);
}
