using System.Collections;
using System.Runtime.CompilerServices;
using ChatRoom;
using static GELM.ChatRoomMenuWindowController.CategoryType;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window of chat rooms, in which players find a room, open one, or manage their own room.</summary>
public sealed class ChatRoomMenuWindowController : FrameWindowController
{
    public enum CategoryType
    {
        Search,
        Member,
        Create,
    }

    static readonly CategoryType[] _categoryTypes = [Search, Member, CategoryType.Create];

    public override string frameTitle => GetStringTable(ChatRoomUI54);

    static int CREATE_NEED_LV => GlobalResources.instance.constData.chatRoomCreateNeedLv;

    static ChatRoomManager Rooms => ChatRoomManager.Instance;

    [ModuleInitializer]
    internal static void Register() => MenuIconExec.AddAction(MenuIconDatas.IconKind.ChatRoom, () => GameSystem.inst.nowWindowManager = Create().Object);

    public static ChatRoomMenuWindowController Create(FrameWindowNavigation? navi = null) => Create<ChatRoomMenuWindowController>(navi);

    /// <summary>Whether a page is shown. Some are only for members of a room, others only for players without one.</summary>
    public static bool CanShowCategory(CategoryType category) => category switch
    {
        Search => !Rooms.IsAcceptRoom,
        Member => Rooms.IsAcceptRoom,
        CategoryType.Create => !Rooms.IsAcceptRoom || Rooms.IsRoomLeader,
        _ => false,
    };

    // Refreshes the window when the server reports a change, such as a new member or the player's own expulsion.
    protected override void OnCreate()
    {
        base.OnCreate();
        Follow(NetManager.onNotified, key =>
        {
            if (key.Contains("chatgroup"))
                StartTask(LookAgain());
        });
    }

    // Refreshes the page, except while the leader is writing the text for the search for members.
    IEnumerator LookAgain()
    {
        yield return Rooms.CheckAcceptRoom();
        if (canClose && isInFront && currentCategoryInfo is { } page
            && (page.id == (int)Member || Rooms is { IsRoomLeader: true, IsRecruiting: true } || !CanShowCategory((CategoryType)page.id)))
            OnBackController();
    }

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        yield return CommonUtilBase.WhileConnecting(Rooms.CheckAcceptRoom());
        UpdateCategoryList();
    }

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info) => (CategoryType)info.id switch
    {
        Search => ChatRoomSearchContentViewController.Create().View,
        Member => ChatRoomMemberContentViewController.Create().View,
        _ => CreatePage().View,
    };

    public override bool ChangeContent(CategoryInfo? prev, CategoryInfo? next)
    {
        if (next is not null && !CanShowCategory((CategoryType)next.id))
        {
            UpdateCategoryList();
            return false;
        }
        if (next?.id == (int)CategoryType.Create && PlayerController.inst.playerStatus.level < CREATE_NEED_LV)
        {
            OkDialog.Tell(ChatRoomUI5, ChatRoomUI55, CREATE_NEED_LV);
            return false;
        }
        return base.ChangeContent(prev, next);
    }

    public override void OnStartContent(CategoryInfo info)
    {
        if (CanShowCategory((CategoryType)info.id))
            ((ChatRoomPageController)info.contentViewController!).UpdateContent();
        else
            UpdateCategoryList();
    }

    /// <summary>Refreshes the page after another window has closed, because members may have left the room.</summary>
    public override void OnBackController()
    {
        if (currentCategoryInfo is { } info)
            OnStartContent(info);
    }

    ChatRoomCreateContentViewController CreatePage()
    {
        var page = ChatRoomCreateContentViewController.Create();
        page.onUpdateContentEvent.Add(UpdateCreateCategoryName);
        return page;
    }

    void UpdateCategoryList()
    {
        ClearCategory();
        foreach (var type in _categoryTypes.Where(CanShowCategory))
        {
            var name = type switch { Search => GetStringTable(ChatRoomUI2), Member => GetStringTable(ChatRoomUI16), _ => "" };
            AddCategory((int)type, name, "", UiWindowNameEnum.ChatRoomWindow);
        }
        UpdateCreateCategoryName();
        SelectCategoryByIndex(0);
    }

    void UpdateCreateCategoryName() => FindCategoryInfoById((int)CategoryType.Create)?.categoryView.titleText.Value =
        GetStringTable(!Rooms.IsAcceptRoom ? ChatRoomUI3 : Rooms.IsRecruiting ? PartyCreateUI12 : PartyCreateUI11);
}

/// <summary>Base class of the pages about chat rooms. The component sits on the page's root object.</summary>
public abstract class ChatRoomPageController : FrameContentViewControllerAbstract
{
    /// <summary>Loads the page's data again. Coroutines of the page that are still running are stopped.</summary>
    public void UpdateContent()
    {
        StopAllTasks();
        StartTask(UpdateContentTask());
    }

    protected abstract IEnumerator UpdateContentTask();

    protected void ShutDownWindow() => frameWindowController.ShutDown_Public();
}
