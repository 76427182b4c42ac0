/// <summary>The page with the player's own offers.</summary>
public sealed class ProductsUnRegistContentView : ItemListContentView
{
    public const string path = "GELM/UserMarket/ProductsUnRegistContentView";

    [field: Bound] public ProductsPriceView priceView { get; } = null!;
}
