/// <summary>
/// Packets for listing what a box contains and for opening several boxes of one stack, as pairs of
/// request and response. Each Body hands its fields to the codec by reference, in the order in
/// which they stand in the packet. That order and the widths must agree with the other end of the
/// connection.
/// </summary>
public sealed class ItemBoxContentsListRequest(int boxItemNo) : RequestPacket
{
    public int boxItemNo = boxItemNo;

    public override void Body(Codec c) => c.I32(ref boxItemNo);
}

public sealed class ItemBoxContentsListResponse : ResponsePacket
{
    public ServerApiResult Result;
    public int boxItemNo;
    /// <summary>
    /// May be null as well as empty, so readers must handle both.
    /// </summary>
    public ItemInfo[]? dataS = [];

    public struct ItemInfo
    {
        public int itemNo, amount;
    }

    public override void Body(Codec c)
    {
        c.I32(ref Result);
        c.I32(ref boxItemNo);
        c.List32(ref dataS, (c, ref item) =>
        {
            c.I32(ref item.itemNo);
            c.I32(ref item.amount);
        });
    }
}

/// <summary>Opens several boxes from one stack.</summary>
public sealed class OpenSomeSetBoxsPacket(long item_uid, int amount) : RequestPacket
{
    public long item_uid = item_uid;
    public int amount = amount;

    public override void Body(Codec c)
    {
        c.I64(ref item_uid);
        c.I32(ref amount);
    }
}

public sealed class OpenSomeSetBoxsResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    /// <summary>
    /// A number of its own in the packet, not derived from the length of gainInfoS.
    /// </summary>
    public int openSuccessCount;
    public SetBoxGainInfo[]? gainInfoS = [];

    public struct SetBoxGainInfo
    {
        public int itemNo, amount;
    }

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.I32(ref openSuccessCount);
        c.List32(ref gainInfoS, (c, ref gain) =>
        {
            c.I32(ref gain.itemNo);
            c.I32(ref gain.amount);
        });
    }
}
