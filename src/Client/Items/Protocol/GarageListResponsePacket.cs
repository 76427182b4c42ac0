/// <summary>All that is in the garage, put together from its pages.</summary>
public sealed partial class GarageListResponsePacket
{
    public int capacity;
    public InventoryListResponsePacket.Bag[] dataS = [];
}
