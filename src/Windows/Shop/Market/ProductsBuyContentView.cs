/// <summary>The page on which players search the offers of others.</summary>
public sealed class ProductsBuyContentView : ItemListContentView
{
    /// <summary>
    /// Passed to OpenPage by ProductsBuyController, which then fills the controls.
    /// </summary>
    public const string path = "GELM/UserMarket/ProductsBuyContentView";

    [field: Bound] public ProductsPriceView priceView { get; } = null!;
    /// <summary>
    /// The category decides which entries subKindDropdown has. ProductsBuyController replaces them
    /// whenever this value changes.
    /// </summary>
    [field: Bound] public DropdownWrapper categoryDropdown { get; } = null!;
    [field: Bound] public DropdownWrapper subKindDropdown { get; } = null!;
    [field: Bound] public DropdownWrapper orderDropdown { get; } = null!;
    [field: Bound] public InputField keywordInputField { get; } = null!;
    [field: Bound] public Button searchButton { get; } = null!;
}
