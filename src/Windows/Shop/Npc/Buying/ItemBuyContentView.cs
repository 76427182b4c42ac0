/// <summary>The page of a shop: its goods on the left, the chosen one in the middle, the basket on the right.</summary>
public sealed class ItemBuyContentView : FrameContentViewAbstract
{
    public static string path => "GELM/ItemBuy/ItemBuyContentView";

    [field: Bound] public ItemBuyCategoryRecipeView categoryRecipeView { get; } = null!;
    [field: Bound] public ItemBuyDetailView detailView { get; } = null!;
    [field: Bound] public ItemBuyBasketView basketView { get; } = null!;

    public override Selectable? firstControl
    {
        get
        {
            var rows = categoryRecipeView.recipeScrollView.Object.GetAllBelow<ItemCell>(withInactive: false);
            return (rows.Find(row => row.Data is { isSelect: true }) ?? rows.FirstOrDefault())?.Button;
        }
    }
}
