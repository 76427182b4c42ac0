using System.Collections;
using ChatRoom;
using static ServerApiResult;
using static StringTable.TableData;

// Invites friends to the player's chat room.
public sealed partial class FriendManager
{
    /// <summary>Invites a player to the chat room. The coroutine continues even if the window that started it is closed.</summary>
    /// <param name="playerNo">ID of the character to invite.</param>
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
