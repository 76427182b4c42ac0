/// <summary>
/// Requests the list of extra buffs with a message that adds no fields of its own, and transfers
/// the answer as an array of fixed-size entries.
/// </summary>
public sealed class BuffExListRequestPacket() : EmptyRequestPacket(PacketType.PACKET_TYPE_BUFFEX_LIST);

/// <summary>The extra buffs of the account.</summary>
public sealed class BuffExListResponsePacket : ResponsePacket
{
    public BuffExInfo[]? BuffEx = [];

    public struct BuffExInfo
    {
        public int id;
        public int time_end, time_use;
        public int item_no;
        public int time_abs_end, time_abs_use;
        public int target_item_no;
    }

    /// <summary>
    /// The lambda gets each entry by reference, so values that are read land in the array and not
    /// in a copy.
    /// </summary>
    public override void Body(Codec c) => c.List8(ref BuffEx, (c, ref buff) =>
    {
        c.I32(ref buff.id);
        c.I32(ref buff.time_end);
        c.I32(ref buff.time_use);
        c.I32(ref buff.item_no);
        c.I32(ref buff.time_abs_end);
        c.I32(ref buff.time_abs_use);
        c.I32(ref buff.target_item_no);
    });
}
