/*
 * Drives one page that serves three situations: opening a room, starting the search for members
 * and stopping it. UpdateContentTask asks ChatRoomManager which one applies, and Offer then sets
 * the button's action, its text and whether the fields can be edited. Starting and stopping both
 * go through Change, which sends the settings and reloads the page on success. The member count
 * and password from the last load are kept, because later requests are worked out from them.
 */
using System.Collections;
using ChatRoom;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The page for opening a chat room. The room's leader also starts and ends the search for members here.</summary>
public sealed class ChatRoomCreateContentViewController : ChatRoomPageController
{
    /// <summary>
    /// Starts at 1 for the player who opens the room.
    /// </summary>
    int _memberCount = 1;
    /// <summary>
    /// The password as last loaded, kept to tell whether the leader has edited the field.
    /// </summary>
    string _password = "";
    Func<IEnumerator>? execButtonAction;

    public GameEvent onUpdateContentEvent { get; } = new();

    /// <summary>Number of members that can still join.</summary>
    public int remainingWantedMemberCount
    {
        get => View.amountCountInput.nowCount;
        set => View.amountCountInput.nowCount = value;
    }

    public ChatRoomCreateContentView View => Get<ChatRoomCreateContentView>()!;

    /// <summary>
    /// The server gets the total size, not the free places: 3 members and 2 places to fill give 5,
    /// or the room's maximum if that is lower.
    /// </summary>
    int WantedMembers => Math.Min(remainingWantedMemberCount + _memberCount, ChatRoomManager.MAX_MEMBER_NUM);

    public static ChatRoomCreateContentViewController Create() =>
        UIUtil.CreateUI<ChatRoomCreateContentView>("GELM/ChatRoom/ChatRoomCreateContentView").Object.GetOrAdd<ChatRoomCreateContentViewController>();

    protected override void OnCreate()
    {
        var view = View;
        remainingWantedMemberCount = ChatRoomManager.MAX_MEMBER_NUM - 1;
        view.commentInput.Text = GetStringTable(ChatRoomUI7);
        view.commentInput.OnEndEdit.Add(text => view.commentInput.SetSilently(CommonUtilBase.ReplaceUserInputText(text, permitNewLine: false)));
        // The action is looked up at the click, so Offer can replace it without touching this
        // listener.
        view.execButton.OnClick.Add(() =>
        {
            if (execButtonAction is { } run)
                StartTask(run());
        });
    }

    protected override IEnumerator UpdateContentTask()
    {
        var view = View;
        var rooms = ChatRoomManager.Instance;
        // Raised before the first wait, so the menu window renames its category even if the room's
        // data fails to load.
        onUpdateContentEvent.Raise();
        if (!rooms.IsAcceptRoom)
        {
            Offer(CreateRoomTask, ChatRoomUI3, isEnabled: true);
            yield break;
        }
        ChatGroupInfoPacketData? room = null;
        // A failed request leaves room null. The fields then keep their contents, but the button
        // is still set below from what ChatRoomManager knows.
        yield return CommonUtilBase.WhileConnecting(ChatRoomManager.GetRoomInfo(reply => room = reply.result == GAMEAPIRESULT_OK ? reply.info : null));
        if (room is { } info)
        {
            _memberCount = info.memberCount;
            view.commentInput.Text = info.comment ?? "";
            // Field and _password get the same value, so that a difference between them later
            // means an edit.
            view.passwordInput.Text = _password = info.isPasswordLock ? rooms.GetChatRoomPassword() : "";
        }
        if (rooms.IsRecruiting)
            Offer(StopRecruitTask, PartyCreateUI12, isEnabled: false);
        else
            Offer(StartRecruitTask, PartyCreateUI11, isEnabled: true);
        // Set after Offer, which has just fitted the limits to the new member count. A wanted size
        // of 5 with 3 members gives 2.
        if (room is { } wanted)
            remainingWantedMemberCount = wanted.wantedMemberCount - wanted.memberCount;
    }

