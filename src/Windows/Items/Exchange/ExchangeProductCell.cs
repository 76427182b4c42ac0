using static StringTable.TableData;

/// <summary>Something that can be had for other things, with what it costs and how much of that the player has.</summary>
public sealed class ExchangeProductCell : Component
{
    public const string path = "GELM/ItemExchange/ExchangeProductCell";

    [Bound] Toggle _toggle = null!;
    [Bound] ItemIcon _icon = null!;
    [Bound] Text _mainText = null!, _subText = null!;
    [Bound] Color _usualColor, _lackingColor;

    public Toggle toggle => _toggle;
    public Text mainText => _mainText;
    public Text subText => _subText;

    public static ExchangeProductCell Create(SceneObject parent) => UIUtil.CreateUI<ExchangeProductCell>(path, parent);

    public void SetInfo(ItemExchangeLineupElement product, int stockNum)
    {
        var items = GlobalResources.instance.itemData;
        if (items.Find(product.item_id) is not { } item || items.Find(product.cost_item_id) is not { } cost)
            return;
        _mainText.Value = item.isUpgradePossibleEquipType ? $"{item.jpName}{StringTable.GetStringTable(RankStar)}{item.itemLv}" : item.jpName;
        _subText.Value = $"{cost.jpName} {StringTable.GetStringTable(ItemExchangeUI4, stockNum, product.cost_item_count)}";
        _subText.Color = stockNum >= product.cost_item_count ? _usualColor : _lackingColor;
        _icon.SetItemInfo(item);
    }
}
