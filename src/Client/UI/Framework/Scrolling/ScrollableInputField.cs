/// <summary>
/// A text field that is edited only after a tap. Dragging a finger over it scrolls the surrounding view. A button that covers the text
/// field distinguishes taps from drags.
/// </summary>
public class ScrollableInputField : Component
{
    [Bound] FixedInputField m_inputField = null!;
    [Bound] FieldCover m_button = null!;

    public FixedInputField inputField => m_inputField;
    public Button button => m_button;

    protected override void OnStart()
    {
        m_button.field = m_inputField;
        // Keys and pad lead on from the button only, not from the text field below it.
        m_inputField.OnEndEdit.Add(_ => this.DoNextFrame(() =>
        {
            if (EventSystem.Current?.Selected == m_inputField.Object && !m_inputField.IsEditing)
                m_button.Select();
        }));
    }
}

/// <summary>
/// The button that covers a text field. It passes clicks to the text field, so that the caret moves to the clicked position. With a mouse,
/// text can be selected by dragging.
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
        // Does not count a drag as a tap, because it scrolls the view and must not start editing.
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

    public override void OnSubmit(UiEvent e)
    {
        field?.OnSubmit(e);
        // The confirm key writes a new line in this field, so players look for another key that ends the writing.
        if (field is { IsEditing: true })
            InformTextWindow.ShowText(TutorialUtil.ForDevice(StringTable.WritingEnds), isDuplicationCheck: true);
    }

    static bool IsMouse(PointerEvent e) => e.PointerId == PointerEvent.Mouse;
}
