/// <summary>The own character picked up what a monster dropped.</summary>
public sealed class MobdropResponsePacket : ResponsePacket
{
    public int item_no;

    /// <summary>Where the item went.</summary>
    public InventoryType gainInventoryType;

    public override void Body(Codec c)
    {
        c.I32(ref item_no);
        if (c.More())
            c.U8(ref gainInventoryType);
    }
}
