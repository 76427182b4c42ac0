using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Row for a product that the player needs and can buy directly.</summary>
public sealed class WebItemDirectBuyBar : Component
{
    [Bound] ItemIcon itemIcon = null!;
    [Bound] Text itemNameText = null!;
    [Bound] Text priceText = null!;
    [Bound] Text descriptionLabel = null!;
    [Bound] Text gemConsumeCautionLabel = null!;
    [Bound] LayoutElement layoutElement = null!;

    public float minHeight => layoutElement.MinHeight;

    public void UpdateContent(ProductData product, int count, int freeGem)
    {
        var price = count * product.price;
        var item = GlobalResources.instance.itemData.Find(product.game_id);
        if (item is not null)
            itemIcon.SetItemInfo(item);
        itemNameText.Value = $"{product.name} x {count}";
        descriptionLabel.Value = product.explain1 is { Length: > 0 } and not "0" ? product.explain1 : item?.jpDescription ?? "";
        priceText.Value = GetStringTable(GachaSelectWindowUI18, price);
        gemConsumeCautionLabel.Value = PaidShopUtil.GetCoinExpenseTypeText(product.coin_expense_type, isFreeGemShortage: freeGem < price);
    }
}
