/// <summary>A page of items, in the layout that all such pages share.</summary>
public abstract class ItemPageResponsePacket : PageResponsePacket<InventoryListResponsePacket.Bag>
{
    const int NewestLayout = 19;

    public sealed override void Body(Codec c)
    {
        var version = NewestLayout;
        c.I16(ref version);
        c.I32(ref capacity);
        c.Skip(4);
        c.I32(ref splitIdx);
        c.I32(ref maxSplit);
        c.List32(ref dataS!, (c, ref item) => item.Body(c, version));
    }
}

/// <summary>What is in the bag.</summary>
public sealed class InventoryListByPageResponsePacket : ItemPageResponsePacket;

/// <summary>What is in the garage.</summary>
public sealed class GarageListByPageResponsePacket : ItemPageResponsePacket;
