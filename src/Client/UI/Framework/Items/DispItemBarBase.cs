/*
 * Fills a list row from a bag entry, a plain item, a description or a fixed text such as the one
 * for shop coins. SetItemInfo and SetNamed call Reset first, so that nothing of the previous item
 * remains, and then write their parts. Rank and slots are left to ItemBarCommonParts, which
 * OnCreate connects to the scene objects, and the picture is left to ItemIcon.
 */
using static InventoryListResponsePacket;
using static StringTable;

/// <summary>A list row for one item, with picture, name, amount, rank, slots, element and main value.</summary>
public class DispItemBarBase : Component
{
    [Bound] Text _itemCountText = null!;
    [Bound] SceneObject? _rankRoot;
    [Bound] Text? _rankUnitLabel;
    [Bound] Text? _rankLabel;
    [Bound] SceneObject _paramLayoutObj = null!;
    [Bound] Text _paramText = null!;
    [Bound] Text? _slashText;
    readonly ItemBarCommonParts commonParts = new();

    [field: Bound] public Text NameText { get; } = null!;
    public SceneObject? RankIconRoot => _rankRoot;
    [field: Bound] public AtlasImage? ElementIcon { get; }
    [field: Bound] public ItemIcon ItemIcon { get; } = null!;

    public string ParamText
    {
        get => _paramText.Value;
        set
        {
            // An empty text hides the whole layout. One final line break is cut off, and the
            // getter returns the shortened text.
            _paramLayoutObj.Active = value.Length > 0;
            _paramText.Value = value.EndsWith('\n') ? value[..^1] : value;
        }
    }

    public string ElementIconPath
    {
        get => ElementIcon?.spriteName ?? "";
        // The icon is shown only if GetSprite returns true. An empty path skips GetSprite, so the
        // hidden image keeps its spriteName and the getter still returns it.
        set => ElementIcon?.Object.Active =
            value.Length > 0 && SpritePackManager.instance.GetSprite(ElementIcon, SpritePackManager.AtlasType.Icon, value);
    }

    public void SetItemInfo(Bag item)
    {
        if (item.itemElement is not { } element)
        {
            ItemNone();
            return;
        }
        SetItemInfo(element, item);
        // Written after the call above, whose Reset clears the count.
        _itemCountText.Value = $"{item.itemCount}";
    }

    public void SetItemInfo(ItemElement ele, Bag? item = null, bool enable_pet_special = false)
    {
        Reset();
        NameText.Value = ele.jpName;
        // The pet option has an effect only without a bag. A plain item passes 0 open slots, so a
        // slot_cap of 3 appears as three locks.
        if (item is { } bag)
        {
            ItemIcon.SetItemInfo(bag);
            commonParts.SetInfoEx(bag);
        }
        else
        {
            ItemIcon.SetItemInfo(ele);
            commonParts.SetInfo(ele, ele.slot_cap, 0, enable_pet_special);
        }
        ParamText = ele.isWeapon ? CommonUtil.GetWeaponParamText(null, ele) : ele.isArmor ? CommonUtil.GetClothParamText(null, ele) : "";
    }

    public void SetUniqueInfo(string itemName, string paramText, string iconPath)
    {
        // There is no Reset here, so count, rank, slots and picture stay as they were.
        NameText.Value = itemName;
        ParamText = paramText;
        ElementIconPath = iconPath;
    }

    public void SetItemDescInfo(ItemDescription.ItemDescInfo info, ItemElement? ele)
    {
        SetUniqueInfo(info.name, info.param, info.attIconName);
        SetItemIconEnable(ele is not null);
        if (ele is not null)
            SetItemIcon(ele);
        commonParts.SetDescription(info);
    }

    public void SetShopCoinInfo(int num)
    {
        SetNamed(TableData.QuestFinishUI13, $"{num}");
        // Has to follow SetNamed, whose Reset replaces the picture.
        ItemIcon.SetMagicStone();
    }

    public void SetGachaTicketInfo(int num)
    {
        SetNamed(TableData.QuestFinishUI14, $"{num}");
        ItemIcon.SetGachaTicket();
    }

    public void ItemNone() => SetNamed(TableData.EquipUogradeItemSelectUI5, "");

    public void Reset()
    {
        ParamText = "";
        NameText.Value = "";
        _itemCountText.Value = "";
        ElementIconPath = "";
        commonParts.Reset();
        ItemIcon.SetNonItemIcon();
    }

    public void SetItemIcon(ItemElement ele) => ItemIcon.SetItemInfo(ele);

    public void SetItemIconEnable(bool isEnable) => ItemIcon.SetIconEnable(isEnable);

    protected override void OnCreate()
    {
        // Has to run before the row is filled: it collects the icons and hides them, so a rank or
        // slots set earlier would not be visible.
        commonParts.GetRankIcon(_rankRoot, _slashText, _rankLabel, _rankUnitLabel);
        ElementIcon?.Object.Active = false;
    }

    void SetNamed(TableData name, string count)
    {
        Reset();
        NameText.Value = GetStringTable(name);
        _itemCountText.Value = count;
    }
}
