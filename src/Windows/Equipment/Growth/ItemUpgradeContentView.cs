/*
 * Gives the controllers access to the page's bound widgets, so that they can write texts, add the
 * button's handler and place the target cell; the page itself holds no upgrade logic.
 */
namespace GELM;

/// <summary>Page for upgrading an item: two lists of materials, and above them the item with its future values.</summary>
public sealed class ItemUpgradeContentView : ItemTradeListContentView
{
    /// <summary>
    /// FeedingWindowController.StartWindow passes this to ShowPage, and StartContent casts the page
    /// it receives to this class.
    /// </summary>
    public const string Path = "GELM/ItemList/ItemUpgradeContentView";

    [Bound] Button _upgradeButton = null!;
    [Bound] Text _upgradeButtonText = null!;
    /// <summary>
    /// PaidFeedingWindowController.ShowCost fills these four; the base ShowCost leaves them
    /// untouched.
    /// </summary>
    [Bound] Text _amountLabel = null!, _haveMoneyLabel = null!, _amount = null!, _haveMoney = null!;
    [Bound] Text _untilNextLevelText = null!, _currentLevelText = null!, _materialListTitle = null!;
    [Bound] SceneObject _targetCellContainer = null!, _expBarTransform = null!;

    public Button UpgradeButton => _upgradeButton;
    public Text UpgradeButtonText => _upgradeButtonText;
    public Text AmountLabel => _amountLabel;
    public Text HaveMoneyLabel => _haveMoneyLabel;
    public Text Amount => _amount;
    public Text HaveMoney => _haveMoney;
    public Text untilNextLevelText => _untilNextLevelText;
    public Text currentLevelText => _currentLevelText;
    public Text materialListTitle => _materialListTitle;
    public SceneObject targetCellContainer => _targetCellContainer;
    public LayoutRect expBarTransform => _expBarTransform.Rect;
}
