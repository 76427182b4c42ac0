namespace Recycle
{
    /// <summary>Items to exchange: a stack, and the number of items to take from it.</summary>
    public record struct ExchangeItemInfo(long itemUid, byte itemCount);
}

/// <summary>Exchanges items for recycling points.</summary>
public sealed class RecycleExchageItemForPointRequestPacket(Recycle.ExchangeItemInfo[] changeItems) : RequestPacket
{
    public Recycle.ExchangeItemInfo[]? changeItems = changeItems;

    public override void Body(Codec c) => c.List8(ref changeItems, (c, ref item) =>
    {
        var (uid, count) = item;
        c.I64(ref uid);
        c.U8(ref count);
        item = new(uid, count);
    });
}

public sealed class RecycleExchageItemForPointResponsePacket : ResultResponsePacket;

/// <summary>Exchanges recycling points for items.</summary>
public sealed class RecycleExchagePointForItemRequestPacket(int shopId, byte count) : RequestPacket
{
    public int shopId = shopId;
    public byte count = count;

    public override void Body(Codec c)
    {
        c.I32(ref shopId);
        c.U8(ref count);
    }
}

public sealed class RecycleExchagePointForItemResponsePacket : ResultResponsePacket;
