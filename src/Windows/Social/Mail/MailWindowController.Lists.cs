/*
 * Loads the letters of the chosen tab into the list page and collects the contents of a whole list
 * at once. Reload starts Show, which fetches the groups of both tabs and refreshes the badges
 * before it fills the view. Show also ties the bulk button to the contents it has just loaded;
 * BulkReceiptTask works on these, tells the outcome and calls Reload, so that the page catches up.
 */
using System.Collections;
using static MailGroup;
using static ServerApiResult;
using static StringTable.TableData;

namespace GELM;

// The lists, and all letters of one at once.
public sealed partial class MailWindowController
{
    // What was asked for last is shown.
    void Reload()
    {
        // Does nothing while a page for writing is open or the view is gone. The category number
        // is also the index into lists.
        if (currentCategoryInfo is { contentView: MailListContentView view } info && view.Exists())
            RestartTask(ref show, Show(view, lists[info.id].first, lists[info.id].second, nowGroup));
    }

    IEnumerator Show(MailListContentView view, MailGroup first, MailGroup second, MailGroup group)
    {
        // Both stay null if the requests bring nothing; contents then becomes an empty list, and
        // others counts as 0 unread.
        MailListData.Contents? contents = null, others = null;
        yield return CommonUtilBase.WhileConnecting(data.GetMail(found => contents = found, group, isForceUpdate: true));
        yield return data.GetMail(found => others = found, group == first ? second : first, isForceUpdate: false);
        yield return UpdateBadges();
        contents ??= new([]);
        var isOfTown = first == GmNotice;
        // The shown group may belong to either tab, so the results are sorted by tab before the
        // counts are set.
        var (inFirst, inSecond) = group == first ? (contents, others) : (others, contents);
        MailListContentView.SetTabText(view.Tab1, isOfTown ? MailMenuUI11 : MailMenuUI6, inFirst?.unreadCount ?? 0);
        MailListContentView.SetTabText(view.Tab2, isOfTown ? MailMenuUI12 : MailMenuUI7, isOfTown ? inSecond?.unreadCount ?? 0 : MailListData.GetFailedMailNum(second));
        view.SetBarInfo(contents.infoList, mail => MailDetailWindowController.Create(mail, contents.protectedCount, frameWindowNavigation),
            group is MailGroup.Friend or Guild or Alliance ? mail => MailCreateWindowController.CreateReply(mail, frameWindowNavigation) : null);

        var button = view.BulkReceiptButton;
        button.Object.Active = isOfTown || group == first;
        UIUtil.Valid(button, contents.isUnread || contents.isItemUnreceived);
        // Show runs again on the same view, so an older handler would otherwise start a second
        // receipt with outdated contents.
        button.OnClick.Clear();
        button.OnClick.Add(() =>
        {
            if (!taskBlockGroup.isBlocking)
                StartTask(taskBlockGroup.Blocking(TaskBlockGroup.defaultBlockKey, () => BulkReceiptTask(contents)));
        });
    }

    IEnumerator BulkReceiptTask(MailListData.Contents contents)
    {
        // Notices bring nothing but news.
        var (title, message) = (NoticeMailUI10, contents.isItemUnreceived ? NoticeMailUI11 : NoticeMailUI17);
        // An ordinary item that is accepted leaves title and message alone, so an earlier refusal
        // stays visible in the dialog.
        yield return CommonUtilBase.WhileConnecting(MailListData.BulkReceipt((result, mail, item) =>
        {
            var isPet = item is { isPet: true };
            if (result == GAMEAPIRESULT_OK)
            {
                if (isPet)
                    (title, message) = (NoticeMailUI20, NoticeMailUI21);
                InformTextWindow.ShowText(isPet ? item!.jpName : $"{item?.jpName} x {mail.appended_item_count}", isDuplicationCheck: false);
            }
            else
                (title, message) = (NoticeMailUI12, !MailListData.IsBagFull(result) ? NoticeMailUI14 : isPet ? NoticeMailUI22 : NoticeMailUI13);
        }, contents));
        yield return OkDialog.Tell(title, message);
        Reload();
    }

    // Whoever belongs to no alliance gets no letters from one.
    static bool IsShown(Categories list) => list != Categories.Alliance || PlayerController.inst.alliNo > 0;

    /// <summary>Marks the lists in which something is unread.</summary>
    IEnumerator UpdateBadges()
    {
        // The array starts all tasks before the first wait, so no list has to wait for the one
        // before it.
        TaskHandle[] tasks = [.. lists.Where(list => IsShown(list.id))
            .Select(list => StartTask(UpdateBadge(list.id, list.id == Categories.GMMail ? [list.first, list.second] : [list.first])))];
        foreach (var task in tasks)
            yield return task;
    }

    IEnumerator UpdateBadge(Categories id, MailGroup[] groups)
    {
        var isUnread = false;
        foreach (var group in groups)
            yield return data.GetMail(found => isUnread |= found is { isUnread: true }, group, isForceUpdate: false);
        SetCategoryNotifyIcon(id, isUnread);
    }
}
