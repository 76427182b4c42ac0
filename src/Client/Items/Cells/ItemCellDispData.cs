/// <summary>What a cell shows of an item.</summary>
public partial class ItemCellDispData
{
    public InventoryListResponsePacket.Bag bag;

    public int amount;

    /// <param name="item">The item.</param>
    /// <param name="equipChecker">Tells whether a character wears it.</param>
    /// <param name="amountValue">The number to show; 0 for that of the stack.</param>
    /// <param name="isCloneItem">Whether it stands for another one.</param>
    public void Initialize(InventoryListResponsePacket.Bag item, Predicate<InventoryListResponsePacket.Bag>? equipChecker, int amountValue, bool isCloneItem) =>
        (bag, amount) = (item, amountValue > 0 ? amountValue : item.itemCount);
}
