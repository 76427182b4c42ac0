using System.Collections;

/// <summary>The way from a window into a room of play.</summary>
static class RoomEntry
{
    public static IEnumerator Enter(FrameWindowControllerAbstract window, long uid)
    {
        CommonApi.PvpEnterMap(uid);
        return Leave(window);
    }

    /// <summary>Adds to a question that the player has a place elsewhere, which he would lose.</summary>
    /// <param name="dest">Gets the answer.</param>
    /// <param name="question">What is asked.</param>
    /// <param name="uid">The room into which he would go; 0 for a new one.</param>
    /// <param name="title">What stands above it.</param>
    public static IEnumerator AskWithPlace(Action<bool> dest, string question, long uid = 0, string title = "")
    {
        yield return PlaceAtStake.Find(place => question += $"\n\n{place}", uid);
        yield return YesNoDialog.Create(dest, title, question);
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
