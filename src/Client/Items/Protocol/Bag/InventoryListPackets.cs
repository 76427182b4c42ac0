public sealed class InventoryListRequestPacket : EmptyRequestPacket;

/// <summary>All items in the bag, either from a single response or combined from several pages.</summary>
public sealed partial class InventoryListResponsePacket : ResponsePacket
{
    public int inBagFrameCount;
    public Bag[] inBag = [];

    public int inBagItemCount => inBag.Length;

    public override void Body(Codec c) => ShortList(c, ref inBagFrameCount, ref inBag);
}
