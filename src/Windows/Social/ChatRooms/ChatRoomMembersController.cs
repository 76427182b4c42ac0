/*
 * Holds what pages with a list of room members share: sorting, loading and building the rows. A
 * derived page sets _chatGroupInfo, waits for GetMembers and then calls UpdateMemberList. That
 * coroutine clears the list, loads one profile after another and adds a row for each, calling
 * OnAddRow and finally OnAddedAll for the page's own additions. Choosing another order repeats
 * only the building, with the members already loaded.
 */
using System.Collections;
using ChatRoom;
using static GetCharacterProfileRespons;
using static Morvik.SortUtil;
using ChatGroupMemberInfo = ChatGroupMemberListResponsePacket.ChatGroupMemberInfo;

namespace GELM;

/// <summary>Lists the members of a chat room. Each row appears as soon as the server has sent the member's profile.</summary>
public abstract class ChatRoomMembersController : ChatRoomPageController
{
    /// <summary>
    /// The index in the drop-down is used as the index in this array, so the titles are made from
    /// the same array.
    /// </summary>
    static readonly SortType[] _sortTypes =
        [SortType.Default, SortType.Name, SortType.LvAsc, SortType.LvDesc, SortType.Job, SortType.id, SortType.LoginAsc, SortType.LoginDesc];

    /// <summary>
    /// The running build, kept so that a new one can stop it. Two at once would mix their rows in
    /// one list.
    /// </summary>
    TaskHandle? _build;
    /// <summary>
    /// Must be filled before GetMembers and before the rows are built: it supplies the group number
    /// and tells who the owner is.
    /// </summary>
    protected ChatGroupInfoPacketData _chatGroupInfo;

    public ChatRoomMembersContentView View => Get<ChatRoomMembersContentView>()!;

    protected ChatGroupMemberInfo[] _memberInfoS { get; private set; } = [];

    protected override void OnCreate()
    {
        View.sortDropDown.AddOptions(SortTitles(_sortTypes));
        View.sortDropDown.OnValueChanged.Add(_ => UpdateMemberList());
    }

    protected TaskHandle GetMembers() => ChatRoomManager.GetMemberInfo(reply => _memberInfoS = reply.memberInfo!, _chatGroupInfo.groupNo);

    /// <summary>Builds the rows again in the chosen order. If an earlier call is still adding rows, it is stopped.</summary>
    protected void UpdateMemberList() => RestartTask(ref _build, UpdateMemberList(_sortTypes[View.sortDropDown.Value]));

    /// <summary>Called when a member's row has been filled.</summary>
    protected virtual void OnAddRow(PlayerListCellView row, CharacterProfileInfo member) { }

    /// <summary>Called when all rows have been added.</summary>
    protected virtual void OnAddedAll(SceneObject list, int loginCount) { }

    IEnumerator UpdateMemberList(SortType sortType)
    {
        var list = View.scrollView.Content!.Object;
        var loginCount = 0;
        // Copied first, because destroying rows changes the children being read. This also removes
        // whatever OnAddedAll put below the rows.
        foreach (var row in list.Children.ToArray())
            row.Destroy();
        foreach (var member in Sorted(sortType))
        {
            GetCharacterProfileRespons? profile = null;
            // Waits for each profile before asking for the next, so the rows appear in the sorted
            // order whatever time each reply takes.
            yield return CommonApi.GetCharacterProfileStart(reply => profile = reply, member.characterNo);
            // A member whose profile does not arrive gets no row and is not counted as online.
            if (profile is null)
                continue;
            var row = PlayerListCellViewController.Create();
            row.Object.SetParent(list, keepWorld: false);
            row.onClick.Add(_ => ProfileWindowController.Create(member.characterNo, navi: frameWindowController.frameWindowNavigation));
            yield return row.UpdateContents(profile, waitIconLoad: false);
            loginCount += profile.info.is_login ? 1 : 0;
            // The row may have been destroyed while its contents were loading, so it is checked
            // before it is touched again.
            if (row.Exists())
                Show(row.contentView, profile.info);
        }
        OnAddedAll(list, loginCount);
    }

    void Show(PlayerListCellView row, CharacterProfileInfo member)
    {
        // Someone online on channel 3 gets "ch3", with a further text if the auto-hunt flag is 1.
        // For members who are offline the row's text is left as it is.
        if (member.is_login)
            row.loginText.Value = $"ch{member.chanel_no}{(member.autohunt_flag == 1 ? $" {StringTable.GetStringTable(StringTable.TableData.PartyMemberInfoUI2)}" : "")}";
        // The crown marks the room's owner.
        if (member.character_no == _chatGroupInfo.ownerCharacterNo)
        {
            row.degreeIconImage.Enabled = true;
            row.degreeIconImage.Sprite = Sprites.Get("Icon", "CrownIcon");
        }
        OnAddRow(row, member);
    }

    List<ChatGroupMemberInfo> Sorted(SortType sortType)
    {
        // Sorts a copy, so that _memberInfoS keeps the server's order, which the default case
        // builds on.
        List<ChatGroupMemberInfo> members = [.. _memberInfoS];
        switch (sortType)
        {
            case SortType.Name: SortString(members, member => member.characterName); break;
            case SortType.LvAsc: SortNumberAsc(members, member => member.level, isSameChange: true); break;
            case SortType.LvDesc: SortNumberDesc(members, member => member.level, isSameChange: true); break;
            // A job that is not found gives null instead of a name, so the sort has to cope with
            // null keys.
            case SortType.Job: SortString(members, member => GlobalResources.instance.jobData.FindByJobID(member.feature_id)?.name); break;
            case SortType.id: SortNumberAsc(members, member => member.characterNo, isSameChange: true); break;
            // The last login comes as seconds since the Unix epoch.
            case SortType.LoginAsc: SortDateAsc(members, member => DateTimeOffset.FromUnixTimeSeconds(member.last_login_date).DateTime); break;
            case SortType.LoginDesc: SortDateDesc(members, member => DateTimeOffset.FromUnixTimeSeconds(member.last_login_date).DateTime); break;
            // False sorts before true, so the owner comes first, and the others keep their order
            // because OrderBy is stable. Members 7, 3, 9 with owner 9 become 9, 7, 3.
            default: return [.. members.OrderBy(member => member.characterNo != _chatGroupInfo.ownerCharacterNo)];
        }
        return members;
    }
}

public abstract class ChatRoomMembersContentView : FrameContentViewAbstract
{
    [Bound] public DropDown sortDropDown = null!;
    [Bound] public Text memberCountText = null!, execButtonText = null!;
    [Bound] public ScrollView scrollView = null!;
    [Bound] public Button execButton = null!;
}
