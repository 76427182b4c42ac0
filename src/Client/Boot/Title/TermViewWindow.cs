/*
 * Shows the terms one page at a time, with buttons to go back, forward and close. Create stores
 * the texts and then sets currentPage, whose setter refreshes the whole view; the back and forward
 * buttons go through the same setter. Closing destroys the object, and that is what ends the wait
 * of a coroutine that yielded the window.
 */
using static StringTable.TableData;

namespace GELM;

/// <summary>Window for reading the terms of service page by page. A coroutine can yield the window to wait until it has closed.</summary>
public sealed class TermViewWindow : UIPanel, IWait
{
    [Bound] Text _titleLabel = null!, _closeButtonLabel = null!, _termText = null!;
    [Bound] Button _backButton = null!, _closeButton = null!, _forwardButton = null!;
    [Bound] ScrollView _scrollRect = null!;
    string[] pageTexts = [];
    int _currentPage;

    bool IWait.IsDone => !this.Exists();

    public int currentPage
    {
        get => _currentPage;
        set
        {
            // With two pages the index stays in 0 to 1: page 0 offers only forward, page 1 only
            // back. An empty array would make the upper bound -1, and Math.Clamp throws when it
            // lies below the lower one.
            _currentPage = Math.Clamp(value, 0, pageTexts.Length - 1);
            _backButton.Object.Active = _currentPage > 0;
            _forwardButton.Object.Active = _currentPage < pageTexts.Length - 1;
            _termText.Value = Markup.Escape(pageTexts[_currentPage]);
            // Each page starts at its top, whatever the scroll position of the page before.
            _scrollRect.VerticalNormalizedPosition = 1;
        }
    }

    public static TermViewWindow Create(string[] termTexts)
    {
        var window = UIUtil.CreatePanelUI<TermViewWindow>("GELM/TermWindow/TermWindow", CanvasManager.Layer.Dialog);
        // Must come before currentPage is set, because the setter reads the array.
        window.pageTexts = termTexts;
        window.currentPage = 0;
        return window;
    }

    public override bool OnBackKey()
    {
        Object.Destroy();
        return true;
    }

    public override void SelectFirstObject() => _closeButton.Select();

    public override void SelectCancelObject() => _closeButton.Select();

    protected override void OnCreate()
    {
        _titleLabel.Value = StringTable.GetStringTable(TermUI1);
        _closeButtonLabel.Value = StringTable.GetStringTable(CloseUI1);
        _backButton.OnClick.Add(() => currentPage--);
        _forwardButton.OnClick.Add(() => currentPage++);
        _closeButton.OnClick.Add(() => Object.Destroy());
    }
}
