using static InventoryListResponsePacket;

/// <summary>Sample data for the window preview that several windows share.</summary>
static class Sample
{
    public const int LeafBlade = 2010011, StrawHat = 3010021;

    public static ItemElement Item(int no) => GlobalResources.instance.itemData.Find(no)!;

    public static Bag Owned(int no) => new() { itemCount = 1, dummyItemElement = Item(no), isDummy = true };
}
