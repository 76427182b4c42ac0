using Equip;

/// <summary>Contents of an item's cell: texts, names of pictures, and colours.</summary>
public partial class ItemCellDispData
{
    public const string pseudStackColor = "#4CCCFF";

    public string iconPath = "", name = "";

    /// <summary>Unique ID of the owned item; 0 if nobody owns it yet.</summary>
    public long uniqueNo;
    public ItemElement.NewItemKind kind;

    /// <summary>Text lines below the item's name.</summary>
    public List<string> values = [];

    /// <summary>Rarity of the item, which determines its colour.</summary>
    public int rare;
    public bool isSelect, isCloneItem;
    public int currentStack, maxStack;
    public long sellAmount, buyAmount, upgradeAmount, buyBackTotalPrice;
    public int gpAmount, gpSellAmount, recyclePoint;
    public string iconFrameName = GameConstants.ICON_FRAME_ITEM;
    public string _stackText = "";
    public bool displayStack = true;
    public bool isLock;

    /// <summary>Mark on the cell: "E" for equipped items, "S" for items on the shortcut bar.</summary>
    public string setStateText = "";
    public Color setStateColor = Color.White, setStateEffectColor = Color.White;
    public bool isDispEquipInfo;
    public string rarity = "", rarityIconPath = "";
    public List<string> attachmentIconPath = [];
    public Color elementBGColor = new(0, 0, 0, 0);

    /// <summary>Element to which a temporary buff has raised the item.</summary>
    public ElementType elementType;
    public int refineLv;

    public ItemCellDispData()
    {
    }

    public ItemCellDispData(ItemElement? element, float styleBonusRate) => Initialize(element, styleBonusRate);

    public ItemCellDispData(InventoryListResponsePacket.Bag item, ConsumableEquipChecker? equipChecker, float amountValue, bool isCloneItem) =>
        Initialize(item, equipChecker, amountValue, isCloneItem);

    /// <summary>Text that replaces the amount; null shows the amount.</summary>
    public string? overrideAmountText { get; set; }

    public string stackText
    {
        get => displayStack ? _stackText : "";
        set => _stackText = value;
    }

    public static string SetStringColorTag(string str, string color) => $"<color=\"{color}\">{str}</color>";

    public void AddValue(string? value)
    {
        if (!string.IsNullOrEmpty(value))
            values.Add(value);
    }

    /// <summary>
    /// Updates the text with the number of items. In lists where several can be selected, it also contains the number of selected items.
    /// </summary>
    public void UpdateStackText(int selectStack, bool multiSelect)
    {
        var count = maxStack >= 2 ? $"{currentStack}" : "";
        var minus = selectStack >= 1 && multiSelect ? $"-{selectStack}" : "";
        _stackText = $"<color={(isCloneItem ? pseudStackColor : "white")}>{count}</color><color=red>{minus}</color>";
    }

    public void DeleteEquipMark() => setStateText = "";
}
