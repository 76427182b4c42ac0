using System.Collections;
using ChatRoom;
using static ServerApiResult;
using static StringTable.TableData;

// Bringing friends into the own chat room.
public sealed partial class FriendManager
{
    /// <summary>Goes on when the window is closed from which it was asked for.</summary>
    /// <param name="playerNo">Who comes in.</param>
    /// <param name="act">Follows when the player has read how it went.</param>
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
