/// <summary>What the player is about to buy, and what it costs.</summary>
public sealed class ItemBuyBasketView : Component
{
    /// <summary>
    /// Nothing in this class assigns these fields: null! only satisfies the compiler, so a field
    /// read before it is bound is null despite its type.
    /// </summary>
    [Bound] private ScrollView _scrollView = null!;
    [Bound] private SmartScrollController _scrollController = null!;
    [Bound] private Text _frameCountText = null!;
    [Bound] private Button _buyButton = null!;
    [Bound] private Text _buyButtonText = null!;
    [Bound] private Text _amountTitleText = null!, _amountValueText = null!;
    [Bound] private Text _haveMoneyTitleText = null!, _haveMoneyValueText = null!;

    /// <summary>
    /// Callers can change a control through these properties but cannot replace it. The class
    /// writes no text itself, so its users must fill in titles, amounts and money.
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
