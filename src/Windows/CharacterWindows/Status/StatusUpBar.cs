/// <summary>One value with its buttons.</summary>
public sealed class StatusUpBar : Component
{
    [Bound] Text _statusNameText = null!, _statusValueText = null!, _revisionValueText = null!;
    [Bound] InputField _statusPointText = null!;
    [Bound] RepeatButton _minusButton = null!, _plusButton = null!;
    /// <summary>
    /// Nullable and without null!, unlike the other parts: a bar may lack captions on its buttons,
    /// so callers have to check for null before setting them.
    /// </summary>
    [Bound] Text? _minusButtonText, _plusButtonText;
    [Bound] Text _descriptionText = null!, _costText = null!, _hintText = null!;

    public Text statusNameText => _statusNameText;
    public Text statusValueText => _statusValueText;
    public Text revisionValueText => _revisionValueText;
    /// <summary>
    /// An input field, so the points can be typed as well as stepped. This class does not link it
    /// to the two buttons or check its range; the code using the bar has to.
    /// </summary>
    public InputField statusPointText => _statusPointText;
    public RepeatButton minusButton => _minusButton;
    public Text? minusButtonText => _minusButtonText;
    public RepeatButton plusButton => _plusButton;
    public Text? plusButtonText => _plusButtonText;
    public Text descriptionText => _descriptionText;
    public Text costText => _costText;

    /// <summary>The first line of the description, beside the buttons.</summary>
    public Text hintText => _hintText;
}
