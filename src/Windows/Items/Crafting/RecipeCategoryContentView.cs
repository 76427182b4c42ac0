/// <summary>
/// Page of a workshop: categories, the recipes of the chosen category, and the products and materials of the chosen recipe.
/// </summary>
public sealed partial class RecipeCategoryContentView : FrameContentViewAbstract
{
    public const string path = "GELM/CreateItem/RecipeCategoryContentView";

    [Bound] ScrollView _categoryScrollView = null!, _recipeScrollView = null!;
    [Bound] Text _noneText = null!;
    [Bound] SceneObject _centerArea = null!, _rightArea = null!;
    [Bound] Text _resultHeaderText = null!, _materialHeaderText = null!;
    [Bound] RecipeLine _productLine = null!, _materialLine = null!;
    [Bound] SceneObject _moneyArea = null!;
    [Bound] Text _costLabel = null!, _costText = null!, _haveMoneyLabel = null!, _haveMoneyText = null!;
    [Bound] Text _createButtonText = null!, _detailButtonText = null!;
    [Bound] Color _usualColor, _lackingColor, _doneColor;

    readonly PartPool<ClientRecipeCell> recipeCells;
    readonly PartPool<RecipeLine> productLines, materialLines;

    [field: Bound] public CountInput countInput { get; } = null!;
    [field: Bound] public Button createButton { get; } = null!;
    [field: Bound] public Button detailButton { get; } = null!;

    public Selectable? chosenRecipe => _recipeScrollView.Get<ToggleGroup>()!.Current;

    public RecipeCategoryContentView()
    {
        recipeCells = new(() => ClientRecipeCell.Create(_recipeScrollView.Content!.Object));
        productLines = new(() => CopyOf(_productLine));
        materialLines = new(() => CopyOf(_materialLine));
    }

    /// <summary>Shows the recipes, or else the workshop's other services.</summary>
    public void SwapContent(bool onMain)
    {
        _centerArea.Active = onMain;
        _rightArea.Active = onMain;
        _subArea.Active = !onMain;
    }

    public void ChangeNoneRecipeMode(bool isNone)
    {
        _noneText.Object.Active = isNone;
        _rightArea.Active = !isNone;
    }

    public TextToggleBar AddCategoryCell(Action onClick, string categoryName)
    {
        var row = UIUtil.CreateUI<TextToggleBar>(TextToggleBar.templatePath, _categoryScrollView.Content!.Object);
        row.text.Value = categoryName;
        row.toggle.MakeChoice(_categoryScrollView, onClick);
        row.toggle.Navigation.Right = _subButton;
        row.toggle.GetOrAddComponent<PressedByFocus>().choices = _recipeScrollView.Get<ToggleGroup>();
        return row;
    }

    public ClientRecipeCell AddRecipeCell(Action onClick, ClientRecipesElement recipe, bool isEnoughMaterial)
    {
        var cell = recipeCells.Next();
        cell.SetInfo(recipe, isEnoughMaterial);
        cell.toggle.MakeChoice(_recipeScrollView, () =>
        {
            detailButton.Navigation.Left = cell.toggle;
            onClick();
        });
        cell.toggle.Navigation.Left = _categoryScrollView.Get<ToggleGroup>()!.Current;
        cell.toggle.Navigation.Right = detailButton;
        cell.toggle.GetOrAddComponent<PressedByFocus>().next = createButton;
        return cell;
    }

    /// <summary>Removes all recipes, so that none is chosen.</summary>
    public void ClearRecipeCell()
    {
        _recipeScrollView.Get<ToggleGroup>()!.SwitchAllOff(raises: false);
        recipeCells.Clear();
    }

    public void ScrollToFirstRecipe() => _recipeScrollView.VerticalNormalizedPosition = 1;

    public void ClearLines()
    {
        productLines.Clear();
        materialLines.Clear();
    }

    public void AddCreationProductCell(ItemElement item, string itemName, float probability) =>
        productLines.Next().Set(item, itemName, $"{probability:0.##}%", _usualColor);

    public void AddMaterialCell(ItemElement item, string itemName, int haveCount, bool isEnough) =>
        materialLines.Next().Set(item, itemName, $"{haveCount:#,0}", isEnough ? _usualColor : _lackingColor);

    /// <summary>Adds a line with a condition for using the recipe.</summary>
    public void AddConditionInfo(string text, bool isMet) => materialLines.Next().Set(null, text, "", isMet ? _doneColor : _lackingColor);

    public void ShowMoney(string cost, bool isTooMuch, string haveMoney)
    {
        _costText.Value = cost;
        _haveMoneyText.Value = haveMoney;
        _costText.Color = isTooMuch ? _lackingColor : _usualColor;
    }

    static RecipeLine CopyOf(RecipeLine line) => line.AddCopy();
}
