/// <summary>The player's own character has picked up an item that a monster left behind.</summary>
public sealed class MobdropResponsePacket : ResponsePacket
{
    public int item_no;

    /// <summary>Storage into which the item went.</summary>
    public InventoryType gainInventoryType;

    public override void Body(Codec c)
    {
        c.I32(ref item_no);
        if (c.More())
            c.U8(ref gainInventoryType);
    }
}
