/// <summary>Shows a long message page by page. After the last page it returns to the first.</summary>
public sealed class MessagePager : Component
{
    [Bound] Text _messageText = null!;
    [Bound] Button _prevButton = null!;
    [Bound] Text _prevText = null!;
    [Bound] Button _nextButton = null!;
    [Bound] Text _nextText = null!;
    [Bound] Text _pageText = null!;
    [Bound] ScrollView? _scrollRect;

    string[] messages = [];
    int pageIndex;

    public void SetPages(string[] pages, string prevText, string nextText)
    {
        messages = pages;
        _prevText.Value = prevText;
        _nextText.Value = nextText;
        PageUpdate(pageIndex);
    }

    public void PageUpdate(int index)
    {
        if (index < 0 || index >= messages.Length)
            return;
        _messageText.Value = messages[index];
        _pageText.Value = $"{index + 1}/{messages.Length}";
        if (_scrollRect.Exists())
            this.DoNextFrame(() => _scrollRect.VerticalNormalizedPosition = 1);
    }

    protected override void OnCreate()
    {
        _prevButton.OnClick.Add(OnClickPrev);
        _nextButton.OnClick.Add(OnClickNext);
    }

    void OnClickPrev() => Turn(pageIndex > 0 ? pageIndex - 1 : Math.Max(messages.Length - 1, 0));

    void OnClickNext() => Turn(pageIndex + 1 < messages.Length ? pageIndex + 1 : 0);

    void Turn(int index)
    {
        pageIndex = index;
        PageUpdate(index);
    }
}
