public sealed class InventoryUseRequestPacket(long uniqueNo, bool force_use, int optionVal1) : RequestPacket
{
    public long outUniqueNo = uniqueNo;
    public bool force_use = force_use;

    /// <summary>Option that the player has chosen for using the item; 0 if the item has no options.</summary>
    public int optionVal1 = optionVal1;

    public override void Body(Codec c)
    {
        c.I64(ref outUniqueNo);
        c.Bool(ref force_use);
        c.I32(ref optionVal1);
    }
}
