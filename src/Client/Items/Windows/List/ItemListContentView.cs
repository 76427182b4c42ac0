/*
 * Holds the bound parts of the item list page and hands them out through read-only properties. The
 * other parts of the class work on the same fields: they clone cells, command buttons and filter
 * checks from templates, and switch the preview. Here the page itself only chooses between two
 * views, the filter options or the description with its commands. Which item is chosen and what is
 * told about it comes from the controller that uses the page.
 */
using GELM.Preview;

/// <summary>The page with a list of items, what narrows it down, and what there is to know and to do about the chosen one.</summary>
public partial class ItemListContentView : FrameContentViewAbstract
{
    [Bound] private DropDown _filterDownMenu = null!;
    [Bound] private DropDown _sortDropDown = null!;
    [Bound] private DropDown _extraDropDown = null!;
    [Bound] private InputField _searchInputField = null!;
    [Bound] private SceneObject _weightRoot = null!;
    [Bound] private Text _weightLabelText = null!;
    [Bound] private Text _weightCountText = null!;
    [Bound] private Button _weightButton = null!;
    [Bound] private SceneObject _frameRoot = null!;
    [Bound] private Text _frameLabelText = null!;
    [Bound] private Text _frameCountText = null!;
    [Bound] private Button _frameButton = null!;
    [Bound] private Text _selectCountText = null!;
    [Bound] private Text _searchPlaceholderlText = null!;
    /// <summary>
    /// Parent of the cells that AddBar clones. ResetContentList destroys every child, so nothing
    /// that must outlast a reset belongs below it.
    /// </summary>
    [Bound] private SceneObject _contentArea = null!;
    [Bound] private ItemCell _contentBarTemplate = null!;
    /// <summary>
    /// Nullable, unlike most parts here: a page may come without it, so callers use it through ?.
    /// and simply show nothing.
    /// </summary>
    [Bound] private ItemCell? _chosenCell;
    [Bound] private EmojiText _descriptionText = null!;
    [Bound] private EquipValueView _valueView = null!;
    [Bound] private ScrollBar _itemScrollBar = null!;
    [Bound] private SmartScrollController _smartScrollController = null!;
    [Bound] private ScrollBar _descScrollBar = null!;
    /// <summary>
    /// Parent of the command buttons and gaps. ResetButtonList empties it completely whenever
    /// commands are rebuilt for another item.
    /// </summary>
    [Bound] private SceneObject _buttonArea = null!;
    /// <summary>
    /// AddButton clones the second for the main command and the first for the others, and activates
    /// the clone itself.
    /// </summary>
    [Bound] private Button _buttonTemplate = null!, _mainButtonTemplate = null!;
    /// <summary>
    /// Without this template AddCommandBlank adds no gap and returns null.
    /// </summary>
    [Bound] private SceneObject? _blankCommandTemplate;
    /// <summary>
    /// Button of the preview: SetPermitPreview shows or hides it, and UpdatePreviewState changes
    /// its label with the preview state.
    /// </summary>
    [Bound] private Button _avaterInfomation = null!;
    [Bound] private SceneObject _avaterPreview = null!;
    /// <summary>
    /// An AvatarViewer despite its name; it runs only in PreviewMode.Avatar, while pets have their
    /// own viewer.
    /// </summary>
    [Bound] private AvatarViewer _modelViewer = null!;
    /// <summary>
    /// May be missing together with the pet viewer; pet mode then still hides the description but
    /// has nothing to show.
    /// </summary>
    [Bound] private SceneObject? _petPreview;
    [Bound] private PetViewer? _petViewer;
    [Bound] private Button _optionButton = null!;
    [Bound] private SceneObject _desc = null!;
    [Bound] private SceneObject _command = null!;
    [Bound] private SceneObject _optionView = null!;
    [Bound] private SceneObject _optionScrollBar = null!;
    [Bound] private ItemDispCheck _filteringButtonTemplate = null!;
    [Bound] private ItemList _itemList = null!;
    /// <summary>
    /// Indexed by (int)FilteringArea. AddFilteringButton uses the entry as the parent of the new
    /// check.
    /// </summary>
    [Bound] private SceneObject[] _filteringArea = new SceneObject[(int)ItemDispCheck.FilteringArea.max];
    /// <summary>
    /// Indexed by (int)Category. AddFilteringButton activates the entry when it adds a filter of
    /// that category.
    /// </summary>
    [Bound] private SceneObject[] _filteringCategory = new SceneObject[(int)ItemDispCheck.Category.max];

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

    /// <summary>Shows the chosen item above what is told about it.</summary>
    public ItemCell? ChosenCell => _chosenCell;

    /// <summary>Tells about the chosen item.</summary>
    public EmojiText DescriptionText => _descriptionText;

    /// <summary>Lists what it gives when it is worn.</summary>
    public EquipValueView ValueView => _valueView;
    public ScrollBar ItemScrollBar => _itemScrollBar;
    public SmartScrollController SmartScrollController => _smartScrollController;
    public ScrollBar DescScrollBar => _descScrollBar;
    public SceneObject ButtonArea => _buttonArea;
    public Button ButtonTemplate => _buttonTemplate;
    public SceneObject? blankCommandTemplate => _blankCommandTemplate;
    public Button AvaterInfomation => _avaterInfomation;
    public SceneObject AvaterPreview => _avaterPreview;
    public AvatarViewer ModelViewer => _modelViewer;
    public SceneObject? petPreview => _petPreview;
    public PetViewer? petViewer => _petViewer;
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
        // The two groups are exact opposites, so the options and the description with its commands
        // are not shown together.
        _optionView.Active = _optionScrollBar.Active = isShown;
        _desc.Active = _command.Active = !isShown;
    }
}
