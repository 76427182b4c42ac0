/*
 * Sends a friend request in two steps. Open first turns away players below the required level or
 * with a question still open for the same player, and only then creates the window. Apply then
 * passes the written message to FriendManager.
 */
using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window that sends a friend request.</summary>
public sealed class FriendApplyWindowController : ApplyWindowController
{
    protected override TableData question => FriendApplyUI2;

    public static FriendApplyWindowController Create(Action<bool>? result, int playerNo, string name, string sendText, FrameWindowNavigation? navigation) =>
        Create<FriendApplyWindowController>(result, playerNo, name, sendText, navigation);

    /// <summary>Opens the window if the player may send a friend request now, and waits until it closes.</summary>
    public static IEnumerator Open(int playerNo, string name, FrameWindowNavigation navigation)
    {
        // The limit itself is enough: with a limit of 10, level 9 is refused and level 10 passes.
        var level = GlobalResources.instance.constData.friendInvitationLevel;
        if (PlayerController.inst.playerStatus.level < level)
        {
            yield return OkDialog.Tell(Common_Confirm_Title, FriendApplyUI12, level);
            yield break;
        }
        if (FriendManager.HasOpenQuestion(playerNo))
        {
            yield return OkDialog.Tell(FriendManagerUI12, FriendManagerUI7);
            yield break;
        }
        // The callback clears the flag whatever its argument is, so Open ends after a cancelled
        // request as well as after a sent one.
        var isOpen = true;
        Create(_ => isOpen = false, playerNo, name, GetStringTable(FriendApplyUI9), navigation);
        yield return new Until(() => !isOpen);
    }

    protected override IEnumerator Apply(string message, Action act)
    {
        yield return FriendManager.m_inst!.FriendApply(m_PlayerNo, m_PlayerName, message, act);
    }
}
