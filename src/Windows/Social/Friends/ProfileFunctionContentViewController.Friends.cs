/*
 * Registers two functions for player profiles when the module is loaded, along with a task that
 * forces an update of the friend list. Each function comes with a condition on the page and an
 * action, so the profile page needs no code of its own for friends.
 */
using System.Runtime.CompilerServices;
using static GELM.ProfileFunctionContentViewController.FunctionType;
using static StringTable.TableData;

namespace GELM;

// Functions on a profile that send a friend request or end a friendship.
public sealed partial class ProfileFunctionContentViewController
{
    [ModuleInitializer]
    internal static void RegisterFriends()
    {
        AddFacts(_ => Wait(GameSystem.inst.friendDatas.Update(forceUpdate: true)));
        // While a request to this player is still open, the last function returns a text;
        // otherwise it returns null.
        AddFunction(InviteFriend, FriendProfileUI10, page => page is { isMyProfile: false, isFriend: false, isBlackList: false },
            page => FriendApplyWindowController.Open(page.playerNo, page.profileInfo.character_name ?? "", page.Navigation), FriendApplyUI5,
            page => FriendManager.HasOpenQuestion(page.playerNo) ? StringTable.GetStringTable(FriendManagerUI7) : null);
        AddFunction(RemoveFriend, FriendProfileUI5, page => page.isFriend,
            page => GameSystem.inst.friendDatas.RemoveTask(page.playerNo, page.profileInfo.character_name ?? ""), FriendRemoveUI8);
    }

    /// <summary>
    /// Turns a task handle into an iterator, which is the form that AddFacts receives here.
    /// </summary>
    static System.Collections.IEnumerator Wait(TaskHandle? task)
    {
        yield return task;
    }
}
