/// <summary>A status value of an item that was raised by awakening, and the amount by which it was raised.</summary>
public struct ItemStatusInfo
{
    public long item_uid;
    public int statusup_no, amount;

    internal void Gain(Codec c)
    {
        c.U16(ref statusup_no);
        c.I16(ref amount);
    }
}

public sealed class GetItemStatusRequest(long item_uid) : RequestPacket
{
    public long item_uid = item_uid;

    public override void Body(Codec c) => c.I64(ref item_uid);
}

public sealed class GetItemStatusResponse : ResponsePacket
{
    public long item_uid;
    public int owner_player_no, arosal_count;
    public ItemStatusInfo[]? statusup_infoS = [];

    public override void Body(Codec c)
    {
        c.I64(ref item_uid);
        c.I32(ref owner_player_no);
        c.U16(ref arosal_count);
        c.List16(ref statusup_infoS, (c, ref info) =>
        {
            info.item_uid = item_uid;
            info.Gain(c);
        });
    }
}

/// <summary>
/// Request for the awakening bonuses of all items of a character. The client never sends it, but the server may send the response without a
/// request.
/// </summary>
public sealed class GetItemStatusListRequest : EmptyRequestPacket;

public sealed class GetItemStatusInfoListResponse : ResponsePacket
{
    public ItemStatusInfo[]? infoS = [];

    public override void Body(Codec c) => c.List16(ref infoS, (c, ref info) =>
    {
        c.I64(ref info.item_uid);
        info.Gain(c);
    });
}
