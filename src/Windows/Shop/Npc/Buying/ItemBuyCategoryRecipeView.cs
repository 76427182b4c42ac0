/// <summary>The kinds of goods, and below them the goods of the chosen kind.</summary>
public sealed class ItemBuyCategoryRecipeView : Component
{
    [Bound] ScrollView _categoryIconScrollView = null!;
    [Bound] ToggleGroup _categoryIconToggleGroup = null!;
    [Bound] Text _categoryNameText = null!;
    [Bound] ScrollView _recipeScrollView = null!;
    [Bound] SmartScrollController _recipeScrollController = null!;

    public ScrollView categoryIconScrollView => _categoryIconScrollView;
    public ToggleGroup categoryIconToggleGroup => _categoryIconToggleGroup;
    public Text categoryNameText => _categoryNameText;
    public ScrollView recipeScrollView => _recipeScrollView;
    public SmartScrollController recipeScrollController => _recipeScrollController;
}
