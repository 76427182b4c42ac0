/// <summary>
/// Tests an item for one quality, such as rarity or an attached slot item, so that ItemFinderOr can
/// combine several rules and keep each item that passes at least one.
/// </summary>
public interface ItemFindRule
{
    bool IsOK(FullItemInfo item);
}

public sealed class ItemFindRuleRare(byte rare_boundary = 3) : ItemFindRule
{
    public byte rare_boundary { get; set; } = rare_boundary;

    /// <summary>
    /// An item that is missing from the item table has no rarity; the comparison with null is then
    /// false.
    /// </summary>
    public bool IsOK(FullItemInfo item) => GlobalResources.instance.itemData.Find(item.item_no)?.rare >= rare_boundary;
}

public sealed class ItemFindRuleBuildLevel(int build_level_boundary = 2) : ItemFindRule
{
    public int build_level_boundary { get; set; } = build_level_boundary;

    public bool IsOK(FullItemInfo item) => item.build_lv >= build_level_boundary;
}

public sealed class ItemFindRuleArousal : ItemFindRule
{
    public bool IsOK(FullItemInfo item) => item.arousal_count > 0;
}

public sealed class ItemFindRuleElement : ItemFindRule
{
    public bool IsOK(FullItemInfo item) => CommonUtilBase.GetElementLevel1ByBuff(item.element_item_no) > 0;
}

public sealed class ItemFindRuleMonsterType : ItemFindRule
{
    public bool IsOK(FullItemInfo item) => item.monster_type > 0;
}

public sealed class ItemFindRuleSlot : ItemFindRule
{
    /// <summary>
    /// Numbers below 1 do not count: [0, 0] fails, [0, 57] passes, and a missing array fails.
    /// </summary>
    public bool IsOK(FullItemInfo item) => item.extend_item_noS?.Any(no => no >= 1) ?? false;
}
