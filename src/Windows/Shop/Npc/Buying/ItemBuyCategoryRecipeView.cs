/// <summary>Buttons for the kinds of goods, and the goods of the chosen kind.</summary>
public sealed class ItemBuyCategoryRecipeView : Component
{
    [field: Bound] public ScrollView categoryIconScrollView { get; } = null!;
    [field: Bound] public ToggleGroup categoryIconToggleGroup { get; } = null!;
    [field: Bound] public Text categoryNameText { get; } = null!;
    [field: Bound] public ScrollView recipeScrollView { get; } = null!;
    [field: Bound] public SmartScrollController recipeScrollController { get; } = null!;
}
