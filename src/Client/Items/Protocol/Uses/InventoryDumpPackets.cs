/// <summary>Throws away items from the bag.</summary>
public sealed class InventoryDumpRequestPacket(long uniqueNo, int itemDumpNum) : RequestPacket
{
    public long outUniqueNo = uniqueNo;
    public int outItemDumpNum = itemDumpNum;

    public override void Body(Codec c)
    {
        c.I64(ref outUniqueNo);
        c.I32(ref outItemDumpNum);
    }
}

public sealed class InventoryDumpResponsePacket : ResponsePacket
{
    public enum Result { NG = 0, NG_EQUIP = 1, NG_NON = 2, OK = 16 }

    public Result inResult;
    public long inUniqueNo;

    public override void Body(Codec c)
    {
        c.U8(ref inResult);
        c.I64(ref inUniqueNo);
    }
}
