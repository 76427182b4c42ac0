using System.Collections;
using static StringTable.TableData;

/// <summary>Takes the player from a window into a room.</summary>
static class RoomEntry
{
    public static IEnumerator Enter(FrameWindowControllerAbstract window, long uid)
    {
        CommonApi.PvpEnterMap(uid);
        return Leave(window);
    }

    /// <summary>Asks a question. If the player belongs to another room, adds that they would leave it.</summary>
    /// <param name="dest">Called with the player's answer.</param>
    /// <param name="question">Question to ask.</param>
    /// <param name="uid">Unique ID of the room that the player would enter; 0 for a new one.</param>
    /// <param name="title">Title of the dialog.</param>
    public static IEnumerator AskWithPlace(Action<bool> dest, string question, long uid = 0, string title = "")
    {
        yield return PlaceAtStake.Find(place => question += $"\n\n{place}", uid);
        yield return YesNoDialog.Create(dest, title, question);
    }

    /// <summary>
    /// Opens a room, unless the player joins companions who already wait in theirs. Otherwise both would wait for each other. If companions
    /// open a room in the same moment, the server refuses another one, and the player is asked once more.
    /// </summary>
    /// <param name="dest">Called with the server's answer, unless the player joins companions.</param>
    /// <param name="offer">Offers a room of companions that is not in the given set, and adds it. Calls back only if there is one, with whether
    /// the player still needs a new room.</param>
    /// <param name="open">Requests the new room, and calls back with the server's answer.</param>
    public static IEnumerator Open(Action<ServerApiResult> dest, Func<Action<bool>, HashSet<long>, IEnumerator> offer, Func<Action<ServerApiResult>, IEnumerator?> open)
    {
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        var offered = new HashSet<long>();
        bool? isNeeded = true;
        yield return offer(answer => isNeeded = answer, offered);
        while (isNeeded is true)
        {
            yield return CommonUtilBase.WhileConnecting(open(answer => result = answer));
            isNeeded = null;
            if (result != ServerApiResult.GAMEAPIRESULT_OK)
                yield return offer(answer => isNeeded = answer, offered);
        }
        if (isNeeded is null)
            dest(result);
    }

    /// <summary>Asks players who are about to open a room whether to join companions who already wait in theirs.</summary>
    /// <param name="dest">Called with the player's answer.</param>
    /// <param name="room">Room of the companions.</param>
    /// <param name="details">Lines between the names and the question.</param>
    public static YesNoDialog AskToJoin(Action<bool> dest, PvpRoomDetailInfo room, params IEnumerable<string> details)
    {
        string[] lines = [CompanionsIn(room), .. details, "", StringTable.GetStringTable(IntegrateRoomUI2)];
        return YesNoDialog.Create(dest, StringTable.GetStringTable(IntegrateRoomHeader3), string.Join('\n', lines));
    }

    /// <summary>Names the players who wait in a room.</summary>
    public static string CompanionsIn(PvpRoomDetailInfo room) =>
        string.Format(StringTable.CompanionsWait, string.Join(", ", (room.playerInfoS ?? []).Select(player => Markup.Escape(player.name ?? ""))));

    /// <summary>
    /// Waits for the change of map, which closes the window. The server does not answer if it refuses; after a while a message says so, and
    /// the player can continue in this window.
    /// </summary>
    public static IEnumerator Leave(FrameWindowControllerAbstract window)
    {
        UIUtil.Visible(window.frameWindow, false);
        yield return new RealSeconds(GameConstants.TravelPatience);
        yield return new Until(() => !NetManager.inst.isLoginWorking);
        UIUtil.Visible(window.frameWindow, true);
        yield return OkDialog.Tell(IntegrateQuestError7);
    }
}
