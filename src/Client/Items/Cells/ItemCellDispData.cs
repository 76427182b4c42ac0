using Equip;

/// <summary>What a cell shows of an item, as texts, names of pictures and colours.</summary>
public partial class ItemCellDispData
{
    public const string pseudStackColor = "#4CCCFF";

    public string iconPath = "", name = "";

    /// <summary>That of the owned item; 0 for what nobody owns yet.</summary>
    public long uniqueNo;
    public ItemElement.NewItemKind kind;

    /// <summary>The lines below the name.</summary>
    public List<string> values = [];

    /// <summary>How rare it is.</summary>
    public int rare;
    public bool isSelect, isCloneItem;
    public int currentStack, maxStack;
    public long sellAmount, buyAmount, upgradeAmount, buyBackTotalPrice;
    public int gpAmount, gpSellAmount, recyclePoint;
    public string iconFrameName = GameConstants.ICON_FRAME_ITEM;
    public string _stackText = "";
    public bool displayStack = true;
    public bool isLock;

    /// <summary>"E" for what is worn, "S" for what lies on the shortcut bar.</summary>
    public string setStateText = "";
    public Color setStateColor = Color.White, setStateEffectColor = Color.White;
    public bool isDispEquipInfo;
    public string rarity = "", rarityIconPath = "";
    public List<string> attachmentIconPath = [];
    public Color elementBGColor = new(0, 0, 0, 0);

    /// <summary>To what a buff has raised its element for a while.</summary>
    public ElementType elementType;
    public int refineLv;

    public ItemCellDispData()
    {
    }

    public ItemCellDispData(ItemElement? element, float styleBonusRate) => Initialize(element, styleBonusRate);

    public ItemCellDispData(InventoryListResponsePacket.Bag item, ConsumableEquipChecker? equipChecker, float amountValue, bool isCloneItem) =>
        Initialize(item, equipChecker, amountValue, isCloneItem);

    /// <summary>Shown instead of the amount.</summary>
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

    /// <summary>Writes how many there are and, in a list of which several can be chosen, how many are.</summary>
    public void UpdateStackText(int selectStack, bool multiSelect)
    {
        var count = maxStack >= 2 ? $"{currentStack}" : "";
        var minus = selectStack >= 1 && multiSelect ? $"-{selectStack}" : "";
        _stackText = $"<color={(isCloneItem ? pseudStackColor : "white")}>{count}</color><color=red>{minus}</color>";
    }

    public void DeleteEquipMark() => setStateText = "";
}
