using static InventoryListResponsePacket;

/// <summary>Requests the items in the guild's storage.</summary>
public sealed class GuildGarageListRequest : RequestPacket
{
    public override void Body(Codec c) => c.Skip(4);
}

public sealed class GuildGarageListResponsePacket : ResponsePacket
{
    public int capacity;
    public Bag[]? dataS = [];

    public override void Body(Codec c)
    {
        c.I32(ref capacity);
        c.List32(ref dataS, (c, ref item) =>
        {
            c.I64(ref item.itemUniqueNo);
            var itemNo = item.itemNo;
            c.I32(ref itemNo);
            item.itemNo = itemNo;
            c.I32(ref item.itemCount);
        });
    }
}
