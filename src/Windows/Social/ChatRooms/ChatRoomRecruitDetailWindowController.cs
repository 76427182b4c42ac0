/*
 * Shows one chat room with its members and lets the player join it. Create stores the room's data
 * in the window, and CreateContent hands the same data to the page it builds. OnStartContent
 * starts the page's update, which fills the texts from that data and then asks the server for the
 * members. The join button runs JoinRoomTask, which asks for a password if the room is locked and
 * closes the window once the server has accepted.
 */
using System.Collections;
using ChatRoom;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window that shows a chat room before the player joins it.</summary>
public sealed class ChatRoomRecruitDetailWindowController : FrameWindowController
{
    ChatGroupInfoPacketData _chatGroupInfo;

    public override string frameTitle => GetStringTable(ChatRoomUI15);

    public static ChatRoomRecruitDetailWindowController Create(ChatGroupInfoPacketData room, FrameWindowNavigation? navi)
    {
        var window = Create<ChatRoomRecruitDetailWindowController>(navi);
        // CreateContent reads this field without a check, so it has to be set before the category
        // is selected.
        window._chatGroupInfo = room;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        AddCategory(0, GetStringTable(ChatRoomUI13), "", UiWindowNameEnum.ChatRoomWindow);
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        // Uses the id given to AddCategory above, so both numbers have to stay equal.
        SelectCategoryById(0);
        yield break;
    }

    /// <summary>
    /// Builds the page in code, because the page needs the room. The category is not looked at,
    /// since this window adds only one.
    /// </summary>
    public override FrameContentViewAbstract? CreateContent(CategoryInfo info) => ChatRoomRecruitDetailContentViewController.Create(_chatGroupInfo).View;

    public override void OnStartContent(CategoryInfo info) => ((ChatRoomPageController)info.contentViewController!).UpdateContent();

    /// <summary>Builds the list again after a member's profile was open, because hidden windows stop adding rows.</summary>
    public override void OnBackController() => OnStartContent(currentCategoryInfo!);
}

public sealed class ChatRoomRecruitDetailContentViewController : ChatRoomMembersController
{
    public static ChatRoomRecruitDetailContentViewController Create(ChatGroupInfoPacketData room)
    {
        var page = UIUtil.CreateUI<ChatRoomRecruitDetailContentView>("GELM/ChatRoom/ChatRoomRecruitDetailContentView").Object
            .GetOrAdd<ChatRoomRecruitDetailContentViewController>();
        page._chatGroupInfo = room;
        return page;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        View.execButton.OnClick.Add(() => StartTask(JoinRoomTask()));
    }

    /// <summary>
    /// Fills the texts before the request, so they show the counts the window was opened with. Only
    /// the member list waits for the server.
    /// </summary>
    protected override IEnumerator UpdateContentTask()
    {
        var view = (ChatRoomRecruitDetailContentView)View;
        var room = _chatGroupInfo;
        view.commentText.Value = Markup.Escape(room.comment ?? "");
        // Places still free: 12 members of 50 wanted gives 38.
        view.amountText.Value = $"{room.wantedMemberCount - room.memberCount}";
        view.memberCountText.Value = $"{GetStringTable(GuildMemberInfoUI7)} {room.memberCount}/{room.wantedMemberCount}";
        yield return CommonUtilBase.WhileConnecting(GetMembers());
        UpdateMemberList();
    }

    IEnumerator JoinRoomTask()
    {
        // Starts as a failure, so the player is told that joining failed even if no reply ever
        // sets it.
        var result = GAMEAPIRESULT_FAIL;
        var password = "";
        if (_chatGroupInfo.isPasswordLock)
        {
            TextInputDialog.Result? answer = null;
            yield return TextInputDialog.Create(entry => answer = entry, GetStringTable(ChatRoomUI34), GetStringTable(ChatRoomUI10), GetStringTable(ChatRoomUI10));
            // Covers both a dialog that gave no answer (null) and one that was cancelled. Neither
            // sends a request.
            if (answer is not { result: true })
                yield break;
            password = answer.input;
        }
        yield return CommonUtilBase.WhileConnecting(ChatRoomManager.AcceptRoom(reply => result = reply.result, _chatGroupInfo.groupNo, password));
        yield return OkDialog.Tell(ChatRoomUI34, result == GAMEAPIRESULT_OK ? ChatRoomUI35 : ChatRoomUI36);
        // After a refusal, such as for a wrong password, the window stays open and the player can
        // try again.
        if (result == GAMEAPIRESULT_OK)
            ShutDownWindow();
    }
}

public sealed class ChatRoomRecruitDetailContentView : ChatRoomMembersContentView
{
    [Bound] public Text commentText = null!, amountText = null!;
}
