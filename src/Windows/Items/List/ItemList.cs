using Equip;
using static InventoryListResponsePacket;

/// <summary>
/// Scrolling list with any number of items. Each stack has a row. Filters decide which rows are visible, and the player can choose one or
/// several rows.
/// </summary>
public partial class ItemList : Component
{
    public sealed class OnClickCellEvent : GameEvent<Bag>;

    public sealed class OnSelectItemEvent : GameEvent<Bag?>;

    ScrollView? _scrollRect;
    ConsumableEquipChecker? _equipChecker;

    /// <summary>Row of the list. If its item changes, the row is replaced.</summary>
    public sealed class ItemInfo(Bag item, InventoryType inventoryType = InventoryType.INVALID)
    {
        public Bag item = item;
        public readonly InventoryType inventoryType = inventoryType;

        /// <summary>Display data, which are kept while the row is out of sight.</summary>
        internal ItemCellDispData? cellData;
    }

    /// <summary>Text that is shown if no row is visible.</summary>
    [field: Bound] public Text? noneText { get; }

    /// <summary>Raised with the clicked item, before the choice changes.</summary>
    public OnClickCellEvent onClickCell { get; } = new();

    /// <summary>Raised with the chosen item, or null if there was none to choose.</summary>
    public OnSelectItemEvent onSelectItem { get; } = new();

    /// <summary>Lets windows change the content of a row, such as its price.</summary>
    public Action<ItemCellDispData, Bag>? onLoadCell { get; set; }

    public ScrollView scrollRect => _scrollRect.Exists() ? _scrollRect : _scrollRect = smartScrollController.scrollRect;
    public SmartScrollController smartScrollController { get; private set; } = null!;
    public int maxCellViewCount { get; set; } = 10;

    /// <summary>Cells of the visible rows, by the row's index.</summary>
    public Dictionary<int, ItemCell> dispAreaCellDic { get; } = [];

    /// <summary>Tells which items are worn.</summary>
    public ConsumableEquipChecker? equipChecker
    {
        get => _equipChecker;
        set
        {
            pseudoStackData.equipChecker = value;
            _equipChecker = value;
        }
    }

    /// <summary>Total weight of all items in the list, visible or not.</summary>
    public int weight { get; private set; }
    public int frameCount { get; private set; }
    public float styleBonusRate { get; set; }
    public ItemCell.InfoType infoType { get; set; }

    /// <summary>Whether identical items share a row, although the server stores each one separately.</summary>
    public bool isPseudo { get; set; }
    public PseudoStackData pseudoStackData { get; } = new();
    public List<ItemInfo> leaderItemList { get; } = [];
    public List<long> displayItemUniqueNoList { get; } = [];

    /// <summary>Number of chosen pieces by item, in the order in which the items were chosen.</summary>
    public OrderedDictionary<long, int> selectingCellDic { get; } = [];

    /// <summary>Item that is chosen if the chosen one disappears; 0 for none.</summary>
    public long nextSelectItemUniqueNo { get; private set; }

    /// <summary>Whether the chosen item is clicked again after the rows have changed, so that the window shows its new state.</summary>
    public bool isUnderCellClick { get; set; } = true;

    /// <summary>Number of chosen pieces, and highest number that can be chosen, in a list with multiple choice.</summary>
    public int totalStackCount { get; private set; }
    public int possibleSelectionCount { get; set; } = 1;
    public bool isSingleSelectionMode { get; set; } = true;
    public bool isDisplayStack { get; set; } = true;

    /// <summary>
    /// Whether moving to a row with keys or gamepad also chooses its item, so that the description always belongs to that row.
    /// </summary>
    public bool choosesByFocus { get; set; }

    /// <summary>
    /// Called while keys or gamepad are on a row that is not chosen. Windows with two lists use this to choose the row's list first.
    /// </summary>
    public Action<Bag>? onFocus { get; set; }

    public bool enableSelectingEffect { get; set; } = true;

    protected override void OnCreate() => InitSmartScroll();

    protected override void OnUpdate() => FollowFocus();
}
