using Bag = InventoryListResponsePacket.Bag;

/// <summary>Shows one item: its picture, its name and what is worth knowing about it.</summary>
public partial class ItemCell : Component
{
    public const string path = "GELM/ItemList/ItemCell";

    [Bound] Button _button = null!;
    [Bound] Image _activeBG = null!;
    [Bound] AtlasImage _icon = null!;
    [Bound] AtlasImage _iconFrame = null!;
    [Bound] AtlasImage _elementBG = null!;
    [Bound] Text _titleText = null!;
    [Bound] Text _setText = null!;
    [Bound] AtlasImage _lockIcon = null!;
    [Bound] Text _stackText = null!;
    [Bound] List<Text> _valueTexts = null!;
    [Bound] SceneObject _equipInfo = null!;
    [Bound] AtlasImage _rarityIcon = null!;
    [Bound] Text _rarityText = null!;
    [Bound] SceneObject _attachmentIconArea = null!;
    [Bound] AtlasImage _attachmentInfoIcon = null!;
    [Bound] Text _amountText = null!;
    [Bound] Text? _refineLvText;
    [Bound] Image? _ground;
    [Bound] Color[] _groundColors = [];
    SkillBoostIcon? boostIcon;
    Action<ItemCell>? buttonAction;

    /// <summary>The number that the cell shows beside the item.</summary>
    public enum InfoType { normal, buy, sell, gp, upgrade, exp, Buyback, gpSell, RecyclePoint }

    public Button Button => _button;
    public Image ActiveBG => _activeBG;
    public AtlasImage Icon => _icon;
    public AtlasImage IconFrame => _iconFrame;
    public AtlasImage ElementBG => _elementBG;
    public Text TitleText => _titleText;
    public Text SetText => _setText;
    public AtlasImage LockIcon => _lockIcon;
    public Text StackText => _stackText;
    public List<Text> ValueTexts => _valueTexts;
    public SceneObject EquipInfo => _equipInfo;
    public AtlasImage RarityIcon => _rarityIcon;
    public Text RarityText => _rarityText;
    public SceneObject AttachmentIconArea => _attachmentIconArea;
    public AtlasImage AttachmentInfoIcon => _attachmentInfoIcon;
    public Text AmountText => _amountText;
    public Text? refineLvText => _refineLvText;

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
        _titleText.Value = data.name;
        if (data.iconPath.Length == 0)
            data.iconPath = "collect";
        SetAmountText(data, infoType);
        AtlasResources.inst.SetItemSpriteAtlas(_icon, data.iconPath);
        AtlasResources.inst.SetItemSpriteAtlas(_elementBG, "iconbase_astra");
        _elementBG.Color = data.elementBGColor;
        SpritePackManager.instance.GetSprite(_iconFrame, SpritePackManager.AtlasType.Common, data.iconFrameName);
        if (_ground is not null && _groundColors.Length > 0)
            _ground.Color = _groundColors[Math.Clamp(data.rare, 0, _groundColors.Length - 1)];
        _activeBG.Object.Active = data.isSelect;
        _stackText.Value = data.stackText;
        _lockIcon.Object.Active = data.isLock;
        ShowRefineLevel(data.refineLv);
        ShowValues(data.values);
        (_setText.Value, _setText.Color) = (data.setStateText, data.setStateColor);
        ShowEquipInfo(data);
        ShowBoost(data.elementType);
        SetButtonAction(buttonAction);
    }
}
