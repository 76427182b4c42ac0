using Equip;
using static InventoryListResponsePacket;

/// <summary>
/// Any number of items in a list that scrolls: a row for each stack, of which a filter lets some pass, and those that the player has chosen.
/// </summary>
public partial class ItemList : Component
{
    public sealed class OnClickCellEvent : GameEvent<Bag>;

    public sealed class OnSelectItemEvent : GameEvent<Bag?>;

    ScrollView? _scrollRect;
    ConsumableEquipChecker? _equipChecker;

    /// <summary>A row. A changed item gets a new one.</summary>
    public sealed class ItemInfo(Bag item, InventoryType inventoryType = InventoryType.INVALID)
    {
        public Bag item = item;
        public readonly InventoryType inventoryType = inventoryType;

        /// <summary>Kept while it scrolls in and out of sight.</summary>
        internal ItemCellDispData? cellData;
    }

    /// <summary>Said when no row is shown.</summary>
    [field: Bound] public Text? noneText { get; }

    /// <summary>Raised before the choice changes.</summary>
    public OnClickCellEvent onClickCell { get; } = new();

    /// <summary>Raised whenever something was to be chosen; with none when there was nothing.</summary>
    public OnSelectItemEvent onSelectItem { get; } = new();

    /// <summary>Lets a window change what a row shows, such as its price.</summary>
    public Action<ItemCellDispData, Bag>? onLoadCell { get; set; }

    public ScrollView scrollRect => _scrollRect.Exists() ? _scrollRect : _scrollRect = smartScrollController.scrollRect;
    public SmartScrollController smartScrollController { get; private set; } = null!;
    public int maxCellViewCount { get; set; } = 10;

    /// <summary>The cells in sight, by the place of what they show.</summary>
    public Dictionary<int, ItemCell> dispAreaCellDic { get; } = [];

    /// <summary>Tells what somebody wears.</summary>
    public ConsumableEquipChecker? equipChecker
    {
        get => _equipChecker;
        set
        {
            pseudoStackData.equipChecker = value;
            _equipChecker = value;
        }
    }

    /// <summary>Of all that was added.</summary>
    public int weight { get; private set; }
    public int frameCount { get; private set; }
    public float styleBonusRate { get; set; }
    public ItemCell.InfoType infoType { get; set; }

    /// <summary>Whether items that are alike share a row, though the server keeps each by itself.</summary>
    public bool isPseudo { get; set; }
    public PseudoStackData pseudoStackData { get; } = new();
    public List<ItemInfo> leaderItemList { get; } = [];
    public List<long> displayItemUniqueNoList { get; } = [];

    /// <summary>How many are chosen of what, in the order in which that was chosen.</summary>
    public OrderedDictionary<long, int> selectingCellDic { get; } = [];

    /// <summary>Chosen when what is chosen goes away; 0 for none.</summary>
    public long nextSelectItemUniqueNo { get; private set; }

    /// <summary>Whether a change of the rows counts as another click on the chosen one.</summary>
    public bool isUnderCellClick { get; set; } = true;

    /// <summary>Of how many the player has chosen, and may choose, in a list of which several can be chosen.</summary>
    public int totalStackCount { get; private set; }
    public int possibleSelectionCount { get; set; } = 1;
    public bool isSingleSelectionMode { get; set; } = true;
    public bool isDisplayStack { get; set; } = true;

    /// <summary>Whether keys and pad choose the one item by going there, so that what is told beside the list is about the row where they stand.</summary>
    public bool choosesByFocus { get; set; }
    public bool enableSelectingEffect { get; set; } = true;

    protected override void OnCreate() => InitSmartScroll();

    protected override void OnUpdate() => FollowFocus();
}
