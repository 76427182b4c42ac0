using System.Collections;

/// <summary>The way from a window into a room of play.</summary>
static class RoomEntry
{
    public static IEnumerator Enter(FrameWindowControllerAbstract window, long uid)
    {
        CommonApi.PvpEnterMap(uid);
        return Leave(window);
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
