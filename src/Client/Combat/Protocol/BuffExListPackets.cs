public sealed class BuffExListRequestPacket : EmptyRequestPacket;

/// <summary>Response with the player's temporary bonuses, such as those from items and achievements.</summary>
public sealed class BuffExListResponsePacket : ResponsePacket
{
    public BuffExInfo[]? BuffEx = [];

    public override void Body(Codec c) => c.List8(ref BuffEx, (c, ref buff) => buff.Body(c));
}

public struct BuffExInfo
{
    public int id;
    public int time_end, time_use;
    public int item_no;
    public int time_abs_end, time_abs_use;
    public int target_item_no;

    /// <summary>Unique ID of the item that has the bonus; null for a bonus of the character.</summary>
    public long? target_item_uid;

    internal void Body(Codec c)
    {
        c.I32(ref id);
        c.I32(ref time_end);
        c.I32(ref time_use);
        c.I32(ref item_no);
        c.I32(ref time_abs_end);
        c.I32(ref time_abs_use);
        c.I32(ref target_item_no);
    }
}
