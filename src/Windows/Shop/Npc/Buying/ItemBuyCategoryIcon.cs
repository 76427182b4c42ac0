/// <summary>Stands for one kind of goods, by the picture of the first of them.</summary>
public sealed class ItemBuyCategoryIcon : Component
{
    [Bound] ItemIcon _itemIcon = null!;
    [Bound] Toggle _toggle = null!;

    public static string path => "GELM/ItemBuy/ItemBuyCategoryIconCell";

    public ItemIcon itemIcon => _itemIcon;
    public Toggle toggle => _toggle;
}
