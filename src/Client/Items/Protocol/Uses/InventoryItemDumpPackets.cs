/// <summary>Throws away items from any storage.</summary>
public sealed class InventoryItemDumpRequestPacket(long item_uid, int item_count, InventoryType type) : RequestPacket
{
    public long item_uid = item_uid;
    public int item_count = item_count;
    public InventoryType type = type;

    public override void Body(Codec c)
    {
        c.I64(ref item_uid);
        c.I32(ref item_count);
        c.I32(ref type);
    }
}

public sealed class InventoryItemDumpResponsePacket : ResponsePacket
{
    public enum Result { NG = 0, NG_EQUIP = 1, NG_NON = 2, OK = 16 }

    public Result result;

    public override void Body(Codec c) => c.U8(ref result);
}