    void Offer(Func<IEnumerator> action, TableData text, bool isEnabled)
    {
        execButtonAction = action;
        View.execButtonText.Value = GetStringTable(text);
        ChangeEnableInput(isEnabled);
    }

    /// <summary>
    /// Locks or frees the fields and fits the limits of the count to the places left. While a
    /// search runs the fields are locked and only show its settings.
    /// </summary>
    void ChangeEnableInput(bool isEnabled)
    {
        var view = View;
        var amount = View.amountCountInput;
        foreach (var input in (InputField[])[view.commentInput, view.passwordInput, amount.inputField!])
            input.Interactable = isEnabled;
        amount.downButton.Object.Active = isEnabled;
        amount.upButton.Object.Active = isEnabled;
        // While a room is looking for members, the number of members that can still join may fall to 0.
        amount.minCount = 0;
        amount.maxCount = ChatRoomManager.MAX_MEMBER_NUM - _memberCount;
        // At least one more member must be wanted while the fields can be edited.
        amount.minCount = isEnabled ? 1 : 0;
    }

    IEnumerator CreateRoomTask()
    {
        var isSure = false;
        var result = GAMEAPIRESULT_FAIL;
        yield return YesNoDialog.Create(isYes => isSure = isYes, GetStringTable(ChatRoomUI3), GetStringTable(ChatRoomUI42));
        if (!isSure)
            yield break;
        // The count still holds only the player here, so 4 wanted members make a room for 5.
        yield return CommonUtilBase.WhileConnecting(
            ChatRoomManager.CreateRoom(reply => result = reply.result, View.commentInput.Text, View.passwordInput.Text, WantedMembers));
        yield return OkDialog.Tell(ChatRoomUI3, result == GAMEAPIRESULT_OK ? ChatRoomUI27 : ChatRoomUI30);
        // After a failure the window stays open with everything the player has typed.
        if (result == GAMEAPIRESULT_OK)
            ShutDownWindow();
    }

    // Starts the search for members. The password is only sent if the leader has changed it, because this device may not know the current
    // one.
    IEnumerator StartRecruitTask()
    {
        // Members may have joined or left while the leader was writing, so their number is loaded again.
        yield return CommonUtilBase.WhileConnecting(
            ChatRoomManager.GetRoomInfo(reply => _memberCount = reply.result == GAMEAPIRESULT_OK ? reply.info.memberCount : _memberCount));
        // Null stands for an unchanged password. An edited field is sent as it is, even if it has
        // been cleared.
        yield return Change(View.passwordInput.Text == _password ? null : View.passwordInput.Text, isRecruiting: true, ChatRoomUI28, ChatRoomUI31);
    }

    /// <summary>
    /// Sends the comment and size again but leaves the password alone.
    /// </summary>
    IEnumerator StopRecruitTask() => Change(null, isRecruiting: false, ChatRoomUI29, ChatRoomUI32);

    /// <summary>
    /// Sends the settings together with the new search state. The separate flag tells the server
    /// whether the password is to be changed, since null itself is sent as an empty text.
    /// </summary>
    IEnumerator Change(string? password, bool isRecruiting, TableData done, TableData failed)
    {
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(ChatRoomManager.ChangeRoomInfo(reply => result = reply.result, View.commentInput.Text,
            password is not null, password ?? "", WantedMembers, isRecruiting));
        yield return OkDialog.Tell(ChatRoomUI33, result == GAMEAPIRESULT_OK ? done : failed);
        // Must stay the last step, because UpdateContent stops the page's running tasks, and this
        // is one of them. The reload then swaps the button between start and stop.
        if (result == GAMEAPIRESULT_OK)
            UpdateContent();
    }
}

public sealed class ChatRoomCreateContentView : FrameContentViewAbstract
{
    [Bound] public InputField commentInput = null!, passwordInput = null!;
    [Bound] public CountInput amountCountInput = null!;
    [Bound] public Button execButton = null!;
    [Bound] public Text execButtonText = null!;
}
