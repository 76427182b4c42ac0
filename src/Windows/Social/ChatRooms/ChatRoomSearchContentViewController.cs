/*
 * Lists chat rooms that still take members and opens the detail window for the one that is
 * clicked. UpdateContentTask fetches the rooms and replaces the list's items. The keyword and the
 * lock toggle send no request: they set properties on ChatRoomList, whose IsFiltering then decides
 * which of the loaded rooms are shown. A click travels from the button of a ChatRoomCellView
 * through OnClickCell to the controller.
 */
using System.Collections;
using ChatRoom;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The page for finding chat rooms that look for members.</summary>
public sealed class ChatRoomSearchContentViewController : ChatRoomPageController
{
    public ChatRoomSearchContentView View => Get<ChatRoomSearchContentView>()!;

    public static ChatRoomSearchContentViewController Create() =>
        UIUtil.CreateUI<ChatRoomSearchContentView>("GELM/ChatRoom/ChatRoomSearchContentView").Object.GetOrAdd<ChatRoomSearchContentViewController>();

    protected override void OnCreate()
    {
        var view = View;
        var list = View.roomList;
        list.Initialize();
        list.OnClickCell.Add(room => ChatRoomRecruitDetailWindowController.Create(room, frameWindowController.frameWindowNavigation));
        // Filters with each letter. If the list only changed when a row is pressed, that press would be for another row.
        view.keywordInput.OnValueChanged.Add(keyword =>
        {
            list.Keyword = keyword;
            list.UpdateContent();
        });
        view.lockToggle.OnValueChanged.Add(isLocked =>
        {
            list.IsLockRoomOnly = isLocked;
            list.UpdateContent();
        });
        view.updateButton.OnClick.Add(UpdateContent);
    }

    // If the server does not answer, the rooms found before stay in the list.
    protected override IEnumerator UpdateContentTask()
    {
        var list = View.roomList;
        yield return CommonUtilBase.WhileConnecting(ChatRoomManager.GetRoomList(reply =>
        {
            // Clears only inside the reply, which is what keeps the old rooms when no answer
            // comes.
            list.Clear();
            // A room with 3 of 10 members is kept. One with 50 of 50 is dropped, even if it is
            // still marked as recruiting.
            list.AddRangeItem(reply.chatGroupInfo!.Where(room => room.isRecruiting && room.memberCount < room.wantedMemberCount));
        }, ""));
        list.UpdateContent();
    }
}

public sealed class ChatRoomSearchContentView : FrameContentViewAbstract
{
    [Bound] public InputField keywordInput = null!;
    [Bound] public Toggle lockToggle = null!;
    [Bound] public Button updateButton = null!;
    [Bound] public ChatRoomList roomList = null!;
}

/// <summary>The list of chat rooms, which shows either those with a password or those without.</summary>
public sealed class ChatRoomList : ListCellViewAbstract<long, ChatGroupInfoPacketData>
{
    public string Keyword { get; set; } = "";
    public bool IsLockRoomOnly { get; set; }
    public GameEvent<ChatGroupInfoPacketData> OnClickCell { get; } = new();

    /// <summary>
    /// The index counts only the rows that pass the filter, and displayIndexes turns it into a
    /// position in allItems. If only items 1 and 4 pass, index 1 leads to allItems[4].
    /// </summary>
    protected override void OnLoadCell(SceneObject cell, int index)
    {
        var view = cell.Get<ChatRoomCellView>()!;
        var room = allItems[displayIndexes[index]];
        view.Show(room);
        // A cell can be loaded again for another room. Without this, a click would also raise the
        // event for the room it showed before.
        view.button.OnClick.Clear();
        view.button.OnClick.Add(() => OnClickCell.Raise(room));
    }

    protected override void OnUnLoadCell(SceneObject cell, int index) { }

    /// <summary>
    /// True means that the room is left out. With IsLockRoomOnly off, a locked room gives true !=
    /// false and is hidden, whatever its comment says. An unlocked one is hidden only if its
    /// comment lacks the keyword.
    /// </summary>
    protected override bool IsFiltering(ChatGroupInfoPacketData room) =>
        room.isPasswordLock != IsLockRoomOnly || !Keyword.IsFoundIn(room.comment);

    protected override long GetKey(ChatGroupInfoPacketData room) => room.groupNo;
}

public sealed class ChatRoomCellView : Component
{
    [Bound] Image _keyImage = null!;
    [Bound] Text _commentText = null!, _groupNoText = null!, _remainingAmountText = null!, _leaderNameText = null!, _memberNumText = null!;

    [field: Bound] public Button button { get; } = null!;

    /// <summary>
    /// Sets each text and the key image on every call, so nothing remains from a room the cell
    /// showed before. A room with 3 of 10 members shows 7 places left and "3/10".
    /// </summary>
    public void Show(ChatGroupInfoPacketData room)
    {
        _keyImage.Object.Active = room.isPasswordLock;
        // Escaped, so that markup in a comment appears as plain text instead of changing the row.
        _commentText.Value = Markup.Escape(room.comment ?? "");
        _groupNoText.Value = $"ID:{room.groupNo}";
        _remainingAmountText.Value = $"{GetStringTable(PartyCreateUI3)}: {room.wantedMemberCount - room.memberCount}";
        _leaderNameText.Value = Markup.Escape(room.ownerCharacterName ?? "");
        _memberNumText.Value = $"{room.memberCount}/{room.wantedMemberCount}";
    }
}
