/// <summary>All that is in the bag, put together from its pages.</summary>
public sealed partial class InventoryListResponsePacket
{
    public int inBagFrameCount;
    public Bag[] inBag = [];

    public int inBagItemCount => inBag.Length;
}
