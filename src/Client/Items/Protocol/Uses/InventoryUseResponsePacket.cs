/// <summary>How the use of an item went.</summary>
public sealed partial class InventoryUseResponsePacket : ResponsePacket
{
    public Result inResult;

    /// <summary>What a random box might hold that the bag could not stack.</summary>
    public int[]? itemNoS = [];

    /// <summary>The item that was used; 0 when the server does not say.</summary>
    public long itemUniqueNo;

    public override void Body(Codec c)
    {
        c.U8(ref inResult);
        if (inResult == Result.NG_RANDOMBOX_MYBE_CANNOT_STACK)
            c.List32(ref itemNoS, (c, ref itemNo) => c.I32(ref itemNo));
        if (c.More())
            c.I64(ref itemUniqueNo);
    }

    /// <summary>Whether this may answer the use of that item.</summary>
    public bool CheckUseItemUniqueNo(long targetNo) => itemUniqueNo == 0 || itemUniqueNo == targetNo;
}
