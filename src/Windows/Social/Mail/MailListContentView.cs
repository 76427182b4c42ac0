/*
 * Shows a long list of letters through ten rows that are created once and refilled for each page.
 * SetBarInfo stores the letters and sets the page; the page control then calls UpdateBar, which
 * fills the rows and starts LoadIcons. OnCreate must have run first, because it creates the rows
 * and connects the page control.
 */
using System.Collections;
using static StringTable;

namespace GELM;

/// <summary>A page with two lists of letters, one for each tab, and ten letters at a time.</summary>
public sealed class MailListContentView : FrameContentViewAbstract
{
    const int MAX_BAR_NUM = 10;

    [Bound] BarPageControll m_barPageCtrl = null!;
    [Bound] Text m_NoneText = null!;
    [Bound] ScrollView m_scrollRect = null!;
    readonly List<MailListBar> m_barList = [];
    MailInfo[] m_mailInfos = [];
    TaskHandle? m_loadCoro;

    [field: Bound] public Toggle Tab1 { get; } = null!;
    [field: Bound] public Toggle Tab2 { get; } = null!;
    [field: Bound] public Button BulkReceiptButton { get; } = null!;

    /// <summary>Replaces the listed letters. The same page number stays open if it still exists.</summary>
    public void SetBarInfo(List<MailInfo> list, Action<MailInfo>? barAction, Action<MailInfo>? replyAction)
    {
        // A copy, so later changes to the caller's list do not shift the rows.
        m_mailInfos = [.. list];
        m_barList.ForEach(bar => bar.SetAction(barAction, replyAction));
        m_NoneText.Object.Active = list.Count == 0;
        // Must come before SetPage, which compares with the new MaxPage. If page 3 was open and
        // only 2 pages remain, page 1 opens.
        m_barPageCtrl.CalcMaxPage(list.Count, MAX_BAR_NUM);
        SelectedEntry.Keep<MailListBar>(Object, row => row.letter,
            () => m_barPageCtrl.SetPage(m_barPageCtrl.NowPage > m_barPageCtrl.MaxPage ? 1 : m_barPageCtrl.NowPage, scrollReset: false));
    }

    public void ResetPage() => m_barPageCtrl.SetPage(1, scrollReset: true);

    /// <summary>Sets the text on a tab, with the number of letters that need attention.</summary>
    public static void SetTabText(Toggle tab, TableData name, int count) =>
        tab.Object.GetAllBelow<Text>().ForEach(text => text.Value = count > 0 ? $"{GetStringTable(name)} ({count})" : GetStringTable(name));

    protected override void OnCreate()
    {
        while (m_barList.Count < MAX_BAR_NUM)
            m_barList.Add(MailListBar.Create(m_scrollRect.Content!.Object));
        m_barList.ForEach(bar => bar.Object.Active = false);
        m_barPageCtrl.PageUpdateFunc = (_, scrollReset) => UpdateBar(scrollReset);
    }

    void UpdateBar(bool scrollReset)
    {
        // Pages count from 1. With 25 letters, page 3 starts at index 20, fills five rows and
        // hides the other five.
        var first = (m_barPageCtrl.NowPage - 1) * MAX_BAR_NUM;
        for (var i = 0; i < m_barList.Count; i++)
        {
            m_barList[i].Object.Active = first + i < m_mailInfos.Length;
            if (first + i < m_mailInfos.Length)
                m_barList[i].SetInfo(m_mailInfos[first + i]);
        }
        // 1 is the top of the list.
        if (scrollReset)
            m_scrollRect.VerticalNormalizedPosition = 1;
        // Restarted for each page, because the rows now belong to other letters.
        RestartTask(ref m_loadCoro, LoadIcons(first));
    }

    IEnumerator LoadIcons(int first)
    {
        for (var i = 0; i < m_barList.Count && first + i < m_mailInfos.Length; i++)
        {
            // Icons load one after another. Letters without a player's number keep the default
            // icon from SetInfo.
            if (m_mailInfos[first + i].player_no > 0)
                yield return m_barList[i].ProfileIcon.LoadPlayerIconImage(m_mailInfos[first + i].player_no, isForce: false);
        }
    }
}
