/// <summary>Stands for one kind of goods, by the picture of the first of them.</summary>
public sealed class ItemBuyCategoryIcon : Component
{
    public static string path => "GELM/ItemBuy/ItemBuyCategoryIconCell";

    [field: Bound] public ItemIcon itemIcon { get; } = null!;
    [field: Bound] public Toggle toggle { get; } = null!;
}
