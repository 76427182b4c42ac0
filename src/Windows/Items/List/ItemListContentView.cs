/// <summary>The page with a list of items, what narrows it down, and what there is to know and to do about the chosen one.</summary>
public partial class ItemListContentView : FrameContentViewAbstract
{
    [Bound] DropDown _filterDownMenu = null!;
    [Bound] DropDown _sortDropDown = null!;
    [Bound] DropDown _extraDropDown = null!;
    [Bound] InputField _searchInputField = null!;
    [Bound] SceneObject _weightRoot = null!;
    [Bound] Text _weightLabelText = null!;
    [Bound] Text _weightCountText = null!;
    [Bound] Button _weightButton = null!;
    [Bound] SceneObject _frameRoot = null!;
    [Bound] Text _frameLabelText = null!;
    [Bound] Text _frameCountText = null!;
    [Bound] Button _frameButton = null!;
    [Bound] Text _selectCountText = null!;
    [Bound] Text _searchPlaceholderlText = null!;
    [Bound] SceneObject _contentArea = null!;
    [Bound] ItemCell _contentBarTemplate = null!;
    [Bound] ChosenItemView _chosen = null!;
    [Bound] ScrollBar _itemScrollBar = null!;
    [Bound] SmartScrollController _smartScrollController = null!;
    [Bound] Button _optionButton = null!;
    [Bound] SceneObject _desc = null!;
    [Bound] SceneObject _command = null!;
    [Bound] SceneObject _optionView = null!;
    [Bound] SceneObject _optionScrollBar = null!;
    [Bound] ItemDispCheck _filteringButtonTemplate = null!;
    [Bound] ItemList _itemList = null!;
    [Bound] SceneObject[] _filteringArea = new SceneObject[(int)ItemDispCheck.FilteringArea.max];
    [Bound] SceneObject[] _filteringCategory = new SceneObject[(int)ItemDispCheck.Category.max];

    public DropDown FilterDownMenu => _filterDownMenu;
    public DropDown SortDropDown => _sortDropDown;
    public DropDown ExtraDropDown => _extraDropDown;
    public InputField SearchInputField => _searchInputField;
    public SceneObject weightRoot => _weightRoot;
    public Text WeightLabelText => _weightLabelText;
    public Text WeightCountText => _weightCountText;
    public Button WeightButton => _weightButton;
    public SceneObject frameRoot => _frameRoot;
    public Text FrameLabelText => _frameLabelText;
    public Text FrameCountText => _frameCountText;
    public Button FrameButton => _frameButton;
    public Text SelectCountText => _selectCountText;
    public Text SearchPlaceholderlText => _searchPlaceholderlText;
    public SceneObject ContentArea => _contentArea;
    public ItemCell ContentBarTemplate => _contentBarTemplate;

    public ChosenItemView chosen => _chosen;
    public ScrollBar ItemScrollBar => _itemScrollBar;
    public SmartScrollController SmartScrollController => _smartScrollController;
    public Button DisplayOptionButton => _optionButton;
    public SceneObject Desc => _desc;
    public SceneObject Command => _command;
    public SceneObject OptionView => _optionView;
    public SceneObject OptionScrollBar => _optionScrollBar;
    public ItemDispCheck FilteringButtonTemplate => _filteringButtonTemplate;
    public ItemList itemList => _itemList;

    public ScrollView SmartScrollRect => _smartScrollController.scrollRect;

    /// <summary>Opens the filters in place of what is told about the item.</summary>
    public void EnableOption() => ShowOption(true);

    public void DisableOption() => ShowOption(false);

    void ShowOption(bool isShown)
    {
        _optionView.Active = _optionScrollBar.Active = isShown;
        _desc.Active = _command.Active = !isShown;
    }
}
