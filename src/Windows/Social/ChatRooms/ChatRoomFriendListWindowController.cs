/*
 * Offers the player's friends for an invitation to the current chat room. When its page starts,
 * the window loads the room's members and gives FriendListController a filter and a click action.
 * A click asks for confirmation and then hands the invitation to FriendManager.
 */
using System.Collections;
using ChatRoom;
using Friend;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window that invites friends to the player's chat room.</summary>
public sealed class ChatRoomFriendListWindowController : FrameWindowController
{
    readonly FriendListContent _friendListContent = new();

    public override string frameTitle => GetStringTable(PartyInviteUI8);

    public static ChatRoomFriendListWindowController Create(FrameWindowNavigation? navi) => Create<ChatRoomFriendListWindowController>(navi);

    protected override IEnumerator StartWindow()
    {
        ShowPage("GELM/Friend/FriendListContent", UiWindowNameEnum.ChatRoomWindow);
        yield break;
    }

    public override void OnStartContent(CategoryInfo info) => StartTask(UpdateInviteContent((FriendListContentView)info.contentView!));

    // Lists the friends who are online, because only they can join.
    IEnumerator UpdateInviteContent(FriendListContentView view)
    {
        // The room may have ended before the page starts, and without one there is nothing to
        // invite to.
        if (!ChatRoomManager.Instance.IsAcceptRoom)
        {
            Close();
            yield break;
        }
        // A set, because the filter below looks up each friend in it. Friends who are already in
        // the room are left out.
        HashSet<int> members = [];
        yield return CommonUtilBase.WhileConnecting(
            ChatRoomManager.GetMemberInfo(reply => members = [.. reply.memberInfo!.Select(member => member.characterNo)], ChatRoomManager.Instance.GroupNo));
        yield return new FriendListController(view, _friendListContent, this)
        {
            isChoice = true,
            exclusionFunc = friend => !friend.inLogined || members.Contains(friend.inCharaNo),
            onClickBarEvent = friend => StartTask(Invite(friend)),
        }.ContentUpdate();
    }

    IEnumerator Invite(PlayerListData friend)
    {
        var isSure = false;
        // The name is escaped so that characters in it are not read as markup.
        yield return YesNoDialog.Create(isYes => isSure = isYes, GetStringTable(ChatRoomUI43), GetStringTable(ChatRoomUI44, Markup.Escape(friend.inCharaName)));
        // A no leaves the list open for another choice. After a yes, ShutDown is handed over as
        // the callback.
        if (isSure)
            FriendManager.m_inst!.ChatRoomApplyTask(friend.inCharaNo, ShutDown);
    }
}
