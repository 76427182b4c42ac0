public sealed class InventoryListRequestPacket : EmptyRequestPacket;

/// <summary>All that is in the bag, at once or put together from its pages.</summary>
public sealed partial class InventoryListResponsePacket : ResponsePacket
{
    public int inBagFrameCount;
    public Bag[] inBag = [];

    public int inBagItemCount => inBag.Length;

    public override void Body(Codec c) => ShortList(c, ref inBagFrameCount, ref inBag);
}
