/// <summary>The page on which players look for what others offer.</summary>
public sealed class ProductsBuyContentView : ItemListContentView
{
    public const string path = "GELM/UserMarket/ProductsBuyContentView";

    [field: Bound] public ProductsPriceView priceView { get; } = null!;
    [field: Bound] public Text categoryTitleText { get; } = null!;
    [field: Bound] public DropdownWrapper categoryDropdown { get; } = null!;
    [field: Bound] public Text subKindTitleText { get; } = null!;
    [field: Bound] public DropdownWrapper subKindDropdown { get; } = null!;
    [field: Bound] public Text sortTitleText { get; } = null!;
    [field: Bound] public DropdownWrapper orderDropdown { get; } = null!;
    [field: Bound] public Text keywordTitleText { get; } = null!;
    [field: Bound] public InputField keywordInputField { get; } = null!;
    [field: Bound] public Text keywordPlaceholder { get; } = null!;
    [field: Bound] public Button searchButton { get; } = null!;
    [field: Bound] public Text searchButtonText { get; } = null!;
}
