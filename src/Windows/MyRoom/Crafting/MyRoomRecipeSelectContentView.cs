/*
 * Gives MyRoomRecipeSelectController the widgets it fills: bars for categories and recipes, each
 * list with its own toggle group, and a detail area that is hidden while no recipe is chosen.
 */
namespace GELM;

/// <summary>Page for making furniture: categories, recipes, and the chosen piece with its materials.</summary>
public sealed class MyRoomRecipeSelectContentView : FurnitureStageContentView
{
    public const string templatePath = "GELM/MyRoom/MyRoomRecipeSelectContentView";

    /// <summary>
    /// These properties have no setter, so the attribute is put on the backing field.
    /// </summary>
    [field: Bound] public ScrollView categoryScrollView { get; } = null!;
    [field: Bound] public ToggleGroup categoryToggleGroup { get; } = null!;
    [field: Bound] public ScrollView productScrollView { get; } = null!;
    [field: Bound] public ToggleGroup productToggleGroup { get; } = null!;
    [field: Bound] public SceneObject detailRootObj { get; } = null!;
    [field: Bound] public Text recipeTitleText { get; } = null!;
    [field: Bound] public Text recipeListText { get; } = null!;
    [field: Bound] public Text timeAmountText { get; } = null!;
    [field: Bound] public Text priceAmountText { get; } = null!;
    [field: Bound] public Text myMoneyAmountText { get; } = null!;
    [field: Bound] public Text gainExpAmountText { get; } = null!;
    /// <summary>
    /// Interactable when housing level, money and materials all suffice for the chosen recipe.
    /// </summary>
    [field: Bound] public Button button { get; } = null!;
}
