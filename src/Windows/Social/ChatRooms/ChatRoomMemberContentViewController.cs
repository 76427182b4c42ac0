/*
 * Shows who is in the player's room and lets the player leave it. UpdateContentTask loads the room
 * first and the members second, then the base class builds the rows and calls back into OnAddRow
 * for each row and OnAddedAll at the end. Leaving is confirmed first, and the window closes
 * afterwards whether or not the server agreed.
 */
using System.Collections;
using ChatRoom;
using static GetCharacterProfileRespons;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The page with the members of the player's chat room, and the button to leave it.</summary>
public sealed class ChatRoomMemberContentViewController : ChatRoomMembersController
{
    public static ChatRoomMemberContentViewController Create() =>
        UIUtil.CreateUI<ChatRoomMemberContentView>("GELM/ChatRoom/ChatRoomMemberContentView").Object.GetOrAdd<ChatRoomMemberContentViewController>();

    protected override void OnCreate()
    {
        base.OnCreate();
        View.execButton.OnClick.Add(() => StartTask(LeaveRoomInternal()));
    }

    protected override IEnumerator UpdateContentTask()
    {
        var result = GAMEAPIRESULT_FAIL;
        // Must come before GetMembers, which takes the group number from _chatGroupInfo.
        yield return CommonUtilBase.WhileConnecting(ChatRoomManager.GetRoomInfo(reply => (result, _chatGroupInfo) = (reply.result, reply.info)));
        // A group number of 0 is treated like a failed request: there is no room to show, so the
        // window closes.
        if (result != GAMEAPIRESULT_OK || _chatGroupInfo.groupNo == 0)
        {
            ShutDownWindow();
            yield break;
        }
        yield return CommonUtilBase.WhileConnecting(GetMembers());
        // The leader's button has its own text, matching the separate question in
        // LeaveRoomInternal.
        View.execButtonText.Value = GetStringTable(ChatRoomManager.Instance.IsRoomLeader ? ChatRoomUI18 : ChatRoomUI17);
        View.memberCountText.Value = $"{GetStringTable(GuildMemberInfoUI7)} {_chatGroupInfo.memberCount}/{ChatRoomManager.MAX_MEMBER_NUM}";
        UpdateMemberList();
    }

    protected override void OnAddRow(PlayerListCellView row, CharacterProfileInfo member)
    {
        // Sets the player's own row apart from the others by colour.
        if (member.character_no == PlayerController.inst.playerNo)
            row.nameText.Color = Color.Rgb(0x12625D);
    }

    /// <summary>
    /// Runs after the last row, so the bar for invitations ends up below the members. It is added
    /// only while the room has a free place.
    /// </summary>
    protected override void OnAddedAll(SceneObject list, int loginCount)
    {
        if (_memberInfoS.Length < ChatRoomManager.MAX_MEMBER_NUM)
        {
            var invite = TextBar.Create(list);
            invite.text.Value = GetStringTable(ChatRoomUI40);
            invite.button.OnClick.Add(() => ChatRoomFriendListWindowController.Create(frameWindowController.frameWindowNavigation));
        }
        ((ChatRoomMemberContentView)View).loginCountText.Value = $"{GetStringTable(GuildInfoUI27)} {loginCount}/{_chatGroupInfo.memberCount}";
    }

    IEnumerator LeaveRoomInternal()
    {
        var isSure = false;
        var isDissolved = false;
        var result = GAMEAPIRESULT_FAIL;
        // Read once before the question opens, so that its text and its form belong together even
        // if the leader changes meanwhile.
        var isLeader = ChatRoomManager.Instance.IsRoomLeader;
        var question = YesNoDialog.Create(isYes => isSure = isYes, GetStringTable(ChatRoomUI22), GetStringTable(isLeader ? ChatRoomUI39 : ChatRoomUI41));
        yield return isLeader ? question.ForGood() : question;
        if (!isSure)
            yield break;
        // Closes the window if the room has ended while the question was open. The player has already been told why.
        if (!ChatRoomManager.Instance.IsAcceptRoom)
        {
            ShutDownWindow();
            yield break;
        }
        yield return CommonUtilBase.WhileConnecting(ChatRoomManager.LeaveRoom(reply => (result, isDissolved) = (reply.result, reply.isDissolved)));
        // The reply picks one of four texts: success or failure, each for a room that was
        // dissolved or one that was merely left.
        var text = isDissolved ? ChatRoomUI23 : ChatRoomUI24;
        if (result != GAMEAPIRESULT_OK)
            text = isDissolved ? ChatRoomUI25 : ChatRoomUI26;
        yield return OkDialog.Tell(ChatRoomUI22, text);
        ShutDownWindow();
    }
}

public sealed class ChatRoomMemberContentView : ChatRoomMembersContentView
{
    [Bound] public Text loginCountText = null!;
}
