/// <summary>Page on which the player enters how much money to deposit or withdraw.</summary>
public sealed class GoldWarehouseContentView : FrameContentViewAbstract
{
    public const string resourcePath = "GELM/GoldWarehouse/GoldWarehouseContentView";

    [Bound] Color _usualColor, _lackingColor;

    [field: Bound] public Text inputTitleText { get; } = null!;
    [field: Bound] public Text placeholderText { get; } = null!;
    [field: Bound] public Text cautionText { get; } = null!;
    [field: Bound] public InputField inputField { get; } = null!;
    [field: Bound] public RepeatButton lessButton { get; } = null!;
    [field: Bound] public RepeatButton moreButton { get; } = null!;
    [field: Bound] public Text balanceTitleText { get; } = null!;
    [field: Bound] public Text balanceText { get; } = null!;
    [field: Bound] public Text haveMoneyTitleText { get; } = null!;
    [field: Bound] public Text haveMoneyText { get; } = null!;
    [field: Bound] public Button okButton { get; } = null!;
    [field: Bound] public Text okButtonText { get; } = null!;

    public override Selectable? firstControl => moreButton;

    /// <summary>Shows the amount as it was understood; empty if the input was not a number.</summary>
    public void ShowAmount(string amount, bool isPossible)
    {
        inputField.Text = amount;
        inputField.TextDisplay!.Color = isPossible ? _usualColor : _lackingColor;
        okButton.Interactable = isPossible && amount.Length > 0;
    }
}
