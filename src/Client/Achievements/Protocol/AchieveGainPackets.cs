/// <summary>Claims the reward of an achievement.</summary>
public sealed class AchieveGainRequest(int achieve_no) : RequestPacket
{
    public int achieve_no = achieve_no;
    bool _takesAll = true;

    public override void Body(Codec c)
    {
        c.I32(ref achieve_no);
        c.Bool(ref _takesAll);
    }
}

public sealed class AchieveGainResponsePacket : ResponsePacket
{
    public ServerApiResult result;

    /// <summary>Inventory to which the reward items went, or which had no room for them.</summary>
    public InventoryType gainInventoryType;

    /// <summary>IDs of reward items that the player could not receive.</summary>
    public int[]? failed_item_nos = [];

    public override void Body(Codec c)
    {
        c.I32(ref result);
        if (c.More())
            c.U8(ref gainInventoryType);
        if (c.More())
            c.List32(ref failed_item_nos, (c, ref no) => c.I32(ref no));
    }
}
