using System.Collections;
using static StringTable;
using static StringTable.TableData;

/// <summary>Takes the player to a raid that another player has started, and back again.</summary>
public static class UserRaidUtil
{
    const double RefreshInterval = 10;

    static string FieldKey => $"UserRaidBackFld-{CharacterKey.Own}";
    static string XKey => $"UserRaidBackPosX-{CharacterKey.Own}";
    static string YKey => $"UserRaidBackPosY-{CharacterKey.Own}";
    static string ZKey => $"UserRaidBackPosZ-{CharacterKey.Own}";
    static string TurnKey => $"UserRaidBackRot-{CharacterKey.Own}";

    /// <summary>
    /// Shows the state of the raid behind a portal, and enters the raid if the player agrees. The callback receives true if the server lets
    /// the player in.
    /// </summary>
    public static IEnumerator UserRaidPortalExec(Action<bool> dst, int raid_uid)
    {
        var info = new UserRaidInfoResponsePacket();
        yield return CommonUtilBase.WhileConnecting(CommonApi.UserRaidGetInfoStart(reply => info = reply, raid_uid));
        if (info.result != ServerApiResult.GAMEAPIRESULT_OK)
        {
            yield return OkDialog.Tell(UserRaidUI6, StringTable.UserRaidIsOver);
            dst(false);
            yield break;
        }
        var question = GetStringTable(UserRaidUI9);
        yield return PlaceAtStake.Find(place => question += $"\n\n{place}");
        var isGoing = false;
        var dialog = YesNoDialogWithFrame.Create(yes => isGoing = yes, GetStringTable(UserRaidUI6), question, GetUserRaidInfoString(info));
        var next = Clock.Now + RefreshInterval;
        while (dialog.Exists())
        {
            yield return null;
            if (Clock.Now < next)
                continue;
            next = Clock.Now + RefreshInterval;
            CommonApi.UserRaidGetInfoStart(reply =>
            {
                if (dialog.Exists())
                    dialog.frameMessage = reply.result == ServerApiResult.GAMEAPIRESULT_OK ? GetUserRaidInfoString(reply) : StringTable.UserRaidIsOver;
            }, raid_uid);
        }
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        if (isGoing)
            yield return CommonUtilBase.WhileConnecting(CommonApi.UserRaidAcceptStart(reply => result = reply.result, raid_uid));
        if (isGoing && result != ServerApiResult.GAMEAPIRESULT_OK)
            yield return OkDialog.Tell(UserRaidUI6, result == ServerApiResult.GAMEAPIRESULT_TOO_MANY_AMOUNT ? StringTable.UserRaidIsFull : StringTable.UserRaidIsOver);
        dst(result == ServerApiResult.GAMEAPIRESULT_OK);
    }

    public static string GetUserRaidInfoString(UserRaidInfoResponsePacket info)
    {
        var boss = GlobalResources.instance.monsterData.Find(info.bossMobNo) is { } monster ? $" {monster.monster_jname}" : "";
        return $"{GetStringTable(UserRaidUI1, info.receptionIndex)}{boss}\n\n{GetStringTable(UserRaidUI10)}: {(int)(info.restHpRate * 100)}%\n"
            + $"{GetStringTable(ItemDetailUI71)}: {GetStringTable(PvRoomCreateUI15, info.restTime / 60)}";
    }

    /// <summary>
    /// Saves the position to which the player returns after a raid, so that it is still known after a restart of the game.
    /// </summary>
    public static void SaveReceptionBackInfo()
    {
        var own = PlayerController.inst.Transform;
        Preferences.Set(FieldKey, NetManager.inst.channelFieldNo);
        Preferences.Set(XKey, own.Position.X);
        Preferences.Set(YKey, own.Position.Y);
        Preferences.Set(ZKey, own.Position.Z);
        Preferences.Set(TurnKey, own.WorldAngles.Y);
        NetManager.inst.lastEnteredInfo.SaveLastState();
    }

    /// <summary>
    /// Whether a portal is the exit of the raids' reception, and leads back to the saved position. If this position is in the reception
    /// itself, the portal has to lead to its own destination, because the player could never leave otherwise.
    /// </summary>
    public static bool LeadsBack(int toFieldNo) => toFieldNo == FieldSpecialElement.SystemFieldLoby.fieldId && IsReception(NetManager.inst.channelFieldNo)
        && Preferences.GetInt(FieldKey, -1) is > 0 and var saved && !IsReception(saved);

    static bool IsReception(int field) => GlobalResources.instance.constData is { userRaidReceptionFieldNo: > 0 and var first, userRaidMaxNum: > 0 and var more }
        && field >= first && field <= first + more;

    /// <summary>
    /// Returns the player from a raid to the saved position, or to the home town if the map of that position no longer exists.
    /// </summary>
    public static void ChangeMapUserRaidReception()
    {
        if (GlobalResources.instance.fieldData.Find(Preferences.GetInt(FieldKey, -1)) is { } field)
            CommonApi.MapChange(field.field_no, new(Preferences.GetFloat(XKey), Preferences.GetFloat(YKey), Preferences.GetFloat(ZKey)), Preferences.GetFloat(TurnKey));
        else
            CommonApi.MapChange(NetManager.inst.homeFieldNo, NetManager.inst.homeEntranceNo);
    }
}
