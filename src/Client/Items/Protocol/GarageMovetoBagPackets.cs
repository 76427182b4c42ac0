/// <summary>Moves items between two storages.</summary>
/// <param name="item_uid">Unique ID of the stack.</param>
/// <param name="amount">Number of items. A negative number moves them from the second storage to the first.</param>
/// <param name="type">First storage.</param>
/// <param name="to_type">Second storage.</param>
public sealed class GarageMovetoBagRequest(long item_uid, int amount, InventoryType type, InventoryType to_type) : RequestPacket
{
    public long item_uid = item_uid;
    public int amount = amount;
    public InventoryType type = type, to_type = to_type;

    public override void Body(Codec c)
    {
        c.I64(ref item_uid);
        c.I32(ref amount);
        c.U8(ref type);
        c.U8(ref to_type);
    }
}

/// <summary>Result of the move, and the new state of the item in both storages.</summary>
public sealed class GarageMovetoBagRespons : ResponsePacket
{
    public ServerApiResult result;
    public ItemMoveResult fromItemInfo, toItemInfo;

    public struct ItemMoveResult
    {
        public InventoryType inventoryType;
        public int itemNo;
        public long itemUniqueNo;
        public int itemCount;

        internal void Body(Codec c)
        {
            c.I32(ref inventoryType);
            c.I32(ref itemNo);
            c.I64(ref itemUniqueNo);
            c.I32(ref itemCount);
        }
    }

    public override void Body(Codec c)
    {
        c.I32(ref result);
        if (result != ServerApiResult.GAMEAPIRESULT_OK || !c.More())
            return;
        fromItemInfo.Body(c);
        toItemInfo.Body(c);
    }
}
