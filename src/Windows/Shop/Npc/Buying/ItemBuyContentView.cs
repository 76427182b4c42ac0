/// <summary>The page for buying from NPCs who run a shop.</summary>
public sealed class ItemBuyContentView : BasketContentView
{
    public static string path => "GELM/ItemBuy/ItemBuyContentView";

    [field: Bound] public ItemBuyCategoryRecipeView categoryRecipeView { get; } = null!;

    public override ScrollView goodsScrollView => categoryRecipeView.recipeScrollView;
}
