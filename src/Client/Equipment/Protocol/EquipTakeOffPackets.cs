/// <summary>
/// Asks to take off one item, given by its unique ID and a set index, and receives a result with a
/// unique ID.
/// </summary>
public sealed class EquipTakeOffRequestPacket(long uniqueNo, int setNo) : RequestPacket
{
    /// <summary>
    /// Holds the unique ID of the item, not a slot number.
    /// </summary>
    public long outTakeoffParts = uniqueNo;

    /// <summary>Index of the equipment set, starting at 0.</summary>
    public int setNo = setNo;

    public override void Body(Codec c)
    {
        c.I64(ref outTakeoffParts);
        c.I32(ref setNo);
    }
}

public sealed class EquipTakeOffResponsePacket : ResponsePacket
{
    public PacketResult inResult;
    public long inUniqueNo;

    public override void Body(Codec c)
    {
        c.U8(ref inResult);
        c.I64(ref inUniqueNo);
    }
}
