/*
 * Ends a friendship in a coroutine that confirms, asks the server, updates the local list and
 * reports the outcome.
 */
using System.Collections;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

// Parting with a friend.
public sealed partial class FriendDatas
{
    /// <summary>Ends a friendship, if the player is sure.</summary>
    public IEnumerator RemoveTask(int playerNo, string name)
    {
        // The result starts as a failure, so if no answer arrives, the friend stays in the list
        // and the failure text is shown.
        var (isSure, result) = (false, GAMEAPIRESULT_FAIL);
        // Escaped once for both dialogs, since the name is inserted into their texts.
        name = Markup.Escape(name);
        yield return YesNoDialog.Create(isYes => isSure = isYes, GetStringTable(FriendRemoveUI1), GetStringTable(FriendRemoveUI2, name));
        if (!isSure)
            yield break;
        yield return CommonUtilBase.WhileConnecting(CommonApi.DelFriend(answer => result = answer, playerNo));
        var isDone = result == GAMEAPIRESULT_OK;
        if (isDone)
        {
            // Done only after the server has agreed, so a refusal leaves the cached list
            // unchanged.
            DeleteFriend(playerNo);
            SceneManager.opcManager.GetOPCByPlayerNo(playerNo)?.UpdateGraphicsQualityByOptionSetting();
        }
        yield return OkDialog.Tell(isDone ? FriendRemoveUI1 : FriendRemoveUI6, isDone ? FriendRemoveUI5 : FriendRemoveUI7, name);
    }
}
