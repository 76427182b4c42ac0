/// <summary>Row for one of the five stats, with buttons to raise and lower it.</summary>
public sealed class StatusUpBar : Component
{
    [field: Bound] public Text statusNameText { get; } = null!;
    [field: Bound] public Text statusValueText { get; } = null!;
    [field: Bound] public Text revisionValueText { get; } = null!;
    [field: Bound] public InputField statusPointText { get; } = null!;
    [field: Bound] public RepeatButton minusButton { get; } = null!;
    [field: Bound] public RepeatButton plusButton { get; } = null!;
    [field: Bound] public Text descriptionText { get; } = null!;
    [field: Bound] public Text costText { get; } = null!;

    /// <summary>First line of the description, beside the buttons.</summary>
    [field: Bound] public Text hintText { get; } = null!;
}
