using System.Collections;
using System.Runtime.CompilerServices;
using static MailGroup;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The player's letters, and two pages on which he writes some.</summary>
public sealed partial class MailWindowController : FrameWindowController
{
    public enum Categories { Friend, Guild, Alliance, GMMail, Create, CreateAttached }

    static readonly (Categories id, TableData name, string icon, MailGroup first, MailGroup second)[] lists =
    [
        (Categories.Friend, MailMenuUI2, "menu-friends", MailGroup.Friend, SelfSend),
        (Categories.Guild, MailMenuUI18, "menu-guild", Guild, SelfSendGuild),
        (Categories.Alliance, MailMenuUI21, "flag-blue", Alliance, SelfSendAlliance),
        (Categories.GMMail, MailMenuUI15, "menu-mail", GmNotice, GmPerson),
    ];

    Categories firstCategory;
    TaskHandle? show;

    public MailListData data { get; } = new();

    /// <summary>The list that is shown.</summary>
    public MailGroup nowGroup { get; private set; }

    public override string frameTitle => GetStringTable(MailMenuUI1);

    public static MailWindowController Create(FrameWindowNavigation? navigation, Categories firstCategory = Categories.Friend)
    {
        var window = Create<MailWindowController>(navigation);
        window.firstCategory = firstCategory;
        return window;
    }

    [ModuleInitializer]
    internal static void Register()
    {
        MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.MAIL, () => Create(null, Newest()).Object);
        ApplyMessage.Windows.Add(ApplyMessage.TYPE.MAIL, () => GameSystem.inst.nowWindowManager = Create(null, Newest()).Object);
        ApplyMessage.Windows.Add(ApplyMessage.TYPE.GM_MAIL, () => GameSystem.inst.nowWindowManager = Create(null, Categories.GMMail).Object);
    }

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        foreach (var (id, name, icon, _, _) in lists.Where(list => IsShown(list.id)))
            AddCategory(id, GetStringTable(name), "GELM/MailWindow/MailListContent",
                id == Categories.GMMail ? UiWindowNameEnum.NoticeMailMenuWindow : UiWindowNameEnum.MailMenuWindow)
                .categoryView.SetIcon(icon);
        AddCategory(Categories.Create, GetStringTable(MailMenuUI4), MailCreateContentView.Path, UiWindowNameEnum.MailMenuWindow).categoryView.SetIcon("menu-party");
        AddCategory(Categories.CreateAttached, GetStringTable(MailMenuUI19), MailCreateContentView.Path, UiWindowNameEnum.MailMenuWindow)
            .categoryView.SetIcon("item-scroll");
        yield return CommonUtilBase.WhileConnecting(UpdateBadges());
        SelectCategoryById(firstCategory);
    }

    public override void OnStartContent(CategoryInfo info)
    {
        show?.Stop();
        if (info.contentView is MailCreateContentView page)
        {
            if ((int)Categories.Create == info.id)
                MailCreateContentController.Begin<GroupMailCreateContentController>(this, page);
            else
                MailCreateContentController.Begin<AttachMailCreateContentController>(this, page);
            return;
        }
        var (view, list) = ((MailListContentView)info.contentView!, lists[info.id]);
        MailNotifyWindow.SetNotifyFlag((int)MailNotifyWindow.TypeOf(list.first), false);
        nowGroup = list.first;
        view.Tab1.OnValueChanged.Add(isOn => Turn(isOn, list.first));
        view.Tab2.OnValueChanged.Add(isOn => Turn(isOn, list.second));
        view.Tab1.SetSilently(true);
        Reload();

        void Turn(bool isOn, MailGroup group)
        {
            if (!isOn)
                return;
            nowGroup = group;
            view.ResetPage();
            Reload();
        }
    }

    /// <summary>A letter may have been read, emptied or deleted.</summary>
    public override void OnBackController() => Reload();

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (MailNotifyWindow.GetNotifyTrueCount() < 1)
            MenuIconExec.DeleteIcon(MenuIconDatas.IconKind.Mail);
    }

    // The town's letters come first only when nothing else is new.
    static Categories Newest() =>
        MailNotifyWindow.IsNew(MailNotifyWindow.NotifyType.GM) && MailNotifyWindow.GetNotifyTrueCount() == 1 ? Categories.GMMail : Categories.Friend;
}
