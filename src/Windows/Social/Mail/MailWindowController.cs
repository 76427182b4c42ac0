/*
 * Runs the mail window: up to four lists of letters with two tabs each, and two pages for writing.
 * StartWindow first finds out whether the alliance list is needed, then adds the categories, marks
 * the unread ones and selects the first. OnStartContent either begins a controller for writing, or
 * picks the group for nowGroup and calls Reload. Reload runs Show, which loads both tabs, renews
 * the notification flag and fills the view. A change of tab, a closed letter and a bulk receipt
 * lead back to Reload.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static MailGroup;
using static ServerApiResult;
using static StringTable.TableData;
using static StringTable;

namespace GELM;

/// <summary>The window of the player's letters, with two pages for writing new ones.</summary>
public sealed class MailWindowController : FrameWindowController
{
    public enum Categories { Friend, Guild, Alliance, GMMail, Create, CreateAttached }

    /// <summary>
    /// The category number is used as the index, so the rows must stand in the order of the first
    /// four values of Categories. Create and CreateAttached have no row and must come after these.
    /// </summary>
    static readonly (Categories id, TableData name, string icon, MailGroup first, MailGroup second)[] lists =
    [
        (Categories.Friend, MailMenuUI2, "menu-friends", MailGroup.Friend, SelfSend),
        (Categories.Guild, MailMenuUI18, "menu-guild", Guild, SelfSendGuild),
        (Categories.Alliance, MailMenuUI21, "flag-blue", Alliance, SelfSendAlliance),
        (Categories.GMMail, MailMenuUI15, "menu-mail", GmNotice, GmPerson),
    ];

    Categories firstCategory;
    /// <summary>
    /// Settled by LookForAlliance before StartWindow asks IsShown for the first time.
    /// </summary>
    bool hasAlliance;
    /// <summary>
    /// The running Show. Reload replaces it and OnStartContent stops it, so that a late answer
    /// cannot fill a page that was left.
    /// </summary>
    TaskHandle? show;

    public MailListData data { get; } = new();

    /// <summary>Group of letters that is shown.</summary>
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
        // Newest is called inside the callback, so it looks for new letters when the window is
        // opened, not at registration.
        MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.MAIL, () => Create(null, Newest()).Object);
        ApplyMessage.Windows.Add(ApplyMessage.TYPE.MAIL, () => GameSystem.inst.nowWindowManager = Create(null, Newest()).Object);
        ApplyMessage.Windows.Add(ApplyMessage.TYPE.GM_MAIL, () => GameSystem.inst.nowWindowManager = Create(null, Categories.GMMail).Object);
    }

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        yield return CommonUtilBase.WhileConnecting(LookForAlliance());
        foreach (var (id, name, icon, _, _) in lists.Where(list => IsShown(list.id)))
            AddCategory(id, GetStringTable(name), "GELM/MailWindow/MailListContent",
                id == Categories.GMMail ? UiWindowNameEnum.NoticeMailMenuWindow : UiWindowNameEnum.MailMenuWindow)
                .categoryView.SetIcon(icon);
        AddCategory(Categories.Create, GetStringTable(MailMenuUI4), MailCreateContentView.Path, UiWindowNameEnum.MailMenuWindow).categoryView.SetIcon("menu-party");
        AddCategory(Categories.CreateAttached, GetStringTable(MailMenuUI19), MailCreateContentView.Path, UiWindowNameEnum.MailMenuWindow)
            .categoryView.SetIcon("item-scroll");
        yield return CommonUtilBase.WhileConnecting(UpdateBadges());
        SelectCategoryById(firstCategory);
        // Refreshes the list when a new letter arrives. If another window covers the list, this happens when that window closes.
        Follow(MailNotifyWindow.onNewMail, () =>
        {
            // This happens even while the list is covered; only the reload depends on the focus.
            data.Forget();
            if (CanvasManager.instance.focusedUIPanel == frameWindow)
                Reload();
        });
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
        var view = (MailListContentView)info.contentView!;
        var list = lists[info.id];
        // Opening the list clears its mark. Show sets it again after loading if there is still a
        // reason.
        MailNotifyWindow.SetNotifyFlag((int)MailNotifyWindow.TypeOf(list.first), false);
        // Unread letters from the game's operators to this player alone are shown first, because they may contain items.
        nowGroup = list.second == GmPerson && data.IsUnread(GmPerson) ? GmPerson : list.first;
        view.Tab1.OnValueChanged.Add(isOn => Turn(isOn, list.first));
        view.Tab2.OnValueChanged.Add(isOn => Turn(isOn, list.second));
        (nowGroup == list.first ? view.Tab1 : view.Tab2).SetSilently(true);
        // The tab was set silently, so Turn has not run and the first load starts here.
        Reload();

        void Turn(bool isOn, MailGroup group)
        {
            // The tab that goes off also reports its change; without this check its group could be
            // shown again.
            if (!isOn)
                return;
            nowGroup = group;
            view.ResetPage();
            Reload();
        }
    }

    /// <summary>Refreshes the list after a letter was open, because it may have been read, emptied or deleted.</summary>
    public override void OnBackController() => Reload();

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (MailNotifyWindow.GetNotifyTrueCount() < 1)
            MenuIconExec.DeleteIcon(MenuIconDatas.IconKind.Mail);
    }

    // The first list of letters with something new.
    static Categories Newest() => Array.Find(lists, list => MailNotifyWindow.IsNew(MailNotifyWindow.TypeOf(list.first))).id;

    // Loads the lists of letters, and reads all letters of a list at once.

    // Loads the list again. If a former request is still running, it is stopped.
    void Reload()
    {
        if (currentCategoryInfo is { contentView: MailListContentView view } info && view.Exists())
            RestartTask(ref show, Show(view, lists[info.id].first, lists[info.id].second, nowGroup));
    }

    IEnumerator Show(MailListContentView view, MailGroup first, MailGroup second, MailGroup group)
    {
        MailListData.Contents? contents = null, others = null;
        // The shown group is fetched anew, while the other tab needs little more than its counts
        // and may use what was loaded before.
        yield return CommonUtilBase.WhileConnecting(data.GetMail(found => contents = found, group, isForceUpdate: true));
        yield return data.GetMail(found => others = found, group == first ? second : first, isForceUpdate: false);
        yield return UpdateBadges();
        contents ??= new([]);
        var isOfTown = first == GmNotice;
        // Keeps the mark for new letters as long as a letter still contains an item, or the other tab has unread letters.
        var type = MailNotifyWindow.TypeOf(first);
        // On the first tab of the guild list, only an item in a received letter sets the flag,
        // because unread letters in the sent group do not matter. On its second tab, others holds
        // the received letters, and an unread one counts as well, provided that IsNew holds.
        MailNotifyWindow.SetNotifyFlag((int)type, data.HasGift(first) || isOfTown && data.HasGift(second)
            || (isOfTown || group != first) && others is { isUnread: true } && MailNotifyWindow.IsNew(type));
        var (inFirst, inSecond) = group == first ? (contents, others) : (others, contents);
        MailListContentView.SetTabText(view.Tab1, isOfTown ? MailMenuUI11 : MailMenuUI6, inFirst?.unreadCount ?? 0);
        // For letters between players, the second tab counts those that failed to be sent instead
        // of unread ones.
        MailListContentView.SetTabText(view.Tab2, isOfTown ? MailMenuUI12 : MailMenuUI7, isOfTown ? inSecond?.unreadCount ?? 0 : MailListData.GetFailedMailNum(second));
        view.SetBarInfo(contents.infoList, mail => MailDetailWindowController.Create(mail, contents.protectedCount, frameWindowNavigation),
            group is MailGroup.Friend or Guild or Alliance ? mail => MailCreateWindowController.CreateReply(mail, frameWindowNavigation) : null);

        var button = view.BulkReceiptButton;
        // The second tab of a player list holds the player's own letters, so there is nothing to
        // collect.
        button.Object.Active = isOfTown || group == first;
        UIUtil.Valid(button, contents.isUnread || contents.isItemUnreceived);
        button.OnClick.Clear();
        button.OnClick.Add(() =>
        {
            StartTask(taskBlockGroup.Alone(() => BulkReceiptTask(contents)));
        });
    }

    IEnumerator BulkReceiptTask(MailListData.Contents contents)
    {
        // Title of the result if none of the letters contained an item.
        var title = NoticeMailUI10;
        var message = GetStringTable(contents.isItemUnreceived ? NoticeMailUI11 : NoticeMailUI17);
        var taken = new List<(int item, int count)>();
        var left = new List<(string reason, (int item, int count) thing)>();
        // A letter can be taken in part, so one call may add to both lists. If a letter holds 5
        // pieces and 3 are taken, count is 3 and result is not OK: taken gets 3, and left gets 2
        // with the reason.
        yield return CommonUtilBase.WhileConnecting(MailListData.BulkReceipt((result, count, mail) =>
        {
            // The item may be missing, hence the checks for null below.
            var item = GlobalResources.instance.itemData.Find(mail.appended_item_no);
            var isPet = item is { isPet: true };
            if (count > 0)
            {
                if (isPet)
                {
                    title = NoticeMailUI20;
                    message = GetStringTable(NoticeMailUI21);
                }
                taken.Add((mail.appended_item_no, count));
                InformTextWindow.ShowText(isPet ? item!.jpName : $"{item?.jpName} x {count}", isDuplicationCheck: false);
            }
            if (result != GAMEAPIRESULT_OK)
                left.Add((MailListData.RefusalText(result, item), (mail.appended_item_no, mail.appended_item_count - count)));
        }, contents));
        var things = Lines(taken);
        if (left.Count > 0)
        {
            title = NoticeMailUI12;
            // Things refused for the same reason share one block, with the reason below them.
            message = string.Join("\n\n", left.GroupBy(row => row.reason, row => row.thing).Select(rows => $"{Lines(rows)}\n{rows.Key}".TrimStart()));
            // Items that were taken get their own heading, so that they do not look refused.
            if (taken.Count > 0)
                things = $"{TakenOutBefore}\n{things}";
        }
        // TrimEnd removes the empty lines if nothing was taken.
        yield return OkDialog.Create(null, GetStringTable(title), $"{message}\n\n{things}".TrimEnd());
        Reload();
    }

    /// <summary>
    /// Adds up equal items: 2 and 3 pieces of one item become a single line with 5. Without things
    /// the result is an empty string.
    /// </summary>
    static string Lines(IEnumerable<(int item, int count)> things) =>
        string.Join('\n', things.GroupBy(thing => thing.item, thing => thing.count).Select(counts => new ItemCountPair(counts.Key, counts.Sum())));

    bool IsShown(Categories list) => list != Categories.Alliance || hasAlliance;

    // Also shows the list of alliance letters to players who have left their alliance, if they still have such letters.
    IEnumerator LookForAlliance()
    {
        // Members need no search. For others, one letter in either group is enough, and a result
        // of null counts as none.
        hasAlliance = PlayerController.inst.alliNo > 0;
        if (hasAlliance)
            yield break;
        foreach (var group in (MailGroup[])[Alliance, SelfSendAlliance])
            yield return data.GetMail(found => hasAlliance |= found is { infoList.Count: > 0 }, group, isForceUpdate: false);
    }

    /// <summary>Marks the tabs that contain unread letters.</summary>
    IEnumerator UpdateBadges()
    {
        // The array runs the query at once, so all tasks start before the first wait; with a lazy
        // query, each would start only after the one before.
        TaskHandle[] tasks = [.. lists.Where(list => IsShown(list.id))
            .Select(list => StartTask(UpdateBadge(list.id, list.id == Categories.GMMail ? [list.first, list.second] : [list.first])))];
        foreach (var task in tasks)
            yield return task;
    }

    /// <summary>
    /// In the GMMail category both tabs hold received letters, so one unread letter in either marks
    /// it; the other lists are judged by their first group alone.
    /// </summary>
    IEnumerator UpdateBadge(Categories id, MailGroup[] groups)
    {
        var isUnread = false;
        foreach (var group in groups)
            yield return data.GetMail(found => isUnread |= found is { isUnread: true }, group, isForceUpdate: false);
        SetCategoryNotifyIcon(id, isUnread);
    }
}
