using static InventoryListResponsePacket;
using static StringTable;

// A row that tells of one item: picture, name, number, rank, slots, element and what it is worth.
public class DispItemBarBase : Component
{
    [Bound] private Text m_NameText = null!;
    [Bound] private Text m_ItemCountText = null!;
    [Bound] private SceneObject? m_RankRoot;
    [Bound] private Text? m_RankUnitLabel;
    [Bound] private Text? m_RankLabel;
    [Bound] private SceneObject m_ParamLayoutObj = null!;
    [Bound] private Text m_ParamText = null!;
    [Bound] private Text? m_SlashText;
    [Bound] private AtlasImage? m_ElementIcon;
    [Bound] private ItemIcon m_ItemIcon = null!;
    private readonly ItemBarCommonParts commonParts = new();

    public Text NameText => m_NameText;
    public SceneObject? RankIconRoot => m_RankRoot;
    public AtlasImage? ElementIcon => m_ElementIcon;
    public ItemIcon ItemIcon => m_ItemIcon;

    public string ParamText
    {
        get => m_ParamText.Value;
        set
        {
            m_ParamLayoutObj.Active = value.Length > 0;
            m_ParamText.Value = value.EndsWith('\n') ? value[..^1] : value;
        }
    }

    public string ElementIconPath
    {
        get => m_ElementIcon?.spriteName ?? "";
        set => m_ElementIcon?.Object.Active =
            value.Length > 0 && SpritePackManager.instance.GetSprite(m_ElementIcon, SpritePackManager.AtlasType.Icon, value);
    }

    public void SetItemInfo(Bag item)
    {
        if (item.itemElement is not { } element)
        {
            ItemNone();
            return;
        }
        SetItemInfo(element, item);
        m_ItemCountText.Value = $"{item.itemCount}";
    }

    public void SetItemInfo(ItemElement ele, Bag? item = null, bool enable_pet_special = false)
    {
        Reset();
        m_NameText.Value = ele.jpName;
        if (item is { } bag)
        {
            m_ItemIcon.SetItemInfo(bag);
            commonParts.SetInfoEx(bag);
        }
        else
        {
            m_ItemIcon.SetItemInfo(ele);
            commonParts.SetInfo(ele, ele.slot_cap, 0, enable_pet_special);
        }
        ParamText = ele.isWeapon ? CommonUtilBase.GetWeaponParamText(ele) : ele.isArmor ? CommonUtilBase.GetClothParamText(ele) : "";
    }

    public void SetUniqueInfo(string itemName, string paramText, string iconPath) => (m_NameText.Value, ParamText, ElementIconPath) = (itemName, paramText, iconPath);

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
        m_ItemIcon.SetMagicStone();
    }

    public void SetGachaTicketInfo(int num)
    {
        SetNamed(TableData.QuestFinishUI14, $"{num}");
        m_ItemIcon.SetGachaTicket();
    }

    public void ItemNone() => SetNamed(TableData.EquipUogradeItemSelectUI5, "");

    public void Reset()
    {
        ParamText = m_NameText.Value = m_ItemCountText.Value = ElementIconPath = "";
        commonParts.Reset();
        m_ItemIcon.SetNonItemIcon();
    }

    public void SetItemIcon(ItemElement ele) => m_ItemIcon.SetItemInfo(ele);

    public void SetItemIconEnable(bool isEnable) => m_ItemIcon.SetIconEnable(isEnable);

    protected override void OnCreate()
    {
        commonParts.GetRankIcon(m_RankRoot, m_SlashText, m_RankLabel, m_RankUnitLabel);
        m_ElementIcon?.Object.Active = false;
    }

    private void SetNamed(TableData name, string count)
    {
        Reset();
        m_NameText.Value = GetStringTable(name);
        m_ItemCountText.Value = count;
    }
}
