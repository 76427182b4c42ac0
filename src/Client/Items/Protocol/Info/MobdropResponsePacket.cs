/// <summary>Reports that the player's own character has picked up an item that a monster dropped.</summary>
public sealed class MobdropResponsePacket : ResponsePacket
{
    public int item_no;

    /// <summary>Storage that received the item.</summary>
    public InventoryType gainInventoryType;

    public override void Body(Codec c)
    {
        c.I32(ref item_no);
        if (c.More())
            c.U8(ref gainInventoryType);
    }
}
