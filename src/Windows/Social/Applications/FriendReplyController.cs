/*
 * Answers a friend request that another player has sent. Register ties this window to the Friend
 * kind when the module loads, so that ApplyCheckController can create it. Prepare reloads the
 * friend list, and ReplyTask relies on that list to see whether the sender is already a friend and
 * whether there is room for one more.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static FriendManager;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window that answers a friend request.</summary>
public sealed class FriendReplyController : ApplyController
{
    protected override ApplyKind kind => ApplyKind.Friend;
    protected override TableData title => ApplyPromptUI2;

    [ModuleInitializer]
    internal static void Register() =>
        ApplyCheckController.AddKind(ApplyKind.Friend, ApplyMessage.TYPE.Apply_Friend, ApplyCheckUI3, "menu-friends", ApplyCheckUI6, Create<FriendReplyController>);

    // Loads the list of friends again. The sender may have ended the friendship a moment ago, and the cached list would still contain them.
    protected override IEnumerator Prepare()
    {
        yield return GameSystem.inst.friendDatas.Update(forceUpdate: true);
    }

    protected override void Fill(ApplyContentView page) =>
        page.DescriptionText.Value = $"{GetStringTable(ApplyPromptUI5, Markup.Escape(apply.name))}{GetStringTable(ApplyPromptUI6)}";

    protected override IEnumerator ReplyTask(bool isYes)
    {
        var friends = GameSystem.inst.friendDatas;
        var name = Markup.Escape(apply.name);
        // Starts as a failure, so a request that ends without calling back is reported as failed.
        var result = GAMEAPIRESULT_FAIL;
        // Nothing is sent to the server in this case, because there is no friendship left to
        // accept or decline.
        if (friends.IsFriend(apply.playerNo))
        {
            yield return OkDialog.Tell(title, ApplyPromptUI19, name);
            yield break;
        }
        // A yes without room goes to the server as a no, so the request is declined and the player
        // is told why. A no skips the check, since it needs no room.
        var hasNoRoom = isYes && friends.FriendNum >= FRIEND_MEMBER_MAX;
        yield return CommonUtilBase.WhileConnecting(CommonApi.AnswerApplicationFriend(answer => result = answer, apply.playerNo, isYes && !hasNoRoom));
        if (hasNoRoom)
            yield return OkDialog.Tell(title, ApplyPromptUI16);
        else if (result == GAMEAPIRESULT_ALREADY_REGISTED_BLACK_LIST)
            yield return OkDialog.Tell(ApplyPromptUI18, ApplyPromptUI20);
        else if (result != GAMEAPIRESULT_OK)
            yield return OkDialog.Tell(ApplyPromptUI18, ApplyPromptUI14);
        else if (isYes)
            yield return Befriend(apply.playerNo, GetStringTable(ApplyPromptUI17, name));
    }
}
