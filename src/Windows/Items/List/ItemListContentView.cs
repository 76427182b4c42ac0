using static ItemDispCheck;

/// <summary>Page with a list of items, its filters, and the description and buttons of the chosen item.</summary>
public class ItemListContentView : FrameContentViewAbstract
{
    [Bound] Button _optionButton = null!;
    [Bound] SceneObject[] _filteringArea = new SceneObject[(int)ItemDispCheck.FilteringArea.max];
    [Bound] SceneObject[] _filteringCategory = new SceneObject[(int)ItemDispCheck.Category.max];

    [field: Bound] public DropDown FilterDownMenu { get; } = null!;
    [field: Bound] public DropDown SortDropDown { get; } = null!;
    [field: Bound] public DropDown ExtraDropDown { get; } = null!;
    [field: Bound] public InputField SearchInputField { get; } = null!;
    [field: Bound] public SceneObject weightRoot { get; } = null!;
    [field: Bound] public Text WeightLabelText { get; } = null!;
    [field: Bound] public Text WeightCountText { get; } = null!;
    [field: Bound] public Button WeightButton { get; } = null!;
    [field: Bound] public SceneObject frameRoot { get; } = null!;
    [field: Bound] public Text FrameLabelText { get; } = null!;
    [field: Bound] public Text FrameCountText { get; } = null!;
    [field: Bound] public Button FrameButton { get; } = null!;
    [field: Bound] public SceneObject goldRoot { get; } = null!;
    [field: Bound] public Text GoldLabelText { get; } = null!;
    [field: Bound] public Text GoldText { get; } = null!;
    [field: Bound] public Text SelectCountText { get; } = null!;
    [field: Bound] public Text SearchPlaceholderlText { get; } = null!;
    [field: Bound] public SceneObject ContentArea { get; } = null!;
    [field: Bound] public ItemCell ContentBarTemplate { get; } = null!;

    [field: Bound] public ChosenItemView chosen { get; } = null!;
    [field: Bound] public SmartScrollController SmartScrollController { get; } = null!;
    public Button DisplayOptionButton => _optionButton;
    [field: Bound] public SceneObject Desc { get; } = null!;
    [field: Bound] public SceneObject Command { get; } = null!;
    [field: Bound] public SceneObject OptionView { get; } = null!;
    [field: Bound] public SceneObject OptionScrollBar { get; } = null!;
    [field: Bound] public ItemDispCheck FilteringButtonTemplate { get; } = null!;
    [field: Bound] public ItemList itemList { get; } = null!;

    public ScrollView SmartScrollRect => SmartScrollController.scrollRect;

    /// <summary>Shows the filters in place of the description.</summary>
    public void EnableOption() => ShowOption(true);

    public void DisableOption() => ShowOption(false);

    void ShowOption(bool isShown)
    {
        OptionView.Active = isShown;
        OptionScrollBar.Active = isShown;
        Desc.Active = !isShown;
        Command.Active = !isShown;
    }

    public ItemDispChecks itemDispButtons { get; } = [];

    public ItemDispCheck AddFilteringButton(DetailFilteringElement filteringElement, Action<ItemDispCheck> action)
    {
        _filteringCategory[(int)filteringElement.category].Active = true;
        var check = itemDispButtons.Add(filteringElement, FilteringButtonTemplate, _filteringArea[(int)filteringElement.area], action);
        check.opener = DisplayOptionButton;
        return check;
    }

    // Additional content that windows add to the page.

    public void ResetContentList()
    {
        foreach (var child in ContentArea.Children.ToArray())
            child.Destroy();
    }

    /// <summary>Adds an item outside of the list.</summary>
    public ItemCell AddBar(ItemCellDispData data, Action<ItemCell>? buttonAction = null)
    {
        var cell = ContentBarTemplate.AddCopy(ContentArea);
        cell.SetInfo(data, buttonAction);
        return cell;
    }
}
