/*
 * Holds the bound widgets of the salon's payment page and the cell for one price line, with no
 * logic of its own. SalonPaymentWindowController fills the texts, switches the buttons and adds a
 * SalonPriceCellView under contentArea for each changed option.
 */
using GELM.Preview;

namespace GELM;

/// <summary>Page with the prices of all picked options.</summary>
public sealed class SalonPaymentContentView : FrameContentViewAbstract
{
    public const string resourcePath = "GELM/Salon/SalonPaymentContentView";

    [Bound] ScrollView _scrollRect = null!;
    [Bound] BothEndsTextCellView _totalPriceView = null!;

    public SceneObject contentArea => _scrollRect.Content!.Object;
    [field: Bound] public Text noneText { get; } = null!;
    [field: Bound] public AvatarViewer viewer { get; } = null!;
    [field: Bound] public Button payButton { get; } = null!;
    [field: Bound] public Button stonePayButton { get; } = null!;
    [field: Bound] public Text payButtonText { get; } = null!;
    [field: Bound] public Text stonePayButtonText { get; } = null!;
    /// <summary>
    /// Same widget as the bound _totalPriceView. It shows the price of the picks, while the
    /// player's own money goes to haveMoneyView.
    /// </summary>
    public BothEndsTextCellView totalMoneyView => _totalPriceView;
    [field: Bound] public BothEndsTextCellView haveMoneyView { get; } = null!;
}

/// <summary>Line with an option and its price.</summary>
public sealed class SalonPriceCellView : Component
{
    [field: Bound] public Text leftText { get; } = null!;
    [field: Bound] public Text rightText { get; } = null!;

    public static SalonPriceCellView Create(SceneObject parent) => UIUtil.CreateUI<SalonPriceCellView>("GELM/Salon/SalonPriceCellView", parent);
}
