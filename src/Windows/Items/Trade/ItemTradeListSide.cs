using static ItemDispCheck;
using SortKind = SortFilterUtil.SortKind;

/// <summary>One of the two lists of a trade window, with what sorts it and narrows it down.</summary>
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

    /// <summary>For one more choice of a window's own; hidden until it is wanted.</summary>
    [field: Bound] public DropDown extraDropDown { get; } = null!;
    [field: Bound] public InputField searchInputField { get; } = null!;
    public Text searchPlaceholderText => _searchPlaceholderlText;
    [field: Bound] public Text frameCountText { get; } = null!;
    [field: Bound] public Text weightCountText { get; } = null!;
    [field: Bound] public Button displayOptionButton { get; } = null!;
    public ItemDispChecks itemDispButtons { get; } = [];

    public SortKind sortKind { get; set; } = SortKind.CATEGORY;

    /// <summary>How much it holds; 0 leaves the number out.</summary>
    public int maxWeight { get; set; }
    public int maxFrameCount { get; set; }

    /// <summary>What lies there and is not listed takes room as well.</summary>
    public int unlistedWeight { get; set; }
    public int unlistedFrames { get; set; }
    public int weight => itemList.weight + unlistedWeight;
    public int frameCount => itemList.frameCount + unlistedFrames;

    /// <summary>Whether nothing is shown while all its filters are off.</summary>
    public bool isAlwaysFiltered { get; set; }

    /// <summary>Whether its filters are open, over the list.</summary>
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
        itemDispButtons.Add(element, template, _filteringArea[(int)element.area], action);
    }

    public void SetDispCategroys(Category category, bool isDisp) => _itemDispCategorys[(int)category].Active = isDisp;

    /// <summary>Shows what matches its word and its checks.</summary>
    public void Filter(bool isUpdateScrollValue) =>
        itemList.Filtering(searchInputField.Text, itemDispButtons, !isAlwaysFiltered && itemDispButtons.IsAllDisableCheck, isUpdateScrollValue);

    public void UpdateBagInfo()
    {
        weightCountText.Value = ItemListController.GetCurrentMaxText(weight, maxWeight);
        frameCountText.Value = ItemListController.GetCurrentMaxText(frameCount, maxFrameCount);
    }
}
