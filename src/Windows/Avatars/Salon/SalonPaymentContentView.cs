using GELM.Preview;

namespace GELM;

/// <summary>The page with the bill.</summary>
public sealed class SalonPaymentContentView : FrameContentViewAbstract
{
    public const string resourcePath = "GELM/Salon/SalonPaymentContentView";

    [Bound] ScrollView _scrollRect = null!;
    [Bound] Text _noneText = null!;
    [Bound] AvatarViewer _viewer = null!;
    [Bound] Button _payButton = null!, _stonePayButton = null!;
    [Bound] BothEndsTextCellView _totalPriceView = null!, _haveMoneyView = null!;
    [Bound] Text _payButtonText = null!, _stonePayButtonText = null!;

    public SceneObject contentArea => _scrollRect.Content!.Object;
    public Text noneText => _noneText;
    public AvatarViewer viewer => _viewer;
    public Button payButton => _payButton;
    public Button stonePayButton => _stonePayButton;
    public Text payButtonText => _payButtonText;
    public Text stonePayButtonText => _stonePayButtonText;
    public BothEndsTextCellView totalMoneyView => _totalPriceView;
    public BothEndsTextCellView haveMoneyView => _haveMoneyView;
}

/// <summary>A line of the bill.</summary>
public sealed class SalonPriceCellView : Component
{
    [Bound] Text _leftText = null!, _rightText = null!;

    public Text leftText => _leftText;
    public Text rightText => _rightText;

    public static SalonPriceCellView Create(SceneObject parent) => UIUtil.CreateUI<SalonPriceCellView>("GELM/Salon/SalonPriceCellView", parent);
}
