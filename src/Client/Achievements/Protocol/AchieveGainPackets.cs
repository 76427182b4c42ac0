/// <summary>Takes the reward of an achievement.</summary>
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

    /// <summary>Where the things went, or would have gone.</summary>
    public InventoryType gainInventoryType;

    /// <summary>The items that were not given.</summary>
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
