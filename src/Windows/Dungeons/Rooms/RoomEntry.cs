using System.Collections;

/// <summary>The way from a window into a room of play.</summary>
static class RoomEntry
{
    public static IEnumerator Enter(FrameWindowControllerAbstract window, long uid)
    {
        CommonApi.PvpEnterMap(uid);
        return Leave(window);
    }

    /// <summary>Adds to a question that the player has a place in a battle, which he would lose.</summary>
    public static IEnumerator AskWithPlace(Action<bool> dest, string question)
    {
        yield return CommonUtilBase.WhileConnecting(CommonApi.PvpListRoomStart((own, battles) =>
        {
            if (Array.Find(battles, battle => battle.room_uid == own) is { room_uid: > 0, map_no: var field })
                question += "\n\n" + string.Format(StringTable.PlaceAtStake, GlobalResources.instance.fieldData.Find(field)?.field_jname);
        }, 0, PvRuleElement.TeamType.SEACH_ALL, is_count_mode: false));
        yield return YesNoDialog.Create(dest, question);
    }

    /// <summary>The change of field closes the window. A server that refuses says nothing; then the player reads of it and goes on here.</summary>
    public static IEnumerator Leave(FrameWindowControllerAbstract window)
    {
        UIUtil.Visible(window.frameWindow, false);
        yield return new RealSeconds(GameConstants.TravelPatience);
        yield return new Until(() => !NetManager.inst.isLoginWorking);
        UIUtil.Visible(window.frameWindow, true);
        yield return OkDialog.Tell(StringTable.TableData.IntegrateQuestError7);
    }
}
