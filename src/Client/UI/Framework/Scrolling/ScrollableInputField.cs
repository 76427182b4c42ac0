/// <summary>A field that is edited after a tap on the button over it, so that a finger that drags over the field scrolls the view around it.</summary>
public class ScrollableInputField : Component
{
    [Bound] FixedInputField m_inputField = null!;
    [Bound] FieldCover m_button = null!;

    public FixedInputField inputField => m_inputField;
    public Button button => m_button;

    protected override void OnStart() => m_button.field = m_inputField;
}

/// <summary>Leaves clicks to the field below it, so that the caret goes where the player points. A mouse that drags selects there, too.</summary>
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
        // It scrolls, and writes nowhere.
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
