/// <summary>A panel for a long, scrollable description. It scrolls back to the top when the text changes.</summary>
public class ItemDescPanel : Component
{
    public const string TAG_PATH = "GELM/Common/ItemDescPanelTag";

    [Bound] Text descText = null!;
    [Bound] ScrollBar? scrollBar;
    [Bound] ScrollView scrollView = null!;

    public ScrollView ScrollView => scrollView;

    public string DescText
    {
        get => descText.Value;
        set
        {
            SetTextNonScroll(value);
            ScrollReset();
        }
    }

    public Text Desc
    {
        get => descText;
        set
        {
            descText = value;
            ScrollReset();
        }
    }

    public void SetTextNonScroll(string text) => descText.Value = text;

    public void ScrollReset() => scrollBar?.Value = 1;
}
