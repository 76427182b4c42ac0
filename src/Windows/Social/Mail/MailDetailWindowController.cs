/*
 * Opens a letter and carries out what the player chooses to do with it. Create stores the letter,
 * StartWindow adds the page, and OnStartContent fills it and connects its buttons. Taking the
 * item, protecting and deleting run through Begin and Act, which allow one task at a time. Such a
 * task sets isDone once it has a result to report, and Act then closes the window. If the player
 * declines the question, isDone stays false and the window remains open.
 */
using System.Collections;
using static MailMenuWindow;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window of a letter. Every action closes it, and the list below is then loaded again.</summary>
public sealed class MailDetailWindowController : FrameWindowController
{
    MailInfo m_MailInfo;
    /// <summary>
    /// ProtectTask compares this with the maximum. It is counted when the window opens and not
    /// updated here.
    /// </summary>
    int m_protectCount;
    /// <summary>
    /// Set by End and by the failure branch of ReceiveItemTask; read by Act after the task has
    /// ended.
    /// </summary>
    bool isDone;

    public override string frameTitle => GetStringTable(MailMenuUI1);

    /// <param name="info">Letter to show.</param>
    /// <param name="protectCount">Number of protected letters in the same list.</param>
    /// <param name="navi">Stack of windows on which the window opens.</param>
    public static MailDetailWindowController Create(MailInfo info, int protectCount, FrameWindowNavigation? navi)
    {
        // Both fields must be filled before OnStartContent reads them.
        var window = Create<MailDetailWindowController>(navi);
        window.m_MailInfo = info;
        window.m_protectCount = protectCount;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        AddCategory(0, frameTitle, "GELM/MailWindow/MailDetailContent", UiWindowNameEnum.MailMenuWindow);
        SelectCategoryById(0);
        yield break;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        var page = (MailDetailContentView)info.contentView!;
        page.SetInfo(m_MailInfo);
        page.ProfileButton.OnClick.Add(() => ProfileWindowController.Create(m_MailInfo.player_no, navi: frameWindowNavigation));
        page.ReplyButton.OnClick.Add(() => MailCreateWindowController.CreateReply(m_MailInfo, frameWindowNavigation));
        page.EditButton.OnClick.Add(() => MailCreateWindowController.CreateDraft(m_MailInfo, frameWindowNavigation));
        page.ReceiveButton.OnClick.Add(() => Begin(ReceiveItemTask));
        page.ProtectButton.OnClick.Add(() => Begin(ProtectTask));
        page.DeleteButton.OnClick.Add(() => Begin(DeleteTask));
        // Marks a received letter as read when it is opened. The flag already_flg makes the
        // difference: without flags, the same call takes the item out. The answer is ignored, so
        // the page does not depend on it.
        if (!m_MailInfo.isSent && !m_MailInfo.is_already_read)
            CommonApi.MailGainItemStart(_ => { }, m_MailInfo.group, m_MailInfo.mail_no, protected_flg: null, already_flg: true);
    }

    /// <summary>Closes the window if its draft has been sent in the meantime. The draft's ID may already belong to another draft.</summary>
    public override void OnBackController()
    {
        // GetConserveMail returns saved drafts as well as those that failed to send, so a draft of
        // either kind keeps the window open as long as it exists.
        if (m_MailInfo.is_conserve && !MailListData.GetConserveMail(m_MailInfo.group).Contains(m_MailInfo))
            StartTask(CloseAfterwards());
    }

    // Waits a frame, because the window on top of this one is still closing.
    IEnumerator CloseAfterwards()
    {
        yield return null;
        Close();
    }

    void Begin(Func<IEnumerator> act)
    {
        // A press during a running task is dropped, so a double click cannot send the same request
        // twice.
        if (!taskBlockGroup.isBlocking)
            StartTask(Act(act));
    }

    IEnumerator Act(Func<IEnumerator> act)
    {
        // isDone is checked only after the whole task, including its closing dialog, has run.
        yield return taskBlockGroup.Blocking(TaskBlockGroup.defaultBlockKey, act);
        if (isDone)
            Close();
    }

