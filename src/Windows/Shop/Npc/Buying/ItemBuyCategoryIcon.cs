/// <summary>Button for a kind of goods, with the picture of the first one.</summary>
public sealed class ItemBuyCategoryIcon : Component
{
    public static string path => "GELM/ItemBuy/ItemBuyCategoryIconCell";

    [field: Bound] public ItemIcon itemIcon { get; } = null!;
    [field: Bound] public Toggle toggle { get; } = null!;
}
