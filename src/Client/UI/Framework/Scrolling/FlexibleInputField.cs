/// <summary>
/// A text field inside a scroll view that grows with its text. A button covers the whole text field, and at least a given area.
/// </summary>
public class FlexibleInputField : Component
{
    [Bound] ScrollableInputField m_scrollableInputField = null!;
    [Bound] ScrollView m_scrollRect = null!;
    [Bound] SizeFitter m_contentSizeFitter = null!;
    [Bound] LayoutRect m_TargetTransform = null!;
    float m_height;

    public FixedInputField inputField => m_scrollableInputField.inputField;
    public Button button => m_scrollableInputField.button;

    public void SetText(string text)
    {
        inputField.Text = text;
        button.Object.Rect.SetSize(0, inputField.Object.Rect.Width);
        FitButton();
        // Scrolls to the top when the page opens, so that the text can be read from its beginning.
        m_scrollRect.VerticalNormalizedPosition = 1;
    }

    protected override void OnStart()
    {
        m_height = m_TargetTransform.Height;
        inputField.OnValueChanged.Add(OnInputValueChanged);
        inputField.OnEndEdit.Add(OnEndEdit);
        m_scrollRect.OnValueChanged.Add(OnScrollValueChanged);
        FitButton();
    }

    protected override void OnUpdate()
    {
        m_height = Math.Max(m_height, m_TargetTransform.Height);
        if (button.Object.Rect.Height < m_height)
            FitButton();
    }

    void OnInputValueChanged(string text)
    {
        m_contentSizeFitter.ApplyNow();
        // Scrolls to the end of a long text after editing. A short text stays at the top.
        m_scrollRect.VerticalNormalizedPosition = inputField.Object.Rect.Height > m_TargetTransform.Height ? 0 : 1;
    }

    void OnEndEdit(string text)
    {
        inputField.SetSilently(CommonUtilBase.ReplaceUserInputText(text, permitNewLine: true));
        m_contentSizeFitter.ApplyNow();
        FitButton();
    }

    void OnScrollValueChanged(Vector2 position) => FitButton();

    // Resizes the button that covers the text field. The button and the text field have the same upper edge.
    void FitButton()
    {
        var field = inputField.Object.Rect;
        var cover = button.Object.Rect;
        cover.SetSize(1, Math.Max(m_height, field.Height));
        var corner = new Vector2(field.Area.X, field.Area.YMax);
        cover.Position = field.ToWorld(new(corner + cover.Size * (cover.Pivot - Vector2.UnitY), 0));
    }
}
