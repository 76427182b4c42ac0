using static ItemDispCheck;
using SortKind = SortFilterUtil.SortKind;

/// <summary>One of the two lists of a trade window, with what sorts it and narrows it down.</summary>
public sealed class ItemTradeListSide : Component
{
    [Bound] ItemList _itemList = null!;
    [Bound] DropDown _filterDownMenu = null!, _sortDropDown = null!, _extraDropDown = null!;
    [Bound] InputField _searchInputField = null!;
    [Bound] Text _searchPlaceholderlText = null!;
    [Bound] Text _weightCountText = null!, _frameCountText = null!;
    [Bound] Button _displayOptionButton = null!;
    [Bound] SceneObject _optionView = null!;
    [Bound] SceneObject[] _filteringArea = new SceneObject[(int)FilteringArea.max];
    [Bound] SceneObject[] _itemDispCategorys = new SceneObject[(int)Category.max];

    public ItemList itemList => _itemList;
    public DropDown filterDropDown => _filterDownMenu;
    public DropDown sortDropDown => _sortDropDown;

    /// <summary>For one more choice of a window's own; hidden until it is wanted.</summary>
    public DropDown extraDropDown => _extraDropDown;
    public InputField searchInputField => _searchInputField;
    public Text searchPlaceholderText => _searchPlaceholderlText;
    public Text frameCountText => _frameCountText;
    public Text weightCountText => _weightCountText;
    public Button displayOptionButton => _displayOptionButton;
    public ItemDispChecks itemDispButtons { get; } = [];

    public SortKind sortKind { get; set; } = SortKind.CATEGORY;

    /// <summary>How much it holds; 0 leaves the number out.</summary>
    public int maxWeight { get; set; }
    public int maxFrameCount { get; set; }

    /// <summary>Whether its filters are open, over the list.</summary>
    public bool isOptionShown
    {
        get => _optionView.Active;
        set
        {
            _optionView.Active = value;
            UIUtil.Visible(_itemList, !value);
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
        _itemList.Filtering(_searchInputField.Text, itemDispButtons, itemDispButtons.IsAllDisableCheck, isUpdateScrollValue);

    public void UpdateBagInfo()
    {
        _weightCountText.Value = CurrentMaxText(_itemList.weight, maxWeight);
        _frameCountText.Value = CurrentMaxText(_itemList.frameCount, maxFrameCount);
    }

    static string CurrentMaxText(int current, int max) => max < 1 ? "" : current < max ? $"{current}/{max}" : $"<color=#FF0000>{current}/{max}</color>";
}
