/// <summary>A page of items with all their details.</summary>
public abstract class ItemPageResponsePacket : PageResponsePacket<InventoryListResponsePacket.Bag>
{
    public const int NewestLayout = 19;

    /// <summary>Format of the records. It must not be newer than the format that the client has requested.</summary>
    public int version = NewestLayout;

    public sealed override void Body(Codec c)
    {
        c.I16(ref version);
        c.I32(ref capacity);
        c.Skip(4);
        c.I32(ref splitIdx);
        c.I32(ref maxSplit);
        splitIdx = Math.Max(0, splitIdx);
        maxSplit = Math.Max(0, maxSplit);
        c.List32(ref dataS!, Item);
    }

    protected virtual void Item(Codec c, ref InventoryListResponsePacket.Bag item) => item.Body(c, version);
}

/// <summary>A page of the bag's contents.</summary>
public sealed class InventoryListByPageResponsePacket : ItemPageResponsePacket;

/// <summary>A page of the storage's contents.</summary>
public sealed class GarageListByPageResponsePacket : ItemPageResponsePacket;

/// <summary>A page of the bag's contents, in the second record format.</summary>
public sealed class InventoryListByPageVer2ResponsePacket : ItemPageResponsePacket
{
    protected override void Item(Codec c, ref InventoryListResponsePacket.Bag item) => item.BodyVer2(c, version);
}
