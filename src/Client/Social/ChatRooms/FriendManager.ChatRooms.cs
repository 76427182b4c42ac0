using System.Collections;
using ChatRoom;
using static ServerApiResult;
using static StringTable.TableData;

// Invitations of friends to the player's chat room.
public sealed partial class FriendManager
{
    /// <summary>Invites a player to the chat room. The task continues even if the window is closed that has started it.</summary>
    /// <param name="playerNo">Character to invite.</param>
    /// <param name="act">Called when the player has closed the dialog with the result.</param>
    public TaskHandle ChatRoomApplyTask(int playerNo, Action? act)
    {
        return StartTask(Invite());

        IEnumerator Invite()
        {
            var result = GAMEAPIRESULT_FAIL;
            yield return CommonUtilBase.WhileConnecting(ChatRoomManager.InviteRoomForFriend(answer => result = answer, playerNo));
            yield return OkDialog.Tell(ChatRoomUI43, result == GAMEAPIRESULT_OK ? FriendManagerUI22 : FriendManagerUI24);
            act?.Invoke();
        }
    }
}
