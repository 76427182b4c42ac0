/// <summary>The page on which players spend recycling points.</summary>
public sealed class RecyclePointTradeContentView : BasketContentView
{
    public const string path = "GELM/RecyclePoint/RecyclePointTradeContentView";

    [field: Bound] public RecyclePointTradeRecipeView recipeView { get; } = null!;

    /// <summary>
    /// Points the base page at the scroll view inside the recipe view, the part of the page that
    /// RecyclePointTradeRecipeViewController fills.
    /// </summary>
    public override ScrollView goodsScrollView => recipeView.recipeScrollView;
}

/// <summary>The list of offers with its filter.</summary>
public sealed class RecyclePointTradeRecipeView : Component
{
    [field: Bound] public DropdownWrapper itemKindFilterDropdown { get; } = null!;
    [field: Bound] public DropdownWrapper filterDropdown { get; } = null!;
    [field: Bound] public ScrollView recipeScrollView { get; } = null!;
    [field: Bound] public SmartScrollController recipeScrollController { get; } = null!;
    /// <summary>
    /// Active while the chosen filters leave no offer. The controller writes its text once and
    /// switches it with each update of the list.
    /// </summary>
    [field: Bound] public Text noneText { get; } = null!;
}
