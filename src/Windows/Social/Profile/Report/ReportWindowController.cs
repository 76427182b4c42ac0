/*
 * Shows the reported player's name and chat line with a field for the reporter's own text, and
 * sends all of it to the server. Create stores the data, StartWindow adds and selects the only
 * page, and OnStartContent fills that page and connects its button to ReportApply. ReportApply
 * runs once per accepted click and uses m_IsCheckReport to tell the first from the second. The
 * outcome stays in m_IsApply until OnDestroy passes it to the callback.
 */
using System.Collections;
using static StringTable;
using static StringTable.TableData;

/// <summary>
/// The window that reports a player for a line of the chat. The first click asks for confirmation, the second one sends the report.
/// </summary>
public sealed class ReportWindowController : FrameWindowController
{
    int m_PlayerNo;
    string m_PlayerName = "", m_message = "";
    bool m_IsApply, m_IsCheckReport;

    /// <summary>Called when the window closes, with whether the report was sent.</summary>
    public Action<bool>? result { get; private set; }

    /// <summary>
    /// Valid only once StartWindow has selected the page; before that there is no current category
    /// to read.
    /// </summary>
    public FriendApplyContentView currentContent => (FriendApplyContentView)currentCategoryInfo!.contentView!;

    public override string frameTitle => GetStringTable(ProfileUI1);

    public static ReportWindowController Create(Action<bool> result, int playerNo, string name, string message, FrameWindowNavigation navi)
    {
        var window = Create<ReportWindowController>(navi);
        window.result = result;
        window.m_PlayerNo = playerNo;
        // The name is escaped here for display, while the message is kept as given, shown
        // unchanged and unescaped only for sending. Callers therefore pass a plain name but a
        // message in markup form.
        window.m_PlayerName = Markup.Escape(name);
        window.m_message = message;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        AddCategory(0, frameTitle, "GELM/ChatWindow/ReportContentView");
        SelectCategoryById(0);
        yield break;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        var page = (FriendApplyContentView)info.contentView!;
        page.MessageLabelText.Value = GetStringTable(BlackListReportUI3);
        page.ConfirmText.Value = $"{GetStringTable(BlackListReportUI2)}{m_PlayerName}\n\n“{m_message}”";
        page.ApplyButtonText.Value = GetStringTable(ProfileReportUI4);
        // The field starts empty, so the button stays off until CleanText has at least one
        // character.
        page.ApplyButton.Interactable = false;
        page.InputField.OnValueChanged.Add(_ => page.ApplyButton.Interactable = page.CleanText.Length > 0);
        page.ApplyButton.OnClick.Add(() =>
        {
            // While a report is being sent the group is blocked, so further clicks do not send a
            // second one.
            if (!taskBlockGroup.isBlocking)
                StartTask(ReportApply());
        });
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // Gives false if the window goes away before the server has accepted a report.
        result?.Invoke(m_IsApply);
    }

    IEnumerator ReportApply()
    {
        var page = currentContent;
        if (!m_IsCheckReport)
        {
            m_IsCheckReport = true;
            // Locks the text, so the second click sends exactly what the player was asked to
            // confirm.
            page.InputField.Interactable = false;
            page.ConfirmText.Value += $"\n\n<color=red>{GetStringTable(BlackListReportUI5)}</color>";
            yield break;
        }
        var answer = ServerApiResult.GAMEAPIRESULT_FAIL;
        // The block also covers the message about the outcome, and ends before the window closes.
        using (taskBlockGroup.Block())
        {
            // The line of the chat is sent as well, because moderators need it to judge the report.
            yield return CommonUtilBase.WhileConnecting(CommonApi.BlackReportStart(got => answer = got, m_PlayerNo, page.CleanText, Markup.Unescape(m_message), 0));
            m_IsApply = answer == ServerApiResult.GAMEAPIRESULT_OK;
            yield return OkDialog.Tell(m_IsApply ? BlackListReportUI7 : BlackListReportUI9, m_IsApply ? BlackListReportUI6 : BlackListReportUI8);
        }
        // Closes after a failure too; the callback carries the outcome.
        Close();
    }
}
