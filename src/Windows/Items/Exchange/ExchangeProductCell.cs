using GELM.Preview;
using static StringTable.TableData;

/// <summary>Cell for an item that players can get in exchange, with its price in other items and how many of them the player has.</summary>
public sealed class ExchangeProductCell : Component
{
    public const string path = "GELM/ItemExchange/ExchangeProductCell";

    [Bound] ItemIcon _icon = null!;
    [Bound] RawImage _figure = null!;
    [Bound] Color _usualColor, _lackingColor;

    [field: Bound] public Toggle toggle { get; } = null!;
    [field: Bound] public Text mainText { get; } = null!;
    [field: Bound] public Text subText { get; } = null!;

    public static ExchangeProductCell Create(SceneObject parent) => UIUtil.CreateUI<ExchangeProductCell>(path, parent);

    public void SetInfo(ItemExchangeLineupElement product, int stockNum)
    {
        var items = GlobalResources.instance.itemData;
        if (items.Find(product.item_id) is not { } item || items.Find(product.cost_item_id) is not { } cost)
            return;
        mainText.Value = item.isUpgradePossibleEquipType ? $"{item.jpName}{StringTable.GetStringTable(RankStar)}{item.itemLv}" : item.jpName;
        subText.Value = $"{cost.jpName} {StringTable.GetStringTable(ItemExchangeUI4, stockNum, product.cost_item_count)}";
        subText.Color = stockNum >= product.cost_item_count ? _usualColor : _lackingColor;
        _icon.SetItemInfo(item);
    }

    /// <summary>Shows a costume on a model of a character instead of its icon.</summary>
    public void ShowFigure(ItemElement costume, CostumePictures pictures) => pictures.Request(costume, _figure, _icon.itemSpriteObj);
}
