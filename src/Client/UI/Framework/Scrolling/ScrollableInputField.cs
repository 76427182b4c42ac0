/// <summary>A field that is edited after a tap on the button over it, so that a drag over the field scrolls the view around it.</summary>
public class ScrollableInputField : Component
{
    [Bound] FixedInputField m_inputField = null!;
    [Bound] FieldCover m_button = null!;

    public FixedInputField inputField => m_inputField;
    public Button button => m_button;

    protected override void OnStart() => m_button.field = m_inputField;
}

/// <summary>Leaves clicks to the field below it, so that the caret goes where the player points.</summary>
public sealed class FieldCover : Button
{
    public InputField? field { get; set; }

    public override void OnPointerClick(PointerEvent e) => field?.OnPointerClick(e);
    public override void OnSubmit(UiEvent e) => field?.OnSubmit(e);
}
