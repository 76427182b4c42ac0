/// <summary>A field that is edited after a tap on the button over it, so that a drag over the field scrolls the view around it.</summary>
public class ScrollableInputField : Component
{
    [Bound] FixedInputField m_inputField = null!;
    [Bound] Button m_button = null!;

    public FixedInputField inputField => m_inputField;
    public Button button => m_button;

    protected override void OnStart() => m_button.OnClick.Add(m_inputField.Activate);
}
