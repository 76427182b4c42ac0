/// <summary>The page of a shop: its goods on the left, the chosen one in the middle, the basket on the right.</summary>
public sealed class ItemBuyContentView : FrameContentViewAbstract
{
    [Bound] ItemBuyCategoryRecipeView _categoryRecipeView = null!;
    [Bound] ItemBuyDetailView _detailView = null!;
    [Bound] ItemBuyBasketView _basketView = null!;

    public static string path => "GELM/ItemBuy/ItemBuyContentView";

    public ItemBuyCategoryRecipeView categoryRecipeView => _categoryRecipeView;
    public ItemBuyDetailView detailView => _detailView;
    public ItemBuyBasketView basketView => _basketView;
}
