/// <summary>Asks for all that lies in one of the smaller places.</summary>
public sealed class GarageListRequest(InventoryType type) : RequestPacket
{
    public InventoryType type = type;

    /// <summary>
    /// Without an argument the request asks for the garage.
    /// </summary>
    public GarageListRequest() : this(InventoryType.GARAGE)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_GARAGE_LIST_KBN;

    public override void Body(Codec c) => c.U8(ref type);
}

/// <summary>All that lies somewhere. For the garage it is put together from its pages.</summary>
public sealed partial class GarageListResponsePacket : ResponsePacket
{
    public int capacity;
    public InventoryListResponsePacket.Bag[] dataS = [];

    public override void Body(Codec c)
    {
        c.I32(ref capacity);
        // This list must come first, because the blocks after it only add values to items that are
        // already in dataS.
        c.List32(ref dataS!, (c, ref item) =>
        {
            // The codec works on a local copy, which starts with the current number and is stored
            // back afterwards.
            var no = item.itemNo;
            c.I64(ref item.itemUniqueNo);
            c.I32(ref no);
            c.I32(ref item.itemCount);
            item.itemNo = no;
        });
        // What only some of the items have.
        c.Sparse16(dataS, item => item.locked, (_, ref item) => item.locked = true);
        // Each sparse block concerns only the items that meet its condition. The blocks carry no
        // names, so their order must stay as it is.
        c.Sparse16(dataS, item => item._released_character_no != 0, (c, ref item) => c.I32(ref item._released_character_no));
        // Passes over a block whose content is not kept. With a count of 2, Skip gets 6; without
        // this step the next block would start at the wrong place.
        c.Skip(3 * c.Count16(0));
        c.Sparse16(dataS, item => item.arousal_count > 0, (c, ref item) =>
        {
            // The item's count can be null, but the codec gets a plain byte. Null also fails the
            // condition above, just like 0.
            var count = item.arousal_count ?? 0;
            c.U8(ref count);
            item.arousal_count = count;
        });
        // One value other than 0 is enough to include the item, and then both are passed.
        c.Sparse16(dataS, item => item.monster_type != 0 || item.type_release_character_no != 0, (c, ref item) =>
        {
            c.I32(ref item.monster_type);
            c.I32(ref item.type_release_character_no);
        });
        // The pattern fails for null as well as for an empty array.
        c.Sparse16(dataS, item => item.additional_status_array is { Length: > 0 }, (c, ref item) =>
            c.List16(ref item.additional_status_array, (c, ref status) =>
            {
                c.I32(ref status.status_type);
                c.I32(ref status.status_value);
            }));
        c.Sparse16(dataS, item => item.tradeState != 0, (c, ref item) => c.I32(ref item.tradeState));
    }
}
