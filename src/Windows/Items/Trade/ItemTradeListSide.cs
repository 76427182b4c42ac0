using static ItemDispCheck;
using SortKind = SortFilterUtil.SortKind;

/// <summary>One of the two lists of a window, with its sorting, search and filters.</summary>
public sealed class ItemTradeListSide : Component
{
    [Bound] DropDown _filterDownMenu = null!;
    [Bound] Text _searchPlaceholderlText = null!;
    [Bound] SceneObject _optionView = null!;
    [Bound] SceneObject[] _filteringArea = new SceneObject[(int)FilteringArea.max];
    [Bound] SceneObject[] _itemDispCategorys = new SceneObject[(int)Category.max];

    [field: Bound] public ItemList itemList { get; } = null!;
    public DropDown filterDropDown => _filterDownMenu;
    [field: Bound] public DropDown sortDropDown { get; } = null!;

    /// <summary>Additional menu for windows that need one; hidden otherwise.</summary>
    [field: Bound] public DropDown extraDropDown { get; } = null!;
    [field: Bound] public InputField searchInputField { get; } = null!;
    public Text searchPlaceholderText => _searchPlaceholderlText;
    [field: Bound] public Text frameCountText { get; } = null!;
    [field: Bound] public Text weightCountText { get; } = null!;
    [field: Bound] public Button displayOptionButton { get; } = null!;
    public ItemDispChecks itemDispButtons { get; } = [];

    public SortKind sortKind { get; set; } = SortKind.CATEGORY;

    /// <summary>Limits for the weight and the number of slots; 0 hides the limit.</summary>
    public int maxWeight { get; set; }
    public int maxFrameCount { get; set; }

    /// <summary>Weight and slots that are taken by items which the list does not show.</summary>
    public int unlistedWeight { get; set; }
    public int unlistedFrames { get; set; }
    public int weight => itemList.weight + unlistedWeight;
    public int frameCount => itemList.frameCount + unlistedFrames;

    /// <summary>Whether the list stays empty while all its filters are off.</summary>
    public bool isAlwaysFiltered { get; set; }

    /// <summary>Whether the filters are shown in place of the list.</summary>
    public bool isOptionShown
    {
        get => _optionView.Active;
        set
        {
            _optionView.Active = value;
            UIUtil.Visible(itemList, !value);
        }
    }

    public void AddFilteringButton(DetailFilteringElement element, ItemDispCheck template, Action<ItemDispCheck> action)
    {
        SetDispCategroys(element.category, true);
        itemDispButtons.Add(element, template, _filteringArea[(int)element.area], action).opener = displayOptionButton;
    }

    public void SetDispCategroys(Category category, bool isDisp) => _itemDispCategorys[(int)category].Active = isDisp;

    /// <summary>Shows the items that match the searched word and the filters.</summary>
    public void Filter(bool isUpdateScrollValue) =>
        itemList.Filtering(searchInputField.Text, itemDispButtons, !isAlwaysFiltered && itemDispButtons.IsAllDisableCheck, isUpdateScrollValue);

    public void UpdateBagInfo()
    {
        weightCountText.Value = ItemListController.GetCurrentMaxText(weight, maxWeight);
        frameCountText.Value = ItemListController.GetCurrentMaxText(frameCount, maxFrameCount);
    }
}