    /// <summary>
    /// The result starts as a failure, so a missing answer counts as one. A failure can still come
    /// with a count above 0, when only some of the pieces fitted into the bag.
    /// </summary>
    IEnumerator ReceiveItemTask()
    {
        var isMeant = false;
        var result = GAMEAPIRESULT_FAIL;
        var count = 0;
        var thing = GlobalResources.instance.itemData.Find(m_MailInfo.appended_item_no);
        var isPet = thing is { isPet: true };
        yield return Ask(isPet ? NoticeMailUI18 : NoticeMailUI8, isPet ? NoticeMailUI19 : NoticeMailUI9, yes => isMeant = yes);
        if (!isMeant)
            yield break;
        yield return CommonUtilBase.WhileConnecting(MailListData.TakeOut((answer, taken) => (result, count) = (answer, taken), m_MailInfo));
        // Depends on the count and not on the result, because quests and the bar must also learn
        // of a partial removal.
        if (count > 0)
            yield return CommonUtilBase.WhileConnecting(MailListData.BagChanged(m_MailInfo.appended_item_no, count));
        if (result == GAMEAPIRESULT_OK)
            yield return End(isPet ? NoticeMailUI20 : NoticeMailUI10, isPet ? NoticeMailUI21 : thing is { isFurniture: true } ? NoticeMailUI34 : NoticeMailUI11, thing?.fullName);
        else
        {
            isDone = true;
            var reason = MailListData.RefusalText(result, thing);
            // If 4 of 10 pieces were taken, the dialog lists the 6 that stay, the reason, and then
            // the 4 taken. If none were taken, it gives only the reason.
            yield return OkDialog.Tell(NoticeMailUI12, count < 1 ? reason
                : $"{Line(m_MailInfo.appended_item_count - count)}\n{reason}\n\n{TakenOutBefore}\n{Line(count)}");
        }

        ItemCountPair Line(int count) => new(m_MailInfo.appended_item_no, count);
    }

    IEnumerator ProtectTask()
    {
        var isMeant = false;
        // The state to change to, so the same button protects and unprotects.
        var protect = !m_MailInfo.protected_flg;
        var result = GAMEAPIRESULT_FAIL;
        yield return Ask(protect ? FriendMailUI3 : FriendMailUI4, protect ? FriendMailUI9 : FriendMailUI10, yes => isMeant = yes);
        if (!isMeant)
            yield break;
        // The limit applies only to protecting. With a maximum of 50 and 50 letters protected, the
        // request is not sent. This path does not use End, so the window stays open.
        if (protect && m_protectCount >= GlobalResources.instance.constData.mailProtectMax)
        {
            yield return OkDialog.Tell(FriendMailUI13, FriendMailUI24);
            yield break;
        }
        yield return CommonUtilBase.WhileConnecting(
            CommonApi.MailGainItemStart(answer => result = answer, m_MailInfo.group, m_MailInfo.mail_no, protect, already_flg: null));
        // Only the chosen arm calls End. Failures do so as well, and therefore also close the
        // window.
        yield return (protect, result == GAMEAPIRESULT_OK) switch
        {
            (true, true) => End(FriendMailUI11, FriendMailUI12),
            (true, false) => End(FriendMailUI13, FriendMailUI14),
            (false, true) => End(FriendMailUI4, FriendMailUI15),
            _ => End(FriendMailUI16, FriendMailUI17),
        };
    }

    IEnumerator DeleteTask()
    {
        var isMeant = false;
        var result = GAMEAPIRESULT_FAIL;
        yield return Ask(FriendMailUI5, FriendMailUI18, yes => isMeant = yes).ForGood();
        if (!isMeant)
            yield break;
        // Drafts are deleted without a call to the server, so the result is set here. Saved and
        // failed drafts are separate kinds, and the right one must be given along with the number.
        if (m_MailInfo.is_conserve)
        {
            DeleteConserveMail(m_MailInfo.is_failed ? ConserveType.Failed : ConserveType.Conserve, (int)m_MailInfo.mail_no);
            result = GAMEAPIRESULT_OK;
        }
        else
            yield return CommonUtilBase.WhileConnecting(CommonApi.MailDeleteStart(answer => result = answer, m_MailInfo.group, m_MailInfo.mail_no));
        yield return result == GAMEAPIRESULT_OK ? End(FriendMailUI19, FriendMailUI20) : End(FriendMailUI21, FriendMailUI22);
    }

    /// <summary>
    /// The callback is the only way to learn the answer; callers start with false, so no answer
    /// means no.
    /// </summary>
    static YesNoDialog Ask(TableData title, TableData message, Action<bool> answer) => YesNoDialog.Create(answer, GetStringTable(title), GetStringTable(message));

    /// <summary>
    /// Tells the result and marks the task as done, so that Act closes the window after the dialog.
    /// </summary>
    OkDialog End(TableData title, TableData message, string? thing = null)
    {
        isDone = true;
        return OkDialog.Tell(title, message, thing);
    }
}
