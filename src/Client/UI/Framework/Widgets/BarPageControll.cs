using System.Globalization;

/// <summary>
/// Controls for turning the pages of a list: a back button, an input field for the page number, the total number of pages, and a next
/// button.
/// </summary>
public class BarPageControll : Component
{
    [Bound] Button m_NextPageButton = null!;
    [Bound] Button m_BackPageButton = null!;
    [Bound] Text m_MaxPageText = null!;
    [Bound] InputField m_PageInput = null!;
    int m_maxPage = 1;

    public int NowPage { get; set; } = 1;

    /// <summary>Callback with the new page number, and with true if the list should scroll to the top.</summary>
    public Action<int, bool>? PageUpdateFunc { get; set; }

    public int MaxPage => m_maxPage;

    protected override void OnCreate()
    {
        PageUpdate();
        m_NextPageButton.OnClick.Add(ClickNextPage);
        m_BackPageButton.OnClick.Add(ClickBackPage);
        m_PageInput.OnEndEdit.Add(OnEditEnd);
    }

    public void SetPage(int page, bool scrollReset)
    {
        NowPage = page;
        PageUpdate();
        PageUpdateFunc?.Invoke(page, scrollReset);
    }

    public void CalcMaxPage(int eleNum, int maxBarNum)
    {
        m_maxPage = Math.Max(1, (eleNum + maxBarNum - 1) / maxBarNum);
        PageUpdate();
    }

    public void PageUpdate()
    {
        m_MaxPageText.Value = $"/{m_maxPage}";
        m_PageInput.SetSilently(NowPage.ToString(CultureInfo.InvariantCulture));
    }

    public void ClickNextPage() => SetPage(NowPage + 1 > m_maxPage ? 1 : NowPage + 1, true);

    public void ClickBackPage() => SetPage(NowPage - 1 < 1 ? m_maxPage : NowPage - 1, true);

    public void OnEditEnd(string text)
    {
        if (int.TryParse(text, CultureInfo.InvariantCulture, out var page) && page >= 1 && page <= m_maxPage)
            SetPage(page, true);
        else
            PageUpdate();
    }
}
