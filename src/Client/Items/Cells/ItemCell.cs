using Bag = InventoryListResponsePacket.Bag;

/// <summary>Shows one item: its picture, its name and what is worth knowing about it.</summary>
public partial class ItemCell : Component
{
    public const string path = "GELM/ItemList/ItemCell";

    [Bound] Text _setText = null!;
    [Bound] Image? _ground;
    [Bound] Color[] _groundColors = [];
    SkillBoostIcon? boostIcon;
    Action<ItemCell>? buttonAction;

    /// <summary>The number that the cell shows beside the item.</summary>
    public enum InfoType { normal, buy, sell, gp, upgrade, exp, Buyback, gpSell, RecyclePoint }

    [field: Bound] public Button Button { get; } = null!;
    [field: Bound] public Image ActiveBG { get; } = null!;
    [field: Bound] public AtlasImage Icon { get; } = null!;
    [field: Bound] public AtlasImage IconFrame { get; } = null!;
    [field: Bound] public AtlasImage ElementBG { get; } = null!;
    [field: Bound] public Text TitleText { get; } = null!;
    public Text SetText => _setText;
    [field: Bound] public AtlasImage LockIcon { get; } = null!;
    [field: Bound] public Text StackText { get; } = null!;
    [field: Bound] public List<Text> ValueTexts { get; } = null!;
    [field: Bound] public SceneObject EquipInfo { get; } = null!;
    [field: Bound] public AtlasImage RarityIcon { get; } = null!;
    [field: Bound] public Text RarityText { get; } = null!;
    [field: Bound] public SceneObject AttachmentIconArea { get; } = null!;
    [field: Bound] public AtlasImage AttachmentInfoIcon { get; } = null!;
    [field: Bound] public Text AmountText { get; } = null!;
    [field: Bound] public Text? refineLvText { get; }

    /// <summary>What it shows.</summary>
    public ItemCellDispData? Data { get; private set; }

    /// <summary>The item of which that is told; an empty one for what nobody owns.</summary>
    public Bag Item { get; private set; }

    public virtual void SetInfo(ItemCellDispData data, Action<ItemCell>? buttonAction = null) => SetInfo(data, default, InfoType.normal, buttonAction);

    public virtual void SetInfo(ItemCellDispData data, InfoType infoType, Action<ItemCell>? buttonAction = null) => SetInfo(data, default, infoType, buttonAction);

    /// <param name="data">What to show.</param>
    /// <param name="item">The item in the bag.</param>
    /// <param name="infoType">The number beside it.</param>
    /// <param name="buttonAction">What a click does from now on; without it, that stays as it was.</param>
    public virtual void SetInfo(ItemCellDispData data, Bag item, InfoType infoType, Action<ItemCell>? buttonAction = null)
    {
        (Data, Item) = (data, item);
        TitleText.Value = data.name;
        if (data.iconPath.Length == 0)
            data.iconPath = "collect";
        SetAmountText(data, infoType);
        AtlasResources.inst.SetItemSpriteAtlas(Icon, data.iconPath);
        AtlasResources.inst.SetItemSpriteAtlas(ElementBG, "iconbase_astra");
        ElementBG.Color = data.elementBGColor;
        SpritePackManager.instance.GetSprite(IconFrame, SpritePackManager.AtlasType.Common, data.iconFrameName);
        if (_ground is not null && _groundColors.Length > 0)
            _ground.Color = _groundColors[Math.Clamp(data.rare, 0, _groundColors.Length - 1)];
        ActiveBG.Object.Active = data.isSelect;
        StackText.Value = data.stackText;
        LockIcon.Object.Active = data.isLock;
        ShowRefineLevel(data.refineLv);
        ShowValues(data.values);
        (_setText.Value, _setText.Color) = (data.setStateText, data.setStateColor);
        ShowEquipInfo(data);
        ShowBoost(data.elementType);
        SetButtonAction(buttonAction);
    }
}
