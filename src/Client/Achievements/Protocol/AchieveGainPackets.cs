/// <summary>Fetches the reward of a deed.</summary>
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

    /// <summary>Place to which the items were sent, or that had no room for them.</summary>
    public InventoryType gainInventoryType;

    /// <summary>Reward items that could not be given.</summary>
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
