/// <summary>What the player is about to buy, and what it costs.</summary>
public sealed class ItemBuyBasketView : Component
{
    /// <summary>
    /// These fields start as null! and hold null until binding fills them, so reading a property
    /// before that yields null in spite of its non-nullable type.
    /// </summary>
    [Bound] ScrollView _scrollView = null!;
    [Bound] SmartScrollController _scrollController = null!;
    [Bound] Text _frameCountText = null!;
    [Bound] Button _buyButton = null!;
    [Bound] Text _buyButtonText = null!;
    [Bound] Text _amountTitleText = null!, _amountValueText = null!;
    [Bound] Text _haveMoneyTitleText = null!, _haveMoneyValueText = null!;

    /// <summary>
    /// Callers can change the state of the controls through these properties but cannot put other
    /// objects in their place.
    /// </summary>
    public ScrollView scrollView => _scrollView;
    public SmartScrollController scrollController => _scrollController;
    public Text frameCountText => _frameCountText;
    public Button buyButton => _buyButton;
    public Text buyButtonText => _buyButtonText;
    public Text amountTitleText => _amountTitleText;
    public Text amountValueText => _amountValueText;
    public Text haveMoneyTitleText => _haveMoneyTitleText;
    public Text haveMoneyValueText => _haveMoneyValueText;
}
