/// <summary>Sells items from a stack in the bag to a shop.</summary>
public sealed class SelRequestPacket(long itemUid, int amount) : RequestPacket
{
    public long item_uid = itemUid;
    public int amount = amount;

    public override void Body(Codec c)
    {
        c.I64(ref item_uid);
        c.I32(ref amount);
    }
}

public sealed class SelResponsePacket : ResultResponsePacket;
