/// <summary>The page on which the player says how much money he brings to the bank, or takes out.</summary>
public sealed class GoldWarehouseContentView : FrameContentViewAbstract
{
    public const string resourcePath = "GELM/GoldWarehouse/GoldWarehouseContentView";

    [Bound] Text _inputTitleText = null!, _placeholderText = null!, _cautionText = null!;
    [Bound] InputField _inputField = null!;
    [Bound] Text _balanceTitleText = null!, _balanceText = null!;
    [Bound] Text _haveMoneyTitleText = null!, _haveMoneyText = null!;
    [Bound] Button _okButton = null!;
    [Bound] Text _okButtonText = null!;
    [Bound] Color _usualColor, _lackingColor;

    public Text inputTitleText => _inputTitleText;
    public Text placeholderText => _placeholderText;
    public Text cautionText => _cautionText;
    public InputField inputField => _inputField;
    public Text balanceTitleText => _balanceTitleText;
    public Text balanceText => _balanceText;
    public Text haveMoneyTitleText => _haveMoneyTitleText;
    public Text haveMoneyText => _haveMoneyText;
    public Button okButton => _okButton;
    public Text okButtonText => _okButtonText;

    /// <summary>Shows the amount as it was understood; an empty text when it was not.</summary>
    public void ShowAmount(string amount, bool isPossible)
    {
        _inputField.Text = amount;
        _inputField.TextDisplay!.Color = isPossible ? _usualColor : _lackingColor;
        _okButton.Interactable = isPossible && amount.Length > 0;
    }
}
