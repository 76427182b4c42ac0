using SystemExtension.GameNumber;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>A cell in a list of items. It shows an item's picture, name and main values.</summary>
public class ItemCell : Component
{
    public const string path = "GELM/ItemList/ItemCell";
    const int RaisedElement = 11;

    [Bound] Text _setText = null!;
    [Bound] Image? _ground;
    [Bound] Color[] _groundColors = [];
    SkillBoostIcon? boostIcon;
    Action<ItemCell>? buttonAction;

    /// <summary>Types of numbers that the cell can show beside the item.</summary>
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

    public ItemCellDispData? Data { get; private set; }

    /// <summary>Item that the cell shows; empty for items that nobody owns yet.</summary>
    public Bag Item { get; private set; }

    public virtual void SetInfo(ItemCellDispData data, Action<ItemCell>? buttonAction = null) => SetInfo(data, default, InfoType.normal, buttonAction);

    public virtual void SetInfo(ItemCellDispData data, InfoType infoType, Action<ItemCell>? buttonAction = null) => SetInfo(data, default, infoType, buttonAction);

    /// <param name="data">Texts and pictures to show.</param>
    /// <param name="item">Item in the bag.</param>
    /// <param name="infoType">Type of number to show beside the item.</param>
    /// <param name="buttonAction">Action for clicks on the cell; null keeps the previous action.</param>
    public virtual void SetInfo(ItemCellDispData data, Bag item, InfoType infoType, Action<ItemCell>? buttonAction = null)
    {
        Data = data;
        Item = item;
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
        _setText.Value = data.setStateText;
        _setText.Color = data.setStateColor;
        ShowEquipInfo(data);
        ShowBoost(data.elementType);
        SetButtonAction(buttonAction);
    }

    public virtual void ResetAttachmentIconList()
    {
        for (var i = 0; i < AttachmentIconArea.Children.Count; i++)
            AttachmentIconArea.Children[i].Active = false;
    }

    public virtual void SetAmountText(ItemCellDispData data, InfoType infoType)
    {
        AmountText.Value = !string.IsNullOrEmpty(data.overrideAmountText) ? data.overrideAmountText : infoType switch
        {
            InfoType.buy => data.buyAmount.MoneyText().MoneyPrefixed(),
            InfoType.sell => data.sellAmount.MoneyText().MoneyPrefixed(),
            InfoType.gp => data.gpAmount.GpText().GpPrefixed(),
            InfoType.upgrade => data.upgradeAmount.UgText().UgPrefixed(),
            InfoType.exp => data.upgradeAmount.ExpText().ExpPrefixed(),
            InfoType.Buyback => data.buyBackTotalPrice.MoneyText().MoneyPrefixed(),
            InfoType.gpSell => data.gpSellAmount.GpText().GpPrefixed(),
            InfoType.RecyclePoint => data.recyclePoint.RpText().RpPrefixed(),
            _ => "",
        };
        // If there is no amount, the lines below it move up.
        AmountText.Object.Active = AmountText.Value.Length > 0;
    }

    // The text lines are created once and then reused when the cell shows another item.
    void ShowValues(List<string> values)
    {
        while (ValueTexts.Count < values.Count)
            ValueTexts.Add(ValueTexts[0].Object.Clone(ValueTexts[0].Object.Parent).Get<Text>()!);
        for (var i = 0; i < ValueTexts.Count; i++)
        {
            ValueTexts[i].Value = i < values.Count ? values[i] : "";
            ValueTexts[i].Object.Active = i < values.Count;
        }
    }

    void ShowRefineLevel(int level)
    {
        var isShown = level > 0 && !GlobalResources.instance.constData.enableSplitEquipSpecialUpgrade;
        refineLvText?.Object.Active = isShown;
        if (isShown)
            refineLvText?.Value = $"{level}";
    }

    void ShowEquipInfo(ItemCellDispData data)
    {
        // Items without a rank show no star.
        var hasRank = data.rarity != "0";
        EquipInfo.Active = data.isDispEquipInfo && (hasRank || data.attachmentIconPath.Count > 0);
        if (!EquipInfo.Active)
            return;
        SpritePackManager.instance.GetSprite(RarityIcon, SpritePackManager.AtlasType.Icon, data.rarityIconPath);
        RarityText.Value = data.rarity;
        RarityIcon.Object.Active = hasRank;
        RarityText.Object.Active = hasRank;
        ResetAttachmentIconList();
        if (data.attachmentIconPath.Count > 0)
            AttachmentIconArea.Active = true;
        for (var i = 0; i < data.attachmentIconPath.Count; i++)
        {
            var icon = i < AttachmentIconArea.Children.Count ? AttachmentIconArea.Children[i] : AttachmentInfoIcon.Object.Clone(AttachmentIconArea);
            icon.Active = SpritePackManager.instance.GetSprite(icon.Get<AtlasImage>()!, SpritePackManager.AtlasType.Icon, data.attachmentIconPath[i]);
        }
    }

    // The last digit of an element's ID is the type of element; the digits before it are its level.
    void ShowBoost(ElementType element)
    {
        var isRaised = (int)element >= RaisedElement;
        if (isRaised)
        {
            Color color = SkillBoostIcon.ElementColors[(int)element % 10];
            boostIcon ??= SkillBoostIcon.Create(Icon.Object, color, fitParent: true);
            boostIcon.SetColor(color);
        }
        boostIcon?.Object.Active = isRaised;
    }

    // The cell keeps a single click listener and only replaces its action, because cells of a scrolling list are reused for other rows.
    void SetButtonAction(Action<ItemCell>? action)
    {
        if (action is null)
            return;
        if (buttonAction is null)
        {
            Button.OnClick.Clear();
            Button.OnClick.Add(() => buttonAction!(this));
        }
        buttonAction = action;
    }
}
