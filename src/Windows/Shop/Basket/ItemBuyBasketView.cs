/// <summary>The basket with its total price.</summary>
public sealed class ItemBuyBasketView : Component
{
    [field: Bound] public ScrollView scrollView { get; } = null!;
    [field: Bound] public SmartScrollController scrollController { get; } = null!;
    [field: Bound] public Text emptyText { get; } = null!;
    [field: Bound] public Text frameCountText { get; } = null!;
    [field: Bound] public Button buyButton { get; } = null!;
    [field: Bound] public Text buyButtonText { get; } = null!;
    [field: Bound] public Text amountTitleText { get; } = null!;
    [field: Bound] public Text amountValueText { get; } = null!;
    [field: Bound] public Text haveMoneyTitleText { get; } = null!;
    [field: Bound] public Text haveMoneyValueText { get; } = null!;
}
