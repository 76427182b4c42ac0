/// <summary>Moves items between two places.</summary>
/// <param name="item_uid">The stack.</param>
/// <param name="amount">How many; below zero from the second place into the first.</param>
/// <param name="type">The first place.</param>
/// <param name="to_type">The second place.</param>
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

/// <summary>How the move went, and what lies in both places afterwards.</summary>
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
