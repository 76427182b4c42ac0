/// <summary>Finds items that match at least one of several rules.</summary>
public sealed class ItemFinderOr
{
    readonly List<ItemFindRule> m_item_find_rules = [];

    public ItemFindRule[] item_find_rules => [.. m_item_find_rules];

    public void AddItemFindRule(ItemFindRule item_find_rule) => m_item_find_rules.Add(item_find_rule);

    public FullItemInfo[] FindItems(FullItemInfo[] items) => Array.FindAll(items, item => m_item_find_rules.Exists(rule => rule.IsOK(item)));
}
