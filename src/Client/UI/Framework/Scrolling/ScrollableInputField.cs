/// <summary>
/// A text field that is edited only after a tap, so that dragging a finger over it scrolls the surrounding view. A button over the field
/// tells taps from drags.
/// </summary>
public class ScrollableInputField : Component
{
    [Bound] FixedInputField m_inputField = null!;
    [Bound] FieldCover m_button = null!;

    public FixedInputField inputField => m_inputField;
    public Button button => m_button;

    protected override void OnStart() => m_button.field = m_inputField;
}

/// <summary>
/// The button over a text field. It passes clicks to the field, so that the caret goes to the clicked place, and lets a mouse select text
/// by dragging.
/// </summary>
public sealed class FieldCover : Button, IPotentialDrag, IBeginDrag, IDrag, IEndDrag
{
    public InputField? field { get; set; }

    ScrollView? view => Object.GetAbove<ScrollView>();

    public void OnPotentialDrag(PointerEvent e) => view?.OnPotentialDrag(e);

    public void OnBeginDrag(PointerEvent e)
    {
        if (IsMouse(e))
        {
            field?.OnBeginDrag(e);
            return;
        }
        // A finger that drags scrolls the view, and must not count as a tap that starts editing.
        e.IsEligibleForClick = false;
        view?.OnBeginDrag(e);
    }

    public void OnDrag(PointerEvent e)
    {
        if (IsMouse(e))
            field?.OnDrag(e);
        else
            view?.OnDrag(e);
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (!IsMouse(e))
            view?.OnEndDrag(e);
    }

    public override void OnPointerClick(PointerEvent e) => field?.OnPointerClick(e);
    public override void OnSubmit(UiEvent e) => field?.OnSubmit(e);

    static bool IsMouse(PointerEvent e) => e.PointerId == PointerEvent.Mouse;
}
