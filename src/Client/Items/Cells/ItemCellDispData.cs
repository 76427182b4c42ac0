using Equip;

/// <summary>Contents of an item's cell: texts, names of pictures, and colours.</summary>
public partial class ItemCellDispData
{
    public const string pseudStackColor = "#4CCCFF";

    public string iconPath = "", name = "";

    /// <summary>Unique number of the owned item; 0 if nobody owns it yet.</summary>
    public long uniqueNo;
    public ItemElement.NewItemKind kind;

    /// <summary>Lines below the item's name.</summary>
    public List<string> values = [];

    /// <summary>Rarity of the item, from which its colour follows.</summary>
    public int rare;
    public bool isSelect, isCloneItem;
    public int currentStack, maxStack;
    public long sellAmount, buyAmount, upgradeAmount, buyBackTotalPrice;
    public int gpAmount, gpSellAmount, recyclePoint;
    public string iconFrameName = GameConstants.ICON_FRAME_ITEM;
    public string _stackText = "";
    public bool displayStack = true;
    public bool isLock;

    /// <summary>Mark on the cell: "E" for worn items, "S" for items on the bar.</summary>
    public string setStateText = "";
    public Color setStateColor = Color.White, setStateEffectColor = Color.White;
    public bool isDispEquipInfo;
    public string rarity = "", rarityIconPath = "";
    public List<string> attachmentIconPath = [];
    public Color elementBGColor = new(0, 0, 0, 0);

    /// <summary>Element to which a buff has raised the item for a while.</summary>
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

    /// <summary>Writes the number of items and, in lists where several can be chosen, the number that is chosen.</summary>
    public void UpdateStackText(int selectStack, bool multiSelect)
    {
        var count = maxStack >= 2 ? $"{currentStack}" : "";
        var minus = selectStack >= 1 && multiSelect ? $"-{selectStack}" : "";
        _stackText = $"<color={(isCloneItem ? pseudStackColor : "white")}>{count}</color><color=red>{minus}</color>";
    }

    public void DeleteEquipMark() => setStateText = "";
}
